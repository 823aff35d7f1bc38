import { UIMainBtnType } from '@content/kinds/story';
import { assets, Box, director, Node, type Prefab, prefab, spareTime, system } from '@engine';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { WindowID } from '@game/Common/UIEnums';
import { FIGHT_NEEDS } from '@game/Managers/fightNeeds';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIBase } from '../common/UIBase';
import type { LevelLoadingData, UILevelLoading } from './UILevelLoading';

/** What is loaded, in its order, and what does not arrive until the player is asked. */
let loaded: string[];
const broken = new Set<string>();
let questions: number;

beforeEach(async () => {
  await openGame();
  loaded = [];
  questions = 0;
  system.services.ask = async () => {
    if (questions++) return new Promise(() => {});
    broken.clear();
  };
  const looks = prefab(UIBase, () => Box({}));
  const loader = (name: string) => async () => {
    loaded.push(name);
    if (broken.has(name)) throw new Error('the line broke');
    return { default: looks as Prefab };
  };
  const needs = FIGHT_NEEDS.map((id) => WindowID[id]);
  const windows = [...needs, 'UIBottomBar', 'UITerritory', 'UIJianghuPanel'];
  assets.registerPrefabs('basic', {
    ...Object.fromEntries(windows.map((name) => [`Prefabs/UI/${name}`, loader(name)])),
    'Prefabs/UI_Items/UIBuffIcon': async () => ({ default: looks as Prefab }),
  });
  for (const name of ['fight', 'main']) {
    director.registerScene(name, async () => {
      loaded.push(name);
      return { default: () => [new Node('Canvas')] };
    });
  }
});
afterEach(async () => {
  broken.clear();
  await closeGame();
});

/** Opens the curtain and lets frames pass until it may go; the bar's places on the way. */
async function pass(data: LevelLoadingData): Promise<{ curtain: UILevelLoading; places: number[] }> {
  const finishCb = vi.fn();
  const curtain = await show(WindowID.UILevelLoading, { ...data, finishCb });
  const places: number[] = [];
  await vi.waitFor(
    () => {
      director.step(1 / 60);
      places.push(curtain.m_ProgressBar.progress);
      expect(finishCb).toHaveBeenCalledOnce();
    },
    { interval: 1 },
  );
  return { curtain, places };
}

it('clears the main screen and then loads the fight', async () => {
  const setting = await show(WindowID.UISetting);
  const { curtain, places } = await pass({ fightMode: FightMode.Occupy });
  expect(loaded).toEqual(['fight', ...FIGHT_NEEDS.map((id) => WindowID[id])]);
  expect([setting.isValid, curtain.isValid]).toEqual([false, true]);
  expect(places.at(-1)).toBe(1);
  const { text } = curtain.m_loadLabel;
  expect(text).toMatch(/^正在进入战场\.{1,3}$/);
  director.run(0.5);
  expect(curtain.m_loadLabel.text).toMatch(/^正在进入战场\.{1,3}$/);
  expect(curtain.m_loadLabel.text).not.toBe(text);
});

it('fills the pools of the fight although every frame comes late', async () => {
  await pass({ fightMode: FightMode.Occupy });
  let time = 0;
  vi.spyOn(spareTime, 'now').mockImplementation(() => time);
  const fill = vi.fn();
  for (let copy = 0; copy < 50; copy++) spareTime.push(fill);
  time += 50;
  director.step(0.05);
  expect(fill).toHaveBeenCalledTimes(50);
});

it('leads back to the page from which the player came', async () => {
  const forget = vi.spyOn(DynamicAtlasManager, 'resetAll');
  const { curtain } = await pass({ btnType: UIMainBtnType.JiangHu });
  expect(curtain.m_loadLabel.text).toMatch(/^正在打扫战场\.{1,3}$/);
  expect(loaded).toEqual(['main', 'UIBottomBar', 'UITerritory', 'UIJianghuPanel']);
  expect(forget).toHaveBeenCalled();
});

it('asks when something does not arrive, begins anew and never goes back on the bar', async () => {
  broken.add('UITerritory');
  const failureCb = vi.fn();
  const { places } = await pass({ btnType: UIMainBtnType.Main, failureCb });
  expect([questions, failureCb.mock.calls.length]).toEqual([1, 1]);
  expect(places).toEqual([...places].sort((one, other) => one - other));
  expect(UIManager.Instance.FindWindow(WindowID.UILevelLoading)).not.toBeNull();
});

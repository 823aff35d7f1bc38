import { readFileSync } from 'node:fs';
import { UIMainBtnType } from '@content/kinds/story';
import { buildPackage } from '@content/package';
import { assets, clock, director, Node, random, system, touchInput, whim } from '@engine';
import { onError } from '@engine/core/report';
import { AppUtils } from '@game/Common/AppUtils';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AbsenceManager } from '@game/Managers/AbsenceManager';
import { ADManager } from '@game/Managers/ADManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { UIManager } from '@game/Managers/UIManager';
import { newGame, restart } from '@game/testing/newGame';
import { townFiles } from '@game/testing/towns';
import { closeGame, openGame } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WindowID } from '../Common/UIEnums';
import { DailyTaskManager } from '../Managers/DailyTaskManager';
import { UIBase } from './common/UIBase';

const TAPS = Number(process.env.TAPS ?? 400);
const FRAME = 0.05;
const HOUR = 3_600_000;

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;

let time: number;
/** Random numbers for the taps, the same in each run and apart from the game's own. */
function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 1103515245 + 12345) % 2 ** 31;
    return state / 2 ** 31;
  };
}

async function pass(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += FRAME) {
    time += FRAME * 1000;
    director.step(FRAME);
    await new Promise((goOn) => setImmediate(goOn));
    // Code is fetched by another clock than that of the game.
    for (let tries = 0; tries < 10_000 && UIManager.Instance.IsLoadingWindow; tries++) {
      await new Promise((goOn) => setTimeout(goOn, 2));
    }
  }
}

beforeEach(async () => {
  time = new Date('2026-05-01T12:00').getTime();
  clock.replace(() => time);
  for (const chance of [random, whim]) chance.replace(dice(7));
  await openGame();
});
afterEach(async () => {
  onError(undefined);
  AppUtils.IsTest = false;
  await closeGame();
});

/** Stands in the town of a prepared game, with everything of it at work. */
async function comeHome(save: string): Promise<void> {
  newGame(JSON.parse(readFileSync(new URL(`../../../tools/saves/${save}.json`, import.meta.url), 'utf8')), tables);
  DailyTaskManager.Instance.Init();
  assets.useFiles(townFiles());
  const isFilled = vi.fn();
  PoolManager.Instance.PreloadMapActors(isFilled);
  PoolManager.Instance.PreloadFightAssetsOnIdle();
  director.registerScene('main', async () => ({ default: () => [new Node('Canvas')] }));
  // A new language would start the page anew.
  vi.spyOn(GameManager.Instance, 'GotoLogin').mockImplementation(() => {});
  const isHome = vi.fn();
  GameManager.Instance.ShowMain(UIMainBtnType.Main, undefined, isHome);
  const isThere = async () => {
    await pass(0.5);
    expect(isHome).toHaveBeenCalled();
  };
  await vi.waitFor(isThere, 120_000);
  AbsenceManager.Instance.Init(() => {});
  ADManager.Instance.Init();
}

/** What can be touched just now, found as a finger finds it. */
function inReach(roll: () => number): [node: Node, x: number, y: number][] {
  const found = new Map<Node, [Node, number, number]>();
  for (let tries = 0; tries < 60; tries++) {
    const [x, y] = [roll() * director.visibleWidth, roll() * director.visibleHeight];
    const node = touchInput.nodeAt(x, y);
    if (node && (node.hasListener('click') || node.hasListener('touchstart'))) found.set(node, [node, x, y]);
  }
  return [...found.values()];
}

/** The window, and the way to the node in it. */
function nameOf(node: Node): string {
  const names: string[] = [];
  for (let at: Node | null = node; at; at = at.parent) {
    const window = at.getComponent(UIBase);
    if (window) return `${WindowID[window.WindowID]}: ${names.slice(-3).join('/')}`;
    if (at.name) names.unshift(at.name);
  }
  return names.join('/');
}

const belongings = () => ({
  purse: [game().Coin.toString(), game().Token.toString(), game().Yuanbao],
  town: LevelManager.Instance.LevelID,
  heroes: Object.values(game().HeroData.GetHeroMap()).map((hero) => [hero.HeroNum, hero.HeroLevel, hero.HeroStarID]),
  bag: game().GetDataByType(SaveDataType.Item).GetItemMap(),
});

it.each([
  ['the app', true, 'jianghu', 2],
  ['a mini-game', false, 'chapter-two', 6],
])('in %s a player who taps on everything meets no error and loses nothing', async (_where, isApp, save, seed) => {
  system.platform = 'browser';
  AppUtils.IsTest = isApp;
  await comeHome(save);
  const tapped = new Map<string, number>();
  const last: string[] = [];
  const errors: string[] = [];
  onError((error, where) => errors.push(`${where}: ${error instanceof Error ? error.stack : error}, after ${last}`));

  const roll = dice(seed);
  for (let tap = 0; tap < TAPS; tap++) {
    if (tap % 100 === 99) {
      EventDispacher.Instance.Dispach(GEvent.AppEnterBackground);
      time += roll() * 30 * HOUR;
      EventDispacher.Instance.Dispach(GEvent.AppEnterForeground);
    }
    // The player is less drawn to what he has tapped before.
    const [choice] = inReach(roll)
      .map((place) => ({ place, appeal: roll() / (1 + (tapped.get(nameOf(place[0])) ?? 0)) }))
      .sort((one, other) => other.appeal - one.appeal);
    if (choice) {
      const [node, x, y] = choice.place;
      const name = nameOf(node);
      tapped.set(name, (tapped.get(name) ?? 0) + 1);
      last.push(name);
      if (last.length > 8) last.shift();
      touchInput.start(1, x, y);
      await pass(FRAME);
      touchInput.end(1, x, y);
    }
    await pass(0.4);
  }
  expect(errors).toEqual([]);
  // Who can't leave a window finds about thirty things to tap, and whoever gets about at least fifty.
  expect(tapped.size).toBeGreaterThan(40);

  const before = JSON.stringify(belongings());
  restart(tables);
  expect(JSON.stringify(belongings())).toBe(before);
});

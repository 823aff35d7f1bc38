/*
 * Checks the lantern's round on the home screen with simulated time: OnUpdate counts the seconds
 * until it comes and steers its height, while director.run plays its flight. Each test takes a
 * fresh game and first moves on to the town that unlocks the lantern, since the timer stands still
 * before that. Settings are read from the config, so the waits follow its values.
 */
import { assets, director, random, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GEvent } from '@game/Common/GEvent';
import { OnlineRewardType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { hear } from '@game/testing/newGame';
import { townFiles } from '@game/testing/towns';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { FlyProp } from './FlyProp';

let lantern: FlyProp;
let heard: unknown[][];
const setting = (name: 'AirRewardUnlock' | 'AirRewardInitTime' | 'AirRewardappear') =>
  ConfigManager.Instance.GetSettingConfigValueByID(name);
const isOut = () => lantern.m_FlyPropBtn.node.active;

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  lantern = (await show(WindowID.UIMain)).m_FlyProp;
  heard = hear(GEvent.FlyRewardStart, GEvent.FlyRewardEnd);
});
afterEach(closeGame);

function reachItsTown(): void {
  while (LevelManager.Instance.LevelIndex < setting('AirRewardUnlock')) {
    LevelManager.Instance.GetCurrentChapter().GotoNextLevel();
  }
}

it('comes in its town, sways for its time and comes again after a rest', () => {
  // The wait does not count in a town that is too early: OnUpdate returns before it adds the
  // seconds, so the same call is needed again after the move.
  lantern.OnUpdate(setting('AirRewardInitTime') + 1);
  expect(isOut()).toBe(false);
  reachItsTown();
  lantern.OnUpdate(setting('AirRewardInitTime') + 1);
  expect(isOut()).toBe(true);
  // The way in is 700 to the left in 5 seconds, from 400 to -300; after 0.1 seconds of the first
  // lap back it is near -290.
  director.run(5.1);
  expect(lantern.node.x).toBeLessThan(-280);
  // Three laps of 10 seconds and 2 seconds of leaving end at 37 seconds, just within the 37.3 run
  // so far.
  director.run(32.2);
  expect([isOut(), heard]).toEqual([false, [['FlyRewardStart'], ['FlyRewardEnd']]]);
  lantern.OnUpdate(setting('AirRewardappear') - 10);
  expect(isOut()).toBe(false);
  lantern.OnUpdate(11);
  expect(isOut()).toBe(true);
});

it('stays away when the presents of the day are gone', () => {
  reachItsTown();
  GameDataManager.Instance.RoleData.OnlineReceiveTimes = 0;
  lantern.OnUpdate(setting('AirRewardInitTime') + 1);
  expect(isOut()).toBe(false);
});

it.each([true, false])('waits while its present is looked at, whether it can be opened (%s) or not', (opens) => {
  reachItsTown();
  lantern.OnUpdate(setting('AirRewardInitTime') + 1);
  director.run(1);
  vi.spyOn(random, 'next').mockReturnValue(0.2);
  const dialog = { OnClose: () => {} };
  const open = vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementation((_id, _data, onShown, onFail) => {
    if (opens) onShown?.(dialog as never);
    else onFail?.();
    return null;
  });
  const { x } = lantern.node;
  lantern.m_FlyPropBtn.node.emit('click');
  expect(open.mock.calls[0].slice(0, 2)).toEqual([WindowID.UIOnlineRewardDialog, { Type: OnlineRewardType.Car }]);
  if (opens) {
    director.run(3);
    expect(lantern.node.x).toBe(x);
    dialog.OnClose();
  }
  director.run(2.1);
  expect([isOut(), heard.at(-1)]).toEqual([false, ['FlyRewardEnd']]);
});

it.each([80, 0, -80])('leaves a price in reach that the player has scrolled to %i over its way', async (above) => {
  reachItsTown();
  assets.useFiles(townFiles());
  const town = await show(WindowID.UITerritory);
  await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
  // While no price is shown, find gives undefined and reading OccupyBtn throws, which makes
  // waitFor try again.
  const price = await vi.waitFor(() => town.TerritoryMap.BuildingControls.find((sign) => sign.isPriceShown)!.OccupyBtn);
  // This call only brings the lantern out; it starts to steer with the next one, so the height
  // read below is still the usual one.
  lantern.OnUpdate(setting('AirRewardInitTime') + 1);
  const { y } = lantern.node.toWorld(0, above);
  vi.spyOn(price, 'worldBounds', 'get').mockReturnValue({ x: 0, y: y - 40, width: 200, height: 80 });
  // Two seconds are enough: a gap of 130 shrinks below 1 after about 1.6 seconds, and the rest is
  // then made in one step.
  for (let frame = 0; frame < 120; frame++) lantern.OnUpdate(1 / 60);
  const { y: bottom, height } = lantern.m_FlyPropBtn.node.worldBounds;
  expect(bottom >= y + 40 || bottom + height <= y - 40).toBe(true);
});

import { readFileSync } from 'node:fs';
import { clock, type Node } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { forEachButton, forEachWindow, picturesIn, wordsIn } from '@game/testing/everyWindow';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame } from '@game/testing/windows';
import { afterEach, expect, it, vi } from 'vitest';

const { UIMonthCardComfirmDialog, UINewSignWindow, UIShareAd, UIVideoAD } = WindowID;

/** Windows that speak of a film of the game, or that only the app opens. */
const EXCUSED = [UIMonthCardComfirmDialog, UINewSignWindow, UIShareAd, UIVideoAD];

type Records = Record<string, Record<string, unknown>>;

/** A player who has come far, and for whom the tasks of the day are still to be drawn. */
function morning(): Records {
  const { DailyTask: _, ...save } = JSON.parse(
    readFileSync(new URL('../../../tools/saves/jianghu.json', import.meta.url), 'utf8'),
  );
  return save;
}

/** The same on an evening when he has taken all that was free. */
function evening(): Records {
  const save = morning();
  Object.assign(save.JumpingChess, { FreeTime: 0 });
  Object.assign(save.Treasury, { drawTime: 1, DailyDrawTime: 1 });
  Object.assign(save.Arena, { RemainChallengeCount: 0 });
  for (const record of Object.values(save)) {
    for (const day of ['SaveDate', 'LastSaveTime', 'UpdateDate']) if (day in record) record[day] = clock.now();
  }
  return save;
}

const hasSign = (node: Node) => picturesIn(node).includes('main:video');

afterEach(async () => {
  await closeGame();
  leaveHost();
});

it.each([
  ['morning', morning],
  ['evening', evening],
])('no window speaks of videos on a host that has none, in the %s', async (_when, save) => {
  // The tasks of the day are drawn when the game starts.
  playOn('BL');
  await openGame('zh', save());
  const promises: string[] = [];
  await forEachWindow((id, { node }) => {
    if (EXCUSED.includes(id)) return;
    promises.push(
      ...wordsIn(node)
        .filter((text) => /视频|广告/.test(text))
        .map((text) => `${WindowID[id]}: ${text}`),
    );
    if (hasSign(node)) promises.push(`${WindowID[id]} shows the sign of a video`);
  });
  expect(promises).toEqual([]);
});

it.each([
  ['the app', 'app', morning],
  ['the app in the evening', 'app', evening],
  ['a host', 'WeiChat', morning],
  ['a host in the evening', 'WeiChat', evening],
] as const)('each button that starts a video shows it, in %s', async (_where, place, save) => {
  await openGame('zh', save());
  playOn(place);
  GameDataManager.Instance.ShopData.setClickInterval = () => {};
  const video = vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation(() => {});
  const started: string[] = [];
  const unsigned: string[] = [];
  await forEachWindow((id, window) => {
    forEachButton(window, (node) => {
      const isSigned = hasSign(node);
      video.mockClear();
      node.emit('click');
      if (!video.mock.calls.length) return;
      const name = `${WindowID[id]}: ${node.name}`;
      started.push(name);
      if (!isSigned) unsigned.push(name);
    });
  });
  expect(unsigned).toEqual([]);
  expect(started.length).toBeGreaterThan(5);
});

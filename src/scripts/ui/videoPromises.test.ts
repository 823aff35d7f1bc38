import { readFileSync } from 'node:fs';
import { Button, Label, type Node, RichText, Sprite } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { UIManager } from '@game/Managers/UIManager';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, expect, it, vi } from 'vitest';
import type { UIBase } from './common/UIBase';

const { None, Max, UISplashScreen, UIHotUpdate, UITask, UITaskFinishedTips, UITavernPanel } = WindowID;
const { UIFightWinDialog, UIFightFailDialog, UIFightWinDialog_Arena, UIFightFailDialog_Arena } = WindowID;
const { UIHubiaoMopUpDialog, UIHubiaoPKDialog, UIWulinDuplicateDialog, UIReviveComfirmDialog } = WindowID;
const { UIMonthCardComfirmDialog, UINewSignWindow, UIShareAd, UIVideoAD } = WindowID;

/** Numbers without a window, and windows that tell of a fight which has to be fought first. */
const CLOSED = [
  ...[None, Max, UISplashScreen, UIHotUpdate, UITask, UITaskFinishedTips, UITavernPanel],
  ...[UIFightWinDialog, UIFightFailDialog, UIFightWinDialog_Arena, UIFightFailDialog_Arena],
  ...[UIHubiaoMopUpDialog, UIHubiaoPKDialog, UIWulinDuplicateDialog, UIReviveComfirmDialog],
];
const windows = Object.values(WindowID).filter((id): id is WindowID => typeof id === 'number' && !CLOSED.includes(id));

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
    for (const day of ['SaveDate', 'LastSaveTime', 'UpdateDate']) if (day in record) record[day] = Date.now();
  }
  return save;
}

const isSeen = (node: Node): boolean => {
  for (let at: Node | null = node; at; at = at.parent) if (!at.active || at.opacity === 0) return false;
  return true;
};
const seenIn = <Part extends Sprite | Label | RichText>(node: Node, type: new () => Part): Part[] =>
  node.getComponentsInChildren(type).filter((part) => isSeen(part.node));
const hasSign = (node: Node) => seenIn(node, Sprite).some(({ picture }) => picture === 'main:video');

async function forEachWindow(look: (id: WindowID, window: UIBase) => void): Promise<void> {
  for (const id of windows) {
    look(id, (await show(id)) as UIBase);
    UIManager.Instance.DestroyWindow(id, true);
  }
}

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
    const words = [...seenIn(node, Label), ...seenIn(node, RichText)].map(({ text }) => text);
    promises.push(...words.filter((text) => /视频|广告/.test(text)).map((text) => `${WindowID[id]}: ${text}`));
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
    // Whatever is pressed, the window stays, alone.
    const held = [
      vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null),
      vi.spyOn(window, 'RemoveSelf').mockReturnValue(),
    ];
    for (const { node } of window.node.getComponentsInChildren(Button)) {
      if (!node.isValid || !isSeen(node)) continue;
      const isSigned = hasSign(node);
      video.mockClear();
      node.emit('click');
      if (!video.mock.calls.length) continue;
      const name = `${WindowID[id]}: ${node.name}`;
      started.push(name);
      if (!isSigned) unsigned.push(name);
    }
    for (const call of held) call.mockRestore();
  });
  expect(unsigned).toEqual([]);
  expect(started.length).toBeGreaterThan(5);
});

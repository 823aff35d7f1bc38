/** Runs in the page of the town and plays an evening: looks into all windows, fights and travels. */
import { director } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import type { ItemModel_Chapter } from '@game/GameData/ItemModels/ItemModel_Chapter';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { leaveFight } from '@game/ui/UIFight/leaveFight';
import { letArrive } from './arrival-page';
import { prepareFight, showMoment, step } from './fight-page';

/** Windows that open without data. */
const WINDOWS = [
  'UIShopPanel',
  'UIHeroPanel',
  'UIBackpackPanel',
  'UIJianghuPanel',
  'UIMiniMap',
  'UISetting',
  'UIPlayerInfoDialog',
  'UIChangeAvatarDialog',
  'UIDailyTask',
  'UIVipPanel',
  'UINewSignWindow',
  'UIOnlineRewardDialog',
  'UIArenaDialog',
  'UIArenaRankDialog',
  'UIWulinDuplicateDialog',
  'UIChallengeDialog',
  'UIChallengeShopDialog',
  'UIExploreDialog',
  'UIJumpingChessDialog',
  'UISmashEgg',
  'UIHeroExchangeDialog',
  'UIFirstRecGiftDialog',
] as const;

const sleep = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

/** Lets so many seconds of the game pass, and draws only the last frame. */
function pass(seconds: number): void {
  const { screen } = director;
  director.screen = undefined;
  for (let left = seconds; left > 0; left -= 1 / 20) step(1 / 20);
  director.screen = screen;
  step(1 / 60);
}

async function lookInto(name: (typeof WINDOWS)[number]): Promise<void> {
  const id = WindowID[name];
  const isOpen = await new Promise<boolean>((done) => {
    UIManager.Instance.ShowWindow(
      id,
      {},
      () => done(true),
      () => done(false),
    );
  });
  if (!isOpen) throw new Error(`${name} did not open`);
  pass(1.5);
  await sleep(20);
  UIManager.Instance.DestroyWindow(id, true);
  pass(0.5);
}

async function fight(): Promise<void> {
  await prepareFight({
    mode: 'arena',
    heroes: ['lin', 'flag', 'pipa', 'belly', 'bow'],
    foes: [],
    level: 60,
    ahead: 0,
    speed: 2,
    seed: 1,
  });
  await showMoment('0', 2);
  await showMoment('3', 2);
  director.step = step;
  leaveFight();
  while (UIManager.Instance.FindWindow(WindowID.UIFightHUD)) await sleep(50);
  while (!UIManager.Instance.FindWindow(WindowID.UIArenaDialog)) await sleep(50);
  UIManager.Instance.DestroyWindow(WindowID.UIArenaDialog, true);
}

/** Goes to the next town, and back to the old one as it was. Only this tool can go back. */
async function travel(): Promise<void> {
  const chapter = LevelManager.Instance.GetCurrentChapter();
  const { LevelID, Buildings } = chapter;
  await arrive({ LevelID: String(Number(LevelID) + 1), Buildings: {} });
  await arrive({ LevelID, Buildings });
}

async function arrive(town: Pick<ItemModel_Chapter, 'LevelID' | 'Buildings'>): Promise<void> {
  const chapter = Object.assign(LevelManager.Instance.GetCurrentChapter(), town);
  const events = EventDispacher.Instance;
  events.Dispach(GEvent.PassLevel, { chapterID: chapter.ItemID, newLevelID: String(chapter.LevelID) });
  events.Dispach(GEvent.ArriveInTown, { isNewChapter: false, hasGift: false });
  await letArrive(20);
  pass(5);
}

export async function playOn(): Promise<void> {
  for (const name of WINDOWS) await lookInto(name);
  await fight();
  await travel();
  pass(300);
}

/** Runs in the page of the town: a while in the life of somebody who looks into everything and fights. */
import { director } from '@engine';
import { UIManager } from '@game/Managers/UIManager';
import { WindowID } from '@game/ui/common/UIEnums';
import { leaveFight } from '@game/ui/UIFight/leaveFight';
import { prepareFight, showMoment, step } from './fight-page';

/** What opens by itself, without being told about what. */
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

/** Lets the game live so long, with a few frames that are drawn. */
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

export async function playOn(): Promise<void> {
  for (const name of WINDOWS) await lookInto(name);
  await fight();
  pass(600);
}

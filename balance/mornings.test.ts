/**
 * Mornings of a player who takes everything that is free, tap by tap. `DAYS=30 npx vitest run balance/mornings.test.ts
 * --silent=false` plays a whole month and prints the taps of each day.
 */
import { clock, director, random, storage, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { earnedWhileAway } from '@game/deeds/absence';
import { eggRest, eggsLeft, isVideoEgg } from '@game/deeds/eggs';
import { escortPay } from '@game/deeds/escort';
import { sites, stateOf } from '@game/deeds/exploring';
import { isOpen } from '@game/deeds/jianghu';
import { whyNotNow } from '@game/deeds/offers';
import { hasPassReward, renewSeason } from '@game/deeds/pass';
import { hasSignedIn } from '@game/deeds/signIn';
import { isFreeDrawReady } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { UIManager } from '@game/Managers/UIManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { allSeen, finger } from '@game/testing/finger';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { UIDailyTaskItem } from '@game/ui/dailyTask/UIDailyTaskItem';
import { UIArenaRankItem } from '@game/ui/UIJianghu/UIArenaRankItem';
import { UIExploreItem } from '@game/ui/UIJianghu/UIExploreItem';
import { UIShopItem_DailyRewardItem } from '@game/ui/UIShop/UIShopItem_DailyRewardItem';
import { afterEach, expect, it, vi } from 'vitest';
import { takeGifts } from './simulation/gifts';
import { people } from './simulation/habits';
import * as hands from './simulation/hands';
import { Player } from './simulation/Player';

const game = () => GameDataManager.Instance;
/** Half an hour of silver. */
const FREE_BAG = 71002;
const MARKET = 1;
const MOST_TAPS = 40;
/** The mornings that are played: until the second chapter ends, or as many as somebody asks for. */
const days = Array.from({ length: Number(process.env.DAYS ?? 10) - 1 }, (_, day) => day + 2);

interface Morning {
  time: number;
  texts: Record<string, string>;
}

/** What the device keeps each morning before the player opens the game. */
function mornings(): Map<number, Morning> {
  const found = new Map<number, Morning>();
  new Player(people.keen, 1).play({
    days: Math.max(...days),
    isFaithful: true,
    onMorning: (day, away) => {
      if (!days.includes(day)) return;
      game().UserData.SetOfflineTime();
      game().HangUpData.SetOfflineTime();
      game().SaveAll();
      game().flush();
      const texts = Object.fromEntries(storage.keys().map((key) => [key, storage.get(key) ?? '']));
      found.set(day, { time: clock.now() + away * 1000, texts });
    },
  });
  // The simulation lets no window open; from here on they do.
  for (const name of ['ShowWindow', 'ShowUITaskFinishedTips']) Reflect.deleteProperty(UIManager.Instance, name);
  return found;
}

const { tap, open } = finger;
/** Dice that the pond has added to those of the day: luck, on which nobody can count. */
let wonDice: number;

/** What comes by itself when the game opens. */
async function greetings(): Promise<void> {
  if (earnedWhileAway()) {
    const welcome = await show(WindowID.UIHangUpDialog);
    const buttons = [welcome.m_getBtn, welcome.m_multiplesGetBtn];
    await tap(buttons.find(({ node }) => node.activeInTree)!);
  }
  const rewards = renewSeason();
  if (rewards.length) {
    const news = await show(WindowID.UIGetBattlePassRewardDialog, { rewards, isSeasonOver: true });
    await tap(news.m_exitBtn);
  }
  if (hasSignedIn()) return;
  const calendar = await show(WindowID.UINewSignWindow);
  await tap(calendar.m_SignInbtn);
  // Each week ends with a hero, who introduces himself.
  await vi.dynamicImportSettled();
  director.run(1);
  const guest = UIManager.Instance.FindWindow(WindowID.UIHeroUnlock);
  if (guest) await tap(guest.m_confirmBtn);
  await tap(calendar.m_CloseBtn);
}

async function treasury(): Promise<void> {
  if (!isFreeDrawReady()) return;
  const window = await open(WindowID.UITreasury);
  await tap(window.m_drawBtn);
  director.run(6);
  await tap(window.m_closeBtn);
}

async function escorts(): Promise<void> {
  if (escortPay().gt(0)) {
    await open(WindowID.UIHubiaoHangupDialog);
    await tap((await whenOpen(WindowID.UIHubiaoHangupDialog)).m_getBtn);
  }
  if (whyNotNow(Offer.QuickFight)) return;
  await tap((await open(WindowID.UIHubiaoQuickDialog)).m_freeGetBtn);
  await tap((await whenOpen(WindowID.UIHubiaoMopUpDialog)).m_getBtn);
}

async function eggs(): Promise<void> {
  if (!isOpen('egg') || eggsLeft('silver') <= 0 || eggRest('silver') > 0 || isVideoEgg()) return;
  const stall = await open(WindowID.UISmashEgg);
  await tap(stall.m_buttons.silver);
  director.run(2);
  await tap((await whenOpen(WindowID.UIRewardDialog)).m_receiveBtn);
  await tap(stall.m_closeBtn);
}

async function chess(): Promise<void> {
  if (!isOpen('chess') || game().JumpingChess.FreeTime <= 0) return;
  const pond = await open(WindowID.UIJumpingChessDialog);
  // Some cells bring another die.
  wonDice = -game().JumpingChess.FreeTime;
  for (let dice = 0; dice < 12 && game().JumpingChess.FreeTime > 0; dice++) {
    await tap(pond.m_diceBtn);
    wonDice += 1;
    director.run(8);
    // A prize that is shown goes by itself.
    await vi.dynamicImportSettled();
    director.run(3);
  }
  expect(game().JumpingChess.FreeTime).toBe(0);
  await tap(pond.m_closeBtn);
}

/** Teams that are back hand over their finds and leave again. */
async function tombs(): Promise<void> {
  const isBack = (site: string) => stateOf(site) === ExploreItemState.Receive;
  if (!isOpen('explore') || !sites().some(isBack)) return;
  const hill = await open(WindowID.UIExploreDialog);
  director.run(1);
  await tap(allSeen(hill, UIExploreItem).find(({ m_receiveBtn }) => m_receiveBtn.node.activeInTree)!.m_receiveBtn);
  for (let isAnybodyLeft = true; isAnybodyLeft; ) {
    isAnybodyLeft = sites().some(isBack);
    await tap((await whenOpen(WindowID.UIDispatchExploerDialog)).m_confirmDispatchBtn);
  }
  expect(sites().filter(isBack)).toEqual([]);
  await tap(hill.m_closeBtn);
}

/** The prizes of ranks that were reached in the last fights of the evening. */
async function arena(): Promise<void> {
  if (!isOpen('arena') || !game().GetDataByType(SaveDataType.Arena).HasRankReward()) return;
  const hall = await open(WindowID.UIArenaDialog);
  await tap(hall.m_rankRewardBtn);
  const ranks = await whenOpen(WindowID.UIArenaRankDialog);
  director.run(1);
  for (const { m_receiveBtn } of allSeen(ranks, UIArenaRankItem)) {
    if (m_receiveBtn.node.active && m_receiveBtn.interactable) await tap(m_receiveBtn);
  }
  await tap(ranks.m_closeBtn);
  await tap(hall.m_closeBtn);
}

async function market(): Promise<void> {
  if (whyNotNow(FREE_BAG)) return;
  const shop = await open(WindowID.UIShopNewPanel);
  finger.taps += 1;
  shop.SelectTab(MARKET, true);
  director.run(1);
  await tap(allSeen(shop, UIShopItem_DailyRewardItem)[0].m_button);
}

async function tasks(): Promise<void> {
  if (game().GetDataByType(SaveDataType.DailyTask).GetRewardGotDailyTaskIDs().length) {
    const day = await open(WindowID.UIDailyTask);
    await tap(allSeen(day, UIDailyTaskItem).find(({ m_receiveBtn }) => m_receiveBtn.node.active)!.m_receiveBtn);
    await tap(day.m_closeBtn);
  }
  if (!hasPassReward()) return;
  const pass = await open(WindowID.UIBattlePass);
  await tap(pass.m_allGetBtn);
  await tap((await whenOpen(WindowID.UIGetBattlePassRewardDialog)).m_exitBtn);
  await tap(pass.m_closeBtn);
}

/** The pages of the foot: to the jianghu, to the shop, and home. */
const PAGES = 2;

afterEach(closeGame);

it('needs at most forty taps each morning until everything free is taken', async () => {
  const report: string[] = [];
  for (const [day, { time, texts }] of mornings()) {
    clock.replace(() => time);
    system.platform = 'native';
    random.seed(day);
    await openGame('zh', texts);
    DailyTaskManager.Instance.Init();
    finger.taps = PAGES;
    wonDice = 0;
    const town = hands.town().Index;
    const parts: string[] = [];
    for (const part of [greetings, treasury, escorts, eggs, chess, tombs, arena, market, tasks]) {
      const before = finger.taps;
      await part();
      if (finger.taps > before) parts.push(`${part.name} ${finger.taps - before}`);
    }
    report.push(`day ${day}, town ${town}: ${finger.taps} taps (${parts.join(', ')})`);
    expect(finger.taps - wonDice, report.at(-1)).toBeLessThanOrEqual(MOST_TAPS);
    // No gift that the simulation knows is left.
    expect(takeGifts(), `something is left on day ${day}`).toBe(false);
    await closeGame();
  }
  console.log(report.join('\n'));
  expect(report).toHaveLength(days.length);
});

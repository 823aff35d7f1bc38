import { director, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { eggRest } from '@game/deeds/eggs';
import { escortPay } from '@game/deeds/escort';
import { sendTeam, stateOf } from '@game/deeds/exploring';
import { whyNotNow } from '@game/deeds/offers';
import { hasSignedIn } from '@game/deeds/signIn';
import { isFreeDrawReady } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { allSeen, finger } from '@game/testing/finger';
import { setClock } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { UIDailyTaskItem } from '../dailyTask/UIDailyTaskItem';
import { UIExploreItem } from '../UIJianghu/UIExploreItem';
import { UIShopItem_DailyRewardItem } from '../UIShop/UIShopItem_DailyRewardItem';

const game = () => GameDataManager.Instance;
/** Half an hour of silver. */
const FREE_BAG = 71002;
const MARKET = 1;
const SITES = ['37001', '37002'];

const { tap, open } = finger;

beforeEach(async () => {
  setClock('2026-05-01T20:00');
  system.platform = 'native';
  await openGame();
  finger.taps = 0;
  // A player in the middle of the second chapter, whose teams and escorts were out over night.
  game().ChapterData.GetCurrentChapter().LevelID = '32015';
  for (let hero = 10001; hero <= 10014; hero++) game().HeroData.AddHero(hero);
  game().GetDataByType(SaveDataType.Hubiao).FinishLevel(34080);
  game().GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(0);
  sendTeam(SITES[0], ['10001', '10002', '10003']);
  sendTeam(SITES[1], ['10004', '10005', '10006']);
  setClock('2026-05-02T08:00');
  game().OnUpdate(1.1);
  DailyTaskManager.Instance.Init();
});
afterEach(closeGame);

it('needs at most forty taps until everything free is taken in the second chapter', async () => {
  // The calendar comes by itself.
  const calendar = await show(WindowID.UINewSignWindow);
  await tap(calendar.m_SignInbtn);
  await tap(calendar.m_CloseBtn);

  const treasury = await open(WindowID.UITreasury);
  await tap(treasury.m_drawBtn);
  director.run(6);
  await tap(treasury.m_closeBtn);

  await open(WindowID.UIHubiaoHangupDialog);
  await tap((await whenOpen(WindowID.UIHubiaoHangupDialog)).m_getBtn);
  await tap((await open(WindowID.UIHubiaoQuickDialog)).m_freeGetBtn);
  await tap((await whenOpen(WindowID.UIHubiaoMopUpDialog)).m_getBtn);

  const stall = await open(WindowID.UISmashEgg);
  await tap(stall.m_buttons.silver);
  director.run(2);
  await tap((await whenOpen(WindowID.UIRewardDialog)).m_receiveBtn);
  await tap(stall.m_closeBtn);

  const pond = await open(WindowID.UIJumpingChessDialog);
  // Some cells bring another die.
  for (let dice = 0; dice < 8 && game().JumpingChess.FreeTime > 0; dice++) {
    await tap(pond.m_diceBtn);
    director.run(8);
  }
  expect(game().JumpingChess.FreeTime).toBe(0);
  await tap(pond.m_closeBtn);

  const hill = await open(WindowID.UIExploreDialog);
  director.run(1);
  await tap(hill.node.getComponentsInChildren(UIExploreItem)[0].m_receiveBtn);
  for (const site of SITES) {
    await tap((await whenOpen(WindowID.UIDispatchExploerDialog)).m_confirmDispatchBtn);
    expect(stateOf(site)).toBe(ExploreItemState.Exploring);
  }
  await tap(hill.m_closeBtn);

  const day = await open(WindowID.UIDailyTask);
  const claim = allSeen(day, UIDailyTaskItem).find(({ m_receiveBtn }) => m_receiveBtn.node.active)!;
  await tap(claim.m_receiveBtn);
  expect(game().GetDataByType(SaveDataType.DailyTask).GetRewardGotDailyTaskIDs()).toEqual([]);
  await tap(day.m_closeBtn);

  const pass = await open(WindowID.UIBattlePass);
  await tap(pass.m_allGetBtn);
  await tap((await whenOpen(WindowID.UIGetBattlePassRewardDialog)).m_exitBtn);
  await tap(pass.m_closeBtn);

  const shop = await open(WindowID.UIShopNewPanel);
  finger.taps += 1;
  shop.SelectTab(MARKET, true);
  director.run(1);
  const [bag] = shop.node.getComponentsInChildren(UIShopItem_DailyRewardItem);
  await tap(bag.m_button);
  expect(whyNotNow(FREE_BAG)).toBeDefined();

  expect([hasSignedIn(), isFreeDrawReady(), whyNotNow(Offer.QuickFight) !== undefined]).toEqual([true, false, true]);
  expect([escortPay().toNumber(), eggRest('silver') > 0]).toEqual([0, true]);
  // The page of the jianghu, and the dialog that greets the player after an absence.
  const elsewhere = 2;
  expect(finger.taps + elsewhere).toBeLessThanOrEqual(40);
});

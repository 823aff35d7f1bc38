/*
 * Tests the lantern gift dialog through its real buttons and click methods, against small tables
 * whose numbers fix what each gift is worth. Each case starts a new game with begin, replaces the
 * video by a mock that reports its end, opens the dialog and compares the purse, listed as coins,
 * tokens and yuanbao. The cases cover buying, tripling by video, refusals, a dialog destroyed
 * during the video, and an empty gift.
 */
import { director } from '@engine';
import { OnlineRewardType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { newGame, restart } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { closeGame, hearTips, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const PRICE = 20;
const { Car, Light } = OnlineRewardType;

/**
 * With a basic income of 5 and a reward number of 600, an idle town's gift is 5 × 600 = 3000
 * coins. The second house gets a WorkTime of 6 so that the two houses earn at different rates.
 */
const tablesWith = (basicIncome: number) => ({
  ...smallWorld,
  Setting: {
    ...smallWorld.Setting,
    UserCoins: { Value: 0 },
    CarRewardCost1: { Value: PRICE },
    CarRewardNum: { Value: 600 },
    BasicProduce2: { Value: basicIncome },
    AirRewardCost1: { Value: PRICE },
    AirRewardNum: { Value: 600 },
    BasicProduce1: { Value: basicIncome },
  },
  LevelBuilding: {
    ...smallWorld.LevelBuilding,
    33002: { BuildingID: 20002, WorkTime: 6, ProduceRatio: 1, UpgradeRatio: 1 },
  },
  PVE1HuBiao: { 34001: { NormalReward: 100 }, 34002: { NormalReward: 18.45 }, 34003: { NormalReward: 7 } },
});

const game = () => GameDataManager.Instance;
const purse = () => [game().Coin.toNumber(), game().Token.toNumber(), game().Yuanbao];
const open = (Type: OnlineRewardType) => show(WindowID.UIOnlineRewardDialog, { Type });

function begin({ houses = 0, escorts = 0, yuanbao = PRICE, basicIncome = 5 }): void {
  // The LevelID is the escort the player stands at, so two escorts done means 34003, whose own
  // reward of 7 doesn't count yet.
  newGame({ Hubiao: { LevelID: 34001 + escorts } }, tablesWith(basicIncome));
  for (const house of [33001, 33002].slice(0, houses)) {
    const building = LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(house)!;
    building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  }
  // The purse is emptied after the game is set up, so that what it holds at the end is the gift
  // alone.
  game().Coin = game().Token = 0;
  game().Yuanbao = yuanbao;
}

/** The next video ends like this. */
const videoEnds = (isWatched: boolean) =>
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => onClose(isWatched));

let tips: string[];
beforeEach(async () => {
  await openGame();
  tips = hearTips();
  vi.spyOn(AudioManager.prototype, 'PlaySoundEffect').mockReturnValue(0);
});
afterEach(closeGame);

// Two escorts give (5 + 100 + 18.45) × 10 = 1234.5 tokens, paid as 1234. Three times that is
// 3703.5, paid as 3703 and not 3 × 1234 = 3702, so the fraction must be dropped only after
// tripling.
it.each([
  ['coins of an idle town', Car, {}, 'x 3000', 3000, 9000],
  // 20 coins in 4 seconds and 20 in 6, besides the basic 5 in one.
  ['coins of two houses', Car, { houses: 2 }, 'x 8000', 8000, 24000],
  ['tokens before the first escort', Light, {}, 'x 50', 50, 150],
  ['tokens of two escorts', Light, { escorts: 2 }, 'x 1234', 1234, 3703],
])('%s are sold once, or given three times for a video', async (_, kind, life, text, once, thrice) => {
  for (const [button, amount, left] of [
    ['m_getBtn', once, 0],
    ['m_adGetBtn', thrice, PRICE],
  ] as const) {
    begin(life);
    videoEnds(true);
    const { OnlineReceiveTimes } = game().RoleData;
    const dialog = await open(kind);
    expect(dialog.m_amount.text).toBe(text);
    dialog[button].node.emit('click');
    // The dialog is already closing after the first click, so these two calls must neither pay nor
    // charge again.
    dialog.OnClickGetBtn();
    dialog.OnClickADGetBtn();
    director.run(0.5);
    expect(dialog.isValid).toBe(false);
    // The purse is read after a restart, which shows that the gift and the price were saved.
    restart(tablesWith(5));
    expect(purse()).toEqual(kind === Car ? [amount, 0, left] : [0, amount, left]);
    expect(game().RoleData.OnlineReceiveTimes).toBe(OnlineReceiveTimes - 1);
  }
});

it('the player keeps the choice when he lacks yuanbao or closes the video early', async () => {
  begin({ yuanbao: PRICE - 1 });
  const dialog = await open(Car);
  videoEnds(false);
  dialog.OnClickGetBtn();
  dialog.OnClickADGetBtn();
  // One yuanbao short, the buy button looks poor but still answers with a tip. The video closed
  // early adds no tip, so the list holds just one.
  expect([dialog.m_getBtn.poor, dialog.IsClosing, tips, purse()]).toEqual([true, false, ['元宝不足'], [0, 0, 19]]);
  videoEnds(true);
  dialog.OnClickADGetBtn();
  expect(purse()).toEqual([9000, 0, 19]);
});

it('a video is paid even if a lesson has closed the dialog meanwhile', async () => {
  begin({});
  // Keeps the callback instead of calling it, so that the video can end after the window is
  // destroyed.
  let end = (_isWatched: boolean) => {};
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => {
    end = onClose;
  });
  (await open(Car)).OnClickADGetBtn();
  UIManager.Instance.DestroyWindow(WindowID.UIOnlineRewardDialog, true);
  end(true);
  expect(purse()).toEqual([9000, 0, PRICE]);
});

it('an empty lantern costs nothing', async () => {
  // No houses and no basic income make a gift of zero: the dialog closes as after a purchase, yet
  // the 20 yuanbao stay.
  begin({ basicIncome: 0 });
  const dialog = await open(Car);
  dialog.OnClickGetBtn();
  expect([dialog.IsClosing, purse()]).toEqual([true, [0, 0, PRICE]]);
});

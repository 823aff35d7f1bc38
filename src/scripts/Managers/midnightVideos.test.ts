/*
 * Checks rewards for videos that start before midnight and end after it. Each test sets the clock
 * to ten seconds before midnight, starts a game and notes its state; watchOverMidnight then
 * changes the day, lets the app confirm the video and runs the reward. Rewards counted by day must
 * be charged to the old day, while dice and challenges must still be there on the new one.
 */
import { buildPackage } from '@content/package';
import { clock, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { TimeUtils } from '@game/Common/TimeUtils';
import { addChallenges } from '@game/deeds/arena';
import { takeDice } from '@game/deeds/chess';
import { eggsLeft, isFreeEggReady, smashEgg } from '@game/deeds/eggs';
import { claimFreeYuanbao } from '@game/deeds/shop';
import { dayOfRow, signIn } from '@game/deeds/signIn';
import { drawCard, nextDraw } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { newGame, setClock } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ADManager } from './ADManager';
import { AdType } from './AdType';
import { UIManager } from './UIManager';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
const arena = () => game().GetDataByType(SaveDataType.Arena);

beforeEach(() => {
  // On the native platform the video goes through the app, whose confirmation the test sends
  // itself as an event.
  system.platform = 'native';
  system.invoke = () => '';
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
});
afterEach(() => {
  system.platform = 'browser';
  system.invoke = undefined;
  vi.restoreAllMocks();
});

/** Watches a video that begins just before midnight and ends after it. The game goes on behind it. */
async function watchOverMidnight(take: () => unknown): Promise<void> {
  const onClose = vi.fn((isWatched: boolean) => isWatched && take());
  ADManager.Instance.ShowVideo(AdType.CritCoin, null, onClose, () => {});
  setClock('2026-05-02T00:00:10');
  // The game notices the new day before the reward arrives: this order is the point of the tests.
  game().OnUpdate(1.1);
  AppSDKManager.Instance.OnRewardVideoAdLoadEvent('onRewardVerify');
  // The confirmation reaches onClose only after a pending promise, so one turn is awaited.
  await Promise.resolve();
  expect(onClose).toHaveBeenCalledWith(true);
  game().OnUpdate(1.1);
}

/**
 * The clock must be set before this, so that the game starts on the old day.
 */
function begin(): void {
  newGame({}, tables);
  ADManager.Instance.Init();
}

it.each<[gift: string, take: () => unknown, state: () => unknown]>([
  ['an egg', () => smashEgg('silver', true), () => [eggsLeft('silver'), isFreeEggReady()]],
  ['a card of the treasury', () => drawCard(true), () => [nextDraw(), game().TreasuryData.GetcdTime()]],
  ['a team that comes home', () => game().ExploreData.SetADNum(), () => game().ExploreData.ExploreADNum],
  [
    'yuanbao of the shop',
    () => claimFreeYuanbao(),
    () => game().ShopData.FindItem(Offer.FreeYuanbao).DailyRecieveTimes_Total,
  ],
])('%s for a video over midnight uses up nothing of the new day', async (_gift, take, state) => {
  setClock('2026-05-01T23:59:50');
  begin();
  // Nothing has been used yet, so an equal state afterwards means that the new day is still whole.
  const fresh = state();
  await watchOverMidnight(take);
  expect(state()).toEqual(fresh);
});

it('a day of the row for a video over midnight is that of the day before, also the last one', async () => {
  setClock('2026-05-01T23:59:50');
  newGame({ Sign: { Subsign: 6, SignedOn: [20260430], LastSignTime: clock.now() - 86_400_000 } }, tables);
  ADManager.Instance.Init();
  // Day and date are noted before the video and passed to signIn. Six days are signed, so this is
  // day 7; after midnight the row starts again at 1, which can be signed once, and a second try
  // gives null.
  const [day, date] = [dayOfRow(), TimeUtils.DayNumber(clock.now())];
  await watchOverMidnight(() => expect(signIn(3, day, date)).not.toBeNull());
  expect([day, dayOfRow(), signIn() !== null, signIn()]).toEqual([7, 1, true, null]);
});

it('what lasts only for a day is there for the new one, after a video over midnight', async () => {
  setClock('2026-05-01T23:59:50');
  begin();
  const before = [game().JumpingChess.FreeTime, arena().RemainChallengeTimes];
  await watchOverMidnight(() => [takeDice(), addChallenges()]);
  // The count before is that of an unused day. A reward wiped out by the daily reset would leave
  // both equal.
  expect(game().JumpingChess.FreeTime).toBeGreaterThan(before[0]);
  expect(arena().RemainChallengeTimes).toBeGreaterThan(before[1]);
});

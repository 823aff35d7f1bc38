import { ConfigType } from '@content/ConfigType';
import type { BattlePassRow } from '@content/rows';
import { clock } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { PASS_COLUMNS, type PassColumn } from '@game/GameData/Items/SaveData_BattlePass';
import { presentOf } from './presents';
import { give } from './purse';

/** The reward of a level in one column: a pack and a count, which for coins and tokens is in hours. */
export interface PassReward {
  id: number;
  count: number;
}

const pass = () => GameDataManager.Instance.BattlePassData;
const rows = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {};

export function passReward(row: BattlePassRow, column: PassColumn): PassReward | null {
  const [id, count] = {
    Normal: [row.FreeBattleReward, row.FreeBattleNum],
    King1: [row.KingBattleReward1, row.KingBattleNum1],
    King2: [row.KingBattleReward2, row.KingBattleNum2],
  }[column];
  return id && count ? { id, count } : null;
}

const DAY = 86_400_000;

/** The level that the player reaches in this season if he goes on as until now. A first day counts as a whole one. */
export function levelAtThisPace(): number {
  const { Exp, MaxLevel, OpenSeasonTime, NextSeasonTime } = pass();
  const passed = Math.max(clock.now() - OpenSeasonTime, DAY);
  const experience = (Exp * (NextSeasonTime - OpenSeasonTime)) / passed;
  return Object.values(rows()).find(({ UpgradeExp }) => experience < UpgradeExp)?.Level ?? MaxLevel;
}

/** What players who have bought the pass get for all levels up to this one. */
export const boughtRewards = (level: number): PassReward[] =>
  (['King1', 'King2'] as const).flatMap((column) =>
    Object.values(rows()).flatMap((row) => (row.Level <= level && passReward(row, column)) || []),
  );

/** Why a reward can't be claimed; `open` when it can. */
export type PassState = 'open' | 'early' | 'unbought' | 'taken';

export function passState(id: number, column: PassColumn): PassState {
  if (column !== 'Normal' && !pass().IsBuyKingReceive()) return 'unbought';
  if ((rows()[id]?.Level ?? Number.POSITIVE_INFINITY) > pass().Level) return 'early';
  return pass().IsReceived(id, column) ? 'taken' : 'open';
}

/** All rewards that can be claimed, from the first level on. */
const waiting = (): { id: number; column: PassColumn; reward: PassReward }[] =>
  PASS_COLUMNS.flatMap((column) =>
    Object.entries(rows()).flatMap(([id, row]) => {
      const reward = passReward(row, column);
      return reward && passState(Number(id), column) === 'open' ? { id: Number(id), column, reward } : [];
    }),
  );

export const hasPassReward = (): boolean => waiting().length > 0;

function hand({ id, count }: PassReward): PassReward {
  const present = presentOf(id, count);
  if (present) give(present);
  return { id, count };
}

/** Gives the reward of one level. Null when it can't be claimed. */
export function claimPass(id: number, column: PassColumn): PassReward | null {
  const row = rows()[id];
  const reward = row && passReward(row, column);
  if (!reward || passState(id, column) !== 'open') return null;
  pass().Receive(id, column);
  hand(reward);
  EventDispacher.Instance.Dispach(GEvent.GetBattlePassReward);
  return reward;
}

/** Gives all rewards that can be claimed. */
export function claimWholePass(): PassReward[] {
  const taken = waiting().map(({ id, column, reward }) => {
    pass().Receive(id, column);
    return hand(reward);
  });
  if (taken.length) EventDispacher.Instance.Dispach(GEvent.GetBattlePassReward);
  return taken;
}

/** Opens the other two columns for a season. */
export function buyPass(): void {
  pass().BuyKingReceive();
  EventDispacher.Instance.Dispach(GEvent.UpdateBattlePassKingReward);
}

const treasure = () => Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePassBox) ?? {})[0];

/** The experience beyond the last level, and how much of it opens the treasure there. */
export function passTreasure(): { experience: number; price: number } {
  const { Exp, MaxLevel } = pass();
  const last = Object.values(rows()).find(({ Level }) => Level === MaxLevel - 1);
  return { experience: Math.max(Exp - (last?.UpgradeExp ?? 0), 0), price: treasure()?.TokenExp ?? 0 };
}

/** The treasure opens again and again, once the player is at the last level and has claimed everything else. */
export function isPassTreasureReady(): boolean {
  const { experience, price } = passTreasure();
  return pass().Level === pass().MaxLevel && price > 0 && experience >= price && !hasPassReward();
}

export function openPassTreasure(times = 1): PassReward[] | null {
  const box = treasure();
  if (!box || !isPassTreasureReady()) return null;
  pass().reduceExp(times * box.TokenExp);
  pass().GetBossReceive();
  return ([1, 2, 3] as const).map((place) =>
    hand({ id: box[`Reward${place}`], count: times * box[`RewardNum${place}`] }),
  );
}

/** Begins the next season when one is over, and first gives the player all that he has not claimed. */
export function renewSeason(): PassReward[] {
  if (pass().FindSeason()) return [];
  const left: PassReward[] = [];
  // Mini-game hosts have no pass.
  if (AppUtils.isAppOrTestBuild()) {
    left.push(...claimWholePass());
    const { experience, price } = passTreasure();
    left.push(...(openPassTreasure(Math.floor(experience / price)) ?? []));
  }
  pass().BeginSeason();
  EventDispacher.Instance.Dispach(GEvent.UpdateBattlePassExp);
  return left;
}

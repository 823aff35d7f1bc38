import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { StarCostSlot } from '@game/GameData/Items/SaveData_Hero';
import { BigNumber } from 'bignumber.js';
import { canPay, give, held, pay } from './purse';

type HeroID = string | number;

/** The result of raising a hero: done, or the reason why not. */
export enum Raised {
  Done,
  /** The player doesn't have this hero. */
  Stranger,
  /** The hero is at the highest level of his star, or has the last star. */
  AtTop,
  TooDear,
  /** Other heroes have too few copies to give. */
  CopiesMissing,
}

const roster = () => GameDataManager.Instance.HeroData;
const levels = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.HeroLevelUp) ?? {};
const starRow = (heroID: HeroID) =>
  ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, roster().GetHeroStarByID(heroID));
const tokens = (amount: BigNumber.Value) => ({ kind: ItemGoodsType.token, amount });
const yuanbao = (amount: BigNumber.Value) => ({ kind: ItemGoodsType.yuanbao, amount });

// Levels

/** The highest level that the hero's star and the sheet of levels allow. */
export function topLevelOf(heroID: HeroID): number {
  const limit = starRow(heroID)?.MaxLevel ?? 0;
  const rows = levels();
  let level = roster().GetHeroLevelByID(heroID);
  while (level < limit && rows[level]) level++;
  return level;
}

/** The hero tokens for all levels from one to another. */
export function tokensBetween(from: number, to: number): BigNumber {
  const rows = levels();
  let sum = new BigNumber(0);
  for (let level = from; level < to; level++) sum = sum.plus(rows[level]?.CostNum || 0);
  return sum;
}

/** The highest level that the player's tokens can pay for. */
export function reachableLevel(heroID: HeroID): number {
  const rows = levels();
  const purse = held(tokens(0));
  const top = topLevelOf(heroID);
  let level = roster().GetHeroLevelByID(heroID);
  let cost = new BigNumber(rows[level]?.CostNum || 0);
  while (level < top && purse.gte(cost)) {
    level++;
    cost = cost.plus(rows[level]?.CostNum || 0);
  }
  return level;
}

/** Trains a hero to a level; without one, to the next. */
export function train(heroID: HeroID, toLevel?: number): Raised {
  const heroes = roster();
  if (heroes.GetHeroNumByID(heroID) <= 0) return Raised.Stranger;
  const level = heroes.GetHeroLevelByID(heroID);
  const goal = toLevel ?? level + 1;
  if (goal <= level || goal > topLevelOf(heroID)) return Raised.AtTop;
  if (!pay(tokens(tokensBetween(level, goal)))) return Raised.TooDear;
  heroes.UpgradeHeroLevel(heroID, goal);
  EventDispacher.Instance.Dispach(GEvent.UpgradeHeroLevel, heroID, goal - level);
  return Raised.Done;
}

/** The price in yuanbao for resetting a hero to his first level, and the tokens that the player gets back. */
export function resetOffer(heroID: HeroID): { fee: number; refund: BigNumber } {
  return {
    fee: Number(ConfigManager.Instance.GetSettingConfigValueByID('HeroReset')),
    refund: tokensBetween(1, roster().GetHeroLevelByID(heroID)),
  };
}

/** Resets a hero to his first level. His stars stay. */
export function resetLevel(heroID: HeroID): boolean {
  const { fee, refund } = resetOffer(heroID);
  // After a double tap the hero is at his first level already, and the second tap costs nothing.
  const isDone = roster().GetHeroLevelByID(heroID) > 1 && pay(yuanbao(fee));
  if (isDone) {
    give(tokens(refund));
    roster().ResetHeroLevelByID(heroID);
  }
  EventDispacher.Instance.Dispach(GEvent.ResetHeroLevel, heroID);
  return isDone;
}

// Stars

/** Copies that a hero can give away: one always stays. */
export const spareCopies = (heroID: HeroID): number => Math.max(roster().GetHeroNumByID(heroID) - 1, 0);

/** Whether the hero has all stars that he can have. */
export function isAtLastStar(heroID: HeroID): boolean {
  const last = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID)?.MaxStar ?? 0;
  return roster().GetHeroStarByID(heroID) >= last;
}

/** What another copy is good for: the hero's stars, or an exchange once he has them all. Null for a stranger. */
export function useOfCopy(heroID: HeroID): 'stars' | 'exchange' | null {
  if (roster().GetHeroNumByID(heroID) <= 0) return null;
  return isAtLastStar(heroID) ? 'exchange' : 'stars';
}

/**
 * Whether every part of the next star's price is fully paid, by heroes who are allowed to and have the copies. The slots
 * may still be those of the star before.
 */
export function arePaid(heroID: HeroID, slots: readonly StarCostSlot[]): boolean {
  const price = roster().GetStarUpCosts(heroID);
  const isPart = ({ CostType, CostNum }: StarCostSlot, place: number) =>
    CostType === price[place]?.CostType && CostNum === price[place].CostNum;
  if (slots.length !== price.length || !slots.every(isPart)) return false;
  const given = new Map<string, number>();
  for (const { ItemID, ItemNum } of slots) given.set(String(ItemID), (given.get(String(ItemID)) ?? 0) + ItemNum);
  return (
    slots.every(
      ({ ItemID, ItemNum, CostNum, CostType }) =>
        ItemNum >= CostNum && roster().GetStarPayers(heroID, CostType).includes(String(ItemID)),
    ) && [...given].every(([payer, count]) => count <= spareCopies(payer))
  );
}

/** Raises a hero by one star, for yuanbao and the copies in the parts of the price. */
export function addStar(heroID: HeroID, slots = roster().GetStarUpCosts(heroID)): Raised {
  const price = yuanbao(starRow(heroID)?.CostNum || 0);
  if (roster().GetHeroNumByID(heroID) <= 0) return Raised.Stranger;
  if (!canPay(price)) return Raised.TooDear;
  if (isAtLastStar(heroID)) return Raised.AtTop;
  if (!arePaid(heroID, slots)) return Raised.CopiesMissing;
  for (const { ItemID, CostNum } of slots) pay({ kind: ItemGoodsType.Hero, amount: CostNum, id: ItemID });
  pay(price);
  roster().UpgradeHeroStar(heroID);
  EventDispacher.Instance.Dispach(GEvent.UpgradeHeroStar, heroID);
  EventDispacher.Instance.Dispach(GEvent.UpgradeStarTask);
  return Raised.Done;
}

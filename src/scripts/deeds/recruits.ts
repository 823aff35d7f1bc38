import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality, JobType, UICamp } from '@content/kinds/heroes';
import type { SettingValues } from '@content/rows/settings';
import { random } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIHeroState } from '@game/rules/heroes';
import { spareCopies } from './heroes';
import { canPay, type Goods, give, held, pay } from './purse';

/** Copies of heroes that are given away together, by the heroes' ids. */
export type Copies = Readonly<Record<string, number>>;

const roster = () => GameDataManager.Instance.HeroData;
const setting = (name: keyof SettingValues) => Number(ConfigManager.Instance.GetSettingConfigValueByID(name));
const joins = (id: string, amount = 1): Goods => ({ kind: ItemGoodsType.Hero, amount, id });

// Exchanging copies

const WORTH: Partial<Record<HeroQuality, keyof SettingValues>> = {
  [HeroQuality.Rare]: 'RareHeroValue',
  [HeroQuality.Epic]: 'EpicHeroValue',
  [HeroQuality.Legend]: 'LegendHeroValue',
};

/** The value of one copy of a hero in an exchange. */
function weightOf(heroID: string): number {
  const name = WORTH[roster().GetHeroQualiyByID(heroID)];
  return name ? setting(name) : 0;
}

export const weightOfAll = (copies: Copies): number =>
  Object.entries(copies).reduce((sum, [heroID, count]) => sum + count * weightOf(heroID), 0);

/** The player's heroes with more than one copy. */
export const heroesToSpare = (): string[] =>
  roster()
    .GetHeroIDListByState(UIHeroState.Activated)
    .filter((heroID) => spareCopies(heroID) > 0);

/** Chooses copies until they reach a value, those of the lowest quality first; otherwise all. */
export function copiesFor(weight: number): Copies {
  const chosen: Record<string, number> = {};
  let missing = weight;
  for (const quality of [HeroQuality.Rare, HeroQuality.Epic, HeroQuality.Legend]) {
    for (const heroID of heroesToSpare()) {
      if (missing <= 0 || roster().GetHeroQualiyByID(heroID) !== quality) continue;
      chosen[heroID] = Math.min(Math.ceil(missing / weightOf(heroID)), spareCopies(heroID));
      missing -= chosen[heroID] * weightOf(heroID);
    }
  }
  return chosen;
}

/** Exchanges copies for a random hero who fits the wish. Returns his id, or null when it isn't possible. */
export function exchange(wishID: string | number, copies: Copies): string | null {
  const wish = ConfigManager.Instance.GetConfigByType(ConfigType.HeroExchange, wishID);
  const prices = Object.entries(copies).map(([heroID, count]) => joins(heroID, count));
  if (!wish || weightOfAll(copies) < wish.CostNum || !prices.every(canPay)) return null;
  const fitting = roster().GetHeroIDListByQualiyJobCamp(wish.Quality, wish.JobType, wish.Camp);
  if (!fitting.length) return null;
  const heroID = random.oneOf(fitting)!;
  prices.forEach(pay);
  give(joins(heroID));
  EventDispacher.Instance.Dispach(GEvent.ExchangeSuccess, heroID);
  return heroID;
}

// Shards

/** The most heroes that can be called with one tap. */
export const MOST_CALLS = 10;
/** Shards of this item can replace those of any legend. */
const ANY_LEGEND = 410056;

/** A kind of shards: which heroes it calls, and the setting with its price. */
interface Shards {
  price: keyof SettingValues;
  job?: JobType;
  camp?: UICamp;
}
const SHARDS: Partial<Record<ItemGoodsType, Shards>> = {
  [ItemGoodsType.HeroFragments_purple]: { price: 'EpicHeroExchange' },
  [ItemGoodsType.HeroFragments_Yellow]: { price: 'LegendHeroExchange' },
  [ItemGoodsType.RareChip]: { price: 'RareHeroExchange' },
  [ItemGoodsType.EpicChip]: { price: 'EpicHeroExchange' },
  [ItemGoodsType.LegendChip]: { price: 'LegendHeroExchange' },
  [ItemGoodsType.ExternalHeroChip]: { price: 'DesignatedHeroExchange', job: JobType.External },
  [ItemGoodsType.InternalHeroChip]: { price: 'DesignatedHeroExchange', job: JobType.Internal },
  [ItemGoodsType.PosionHeroChip]: { price: 'DesignatedHeroExchange', job: JobType.Posion },
  [ItemGoodsType.DecentHeroChip]: { price: 'DesignatedHeroExchange', camp: UICamp.Decent },
  [ItemGoodsType.NeutralHeroChip]: { price: 'DesignatedHeroExchange', camp: UICamp.Neutral },
  [ItemGoodsType.VillainHeroChip]: { price: 'DesignatedHeroExchange', camp: UICamp.Villain },
};
const USUAL_PRICE = 60;

const itemRow = (itemID: string | number) => ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID);

/** The number of shards that call one hero. */
export function shardsForOne(itemID: string | number): number {
  const price = SHARDS[itemRow(itemID)?.Type as ItemGoodsType]?.price;
  return price ? setting(price) : USUAL_PRICE;
}

/** The items that pay for a call, in their order. */
function shardPurses(itemID: string | number): Goods[] {
  const kind: ItemGoodsType = itemRow(itemID)?.Type ?? ItemGoodsType.None;
  const own = { kind, amount: 0, id: itemID };
  const isLegend = kind === ItemGoodsType.LegendChip;
  return isLegend ? [own, { kind: ItemGoodsType.Fragment_All, amount: 0, id: ANY_LEGEND }] : [own];
}

/** How many heroes the player can call with his shards. */
export function callsLeft(itemID: string | number): number {
  const shards = shardPurses(itemID).reduce((sum, purse) => sum + held(purse).toNumber(), 0);
  return Math.min(Math.floor(shards / shardsForOne(itemID)), MOST_CALLS);
}

/** The shards of any legend that are needed besides a hero's own ones; null when those are enough. */
export function helpingShards(itemID: string | number, times: number): { id: string | number; amount: number } | null {
  const [own, others] = shardPurses(itemID);
  const amount = times * shardsForOne(itemID) - held(own).toNumber();
  return others?.id && amount > 0 ? { id: others.id, amount } : null;
}

/** Calls heroes with shards and returns their ids in the order of arrival; none when there are too few shards. */
export function callHeroes(itemID: string | number, times: number): string[] {
  const row = itemRow(itemID);
  const { job, camp } = SHARDS[row?.Type as ItemGoodsType] ?? {};
  const fitting = row?.HeroID
    ? [String(row.HeroID)]
    : roster().GetHeroIDListByQualiyJobCamp(row?.Quality ?? 0, job, camp);
  if (times < 1 || times > callsLeft(itemID) || !fitting.length) return [];

  const called = Array.from({ length: times }, () => random.oneOf(fitting)!);
  let missing = times * shardsForOne(itemID);
  for (const purse of shardPurses(itemID)) {
    const amount = Math.min(missing, held(purse).toNumber());
    pay({ ...purse, amount });
    missing -= amount;
  }
  for (const heroID of [...new Set(called)].sort((one, other) => Number(one) - Number(other))) {
    give(joins(heroID, called.filter((other) => other === heroID).length));
  }
  EventDispacher.Instance.Dispach(GEvent.UpdateBackpack);
  return called;
}

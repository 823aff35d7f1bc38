import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality, HeroSearchAttribute } from '@content/kinds/heroes';
import { VIPItemType } from '@content/kinds/privileges';
import type { ExploreRow, SearchBonus } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { UIHeroState } from '@game/rules/heroes';
import { BigNumber } from 'bignumber.js';
import { presentOf } from './presents';
import type { Prize } from './prizes';
import { give } from './purse';
import { townRow } from './road';

const record = () => GameDataManager.Instance.ExploreData;
const config = () => ConfigManager.Instance;

// The sites

/** In the order in which they open. */
export const sites = (): string[] =>
  Object.entries(config().GetConfigSheetByType(ConfigType.PVE4GuMuTanSuo) ?? {})
    .sort(([, one], [, other]) => one.UnlockLevel - other.UnlockLevel)
    .map(([id]) => id);

const rowOf = (siteID: string): ExploreRow | null => config().GetConfigByType(ConfigType.PVE4GuMuTanSuo, siteID);

export function stateOf(siteID: string): ExploreItemState {
  const expedition = record().GetExploreDataByID(siteID);
  if (expedition && !expedition.IsReceive) {
    return expedition.ExploreCD > 0 ? ExploreItemState.Exploring : ExploreItemState.Receive;
  }
  const isOpen = (townRow()?.Index ?? 0) >= (rowOf(siteID)?.UnlockLevel ?? Infinity);
  return isOpen ? ExploreItemState.Unlock : ExploreItemState.Lock;
}

/** How many heroes may go there together. */
export const placesAt = (siteID: string): number => rowOf(siteID)?.SearchHero ?? 0;

// The heroes

const TALENTS: Partial<Record<HeroSearchAttribute, keyof SearchBonus>> = {
  [HeroSearchAttribute.Time]: 'SearchTime',
  [HeroSearchAttribute.SilverCoin]: 'SearchMoney',
  [HeroSearchAttribute.Token]: 'SearchToken',
  [HeroSearchAttribute.Yuanbao]: 'SearchGold',
  [HeroSearchAttribute.HeroFragmentObb]: 'SearchHeroObb',
};

/** A hero's talent for exploring, and its value in whole percents, as the player reads it. */
export function talentOf(heroID: string): { kind: HeroSearchAttribute; percent: number } {
  const { HeroData } = GameDataManager.Instance;
  const kind: HeroSearchAttribute = config().GetConfigByType(ConfigType.Hero, heroID)?.SearchAttribute ?? 0;
  const level = config().GetConfigByType(ConfigType.HeroLevelUp, HeroData.GetHeroLevelByID(heroID));
  const star = config().GetConfigByType(ConfigType.HeroStar, HeroData.GetHeroStarByID(heroID));
  const column = TALENTS[kind];
  if (!column || !level || !star) return { kind, percent: 0 };
  return {
    kind,
    percent: new BigNumber(level[column]).multipliedBy(star[column]).multipliedBy(100).dp(0, 1).toNumber(),
  };
}

/** The talents of a team, in percents. */
export function talentsOf(heroIDs: readonly string[]): Record<HeroSearchAttribute, number> {
  const sums = { 0: 0, 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };
  for (const { kind, percent } of heroIDs.map(talentOf)) sums[kind] += percent;
  return sums;
}

const isAway = (heroID: string): boolean => record().GetExploreHeroDataByID(heroID)?.IsExploreing ?? false;

const BEST_FIRST = [
  HeroQuality.Myth,
  HeroQuality.Legend,
  HeroQuality.Epic,
  HeroQuality.Rare,
  HeroQuality.Good,
  HeroQuality.Normal,
];

/** The player's heroes, or those of one quality: the best first, and last those who are on their way. */
export function scouts(quality = HeroQuality.None): { heroID: string; isAway: boolean }[] {
  const { HeroData } = GameDataManager.Instance;
  const qualities = quality === HeroQuality.None ? BEST_FIRST : [quality];
  const heroes = qualities.flatMap((each) => HeroData.GetHeroIDListByQualityAndLevel(each, true));
  return heroes
    .map((heroID) => ({ heroID, isAway: isAway(heroID) }))
    .sort((one, other) => Number(one.isAway) - Number(other.isAway));
}

/** Whether a team could set out at once. */
export const canSendTeam = (): boolean =>
  record().SpareQueueNum > 0 &&
  GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).some((heroID) => !isAway(heroID));

// The way

/** Seconds that these heroes need for a site. */
export function timeFor(siteID: string, heroIDs: readonly string[]): number {
  const percent = Math.max(100 - talentsOf(heroIDs)[HeroSearchAttribute.Time], 0);
  return 60 * Math.floor(((rowOf(siteID)?.Time ?? 0) * percent) / 100);
}

/** Sends a team out. Its finds are drawn now, and shown when it is back. False when it can't go. */
export function sendTeam(siteID: string, heroIDs: readonly string[]): boolean {
  const row = rowOf(siteID);
  const { HeroData } = GameDataManager.Instance;
  const isFree = (heroID: string) => HeroData.GetHeroStateByID(heroID) !== UIHeroState.Lock && !isAway(heroID);
  const team = [...new Set(heroIDs)].filter(isFree);
  const canGo = team.length === heroIDs.length && team.length > 0 && team.length <= placesAt(siteID);
  if (!row || !canGo || stateOf(siteID) !== ExploreItemState.Unlock || !record().SpareQueueNum) return false;
  record().SetExploreByID(siteID, timeFor(siteID, team), team, drawShards(row, team), drawPacks(row));
  EventDispacher.Instance.Dispach(GEvent.UpdateExploreQueue);
  EventDispacher.Instance.Dispach(GEvent.FinishJianghuFuBen);
  return true;
}

/** Teams that a video can still bring home today. */
export const callsHomeLeft = (): number =>
  Math.max(GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.ExploreADs) - record().ExploreADNum, 0);

/** Brings a team home at once, for a video. False when it is back already, or no more can be called today. */
export function callHome(siteID: string): boolean {
  if (stateOf(siteID) !== ExploreItemState.Exploring || !callsHomeLeft()) return false;
  record().SetExploreComplete(siteID);
  record().SetADNum();
  EventDispacher.Instance.Dispach(GEvent.UpdateExploreQueue);
  return true;
}

// The finds

type Range = readonly [least: number, most: number];

/** The packs of a site, each with how many of it there may be. */
const packsOf = (row: ExploreRow): [pack: string, range: Range][] =>
  [
    [row.Reward1Type, row.Reward1Num],
    [row.Reward2Type, row.Reward2Num],
    [row.Reward3Type, row.Reward3Num],
  ].flatMap(([pack, counts]) => {
    const range = rangeOf(counts);
    return pack && range ? [[String(pack), range]] : [];
  });

function rangeOf(counts: string | number): Range | null {
  const [least, most] = String(counts).split(';').map(Number);
  return most === undefined ? null : [least, most];
}

const kindOf = (pack: string): ItemGoodsType =>
  config().GetConfigByType(ConfigType.ItemGoods, pack)?.ItemType ?? ItemGoodsType.None;

/** The content of so many packs. */
const amountIn = (pack: string, count: number): BigNumber =>
  new BigNumber(presentOf(pack, count)?.amount ?? 0).integerValue(BigNumber.ROUND_FLOOR);

/**
 * Tokens are calculated when the team sets out. Coins stay in their packs until the end, as each town has coins of its
 * own value and the player may have travelled on.
 */
function drawPacks(row: ExploreRow): Record<string, number> {
  const found: Record<string, number> = {};
  for (const [pack, range] of packsOf(row)) {
    const count = MathUtils.getBetweenRandomAnd(...range);
    const amount = kindOf(pack) === ItemGoodsType.Coin ? count : amountIn(pack, count).toNumber();
    if (amount > 0) found[pack] = (found[pack] ?? 0) + amount;
  }
  return found;
}

/** The number of draws; each brings shards of one of the heroes whom the site names. */
const drawsBy = (row: ExploreRow, team: readonly string[]): number =>
  Math.floor((row.HeroDropObb * (100 + talentsOf(team)[HeroSearchAttribute.HeroFragmentObb])) / 100);

function drawShards(row: ExploreRow, team: readonly string[]): Record<string, number> {
  const found: Record<string, number> = {};
  const range = rangeOf(row.HeroRewardNum);
  for (let draw = drawsBy(row, team); draw > 0 && range; draw--) {
    const shard = StringUtils.StringToRandom(row.HeroRewardType);
    const count = MathUtils.getBetweenRandomAnd(...range);
    if (shard && count > 0) found[shard] = (found[shard] ?? 0) + count;
  }
  return found;
}

const TALENT_FOR: Partial<Record<ItemGoodsType, HeroSearchAttribute>> = {
  [ItemGoodsType.Coin]: HeroSearchAttribute.SilverCoin,
  [ItemGoodsType.token]: HeroSearchAttribute.Token,
  [ItemGoodsType.yuanbao]: HeroSearchAttribute.Yuanbao,
  [ItemGoodsType.HeroFragments_purple]: HeroSearchAttribute.HeroFragmentObb,
  [ItemGoodsType.HeroFragments_Yellow]: HeroSearchAttribute.HeroFragmentObb,
  [ItemGoodsType.RareChip]: HeroSearchAttribute.HeroFragmentObb,
  [ItemGoodsType.EpicChip]: HeroSearchAttribute.HeroFragmentObb,
  [ItemGoodsType.LegendChip]: HeroSearchAttribute.HeroFragmentObb,
};

/** An amount with the bonus of the team's talents. */
function withTalents(kind: ItemGoodsType, amount: BigNumber, team: readonly string[]): BigNumber {
  const percent = talentsOf(team)[TALENT_FOR[kind] ?? HeroSearchAttribute.None];
  return amount.plus(amount.multipliedBy(percent).dividedBy(100).integerValue(BigNumber.ROUND_FLOOR));
}

const itemIn = (pack: string): number => Number(config().GetConfigByType(ConfigType.ItemGoods, pack)?.ItemID);

/** The finds of a team that is back, with the bonus that its heroes add now. */
export function findsOf(siteID: string): Prize[] {
  const expedition = record().GetExploreDataByID(siteID);
  if (!expedition) return [];
  const team = record().GetExploreHeroIDsByID(siteID);
  const packs = Object.entries(expedition.rewardList).map(([pack, count]): Prize => {
    const kind = kindOf(pack);
    const amount = kind === ItemGoodsType.Coin ? amountIn(pack, count) : new BigNumber(count);
    return { kind, id: itemIn(pack), amount: withTalents(kind, amount, team) };
  });
  const shards = Object.entries(expedition.HeroFragmentData).map(
    ([id, amount]): Prize => ({ kind: GameDataManager.Instance.GetItemTypeByID(id), id: Number(id), amount }),
  );
  return [...packs, ...shards].filter(({ amount }) => Number(amount) > 0);
}

/** Gives the player a team's finds and frees its heroes. Null when the team is not back. */
export function takeFinds(siteID: string): Prize[] | null {
  if (stateOf(siteID) !== ExploreItemState.Receive) return null;
  const finds = findsOf(siteID);
  record().SetExploreReceive(siteID);
  give(...finds);
  EventDispacher.Instance.Dispach(GEvent.UpdateExploreQueue);
  return finds;
}

/** Something that may be found at a site. */
export interface Prospect {
  /** The item; undefined for shards, as their hero is not known before. */
  id?: number;
  least: BigNumber;
  most: BigNumber;
}

/** The possible finds of a site: for the team that is there, or for one without talents. */
export function prospectsOf(siteID: string): Prospect[] {
  const row = rowOf(siteID);
  if (!row) return [];
  const team = record().GetExploreHeroIDsByID(siteID);
  const drawn = Object.keys(record().GetExploreDataByID(siteID)?.rewardList ?? {});
  const packs = packsOf(row).filter(([pack, [, most]]) => most > 0 && (!drawn.length || drawn.includes(pack)));
  const goods = packs.map(([pack, range]): Prospect => {
    const [least, most] = range.map((count) => withTalents(kindOf(pack), amountIn(pack, count), team));
    return { id: itemIn(pack), least, most };
  });
  const [least, most] = (rangeOf(row.HeroRewardNum) ?? [0, 0]).map(
    (count) => new BigNumber(count * drawsBy(row, team)),
  );
  return most.isZero() ? goods : [...goods, { least, most }];
}

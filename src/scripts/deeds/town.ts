import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { TerritoryBuildUnlockType } from '@content/kinds/town';
import type { LevelBuildingRow } from '@content/rows';
import { random } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { REST_OF_LUCK } from '@game/GameData/Items/SaveData_Role';
import { seatedIn } from '@game/GameData/lineups';
import { UIHeroState } from '@game/rules/heroes';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { canPay, give, pay } from './purse';

const coins = (amount: BigNumber.Value) => ({ kind: ItemGoodsType.Coin, amount }) as const;
const town = () => GameDataManager.Instance.ChapterData.GetCurrentChapter();

// Taking a house over

/** Whether a house can be bought. */
export const isForSale = ({ UnlockStyle }: LevelBuildingRow): boolean => UnlockStyle !== TerritoryBuildUnlockType.Fight;

/** Whether a house can be won from its guards. */
export const isGuarded = ({ UnlockStyle }: LevelBuildingRow): boolean => UnlockStyle !== TerritoryBuildUnlockType.Coin;

/** Whether its guards can be challenged already: nobody sends a lone hero against several. */
export function isOpenToFight(house: LevelBuildingRow): boolean {
  const several = seatedIn(house, 'Monster', 'Monstet').length > 1;
  const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated);
  return isGuarded(house) && (!several || heroes.length > 1);
}

/** What a house costs. */
export function priceOf({ ItemID }: ItemModel_Building): BigNumber {
  return new BigNumber(ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, ItemID)?.UnlockCoin || 0);
}

/** The house that can be had next; null after the last one of the town. */
export interface Next {
  next: string | null;
}

/** Bought or won, the house is the player's, and the next one can be. Null when the purse is too light. */
export function takeOver(house: ItemModel_Building, price: BigNumber.Value = 0): Next | null {
  if (!pay(coins(price))) return null;
  const next = town().OpenNextLevelBuilding(false);
  house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  if (next) EventDispacher.Instance.Dispach(GEvent.UpdateBuilding, { ItemID: next });
  return { next };
}

// Levels

/** What the next tap on a house's upgrade button does. */
export interface UpgradePlan {
  /** How many levels it brings; none at the top. */
  levels: number;
  cost: BigNumber;
  isPayable: boolean;
}

/**
 * Plans the house's next step: one level, or with `isGreedy` as many as the coins pay for until the stage is full.
 * Whoever can't pay even one level is shown what that one costs.
 */
export function planUpgrade(house: ItemModel_Building, purse: BigNumber, isGreedy: boolean): UpgradePlan {
  const { StageLevel, MaxBuildingLevel } = TerritoryUtils;
  if (house.Level >= MaxBuildingLevel) return { levels: 0, cost: new BigNumber(0), isPayable: true };
  let cost = house.GetBuildingUpgradeCost(house.Level);
  let level = house.Level + 1;
  const isPayable = cost.lte(purse);
  while (isGreedy && isPayable && level % StageLevel !== 0 && level < MaxBuildingLevel) {
    const more = cost.plus(house.GetBuildingUpgradeCost(level));
    if (more.gt(purse)) break;
    cost = more;
    level += 1;
  }
  return { levels: level - house.Level, cost, isPayable };
}

/** Raises a house by so many levels. False when it can't rise so far, or the purse is too light. */
export function raise(house: ItemModel_Building, levels = 1): boolean {
  if (levels <= 0 || house.Level + levels > TerritoryUtils.MaxBuildingLevel) return false;
  let cost = new BigNumber(0);
  for (let level = house.Level; level < house.Level + levels; level++) {
    cost = cost.plus(house.GetBuildingUpgradeCost(level));
  }
  if (!canPay(coins(cost))) return false;
  town().UpgradeBuildingLevel(house.ItemID, levels);
  return pay(coins(cost));
}

// Coins

/** Coins that lie ready in the whole town. */
export const coinsInTown = (): BigNumber =>
  houses().reduce((sum, { OutputCoins }) => sum.plus(OutputCoins), new BigNumber(0));

/** Empties a house; a lucky player gets its coins several times. Returns what he gets. */
export function collect(house: ItemModel_Building, times = 1): BigNumber {
  if (!house.OutputCoins.gt(0)) return new BigNumber(0);
  const harvest = house.ReceiveOutputCoins().multipliedBy(times);
  give(coins(harvest));
  return harvest;
}

/** Empties every house of the town. Returns those that had something. */
export const collectAll = (times = 1): ItemModel_Building[] => houses().filter((house) => collect(house, times).gt(0));

/** A video that triples a harvest came so late that the player has collected it without: the rest of it is his. */
export const earnLuckLate = (harvest: BigNumber): void => give(coins(harvest.multipliedBy(2)));

/** Until here the player learns what coins are good for; more of them would mean nothing to him. */
const FIRST_LUCKY_TOWN = 3;

/** Whether what the player could have next costs more than he will hold. */
function wantsMore(harvest: BigNumber): boolean {
  const wishes = Object.values(town().Buildings).map((house) => {
    if (house.OpenState === TerritoryBuildOpenState.Locked) return priceOf(house);
    return house.OccupyState === TerritoryBuildOccupyState.Occupied ? house.GetBuildingUpgradeCost(house.Level) : null;
  });
  const purse = GameDataManager.Instance.Coin.plus(harvest);
  return wishes.some((price) => price?.gt(purse));
}

/** Now and then the player may triple the coins that he is about to collect, when he has a use for them. */
export function isLucky(harvest: BigNumber): boolean {
  if (town().LevelIndex < FIRST_LUCKY_TOWN || !wantsMore(harvest)) return false;
  const chance = ConfigManager.Instance.GetSettingConfigValueByID('CoinsTriple');
  return random.next() < chance && GameDataManager.Instance.RoleData.GetCritCoinCd() <= 0 && harvest.gt(0);
}

/** He has had his luck, whatever he made of it. */
export const letLuckRest = (): void => GameDataManager.Instance.RoleData.SetCritCoinCd(REST_OF_LUCK);

// Heroes at work

/** What a load of the house brought before and brings now, and whether it began the next one by itself. */
export interface WorkChange {
  LastOutput: BigNumber;
  NowOutput: BigNumber;
  wasAuto: boolean;
  isAuto: boolean;
}

/** Sends a hero to work; the place where he worked before is empty then. */
export function sendHero(house: ItemModel_Building, heroID: string): WorkChange {
  return changeWork(house, () => {
    town().RecallHeroFromBuilding(heroID);
    house.AssignHeroByID(heroID);
  });
}

/** Calls the hero at work back. Null when there is none. */
export function recallHero(house: ItemModel_Building): WorkChange | null {
  if (!house.IsAssignedHero()) return null;
  return changeWork(house, () => {
    house.RecallHero();
    EventDispacher.Instance.Dispach(GEvent.UpdateBuildingAssignHeros);
  });
}

function changeWork(house: ItemModel_Building, change: () => void): WorkChange {
  const LastOutput = house.GetBuildingOutput();
  const wasAuto = house.IsAutoProduceCoins();
  change();
  return { LastOutput, NowOutput: house.GetBuildingOutput(), wasAuto, isAuto: house.IsAutoProduceCoins() };
}

const houses = () => town().GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied);

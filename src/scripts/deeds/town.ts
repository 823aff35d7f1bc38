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

// Taking over buildings

/** Whether a building can be bought. */
export const isForSale = ({ UnlockStyle }: LevelBuildingRow): boolean => UnlockStyle !== TerritoryBuildUnlockType.Fight;

/** Whether a building can be won from its guards. */
const isGuarded = ({ UnlockStyle }: LevelBuildingRow): boolean => UnlockStyle !== TerritoryBuildUnlockType.Coin;

/** Whether the guards can be challenged. Against several of them the player needs more than one hero. */
export function isOpenToFight(house: LevelBuildingRow): boolean {
  const several = seatedIn(house, 'Monster', 'Monstet').length > 1;
  const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated);
  return isGuarded(house) && (!several || heroes.length > 1);
}

/** The price of a building. */
export function priceOf({ ItemID }: ItemModel_Building): BigNumber {
  return new BigNumber(ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, ItemID)?.UnlockCoin || 0);
}

/** The next building that can be taken over; null after the town's last one. */
export interface Next {
  next: string | null;
}

/** Gives the player a building that he has bought or won, and opens the next one. Null when he can't pay. */
export function takeOver(house: ItemModel_Building, price: BigNumber.Value = 0): Next | null {
  if (!pay(coins(price))) return null;
  const next = town().OpenNextLevelBuilding(false);
  house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  if (next) EventDispacher.Instance.Dispach(GEvent.UpdateBuilding, { ItemID: next });
  return { next };
}

// Levels

/** The effect of the next tap on a building's upgrade button. */
export interface UpgradePlan {
  /** The levels that the building rises; 0 at the top. */
  levels: number;
  cost: BigNumber;
  isPayable: boolean;
}

/**
 * Plans the next upgrade: one level, or with `isGreedy` as many as the coins pay for until the stage is full. If the
 * coins don't pay for one level, the plan has the price of one.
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

/** Raises a building by so many levels. False when it can't rise so far, or the player can't pay. */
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

/** The coins in all buildings of the town. */
export const coinsInTown = (): BigNumber =>
  houses().reduce((sum, { OutputCoins }) => sum.plus(OutputCoins), new BigNumber(0));

/** Collects a building's coins, so many times if the player is lucky. Returns what he gets. */
export function collect(house: ItemModel_Building, times = 1): BigNumber {
  if (!house.OutputCoins.gt(0)) return new BigNumber(0);
  const harvest = house.ReceiveOutputCoins().multipliedBy(times);
  give(coins(harvest));
  return harvest;
}

/** Collects the coins of every building. Returns the buildings that had some. */
export const collectAll = (times = 1): ItemModel_Building[] => houses().filter((house) => collect(house, times).gt(0));

/** For a video that ended after the player had collected the coins: gives the other two thirds. */
export const earnLuckLate = (harvest: BigNumber): void => give(coins(harvest.multipliedBy(2)));

/** The first town in which coins can be tripled: before it the player is still learning what they are good for. */
const FIRST_LUCKY_TOWN = 3;

/** Whether the next purchase or upgrade costs more than the player will have. */
function wantsMore(harvest: BigNumber): boolean {
  const wishes = Object.values(town().Buildings).map((house) => {
    if (house.OpenState === TerritoryBuildOpenState.Locked) return priceOf(house);
    return house.OccupyState === TerritoryBuildOccupyState.Occupied ? house.GetBuildingUpgradeCost(house.Level) : null;
  });
  const purse = GameDataManager.Instance.Coin.plus(harvest);
  return wishes.some((price) => price?.gt(purse));
}

/** Whether the player may triple the coins that he is collecting: by chance, and only if he has a use for them. */
export function isLucky(harvest: BigNumber): boolean {
  if (town().LevelIndex < FIRST_LUCKY_TOWN || !wantsMore(harvest)) return false;
  const chance = ConfigManager.Instance.GetSettingConfigValueByID('CoinsTriple');
  return random.next() < chance && GameDataManager.Instance.RoleData.GetCritCoinCd() <= 0 && harvest.gt(0);
}

/** Begins the pause after an offer to triple coins, whether the player has used it or not. */
export const letLuckRest = (): void => GameDataManager.Instance.RoleData.SetCritCoinCd(REST_OF_LUCK);

// Heroes at work

/** A building's coins for each load before and after a change of its hero, and whether it started loads by itself. */
export interface WorkChange {
  LastOutput: BigNumber;
  NowOutput: BigNumber;
  wasAuto: boolean;
  isAuto: boolean;
}

/** Sends a hero to work, away from the building where he worked before. */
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

/** Whether a building is the player's, from which he would have to begin anew. */
export const hasHouse = (): boolean => houses().length > 0;

const houses = () => town().GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied);

/** What a player can do on the screens of the town and of the heroes. Each deed pays and acts as its window does. */
import { ConfigType } from '@content/ConfigType';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LevelManager } from '@game/Fight/LevelManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import type { ItemModel_Chapter } from '@game/GameData/ItemModels/ItemModel_Chapter';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { GameManager } from '@game/Managers/GameManager';
import { TaskManger } from '@game/ui/mainTask/TaskManger';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState } from '@game/ui/UITerritory/TerritoryUtils';
import type { BigNumber } from 'bignumber.js';
import type { Cell, LevelBuildingRow, LevelRow, RowOf, SettingName, Sheet, TaskRow } from '../../rows';

export const own = () => GameDataManager.Instance;
export const escortRecord = () => own().GetDataByType(SaveDataType.Hubiao);
export const sheet = <Type extends ConfigType>(type: Type) =>
  ConfigManager.Instance.GetConfigSheetByType(type) as Sheet<RowOf<Type>>;
export const setting = (name: SettingName): number => Number(ConfigManager.Instance.GetSettingConfigValueByID(name));

const tell = EventDispacher.Instance;

function pay(kind: ItemGoodsType, purse: BigNumber, price: BigNumber.Value): void {
  if (purse.isLessThan(price)) throw new Error(`The purse does not hold ${price} of goods ${ItemGoodsType[kind]}`);
  own().ReduceItem(kind, price);
}

// The town

export const chapter = (): ItemModel_Chapter => own().ChapterData.GetCurrentChapter();
export const town = (): LevelRow => sheet(ConfigType.Level)[chapter().LevelID];
export const placeOf = (building: ItemModel_Building): LevelBuildingRow =>
  sheet(ConfigType.LevelBuilding)[building.ItemID];

export const openBuildings = (): ItemModel_Building[] =>
  chapter().GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied);

/** The one building that can be opened next. */
export const closedBuilding = (): ItemModel_Building | undefined =>
  chapter().GetBuildingsByState(TerritoryBuildOpenState.Locked)[0];

/** Coins that wait in the town. */
export const coinsInTown = (): number =>
  openBuildings().reduce((sum, { OutputCoins }) => sum + OutputCoins.toNumber(), 0);

/** What the town earned while the player was away. */
export function coinsWhileAway(): number {
  if (!GameManager.Instance.earnedWhileAway()) return 0;
  return chapter().GetCoinsEarnedIn(own().HangUpData.HangUpDuration).toNumber();
}

/** Empties every building that has something. */
export function collect(): number {
  let sum = 0;
  for (const building of openBuildings()) {
    if (building.OutputCoins.isZero()) continue;
    const coins = building.ReceiveOutputCoins();
    own().AddItem(ItemGoodsType.Coin, coins);
    sum += coins.toNumber();
  }
  return sum;
}

export function buy(building: ItemModel_Building): void {
  pay(ItemGoodsType.Coin, own().Coin, placeOf(building).UnlockCoin);
  takeOver(building);
}

/** Bought or won, the building is the player's, and the next one can be. */
export function takeOver(building: ItemModel_Building): void {
  chapter().OpenNextLevelBuilding(false);
  building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
}

export function upgrade(building: ItemModel_Building, levels: number): void {
  for (let level = building.Level; level < building.Level + levels; level++) {
    pay(ItemGoodsType.Coin, own().Coin, building.GetBuildingUpgradeCost(level));
  }
  chapter().UpgradeBuildingLevel(building.ItemID, levels);
}

export function assign(building: ItemModel_Building, heroID: string): void {
  chapter().RecallHeroFromBuilding(heroID);
  building.AssignHeroByID(heroID);
}

// Tasks

/** The cards on the home screen; in the first towns there is one at a time. */
export const cards = (): ItemModel_MainTask[] =>
  TaskManger.Instance.GetShowingTasks().slice(0, town().Index <= 3 ? 1 : undefined);

/** Turns over the cards that are new. */
export function lookAtCards(): void {
  for (const task of cards()) if (!task.IsShowed()) task.SetIsShowed();
  tell.Dispach(GEvent.UpdateAllHerosLevel);
}

export const taskRow = (task: ItemModel_MainTask): TaskRow => sheet(ConfigType.Task)[task.ItemID];

export const isClaimed = (taskID: number): boolean =>
  TaskManger.Instance.TaskData.GetTaskItemModelByID(taskID)?.IsRewardGot() ?? false;

export function claim(task: ItemModel_MainTask): void {
  const { RewardId, RewardNum } = taskRow(task);
  receive(RewardId, RewardNum);
  chapter().FinishTask(task.poolIndex);
  lookAtCards();
}

/** Goes through the gate. False where the road ends. */
export function moveOn(): boolean {
  const left = town();
  const isChapterOver = chapter().IsInLastLevel();
  if (isChapterOver && own().ChapterData.IsInLastChapter()) return false;
  if (isChapterOver) LevelManager.Instance.NextChapter();
  else LevelManager.Instance.NextLevel();
  own().AddAssetItem(String(left.LevelRewardType), left.LevelRewardNum);
  lookAtCards();
  return true;
}

/** Puts an item into the purse or the backpack. */
export function receive(itemID: Cell, amount: Cell): void {
  if (itemID) own().AddItem(own().GetItemTypeByID(itemID), amount, itemID);
}

// Heroes

export const heroes = (): HeroEntry[] => Object.values(own().HeroData.GetHeroMap()).filter((hero) => hero.HeroNum > 0);
export const heroRow = ({ HeroID }: HeroEntry) => sheet(ConfigType.Hero)[HeroID];
export const starRow = ({ HeroStarID }: HeroEntry) => sheet(ConfigType.HeroStar)[HeroStarID];

/** Tokens for the next level; never enough where the hero's star holds him back. */
export const trainingPrice = (hero: HeroEntry): number =>
  hero.HeroLevel < starRow(hero).MaxLevel
    ? Number(sheet(ConfigType.HeroLevelUp)[hero.HeroLevel].CostNum)
    : Number.POSITIVE_INFINITY;

export function train(hero: HeroEntry): void {
  pay(ItemGoodsType.token, own().Token, trainingPrice(hero));
  own().HeroData.UpgradeHeroLevel(hero.HeroID);
  tell.Dispach(GEvent.UpgradeHeroLevel, hero.HeroID);
}

export const mayAddStar = (hero: HeroEntry): boolean => own().HeroData.CheckIsCanStarUpByID(hero.HeroID);

export function addStar(hero: HeroEntry): void {
  for (const { ItemID, CostNum } of own().HeroData.GetStarUpCosts(hero.HeroID)) {
    own().ReduceItem(ItemGoodsType.Hero, CostNum, ItemID);
  }
  own().ReduceItem(ItemGoodsType.yuanbao, Number(starRow(hero).CostNum));
  own().HeroData.UpgradeHeroStar(hero.HeroID);
  tell.Dispach(GEvent.UpgradeHeroStar, hero.HeroID);
}

/** For a fee, a hero gives back every token that he has cost. */
export function reset(hero: HeroEntry): void {
  own().ReduceItem(ItemGoodsType.yuanbao, setting('HeroReset'));
  const prices = sheet(ConfigType.HeroLevelUp);
  for (let level = 1; level < hero.HeroLevel; level++) own().AddItem(ItemGoodsType.token, prices[level].CostNum);
  own().HeroData.ResetHeroLevelByID(hero.HeroID);
}

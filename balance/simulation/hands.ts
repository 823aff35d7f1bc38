/** The parts of the game that a simulated player sees and uses. */
import { ConfigType } from '@content/ConfigType';
import type { LevelBuildingRow, LevelRow, RowOf, SettingName, Sheet, TaskRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { moveOn } from '@game/deeds/road';
import { claimTask } from '@game/deeds/tasks';
import { priceOf, raise, takeOver } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import type { ItemModel_Chapter } from '@game/GameData/ItemModels/ItemModel_Chapter';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { TaskManger } from '@game/Managers/TaskManger';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';

export const own = () => GameDataManager.Instance;
export const escortRecord = () => own().GetDataByType(SaveDataType.Hubiao);
export const sheet = <Type extends ConfigType>(type: Type) =>
  ConfigManager.Instance.GetConfigSheetByType(type) as Sheet<RowOf<Type>>;
export const setting = (name: SettingName): number => Number(ConfigManager.Instance.GetSettingConfigValueByID(name));

const tell = EventDispacher.Instance;

/** Throws when the game refuses a deed: simulated players only try what is allowed. */
function insist(answer: unknown): void {
  if (!answer) throw new Error('The game refuses what a player is sure that he can do');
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

export const buy = (building: ItemModel_Building): void => insist(takeOver(building, priceOf(building)));

export const upgrade = (building: ItemModel_Building, levels: number): void => insist(raise(building, levels));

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
  insist(claimTask(task));
  lookAtCards();
}

/** Moves on to the next town. False where the road ends. */
export function goOn(): boolean {
  const hasMoved = moveOn() !== null;
  lookAtCards();
  return hasMoved;
}

// Heroes

export const heroes = (): HeroEntry[] => Object.values(own().HeroData.GetHeroMap()).filter((hero) => hero.HeroNum > 0);
export const heroRow = ({ HeroID }: HeroEntry) => sheet(ConfigType.Hero)[HeroID];
export const starRow = ({ HeroStarID }: HeroEntry) => sheet(ConfigType.HeroStar)[HeroStarID];

/** Tokens for the next level; infinite when the hero's star allows no more levels. */
export const trainingPrice = (hero: HeroEntry): number =>
  hero.HeroLevel < starRow(hero).MaxLevel
    ? Number(sheet(ConfigType.HeroLevelUp)[hero.HeroLevel].CostNum)
    : Number.POSITIVE_INFINITY;

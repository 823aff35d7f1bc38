/*
 * Lists, for each kind of main task, the events that move it on and how the new progress is worked
 * out. A counter gets the task, its table row and the payload of the event. Some counters add to
 * the progress so far, while others count afresh from the saved game and ignore the old value. The
 * `satisfies` at the end makes the compiler demand an entry for each `MainTaskKind`, but the
 * declared type is partial, so a lookup by `MainTaskType` may give undefined.
 */
import { ConfigType } from '@content/ConfigType';
import { type MainTaskKind, MainTaskType } from '@content/kinds/tasks';
import type { TaskRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GEvent, type GEventPayload } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import type { BigNumber } from 'bignumber.js';

/** The new progress of a task after an event, or nothing when the event doesn't concern the task. */
type Count<Event extends GEvent> = (
  task: ItemModel_MainTask,
  row: TaskRow,
  ...payload: GEventPayload<Event>
) => BigNumber.Value | undefined;

/** One event that a kind of task listens to. */
export interface TaskCounter {
  event: GEvent;
  /**
   * Returns the new total and not the amount to add; undefined leaves the task as it is, while 0
   * is a real result. For CostToken a payment arrives as a negative `addValue`: with progress 100
   * and -30, `minus` gives 130.
   */
  count: Count<GEvent>;
}

/** The compiler checks each count against its event; in the list they are all alike. */
function on<Event extends GEvent>(event: Event, count: Count<Event>): TaskCounter {
  // The cast drops the payload's type, so from here on a count must only be called with the
  // payload of the event stored beside it.
  return { event, count: count as unknown as Count<GEvent> };
}

/**
 * `plus` returns a new number; the task itself isn't changed here.
 */
const oneMore = (task: ItemModel_MainTask) => task.progress.plus(1);

/** The town's building of that id, if it is of the kind that the task names. */
function wantedBuilding(row: TaskRow, levelBuildingID: string | number): ItemModel_Building | null {
  // Two ids are at play: `levelBuildingID` finds the row of one building in a town, and that row's
  // `BuildingID` is what the task names in `param1`.
  const building = ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
  if (!building || building.BuildingID !== Number(row.param1)) return null;
  // Looks only in the current chapter. Callers treat null as an event that doesn't concern the
  // task.
  return GameDataManager.Instance.ChapterData.GetCurrentChapter().GetBuildingItemModelByID(levelBuildingID);
}

function heroesOfLevel(_task: ItemModel_MainTask, row: TaskRow): number {
  const { HeroData } = GameDataManager.Instance;
  // The level comes from `param1`, and heroes of whom the player has none are left out. The result
  // replaces the old progress, so it may also fall.
  return HeroData.GetHeroIDListGELevel(Number(row.param1)).filter((id) => HeroData.GetHeroNumByID(id) > 0).length;
}

function totalBuildingLevel(): number {
  // Occupied buildings of levels 3, 5 and 2 give 10; with none occupied the sum is 0.
  return GameDataManager.Instance.ChapterData.GetCurrentChapter()
    .GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied)
    .reduce((sum, building) => sum + building.Level, 0);
}

/**
 * Counts only if the building is of the wanted kind and produces coins by itself at the time of
 * the event; otherwise the result is undefined.
 */
const heroStartedWork = (
  task: ItemModel_MainTask,
  row: TaskRow,
  { buildingID }: { buildingID: string },
): BigNumber | undefined => (wantedBuilding(row, buildingID)?.IsAutoProduceCoins() ? oneMore(task) : undefined);

/** The events that count for each kind of main task. One event may count for several kinds, in their order. */
export const MainTaskInfoList: Partial<Record<MainTaskType, TaskCounter[]>> = {
  [MainTaskType.CollectBuildingCoins]: [
    on(GEvent.CollectCoins, (task, _, { receiveCoins }) => task.progress.plus(receiveCoins)),
  ],
  [MainTaskType.BuildingLevelUp]: [
    on(GEvent.BuildingLevelUp, (_, row, { ItemID }) => wantedBuilding(row, ItemID)?.Level),
    on(GEvent.BuildingOccupyFinish, (_, row, { ItemID }) => (wantedBuilding(row, ItemID) ? 1 : undefined)),
  ],
  [MainTaskType.UpgradeHero]: [
    on(GEvent.UpgradeHeroLevel, (task, _, _heroID, levels = 1) => task.progress.plus(levels)),
  ],
  [MainTaskType.FinishFight]: [on(GEvent.FinishFight, oneMore)],
  [MainTaskType.CollectToken]: [
    on(GEvent.UpdateYuanbao, (task, _, { addValue }) =>
      addValue.isGreaterThan(0) ? task.progress.plus(addValue) : undefined,
    ),
  ],
  [MainTaskType.CostToken]: [
    on(GEvent.UpdateYuanbao, (task, _, { addValue }) =>
      addValue.isLessThan(0) ? task.progress.minus(addValue) : undefined,
    ),
  ],
  [MainTaskType.OwnLevelHeros]: [
    on(GEvent.UpgradeHeroLevel, heroesOfLevel),
    on(GEvent.UpdateAllHerosLevel, heroesOfLevel),
  ],
  [MainTaskType.DrawHeros]: [
    on(GEvent.DrawHeros, (task, _, rewards) => (rewards ? task.progress.plus(rewards.length) : undefined)),
  ],
  [MainTaskType.UseQuickFight]: [on(GEvent.FinishQuickFight, oneMore)],
  [MainTaskType.LevelTotalBuildingLevel]: [
    on(GEvent.BuildingLevelUp, totalBuildingLevel),
    on(GEvent.BuildingOccupyFinish, totalBuildingLevel),
  ],
  [MainTaskType.OccupyBuilding]: [
    on(GEvent.BuildingOccupyFinish, (task, row, { ItemID }) =>
      wantedBuilding(row, ItemID) ? oneMore(task) : undefined,
    ),
  ],
  [MainTaskType.AssignHeroAuto]: [
    on(GEvent.BuildingAssignHero, heroStartedWork),
    on(GEvent.BuildingHeroUpgrade, heroStartedWork),
  ],
  [MainTaskType.ExchangeHeroCard]: [on(GEvent.ExchangeSuccess, oneMore)],
  [MainTaskType.FinishJiangHuFight]: [on(GEvent.FinishJianghuFuBen, oneMore)],
  [MainTaskType.CollectHeroTokenReward]: [on(GEvent.CollectJiangHuHeroToken, oneMore)],
  [MainTaskType.UpgradeHeroStar]: [on(GEvent.UpgradeHeroStar, oneMore)],
} satisfies Record<MainTaskKind, TaskCounter[]>;

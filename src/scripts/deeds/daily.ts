import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report } from '@game/Common/reports';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { give, goodsIn } from './purse';
import { townRow } from './road';

const tasksOfDay = () => GameDataManager.Instance.GetDataByType(SaveDataType.DailyTask);

/** Goods as the tables name them: by an item or a pack. */
export interface Gift {
  id: string;
  amount: number;
}

/** What a daily task pays in the player's present town. */
export function giftsFor(id: string): Gift[] {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.DailyTask, id);
  if (!row) return [];
  return giftsOf([
    [row.Reward1Type, row.Reward1Num],
    [row.Reward2Type, row.Reward2Num],
  ]);
}

/** Gives the reward of a finished daily task and marks it as claimed. Null when there is nothing to claim. */
export function claimDailyTask(id: string): Gift[] | null {
  const record = tasksOfDay();
  const task = record.GetTaskItemModelByID(id);
  if (!task?.IsTaskFinished() || task.IsRewardGot()) return null;
  const gifts = giftsFor(id);
  give(...goodsIn(gifts.map(({ id, amount }) => [id, amount])));
  record.SetDailyTaskRewardGot(id);
  EventDispacher.Instance.Dispach(GEvent.UpdateTaskRedPoints);
  const seconds = Math.floor((clock.now() - record.StartTaskTime) / 1000);
  report((statistics) => statistics.FinishDailyTask(id, seconds));
  return gifts;
}

/** Gives the rewards of all finished tasks, added up by kind. */
export function claimDailyTasks(): Gift[] {
  const sums = new Map<string, number>();
  for (const task of tasksOfDay().GetRewardGotDailyTaskIDs()) {
    for (const { id, amount } of claimDailyTask(task) ?? []) sums.set(id, (sums.get(id) ?? 0) + amount);
  }
  return [...sums].map(([id, amount]) => ({ id, amount }));
}

/** Opens the day's chest. Null when too few tasks are done, or when it is empty. */
export function openDayChest(): Gift[] | null {
  const record = tasksOfDay();
  if (!record.IsChestReady) return null;
  const gifts = dayChest();
  give(...goodsIn(gifts.map(({ id, amount }) => [id, amount])));
  record.SetReceiveItemsReward();
  EventDispacher.Instance.Dispach(GEvent.UpdateTaskRedPoints);
  return gifts;
}

/** The contents of the day's chest. */
export function dayChest(): Gift[] {
  const sheet = ConfigManager.Instance.GetConfigSheetByType(ConfigType.DailyTaskReward) ?? {};
  return giftsOf(Object.entries(sheet).map(([id, { RewardNum }]) => [id, RewardNum]));
}

/** The gold of each day grows with the road; everything else stays as the tables say. */
function giftsOf(cells: (readonly [id: string | number, amount: string | number])[]): Gift[] {
  const towns = ConfigManager.Instance.GetSettingConfigValueByID('DailyGoldTowns');
  const growth = 1 + ((townRow()?.Index ?? 1) - 1) / towns;
  const isGold = (id: string | number) => GameDataManager.Instance.GetItemTypeByID(id) === ItemGoodsType.yuanbao;
  return cells
    .map(([id, amount]) => ({ id: String(id), amount: Math.round(Number(amount) * (isGold(id) ? growth : 1)) }))
    .filter(({ id, amount }) => id && amount > 0);
}

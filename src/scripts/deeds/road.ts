import { ConfigType } from '@content/ConfigType';
import type { LevelRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { give, goodsIn } from './purse';

const game = () => GameDataManager.Instance;
const chapter = () => game().ChapterData.GetCurrentChapter();

/** The town in which the player stands. */
export const townRow = (): LevelRow | null =>
  ConfigManager.Instance.GetConfigByType(ConfigType.Level, chapter().LevelID);

/** How the player comes into a new town. */
export interface Arrival {
  isNewChapter: boolean;
  /** A gift waited at its gate, an item or a hero. */
  hasGift: boolean;
}

/** Goes through the gate, into the next town or the next chapter. Null where the road ends. */
export const moveOn = (): Arrival | null => (chapter().IsInLastLevel() ? toNextChapter() : toNextTown());

/** Null in the last town of a chapter. */
export const toNextTown = (): Arrival | null =>
  pass(
    () => chapter().GotoNextLevel(),
    () => ({ isNewChapter: false, hasGift: takeGateGift() }),
  );

/** Null in the last chapter. */
export const toNextChapter = (): Arrival | null =>
  pass(
    () => game().ChapterData.GotoNextChapter(),
    () => ({ isNewChapter: true, hasGift: false }),
  );

/** What the old town pays for leaving comes on top of the first coins of the new one: at the gate the purse is emptied. */
function pass(step: () => boolean, arrive: () => Arrival): Arrival | null {
  const left = townRow();
  if (!step()) return null;
  const arrival = arrive();
  if (left) give(...goodsIn([[left.LevelRewardType, left.LevelRewardNum]]));
  chapter().RecordEnterLevelTime();
  game().GetDataByType(SaveDataType.Task).RecordStartTasksTime();
  EventDispacher.Instance.Dispach(GEvent.PassLevelTask);
  return arrival;
}

function takeGateGift(): boolean {
  const { EnterLevelRewardType: id = '', EnterLevelRewardNum: count = '' } = townRow() ?? {};
  const gifts = goodsIn([[id, count]]);
  give(...gifts);
  return gifts.length > 0;
}

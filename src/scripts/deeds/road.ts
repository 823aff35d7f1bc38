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

/** The row of the player's town. */
export const townRow = (): LevelRow | null =>
  ConfigManager.Instance.GetConfigByType(ConfigType.Level, chapter().LevelID);

/** The player's arrival in a new town. */
export interface Arrival {
  isNewChapter: boolean;
  /** Whether the town has a gift, an item or a hero. */
  hasGift: boolean;
}

/** Moves the player on to the next town, or to the next chapter. Null at the end of the road. */
export const moveOn = (): Arrival | null => (chapter().IsInLastLevel() ? toNextChapter() : toNextTown());

/** Null in the last town of a chapter. */
export const toNextTown = (): Arrival | null => pass(() => chapter().GotoNextLevel(), false);

/** Null in the last chapter. */
export const toNextChapter = (): Arrival | null => pass(() => game().ChapterData.GotoNextChapter(), true);

/** The reward for leaving is given after the arrival, which replaces all coins by the first ones of the new town. */
function pass(step: () => boolean, isNewChapter: boolean): Arrival | null {
  const left = townRow();
  if (!step()) return null;
  // The first tap in a new town must not spend the whole purse. It is saved together with the town.
  game().ChapterData.IsUpLevelMax = false;
  const hasGift = takeGateGift();
  if (left) give(...goodsIn([[left.LevelRewardType, left.LevelRewardNum]]));
  chapter().RecordEnterLevelTime();
  game().GetDataByType(SaveDataType.Task).RecordStartTasksTime();
  EventDispacher.Instance.Dispach(GEvent.PassLevelTask);
  return { isNewChapter, hasGift };
}

function takeGateGift(): boolean {
  const { EnterLevelRewardType: id = '', EnterLevelRewardNum: count = '' } = townRow() ?? {};
  const gifts = goodsIn([[id, count]]);
  give(...gifts);
  return gifts.length > 0;
}

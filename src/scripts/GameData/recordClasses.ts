/*
 * Links each listed part of the saved game to the class that holds it, and derives the types of
 * the records from the same table. The values are the classes themselves, so whoever uses the
 * table creates the records. JavaScript goes through whole-number keys in ascending order, so the
 * order of the lines below has no effect; a part's place is decided by its number in
 * `SaveDataType`. A new part needs an entry here, or its type comes out as null.
 */
import { SaveDataType } from './GameDataUtils';
import { SaveData_AD } from './Items/SaveData_AD';
import { SaveData_Arena } from './Items/SaveData_Arena';
import { SaveData_Audio } from './Items/SaveData_Audio';
import { SaveData_BattlePass } from './Items/SaveData_BattlePass';
import { SaveData_Challenge } from './Items/SaveData_Challenge';
import { SaveData_Chapters } from './Items/SaveData_Chapters';
import { SaveData_DailyTask } from './Items/SaveData_DailyTask';
import { SaveData_Duplicate } from './Items/SaveData_Duplicate';
import { SaveData_ExchangeGift } from './Items/SaveData_ExchangeGift';
import { SaveData_Explore } from './Items/SaveData_Explore';
import { SaveData_Fight } from './Items/SaveData_Fight';
import { SaveData_FirstCharge } from './Items/SaveData_FirstCharge';
import { SaveData_Guide } from './Items/SaveData_Guide';
import { SaveData_HangUp } from './Items/SaveData_HangUp';
import { SaveData_Hero } from './Items/SaveData_Hero';
import { SaveData_Hubiao } from './Items/SaveData_Hubiao';
import { SaveData_Item } from './Items/SaveData_Item';
import { SaveData_JumpingChess } from './Items/SaveData_JumpingChess';
import { SaveData_Level } from './Items/SaveData_Level';
import { SaveData_LimitGift } from './Items/SaveData_LimitGift';
import { SaveData_Player } from './Items/SaveData_Player';
import { SaveData_Plot } from './Items/SaveData_Plot';
import { SaveData_RecordScreen } from './Items/SaveData_RecordScreen';
import { SaveData_Role } from './Items/SaveData_Role';
import { SaveData_Shop } from './Items/SaveData_Shop';
import { SaveData_Sign } from './Items/SaveData_Sign';
import { SaveData_SmashEgg } from './Items/SaveData_SmashEgg';
import { SaveData_Task } from './Items/SaveData_Task';
import { SaveData_Treasury } from './Items/SaveData_Treasury';

/** The class for each part of the saved game. Parts are read, updated and saved in the order of their numbers. */
export const recordClasses = {
  [SaveDataType.Player]: SaveData_Player,
  [SaveDataType.Role]: SaveData_Role,
  [SaveDataType.Audio]: SaveData_Audio,
  [SaveDataType.Level]: SaveData_Level,
  [SaveDataType.Chapter]: SaveData_Chapters,
  [SaveDataType.Item]: SaveData_Item,
  [SaveDataType.Task]: SaveData_Task,
  [SaveDataType.DailyTask]: SaveData_DailyTask,
  [SaveDataType.Shop]: SaveData_Shop,
  [SaveDataType.Sign]: SaveData_Sign,
  [SaveDataType.AD]: SaveData_AD,
  [SaveDataType.Guide]: SaveData_Guide,
  [SaveDataType.RecordScreen]: SaveData_RecordScreen,
  [SaveDataType.Plot]: SaveData_Plot,
  [SaveDataType.Hero]: SaveData_Hero,
  [SaveDataType.Hubiao]: SaveData_Hubiao,
  [SaveDataType.HangUp]: SaveData_HangUp,
  [SaveDataType.LimitGift]: SaveData_LimitGift,
  [SaveDataType.Duplicate]: SaveData_Duplicate,
  [SaveDataType.Explore]: SaveData_Explore,
  [SaveDataType.Arena]: SaveData_Arena,
  [SaveDataType.Fight]: SaveData_Fight,
  [SaveDataType.JumpingChess]: SaveData_JumpingChess,
  [SaveDataType.Challenge]: SaveData_Challenge,
  [SaveDataType.SmashEgg]: SaveData_SmashEgg,
  [SaveDataType.ExchangeGift]: SaveData_ExchangeGift,
  [SaveDataType.FirstCharge]: SaveData_FirstCharge,
  [SaveDataType.Treasury]: SaveData_Treasury,
  [SaveDataType.BattlePass]: SaveData_BattlePass,
};

/**
 * Taken from the object itself, so that each key keeps its exact class. Annotating the table with
 * a general type, such as a record of some common class, would lose this, and `RecordOf` could no
 * longer tell the parts apart. As it is, `RecordOf<SaveDataType.Hero>` is `SaveData_Hero`, and a
 * union of two parts gives the union of their two records.
 */
export type RecordClasses = typeof recordClasses;

/** The record for a part, or null for parts without one. */
export type RecordOf<Type extends SaveDataType> = Type extends keyof RecordClasses
  ? InstanceType<RecordClasses[Type]>
  : null;

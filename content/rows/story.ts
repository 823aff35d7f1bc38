import type { Amount, Flag, List, Optional } from './cells';

/** The picture on a task's card. */
export interface TaskIcon {
  /** Picture of the atlas, or a path when there is no atlas. */
  Icon1Path: string;
  Icon1Atlas: string;
  ModelScale: Optional;
}

/** A main task. Its id tells town and place: 8100203 is the third task of the second town. */
export interface TaskRow extends TaskIcon {
  /** May hold %{Schedule} and %{param1}. */
  TaskName: string;
  TaskInfo: string;
  TaskType: number;
  /** A building or a hero level, by kind of task. */
  param1: Optional;
  Schedule: Amount;
  /** 0 looks at what is, 1 counts while its card is shown, 2 counts while its town is the player's. */
  TaskUnlock: number;
  SubIconPath: string;
  RewardId: number;
  RewardNum: Amount;
}

export interface DailyTaskRow extends TaskIcon {
  TaskName: string;
  TaskInfo: string;
  TaskType: number;
  Schedule: Amount;
  Reward1Type: number;
  Reward1Num: Amount;
  Reward2Type: Optional;
  Reward2Num: Amount;
}

/** What the chest of the day holds. The row's id is the item's. */
export interface DailyTaskRewardRow {
  RewardNum: Amount;
}

/** A reward of the growth fund. */
export interface GrowthTaskRow extends TaskIcon {
  TaskInfo: string;
  /** Level Index to reach. */
  Schedule: number;
  RewardID: number;
  RewardNum: number;
}

/** One step of the guide. Its steps are played in the order of their ids. */
export interface GuideRow {
  Name: string;
  Group: number;
  Step: number;
  /** 2 for a hint that gives way to the next lesson. */
  FeaturesType: Optional;
  GuideText: string;
  GuideTextPos: string;
  NPCPos: string;
  NPCScale: string;
  FingerOffsetPos: string;
  FingerAngle: Optional;
  IsShowFinger: Flag;
  IsShowAnyConfirmBtn: Flag;
  IsSkip: Flag;
  /** 1 when town and fight hold their breath meanwhile. */
  IsPause: Flag;
  IsEnforce: Flag;
  IsMask: Flag;
  MaskHighlightSize: string;
  Audio: string;
}

/** A scene of the story. */
export interface PlotGroupRow {
  /** 1 at a town's start, 2 at its end, 3 at a tap on a building. */
  TriggerType: number;
  /** The building to tap. */
  TriggerValue: Optional;
  /** Its lines. */
  Group: List;
}

/** One spoken line. */
export interface PlotItemRow {
  Name: string;
  Talk: string;
  /** Portrait under "Textures/heroPic/". */
  Icon: string;
  IsRight: Flag;
}

/** What the home screen promises next. */
export interface UnlockTipsRow {
  /** Names separated by "、". */
  UnlockSystem: string;
  /** 1 by level Index, 2 by main task. */
  UnlockType: number;
  UnlockID: number;
  /** Tabs of the bottom bar: 1 shop, 2 heroes, 3 town, 4 tavern, 5 jianghu. */
  UnlockSystemLocation: List;
  /** Picture under "Textures/UnlockTips/". */
  Icon1Path: string;
}

/** The events that start a scene of the story. */
export enum PlotTriggerType {
  None = 0,
  LevelStart = 1,
  LevelEnd = 2,
  LevelClickBuild = 3,
}

/** What opens a feature of the game: reaching a town, or a main task. */
export enum UnlockType {
  None,
  Level,
  Task,
}

/** The pages of the bottom bar. */
export enum UIMainBtnType {
  None,
  Shop,
  Hero,
  Main,
  /** The backpack. */
  Tavern,
  JiangHu,
  Max,
}

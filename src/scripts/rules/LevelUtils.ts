/** How a single game of a level stands. */
export enum LevelStatus {
  Ready = 0,
  Playing = 1,
  Pause = 2,
  Fail = 3,
  Win = 4,
  GameOver = 5,
}

export enum LevelType {
  None = 0,
  MainLevel = 1,
}

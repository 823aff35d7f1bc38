/** The school of a building. */
export enum TerritoryBuildJobType {
  None = 0,
  InternalKong = 1,
  ExternalKong = 2,
  PoisionKong = 3,
  Max = 4,
}

/** How a building becomes the player's. */
export enum TerritoryBuildUnlockType {
  Coin = 0,
  Fight = 1,
  CoinOrFight = 2,
}

/** What the player can be given or asked for: the kinds of goods of the sheets `Item` and `ItemGoods`. */
export enum ItemGoodsType {
  None = 0,
  /** Silver coins. */
  Coin = 1,
  /** Hero tokens, which raise heroes. */
  token = 2,
  VIPIntegral = 3,
  Weapon = 4,
  Exp = 5,
  /** A pack of other goods. */
  ItemGoods = 6,
  Hero = 7,
  /** The precious currency. */
  yuanbao = 8,
  Item = 9,
  SilverKey = 11,
  GoldKey = 12,
  HeroFragments_purple = 13,
  HeroFragments_Yellow = 14,
  CoinInTime = 15,
  tokenInTime = 16,
  ArenaPoint = 17,
  JumpingPoint = 18,
  ChallengePoint = 19,
  RareChip = 20,
  EpicChip = 21,
  LegendChip = 22,
  Fragment_All = 23,
  ExternalHeroChip = 24,
  InternalHeroChip = 25,
  PosionHeroChip = 26,
  DecentHeroChip = 27,
  NeutralHeroChip = 28,
  VillainHeroChip = 29,
  BattlePassExp = 30,
  Max = 31,
}

/** Shards that call any hero of a school or a camp. */
export const COMPANY_SHARDS: readonly ItemGoodsType[] = [
  ItemGoodsType.ExternalHeroChip,
  ItemGoodsType.InternalHeroChip,
  ItemGoodsType.PosionHeroChip,
  ItemGoodsType.DecentHeroChip,
  ItemGoodsType.NeutralHeroChip,
  ItemGoodsType.VillainHeroChip,
];

/** The cells of the jumping-chess board. */
export enum ChessType {
  /** Coins. */
  Normal = 1,
  Item = 2,
  /** More throws. */
  Dice = 3,
  /** A move forward or back. */
  Step = 4,
}

export enum ShopChipType {
  RandomEpicHeroChip = 1,
  RandomLegendHeroChip = 2,
  HeroChip = 3,
  AllHeroChip = 4,
  RandomCampHeroChip = 5,
  RandomJobTypeHeroChip = 6,
}

/** How a shop entry is paid for or obtained. */
export enum GetType {
  None,
  AD,
  Gold,
  Free,
  Share,
  Key,
  Diamond,
}

/** The chests of the shop. */
export enum TreasureType {
  None,
  Gold,
  Supreme,
}

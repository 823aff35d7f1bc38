/** The goods that everything is paid with, by their ids in the sheet `Item`. */
export const COIN = 410001;
export const TOKEN = 410002;
export const YUANBAO = 410003;
export const SILVER_KEY = 410004;
export const GOLD_KEY = 410005;
export const EPIC_FRAGMENT = 410006;
export const LEGEND_FRAGMENT = 410007;
export const ARENA_POINT = 410009;
export const CHALLENGE_POINT = 410010;
export const DICE = 410011;
export const VIP_POINT = 410055;
export const ANY_FRAGMENT = 410056;
export const PASS_EXPERIENCE = 410063;

/** Kinds of goods, numbered as the game stores them. */
export const GoodsKind = {
  Coin: 1,
  Token: 2,
  VipPoint: 3,
  Pack: 6,
  Hero: 7,
  Yuanbao: 8,
  Item: 9,
  SilverKey: 11,
  GoldKey: 12,
  EpicFragment: 13,
  LegendFragment: 14,
  ArenaPoint: 17,
  ChessPoint: 18,
  ChallengePoint: 19,
  RareChip: 20,
  EpicChip: 21,
  LegendChip: 22,
  AnyFragment: 23,
  OuterChip: 24,
  InnerChip: 25,
  PoisonChip: 26,
  DecentChip: 27,
  NeutralChip: 28,
  VillainChip: 29,
  PassExperience: 30,
} as const;

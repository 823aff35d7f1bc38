import type { Flag, List, Optional } from './cells';

type RewardNumber = 1 | 2 | 3 | 4;

/** Something that the shop offers for a video, a key or yuanbao. */
export interface ShopItemRow {
  GoodsName: string;
  /** 1 a video, 2 coins, 3 nothing, 4 sharing, 5 a key, 6 yuanbao. */
  GetType: number;
  /** Price in yuanbao. */
  GetItemNum: Optional;
  ItemType: Optional;
  ItemID: Optional;
  ItemNum: List;
  /** 1 counted by the VIP level, 2 by `GoodSLmt`. */
  GoodSLmtType: Optional;
  GoodSLmt: Optional;
  /** Minutes of rest after the first, second … claim; the first entry is not used. */
  GoodCD: List;
  /** Hours of rest that a video saves. */
  ADReduceCDTime: Optional;
  /** Added to the player's income before it is counted. */
  BasicProduce: Optional;
  IsDailyReset: Optional;
  ItemPool: List;
  /** Chest: 1 gold, 2 supreme. */
  TreasureType: Optional;
  /** Chances of rare, epic and legendary heroes in percent, as shown. */
  Probability: List;
  GoodsIcon: string;
  GoodsAtlas: string;
}

/** Yuanbao for money. */
export interface ShopRechargeRow {
  GoodsInfo: string;
  CommodityID: string;
  GoodsPrice: number;
  GoodsID: number;
  GoodsNum: number;
  GiftsID: number;
  Gifts: number;
  GoodsIcon: string;
  GoodsAtlas: string;
  /** No longer shown. Who has paid for it still gets it. */
  OffSale: Flag;
}

export type MonthlyCardRow = {
  CommodityID: string;
  GoodsPrice: number;
  /** Days. */
  Duration: number;
  ADprivilege: number;
  IntegralID: number;
  IntegralNum: number;
} & { [column in `Goods${1 | 2 | 3}ID` | `Goods${1 | 2 | 3}Num`]: Optional };

/** An offer of hero chips: one of three tiers is drawn, then a chip and a count. */
export type ShopFragmentRow = { Discount: List } & {
  [column in `HeroRewardID${1 | 2 | 3}` | `HeroRewardNum${1 | 2 | 3}`]: List;
} & { [column in `Probability${1 | 2 | 3}` | `Reward${1 | 2 | 3}Price`]: number };

type Privilege = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16 | 17 | 18 | 19;

/** A VIP level with its nineteen privileges. */
export type VipRow = {
  Level: number;
  /** VIP score that reaches the level. */
  VipIntegral: number;
  /** Or, where nothing is sold: days, tasks and videos. */
  LoginNum: number;
  TaskNum: number;
  ADNum: number;
  DailyDiamondNum: number;
  /** Hero that the level gives. */
  RewardID: Optional;
  RewardNum: Optional;
  GradeGiftID: Optional;
} & { [column in `PID${Privilege}` | `PValue${Privilege}`]: number };

export interface VipPrivilegeItemRow {
  Desc: string;
}

/** A gift that a VIP level can buy with yuanbao. */
export type PrivilegeGiftRow = { GetItemNum: number } & {
  [column in `Item${RewardNumber}ID` | `Item${RewardNumber}Num`]: Optional;
};

/** A pack that is sold a few times a day, week or month. */
export type LimitedTimeGiftRow = {
  /** 1 day, 2 week, 3 month, 4 and 5 once. */
  GiftType: number;
  CommodityID: string;
  Price: number;
  Multiple: number;
  RestrictionsNum: number;
  BonusPointsID: Optional;
  PointsNum: number;
  GoodsIcon: string;
  /** No longer shown. Who has paid for it still gets it. */
  OffSale: Flag;
} & { [column in `Reward${RewardNumber}Type` | `Reward${RewardNumber}ID` | `Reward${RewardNumber}Num`]: Optional } & {
  [column in `ModelScale${1 | 2 | 3}`]: Optional;
};

/** What each of the three days after the first purchase brings. */
export type FirstRechargeRow = { [column in `Reward${1 | 2}Type` | `Reward${1 | 2}ID` | `Reward${1 | 2}Num`]: number };

/** The privileges of a VIP level. A member's number is that of its column `PValue` in the level's row. */
export enum VIPItemType {
  None,
  /** Videos of a day for yuanbao in the shop. */
  FreeYuanbaoADs,
  /** Videos of a day for a gold chest. */
  GoldChestADs,
  /** Videos of a day for a supreme chest. */
  SupremeChestADs,
  /** Times a day that each supply of the shop can be taken. */
  DailyResources,
  /** Videos of a day that help out with silver. */
  CoinADs,
  /** The same with hero tokens. */
  TokenADs,
  /** The same with yuanbao. */
  YuanbaoADs,
  /** Quick escort fights of a day for nothing. */
  FreeQuickFights,
  /** Factor on what the town earned while the player was away. */
  OfflineCoins,
  /** Factor on the pay of the escorts. */
  EscortTokens,
  /** Factor on what buildings earn. */
  BuildingOutput,
  /** How many speeds a fight has. */
  FightSpeeds,
  /** Expeditions of a day that a video can end. */
  ExploreADs,
  /** Heroes of a day whom a video revives in the Wulin journey. */
  WulinRevives,
  /** Shown when it rises, and without effect. */
  Unused15,
  /** Videos of a day for more challenges in the arena. */
  ArenaADs,
  /** Heroes of a day whom a video revives in the challenges. */
  ChallengeRevives,
  /** Factor on the price of ten draws. */
  TenDrawsPrice,
  /** Listed, and without effect. */
  Unused19,
  Max,
}

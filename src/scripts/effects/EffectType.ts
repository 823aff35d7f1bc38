/**
 * Effects that are played once and vanish. A member's name is its animation's; members between a `…_Start` and its
 * `…_End` are animations of one prefab. The tables name effects too, so the order stays as it is.
 */
export enum EffectType {
  Stamina,
  BossComing,

  Level_Start,
  /** A building has reached a new stage. */
  Building1,
  /** A building is taken over. */
  Building2,
  CoinBoom,
  Fireworks,
  HeroLevel,
  HeroShow,
  /** A sky lantern. */
  kongMingDeng,
  Level_End,

  BattleEft_Start,
  LightArrow,
  HalfMoonSlash,
  Boomerang1,
  Ice1,
  Electric1,
  Poison1,
  BlackSword,
  Electric2,
  Fireball,
  FingerAir,
  Ice2,
  Poison2,
  AirHit1,
  Blade1,
  Electricshock1,
  Electricshock2,
  FireHit1,
  FireHit2,
  Hit1,
  IceHit1,
  PoisonAttack1,
  PoisonAttack2,
  YellowHit1,
  YellowHit2,
  SkillIcon,
  BattleEft_End,

  Skill_Start,
  BaoYuLiHua,
  Hand,
  LiuMaiShenJian,
  PaiYunZhang,
  ShengSiFu,
  TongGuiJianFa,
  XiangLong,
  YiYangZhi1,
  YiYangZhi2,
  Skill_End,

  Building_Start,
  Building_End,

  UnlockBallStart,
  /** The burst where an unlocked page is announced, the ball that flies to its button, the burst there. */
  UnlockBall1,
  UnlockBall2,
  UnlockBall3,
  UnlockBallEnd,

  Yun,
}

/**
 * The things that fly to a counter or a button when the player gains them. The numbers are those of the kinds of goods,
 * but for the experience of the season pass.
 */
export enum DropType {
  Gold = 1,
  Token = 2,
  VIPIntegral = 3,
  Hero = 7,
  Yuanbao = 8,
  SilverKey = 11,
  GoldKey = 12,
  HeroFragments_purple = 13,
  HeroFragments_Yellow = 14,
  RareChip = 20,
  EpicChip = 21,
  LegendChip = 22,
  BattlePassExp = 23,
}

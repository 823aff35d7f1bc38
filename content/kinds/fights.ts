/** What a buff does to the fighter who has it. */
export enum BuffEffectType {
  None = 0,
  AddHP = 1,
  AddAttack = 2,
  ReduceAttack = 3,
  AddAttackPer = 4,
  ReduceAttackPer = 5,
  AddSkillAtkPer = 6,
  ReduceSkillAtkPer = 7,
  AddHPPer = 8,
  LostHP = 9,
  Invincible = 10,
  Dizziness = 11,
}

/** Buffs that a table may give. The rules of a fight ask for the others as well, but nothing gives them. */
export const BUFFS_WITH_RULES = [
  BuffEffectType.AddHP,
  BuffEffectType.AddAttack,
  BuffEffectType.ReduceAttack,
  BuffEffectType.AddAttackPer,
  BuffEffectType.ReduceAttackPer,
  BuffEffectType.AddSkillAtkPer,
  BuffEffectType.ReduceSkillAtkPer,
  BuffEffectType.AddHPPer,
  BuffEffectType.LostHP,
] as const;

/** Buffs by the names that the tables of the story use. */
export type BuffName = {
  [name in keyof typeof BuffEffectType]: (typeof BuffEffectType)[name] extends (typeof BUFFS_WITH_RULES)[number]
    ? name
    : never;
}[keyof typeof BuffEffectType];

export enum BuffTimeType {
  None = 0,
  Immediately = 1,
  Duration = 2,
}

export enum BuffDurationType {
  None = 0,
  EntireFight = 1,
  FixDuration = 2,
}

/** Where a skill works. */
export enum SkillScope {
  None = 0,
  Fight = 1,
  Building = 2,
}

/** What a skill does. */
export enum SkillCategory {
  None = 0,
  DamageTarget = 1,
  HealTarget = 2,
  AddAttack = 3,
  ReduceAttack = 4,
  ReduceSkillDamage = 5,
  ReduceAttack2 = 6,
  ReduceBuildUpCost = 7,
  BuildProduceSpeedUp = 8,
  BuildProductionUp = 9,
}

/** Which buildings a hero's skills serve: a certain one, or all of a school. */
export enum SkillBuildTargetType {
  FixedBuiliding = 0,
  InternalKong = 1,
  ExternalKong = 2,
  PoisionKong = 3,
}

/** The moment at which a skill is used in a fight. */
export enum SkillTriggerType {
  None = 0,
  Init = 1,
  HP = 2,
  Dead = 3,
  CD = 4,
}

/** Whether a cast strikes, or only gives its buff. */
export enum SkillType {
  None = 0,
  Attack = 1,
  Ability = 2,
}

/** How a cast gets from the caster to its target. */
export enum TrackType {
  None = 0,
  FixPoint_Rotate = 1,
  Line = 2,
  Parabola = 3,
  CubicBezier = 4,
  /** A beam from the caster to his target. */
  FixPointLine = 5,
  FixPoint_NoRotate = 6,
}

/** The place at which a cast that does not fly appears. */
export enum FixPointPosType {
  None = 0,
  Self = 1,
  Target = 2,
  EnemiesCenter = 3,
}

/** One bullet for all, or one for each target. */
export enum MultiFlyEffectType {
  None = 0,
  Single = 1,
  Separate = 2,
}

export enum MonsterType {
  Normal = 0,
  Elite = 1,
  Boss = 2,
}

/** Who is struck by a cast. Enemies and friends are those of the caster. */
export enum AttackTargetType {
  None = 0,
  /** The enemy whom the caster is fighting. */
  Target = 1,
  /** The target and its neighbours. */
  Enemy_Adjacency = 2,
  Enemy_HP_MAX = 3,
  Enemy_HP_MIN = 4,
  Enemey_FightPower_MIN = 5,
  Enemey_FightPower_MAX = 6,
  AllEneneis = 7,
  Self = 8,
  /** The caster and his neighbours. */
  Friend_Adjacency = 9,
  Friend_HP_MIN = 10,
  Friend_HP_MAX = 11,
  Friend_FightPower_MIN = 12,
  Friend_FightPower_MAX = 13,
  AllFriends = 14,
  RandomFriend = 15,
  RandomEnemy = 16,
  /** Every enemy whom the cast touches at its place. */
  TagretPointRange = 17,
}

/** Who gets the buff of a cast. */
export enum BuffAttackTargetType {
  None = 0,
  Self = 1,
  Target = 2,
}

/** The point of a fighter's body to which an effect is attached. */
export enum EffectAttachPoint {
  None = 0,
  Head = 1,
  Foot = 2,
  Front = 3,
  Back = 4,
  FootFront = 5,
}

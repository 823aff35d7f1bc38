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

/** What a buff does to whoever has it. */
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

const ofTheAttack = [BuffEffectType.AddAttackPer, BuffEffectType.AddSkillAtkPer, BuffEffectType.AddHPPer];

export class BuffUtils {
  /** The number that a description shows: some buffs are a share of the attack. */
  static BuffPerValueConvertToDescValue(type: BuffEffectType, value: number, attack: number): number {
    return ofTheAttack.includes(type) ? Math.ceil((value / 100) * attack) : value;
  }
}

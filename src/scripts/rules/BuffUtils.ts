import { BuffEffectType } from '@content/kinds/fights';

const ofTheAttack = [BuffEffectType.AddAttackPer, BuffEffectType.AddSkillAtkPer, BuffEffectType.AddHPPer];

export class BuffUtils {
  /** The number that a description shows: some buffs are a share of the attack. */
  static BuffPerValueConvertToDescValue(type: BuffEffectType, value: number, attack: number): number {
    return ofTheAttack.includes(type) ? Math.ceil((value / 100) * attack) : value;
  }
}

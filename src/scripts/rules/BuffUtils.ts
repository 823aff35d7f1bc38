import { BuffEffectType } from '@content/kinds/fights';

export class BuffUtils {
  /**
   * The number that a description shows, and that a healing gives. Healings depend on the attack of the fighter who gives
   * them; other changes are a share of the receiver's own values and stay in percent.
   */
  static BuffPerValueConvertToDescValue(type: BuffEffectType, value: number, attack: number): number {
    return type === BuffEffectType.AddHPPer ? Math.ceil((value * attack) / 100) : value;
  }
}

import { BuffEffectType } from '@content/kinds/fights';

export class BuffUtils {
  /**
   * The number that a description shows. A healing comes from the strength of whoever gives it; what raises or lowers
   * somebody is a share of his own, and stays in percent.
   */
  static BuffPerValueConvertToDescValue(type: BuffEffectType, value: number, attack: number): number {
    return type === BuffEffectType.AddHPPer ? Math.ceil((value / 100) * attack) : value;
  }
}

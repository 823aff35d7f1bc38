import { NUMERAL_HEIGHT } from '@art/ui/numeral-sizes';
import {
  backOut,
  Component,
  call,
  fadeOut,
  type Label,
  moveBy,
  type Node,
  run,
  type SignRow,
  scaleTo,
  sequence,
} from '@engine';
import { t } from '@game/Common/i18n';
import { PoolManager } from '@game/Managers/PoolManager';
import { DamageTipsType } from '@game/rules/FightUtils';
import { amountText, showNumerals } from './numerals';

export const DAMAGE_TIPS = `${PoolManager.Prefix_TipsPath}UIDamageTips1`;

/** The size of the letters, by kind: the eye has to follow the great blows. */
const SIZES: Partial<Record<DamageTipsType, number>> = {
  [DamageTipsType.NormalDamage]: 40,
  [DamageTipsType.SkillDamage]: 44,
  [DamageTipsType.Crit]: 50,
  [DamageTipsType.Heath]: 36,
};

/** How far a number rises, and how far the word on its star stands out over its middle. */
const RISE = 40;
const WORD = 62;

/** The number of a blow or a healing, which flies off a fighter. */
export class UIDamageTipsItem extends Component {
  m_numerals!: SignRow;
  m_missLabel!: Label;
  /** The star behind a critical blow, with the word for it. */
  m_burst!: Node;
  m_critLabel!: Label;

  /** Of the number, as it is shown. */
  width = 0;
  /** How high it gets over the place where it begins. */
  reach = 0;

  /** Rises and fades within 0.4 s of the player's time. */
  Init(kind: DamageTipsType, amount: number, onDone: () => void, scale = 1, hasStar = true): void {
    const { node } = this;
    const isMiss = kind === DamageTipsType.Miss;
    const isCrit = kind === DamageTipsType.Crit;
    this.m_burst.active = isCrit && hasStar;
    this.m_burst.scale = scale;
    if (isCrit) this.m_critLabel.text = t('fight.critical');
    this.m_missLabel.node.active = isMiss;
    if (isMiss) {
      this.m_missLabel.text = t('fight.miss');
      this.m_numerals.show([]);
    } else {
      const sign = { [DamageTipsType.Heath]: '+', [DamageTipsType.Crit]: '' }[kind as number] ?? '-';
      const colour = kind === DamageTipsType.Heath ? 'heal' : 'hurt';
      const size = ((SIZES[kind] ?? 40) * scale) / NUMERAL_HEIGHT;
      this.width = size * showNumerals(this.m_numerals, sign + amountText(amount), colour);
      this.m_numerals.node.scale = size;
    }
    this.reach = RISE + scale * (this.m_burst.active ? WORD : (SIZES[kind] ?? 40) / 2);
    // Below the word.
    this.m_numerals.node.y = this.m_burst.active ? -9 * scale : 0;
    node.stopActions();
    node.opacity = 255;
    node.angle = isCrit ? 6 : 0;
    node.scale = 0.35;
    run(node, scaleTo(0.1, 1, backOut));
    run(node, sequence(moveBy(0.2, 0, RISE), fadeOut(0.2), call(onDone)));
  }
}

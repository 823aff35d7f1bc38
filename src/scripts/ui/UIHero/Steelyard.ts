import { steelyardSize } from '@art/ui/steelyard-size';
import { ConfigType } from '@content/ConfigType';
import { Component, cubicOut, type Label, type Node, run, type Sprite, tween } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';

const { groove } = steelyardSize;
/** How far the beam hangs down on the pan's side before the weight balances it, in degrees. */
const TILT = 3;
const PAN_X = -66;

/** Scales that show how far the copies in their pan go towards a wish: at its price the beam is level. */
export class Steelyard extends Component {
  m_beam!: Node;
  m_weight!: Node;
  /** Colours the beam as far as the weight has come. */
  m_filling!: Node;
  m_pan!: Node;
  /** The heroes in the pan; two can be seen. */
  readonly m_faces: Sprite[] = [];
  m_label!: Label;

  private share = 0;

  show(weight: number, price: number, heroes: readonly string[]): void {
    this.m_label.text = `${weight}/${price}`;
    for (const [place, face] of this.m_faces.entries()) {
      const hero = heroes[place] && ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroes[place]);
      face.node.active = Boolean(hero);
      if (hero) face.picture = `heroIcon:${hero.mapIcon}`;
    }
    const from = this.share;
    const to = price > 0 ? Math.min(weight / price, 1) : 0;
    this.m_beam.stopActions();
    run(
      this.m_beam,
      tween(0.3, (progress) => this.balance(from + (to - from) * progress), cubicOut),
    );
  }

  private balance(share: number): void {
    this.share = share;
    const angle = share < 1 ? TILT * (1 - 0.5 * share) : 0;
    const slope = Math.tan((angle * Math.PI) / 180);
    const x = groove.from + (groove.to - groove.from) * share;
    this.m_beam.angle = angle;
    this.m_filling.width = x - groove.from;
    this.m_filling.color = share < 1 ? '#efc45c' : '#5fa08d';
    this.m_weight.setPosition(x, slope * x);
    this.m_pan.setPosition(PAN_X, slope * PAN_X);
  }
}

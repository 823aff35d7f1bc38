import { Button, Component, type Label, type Node, type Sprite } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import { standPoint } from '@game/Fight/field';
import { Camp } from '@game/rules/FightUtils';
import { DragBehavior_JoinFight } from './DragBehavior_JoinFight';
import type { FightFigure } from './FightFigure';

/** A place on the field before the fight: its mark on the ground, and the power of its fighter. */
export class UIFightPosCell extends Component {
  /** Over the fighter's head, in front of all fighters. */
  m_ndFightPower!: Node;
  m_fightPowerLabel!: Label;
  /** The touch area, as large as the fighter: taps take him out, drags move him. */
  m_actorCollider!: Node;
  /** The mark on the ground. */
  m_shadowCollider!: Node;
  m_mark!: Sprite;
  /** Called when the player taps the place. */
  SelectCb: ((cell: UIFightPosCell) => void) | undefined;

  private dragging: DragBehavior_JoinFight | null = null;

  constructor(
    readonly m_camp: Camp = Camp.Hero,
    readonly PID = 0,
  ) {
    super();
  }

  override onLoad(): void {
    const { x, y } = standPoint(this.m_camp, this.PID);
    this.node.setPosition(x, y);
    for (const area of [this.m_actorCollider, this.m_shadowCollider]) {
      area.getComponent(Button)?.onClick(() => this.SelectCb?.(this));
    }
  }

  override onDestroy(): void {
    this.dragging?.Clear();
  }

  /** @param state Whether a fighter stands here, could stand here, or can't. */
  Init(state: 'occupied' | 'empty' | 'disabled', figure?: FightFigure): void {
    const isTaken = state === 'occupied' && figure !== undefined;
    const isFriend = this.m_camp === Camp.Hero;
    this.node.active = state !== 'disabled';
    this.m_ndFightPower.active = isTaken;
    this.m_actorCollider.active = isTaken && isFriend;
    this.m_mark.picture = `fight:place_${isTaken ? (isFriend ? 'friend' : 'foe') : 'free'}`;
    this.dragging?.Clear();
    this.dragging = null;
    if (!isTaken) return;
    this.m_fightPowerLabel.text = StringUtils.NumberFormatter(Math.ceil(figure.actor.FightPower));
    this.InitCollider(figure);
    if (isFriend) this.dragging = new DragBehavior_JoinFight(this.m_actorCollider, this.PID, figure);
  }

  /** Fits touch area and power to the fighter, whose looks may come late. */
  InitCollider({ height, width, node, aside }: FightFigure): void {
    this.m_actorCollider.setSize(Math.max(width, 100), Math.max(height, 100));
    this.m_actorCollider.x = aside;
    this.m_ndFightPower.setPosition(node.x, node.y + (height || 150) + 18);
  }
}

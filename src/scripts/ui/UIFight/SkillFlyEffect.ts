import type { SkillAttackRow } from '@content/rows';
import { Component, forever, type Node, type PuppetSeats, rotateBy, run, type Sprite } from '@engine';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import type { Bearing } from '@game/Fight/Track';
import { UIEffect } from '../../effects/UIEffect';
import { timeOfSpin } from './fieldTime';

/** Missiles with writing on them, which has to stay readable in a flight to the left. */
const WRITTEN = ['paper', 'bill'];

/** What a cast looks like while it flies, or where it stands: a thing, or an animation, with a tail behind it. */
export class SkillFlyEffect extends Component {
  /** Holds everything that is drawn, and is turned upright when the flight goes to the left. */
  m_renderContainer!: Node;
  m_sp!: Sprite;

  private moving: UIEffect | null = null;
  private parts: UIEffect[] = [];
  private isWritten = false;

  /** @param seats Where those are whom the cast reaches, from its own place. */
  Init(row: SkillAttackRow, seats?: PuppetSeats): void {
    this.Clear();
    const { m_renderContainer: container, m_sp: sprite } = this;
    container.setScale(1);
    sprite.node.pace = timeOfSpin();
    const { x, y } = StringUtils.StringToVec2(row.AttackInitOffset) ?? { x: 0, y: 0 };
    let tail = { x: -x, y };
    if (row.FlyEffectAnimation) {
      sprite.picture = '';
      this.moving = this.addPart(row.FlyEffectKey, row.FlyEffectAnimation, row.FlyEffectAnimationLoop === 1, seats);
      this.moving.setPosition(-x, y);
    } else {
      sprite.picture = `weapon:${row.FlyEffectRes}`;
      this.isWritten = WRITTEN.includes(row.FlyEffectRes);
      tail = { x: -sprite.node.width / 2, y: 0 };
      if (row.FlyEffectTrail) this.addPart(row.FlyEffectTrail, '', true);
    }
    if (row.FlyEffectAdd && row.FlyEffectAddAnimation) {
      this.addPart(row.FlyEffectAdd, row.FlyEffectAddAnimation, true).setPosition(tail.x, tail.y);
    }
    const speed = Number(row.RotateSpeed);
    if (speed) run(this.moving ?? sprite.node, forever(rotateBy(360 / speed, -360)));
  }

  moveTo({ x, y, angle }: Bearing): void {
    const { node } = this;
    node.setPosition(x, y);
    node.angle = angle;
    // Boats and letters fly upright, also to the left, and what is written on something can be read.
    const isLeftward = Math.abs(angle) > 90;
    this.m_renderContainer.scaleY = isLeftward ? -1 : 1;
    if (!this.isWritten) return;
    const thing = this.m_sp.node;
    thing.scaleX = isLeftward ? -1 : 1;
    thing.x = isLeftward ? -thing.width : 0;
  }

  /** Stretches what moves, and leaves what follows it alone. */
  SetUIFlyEffectScale(x: number, y = 1): void {
    this.moving?.setScale(x, y);
  }

  /** Gives everything back that was borrowed. */
  Clear(): void {
    this.m_sp.node.stopActions();
    this.m_sp.node.angle = 0;
    this.m_sp.node.setScale(1);
    this.m_sp.node.x = 0;
    this.isWritten = false;
    for (const part of this.parts) if (part.isValid) part.RemoveSelf();
    this.parts = [];
    this.moving = null;
  }

  private addPart(key: string, animation: string, loops: boolean, seats?: PuppetSeats): UIEffect {
    const part = new UIEffect();
    this.m_renderContainer.addChild(part);
    part.Init(ResUtils.GetFightEffectPrefabPath(key));
    part.PlayAnimation(animation, loops, seats);
    this.parts.push(part);
    return part;
  }
}

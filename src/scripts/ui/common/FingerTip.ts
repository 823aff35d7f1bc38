import { Component, director, type Point, type Puppet } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import type { LeisureTipType } from '@game/NewGuide/NewGuideUtils';

/** Nearer than this to the lower and to the right edge of the screen, a hand would be cut off. */
const ROOM_FOR_HAND = { below: 240, right: 150 };

/** By how much a hand has to turn, in degrees: from the edges of the screen it comes out of the other direction. */
export function turnAt({ x, y }: Point): number {
  const isLow = y < ROOM_FOR_HAND.below;
  const isRight = x > director.visibleWidth - ROOM_FOR_HAND.right;
  if (isRight) return isLow ? 180 : 270;
  return isLow ? 90 : 0;
}

/** The hand that shows an idle player where to tap. It goes by itself when the hint that it gives is over. */
export class FingerTip extends Component {
  m_hand!: Puppet;

  /** @param tips The hints that this hand gives. */
  constructor(private readonly tips: readonly LeisureTipType[] = []) {
    super();
  }

  get isPointing(): boolean {
    return this.node.active;
  }

  play(): void {
    this.node.active = true;
    this.m_hand.play('GuideFingerClickAnim', true);
  }

  stop(): void {
    this.node.active = false;
  }

  /** A map that comes nearer must not make the hand a giant's. */
  override update(): void {
    const [from, to] = [0, 1].map((x) => this.node.parent!.toWorld(x, 0));
    this.node.scale = 1 / Math.hypot(to.x - from.x, to.y - from.y);
  }

  override onLoad(): void {
    const hideTip = (_name: string, tip: LeisureTipType) => {
      if (this.tips.includes(tip) && NewGuideManager.Instance.CurrTipType === tip) this.stop();
    };
    EventDispacher.Instance.Register(GEvent.HideFingerTips, hideTip, this);
    EventDispacher.Instance.Register(GEvent.HideAllFingerTips, this.stop, this);
  }
}

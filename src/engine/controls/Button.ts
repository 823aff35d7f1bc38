import { cubicOut } from '../core/actions/easing';
import { Component } from '../core/Component';
import type { TouchEvent } from '../input/TouchEvent';

/** Buttons that are drawn smaller still answer in a square of this size, as fingers are thick. */
const LEAST_TOUCH_SIZE = 88;

/**
 * Makes a node pressable: it comes nearer under the mouse, gives way under the finger and, when the finger is lifted on
 * it, the node's event `click` follows. Of buttons that lie on each other only the upper one answers. Not interactable,
 * it still keeps touches from what lies below.
 */
export class Button extends Component {
  interactable = true;
  /** How small the node gets while pressed, as a share of its size. */
  pressedScale = 0.94;

  /** The node's own scale, kept while a finger or the mouse changes it. */
  private restingScale: { x: number; y: number } | undefined;
  /** The share of its own scale that the node was given last. */
  private share = 1;
  private isPointedAt = false;
  /** The running change of scale. It is no action, since a window may stop all actions of the node that was pressed. */
  private motion: { from: number; to: number; seconds: number; elapsed: number } | undefined;

  /** Short for listening to the node's `click`. */
  onClick(callback: () => void, target?: unknown): void {
    this.node.on('click', callback, target);
  }

  override onAttach(): void {
    this.node.on('touchstart', this.press, this);
    this.node.on('touchend', this.release, this);
    this.node.on('touchcancel', this.letGo, this);
    this.node.on('mouseover', () => this.point(true));
    this.node.on('mouseout', () => this.point(false));
    this.node.hitTest ??= (x, y) => this.isOn(x, y);
  }

  override update(seconds: number): void {
    const { motion, restingScale } = this;
    if (!motion || !restingScale) return;
    motion.elapsed += seconds;
    const progress = cubicOut(Math.min(motion.elapsed / motion.seconds, 1));
    const share = motion.from + (motion.to - motion.from) * progress;
    this.node.setScale(restingScale.x * share, restingScale.y * share);
    if (progress < 1) return;
    this.motion = undefined;
    if (motion.to === 1) this.restingScale = undefined;
  }

  override onDisable(): void {
    this.isPointedAt = false;
    if (!this.restingScale) return;
    this.node.setScale(this.restingScale.x, this.restingScale.y);
    this.restingScale = undefined;
    this.motion = undefined;
  }

  private isOn(x: number, y: number): boolean {
    const { x: left, y: bottom, width, height } = this.node.bounds;
    const extraX = Math.max((LEAST_TOUCH_SIZE - width) / 2, 0);
    const extraY = Math.max((LEAST_TOUCH_SIZE - height) / 2, 0);
    return x >= left - extraX && x <= left + width + extraX && y >= bottom - extraY && y <= bottom + height + extraY;
  }

  private press(): void {
    if (!this.interactable || !this.enabled) return;
    this.rememberScale();
    this.scaleTowards(this.pressedScale, 0.06);
  }

  private release(event: TouchEvent): void {
    const { x, y } = this.node.fromWorld(event.x, event.y);
    // The button has shrunk under the finger; its full size still counts.
    const shrunk = this.restingScale?.x ? this.node.scaleX / this.restingScale.x : 1;
    const isHit = this.node.hitTest?.(x * shrunk, y * shrunk) ?? true;
    this.letGo();
    if (!isHit || event.isAnswered || !event.finger.isMeant || !this.interactable || !this.enabled) return;
    event.isAnswered = this.node.hasListener('click');
    this.node.emit('click');
  }

  private letGo(): void {
    if (this.restingScale) this.scaleTowards(this.isPointedAt ? this.pointedScale : 1, 0.1);
  }

  private point(isPointedAt: boolean): void {
    this.isPointedAt = isPointedAt && this.interactable && this.enabled;
    this.rememberScale();
    this.letGo();
  }

  /** When other code has changed the node's scale meanwhile, that becomes its own scale. */
  private rememberScale(): void {
    const { node, restingScale, motion, share } = this;
    const isOurs = motion || (restingScale && Math.abs(node.scaleX - restingScale.x * share) < 0.001);
    if (!isOurs) this.restingScale = { x: node.scaleX, y: node.scaleY };
  }

  /** How far the node grows under the mouse; a button that doesn't shrink when pressed doesn't grow either. */
  private get pointedScale(): number {
    return 1 + (1 - this.pressedScale) / 2;
  }

  private scaleTowards(share: number, seconds: number): void {
    const { x } = this.restingScale!;
    this.share = share;
    this.motion = { from: x ? this.node.scaleX / x : 1, to: share, seconds, elapsed: 0 };
  }
}

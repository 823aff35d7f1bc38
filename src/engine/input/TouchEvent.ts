import type { Node } from '../core/Node';

/** How far a finger may move during a tap: eight pixels of a small phone. */
const TAP_ROOM = 16;

/** A finger on the screen, in the world: the lower-left corner is 0, 0. */
export interface Finger {
  id: number;
  x: number;
  y: number;
  /** The way since the last event. */
  deltaX: number;
  deltaY: number;
  startX: number;
  startY: number;
  /** False when the player meant something else than the button under the finger; see `Aim`. */
  isMeant: boolean;
}

/** One step of a touch. It goes to the topmost node under the finger and then up through that node's ancestors. */
export class TouchEvent {
  /** The node whose listener is being called. */
  currentTarget!: Node;
  /** @internal */
  isStopped = false;
  /** @internal */
  claimedBy: Node | undefined;
  /** A button has answered this tap: buttons around it ignore it. */
  isAnswered = false;

  constructor(
    readonly finger: Finger,
    /** The topmost node that was touched. */
    readonly target: Node,
    /** All fingers that the called node follows just now, this one among them. */
    public fingers: readonly Finger[],
  ) {}

  get x(): number {
    return this.finger.x;
  }
  get y(): number {
    return this.finger.y;
  }
  /** How far the finger has come since it went down. */
  get distance(): number {
    return Math.hypot(this.finger.x - this.finger.startX, this.finger.y - this.finger.startY);
  }
  /** Whether the finger has moved too far for a tap. */
  get isDrag(): boolean {
    return this.distance >= TAP_ROOM;
  }

  /** Keeps this step from the ancestors of the called node. */
  stop(): void {
    this.isStopped = true;
  }

  /** From now on the touch belongs to the called node alone; for all others it is cancelled. */
  claim(): void {
    this.claimedBy = this.currentTarget;
  }
}

/** A turn of the mouse wheel over a node. */
export class WheelEvent {
  /** @internal */
  isStopped = false;

  constructor(
    readonly x: number,
    readonly y: number,
    /** Positive when the wheel turns towards the player: further down, or smaller. */
    readonly amount: number,
    /** Two fingers on a touchpad also go to the side; positive to the right. */
    readonly across = 0,
  ) {}

  stop(): void {
    this.isStopped = true;
  }
}

import type { Node, Point } from '@engine';
import { faceAlong } from './PathFollower';

/** Where a figure looks. */
export enum MotorOrientation {
  None = 0,
  Left = 1,
  Right = 2,
}

/** Moves a figure step by step, for those that don't follow a path. */
export class NodeMotor {
  private node!: Node;
  private speed = 0;
  private orientation = MotorOrientation.None;
  private onMove: ((position: Point) => void) | undefined;

  /** @param speed Map pixels in a second. */
  Init(node: Node, speed: number): void {
    this.node = node;
    this.speed = speed;
  }

  /** @param callback Called with the figure's place after each step. */
  SetPosCb(callback: (position: Point) => void): void {
    this.onMove = callback;
  }

  GetPosition(): Point {
    return this.node.position;
  }

  SetPosition({ x, y }: Point): void {
    this.node.setPosition(x, y);
    this.onMove?.({ x, y });
  }

  /** Where the figure is after so many seconds on its way to a place, beyond which it doesn't go. */
  MoveTowardsPosition(seconds: number, target: Point): Point {
    const { x, y } = this.GetPosition();
    const distance = Math.hypot(target.x - x, target.y - y);
    const step = this.speed * seconds;
    if (distance <= step) return { x: target.x, y: target.y };
    return { x: x + ((target.x - x) * step) / distance, y: y + ((target.y - y) * step) / distance };
  }

  TurnTowards(orientation: MotorOrientation): void {
    if (orientation === this.orientation) return;
    this.orientation = orientation;
    if (orientation !== MotorOrientation.None) faceAlong(this.node, orientation === MotorOrientation.Right ? 1 : -1);
  }

  Clear(): void {
    this.orientation = MotorOrientation.None;
    this.speed = 0;
  }
}

import { type Action, call, change, moveTo, type Node, run, sequence } from '@engine';
import type { TiledMap_WayPoint } from '../map/MapElements';
import { TiledMapUtils } from '../map/TiledMapUtils';

const USUAL_SPEED = 100;

/** Turns a figure to where it goes; figures are drawn looking to the left. */
export function faceAlong(node: Node, way: number): void {
  node.scaleX = way > 0 ? -Math.abs(node.scaleX) : Math.abs(node.scaleX);
}

/** Leads a node along a path, from its first point to its last. */
export class PathFollower {
  private node!: Node;
  private speed = USUAL_SPEED;
  private wayPoints: readonly TiledMap_WayPoint[] = [];
  private onFinish: ((follower: PathFollower) => void) | undefined;
  private isStarted = false;
  private isFinished = false;

  /** @param speed Map pixels in a second. */
  Init(node: Node, speed = USUAL_SPEED, wayPoints: readonly TiledMap_WayPoint[] = []): void {
    this.Clear();
    this.node = node;
    this.speed = speed;
    this.wayPoints = wayPoints;
  }

  SetFinishCb(callback: (follower: PathFollower) => void): void {
    this.onFinish = callback;
  }

  Start(): void {
    this.isStarted = true;
    if (this.wayPoints.length === 0 || this.isFinished) return;
    const steps: Action[] = [];
    let from = TiledMapUtils.FindWayPointByIndex(0, this.wayPoints);
    this.node.setPosition(from.x, from.y);
    for (let index = 1; index < this.wayPoints.length; index++) {
      const to = TiledMapUtils.FindWayPointByIndex(index, this.wayPoints);
      const way = to.x - from.x;
      steps.push(change((node) => faceAlong(node, way)));
      steps.push(moveTo(Math.hypot(way, to.y - from.y) / this.speed, to.x, to.y));
      from = to;
    }
    run(
      this.node,
      sequence(
        ...steps,
        call(() => this.finish()),
      ),
    );
  }

  /** Forgets the walk. What the node does already goes on until its actions are stopped. */
  Clear(): void {
    this.isStarted = false;
    this.isFinished = false;
  }

  private finish(): void {
    if (!this.isStarted) return;
    this.onFinish?.(this);
    this.isFinished = true;
  }
}

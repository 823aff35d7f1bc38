import { Component, type Node, type Point, run, scaleTo, sequence, type TouchEvent, wait, whim } from '@engine';
import { UIBase } from '../common/UIBase';

/** How far a pupil can turn, across and up. */
const REACH = { x: 9, y: 3 };
/** The distance of the finger from which on the pupils are turned as far as they can. */
const FAR = 260;

/** Eyes that look out of a chest: they follow the finger, and now and then they blink. */
export class PeepingEyes extends Component {
  readonly eyes: Node[] = [];
  readonly pupils: Node[] = [];

  private page: Node | undefined;

  override onEnable(): void {
    this.page = this.node.getComponentAround(UIBase)?.node;
    this.page?.on('touchstart', this.follow, this);
    this.page?.on('touchmove', this.follow, this);
    this.blinkLater();
  }

  override onDisable(): void {
    this.page?.off('touchstart', this.follow, this);
    this.page?.off('touchmove', this.follow, this);
    this.unscheduleAll();
  }

  private follow({ x, y }: TouchEvent): void {
    const from = this.node.toWorld();
    this.look({ x: x - from.x, y: y - from.y });
  }

  private look({ x, y }: Point): void {
    const share = Math.min(1, Math.hypot(x, y) / FAR);
    const angle = Math.atan2(y, x);
    for (const pupil of this.pupils) {
      pupil.setPosition(REACH.x * share * Math.cos(angle), REACH.y * share * Math.sin(angle));
    }
  }

  private blinkLater(): void {
    this.scheduleOnce(
      () => {
        for (const eye of this.eyes) run(eye, sequence(scaleTo(0.07, [1, 0.1]), wait(0.05), scaleTo(0.09, [1, 1])));
        if (whim.next() < 0.3) this.look({ x: FAR * (whim.next() - 0.5) * 2, y: 0 });
        this.blinkLater();
      },
      1.5 + 4 * whim.next(),
    );
  }
}

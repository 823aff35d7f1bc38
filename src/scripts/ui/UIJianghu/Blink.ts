/*
 * Squeezes a node's height to nothing and back after random pauses, and asks for the next pause as
 * soon as a blink begins.
 */
import { Component, run, scaleTo, sequence, whim } from '@engine';

/** Eyes that close for a moment, now and then. */
export class Blink extends Component {
  override onEnable(): void {
    this.unscheduleAll();
    this.wait();
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  private wait(): void {
    this.scheduleOnce(() => this.blink(), 1.5 + 4 * whim.next());
  }

  private blink(): void {
    // The width is never squeezed, so it still tells the full size while the height is 0.
    const open = this.node.scaleX;
    run(this.node, sequence(scaleTo(0.08, [open, 0]), scaleTo(0.12, [open, open])));
    this.wait();
  }
}

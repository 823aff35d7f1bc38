import { Timers } from './timers';

/**
 * A pace of time for a node and all its descendants. Their actions, updates, puppets and scheduled calls go faster,
 * slower or stand still together:
 *
 *     field.pace = new Pace();
 *     field.pace.speed = 2;
 */
export class Pace {
  /** Seconds that pass here in one second of the page. */
  speed = 1;
  isPaused = false;
  /** The scheduled calls that run in this pace. */
  readonly timers = new Timers();

  /** The speed, or 0 while it is paused. */
  get rate(): number {
    return this.isPaused ? 0 : this.speed;
  }
}

/** The paces that are on the screen, each with the number of nodes that carry it. */
class Paces {
  private readonly running = new Map<Pace, number>();

  enter(pace: Pace): void {
    this.running.set(pace, (this.running.get(pace) ?? 0) + 1);
  }

  leave(pace: Pace): void {
    const left = (this.running.get(pace) ?? 0) - 1;
    if (left > 0) this.running.set(pace, left);
    else this.running.delete(pace);
  }

  step(seconds: number): void {
    for (const pace of [...this.running.keys()]) if (pace.rate > 0) pace.timers.step(seconds * pace.rate);
  }
}

export const paces = new Paces();

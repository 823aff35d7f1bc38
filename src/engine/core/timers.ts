import { reportError } from './report';

/** A call that is due later. */
export class Timer {
  isActive = true;

  constructor(
    readonly callback: () => void,
    /** Seconds until the next call. */
    public remaining: number,
    /** Seconds between calls; undefined for a single one. */
    readonly interval: number | undefined,
    readonly target: unknown,
  ) {}

  cancel(): void {
    this.isActive = false;
  }
}

/** Calls that are due after a time. They run on the engine's frames, in the order in which they were made. */
class Timers {
  private list: Timer[] = [];

  /** Once, after so many seconds; 0 is the next frame. */
  after(seconds: number, callback: () => void, target?: unknown): Timer {
    return this.add(new Timer(callback, seconds, undefined, target));
  }

  every(seconds: number, callback: () => void, target?: unknown): Timer {
    return this.add(new Timer(callback, seconds, seconds, target));
  }

  /** @internal */
  step(seconds: number): void {
    const due = this.list;
    this.list = [];
    const kept: Timer[] = [];
    for (const timer of due) {
      if (!timer.isActive) continue;
      timer.remaining -= seconds;
      if (timer.remaining > 1e-9) {
        kept.push(timer);
        continue;
      }
      if (timer.interval === undefined) timer.isActive = false;
      else timer.remaining = Math.max(timer.remaining + timer.interval, 0);
      try {
        timer.callback.call(timer.target);
      } catch (error) {
        reportError(error, 'timer');
      }
      if (timer.isActive) kept.push(timer);
    }
    // Timers made by the callbacks wait for the next frame, behind the older ones.
    this.list = kept.concat(this.list);
  }

  clear(): void {
    for (const timer of this.list) timer.cancel();
    this.list = [];
  }

  private add(timer: Timer): Timer {
    this.list.push(timer);
    return timer;
  }
}

export const timers = new Timers();

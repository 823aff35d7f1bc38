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
    /** The object whose call it is, for `cancelAllOf`. */
    readonly target: unknown,
  ) {}

  cancel(): void {
    this.isActive = false;
  }
}

/** Calls that are due after a time, in the order in which they were made. The owner of the list calls `step`. */
export class Timers {
  private list: Timer[] = [];

  /** Once, after so many seconds; 0 is the next frame. */
  after(seconds: number, callback: () => void, target?: unknown): Timer {
    return this.add(new Timer(callback, seconds, undefined, target));
  }

  every(seconds: number, callback: () => void, target?: unknown): Timer {
    return this.add(new Timer(callback, seconds, seconds, target));
  }

  /** Cancels all timers of a target, or only those with this callback. */
  cancelAllOf(target: unknown, callback?: () => void): void {
    for (const timer of this.list) {
      if (timer.target === target && (!callback || timer.callback === callback)) timer.cancel();
    }
  }

  /** Lets time pass. */
  step(seconds: number): void {
    // Timers made by the callbacks wait for the next frame, behind the older ones.
    const count = this.list.length;
    for (let index = 0; index < count; index++) {
      const timer = this.list[index];
      if (!timer.isActive) continue;
      timer.remaining -= seconds;
      if (timer.remaining > 1e-9) continue;
      if (timer.interval === undefined) timer.isActive = false;
      else timer.remaining = Math.max(timer.remaining + timer.interval, 0);
      try {
        timer.callback.call(timer.target);
      } catch (error) {
        reportError(error, 'timer');
      }
    }
    if (this.list.some((timer) => !timer.isActive)) this.list = this.list.filter((timer) => timer.isActive);
  }

  clear(): void {
    for (const timer of this.list) timer.cancel();
  }

  private add(timer: Timer): Timer {
    this.list.push(timer);
    return timer;
  }
}

/** Timers in the page's own time, which no pace slows down or stops. */
export const timers = new Timers();

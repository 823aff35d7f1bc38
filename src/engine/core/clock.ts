/** The one clock of the game. Use it instead of `Date`, so that a test can set the time. */
class Clock {
  private source = () => Date.now();

  /** Milliseconds since the epoch. */
  now(): number {
    return this.source();
  }

  /** The present moment as a calendar date of the device. */
  date(): Date {
    return new Date(this.source());
  }

  /** Puts another source in place of the device's clock; without one the device's clock comes back. */
  replace(source?: () => number): void {
    this.source = source ?? (() => Date.now());
  }
}

export const clock = new Clock();

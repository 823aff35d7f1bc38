import { timers } from '@engine';

/** A piece of asynchronous work. It gets the result of the step before it. */
export type Step = (previous?: unknown) => Promise<unknown>;

export class PromiseUtils {
  /** Makes up to so many attempts, with a pause in milliseconds between them; the last failure is the result. */
  static async Retry<T>(attempt: () => Promise<T>, attempts: number, pause: number): Promise<T> {
    for (let left = attempts - 1; ; left--) {
      try {
        return await attempt();
      } catch (reason) {
        if (left <= 0) throw reason;
        await new Promise<void>((goOn) => void timers.after(pause / 1000, goOn));
      }
    }
  }

  /** Fails when the promise has not settled within so many seconds. */
  static Within<T>(seconds: number, pending: Promise<T>): Promise<T> {
    return new Promise((done, fail) => {
      const limit = timers.after(seconds, () => fail(new Error(`nothing came within ${seconds} seconds`)));
      pending.then(done, fail).finally(() => limit.cancel());
    });
  }

  /** All results in their order, or the first failure. */
  static PromiseAll<T>(pending: readonly Promise<T>[]): Promise<T[]> {
    return Promise.all(pending);
  }
}

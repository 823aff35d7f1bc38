import { askToRetry } from './askToRetry';
import type { Step } from './PromiseUtils';

/**
 * Runs steps one after another; each gets the result of the one before. A step that fails halts the queue until it is
 * tried again.
 */
export class PromiseQueue {
  /** Called when all steps are done, with the result of the last one. */
  FinishCb: ((value?: unknown) => void) | undefined;
  FailCb: ((reason: unknown) => void) | undefined;

  private readonly waiting: Step[] = [];
  private running = 0;
  private readonly failed: Step[] = [];
  private finished = false;
  private readonly concurrency: number;

  /** `concurrency` is how many steps may run at once: one, unless told otherwise. */
  constructor(options: { concurrency?: number } = {}) {
    this.concurrency = options.concurrency || 1;
  }

  get IsFailed(): boolean {
    return this.failed.length > 0;
  }

  get IsFinished(): boolean {
    return this.finished;
  }

  /** How many steps have not begun. */
  get TaskNum(): number {
    return this.waiting.length;
  }

  /** When nothing runs the step begins at once. */
  Add(step: Step): void {
    this.finished = false;
    this.waiting.push(step);
    this.startNext();
  }

  /** As `Add`, but before all others that wait. */
  Unshift(step: Step): void {
    this.finished = false;
    this.waiting.unshift(step);
    this.startNext();
  }

  /** Tries what failed again and goes on from there. */
  Retry(): void {
    if (!this.finished && !this.running && !this.IsFailed) {
      console.error('PromiseQueue retry failed currentFn is null');
    }
    for (const step of this.failed.splice(0)) this.run(step);
  }

  /** The same after the player has agreed. */
  async RetryLoadingOnFailed(): Promise<void> {
    await askToRetry();
    this.Retry();
  }

  /** Ends the queue and drops the steps that still wait. */
  Finish(): void {
    this.waiting.length = 0;
    this.failed.length = 0;
    this.complete();
  }

  private startNext(previous?: unknown): void {
    // A failed step keeps its place, so that none of the later ones runs before it.
    if (this.running + this.failed.length >= this.concurrency) return;
    const step = this.waiting.shift();
    if (step) this.run(step, previous);
    else if (!this.running && !this.finished) this.complete(previous);
  }

  private async run(step: Step, previous?: unknown): Promise<void> {
    this.running++;
    let value: unknown;
    try {
      value = await step(previous);
    } catch (reason) {
      this.running--;
      this.failed.push(step);
      this.FailCb?.(reason);
      return;
    }
    this.running--;
    this.startNext(value);
  }

  private complete(value?: unknown): void {
    this.finished = true;
    this.FinishCb?.(value);
  }
}

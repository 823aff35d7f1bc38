import { askToRetry } from './askToRetry';
import type { Step } from './PromiseUtils';

/** Runs a fixed list of steps, counts those that are done, and resumes at the one that failed. */
export class PromiseTaskRunner {
  FinishCb: ((value?: unknown) => void) | undefined;
  FailCb: ((reason: unknown) => void) | undefined;
  IsLoadFailed = false;

  private readonly steps: Step[] = [];
  private done = 0;
  private most = 0;
  private started = false;

  /** How many steps are done. */
  get LoadCnts(): number {
    return this.done;
  }

  /** The number of steps when the last one was added. */
  get MaxCnts(): number {
    return this.most;
  }

  get IsLoaded(): boolean {
    return this.started && this.done >= this.most;
  }

  /** Adds a step; only before `Start`. */
  Push(step: Step): void {
    this.most = this.steps.push(step);
  }

  /** As `Push`, but before all others. */
  Unshift(step: Step): void {
    this.most = this.steps.unshift(step);
  }

  /** Removes the first step, which still counts as one of `MaxCnts`. */
  PopTask(): Step | undefined {
    return this.steps.shift();
  }

  GetTaskNum(): number {
    return this.steps.length;
  }

  async Start(): Promise<void> {
    this.started = true;
    let value: unknown;
    try {
      while (this.done < this.steps.length) {
        value = await this.steps[this.done](value);
        this.done++;
      }
    } catch (reason) {
      console.log('PromiseTaskRunner task sequence catch reason:', reason);
      this.IsLoadFailed = true;
      this.FailCb?.(reason);
      return;
    }
    this.IsLoadFailed = false;
    this.FinishCb?.(value);
  }

  /** Goes on with the step that failed. */
  RetryFromFailedTask(): void {
    this.IsLoadFailed = false;
    void this.Start();
  }

  /** The same after the player has agreed. */
  async RetryLoadingOnFailed(): Promise<void> {
    this.IsLoadFailed = false;
    await askToRetry();
    this.RetryFromFailedTask();
  }
}

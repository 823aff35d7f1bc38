/** The share of what is missing that a bar makes up for in a second. */
const PACE = 6;
/** Steps smaller than this can't be seen. */
const LEAST_STEP = 0.002;

/** Smooths a progress that comes in jumps. Both go from 0 to 1. */
export class ProgressSmoother {
  private target = 0;
  private smooth = 0;

  get TargetProgress(): number {
    return this.target;
  }

  get SmoothProgress(): number {
    return this.smooth;
  }

  UpdateTargetProgress(progress: number): void {
    this.target = Math.min(Math.max(progress, 0), 1);
  }

  /** Lets a frame pass; true when the smooth progress has moved. */
  UpdateSmoothProgress(seconds: number): boolean {
    const missing = this.target - this.smooth;
    if (missing === 0) return false;
    const step = Math.max(missing * Math.min(seconds * PACE, 1), LEAST_STEP);
    this.smooth = step >= missing ? this.target : this.smooth + step;
    return true;
  }
}

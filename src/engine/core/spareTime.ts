import { guard } from './report';

/** A frame that comes later than this after the one before it has nothing left over, in milliseconds. */
const LATE = 20;
/** So many late frames in a row, and one task is done all the same: a slow device gets on as well. */
const MOST_LATE = 3;

/** Small tasks that may wait: done in order, in what a frame leaves over. */
class SpareTime {
  private tasks: (() => void)[] = [];
  private lastStep = 0;
  private lateFrames = 0;
  /** How long a frame may work on them, in milliseconds. */
  budget = 3;

  push(task: () => void): void {
    this.tasks.push(task);
  }

  get length(): number {
    return this.tasks.length;
  }

  /** Drops what is still waiting. */
  clear(): void {
    this.tasks = [];
  }

  /** @internal */
  step(): void {
    const now = performance.now();
    const isLate = now - this.lastStep > LATE;
    this.lastStep = now;
    if (!this.tasks.length) return;
    this.lateFrames = isLate && this.lateFrames < MOST_LATE ? this.lateFrames + 1 : 0;
    if (!this.lateFrames) this.work(this.budget);
  }

  /** Does as many as it can in so many milliseconds, whatever else the frame has to do: for when somebody waits for them. */
  work(milliseconds: number): void {
    const end = performance.now() + milliseconds;
    while (this.tasks.length) {
      guard('spare-time task', this.tasks.shift()!);
      if (performance.now() >= end) return;
    }
  }
}

export const spareTime = new SpareTime();

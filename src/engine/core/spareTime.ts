import { guard } from './report';

/** Milliseconds between two frames above which no time is left for tasks. */
const LATE = 20;
/** After so many late frames in a row one task is done all the same, so that slow devices get on as well. */
const MOST_LATE = 3;
/** Milliseconds of each frame for tasks that the player waits for: behind a curtain a stutter isn't seen. */
const HURRY = 12;

/** A queue of small tasks that may wait. Each frame does some of them in the time that it has left. */
class SpareTime {
  private tasks: (() => void)[] = [];
  private lastStep = 0;
  private lateFrames = 0;
  /** Milliseconds that a frame may spend on tasks. */
  budget = 3;
  /** The time in milliseconds; tests have one that stands still. */
  now = (): number => performance.now();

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
    const now = this.now();
    const isLate = now - this.lastStep > LATE;
    this.lastStep = now;
    if (!this.tasks.length) return;
    this.lateFrames = isLate && this.lateFrames < MOST_LATE ? this.lateFrames + 1 : 0;
    if (!this.lateFrames) this.work(this.budget);
  }

  /** To be called in each frame while the player waits for the tasks, whatever else the frame has to do. */
  hurry(): void {
    this.work(HURRY);
  }

  private work(milliseconds: number): void {
    const end = this.now() + milliseconds;
    while (this.tasks.length) {
      guard('spare-time task', this.tasks.shift()!);
      if (this.now() >= end) return;
    }
  }
}

export const spareTime = new SpareTime();

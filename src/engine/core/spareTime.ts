import { guard } from './report';

/** Small tasks that may wait: done in order, in what a frame leaves over. */
class SpareTime {
  private tasks: (() => void)[] = [];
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

  /** @internal At least one task a frame, so that a slow device gets on as well. */
  step(): void {
    if (!this.tasks.length) return;
    const end = performance.now() + this.budget;
    do {
      const task = this.tasks.shift()!;
      guard('spare-time task', task);
    } while (this.tasks.length && performance.now() < end);
  }
}

export const spareTime = new SpareTime();

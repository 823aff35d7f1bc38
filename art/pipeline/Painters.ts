/*
 * Turns drawings into pictures on several threads at once. `paint` queues a job, and `handOut`
 * gives jobs, oldest first, to idle threads or to newly started ones. A job stays in `running`
 * under its id until the reply with that id settles its promise. Replies and errors both call
 * `handOut` again, which keeps the queue moving.
 */
import { availableParallelism } from 'node:os';
import type { Worker } from 'node:worker_threads';
import { letteringFonts } from './lettering';
import type { Painting, PaintOrder, PaintReply } from './painter';
import type { Drawing } from './source';
import { startThread } from './thread';

interface Job {
  order: PaintOrder;
  finish: (painting: Painting) => void;
  fail: (error: Error) => void;
}

/** A few painters that share the drawings among them. They are hired when the first drawing comes. */
export class Painters {
  private readonly waiting: Job[] = [];
  private readonly running = new Map<number, { job: Job; worker: Worker }>();
  private readonly workers: Worker[] = [];
  private readonly idle: Worker[] = [];
  private lastId = 0;

  /**
   * Two processors stay free where possible: 4 give 2 painters, 16 give 6, and 1 or 2 still give
   * one.
   */
  constructor(private readonly count = Math.max(1, Math.min(6, availableParallelism() - 2))) {}

  paint(drawing: Drawing, resolution: number, trim: boolean): Promise<Painting> {
    const { svg, width, height } = drawing;
    return new Promise((finish, fail) => {
      const fontFiles = svg.includes('<text') ? letteringFonts : [];
      const order = { id: ++this.lastId, svg, width, height, resolution, trim, fontFiles };
      this.waiting.push({ order, finish, fail });
      this.handOut();
    });
  }

  /**
   * Call this once the paintings have arrived: a terminated thread sends no reply, so a job still
   * running would stay unsettled.
   */
  async dismiss(): Promise<void> {
    await Promise.all(this.workers.map((worker) => worker.terminate()));
    this.workers.length = 0;
    this.idle.length = 0;
  }

  private handOut(): void {
    while (this.waiting.length > 0) {
      const worker = this.idle.pop() ?? this.hire();
      // The job is still in `waiting` here, so it is not lost when all painters are busy.
      if (!worker) return;
      const job = this.waiting.shift()!;
      this.running.set(job.order.id, { job, worker });
      worker.postMessage(job.order);
    }
  }

  private hire(): Worker | null {
    if (this.workers.length >= this.count) return null;
    const worker = startThread(new URL('./painter.ts', import.meta.url));
    worker.on('message', (reply: PaintReply) => {
      const { job } = this.running.get(reply.id)!;
      this.running.delete(reply.id);
      this.idle.push(worker);
      if ('error' in reply) job.fail(new Error(reply.error));
      else job.finish(reply.painting);
      this.handOut();
    });
    worker.on('error', (error) => {
      const index = this.workers.indexOf(worker);
      // Leaving the list makes room under `count`, so that `hire` can start a replacement.
      if (index >= 0) this.workers.splice(index, 1);
      for (const [id, task] of this.running) {
        if (task.worker !== worker) continue;
        this.running.delete(id);
        task.job.fail(error instanceof Error ? error : new Error(String(error)));
      }
      this.handOut();
    });
    this.workers.push(worker);
    return worker;
  }
}

import { parentPort, type Worker } from 'node:worker_threads';
import { startThread } from './thread';

type Reply<Result> = { result: Result } | { error: string };

interface Job<Order, Result> {
  order: Order;
  finish: (result: Result) => void;
  fail: (error: Error) => void;
}

/**
 * A pool of threads for one kind of work. They are started when there is something to do; idle ones don't keep the
 * program alive.
 */
export class Crew<Order, Result> {
  private readonly waiting: Job<Order, Result>[] = [];
  private readonly idle: Worker[] = [];
  private hired = 0;

  /** `module` has to call `serve`. */
  constructor(
    private readonly module: URL,
    private readonly most: number,
  ) {}

  do(order: Order): Promise<Result> {
    return new Promise((finish, fail) => {
      this.waiting.push({ order, finish, fail });
      const worker = this.idle.pop() ?? (this.hired < this.most ? this.hire() : undefined);
      if (worker) this.next(worker);
    });
  }

  private hire(): Worker {
    this.hired++;
    return startThread(this.module);
  }

  private next(worker: Worker): void {
    const job = this.waiting.shift();
    if (!job) {
      worker.unref();
      this.idle.push(worker);
      return;
    }
    worker.ref();
    worker.removeAllListeners();
    worker.once('message', (reply: Reply<Result>) => {
      if ('error' in reply) job.fail(new Error(reply.error));
      else job.finish(reply.result);
      this.next(worker);
    });
    // A thread that threw an error has ended, so a new one takes its place.
    worker.once('error', (error) => {
      this.hired--;
      job.fail(error instanceof Error ? error : new Error(String(error)));
      if (this.waiting.length > 0) this.next(this.hire());
    });
    worker.postMessage(job.order);
  }
}

/** Runs in a thread of a crew and does its orders. `handOver` names memory that is moved instead of copied. */
export function serve<Order, Result>(
  work: (order: Order) => Result | Promise<Result>,
  handOver: (result: Result) => ArrayBuffer[] = () => [],
): void {
  parentPort?.on('message', async (order: Order) => {
    try {
      const result = await work(order);
      parentPort?.postMessage({ result }, handOver(result));
    } catch (error) {
      parentPort?.postMessage({ error: error instanceof Error ? error.message : String(error) });
    }
  });
}

import { startThread } from '@art/pipeline/thread';

type Reply = { file: Uint8Array } | { error: string };
interface Order {
  name: string;
  done: (file: Uint8Array) => void;
  fail: (error: Error) => void;
}

/** A pool of threads that render sounds. A thread ends when nothing is left to do. */
export class Players {
  private readonly waiting: Order[] = [];
  private players = 0;

  constructor(private readonly most: number) {}

  render(name: string): Promise<Uint8Array> {
    return new Promise((done, fail) => {
      this.waiting.push({ name, done, fail });
      if (this.players < this.most) this.hire();
    });
  }

  private hire(): void {
    this.players++;
    const worker = startThread(new URL('./worker.ts', import.meta.url));
    let order: Order | undefined;
    const next = () => {
      order = this.waiting.shift();
      if (order) worker.postMessage(order.name);
      else void worker.terminate();
    };
    worker.on('message', (reply: Reply) => {
      if ('file' in reply) order?.done(reply.file);
      else order?.fail(new Error(reply.error));
      next();
    });
    worker.on('error', (error) => order?.fail(error as Error));
    worker.on('exit', () => this.players--);
    next();
  }
}

import { startThread } from '../pipeline/thread';

type Files = Record<string, Uint8Array>;
interface Order {
  what: number | 'vista';
  done: (files: Files) => void;
  fail: (error: Error) => void;
}

/** Has towns painted on a few threads at a time; a thread leaves when no town is left. */
export class TownPainters {
  private readonly waiting: Order[] = [];
  private painters = 0;

  constructor(private readonly most: number) {}

  /** A town by its number, or the view over the valley. */
  paint(what: number | 'vista'): Promise<Files> {
    return new Promise((done, fail) => {
      this.waiting.push({ what, done, fail });
      if (this.painters < this.most) this.hire();
    });
  }

  private hire(): void {
    this.painters++;
    const thread = startThread(new URL('./townThread.ts', import.meta.url));
    let order: Order | undefined;
    const next = () => {
      order = this.waiting.shift();
      if (order) thread.postMessage(order.what);
      else void thread.terminate();
    };
    thread.on('message', (reply: { files: Files } | { error: string }) => {
      if ('files' in reply) order?.done(reply.files);
      else order?.fail(new Error(reply.error));
      next();
    });
    thread.on('error', (error) => order?.fail(error instanceof Error ? error : new Error(String(error))));
    thread.on('exit', () => this.painters--);
    next();
  }
}

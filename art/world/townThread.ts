import { parentPort } from 'node:worker_threads';
import { cutTown, paintTown } from './paintTown';
import { planOf } from './towns';

/** Paints whole towns on a thread of its own. */
parentPort?.on('message', async (town: number) => {
  try {
    parentPort?.postMessage({ files: await cutTown(paintTown(planOf(town))) });
  } catch (error) {
    parentPort?.postMessage({ error: error instanceof Error ? (error.stack ?? error.message) : String(error) });
  }
});

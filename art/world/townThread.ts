import { parentPort } from 'node:worker_threads';
import { drawTown } from './drawTown';
import { cutTown, paintTown } from './paintTown';
import { planOf } from './towns';
import { drawVista, paintVista } from './vista';

/** Paints whole towns, and the view behind the title, on a thread of its own. */
parentPort?.on('message', async (order: number | 'vista') => {
  try {
    parentPort?.postMessage({
      files: order === 'vista' ? await paintVista(drawVista()) : await cutTown(paintTown(drawTown(planOf(order)))),
    });
  } catch (error) {
    parentPort?.postMessage({ error: error instanceof Error ? (error.stack ?? error.message) : String(error) });
  }
});

import { parentPort } from 'node:worker_threads';
import { makeFile } from './render';

/** Renders on a thread of its own: a piece of music takes seconds. */
parentPort?.on('message', async (name: string) => {
  try {
    parentPort?.postMessage({ file: await makeFile(name) });
  } catch (error) {
    parentPort?.postMessage({ error: String(error) });
  }
});

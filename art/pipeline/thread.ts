import { Worker } from 'node:worker_threads';

/** Runs a TypeScript module on a thread of its own. Threads don't inherit the loader that the build runs under. */
export function startThread(module: URL): Worker {
  const start = `import('tsx/esm/api').then(({ register }) => { register(); return import(${JSON.stringify(module.href)}); });`;
  return new Worker(start, { eval: true });
}

import { forever, type Node, run, scaleTo, wait } from '@engine';

/** Lets a red point beat three times, rest a second, and again; one that beats already begins anew. */
export function pulse(redPoint: Node): void {
  redPoint.stopActions();
  redPoint.scale = 1;
  const beat = [scaleTo(0.3, 1), scaleTo(0.3, 0.8)];
  run(redPoint, forever(...beat, ...beat, ...beat, wait(1)));
}

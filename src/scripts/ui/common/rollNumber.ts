import { cubicOut, type Label, run, tween } from '@engine';

/** Lets a figure run from what it was to what it is now. */
export function rollNumber(label: Label, from: number, to: number, write: (value: number) => string): void {
  label.node.stopActions();
  const show = (progress: number) => {
    label.text = write(from + (to - from) * progress);
  };
  run(label.node, tween(0.35, show, cubicOut));
}

/**
 * Receives the errors of components, listeners and callbacks: they are reported and the game goes on, as no single
 * screen may stop the frame loop.
 */
export type ErrorListener = (error: unknown, where: string) => void;

let listener: ErrorListener | undefined;

/** Watches what goes wrong, for tests and for reports. */
export function onError(callback: ErrorListener | undefined): void {
  listener = callback;
}

export function reportError(error: unknown, where: string): void {
  console.error(`${where}:`, error);
  listener?.(error, where);
}

/** Calls a function of the game. An error that it throws is reported, and the result is `undefined`. */
export function guard<T>(where: string, callback: () => T): T | undefined {
  try {
    return callback();
  } catch (error) {
    reportError(error, where);
    return undefined;
  }
}

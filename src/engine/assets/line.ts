import { download } from './download';
import { newerRelease, noteServerPage } from './release';

/** Milliseconds between two checks whether the line is back. */
export const watch = { pause: 5000 };

/**
 * Asks the server. Without a page there is no line to break. The browser keeps the answer, so that the page that
 * is opened next is of the server's release.
 */
const askServer = async (): Promise<boolean> =>
  typeof location === 'undefined' ||
  download(location.href, undefined, { cache: 'reload' })
    .then((page) => page.text())
    .then(noteServerPage)
    .then(
      () => true,
      () => false,
    );

let question: Promise<boolean> | undefined;

/** Whether the server answers. Calls at the same time share one request. */
export function hasLine(): Promise<boolean> {
  question ??= askServer().finally(() => {
    question = undefined;
  });
  return question;
}

let returning: Promise<void> | undefined;
let lookNow = () => {};

/** Resolves when the server answers again, at the earliest after a moment. All callers share the same requests. */
export function lineIsBack(): Promise<void> {
  returning ??= waitForLine().finally(() => {
    returning = undefined;
  });
  return returning;
}

/** To be called when the line may be back: `lineIsBack` then checks at once. */
export const noteLine = (): void => lookNow();

if (typeof document !== 'undefined') addEventListener('online', noteLine);

async function waitForLine(): Promise<void> {
  do {
    await new Promise<void>((done) => {
      lookNow = done;
      setTimeout(done, watch.pause);
    });
  } while (!(await hasLine()));
}

/** Files and code that this page could not load, each with whether the server answered. */
const missing = new Map<unknown, boolean>();

/** Notes that a file or code did not load after all attempts: the line may be broken, or the page too old. */
export async function noteFailure(wanted: unknown): Promise<void> {
  missing.set(wanted, false);
  const isAnswered = await hasLine();
  if (missing.has(wanted)) missing.set(wanted, isAnswered);
}

export const noteSuccess = (wanted: unknown): void => void missing.delete(wanted);

/**
 * Whether the server answers and does not hand over what this page was made for: a newer release has taken its place,
 * or the browser remembers a failure as long as the page is open. Only a new page helps.
 */
export const isPageOld = (): boolean =>
  (missing.size > 0 && newerRelease() !== null) || [...missing.values()].includes(true);

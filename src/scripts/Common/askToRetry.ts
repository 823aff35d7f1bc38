import { hasLine, isPageOld } from '@engine';
import { t } from './i18n';
import { askToLoadAgain, loadFailure, timesAsked } from './loadFailure';

/** The question that the player has not answered yet. */
let question: Promise<void> | undefined;

/**
 * Tells the player that something did not load, and comes back when he wants to try again. Whatever else fails meanwhile
 * waits for the same answer.
 */
export function askToRetry(): Promise<void> {
  question ??= ask().finally(() => {
    question = undefined;
  });
  return question;
}

/** Something did not load and is asked for again by itself. What only a new page can bring is worth a question. */
export async function askForNewPage(): Promise<void> {
  if (question) return question;
  const before = timesAsked;
  // Whoever asks meanwhile asks for this as well.
  if ((await hasLine()) && isPageOld() && timesAsked === before) await askToRetry();
}

function ask(): Promise<void> {
  const { title, text, confirm } = loadFailure();
  const say = (key: string, own: string) => (t(key) === key ? own : t(key));
  return askToLoadAgain({
    title: say('loading.assetDownloadFailed', title),
    text: say('loading.retryDownloadAssetOrNot', text),
    confirm: say('loading.retry', confirm),
  });
}

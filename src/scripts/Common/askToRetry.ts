import { hasLine, isPageOld, system } from '@engine';
import { t } from './i18n';
import { askToLoadAgain, loadFailure, timesAsked } from './loadFailure';

/** The question that the player has not answered yet. */
let question: Promise<void> | undefined;

/**
 * Tells the player that something did not load, and resolves when it is worth another try. All failures meanwhile share
 * the same question.
 */
export function askToRetry(): Promise<void> {
  question ??= ask().finally(() => {
    question = undefined;
  });
  return question;
}

/**
 * For loads that are repeated without a question. Asks the player only when nothing but a new page can help, and he has
 * nothing to lose by it.
 */
export async function askForNewPage(): Promise<void> {
  if (question) return question;
  const before = timesAsked;
  // A question that was asked meanwhile covers this failure as well.
  if ((await hasLine()) && isPageOld() && !system.isBusy() && timesAsked === before) await askToRetry();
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

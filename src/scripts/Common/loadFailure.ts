import type { LanguageCode } from '@content/texts';
import { clock, lineIsBack, type Question, system } from '@engine';
import { languageOfPlayer, tongueOf } from './languages';

/** How the player is told that something did not load, before any text table is there: title, question and button. */
const FAILURES: Record<LanguageCode, [title: string, text: string, confirm: string]> = {
  zh: ['资源加载失败', '是否重新加载该资源？', '重新加载'],
  ft: ['資源載入失敗', '是否重新載入該資源？', '重新載入'],
  en: ['Failed to load resources', 'Load this resource again?', 'Try again'],
  jp: ['読み込めませんでした', 'もう一度読み込みますか？', 'もう一度'],
  kr: ['불러오지 못했어요', '다시 불러올까요?', '다시 시도'],
};

export function loadFailure(): Required<Question> {
  const [title, text, confirm] = FAILURES[tongueOf(languageOfPlayer()).code];
  return { title, text, confirm };
}

/** The most checks of the line between two attempts. Each failure in a row doubles their number. */
const RAREST = 16;
/** Milliseconds without a failure after which the next one counts as the first again. */
const CALM = 300_000;
let looks = 1;
let lastFailure = 0;

/** Resolves when the line is back and it is worth another try. */
async function worthAnotherTry(): Promise<void> {
  if (clock.now() - lastFailure > CALM) looks = 1;
  lastFailure = clock.now();
  const wait = looks;
  looks = Math.min(looks * 2, RAREST);
  for (let look = 0; look < wait; look++) await lineIsBack();
}

/** How many times the player was asked. */
export let timesAsked = 0;

/**
 * Tells the player that something did not load, and resolves when he wants to try again or the line is back. A page of
 * an older release is renewed without a question.
 */
export async function askToLoadAgain(question: Question = loadFailure()): Promise<void> {
  timesAsked++;
  await system.services.renew(false);
  let isAsked = true;
  const answer = worthAnotherTry().then(() => {
    isAsked = false;
  });
  await system.services.ask(question, answer);
  await system.services.renew(isAsked);
}

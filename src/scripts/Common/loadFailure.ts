import { type Question, system } from '@engine';

/** How the player is told that something did not load, before any text table is there. */
export const loadFailure = (): Required<Question> =>
  system.language === 'zh'
    ? { title: '资源加载失败', text: '是否重新加载该资源？', confirm: '重新加载' }
    : { title: 'Failed to load resources', text: 'Whether load this resource again?', confirm: 'Try again' };

/** Tells him, and comes back when he wants to try again. A page of an older release is renewed without a question. */
export async function askToLoadAgain(question: Question = loadFailure()): Promise<void> {
  await system.services.renew(false);
  await system.services.ask(question);
  await system.services.renew(true);
}

import { breakPhrasesWith, fetchCode } from '@engine';

const load = () => import('./japanesePhrases');

/**
 * Japanese has no blanks between words, and no line should break within a phrase. Only players who read it fetch the
 * library that knows them; without it the engine's own rules serve.
 */
export async function learnPhrases(): Promise<void> {
  try {
    breakPhrasesWith((await fetchCode(load)).phrasesOf);
  } catch (error) {
    console.error('>>>load phrases error', error);
  }
}

import { breakPhrasesWith, fetchCode } from '@engine';

const load = () => import('@engine/text/japanesePhrases');

/**
 * Loads the library for Japanese phrases, within which no line should break. Only players who read Japanese need it;
 * without it the engine's own rules serve.
 */
export async function learnPhrases(): Promise<void> {
  try {
    breakPhrasesWith((await fetchCode(load)).phrasesOf);
  } catch (error) {
    console.error('>>>load phrases error', error);
  }
}

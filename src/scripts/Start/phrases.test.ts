import { scenes } from '@content/story';
import { LANGUAGE_CODES, textTable } from '@content/texts';
import { breakPhrasesWith } from '@engine';
import { phrasesOf } from '@engine/text/japanesePhrases';
import { breakable } from '@engine/text/layout';
import { afterEach, expect, it } from 'vitest';

afterEach(() => breakPhrasesWith());

const texts = [
  ...Object.values(textTable('jp')).flatMap((table) => Object.values(table)),
  ...scenes.flatMap(({ lines }) => lines.map(({ text }) => text[LANGUAGE_CODES.indexOf('jp')])),
].flatMap((text) => text.replace(/<[^>]*>/g, '').split('\n'));

it.each([
  ['by the rules of the engine', undefined],
  ['by what the library has learnt', phrasesOf],
])('no Japanese line ends in a polite beginning or holds only dots, %s', (_, cutter) => {
  breakPhrasesWith(cutter);
  const faults = texts.flatMap((text) => {
    const parts = breakable(text);
    return parts.length > 1 && parts.some((part) => /(^|[^ぁ-ゖ])[おご]$|^[…「（]+$/.test(part))
      ? [parts.join('|')]
      : [];
  });
  expect(faults).toEqual([]);
});

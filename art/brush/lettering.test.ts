/*
 * Checks where painted names break into lines. Each case paints a name, reads the signs back out
 * of the SVG with a slash at each new line, and compares. The phrase breaker is state of the
 * layout module, so it is set before the cases and reset after them.
 */
import { phrasesOf } from '@engine/text/japanesePhrases';
import { breakPhrasesWith } from '@engine/text/layout';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { writeName } from './lettering';

beforeAll(() => breakPhrasesWith(phrasesOf));
afterAll(() => breakPhrasesWith());

/** The signs of a painted name, line by line. */
function linesOf(drawing: string): string {
  // The letters are painted twice, as rim and as ink; the mask stands between them, so cutting
  // there counts each sign once.
  const signs = [...drawing.split('<mask')[0].matchAll(/translate\(\S+ (\S+)\)[^>]*>([^<]+)</g)];
  let height = Number(signs[0][1]);
  return signs.reduce((written, [, y, sign]) => {
    // Signs of one line tremble by at most 3% of their size either way, about 7 units between two
    // signs at size 120, far less than 40.
    const isBelow = Number(y) - height > 40;
    if (isBelow) height = Number(y);
    return written + (isBelow ? '/' : '') + sign;
  }, '');
}

it.each([
  ['jp', 'ごはんだよ', 'ごはん/だよ'],
  ['jp', '拝啓、お元気ですか', '拝啓、/お元気/ですか'],
  ['zh', '三个人都这么说', '三个人/都/这么说'],
  ['zh', '手下留情', '手下/留情'],
] as const)('writes great arts in lines that begin with a word: %s %s', (code, name, lines) => {
  expect(linesOf(writeName(name, code, () => 1))).toBe(lines);
});

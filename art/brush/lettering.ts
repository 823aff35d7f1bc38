/** The names of great arts as the brush writes them, in every language. They are pictures, not text. */
import type { LanguageCode } from '@content/texts';
import { breakable } from '@engine/text/layout';
import { INK } from '../palette';
import { freshId, tenth } from '../svg';

export const WIDTH = 330;
export const HEIGHT = 330;
const ROOM = 306;
/** Short names could be twice as large as long ones: one banner after the other would shout and whisper. */
const LARGEST = { words: 135, signs: 120 };

/** The light rim that lifts the ink off the paper of the banner. */
const RIM = '#fbf3dd';

/** The brushes that write: free fonts, each by the name that its file bears. */
export type Hand = 'Ma Shan Zheng' | 'Yuji Boku' | 'Nanum Brush Script';

interface Style {
  hand: Hand;
  lineHeight: number;
  /** What is added to strokes that would be thinner than those of the other languages. */
  weight: number;
}

const STYLES: Record<LanguageCode, Style> = {
  zh: { hand: 'Ma Shan Zheng', lineHeight: 1.02, weight: 0.015 },
  ft: { hand: 'Yuji Boku', lineHeight: 1.04, weight: 0.015 },
  jp: { hand: 'Yuji Boku', lineHeight: 1.04, weight: 0.015 },
  en: { hand: 'Nanum Brush Script', lineHeight: 0.78, weight: 0.045 },
  kr: { hand: 'Nanum Brush Script', lineHeight: 0.86, weight: 0.045 },
};

/** Signs that the hand for traditional Chinese and Japanese lacks, and the forms that a brush gives them. */
export const VARIANTS: Record<string, string> = { 黃: '黄', 擊: '撃', 說: '説', 戶: '戸', 晚: '晩', 麵: '麺' };
/** Others that are the same in simplified Chinese. */
const FROM_SIMPLIFIED = '吧趟踩';

/** How wide letters are, in parts of their size. */
export type Measure = (text: string, hand: Hand) => number;

/** Chance that always falls the same for the same name. */
function dice(text: string): () => number {
  let state = [...text].reduce((sum, character) => (sum * 31 + character.codePointAt(0)!) | 0, 7);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

const hasWords = (text: string): boolean => /[a-z\uac00-\ud7a3]/.test(text);

/** What is written in one go: a word, or a single sign where no spaces part them; brackets hold theirs together. */
const partsOf = (text: string): string[] =>
  (hasWords(text) ? text.match(/\([^)]*\)|\S+/g) : text.match(/（[^）]*）|.、?/gu)) ?? [];

/** All ways to share the parts among some lines. */
function* sharings(parts: string[], lines: number): Generator<string[][]> {
  if (lines === 1) yield [parts];
  for (let first = 1; lines > 1 && first <= parts.length - lines + 1; first++)
    for (const rest of sharings(parts.slice(first), lines - 1)) yield [parts.slice(0, first), ...rest];
}

/** A count, which is lost without what it counts. */
const COUNT = /[一二两兩三四五六七八九十个個]$/;

/** How well lines may begin at each sign of a text without blanks: best where a phrase does, badly within a word. */
function beginnings(text: string): number[] {
  const [language, withinWord] = /[\u3041-\u30ff]/.test(text) ? ['ja', 0.55] : ['zh', 0.65];
  const words = new Intl.Segmenter(language, { granularity: 'word' }).segment(text);
  const phrases = breakable(text).map((_, index, all) => all.slice(0, index).join('').length);
  return Array.from(text, (_, place) => {
    if (words.containing(place)?.index !== place || COUNT.test(text.slice(0, place))) return withinWord;
    return phrases.includes(place) ? 1 : 0.8;
  });
}

/** How well lines read. A single sign beside longer lines looks lost. */
function readsWell(lines: string[][], beginsWell: readonly number[]): number {
  let worth = 1;
  let place = 0;
  for (const line of lines) {
    const { length } = line.join('');
    worth *= (beginsWell[place] ?? 1) * (length === 1 ? 0.88 : 1);
    place += length;
  }
  return worth;
}

/** Paints a name as the inner markup of a picture of `WIDTH` by `HEIGHT`, as large as it can be beside the others. */
export function writeName(text: string, code: LanguageCode, measure: Measure): string {
  const { hand, lineHeight, weight } = STYLES[code];
  const parts = partsOf(text);
  const gap = hasWords(text) ? 0.24 : 0;
  const widthOf = (part: string) =>
    gap ? measure(part, hand) : [...part].reduce((sum, sign) => sum + (/[（）、]/.test(sign) ? 0.5 : 0.98), 0);
  const widthOfLine = (line: string[]) => line.reduce((sum, part) => sum + widthOf(part) + gap, -gap);

  const beginsWell = gap ? [] : beginnings(text);
  let best = { lines: [parts], size: 0, worth: 0 };
  for (let count = 1; count <= Math.min(4, parts.length); count++) {
    for (const lines of sharings(parts, count)) {
      const widest = Math.max(...lines.map(widthOfLine));
      const size = Math.min(ROOM / widest, ROOM / (count * lineHeight));
      const worth = size * readsWell(lines, beginsWell);
      if (worth > best.worth + 0.5) best = { lines, size, worth };
    }
  }

  const { lines } = best;
  const size = Math.min(best.size, gap ? LARGEST.words : LARGEST.signs);
  const roll = dice(text + code);
  const step = size * lineHeight;
  let letters = '';
  lines.forEach((line, row) => {
    let x = WIDTH / 2 - (widthOfLine(line) * size) / 2;
    const y = HEIGHT / 2 + step * (row - (lines.length - 1) / 2);
    for (const part of gap ? line : line.flatMap((signs) => [...signs])) {
      const width = widthOf(part) * size;
      const turn = (roll() - 0.5) * (gap ? 4 : 7);
      const place = `translate(${tenth(x + width / 2)} ${tenth(y + (roll() - 0.5) * size * 0.06)}) rotate(${tenth(turn)})`;
      const family = code === 'ft' && FROM_SIMPLIFIED.includes(part) ? STYLES.zh.hand : hand;
      letters +=
        `<text transform="${place}" y="${tenth(size * (gap ? 0.3 : 0.36))}" font-size="${tenth(size)}"` +
        ` font-family="${family}" text-anchor="middle">${(code === 'ft' && VARIANTS[part]) || part}</text>`;
      x += width + gap * size;
    }
  });
  return dryInk(letters, size * weight, Math.max(size * 0.1, 9), roll);
}

/** Ink on a light rim, with slits where the bristles part. */
function dryInk(letters: string, weight: number, rim: number, roll: () => number): string {
  let slits = '';
  for (let hair = 0; hair < 34; hair++) {
    const [x, y, length] = [roll() * WIDTH, roll() * HEIGHT, 20 + roll() * 54];
    const [rise, thickness] = [length * (0.06 + roll() * 0.2), 0.7 + roll() * 1.2];
    slits += `M${tenth(x)} ${tenth(y)}q${tenth(length / 2)} ${tenth(-rise)} ${tenth(length)} ${tenth(-rise)}`;
    slits += `q${tenth(-length / 2)} ${tenth(thickness)} ${tenth(-length)} ${tenth(rise)}Z`;
  }
  const mask = freshId('ink');
  return (
    `<g fill="${RIM}" stroke="${RIM}" stroke-width="${tenth(rim + weight)}" stroke-linejoin="round">${letters}</g>` +
    `<mask id="${mask}" maskUnits="userSpaceOnUse" x="0" y="0" width="${WIDTH}" height="${HEIGHT}">` +
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="#fff"/><path d="${slits}" fill="#000"/></mask>` +
    `<g mask="url(#${mask})" fill="${INK}" stroke="${INK}" stroke-width="${tenth(weight)}" stroke-linejoin="round">${letters}</g>`
  );
}

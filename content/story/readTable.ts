import { readFileSync } from 'node:fs';
import { LANGUAGE_CODES } from '../texts/language';
import type { Words } from '../words';

/** What a column may hold: one of these words, or a number. Where several stand in a cell, ";" is between them. */
export type Allowed = readonly string[] | 'number';

/** So many words of a column are named to whoever has missed them. */
const NAMED = 12;

/** The names of an enum, as writers use them. `None` is an empty cell. */
export const namesOf = (kinds: object): string[] =>
  Object.keys(kinds)
    .filter((name) => Number.isNaN(Number(name)))
    .map((name) => (name === 'None' ? '' : name));

/**
 * Reads one of the tables beside this file: tab-separated, with the names of its columns in the first line, so that a
 * writer can open it as a spreadsheet. A word that the game doesn't know is named with its line.
 */
export function readTable(name: string, allowed: Readonly<Record<string, Allowed>> = {}): Record<string, string>[] {
  const text = readFileSync(new URL(`./${name}.tsv`, import.meta.url), 'utf8');
  return parseTable(`${name}.tsv`, text, allowed);
}

export function parseTable(
  file: string,
  text: string,
  allowed: Readonly<Record<string, Allowed>> = {},
): Record<string, string>[] {
  const [head, ...lines] = text.split(/\r?\n/).map((line) => line.split('\t'));
  const rows: Record<string, string>[] = [];
  for (const [index, cells] of lines.entries()) {
    if (cells.length === 1 && cells[0] === '') continue;
    const place = `${file}, line ${index + 2}`;
    if (cells.length !== head.length) throw new Error(`${place}: ${cells.length} cells instead of ${head.length}`);
    const row = Object.fromEntries(head.map((column, at) => [column, cells[at]]));
    for (const [column, words] of Object.entries(allowed)) {
      const cell = row[column];
      if (cell === undefined) throw new Error(`${file} has no column ${column}`);
      if (!isKnown(cell, words)) throw new Error(`${place}, ${column}: ${complaint(cell, words)}`);
    }
    rows.push(row);
  }
  return rows;
}

const isKnown = (cell: string, words: Allowed): boolean =>
  words === 'number'
    ? cell.split(';').every((entry) => !Number.isNaN(Number(entry)))
    : words.includes(cell) || (cell !== '' && cell.split(';').every((entry) => words.includes(entry)));

function complaint(cell: string, words: Allowed): string {
  if (words === 'number') return `"${cell}" is not a number`;
  const near = words.filter((word) => isSlip(cell, word));
  const meant = near.length > 0 ? near : words;
  const named = meant.slice(0, NAMED).map((word) => (word === '' ? 'an empty cell' : word));
  const more = meant.length > NAMED ? ` and ${meant.length - NAMED} more` : '';
  return `"${cell}" means nothing to the game; it knows ${named.join(', ')}${more}`;
}

/** Whether two words differ as much as a hurried finger makes them. */
function isSlip(one: string, other: string): boolean {
  if (one.toLowerCase() === other.toLowerCase()) return true;
  const [short, long] = one.length < other.length ? [one, other] : [other, one];
  if (long.length < 3 || long.length - short.length > 1) return false;
  const differs = [...long].findIndex((letter, at) => letter !== short[at]);
  const rest = long.slice(differs + 1);
  return rest === short.slice(differs) || rest === short.slice(differs + 1);
}

/** The columns `name_zh` to `name_kr` of a row, or `zh` to `kr` without a name. */
export function wordsOf(row: Record<string, string>, name = ''): Words {
  return LANGUAGE_CODES.map((language) => row[name ? `${name}_${language}` : language]) as unknown as Words;
}

export const listOf = (cell: string): string[] => cell.split(';').filter(Boolean);
export const numbersOf = (cell: string): number[] => listOf(cell).map(Number);

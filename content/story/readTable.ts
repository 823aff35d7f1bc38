import { readFileSync } from 'node:fs';
import { LANGUAGE_CODES } from '../texts/language';
import type { Words } from '../words';

type One = readonly string[] | 'number' | 'number?';

/**
 * What the cells of a column may hold: one of these words, or a number, which may be missing where it says so. An "id"
 * is a number, a "key" a word that no other line has. With `each`, several stand in a cell, and ";" is between them.
 */
export type Allowed = One | 'id' | 'key' | { each: One };

/** A complaint about an unknown word names at most so many words that are allowed. */
const NAMED = 12;

/**
 * Reads one of the tables beside this file: tab-separated, with the names of its columns in the first line, so that a
 * writer can open it as a spreadsheet. A word that the game doesn't know is named with its line.
 */
export function readTable(name: string, allowed: Readonly<Record<string, Allowed>> = {}): Record<string, string>[] {
  const text = readFileSync(new URL(`./${name}.tsv`, import.meta.url), 'utf8');
  return parseTable(`${name}.tsv`, text, allowed);
}

/** Some spreadsheets put quotation marks round a cell with a comma or with quotation marks of its own. */
const unquoted = (cell: string): string => (/^".*"$/.test(cell) ? cell.slice(1, -1).replaceAll('""', '"') : cell);

export function parseTable(
  file: string,
  text: string,
  allowed: Readonly<Record<string, Allowed>> = {},
): Record<string, string>[] {
  const [head, ...lines] = text
    .replace(/^\uFEFF/, '')
    .split(/\r?\n/)
    .map((line) => line.split('\t').map(unquoted));
  for (const column of [...Object.keys(allowed), ...head.flatMap(inEachLanguage)]) {
    if (!head.includes(column)) throw new Error(`${file} has no column ${column}`);
  }
  const rows: Record<string, string>[] = [];
  for (const [index, cells] of lines.entries()) {
    if (cells.every((cell) => cell === '')) continue;
    const place = `${file}, line ${index + 2}`;
    if (cells.length !== head.length) throw new Error(`${place}: ${cells.length} cells instead of ${head.length}`);
    const row = Object.fromEntries(head.map((column, at) => [column, cells[at]]));
    for (const [column, words] of Object.entries(allowed)) {
      const fault = faultOf(row[column], words);
      if (fault) throw new Error(`${place}, ${column}: ${fault}`);
      const isTaken = (words === 'id' || words === 'key') && rows.some((other) => other[column] === row[column]);
      if (isTaken) throw new Error(`${place}, ${column}: another line has "${row[column]}" as well`);
    }
    rows.push(row);
  }
  return rows;
}

/** The columns of a text, which exists in every language. */
const inEachLanguage = (column: string): string[] =>
  /(^|_)zh$/.test(column) ? LANGUAGE_CODES.map((language) => column.replace(/zh$/, language)) : [];

function faultOf(cell: string, allowed: Allowed): string | undefined {
  if (typeof allowed === 'object' && 'each' in allowed) {
    return cell
      .split(';')
      .map((entry) => faultOf(entry, allowed.each))
      .find(Boolean);
  }
  if (allowed === 'number?') return cell === '' ? undefined : faultOf(cell, 'number');
  if (allowed === 'key') return cell === '' ? 'an empty cell names nobody' : undefined;
  if (typeof allowed === 'string') return /^-?\d+(\.\d+)?$/.test(cell) ? undefined : `"${cell}" is not a number`;
  return allowed.includes(cell) ? undefined : complaint(cell, allowed);
}

function complaint(cell: string, words: readonly string[]): string {
  const near = words.filter((word) => isSlip(cell, word));
  const meant = near.length > 0 ? near : words;
  const named = meant.slice(0, NAMED).map((word) => (word === '' ? 'an empty cell' : word));
  const more = meant.length > NAMED ? ` and ${meant.length - NAMED} more` : '';
  return `"${cell}" means nothing to the game; it knows ${named.join(', ')}${more}`;
}

/** Whether two words differ only by a typing mistake. */
function isSlip(one: string, other: string): boolean {
  if (one.toLowerCase() === other.toLowerCase()) return true;
  const [short, long] = one.length < other.length ? [one, other] : [other, one];
  if (long.length < 3 || long.length - short.length > 1) return false;
  const differs = [...long].findIndex((letter, at) => letter !== short[at]);
  const rest = long.slice(differs + 1);
  const isSwapped = long[differs] === short[differs + 1] && long[differs + 1] === short[differs];
  return (
    rest === short.slice(differs) ||
    rest === short.slice(differs + 1) ||
    (isSwapped && long.slice(differs + 2) === short.slice(differs + 2))
  );
}

/** The columns `name_zh` to `name_kr` of a row, or `zh` to `kr` without a name. */
export function wordsOf(row: Record<string, string>, name = ''): Words {
  return LANGUAGE_CODES.map((language) => row[name ? `${name}_${language}` : language]) as unknown as Words;
}

export const listOf = (cell: string): string[] => cell.split(';').filter(Boolean);
export const numbersOf = (cell: string): number[] => listOf(cell).map(Number);

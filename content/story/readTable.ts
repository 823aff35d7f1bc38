import { readFileSync } from 'node:fs';
import { LANGUAGE_CODES } from '../texts/language';
import type { Words } from '../words';

/**
 * Reads one of the tables beside this file: tab-separated, with the names of its columns in the first line, so that a
 * writer can open it as a spreadsheet.
 */
export function readTable<Column extends string>(name: string): Record<Column, string>[] {
  const text = readFileSync(new URL(`./${name}.tsv`, import.meta.url), 'utf8');
  const [head, ...rows] = text
    .split(/\r?\n/)
    .filter((line) => line !== '')
    .map((line) => line.split('\t'));
  return rows.map((cells, index) => {
    if (cells.length !== head.length) {
      throw new Error(`${name}.tsv, line ${index + 2}: ${cells.length} cells instead of ${head.length}`);
    }
    return Object.fromEntries(head.map((column, at) => [column, cells[at]])) as Record<Column, string>;
  });
}

/** The columns `name_zh` to `name_kr` of a row, or `zh` to `kr` without a name. */
export function wordsOf(row: Record<string, string>, name = ''): Words {
  return LANGUAGE_CODES.map((language) => row[name ? `${name}_${language}` : language]) as unknown as Words;
}

export const listOf = (cell: string): string[] => cell.split(';').filter(Boolean);
export const numbersOf = (cell: string): number[] => listOf(cell).map(Number);

import type { LanguageCode, TextKey, TextTable } from '@content/texts';
import { BigNumber } from 'bignumber.js';

/** The values for the places in a text, by their names. */
export type TextParams = Readonly<Record<string, unknown>>;

let language: LanguageCode = 'zh';
let texts: TextTable = {};

/** Chooses the language of this run. The start-up calls it again after the player has changed the language. */
export function init(code: LanguageCode, table: TextTable): void {
  language = code;
  texts = table;
}

/** The language in which the game speaks now. */
export const currentLanguage = () => language;

/**
 * What `t` takes: a key, or a string that is only known when the game runs. A misspelt key doesn't compile.
 */
type Known<Key extends string> = Key extends unknown
  ? [Extract<TextKey, Key>] extends [never]
    ? TextKey
    : Key
  : never;

/**
 * The text under `key`, with every `%{name}` replaced by the value of that name in `params`. A key that no table holds
 * is its own text: so the names and descriptions of tasks and skills get their values filled in as well.
 */
export function t<Key extends string>(key: Known<Key>, params: TextParams = {}): string {
  return find(key).replace(/%\{(\w+)\}/g, (place, name) =>
    Object.hasOwn(params, name) ? inWords(params[name]) : place,
  );
}

function find(key: string): string {
  const point = key.indexOf('.');
  const namespace = ownValue(texts, key.slice(0, point));
  return (namespace && ownValue(namespace, key.slice(point + 1))) ?? key;
}

/** A property of the table itself; keys such as "constructor" would find one that every object has. */
const ownValue = <Value>(table: Readonly<Record<string, Value>>, key: string): Value | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Numbers are written out in full, never as 1e+21. */
const inWords = (value: unknown) => (typeof value === 'number' ? new BigNumber(value).toFixed() : String(value));

import { type Point, random } from '@engine';
import { BigNumber } from 'bignumber.js';
import { MathUtils } from './MathUtils';
import { BigNumberUnitsFormatter, NumberFormatter } from './NumberFormatter';

/** A value in a cell of a configuration sheet; an empty cell is the empty text. */
export type CellValue = string | number | null | undefined;

const WORD_CHARACTERS = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

const CELLS_KEPT = 1000;
const cellsRead = new Map<string, readonly string[]>();

interface NumberUnit<Value> {
  value: Value;
  symbol: string;
}

/** Texts: lists in the cells of the configuration sheets, names, and amounts as the player reads them. */
export class StringUtils {
  /** Shows every amount in full, for testers who check the numbers. */
  static DISABLE_NUMBER_FORMAT = false;

  /** The parts of a cell, or null when it is empty. */
  static StringToStringArray(value: CellValue, separator = ';'): string[] | null {
    return value ? String(value).split(separator) : null;
  }

  /** The point that a cell such as "120;-40" names. */
  static StringToVec2(value: CellValue): Point | null {
    const parts = StringUtils.StringToStringArray(value);
    if (!parts || parts.length < 2) return null;
    return { x: Number.parseInt(parts[0], 10), y: Number.parseInt(parts[1], 10) };
  }

  static StringArrayToRandom<T>(list: readonly T[] | null | undefined): T | null {
    return list?.length ? list[MathUtils.getBetweenRandom(0, list.length)] : null;
  }

  /** A random part of a cell. */
  static StringToRandom(value: CellValue): string | null {
    return StringUtils.StringArrayToRandom(StringUtils.StringToStringArray(value));
  }

  static GetStringArrayByIndex(text: CellValue, index: number): string | null {
    if (!text) return null;
    // The rules read the same cells in each frame.
    const cell = String(text);
    let parts = cellsRead.get(cell);
    if (!parts) {
      if (cellsRead.size >= CELLS_KEPT) cellsRead.clear();
      parts = cell.split(';');
      cellsRead.set(cell, parts);
    }
    return parts[index] ?? null;
  }

  static GetStringArrayLength(text: CellValue): number | null {
    return StringUtils.StringToStringArray(text)?.length ?? null;
  }

  static IsString(value: unknown): value is string {
    return typeof value === 'string';
  }

  static IsNumber(value: unknown): value is number {
    return typeof value === 'number';
  }

  /** True for undefined, null, "", 0, false and an empty list; "0" and a blank are not empty. */
  static IsEmpty(value: unknown): boolean {
    return !value || (Array.isArray(value) && value.length === 0);
  }

  /** A name that fits: wide characters count twice, and the one that reaches the limit is still shown. */
  static ShortenText(text: string, limit = 6, ellipsis = '...'): string {
    let length = 0;
    let kept = '';
    // By whole characters: an emoji is stored in two parts.
    for (const character of text) {
      length += character.codePointAt(0)! > 255 ? 2 : 1;
      kept += character;
      if (length >= limit) return kept === text ? text : kept + ellipsis;
    }
    return text;
  }

  /** Random letters and digits: `min` of them, or any number up to `max`. */
  static RandomWord(hasRandomLength: boolean, min: number, max = min): string {
    const length = hasRandomLength ? min + Math.round(random.next() * (max - min)) : min;
    const last = WORD_CHARACTERS.length - 1;
    return Array.from({ length }, () => WORD_CHARACTERS[Math.round(random.next() * last)]).join('');
  }

  static GenerateRandomNickname(firstParts: readonly string[], secondParts: readonly string[]): string {
    return (StringUtils.StringArrayToRandom(firstParts) ?? '') + (StringUtils.StringArrayToRandom(secondParts) ?? '');
  }

  /** An amount as the player reads it: 9999, 12.50, 12.35K. */
  static NumberFormatter(value: BigNumber.Value, decimals = 2): string {
    return StringUtils.DISABLE_NUMBER_FORMAT ? new BigNumber(value).toFixed() : NumberFormatter(value, decimals);
  }

  static BigNumberUnitsFormatter(value: BigNumber, decimals = 2): string {
    return BigNumberUnitsFormatter(value, decimals);
  }

  /** An amount in the greatest of the given units that it reaches; what the pattern matches becomes its first group. */
  static BigNumberFormatter(
    units: readonly NumberUnit<BigNumber.Value>[],
    pattern: RegExp,
    value: BigNumber.Value,
    decimals = 2,
  ): string {
    const amount = new BigNumber(value);
    const unit = units.findLast(({ value: least }) => amount.gte(least)) ?? units[0];
    return amount.div(unit.value).toFixed(decimals).replace(pattern, '$1') + unit.symbol;
  }

  static PrimitiveNumberFormatter(
    units: readonly NumberUnit<number>[],
    pattern: RegExp,
    value: number,
    decimals = 2,
  ): string {
    return StringUtils.BigNumberFormatter(units, pattern, value, decimals);
  }

  static ZeroPad(value: string | number, width: number): string {
    return String(value).padStart(width, '0');
  }

  static IsJSON(value: unknown): boolean {
    return Object.prototype.toString.call(value) === '[object Object]' && !(value as { length?: unknown }).length;
  }

  /** Up to twenty letters, digits, underscores and Chinese characters. */
  static IsNicknameValid(name: string): boolean {
    return /^[\w\u4e00-\u9fa5\uf900-\ufa2d]{1,20}$/.test(name);
  }

  /** A copy that shares nothing with its model. */
  static clone<T>(value: T): T {
    if (value === null || typeof value !== 'object') return value;
    if (value instanceof Date) return new Date(value.getTime()) as T;
    if (Array.isArray(value)) return value.map((item) => StringUtils.clone(item)) as T;
    if (value instanceof Object) {
      return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, StringUtils.clone(item)])) as T;
    }
    throw new Error("Unable to copy obj! Its type isn't supported.");
  }

  static endWith(text: string, ending: string): boolean {
    return text.endsWith(ending);
  }

  /** Puts arguments in place of "{0}", "{1}" …; one without an argument stays. */
  static format(text: string, ...values: unknown[]): string {
    return text.replace(/\{(\d+)\}/g, (placeholder, index) =>
      values[index] === undefined ? placeholder : String(values[index]),
    );
  }
}

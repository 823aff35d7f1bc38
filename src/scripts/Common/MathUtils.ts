import { type Point, pointOnCurve, random } from '@engine';
import { BigNumber } from 'bignumber.js';

/** Random numbers for the rules, big numbers and curves. Code for what is only seen uses `whim` of the engine. */
export class MathUtils {
  /** A whole number from `min` up to, but not including, `max`. */
  static getBetweenRandom(min: number, max: number): number {
    return random.whole(min, max - 1);
  }

  /** A whole number from `min` to `max`, both included. */
  static getBetweenRandomAnd(min: number, max: number): number {
    return random.whole(min, max);
  }

  /** Any number between the two. */
  static getFloatBetweenRandomAnd(min: number, max: number): number {
    return random.between(min, max);
  }

  /** So many different elements of the list, in random order. */
  static getRandomArrayElements<T>(list: readonly T[], count: number): T[] {
    const rest = [...list];
    const drawn: T[] = [];
    while (drawn.length < count && rest.length) {
      drawn.push(...rest.splice(MathUtils.getBetweenRandom(0, rest.length), 1));
    }
    return drawn;
  }

  /** True in so many cases of a hundred. */
  static random(percent: number): boolean {
    return MathUtils.RandomByDecimal(percent / 100);
  }

  static RandomByDecimal(chance: number): boolean {
    return random.next() < chance;
  }

  /** A position of the list, more often where the weight is greater. */
  static WeightRandom(weights: readonly number[]): number {
    const totals = MathUtils.ArrOverAdd(weights);
    return MathUtils.GetArrIndex(totals[totals.length - 1] * random.next(), totals);
  }

  /** The position of a value in a list of running totals: the first total that is not below it, or else the last. */
  static GetArrIndex(value: number, totals: readonly number[]): number {
    const index = totals.findIndex((total) => value <= total);
    return index < 0 ? totals.length - 1 : index;
  }

  /** Running totals: the last one is the sum. */
  static ArrOverAdd(numbers: readonly number[]): number[] {
    let total = 0;
    return numbers.map((number) => {
      total += number;
      return total;
    });
  }

  static BigNumberToNumber<T>(value: T): number | Exclude<T, BigNumber> {
    return BigNumber.isBigNumber(value) ? value.toNumber() : (value as Exclude<T, BigNumber>);
  }

  /** The greatest whole number with that many digits. */
  static MaxBigNumberLimit(digits: number): BigNumber {
    return new BigNumber(10).pow(digits).minus(1);
  }

  static isDot(value: unknown): boolean {
    return String(value).includes('.');
  }

  static Distance(from: Point, to: Point): number {
    return Math.hypot(to.x - from.x, to.y - from.y);
  }

  /** The point of a cubic Bézier curve at `t`, from 0 at its start to 1 at its end. */
  static CubicBezierCurve(start: Point, control1: Point, control2: Point, end: Point, t: number): Point {
    return pointOnCurve(start, control1, control2, end, t);
  }

  /** The direction of the curve at `t`. */
  static CubicBezierCurveSlope(start: Point, control1: Point, control2: Point, end: Point, t: number): Point {
    const rest = 1 - t;
    const along = (a: number, b: number, c: number, d: number) =>
      3 * rest ** 2 * (b - a) + 6 * rest * t * (c - b) + 3 * t ** 2 * (d - c);
    return {
      x: along(start.x, control1.x, control2.x, end.x),
      y: along(start.y, control1.y, control2.y, end.y),
    };
  }
}

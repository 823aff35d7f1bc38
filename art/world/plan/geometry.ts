import { diceFrom } from '@engine/core/random';

/** x, y and sometimes more: the width of a river, the half axes of a puff of leaves. */
export type Point = number[];

/** Dice that fall the same way for the same seed: `dice()` is below 1, `dice.r(a, b)` between a and b. */
export interface Dice {
  (): number;
  r(low: number, high: number): number;
  pick<T>(list: readonly T[]): T;
}

export function rng(seed = 1): Dice {
  const roll = diceFrom(seed * 2654435761);
  const dice = Object.assign(roll, {
    r: (low: number, high: number) => low + (high - low) * roll(),
    pick: <T>(list: readonly T[]) => list[Math.floor(roll() * list.length)],
  });
  for (let i = 0; i < 3; i++) roll();
  return dice;
}

/** Dense points along a smooth curve through `pts`. */
export function curve(pts: Point[], closed = false, step = 10) {
  const N = pts.length;
  const at = (i: number) => (closed ? pts[(i + N) % N] : pts[Math.max(0, Math.min(N - 1, i))]);
  const out = [];
  for (let i = 0; i < (closed ? N : N - 1); i++) {
    const [a, b, c, e] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const L = Math.hypot(c[0] - b[0], c[1] - b[1]);
    const k = Math.max(2, Math.round(L / step));
    for (let j = 0; j < k; j++) {
      const t = j / k;
      const t2 = t * t;
      const t3 = t2 * t;
      out.push(
        b.map(
          (_, d) =>
            0.5 *
            (2 * b[d] +
              (c[d] - a[d]) * t +
              (2 * a[d] - 5 * b[d] + 4 * c[d] - e[d]) * t2 +
              (3 * b[d] - a[d] - 3 * c[d] + e[d]) * t3),
        ),
      );
    }
  }
  if (!closed) out.push(pts[N - 1]);
  return out;
}

/** Rivers and falls. */

import { soil, strayed, times, within } from './ground';
import { type Dice, darken, oval, type Point, polygon, rng, screen, smooth, tenth } from './kit';
import { curve } from './plan/geometry';

/** The way across a line at one of its points, one unit long. */
export function across(way: Point[], i: number): [x: number, y: number] {
  // At either end the missing neighbour is replaced by the point itself, so the direction there
  // comes from one segment instead of two.
  const [before, after] = [way[Math.max(0, i - 1)], way[Math.min(way.length - 1, i + 1)]];
  const [x, y] = [after[0] - before[0], after[1] - before[1]];
  // Two equal neighbours give length 0; dividing by 1 then yields a zero vector instead of NaN.
  const length = Math.hypot(x, y) || 1;
  // The direction turned by a quarter: a line running right by (32, 0) gives (0, 1), which points
  // down the screen.
  return [-y / length, x / length];
}

/** A river along [x, y, width]; the far bank shows its face, the near bank its foam. */
export function river(points: Point[], { seed = 1, bank = 17 } = {}): string {
  // One dice serves the left shore, the right shore and then the waves, so an extra draw in one of
  // them changes everything drawn after it.
  const dice = rng(seed);
  const way = curve(points, false, 16);
  const side = (sign: number) =>
    way.map(([x, y, width], i) => {
      const [u, v] = across(way, i);
      // The vertical part is squeezed to 0.86: a level river 100 wide reaches 43 up and 43 down,
      // an upright one 50 to each side.
      return [x + ((u * width) / 2) * sign, y + ((v * width) / 2) * 0.86 * sign];
    });
  // The right side is reversed so that both sides joined run round in one loop; right[i] is then
  // no longer the partner of left[i].
  const [left, right] = [side(1), side(-1).reverse()];
  const shore = smooth([...strayed(left, dice, 5), ...strayed(right, dice, 5)], true, 1);
  // Takes the offset of the unstrayed left side, scales it by share and mirrors it with sign,
  // since the reversed right side cannot be read by the same index.
  const middle = (share: number) => {
    const part = (sign: number) =>
      way.map(([x, y], i) => [x + (left[i][0] - x) * share * sign, y + (left[i][1] - y) * share * sign]);
    return polygon([...part(1), ...part(-1).reverse()]);
  };
  // The layers sit lower than the shore, at the default bank by 17 for the shallows and 11.9 for
  // the deeper bands, which leaves a strip of bank colour bare under the far shore.
  const water =
    screen.line(shore, darken(soil.bank, 0.3), 5, 0.6) +
    `<g transform="translate(0 ${bank})">` +
    screen.flat(shore, soil.shallow) +
    screen.line(shore, soil.foam, 16, 0.9) +
    screen.line(shore, soil.shallow, 7) +
    `</g><g transform="translate(0 ${bank * 0.7})">` +
    screen.flat(middle(0.78), soil.water) +
    screen.flat(middle(0.42), soil.deep, 0.55) +
    '</g>';
  return (
    screen.line(shore, soil.shore, 26) +
    screen.inked(shore, soil.bank, 7, soil.line) +
    within(shore, water + waves(way, dice))
  );
}

/** Short waves here and there along a river. */
function waves(way: Point[], dice: Dice): string {
  let drawing = '';
  // Both ends stay free of waves, and a line of fewer than six points gets none.
  for (let i = 3; i < way.length - 2; i++) {
    if (dice() >= 0.62) continue;
    const [u, v] = across(way, i);
    // At most 0.34 of the width from the middle line, while the shore lies at 0.5.
    const off = way[i][2] * dice.r(-0.34, 0.34);
    const [x, y] = [way[i][0] + u * off, way[i][1] + v * off + 10];
    const half = dice.r(12, 26);
    const thickness = dice.r(3, 4.5);
    const path =
      `M${tenth(x - half)} ${tenth(y)}Q${tenth(x - half * 0.5)} ${tenth(y - 6)} ${tenth(x)} ${tenth(y)}` +
      `Q${tenth(x + half * 0.5)} ${tenth(y + 5)} ${tenth(x + half)} ${tenth(y - 1)}`;
    drawing += screen.line(path, dice() < 0.5 ? '#c9e6da' : darken(soil.deep, 0.08), thickness, 0.8);
  }
  return drawing;
}

/** A fall from (x, y) downward, with spray at its foot. */
export function waterfall(x: number, y: number, width: number, height: number, seed = 1): string {
  const dice = rng(seed);
  const [left, right, middle, foot] = [x - width / 2, x + width / 2, y + height * 0.5, y + height];
  const streak = (i: number) => {
    // Eight streaks from 7 inside the left edge to 7 inside the right: with x 0 and width 100 they
    // run from -43 to 43.
    const u = left + 7 + (i * (width - 14)) / 7;
    const top = y + dice.r(0, height * 0.4);
    const path = `M${tenth(u)} ${tenth(top + 6)}L${tenth(u + (u - x) * 0.1)} ${tenth(top + dice.r(height * 0.3, height * 0.55))}`;
    return screen.line(path, i % 2 ? '#f4faf2' : '#7fbcbe', dice.r(4, 8), 0.9);
  };
  const spray = (i: number) => {
    // Nine puffs spread over the foot of the sheet, which is 10 wider than the top on each side.
    const place = left - 10 + (i * (width + 20)) / 8;
    return screen.flat(oval(place, foot + dice.r(-6, 7), dice.r(10, 19), dice.r(8, 13)), '#f4faf2', 0.92);
  };
  const sheet =
    `M${left} ${y}Q${left - 6} ${middle} ${left - 10} ${foot}` +
    `L${right + 10} ${foot}Q${right + 4} ${middle} ${right} ${y}Z`;
  return screen.inked(sheet, '#a9d6d2', 5, soil.line) + times(8, streak) + times(9, spray);
}

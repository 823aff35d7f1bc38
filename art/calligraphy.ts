/**
 * A brush made of data. A stroke is a line of points with the brush's width at each; it gets a blunt head, living edges,
 * and bristles that part where the ink runs out.
 */
import { diceFrom } from '@engine/core/random';
import { INK } from './palette';
import { freshId } from './svg';

export type StrokePoint = [x: number, y: number, width: number];

export interface BrushStyle {
  fill?: string;
  /** Colour of a rim that lifts the writing off its ground. */
  edge?: string;
  edgeWidth?: number;
  /** From 0, wet, to 1, very dry. */
  dry?: number;
  /** From where on the bristles part, as a fraction of the stroke. */
  from?: number;
  /** How much the edges tremble. */
  rough?: number;
  /** Steps in which a stroke is drawn; long ones need more. */
  steps?: number;
  seed?: number;
}

/** A point of the smooth line through all points, at a fraction of the way. */
function along(points: readonly StrokePoint[], fraction: number): StrokePoint {
  const last = points.length - 1;
  const place = Math.min(0.99999, Math.max(0, fraction)) * last;
  const index = Math.floor(place);
  const part = place - index;
  const [before, from, to, after] = [-1, 0, 1, 2].map((step) => points[Math.max(0, Math.min(last, index + step))]);
  const blend = (axis: 0 | 1 | 2) =>
    0.5 *
    (2 * from[axis] +
      (to[axis] - before[axis]) * part +
      (2 * before[axis] - 5 * from[axis] + 4 * to[axis] - after[axis]) * part * part +
      (3 * from[axis] - before[axis] - 3 * to[axis] + after[axis]) * part ** 3);
  return [blend(0), blend(1), blend(2)];
}

const outline = (points: [number, number][]) =>
  `M${points.map(([x, y]) => `${Math.round(x * 100) / 100} ${Math.round(y * 100) / 100}`).join('L')}Z`;

/** One stroke as path data: its body, and the slits between its bristles. */
function stroke(points: readonly StrokePoint[], style: BrushStyle): { body: string; slits: string } {
  const { dry = 0.5, from = 0.45, rough = 0.05, steps = 64, seed = 1 } = style;
  const roll = diceFrom(seed * 7919);
  const line = Array.from({ length: steps + 1 }, (_, step) => along(points, step / steps));
  const left: [number, number][] = [];
  const right: [number, number][] = [];
  /** Across the stroke, at each step. */
  const across: [x: number, y: number, halfWidth: number][] = [];
  let leftTremble = 0;
  let rightTremble = 0;
  for (const [step, [x, y, width]] of line.entries()) {
    const before = line[Math.max(0, step - 1)];
    const after = line[Math.min(steps, step + 1)];
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]) || 1;
    const acrossX = -(after[1] - before[1]) / length;
    const acrossY = (after[0] - before[0]) / length;
    const half = Math.max(0.2, width) / 2;
    leftTremble = leftTremble * 0.72 + (roll() - 0.5) * rough * 2;
    rightTremble = rightTremble * 0.72 + (roll() - 0.5) * rough * 2;
    across.push([acrossX, acrossY, half]);
    left.push([x + acrossX * half * (1 + leftTremble), y + acrossY * half * (1 + leftTremble)]);
    right.unshift([x - acrossX * half * (1 + rightTremble), y - acrossY * half * (1 + rightTremble)]);
  }

  let slits = '';
  const slit = (offset: number) => {
    if (roll() > 0.35 + dry * 0.6) return;
    const begin = from + roll() * (1 - from) * 0.7;
    const end = roll() < 0.5 ? 1 : Math.min(1, begin + 0.08 + roll() * 0.3 * (0.4 + dry));
    const [first, last] = [Math.round(begin * steps), Math.round(end * steps)];
    if (last - first < 3) return;
    const thickness = 0.05 + roll() * 0.09 * (0.5 + dry);
    const [one, other]: [number, number][][] = [[], []];
    for (let step = first; step <= last; step++) {
      const span = end === 1 ? 2 * (last - first) : last - first;
      const [acrossX, acrossY, half] = across[step];
      const middle = half * offset;
      const wide = half * thickness * Math.sin((Math.PI * (step - first)) / span);
      one.push([line[step][0] + acrossX * (middle + wide), line[step][1] + acrossY * (middle + wide)]);
      other.unshift([line[step][0] + acrossX * (middle - wide), line[step][1] + acrossY * (middle - wide)]);
    }
    slits += outline([...one, ...other]);
  };
  const lanes = Math.round(3 + dry * 7);
  for (let lane = 0; lane < lanes; lane++) {
    const offset = -0.86 + (1.72 * (lane + 0.5)) / lanes + (roll() - 0.5) * 0.14;
    slit(offset);
    if (dry > 0.6) slit(offset);
  }
  return { body: outline([...left, ...right]), slits };
}

const lengthOf = (points: readonly StrokePoint[]) =>
  points.slice(1).reduce((sum, [x, y], index) => sum + Math.hypot(x - points[index][0], y - points[index][1]), 0);

/** Paints strokes as an SVG fragment. Short strokes stay wet. */
export function paint(strokes: readonly StrokePoint[][], style: BrushStyle = {}): string {
  const { fill = INK, edge, edgeWidth = 8, seed = 1, dry = 0.45 } = style;
  const drawn = strokes.map((points, index) =>
    stroke(points, { ...style, seed: seed + index * 13, dry: lengthOf(points) < 34 ? dry * 0.12 : dry }),
  );
  const body = drawn.map((one) => one.body).join('');
  const slits = drawn.map((one) => one.slits).join('');
  const mask = freshId('ink');
  const everywhere = 'x="-1500" y="-1500" width="4500" height="4500"';
  return (
    (edge
      ? `<path d="${body}" fill="${edge}" stroke="${edge}" stroke-width="${edgeWidth}" stroke-linejoin="round"/>`
      : '') +
    `<mask id="${mask}" maskUnits="userSpaceOnUse" ${everywhere}><rect ${everywhere} fill="#fff"/>` +
    `<path d="${slits}" fill="#000"/></mask><g mask="url(#${mask})"><path d="${body}" fill="${fill}"/></g>`
  );
}

/** A ring in one sweep of the brush. Angles are in radians. */
export function brushedRing(
  x: number,
  y: number,
  radius: number,
  { width = 18, start = -2.2, sweep = 5.7, ...style }: BrushStyle & { width?: number; start?: number; sweep?: number },
): string {
  const points = Array.from({ length: 15 }, (_, step): StrokePoint => {
    const part = step / 14;
    const angle = start + sweep * part;
    const press = part < 0.06 ? 0.6 : part < 0.5 ? 1.15 - part * 0.4 : 0.95 - (part - 0.5) * 0.9;
    return [
      x + Math.cos(angle) * radius * (1 + 0.02 * Math.sin(part * 5)),
      y + Math.sin(angle) * radius * 0.97,
      width * press,
    ];
  });
  return paint([points], { dry: 0.75, from: 0.3, rough: 0.035, steps: 150, ...style });
}

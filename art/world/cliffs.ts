/** Ground that lies higher than the rest: plateaus with their rocks, and rice terraces. */

import { soil, within } from './ground';
import { type Dice, darken, lighten, mix, type Point, polygon, rng, screen, smooth, tenth } from './kit';
import { curve } from './plan/geometry';

export interface PlateauStyle {
  seed?: number;
  /** Colours of what grows on it and of its rock. */
  top?: string;
  rock?: string;
  /** False: no grass hangs over the edge. */
  lip?: boolean;
}

/** The longest edge of an outline that faces us, from left to right: below it the rock is seen. */
function frontEdge(outline: Point[]): Point[] {
  const count = outline.length;
  const edges: Point[][] = [];
  let edge: Point[] = [];
  for (let i = 0; i <= count * 2; i++) {
    const [point, next] = [outline[i % count], outline[(i + 1) % count]];
    if (next[0] < point[0] - 0.2) {
      edge.push(point);
      continue;
    }
    if (edge.length) edges.push([...edge, point]);
    edge = [];
    if (i > count) break;
  }
  return (edges.sort((one, other) => other.length - one.length)[0] ?? []).reverse();
}

/** Turns an outline so that its front edge runs from right to left. */
function clockwise(outline: Point[]): Point[] {
  const area = outline.reduce((sum, [x, y], i) => {
    const next = outline[(i + 1) % outline.length];
    return sum + x * next[1] - next[0] * y;
  }, 0);
  return area < 0 ? outline.reverse() : outline;
}

/** Any closed outline, lifted by a height, with a face of thick columns of rock below it. */
export function plateau(points: Point[], height: number, style: PlateauStyle = {}): string {
  const { seed = 1, top = soil.grass, rock = soil.rock, lip = true } = style;
  const dice = rng(seed);
  const outline = clockwise(curve(points, true, 12));
  const edge = frontEdge(outline);
  const foot = edge.map(([x, y], i) => {
    const fromEnd = Math.min(i, edge.length - 1 - i);
    return [x, y + height * Math.min(1, 0.35 + fromEnd / 5) + dice.r(-3, 4)];
  });
  const face = polygon([...edge, ...[...foot].reverse()]);
  const [surface, rim] = [polygon(outline), smooth(edge)];
  return (
    `<g transform="translate(16 12)">${screen.flat(face, '#2c1c38', 0.2)}</g>` +
    screen.inked(face, rock, 7, soil.line) +
    within(
      face,
      `${columns(edge, foot, height, rock, dice)}<g transform="translate(0 7)">${screen.line(rim, '#2c1c38', 13, 0.22)}</g>`,
    ) +
    screen.flat(surface, top) +
    screen.line(surface, darken(top, 0.2), 4, 0.55) +
    screen.line(rim, soil.line, 5.5) +
    within(surface, `<g transform="translate(0 -9)">${screen.line(rim, lighten(top, 0.45), 7, 0.8)}</g>`) +
    (lip ? hangingGrass(edge, top, dice) : '')
  );
}

/** Columns of rock, each with a lit edge, a shaded edge and a crack. */
function columns(edge: Point[], foot: Point[], height: number, rock: string, dice: Dice): string {
  let drawing = '';
  for (let i = 0; i < edge.length - 1; ) {
    const next = Math.min(edge.length - 1, i + 2 + Math.floor(dice() * 3));
    const colour = mix(rock, dice.pick(['#93836f', '#cbbb9f', '#a79882']), dice.r(0.35, 0.8));
    const crack = height * dice.r(0.3, 0.6);
    const [[left, leftTop], [right, rightTop]] = [edge[i], edge[next]];
    const [leftFoot, rightFoot] = [foot[i][1] + 8, foot[next][1] + 8];
    const width = right - left;
    const stone = polygon([
      [left, leftTop - 4],
      [right, rightTop - 4],
      [right, rightFoot],
      [left, leftFoot],
    ]);
    const shaded = polygon([
      [right - width * 0.34, rightTop],
      [right, rightTop],
      [right, rightFoot],
      [right - width * 0.26, rightFoot],
      [right - width * 0.42, rightTop + crack],
    ]);
    const lit = polygon([
      [left + 3, leftTop],
      [left + width * 0.2, leftTop],
      [left + width * 0.13, leftTop + crack],
      [left + 3, leftTop + crack * 1.2],
    ]);
    const split =
      `M${tenth(left)} ${tenth(leftTop + crack)}Q${tenth((left + right) / 2)} ${tenth(leftTop + crack + 7)}` +
      ` ${tenth(right)} ${tenth(rightTop + crack - height * 0.06)}`;
    drawing +=
      screen.flat(stone, colour) +
      screen.flat(shaded, darken(colour, 0.24)) +
      screen.flat(lit, lighten(colour, 0.42), 0.8) +
      (height > 40 ? screen.line(split, darken(colour, 0.42), 3, 0.7) : '') +
      screen.line(
        `M${tenth(right)} ${tenth(rightTop)}L${tenth(right - 1)} ${tenth(rightFoot)}`,
        darken(rock, 0.5),
        3,
        0.75,
      );
    i = next;
  }
  return drawing;
}

function hangingGrass(edge: Point[], colour: string, dice: Dice): string {
  let drawing = '';
  for (let i = 2; i < edge.length - 2; i += 3) {
    const at = (x: number, y: number) => `${tenth(edge[i][0] + x)} ${tenth(edge[i][1] + y)}`;
    const blades = `M${at(-9, -1)}Q${at(-5, dice.r(10, 20))} ${at(1, 2)}Q${at(5, dice.r(7, 14))} ${at(10, -1)}Z`;
    drawing += screen.flat(blades, colour);
  }
  return drawing;
}

// ---------------------------------------------------------------- rice

/** A hill of stepped pools, each an outline shrunk and raised from the one below; `a` and `b` are half its size. */
export function paddies(x: number, y: number, a: number, b: number, steps = 4, { seed = 1, rise = 17 } = {}): string {
  const dice = rng(seed);
  const hill = Array.from({ length: 12 }, () => dice.r(0.84, 1.14));
  let drawing = '';
  for (let step = 0; step < steps; step++) {
    const shape = hill.map((radius) => radius + dice.r(-0.05, 0.05));
    const size = 1 - step * 0.215;
    const [left, top] = [x - step * a * 0.06, y - step * (rise + b * 0.1)];
    /** The outline, drawn in by some units. */
    const outline = (inX: number, inY: number) =>
      shape.map((radius, i) => {
        const angle = (i / 12) * 6.283;
        return [left + Math.cos(angle) * (a * size * radius - inX), top + Math.sin(angle) * (b * size * radius - inY)];
      });
    const water = smooth(outline(9, 7), true, 1);
    const wet =
      screen.flat(water, step % 2 ? '#a9d0bb' : '#94c4ba') +
      `<g transform="translate(0 7)">${screen.line(water, '#eef6e2', 5, 0.75)}</g>`;
    drawing += plateau(outline(0, 0), rise, { seed: seed + step, top: '#96a955', rock: '#b08d5c', lip: false });
    drawing += within(water, wet + rice(left, top, a * size, b * size, step % 2 ? '#6f9440' : '#7fa348', dice));
  }
  return drawing;
}

function rice(x: number, y: number, a: number, b: number, colour: string, dice: Dice): string {
  let drawing = '';
  for (let v = -b; v < b; v += 15)
    for (let u = -a + dice.r(0, 8); u < a; u += 18) {
      if (dice() >= 0.93) continue;
      const foot = `M${tenth(x + u + v * 0.25)} ${tenth(y + v + u * 0.06)}`;
      drawing += screen.line(`${foot}l-4 -8${foot}l0 -10${foot}l4 -8`, colour, 2.8);
    }
  return drawing;
}

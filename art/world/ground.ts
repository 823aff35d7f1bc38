/**
 * The painted ground that the models stand on, and what lies flat on it. Everything here works in map units, with softer
 * brown lines instead of ink, so that houses stand out.
 */
import {
  type Dice,
  darken,
  freshId,
  lighten,
  mix,
  oval,
  type Point,
  rect,
  rng,
  screen,
  smooth,
  tenth,
  type View,
  viewAt,
} from './kit';

const meadowSoil = {
  grass: '#b3bf78',
  grassLight: '#c6cd8b',
  grassDark: '#99aa62',
  earth: '#dcc594',
  earthDark: '#bd9f6c',
  line: '#6d5a3a',
  water: '#79b6b4',
  deep: '#5c9ea3',
  shallow: '#a5d2c4',
  foam: '#f1f8ec',
  rock: '#b5a893',
  rockDark: '#8b7d6f',
  bank: '#a98a5c',
  /** The dry strip along the water. */
  shore: '#c9c083',
};
export type Soil = typeof meadowSoil;

/** The colours of the ground; `useSoil` sets those of a season. */
export const soil: Soil = { ...meadowSoil };
export const useSoil = (colours: Partial<Soil> = {}): void => {
  Object.assign(soil, meadowSoil, colours);
};

/** Lets a way stray a little from its line. What follows x and y, such as its width, stays. */
export function strayed(way: Point[], dice: Dice, reach: number): Point[] {
  let off = 0;
  return way.map(([x, y, ...more]) => {
    off = off * 0.7 + dice.r(-reach, reach) * 0.6;
    return [x + off, y + off * 0.6, ...more];
  });
}

/** Paint clipped to a shape. */
export function within(path: string, content: string): string {
  const clip = freshId('g');
  return `<clipPath id="${clip}"><path d="${path}"/></clipPath><g clip-path="url(#${clip})">${content}</g>`;
}

/** Draws something `count` times. */
export const times = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

const RING = 6.283;

// ---------------------------------------------------------------- meadow

/** Grass with lighter and darker patches, and tufts. */
export function meadow(width: number, height: number, seed = 1, { colour = soil.grass } = {}): string {
  const dice = rng(seed);
  const patch = (i: number) => {
    const [x, y, radius] = [dice.r(0, width), dice.r(0, height), dice.r(60, 190)];
    const edge = Array.from({ length: 9 }, (_, j) => {
      const angle = (j / 9) * RING;
      return [
        x + Math.cos(angle) * radius * dice.r(0.75, 1.2),
        y + Math.sin(angle) * radius * 0.42 * dice.r(0.75, 1.2),
      ];
    });
    const paint = dice.pick([soil.grassLight, soil.grassDark, lighten(colour, 0.1)]);
    return screen.flat(smooth(edge, true, 1), paint, i % 3 ? 0.42 : 0.3);
  };
  const tuft = () => {
    const [x, y] = [dice.r(0, width), tenth(dice.r(0, height))];
    const paint = dice.pick([soil.grassDark, darken(soil.grassDark, 0.12), soil.grassLight]);
    const blades = `M${tenth(x)} ${y}q2 -7 -2 -11M${tenth(x + 6)} ${y}q1 -9 5 -13M${tenth(x + 12)} ${y}q4 -4 9 -7`;
    return screen.line(blades, paint, 3, 0.8);
  };
  return (
    screen.flat(rect(0, 0, width, height), colour) + times(34, patch) + times(Math.ceil((width * height) / 9000), tuft)
  );
}

// ---------------------------------------------------------------- squares and fields

/** A square paved with slabs; `a` and `b` are half its width and half its depth. */
export function plaza(x: number, y: number, a: number, b: number, { seed = 1 } = {}): string {
  const dice = rng(seed);
  const view = viewAt(x, y);
  const edge = (scale: number) =>
    smooth(
      Array.from({ length: 20 }, (_, i) => {
        const [cos, sin] = [Math.cos((i / 20) * RING), Math.sin((i / 20) * RING)];
        const radius = (Math.abs(cos) ** 2.6 + Math.abs(sin) ** 2.6) ** (-1 / 2.6);
        return view.point(a * radius * cos * scale, b * radius * sin * scale);
      }),
      true,
    );
  let slabs = '';
  for (let v = -b, row = 0; v < b; v += 25, row++)
    for (let u = -a - (row % 2) * 20; u < a; u += 42)
      slabs += view
        .top(u, v, 0)
        .flat(rect(2, -23, 37, 21, 5), mix('#d9ccb0', dice() < 0.5 ? '#c3b496' : '#e9dec6', dice()));
  return (
    screen.flat(edge(1.07), soil.grassDark) +
    screen.inked(edge(1), '#b7a582', 5, soil.earthDark) +
    within(edge(0.985), slabs)
  );
}

export interface CropStyle {
  seed?: number;
  colour?: string;
  /** Colour of blossoms or fruits; none when absent. */
  bloom?: string;
}

/** Vegetable rows, painted flat in the slant of the map. */
export function crops(x: number, y: number, width: number, depth: number, style: CropStyle = {}): string {
  const { seed = 1, colour = '#6f9a45', bloom = '' } = style;
  const dice = rng(seed);
  const view = viewAt(x, y);
  const rows = Math.max(2, Math.round(depth / 26));
  const bed = rect(-width / 2 - 9, -depth / 2 - 9, width + 18, depth + 18, 14);
  const row = (i: number) => {
    const v = -depth / 2 + (depth * (i + 0.5)) / rows;
    let plants = '';
    for (let u = -width / 2 + 10; u < width / 2; u += 21)
      plants += plant(view, u, -v, dice.r(0.85, 1.1), colour, bloom);
    return view.top(0, -v, 0).flat(rect(-width / 2, -8, width, 16, 8), '#8a6844') + plants;
  };
  return view.top(0, 0, 0).inked(bed, '#a8895c', 4, soil.line) + times(rows, row);
}

function plant(view: View, x: number, y: number, scale: number, colour: string, bloom: string): string {
  const pen = view.card(x, y).at(0, 0, scale);
  const blossoms = () =>
    pen.flat(oval(-3, -9, 4.6, 3.6), bloom) +
    pen.flat(oval(4, -7, 4.2, 3.4), lighten(bloom, 0.3)) +
    pen.flat(oval(0, -12, 3.6, 3), bloom);
  return (
    pen.inked(oval(0, -4, 8.5, 6.5), colour, 2.4) +
    (bloom ? blossoms() : pen.flat(oval(-2, -6, 4, 2.8), lighten(colour, 0.4)))
  );
}

// ---------------------------------------------------------------- air

/** A soft patch of mist. */
export const wash = (x: number, y: number, a: number, b: number, opacity = 0.8, colour = '#f3ecdd'): string =>
  `<g filter="url(#soft)" opacity="${opacity}">` +
  screen.flat(oval(x, y, a, b), colour) +
  screen.flat(oval(x - a * 0.5, y + b * 0.3, a * 0.5, b * 0.6), colour) +
  `${screen.flat(oval(x + a * 0.55, y - b * 0.2, a * 0.5, b * 0.6), colour)}</g>`;

export interface CloudStyle {
  opacity?: number;
  colour?: string;
  mirrored?: boolean;
}

const PUFFS = [
  [-78, 2, 30, 15],
  [-44, -12, 32, 21],
  [-4, -24, 36, 27],
  [36, -12, 30, 20],
  [72, 2, 32, 15],
  [0, 4, 84, 16],
];

export function cloud(x: number, y: number, scale = 1, style: CloudStyle = {}): string {
  const { opacity = 0.94, colour = '#f8f2e4', mirrored = false } = style;
  const curls =
    'M-58 -6Q-44 -22 -30 -10Q-24 0 -36 2Q-44 0 -40 -7M-16 -20Q4 -38 20 -20Q26 -6 10 -4Q0 -8 6 -17M50 0Q62 -12 74 -2';
  return (
    `<g transform="translate(${x} ${y}) scale(${mirrored ? -scale : scale} ${scale})" opacity="${opacity}">` +
    PUFFS.map(([u, v, a, b]) => screen.flat(oval(u, v + 5, a + 1, b), '#b7b3b0')).join('') +
    PUFFS.map(([u, v, a, b]) => screen.flat(oval(u, v, a, b), colour)).join('') +
    `${screen.line(curls, '#c8c2bb', 4)}</g>`
  );
}

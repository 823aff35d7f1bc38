/**
 * Colours, dice and the one camera that every drawing of the world shares. Drawings are SVG fragments in map units;
 * y grows downward on the screen. Paths use the absolute commands M L Q C Z with plain numbers only, because they are
 * mapped point by point: so the ink keeps its width on a slanted wall.
 */
import { INK, mix, SNOW, tones } from '../palette';
import { freshId, tenth } from '../svg';
import { glyphs } from './glyphs';
import type { Point } from './plan/geometry';

export { mix } from '../palette';
export { freshId, tenth } from '../svg';
export { type Dice, type Point, rng } from './plan/geometry';

/** a b c d e f of an SVG matrix. */
export type Matrix = [number, number, number, number, number, number];

export const hue = {
  paper: tones.paper.base,
  ink: INK,
  cinnabar: tones.cinnabar.base,
  jade: tones.jade.base,
  indigo: tones.indigo.base,
  gold: tones.gold.base,
  moss: tones.moss.base,
  plum: tones.plum.base,
  lacquer: tones.lacquer.base,
  snow: SNOW,
  wood: '#9a6238',
  woodLight: '#c08a52',
  stone: '#b9ad9a',
  stoneDark: '#8e8474',
  plaster: '#f3e7cd',
  slate: '#5a6a78',
  lamp: '#ffd77a',
  leaf: '#7f9a4a',
  water: '#6fb0b3',
};

/** Widths of the lines on a building that is 300 wide: platforms, parts and details. */
export const [OUTER, PART, FINE] = [4.5, 3.6, 2.6];

/** The state in which houses are drawn: with lit windows when people live there, without goods on a building site. */
export const env = {
  lit: true,
  bare: false,
  /** What lies on the trodden ground round the houses: leaves, sand or snow, and how much of it. */
  cover: { colour: '#ffffff', share: 0 },
};

/** Light is warm. */
export const lighten = (colour: string, share = 0.25): string => mix(colour, '#fff0c8', share);
/** Shade leans to plum, never to black. */
export const darken = (colour: string, share = 0.25): string => mix(colour, '#2c1c38', share);

// ---------------------------------------------------------------- paths

export const rect = (x: number, y: number, w: number, h: number, r = 0): string =>
  r
    ? `M${x + r} ${y}L${x + w - r} ${y}Q${x + w} ${y} ${x + w} ${y + r}L${x + w} ${y + h - r}Q${x + w} ${y + h} ${x + w - r} ${y + h}L${x + r} ${y + h}Q${x} ${y + h} ${x} ${y + h - r}L${x} ${y + r}Q${x} ${y} ${x + r} ${y}Z`
    : `M${x} ${y}L${x + w} ${y}L${x + w} ${y + h}L${x} ${y + h}Z`;

export const oval = (x: number, y: number, a: number, b = a): string => {
  const k = 0.5523;
  return `M${x - a} ${y}C${x - a} ${y - b * k} ${x - a * k} ${y - b} ${x} ${y - b}C${x + a * k} ${y - b} ${x + a} ${y - b * k} ${x + a} ${y}C${x + a} ${y + b * k} ${x + a * k} ${y + b} ${x} ${y + b}C${x - a * k} ${y + b} ${x - a} ${y + b * k} ${x - a} ${y}Z`;
};

export const polygon = (points: Point[], close = true): string =>
  `M${points.map((p) => `${tenth(p[0])} ${tenth(p[1])}`).join('L')}${close ? 'Z' : ''}`;

/** A soft curve through all the points. */
export function smooth(points: Point[], close = false, k = 0.5): string {
  const N = points.length;
  const at = (i: number) => (close ? points[(i + N) % N] : points[Math.max(0, Math.min(N - 1, i))]);
  const q = k / 3;
  let d = `M${tenth(points[0][0])} ${tenth(points[0][1])}`;
  for (let i = 0; i < (close ? N : N - 1); i++) {
    const [a, b, c, e] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    d += `C${tenth(b[0] + (c[0] - a[0]) * q)} ${tenth(b[1] + (c[1] - a[1]) * q)} `;
    d += `${tenth(c[0] - (e[0] - b[0]) * q)} ${tenth(c[1] - (e[1] - b[1]) * q)} ${tenth(c[0])} ${tenth(c[1])}`;
  }
  return d + (close ? 'Z' : '');
}

const mapped = (d: string, m: Matrix | null): string =>
  m
    ? d.replace(/(-?[\d.]+(?:e-?\d+)?)[ ,]+(-?[\d.]+(?:e-?\d+)?)/g, (_, x, y) => {
        const [u, v] = [Number(x), Number(y)];
        return `${tenth(m[0] * u + m[2] * v + m[4])} ${tenth(m[1] * u + m[3] * v + m[5])}`;
      })
    : d;

// ---------------------------------------------------------------- pens

export interface SolidStyle {
  /** Width of the outline; 0 for none. */
  ink?: number;
  /** How far the lit face is pushed towards the light. */
  depth?: readonly [x: number, y: number];
  shade?: string;
  /** Colour of the outline. */
  outline?: string;
  /** What is painted on the face. */
  inner?: string;
}

/**
 * Draws in the units of one plane: a wall, a roof, or a card that faces us. `flat`, `line` and `inked` mean the same as
 * in `art/svg.ts`, only that their paths lie on the plane.
 */
export interface Pen {
  /** Shape without outline. */
  flat(path: string, colour: string, opacity?: number): string;
  /** Bare line. */
  line(path: string, colour: string, width: number, opacity?: number, attributes?: string): string;
  /** Shape with an outline, of ink unless another colour is given. */
  inked(path: string, colour: string, width: number, outline?: string): string;
  /** A coloured line with an ink outline around it. */
  cord(path: string, colour: string, width: number, outline: number): string;
  /** Any closed shape with its own crescent of shade at the lower right and an ink line round it. */
  solid(path: string, colour: string, style?: SolidStyle): string;
  /** Brushed characters, middle at (x, y). */
  text(text: string, x: number, y: number, size: number, colour?: string): string;
  /** The same plane from another origin; `scaleX` mirrors when it is negative. */
  at(x: number, y: number, scale?: number, scaleX?: number): Pen;
  turned(degrees: number): Pen;
  /** Where a point of the plane lies on the screen. */
  point(x: number, y: number): Point;
}

const IDENTITY: Matrix = [1, 0, 0, 1, 0, 0];

const paintOf = (colour: string, width: number, outline: string, opacity = 1, attributes = ''): string =>
  `fill="${colour}"${width ? ` stroke="${outline}" stroke-width="${width}"` : ''}` +
  `${opacity < 1 ? ` opacity="${opacity}"` : ''}${attributes ? ` ${attributes}` : ''}`;

function pen(matrix: Matrix | null = null): Pen {
  const [a, b, c, d, e, f] = matrix ?? IDENTITY;
  const point = (x: number, y: number): Point => [a * x + c * y + e, b * x + d * y + f];
  const draw = (path: string, paint: string) => `<path d="${mapped(path, matrix)}" ${paint}/>`;
  const line: Pen['line'] = (path, colour, width, opacity, attributes) =>
    draw(path, paintOf('none', width, colour, opacity, attributes));
  return {
    line,
    flat: (path: string, colour: string, opacity?: number) => draw(path, paintOf(colour, 0, '', opacity)),
    inked: (path: string, colour: string, width: number, outline = hue.ink) =>
      draw(path, paintOf(colour, width, outline)),
    cord: (path: string, colour: string, width: number, outline: number) =>
      line(path, hue.ink, width + 2 * outline) + line(path, colour, width),
    solid: (path: string, colour: string, style: SolidStyle = {}) => solid(mapped(path, matrix), colour, style),
    text: (text: string, x: number, y: number, size: number, colour = hue.gold) => {
      // Writing stays readable on a mirrored house.
      const side = a < 0 ? -1 : 1;
      const scale = size / 100;
      const characters = [...text];
      return characters
        .map((character, index) => {
          const place = point(x + side * (index - (characters.length - 1) / 2) * size, y);
          const turn = [a * side * scale, b * side * scale, c * scale, d * scale];
          const numbers = [...turn, ...place].map((value) => value.toFixed(3));
          return `<path transform="matrix(${numbers.join(' ')})" d="${outlineOf(character)}" fill="${colour}"/>`;
        })
        .join('');
    },
    at: (x: number, y: number, scale = 1, scaleX = scale) =>
      pen([a * scaleX, b * scaleX, c * scale, d * scale, ...(point(x, y) as [number, number])]),
    turned: (degrees: number) => {
      const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
      return pen([a * cos + c * sin, b * cos + d * sin, -a * sin + c * cos, -b * sin + d * cos, e, f]);
    },
    point: point,
  };
}

function solid(path: string, colour: string, style: SolidStyle): string {
  const { ink = 3.6, depth = [5, 4], shade = darken(colour, 0.26), outline = hue.ink, inner = '' } = style;
  const clip = freshId('c');
  return (
    `<clipPath id="${clip}"><path d="${path}"/></clipPath><path d="${path}" fill="${shade}"/>` +
    `<g clip-path="url(#${clip})">` +
    `<path d="${path}" transform="translate(${-depth[0]} ${-depth[1]})" fill="${colour}"/>${inner}</g>` +
    (ink ? `<path d="${path}" fill="none" stroke="${outline}" stroke-width="${ink}"/>` : '')
  );
}

function outlineOf(character: string): string {
  const outline = glyphs[character];
  if (!outline) throw new Error(`Signs are written in the old characters; there is no outline for ${character}`);
  return outline;
}

/** For lines that end where they meet something, without a round cap. */
export const STRAIGHT_ENDS = 'stroke-linecap="butt"';

/** Draws straight on the screen. */
export const screen = pen();

// ---------------------------------------------------------------- camera

interface Camera {
  ex: Point;
  ey: Point;
  ez: number;
  frontal?: boolean;
}

/** The town map: x runs along the front, y away from us, z up; the near corner is front right. */
const MAP: Camera = { ex: [0.9, 0.2], ey: [0.46, -0.46], ez: 0.92 };
/** Battle backdrops: the same parts seen from the front. */
export const STAGE: Camera = { ex: [1, 0], ey: [0, -0.24], ez: 1, frontal: true };

export interface ViewOptions {
  /** 1 humble, 2 usual, 3 splendid. */
  rank?: 1 | 2 | 3;
  camera?: Camera;
  mirrored?: boolean;
}

/** A place on the ground, and the pens for everything that is built there. */
export interface View {
  point(x: number, y: number, z?: number): Point;
  mirrored: boolean;
  scale: number;
  options: ViewOptions;
  rank: 1 | 2 | 3;
  frontal: boolean;
  front(x: number, y: number, z: number): Pen;
  side(x: number, y: number, z: number): Pen;
  top(x: number, y: number, z: number): Pen;
  /** A card that faces us: round things and creatures. */
  card(x: number, y: number, z?: number, k?: number): Pen;
  move(x: number, y: number, z?: number): View;
  /** Colours of the three visible faces. */
  tone: Record<'front' | 'side' | 'top', (colour: string) => string>;
}

export function viewAt(ox: number, oy: number, s = 1, o: ViewOptions = {}): View {
  const flip = o.mirrored ?? false;
  const f = flip ? -1 : 1;
  const K = o.camera ?? MAP;
  const P = (x: number, y: number, z = 0): Point => [
    ox + s * f * (x * K.ex[0] + y * K.ey[0]),
    oy + s * (x * K.ex[1] + y * K.ey[1] - z * K.ez),
  ];
  const plane = (origin: Point, a: Point, b: Point) =>
    pen([a[0] - origin[0], a[1] - origin[1], b[0] - origin[0], b[1] - origin[1], origin[0], origin[1]]);
  return {
    point: P,
    mirrored: flip,
    scale: s,
    options: o,
    rank: o.rank ?? 2,
    frontal: !!K.frontal,
    front: (x, y, z) => plane(P(x, y, z), P(x + 1, y, z), P(x, y, z - 1)),
    side: (x, y, z) => plane(P(x, y, z), P(x, y + 1, z), P(x, y, z - 1)),
    top: (x, y, z) => plane(P(x, y, z), P(x + 1, y, z), P(x, y - 1, z)),
    card: (x, y, z = 0, k = 1) => {
      const q = P(x, y, z);
      return pen([k * s, 0, 0, k * s, q[0], q[1]]);
    },
    move: (x, y, z = 0) => {
      const q = P(x, y, z);
      return viewAt(q[0], q[1], s, o);
    },
    tone: {
      front: (c) => (flip ? darken(c, 0.1) : c),
      side: (c) => (flip ? lighten(c, 0.12) : darken(c, 0.24)),
      top: (c) => lighten(c, 0.22),
    },
  };
}

// ---------------------------------------------------------------- looks

const filter = (name: string, content: string) =>
  `<filter id="${name}" x="-10%" y="-20%" width="120%" height="140%" color-interpolation-filters="sRGB">${content}</filter>`;
const fade = (saturation: number, slope: number[], intercept: number[]) =>
  `<feColorMatrix type="saturate" values="${saturation}"/><feComponentTransfer>${['R', 'G', 'B']
    .map((c, i) => `<feFunc${c} type="linear" slope="${slope[i]}" intercept="${intercept[i]}"/>`)
    .join('')}</feComponentTransfer>`;

const lookFilters = {
  /** Outer ink: thickens the silhouette of a whole drawing so that it stands off the ground at any size. */
  sil: '<feComponentTransfer in="SourceAlpha" result="h"><feFuncA type="linear" slope="6" intercept="-5"/></feComponentTransfer><feMorphology in="h" operator="dilate" radius="1.4" result="d"/><feGaussianBlur in="d" stdDeviation=".5" result="a"/><feFlood flood-color="#2b211c"/><feComposite in2="a" operator="in" result="b"/><feMerge><feMergeNode in="b"/><feMergeNode in="SourceGraphic"/></feMerge>',
  /** Not open yet. */
  locked: fade(0.16, [0.52, 0.52, 0.5], [0.34, 0.37, 0.42]),
  /** Raw wood of a building site. */
  timber: '<feColorMatrix values=".42 .5 .14 0 .06  .34 .42 .12 0 .03  .2 .26 .1 0 .02  0 0 0 1 0"/>',
  /** Scenery behind fighters. */
  back: fade(0.82, [0.72, 0.72, 0.72], [0.2, 0.19, 0.17]),
  dusk: '<feColorMatrix values=".72 .06 .04 0 .1  .04 .58 .08 0 .04  .06 .1 .66 0 .12  0 0 0 1 0"/>',
  /** A silhouette in the distance. */
  far: fade(0.42, [0.42, 0.42, 0.4], [0.42, 0.47, 0.45]),
};
export type Look = keyof typeof lookFilters;

const softFilters =
  '<filter id="soft" x="-40%" y="-60%" width="180%" height="220%"><feGaussianBlur stdDeviation="26"/></filter>' +
  '<filter id="soft2" x="-40%" y="-60%" width="180%" height="220%"><feGaussianBlur stdDeviation="9"/></filter>';

export const look = (name: Look, content: string): string => `<g filter="url(#${name})">${content}</g>`;
export const outlined = (content: string): string => look('sil', content);

/** Adds the round line ends of the world and the filters that the drawing uses, and nothing else. */
export function finished(content: string): string {
  const used = (Object.keys(lookFilters) as Look[]).filter((name) => content.includes(`url(#${name})`));
  const defs =
    used.map((name) => filter(name, lookFilters[name])).join('') + (content.includes('url(#soft') ? softFilters : '');
  return `${defs ? `<defs>${defs}</defs>` : ''}<g stroke-linejoin="round" stroke-linecap="round">${content}</g>`;
}

/** A whole SVG document. */
export const svg = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${finished(content)}</svg>`;

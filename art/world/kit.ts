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

export const rect = (x: number, y: number, width: number, height: number, radius = 0): string => {
  const [right, foot] = [x + width, y + height];
  if (!radius) return `M${x} ${y}L${right} ${y}L${right} ${foot}L${x} ${foot}Z`;
  return (
    `M${x + radius} ${y}L${right - radius} ${y}Q${right} ${y} ${right} ${y + radius}` +
    `L${right} ${foot - radius}Q${right} ${foot} ${right - radius} ${foot}` +
    `L${x + radius} ${foot}Q${x} ${foot} ${x} ${foot - radius}L${x} ${y + radius}Q${x} ${y} ${x + radius} ${y}Z`
  );
};

/** An ellipse, or a circle when there is one radius. */
export const oval = (x: number, y: number, a: number, b = a): string => {
  const k = 0.5523;
  return (
    `M${x - a} ${y}C${x - a} ${y - b * k} ${x - a * k} ${y - b} ${x} ${y - b}` +
    `C${x + a * k} ${y - b} ${x + a} ${y - b * k} ${x + a} ${y}C${x + a} ${y + b * k} ${x + a * k} ${y + b} ${x} ${y + b}` +
    `C${x - a * k} ${y + b} ${x - a} ${y + b * k} ${x - a} ${y}Z`
  );
};

/** Straight lines from point to point; open when `close` is false. */
export const polygon = (points: Point[], close = true): string =>
  `M${points.map(([x, y]) => `${tenth(x)} ${tenth(y)}`).join('L')}${close ? 'Z' : ''}`;

/** A soft curve through all the points. */
export function smooth(points: Point[], close = false, roundness = 0.5): string {
  const count = points.length;
  const at = (i: number) => (close ? points[(i + count) % count] : points[Math.max(0, Math.min(count - 1, i))]);
  const reach = roundness / 3;
  let path = `M${tenth(points[0][0])} ${tenth(points[0][1])}`;
  for (let i = 0; i < (close ? count : count - 1); i++) {
    const [before, from, to, after] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const leave = [0, 1].map((axis) => tenth(from[axis] + (to[axis] - before[axis]) * reach));
    const arrive = [0, 1].map((axis) => tenth(to[axis] - (after[axis] - from[axis]) * reach));
    path += `C${leave.join(' ')} ${arrive.join(' ')} ${tenth(to[0])} ${tenth(to[1])}`;
  }
  return path + (close ? 'Z' : '');
}

/** A path whose points lie on a plane, as it is seen on the screen. */
function mapped(path: string, matrix: Matrix | null): string {
  if (!matrix) return path;
  const [a, b, c, d, e, f] = matrix;
  return path.replace(/(-?[\d.]+(?:e-?\d+)?)[ ,]+(-?[\d.]+(?:e-?\d+)?)/g, (_, u, v) => {
    const [x, y] = [Number(u), Number(v)];
    return `${tenth(a * x + c * y + e)} ${tenth(b * x + d * y + f)}`;
  });
}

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

/** How far one unit along the front, away from us and upward leads on the screen. */
interface Camera {
  along: Point;
  away: Point;
  up: number;
  /** Ends of houses can't be seen. */
  frontal?: boolean;
}

/** The town map: x runs along the front, y away from us, z up; the near corner is front right. */
const MAP: Camera = { along: [0.9, 0.2], away: [0.46, -0.46], up: 0.92 };
/** Battle backdrops: the same parts seen from the front. */
export const STAGE: Camera = { along: [1, 0], away: [0, -0.24], up: 1, frontal: true };

export interface ViewOptions {
  /** 1 humble, 2 usual, 3 splendid. */
  rank?: 1 | 2 | 3;
  camera?: Camera;
  mirrored?: boolean;
}

/** A place on the ground, and the pens for everything that is built there. */
export interface View {
  /** Where a place lies on the screen. */
  point(x: number, y: number, z?: number): Point;
  scale: number;
  rank: 1 | 2 | 3;
  frontal: boolean;
  mirrored: boolean;
  /** Pens for walls that face the front or the right, and for what lies flat; the place is their origin. */
  front(x: number, y: number, z: number): Pen;
  side(x: number, y: number, z: number): Pen;
  top(x: number, y: number, z: number): Pen;
  /** A card that faces us: round things and creatures. */
  card(x: number, y: number, z?: number): Pen;
  /** The same view from another place. */
  move(x: number, y: number, z?: number): View;
  /** Colours of the three visible faces. */
  tone: Record<'front' | 'side' | 'top', (colour: string) => string>;
}

export function viewAt(left: number, top: number, scale = 1, options: ViewOptions = {}): View {
  const { rank = 2, camera = MAP, mirrored = false } = options;
  const { along, away, up, frontal = false } = camera;
  const wide = scale * (mirrored ? -1 : 1);
  const point = (x: number, y: number, z = 0): Point => [
    left + wide * (x * along[0] + y * away[0]),
    top + scale * (x * along[1] + y * away[1] - z * up),
  ];
  /** The pen of a plane, from its origin and the points one unit to the right and one unit below. */
  const plane = ([x, y]: Point, right: Point, below: Point) =>
    pen([right[0] - x, right[1] - y, below[0] - x, below[1] - y, x, y]);
  return {
    point,
    scale,
    rank,
    frontal,
    mirrored,
    front: (x, y, z) => plane(point(x, y, z), point(x + 1, y, z), point(x, y, z - 1)),
    side: (x, y, z) => plane(point(x, y, z), point(x, y + 1, z), point(x, y, z - 1)),
    top: (x, y, z) => plane(point(x, y, z), point(x + 1, y, z), point(x, y - 1, z)),
    card: (x, y, z = 0) => {
      const [u, v] = point(x, y, z);
      return pen([scale, 0, 0, scale, u, v]);
    },
    move: (x, y, z = 0) => {
      const [u, v] = point(x, y, z);
      return viewAt(u, v, scale, options);
    },
    tone: {
      front: (colour) => (mirrored ? darken(colour, 0.1) : colour),
      side: (colour) => (mirrored ? lighten(colour, 0.12) : darken(colour, 0.24)),
      top: (colour) => lighten(colour, 0.22),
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

/**
 * Shapes that all drawings are made of. Path functions return path data, the others return SVG fragments;
 * y grows downward and light comes from the upper left.
 *
 * All drawing code speaks of shapes in these words, whichever kit it draws with: `flat(path, colour, opacity)` has no
 * outline, `line(path, colour, width, opacity)` no filling, `inked(path, colour, width)` has both. What has a body also
 * has a style: `ink` is the width of its outline, `depth` the reach of its shade, `inner` what is painted on it.
 */
import { INK, LIGHT, type Tone } from './palette';

let serial = 0;

/** A fresh id for a clip path or gradient. */
export const freshId = (prefix = 'u'): string => prefix + (++serial).toString(36);

/** Starts the ids again, so that a drawing has the same text (and is found in the cache) in every run. */
export const restartIds = (): void => {
  serial = 0;
};

/** Rounds to a tenth: finer steps only make the files longer. */
export const tenth = (value: number): number => Math.round(value * 10) / 10;

// ---------------------------------------------------------------- paths

export type Corners = number | [upperLeft: number, upperRight: number, lowerRight: number, lowerLeft: number];

/** Rounded rectangle. */
export function rect(x: number, y: number, width: number, height: number, radius: Corners = 0): string {
  const radii = typeof radius === 'number' ? [radius, radius, radius, radius] : radius;
  const [a = 0, b = 0, c = 0, d = 0] = radii.map((r) => Math.max(0, Math.min(r, width / 2, height / 2)));
  const turn = (r: number, dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  return (
    `M${tenth(x + a)} ${tenth(y)}H${tenth(x + width - b)}${turn(b, b, b)}` +
    `V${tenth(y + height - c)}${turn(c, -c, c)}H${tenth(x + d)}${turn(d, -d, -d)}V${tenth(y + a)}${turn(a, a, -a)}Z`
  );
}

/** Rectangle with corners bitten in like a begonia leaf: plaques, tickets and inlays. */
export function bitten(x: number, y: number, width: number, height: number, radius = 12): string {
  const turn = (dx: number, dy: number) => `a${radius} ${radius} 0 0 0 ${dx} ${dy}`;
  return (
    `M${x + radius} ${y}H${x + width - radius}${turn(radius, radius)}V${y + height - radius}${turn(-radius, radius)}` +
    `H${x + radius}${turn(-radius, -radius)}V${y + radius}${turn(radius, -radius)}Z`
  );
}

export const ellipse = (x: number, y: number, rx: number, ry: number): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`;

export const circle = (x: number, y: number, radius: number): string => ellipse(x, y, radius, radius);

/** Star with `points` tips; the first one points up. */
export function starPath(x: number, y: number, outer: number, inner: number, points = 5): string {
  const corners = Array.from({ length: 2 * points }, (_, i) => {
    const angle = (i / points - 0.5) * Math.PI;
    const radius = i % 2 ? inner : outer;
    return `${tenth(x + radius * Math.cos(angle))} ${tenth(y + radius * Math.sin(angle))}`;
  });
  return `M${corners.join('L')}Z`;
}

// ---------------------------------------------------------------- painted shapes

/** Opacity of the paint, not of the element: the renderer needs no layer for it. */
const seeThrough = (paint: 'fill' | 'stroke', opacity: number): string =>
  opacity < 1 ? ` ${paint}-opacity="${opacity}"` : '';

/** Shape without outline. */
export const flat = (path: string, fill: string, opacity = 1): string =>
  `<path d="${path}" fill="${fill}"${seeThrough('fill', opacity)}/>`;

/** Bare line with round ends. */
export const line = (path: string, colour: string, width = 5, opacity = 1): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"` +
  ` stroke-linejoin="round"${seeThrough('stroke', opacity)}/>`;

/** Outline of any colour without a fill. */
export const rim = (path: string, colour: string, width: number): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"/>`;

/** Shape with an outline, of ink unless another colour is given. */
export const inked = (path: string, fill: string, width = 5, outline = INK): string =>
  `<path d="${path}" fill="${fill}" stroke="${outline}" stroke-width="${width}" stroke-linejoin="round"` +
  ' stroke-linecap="round"/>';

/** A coloured line with an ink outline around it. */
export const cord = (path: string, colour: string, width = 8, outline = 5): string =>
  line(path, INK, width + 2 * outline) + line(path, colour, width);

export interface BodyStyle {
  /** Width of the ink outline; 0 for none. */
  ink?: number;
  /** How far the lit face is pushed towards the light. */
  depth?: readonly [x: number, y: number];
  /** What is painted on the face, clipped to the shape. */
  inner?: string;
  /** Another colour than the tone's base. */
  face?: string;
}

/** The house way to draw a body: shade on the lower right, lit face, whatever is painted on it, ink outline. */
export function body(path: string, tone: Tone, { ink = 5, depth = LIGHT, inner = '', face }: BodyStyle = {}): string {
  const clip = freshId('b');
  return (
    `<clipPath id="${clip}"><path d="${path}"/></clipPath><path d="${path}" fill="${tone.dk}"/>` +
    `<g clip-path="url(#${clip})">` +
    `<path d="${path}" transform="translate(${depth[0]} ${depth[1]})" fill="${face ?? tone.base}"/>${inner}</g>` +
    (ink ? `<path d="${path}" fill="none" stroke="${INK}" stroke-width="${ink}" stroke-linejoin="round"/>` : '')
  );
}

/** Paint clipped to a shape. */
export function within(path: string, content: string): string {
  const clip = freshId('w');
  return `<clipPath id="${clip}"><path d="${path}"/></clipPath><g clip-path="url(#${clip})">${content}</g>`;
}

/** Moves, turns (degrees, clockwise) and scales a fragment; [-1, 1] mirrors it. */
export const at = (
  x: number,
  y: number,
  scale: number | readonly [x: number, y: number],
  content: string,
  turn = 0,
): string =>
  `<g transform="translate(${tenth(x)} ${tenth(y)})${turn ? ` rotate(${turn})` : ''}` +
  `${scale === 1 ? '' : ` scale(${[scale].flat().join(' ')})`}">${content}</g>`;

/** Draws something for each item of a list. */
export const each = <const Item>(items: readonly Item[], draw: (item: Item, index: number) => string): string =>
  items.map(draw).join('');

// ---------------------------------------------------------------- light

type Stop = [offset: number, colour: string, opacity?: number];
const stopsOf = (stops: readonly Stop[]): string =>
  stops
    .map(
      ([offset, colour, opacity = 1]) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** A gradient from top to bottom, to be named in a fill as `url(#id)`. */
export const verticalFade = (id: string, ...stops: Stop[]): string =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stopsOf(stops)}</linearGradient>`;

/** A soft round light. */
export function glow(x: number, y: number, rx: number, ry: number, colour: string, opacity = 1): string {
  const id = freshId('l');
  const stops = stopsOf([
    [0, colour, opacity],
    [0.35, colour, opacity * 0.62],
    [0.7, colour, opacity * 0.16],
    [1, colour, 0],
  ]);
  return `<radialGradient id="${id}">${stops}</radialGradient>${flat(ellipse(x, y, rx, ry), `url(#${id})`)}`;
}

/** Beams that open from a point, as many as there are gaps between them. */
export function rays(x: number, y: number, radius: number, count: number, colour: string, opacity = 1): string {
  const corner = (i: number) => {
    const angle = (i / count) * Math.PI + 0.1;
    return `${tenth(x + radius * Math.cos(angle))} ${tenth(y + radius * Math.sin(angle))}`;
  };
  const beams = Array.from({ length: count }, (_, i) => `M${x} ${y}L${corner(2 * i)}L${corner(2 * i + 1)}Z`);
  return flat(beams.join(''), colour, opacity);
}

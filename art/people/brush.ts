/**
 * The brush that all people are painted with: a flat colour, one soft shade on the lower right, one light rim on the
 * upper left, and the ink line. Path data and the other shapes come from the house's drawing kit, `art/svg.ts`; `flat`,
 * `line` and `cord` mean the same as there.
 */
import { channels, INK, mix, SNOW, tones } from '../palette';
import { freshId, tenth } from '../svg';

export { mix } from '../palette';

/** The colours of clothes and things. */
export const hue = {
  paper: tones.paper.base,
  cinnabar: tones.cinnabar.base,
  jade: tones.jade.base,
  indigo: tones.indigo.base,
  gold: tones.gold.base,
  moss: tones.moss.base,
  plum: tones.plum.base,
  lacquer: tones.lacquer.base,
  snow: SNOW,
  steel: '#cfd9dc',
  bamboo: '#c9a35c',
  wood: '#8a5a33',
  straw: '#dcb96f',
  leather: '#7a4a2e',
  bone: '#e9dcc0',
};

/** How bright a colour is, from 0 to 1. */
export function luminance(colour: string): number {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return (0.3 * red + 0.59 * green + 0.11 * blue) / 255;
}

/** The one soft shade of a colour: it leans to plum and ink, never to grey. */
export const shade = (colour: string, share = 0.24): string =>
  luminance(colour) > 0.72 ? mix(colour, '#8a5f6c', share * 1.05) : mix(colour, '#2a1836', share);

export const lighten = (colour: string, share = 0.3): string => mix(colour, '#fff1cf', share);

/** 1 while figures are drawn as they will be seen, -1 while they are drawn to be mirrored afterwards. */
let lightSide = 1;

/** Draws something that will be mirrored: the light stays at the upper left, collars stay closed to the right. */
export function forMirror<Result>(draw: () => Result): Result {
  lightSide = -1;
  try {
    return draw();
  } finally {
    lightSide = 1;
  }
}
export const isForMirror = (): boolean => lightSide < 0;

/** The attributes of a line with round ends. */
export const outline = (width: number, colour = INK): string =>
  `stroke="${colour}" stroke-width="${tenth(width)}" stroke-linejoin="round" stroke-linecap="round"`;

/** Written without the leading zero, which makes thousands of drawings shorter. */
const seeThrough = (opacity: number): string => (opacity < 1 ? `opacity="${String(opacity).replace(/^0/, '')}"` : '');

/** Line with round ends. */
export const line = (path: string, colour: string, width: number, opacity = 1): string =>
  `<path d="${path}" fill="none" ${outline(width, colour)} ${seeThrough(opacity)}/>`;

/** Line of ink. */
export const ink = (path: string, width = 3.5): string => line(path, INK, width);

/** Shape without outline. */
export const flat = (path: string, colour: string, opacity = 1): string =>
  `<path d="${path}" fill="${colour}" ${seeThrough(opacity)}/>`;

/** A coloured line with ink on both sides: hems, belts, cords. */
export const cord = (path: string, colour: string, width: number, outline = 3): string =>
  ink(path, width + 2 * outline) + line(path, colour, width);

/** A ring of metal or a closed loop of cord, with ink on both sides. */
export const ring = (path: string, colour: string, width: number, outline = 3): string =>
  `<path d="${path}" fill="none" stroke="${INK}" stroke-width="${tenth(width + 2 * outline)}"/>` +
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/** Shape with an ink outline whose corners stay pointed: leaves, drops. */
export const pointed = (path: string, colour: string, width: number): string =>
  `<path d="${path}" fill="${colour}" stroke="${INK}" stroke-width="${width}"/>`;

/** Closed shape with an ink outline: `inked` without line ends, which a closed shape doesn't have. */
export const edged = (path: string, colour: string, width: number): string =>
  `<path d="${path}" fill="${colour}" stroke="${INK}" stroke-width="${width}" stroke-linejoin="round"/>`;

export interface SolidStyle {
  /** How far the shade reaches in. Below 4 there is no light rim. */
  depth?: number;
  /** Width of the outline; 0 for none. */
  ink?: number;
  shade?: string;
  /** What is painted on the shape, clipped to it. */
  inner?: string;
  /** False leaves the light rim out. */
  rim?: boolean;
  /** An outline that leaves an edge open, where another part joins. */
  open?: string;
}

/** The workhorse: a shape with its shade, its light rim, what is painted on it, and its outline. */
export function solid(path: string, colour: string, style: SolidStyle = {}): string {
  const { depth = 7, ink = 5, inner = '', rim = depth >= 4, open = path } = style;
  const id = freshId('c');
  const glint =
    `<path d="${open}" fill="none" stroke="${lighten(colour, 0.5)}" stroke-width="3" stroke-linejoin="round"` +
    ` opacity=".62" transform="translate(${4.2 * lightSide} 3.2)"/>`;
  return (
    `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">` +
    `<path d="${path}" fill="${style.shade ?? shade(colour)}"/>` +
    `<path d="${path}" fill="${colour}" transform="translate(${-depth * lightSide} ${tenth(-depth * 0.62)})"/>` +
    `${inner}${rim && depth >= 4 ? glint : ''}</g>${ink ? `<path d="${open}" fill="none" ${outline(ink)}/>` : ''}`
  );
}

export type Spot = readonly [x: number, y: number];

/** A tapering tube along points: snakes, tails, necks. `width` gives half its width from 0, the start, to 1. */
export function tube(points: readonly Spot[], width: (along: number) => number) {
  const last = points.length - 1;
  /** Place and normal at a part of the way. */
  const at = (along: number): [x: number, y: number, normalX: number, normalY: number] => {
    const way = Math.min(0.9999, Math.max(0, along)) * last;
    const index = Math.floor(way);
    const part = way - index;
    const [before, from, to, after] = [-1, 0, 1, 2].map(
      (step) => points[Math.max(0, Math.min(last, index + step))]!,
    ) as Spot[];
    const curve = (axis: 0 | 1): [value: number, slope: number] => {
      const first = to![axis] - before![axis];
      const second = 2 * before![axis] - 5 * from![axis] + 4 * to![axis] - after![axis];
      const third = 3 * from![axis] - before![axis] - 3 * to![axis] + after![axis];
      return [
        0.5 * (2 * from![axis] + first * part + second * part * part + third * part * part * part),
        0.5 * (first + 2 * second * part + 3 * third * part * part),
      ];
    };
    const [x, slopeX] = curve(0);
    const [y, slopeY] = curve(1);
    const length = Math.hypot(slopeX, slopeY) || 1;
    return [x, y, -slopeY / length, slopeX / length];
  };
  const left: string[] = [];
  const right: string[] = [];
  const steps = 60;
  for (let step = 0; step <= steps; step++) {
    const along = step / steps;
    const [x, y, normalX, normalY] = at(along);
    const half = width(along);
    left.push(`${tenth(x + normalX * half)} ${tenth(y + normalY * half)}`);
    right.unshift(`${tenth(x - normalX * half)} ${tenth(y - normalY * half)}`);
  }
  return { path: `M${left.join('L')}L${right.join('L')}Z`, at };
}

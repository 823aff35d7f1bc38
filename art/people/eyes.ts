/** Eyes and brows. */
import { INK } from '../palette';
import { circle, ellipse, inked, within } from '../svg';
import { flat, ink, line, mix, solid } from './brush';

/**
 * Holds the sets of eyes and brows from which faces are put together. An eye is a function from a
 * style to an SVG fragment, drawn round its own middle, and most open ones build on shared helpers
 * for ball, light and lash. Brows take just a colour and draw both sides at once, already in head
 * coordinates. The names of both sets double as types, so a new entry can be picked by name at
 * once.
 */
export interface EyeStyle {
  /**
   * Not every look uses it: `old`, `wide` and the closed eyes leave it out, while `glow` fills the
   * whole eye with it.
   */
  iris: string;
  /** The far eye is drawn mirrored, its lights are not. */
  far?: boolean;
  /** Lashes. */
  lady?: boolean;
  /** Colour on the lid. */
  paint?: string | null;
}

/** A light on the eyeball, `x` towards the nose. */
const light = ({ far }: EyeStyle, x: number, y: number, radius: number, opacity = 1): string =>
  flat(circle(far ? -x : x, y, radius), '#fff', opacity);

/**
 * The coloured ellipse is pushed down and clipped 2.2 inside the dark one, which leaves a dark rim
 * and a dark upper half in place of a pupil. With `ry` 13.5 the colour starts at about -1. `y`
 * moves ball, colour and lights together.
 */
const ball = (style: EyeStyle, rx: number, ry: number, y = 0): string =>
  flat(ellipse(0, y, rx, ry), INK) +
  within(ellipse(0, y, rx - 2.2, ry - 2.2), flat(ellipse(0, y + ry * 0.72, rx, ry * 0.8), style.iris)) +
  light(style, -3, y - ry * 0.38, 3.9) +
  light(style, 3.8, y + ry * 0.42, 2, 0.85);

const lash = ({ lady }: EyeStyle): string => (lady ? ink('M-12 -5Q-17 -6 -19 -11', 4.5) : '');

/** Each round 0, 0, with its outer corner to the left. */
export const eyes = {
  bright: (style) => ball(style, 10, 13.5) + ink('M-13 -7Q-3 -18 12 -10', 5.5) + lash(style),
  // The ball is cut off along the upper lid, so the eye looks half closed. The ink stroke runs
  // close to that cut and hides it; change both together.
  calm: (style) =>
    within('M-16 -4Q0 -11 16 -4V20H-16Z', ball(style, 10, 13, 1)) + ink('M-14 -3Q-2 -11 13 -5', 5.5) + lash(style),
  // Without `paint`, or with null, the lid stays bare. The paint comes first so that ball and lid
  // line lie over it. `lady` has no effect here, as the line already sweeps outwards.
  phoenix: (style) =>
    (style.paint
      ? flat('M-12 -8Q-24 -20 -29 -21Q-20 -5 -10 0Z', style.paint, 0.75) +
        flat('M-14 -6Q0 -21 14 -8Q2 -14 -14 -6Z', style.paint, 0.6)
      : '') +
    within('M-20 -8Q-2 -13 16 -1V20H-20Z', ball(style, 9.5, 12.5, 1)) +
    ink('M-20 -13Q-13 -6 -8 -9Q2 -12 13 -3', 5.5),
  // The slanted clip takes off the top of the pupil along the heavy lid line, which gives the
  // stern look.
  sharp: (style) => {
    const iris = within(ellipse(1, 1, 5.5, 8.5), flat(ellipse(1, 8, 6, 7), style.iris));
    const pupil = flat(ellipse(1, 1, 7.5, 10.5), INK) + iris + light(style, -2, -1, 2.8);
    return (
      flat('M-14 -8L13 0Q10 11 -2 11Q-13 8 -14 -8Z', '#fff') +
      within('M-15 -9L15 1V20H-15Z', pupil) +
      ink('M-16 -10L14 0', 6.5) +
      ink('M-12 7Q-3 13 8 9', 2.5)
    );
  },
  // The pupil sits at 2, not 0, so `light` cannot place the gleam. Near, 0 is 2 to the left of the
  // pupil; far, 4 becomes -4 once mirrored, with the pupil at -2, so it is again 2 to the left.
  sly: (style) => {
    const white = 'M-15 -2Q0 -8 14 0Q6 9 -4 8Q-12 6 -15 -2Z';
    const pupil = flat(ellipse(2, 0, 6.5, 9), INK) + flat(ellipse(2, 5, 4, 4), style.iris);
    const gleam = flat(circle(style.far ? 4 : 0, -1, 2.2), '#fff');
    return (
      flat(white, '#fff') + within(white, pupil + gleam) + ink('M-19 -5Q-8 -8 14 0', 5.5) + ink('M-9 9Q0 11 7 7', 2.5)
    );
  },
  old: (style) =>
    flat(ellipse(0, 0, 6.5, 8), INK) +
    light(style, -2, -3, 2.4) +
    ink('M-13 -3Q-2 -13 12 -5', 5) +
    line('M-12 9Q-2 14 9 10', mix(INK, '#a0603c', 0.45), 2.5),
  smile: ({ lady }) => ink('M-13 3Q0 -14 13 2', 6) + (lady ? ink('M-13 3L-18 0', 4) : ''),
  shut: ({ lady }) => ink('M-13 -3Q0 9 13 -3', 6) + (lady ? ink('M-12 -1L-18 1M-7 3L-10 7', 3.5) : ''),
  wide: () =>
    inked(ellipse(0, -1, 13.5, 15), '#fff', 4.5) + flat(circle(1, 0, 4.6), INK) + flat(circle(-0.5, -1.5, 1.6), '#fff'),
  glow: ({ iris }) =>
    flat('M-15 -9L14 0Q8 11 -3 9Q-13 6 -15 -9Z', iris) + flat(ellipse(1, 1, 3, 5), '#fff') + ink('M-16 -10L14 0', 6),
  cross: () => ink('M-9 -9L8 7M8 -9L-9 7', 6),
  squeeze: () => ink('M-10 -10L8 -1L-10 8', 6),
} satisfies Record<string, (style: EyeStyle) => string>;

/**
 * `satisfies` checks the functions but keeps the exact keys, so this is the list of names and not
 * just `string`.
 */
export type EyesName = keyof typeof eyes;

/** The near and the far brow, their middles at -19, -81 and 44, -82 of the head. */
export const brows = {
  soft: (colour) => line('M-32 -79Q-20 -89 -6 -82', colour, 6) + line('M32 -83Q43 -90 55 -80', colour, 6),
  thin: (colour) => line('M-34 -78Q-20 -92 -5 -83', colour, 4.2) + line('M31 -84Q43 -92 56 -79', colour, 4.2),
  // The outline takes the brow's own colour instead of ink, so the tapered shape stays one flat
  // blade.
  sword: (colour) =>
    inked('M-40 -93Q-22 -93 -3 -77Q-4 -73 -8 -73Q-24 -82 -40 -93Z', colour, 2, colour) +
    inked('M64 -93Q48 -93 29 -77Q30 -73 34 -73Q50 -82 64 -93Z', colour, 2, colour),
  thick: (colour) => line('M-34 -80Q-20 -87 -6 -79', colour, 9.5) + line('M31 -80Q44 -88 57 -81', colour, 9.5),
  angry: (colour) => line('M-36 -88L-5 -74', colour, 9) + line('M31 -74L59 -88', colour, 9),
  worry: (colour) => line('M-34 -76Q-18 -86 -6 -88', colour, 6) + line('M32 -88Q44 -86 57 -76', colour, 6),
  long: (colour) =>
    hairy('M-4 -83Q-24 -96 -42 -84Q-52 -72 -51 -44Q-43 -66 -32 -72Q-16 -78 -4 -74Z', colour) +
    hairy('M30 -83Q46 -95 60 -84Q72 -72 72 -46Q62 -66 54 -72Q42 -78 30 -74Z', colour),
  bushy: (colour) =>
    hairy('M-3 -86L-20 -93L-40 -87L-46 -75L-36 -78L-32 -71L-22 -76L-14 -70L-3 -75Z', colour) +
    hairy('M29 -86L44 -94L60 -87L67 -75L57 -78L53 -71L44 -76L37 -70L29 -75Z', colour),
  dot: (colour) => flat(ellipse(-20, -84, 8, 5), colour) + flat(ellipse(44, -84, 7, 5), colour),
} satisfies Record<string, (colour: string) => string>;

export type BrowsName = keyof typeof brows;

/**
 * Stands below `brows`, which works because the entries call it only when they are run. Calling
 * `long` or `bushy` while this module is still loading would fail.
 */
const hairy = (path: string, colour: string): string => solid(path, colour, { ink: 4, depth: 3 });

/** Mouths and beards, in the units of the head. The middle of the lips is about 18, -20. */
import { INK } from '../palette';
import { ellipse, inked, within } from '../svg';
import { cord, flat, hue, ink, lighten, line, mix, type SolidStyle, shade, solid } from './brush';

/**
 * The dark ground of an open mouth. Teeth and tongue are painted over it.
 */
const PALATE = '#7c2d2a';
const TONGUE = '#e0786a';

/** An open mouth, with its teeth and tongue painted inside. */
const open = (path: string, inside: string): string => inked(path, PALATE, 4.5) + within(path, inside);

/**
 * Each entry is called with the colour of the lips, though `lips` alone uses it; the others have
 * fixed colours.
 */
export const mouths = {
  smile: () => ink('M5 -21Q17 -12 30 -22', 4.5),
  small: () => ink('M11 -20Q18 -15 26 -20', 4.5),
  flat: () => ink('M7 -18Q18 -20 29 -18', 4.5),
  smirk: () => ink('M4 -19Q20 -11 34 -25', 4.8),
  frown: () => ink('M5 -14Q18 -24 31 -15', 5),
  pout: () => ink('M10 -17Q14 -22 18 -18Q22 -22 27 -17', 4.2),
  // Two darker tones are mixed from the given colour, 35% towards ink for the rim and 55% for the
  // line between the lips, so any lip colour keeps its contrast.
  lips: (lip) =>
    inked('M8 -21Q14 -25 18.5 -22Q23 -25 29 -22Q20 -9 8 -21Z', lip, 1.5, mix(lip, INK, 0.35)) +
    line('M5 -23Q18 -16 32 -24', mix(lip, INK, 0.55), 3),
  // Teeth and tongue are simple shapes larger than the mouth: the teeth start at -30, above the
  // lip at -26, and the tongue is centred near the lower edge. `within` cuts them to the opening,
  // so they need not follow its curve.
  grin: () =>
    open(
      'M0 -26Q18 -20 36 -28Q34 -4 17 -5Q3 -6 0 -26Z',
      flat('M-4 -30H40V-18Q18 -13 -4 -18Z', '#fff') + flat(ellipse(18, -4, 11, 7), TONGUE),
    ),
  open: () => open('M7 -24Q18 -20 29 -25Q28 -7 18 -7Q8 -8 7 -24Z', flat(ellipse(18, -7, 8, 5), TONGUE)),
  shout: () =>
    open(
      'M1 -29Q18 -35 35 -29Q38 -2 18 -2Q-2 -2 1 -29Z',
      flat('M-4 -36H42V-24H-4Z', '#fff') + flat(ellipse(18, -2, 12, 8), TONGUE),
    ),
  // The teeth are the white shape itself, so there is nothing to cut. The lines have to come
  // second to stay visible on the white.
  grit: () =>
    inked('M1 -25Q18 -29 35 -25L33 -10Q18 -7 3 -10Z', '#fff', 4.5) +
    ink('M2 -18H34M10 -26V-9M18 -27V-9M26 -26V-9', 2.5),
  fang: () => ink('M3 -22Q18 -14 34 -24', 4.8) + inked('M25 -20L28 -9L32 -22Z', '#fff', 3),
  // The mouth is drawn first so that the roots of both tusks cover its line.
  tusks: () =>
    ink('M-2 -18Q18 -10 38 -18', 5) +
    inked('M1 -16L-2 -34L9 -15Z', hue.bone, 4) +
    inked('M27 -14L38 -34L37 -17Z', hue.bone, 4),
  tongue: () => ink('M4 -21Q18 -13 33 -23', 4.8) + inked('M20 -17Q34 -18 35 -8Q34 3 25 2Q17 0 20 -17Z', TONGUE, 4),
  straw: () =>
    ink('M7 -19Q18 -14 30 -20', 4.5) +
    line('M28 -19Q48 -22 62 -36', '#7b8f3c', 4) +
    inked('M58 -34Q62 -46 74 -46Q72 -34 62 -32Z', '#a8b356', 3),
} satisfies Record<string, (lip: string) => string>;

/**
 * Also types `usualMouth` below, so a beard can't name a mouth that isn't in the table.
 */
export type MouthName = keyof typeof mouths;

/**
 * For beards that paint their own lips over the hair.
 */
const LIPS_IN_BEARD = '#b5604c';

const tuft = (path: string, colour: string, style: SolidStyle = {}): string =>
  solid(path, colour, { ink: 5, depth: 5, ...style });

/**
 * Tells whoever draws the face how beard and mouth go together. With `mouth` left out, the beard
 * neither brings a mouth nor hangs over one.
 */
export interface Beard {
  draw: (colour: string) => string;
  /** The beard brings its own mouth, or hangs over it. */
  mouth?: 'own' | 'under';
  /** The mouth that goes with it when none is named. */
  usualMouth?: MouthName;
}

export const beards = {
  goatee: {
    // The two strokes beside the mouth are in ink, not in the given colour, which colours the tuft
    // alone.
    draw: (colour) =>
      tuft('M10 -6Q17 -9 25 -6Q28 12 18 26Q8 12 10 -6Z', colour) +
      ink('M6 -26Q-4 -24 -9 -14', 5) +
      ink('M29 -27Q38 -25 42 -16', 5),
  },
  moustache: {
    // Hangs down over the lips, hence `under`: a mouth painted later would lie on top of the hair.
    draw: (colour) =>
      tuft('M18 -28Q2 -34 -10 -18Q-14 -10 -20 -10Q-4 0 18 -20Q36 -2 50 -12Q44 -12 42 -20Q32 -34 18 -28Z', colour),
    mouth: 'under',
    usualMouth: 'small',
  },
  strands: {
    draw: (colour) =>
      cord('M12 -28Q-8 -26 -12 22', lighten(colour, 0.1), 2.6, 1.95) +
      cord('M26 -28Q44 -26 46 20', lighten(colour, 0.1), 2.6, 1.95),
  },
  full: {
    // The lips are added after the tuft because the hair covers the place of the mouth. With
    // `own`, drawing another mouth as well would give the face two.
    draw: (colour) =>
      tuft(
        'M-62 -44Q-48 -34 -34 -34Q-22 -36 -14 -30Q4 -40 18 -33Q34 -40 48 -32Q56 -36 66 -42Q70 -10 54 14Q38 36 16 36Q-16 36 -42 12Q-58 -8 -62 -44Z',
        colour,
        { inner: line('M-20 6Q-14 22 -6 28M44 6Q38 20 32 26', shade(colour, 0.5), 3) },
      ) + line('M7 -19Q18 -13 29 -20', lighten(hue.cinnabar, 0.35), 4.5),
    mouth: 'own',
  },
  long: {
    draw: (colour) =>
      tuft(
        'M-34 -22Q-20 -36 4 -33Q18 -28 32 -33Q50 -36 60 -24Q62 6 48 40Q36 70 20 92Q8 70 -6 44Q-30 14 -34 -22Z',
        colour,
        { inner: line('M2 0Q4 34 14 62M36 0Q36 26 30 48', shade(colour, 0.4), 3.2) },
      ) + line('M8 -19Q18 -14 28 -19', LIPS_IN_BEARD, 4.5),
    mouth: 'own',
  },
  fork: {
    draw: (colour) =>
      tuft(
        'M-24 -14Q-10 -32 8 -29Q18 -25 30 -29Q46 -31 54 -16Q58 14 48 50Q36 42 26 20Q20 12 14 20Q6 44 -8 52Q-22 20 -24 -14Z',
        colour,
      ) + line('M8 -17Q18 -12 28 -17', LIPS_IN_BEARD, 4.5),
    mouth: 'own',
  },
  wild: {
    // Has no lips of its own. It suggests a grin but leaves `mouth` unset, so the mouth stays a
    // separate drawing.
    draw: (colour) =>
      tuft(
        'M-64 -52L-50 -36L-34 -36Q-24 -38 -12 -30Q4 -40 18 -33Q34 -40 46 -32L58 -38L67 -50L74 -24L64 -14L68 6L50 8L46 28L28 22L18 40L4 24L-14 30L-20 12L-42 12L-42 -6L-62 -12L-56 -26Z',
        colour,
      ),
    usualMouth: 'grin',
  },
} satisfies Record<string, Beard>;

export type BeardName = keyof typeof beards;

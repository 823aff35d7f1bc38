/**
 * Heads: skulls and ears, and the faces on them. 0, 0 is the joint of the neck, the chin lies at 15, 8, the crown at
 * y -136. Heads look to the right, in three-quarter view.
 */
import { INK } from '../palette';
import { at, circle, ellipse, inked, within } from '../svg';
import { flat, ink, line, mix, shade, solid } from './brush';
import { type BrowsName, brows, type EyeStyle, type EyesName, eyes } from './eyes';
import { blindfold, type MarkName, marksOf, onSkin, overEyes, overSkin, peg } from './marks';
import { type Beard, type BeardName, beards, type MouthName, mouths } from './mouths';

/**
 * Nothing is required, so an empty object is a full face; the defaults sit in the functions that
 * draw the parts. For nose, ear and blush, false leaves the part out, while undefined brings its
 * default.
 */
export interface Face {
  jaw?: JawName;
  skin?: string;
  eyes?: EyesName | readonly [near: EyesName, far: EyesName];
  eyeSize?: number;
  iris?: string;
  brows?: BrowsName;
  browColour?: string;
  /**
   * It wins over the usual mouth of a beard, but has no effect with a beard that brings its own.
   */
  mouth?: MouthName;
  lip?: string;
  beard?: BeardName | 'stubble' | null;
  nose?: 'big' | 'red' | false;
  ear?: EarName | false;
  ring?: string;
  marks?: readonly MarkName[];
  markColour?: string;
  /** Lashes and fuller lips. */
  lady?: boolean;
  paint?: string | null;
  blush?: string | false;
}

/**
 * These outlines are drawn by head and used again by features to clip what lies on the skin, so
 * both need the same jaw. The top curve of the soft one peaks at (-86 - 3 * 152) / 4 = -135.5, the
 * crown that hats are fitted to.
 */
const jaws = {
  soft: 'M-66 -86C-68 -58 -64 -36 -46 -17C-30 -1 -6 8 15 8C36 8 53 -6 61 -24C67 -36 69 -45 66 -56C65 -63 66 -72 67 -86C66 -152 -64 -152 -66 -86Z',
  fine: 'M-64 -86C-66 -58 -63 -38 -45 -19C-28 -2 0 11 17 11C32 11 50 -9 59 -27C65 -39 67 -47 64 -57C63 -63 64 -72 65 -86C64 -150 -62 -150 -64 -86Z',
  square:
    'M-67 -86C-69 -58 -68 -34 -56 -14C-44 4 -14 10 14 10C42 10 58 2 64 -16C69 -32 70 -44 68 -56C67 -63 67 -72 68 -86C67 -152 -65 -152 -67 -86Z',
  round:
    'M-67 -84C-72 -54 -72 -28 -52 -9C-36 4 -10 8 14 8C38 8 58 0 67 -18C74 -34 72 -46 68 -56C66 -63 67 -72 68 -84C67 -150 -65 -150 -67 -84Z',
  gaunt:
    'M-64 -88C-66 -60 -58 -38 -42 -18C-28 0 -4 15 15 15C34 15 47 -4 55 -24C60 -35 65 -45 63 -57C62 -64 64 -74 65 -88C64 -152 -62 -152 -64 -88Z',
} satisfies Record<string, string>;

export type JawName = keyof typeof jaws;

/**
 * A name found here wins over a CSS colour of the same name: tan gives #dfa878. Text that is not a
 * key is used as the colour itself.
 */
const skins = {
  fair: '#f9dcc1',
  warm: '#f3cba6',
  tan: '#dfa878',
  dark: '#b97f55',
  pale: '#f0e4dc',
  grey: '#b9c0b4',
  green: '#b4c39a',
  ruddy: '#eeb08e',
} satisfies Record<string, string>;

/** A named skin colour or one of its own. */
export const skinOf = ({ skin = 'warm' }: Face): string => (skins as Record<string, string>)[skin] ?? skin;

const ears = {
  round: 'M-54 -64Q-70 -76 -78 -60Q-80 -42 -66 -32Q-56 -28 -53 -38Z',
  point: 'M-52 -66Q-66 -82 -98 -86Q-88 -56 -70 -40Q-56 -32 -52 -44Z',
  long: 'M-56 -66Q-74 -76 -80 -58Q-82 -44 -74 -34Q-76 -12 -66 -10Q-56 -12 -56 -34Z',
} satisfies Record<string, string>;

type EarName = keyof typeof ears;

/** The skull without a face. The hairline throws a soft shade on the forehead, a wide brim one down to the eyes. */
export function head(face: Face = {}, above: { fringe?: string | null; brim?: boolean } = {}): string {
  const skin = skinOf(face);
  const dark = shade(skin, 0.2);
  const ear =
    face.ear === false
      ? ''
      : solid(ears[face.ear ?? 'round'], skin, { depth: 3, inner: line('M-62 -60Q-71 -60 -69 -46', dark, 3) }) +
        (face.ring ? inked(circle(-68, -24, 5.5), face.ring, 3.5) : '');
  // The fringe is repeated in dark skin, 3 to the right and 9 down, so a strip shows below hair
  // drawn in the original place. The shade of a brim reaches y -66 in the middle, just above the
  // eyes at -55.
  const cast =
    (above.fringe ? `<path d="${above.fringe}" fill="${dark}" transform="translate(3 9)"/>` : '') +
    (above.brim ? flat('M-90 -170H90V-76Q10 -58 -90 -72Z', dark) : '');
  // The ear comes first because its inner edge, near x -53, has to vanish under the skull.
  return ear + solid(jaws[face.jaw ?? 'soft'], skin, { depth: 6, shade: dark, rim: false, inner: cast });
}

/** Everything that lies on the skull: the layer that changes with the mood. */
export function features(face: Face = {}, hair = '#3a3035'): string {
  const skin = skinOf(face);
  // The order is the stacking. Blush, stubble and the first marks are clipped to the jaw; what
  // follows may cross its outline.
  return (
    within(jaws[face.jaw ?? 'soft'], blush(face) + stubble(face, skin) + marksOf(face, skin, onSkin)) +
    marksOf(face, skin, overSkin) +
    nose(face, skin) +
    lookOf(face) +
    marksOf(face, skin, overEyes) +
    brows[face.brows ?? 'soft'](browColour(face, hair)) +
    lowerFace(face, hair)
  );
}

function blush({ blush = '#e8816a', lady }: Face): string {
  if (!blush) return '';
  // The far cheek is narrower, as the head is turned. It reaches x 67, past the edge of the soft
  // jaw, and relies on the clipping in features.
  const cheek = (x: number, rx: number) =>
    `<path d="${ellipse(x, -33, rx, 8)}" fill="${blush}" opacity="${lady ? 0.5 : 0.36}"/>`;
  return cheek(-35, 13) + cheek(57, 10);
}

const stubble = ({ beard }: Face, skin: string): string =>
  beard === 'stubble'
    ? flat('M-52 -34Q-20 -26 -6 -32Q18 -42 42 -32Q54 -28 68 -34V20H-60Z', mix(skin, '#4b4a52', 0.3))
    : '';

function nose(face: Face, skin: string): string {
  // Functions, so that just the chosen nose is drawn. A peg is added afterwards, even when there
  // is no nose.
  const shapes = {
    big: () =>
      solid('M20 -54Q34 -50 36 -38Q34 -28 20 -29Q10 -30 12 -38Z', mix(skin, '#d9694f', 0.25), { ink: 4.5, depth: 3 }),
    red: () => flat(ellipse(24, -38, 10, 8), '#d9694f', 0.75) + ink('M27 -44Q33 -37 25 -34', 3.6),
    small: () => line('M25 -45Q31 -38 24 -36', mix(skin, INK, 0.72), 3.6),
  };
  return (face.nose === false ? '' : shapes[face.nose ?? 'small']()) + (face.marks?.includes('peg') ? peg() : '');
}

/** Both eyes, or what is there instead. */
function lookOf(face: Face): string {
  // Lady must stand before eyeSize, whose default reads it.
  const { iris = '#8a5a3a', lady, paint, marks = [], eyes: names = 'bright', eyeSize = lady ? 1.24 : 1.14 } = face;
  const [near, far] = typeof names === 'string' ? [names, names] : names;
  const style: EyeStyle = { iris, lady, paint };
  // A patch leaves out the near eye. The far one is flipped and narrowed: a size of 1.14 gives an
  // x scale of about -1.
  const pair =
    (marks.includes('patch') ? '' : at(-17, -55, eyeSize, eyes[near](style))) +
    at(41, -55, [-0.88 * eyeSize, eyeSize], eyes[far]({ ...style, far: true }));
  return marks.includes('blind') ? blindfold() : pair;
}

/** Brows are darker than the hair, unless they are as thick as a beard. */
const browColour = ({ browColour, brows }: Face, hair: string): string =>
  browColour ?? (brows === 'long' || brows === 'bushy' ? hair : mix(hair, INK, 0.5));

/** Beard and mouth. */
function lowerFace(face: Face, hair: string): string {
  // Stubble has no entry in beards; it is already on the skin by now.
  const beard: Beard | null = face.beard && face.beard !== 'stubble' ? beards[face.beard] : null;
  const hairs = beard?.draw(hair) ?? '';
  if (beard?.mouth === 'own') return hairs;
  const mouth = mouths[face.mouth ?? beard?.usualMouth ?? 'smile'](face.lip ?? '#b5463c');
  // Hair covers the mouth for a beard marked under; otherwise the mouth lies on top.
  return beard?.mouth === 'under' ? mouth + hairs : hairs + mouth;
}

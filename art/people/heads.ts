/**
 * Heads: skull, ears, eyes, brows, mouths, beards, scars and make-up. 0, 0 is the joint of the neck, the chin lies at
 * 15, 8, the crown at y -136. Heads look to the right, in three-quarter view.
 */
import { INK } from '../palette';
import { circle, ellipse, inked, within } from '../svg';
import { fill, hue, lighten, line, mix, outline, place, type SolidStyle, shade, solid } from './brush';

export type EyesName =
  'bright' | 'calm' | 'phoenix' | 'sharp' | 'sly' | 'old' | 'smile' | 'shut' | 'wide' | 'glow' | 'cross' | 'squeeze';
export type BrowsName = 'soft' | 'thin' | 'sword' | 'thick' | 'angry' | 'worry' | 'long' | 'bushy' | 'dot';
export type MouthName =
  | 'smile'
  | 'small'
  | 'flat'
  | 'smirk'
  | 'frown'
  | 'pout'
  | 'lips'
  | 'grin'
  | 'open'
  | 'shout'
  | 'grit'
  | 'fang'
  | 'tusks'
  | 'straw'
  | 'tongue';
export type BeardName = 'goatee' | 'moustache' | 'strands' | 'full' | 'long' | 'fork' | 'stubble' | 'wild';
export type MarkName =
  | 'wrinkles'
  | 'tattoo'
  | 'opera'
  | 'stripe'
  | 'soot'
  | 'plaster'
  | 'scar'
  | 'scar2'
  | 'mole'
  | 'flower'
  | 'drop'
  | 'moon'
  | 'patch'
  | 'blind'
  | 'glasses'
  | 'green'
  | 'peg';

export interface Face {
  jaw?: JawName;
  skin?: string;
  eyes?: EyesName | readonly [near: EyesName, far: EyesName];
  eyeSize?: number;
  iris?: string;
  brows?: BrowsName;
  browColour?: string;
  mouth?: MouthName;
  lip?: string;
  beard?: BeardName | null;
  nose?: 'big' | 'red' | false;
  ear?: 'point' | 'long' | false;
  ring?: string;
  marks?: readonly MarkName[];
  markColour?: string;
  /** Lashes and fuller lips. */
  lady?: boolean;
  paint?: string | null;
  blush?: string | false;
}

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

const NEAR = [-17, -55] as const;
const FAR = [41, -55] as const;

function eye(type: EyesName, iris: string, o: { lady?: boolean; far?: boolean; paint?: string | null }): string {
  // Drawn around (0,0), outer corner to the left. lady adds a lash.
  const lash = o.lady ? line('M-12 -5Q-17 -6 -19 -11', 4.5) : '';
  const m = o.far ? -1 : 1; // the far eye is drawn mirrored; its lights are not
  const ball = (rx: number, ry: number, dy = 0) =>
    fill(ellipse(0, dy, rx, ry), INK) +
    within(ellipse(0, dy, rx - 2.2, ry - 2.2), fill(ellipse(0, dy + ry * 0.72, rx, ry * 0.8), iris)) +
    fill(circle(-3 * m, dy - ry * 0.38, 3.9), '#fff') +
    fill(circle(3.8 * m, dy + ry * 0.42, 2), '#fff', 'opacity=".85"');
  const lid = (d: string, w = 5.5) => line(d, w);
  switch (type) {
    case 'bright':
      return ball(10, 13.5) + lid('M-13 -7Q-3 -18 12 -10') + lash;
    case 'calm':
      return within('M-16 -4Q0 -11 16 -4V20H-16Z', ball(10, 13, 1)) + lid('M-14 -3Q-2 -11 13 -5') + lash;
    case 'phoenix':
      return (
        (o.paint
          ? fill('M-12 -8Q-24 -20 -29 -21Q-20 -5 -10 0Z', o.paint, 'opacity=".75"') +
            fill('M-14 -6Q0 -21 14 -8Q2 -14 -14 -6Z', o.paint, 'opacity=".6"')
          : '') +
        within('M-20 -8Q-2 -13 16 -1V20H-20Z', ball(9.5, 12.5, 1)) +
        lid('M-20 -13Q-13 -6 -8 -9Q2 -12 13 -3', 5.5)
      );
    case 'sharp':
      return (
        fill('M-14 -8L13 0Q10 11 -2 11Q-13 8 -14 -8Z', '#fff') +
        within(
          'M-15 -9L15 1V20H-15Z',
          fill(ellipse(1, 1, 7.5, 10.5), INK) +
            within(ellipse(1, 1, 5.5, 8.5), fill(ellipse(1, 8, 6, 7), iris)) +
            fill(circle(-2 * m, -1, 2.8), '#fff'),
        ) +
        lid('M-16 -10L14 0', 6.5) +
        line('M-12 7Q-3 13 8 9', 2.5)
      );
    case 'sly':
      return (
        fill('M-15 -2Q0 -8 14 0Q6 9 -4 8Q-12 6 -15 -2Z', '#fff') +
        within(
          'M-15 -2Q0 -8 14 0Q6 9 -4 8Q-12 6 -15 -2Z',
          fill(ellipse(2, 0, 6.5, 9), INK) + fill(ellipse(2, 5, 4, 4), iris) + fill(circle(2 - 2 * m, -1, 2.2), '#fff'),
        ) +
        lid('M-19 -5Q-8 -8 14 0', 5.5) +
        line('M-9 9Q0 11 7 7', 2.5)
      );
    case 'old':
      return (
        fill(ellipse(0, 0, 6.5, 8), INK) +
        fill(circle(-2 * m, -3, 2.4), '#fff') +
        lid('M-13 -3Q-2 -13 12 -5', 5) +
        line('M-12 9Q-2 14 9 10', 2.5, mix(INK, '#a0603c', 0.45))
      );
    case 'smile':
      return lid('M-13 3Q0 -14 13 2', 6) + (o.lady ? line('M-13 3L-18 0', 4) : '');
    case 'shut':
      return lid('M-13 -3Q0 9 13 -3', 6) + (o.lady ? line('M-12 -1L-18 1M-7 3L-10 7', 3.5) : '');
    case 'wide':
      return (
        inked(ellipse(0, -1, 13.5, 15), '#fff', 4.5) +
        fill(circle(1, 0, 4.6), INK) +
        fill(circle(-0.5, -1.5, 1.6), '#fff')
      );
    case 'glow':
      return (
        fill('M-15 -9L14 0Q8 11 -3 9Q-13 6 -15 -9Z', iris) + fill(ellipse(1, 1, 3, 5), '#fff') + lid('M-16 -10L14 0', 6)
      );
    case 'cross':
      return lid('M-9 -9L8 7M8 -9L-9 7', 6);
    case 'squeeze':
      return lid('M-10 -10L8 -1L-10 8', 6);
  }
  return '';
}

function brows(type: BrowsName, c: string): string {
  // near brow centre (-19,-81), far brow centre (44,-82)
  switch (type) {
    case 'soft':
      return line('M-32 -79Q-20 -89 -6 -82', 6, c) + line('M32 -83Q43 -90 55 -80', 6, c);
    case 'thin':
      return line('M-34 -78Q-20 -92 -5 -83', 4.2, c) + line('M31 -84Q43 -92 56 -79', 4.2, c);
    case 'sword':
      return (
        fill('M-40 -93Q-22 -93 -3 -77Q-4 -73 -8 -73Q-24 -82 -40 -93Z', c, outline(2, c)) +
        fill('M64 -93Q48 -93 29 -77Q30 -73 34 -73Q50 -82 64 -93Z', c, outline(2, c))
      );
    case 'thick':
      return line('M-34 -80Q-20 -87 -6 -79', 9.5, c) + line('M31 -80Q44 -88 57 -81', 9.5, c);
    case 'angry':
      return line('M-36 -88L-5 -74', 9, c) + line('M31 -74L59 -88', 9, c);
    case 'worry':
      return line('M-34 -76Q-18 -86 -6 -88', 6, c) + line('M32 -88Q44 -86 57 -76', 6, c);
    case 'long':
      return (
        solid('M-4 -83Q-24 -96 -42 -84Q-52 -72 -51 -44Q-43 -66 -32 -72Q-16 -78 -4 -74Z', c, { ink: 4, depth: 3 }) +
        solid('M30 -83Q46 -95 60 -84Q72 -72 72 -46Q62 -66 54 -72Q42 -78 30 -74Z', c, { ink: 4, depth: 3 })
      );
    case 'bushy':
      return (
        solid('M-3 -86L-20 -93L-40 -87L-46 -75L-36 -78L-32 -71L-22 -76L-14 -70L-3 -75Z', c, { ink: 4, depth: 3 }) +
        solid('M29 -86L44 -94L60 -87L67 -75L57 -78L53 -71L44 -76L37 -70L29 -75Z', c, { ink: 4, depth: 3 })
      );
    case 'dot':
      return fill(ellipse(-20, -84, 8, 5), c) + fill(ellipse(44, -84, 7, 5), c);
  }
  return '';
}

function mouth(type: MouthName, lip = '#b5463c'): string {
  switch (type) {
    case 'smile':
      return line('M5 -21Q17 -12 30 -22', 4.5);
    case 'small':
      return line('M11 -20Q18 -15 26 -20', 4.5);
    case 'flat':
      return line('M7 -18Q18 -20 29 -18', 4.5);
    case 'smirk':
      return line('M4 -19Q20 -11 34 -25', 4.8);
    case 'frown':
      return line('M5 -14Q18 -24 31 -15', 5);
    case 'pout':
      return line('M10 -17Q14 -22 18 -18Q22 -22 27 -17', 4.2);
    case 'lips':
      return (
        fill('M8 -21Q14 -25 18.5 -22Q23 -25 29 -22Q20 -9 8 -21Z', lip, outline(1.5, mix(lip, INK, 0.35))) +
        line('M5 -23Q18 -16 32 -24', 3, mix(lip, INK, 0.55))
      );
    case 'grin':
      return (
        inked('M0 -26Q18 -20 36 -28Q34 -4 17 -5Q3 -6 0 -26Z', '#7c2d2a', 4.5) +
        within(
          'M0 -26Q18 -20 36 -28Q34 -4 17 -5Q3 -6 0 -26Z',
          fill('M-4 -30H40V-18Q18 -13 -4 -18Z', '#fff') + fill(ellipse(18, -4, 11, 7), '#e0786a'),
        )
      );
    case 'open':
      return (
        inked('M7 -24Q18 -20 29 -25Q28 -7 18 -7Q8 -8 7 -24Z', '#7c2d2a', 4.5) +
        within('M7 -24Q18 -20 29 -25Q28 -7 18 -7Q8 -8 7 -24Z', fill(ellipse(18, -7, 8, 5), '#e0786a'))
      );
    case 'shout':
      return (
        inked('M1 -29Q18 -35 35 -29Q38 -2 18 -2Q-2 -2 1 -29Z', '#7c2d2a', 4.5) +
        within(
          'M1 -29Q18 -35 35 -29Q38 -2 18 -2Q-2 -2 1 -29Z',
          fill('M-4 -36H42V-24H-4Z', '#fff') + fill(ellipse(18, -2, 12, 8), '#e0786a'),
        )
      );
    case 'grit':
      return (
        inked('M1 -25Q18 -29 35 -25L33 -10Q18 -7 3 -10Z', '#fff', 4.5) +
        line('M2 -18H34M10 -26V-9M18 -27V-9M26 -26V-9', 2.5)
      );
    case 'fang':
      return line('M3 -22Q18 -14 34 -24', 4.8) + inked('M25 -20L28 -9L32 -22Z', '#fff', 3);
    case 'tusks':
      return (
        line('M-2 -18Q18 -10 38 -18', 5) +
        inked('M1 -16L-2 -34L9 -15Z', hue.bone, 4) +
        inked('M27 -14L38 -34L37 -17Z', hue.bone, 4)
      );
    case 'tongue':
      return line('M4 -21Q18 -13 33 -23', 4.8) + inked('M20 -17Q34 -18 35 -8Q34 3 25 2Q17 0 20 -17Z', '#e0786a', 4);
    case 'straw':
      return (
        line('M7 -19Q18 -14 30 -20', 4.5) +
        line('M28 -19Q48 -22 62 -36', 4, '#7b8f3c') +
        fill('M58 -34Q62 -46 74 -46Q72 -34 62 -32Z', '#a8b356', outline(3))
      );
  }
  return '';
}

function beard(type: BeardName, col: string): string {
  const s = (d: string, o: SolidStyle = {}) => solid(d, col, { ink: 5, depth: 5, ...o });
  switch (type) {
    case 'goatee':
      return (
        s('M10 -6Q17 -9 25 -6Q28 12 18 26Q8 12 10 -6Z') +
        line('M6 -26Q-4 -24 -9 -14', 5, INK) +
        line('M29 -27Q38 -25 42 -16', 5, INK)
      );
    case 'moustache':
      return s('M18 -28Q2 -34 -10 -18Q-14 -10 -20 -10Q-4 0 18 -20Q36 -2 50 -12Q44 -12 42 -20Q32 -34 18 -28Z');
    case 'strands':
      return (
        line('M12 -28Q-8 -26 -12 22', 6.5, INK) +
        line('M12 -28Q-8 -26 -12 22', 2.6, lighten(col, 0.1)) +
        line('M26 -28Q44 -26 46 20', 6.5, INK) +
        line('M26 -28Q44 -26 46 20', 2.6, lighten(col, 0.1))
      );
    case 'full':
      return (
        s(
          'M-62 -44Q-48 -34 -34 -34Q-22 -36 -14 -30Q4 -40 18 -33Q34 -40 48 -32Q56 -36 66 -42Q70 -10 54 14Q38 36 16 36Q-16 36 -42 12Q-58 -8 -62 -44Z',
          { inner: line('M-20 6Q-14 22 -6 28M44 6Q38 20 32 26', 3, shade(col, 0.5)) },
        ) + line('M7 -19Q18 -13 29 -20', 4.5, lighten(hue.cinnabar, 0.35))
      );
    case 'long':
      return (
        s('M-34 -22Q-20 -36 4 -33Q18 -28 32 -33Q50 -36 60 -24Q62 6 48 40Q36 70 20 92Q8 70 -6 44Q-30 14 -34 -22Z', {
          inner: line('M2 0Q4 34 14 62M36 0Q36 26 30 48', 3.2, shade(col, 0.4)),
        }) + line('M8 -19Q18 -14 28 -19', 4.5, '#b5604c')
      );
    case 'fork':
      return (
        s(
          'M-24 -14Q-10 -32 8 -29Q18 -25 30 -29Q46 -31 54 -16Q58 14 48 50Q36 42 26 20Q20 12 14 20Q6 44 -8 52Q-22 20 -24 -14Z',
        ) + line('M8 -17Q18 -12 28 -17', 4.5, '#b5604c')
      );
    case 'stubble':
      return '';
    case 'wild':
      return `${s(
        'M-64 -52L-50 -36L-34 -36Q-24 -38 -12 -30Q4 -40 18 -33Q34 -40 46 -32L58 -38L67 -50L74 -24L64 -14L68 6L50 8L46 28L28 22L18 40L4 24L-14 30L-20 12L-42 12L-42 -6L-62 -12L-56 -26Z',
      )}`;
  }
  return '';
}

/** Face layer: everything that lies on the skull. spec.face = {jaw, skin, eyes, iris, brows, mouth, beard, marks[], lady, blush, lip, paint} */
export function head(face: Face = {}, o: { fringe?: string | null; brim?: boolean } = {}): string {
  const skin = skinOf(face),
    jaw = face.jaw ?? 'soft',
    d = jaws[jaw];
  const sk2 = shade(skin, 0.2);
  const ear =
    face.ear === false
      ? ''
      : solid(
          face.ear === 'point'
            ? 'M-52 -66Q-66 -82 -98 -86Q-88 -56 -70 -40Q-56 -32 -52 -44Z'
            : face.ear === 'long'
              ? 'M-56 -66Q-74 -76 -80 -58Q-82 -44 -74 -34Q-76 -12 -66 -10Q-56 -12 -56 -34Z'
              : 'M-54 -64Q-70 -76 -78 -60Q-80 -42 -66 -32Q-56 -28 -53 -38Z',
          skin,
          { depth: 3, inner: line('M-62 -60Q-71 -60 -69 -46', 3, sk2) },
        ) + (face.ring ? inked(circle(-68, -24, 5.5), face.ring, 3.5) : '');
  // the hairline throws a soft shade on the forehead; a wide brim shades the face down to the eyes
  const cast =
    (o.fringe ? `<path d="${o.fringe}" fill="${sk2}" transform="translate(3 9)"/>` : '') +
    (o.brim ? fill('M-90 -170H90V-76Q10 -58 -90 -72Z', sk2) : '');
  return ear + solid(d, skin, { depth: 6, shade: sk2, rim: false, inner: cast });
}

export function features(face: Face = {}, hair = '#3a3035'): string {
  const skin = skinOf(face),
    d = jaws[face.jaw ?? 'soft'];
  const iris = face.iris ?? '#8a5a3a',
    bc = face.browColour ?? (face.brows === 'long' || face.brows === 'bushy' ? hair : mix(hair, INK, 0.5));
  const marks = new Set(face.marks ?? []),
    o = { lady: face.lady, paint: face.paint };
  let s = '';
  // on the skin
  let on = '';
  const blush = face.blush === false ? null : (face.blush ?? '#e8816a');
  if (blush)
    on +=
      fill(ellipse(-35, -33, 13, 8), blush, `opacity="${face.lady ? 0.5 : 0.36}"`) +
      fill(ellipse(57, -33, 10, 8), blush, `opacity="${face.lady ? 0.5 : 0.36}"`);
  if (face.beard === 'stubble')
    on += fill('M-52 -34Q-20 -26 -6 -32Q18 -42 42 -32Q54 -28 68 -34V20H-60Z', mix(skin, '#4b4a52', 0.3));
  if (marks.has('wrinkles'))
    on +=
      line('M-2 -100Q14 -104 32 -100M2 -110Q14 -113 28 -110', 3, crease(skin)) +
      line('M-6 -36Q-12 -28 -10 -20M42 -36Q47 -28 45 -20', 3, crease(skin));
  if (marks.has('tattoo')) on += line('M-48 -40Q-34 -34 -40 -24Q-48 -18 -52 -26M-44 -16L-34 -12', 4.5, '#53708a');
  if (marks.has('opera'))
    on +=
      fill('M-70 -98Q-20 -112 4 -72Q-12 -34 -40 -30Q-62 -36 -70 -60Z', '#fff', 'opacity=".9"') +
      fill('M72 -98Q46 -112 26 -72Q36 -34 54 -30Q68 -36 72 -60Z', '#fff', 'opacity=".9"') +
      fill('M8 -120Q15 -96 15 -70Q18 -96 24 -120Z', hue.cinnabar);
  if (marks.has('stripe')) on += fill('M-70 -44Q0 -30 74 -46V-34Q0 -18 -70 -32Z', hue.cinnabar);
  if (marks.has('green')) on += fill(ellipse(-44, -44, 34, 46), '#8fb35c', 'opacity=".8"');
  if (marks.has('soot'))
    on +=
      fill('M26 -38Q44 -44 54 -36Q44 -28 28 -31Z', '#3d302b', 'opacity=".45"') +
      fill('M-46 -22Q-32 -30 -24 -22Q-34 -14 -44 -16Z', '#3d302b', 'opacity=".4"');
  if (marks.has('plaster')) on += place(-36, -32, -28, inked('M-13 -5H13V5H-13Z', hue.snow, 3.2));
  s += within(d, on);
  if (marks.has('scar'))
    s += line('M-34 -84L-8 -24', 4.2, '#a8503f') + line('M-31 -42L-20 -48M-25 -30L-14 -36', 3.2, '#a8503f');
  if (marks.has('scar2')) s += line('M34 -36L60 -22M42 -24L48 -38', 4, '#a8503f');
  if (marks.has('mole')) s += fill(circle(38, -17, 2.6), INK);
  if (marks.has('flower'))
    s +=
      [0, 72, 144, 216, 288].map((a) => place(17, -97, a, fill(ellipse(0, -5.5, 3.8, 5), hue.cinnabar))).join('') +
      fill(circle(17, -97, 2.4), hue.gold);
  if (marks.has('drop')) s += fill('M17 -110Q26 -96 17 -90Q8 -96 17 -110Z', face.markColour ?? hue.cinnabar);
  if (marks.has('moon')) s += fill('M8 -108Q10 -92 26 -94Q16 -100 18 -110Q12 -112 8 -108Z', hue.gold);
  // nose
  s +=
    face.nose === 'big'
      ? solid('M20 -54Q34 -50 36 -38Q34 -28 20 -29Q10 -30 12 -38Z', mix(skin, '#d9694f', 0.25), { ink: 4.5, depth: 3 })
      : face.nose === 'red'
        ? fill(ellipse(24, -38, 10, 8), '#d9694f', 'opacity=".75"') + line('M27 -44Q33 -37 25 -34', 3.6)
        : face.nose === false
          ? ''
          : line('M25 -45Q31 -38 24 -36', 3.6, mix(skin, INK, 0.72));
  if (marks.has('peg'))
    s += place(27, -42, 14, inked('M-8 -22L-5 8H5L8 -22Z', '#dfb878', 4) + line('M-9 -8H9', 4, '#8c9ca4'));
  // eyes
  const ex = face.eyes ?? 'bright',
    pair = typeof ex === 'string' ? ([ex, ex] as const) : ex;
  const big = face.eyeSize ?? (face.lady ? 1.24 : 1.14);
  const near = marks.has('patch') ? '' : place(NEAR[0], NEAR[1], 0, eye(pair[0], iris, o), big);
  const far = place(FAR[0], FAR[1], 0, eye(pair[1], iris, { ...o, far: true }), [-0.88 * big, big]);
  if (marks.has('blind'))
    s += solid('M-68 -74Q0 -62 70 -74V-46Q0 -34 -68 -46Z', hue.snow, {
      depth: 4,
      inner: line('M-70 -60Q0 -48 72 -60', 2.6, '#c9b8a6'),
    });
  else s += near + far;
  if (marks.has('patch'))
    s +=
      line('M-70 -86L70 -70', 5) +
      solid('M-36 -70Q-16 -76 4 -68Q4 -40 -16 -38Q-36 -42 -36 -70Z', '#3a3035', { depth: 4 });
  if (marks.has('glasses'))
    s +=
      `<g fill="#fff" fill-opacity=".28">` +
      `<path d="${circle(-17, -53, 20)}" ${outline(4.5)}/><path d="${ellipse(43, -53, 17, 20)}" ${outline(4.5)}/></g>` +
      line('M3 -55Q14 -61 26 -55M-37 -56L-62 -60', 4.5);
  s += brows(face.brows ?? 'soft', bc);
  const hasBeardMouth = face.beard === 'full' || face.beard === 'long' || face.beard === 'fork';
  const b = face.beard && face.beard !== 'stubble' ? beard(face.beard, hair) : '';
  s += hasBeardMouth
    ? b
    : face.beard === 'wild'
      ? b + mouth(face.mouth ?? 'grin', face.lip)
      : face.beard === 'moustache'
        ? mouth(face.mouth ?? 'small', face.lip) + b
        : b + mouth(face.mouth ?? 'smile', face.lip);
  return s;
}

const crease = (c: string) => mix(c, '#8a4a34', 0.45);

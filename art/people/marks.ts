/** What life has left on a face: wrinkles, scars, make-up, glasses. In the units of the head. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked } from '../svg';
import { flat, hue, ink, line, mix, outline, solid } from './brush';
import type { Face } from './heads';

type Mark = (face: Face, skin: string) => string;

const SCAR = '#a8503f';
const SOOT = '#3d302b';

/** Painted on the skin and cut off at its edge, in this order. */
export const onSkin = {
  wrinkles: (_, skin) => {
    const crease = mix(skin, '#8a4a34', 0.45);
    return (
      line('M-2 -100Q14 -104 32 -100M2 -110Q14 -113 28 -110', crease, 3) +
      line('M-6 -36Q-12 -28 -10 -20M42 -36Q47 -28 45 -20', crease, 3)
    );
  },
  tattoo: () => line('M-48 -40Q-34 -34 -40 -24Q-48 -18 -52 -26M-44 -16L-34 -12', '#53708a', 4.5),
  opera: () =>
    flat('M-70 -98Q-20 -112 4 -72Q-12 -34 -40 -30Q-62 -36 -70 -60Z', '#fff', 0.9) +
    flat('M72 -98Q46 -112 26 -72Q36 -34 54 -30Q68 -36 72 -60Z', '#fff', 0.9) +
    flat('M8 -120Q15 -96 15 -70Q18 -96 24 -120Z', hue.cinnabar),
  stripe: () => flat('M-70 -44Q0 -30 74 -46V-34Q0 -18 -70 -32Z', hue.cinnabar),
  green: () => flat(ellipse(-44, -44, 34, 46), '#8fb35c', 0.8),
  soot: () =>
    flat('M26 -38Q44 -44 54 -36Q44 -28 28 -31Z', SOOT, 0.45) +
    flat('M-46 -22Q-32 -30 -24 -22Q-34 -14 -44 -16Z', SOOT, 0.4),
  plaster: () => at(-36, -32, 1, inked('M-13 -5H13V5H-13Z', hue.snow, 3.2), -28),
} satisfies Record<string, Mark>;

/** Drawn over the skin, below nose and eyes, in this order. */
export const overSkin = {
  scar: () => line('M-34 -84L-8 -24', SCAR, 4.2) + line('M-31 -42L-20 -48M-25 -30L-14 -36', SCAR, 3.2),
  scar2: () => line('M34 -36L60 -22M42 -24L48 -38', SCAR, 4),
  mole: () => flat(circle(38, -17, 2.6), INK),
  flower: () =>
    each([0, 72, 144, 216, 288], (turn) => at(17, -97, 1, flat(ellipse(0, -5.5, 3.8, 5), hue.cinnabar), turn)) +
    flat(circle(17, -97, 2.4), hue.gold),
  drop: (face) => flat('M17 -110Q26 -96 17 -90Q8 -96 17 -110Z', face.markColour ?? hue.cinnabar),
  moon: () => flat('M8 -108Q10 -92 26 -94Q16 -100 18 -110Q12 -112 8 -108Z', hue.gold),
} satisfies Record<string, Mark>;

/** Worn over the eyes, in this order. */
export const overEyes = {
  patch: () =>
    ink('M-70 -86L70 -70', 5) + solid('M-36 -70Q-16 -76 4 -68Q4 -40 -16 -38Q-36 -42 -36 -70Z', '#3a3035', { depth: 4 }),
  glasses: () =>
    `<g fill="#fff" fill-opacity=".28">` +
    `<path d="${circle(-17, -53, 20)}" ${outline(4.5)}/><path d="${ellipse(43, -53, 17, 20)}" ${outline(4.5)}/></g>` +
    ink('M3 -55Q14 -61 26 -55M-37 -56L-62 -60', 4.5),
} satisfies Record<string, Mark>;

/** A cloth in place of the eyes. */
export const blindfold = (): string =>
  solid('M-68 -74Q0 -62 70 -74V-46Q0 -34 -68 -46Z', hue.snow, {
    depth: 4,
    inner: line('M-70 -60Q0 -48 72 -60', '#c9b8a6', 2.6),
  });

/** A clothes peg on the nose. */
export const peg = (): string =>
  at(27, -42, 1, inked('M-8 -22L-5 8H5L8 -22Z', '#dfb878', 4) + line('M-9 -8H9', '#8c9ca4', 4), 14);

export type MarkName = keyof typeof onSkin | keyof typeof overSkin | keyof typeof overEyes | 'blind' | 'peg';

/** Draws those of a table that the face has. */
export const marksOf = (face: Face, skin: string, table: Record<string, Mark>): string =>
  each(Object.entries(table), ([name, draw]) => (face.marks?.includes(name as MarkName) ? draw(face, skin) : ''));

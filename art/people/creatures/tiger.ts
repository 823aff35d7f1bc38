/** The tiger of the pass. */
import { circle, each, ellipse, inked } from '../../svg';
import { cord, edged, flat, ink, line, solid } from '../brush';
import type { Figure } from '../figure';
import { beast, eye } from './parts';

/**
 * Supplies the drawings and measures of a tiger, while `beast` puts the body together. Coat,
 * stripes and white patches share three colours, so body, head and tail match. The head is one
 * flat fragment, painted from back to front: ears, skull, eye patches, eyes, then nose and mouth.
 * The tail line is kept apart because it is drawn twice.
 */
const coat = '#e39a45';
const dark = '#3b2a26';
const white = '#fbf0dc';
const stripes = (path: string) => flat(path, dark);
const tail = 'M10 10C-40 0 -74 -40 -62 -92C-54 -122 -22 -120 -22 -98C-22 -82 -38 -80 -42 -90';

/**
 * The white belly goes down before the stripes, so a stripe that meets it stays dark.
 */
const marks = (): string =>
  flat(ellipse(-10, -26, 96, 24), white) +
  stripes(
    'M-110 -150L-92 -96L-82 -152ZM-66 -162L-50 -92L-36 -162ZM-18 -162L-6 -100L8 -162ZM-130 -100L-104 -84L-130 -74Z',
  );

/**
 * The mouth needs its order: the dark opening first, then the fangs, then the tongue over both.
 * The far eye is a little smaller, 1.06 against 1.1, and is marked `far`.
 */
const head = (): string =>
  each(
    [
      [-50, -70],
      [64, -74],
    ],
    ([x, y]) => solid(circle(x, y, 25), coat, { depth: 4, inner: flat(circle(x, y + 3, 14), '#7a4a3a') }),
  ) +
  solid(
    'M-92 12L-72 0C-82 -66 -36 -94 10 -94C60 -94 98 -64 90 0L108 12L90 24L102 42L76 44C58 68 34 74 10 74C-16 74 -44 66 -60 44L-86 42L-74 26Z',
    coat,
    {
      depth: 8,
      inner:
        flat('M-100 60C-70 12 -30 20 8 26C48 20 80 12 116 60L60 90H-50Z', white) +
        stripes('M-92 -14L-54 -8L-88 2ZM-90 20L-58 18L-84 34ZM108 -14L72 -8L104 2ZM108 20L78 18L100 34Z') +
        line('M-12 -82H34M-8 -68H30M-12 -53H34M11 -84V-52', dark, 7),
    },
  ) +
  flat(ellipse(-22, -24, 21, 16), white) +
  flat(ellipse(48, -24, 20, 16), white) +
  eye(-20, -18, { scale: 1.1, iris: '#d9a441' }) +
  eye(47, -18, { scale: 1.06, far: true, iris: '#d9a441' }) +
  line('M-44 -42L-8 -32M70 -42L36 -32', dark, 8) +
  inked('M2 6Q14 0 28 6Q24 20 15 22Q6 20 2 6Z', '#8c3f3a', 4.5) +
  inked('M-14 32Q15 26 44 32Q42 58 15 58Q-12 58 -14 32Z', '#7c2d2a', 5) +
  edged('M-8 36L-1 50L5 35ZM25 35L31 50L38 36Z', '#fff', 2.5) +
  flat(ellipse(15, 52, 12, 5), '#e0786a') +
  ink('M15 22V30', 4.5) +
  ink('M-34 24L-62 20M-34 32L-60 36M62 24L88 20M62 32L86 36', 3);

/**
 * The tail is a coat-coloured cord with the same path stroked over it in dashes of equal width,
 * 18. The dashes are 9 long with gaps of 20, and the offset of -14 moves the first one on, so
 * bands lie at 14 to 23, 43 to 52 and so on. Both strokes must keep the same path and width, or
 * the bands would leave the tail.
 */
export function tiger(): Figure {
  return beast({
    colour: coat,
    legs: [-78, 38, -54, 54],
    legWidth: 22,
    width: 96,
    height: 220,
    tailAt: [-122, -92],
    tail:
      cord(tail, coat, 18, 5) +
      `<path d="${tail}" fill="none" stroke="${dark}" stroke-width="18" stroke-dasharray="9 20" stroke-dashoffset="-14"/>`,
    legMark: stripes('M-30 2L-4 8L-30 14ZM-30 20L-6 26L-30 32Z'),
    body: 'M-130 -84C-134 -140 -80 -160 -20 -156C50 -156 96 -136 94 -88C92 -48 50 -38 -16 -36C-84 -34 -126 -44 -130 -84Z',
    marks: marks(),
    headAt: [60, -128],
    head: head(),
  });
}

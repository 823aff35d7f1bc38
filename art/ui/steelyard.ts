/** The scales on which copies of heroes are weighed. Places are measured from the ring by which the beam hangs. */
import { INK, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { body, circle, flat, inked, line, rect, rim } from '../svg';
import type { Frames } from './frames';
import { steelyardSize } from './steelyard-size';

const { left, right, above, below, groove } = steelyardSize;

const beam = (): Drawing => {
  // Eleven studs divide the groove into ten steps of 28.6. Index 0, 5 and 10 leave no remainder
  // and get the larger stud, at 40, 183 and 326.
  const points = Array.from({ length: 11 }, (_, index) =>
    flat(circle(groove.from + ((groove.to - groove.from) * index) / 10, 0, index % 5 ? 3.2 : 5.2), tones.gold.hi),
  );
  // The wood ends at 356 and its tip at 368, which leaves 4 of the 372 free for the ink.
  const end = right - 16;
  // The shift puts the ring's origin at (90, 64) of the picture. The cord and the ring are each
  // stroked twice, broad in ink and then narrow in colour, which leaves a dark edge on both sides.
  // The brass fittings come last and cover the ends of the beam.
  return {
    width: left + right,
    height: above + below,
    svg: `<g transform="translate(${left} ${above})">${
      line('M0 -14V-34', INK, 9) +
      line('M0 -14V-34', tones.cinnabar.lt, 4) +
      rim(circle(0, -43, 9), INK, 11) +
      rim(circle(0, -43, 9), tones.gold.lt, 4.5) +
      inked(`M-68 -11H${end}L${end + 12} -5V5L${end} 11H-68Z`, tones.wood.base, 5) +
      flat(rect(-64, -8, end + 60, 5), tones.wood.hi, 0.6) +
      points.join('') +
      inked(rect(-76, -15, 18, 30, 5), tones.gold.base, 4) +
      inked(rect(end - 4, -12, 14, 24, 5), tones.gold.base, 4) +
      inked(rect(-8, -16, 16, 32, 4), tones.gold.lt, 4)
    }</g>`,
  };
};

const weight = (): Drawing => ({
  width: 60,
  height: 100,
  svg: `<g transform="translate(30 16)">${
    line('M0 -12V22', INK, 8) +
    line('M0 -12V22', tones.cinnabar.lt, 3.5) +
    body('M-14 22H14L25 62Q0 72 -25 62Z', tones.silver, { face: tones.silver.lt, ink: 4.5 }) +
    line('M-12 30L-16 54', '#fff', 4, 0.8)
  }</g>`,
});

/**
 * The lower ends are 84 apart, less than the 104 of the pan's lip, so they meet it inside its edge
 * when both are centred.
 */
const cords = (): Drawing => ({
  width: 100,
  height: 54,
  svg: line('M50 2L8 50M50 2L92 50', INK, 4),
});

const pan = (): Drawing => ({
  width: 116,
  height: 34,
  svg: body('M6 4H110Q100 28 58 28Q16 28 6 4Z', tones.gold, { face: tones.gold.lt, ink: 4.5 }),
});

export const steelyard: Frames = { scale_beam: beam, scale_weight: weight, scale_cords: cords, scale_pan: pan };

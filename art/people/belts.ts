/** Belts, drawn round the hip, and what hangs from them, drawn round the knot. */
import { INK } from '../palette';
import { circle, each, inked, rect, tenth } from '../svg';
import { cord, flat, hue, line, shade, solid } from './brush';
import type { Body, Garment, Outfit } from './builds';

/** A line round the waist. `sag` tells how far it hangs through in the middle. */
const round = (waist: number, y: number, sag = 13): string => `M${-waist} ${y}Q0 ${y + sag} ${waist} ${y}`;

/** Upper edge of the belt. */
const TOP = -38;

/**
 * The height jumps above a waist of 60: 60 still gives 19, 61 gives 22. The path runs along the
 * upper edge to the right and back along the lower one, which is 1 wider on each side and sags by
 * the same 13, so the belt keeps its thickness.
 */
function broad({ waist }: Body) {
  const height = waist > 60 ? 22 : 19;
  const low = TOP + height;
  return { height, path: `${round(waist + 4, TOP)}L${waist + 5} ${low}Q0 ${low + 13} ${-waist - 5} ${low}Z` };
}

export const belts = {
  sash: (body, { sash }) =>
    solid(broad(body).path, sash, {
      depth: 4,
      inner: line(round(body.waist + 4, TOP + 9), shade(sash, 0.45), 3),
    }),
  // The seams run 3 inside each edge. The buckle spans -4 to 24 and so sits right of the middle.
  // It is 5 higher than the belt and starts 2 lower, which is where the 4.5 of the stone comes
  // from: at a height of 22 it reaches from -36 to -9, with its middle at -22.5.
  buckle: (body, wear) => {
    const { path, height } = broad(body);
    const seams = round(body.waist + 4, TOP + 3) + round(body.waist + 4, TOP + height - 3);
    return (
      solid(path, wear.beltColour ?? hue.lacquer, { depth: 4, inner: line(seams, wear.accent, 3) }) +
      inked(rect(-4, TOP + 2, 28, height + 5, 6), wear.accent, 5) +
      flat(circle(10, TOP + height * 0.5 + 4.5, 5.5), wear.sash)
    );
  },
  rope: ({ waist }) => {
    // The marks must follow the hanging rope. A curve like that of `round` falls by half its sag
    // in the middle and by 1 - part² of that elsewhere; 8 stands close to the 7 of a sag of 14. At
    // -0.8 a mark is 2.88 lower, at 0.1 it is 7.92. The hoop places its studs the same way.
    const twists = each(
      [-0.8, -0.5, -0.2, 0.1, 0.4, 0.7],
      (part) => `M${tenth(part * waist)} ${tenth(TOP + 9 + 8 * (1 - part * part))}l7 8`,
    );
    return cord(round(waist + 2, TOP + 10, 14), hue.bamboo, 8) + line(twists, shade(hue.bamboo, 0.5), 2.8);
  },
  /** The stiff hoop of an official, wider than he is. */
  hoop: ({ waist }, wear) =>
    cord(round(waist + 12, TOP + 14, 28), wear.sash, 7.5, 3.25) +
    each([-0.62, 0.2, 0.8], (part) =>
      inked(rect(part * waist - 7, TOP + 17 + 12 * (1 - part * part), 14, 12, 3), wear.accent, 3.6),
    ),
  /** Right under the breast. */
  high: ({ top, shoulder }, { sash }) => {
    // Measured from the top of the body and as wide as the shoulders, not the waist. The right
    // side takes 0.9 of the shoulder: 40 gives -37 to 33.
    const y = top + 44;
    const path =
      `M${-shoulder + 3} ${y}Q0 ${y + 11} ${shoulder * 0.9 - 3} ${y}` +
      `L${shoulder * 0.9 - 5} ${y + 15}Q0 ${y + 26} ${-shoulder + 5} ${y + 15}Z`;
    return solid(path, sash, { depth: 3 });
  },
  none: () => '',
} satisfies Record<string, Garment>;

export type BeltName = keyof typeof belts;

/** `length` is how far they may hang. */
export const tails = {
  // The second end is shorter: at a length of 100 they reach about 102 and 76. The knot comes last
  // and hides where both begin.
  ribbon: ({ sash, accent }, length) =>
    solid(`M-4 2Q-18 ${length * 0.5} -14 ${length}L-2 ${length - 7}L8 ${length + 2}Q4 ${length * 0.5} 7 2Z`, sash, {
      depth: 4,
    }) +
    solid(
      `M2 2Q14 ${length * 0.4} 13 ${length * 0.76}L22 ${length * 0.68}L30 ${length * 0.74}Q28 ${length * 0.3} 11 0Z`,
      sash,
      { depth: 4 },
    ) +
    solid('M-11 -8Q2 -14 13 -8Q17 2 12 9Q2 14 -10 9Q-15 2 -11 -8Z', sash, { depth: 3 }) +
    flat(circle(1, 0, 4), accent),
  /** A jade ring with a tassel. */
  jade: ({ sash, accent, gem }, length) => {
    // The thread alone grows with the length; ring and tassel keep their size below it. With 100
    // the thread ends at 46, the ring has its middle at 58 and the tassel closes at about 100.
    const y = length * 0.46;
    return (
      line(`M0 0V${y}`, accent, 5) +
      `<path d="${circle(0, y + 12, 13)}${circle(0, y + 12, 5)}" fill="${gem}" fill-rule="evenodd" stroke="${INK}"` +
      ' stroke-width="4.5"/>' +
      solid(`M-5 ${y + 26}H5L9 ${y + 52}Q0 ${y + 57} -9 ${y + 52}Z`, sash, { depth: 3, ink: 4.5 })
    );
  },
  rope: (_, length) =>
    cord(`M0 0Q-8 ${length * 0.4} -2 ${length * 0.7}M4 0Q14 ${length * 0.3} 12 ${length * 0.5}`, hue.bamboo, 4, 2.5) +
    inked(circle(2, 0, 8), hue.bamboo, 4.5),
  // Leaves `length` aside and is always 56 long, as the bags below also keep a fixed size.
  gourd: ({ sash, accent }) =>
    line('M0 0V12', accent, 4) +
    solid(
      'M0 10Q10 10 10 19Q9 25 12 28Q20 36 17 46Q12 56 0 56Q-12 56 -17 46Q-20 36 -12 28Q-9 25 -10 19Q-10 10 0 10Z',
      hue.bamboo,
      { depth: 4, inner: line('M-12 29Q0 34 12 29', sash, 6) },
    ) +
    inked(rect(-5, 4, 10, 9, 3), hue.wood, 4),
  bags: ({ accent }) =>
    inked(rect(-10, 4, 26, 28, 8), hue.leather, 4.5) +
    line('M-10 14H16', accent, 4) +
    inked(rect(16, 8, 18, 22, 6), shade(hue.leather, 0.2), 4.5),
  none: () => '',
} satisfies Record<string, (wear: Outfit, length: number) => string>;

export type TailName = keyof typeof tails;

/** Garments over the robe and its belt, drawn round the hip. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect, tenth } from '../svg';
import { cord, flat, hue, ink, line, mix, ring, shade, solid } from './brush';
import type { Garment } from './builds';
import { patterns } from './patterns';

/** A row of straw: it hangs from `y`, and is `high` high and half as wide as `upper` and `lower`. */
function thatch(y: number, high: number, upper: number, lower: number, stalks: number): string {
  // One more point than stalks, since both ends count.
  const steps = Array.from({ length: stalks + 1 }, (_, index) => index);
  const fringe = each(steps, (index) => {
    // Runs from right to left, as the outline arrives at the lower right corner. With `lower` 60
    // and 10 stalks it goes 60, 48, 36 and on to -60.
    const x = lower - (2 * lower * index) / stalks;
    // Odd points are 7 higher and even ones 7 lower, which makes the ragged tips. The cosine lets
    // the middle hang 6 lower but the ends just 1.
    return `L${tenth(x)} ${tenth(y + high + (index % 2 ? -7 : 7) + 6 * Math.cos((x / lower) * 1.4))}`;
  });
  // Leaves out the first and the last step, where a seam would lie on the outline. A seam keeps
  // its share of the width from top to bottom, so the seams spread with the straw.
  const seams = each(steps.slice(1, -1), (index) => {
    const side = -1 + (2 * index) / stalks;
    return `M${tenth(side * upper)} ${y + 2}L${tenth(side * lower)} ${y + high}`;
  });
  return solid(`M${-upper} ${y}Q4 ${y - 14} ${upper * 0.95} ${y}L${lower} ${y + high}${fringe}Z`, hue.bamboo, {
    depth: 7,
    inner: line(seams, shade(hue.bamboo, 0.45), 3),
  });
}

/**
 * The hip is at 0 and y grows downwards, so `top` is negative: with a top of -100, `top * 0.5` is
 * halfway up the chest and `top + 20` is 20 below the neck.
 */
export const overs = {
  none: () => '',
  /** A bib that has seen five soups. */
  bib: ({ top }) =>
    solid(`M-24 ${top + 2}Q10 ${top + 22} 42 ${top + 2}L48 ${top + 50}Q10 ${top + 68} -28 ${top + 50}Z`, hue.snow, {
      depth: 5,
      inner: each(['#7f9b4d', '#d9a441', '#b3392f', '#4580b0', '#8d66a2'], (colour, index) =>
        flat(circle(-14 + index * 12, top + 30 + (index % 2) * 14, 6.5), colour),
      ),
    }),
  /** A towel round the neck. */
  towel: ({ top }) => {
    // Both hanging ends in one path, drawn twice: broad as the cloth, then thin as the stripe
    // along its middle.
    const path = `M-34 ${top - 8}Q-40 ${top + 30} -24 ${top + 66}M52 ${top - 8}Q56 ${top + 26} 46 ${top + 60}`;
    return cord(path, hue.snow, 22) + line(path, hue.cinnabar, 3.4);
  },
  /** A breastplate with a mirror. */
  armor: ({ top, shoulder, waist }, wear) => {
    const steel = wear.plate ?? hue.steel;
    // Opens the outline of the plate and is drawn again as its trim, so the two always match.
    const neckline = `M${-shoulder * 0.66} ${top + 2}Q12 ${top + 30} ${shoulder * 0.7} ${top + 2}`;
    const plate =
      `${neckline}L${shoulder * 0.86} ${top * 0.5}Q${waist} -42 ${waist} -30` +
      `Q0 -18 ${-waist} -30Q${-waist} -44 ${-shoulder * 0.9} ${top * 0.5}Z`;
    // Fractions of the chest: with a top of -100 the rows are at -62, -46 and -30. Each is 6
    // higher at its ends and sags to 3 below that height in the middle.
    const rows = each([0.62, 0.46, 0.3], (part) => {
      const y = top * part;
      return line(`M-90 ${tenth(y - 6)}Q8 ${tenth(y + 12)} 90 ${tenth(y - 6)}`, shade(steel, 0.5), 3.6);
    });
    const columns = `M-30 ${top * 0.62}V-20M-12 ${top * 0.56}V-20M30 ${top * 0.56}V-20M48 ${top * 0.62}V-20`;
    return (
      solid(plate, steel, { depth: 8, inner: rows + line(columns, shade(steel, 0.4), 3) }) +
      cord(neckline, wear.accent, 7) +
      inked(circle(10, top * 0.58, 15), wear.accent, 5) +
      flat(circle(10, top * 0.58, 8.5), wear.sash) +
      flat(circle(7, top * 0.58 - 3, 3), '#fff', 0.7)
    );
  },
  /** Of leather it has tools in its pocket, of cloth a stain. */
  apron: ({ top, waist, hip }, wear) => {
    // Compared below with the leather colour itself, so any other colour, even another brown,
    // counts as cloth.
    const colour = wear.apronColour ?? hue.leather;
    const bib = `M-20 ${top + 14}Q10 ${top + 24} 36 ${top + 14}`;
    // Thick ink under a thinner coloured stroke gives each handle a dark rim of 2. They are
    // painted after the pocket and stick out above its edge.
    const tools = ink('M-6 8V-10M8 8V-14', 7) + line('M-6 8V-10', hue.steel, 3) + line('M8 8V-14', hue.wood, 3);
    // Leather gets a darker patch on the left, cloth an orange one on the right.
    const stain =
      colour === hue.leather
        ? flat(ellipse(-waist * 0.4, top * 0.55, 9, 6), shade(colour, 0.35))
        : flat(ellipse(waist * 0.3, top * 0.5, 9, 6), '#d98f4a', 0.6);
    // Belt, knot and neck straps follow the apron because they lie on it or go on beyond its
    // outline.
    return (
      solid(`${bib}L${waist - 4} -20L${hip + 3} 40Q4 52 ${-hip + 5} 42L${-waist + 6} -20Z`, colour, {
        depth: 8,
        inner:
          line('M-90 28Q0 42 90 26', shade(colour, 0.42), 3.4) +
          inked(rect(-16, 2, 40, 24, 5), shade(colour, 0.14), 3.8) +
          (colour === hue.leather ? tools : '') +
          stain,
      }) +
      cord(`M${-waist - 1} -24Q0 -10 ${waist + 1} -24`, wear.sash, 9) +
      inked('M-6 -22Q6 -28 18 -22Q22 -14 16 -9Q6 -5 -4 -9Q-9 -15 -6 -22Z', wear.sash, 4.5) +
      cord(`M-20 ${top + 14}L-34 ${top - 6}M36 ${top + 14}L44 ${top - 6}`, colour, 3.6, 2.7)
    );
  },
  /** The patched cloth of a monk, held by a ring at the shoulder. */
  kasaya: ({ top, shoulder, waist }, wear) => {
    // Hangs from one shoulder only: the upper edge slants from the neck down to the waist on the
    // other side.
    const cloth =
      `M${shoulder * 0.95} ${top + 22}Q${shoulder * 0.8} ${top - 8} 30 ${top - 6}Q6 ${top + 30} ${-waist - 4} -44` +
      `L${-waist - 4} 4Q0 16 ${waist + 4} 2Q${waist + 6} -40 ${shoulder * 0.95} ${top + 22}Z`;
    const seams = `M40 ${top}Q20 -44 -30 -16M56 ${top + 10}Q44 -40 0 -2M4 ${top + 30}L34 -2M-20 -60L-4 2M40 -70L52 -10`;
    // The ring goes on last, over the seams, where the cloth is held together.
    return (
      solid(cloth, wear.cloth2 ?? hue.cinnabar, { depth: 8, inner: line(seams, wear.accent, 4) }) +
      at(34, top + 20, 1, ring(circle(0, 0, 9), wear.accent, 4, 2.5))
    );
  },
  beads: ({ top }, wear) =>
    each([0, 1, 2, 3, 4, 5, 6, 7, 8], (index) => {
      // Nine beads divide a half circle into eight equal steps.
      const angle = Math.PI * (index / 8);
      // Bead 0 is at -20 beside the neck, bead 8 at 40, and bead 4 hangs lowest, 48 below `top`.
      // The larger middle bead depends on index 4, so another number of beads needs another
      // middle.
      const [x, y] = [10 - Math.cos(angle) * 30, top - 2 + Math.sin(angle) * 50];
      const isMiddle = index === 4;
      return inked(circle(x, y, isMiddle ? 9.5 : 7.5), isMiddle ? wear.accent : (wear.beadColour ?? hue.lacquer), 4);
    }),
  /** The crane on an official's chest. */
  badge: ({ top }, { badgeColour = hue.indigo }) =>
    inked(rect(-14, top + 20, 48, 44, 4), badgeColour, 4.5) +
    inked(rect(-9, top + 25, 38, 34, 2), mix(badgeColour, INK, 0.2), 0) +
    at(10, top + 42, 0.95, patterns.crane(hue.snow)),
  straps: ({ top, shoulder, waist }, { accent }) =>
    cord(`M${-shoulder * 0.8} ${top + 4}L${waist} -24`, hue.leather, 8) +
    cord(`M${shoulder * 0.75} ${top + 4}L${-waist} -24`, hue.leather, 8) +
    inked(circle(2, top * 0.54, 8), accent, 4),
  strap: ({ top, shoulder, waist }, { accent }) =>
    cord(`M${-shoulder * 0.85} ${top + 2}L${waist} -28`, hue.leather, 9) +
    inked(rect(-4, top * 0.56 - 6, 13, 13, 3), accent, 3.6),
  /** A collar of fur. */
  fur: ({ top, shoulder }, wear) => {
    // The upper edge from left to right. It has the M, and `below` brings the way back and the Z,
    // so neither is a whole path alone.
    const above =
      `M${-shoulder * 0.86} ${top + 8}L${-shoulder * 0.98} ${top - 6}L${-shoulder * 0.66} ${top - 10}` +
      `L${-shoulder * 0.4} ${top - 22}L10 ${top - 14}L${shoulder * 0.5} ${top - 22}L${shoulder * 0.72} ${top - 10}`;
    const below =
      `L${shoulder} ${top - 4}L${shoulder * 0.84} ${top + 9}L${shoulder * 0.7} ${top + 24}` +
      `L${shoulder * 0.46} ${top + 20}L${shoulder * 0.36} ${top + 38}L12 ${top + 28}L-6 ${top + 40}` +
      `L${-shoulder * 0.34} ${top + 24}L${-shoulder * 0.6} ${top + 30}Z`;
    return solid(above + below, wear.fur ?? hue.bone, { depth: 6 });
  },
  scarf: ({ top, shoulder }, { scarf, sash }) => {
    const cloth =
      `M${-shoulder * 0.8} ${top + 2}Q-20 ${top - 26} 14 ${top - 22}Q${shoulder * 0.9} ${top - 24} ${shoulder * 0.82} ${top + 2}` +
      `Q${shoulder * 0.5} ${top + 26} 8 ${top + 25}Q${-shoulder * 0.6} ${top + 26} ${-shoulder * 0.8} ${top + 2}Z`;
    const folds = `M-50 ${top + 2}Q0 ${top + 20} 50 ${top - 2}M-30 ${top - 12}Q10 ${top + 4} 46 ${top - 14}`;
    // Without a colour of its own the scarf takes that of the sash.
    const colour = scarf ?? sash;
    return solid(cloth, colour, { depth: 6, inner: line(folds, shade(colour, 0.45), 3.4) });
  },
  /** A collar that stands up to the ears. */
  collarHigh: ({ top, shoulder }, { trim }) =>
    solid(
      `M${-shoulder * 0.62} ${top + 6}L${-shoulder * 0.94} ${top - 42}Q-30 ${top - 30} -8 ${top + 4}L14 ${top + 36}` +
        `L34 ${top + 4}Q50 ${top - 30} ${shoulder} ${top - 40}L${shoulder * 0.7} ${top + 6}L16 ${top + 62}Z`,
      trim,
      { depth: 5 },
    ),
  vest: ({ top, shoulder, waist, hip }, { cloth2 = hue.indigo, trim }) => {
    // Each half has its own outline, and its front edge is traced again by the trim. A change to
    // one of those points has to be made in both paths.
    const left =
      `M${-shoulder * 0.8} ${top}Q${-shoulder - 6} ${top + 20} ${-waist - 5} -20` +
      `L${-hip - 12} 52Q-20 62 -8 56L-4 ${top + 40}L-18 ${top - 8}Z`;
    const right =
      `M${shoulder * 0.76} ${top}Q${shoulder + 4} ${top + 20} ${waist + 5} -20` +
      `L${hip + 10} 50Q40 58 30 54L24 ${top + 40}L34 ${top - 8}Z`;
    // The right half is painted first, so the left one lies on top wherever they meet.
    return (
      solid(right, cloth2, { depth: 5, inner: cord(`M30 54L24 ${top + 40}L34 ${top - 8}`, trim, 10) }) +
      solid(left, cloth2, { depth: 5, inner: cord(`M-8 56L-4 ${top + 40}L-18 ${top - 8}`, trim, 10) })
    );
  },
  /** A raincoat of straw. */
  straw: ({ top, shoulder }) =>
    thatch(top * 0.55, 66, shoulder + 4, shoulder + 24, 10) +
    thatch(top - 4, 52, shoulder * 0.62, shoulder + 17, 9) +
    cord(`M-26 ${top - 2}Q10 ${top + 18} 44 ${top - 2}`, hue.wood, 6),
  /** A cape over the shoulders with a scalloped hem. */
  mantle: ({ top, shoulder }, wear) => {
    // Six scallops, each a curve that starts where the one before ended.
    const hem = each([0, 1, 2, 3, 4, 5], (index) => {
      // `part` runs from 0 to 6 across the shoulders: for a shoulder of 40, x goes from -57 to 55.
      // The sine lowers the hem by up to 8 in the middle and by almost nothing at the ends.
      const point = (part: number, y: number) =>
        `${tenth(-shoulder - 17 + ((2 * shoulder + 32) * part) / 6)} ${tenth(top + y + 8 * Math.sin((part / 6) * 3.14))}`;
      // The control point is halfway between two ends and 22 lower, so a scallop hangs about 11
      // below them.
      return `Q${point(index + 0.5, 58)} ${point(index + 1, 36)}`;
    });
    const cloth =
      `M-20 ${top - 10}Q${-shoulder - 12} ${top - 4} ${-shoulder - 17} ${top + 34}${hem}` +
      `Q${shoulder + 8} ${top - 4} 36 ${top - 10}Q10 ${top + 20} -20 ${top - 10}Z`;
    // Falls back to the trim colour when the outfit has no second cloth.
    return solid(cloth, wear.cloth2 ?? wear.trim, {
      depth: 6,
      inner: cord(`M-24 ${top - 12}Q10 ${top + 24} 40 ${top - 12}`, wear.accent, 8),
    });
  },
} satisfies Record<string, Garment>;

export type OverName = keyof typeof overs;

/** What hangs from the belt, drawn round the hip. */
import { at, each, inked, rect, tenth } from '../svg';
import { cord, flat, hue, ink, lighten, line, type Spot, shade, solid } from './brush';
import type { Body, Garment, Outfit } from './builds';
import { patterns } from './patterns';

/** The outline of a skirt, its hem as a line, and what they are drawn from. */
function cutOf(body: Body, { flare = 14, hemY: low }: Outfit) {
  const waist = body.waist + 1;
  /** Half the width at the hem. */
  const wide = body.hip + flare;
  // Heights of the two control points that bend the sides; a hem at 100 puts them at 38 and 66.
  const [upper, lower] = [tenth(low * 0.38), tenth(low * 0.66)];
  // Runs down the left side and stays open at the hem, so that a caller can continue the path with
  // its own lower edge.
  const left = `M${-waist} -8C${-waist - 5} ${upper} ${tenth(-wide + 2)} ${lower} ${-wide - 3} ${low}`;
  // Begins with a bare point, not a command: whoever uses it must put a curve's command and
  // control point before it, as `outline` does with `Q0 …`. From there it climbs to the waist and
  // closes the path.
  const right = `${wide} ${low - 1}C${tenth(wide - 4)} ${lower} ${waist + 4} ${upper} ${waist} -8Z`;
  // The hem follows the same curve as the outline's lower edge but starts and ends one unit
  // further out, so that trim reaches both sides. The control point 13 below pulls the middle down
  // by only about 6.
  return {
    waist,
    wide,
    low,
    left,
    right,
    outline: `${left}Q0 ${low + 13} ${right}`,
    hem: `M${-wide - 4} ${low}Q0 ${low + 13} ${wide + 1} ${low - 1}`,
  };
}

/** The pattern of the cloth at some places. */
function motifs(wear: Outfit, places: readonly Spot[]): string {
  // Without a pattern in the outfit this stays undefined, and the places are ignored.
  const pattern = wear.pattern && patterns[wear.pattern];
  const colour = wear.patternColour ?? lighten(wear.cloth, 0.45);
  return pattern ? each(places, ([x, y]) => at(x, y, 1, pattern(colour))) : '';
}

/**
 * Centred on 0, 0, so it can be turned on the spot: size 12 gives a rectangle from -12, -11 that
 * is 24 wide and 22 high.
 */
const patch = (size: number, colour: string): string =>
  inked(rect(-size, 1 - size, 2 * size, 2 * size - 2, 3), colour, 3.6);

/**
 * Every entry draws with y growing downwards, and later parts cover earlier ones. `satisfies`
 * checks each entry as a `Garment` but keeps the exact keys, from which `SkirtName` is derived.
 */
export const skirts = {
  /** A robe that closes over: one panel edge and two folds. */
  robe: (body, wear) => {
    const { outline, hem, wide, waist, low } = cutOf(body, wear);
    const middle = tenth(low * 0.5);
    const folds =
      `M${tenth(waist * 0.3)} 0Q${tenth(wide * 0.4)} ${middle} ${tenth(wide * 0.44)} ${low}` +
      `M${tenth(waist * 0.75)} 6Q${tenth(wide * 0.82)} ${middle} ${tenth(wide * 0.84)} ${low}`;
    // Ends 14 below the hem's corner, past the deepest point of the outline, so that the border
    // doesn't stop short of the hem.
    const edge = `M${tenth(-waist * 0.62)} -10Q${tenth(-wide * 0.5)} ${middle} ${tenth(-wide * 0.42)} ${low + 14}`;
    const three: Spot[] = [
      [-wide * 0.62, low - 36],
      [wide * 0.06, low - 30],
      [wide * 0.68, low - 38],
    ];
    // A short robe has room for one motif: with a hem at 60 the three would crowd at 22 to 30,
    // right under the belt. Cords widen to both sides of the hem line, hence the doubled width; 13
    // gives 26, half of it on the cloth.
    return solid(outline, wear.cloth, {
      depth: 8,
      inner:
        line(folds, shade(wear.cloth, 0.38), 3.2) +
        motifs(wear, low > 70 ? three : [[wide * 0.1, low - 24]]) +
        cord(hem, wear.trim, (wear.hemWidth ?? 13) * 2) +
        cord(edge, wear.trim, (wear.trimWidth ?? 9) - 1, 2.5),
    });
  },
  /** Split coat: two panels over trousers. */
  split: (body, wear) => {
    const { left, right, hem, wide, low } = cutOf(body, wear);
    const trim = cord(hem, wear.trim, (wear.hemWidth ?? 9) * 2);
    // The right panel comes first and the left one laps over it, from x = 4 to 8 at the waist.
    // Below they part, to 22 and -4 at the hem, and the trousers show between them.
    return (
      solid(`M4 -8L22 ${low + 6}Q${tenth(wide * 0.7)} ${low + 6} ${right}`, wear.cloth, {
        depth: 6,
        inner: trim + cord(`M4 -8L22 ${low + 8}`, wear.trim, 10),
      }) +
      solid(`${left}Q${tenth(-wide * 0.4)} ${low + 11} -4 ${low + 4}L8 -8Z`, wear.cloth, {
        depth: 7,
        inner: motifs(wear, [[-wide * 0.55, low - 26]]) + trim + cord(`M8 -8L-4 ${low + 8}`, wear.trim, 10),
      })
    );
  },
  /** Pleated gown to the floor. */
  gown: (body, wear) => {
    const { outline, hem, wide, waist, low } = cutOf(body, wear);
    // The default replaces only a missing width; an explicit 0 survives and leaves the hem without
    // trim.
    const { stripes, cloth, hemWidth = 9 } = wear;
    const middle = tenth(low * 0.5);
    const pleat = (step: number) =>
      `M${tenth(step * waist * 0.36 + 4)} -8Q${tenth(step * wide * 0.36 + 4)} ${middle} ${tenth(step * wide * 0.44 + 3)} ${low + 10}`;
    // Steps two apart make stripes and gaps equally wide at the hem: for a `wide` of 60 the left
    // edges are -54, -18, 18 and 54, and each stripe is 18 across.
    const stripe = (step: number) => {
      const [top, turn, foot] = [step * waist * 0.27, step * wide * 0.27, step * wide * 0.3];
      return (
        `M${tenth(top)} -8L${tenth(top + waist * 0.25)} -8Q${tenth(turn + wide * 0.3)} ${middle}` +
        ` ${tenth(foot + wide * 0.3)} ${low + 14}L${tenth(foot)} ${low + 14}Q${tenth(turn)} ${middle} ${tenth(top)} -8Z`
      );
    };
    return solid(outline, cloth, {
      depth: 9,
      inner:
        (stripes
          ? each([-3, -1, 1, 3], (step) => flat(stripe(step), stripes))
          : line(each([-2, -1, 0, 1, 2], pleat), shade(cloth, 0.34), 3.2)) +
        motifs(wear, [
          [-wide * 0.6, low - 34],
          [0, low - 27],
          [wide * 0.6, low - 36],
        ]) +
        (hemWidth ? cord(hem, wear.trim, hemWidth * 2) : ''),
    });
  },
  /** Torn and patched. */
  rags: (body, wear) => {
    const { wide, waist, low } = cutOf(body, wear);
    // Eight points from one side to the other, odd ones hanging low and even ones high. The sine
    // makes them uneven yet the same in every build: index 0 lies 3 above the hem, index 1 about
    // 16.7 below.
    const torn = each([0, 1, 2, 3, 4, 5, 6, 7], (index) => {
      const x = -wide + (2 * wide * index) / 7;
      return `L${tenth(x)} ${tenth(low + (index % 2 ? 13 : -3) + 5 * Math.sin(index * 2.3))}`;
    });
    // Fits the patch of size 12 only: the upper two cross its edge at y = -11, the lower two the
    // one at 11.
    const stitches = ink('M-12 -15V-8M0 -15V-8M12 8V15M0 8V15', 2.6);
    return solid(`M${-waist} -8L${-wide} ${low}${torn}L${waist} -8Z`, wear.cloth, {
      depth: 7,
      inner:
        at(-wide * 0.4, low * 0.55, 1, patch(12, wear.trim) + stitches, -10) +
        at(wide * 0.45, low * 0.35, 1, patch(10, lighten(wear.cloth, 0.35)), 14),
    });
  },
  /** Armour over the hips. */
  tassets: (body, wear) => {
    const { outline, hem, waist, low } = cutOf(body, wear);
    const steel = wear.plate ?? hue.steel;
    // Parts of the hem's height, all above the rim of the plate at 0.78: a hem at 80 gives 16, 32
    // and 48, with the rim at 62.4.
    const rows = each([0.2, 0.4, 0.6], (part) => {
      const y = low * part;
      return line(`M-40 ${tenth(y)}Q0 ${tenth(y + 9)} 40 ${tenth(y)}`, shade(steel, 0.5), 3.6);
    });
    const plate = () =>
      solid(`M-22 0Q0 -6 22 0L26 ${low * 0.78}Q0 ${low * 0.96} -26 ${low * 0.78}Z`, steel, {
        depth: 6,
        inner: rows + cord(`M-28 ${low * 0.78}Q0 ${low * 0.96} 28 ${low * 0.78}`, wear.accent, 9),
      });
    // The sash comes last because it hides the inner edges of both plates, which themselves cover
    // the cloth.
    return (
      solid(outline, wear.cloth, { depth: 7, inner: cord(hem, wear.trim, 18) }) +
      at(waist * 0.68, -4, 1, plate(), -5) +
      at(-waist * 0.72, -4, 1, plate(), 5) +
      solid(`M-8 -6H26L22 ${low * 0.7}L9 ${low * 0.86}L-4 ${low * 0.7}Z`, wear.sash, {
        depth: 4,
        inner: at(9, low * 0.36, 0.9, patterns.cloud(wear.accent)),
      })
    );
  },
  /** Trimmed with fur. */
  fur: (body, wear) => {
    const { outline, wide, low } = cutOf(body, wear);
    const steps = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
    // The sine lowers the middle by up to 6, so the band follows the sag of the hem beneath it.
    const tuft = (index: number, height: number) => {
      const x = -wide - 8 + ((2 * wide + 14) * index) / 9;
      return `L${tenth(x)} ${tenth(low + height + 6 * Math.sin((index / 9) * Math.PI))}`;
    };
    const below = each(steps, (index) => tuft(index, index % 2 ? 15 : 5));
    // Goes back from right to left, so that both edges form one closed band; in the same direction
    // the outline would cross itself. Since tufts and dents match by index, the band stays 19 or
    // 20 thick.
    const above = each(steps.toReversed(), (index) => tuft(index, index % 2 ? -5 : -14));
    const edge = `M${tenth(-body.waist * 0.72)} -10Q${tenth(-wide * 0.6)} ${tenth(low * 0.5)} ${tenth(-wide * 0.5)} ${low + 14}`;
    // The fur is painted over the finished skirt and covers the hem, which therefore needs no
    // cord.
    return (
      solid(outline, wear.cloth, {
        depth: 8,
        inner:
          motifs(wear, [
            [-wide * 0.5, low - 36],
            [wide * 0.5, low - 38],
          ]) + cord(edge, wear.trim, 8),
      }) +
      solid(`M${-wide - 8} ${low - 8}${below}L${wide + 8} ${low - 10}${above}Z`, wear.fur ?? hue.bone, { depth: 5 })
    );
  },
  none: () => '',
} satisfies Record<string, Garment>;

export type SkirtName = keyof typeof skirts;

/** Robes: collars, skirts, belts and what is worn over them, drawn round the hip. */
import { INK } from '../palette';
import { circle, ellipse, inked, rect, tenth } from '../svg';
import { cord, each, flat, hue, ink, lighten, line, mix, place, shade, solid } from './brush';
import type { Build, Outfit } from './builds';
import { patterns } from './patterns';

/**
 * These names pick a case in belt, and the TailName below does the same for tails. The two lists
 * are separate, so "rope" as a belt and "rope" as a tail are different drawings and may be worn
 * independently.
 */
export type BeltName = 'sash' | 'buckle' | 'rope' | 'hoop' | 'high' | 'none';
export type TailName = 'ribbon' | 'jade' | 'rope' | 'gourd' | 'bags' | 'none';

/**
 * Each collar is a string of shapes in which later pieces cover earlier ones. Heights count
 * upwards from the hip at 0, so -build.torso is the top of the torso and necklines begin 10 to 20
 * above it. Most openings are centred near x = 10 rather than 0, and belts and overs use that same
 * offset; move one and the others no longer line up with it.
 */
export const collars: Record<CollarName, (build: Build, wear: Outfit) => string> = {
  // Right lapel under, left lapel over: the long line falls from the figure's left shoulder (picture right) to its right hip (picture left).
  cross: (build, wear) => {
    // With x = 12 the neckline runs from -12 to 36 and its point lies 34 below the top of the
    // torso.
    const t = build.torso,
      w = build.waist,
      x = 12;
    // The order makes the overlap: lining, then the short lapel, then the long one on top. The
    // long one ends at -0.72 of the waist, so a waist of 50 takes it to x = -36 at height -30. A
    // trimWidth of 0 is kept, since only a missing one becomes 9.
    return (
      flat(`M${x - 24} ${-t - 10}L${x} ${-t + 34}L${x + 24} ${-t - 10}Z`, wear.lining ?? hue.snow) +
      cord(`M${x - 26} ${-t - 10}Q${x - 14} ${-t + 16} ${x + 4} ${-t + 36}`, wear.trim, wear.trimWidth ?? 9) +
      cord(`M${x + 22} ${-t - 10}Q${x + 6} ${-t + 26} ${tenth(-w * 0.72)} -30`, wear.trim, wear.trimWidth ?? 9)
    );
  },
  // The opening reaches 62 below the top of the torso, against 34 in cross, and the thin line
  // inside it hints at a second collar underneath. The two lapels meet at x = 11 and x = 9, so
  // they just cross at height -30.
  deep: (build, wear) => {
    const t = build.torso,
      x = 11;
    return (
      flat(`M${x - 26} ${-t - 10}L${x} ${-t + 62}L${x + 26} ${-t - 10}Z`, wear.lining ?? hue.snow) +
      line(
        `M${x - 14} ${-t - 10}L${x + 2} ${-t + 20}L${x + 15} ${-t - 10}`,
        shade(wear.lining ?? hue.snow, 0.45),
        3.6,
      ) +
      cord(`M${x - 28} ${-t - 10}Q${x - 20} ${-t + 30} ${x} -30`, wear.trim, wear.trimWidth ?? 9) +
      cord(`M${x + 26} ${-t - 10}Q${x + 18} ${-t + 30} ${x - 2} -30`, wear.trim, wear.trimWidth ?? 9)
    );
  },
  // The neckline has fixed ends at -22 and 38 whatever the build; only its height follows the
  // torso. The ink line continues from the closing point down the side, with one button in the
  // accent colour at its top.
  round: (build, wear) =>
    cord(`M-22 ${-build.torso - 12}Q10 ${-build.torso + 22} 38 ${-build.torso - 12}`, wear.trim, wear.trimWidth ?? 9) +
    ink(`M34 ${-build.torso + 4}Q44 ${-build.torso + 30} 38 -20`, 3.4) +
    flat(circle(33, -build.torso + 6, 4.4), wear.accent),
  // The skin narrows to a tip at x = 4, height -34. The lapels end at x = 6 and x = 2, past each
  // other and slightly lower, so they cross over that tip and hide it.
  bare: (build, wear) => {
    const t = build.torso,
      sk = wear.skin,
      x = 10;
    return (
      flat(`M${x - 32} ${-t - 12}L${x - 6} -34L${x + 34} ${-t - 12}Z`, sk) +
      line(
        `M${x - 14} ${-t + 22}Q${x - 2} ${-t + 30} ${x + 2} ${-t + 18}Q${x + 8} ${-t + 28} ${x + 18} ${-t + 20}M${x} ${-t + 30}V${-t + 48}`,
        shade(sk, 0.42),
        3.4,
      ) +
      cord(`M${x - 34} ${-t - 12}L${x - 4} -30`, wear.trim, wear.trimWidth ?? 9) +
      cord(`M${x + 34} ${-t - 12}L${x - 8} -30`, wear.trim, wear.trimWidth ?? 9)
    );
  },
  // The opening is lopsided on purpose of the pose: it spans -0.5 to 0.72 of the waist, which for
  // a waist of 60 is -30 to 43.2. The trims use 0.52 and 0.74 instead, so they sit over the edge
  // of the skin. Change these pairs together, or a gap shows between skin and trim.
  belly: (build, wear) => {
    const t = build.torso,
      sk = wear.skin,
      w = build.waist;
    return (
      flat(
        `M-24 ${-t - 12}Q-22 ${-t + 20} ${tenth(-w * 0.5)} -50Q${tenth(-w * 0.5)} -14 6 -8Q${tenth(w * 0.72)} -14 ${tenth(w * 0.72)} -50Q38 ${-t + 20} 42 ${-t - 12}Z`,
        sk,
      ) +
      flat(`M${tenth(-w * 0.5)} -34Q0 -6 ${tenth(w * 0.72)} -34V0H${tenth(-w * 0.5)}Z`, shade(sk, 0.16)) +
      line(`M-8 ${-t + 42}Q2 ${-t + 50} 8 ${-t + 42}Q16 ${-t + 50} 28 ${-t + 42}`, shade(sk, 0.42), 3.6) +
      flat(ellipse(10, -40, 4, 6), shade(sk, 0.55)) +
      cord(
        `M-26 ${-t - 12}Q-24 ${-t + 20} ${tenth(-w * 0.52)} -50Q${tenth(-w * 0.54)} -24 -10 -4`,
        wear.trim,
        wear.trimWidth ?? 9,
      ) +
      cord(
        `M44 ${-t - 12}Q40 ${-t + 20} ${tenth(w * 0.74)} -50Q${tenth(w * 0.76)} -24 30 -4`,
        wear.trim,
        wear.trimWidth ?? 9,
      )
    );
  },
  // The bare band is always 160 wide, because it ignores the shoulder width and does no trimming
  // of its own. Its border is fixed at 11 and takes no notice of trimWidth.
  off: (build, wear) => {
    const t = build.torso;
    return (
      flat(`M-80 ${-t - 20}H80V${-t + 14}Q10 ${-t + 34} -80 ${-t + 12}Z`, wear.skin) +
      line(`M-2 ${-t + 2}Q-12 ${-t + 4} -20 ${-t}M22 ${-t + 3}Q30 ${-t + 4} 36 ${-t}`, shade(wear.skin, 0.4), 3) +
      cord(`M-80 ${-t + 14}Q10 ${-t + 36} 80 ${-t + 14}`, wear.trim, 11)
    );
  },
  // This builds two garments: the inner robe in cloth2 with a cross collar, then the edges of the
  // outer coat over it. The collar gets a copy of wear with its own trim and a width of 6, so the
  // two cords that follow still use the coat's real trim.
  open: (build, wear) => {
    const t = build.torso;
    return (
      flat(`M-16 ${-t - 12}Q-6 -40 -14 0H34Q30 -50 40 ${-t - 12}Z`, wear.cloth2 ?? hue.snow) +
      collars.cross(build, { ...wear, trim: wear.liningTrim ?? shade(wear.cloth2 ?? hue.snow, 0.3), trimWidth: 6 }) +
      cord(`M-18 ${-t - 12}Q-8 -46 -18 10`, wear.trim, wear.trimWidth ?? 9) +
      cord(`M40 ${-t - 12}Q30 -46 36 10`, wear.trim, wear.trimWidth ?? 9)
    );
  },
  // The buttons follow the slanting edge by hand-set points, not by calculation. For a torso of
  // 100 they sit at heights -78, -60 and -38, so a change to the curve means moving them too.
  slant: (build, wear) =>
    cord(
      `M36 ${-build.torso - 12}Q30 ${-build.torso + 16} 0 ${-build.torso + 22}Q-24 ${-build.torso + 26} -30 -16`,
      wear.trim,
      wear.trimWidth ?? 9,
    ) +
    each(
      [
        [2, -build.torso + 22],
        [-24, -build.torso + 40],
        [-30, -build.torso + 62],
      ],
      ([x, y]) => inked(circle(x, y, 4.4), wear.accent, 3),
    ),
};

/**
 * Shared measurements and outline for the skirts. w is half the width at the waist, h half the
 * width at the hem and y the height of the hem below the hip. With waist 50, hip 50 and no flare
 * given, w is 51 and h is 64. A flare of 0 counts as given and makes a straighter skirt.
 */
function skirtPath(build: Build, wear: Outfit) {
  const w = build.waist + 1,
    h = build.hip + (wear.flare ?? 14),
    y = wear.hemY;
  // The hem line repeats the lower edge of the outline but starts and ends 1 further out, so a
  // band drawn along it reaches both corners. Both curves must keep the same control point at y +
  // 13, or the band drifts off the edge.
  return {
    h,
    w,
    y,
    d: `M${-w} -8C${-w - 5} ${tenth(y * 0.38)} ${tenth(-h + 2)} ${tenth(y * 0.66)} ${-h - 3} ${y}Q0 ${y + 13} ${h} ${y - 1}C${tenth(h - 4)} ${tenth(y * 0.66)} ${w + 4} ${tenth(y * 0.38)} ${w} -8Z`,
    hem: `M${-h - 4} ${y}Q0 ${y + 13} ${h + 1} ${y - 1}`,
  };
}

/**
 * Returns only line steps from -h to h, so it has to continue a path that has already begun. Odd
 * points hang down by d and even ones rise by 3, while the sine makes the tears uneven without
 * chance: the same input gives the same rags. For h = 70 and y = 100 the first two points are
 * (-70, 97) and about (-50, 116.7).
 */
const ragHem = (h: number, y: number, n = 7, d = 13): string => {
  let s = '';
  for (let i = 0; i <= n; i++) {
    const x = -h + (2 * h * i) / n;
    s += `L${tenth(x)} ${tenth(y + (i % 2 ? d : -3) + 5 * Math.sin(i * 2.3))}`;
  }
  return s;
};

/**
 * Puts the outfit's pattern on each spot, given as x, y and an optional turn. Without a pattern
 * the result is an empty string, so callers can add it unconditionally. A missing patternColour
 * becomes a lighter tone of the cloth.
 */
function motifs(wear: Outfit, spots: readonly (readonly number[])[], s = 1): string {
  const pattern = wear.pattern && patterns[wear.pattern];
  return pattern
    ? each(spots, ([x = 0, y = 0, a = 0]) =>
        place(x, y, a, pattern(wear.patternColour ?? lighten(wear.cloth, 0.45)), s),
      )
    : '';
}

/**
 * Each skirt hangs from the waist at -8 down to wear.hemY. Bands along a hem are drawn at twice
 * their intended width, because the line runs on the edge itself and half of the stroke falls
 * outside the cloth: a hemWidth of 13 needs a stroke of 26.
 */
export const skirts = {
  /** A robe that closes over: one panel edge and two folds. */
  robe: (build, wear) => {
    const { d, hem, h, w, y } = skirtPath(build, wear);
    const tw = wear.hemWidth ?? 13;
    // The inner parts are stacked: folds, motifs, hem band, and last the panel edge, which
    // therefore crosses the hem. A hem lower than 70 has room for three motifs; a shorter robe
    // gets a single one near the middle.
    return solid(d, wear.cloth, {
      depth: 8,
      inner:
        line(
          `M${tenth(w * 0.3)} 0Q${tenth(h * 0.4)} ${tenth(y * 0.5)} ${tenth(h * 0.44)} ${y}M${tenth(w * 0.75)} 6Q${tenth(h * 0.82)} ${tenth(y * 0.5)} ${tenth(h * 0.84)} ${y}`,
          shade(wear.cloth, 0.38),
          3.2,
        ) +
        motifs(
          wear,
          y > 70
            ? [
                [-h * 0.62, y - 36],
                [h * 0.06, y - 30],
                [h * 0.68, y - 38],
              ]
            : [[h * 0.1, y - 24]],
        ) +
        cord(hem, wear.trim, tw * 2) +
        cord(
          `M${tenth(-w * 0.62)} -10Q${tenth(-h * 0.5)} ${tenth(y * 0.5)} ${tenth(-h * 0.42)} ${y + 14}`,
          wear.trim,
          (wear.trimWidth ?? 9) - 1,
          2.5,
        ),
    });
  },
  /** Split coat: two panels over trousers. */
  split: (build, wear) => {
    const { hem, h, w, y } = skirtPath(build, wear);
    const x = 10;
    // Panel a is the picture's left half and b the right. With x = 10 they overlap at the waist,
    // where a ends at 8 and b begins at 4, and part towards the hem, where a ends at -4 and b
    // begins at 22. That gap of 26 is the slit.
    const a = `M${-w} -8C${-w - 5} ${tenth(y * 0.38)} ${tenth(-h + 2)} ${tenth(y * 0.66)} ${-h - 3} ${y}Q${tenth(-h * 0.4)} ${y + 11} ${x - 14} ${y + 4}L${x - 2} -8Z`,
      b = `M${x - 6} -8L${x + 12} ${y + 6}Q${tenth(h * 0.7)} ${y + 6} ${h} ${y - 1}C${tenth(h - 4)} ${tenth(y * 0.66)} ${w + 4} ${tenth(y * 0.38)} ${w} -8Z`;
    // The right panel is painted first so that the left one lies over it at the waist. Both draw
    // the same full hem line, each within its own panel.
    return (
      solid(b, wear.cloth, {
        depth: 6,
        inner: cord(hem, wear.trim, (wear.hemWidth ?? 9) * 2) + cord(`M${x - 6} -8L${x + 12} ${y + 8}`, wear.trim, 10),
      }) +
      solid(a, wear.cloth, {
        depth: 7,
        inner:
          motifs(wear, [[-h * 0.55, y - 26]]) +
          cord(hem, wear.trim, (wear.hemWidth ?? 9) * 2) +
          cord(`M${x - 2} -8L${x - 14} ${y + 8}`, wear.trim, 10),
      })
    );
  },
  /** Pleated gown to the floor. */
  gown: (build, wear) => {
    const { d, hem, h, w, y } = skirtPath(build, wear);
    const { stripes } = wear;
    const c = wear.cloth;
    let p = '';
    // Five pleats fan out because their spacing is 0.36 of the waist at the top but 0.44 of the
    // hem at the bottom. With w = 51 and h = 64 the outermost right one runs from about 40.7 to
    // 59.3.
    for (let i = -2; i <= 2; i++)
      p += `M${tenth(i * w * 0.36 + 4)} -8Q${tenth(i * h * 0.36 + 4)} ${tenth(y * 0.5)} ${tenth(i * h * 0.44 + 3)} ${y + 10}`;
    // Stripes take the place of the pleat lines. The four strips start 0.54 of w apart and are
    // 0.25 of w wide at the waist, so the cloth shows between them. A hemWidth of 0 leaves out the
    // band altogether, while a missing one gives 9.
    return solid(d, c, {
      depth: 9,
      inner:
        (stripes
          ? each([-3, -1, 1, 3], (i) =>
              flat(
                `M${tenth(i * w * 0.27)} -8L${tenth(i * w * 0.27 + w * 0.25)} -8Q${tenth(i * h * 0.27 + h * 0.3)} ${tenth(y * 0.5)} ${tenth(i * h * 0.3 + h * 0.3)} ${y + 14}L${tenth(i * h * 0.3)} ${y + 14}Q${tenth(i * h * 0.27)} ${tenth(y * 0.5)} ${tenth(i * w * 0.27)} -8Z`,
                stripes,
              ),
            )
          : line(p, shade(c, 0.34), 3.2)) +
        motifs({ ...wear, cloth: c }, [
          [-h * 0.6, y - 34],
          [0, y - 27],
          [h * 0.6, y - 36],
        ]) +
        (wear.hemWidth === 0 ? '' : cord(hem, wear.trim, (wear.hemWidth ?? 9) * 2)),
    });
  },
  rags: (build, wear) => {
    // Only the measurements are taken from skirtPath; the sides are straight and ragHem supplies
    // the torn edge. There is no hem band, so the trim colour appears on the stitched patch
    // instead.
    const { h, w, y } = skirtPath(build, wear);
    return solid(`M${-w} -8L${-h} ${y}${ragHem(h, y)}L${w} -8Z`, wear.cloth, {
      depth: 7,
      inner:
        place(
          -h * 0.4,
          y * 0.55,
          -10,
          inked(rect(-12, -11, 24, 22, 3), wear.trim, 3.6) + ink('M-12 -15V-8M0 -15V-8M12 8V15M0 8V15', 2.6),
        ) + place(h * 0.45, y * 0.35, 14, inked(rect(-10, -9, 20, 18, 3), lighten(wear.cloth, 0.35), 3.6)),
    });
  },
  tassets: (build, wear) => {
    const { d, hem, w, y } = skirtPath(build, wear),
      m = wear.plate ?? hue.steel;
    // One hanging plate. Its lengths are shares of the hem height, so it stays shorter than the
    // cloth: for a hem at 100 the corners lie at 78 and the middle of the curve at 87, before the
    // shift of -4. The sign of k turns the plates in opposite directions.
    const plate = (x: number, k: number) =>
      place(
        x,
        -4,
        k * 5,
        solid(`M-22 0Q0 -6 22 0L26 ${y * 0.78}Q0 ${y * 0.96} -26 ${y * 0.78}Z`, m, {
          depth: 6,
          inner:
            each([0.2, 0.4, 0.6], (q) =>
              line(`M-40 ${tenth(y * q)}Q0 ${tenth(y * q + 9)} 40 ${tenth(y * q)}`, shade(m, 0.5), 3.6),
            ) + cord(`M-28 ${y * 0.78}Q0 ${y * 0.96} 28 ${y * 0.78}`, wear.accent, 9),
        }),
      );
    // Cloth first, then the side plates, then the central flap, which covers the inner edges of
    // both. The hem band is fixed at 18 here and hemWidth is not consulted.
    return (
      solid(d, wear.cloth, { depth: 7, inner: cord(hem, wear.trim, 18) }) +
      plate(w * 0.68, -1) +
      plate(-w * 0.72, 1) +
      solid(`M-8 -6H26L22 ${y * 0.7}L9 ${y * 0.86}L-4 ${y * 0.7}Z`, wear.sash, {
        depth: 4,
        inner: place(9, y * 0.36, 0, patterns.cloud(wear.accent), 0.9),
      })
    );
  },
  fur: (build, wear) => {
    const { d, h, y } = skirtPath(build, wear);
    // The fur is a closed band round the hem: this path runs along the lower edge from left to
    // right and comes back along the upper edge. It starts 8 beyond the skirt on the left and ends
    // 6 beyond it on the right.
    let z = `M${-h - 8} ${y - 8}`;
    const n = 9;
    for (let i = 0; i <= n; i++) {
      const x = -h - 8 + ((2 * h + 14) * i) / n;
      z += `L${tenth(x)} ${tenth(y + (i % 2 ? 15 : 5) + 6 * Math.sin((i / n) * Math.PI))}`;
    }
    z += `L${h + 8} ${y - 10}`;
    // Going backwards matters: the path is now at the right end, and a second pass from the left
    // would make the outline cross itself. Both passes add the same sine, so the band sags with
    // the hem and stays 19 to 20 thick at its points.
    for (let i = n; i >= 0; i--) {
      const x = -h - 8 + ((2 * h + 14) * i) / n;
      z += `L${tenth(x)} ${tenth(y - (i % 2 ? 5 : 14) + 6 * Math.sin((i / n) * Math.PI))}`;
    }
    // The fur comes after the skirt so that it covers the lower edge of the cloth, which has no
    // band of its own here.
    return (
      solid(d, wear.cloth, {
        depth: 8,
        inner:
          motifs(wear, [
            [-h * 0.5, y - 36],
            [h * 0.5, y - 38],
          ]) +
          cord(
            `M${tenth(-build.waist * 0.72)} -10Q${tenth(-h * 0.6)} ${tenth(y * 0.5)} ${tenth(-h * 0.5)} ${y + 14}`,
            wear.trim,
            8,
          ),
      }) + solid(`${z}Z`, wear.fur ?? hue.bone, { depth: 5 })
    );
  },
  none: () => '',
} satisfies Record<string, (build: Build, wear: Outfit) => string>;

export function belt(kind: BeltName, build: Build, wear: Outfit): string {
  // w is half the waist, y0 the height of the belt's ends and hgt its thickness, 22 for a waist
  // over 60 and 19 otherwise. The curves sag towards the middle by about 6.5, half of the 13 given
  // to their control points.
  const w = build.waist,
    y0 = -38,
    hgt = build.waist > 60 ? 22 : 19;
  const d = `M${-w - 4} ${y0}Q0 ${y0 + 13} ${w + 4} ${y0}L${w + 5} ${y0 + hgt}Q0 ${y0 + hgt + 13} ${-w - 5} ${y0 + hgt}Z`;
  // There is no default case. Under strict checks, a new BeltName without a case here fails to
  // compile, because the function must return a string.
  switch (kind) {
    case 'sash':
      return solid(d, wear.sash, {
        depth: 4,
        inner: line(`M${-w - 4} ${y0 + 9}Q0 ${y0 + 22} ${w + 4} ${y0 + 9}`, shade(wear.sash, 0.45), 3),
      });
    case 'buckle':
      // The plate and its stone share a centre. For hgt = 19 the plate spans heights -36 to -12
      // and the stone sits at -24; across, both are centred on x = 10.
      return (
        solid(d, wear.beltColour ?? hue.lacquer, {
          depth: 4,
          inner: line(
            `M${-w - 4} ${y0 + 3}Q0 ${y0 + 16} ${w + 4} ${y0 + 3}M${-w - 4} ${y0 + hgt - 3}Q0 ${y0 + hgt + 10} ${w + 4} ${y0 + hgt - 3}`,
            wear.accent,
            3,
          ),
        }) +
        inked(rect(-4, y0 + 2, 28, hgt + 5, 6), wear.accent, 5) +
        flat(circle(10, y0 + hgt * 0.5 + 4.5, 5.5), wear.sash)
      );
    case 'rope':
      // The strand marks must follow the sag of the rope, so they use 1 - k * k, which is largest
      // in the middle and shrinks towards the sides: at k = 0.1 a mark starts 16.9 below y0, at k
      // = -0.8 only 11.9.
      return (
        cord(`M${-w - 2} ${y0 + 10}Q0 ${y0 + 24} ${w + 2} ${y0 + 10}`, hue.bamboo, 8) +
        line(
          each([-0.8, -0.5, -0.2, 0.1, 0.4, 0.7], (k) => `M${tenth(k * w)} ${tenth(y0 + 9 + 8 * (1 - k * k))}l7 8`),
          shade(hue.bamboo, 0.5),
          2.8,
        )
      );
    case 'hoop':
      // The ring stands 12 clear of the waist on each side, and its blocks are lowered by the same
      // kind of curve as the rope marks, so that they hang along it.
      return (
        cord(`M${-w - 12} ${y0 + 14}Q0 ${y0 + 42} ${w + 12} ${y0 + 14}`, wear.sash, 7.5, 3.25) +
        each([-0.62, 0.2, 0.8], (k) => inked(rect(k * w - 7, y0 + 17 + 12 * (1 - k * k), 14, 12, 3), wear.accent, 3.6))
      );
    case 'high': {
      // This belt is placed from the top of the torso, not from the hip, so it rises with a taller
      // build: a torso of 100 puts it at -56. Its width comes from the shoulders for the same
      // reason.
      const y = -build.torso + 44;
      return solid(
        `M${-build.shoulder + 3} ${y}Q0 ${y + 11} ${build.shoulder * 0.9 - 3} ${y}L${build.shoulder * 0.9 - 5} ${y + 15}Q0 ${y + 26} ${-build.shoulder + 5} ${y + 15}Z`,
        wear.sash,
        { depth: 3 },
      );
    }
    case 'none':
      return '';
  }
}

/** Hanging ends, drawn around the knot. */
export function tails(kind: TailName, wear: Outfit, len = 60): string {
  const c = wear.sash;
  // The knot is at 0, 0 and the ends hang down from it. len stretches ribbon, jade and rope; gourd
  // and bags have a fixed size and ignore it.
  switch (kind) {
    case 'ribbon':
      // The two ends are painted before the knot, which hides where they start.
      return (
        solid(`M-4 2Q-18 ${len * 0.5} -14 ${len}L-2 ${len - 7}L8 ${len + 2}Q4 ${len * 0.5} 7 2Z`, c, { depth: 4 }) +
        solid(`M2 2Q14 ${len * 0.4} 13 ${len * 0.76}L22 ${len * 0.68}L30 ${len * 0.74}Q28 ${len * 0.3} 11 0Z`, c, {
          depth: 4,
        }) +
        solid('M-11 -8Q2 -14 13 -8Q17 2 12 9Q2 14 -10 9Q-15 2 -11 -8Z', c, { depth: 3 }) +
        flat(circle(1, 0, 4), wear.accent)
      );
    case 'jade':
      // Two circles in one path with the even-odd rule make a ring: the inner circle of 5 becomes
      // a hole in the outer one of 13. With len = 60 the string ends at 27.6, the ring is centred
      // on 39.6 and the tassel reaches from 53.6 to about 80, so the whole hangs lower than len.
      return (
        line(`M0 0V${len * 0.46}`, wear.accent, 5) +
        `<path d="${circle(0, len * 0.46 + 12, 13)}${circle(0, len * 0.46 + 12, 5)}" fill="${wear.gem ?? hue.jade}" fill-rule="evenodd" stroke="${INK}" stroke-width="4.5"/>` +
        solid(`M-5 ${len * 0.46 + 26}H5L9 ${len * 0.46 + 52}Q0 ${len * 0.46 + 57} -9 ${len * 0.46 + 52}Z`, c, {
          depth: 3,
          ink: 4.5,
        })
      );
    case 'rope':
      return (
        cord(`M0 0Q-8 ${len * 0.4} -2 ${len * 0.7}M4 0Q14 ${len * 0.3} 12 ${len * 0.5}`, hue.bamboo, 4, 2.5) +
        inked(circle(2, 0, 8), hue.bamboo, 4.5)
      );
    case 'gourd':
      // The stopper is last because it has to cover both the end of the string and the mouth of
      // the gourd.
      return (
        line('M0 0V12', wear.accent, 4) +
        solid(
          'M0 10Q10 10 10 19Q9 25 12 28Q20 36 17 46Q12 56 0 56Q-12 56 -17 46Q-20 36 -12 28Q-9 25 -10 19Q-10 10 0 10Z',
          hue.bamboo,
          { depth: 4, inner: line('M-12 29Q0 34 12 29', wear.sash, 6) },
        ) +
        inked(rect(-5, 4, 10, 9, 3), hue.wood, 4)
      );
    case 'bags':
      return (
        inked(rect(-10, 4, 26, 28, 8), hue.leather, 4.5) +
        line('M-10 14H16', wear.accent, 4) +
        inked(rect(16, 8, 18, 22, 6), shade(hue.leather, 0.2), 4.5)
      );
    case 'none':
      return '';
  }
}

export type CollarName = 'cross' | 'deep' | 'round' | 'bare' | 'belly' | 'off' | 'open' | 'slant';
/**
 * Derived from the object, so a new skirt extends this type by itself. CollarName works the other
 * way round: it is written by hand, and collars must then supply an entry for every name in it.
 */
export type SkirtName = keyof typeof skirts;

/** Garments over the robe and its belt. */
export const overs = {
  // drawn on the torso, above the belt
  none: () => '',
  /** A bib that has seen five soups. */
  bib: (build) => {
    const y = -build.torso;
    // The five spots are 12 apart, from x = -14 to 34, and alternate between two heights 14 apart.
    return solid(`M-24 ${y + 2}Q10 ${y + 22} 42 ${y + 2}L48 ${y + 50}Q10 ${y + 68} -28 ${y + 50}Z`, hue.snow, {
      depth: 5,
      inner: each(['#7f9b4d', '#d9a441', '#b3392f', '#4580b0', '#8d66a2'], (colour, index) =>
        flat(circle(-14 + index * 12, y + 30 + (index % 2) * 14, 6.5), colour),
      ),
    });
  },
  /** A towel round the neck. */
  towel: (build) => {
    const y = -build.torso;
    const path = `M-34 ${y - 8}Q-40 ${y + 30} -24 ${y + 66}M52 ${y - 8}Q56 ${y + 26} 46 ${y + 60}`;
    // The same path is stroked twice: a broad white band for the cloth, then a thin red line that
    // runs along its middle.
    return cord(path, hue.snow, 22) + line(path, hue.cinnabar, 3.4);
  },
  armor: (build, wear) => {
    const t = build.torso,
      m = wear.plate ?? hue.steel,
      s = build.shoulder;
    // The breastplate comes first, then its rim, the disc and the highlight, each over the last.
    // The seams sit at shares of the torso, so a torso of 100 has their ends at -68, -52 and -36,
    // and they run out to 90 on both sides, whatever the width.
    return (
      solid(
        `M${-s * 0.66} ${-t + 2}Q12 ${-t + 30} ${s * 0.7} ${-t + 2}L${s * 0.86} ${-t * 0.5}Q${build.waist} -42 ${build.waist} -30Q0 -18 ${-build.waist} -30Q${-build.waist} -44 ${-s * 0.9} ${-t * 0.5}Z`,
        m,
        {
          depth: 8,
          inner:
            each([0.62, 0.46, 0.3], (q) =>
              line(`M-90 ${tenth(-t * q - 6)}Q8 ${tenth(-t * q + 12)} 90 ${tenth(-t * q - 6)}`, shade(m, 0.5), 3.6),
            ) +
            line(
              `M-30 ${-t * 0.62}V-20M-12 ${-t * 0.56}V-20M30 ${-t * 0.56}V-20M48 ${-t * 0.62}V-20`,
              shade(m, 0.4),
              3,
            ),
        },
      ) +
      cord(`M${-s * 0.66} ${-t + 2}Q12 ${-t + 30} ${s * 0.7} ${-t + 2}`, wear.accent, 7) +
      inked(circle(10, -t * 0.58, 15), wear.accent, 5) +
      flat(circle(10, -t * 0.58, 8.5), wear.sash) +
      flat(circle(7, -t * 0.58 - 3, 3), '#fff', 0.7)
    );
  },
  apron: (build, wear) => {
    const c = wear.apronColour ?? hue.leather,
      w = build.waist;
    // The colour also decides the details: leather, whether chosen or by default, gets tools in
    // the pocket and a scuff, any other colour a stain. Each tool is an ink stroke of 7 under a
    // coloured one of 3, which leaves an outline of 2 on either side.
    return (
      solid(
        `M-20 ${-build.torso + 14}Q10 ${-build.torso + 24} 36 ${-build.torso + 14}L${w - 4} -20L${build.hip + 3} 40Q4 52 ${-build.hip + 5} 42L${-w + 6} -20Z`,
        c,
        {
          depth: 8,
          inner:
            line(`M-90 28Q0 42 90 26`, shade(c, 0.42), 3.4) +
            inked(rect(-16, 2, 40, 24, 5), shade(c, 0.14), 3.8) +
            (c === hue.leather
              ? ink('M-6 8V-10M8 8V-14', 7) +
                line('M-6 8V-10', hue.steel, 3) +
                line('M8 8V-14', hue.wood, 3) +
                flat(ellipse(-w * 0.4, -build.torso * 0.55, 9, 6), shade(c, 0.35))
              : flat(ellipse(w * 0.3, -build.torso * 0.5, 9, 6), '#d98f4a', 0.6)),
        },
      ) +
      cord(`M${-w - 1} -24Q0 -10 ${w + 1} -24`, wear.sash, 9) +
      inked('M-6 -22Q6 -28 18 -22Q22 -14 16 -9Q6 -5 -4 -9Q-9 -15 -6 -22Z', wear.sash, 4.5) +
      cord(
        `M-20 ${-build.torso + 14}L-34 ${-build.torso - 6}M36 ${-build.torso + 14}L44 ${-build.torso - 6}`,
        c,
        3.6,
        2.7,
      )
    );
  },
  kasaya: (build, wear) => {
    const t = build.torso,
      c = wear.cloth2 ?? hue.cinnabar;
    // The cloth hangs from the shoulder on the picture's right and crosses to the waist on the
    // left. The ring is two unfilled strokes, ink 9 under accent 4, so 2.5 of ink frames it on
    // each side and the cloth shows through its middle.
    return (
      solid(
        `M${build.shoulder * 0.95} ${-t + 22}Q${build.shoulder * 0.8} ${-t - 8} 30 ${-t - 6}Q6 ${-t + 30} ${-build.waist - 4} -44L${-build.waist - 4} 4Q0 16 ${build.waist + 4} 2Q${build.waist + 6} -40 ${build.shoulder * 0.95} ${-t + 22}Z`,
        c,
        {
          depth: 8,
          inner: line(
            `M40 ${-t}Q20 -44 -30 -16M56 ${-t + 10}Q44 -40 0 -2M4 ${-t + 30}L34 -2M-20 -60L-4 2M40 -70L52 -10`,
            wear.accent,
            4,
          ),
        },
      ) +
      place(
        34,
        -t + 20,
        0,
        `<path d="${circle(0, 0, 9)}" fill="none" stroke="${INK}" stroke-width="9"/><path d="${circle(0, 0, 9)}" fill="none" stroke="${wear.accent}" stroke-width="4"/>`,
      )
    );
  },
  beads: (build, wear) => {
    let s = '';
    const t = build.torso;
    // Nine beads lie on half an ellipse centred on x = 10. The first is at x = -20, the last at
    // 40, and bead 4 hangs lowest, 48 below the top of the torso; being the middle one, it is
    // larger and in the accent colour.
    for (let i = 0; i <= 8; i++) {
      const a = Math.PI * (i / 8),
        x = 10 - Math.cos(a) * 30,
        y = -t - 2 + Math.sin(a) * 50;
      s += inked(circle(x, y, i === 4 ? 9.5 : 7.5), i === 4 ? wear.accent : (wear.beadColour ?? hue.lacquer), 4);
    }
    return s;
  },
  // Frame, field and crane share the centre 10, -build.torso + 42: the frame is 48 by 44 and the
  // field is inset by 5 on each side. Resize one and the others need new corners.
  badge: (build, wear) =>
    inked(rect(-14, -build.torso + 20, 48, 44, 4), wear.badgeColour ?? hue.indigo, 4.5) +
    inked(rect(-9, -build.torso + 25, 38, 34, 2), mix(wear.badgeColour ?? hue.indigo, INK, 0.2), 0) +
    place(10, -build.torso + 42, 0, patterns.crane(hue.snow), 0.95),
  straps: (build, wear) =>
    cord(`M${-build.shoulder * 0.8} ${-build.torso + 4}L${build.waist} -24`, hue.leather, 8) +
    cord(`M${build.shoulder * 0.75} ${-build.torso + 4}L${-build.waist} -24`, hue.leather, 8) +
    inked(circle(2, -build.torso * 0.54, 8), wear.accent, 4),
  strap: (build, wear) =>
    cord(`M${-build.shoulder * 0.85} ${-build.torso + 2}L${build.waist} -28`, hue.leather, 9) +
    inked(rect(-4, -build.torso * 0.56 - 6, 13, 13, 3), wear.accent, 3.6),
  // The tufts scale sideways with the shoulders but have fixed heights, so a broader build gets a
  // wider fur, not a thicker one.
  fur: (build, wear) =>
    solid(
      `M${-build.shoulder * 0.86} ${-build.torso + 8}L${-build.shoulder * 0.98} ${-build.torso - 6}L${-build.shoulder * 0.66} ${-build.torso - 10}L${-build.shoulder * 0.4} ${-build.torso - 22}L10 ${-build.torso - 14}L${build.shoulder * 0.5} ${-build.torso - 22}L${build.shoulder * 0.72} ${-build.torso - 10}L${build.shoulder} ${-build.torso - 4}L${build.shoulder * 0.84} ${-build.torso + 9}L${build.shoulder * 0.7} ${-build.torso + 24}L${build.shoulder * 0.46} ${-build.torso + 20}L${build.shoulder * 0.36} ${-build.torso + 38}L12 ${-build.torso + 28}L-6 ${-build.torso + 40}L${-build.shoulder * 0.34} ${-build.torso + 24}L${-build.shoulder * 0.6} ${-build.torso + 30}Z`,
      wear.fur ?? hue.bone,
      { depth: 6 },
    ),
  scarf: (build, wear) =>
    solid(
      `M${-build.shoulder * 0.8} ${-build.torso + 2}Q-20 ${-build.torso - 26} 14 ${-build.torso - 22}Q${build.shoulder * 0.9} ${-build.torso - 24} ${build.shoulder * 0.82} ${-build.torso + 2}Q${build.shoulder * 0.5} ${-build.torso + 26} 8 ${-build.torso + 25}Q${-build.shoulder * 0.6} ${-build.torso + 26} ${-build.shoulder * 0.8} ${-build.torso + 2}Z`,
      wear.scarf ?? wear.sash,
      {
        depth: 6,
        inner: line(
          `M-50 ${-build.torso + 2}Q0 ${-build.torso + 20} 50 ${-build.torso - 2}M-30 ${-build.torso - 12}Q10 ${-build.torso + 4} 46 ${-build.torso - 14}`,
          shade(wear.scarf ?? wear.sash, 0.45),
          3.4,
        ),
      },
    ),
  collarHigh: (build, wear) =>
    solid(
      `M${-build.shoulder * 0.62} ${-build.torso + 6}L${-build.shoulder * 0.94} ${-build.torso - 42}Q-30 ${-build.torso - 30} -8 ${-build.torso + 4}L14 ${-build.torso + 36}L34 ${-build.torso + 4}Q50 ${-build.torso - 30} ${build.shoulder * 1.0} ${-build.torso - 40}L${build.shoulder * 0.7} ${-build.torso + 6}L16 ${-build.torso + 62}Z`,
      wear.trim,
      { depth: 5 },
    ),
  vest: (build, wear) => {
    const t = build.torso,
      c = wear.cloth2 ?? hue.indigo;
    // The inner edges of these two panels are traced again by the trim cords below, with the same
    // numbers. Change a corner here and in its cord together.
    const a = `M${-build.shoulder * 0.8} ${-t}Q${-build.shoulder - 6} ${-t + 20} ${-build.waist - 5} -20L${-build.hip - 12} 52Q-20 62 -8 56L-4 ${-t + 40}L-18 ${-t - 8}Z`,
      b = `M${build.shoulder * 0.76} ${-t}Q${build.shoulder + 4} ${-t + 20} ${build.waist + 5} -20L${build.hip + 10} 50Q40 58 30 54L24 ${-t + 40}L34 ${-t - 8}Z`;
    return (
      solid(b, c, { depth: 5, inner: cord(`M30 54L24 ${-t + 40}L34 ${-t - 8}`, wear.trim, 10) }) +
      solid(a, c, { depth: 5, inner: cord(`M-8 56L-4 ${-t + 40}L-18 ${-t - 8}`, wear.trim, 10) })
    );
  },
  straw: (build) => {
    const t = build.torso;
    // One layer of straw: y is its top, h its length, w0 and w1 half its width at the top and
    // bottom, and n the number of steps in the fringe.
    const tier = (y: number, h: number, w0: number, w1: number, n: number) => {
      let z = `M${-w0} ${y}Q4 ${y - 14} ${w0 * 0.95} ${y}L${w1} ${y + h}`;
      // The path has just arrived at the lower right corner, so the fringe runs from right to
      // left. The cosine lowers the middle by 6 and the edges by only about 1.
      for (let i = 0; i <= n; i++) {
        const x = w1 - (2 * w1 * i) / n;
        z += `L${tenth(x)} ${tenth(y + h + (i % 2 ? -7 : 7) + 6 * Math.cos((x / w1) * 1.4))}`;
      }
      let q = '';
      // Starts at 1 and stops before n, because the outline already draws both edges. Each stalk
      // keeps its share k of the width, so the stalks spread as the layer widens.
      for (let i = 1; i < n; i++) {
        const k = -1 + (2 * i) / n;
        q += `M${tenth(k * w0)} ${y + 2}L${tenth(k * w1)} ${y + h}`;
      }
      return solid(`${z}Z`, hue.bamboo, { depth: 7, inner: line(q, shade(hue.bamboo, 0.45), 3) });
    };
    // The lower layer is painted first and the upper one falls over its top: for a torso of 100
    // the upper ends around -52 and the lower begins at -55. The cord closes the neck above both.
    return (
      tier(-t * 0.55, 66, build.shoulder + 4, build.shoulder + 24, 10) +
      tier(-t - 4, 52, build.shoulder * 0.62, build.shoulder + 17, 9) +
      cord(`M-26 ${-t - 2}Q10 ${-t + 18} 44 ${-t - 2}`, hue.wood, 6)
    );
  },
  mantle: (build, wear) => {
    const t = build.torso,
      c = wear.cloth2 ?? wear.trim;
    let z = `M-20 ${-t - 10}Q${-build.shoulder - 12} ${-t - 4} ${-build.shoulder - 17} ${-t + 34}`;
    const pts = 6;
    // Each pass adds one scallop: x0 is the control point in its middle and x1 its end. For a
    // shoulder of 50 the edge runs from -67 to 65 in six scallops of 22, the first bending at -56
    // and ending at -45. The sine lowers the middle of the mantle by up to 8.
    for (let i = 0; i < pts; i++) {
      const x0 = -build.shoulder - 17 + ((2 * build.shoulder + 32) * (i + 0.5)) / pts,
        x1 = -build.shoulder - 17 + ((2 * build.shoulder + 32) * (i + 1)) / pts;
      z += `Q${tenth(x0)} ${tenth(-t + 58 + 8 * Math.sin(((i + 0.5) / pts) * 3.14))} ${tenth(x1)} ${tenth(-t + 36 + 8 * Math.sin(((i + 1) / pts) * 3.14))}`;
    }
    return solid(`${z}Q${build.shoulder + 8} ${-t - 4} 36 ${-t - 10}Q10 ${-t + 20} -20 ${-t - 10}Z`, c, {
      depth: 6,
      inner: cord(`M-24 ${-t - 12}Q10 ${-t + 24} 40 ${-t - 12}`, wear.accent, 8),
    });
  },
} satisfies Record<string, (build: Build, wear: Outfit) => string>;

export type OverName = keyof typeof overs;

/** Arms and legs. Each limb has two halves, drawn from their upper joint downwards. */
import { at, circle } from '../svg';
import { cord, edged, flat, hue, ink, line, type SolidStyle, shade, solid } from './brush';
import type { Build, Outfit } from './builds';

/**
 * Both strings are drawn round their own joint at 0 0, with y growing towards the hand or foot. A
 * half can therefore be turned about its joint without moving the origin, and the two must not be
 * drawn in one shared set of coordinates.
 */
export interface Limb {
  upper: string;
  lower: string;
}

/** A rounded tube; the widths are half ones, at its upper and its lower end. */
const capsule = (top: number, end: number, length: number): string =>
  `M${-top} 0A${top} ${top} 0 0 1 ${top} 0L${end} ${length}A${end} ${end} 0 0 1 ${-end} ${length}Z`;

/**
 * The lower half of a limb: open and flat at the joint. It covers the round end of the upper half, so every bend keeps
 * one clean contour.
 */
function lowerHalf(top: number, end: number, length: number, colour: string, style: SolidStyle = {}): string {
  // The sides run straight down and the end bulges slightly: its control point is 4 below
  // `length`, so the curve itself reaches 2 below. The `open` path goes round the same shape but
  // leaves out the top edge, which keeps a contour from crossing the joint. As `style` is spread
  // last, a caller can replace `depth` or `open` as well as add to them.
  return solid(`M${-top} 0L${top} 0L${end} ${length}Q0 ${length + 4} ${-end} ${length}Z`, colour, {
    depth: 4,
    open: `M${top} 0L${end} ${length}Q0 ${length + 4} ${-end} ${length}L${-top} 0`,
    ...style,
  });
}

/** Bare skin has a softer shade than cloth. */
const bare = (skin: string): SolidStyle => ({ shade: shade(skin, 0.2) });

/** Covers a forearm from `y` down, with a line where it begins. */
const cuff = (y: number, length: number, colour: string): string =>
  flat(`M-40 ${y}H40V${length + 8}H-40Z`, colour) + ink(`M-40 ${y}H40`, 4);

// ---------------------------------------------------------------- arms

const hands = {
  // The wrist of a hand lies round 0 0 and the fingers point down, so a sleeve has to shift it by
  // the length of the forearm.
  fist: (skin) =>
    solid('M-11 -9Q0 -15 11 -9Q15 2 10 11Q0 16 -10 11Q-15 2 -11 -9Z', skin, {
      depth: 3,
      inner: line('M-5 12V4M2 13V5', shade(skin, 0.5), 2.6),
    }),
  open: (skin) =>
    solid('M-10 -10Q2 -14 10 -8L13 6Q14 16 8 22Q4 24 3 16Q0 26 -5 23Q-9 20 -8 10Q-15 8 -15 0Q-14 -4 -10 -10Z', skin, {
      depth: 3,
    }),
  point: (skin) =>
    solid('M-10 -9Q0 -14 10 -9Q13 0 11 6L10 26Q5 31 1 26L0 12Q-10 12 -12 4Q-13 -4 -10 -9Z', skin, {
      depth: 3,
      inner: line('M5 8V24', shade(skin, 0.5), 2.4),
    }),
  // Gives an empty string, so that sleeves can ask for a hand without testing whether there is
  // one.
  none: () => '',
} satisfies Record<string, (skin: string) => string>;

/**
 * Taken from the keys of the table. `satisfies` checks the entries and still keeps their literal
 * names, so a new hand joins this type by itself.
 */
export type HandName = keyof typeof hands;

/**
 * What `sleeve` works out once and hands to an entry of `sleeves`. The cloth is already settled
 * here, so the entries need not look at the outfit for a separate sleeve colour.
 */
interface Arm {
  wear: Outfit;
  cloth: string;
  /** Lengths of the two halves. */
  upper: number;
  lower: number;
  /** Half the width. */
  width: number;
  /** -1 lets a wide sleeve fall to the other side. */
  side: number;
  /** The hand, its wrist at `y` of the forearm. */
  hand: (y: number) => string;
}

/**
 * Its elbow end is exactly `width`, the half width at which the forearms in full cloth begin; the
 * shoulder end is 1.5 wider.
 */
const upperSleeve = ({ width, upper, cloth }: Arm): string =>
  solid(capsule(width + 1.5, width, upper), cloth, { depth: 5 });

/** A hanging sleeve. It falls to the side that points down when the arm is raised forward. */
function bell({ wear, cloth, lower, width, side, hand }: Arm, drop: number, longer: number, trimWidth: number): string {
  // The hem lies by this much beyond the forearm, and the hand is set from it rather than from
  // `lower`, so lengthening a sleeve also moves the hand down.
  const end = lower + longer;
  // The far corner of the hem, on the side opposite to `side`. With a drop of 35 it is -35 for
  // side 1 and 35 for side -1; the other x values are multiplied by `side` too, so the whole
  // sleeve is mirrored.
  const low = -drop * side;
  // Has no M of its own because it serves twice: it continues the outline after an L, and it
  // becomes the path of the trim after an M. Thus the trim can't drift away from the hem.
  const opening = `${(width + 1) * side} ${end - 2}Q${low * 0.4} ${end + 9} ${low} ${end + 4}`;
  const outline = `M${width * side} 0L${opening}Q${low * 0.96} ${end * 0.36} ${-width * side} 0`;
  // Hangs lower than the hem so that the inside of the sleeve shows. Halfway along, the hem is at
  // `end` + 5 and the lining at `end` + 10.75. Lining, hand and cloth are painted in that order,
  // which puts the hand inside the sleeve.
  const lining = `M${(width + 1) * side} ${end - 3}Q${low * 0.2} ${end + 21} ${low} ${end + 4}Z`;
  return (
    edged(lining, shade(wear.trim, 0.45), 5) +
    hand(end + 7) +
    solid(`${outline}Z`, cloth, {
      depth: 5,
      open: outline,
      inner: cord(`M${opening}`, wear.trim, trimWidth - 6),
    })
  );
}

/**
 * Parts of a string are painted from back to front. Where a sleeve shows a hand, the hand comes
 * before the skin or cloth of the forearm, so that the wrist disappears under it.
 */
const sleeves = {
  // The bracer is painted as a strip from 42% of the forearm downwards, with a second line at 70%.
  // The strip is much wider than the arm and counts on `inner` being cut off at the outline.
  bare: ({ wear, upper, lower, width, hand }) => ({
    upper: solid(capsule(width + 2, width, upper), wear.skin, { depth: 5, ...bare(wear.skin) }),
    lower:
      hand(lower + 6) +
      lowerHalf(width, width * 0.82, lower, wear.skin, {
        ...bare(wear.skin),
        inner:
          flat(`M-40 ${lower * 0.42}H40V${lower + 8}H-40Z`, wear.bracer ?? hue.leather) +
          ink(`M-40 ${lower * 0.42}H40M-40 ${lower * 0.7}H40`, 4),
      }),
  }),
  // The bare arm is painted first and the short sleeve over it. The cloth is wider than the arm,
  // so its edge stands off the skin.
  short: ({ wear, cloth, upper, lower, width, hand }) => {
    // Starts with an L because it goes on from the arc over the shoulder. For an upper half of 50
    // the hem is at 36 on both sides and sags to 39.5 in the middle, halfway to its control point
    // at 43.
    const hem = `L${width + 7} ${upper * 0.72}Q0 ${upper * 0.86} ${-width - 7} ${upper * 0.72}Z`;
    return {
      upper:
        solid(capsule(width + 1, width - 1, upper), wear.skin, { depth: 5, ...bare(wear.skin) }) +
        solid(`M${-width - 4} 0A${width + 4} ${width + 4} 0 0 1 ${width + 4} 0${hem}`, cloth, { depth: 5 }),
      lower: hand(lower + 5) + lowerHalf(width - 1, width * 0.8, lower, wear.skin, bare(wear.skin)),
    };
  },
  rolled: (arm) => {
    const { wear, lower, width, hand } = arm;
    // Begins at -40, well above the joint, so that the colour fills the forearm right up to its
    // flat top. It ends with a line at 34%.
    const roll = flat(`M-40 -40H40V${lower * 0.34}H-40Z`, wear.trim) + ink(`M-40 ${lower * 0.34}H40`, 4);
    return {
      upper: upperSleeve(arm),
      lower: hand(lower + 5) + lowerHalf(width - 1, width * 0.8, lower, wear.skin, { ...bare(wear.skin), inner: roll }),
    };
  },
  /** With a bracer. */
  tight: (arm) => {
    const { wear, cloth, lower, width, hand } = arm;
    // The bracer covers the forearm from 36% down. It must come before the ring in `inner`, or it
    // would paint over the ring at 62%.
    const bracer = cuff(lower * 0.36, lower, wear.bracer ?? hue.lacquer);
    const ring = line(`M-40 ${lower * 0.62}H40`, wear.accent, 3.6);
    return {
      upper: upperSleeve(arm),
      lower: hand(lower + 6) + lowerHalf(width, width * 0.86, lower, cloth, { inner: bracer + ring }),
    };
  },
  armor: (arm) => {
    const { wear, cloth, upper, lower, width, hand } = arm;
    const steel = wear.plate ?? hue.steel;
    // Start and end of the shoulder plate and also the start of its trim. Change the hem here and
    // both follow.
    const edge = `${-width - 9} ${upper * 0.74}`;
    // Two bands that sag in the middle: for an upper half of 50 one goes from 15 at the sides to
    // 22.5, the other from 1 to 8. They start and end at 50 to either side, beyond the plate.
    const rows = `M-50 ${upper * 0.3}Q0 ${upper * 0.6} 50 ${upper * 0.3}M-50 ${upper * 0.02}Q0 ${upper * 0.3} 50 ${upper * 0.02}`;
    const shoulder = `M${edge}Q${-width - 13} -16 0 -19Q${width + 13} -16 ${width + 9} ${upper * 0.74}Q0 ${upper + 6} ${edge}Z`;
    return {
      upper:
        upperSleeve(arm) +
        solid(shoulder, steel, {
          depth: 6,
          inner:
            line(rows, shade(steel, 0.5), 3.6) +
            cord(`M${edge}Q0 ${upper + 6} ${width + 9} ${upper * 0.74}`, wear.accent, 7),
        }),
      lower:
        hand(lower + 6) +
        lowerHalf(width, width * 0.9, lower, cloth, {
          inner: cuff(lower * 0.26, lower, steel) + line(`M-40 ${lower * 0.7}H40`, wear.accent, 5),
        }),
    };
  },
  // The drop grows with the arm: at a half width of 14 this sleeve hangs 35 to the side, and the
  // next one 61.6.
  wide: (arm) => ({ upper: upperSleeve(arm), lower: bell(arm, arm.width * 2.5, 2, 27) }),
  huge: (arm) => ({ upper: upperSleeve(arm), lower: bell(arm, arm.width * 4.4, 6, 31) }),
  /** A dancer's: the cloth streams on far past the hand. */
  water: (arm) => {
    // `hand` is not taken from the arm, so whichever hand is named, this sleeve shows none.
    const { wear, cloth, lower, width, side } = arm;
    // Comes back to the joint without closing, so that it can serve as the open contour; the Z is
    // added just for the filled shape. Multiplying each x by `side` mirrors the sleeve.
    const outline =
      `M${width * side} 0L${(width + 1) * side} ${lower * 0.7}` +
      `C${(width + 6) * side} ${lower + 34} ${(width - 26) * side} ${lower + 56} ${(width + 2) * side} ${lower + 104}` +
      `L${-34 * side} ${lower + 118}` +
      `C${-62 * side} ${lower + 66} ${-22 * side} ${lower + 36} ${-width * side} ${lower * 0.6}L${-width * side} 0`;
    const fold = `M0 14C${6 * side} ${lower + 30} ${-30 * side} ${lower + 54} ${-16 * side} ${lower + 98}`;
    // Reaches 4 beyond both corners of the cloth's lower edge, so that the trim, once cut at the
    // outline, has no gap at the corners.
    const hem = `M${(width + 6) * side} ${lower + 106}Q${-14 * side} ${lower + 102} ${-38 * side} ${lower + 121}`;
    return {
      upper: upperSleeve(arm),
      lower: solid(`${outline}Z`, cloth, {
        depth: 5,
        open: outline,
        inner: line(fold, shade(cloth, 0.4), 3.2) + cord(hem, wear.trim, 27, 3.5),
      }),
    };
  },
  plain: (arm) => {
    // The forearm widens slightly towards the hand, by a factor of 1.02, and its trim begins at
    // 72% of the length.
    const { wear, cloth, lower, width, hand } = arm;
    return {
      upper: upperSleeve(arm),
      lower:
        hand(lower + 6) + lowerHalf(width, width * 1.02, lower, cloth, { inner: cuff(lower * 0.72, lower, wear.trim) }),
    };
  },
  rags: (arm) => {
    const { wear, cloth, lower, width, hand } = arm;
    // A zigzag from right to left, shared by the filled rag and its open contour. On a forearm of
    // 50 the tips hang to 25, 33 and 29, with notches at 17 and 18 between them. The skin below is
    // narrower by 2, so the rag overlaps it on both sides.
    const torn =
      `L${width + 3} ${lower * 0.5}L${width * 0.4} ${lower * 0.34}L0 ${lower * 0.66}` +
      `L${-width * 0.5} ${lower * 0.36}L${-width - 3} ${lower * 0.58}`;
    return {
      upper: upperSleeve(arm),
      lower:
        hand(lower + 6) +
        lowerHalf(width - 2, width * 0.8, lower, wear.skin, bare(wear.skin)) +
        solid(`M${-width} -4A${width} ${width} 0 0 1 ${width} -4${torn}Z`, cloth, {
          depth: 4,
          open: `M${width} 0${torn}L${-width} 0`,
        }),
    };
  },
} satisfies Record<string, (arm: Arm) => Limb>;

export type SleeveName = keyof typeof sleeves;

/**
 * Gathers the measures and colours and lets the named entry draw both halves. `build.arm` holds
 * the upper length first and the lower second. Leave out `side` and a wide sleeve falls towards
 * negative x.
 */
export function sleeve(kind: SleeveName, build: Build, wear: Outfit, hand: HandName, side = 1): Limb {
  const [upper, lower] = build.arm;
  const width = build.armWidth;
  // Three fixed sizes instead of a scale: a half width of 17 gives 1.25, one of 11 gives 0.92, and
  // 12 to 16, both included, give 1.04.
  const handSize = width > 16 ? 1.25 : width < 12 ? 0.92 : 1.04;
  return sleeves[kind]({
    wear,
    cloth: wear.sleeveCloth ?? wear.cloth,
    upper,
    lower,
    width,
    side,
    // A function, because each kind of sleeve ends at another height and places the hand itself.
    // The outfit's own hand colour wins over the skin, as for gloves.
    hand: (y) => at(0, y, handSize, hands[hand](wear.hands ?? wear.skin)),
  });
}

// ---------------------------------------------------------------- legs

interface Leg {
  /**
   * Filled by `leg`, which has already put default colours in place of missing ones, so `cloth`
   * and `boot` are always set here.
   */
  wear: Outfit;
  /** Colour of the trousers. */
  cloth: string;
  boot: string;
  /** Length from the knee to the sole. */
  length: number;
  /** Half the width. */
  width: number;
}

/** A shoe, or a boot that reaches `shaft` up the leg. */
function shoe({ wear, boot, length, width }: Leg, shaft = 0): string {
  // For a length of 50 a shoe begins at 42; with a shaft of 21 it begins at 21. The sole lies 10
  // below `length`, which is the room that `leg` keeps free.
  const top = length - 8 - shaft;
  // The toe reaches to `width` + 14 and the heel stays within about the width of the leg, so feet
  // point towards positive x.
  return solid(
    `M${-width * 0.9} ${top}L${width * 0.9} ${top}L${width * 0.95} ${length - 3}Q${width + 14} ${length} ${width + 13} ${length + 10}` +
      `L${-width * 0.95} ${length + 10}Q${-width * 1.1} ${length} ${-width * 0.9} ${top}Z`,
    boot,
    { depth: 4, inner: line(`M-40 ${length + 9}H60`, wear.sole ?? hue.bone, 6) },
  );
}

/**
 * These draw just the lower half, since the thigh looks the same for each kind.
 */
const shins = {
  boots: (leg) => {
    // The accent line sits at 0.58 of the length less 8. That is exactly where `shoe` starts a
    // shaft of 0.42, so the two factors must change together.
    const { wear, cloth, length, width } = leg;
    return (
      lowerHalf(width, width * 0.84, length, cloth) +
      shoe(leg, length * 0.42) +
      line(`M${-width * 0.8} ${length * 0.58 - 8}H${width * 0.8}`, wear.accent, 6.5)
    );
  },
  wraps: (leg) => {
    const { cloth, length, width } = leg;
    // Two slanting turns and a level line at 30%, the height at which the pale wrapping begins.
    // The shoe is added afterwards and covers the lower end.
    const turns = `M-40 ${length * 0.34}L40 ${length * 0.5}M-40 ${length * 0.62}L40 ${length * 0.78}M-40 ${length * 0.3}H40`;
    return (
      lowerHalf(width, width * 0.74, length, cloth, {
        inner: flat(`M-40 ${length * 0.3}H40V${length + 9}H-40Z`, hue.bone) + ink(turns, 3.6),
      }) + shoe(leg)
    );
  },
  /** Torn trousers and sandals. */
  bare: ({ wear, cloth, length, width }) => {
    // Shared by the filled trouser leg and its contour, from right to left. For a length of 50 the
    // tips are at 18, 23 and 13 and the notch at 10.
    const torn =
      `L${width + 4} ${length * 0.36}L${width * 0.3} ${length * 0.2}` +
      `L${-width * 0.2} ${length * 0.46}L${-width - 3} ${length * 0.26}`;
    const foot =
      `M${-width * 0.7} ${length - 6}L${width * 0.7} ${length - 6}Q${width + 13} ${length - 1} ${width + 12} ${length + 9}` +
      `L${-width * 0.9} ${length + 9}Z`;
    const sandal =
      line(`M${-width} ${length + 9}H${width + 13}`, hue.wood, 6) +
      line(`M${width * 0.2} ${length - 4}L${width * 0.9} ${length + 6}`, hue.wood, 4);
    // Skin, trousers, foot and straps lie over one another in this order. The arc at the knee
    // spans more than twice its radius, and SVG then enlarges the radius until it fits. Sandals
    // vanish for an explicit `false` only; an outfit that says nothing about them has them.
    return (
      lowerHalf(width, width * 0.7, length, wear.skin, bare(wear.skin)) +
      solid(`M${-width - 2} -4A${width} ${width} 0 0 1 ${width + 2} -4${torn}Z`, cloth, {
        depth: 3,
        open: `M${width + 2} 0${torn}L${-width - 2} 0`,
      }) +
      solid(foot, wear.skin, { depth: 3 }) +
      (wear.sandal === false ? '' : sandal)
    );
  },
  slipper: ({ wear, cloth, boot, length, width }) =>
    lowerHalf(width, width * 0.8, length, cloth) +
    solid(
      `M${-width * 0.9} ${length - 4}L${width * 0.8} ${length - 4}Q${width + 16} ${length - 3} ${width + 15} ${length + 10}` +
        `L${-width} ${length + 10}Z`,
      boot,
      { depth: 3 },
    ) +
    flat(circle(width + 7, length + 2, 4), wear.accent),
  armor: (leg) => {
    const { wear, cloth, length, width } = leg;
    // The plate ends 4 above `length` and the shoe begins 8 above it, so the shoe, painted last,
    // hides the plate's lower edge.
    return (
      lowerHalf(width, width * 0.9, length, cloth) +
      solid(`M${-width - 2} 0Q0 -8 ${width + 2} 0L${width} ${length - 4}H${-width}Z`, wear.plate ?? hue.steel, {
        depth: 4,
        inner: line(`M-30 ${length * 0.4}H30`, wear.accent, 4),
      }) +
      shoe(leg)
    );
  },
} satisfies Record<string, (leg: Leg) => string>;

export type LegName = keyof typeof shins;

/**
 * Splits `build.leg` so that the sole ends up at its full length: for 100 the thigh is 46 and the
 * shin 44, and the foot adds 10.
 */
export function leg(kind: LegName, build: Build, wear: Outfit): Limb {
  const thigh = build.leg * 0.46;
  // Legs follow the thickness of the arms but don't get thinner than 12: arms of 10 would give
  // 10.8 and yield 12, arms of 16 yield 17.28.
  const width = Math.max(12, build.armWidth * 1.08);
  // The defaults step in for `undefined` alone. `pants` is renamed to `cloth` to match `Leg`.
  const { pants: cloth = '#4a403f', boot = '#3b302d' } = wear;
  return {
    upper: solid(capsule(width + 2, width, thigh), cloth, { depth: 4 }),
    lower: shins[kind]({ wear, cloth, boot, length: build.leg - thigh - 10, width }),
  };
}

/** Hair in three layers: behind the body, over the forehead, on the crown. In the units of the head. */
import { at, circle, each, ellipse, inked, rect } from '../svg';
import { cord, flat, hue, lighten, line, luminance, mix, type SolidStyle, shade, solid } from './brush';

/** Colours that hair may be tied and adorned with. */
export interface Adornment {
  colour?: string;
  /**
   * Left out, it takes the default of the style: cinnabar for most ties, gold for `bun`, `loops`
   * and `tall`.
   */
  tie?: string;
  /**
   * Jade by default in `bun`, `loops` and `cloud`. In `tall` it is cinnabar and also colours the
   * flower, not only the beads.
   */
  gem?: string;
  band?: string;
  plume?: string;
  fur?: string;
  hat?: string;
  dots?: boolean;
}

/**
 * Strands and shading are made by darkening these colours, so even `black` is kept well above pure
 * black, where there would be nothing left to darken. A string that is no key here goes through
 * `hairOf` unchanged, which is how a row can give a hex colour of its own.
 */
const hairColours = {
  black: '#4a3f4a',
  ink: '#3a4260',
  brown: '#6a4433',
  chestnut: '#7b4429',
  auburn: '#93402c',
  grey: '#9c9691',
  silver: '#cfcac4',
  white: '#f1ebdf',
  plum: '#664577',
  teal: '#3b646a',
  straw: '#c9974e',
} satisfies Record<string, string>;

/** A named hair colour or one of its own. */
export const hairOf = (name = 'black'): string => (hairColours as Record<string, string>)[name] ?? name;

/** What shines on hair. */
const glow = (colour: string) =>
  luminance(colour) > 0.6 ? '#ffffff' : mix(colour, luminance(colour) < 0.3 ? '#b9a2ad' : '#ffe9c4', 0.42);

/**
 * Light hair is darkened less, or its strands would look like ink lines: `white` takes 0.3,
 * `black` 0.42. The limit of 0.6 is the same one at which `glow` turns to pure white. `lock` uses
 * this tone for its shaded side too, so strands and shadow match.
 */
const strandColour = (colour: string) => shade(colour, luminance(colour) > 0.6 ? 0.3 : 0.42);

/** A lock or mass of hair. */
const lock = (path: string, colour: string, style: SolidStyle = {}) =>
  solid(path, colour, { depth: 7, shade: strandColour(colour), ...style });

/**
 * A path may hold several strokes, each with its own M, so one call draws all strands of a style.
 */
const strand = (path: string, colour: string, width = 3) => line(path, strandColour(colour), width);

/** The one highlight: a bent gleam in two strokes. */
const gleam = (colour: string) =>
  line('M-62 -104Q-52 -132 -24 -141', glow(colour), 8, 0.75) + line('M-10 -145L-2 -146', glow(colour), 8, 0.75);

/**
 * Left open on purpose: it runs from the near side over the crown to the far temple at 75 -56.
 * Each fringe starts with L, carries on from there along the forehead and closes the shape, so
 * neither half is a usable outline alone. Moving either end means checking all the fringes.
 */
const CAP = 'M-72 -38C-96 -92 -82 -158 0 -158C76 -158 92 -108 75 -56';

/** Hairlines: from the far temple back to the near ear. */
const fringes = {
  swept: 'L68 -76C64 -100 48 -113 20 -110C-8 -122 -40 -110 -50 -84Q-53 -66 -52 -48Q-60 -34 -72 -38Z',
  peak: 'L69 -70C68 -98 52 -116 36 -117Q24 -114 16 -98Q6 -116 -14 -117C-36 -114 -48 -98 -51 -78Q-53 -62 -53 -46Q-60 -32 -72 -38Z',
  bangs:
    'L70 -48Q60 -66 62 -90Q54 -76 38 -72Q44 -86 38 -102Q24 -78 -4 -74Q8 -88 6 -100Q-14 -78 -40 -72Q-32 -82 -34 -92Q-50 -78 -52 -40Q-62 -28 -72 -38Z',
  part: 'L78 -20Q58 -40 60 -72Q54 -106 18 -124Q-26 -112 -42 -76Q-46 -46 -60 -14Q-70 -24 -72 -38Z',
  curtain: 'L82 4Q60 -12 60 -56Q56 -102 16 -126Q-30 -110 -44 -68Q-46 -30 -62 16Q-76 -8 -74 -38Z',
  sweep: 'L70 -40Q62 -58 62 -86Q50 -106 34 -110Q26 -82 -8 -68Q-34 -58 -50 -62Q-48 -44 -58 -26Q-70 -28 -72 -38Z',
  blunt: 'L80 -8Q68 -2 60 -8Q64 -44 62 -76Q20 -88 -44 -76Q-48 -40 -50 4Q-62 10 -76 4Q-78 -20 -72 -38Z',
  child:
    'L70 -52Q64 -70 62 -88Q46 -84 38 -88L30 -78L20 -90Q-6 -90 -20 -84L-28 -74L-36 -86Q-50 -76 -52 -42Q-62 -30 -72 -38Z',
  wild: 'L84 -34L64 -52L66 -84L46 -66L38 -96L18 -70L2 -98L-14 -68L-32 -92L-40 -58L-54 -66L-50 -28L-62 -40L-70 -14L-78 -38Z',
  thin: 'L69 -62C72 -92 66 -112 54 -122C30 -134 -16 -136 -38 -122C-50 -108 -52 -80 -53 -46Q-60 -32 -72 -38Z',
  bun: 'L68 -70C62 -92 50 -100 36 -104Q24 -108 18 -118Q6 -98 -22 -92Q-44 -84 -50 -60Q-50 -46 -56 -34Q-66 -32 -72 -38Z',
  lock: 'L70 -48Q62 -66 60 -92Q48 -108 30 -112Q34 -84 22 -62Q16 -88 8 -108C-18 -112 -44 -98 -50 -70Q-48 -44 -58 -22Q-70 -26 -72 -38Z',
} satisfies Record<string, string>;

/**
 * Taken from the keys, so a new fringe does not compile until `flows` has strands for it.
 */
export type FringeName = keyof typeof fringes;

/**
 * The strokes start at or near the hairline and run up into the cap. For `swept` the first begins
 * at 20 -110, a corner of that very fringe, and ends at -150, just under the crown at -158. When a
 * hairline is moved, its strands have to move with it.
 */
const flows: Record<FringeName, string> = {
  // strand lines that follow the comb
  swept: 'M20 -110Q10 -134 -6 -150M-38 -100Q-32 -130 -16 -148M54 -102Q44 -132 16 -150',
  peak: 'M16 -98Q10 -130 0 -150M-44 -92Q-34 -130 -14 -148M60 -96Q48 -134 16 -150',
  bangs: 'M38 -102Q40 -120 30 -134M6 -100Q12 -118 8 -134M-34 -92Q-36 -108 -26 -124',
  part: 'M18 -124L14 -150M-44 -88Q-34 -120 4 -138M58 -88Q50 -116 26 -136',
  curtain: 'M16 -126L12 -150M-48 -70Q-44 -112 0 -138M62 -72Q56 -112 28 -138M-60 -30Q-58 -60 -54 -76',
  sweep: 'M34 -110Q24 -132 2 -144M10 -80Q24 -100 22 -124M-40 -66Q-4 -82 8 -112',
  blunt: 'M-20 -80V-104M18 -84V-108M46 -80V-100M-62 -10V-50M70 -16V-44',
  child: 'M30 -78V-98M-28 -74V-94',
  wild: 'M38 -96L34 -120M2 -98V-124M-32 -92L-30 -116',
  thin: 'M-30 -126Q-24 -140 -8 -150M44 -126Q36 -142 14 -150',
  bun: 'M18 -118Q14 -134 2 -150M-42 -76Q-34 -118 -10 -146M60 -86Q52 -126 18 -148',
  lock: 'M30 -112Q22 -134 4 -150M8 -108Q4 -130 -4 -148M-40 -92Q-34 -124 -16 -146',
};

/**
 * The same closed outline that `fringe` fills, without colour or strands, for when only the shape
 * is wanted.
 */
export const fringePath = (name: FringeName) => CAP + fringes[name];

/**
 * The gleam goes under the strands, so they cut across it and it reads as lying on the hair. It
 * has the same place for every fringe, which works because all share the cap.
 */
export const fringe = (name: FringeName, colour: string) =>
  lock(CAP + fringes[name], colour, { inner: gleam(colour) + strand(flows[name], colour) });

/** Back hair, drawn behind the whole body. */
export const hairBacks = {
  // Still a function, so that callers can treat every style alike without asking whether there is
  // back hair.
  none: () => '',
  nape: (colour) => lock('M-72 -70Q-88 -30 -66 -6Q-40 10 -10 2L40 -4Q70 -20 72 -70Z', colour),
  // The lowest tip lies at y 118. `lengths` repeats that number, so a longer drawing needs a new
  // entry there.
  long: (colour) =>
    lock(
      'M74 -90C86 -40 72 0 66 36C64 60 54 76 38 86C42 74 42 64 40 56C32 84 8 104 -16 110C-8 98 -6 86 -8 76C-22 102 -52 120 -88 118C-76 106 -70 94 -70 82C-84 94 -102 98 -116 94C-98 74 -94 44 -94 14C-96 -24 -100 -60 -74 -90Z',
      colour,
      {
        inner:
          strand(
            'M-78 -10C-76 30 -74 60 -70 82M-48 10C-44 50 -50 84 -62 106M54 0C54 30 46 48 40 56M-14 20Q-4 50 -8 76',
            colour,
            3.5,
          ) + line('M-90 6Q-88 34 -92 54', glow(colour), 7, 0.5),
      },
    ),
  // The longest style, with its lowest tip at y 166, again repeated in `lengths`.
  silk: (colour) =>
    lock(
      'M74 -90C88 -40 74 10 70 56C70 84 58 104 38 118C44 102 44 90 42 80C36 116 8 142 -26 152C-14 134 -10 118 -12 104C-26 140 -62 168 -108 166C-90 148 -82 132 -80 114C-96 130 -118 138 -138 134C-110 104 -102 62 -99 22C-98 -20 -102 -60 -74 -90Z',
      colour,
      {
        inner:
          strand(
            'M-80 -10C-76 40 -84 84 -80 114M-50 10C-42 70 -56 120 -78 148M56 0C58 40 48 66 42 80M-16 30Q-4 70 -12 104',
            colour,
            3.5,
          ) + line('M-92 20Q-94 56 -104 84', glow(colour), 7, 0.5),
      },
    ),
  wave: (colour) =>
    lock(
      'M74 -90C96 -56 70 -30 84 2C96 34 68 50 78 82C60 78 52 66 52 52C48 84 60 104 40 126C26 116 22 98 24 84C10 112 16 134 -14 148C-24 130 -18 112 -22 96C-38 118 -36 146 -74 152C-70 130 -82 122 -76 96C-96 108 -112 104 -126 90C-98 78 -116 44 -100 20C-84 -8 -118 -44 -74 -90Z',
      colour,
      {
        inner: strand(
          'M-82 -20C-100 20 -66 50 -76 96M-44 20C-60 60 -20 70 -22 96M58 -10C40 20 62 30 52 52M10 30C0 60 30 60 24 84',
          colour,
          3.5,
        ),
      },
    ),
  bob: (colour) =>
    lock('M-74 -90C-100 -50 -94 0 -82 26Q-40 40 0 30Q50 32 80 14C90 -20 86 -60 74 -90Z', colour, {
      inner: strand('M-76 -20Q-78 6 -72 24', colour),
    }),
  mane: (colour) =>
    lock(
      'M-66 -146L-100 -128L-92 -108L-126 -84L-106 -68L-138 -34L-112 -28L-132 14L-104 10L-112 54L-84 40L-80 78L-54 52L-30 72L-14 44L44 40L64 60L74 28L98 34L92 2L114 -8L96 -34L112 -58L90 -70L98 -98L76 -104L72 -134L40 -130Z',
      colour,
      { inner: strand('M-92 -60L-112 -36M-84 -10L-108 10M-70 20L-82 50M84 -30L98 -12', colour, 3.5) },
    ),
  // Only the hanging tail. Its root and tie are the crown piece of the same name, which is why the
  // named styles use the two together.
  pony: (colour) =>
    lock(
      'M-30 -142C-78 -168 -128 -140 -130 -84C-132 -34 -112 -12 -124 44Q-100 34 -92 6Q-92 34 -100 56Q-66 36 -66 -20C-66 -60 -60 -90 -22 -108Z',
      colour,
      {
        inner:
          strand('M-52 -134Q-100 -134 -104 -80Q-104 -34 -98 6M-46 -122Q-80 -110 -84 -60', colour, 3.5) +
          line('M-116 -112Q-104 -142 -72 -148', glow(colour), 7, 0.55),
      },
    ),
  tail: (colour) =>
    lock(
      'M-56 -50C-90 -40 -104 0 -96 40C-92 70 -104 90 -96 120Q-76 110 -70 84Q-66 100 -70 112Q-44 84 -50 40C-54 10 -44 -20 -20 -34Z',
      colour,
      { inner: strand('M-66 -34Q-86 0 -78 44Q-76 70 -80 92', colour, 3.5) },
    ),
  // Built from three parts whose order counts: the nape, the loose end with its tie, and six
  // plaits on top.
  braid: (colour, { tie = hue.cinnabar }) => {
    // Each plait sits 25 lower than the last but is taller than that, so they overlap without
    // gaps. The sine gives a slight bow: x is -70 at index 0, about -79.5 at index 2 and back near
    // -70 at index 5. The tilt switches between 14 and -14 to look woven.
    const plait = (index: number) =>
      at(
        -70 - Math.sin(index / 1.6) * 10,
        -22 + index * 25,
        1,
        lock('M-17 -14Q0 -22 17 -14Q22 8 0 20Q-22 8 -17 -14Z', colour, {
          depth: 5,
          inner: strand('M-10 -8Q-4 4 0 16', colour),
        }),
        index % 2 ? -14 : 14,
      );
    // Counted down so that the lowest is painted first and each one above overlaps the top of the
    // next.
    const plaits = each([5, 4, 3, 2, 1, 0], plait);
    const nape = lock('M-72 -70Q-90 -20 -60 -4L20 0L70 -60Z', colour);
    // Placed at y 124 and 40 long, it ends at about 164, the length noted for `braid` below.
    const end = lock('M-9 0Q-16 22 0 40Q14 22 9 0Z', colour, { depth: 4 });
    // The last plait reaches down to about y 123 and so covers the upper edge of the tie, which
    // hides the seam.
    return nape + at(-78, 124, 1, end + inked(rect(-12, -7, 24, 13, 5), tie, 4.5), 6) + plaits;
  },
  // One tail is drawn and mirrored by the factor 1 or -1. The nape comes last, so it covers the
  // places where the tails begin.
  twintails: (colour, { tie = hue.cinnabar }) =>
    each(
      [
        [-66, 1],
        [72, -1],
      ],
      ([x, side]) =>
        at(
          x,
          -50,
          [side, 1],
          lock('M-4 -14C-50 -20 -62 30 -46 80Q-36 72 -32 58Q-30 78 -22 88C-2 50 6 20 12 -6Z', colour, {
            inner: strand('M-22 0Q-38 30 -32 58', colour, 3.5),
          }) + inked(circle(0, -8, 10), tie, 4.5),
        ),
    ) + lock('M-72 -70Q-84 -30 -62 -8L40 -4Q70 -20 72 -70Z', colour),
  rags: (colour) =>
    lock(
      'M-74 -90L-96 -40L-90 -10L-104 30L-84 22L-88 62L-66 40L-58 70L-40 38L30 36L52 58L60 26L82 40L80 -4L96 -20L82 -50L76 -90Z',
      colour,
      { inner: strand('M-82 -30L-88 10M-66 0L-72 36M72 -20L70 12', colour, 3.5) },
    ),
} satisfies Record<string, (colour: string, adornment: Adornment) => string>;

/**
 * The table uses `satisfies` and not a type annotation; with the latter, these names would widen
 * to plain strings and misspelt styles would pass.
 */
export type HairBackName = keyof typeof hairBacks;

/** How far the styles hang down that could touch the ground. */
const lengths: Partial<Record<HairBackName, number>> = { silk: 166, wave: 148, long: 118, braid: 164 };

/** By how much back hair is shortened so that it ends above the ground. `height` is that of the shoulders. */
export function shareAboveGround(back: HairBackName, height: number): number {
  // Styles without an entry are short enough to need no change and get a share of 1.
  const length = lengths[back];
  // The long styles start at y -90, so hair of a given length spans length + 90, and the share is
  // meant to be applied from that top. For `silk` and a height of 150 it is (129 + 90) / 256 =
  // 0.855, which brings the tip from 166 to about 129. At a height of 200 the quotient passes 1
  // and is capped, so hair is never stretched.
  return length ? Number(Math.min(1, (height * 0.86 + 90) / (length + 90)).toFixed(3)) : 1;
}

/** Crown pieces: knots, buns, loops. They sit on the skull and may sway about (0,-140). */
export const crowns = {
  none: () => '',
  // The tie is painted last and is wider than the foot of the knot, so it hides the edge where the
  // knot meets the skull.
  knot: (colour, { tie = hue.cinnabar }) =>
    lock('M-24 -148Q-34 -196 0 -200Q34 -196 24 -148Z', colour, {
      inner:
        strand('M-6 -194Q-14 -172 -8 -152M8 -192Q14 -174 10 -152', colour) +
        line('M-18 -172Q-18 -188 -8 -192', glow(colour), 6, 0.7),
    }) + inked(rect(-29, -160, 58, 14, 6), tie, 5),
  // The pin lies across the bun, tilted by 14 degrees so that the end with the gem points up. Pin
  // and gem share one group and turn together.
  bun: (colour, { tie = hue.gold, gem = hue.jade }) =>
    lock(ellipse(-6, -164, 36, 30), colour, {
      inner:
        strand('M-34 -166Q-10 -190 22 -172M-30 -154Q-6 -170 26 -156', colour) +
        line('M-32 -170Q-28 -184 -14 -189', glow(colour), 6, 0.7),
    }) + at(-6, -160, 1, inked(rect(-56, -4, 112, 8, 4), tie, 4) + inked(circle(58, 0, 8), gem, 4), -14),
  // The buns are drawn at their own coordinates instead of being mirrored, which keeps the gleam
  // on the left of both, as if from one light. Only the ties tilt, in opposite directions.
  twinbuns: (colour, { tie = hue.cinnabar }) =>
    each(
      [
        [-52, -142, -1],
        [54, -142, 1],
      ],
      ([x, y, side]) =>
        lock(circle(x, y, 27), colour, {
          inner:
            strand(`M${x - 14} ${y + 6}Q${x} ${y - 14} ${x + 14} ${y + 2}`, colour) +
            line(`M${x - 17} ${y - 6}Q${x - 13} ${y - 17} ${x - 2} ${y - 19}`, glow(colour), 6, 0.7),
        }) + at(x, y + 20, 1, inked(rect(-20, -5, 40, 11, 5), tie, 4.5) + flat(circle(0, 0, 3.4), hue.gold), side * 24),
    ),
  // The outline goes up the outer edge and back down the inner one, so each loop is a ribbon with
  // an open middle that shows what lies behind. The band comes after the loops to cover their
  // feet.
  loops: (colour, { tie = hue.gold, gem = hue.jade }) =>
    each(
      [
        [-26, -1],
        [30, 1],
      ],
      ([x, side]) =>
        at(
          x,
          -146,
          1,
          lock(
            'M-13 4C-40 -40 -30 -84 0 -84C30 -84 40 -40 13 4L4 0C18 -30 20 -60 0 -60C-20 -60 -18 -30 -4 0Z',
            colour,
            {
              depth: 5,
              inner: line('M-22 -50Q-20 -72 -4 -75', glow(colour), 5, 0.7),
            },
          ),
          side * 16,
        ),
    ) +
    inked('M-34 -146Q0 -170 38 -146Q36 -134 0 -140Q-32 -134 -34 -146Z', tie, 5) +
    flat(circle(2, -150, 5), gem),
  // Flower and pins are added after the hair and lie on top of it. Each pin turns about a point
  // near its middle, by 34 and 16 degrees, so that the two fan out.
  cloud: (colour, { tie = hue.cinnabar, gem = hue.jade }) =>
    lock('M-64 -128C-92 -160 -70 -196 -36 -190C-24 -216 32 -216 40 -186C72 -188 84 -154 58 -130Z', colour, {
      inner:
        strand('M-36 -190Q-44 -160 -24 -146M40 -186Q46 -160 26 -146M0 -206Q-6 -176 2 -150', colour) +
        line('M-66 -162Q-64 -180 -46 -184M-24 -196Q-14 -206 0 -206', glow(colour), 6.5, 0.7),
    }) +
    at(-46, -168, 1, flower(tie, 15), -24) +
    each(
      [
        [58, -166, 34],
        [46, -186, 16],
      ],
      ([x, y, turn]) =>
        at(x, y, 1, inked('M-2.5 26V-22H2.5V26Z', hue.gold, 3.5) + inked(circle(0, -26, 7), gem, 4), turn),
    ),
  // Sits beside the skull instead of on the crown; the flower covers part of the join.
  side: (colour, { tie = hue.cinnabar }) =>
    lock(ellipse(-72, -106, 30, 34), colour, {
      inner: strand('M-92 -112Q-70 -132 -50 -112M-92 -96Q-70 -112 -52 -94', colour),
    }) + at(-62, -126, 1, flower(tie, 15), -20),
  // Just the gathered root and its tie. Without the back hair `pony` no tail hangs from it.
  pony: (colour, { tie = hue.cinnabar }) =>
    lock('M-48 -146Q-36 -172 -8 -166Q4 -156 -2 -142Q-22 -130 -48 -146Z', colour, { depth: 4 }) +
    at(-26, -150, 1, inked(rect(-17, -9, 30, 18, 7), tie, 5), -26),
  tufts: (colour, { tie = hue.cinnabar }) =>
    each(
      [
        [-44, -24],
        [44, 24],
      ],
      ([x, turn]) =>
        at(
          x,
          -132,
          1,
          lock('M-13 0Q-24 -26 -8 -40L0 -30L10 -42Q24 -24 13 0Z', colour, { depth: 4 }) +
            inked(rect(-15, -6, 30, 11, 5), tie, 4.5),
          turn,
        ),
    ),
  // The beads hang in a column below the end of the cord, at -8, 6 and 20; the middle one is snow
  // and the outer two take the gem's colour.
  tall: (colour, { tie = hue.gold, gem = hue.cinnabar }) =>
    lock('M-38 -144C-72 -170 -66 -214 -26 -214C-16 -238 46 -236 46 -200C66 -184 58 -156 38 -144Z', colour, {
      inner:
        strand(
          'M-26 -214C-40 -190 -28 -164 -16 -150M46 -200C30 -196 20 -176 18 -150M-8 -224C4 -206 2 -174 2 -150',
          colour,
        ) + line('M-50 -184Q-50 -200 -34 -204M-14 -222Q-4 -228 8 -226', glow(colour), 6.5, 0.7),
    }) +
    inked('M-44 -146Q0 -168 44 -146L40 -132Q0 -150 -40 -132Z', tie, 5) +
    at(
      40,
      -168,
      1,
      cord('M0 0L34 -14', hue.gold, 3, 2) +
        each([0, 14, 28], (y) => inked(circle(34, -8 + y, 5.5), y === 14 ? hue.snow : gem, 3.6)),
    ) +
    at(-40, -166, 1, flower(gem, 14), -20),
} satisfies Record<string, (colour: string, adornment: Adornment) => string>;

export type CrownName = keyof typeof crowns;

/**
 * Five petals, 72 degrees apart, in two rounds: first all the outlined ones, then all the lighter
 * insets, so that no petal's outline cuts across a neighbour's inset. The petals reach beyond
 * `radius`: for 15 the centre of a petal is 9.9 out and its tip 18.6, so leave room for about a
 * quarter more.
 */
function flower(colour: string, radius: number): string {
  return (
    each([0, 72, 144, 216, 288], (turn) =>
      at(0, 0, 1, inked(ellipse(0, -radius * 0.66, radius * 0.5, radius * 0.58), colour, 3.5), turn),
    ) +
    each([0, 72, 144, 216, 288], (turn) =>
      at(0, 0, 1, flat(ellipse(0, -radius * 0.62, radius * 0.42, radius * 0.5), lighten(colour, 0.15)), turn),
    ) +
    inked(circle(0, 0, radius * 0.3), hue.gold, 3)
  );
}

/** Named hair styles = hairline + back + crown. The list is open: any combination works. */
export const hairstyles = {
  topknot: ['swept', 'nape', 'knot'],
  scholar: ['swept', 'long', 'knot'],
  warrior: ['lock', 'pony', 'pony'],
  wind: ['bangs', 'pony', 'pony'],
  flowing: ['curtain', 'silk', 'none'],
  maiden: ['part', 'long', 'loops'],
  lady: ['bun', 'nape', 'cloud'],
  court: ['part', 'silk', 'tall'],
  twinbuns: ['child', 'nape', 'twinbuns'],
  child: ['child', 'nape', 'tufts'],
  princess: ['blunt', 'silk', 'none'],
  bob: ['blunt', 'bob', 'none'],
  braid: ['sweep', 'braid', 'none'],
  pigtails: ['bangs', 'twintails', 'none'],
  mane: ['wild', 'mane', 'none'],
  rags: ['wild', 'rags', 'none'],
  elder: ['thin', 'nape', 'bun'],
  sage: ['thin', 'silk', 'bun'],
  villain: ['peak', 'silk', 'none'],
  rogue: ['sweep', 'tail', 'none'],
  sidebun: ['sweep', 'nape', 'side'],
  plain: ['swept', 'nape', 'bun'],
  short: ['bangs', 'nape', 'none'],
} satisfies Record<string, readonly [FringeName, HairBackName, CrownName]>;

/**
 * Names only the ready-made sets. A row can also give the three parts itself, as `mask` and
 * `snake` do among the foes.
 */
export type HairstyleName = keyof typeof hairstyles;

/** Heads, hats and other parts that only one foe has. */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect, tenth } from '../svg';
import { cord, edged, flat, hue, ink, lighten, line, pointed, type Spot, shade, solid, tube } from './brush';

// ---------------------------------------------------------------- the chief of the bandits

/** The skin of a tiger; the wearer looks out of its mouth. */
export function tigerHood(): string {
  const fur = '#e39a45';
  const ear = (x: number, y: number) =>
    solid(circle(x, y, 20), fur, { depth: 4, inner: flat(circle(x, y + 2, 10), '#7a4a3a') });
  // The lower edge climbs back up to about -100 between the two sides, which leaves the mouth open
  // for the wearer's face. The points along that edge are the gums from which the teeth below
  // hang.
  const skin =
    'M-80 -46C-96 -140 -50 -166 6 -166C66 -166 102 -138 86 -50L72 -66Q66 -96 44 -98' +
    'L36 -84L26 -100H-8L-18 -84L-28 -98Q-50 -94 -56 -60Z';
  const stripes =
    flat('M-86 -112L-52 -104L-88 -92ZM96 -112L62 -104L96 -92Z', '#3b2a26') +
    line('M-10 -154H24M-7 -142H21M-10 -130H24M7 -155V-130', '#3b2a26', 6);
  // The ears come first so that the skin covers their roots. Teeth and eyes come last and lie on
  // top of it.
  const hood =
    ear(-54, -136) +
    ear(66, -138) +
    solid(skin, fur, { depth: 8, inner: stripes }) +
    edged('M-26 -98L-18 -82L-10 -100ZM28 -100L36 -82L44 -98Z', '#fff', 4) +
    flat(circle(-32, -116, 5), INK) +
    flat(circle(46, -116, 5), INK);
  // Moves the hood from head coordinates to its own joint and shrinks it a little. The upper edge
  // of the mouth, at -98, lands at about 8 and the top, at -166, at about -55.
  return at(0, 98, 0.92, hood);
}

// ---------------------------------------------------------------- the stone guard

const STONE = '#9aa39c';
const CRACK = '#717b76';

/** A curl of the mane. */
const stoneCurl = ([x, y]: Spot): string =>
  solid(circle(x, y, 21), lighten(STONE, 0.12), {
    depth: 4,
    inner: line(`M${x - 10.5} ${y}a10.5 10.5 0 1 1 10.5 10.5`, CRACK, 4),
  });

/**
 * Drawn for the left eye, with the brow sinking towards the nose. A `side` of -1 mirrors the whole
 * eye, brow and lights included, so the pair scowls evenly.
 */
const stoneEye = (x: number, side: number): string =>
  at(
    x,
    -22,
    [side, 1],
    inked('M-22 -14Q0 -20 20 -2Q10 16 -8 14Q-22 10 -22 -14Z', '#2d3733', 5) +
      flat(ellipse(0, -1, 9, 9), '#8ff0cf') +
      flat(ellipse(-1, -2, 4, 4), '#fff') +
      line('M-26 -26Q0 -34 24 -8', CRACK, 12),
  );

export function stoneHead(): string {
  // Runs from the left jaw over the top to the right jaw. Neighbours are about 35 apart and each
  // curl is 42 wide, so they overlap in list order without gaps. The face is painted afterwards
  // and hides their inner halves.
  const mane: Spot[] = [
    [-84, 26],
    [-96, -6],
    [-94, -40],
    [-78, -72],
    [-52, -96],
    [-20, -110],
    [14, -114],
    [48, -106],
    [76, -86],
    [94, -56],
    [100, -22],
    [92, 12],
  ];
  const moss = flat('M-60 -60Q-40 -80 -20 -78L-34 -60Z', hue.moss, 0.75);
  // Four points hanging down from the upper lip. They are painted after the mouth, whose upper
  // edge they follow, so a new mouth shape needs new teeth.
  const teeth = 'M-38 32L-30 50L-20 30ZM-14 29L-6 44L2 28ZM20 28L28 44L36 29ZM42 30L52 50L60 32Z';
  return (
    each(mane, stoneCurl) +
    solid('M-74 -8C-76 -62 -36 -86 10 -86C58 -86 88 -60 86 -8L80 38Q74 62 46 64H-30Q-62 60 -68 38Z', STONE, {
      depth: 9,
      inner: moss + line('M66 -74L54 -52L64 -40L56 -28', CRACK, 4),
    }) +
    stoneEye(-24, 1) +
    stoneEye(44, -1) +
    solid('M-10 4Q12 -8 34 4Q36 18 12 20Q-12 18 -10 4Z', lighten(STONE, 0.1), { depth: 4 }) +
    inked('M-44 30Q12 20 66 30L60 56Q12 62 -38 56Z', '#2d3733', 5) +
    edged(teeth, lighten(STONE, 0.5), 2.6)
  );
}

// ---------------------------------------------------------------- the snake lady

/** She stands on her tail. */
export function snakeCoils(): string {
  const [skin, belly] = ['#6f9a55', '#e8dc9a'];
  // The middle line of the body, from under the torso to the tip of the tail. The order matters,
  // as the width shrinks along it.
  const way: Spot[] = [
    [4, -12],
    [6, 12],
    [-14, 36],
    [-50, 48],
    [-74, 74],
    [-66, 106],
    [-28, 121],
    [40, 120],
    [100, 104],
    [124, 62],
    [104, 28],
    [74, 36],
    [80, 60],
  ];
  // Half the width at a share of the length from 0 to 1. It stays at 28 up to the middle and then
  // falls evenly: 16.5 at 0.75 and 5 at the end, so the tip is blunt and never comes down to
  // nothing.
  const half = (along: number) => (along < 0.5 ? 28 : 28 - (along - 0.5) * 46);
  const tail = tube(way, half);
  // Follows the same line at 0.36 of the width, so the belly narrows along with the tail.
  const underside = tube(way, (along) => half(along) * 0.36);
  let scales = '';
  let plates = '';
  // Marks 25 places and leaves out both ends, 0 and 1, where a cross stroke would lie on the end
  // of the tube.
  for (let step = 1; step < 26; step++) {
    // Gives a point on the middle line and the direction across it. `across` must use the same
    // share of the length for the width, or the marks would miss the edge.
    const [x, y, normalX, normalY] = tail.at(step / 26);
    /** A point between the one edge, 1, and the other, -1. */
    const across = (part: number) => {
      // At step 13 the share is 0.5 and the half width 28, so part 1 lies 28 from the middle and
      // part 0.5 lies 14.
      const reach = half(step / 26) * part;
      return `${tenth(x + normalX * reach)} ${tenth(y + normalY * reach)}`;
    };
    // Each scale stroke runs from an edge halfway in and stops there, outside the belly strip,
    // which ends at 0.36.
    scales += `M${across(1)}L${across(0.5)}M${across(-1)}L${across(-0.5)}`;
    // Stops at 0.34, just inside the 0.36 of the belly, so the plates do not run out onto the
    // green skin.
    plates += `M${across(0.34)}L${across(-0.34)}`;
  }
  // The belly covers what lies under it, so the plates have to come after it. All strokes of a
  // kind were joined into one path, which keeps this to one `line` for each.
  return solid(tail.path, skin, {
    depth: 8,
    inner: line(scales, shade(skin, 0.3), 6) + flat(underside.path, belly) + line(plates, shade(belly, 0.35), 3),
  });
}

// ---------------------------------------------------------------- the straw soldier

export const stitchedFace = (): string =>
  each(
    [-17, 42],
    (x, index) =>
      inked(circle(x, -54, index ? 13 : 15), index ? '#7fb5a4' : '#b3392f', 4.5) +
      ink(`M${x - 5} -59L${x + 5} -49M${x + 5} -59L${x - 5} -49`, 3.4),
  ) +
  ink('M-14 -18Q16 0 48 -22M-8 -22V-8M8 -16V-2M24 -16V-2M38 -22V-10', 4.5) +
  edged('M12 -44L24 -30H4Z', '#c9704a', 4) +
  at(52, -88, 1, inked(rect(-13, -11, 26, 22, 3), '#a9c9b4', 3.6), 18);

/**
 * Nine straws stick out from under the pot, painted first so that pot and rim lie over them. They
 * start 17 apart and end 18 apart, so they spread slightly, and each odd one is 8 longer. The
 * shift of 110 brings the rim, near -100 in head coordinates, close to the part's own joint.
 */
export const potHelmet = (): string =>
  at(
    0,
    110,
    1,
    Array.from({ length: 9 }, (_, index) =>
      line(`M${-62 + index * 17} -100L${-70 + index * 18} ${-72 + (index % 2) * 8}`, hue.straw, 6),
    ).join('') +
      solid('M-82 -104Q-92 -186 4 -190Q96 -186 88 -108Q0 -132 -82 -104Z', '#737a80', {
        depth: 9,
        inner: line('M-46 -170Q-36 -150 -52 -136M-60 -150L-38 -148', '#4e555b', 5),
      }) +
      inked('M-88 -108Q0 -140 94 -112L92 -98Q0 -122 -86 -92Z', '#8f989c', 5) +
      inked('M92 -122H124Q132 -112 124 -104H90Z', '#737a80', 5),
  );

export const standingPole = (): string => cord('M16 -20V106', hue.wood, 15, 5);

/**
 * The straws fan out from a narrow root: for 16 the stalk starts at 6.4 and ends at 20.8. Lengths
 * alternate between 30 and 39 so that the end looks ragged.
 */
export const strawTuft = (): string =>
  each([-16, -8, 0, 8, 16], (x, index) =>
    cord(`M${x * 0.4} 0L${x * 1.3} ${30 + (index % 2) * 9}`, hue.straw, 3.6, 2.2),
  );

/**
 * Drawn facing right; a `side` of -1 makes it face left. The feet are near 0, 0, so the place
 * given to the part is where the bird stands.
 */
export const crow = (side: number): string =>
  at(
    0,
    0,
    [side, 1],
    line('M-4 -4V8M6 -4V8', '#5b5560', 4.5) +
      solid('M-40 -8L-22 -22C-16 -44 10 -52 26 -40L46 -36L28 -28C30 -8 10 4 -8 0Q-26 -2 -40 -8Z', '#3f3a4c', {
        depth: 5,
      }) +
      edged('M26 -40L48 -36L29 -29Z', '#e0a64f', 3.5) +
      flat(circle(17, -35, 5), '#fff') +
      flat(circle(18, -35, 2.6), INK),
  );

// ---------------------------------------------------------------- the sand raider

export const goggles = (): string =>
  line('M-78 -12Q4 4 62 -14', '#5b3a2c', 12) +
  each(
    [-30, 30],
    (x) =>
      solid(circle(x, 0, 25), '#8f6a48', { depth: 3 }) +
      inked(circle(x, 0, 16), '#4a5a62', 4) +
      line(`M${x - 8} -2Q${x - 6} -9 ${x + 1} -10`, '#fff', 4),
  );

/**
 * The ground is at about 0 and the heap rises above it. The flag is added after the sand, and its
 * pole starts 6 below its own origin, so it leans by 8 about a point near its foot.
 */
export const sandMound = (): string =>
  solid(
    'M-196 4C-170 -14 -140 -20 -118 -44C-88 -70 -50 -74 -16 -66C30 -78 76 -70 104 -46C136 -22 170 -12 200 4Q0 22 -196 4Z',
    '#e6cf9a',
    {
      depth: 10,
      inner: line('M-140 -8Q-90 -34 -40 -18M10 -30Q60 -44 110 -14M-70 4Q0 -14 60 2', '#c7a768', 4.5),
    },
  ) + at(-142, -26, 1, cord('M0 6V-70', hue.wood, 5) + solid('M2 -70L48 -56L2 -40Z', hue.cinnabar, { depth: 3 }), -8);

// ---------------------------------------------------------------- the polite wolf

const grey = '#8f969f';

/**
 * The muzzle points to the right, so the further eye at 58 is drawn at 0.9 of the size. The ears
 * come first and the skull covers their roots. The pale patch is larger than the jaw on purpose
 * and leaves the trimming to `solid`.
 */
export const wolfHead = (): string =>
  solid('M-44 -100L-62 -176L-8 -130ZM40 -126L78 -172L72 -92Z', grey, {
    depth: 6,
    inner: flat('M-44 -112L-52 -156L-20 -130ZM50 -122L72 -152L68 -100Z', '#d9b0a8'),
  }) +
  solid(
    'M-72 -30L-86 -16L-66 -12C-50 8 -20 14 6 14C40 18 78 8 104 -6C124 -12 130 -30 118 -38C96 -44 84 -56 78 -74C66 -116 34 -132 2 -132C-40 -132 -72 -100 -70 -64L-90 -54Z',
    grey,
    {
      depth: 9,
      inner: flat('M-70 20C-40 -20 20 -34 60 -34L124 -24V30H-70Z', '#dfe0dc'),
    },
  ) +
  solid(ellipse(118, -36, 15, 12), '#3a3540', { depth: 3 }) +
  ink('M104 -6Q80 -2 58 -12', 5) +
  each(
    [
      [4, 1],
      [58, 0.9],
    ],
    ([x, size]) => at(x, -60, size, flat(ellipse(0, 0, 9, 12), INK) + flat(circle(-3, -4, 3.6), '#fff')),
  ) +
  line('M-14 -88Q2 -104 18 -94M46 -96Q60 -104 72 -90', '#55606e', 7) +
  flat(ellipse(-24, -34, 12, 8), '#e8816a', 0.4);

export const wolfTail = (): string =>
  solid('M-30 104C-90 100 -128 130 -132 176C-108 170 -96 184 -88 196C-66 180 -30 160 -16 130Z', grey, {
    depth: 7,
    inner: flat('M-140 200L-126 160L-80 190Z', '#dfe0dc'),
  });

/**
 * Painted from the bottom up: the hanging end, then the lower wrap, then the upper one. Each
 * covers the top edge of the one before, which is what makes the scarf look wound.
 */
export const longScarf = (): string => {
  const stripes = (path: string) => line(path, hue.bone, 9);
  return (
    solid('M-52 4L-74 196L-60 188L-52 202L-40 190L-30 200L-14 10Z', hue.cinnabar, {
      depth: 6,
      inner: stripes('M-80 60L-10 66M-84 110L-14 116M-88 160L-18 166'),
    }) +
    solid('M-58 -16Q4 12 66 -18L70 6Q4 36 -62 10Z', hue.cinnabar, {
      depth: 5,
      inner: stripes('M-34 -16L-36 26M4 -8V34M42 -18L44 28'),
    }) +
    solid('M-50 -34Q4 -10 60 -36L66 -12Q4 14 -58 -12Z', hue.cinnabar, {
      depth: 5,
      inner: stripes('M-18 -30L-20 10M24 -30L26 8'),
    })
  );
};

/**
 * The brim comes last, as its ellipse reaches from -14 to 6 and so hides the flat lower edge of
 * the crown at -6.
 */
export const feltHat = (): string =>
  solid('M-30 -6Q-32 -46 0 -48Q34 -46 32 -6Z', '#5b3a2c', { depth: 6, inner: line('M-40 -14H40', hue.gold, 8) }) +
  inked(ellipse(1, -4, 48, 10), '#5b3a2c', 5);

// ---------------------------------------------------------------- the paper watchman

const CREASE = '#8a8078';

/**
 * The folds start from corners of the outline, such as 4, -212 and -34, -126. Move a corner in one
 * path and it has to move in the other.
 */
export const paperHat = (): string =>
  at(
    0,
    110,
    1,
    solid('M-112 -96L-34 -126L4 -212L50 -128L122 -102L70 -84Q0 -106 -66 -80Z', '#fdf8ee', {
      depth: 8,
      inner: line('M4 -212V-100M-34 -126L4 -100L50 -128M-90 -96L-34 -106M104 -100L50 -108', CREASE, 3.6),
    }),
  );

export const paperFan = (): string => {
  // Nine tips spread from -64 to 64 degrees in steps of 16. The angle is measured from straight
  // down, hence sine for x and cosine for y: index 0 gives -93, 46 and index 4 gives 0, 104.
  const tips = Array.from({ length: 9 }, (_, index) => {
    const angle = ((-64 + index * 16) * Math.PI) / 180;
    // Long and short tips take turns, which gives the edge its zigzag. With nine tips both outer
    // ones are long.
    const length = index % 2 ? 92 : 104;
    return [Math.round(Math.sin(angle) * length), Math.round(Math.cos(angle) * length)] as const;
  });
  // `map` makes a new array before `reverse` turns it in place, so `tips` keeps its own order. The
  // folds use the same tips and therefore end exactly at the corners of the paper.
  return solid(
    `M-9 0L${tips
      .map((tip) => tip.join(' '))
      .reverse()
      .join('L')}L9 0Z`,
    '#fdf8ee',
    {
      depth: 5,
      inner: line(
        each(tips, ([x, y]) => `M0 0L${x} ${y}`),
        CREASE,
        3.4,
      ),
    },
  );
};

/**
 * The long folds all meet at 12, -44, which is written into each of them. The second, thinner set
 * is only short dashes.
 */
export const creases = (): string =>
  line('M-30 -92L12 -44L42 -90M-34 -30L12 -44L36 -28M12 -44V-2', CREASE, 3.4) +
  line('M-22 -66H-6M26 -68H38M-20 -58H-8', CREASE, 3);

// ---------------------------------------------------------------- the hush usher

/** Drawn along the arm, from the hand on. */
export const longFinger = (): string => {
  const skin = '#f4f0ea';
  const path = 'M0 -2L2 60';
  // Size and place are left as they are; the wrapper only turns the finger by -30, about the point
  // where it meets the hand.
  return at(
    0,
    0,
    1,
    cord(path, skin, 12, 5) +
      inked('M-5 52Q2 72 9 52L8 40H-4Z', '#e6c7bd', 3.4) +
      line('M-3 22H8', shade(skin, 0.5), 3.4),
    -30,
  );
};

export const quietTray = (): string => {
  // Only the two upper corners of the cushion get a knob. The factor 1.5 and the shift of -14 turn
  // 34, -20 into 51, -34.
  const corners: Spot[] = [
    [-34, -20],
    [34, -20],
  ];
  // Tray, handle and cushion are drawn level and then turned together by 84, so adjust them in the
  // level drawing.
  return at(
    0,
    4,
    1,
    inked('M-74 -8H74L64 8H-64Z', hue.lacquer, 5) +
      inked('M-18 -40Q0 -62 18 -40L22 -12H-22Z', hue.gold, 4.5) +
      solid(
        'M-54 -34Q-50 -56 -30 -50Q0 -62 30 -50Q50 -56 54 -34Q56 -16 30 -22Q0 -14 -30 -22Q-56 -16 -54 -34Z',
        hue.plum,
        { depth: 6 },
      ) +
      each(corners, ([x, y]) => pointed(circle(x * 1.5, y - 14, 6), lighten(hue.gold, 0.2), 3.5)),
    84,
  );
};

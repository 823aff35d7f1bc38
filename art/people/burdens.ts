/**
 * Loads that only one hero carries on the back, drawn round the point between the shoulders. The figure's own body
 * hides the middle: the important parts lie to the left and above the head.
 */
import { INK } from '../palette';
import { at, circle, each, ellipse, inked, rect } from '../svg';
import { cord, edged, flat, hue, ink, lighten, line, pointed, type Spot, shade, solid, tube } from './brush';
import type { Build, Outfit } from './builds';

/** Steam, smoke and smells: a curl that rises. */
const curl = (x: number, y: number, colour: string, scale = 1): string =>
  at(x, y, scale, cord('M0 0C-22 -18 16 -32 -2 -54C-14 -70 10 -78 6 -92', colour, 8, 2.5));

/**
 * Hangs from the point given: the stem ends there and the body starts 2 below it. The glow goes in
 * as `inner`, so it is clipped to the body and lies over its shade. The two gold caps come last
 * because they cover the flat ends of the body.
 */
const lantern = (x: number, y: number, scale = 1): string =>
  at(
    x,
    y,
    scale,
    ink('M0 -8V0', 4) +
      solid('M-15 2Q-24 18 -15 34H15Q24 18 15 2Z', '#e0623f', {
        depth: 4,
        inner: flat(ellipse(-2, 18, 9, 11), '#ffd98a', 0.85),
      }) +
      inked(rect(-10, -3, 20, 7, 3), hue.gold, 3.5) +
      inked(rect(-10, 32, 20, 7, 3), hue.gold, 3.5),
  );

/**
 * The sheet reaches from -27 to 27 and from -18 to 18, so its middle is the origin and `turn`
 * tilts it in place. The seal is centred on 0 5, the very point where the two lines of the flap
 * meet, and is painted last to cover that fold.
 */
const letter = (x: number, y: number, turn: number): string =>
  at(
    x,
    y,
    1,
    inked(rect(-27, -18, 54, 36, 4), hue.snow, 4.5) +
      line('M-25 -15L0 5L25 -15', '#a08d7c', 3.4) +
      flat(circle(0, 5, 6.5), hue.cinnabar),
    turn,
  );

/**
 * The rim lies 8 above the given point and the bottom 14 below it. The food cart puts its bowl at
 * -120, so the rim is at -128, exactly where the string that holds it ends; move one and the other
 * has to follow.
 */
const bowl = (x: number, y: number, colour = '#a9b7b4'): string =>
  at(x, y, 1, solid('M-20 -8H20Q18 14 0 14Q-18 14 -20 -8Z', colour, { depth: 4, ink: 4 }));

/** A goat that looks out of a basket. */
const goat = (): string =>
  solid(
    'M-26 -34C-56 -54 -64 -84 -48 -104C-46 -84 -32 -72 -14 -62ZM20 -34C50 -54 58 -84 42 -104C40 -84 26 -72 8 -62Z',
    hue.bamboo,
    {
      depth: 4,
    },
  ) +
  solid('M-34 -26L-62 -22L-36 -8ZM28 -26L56 -22L30 -8Z', '#e9dcc0', { depth: 3 }) +
  solid('M-34 -40Q-4 -66 28 -40Q34 -10 20 16Q12 34 -4 34Q-20 34 -28 16Q-40 -10 -34 -40Z', '#f4ead6', { depth: 6 }) +
  flat(ellipse(-18, -16, 6, 8), INK) +
  flat(ellipse(14, -16, 6, 8), INK) +
  ink('M-12 16Q-4 22 6 16M-4 8V14', 4);

/** The stone lion from in front of a rich house. */
const stoneLion = (): string => {
  // Middles of the mane's curls, in an arch from the left cheek over the head to the right.
  // Neighbours stand 26 to 32 apart, less than twice the radius of 17, so the curls overlap and
  // leave no gap. Wider spacing or a smaller radius would open the mane.
  const curls: Spot[] = [
    [-42, -8],
    [-46, -34],
    [-30, -58],
    [0, -68],
    [30, -58],
    [46, -34],
    [42, -8],
  ];
  const stone = '#a9b2ab';
  // SVG paints in the order of the text, so the mane comes first and the face hides the inner
  // parts of the curls. Eyes, nose and mouth follow because the face would cover them. Mane and
  // nose take their colours from `stone`, so a new stone colour changes the whole head.
  return (
    each(curls, ([x, y]) => solid(circle(x, y, 17), lighten(stone, 0.15), { depth: 4 })) +
    solid('M-36 -30Q0 -60 36 -30Q42 6 24 24H-24Q-42 6 -36 -30Z', stone, { depth: 6 }) +
    flat(circle(-15, -18, 6), INK) +
    flat(circle(15, -18, 6), INK) +
    solid('M-10 -6Q0 -12 10 -6Q8 4 0 4Q-8 4 -10 -6Z', shade(stone, 0.2), { depth: 3, ink: 3.5 }) +
    ink('M-18 12Q0 22 18 12', 4.5)
  );
};

/**
 * Built from back to front: straps, load, wickerwork, rim. The wicker hides the lower part of the
 * load, which is how an animal seems to look out. Its upper edge sags to about -3 in the middle;
 * the load is raised by 6, so eyes at -16 show at -22, while a mouth at 16 ends at 10 and is
 * covered. The straps meet at 96 - 110 = -14, on the pole, which `carryingPole` paints after both
 * baskets.
 */
const basket = (x: number, inside: string): string =>
  at(
    x,
    96,
    1,
    line('M-46 -6L0 -110L46 -6', hue.wood, 5) +
      at(0, -6, 1, inside) +
      solid('M-62 -12Q0 6 62 -12L50 76Q0 92 -50 76Z', hue.bamboo, {
        depth: 8,
        inner: line(
          'M-70 14Q0 30 70 14M-70 42Q0 58 70 42M-32 -10L-26 90M0 -4V90M32 -10L26 90',
          shade(hue.bamboo, 0.5),
          3.4,
        ),
      }) +
      cord('M-62 -12Q0 6 62 -12', hue.wood, 7),
  );

/** The back half of a festival lion, with nobody in it. */
export const lionCloth = (cloth: string): string =>
  solid(
    'M10 -20C-60 -50 -120 -30 -158 6C-190 36 -214 70 -236 128L-204 118L-196 146L-168 126L-156 152L-132 128L-116 154L-92 128L-74 152L-54 124L-30 146L0 60Z',
    cloth,
    {
      depth: 10,
      inner:
        each([0, 1, 2, 3, 4], (row) => scales(-190 + row * 34, 84 - row * 26, hue.gold)) +
        line(
          'M-236 128L-204 118L-196 146L-168 126L-156 152L-132 128L-116 154L-92 128L-74 152L-54 124L-30 146',
          hue.bone,
          15,
        ),
    },
  ) +
  at(
    -214,
    66,
    1,
    solid('M-12 20C-40 0 -40 -40 -10 -60C-8 -40 4 -44 10 -62C34 -40 34 -2 12 22Z', hue.gold, { depth: 5 }),
    -40,
  );

/**
 * The entries are functions and not finished strings because `solid` takes a new clip id and reads
 * the side of the light at the moment it is called. A string made once would carry one id into
 * each drawing and ignore `forMirror`. Within an entry, what is added later lies on top.
 * `satisfies` checks the signatures but keeps the exact names as keys.
 */
export const burdens = {
  /** A bolster taller than the sleeper. */
  bolster: () =>
    at(
      -58,
      -24,
      1,
      solid('M-56 -196Q-60 -222 -22 -224H22Q60 -222 56 -196L60 164Q60 186 24 188H-24Q-60 186 -60 164Z', hue.bone, {
        depth: 10,
        inner: each([-44, -14, 16, 46], (x) => flat(`M${x} -230H${x + 13}V192H${x}Z`, '#6f8fb0')),
      }) +
        cord('M-58 -176Q0 -160 58 -176', '#6f8fb0', 8) +
        cord('M-60 140Q0 156 60 140', '#6f8fb0', 8) +
        inked('M-14 -222Q-34 -250 -10 -252Q0 -242 10 -252Q34 -250 14 -222Z', hue.bone, 5),
      -9,
    ),
  /** Bolts of cloth that come undone and fall to the ground. */
  cloths: () =>
    solid('M-30 -24C-116 -10 -128 60 -118 112C-112 146 -140 166 -176 176H-86C-58 136 -66 60 -14 20Z', hue.indigo, {
      depth: 10,
      inner: line('M-70 0C-108 40 -92 110 -112 176', shade(hue.indigo, 0.45), 4) + waves(-112, 150, '#dfe9ee'),
    }) +
    solid('M-10 -16C-78 0 -84 70 -74 120C-70 146 -82 164 -106 176H-30C-20 130 -34 60 4 20Z', '#5fa08d', {
      depth: 8,
      inner: line('M-34 6C-62 50 -46 110 -60 176', shade('#5fa08d', 0.45), 4) + waves(-66, 152, hue.snow),
    }) +
    each(
      [
        [-34, -22, '#5fa08d'],
        [-48, -54, hue.plum],
        [-26, -84, hue.indigo],
      ],
      ([x, y, colour]) =>
        at(
          x as number,
          y as number,
          1,
          solid(rect(-74, -18, 150, 36, 17), colour as string, { depth: 6 }) +
            inked(ellipse(-62, 0, 14, 18), lighten(colour as string, 0.3), 5) +
            line('M-62 -7A8 8 0 1 0 -56 6', shade(colour as string, 0.4), 3.4),
          -7,
        ),
    ),
  /** A bag of letters that loses some at every step. */
  satchel: () =>
    each(
      [
        [-206, 34, -52],
        [-196, -26, -30],
        [-232, 92, -74],
        [-150, -56, -16],
        [-100, -66, 8],
        [-60, -58, 26],
      ],
      ([x, y, turn]) => letter(x, y, turn),
    ) +
    at(
      -96,
      52,
      1,
      solid('M-84 -92Q0 -112 84 -92L92 64Q90 92 60 94H-60Q-90 92 -92 64Z', hue.leather, {
        depth: 11,
        inner: line('M-84 70Q0 84 84 70', lighten(hue.leather, 0.4), 3.4),
      }) +
        solid('M-90 -96Q0 -118 90 -96L86 -6Q40 26 0 26Q-40 26 -86 -6Z', lighten(hue.leather, 0.16), { depth: 8 }) +
        inked(rect(-16, 8, 32, 30, 7), hue.gold, 5) +
        flat(circle(0, 23, 5), INK),
      10,
    ),
  /** A paper swallow, twice as wide as the thief under it. */
  kite: () => {
    // The left wing only, with its root at the middle line. The cinnabar band repeats the curve of
    // the wing's trailing edge, from -236 -78 to -158 -8, so a change to that edge belongs in both
    // paths. The bamboo spar is added after the shape instead of inside it, so it isn't clipped
    // and lies over the ink outline.
    const wing =
      solid('M0 -44C-70 -112 -170 -128 -236 -78C-196 -70 -178 -48 -158 -8C-112 -22 -62 -4 -18 40L0 46Z', hue.indigo, {
        depth: 9,
        inner:
          flat('M-236 -78C-196 -70 -178 -48 -158 -8L-140 -12C-156 -50 -170 -76 -206 -94Z', hue.cinnabar) +
          at(-112, -52, 1, flat(ellipse(0, 0, 26, 20), hue.snow) + flat(circle(-2, 0, 10), INK), -24) +
          line('M-20 -34C-80 -80 -140 -92 -190 -78', lighten(hue.indigo, 0.35), 4),
      }) + line('M0 -40C-80 -96 -160 -112 -230 -78', hue.bamboo, 3.4);
    // The left half of the tail. The cinnabar patch is cut larger than the tip and reaches past
    // it, to -120 160; the clip of `solid` trims it to the tail's outline.
    const tail = solid('M-6 40C-26 90 -70 130 -112 156C-76 156 -36 138 0 92Z', hue.indigo, {
      depth: 6,
      inner: flat('M-120 160L-62 150L-86 128Z', hue.cinnabar),
    });
    // Side -1 gives a horizontal scale of 1, the half as drawn; side 1 gives -1, its mirror image.
    // The wing tip at -236 so gets a partner at 236, which makes 472 in width. Both halves have to
    // start at x = 0, or the kite would split or overlap in the middle. The tail precedes the
    // wing, which covers its root.
    return each([-1, 1], (side) => at(0, 0, [-side, 1], tail + wing));
  },
  /** A tub for the shoulders that need it, worn like a turtle's shell. */
  tub: () =>
    curl(-118, -74, hue.snow, 1.1) +
    curl(-66, -96, hue.snow, 1.25) +
    curl(96, -76, hue.snow, 1) +
    solid('M-150 -56Q-146 -84 -10 -86Q130 -84 136 -56L118 124Q110 150 -10 152Q-126 150 -134 124Z', hue.bamboo, {
      depth: 12,
      inner: line(
        'M-118 -70L-106 150M-80 -80L-72 152M-40 -84L-36 156M80 -80L72 152M112 -70L100 150',
        shade(hue.bamboo, 0.5),
        3.6,
      ),
    }) +
    cord('M-148 -32Q-10 -6 134 -32', hue.wood, 9) +
    cord('M-136 96Q-10 124 120 96', hue.wood, 9),
  /** A carrying pole with a goat and a stone lion; both enjoy the view. */
  carryingPole: () => basket(-214, goat()) + basket(222, stoneLion()) + cord('M-252 2Q0 -44 262 2', hue.wood, 13),
  // The one load that takes its colour from the costume, and from the sash, not the cloth. The
  // build isn't used but has to be named to reach the second argument. The call inside goes to the
  // exported function above, not to this entry, since a property's name is no variable in its own
  // body.
  lionCloth: (_build: Build, wear: Outfit) => lionCloth(wear.sash),
  /** A snail's house with a curtain. */
  shell: () => {
    const colour = '#b9a7c9';
    // The spiral is a `cord` with an outline of 0: its ink line is then 9 wide, just like the
    // coloured line over it, and disappears. It is painted inside the shape, so the clip trims it
    // at the edge of the house. The doorway comes afterwards and stands on top of spiral and
    // outline. The two curtain halves mirror each other about x = -74 and touch only at the top,
    // so that the lit opening shows between them.
    return at(
      -104,
      44,
      1,
      solid(
        'M-126 16C-130 -72 -70 -136 8 -134C86 -130 132 -74 126 2C120 84 70 128 0 130C-70 130 -122 92 -126 16Z',
        colour,
        {
          depth: 13,
          inner:
            cord(
              'M122 30C104 -96 -40 -116 -76 -32C-104 40 -20 92 34 48C70 14 40 -34 2 -22C-20 -14 -18 12 2 14',
              shade(colour, 0.42),
              9,
              0,
            ) + flat(ellipse(-62, -84, 26, 12), '#fff', 0.4),
        },
      ) +
        inked('M-96 62V26Q-96 4 -74 4Q-52 4 -52 26V62Z', '#ffe09a', 5) +
        flat('M-92 60V26Q-92 8 -74 8Q-76 40 -92 60ZM-56 60V26Q-56 8 -74 8Q-72 40 -56 60Z', hue.moss) +
        line('M-102 64H-46', hue.wood, 8),
    );
  },
  /** A house with a lit window; the chimney smokes while its owner walks. */
  cottage: () =>
    at(
      -50,
      0,
      1.08,
      curl(-112, -206, '#e9e2d6', 1.3) +
        inked(rect(-130, -206, 34, 70, 4), '#a4553f', 5) +
        solid('M-170 -52H116V96H-170Z', '#ead6ae', {
          depth: 12,
          inner: line('M-160 -60V100M92 -60V100M-180 84H120', hue.wood, 10),
        }) +
        inked(rect(-148, -14, 74, 66, 6), '#ffd978', 5.5) +
        line('M-111 -14V52M-148 18H-74', hue.wood, 4.5) +
        solid(
          'M-214 -34Q-120 -130 -52 -212Q-26 -236 0 -212Q70 -130 160 -36L142 -18L118 -30L94 -14L70 -28H-124L-148 -12L-172 -28L-196 -12Z',
          hue.straw,
          {
            depth: 13,
            inner: line(
              'M-26 -220L-150 -40M-26 -220L-98 -40M-26 -220L-44 -40M-26 -220L20 -40M-26 -220L88 -40',
              shade(hue.straw, 0.45),
              3.6,
            ),
          },
        ),
    ),
  /** A banner with an eye that squints at the future. */
  eyeBanner: () =>
    cord('M-26 120L-66 -306', hue.bamboo, 8) +
    cord('M-160 -288L-38 -300', hue.bamboo, 8) +
    solid('M-158 -284L-44 -296L-34 -106L-66 -84L-92 -104L-118 -80L-146 -96Z', hue.snow, {
      depth: 7,
      inner:
        at(
          -97,
          -206,
          1,
          edged('M-46 4Q-4 -34 44 0Q2 34 -46 4Z', '#fff', 5) +
            flat(circle(2, 2, 15), hue.jade) +
            flat(circle(3, 2, 7), INK) +
            flat('M-54 4Q-4 -42 52 0L40 -6Q-4 -14 -54 4Z', '#d9a07c') +
            ink('M-50 2Q-4 -16 48 -2', 5.5),
          -6,
        ) + line('M-124 -150L-64 -156M-122 -132L-62 -138', hue.cinnabar, 6),
    }),
  /** The mast of the boat that is worn round the waist. */
  mast: () =>
    cord('M-62 130L-78 -214', hue.wood, 10) +
    solid('M-84 -196C-130 -170 -206 -120 -222 -16C-170 -30 -110 -26 -72 -6Z', hue.bone, {
      depth: 9,
      inner:
        at(
          -128,
          -76,
          1,
          inked(rect(-22, -20, 44, 40, 3), hue.cinnabar, 4) + ink('M-28 -12H-16M-28 6H-16M16 -8H28M16 10H28', 3),
          -14,
        ) + line('M-90 -160Q-140 -130 -180 -70', '#bfae92', 3.4),
    }) +
    solid('M-78 -214L-134 -232L-80 -246Z', hue.cinnabar, { depth: 3 }),
  /** A crane who finds flying too tiring. */
  craneRider: () => {
    // The spots run from the body up to the head. The function gives half the width: 19 at the
    // body, 15.5 halfway and 12 at the head, so the neck narrows from 38 to 24. The last spot lies
    // about 13 from the middle of the head, whose radius is 24, so the head hides the cut end.
    const neck = tube(
      [
        [-96, 10],
        [-142, -30],
        [-160, -86],
        [-134, -130],
        [-112, -158],
      ],
      (along) => 19 - along * 7,
    );
    // Legs and tail feathers come before the body, which covers where they join it; the neck then
    // lies over the body and the head over the neck. In the head the beak precedes the round for
    // the same reason. The red cap reaches above the head and is cut to its curve by the clip.
    return (
      cord('M-74 60L-104 122L-92 168M-48 62L-66 126L-46 168', '#5b5560', 4.5, 2.75) +
      solid('M-150 66L-196 96L-158 100L-178 128L-132 112Q-96 96 -90 60Z', '#3d3a48', { depth: 5 }) +
      solid('M-6 -30C-60 -50 -128 -34 -142 20C-150 64 -108 88 -60 82C-20 78 0 60 0 20Z', hue.snow, {
        depth: 10,
        inner: line('M-118 10Q-90 40 -54 38M-124 32Q-96 62 -58 58', '#c9bfb0', 4),
      }) +
      solid(neck.path, hue.snow, { depth: 5 }) +
      at(
        -104,
        -168,
        1,
        inked('M16 -4L74 12L16 16Z', hue.gold, 5) +
          solid(circle(0, 0, 24), hue.snow, { depth: 5, inner: flat(ellipse(-2, -18, 22, 13), hue.cinnabar) }) +
          flat(ellipse(6, 2, 5, 4.5), INK) +
          ink('M-3 -2H15', 4.5),
      )
    );
  },
  /** A kitchen for those who are hungry at midnight. */
  foodCart: () =>
    curl(-118, -112, hue.snow, 1.1) +
    cord('M-162 128V-206M112 128V-206', hue.wood, 9) +
    solid('M-168 -10H118V108H-168Z', hue.lacquer, {
      depth: 10,
      inner: line('M-180 50H120M-76 -20V120', shade(hue.lacquer, 0.4), 5) + flat(rect(-150, 62, 58, 36, 4), '#ffce7a'),
    }) +
    solid('M-152 -62H-68Q-66 -12 -110 -10Q-154 -12 -152 -62Z', '#54505a', { depth: 7 }) +
    inked(ellipse(-110, -64, 46, 12), '#fbe9c4', 5) +
    solid(
      'M-196 -186L-156 -252H106L146 -186Q112 -166 80 -184Q46 -166 12 -184Q-22 -166 -58 -184Q-92 -166 -126 -184Q-162 -166 -196 -186Z',
      hue.plum,
      {
        depth: 8,
        inner: each([-130, -60, 10, 80], (x) => flat(`M${x} -256H${x + 32}L${x + 40} -160H${x - 4}Z`, '#e9dcc0')),
      },
    ) +
    lantern(-170, -160, 1.15) +
    lantern(120, -160, 1.15) +
    bowl(-50, -120) +
    ink('M-50 -180V-128', 3.5),
  /** The roundest pie in the land, still wet. */
  paintedPie: () =>
    at(
      -34,
      -14,
      1,
      cord('M-120 150L-60 -40M120 150L60 -40', hue.wood, 10) +
        solid(circle(0, 0, 158), hue.snow, { depth: 9 }) +
        solid(circle(0, 0, 134), '#e0a64f', {
          depth: 12,
          inner:
            line(
              'M-140 -60L60 140M-120 -110L120 110M-60 -140L140 60M-140 60L60 -140M-110 120L120 -110M-50 140L140 -50',
              '#b8742e',
              9,
            ) + each([-100, -40, 20, 80], (x, index) => flat(ellipse(x, -80 + index * 26, 8, 6), hue.snow)),
        }) +
        solid(
          'M-128 96Q-132 150 -120 152Q-108 150 -110 112Q-96 118 -94 170Q-92 186 -82 184Q-72 182 -76 122Z',
          '#e0a64f',
          {
            depth: 3,
          },
        ),
    ),
  /** A water clock that drips, counts and rings by itself. */
  waterClock: () =>
    inked('M-150 -172V-232H-56V-172', 'none', 10) +
    line('M-150 -172V-232H-56V-172', hue.wood, 4.5) +
    solid(circle(-103, -190, 33), hue.gold, {
      depth: 6,
      inner:
        line(circle(-103, -190, 19), shade(hue.gold, 0.4), 3.4) + flat(circle(-103, -190, 8), lighten(hue.gold, 0.5)),
    }) +
    solid('M-182 -150H20V148H-182Z', hue.lacquer, {
      depth: 12,
      inner: line('M-172 -140H30M-172 140H30M-172 -140V140', hue.gold, 6),
    }) +
    each(
      [
        [-122, -118],
        [-112, -36],
        [-122, 46],
      ],
      ([x, y], index) =>
        at(
          x,
          y,
          1,
          solid('M-40 0H40L32 44H-32Z', '#7fb5a4', { depth: 6, inner: flat('M-50 -4H50V12H-50Z', '#cfe6ee') }) +
            (index < 2 ? pointed('M38 46Q48 62 38 68Q28 62 38 46Z', '#9fd0e6', 3) : ''),
        ),
    ),
  /** A thousand defeats, worn like a peacock's tail. */
  swordFan: () => {
    // The turn of each sword round the common foot of the fan; 0 stands upright and negative turns
    // lean left. The order is also the order of painting, so each sword lies over its left
    // neighbour.
    const blades = [-96, -76, -57, -38, -19, 0, 19, 38, 57, 76];
    const sword = (turn: number, index: number) => {
      // Even places end at -196 and odd ones at -240, so long and short swords alternate. Notches
      // and ribbon are measured from here and move along with it.
      const tip = -196 - (index % 2) * 44;
      const steel = index % 2 ? '#dfe7e6' : '#b4c2c8';
      // The remainder stays between 0 and 4, so there is always a ribbon: index 7 gives 2, which
      // is jade. A sixth colour would need a new divisor too.
      const ribbon = [hue.cinnabar, hue.gold, hue.jade, hue.plum, hue.indigo][index % 5]!;
      // The end is jagged, as of a broken blade: for a tip of -196 the points lie at -196, -212,
      // -188, -204 and -182. The lower end stops 70 before the centre of the turn, so the swords
      // don't crowd together there.
      const blade = `M-16 -70V${tip}L-6 ${tip - 16}L1 ${tip + 8}L8 ${tip - 8}L16 ${tip + 14}V-70Z`;
      // The shaded half of the blade, cut generously: it reaches to x = 24 and up to -300, while
      // the blade ends at 16 and at -256 at the highest. The clip trims it, so one path serves
      // both lengths.
      const shine = flat('M3 -300V-50H24V-300Z', shade(steel, 0.24));
      // With a depth of 0 the coloured copy in `solid` isn't shifted and covers the shade
      // completely, and there is no light rim; the dark half comes from `shine` alone. The ribbon
      // is added outside the clip so that its ink lies over the outline of the blade.
      return at(
        0,
        0,
        1,
        solid(blade, steel, { depth: 0, inner: shine }) + cord(`M-15 ${tip + 62}L15 ${tip + 56}`, ribbon, 9, 2.5),
        turn,
      );
    };
    // Moves the foot of the fan to -8 30. The upright sword has index 5, so it is a long one: its
    // highest point, -256, ends up at -226.
    return at(-8, 30, 1, each([...blades], sword));
  },
  /** The salt that she went out for, with an umbrella through its cord. */
  saltSack: () =>
    at(
      -84,
      22,
      1,
      at(
        -44,
        -88,
        1,
        cord('M0 -150V150', hue.bamboo, 5) +
          solid('M-16 -128Q-24 0 -12 92L0 112L12 92Q24 0 16 -128Q0 -142 -16 -128Z', hue.cinnabar, {
            depth: 5,
            inner: line('M-4 -136V100M8 -130L6 96', shade(hue.cinnabar, 0.4), 3),
          }) +
          cord('M0 150Q2 170 18 164', hue.bamboo, 4, 2.5),
        -44,
      ) +
        solid(
          'M-34 -82C-120 -66 -138 20 -118 80C-106 118 -60 122 0 120C66 122 110 112 116 70C126 10 104 -66 28 -82Z',
          '#e6d8bb',
          {
            depth: 13,
            inner:
              line('M-24 -70Q-60 -30 -66 10M6 -72Q14 -30 8 4M26 -70Q58 -34 66 0', '#b7a27c', 3.6) +
              at(
                -62,
                56,
                1,
                inked(rect(-22, -20, 44, 38, 3), '#c9a0a8', 4) + ink('M-28 -10H-16M-28 8H-16M16 -10H28M16 8H28', 3),
                8,
              ),
          },
        ) +
        solid('M-34 -84Q-56 -116 -30 -122Q-14 -112 0 -124Q14 -112 30 -122Q54 -114 28 -84Z', '#e6d8bb', { depth: 5 }) +
        cord('M-38 -84Q0 -72 32 -84', hue.plum, 8),
      -6,
    ),
} satisfies Record<string, (build: Build, wear: Outfit) => string>;

/**
 * Each arc spans 18 with a radius of 9, so it is a half circle: three in the lower row and two
 * above them. The cloths pass this as `inner`, which keeps the pattern within the falling cloth.
 */
function waves(x: number, y: number, colour: string): string {
  return at(
    x,
    y,
    1,
    line('M-34 0A9 9 0 0 1 -16 0A9 9 0 0 1 2 0A9 9 0 0 1 20 0M-30 -14A9 9 0 0 1 -12 -14A9 9 0 0 1 6 -14', colour, 4),
  );
}

/**
 * One slanting row of three half circles, joined into a single path; each starts 12 further right
 * and 28 lower than the one before. `lionCloth` sets five such rows, each 34 to the right and 26
 * higher: row 1 starts at -156 58, and its arcs go on at -144 86 and -132 114. Arcs that leave the
 * cloth are clipped.
 */
function scales(x: number, y: number, colour: string): string {
  return line(
    each([0, 1, 2], (step) => `M${x + step * 12} ${y + step * 28}a14 14 0 0 0 28 0`),
    colour,
    4.5,
  );
}

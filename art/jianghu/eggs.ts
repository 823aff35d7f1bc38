/** The smith's egg stall: golden and silver eggs on their stands, and the hens and chicks that they come from. */
import { INK, SNOW, type Tone, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, body, circle, ellipse, flat, freshId, glow, inked, line, rect, verticalFade } from '../svg';
import { centred } from '../ui/frames';
import { audience } from './audience';

/** As tall as the longest phones; the usual screen sees its middle. */
const HEIGHT = 1700;
/**
 * 183, so the golden egg's light lies at 823 and the floor at 1183.
 */
const TOP = (HEIGHT - 1334) / 2;
/** Where the golden egg shines. */
const LIGHT = { x: 548, y: TOP + 640 };
const FLOOR = TOP + 1000;

/**
 * The cord is as long as `y` in the lantern's own scaled units, so it reaches the upper edge only
 * if `scale` is at least 1. The left lantern hangs at 433 with scale 1.05, and its cord ends near
 * -22. `y` must be positive, because the path writes a minus sign before it.
 */
const lantern = (x: number, y: number, scale: number) =>
  glow(x, y + 24, 110, 110, '#ffc46b', 0.7) +
  at(
    x,
    y,
    scale,
    line(`M0 -${y}V-44`, INK) +
      inked('M-20 -42Q-56 -30 -56 2Q-56 36 -20 46H20Q56 36 56 2Q56 -30 20 -42Z', tones.cinnabar.lt) +
      flat('M-18 -40Q-30 2 -18 44H18Q30 2 18 -40Z', '#f28a5a') +
      line('M-40 -14Q-46 2 -41 18', '#ffc9a8') +
      inked(rect(-24, -52, 48, 13, 4), tones.gold.lt, 4) +
      inked(rect(-24, 42, 48, 13, 4), tones.gold.lt, 4) +
      line('M-10 58V82M0 58V92M10 58V82', tones.gold.lt),
  );

/** The hall behind the eggs, down to its boards. */
export function eggStall(): Drawing {
  // One id both names the gradient and fills the wall with it, so the two uses must stay the same.
  const wall = freshId('w');
  // Twenty-four beams go once round the light, 15 degrees apart. Each fills the first half of its
  // step and leaves the other half open. The radius of 1300 goes past the farthest corner of the
  // picture, which is about 1034 away, so no beam ends in view.
  const beams = Array.from({ length: 24 }, (_, index) => {
    // Hides the imported `at` inside this callback. It turns a part of a step into a point on the
    // far circle.
    const at = (turn: number) => {
      const angle = ((index + turn) / 12) * Math.PI;
      return `${(LIGHT.x + 1300 * Math.cos(angle)).toFixed(0)} ${(LIGHT.y + 1300 * Math.sin(angle)).toFixed(0)}`;
    };
    // Beam 0 comes out as `M548 823L1848 823L1837 993Z`.
    return `M${LIGHT.x} ${LIGHT.y}L${at(0)}L${at(0.5)}Z`;
  });
  // The seams stand 110 apart at the floor's edge and 240 apart at the lower edge, which makes the
  // boards run towards the viewer. Seam 1 goes from x 485 to 615.
  const boards = [-4, -3, -2, -1, 0, 1, 2, 3, 4].map(
    (board) => `M${375 + board * 110} ${FLOOR + 12}L${375 + board * 240} ${HEIGHT}`,
  );
  // Later parts cover earlier ones: the floor has to follow the beams and the glow, since both
  // reach below 1183 and would otherwise lie over the boards. The audience begins at 1550, under
  // the usual screen's lower edge at 1517.
  return {
    width: 750,
    height: HEIGHT,
    bleed: 700,
    svg:
      verticalFade(wall, [0, '#4a1714'], [0.42, '#a8382c'], [0.6, '#c9553a'], [1, '#5c1a16']) +
      flat(rect(0, 0, 750, HEIGHT), `url(#${wall})`) +
      flat(beams.join(''), '#ffd075', 0.24) +
      glow(LIGHT.x, LIGHT.y, 420, 420, '#ffe9a8', 0.9) +
      lantern(70, TOP + 250, 1.05) +
      lantern(680, TOP + 230, 1.15) +
      flat(rect(-20, FLOOR, 790, HEIGHT), '#6a2a22') +
      line(`M-20 ${FLOOR}H770`, INK, 7) +
      flat(rect(-20, FLOOR + 2, 790, 10), '#a5523c') +
      line(boards.join(''), '#4d1b17') +
      audience(HEIGHT - 150),
  };
}

// ---------------------------------------------------------------- eggs. The middle of the foot is at 0, 0.

interface Kind {
  shell: Tone;
  /**
   * Colour of the strokes that draw the clouds, not of a filled shape.
   */
  cloud: string;
  /**
   * Colours the belt round the shell, the middle of the badge and the band across the hen.
   */
  band: Tone;
  /** Feathers of the hen that lays it. */
  feathers: Tone;
  /**
   * Scales the drawing and its frame together, so the margins keep their proportions. Gold gives
   * pictures of 403 by 364, silver of 279 by 252.
   */
  size: number;
}

/**
 * Used for the silver hen's feathers; the silver shell has its own tone.
 */
const cream: Tone = { hi: '#ffffff', lt: '#fffaf0', base: '#f4ead8', dk: '#cdbda6', deep: '#8d7a68' };
/**
 * `satisfies` checks every entry against `Kind` but keeps the two keys as literal types, so
 * `framesOf` and `splinter` accept only `gold` or `silver`.
 */
const kinds = {
  gold: {
    shell: { ...tones.gold, base: '#efbf52' },
    cloud: '#c98a2c',
    band: tones.cinnabar,
    feathers: tones.gold,
    size: 1.3,
  },
  silver: {
    shell: { ...tones.silver, base: '#c9d6da' },
    cloud: '#8ea3ad',
    band: tones.indigo,
    feathers: cream,
    size: 0.9,
  },
} satisfies Record<string, Kind>;

/**
 * Foot at 0, top at -240, widest at 98 to each side. `bowl` repeats the curve from the right side
 * down to the foot, so a change here has to be made there too, or the broken shell no longer
 * matches the whole one.
 */
const OUTLINE = 'M0 -240C62 -240 98 -138 98 -84C98 -28 56 0 0 0C-56 0 -98 -28 -98 -84C-98 -138 -62 -240 0 -240Z';
/** The rim of a broken shell, from left to right. */
const RIM = 'L-58 -112L-40 -138L-16 -110L6 -140L30 -108L52 -134L94 -112';

const cloud = (x: number, y: number, scale: number, colour: string) =>
  at(x, y, scale, line('M-16 5Q-19 -6 -8 -6Q-6 -16 4 -13Q14 -13 12 -3Q21 -2 16 7Q6 10 1 3Q0 -3 5 -4', colour));

/** The pattern on every shell. */
const painting = ({ cloud: colour, band }: Kind) =>
  cloud(-44, -170, 1.1, colour) +
  cloud(40, -150, 1, colour) +
  cloud(0, -206, 0.8, colour) +
  flat('M-110 -84Q0 -46 110 -84V-40Q0 -2 -110 -40Z', band.base) +
  line('M-110 -84Q0 -46 110 -84M-110 -40Q0 -2 110 -40', INK) +
  line('M-104 -76Q0 -38 104 -76M-104 -49Q0 -11 104 -49', tones.gold.lt, 4);

/**
 * At the middle the band runs from about -65 to -21. A ring of radius 27 round -46 therefore
 * covers both of its edges.
 */
const badge = ({ band }: Kind) =>
  inked(circle(0, -46, 27), tones.gold.lt) +
  inked(circle(0, -46, 18), band.lt, 3.5) +
  inked(rect(-7, -53, 14, 14, 2), tones.gold.lt, 3.5);

/**
 * The band is drawn out to 110 while the shell ends at 98, so the painting goes in as the body's
 * `inner`. The badge lies wholly within the outline and is laid on top.
 */
const whole = (kind: Kind) =>
  body(OUTLINE, kind.shell, { ink: 6, depth: [-12, -9], inner: painting(kind) }) +
  badge(kind) +
  line('M-66 -120Q-62 -166 -36 -200M-72 -92L-71 -100', kind.shell.hi, 9, 0.85);

/** The lower half of a broken shell. */
const bowl = (kind: Kind) =>
  body(`M-95 -112${RIM}C98 -28 56 0 0 0C-56 0 -102 -28 -95 -112Z`, kind.shell, {
    ink: 6,
    depth: [-12, -9],
    inner: painting(kind),
  }) + badge(kind);

/** The inside of the broken shell, behind the chick. */
const inside = (kind: Kind) =>
  inked('M-94 -112Q-60 -146 0 -146Q62 -146 94 -112Q40 -84 0 -84Q-44 -84 -94 -112Z', kind.shell.dk, 6);

/** A sleeping chick in its shell, with the other half as a hat. */
const chick = (kind: Kind) =>
  inside(kind) +
  body('M-70 -70C-84 -170 -48 -222 0 -222C48 -222 84 -170 70 -70Z', tones.gold, { face: '#ffe07a', depth: [-8, -6] }) +
  line('M-44 -162Q-32 -150 -20 -162M20 -162Q32 -150 44 -162', INK) +
  flat(ellipse(-50, -144, 11, 7) + ellipse(50, -144, 11, 7), '#f2a07a', 0.8) +
  inked('M-12 -154H12L0 -136Z', '#e8862f', 4) +
  at(
    0,
    -20,
    1,
    body(
      'M-62 -172L-40 -158L-22 -176L0 -158L22 -176L40 -158L62 -172C54 -216 26 -234 0 -234C-26 -234 -54 -216 -62 -172Z',
      kind.shell,
      { depth: [-8, -6] },
    ) + cloud(-8, -204, 0.8, kind.cloud),
    -7,
  ) +
  bowl(kind);

/** A hen with closed eyes, who sits on the stand until there is an egg again. */
const hen = ({ feathers, band }: Kind) =>
  body(
    'M70 -96Q96 -176 138 -170Q126 -150 134 -138Q154 -140 160 -120Q142 -112 142 -100Q156 -96 154 -78Q120 -50 70 -60Z',
    feathers,
    {
      depth: [-6, -6],
    },
  ) +
  inked('M-84 -196Q-96 -226 -74 -226Q-70 -246 -52 -232Q-36 -246 -32 -224Q-14 -222 -24 -196Z', tones.cinnabar.lt) +
  body(
    'M-104 -150C-104 -190 -82 -206 -56 -206C-18 -206 -10 -170 6 -142C26 -112 66 -116 98 -104C116 -40 76 4 0 4C-84 4 -116 -44 -104 -150Z',
    feathers,
    {
      ink: 6,
      depth: [-11, -9],
      face: feathers.lt,
      inner:
        flat('M-120 -108Q-50 -84 30 -116L36 -86Q-50 -54 -120 -82Z', band.base) +
        line('M-120 -108Q-50 -84 30 -116M-120 -82Q-50 -54 36 -86', INK, 4.5) +
        line('M-118 -92Q-50 -66 34 -96', tones.gold.lt, 4),
    },
  ) +
  inked('M-100 -160L-130 -146L-98 -138Z', '#e8862f', 4.5) +
  inked('M-92 -136Q-104 -112 -90 -106Q-78 -108 -80 -134Z', tones.cinnabar.lt, 4.5) +
  line('M-80 -164Q-70 -156 -58 -164M-84 -178L-60 -182', INK, 5) +
  body('M-20 -92Q30 -116 74 -84Q66 -30 18 -28Q-22 -32 -20 -92Z', feathers, { depth: [-6, -6] }) +
  line('M2 -66Q16 -56 30 -66M24 -50Q36 -42 48 -52', feathers.dk, 4.5) +
  flat(ellipse(-72, -146, 9, 6), '#f2a07a', 0.7);

/**
 * Drawn from about -6 down to 82, with the origin near the plate on which an egg's foot rests.
 */
const stand = () =>
  flat(ellipse(8, 62, 124, 20), '#2c1c38', 0.28) +
  body('M-78 -6Q0 22 78 -6L92 34Q0 58 -92 34Z', tones.lacquer, {
    ink: 6,
    depth: [-8, -5],
    face: tones.lacquer.lt,
    inner: line('M-84 10Q0 36 84 10', tones.gold.lt),
  }) +
  body('M-106 30Q0 60 106 30L110 52Q0 84 -110 52Z', tones.lacquer, {
    ink: 6,
    depth: [-6, -5],
    inner: line('M-106 40Q0 70 106 40', tones.lacquer.hi, 3.5),
  });

/** All eggs, chicks and hens have pictures of this size; their foot lies `foot` above the lower edge. */
const ROOM = { width: 310, height: 280, foot: 14 };

/**
 * Puts the drawing's origin in the middle of the width and 14 scaled units above the lower edge.
 * For gold that is (201.5, 345.8). Egg, shell, hen and chick of one kind share this frame, so one
 * can replace another without the foot moving.
 */
const standing = (kind: Kind, draw: (kind: Kind) => string) => (): Drawing => ({
  width: ROOM.width * kind.size,
  height: ROOM.height * kind.size,
  svg: at((ROOM.width / 2) * kind.size, (ROOM.height - ROOM.foot) * kind.size, kind.size, draw(kind)),
});

/**
 * The hen reaches from -130 at the beak to 160 at the tail. Scaled by 0.88 and moved by -12 she
 * spans about -126 to 129, which is nearly even and fits the half width of 155.
 */
const framesOf = (name: keyof typeof kinds) => ({
  [`${name}_egg`]: standing(kinds[name], whole),
  [`${name}_shell`]: standing(kinds[name], (kind) => inside(kind) + bowl(kind)),
  [`${name}_hen`]: standing(kinds[name], (kind) => at(-12, 0, 0.88, hen(kind))),
  [`${name}_chick`]: standing(kinds[name], chick),
  // The stand has a frame of its own, not `ROOM`. The shift of -36 brings its span of -6 to 82 to
  // about -42 to 46, inside the 55 on either side of the middle.
  [`${name}_stand`]: () =>
    centred(240 * kinds[name].size, 110 * kinds[name].size, at(0, -36 * kinds[name].size, kinds[name].size, stand())),
});

/**
 * Every key begins with its kind, so the second spread overwrites nothing from the first.
 */
export const eggs = { ...framesOf('gold'), ...framesOf('silver') };

/** A piece of a shell that flies off. */
export const splinter = (name: keyof typeof kinds): string =>
  inked('M-16 8L-6 -14L14 -8L10 12Z', kinds[name].shell.base, 4) + line('M-8 -4L4 -6', SNOW, 4);

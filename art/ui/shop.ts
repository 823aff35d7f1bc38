/** The market: a stall where heroes are sold in chests, with the merchant behind its counter. */
import { INK, SNOW, type Tone, tones } from '../palette';
import { forMirror } from '../people/brush';
import { draw, type Mood, type Pose } from '../people/figure';
import { heroes } from '../people/heroes';
import { person } from '../people/person';
import type { Drawing } from '../pipeline/source';
import {
  at,
  body,
  circle,
  each,
  ellipse,
  flat,
  freshId,
  glow,
  inked,
  line,
  rays,
  rect,
  rim,
  verticalFade,
  within,
} from '../svg';
import { centred } from './frames';
import { icon } from './icons';

const WIDTH = 750;
/** Upper edge of the cloth, of the shelf, and of the counter. */
const CLOTH = 30;
const SHELF = 148;
const COUNTER = 262;

/**
 * The foot of the jar is its origin, so it stands on the shelf's upper edge at any scale.
 */
const jar = (x: number, tone: Tone) =>
  at(
    x,
    SHELF,
    0.9,
    body('M-18 0Q-30 -18 -21 -38Q-16 -46 -12 -50H12Q16 -46 21 -38Q30 -18 18 0Z', tone, { ink: 4 }) +
      inked(rect(-15, -58, 30, 10, 4), tones.cinnabar.lt, 4),
  );

const clothRoll = (x: number, tone: Tone) =>
  inked(rect(x - 32, SHELF - 22, 64, 22, 10), tone.base, 4) +
  flat(circle(x + 23, SHELF - 11, 6), tone.hi) +
  line(`M${x - 20} ${SHELF - 16}H${x + 8}`, tone.hi, 3.4);

const STRIPES = 10;
/**
 * Ten stripes of 75 fill the width, red and cream in turn. Each ends in a curve whose sides stop
 * at 52 and whose control point is at 82, so it hangs down to 67 in the middle. The strip of shade
 * along the top is laid over all of them at once.
 */
const awning = () => {
  const width = WIDTH / STRIPES;
  const stripes = Array.from({ length: STRIPES }, (_, index) => {
    const [left, right] = [index * width, (index + 1) * width];
    const colour = index % 2 ? '#fbf1dc' : tones.cinnabar.lt;
    return inked(
      `M${left} 0H${right}V${CLOTH + 22}Q${(left + right) / 2} ${CLOTH + 52} ${left} ${CLOTH + 22}Z`,
      colour,
    );
  });
  return stripes.join('') + flat(rect(0, 0, WIDTH, 14), INK, 0.16);
};

/** The merchant counts what he is going to earn. */
const keeper = () => at(WIDTH / 2, COUNTER + 62, 0.62, draw(person(heroes.abacus!)));

export function stall(): Drawing {
  const wall = freshId('s');
  // Painted from back to front. The shelf and its goods fade as one group, so that they do not
  // shine through each other. The merchant stands at 324 but is clipped at 262, which cuts 62 off
  // his lower end, or 100 in his own measure at a scale of 0.62. The counter follows, and the
  // awning comes last because it hangs over the top of the wall.
  return {
    width: WIDTH,
    height: COUNTER + 34,
    svg:
      verticalFade(wall, [0, '#4b2a22'], [0.45, '#7a4a33'], [1, '#9a6642']) +
      flat(rect(0, CLOTH, WIDTH, COUNTER - CLOTH), `url(#${wall})`) +
      `<g opacity=".75">${
        clothRoll(60, tones.jade) +
        clothRoll(136, tones.plum) +
        clothRoll(612, tones.indigo) +
        clothRoll(690, tones.cinnabar) +
        jar(226, tones.jade) +
        jar(524, tones.wood) +
        flat(rect(0, SHELF, WIDTH, 12), tones.wood.base) +
        line(`M0 ${SHELF}H${WIDTH}M0 ${SHELF + 12}H${WIDTH}`, INK, 4)
      }</g>` +
      glow(375, CLOTH + 150, 330, 170, '#ffd996', 0.9) +
      within(rect(0, CLOTH, WIDTH, COUNTER - CLOTH), keeper()) +
      glow(160, COUNTER - 60, 150, 120, '#fff0b4', 0.8) +
      glow(590, COUNTER - 60, 150, 120, '#e6c8ff', 0.8) +
      flat(rect(0, COUNTER, WIDTH, 34), '#c98f58') +
      line(`M0 ${COUNTER}H${WIDTH}`, INK) +
      line(`M0 ${COUNTER + 6}H${WIDTH}`, '#ecc08a', 4) +
      awning(),
  };
}

/** The ground before the stall. It is stretched to the page's width. */
export function marketGround(): Drawing {
  const ground = freshId('g');
  // A narrow strip is enough, because the shades change only downwards and stretching it sideways
  // alters nothing. The first shade is the one with which the wall of the stall ends.
  const [width, height] = [16, 1200];
  return {
    width,
    height,
    svg:
      verticalFade(ground, [0, '#9a6642'], [0.08, '#b98a5c'], [0.5, '#d8b98a'], [1, '#e6d0a6']) +
      flat(rect(0, 0, width, height), `url(#${ground})`),
  };
}

/** The dark gap between the lid and the box of a chest, out of which a hero looks. */
export const chestGap = (): Drawing => centred(186, 32, inked('M-88 -11H88L90 11H-90Z', '#1d1018', 4));
/**
 * The eye and the pupil are separate pictures, and each leaves 2 free on all sides: 36 is twice 16
 * and 4 more.
 */
export const eyeWhite = (): Drawing => centred(36, 22, flat(ellipse(0, 0, 16, 9), SNOW));
export const pupil = (): Drawing => centred(16, 16, flat(circle(0, 0, 6), INK) + flat(circle(2, -2, 2), SNOW));

// What the packs of yuanbao look like: from a dish to more than a chest can hold

const ingots = (...places: [x: number, y: number, size: number, turn?: number][]) =>
  each(places, ([x, y, size, turn]) => icon('ingot', x, y, size, turn));

/**
 * The dish is painted before its ingots, so that they lie on it. The bowl and the basket are
 * painted after theirs, so that the front hides the lower ingots and they seem to stick out of it.
 * Keep that order in the table of packs.
 */
const dish = () =>
  flat(ellipse(4, 42, 56, 9), INK, 0.25) +
  inked('M-58 22H58Q46 44 22 44H-22Q-46 44 -58 22Z', tones.paper.lt, 4.5) +
  line('M-40 31H40', tones.indigo.lt, 5);
const bowl = () =>
  body('M-62 -2H62Q58 46 26 52H-26Q-58 46 -62 -2Z', tones.paper, {
    face: tones.paper.hi,
    inner: line('M-64 16H64', tones.indigo.lt, 8) + line('M-64 26H64', tones.indigo.lt, 3),
  });
const basket = () =>
  body('M-66 -4H66L54 54H-54Z', tones.wood, {
    face: tones.wood.hi,
    inner:
      line('M-70 14H70M-66 32H66', tones.wood.dk, 4) + line('M-36 -4L-30 54M0 -4V54M36 -4L30 54', tones.wood.lt, 5),
  });

/**
 * Every pack is drawn around the middle of a picture of 170 by 150, so its places run from -85 to
 * 85 and from -75 to 75. Drawing waits until the returned function is called.
 */
const hoard = (draw: () => string) => (): Drawing => centred(170, 150, draw());

/** By the number of the pack. */
export const hoards: Record<string, () => Drawing> = {
  ingots_1: hoard(() => dish() + ingots([0, 4, 84])),
  ingots_2: hoard(() => dish() + ingots([-30, 6, 70], [30, 6, 70], [0, -26, 72])),
  ingots_3: hoard(() => ingots([-34, -18, 66, -12], [34, -18, 66, 12], [0, -38, 72]) + bowl()),
  ingots_4: hoard(
    () => ingots([-42, -18, 62, -14], [42, -18, 62, 14], [-18, -42, 64, -6], [24, -42, 64, 8], [2, -18, 66]) + basket(),
  ),
  ingots_5: hoard(() => ingots([-46, -34, 62, -16], [46, -34, 62, 16], [0, -46, 70]) + icon('chestGold', 0, 12, 124)),
  ingots_6: hoard(
    () =>
      ingots([-52, -30, 64, -18], [52, -30, 64, 18], [-22, -50, 62, -6], [24, -50, 62, 8]) +
      icon('chestSupreme', 0, 8, 132) +
      ingots([-58, 50, 50, -8], [58, 50, 50, 8]),
  ),
};

// Grounds of the larger offers, each with its inhabitant

interface Guest {
  /**
   * A key of heroes. Foes are not looked up here, and the exclamation mark below silences the
   * compiler, so a misspelt name shows up only when the card is drawn.
   */
  who: string;
  /**
   * The rays and the glow behind the guest are centred on this too, so the light moves along with
   * the figure.
   */
  x: number;
  /** Height of the feet; what is below the ground is cut off. */
  y: number;
  scale: number;
  pose?: Pose;
  mood?: Mood;
  left?: boolean;
}

function guest({ who, x, y, scale, pose, mood, left = false }: Guest): string {
  // Kept as a function, so that a mirrored guest is drawn while forMirror runs; one who is not
  // mirrored is drawn directly.
  const paint = () => draw(person(heroes[who]!), pose, mood);
  const figure = left ? forMirror(paint) : paint();
  return `<g transform="translate(${x} ${y}) scale(${left ? -scale : scale} ${scale})">${figure}</g>`;
}

/** A card of one colour, with light behind the figure that stands on it. */
const hosted =
  (tone: Tone, width: number, height: number, host: Guest, extra = () => '') =>
  (): Drawing => {
    // One shape serves as clip, as ground and as the dark rim. The guest comes last within the
    // clip and so overlaps the golden frame, and the clip cuts off whatever of him lies below the
    // card. The dark rim is drawn after the clip to keep its full width and to cover the cut edge.
    // Anything extra lies over the light but behind the frame and the guest.
    const outline = rect(5, 5, width - 10, height - 14, 24);
    return {
      width,
      height,
      bleed: 420,
      svg:
        flat(rect(8, 12, width - 12, height - 14, 24), INK, 0.28) +
        within(
          outline,
          flat(outline, tone.base) +
            rays(host.x, height * 0.45, width, 18, tone.lt, 0.55) +
            glow(host.x, height * 0.45, height * 0.9, height * 0.7, tone.hi, 0.85) +
            extra() +
            rim(rect(13, 13, width - 26, height - 30, 17), tones.gold.lt, 3.5) +
            guest(host),
        ) +
        rim(outline, INK, 5),
    };
  };

/** Degrees by which the magistrate bows. */
export const bow = (torso: number): Pose => ({ armB: -30, foreB: -96, armF: 26, foreF: -70, torso, head: torso / 2 });

/** The money tree. */
const moneyTree = (x: number, y: number) =>
  at(
    x,
    y,
    1,
    flat(ellipse(0, 4, 70, 9), INK, 0.25) +
      body('M-12 2Q-4 -50 -16 -104H18Q6 -50 16 2Z', tones.wood, { ink: 5 }) +
      each(
        [
          [-56, -128, 48],
          [56, -132, 50],
          [0, -170, 62],
          [0, -118, 46],
        ],
        ([left, top, radius]) => body(circle(left, top, radius), tones.moss, { face: tones.moss.lt }),
      ) +
      ingots([-62, -116, 46, -10], [54, -120, 46, 10], [-18, -176, 46, -6], [30, -164, 42, 12], [2, -104, 40]),
  );

/**
 * The keys become file names under shop/ in the list of textures. On the first three cards the
 * feet lie below the lower edge: at a height of 236 the ground ends at 227, while the guest stands
 * at 262. The last guest stands at 312 on ground that ends at 321, so his feet are seen on the
 * grass, in front of the tree.
 */
export const grounds: Record<string, () => Drawing> = {
  vip_ground: hosted(tones.plum, 714, 236, { who: 'rank', x: 590, y: 262, scale: 0.62, pose: bow(26), left: true }),
  bg_yk_blue_01: hosted(tones.indigo, 714, 330, { who: 'belly', x: 128, y: 378, scale: 0.84, mood: 'win' }),
  bg_yk_purple_01: hosted(tones.plum, 714, 330, { who: 'sleeve', x: 128, y: 386, scale: 0.84 }),
  growth_ground: hosted(
    tones.jade,
    714,
    330,
    { who: 'herb', x: 92, y: 312, scale: 0.62, pose: { armB: -84, foreB: -96, weapon: 96 } },
    () => flat(ellipse(200, 330, 300, 44), tones.moss.base) + moneyTree(228, 306),
  ),
};

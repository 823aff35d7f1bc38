/** Shop, presents, sign-in, season pass and the games of luck. */

import { INK, type Tone, tones } from '../../palette';
import { cardBack } from '../../people/cards';
import { circle, flat, glow, inked, line, rect, rim } from '../../svg';
import { centred, type Frames, iconFrame, named } from '../frames';
import { present, steamed } from '../gifts';
import { pile, prizeGround } from '../goods';
import { type IconName, icon } from '../icons';
import { drawPart } from '../kit';
import { chestGap, eyeWhite, hoards, pupil } from '../shop';
import { medals } from '../vip';

/** The stamp on a gift that was already taken. */
const claimedStamp = () =>
  centred(
    112,
    112,
    `<g transform="rotate(-10)" opacity=".92">${
      rim(circle(0, 0, 46), tones.cinnabar.lt, 6) +
      rim(circle(0, 0, 37), tones.cinnabar.lt, 3) +
      line('M-20 2L-6 17L22 -15', tones.cinnabar.lt, 12)
    }</g>`,
  );

/**
 * The names of the card backs count one higher than the quality: qualities 2 to 5 become
 * card_back_3 to card_back_6, while cardBack itself gets the lower number.
 */
export const shop: Frames = {
  /** The place of the next card out of a chest. */
  next_hero: () =>
    centred(
      128,
      168,
      flat(rect(-58, -78, 116, 156, 12), '#1a1226', 0.45) +
        `<path d="${rect(-58, -78, 116, 156, 12)}" fill="none" stroke="${tones.gold.lt}" stroke-width="4" stroke-dasharray="14 10" stroke-linecap="round"/>` +
        `<g opacity=".35">${icon('hero', 0, 0, 62)}</g>`,
    ),
  ...Object.fromEntries([2, 3, 4, 5].map((quality) => [`card_back_${quality + 1}`, cardBack(quality)])),
  ...hoards,
  chest_gap: chestGap,
  eye_white: eyeWhite,
  pupil,
  // The control points lie only 3 from the middle on each axis and pull the sides inward between
  // the four tips. The star is 44 high and 40 wide.
  twinkle: () => centred(48, 48, flat('M0 -22Q3 -3 20 0Q3 3 0 22Q-3 3 -20 0Q-3 -3 0 -22Z', '#fff3c4')),
  tokens_many: pile('token'),
};

/** The medals of the VIP levels. */
export const vip: Frames = medals;

/**
 * The second icon is painted last, so it overlaps the first at the lower right. The first, 92 wide
 * round -14, reaches from -60 to 32 and so just touches the left edge of the 120 canvas.
 */
const pack = (name: IconName, extra: IconName) => () =>
  centred(120, 110, icon(name, -14, 4, 92) + icon(extra, 30, 22, 58));

/**
 * The packs share the gift icon and differ only in the small icon on top. They follow the spread,
 * so a pack would win over an entry of the same name in steamed.
 */
export const gift: Frames = {
  ...steamed,
  gift_coins: pack('gift', 'coin'),
  gift_tokens: pack('gift', 'token'),
  gift_ingots: pack('gift', 'ingot'),
  gift_keys: pack('gift', 'keyGold'),
  gift_heroes: pack('gift', 'shard'),
};

/**
 * This is the same object as present, not a copy, so a change to one shows in the other.
 */
export const firstRecharge: Frames = present;

/**
 * The two numbered names share one drawing function, while huang has a part of its own. The stamp
 * is also used by the season pass and the wheel, so a change to it shows in all three.
 */
export const sign: Frames = {
  huang: () => drawPart('card_lit'),
  ...named(['huang_01', 'huang_02'], () => drawPart('take')),
  tips_got_01: claimedStamp,
  tips_get_01: () => drawPart('take', 90),
  tips_signed_01: () => drawPart('button_off_M', 240),
  icon_sing_01: iconFrame('calendar'),
};

/** Rail of the season pass: connectors between the levels. */
const connector = (tone: Tone) => () => centred(24, 60, line('M0 -24V24', INK, 17) + line('M0 -24V24', tone.lt, 8));

/**
 * Both connectors have the same shape and canvas and differ only in tone, so they can be swapped
 * in place. The ink below is 17 wide and the colour 8, which leaves 4.5 on either side.
 */
export const battlePass: Frames = {
  bg_dbhb_t_02: connector(tones.lacquer),
  bg_dbhb_t_02_login: connector(tones.gold),
  bg_dbhb_dj_01: () => drawPart('level_ash'),
  bg_dbhb_dj_01_light: () => drawPart('level_cinnabar'),
  ico_level_get_01: claimedStamp,
  crown: iconFrame('crown'),
  pass: iconFrame('pass'),
};

/**
 * The glow reaches 23 from the middle of a canvas whose half is 24, so it ends before the edge.
 */
const bulb = () => centred(48, 48, glow(0, 0, 23, 23, '#ffe07a', 0.8) + inked(circle(0, 0, 8), '#fff3b8', 3.5));

/** The great coin in the middle of the wheel. */
const startCoin = (pressed: boolean) => () =>
  centred(
    184,
    196,
    (pressed ? '' : flat(circle(1, 11, 88), INK, 0.4)) +
      inked(circle(0, pressed ? 5 : 0, 87), tones.gold.base, 6) +
      line('M-70 -32A77 77 0 0 1 -14 -76', tones.gold.hi, 6) +
      inked(circle(0, pressed ? 5 : 0, 71), tones.cinnabar.base, 4.5) +
      flat(circle(-1, pressed ? 3 : -4, 66), pressed ? tones.cinnabar.base : tones.cinnabar.lt),
  );

/**
 * prizeGround returns a function, hence the second pair of brackets. It adds 8 to each measure, so
 * a cell of 142 by 150 comes out as a frame of 150 by 158.
 */
const wheelCell = (tone: Tone) => () => prizeGround(tone, 142, 150)();

export const treasury: Frames = {
  bulb_on: bulb,
  start: startCoin(false),
  start_down: startCoin(true),
  cell_white: wheelCell(tones.silver),
  cell_blue: wheelCell(tones.indigo),
  cell_purple: wheelCell(tones.plum),
  cell_orange: wheelCell(tones.cinnabar),
  // Slices of 68 leave 168 - 136 = 32 in the middle to stretch. The innermost square starts 44
  // from the edge and its corners have a radius of 20, so they end at 64 and stay within the
  // slices. Larger radii would need larger slices.
  frame: () => ({
    ...centred(
      168,
      168,
      inked(rect(-78, -78, 156, 156, 40), tones.gold.base, 6) +
        line('M-38 -71H38', tones.gold.hi) +
        inked(rect(-68, -68, 136, 136, 32), tones.cinnabar.base, 4) +
        inked(rect(-40, -40, 80, 80, 20), '#5a1c1a', 4.5),
    ),
    slice: [68, 68, 68, 68],
  }),
  ico_level_get_01: claimedStamp,
};

/** The home screen: town, bars, tasks, guide. */
import { INK, SNOW, type Tone, tones } from '../../palette';
import type { Drawing } from '../../pipeline/source';
import { at, body, circle, ellipse, flat, inked, line, rect, rim } from '../../svg';
import { dayGuests } from '../dayGuests';
import { centred, type Frames, iconFrame, named } from '../frames';
import { chipMark, prizeGround, qualityFrame } from '../goods';
import { type IconName, icon, icons } from '../icons';
import { drawPart, kitFrames } from '../kit';
import { valley } from '../valley';

// ---------------------------------------------------------------- the guide's hand

const HAND =
  'M-13 14A13 13 0 0 1 13 14V50Q16 42 25 43Q34 44 35 54Q39 48 47 50Q55 53 55 62Q60 58 66 61Q72 65 71 74V96Q68 122 46 126H10Q-8 122 -19 106L-38 80Q-45 69 -37 62Q-29 57 -20 65L-13 74Z';

/** The finger tip lies at the upper left of the picture, 18 from both edges. */
const finger = (): Drawing => ({
  width: 190,
  height: 210,
  anchor: [18 / 190, 192 / 210],
  svg: at(
    18,
    18,
    1,
    body('M4 128Q28 140 56 128L78 190Q40 214 -6 192Z', tones.indigo, { face: tones.indigo.lt, depth: [-7, 0] }) +
      inked('M2 116Q30 126 58 116L62 136Q30 150 -2 138Z', tones.paper.lt) +
      body(HAND, tones.skin, { face: tones.skin.base, depth: [-6, -4] }) +
      line('M35 56V74M55 64V80M13 50V72', tones.skin.deep, 4.5) +
      line('M-5 14Q-4 8 1 7', '#fff', 5, 0.8),
    -32,
  ),
});

const ripple = () =>
  centred(104, 76, rim(ellipse(0, 0, 46, 32), tones.gold.lt, 6) + flat(ellipse(0, 0, 26, 17), tones.gold.hi, 0.8));

// ---------------------------------------------------------------- basic

const allIcons: Frames = Object.fromEntries((Object.keys(icons) as IconName[]).map((name) => [name, iconFrame(name)]));

/** A speech bubble with an arrow that tells whether the news open or close. */
const news = (open: boolean) => () =>
  centred(100, 100, icon('talk', 0, 0, 92) + at(30, 30, open ? -0.42 : 0.42, icons.up()));

/** A finished task: its paper, ticked off. */
const taskDone = () => centred(110, 100, icon('task', -4, 0, 96) + icon('tick', 22, 18, 62));

const paperTile = (lit: boolean) => () => drawPart(lit ? 'card_lit' : 'card');

/** The kit's parts, and the marks on goods. */
export const common: Frames = {
  ...kitFrames,
  fra_bag_01: qualityFrame(0),
  fra_bag_02: qualityFrame(2),
  fra_bag_03: qualityFrame(4),
  fra_bag_04: qualityFrame(3),
  fra_bag_05: qualityFrame(5),
  ico_chip_gray_01: chipMark(tones.ash),
  ico_chip_blue_01: chipMark(tones.indigo),
  ico_chip_purple_01: chipMark(tones.plum),
  ico_chip_yellow_01: chipMark(tones.gold),
  head_hero_gray_01: qualityFrame(0, tones.ash),
  bg_zxcj_csk_01: prizeGround(tones.cinnabar, 128, 132),
};

/** Every icon under its own name, and the names that goods and the home screen ask for. */
export const main: Frames = {
  ...allIcons,
  ...named(['ico_coin_01', 'icon_gold_01', 'ico_pocke_coin'], iconFrame('coin')),
  ...named(['ico_pocke_01', 'ico_pocke_token'], iconFrame('token')),
  ...named(['ico_ingot_01', 'ico_ingot_02'], iconFrame('ingot')),
  ico_vip_03: iconFrame('vipPoint'),
  ...named(['goods_key_silvery_01', 'ico_key_silvery_01'], iconFrame('keySilver')),
  ...named(['goods_key_gold_01', 'ico_key_gold_01'], iconFrame('keyGold')),
  goods_debris_purple_01: iconFrame('shard'),
  goods_debris_yellow_01: iconFrame('shardLegend'),
  ico_zjm_jhl_zm_01: iconFrame('passMark'),
  ico_vip_priv_01: iconFrame('video'),
  ico_vip_priv_02: iconFrame('crown'),
  ico_vip_info_01: iconFrame('info'),
  ico_task_done_01: taskDone,
  ico_talk_01: news(false),
  ico_talk_02: news(true),
  bg_main_tools_01: () => drawPart('task'),
  bg_main_tools_01_light: () => drawPart('task_done'),
  bg_main_tools_02: paperTile(false),
  bg_main_tools_02_light: paperTile(true),
  huang: () => drawPart('card_lit'),
  huang_01: () => drawPart('take'),
  huang_02: () => drawPart('take'),
  '1f929': iconFrame('starryFace', 64),
  ico_finger_01: finger,
};

export const guide: Frames = {
  finger,
  ripple,
  bubble: () => drawPart('bubble'),
  arrow: iconFrame('arrow'),
};

// ---------------------------------------------------------------- after the first screen

const doors: IconName[] = ['shop', 'hero', 'home', 'bag', 'jianghu'];

/** The five icons of the bottom bar; those of pages that are still closed have a lock. */
export const bottomBtn: Frames = {
  ...Object.fromEntries(
    doors.flatMap((door, index) => [
      [`botton_menu_0${index + 1}`, iconFrame(door)],
      [
        `botton_menu_0${index + 1}_lock`,
        () => centred(100, 100, `<g opacity=".45">${icon(door, 0, 0, 96)}</g>${icon('lock', 14, 14, 62)}`),
      ],
    ]),
  ),
  botton_main_menu: () => drawPart('bottom_open'),
  botton_main_menu_bg: () => ({ svg: '', width: 150, height: 126 }),
};

const collecting = (tone: Tone) => () =>
  centred(
    112,
    120,
    flat(circle(1, 8, 52), INK, 0.28) +
      inked(circle(0, 0, 51), tones.gold.base) +
      line('M-42 -18A46 46 0 0 1 -8 -45', tones.gold.hi, 4.5) +
      flat(circle(0, 1, 42), tone.dk) +
      rim(circle(0, 1, 42), tones.gold.deep, 3.5) +
      flat(circle(0, -2, 39), tone.lt) +
      icon('coin', -15, -2, 46) +
      icon('coin', 15, -6, 46) +
      icon('coin', 1, -18, 50),
  );

const slot =
  (ground: string, radius = 25) =>
  () =>
    centred(56, 56, inked(circle(0, 0, radius), ground, 3));

/** The progress ring round a hero at work: jade when the house works alone, gold when it does not. */
const workRing = (tone: Tone) => () =>
  centred(74, 74, rim(circle(0, 0, 30), tone.base, 9) + rim(circle(0, 0, 30), tone.hi, 3));

export const map: Frames = {
  login_round_green: workRing(tones.jade),
  login_round_orange: workRing(tones.gold),
  login_round: () =>
    centred(80, 86, flat(circle(1, 5, 36), INK, 0.25) + inked(circle(0, 0, 35), tones.lacquer.deep, 4.5)),
  bg_main_qp_white_01: slot('#d9e6cf'),
  bg_main_qp_green_01: slot(SNOW),
  botton_getsoon_01: collecting(tones.jade),
  botton_getsoon_02: collecting(tones.ash),
  /** The sign over a house that can be bought. */
  sale: () =>
    centred(
      92,
      100,
      line('M0 10V46', INK, 15) +
        line('M0 10V44', tones.wood.base, 6) +
        inked(rect(-40, -42, 80, 54, 8), tones.wood.lt) +
        line('M-30 -34H24', tones.wood.hi, 4) +
        icon('coin', 0, -15, 44),
    ),
  /** Drifts across the town with a present. */
  lantern: () =>
    centred(
      96,
      190,
      at(
        0,
        -36,
        1,
        line('M-14 44Q0 66 -6 82M14 44Q0 66 6 82', INK, 3) +
          body('M-34 -22Q-34 -52 0 -52Q34 -52 34 -22L24 40Q0 48 -24 40Z', tones.cinnabar, {
            face: '#f2935a',
            depth: [-7, -4],
            inner:
              flat('M-16 -54Q-24 -10 -10 44H10Q24 -10 16 -54Z', '#ffc46b') +
              flat('M-12 20Q0 4 12 20V46H-12Z', '#fff0b8'),
          }) +
          line('M-24 40Q0 48 24 40', tones.gold.lt) +
          icon('gift', 6, 98, 48),
      ),
    ),
};

/** The switch on a house that collects by itself, off and on; then the lines between the towns of a chapter. */
export const building: Frames = {
  ico_auto_01: () => centred(100, 100, inked(circle(0, 0, 42), tones.ash.lt) + at(0, 0, 0.55, icons.pause())),
  ico_auto_02: iconFrame('auto'),
  'chapter-line_map_red_01': () => centred(64, 16, inked(rect(-28, -4, 56, 8, 4), tones.cinnabar.lt, 3)),
  'chapter-line_map_gary_01': () => centred(64, 16, inked(rect(-28, -4, 56, 8, 4), tones.ash.lt, 3)),
  income: iconFrame('coin'),
  /** The place of a house that can be bought. */
  valley: valley(),
};

/** What a task is about, and the small signs that stand beside: what has to be done with it. */
export const task: Frames = {
  task_coins: iconFrame('coin'),
  task_town: iconFrame('home'),
  task_hero: iconFrame('hero'),
  task_tokens: iconFrame('token'),
  task_draw: iconFrame('chestGold'),
  task_exchange: () => centred(100, 100, icon('hero', -6, -4, 90) + icon('refresh', 28, 28, 44)),
  task_jianghu: iconFrame('jianghu'),
  task_escort: iconFrame('shield'),
  task_up: iconFrame('up'),
  task_open: iconFrame('plus'),
  task_auto: iconFrame('auto'),
  task_quick: iconFrame('clock'),
  task_star: () => drawPart('star_gold'),
  ico_task_06: iconFrame('question'),
};

export const side: Frames = {
  icon_teach: iconFrame('scroll'),
  hide: () => drawPart('disc_back'),
  show: () => drawPart('disc_next'),
};

export const dailyTask: Frames = {
  txt_task_01: () => drawPart('plaque', 320, 80),
  ...dayGuests,
};

export const backpack: Frames = {
  empty: () =>
    centred(
      136,
      136,
      flat(rect(-60, -60, 120, 120, 20), tones.paper.dk, 0.6) +
        `<path d="${rect(-60, -60, 120, 120, 20)}" fill="none" stroke="${tones.paper.deep}" stroke-width="3" stroke-dasharray="12 9"/>`,
    ),
  goods: iconFrame('bag'),
  fragments: iconFrame('shard'),
};

/** Pictures of the interface that are too large for an atlas, or that the game asks for one by one. */

import { brushedRing, paint } from '../calligraphy';
import { glyph } from '../characters';
import { letters } from '../effects/shapes';
import { endings } from '../endings';
import { INK, type Tone, tones } from '../palette';
import type { Drawing, TextureSource } from '../pipeline/source';
import { circle, flat, freshId, glow, rays, rect, rim, verticalFade, within } from '../svg';
import { shrine } from './atlases/heroes';
import { closedChest } from './chest';
import { chestRoom } from './chestRoom';
import { centred } from './frames';
import { kitchen } from './gifts';
import { prizeGround } from './goods';
import { type IconName, icon } from './icons';
import { marketCat, marketSquare, marketYard } from './marketYard';
import { page } from './page';
import { groupPhoto } from './photo';
import { grounds, marketGround, stall } from './shop';
import { title } from './title';
import { unlocked } from './unlocked';
import { bows } from './vip';

/**
 * Only these two can be set for a single texture; kind, bundle and folder are the same for all.
 */
type Details = Partial<Pick<TextureSource, 'resolution' | 'opaque'>>;
/**
 * The details are spread last, and one that is not given leaves its field out altogether. The draw
 * function is stored and not called, so an entry costs no painting until someone asks for its
 * picture.
 */
const texture = (path: string, draw: () => Drawing, details: Details = {}): TextureSource => ({
  kind: 'texture',
  bundle: 'loadOnPlay',
  path: `Textures/${path}`,
  draw,
  ...details,
});

/** Buttons whose name the game writes itself ask for one picture in every language. */
const inAllLanguages = (path: string, draw: () => Drawing): TextureSource[] =>
  Object.values(endings).map((ending) => texture(path + ending, draw));

/**
 * With a second icon the main one shrinks from 104 to 98 and moves a little up and to the left.
 * The small one is painted over its lower right corner, centred at (28, 26) from the middle.
 * Without it the main icon stands alone in the centre.
 */
const shortcut = (main: IconName, extra?: IconName) => () =>
  centred(110, 110, extra ? icon(main, -5, -3, 98) + icon(extra, 28, 26, 52) : icon(main, 0, 0, 104));

/** A screen full of light for a hero who joins. */
const welcome = (tone: Tone) => (): Drawing => {
  // The id is taken inside the returned function, so each drawing asks for its own and gradients
  // of different pictures do not have to share one. The stop at 0.42 falls at 560 of 1334, the
  // height at which rays and glow are centred; move them together.
  const id = freshId('w');
  return {
    width: 750,
    height: 1334,
    svg:
      verticalFade(id, [0, tone.deep], [0.42, tone.base], [0.75, tone.dk], [1, tone.deep]) +
      flat(rect(0, 0, 750, 1334), `url(#${id})`) +
      rays(375, 560, 1100, 24, tone.hi, 0.22) +
      glow(375, 560, 460, 460, tone.hi, 0.9),
  };
};

/** Ground of an offer: a band of colour with light at the place of the present. */
const offer = (tone: Tone, width: number, height: number) => (): Drawing => {
  // The clip, the ground and the dark rim share this outline. The light is centred a fifth of the
  // way across, at 123 for a width of 616. The dark band at the foot is 16 high, but the clip ends
  // 3 above the picture's edge, so 13 of it remain. Both rims are drawn after the clip, which
  // would otherwise halve the stroke of the outer one.
  const outline = rect(3, 3, width - 6, height - 6, 24);
  return {
    width,
    height,
    svg:
      within(
        outline,
        flat(outline, tone.base) +
          rays(width * 0.2, height / 2, width, 18, tone.lt, 0.6) +
          glow(width * 0.2, height / 2, height * 0.8, height * 0.7, tone.hi, 0.9) +
          flat(rect(3, height - 16, width, 16), tone.dk),
      ) +
      rim(rect(9, 9, width - 18, height - 18, 18), tones.gold.lt, 3.5) +
      rim(outline, INK, 5),
  };
};

/** One sweep of the brush across the town, behind the speaker in a story. */
const storyGround = (): Drawing => ({
  width: 750,
  height: 460,
  svg: `<g opacity=".62">${paint(
    [
      [
        [-90, 270, 60],
        [80, 260, 330],
        [330, 230, 360],
        [620, 190, 190],
        [860, 150, 30],
      ],
    ],
    { fill: '#2a2033', seed: 6, dry: 1, from: 0.3 },
  )}</g>${glow(230, 260, 250, 190, '#f3cf8e', 0.5)}`,
});

/**
 * Spread as the last two arguments of letters. It has to stay a tuple: without the const it would
 * be an array of unknown length, which TypeScript does not accept for fixed parameters.
 */
const PALE = ['#cfd8d8', '#eef1ea'] as const;

/** The ring over a lost fight, with the word for it. */
const defeat = (word: string) =>
  centred(
    360,
    330,
    brushedRing(0, 0, 136, { width: 36, start: -2.1, sweep: 5.4, fill: '#45566a', edge: '#141a24', edgeWidth: 8 }) +
      flat(circle(0, 0, 110), '#cfd8d8') +
      word,
  );

/** The title of the game. Both kinds of Chinese share one, so its words are written alike in both. */
const titles = {
  fm_title: '一城小雨　半杯江湖',
  fm_title_en: 'A town in the rain, a world in a jug',
  fm_title_jp: '雨けむる町、壺に江湖',
  fm_title_kr: '빗속의 마을, 술병 속 강호',
};

/**
 * Each path is what the game asks for, so names and keys must stay as they are spelt. The grounds
 * of heroes use the key puple and the portraits purple, so the two tables cannot be merged. The
 * numbered grounds follow the order of their array: gold is 01, plum 02 and indigo 03. Pictures
 * marked opaque must fill their whole area; the square fades out below and therefore is not
 * marked. The lost fight has one entry for each ending, with letters sized to the length of the
 * word: 88 for six Latin letters, 170 for a single character.
 */
export const textures: TextureSource[] = [
  ...Object.entries(titles).map(([name, motto]) => texture(`login/${name}`, title(motto))),
  ...unlocked.map(([file, draw]) => texture(`UnlockTips/${file}`, draw)),
  texture('page/paper', page, { resolution: 1, opaque: true }),
  texture('story/ground', storyGround, { resolution: 1 }),
  texture('shop/chest_room', chestRoom, { resolution: 1, opaque: true }),
  texture('shop/photo', groupPhoto),
  texture('shop/stall', stall),
  texture('shop/ground', marketGround, { resolution: 1, opaque: true }),
  texture('shop/square', marketSquare, { resolution: 1 }),
  texture('shop/yard', marketYard),
  texture('shop/cat', marketCat),
  texture('shop/chest_gold', closedChest(tones.cinnabar, tones.jade), { resolution: 1.25 }),
  texture('shop/chest_supreme', closedChest(tones.plum, tones.cinnabar), { resolution: 1.25 }),
  ...Object.entries({ blue: tones.indigo, puple: tones.plum, yellow: tones.gold }).map(([name, tone]) =>
    texture(`hero/bg_hero_${name}_01`, shrine(tone), { resolution: 1, opaque: true }),
  ),
  ...[tones.gold, tones.plum, tones.indigo].map((tone, index) =>
    texture(`hero/bg_hero_get_0${index + 1}`, welcome(tone), { resolution: 1, opaque: true }),
  ),
  ...Object.entries({ blue: tones.indigo, purple: tones.plum, yellow: tones.gold }).map(([name, tone]) =>
    texture(`hero/head_player_${name}_01`, prizeGround(tone, 240, 280)),
  ),
  texture('gift/bg_luckygift_01', offer(tones.jade, 616, 360)),
  texture('gift/bg_elitegift_01', offer(tones.plum, 616, 360)),
  ...inAllLanguages('gift/icon_moneyfirst_01', shortcut('chestGold', 'plus')),
  ...Object.entries(grounds).map(([name, draw]) => texture(`shop/${name}`, draw)),
  ...Object.entries(bows).map(([name, draw]) => texture(`vip/${name}`, draw)),
  ...Object.entries(kitchen).map(([name, draw]) => texture(`gift/${name}`, draw)),
  texture('sign/icon_sing_01', shortcut('calendar')),
  texture('sign/icon_sing_02', shortcut('calendar', 'gift')),
  texture('sign/icon_sing_03', shortcut('calendar', 'ingot')),
  ...inAllLanguages('BattlePass/ico_zjm_jhl_01', shortcut('pass')),
  ...inAllLanguages('treasury/ico_zjm_zxjl_01', shortcut('dice')),
  ...inAllLanguages('task/icon_taskday_01', shortcut('task')),
  texture('fight/txt_pvp_fail', () =>
    defeat(glyph('败', -92, -96, 184, { dry: 0.75, edge: '#eef1ea', edgeWidth: 12 })),
  ),
  texture('fight/txt_pvp_fail_en', () => defeat(letters('DEFEAT', 88, ...PALE))),
  texture('fight/txt_pvp_fail_jp', () => defeat(letters('敗', 170, ...PALE))),
  texture('fight/txt_pvp_fail_kr', () => defeat(letters('패배', 116, ...PALE))),
];

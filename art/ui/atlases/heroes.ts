/** Pages about heroes. Faces and cards are drawn with the people. */
import { INK, SNOW, type Tone, tones } from '../../palette';
import { circle, flat, inked, line, rays, rect, within } from '../../svg';
import { centred, type Frames, iconFrame, named } from '../frames';
import { headFrame } from '../goods';
import { drawPart } from '../kit';

/** A page's ground in the colour of a quality: light behind the hero's head. */
export const shrine =
  (tone: Tone, width = 750, height = 700) =>
  () => ({
    width,
    height,
    svg: within(
      rect(0, 0, width, height),
      `<linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${tone.base}"/><stop offset=".5" stop-color="${tone.lt}"/><stop offset="1" stop-color="${tone.hi}"/></linearGradient>` +
        flat(rect(0, 0, width, height), 'url(#ground)') +
        rays(width / 2, height * 0.51, width + height, 22, '#fff', 0.16) +
        flat(circle(width / 2, height / 2, height * 0.32), '#fff6dc', 0.5) +
        flat(circle(width / 2, height / 2, height * 0.294), '#fffaf0', 0.65),
    ),
  });

const emptySlot = () =>
  centred(
    128,
    134,
    flat(rect(-58, -53, 118, 118, 20), INK, 0.18) +
      inked(rect(-60, -60, 120, 120, 20), tones.paper.dk) +
      line('M-20 0H20M0 -20V20', tones.paper.deep, 13) +
      line('M-20 -2H20M0 -22V18', SNOW, 8),
  );

export const hero: Frames = {
  ident_blue_01: iconFrame('inner'),
  ident_yellow_01: iconFrame('outer'),
  ident_green_01: iconFrame('poison'),
  ico_kind_01: iconFrame('decent'),
  ico_kind_02: iconFrame('neutral'),
  ico_kind_03: iconFrame('villain'),
  ico_star_yellow_01: () => drawPart('star_gold'),
  ico_star_purple_01: () => drawPart('star_plum'),
  ico_star_blue_01_01: () => drawPart('star_indigo'),
  head_hero_blue_01: headFrame(tones.indigo),
  head_hero_purple_01: headFrame(tones.plum),
  head_hero_yellow_01: headFrame(tones.gold),
  ...named(['botton_cut_01', 'botton_hero_cut_01'], () => drawPart('tab_open')),
  ...named(['botton_cut_02', 'botton_hero_cut_02'], () => drawPart('choice')),
  bg_hero_show_03: () => drawPart('ribbon_gold', 240),
  bg_hero_show_04: () => drawPart('ribbon_plum', 240),
  bg_hero_show_05: () => drawPart('ribbon_indigo', 240),
  bg_hero_add_01: emptySlot,
  txt_hero_03: () => drawPart('plaque', 220, 66),
};

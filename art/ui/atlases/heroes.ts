/** Pages about heroes. Faces and cards are drawn with the people. */
import { paint } from '../../calligraphy';
import { INK, SNOW, type Tone, tones } from '../../palette';
import type { Drawing } from '../../pipeline/source';
import { at, circle, ellipse, flat, freshId, glow, inked, line, rays, rect, starPath, verticalFade } from '../../svg';
import { centred, type Frames, iconFrame, named } from '../frames';
import { headFrame } from '../goods';
import { drawPart } from '../kit';
import { steelyard } from '../steelyard';

/** A far peak in thin ink, with a few dry strokes on the side that turns away from the light. */
const peak = (x: number, foot: number, width: number, height: number, tone: Tone): string => {
  const [left, right, top] = [x - width / 2, x + width / 2, foot - height];
  const outline =
    `M${left} ${foot}C${x - width * 0.26} ${foot - height * 0.5} ${x - width * 0.2} ${top} ${x} ${top}` +
    `C${x + width * 0.2} ${top} ${x + width * 0.26} ${foot - height * 0.5} ${right} ${foot}Z`;
  const strokes = [0.3, 0.48, 0.66].map(
    (down, index) =>
      `M${x + width * (0.1 + index * 0.05)} ${top + height * down}q${width * 0.03} ${height * 0.1} ${width * 0.02} ${height * 0.2}`,
  );
  return flat(outline, tone.base, 0.55) + line(outline, tone.dk, 2.5, 0.4) + line(strokes.join(''), tone.dk, 4, 0.3);
};

/** A page's ground in the colour of a quality: far peaks, and light behind the hero's head. */
export const shrine =
  (tone: Tone, width = 750, height = 700) =>
  () => {
    const sky = freshId('s');
    const foot = height + 4;
    return {
      width,
      height,
      svg:
        verticalFade(sky, [0, tone.base], [0.5, tone.lt], [1, tone.hi]) +
        flat(rect(0, 0, width, height), `url(#${sky})`) +
        rays(width / 2, height * 0.51, width + height, 22, '#fff', 0.16) +
        flat(circle(width / 2, height / 2, height * 0.32), '#fff6dc', 0.5) +
        flat(circle(width / 2, height / 2, height * 0.294), '#fffaf0', 0.65) +
        peak(60, foot, 320, 310, tone) +
        peak(width - 40, foot, 330, 350, tone) +
        peak(210, foot, 220, 170, tone) +
        peak(width - 190, foot, 240, 220, tone) +
        glow(width / 2, foot, width * 0.62, 70, '#fff6dc'),
    };
  };

const emptySlot = () =>
  centred(
    128,
    134,
    flat(rect(-58, -53, 118, 118, 20), INK, 0.18) +
      inked(rect(-60, -60, 120, 120, 20), tones.paper.dk) +
      line('M-20 0H20M0 -20V20', tones.paper.deep, 13) +
      line('M-20 -2H20M0 -22V18', SNOW, 8),
  );

/** The next star, which dangles from the angler's line. */
const prizeStar = (): Drawing => ({
  width: 180,
  height: 230,
  svg:
    line('M90 0V82', INK, 3.5) +
    at(
      90,
      146,
      1,
      inked(circle(0, -66, 7), tones.silver.lt, 4) +
        inked(starPath(0, 0, 66, 34), tones.gold.lt, 6) +
        flat(starPath(-5, -6, 44, 23), tones.gold.hi) +
        flat(ellipse(-13, 2, 4.5, 7) + ellipse(10, 2, 4.5, 7), INK) +
        line('M-9 15Q-2 23 6 15', INK, 4),
      8,
    ),
});

/** One sweep of the brush on which a hero stands, and his shadow. */
const footing = (): Drawing => ({
  width: 660,
  height: 80,
  svg: `<g opacity=".45">${paint(
    [
      [
        [20, 46, 2],
        [80, 44, 34],
        [250, 42, 52],
        [450, 38, 48],
        [650, 32, 6],
      ],
    ],
    { fill: '#5b4636', seed: 5, dry: 1, from: 0.35 },
  )}</g>${flat(ellipse(330, 42, 126, 16), '#2c1c38', 0.28)}`,
});

export const hero: Frames = {
  footing,
  ...steelyard,
  star_prize: prizeStar,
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

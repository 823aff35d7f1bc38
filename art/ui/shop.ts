/** The market: a stall where heroes are sold in chests, and whoever stands behind its counter. */
import { INK, SNOW, type Tone, tones } from '../palette';
import { draw, person } from '../people/figure';
import { heroes } from '../people/heroes';
import type { Drawing } from '../pipeline/source';
import { at, body, circle, ellipse, flat, freshId, glow, inked, line, rect, verticalFade, within } from '../svg';
import { centred } from './frames';

const WIDTH = 750;
/** Upper edge of the cloth, of the shelf, and of the counter. */
const CLOTH = 30;
const SHELF = 148;
const COUNTER = 262;

const jar = (x: number, tone: Tone) =>
  at(
    x,
    SHELF,
    0.9,
    body('M-18 0Q-30 -18 -21 -38Q-16 -46 -12 -50H12Q16 -46 21 -38Q30 -18 18 0Z', tone, { w: 4 }) +
      inked(rect(-15, -58, 30, 10, 4), tones.cinnabar.lt, 4),
  );

const clothRoll = (x: number, tone: Tone) =>
  inked(rect(x - 32, SHELF - 22, 64, 22, 10), tone.base, 4) +
  flat(circle(x + 23, SHELF - 11, 6), tone.hi) +
  line(`M${x - 20} ${SHELF - 16}H${x + 8}`, tone.hi, 3.4);

const STRIPES = 10;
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
  const [width, height] = [16, 1200];
  return {
    width,
    height,
    svg:
      verticalFade(ground, [0, '#9a6642'], [0.08, '#b98a5c'], [0.5, '#d8b98a'], [1, '#e6d0a6']) +
      flat(rect(0, 0, width, height), `url(#${ground})`),
  };
}

/** Between the lid and the box of a chest, where somebody looks out. */
export const chestGap = (): Drawing => centred(186, 32, inked('M-88 -11H88L90 11H-90Z', '#1d1018', 4));
export const eyeWhite = (): Drawing => centred(36, 22, flat(ellipse(0, 0, 16, 9), SNOW));
export const pupil = (): Drawing => centred(16, 16, flat(circle(0, 0, 6), INK) + flat(circle(2, -2, 2), SNOW));

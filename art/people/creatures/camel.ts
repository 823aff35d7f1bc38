/** The camel: has never missed. */
import { INK } from '../../palette';
import { each, ellipse, inked, rect } from '../../svg';
import { cord, edged, flat, hue, ink, lighten, line, shade, solid, tube } from '../brush';
import type { Figure } from '../figure';
import { beast } from './parts';

const coat = '#cf9c5c';

/**
 * Goes from the shoulder up to the skull and gets thinner as `along` grows. Its first point lies
 * near the origin of the head layer, so neck and skull turn together about the shoulder.
 */
const neck = tube(
  [
    [0, 30],
    [44, 34],
    [66, -10],
    [64, -64],
  ],
  (along) => 34 - along * 9,
);

/**
 * The string crosses in the middle: a parcel at x -62 with width 78 gets its upright at -62 + 39 =
 * -23.
 */
const parcel = (x: number, y: number, width: number, height: number, colour: string) =>
  solid(rect(x, y, width, height, 9), colour, { depth: 6 }) +
  line(`M${x + width / 2} ${y}V${y + height}M${x} ${y + height / 2}H${x + width}`, shade(colour, 0.4), 5);

/**
 * Measured from the ground, since `beast` shifts the load back by the joint height. The parcels
 * are stacked upwards with 2 units of overlap: the lowest begins at -300, the next ends at -340 +
 * 42 = -298. The ropes come last and bridge the gap between the lowest parcel and the blanket.
 */
const load = (): string =>
  parcel(-62, -300, 78, 40, '#7d4433') +
  parcel(-52, -340, 58, 42, hue.indigo) +
  parcel(-40, -372, 40, 34, hue.cinnabar) +
  solid('M-86 -188Q-24 -206 38 -188L44 -96Q-22 -84 -92 -96Z', hue.cinnabar, {
    depth: 8,
    inner:
      line('M-92 -170Q-24 -188 44 -170M-94 -112Q-24 -100 48 -112', hue.gold, 6) +
      each([-56, -24, 8], (x) => inked(`M${x} -158L${x + 14} -140L${x} -122L${x - 14} -140Z`, hue.jade, 3.6)),
  }) +
  each([-84, -54, -24, 6, 36], (x) => cord(`M${x} -94V-74`, hue.gold, 4, 2.5)) +
  cord('M-66 -262L-80 -186M20 -262L34 -186', hue.bamboo, 4.5);

/**
 * The neck is painted first so that the skull covers its upper end. The eye is drawn by hand
 * instead of with `eye`, and the lid follows the pupil to lie over its top.
 */
const head = (): string =>
  solid(neck.path, coat, { depth: 7 }) +
  solid('M20 -128Q2 -150 16 -166Q34 -156 42 -134Z', coat, { depth: 3 }) +
  solid('M80 -140Q88 -166 108 -166Q112 -146 96 -132Z', coat, { depth: 3 }) +
  solid(
    'M14 -92C10 -136 46 -152 82 -144C116 -140 150 -124 160 -98C168 -66 150 -42 116 -40C88 -26 36 -36 14 -92Z',
    coat,
    {
      depth: 8,
      inner: flat(ellipse(132, -70, 34, 30), lighten(coat, 0.32)),
    },
  ) +
  solid(ellipse(80, -66, 34, 27), lighten(coat, 0.12), { depth: 6 }) +
  solid('M26 -140Q50 -176 84 -150Q72 -132 50 -130Z', '#8a5f36', { depth: 4 }) +
  inked('M52 -112Q66 -122 82 -110Q80 -94 66 -94Q54 -96 52 -112Z', '#fff', 4.5) +
  flat(ellipse(70, -102, 7, 8), INK) +
  edged('M48 -108Q66 -130 88 -108Q68 -112 48 -108Z', shade(coat, 0.2), 5) +
  flat(ellipse(148, -94, 4.5, 6), INK) +
  ink('M152 -66Q134 -56 112 -62', 5.5);

/**
 * No `hoof` is given, so `paw` puts three claws on each foot.
 */
export function camel(): Figure {
  return beast({
    colour: coat,
    width: 100,
    height: 300,
    legs: [-82, 34, -96, 98],
    legWidth: 16,
    legColour: '#c18f52',
    tailAt: [-128, -150],
    tail:
      cord('M0 0Q-24 20 -18 60', coat, 8) +
      solid('M-28 56Q-18 48 -8 56L-12 88Q-20 94 -26 86Z', '#8a5f36', { depth: 3 }),
    body: 'M-134 -120C-140 -170 -112 -190 -100 -216C-88 -244 -62 -240 -52 -212C-44 -190 -8 -190 2 -212C14 -242 42 -242 54 -214C64 -190 100 -176 98 -128C94 -84 40 -74 -18 -74C-82 -74 -126 -84 -134 -120Z',
    marks: flat(ellipse(-18, -70, 96, 18), lighten(coat, 0.25)),
    load: load(),
    headAt: [76, -138],
    head: head(),
  });
}

/** The journey is one long painted scroll: what lies ahead is only sketched, until a little demon sweeps the colour in. */
import { paint } from '../calligraphy';
import { INK, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { flat, freshId, rect, rim } from '../svg';
import { stages } from '../world/backdrops';
import { scenery } from './windows';

/** A chapter's part of the scroll. */
const WIDTH = 316;
const HEIGHT = 900;
const SCALE = 1.2;

/** Each landscape, and how far its best part stands to the left of the middle. */
const landscapes: Record<string, readonly [scene: () => string, shift: number]> = {
  grove: [stages.grove, 180],
  yard: [stages.yard, 90],
  dusk: [stages.dusk, -60],
  pass: [stages.pass, 0],
};

const painted = (name: string): string => {
  const [scene, shift] = landscapes[name]!;
  return scenery(scene, SCALE, shift - (750 * SCALE - WIDTH) / 2, -40);
};

const drawing = (svg: string): Drawing => ({ width: WIDTH, height: HEIGHT, bleed: 700, svg });

/** Only the ink lines, on bare paper. */
function sketched(name: string): Drawing {
  const ink = freshId('k');
  const light = [
    ['R', 1.5, -0.06],
    ['G', 1.46, -0.08],
    ['B', 1.3, -0.08],
  ].map(([colour, slope, intercept]) => `<feFunc${colour} type="linear" slope="${slope}" intercept="${intercept}"/>`);
  return drawing(
    `<filter id="${ink}" color-interpolation-filters="sRGB">` +
      '<feColorMatrix values=".3 .5 .2 0 0 .3 .5 .2 0 0 .3 .5 .2 0 0 0 0 0 1 0"/>' +
      `<feComponentTransfer>${light.join('')}</feComponentTransfer></filter>` +
      `<g filter="url(#${ink})">${painted(name)}</g>${flat(rect(0, 0, WIDTH, HEIGHT), '#efe4cf', 0.42)}`,
  );
}

/** By the name of its picture. */
export const scrollPictures: Record<string, () => Drawing> = Object.fromEntries(
  Object.keys(landscapes).flatMap((name) => [
    [`scroll_${name}`, () => drawing(painted(name))],
    [`scroll_${name}_sketch`, () => sketched(name)],
  ]),
);

/** The first stroke of colour in the next chapter. */
export const strokeOfColour = (): Drawing => ({
  width: 250,
  height: 190,
  svg: paint(
    [
      [
        [8, 160, 24],
        [52, 116, 92],
        [120, 70, 100],
        [190, 46, 66],
        [246, 30, 12],
      ],
    ],
    { fill: '#6fa8b8', seed: 4, dry: 0.8, from: 0.2, rough: 0.06 },
  ),
});

/** Round the chapter in which the player walks. */
export function scrollFrame(): Drawing {
  const frame = rect(8, 8, WIDTH - 16, HEIGHT - 16, 6);
  return { width: WIDTH, height: HEIGHT, svg: rim(frame, INK, 16) + rim(frame, tones.gold.lt, 8) };
}

/** The three gates of the secret realm. Each lets in heroes of one school; a closed gate shows its keeper asleep. */
import { type Tone, tones } from '../palette';
import { draw, type Pose } from '../people/figure';
import { heroes } from '../people/heroes';
import { person } from '../people/person';
import type { Drawing } from '../pipeline/source';
import { at, circle, each, ellipse, flat, freshId, glow, inked, rays, rect, verticalFade, within } from '../svg';
import { finished, look, viewAt } from '../world/kit';
import { fir } from '../world/nature';
import { tent } from '../world/sights';
import { brassWindow } from './windows';

const WIDTH = 698;
const HEIGHT = 290;
/** The middle of the gate. */
const [MIDDLE_X, MIDDLE_Y] = [196, 146];

interface Gate {
  /**
   * Colours the foot of the sky, the hills behind the gate and the ground before it.
   */
  tone: Tone;
  /**
   * `above` is the top of the sky round the gate; `light` fills the opening itself.
   */
  sky: readonly [above: string, light: string];
}

/**
 * The order matters: `assets.ts` matches these to its file names by index.
 */
const gates: Gate[] = [
  { tone: tones.jade, sky: ['#3d7565', '#8fcbb4'] },
  { tone: tones.cinnabar, sky: ['#7a2a20', '#e58a5a'] },
  { tone: tones.plum, sky: ['#3a2850', '#a886bc'] },
];

/**
 * Paints from back to front: sky, hills, the bright opening, stones, ground. The stones stand on a
 * circle of 138 and so hide the edge of the opening at 128, and the ground then covers the lowest
 * of them.
 */
function arch({ tone, sky }: Gate): string {
  const fade = freshId('s');
  const stones = Array.from({ length: 13 }, (_, index) => {
    const angle = (index / 13) * 2 * Math.PI - 1.5;
    // Adding 90 degrees lays each stone along the ring. The remainder adds 0 to 11 degrees so that
    // they look uneven, yet the same in every drawing: stone 0 leans about 4 degrees, stone 1
    // about 4 + 27.7 + 7 = 38.8.
    const lean = (angle * 180) / Math.PI + 90 + ((index * 7) % 12);
    const stone = 'M-38 -22Q-20 -34 6 -30Q38 -26 40 2Q36 28 4 28Q-34 30 -40 4Z';
    return at(
      MIDDLE_X + 138 * Math.cos(angle),
      MIDDLE_Y + 138 * Math.sin(angle),
      1,
      inked(stone, index % 3 ? '#b9ab96' : '#cbbfa8', 4.5),
      lean,
    );
  });
  const cliffs = [
    [430, 60, 150],
    [600, 150, 190],
    [40, 40, 120],
  ] as const;
  return (
    verticalFade(fade, [0, sky[0]], [1, tone.dk]) +
    flat(rect(0, 0, WIDTH, HEIGHT), `url(#${fade})`) +
    each(cliffs, ([x, y, reach]) =>
      flat(
        `M${x - reach} ${y + reach}Q${x - reach * 0.6} ${y - 10} ${x} ${y - 24}Q${x + reach * 0.7} ${y - 6} ${x + reach} ${y + reach}Z`,
        tone.base,
        0.4,
      ),
    ) +
    flat(circle(MIDDLE_X, MIDDLE_Y, 128), sky[1]) +
    within(circle(MIDDLE_X, MIDDLE_Y, 126), rays(MIDDLE_X, MIDDLE_Y, 220, 20, '#fff', 0.3)) +
    glow(MIDDLE_X, MIDDLE_Y, 128, 128, '#fffbe6', 0.95) +
    stones.join('') +
    flat(ellipse(WIDTH / 2, HEIGHT + 22, WIDTH * 0.62, 74), tone.deep, 0.8)
  );
}

/**
 * `arch` runs when a picture is drawn and not when the list is made, so each drawing asks for its
 * own gradient id.
 */
export const gatePictures = gates.map((gate) => (): Drawing => brassWindow(WIDTH, HEIGHT, arch(gate)));

const nodding: Pose = { head: 11, torso: 3, armB: -12, foreB: -22, armF: 14, foreF: -20 };

/** A keeper asleep on his feet, without what he holds when he is awake. */
export const sleepingKeeper = (key: 'sage' | 'anvil' | 'moth') => (): Drawing => {
  const figure = person(heroes[key]!);
  // Filters into a new list and draws a copy of the figure, so the figure from `person` keeps its
  // layers.
  const layers = figure.layers.filter(({ name }) => name !== 'weapon' && name !== 'tassel');
  return {
    width: 300,
    height: 300,
    bleed: 200,
    svg: at(150, 282, 0.66, draw({ ...figure, layers }, nodding, 'blink')),
  };
};

const SCREEN = { width: 750, height: 1700 };
/** The upper edge of the usual screen. */
const TOP = (SCREEN.height - 1334) / 2;

/** A hero at a fire below the gates, who waits for his gate to open. Only long phones show him. */
function camp(): string {
  const up = (x: number, y: number) => viewAt(x, y).card(0, 0);
  // The fire's place, at 1656. The usual screen ends at 1517, so the camp lies below it.
  const [x, y] = [390, SCREEN.height - 44];
  const waiting = person(heroes.gourd!);
  // The first number is a place across the picture, but the second is measured from the fire: -40
  // puts a tree's foot at 1616. The third is its size.
  const trees = [
    [70, -40, 2.6],
    [700, -30, 2.5],
    [610, -66, 1.8],
    [170, -70, 1.9],
  ] as const;
  // Ground, trees and tent come before the hero, and the glow after him, so that the firelight
  // falls on him. The logs and the flame end the list and stay in front.
  return finished(
    flat('M-40 1560Q180 1500 390 1550Q600 1590 800 1530V1760H-40Z', '#57586a') +
      look(
        'dusk',
        each(trees, ([at, above, size]) => fir(up(at, y + above), size, at)),
      ) +
      look('dusk', tent(up(250, y - 6), 1.7)) +
      at(x + 70, y + 8, 0.3, draw(waiting, waiting.pose, 'blink')) +
      glow(x, y - 12, 210, 130, '#ffb84d', 0.6) +
      at(x, y, 1, inked('M-34 0L34 -10M-34 -10L34 0', 'none', 8) + flame),
  );
}

/**
 * Set only after `camp` is declared, which works because `camp` runs when `cliffs` is drawn.
 * Calling either while the module loads, above this line, would throw.
 */
const flame =
  inked('M-20 -6Q-32 -34 -8 -50Q-6 -66 4 -76Q10 -56 20 -44Q32 -22 18 -6Z', '#f08a3c', 4) +
  flat('M-8 -6Q-14 -26 2 -42Q16 -22 10 -6Z', '#ffe07a');

/** The cliffs in whose mist the gates stand. */
/** Light stands behind the toad and its treasure. */
export const toadRays = (): Drawing => ({
  width: 1000,
  height: 1000,
  svg: rays(500, 500, 500, 22, '#fff6d8', 0.42),
});

export function cliffs(): Drawing {
  const [sky, mist, depth] = [freshId('s'), freshId('m'), freshId('d')];
  // Heights count from the upper edge of the usual screen. Each peak's base lies 330 below its
  // `y`, at 623 or lower, and is hidden by the solid mist that starts at 613.
  const peaks = [
    [90, 150, 200, '#7f9ca0'],
    [330, 110, 170, '#8fabac'],
    [610, 140, 230, '#75919a'],
  ] as const;
  const { width, height } = SCREEN;
  // The fading mist runs from 353 to 614 and the solid mist begins at 613. That overlap of one
  // unit keeps a seam from showing between them. The camp comes last, since the darkening of the
  // depth would cover it.
  return {
    width,
    height,
    bleed: 300,
    svg:
      verticalFade(sky, [0, '#5d7f8c'], [0.3, '#a9c0bd'], [1, '#a9c0bd']) +
      flat(rect(0, 0, width, height), `url(#${sky})`) +
      each(peaks, ([x, y, reach, tone]) =>
        flat(
          `M${x - reach} ${TOP + y + 330}Q${x - reach * 0.5} ${TOP + y} ${x} ${TOP + y - 40}Q${x + reach * 0.6} ${TOP + y + 10} ${x + reach} ${TOP + y + 330}Z`,
          tone,
          0.8,
        ),
      ) +
      verticalFade(mist, [0, '#9db6b6', 0], [1, '#9db6b6']) +
      flat(rect(0, TOP + 170, width, 261), `url(#${mist})`) +
      flat(rect(0, TOP + 430, width, height), '#9db6b6') +
      verticalFade(depth, [0, '#5b5468', 0], [1, '#5b5468']) +
      flat(rect(0, TOP + 430, width, height - TOP - 430), `url(#${depth})`) +
      camp(),
  };
}

/** Gift packs are served like dim sum: every present in a steamer of its own, and the cook lifts the lid. */
import { INK, SNOW, type Tone } from '../palette';
import { draw, person } from '../people/figure';
import { heroes } from '../people/heroes';
import type { Drawing } from '../pipeline/source';
import { at, body, ellipse, flat, glow, inked, line, rect, within } from '../svg';
import { centred, type Frames } from './frames';

const bamboo: Tone = { hi: '#f6dfa4', lt: '#e5bf78', base: '#cf9f58', dk: '#a67437', deep: '#7a5124' };

const RADIUS = 92;
const FLAT = 0.3;
const DEPTH = 58;
const arc = (y: number, back = false) =>
  `M${-RADIUS} ${y}A${RADIUS} ${RADIUS * FLAT} 0 0 ${back ? 1 : 0} ${RADIUS} ${y}`;

/** Its middle is that of the rim. */
const steamer = (): Drawing =>
  centred(
    208,
    190,
    flat(ellipse(5, DEPTH + 8, RADIUS * 1.04, RADIUS * FLAT + 5), INK, 0.24) +
      body(`M${-RADIUS} 0V${DEPTH}A${RADIUS} ${RADIUS * FLAT} 0 0 0 ${RADIUS} ${DEPTH}V0Z`, bamboo, {
        face: bamboo.lt,
        shade: [-8, 0],
        on:
          Array.from({ length: 9 }, (_, index) => {
            const x = -RADIUS + ((index + 0.5) * 2 * RADIUS) / 9;
            return line(`M${x} 0V${DEPTH + 30}`, bamboo.base, 3);
          }).join('') +
          line(arc(DEPTH / 2), bamboo.deep, 9) +
          line(arc(DEPTH / 2 - 1.5), bamboo.hi, 3),
      }) +
      inked(ellipse(0, 0, RADIUS, RADIUS * FLAT), bamboo.hi) +
      flat(ellipse(0, 2, RADIUS - 12, (RADIUS - 12) * FLAT), '#8fae6a') +
      flat(ellipse(-4, 0, RADIUS - 26, (RADIUS - 26) * FLAT), '#a9c583') +
      glow(0, -22, RADIUS * 0.9, RADIUS * 0.5, '#fff3c4', 0.8),
  );

const weave =
  'M-96 80Q-40 36 40 28M-60 94Q0 48 84 48M-10 104Q40 74 100 76M96 80Q40 36 -40 28M60 94Q0 48 -84 48M10 104Q-40 74 -100 76';
const cover = () =>
  body('M-104 88Q-96 24 0 20Q96 24 104 88Q60 108 0 108Q-60 108 -104 88Z', bamboo, {
    face: bamboo.lt,
    on: line(weave, bamboo.base, 3.5),
  }) +
  body('M-104 86Q0 120 104 86V102Q0 138 -104 102Z', bamboo, { face: bamboo.hi }) +
  inked(rect(-13, -4, 26, 26, 8), bamboo.base);

/** He has the lid in his hand instead of his wok. */
function cook(): Drawing {
  const figure = person(heroes.wok!);
  const layers = figure.layers.map((layer) => {
    if (layer.name === 'weapon') return { ...layer, drawing: at(58, -104, 0.92, cover()) };
    return layer.name === 'prop' ? { ...layer, drawing: '' } : layer;
  });
  const pose = { armB: -104, foreB: -126, weapon: 16, armF: 40, foreF: -44, head: 3 };
  const [width, height] = [420, 300];
  return {
    width,
    height,
    bleed: 420,
    svg: at(130, height + 88, 0.98, draw({ ...figure, layers }, pose, 'win')),
  };
}

/** Red cloth with clouds, on which everything is served. */
const CLOTH = { width: 642, height: 540 };
const cloth = (): Drawing => {
  const { width, height } = CLOTH;
  const cloud = (x: number, y: number, size: number) =>
    at(
      x,
      y,
      size,
      line('M-54 10H54M-38 -2Q-40 -20 -22 -20Q-16 -36 4 -32Q20 -34 24 -18Q42 -16 38 0', '#c9533f', 6, 0.55),
    );
  return {
    width,
    height,
    svg: within(
      rect(0, 0, width, height),
      flat(rect(0, 0, width, height), '#a8372c') +
        glow(width * 0.35, height * 0.35, 420, 260, '#e0705a', 0.6) +
        [0, 1, 2, 3]
          .flatMap((row) => [0, 1, 2].map((n) => cloud(70 + n * 240 + (row % 2) * 110, 80 + row * 130, 1)))
          .join(''),
    ),
  };
};

export const steamed: Frames = {
  steamer,
  steamer_lid: () => centred(230, 150, at(0, -66, 1, cover())),
  steam: () =>
    centred(
      44,
      96,
      line('M0 40Q-16 20 0 0Q14 -18 0 -40', INK, 13, 0.2) + line('M0 40Q-16 20 0 0Q14 -18 0 -40', SNOW, 8),
    ),
};

export const kitchen: Record<string, () => Drawing> = { cook, cloth };

/** What the first moments of the game show. The pictures of `resources` are there before anything else is. */
import { paint, type StrokePoint } from '../calligraphy';
import { tones } from '../palette';
import type { Drawing, TextureSource } from '../pipeline/source';
import { at, flat, freshId, rect } from '../svg';
import { drawPart } from '../ui/kit';
import { mark } from '../ui/title';
import { rng } from '../world/plan/geometry';

export const splash = (): Drawing => ({ width: 360, height: 360, svg: mark(176, 168, 118) });

/** Rows of broad strokes that run dry at their ends: the loading screen paints its colours with them. */
function strokes(): Drawing {
  const [width, height, end] = [1000, 1800, 860];
  const dice = rng(12);
  const rows: StrokePoint[][] = [];
  for (let y = -30; y < height + 40; y += 58) {
    const tip = end + dice.r(-65, 65);
    const broad = dice.r(86, 96);
    rows.push([
      [-160, y, broad],
      [0, y + 2, broad],
      [tip - 150, y + dice.r(-6, 6), broad],
      [tip - 60, y + 4, broad * 0.92],
      [tip, y + 3, broad * 0.72],
    ]);
  }
  return { width, height, svg: paint(rows, { fill: '#fff', dry: 0.95, from: 0.74, steps: 120, seed: 3 }) };
}

/** A petal that drifts through the first pictures. */
const petal = (): Drawing => ({
  width: 32,
  height: 32,
  svg: at(
    16,
    16,
    1,
    flat('M0 12C-13 3 -11 -13 -3 -12L0 -7L3 -12C11 -13 13 3 0 12Z', '#c06f84') +
      flat('M-1 9C-10 2 -9 -10 -3 -10L0 -5L3 -10C8 -10 9 1 -1 9Z', '#f4b9c4'),
  ),
});

/** Darkens the foot of the first pictures, so that words can be read there. */
function footShade(): Drawing {
  const fade = freshId('f');
  const { deep } = tones.lacquer;
  const stops = [0, 0.6, 0.78].map(
    (opacity, index) => `<stop offset="${index / 2}" stop-color="${deep}" stop-opacity="${opacity}"/>`,
  );
  return {
    width: 8,
    height: 256,
    svg: `<linearGradient id="${fade}" x1="0" y1="0" x2="0" y2="1">${stops.join('')}</linearGradient>${flat(rect(0, 0, 8, 256), `url(#${fade})`)}`,
  };
}

export const start: TextureSource[] = [
  { kind: 'texture', bundle: 'resources', path: 'Textures/splash/mark', draw: splash },
  { kind: 'texture', bundle: 'resources', path: 'Textures/login/strokes', draw: strokes, resolution: 0.5 },
  { kind: 'texture', bundle: 'resources', path: 'Textures/login/petal', draw: petal },
  { kind: 'texture', bundle: 'resources', path: 'Textures/login/shade', draw: footShade, resolution: 0.5 },
  { kind: 'texture', bundle: 'resources', path: 'Textures/login/bar', draw: () => drawPart('bar_L') },
  { kind: 'texture', bundle: 'resources', path: 'Textures/login/bar_fill', draw: () => drawPart('fill_L_jade') },
];

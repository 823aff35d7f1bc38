/** Things of the towns that stand on the map by themselves, so that people can walk behind them. */
import type { Drawing } from '../pipeline/source';
import { finished, oval, sil, type View, view } from './kit';
import type { Ornament } from './plan/town';
import * as r from './props';
import { MAP_SCALE, ORNAMENT_FOOT } from './towns';

/** Half its width, its height, and how it is drawn. */
type Figure = [side: number, height: number, draw: (V: View) => string];

const figures: Record<Ornament, Figure> = {
  well: [66, 132, (V) => r.well(V)],
  lampPost: [38, 106, (V) => r.lampPost(V.up(0, 0), 1)],
  stall: [72, 120, (V) => r.stall(V)],
  cart: [86, 84, (V) => r.cart(V)],
  banner: [42, 120, (V) => r.banner(V.up(0, 0), 1, '酒')],
  haystack: [44, 78, (V) => r.haystack(V.up(0, 0))],
  drum: [52, 94, (V) => r.drum(V.up(0, 0))],
  lion: [40, 90, (V) => r.lion(V.up(0, 0), 1.1)],
  boat: [90, 56, (V) => r.boat(V, 0, 0, { sail: false })],
  paifang: [124, 192, (V) => r.paifang(V, 0, 0, '江湖')],
  rock: [42, 52, (V) => r.rock(V.up(0, 0), 1.3, '#a99f90', 3)],
  fence: [78, 62, (V) => r.fence(V, -58, 0, 58, 0)],
  duck: [32, 32, (V) => r.duck(V.up(0, 0))],
  crane: [66, 56, (V) => r.crane(V.up(0, 0))],
  buffalo: [72, 82, (V) => r.buffalo(V.up(0, 0))],
  panda: [44, 82, (V) => r.panda(V.up(0, 0))],
};

export const ornaments = Object.keys(figures) as Ornament[];

export function ornamentPicture(name: Ornament): Drawing {
  const [side, height, draw] = figures[name];
  return {
    svg: `<g transform="scale(${MAP_SCALE})">${finished(sil(draw(view(false, side, height))))}</g>`,
    width: Math.round(side * 2 * MAP_SCALE),
    height: Math.round((height + ORNAMENT_FOOT) * MAP_SCALE),
  };
}

/** The soft shadow under everything that stands on the map. */
export function groundShadow(): Drawing {
  const [width, height] = [150, 40];
  return {
    svg:
      '<radialGradient id="s"><stop offset="0" stop-color="#2c1c38" stop-opacity=".3"/><stop offset=".6" stop-color="#2c1c38" stop-opacity=".18"/>' +
      `<stop offset="1" stop-color="#2c1c38" stop-opacity="0"/></radialGradient><path d="${oval(width / 2, height / 2, width / 2, height / 2)}" fill="url(#s)"/>`,
    width,
    height,
  };
}

/** Things of the towns that stand on the map by themselves, so that people can walk behind them. */
import type { Drawing } from '../pipeline/source';
import { finished, outlined, oval, type View, viewAt } from './kit';
import type { Ornament } from './plan/town';
import * as props from './props';
import { MAP_SCALE, ORNAMENT_FOOT } from './towns';

/** Half its width, its height, and how it is drawn. */
type Figure = [side: number, height: number, draw: (view: View) => string];

/**
 * The two numbers of an entry do double duty: `viewAt` gets them to set up the view, and
 * `ornamentPicture` makes the size of the picture from them, so a drawing that grows beyond its
 * pair needs new numbers here. Being a Record over `Ornament`, the table does not compile while a
 * name has no entry.
 */
const figures: Record<Ornament, Figure> = {
  well: [66, 132, (view) => props.well(view)],
  lampPost: [38, 106, (view) => props.lampPost(view.card(0, 0), 1)],
  stall: [72, 120, (view) => props.stall(view)],
  cart: [86, 84, (view) => props.cart(view)],
  banner: [42, 120, (view) => props.banner(view.card(0, 0), 1, '酒')],
  haystack: [44, 78, (view) => props.haystack(view.card(0, 0))],
  drum: [52, 94, (view) => props.drum(view.card(0, 0))],
  lion: [40, 90, (view) => props.lion(view.card(0, 0), 1.1)],
  boat: [90, 56, (view) => props.boat(view, 0, 0, { sail: false })],
  paifang: [124, 192, (view) => props.paifang(view, 0, 0, '江湖')],
  rock: [42, 52, (view) => props.rock(view.card(0, 0), 1.3, '#a99f90', 3)],
  fence: [78, 62, (view) => props.fence(view, -58, 0, 58, 0)],
  duck: [32, 32, (view) => props.duck(view.card(0, 0))],
  crane: [66, 56, (view) => props.crane(view.card(0, 0))],
  buffalo: [72, 82, (view) => props.buffalo(view.card(0, 0))],
  panda: [44, 82, (view) => props.panda(view.card(0, 0))],
};

/**
 * The cast holds because the table has exactly the names of `Ornament` as keys, in the order
 * written above.
 */
export const ornaments = Object.keys(figures) as Ornament[];

export function ornamentPicture(name: Ornament): Drawing {
  const [side, height, draw] = figures[name];
  // Drawing and size take the same factor, so they stay in step. The well, for example, is 132
  // wide and 132 plus `ORNAMENT_FOOT` high before scaling.
  return {
    svg: `<g transform="scale(${MAP_SCALE})">${finished(outlined(draw(viewAt(side, height))))}</g>`,
    width: Math.round(side * 2 * MAP_SCALE),
    height: Math.round((height + ORNAMENT_FOOT) * MAP_SCALE),
  };
}

/** The soft shadow under everything that stands on the map. */
export function groundShadow(): Drawing {
  // The oval touches all four edges, with its middle at 75, 20, and the gradient has faded to
  // nothing at its rim, so no border shows.
  const [width, height] = [150, 40];
  return {
    svg:
      '<radialGradient id="s"><stop offset="0" stop-color="#2c1c38" stop-opacity=".3"/><stop offset=".6" stop-color="#2c1c38" stop-opacity=".18"/>' +
      `<stop offset="1" stop-color="#2c1c38" stop-opacity="0"/></radialGradient><path d="${oval(width / 2, height / 2, width / 2, height / 2)}" fill="url(#s)"/>`,
    width,
    height,
  };
}

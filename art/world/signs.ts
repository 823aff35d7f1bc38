/** Small signs of the trades, in a box of 100: a roof in the colour of the trade and what it is known for. */
import type { Drawing } from '../pipeline/source';
import { lantern } from './fittings';
import type { Trade } from './houses';
import { darken, finished, hue, lighten, outlined, oval, type Pen, screen, viewAt } from './kit';
import * as props from './props';
import * as wares from './wares';

/**
 * The thing is a function and not a finished string, because its place is only known when
 * `tradeSign` hands it a pen.
 */
type Mark = [roof: string, thing: (pen: Pen) => string];

/**
 * Every trade needs an entry or the table does not compile. Most things take the pen as it is. The
 * dice and the boat want a view, so `pen.point` turns their place into plain coordinates from
 * which `viewAt` builds one; the cast is there because only a tuple may be spread into fixed
 * parameters.
 */
const marks: Record<Trade, Mark> = {
  teaHouse: [hue.jade, (pen) => props.teapot(pen, 0.62)],
  smithy: ['#59606e', (pen) => props.anvil(pen, 0.8) + props.hammer(pen.at(6, -44), 0.8, 48)],
  herbGarden: ['#b5aa58', (pen) => props.mortar(pen, 0.72)],
  martialHall: [hue.cinnabar, (pen) => props.drum(pen, 0.7)],
  inn: ['#a8643f', (pen) => props.emblem(pen, 0.86, 'moon')],
  bank: ['#4f5b74', (pen) => props.coin(pen, 0.82, false)],
  silkShop: [
    hue.plum,
    (pen) => props.silkRoll(pen.at(-4, -20), 0.85, hue.jade, 8) + props.silkRoll(pen.at(2, -2), 0.95, hue.cinnabar, 8),
  ],
  temple: ['#d69a35', (pen) => props.censer(pen, 0.78)],
  watchTower: ['#64804a', (pen) => props.brazier(pen, 0.88)],
  casino: ['#b23f68', (pen) => props.dice(viewAt(...(pen.point(-2, -4) as [number, number])), 0, 0, 0, 40)],
  brewery: ['#d2a550', (pen) => props.gourd(pen, 0.72)],
  poisonShop: ['#55694c', (pen) => props.cauldron(pen, 0.7, undefined, false)],
  library: ['#3f6c9a', (pen) => props.books(pen, 0.82)],
  dock: [
    '#4f86a0',
    (pen) => props.boat(viewAt(...(pen.point(0, -12) as [number, number]), 0.56), 0, 0, { hood: false }),
  ],
  noodleHouse: ['#dd8b36', (pen) => wares.noodleBowl(pen, 0.62)],
  lanternShop: ['#e3a83c', (pen) => lantern(pen.at(0, -52), 1.05)],
  pickleHouse: ['#6d4534', (pen) => wares.crock(pen, 0.8)],
  bathhouse: ['#93aebb', (pen) => wares.bathTub(pen, 0.72)],
  waterMill: ['#7c8f4e', (pen) => wares.millWheel(pen.at(0, -30), 0.44)],
  rougeShop: ['#ee9c8c', (pen) => wares.rougeTin(pen, 0.66)],
  escortOffice: ['#355f63', (pen) => props.lion(pen, 0.84)],
  pagoda: [hue.cinnabar, (pen) => wares.bronzeCrow(pen.at(2, -8), 1.15)],
};

export function tradeSign(trade: Trade): Drawing {
  // Nothing has been drawn up to here. The thing runs once below, for this trade alone.
  const [roof, thing] = marks[trade];
  // Mirrored about x = 50. The lower edge comes down to 52 and the wall starts at 48, so the roof,
  // painted later, hides the top of the wall.
  const eaves = 'M3 44Q22 40 34 14L66 14Q78 40 97 44Q92 52 84 52L16 52Q8 52 3 44Z';
  // Foot and top are paired by index and draw together towards the ridge: the outer line goes from
  // 28 at the eaves to 38 above, its partner from 72 to 62.
  const tiles = [28, 42, 58, 72].map((x, i) => `M${x} 50L${[38, 46, 54, 62][i]} 18`).join('');
  const house =
    screen.solid('M16 48L84 48L84 92L16 92Z', hue.plaster, { ink: 4.5, depth: [6, 0] }) +
    screen.solid(eaves, roof, { ink: 4.5, depth: [6, 3] }) +
    screen.line(tiles, lighten(roof, 0.3), 3.4) +
    screen.cord('M31 13L69 13', darken(roof, 0.3), 5, 3) +
    screen.flat(oval(50, 93, 34, 4), darken(hue.plaster, 0.5), 0.4);
  // Stands at 94, just below the foot of the wall at 92, and so appears in front of the house. It
  // is outlined apart from the house to keep a contour of its own against the wall.
  const mark = thing(screen.at(50, 94));
  // A little smaller, so that eaves and feet keep their ink within the box.
  return {
    svg: `<g transform="translate(4.5 2) scale(.91)">${finished(outlined(house) + outlined(mark))}</g>`,
    width: 100,
    height: 100,
  };
}

/** Small signs of the trades, in a box of 100: a roof in the colour of the trade and what it is known for. */
import type { Drawing } from '../pipeline/source';
import type { Trade } from './houses';
import { C, dark, finished, lite, oval, type Pen, screen, sil, view } from './kit';
import { lantern } from './parts';
import * as r from './props';
import * as wares from './wares';

type Mark = [roof: string, thing: (p: Pen) => string];

const marks: Record<Trade, Mark> = {
  teaHouse: [C.jade, (p) => r.teapot(p, 0.62)],
  smithy: ['#59606e', (p) => r.anvil(p, 0.8) + r.hammer(p.at(6, -44), 0.8, 48)],
  herbGarden: ['#b5aa58', (p) => r.mortar(p, 0.72)],
  martialHall: [C.cinnabar, (p) => r.drum(p, 0.7)],
  inn: ['#a8643f', (p) => r.emblem(p, 0.86, 'moon')],
  bank: ['#4f5b74', (p) => r.coin(p, 0.82, false)],
  silkShop: [C.plum, (p) => r.silkRoll(p.at(-4, -20), 0.85, C.jade, 8) + r.silkRoll(p.at(2, -2), 0.95, C.cinnabar, 8)],
  temple: ['#d69a35', (p) => r.censer(p, 0.78)],
  watchTower: ['#64804a', (p) => r.brazier(p, 0.88)],
  casino: ['#b23f68', (p) => r.dice(view(false, ...(p.pt(-2, -4) as [number, number])), 0, 0, 0, 40)],
  brewery: ['#d2a550', (p) => r.gourd(p, 0.72)],
  poisonShop: ['#55694c', (p) => r.cauldron(p, 0.7, undefined, false)],
  library: ['#3f6c9a', (p) => r.books(p, 0.82)],
  dock: ['#4f86a0', (p) => r.boat(view(false, ...(p.pt(0, -12) as [number, number]), 0.56), 0, 0, { hood: false })],
  noodleHouse: ['#dd8b36', (p) => wares.noodleBowl(p, 0.62)],
  lanternShop: ['#e3a83c', (p) => lantern(p.at(0, -52), 1.05)],
  pickleHouse: ['#6d4534', (p) => wares.crock(p, 0.8)],
  bathhouse: ['#93aebb', (p) => wares.bathTub(p, 0.72)],
  waterMill: ['#7c8f4e', (p) => wares.millWheel(p.at(0, -30), 0.44)],
  rougeShop: ['#ee9c8c', (p) => wares.rougeTin(p, 0.66)],
  escortOffice: ['#355f63', (p) => r.lion(p, 0.84)],
  pagoda: [C.cinnabar, (p) => wares.bronzeCrow(p.at(2, -8), 1.15)],
};

export function tradeSign(trade: Trade): Drawing {
  const [roof, thing] = marks[trade];
  const eaves = 'M3 44Q22 40 34 14L66 14Q78 40 97 44Q92 52 84 52L16 52Q8 52 3 44Z';
  const tiles = [28, 42, 58, 72].map((x, i) => `M${x} 50L${[38, 46, 54, 62][i]} 18`).join('');
  const house =
    screen.solid('M16 48L84 48L84 92L16 92Z', C.plaster, { ink: 4.5, depth: [6, 0] }) +
    screen.solid(eaves, roof, { ink: 4.5, depth: [6, 3] }) +
    screen.line(tiles, lite(roof, 0.3), 3.4) +
    screen.line('M31 13L69 13', C.ink, 11) +
    screen.line('M31 13L69 13', dark(roof, 0.3), 5) +
    screen.flat(oval(50, 93, 34, 4), dark(C.plaster, 0.5), 0.4);
  const mark = thing(screen.at(50, 94));
  // A little smaller, so that eaves and feet keep their ink within the box.
  return {
    svg: `<g transform="translate(4.5 2) scale(.91)">${finished(sil(house) + sil(mark))}</g>`,
    width: 100,
    height: 100,
  };
}

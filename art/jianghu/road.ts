/** The escort road: the land of its window, the cart that travels on it, and the bush behind which robbers wait. */
import { tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, each, flat, rect } from '../svg';
import { plateau } from '../world/cliffs';
import { meadow, wash } from '../world/ground';
import { finished, outlined, viewAt } from '../world/kit';
import * as nature from '../world/nature';
import * as props from '../world/props';
import { trees as plants } from '../world/trees';
import { road } from '../world/ways';
import { brassWindow } from './windows';

/**
 * Width of the scene handed to brassWindow, whose pane shows it from x 5 to 705 and cuts off the
 * rest.
 */
const WIDTH = 710;
const HEIGHT = 600;
/** Below the land, the window shows paper. */
const LAND = 432;
/** The land is drawn in the units of the town maps. */
const SCALE = 0.66;
/** A place in the window, in units of the map. */
const map = (value: number): number => value / SCALE;
/**
 * Takes window units and gives a point for paths in map units: spot(455, 196) becomes about (689,
 * 297), which the SCALE in land() brings back to (455, 196).
 */
const spot = (x: number, y: number): [number, number] => [map(x), map(y)];
const card = (x: number, y: number) => viewAt(map(x), map(y)).card(0, 0);

/**
 * Columns are x, y, width, height, colour and seed. Only x and y are window units; a width of 240
 * goes to nature.peak unconverted, so it ends up 240 * 0.66, about 158, in the window.
 */
const peaks = [
  [80, 150, 240, 170, '#a9c3b4', 3],
  [250, 150, 190, 120, '#bccdbf', 5],
  [430, 150, 230, 170, '#a5c0b2', 7],
  [330, 156, 120, 80, '#c6d4c6', 9],
] as const;

const grove = [
  [34, 196, 'pine', 1],
  [104, 182, 'broad', 0.85],
  [162, 190, 'fir', 0.8],
  [246, 184, 'plum', 0.8],
  [322, 180, 'fir', 0.8],
  [384, 196, 'pine', 0.9],
  [470, 176, 'fir', 0.7],
  [690, 150, 'pine', 0.9],
  [506, 150, 'fir', 0.62],
  [702, 330, 'broad', 1.05],
] as const;

function land(): string {
  const [width, height] = [map(WIDTH), map(LAND)];
  const far = peaks.map(([x, y, wide, high, colour, seed]) =>
    nature.peak(card(x, y), wide, high, { colour, seed, line: 2.4 }),
  );
  const hill = [
    spot(455, 196),
    spot(480, 150),
    spot(560, 122),
    spot(660, 124),
    spot(730, 150),
    spot(740, 214),
    spot(640, 238),
    spot(530, 228),
  ];
  // The climb starts at (526, 282), just inside the end of the lower road at (536, 276). That
  // wider road is painted afterwards and hides the joint.
  const up = [
    spot(526, 282),
    spot(604, 262),
    spot(650, 226),
    spot(610, 192),
    spot(560, 178),
    spot(566, 150),
    spot(590, 138),
  ];
  // Starts at x -40, outside the window, so that the road's cut end stays out of sight.
  const along = [
    spot(-40, 358),
    spot(62, 364),
    spot(172, 382),
    spot(286, 374),
    spot(424, 340),
    spot(486, 300),
    spot(536, 276),
  ];
  // Concatenation order is painting order, from far to near. The meadow starts at 150 but gets the
  // whole height of the land, so it may reach below LAND; the paper laid on by escortRoad covers
  // that part.
  return finished(
    at(
      0,
      0,
      SCALE,
      flat(rect(0, 0, width, height), '#dbe6d6') +
        far.join('') +
        wash(map(300), map(152), 560, 24, 0.95, '#ecead6') +
        at(0, map(150), 1, meadow(width, height, 4)) +
        flat(rect(0, map(146), width, 24), '#c6cd8b', 0.6) +
        plateau(hill, 30, { seed: 7, top: '#b9c47e' }) +
        road(up, 34) +
        road(along, 66) +
        each(grove, ([x, y, kind, scale]) => plants[kind](card(x, y), scale, x)) +
        outlined(props.paifang(viewAt(map(604), map(142), 0.72), 0, 0, '關')) +
        nature.flowers(card(120, 250), 1.2, 4) +
        nature.flowers(card(360, 416), 1.2, 3) +
        nature.flowers(card(480, 400), 1.1, 8) +
        outlined(props.rock(card(30, 420), 1, '#a99b86', 3)) +
        nature.bush(card(236, 426), 1, 6),
    ),
  );
}

/**
 * The size is the finished one, while the content is placed before scaling: at 0.86 a foot at y
 * 166 lands near 143 of the cart's 160.
 */
const piece = (width: number, height: number, scale: number, content: string): Drawing => ({
  width,
  height,
  svg: finished(at(0, 0, scale, content)),
});

/**
 * The paper has to follow land(), because it hides whatever hangs below LAND. The thin darker
 * strip then marks the edge between them.
 */
export const escortRoad = (): Drawing =>
  brassWindow(
    WIDTH,
    HEIGHT,
    land() +
      flat(rect(0, LAND, WIDTH, HEIGHT - LAND), tones.paper.lt) +
      flat(rect(0, LAND, WIDTH, 5), tones.paper.deep, 0.6),
  );

export const escortCart = (): Drawing =>
  piece(
    180,
    160,
    0.86,
    outlined(props.cart(viewAt(120, 166, 1.5), 0, 0, 'silk') + props.panda(viewAt(110, 96).card(0, 0), 1.25)),
  );

export const escortBuffalo = (): Drawing =>
  piece(134, 110, 0.86, outlined(props.buffalo(viewAt(76, 116).card(0, 0), 1.35, -1)));

export const robbersBush = (): Drawing =>
  piece(
    190,
    120,
    1,
    nature.bush(viewAt(60, 112).card(0, 0), 1.9, 3) + nature.bush(viewAt(128, 114).card(0, 0), 1.7, 7),
  );

/**
 * Where the towns' own fights take place: the open ground before each town, with its soil, light, trees and horizon, and
 * its houses as one sees them from there. The way leads from the fighters' feet to the house and on over the hill.
 */
import type { Drawing } from '../pipeline/source';
import { forecourt } from './forecourts';
import { soil, useSoil } from './ground';
import { horizon } from './horizon';
import { house, type Trade, tops } from './houses';
import {
  type Dice,
  finished,
  hue,
  look,
  outlined,
  oval,
  type Point,
  rect,
  rng,
  STAGE,
  screen,
  tenth,
  viewAt,
} from './kit';
import type { Brief, Thing } from './plan/briefs';
import { PLAN_WIDTH, SKYLINE } from './plan/town';
import * as props from './props';
import { lights, soils } from './seasons';
import { sights } from './sights';
import { planOf } from './towns';
import { trees } from './trees';

const WIDTH = 750;
const HEIGHT = 1624;
/** Where the land begins. The top of the picture is only seen on tall phones. */
const HORIZON = 566;
/** The distance is that of the town's map, made to fit. */
const FAR = 0.9;
/** The middle of the house's plot. */
const PLOT: Point = [375, 680];

const up = (x: number, y: number) => viewAt(x, y).card(0, 0);

/** Soft light on the ground where the fighters stand. */
const pool = ([x, y]: Point, a: number, b: number, colour: string, opacity: number) =>
  `<g filter="url(#soft)" opacity="${opacity}">${screen.flat(oval(x, y, a, b), colour)}</g>`;

/** How much larger things are on this line than at the horizon. */
const near = (y: number) => (y - HORIZON + 130) / 400;

/** Patches and tufts that grow towards us. */
function turf(dice: Dice): string {
  let drawing = screen.flat(rect(0, HORIZON - 6, WIDTH, HEIGHT - HORIZON + 6), soil.grass);
  for (let i = 0; i < 46; i++) {
    const y = HORIZON + 12 + (HEIGHT - HORIZON) * dice() ** 1.5;
    const a = dice.r(60, 130) * near(y);
    drawing += screen.flat(
      oval(dice.r(-20, WIDTH + 20), y, a, a * 0.2),
      dice() < 0.5 ? soil.grassLight : soil.grassDark,
      0.4,
    );
  }
  for (let i = 0; i < 60; i++) {
    const y = HORIZON + 26 + (HEIGHT - HORIZON) * dice() ** 1.4;
    const k = near(y) * 0.8;
    const x = dice.r(0, WIDTH);
    const blades = [
      [0, -2, -10],
      [6, 4, -13],
      [12, 9, -7],
    ].map(
      ([from, to, high]) =>
        `M${tenth(x + from * k)} ${tenth(y)}L${tenth(x + (from + to * 0.5) * k)} ${tenth(y + high * k)}`,
    );
    drawing += screen.line(blades.join(''), soil.grassDark, 2 + k, 0.7);
  }
  return drawing;
}

/** The trodden ground with the plot at its end, and the way over the hill. */
function way(town: number, dice: Dice): string {
  const [x, y] = PLOT;
  const left: Point[] = [
    [x + 66, HORIZON + 2],
    [x + 58, HORIZON + 34],
    [x - 60, y - 62],
    [x - 226, y - 24],
    [x - 232, y + 22],
    [x - 128, y + 60],
  ];
  const right: Point[] = [
    [x + 136, y + 58],
    [x + 236, y + 20],
    [x + 226, y - 26],
    [x + 130, y - 66],
    [x + 92, HORIZON + 30],
    [x + 84, HORIZON + 2],
  ];
  return forecourt(town, [left, right], dice);
}

/** Things that stand upright and are not taller than a fighter; the others would hide the trees or lie under feet. */
const bystanders: readonly Thing[] = [
  'haystack',
  'buffalo',
  'panda',
  'cart',
  'barrel',
  'crates',
  'potStall',
  'well',
  'lamp',
  'stone',
  'basket',
  'brazier',
  'drum',
  'dummy',
  'umbrella',
  'beehive',
  'fishRack',
  'tent',
  'camel',
  'melon',
  'luggage',
  'snowman',
  'sheep',
  'sledge',
  'saltCone',
  'windmill',
  'milestone',
  'hatTree',
  'flag',
  'crock',
  'towels',
];

/** Trees and a few things of the town, to both sides of the way. */
function wayside({ woods, things }: Brief, dice: Dice): string {
  const places: [x: number, y: number, k: number][] = [
    [150, 606, 0.78],
    [618, 602, 0.8],
    [52, 622, 0.98],
    [704, 616, 0.95],
    [20, 700, 1.25],
    [736, 704, 1.2],
  ];
  const grown = places.map(([x, y, k], i): [number, string] => [
    y,
    trees[woods[i % woods.length]](up(x + dice.r(-12, 12), y + dice.r(-6, 6)), k, i + 1),
  ]);
  const stands = bystanders.filter((thing) => thing in things);
  const seats: [x: number, y: number, k: number][] = [
    [122, 690, 0.95],
    [634, 686, 0.95],
    [214, 612, 0.7],
  ];
  const put = stands.slice(0, seats.length).map((thing, i): [number, string] => {
    const [x, y, k] = seats[i];
    return [y, sights[thing](viewAt(x, y, k), i + 1)];
  });
  return [...grown, ...put]
    .sort(([one], [other]) => one - other)
    .map(([, drawing]) => drawing)
    .join('');
}

/** The ground before a town, 1 to 40, as high as the tallest screen. */
export function field(town: number): Drawing {
  const { brief } = planOf(town);
  const { sky, shade, share, mist } = lights[brief.light];
  const dice = rng(town);
  useSoil(soils[brief.season]);
  const top = HORIZON - SKYLINE * FAR;
  const far = `<g transform="translate(${(WIDTH - PLAN_WIDTH * FAR) / 2} ${tenth(top)}) scale(${FAR})">${horizon(brief.horizon, lights[brief.light])}</g>`;
  const land =
    screen.flat(rect(0, 0, WIDTH, HEIGHT), sky[0]) +
    far +
    turf(dice) +
    pool([WIDTH / 2, HORIZON], 460, 16, mist, 0.7) +
    way(town, dice) +
    look('back', outlined(wayside(brief, dice)));
  // Nothing may be darker than a fighter, so half the shade of the town is enough.
  const hour = `<path d="${rect(0, 0, WIDTH, HEIGHT)}" fill="${shade}" style="mix-blend-mode:multiply" opacity="${tenth(share * 0.6)}"/>`;
  useSoil();
  return { svg: finished(land + hour), width: WIDTH, height: HEIGHT };
}

/** Pixels of the field for each unit of a house's drawing. */
const HOUSE = 1.3;
const SIDE = 186;
/** A picture ends so far below the middle of the plot. */
const FOOT = 60;
/** The line on which the game lets the pictures of houses and carts stand. */
export const ON_ITS_PLOT = PLOT[1] + FOOT * HOUSE;
/** These stand in water of their own. */
const wet: readonly Trade[] = ['dock', 'waterMill'];

/**
 * A house as fighters see it who stand before its door. Its own point is the middle of its plot. Whoever wins the tea
 * house gets a hut, so it is fought for as one; the others only become plainer, which would be dull here.
 */
export function housefront(trade: Trade): Drawing {
  // Seen from the front, everything is a little higher than on the map.
  const height = Math.round(tops[trade] * 1.08) + 12 + FOOT;
  const view = viewAt(SIDE, height - FOOT, 1, { camera: STAGE, rank: trade === 'teaHouse' ? 1 : 2 });
  const { ground, body } = house(trade, view);
  const shadow = view.card(0, 0).flat(oval(22, 4, 150, 30), '#2c1c38', 0.2);
  return {
    svg: `<g transform="scale(${HOUSE})">${finished(look('back', (wet.includes(trade) ? ground : shadow) + body))}</g>`,
    width: 2 * SIDE * HOUSE,
    height: height * HOUSE,
  };
}

/** The escort rests on the same spot: the buffalo, the cart, and on it the panda who guards the silk. */
export function caravan(): Drawing {
  const [side, above] = [196, 150];
  const view = viewAt(side, above);
  const at = (x: number, y: number) => view.card(0, 0).at(x, y);
  const parts =
    props.buffalo(at(-86, 10), 1.5) +
    props.cart(viewAt(side + 48, above + 6, 1.5), 0, 0, 'silk') +
    props.panda(at(40, -62), 1.2) +
    props.banner(at(124, 8), 1.1, '鏢', hue.cinnabar, 60);
  const shadow = at(0, 0).flat(oval(14, 8, 140, 22), '#2c1c38', 0.2);
  return {
    svg: `<g transform="scale(${HOUSE})">${finished(look('back', shadow + outlined(parts)))}</g>`,
    width: 2 * side * HOUSE,
    height: (above + FOOT) * HOUSE,
  };
}

/**
 * The four ways in which the ground before a town can lie: a road that turns off to one side, a brook with a bridge, a
 * paved yard and a terrace with steps. All that stands upright keeps behind the hindmost fighters; where they stand, and
 * before them, everything is flat and quiet.
 */
import { soil, times, within } from './ground';
import {
  type Dice,
  darken,
  hue,
  lighten,
  look,
  mix,
  outlined,
  oval,
  type Point,
  polygon,
  rect,
  STAGE,
  screen,
  smooth,
  tenth,
  viewAt,
} from './kit';
import { flowers, reeds } from './nature';
import { briefs, type Season } from './plan/briefs';
import type { GroundName } from './plan/grounds';
import { fence } from './props';
import { river } from './water';

const [MIDDLE, WIDTH, FOOT] = [375, 750, 1664];

type Forecourt = 'road' | 'brook' | 'yard' | 'steps';

/** What suits the way in which a town lies, and what comes instead when the town before has the same. */
const suiting: Record<GroundName, [Forecourt, Forecourt]> = {
  valley: ['road', 'brook'],
  fields: ['road', 'brook'],
  crossroads: ['road', 'yard'],
  banks: ['brook', 'steps'],
  shore: ['brook', 'road'],
  lake: ['brook', 'yard'],
  beach: ['road', 'steps'],
  lane: ['yard', 'steps'],
  square: ['yard', 'road'],
  steps: ['steps', 'yard'],
  gorge: ['steps', 'road'],
};

const chosen: Forecourt[] = [];
for (const { ground } of briefs) {
  const [best, other] = suiting[ground];
  chosen.push(best === chosen.at(-1) ? other : best);
}

/** What blooms in the grass. In snow and sand nothing does. */
const blossoms: Partial<Record<Season, string>> = {
  spring: '#f6c3cc',
  summer: '#fbf6ea',
  coast: '#f4b58c',
  autumn: '#e08a4a',
};

/** The edge of the trodden ground, from the plot of the house down to us: the left one, and the right one mirrored. */
const open: Point[] = [
  [225, 792],
  [75, 870],
  [-60, 970],
  [-70, FOOT],
];
const narrowing: Point[] = [
  [225, 792],
  [116, 850],
  [62, 940],
  [104, 1050],
  [206, 1160],
  [238, 1330],
  [190, FOOT],
];
/** The road leaves to the left, and a meadow lies to the right of it. */
const turning: Point[] = [
  [229, 788],
  [110, 846],
  [60, 930],
  [116, 1030],
  [280, 1130],
  [440, 1310],
  [480, FOOT],
];

const edges: Record<Forecourt, [left: Point[], right: Point[]]> = {
  road: [open, turning],
  brook: [narrowing, narrowing],
  yard: [open, narrowing],
  steps: [narrowing, narrowing],
};

/** The way of two wheels, from the house to where the road leaves the picture. */
function ruts(): string {
  const rut = (aside: number) => {
    const way: Point[] = [
      [MIDDLE + aside * 0.5, 800],
      [MIDDLE - 20 + aside * 0.8, 930],
      [MIDDLE - 90 + aside, 1080],
      [MIDDLE - 230 + aside * 1.3, 1280],
      [MIDDLE - 330 + aside * 1.8, FOOT],
    ];
    return (
      screen.line(smooth(way, false, 1), soil.earthDark, 11, 0.3) +
      screen.line(smooth(way, false, 1), soil.earthDark, 4, 0.3)
    );
  };
  return rut(-44) + rut(44);
}

const puddle = (x: number, y: number, a: number): string =>
  screen.inked(oval(x, y, a, a * 0.27), mix(soil.shallow, soil.earth, 0.25), 5, mix(soil.earthDark, soil.earth, 0.4)) +
  screen.line(
    `M${x - a * 0.5} ${y - a * 0.06}Q${x - a * 0.2} ${y - a * 0.16} ${x + a * 0.2} ${y - a * 0.12}`,
    soil.foam,
    4,
    0.8,
  );

/** Slabs that grow towards us, worn and of many tones. */
function slabs(dice: Dice): string {
  const [top, rows, vanishing] = [760, 13, 420];
  const stone = mix(soil.earth, soil.rock, 0.28);
  const edge = (row: number) => top + (FOOT - top) * (row / rows) ** 1.5;
  const corner = (column: number, y: number): Point => [MIDDLE + (column * 96 * (y - vanishing)) / 560, y];
  let drawing = '';
  for (let row = 0; row < rows; row++)
    for (let column = -8; column < 8; column++) {
      const [back, front, left] = [edge(row), edge(row + 1), column + (row % 2) / 2];
      const slab = polygon([corner(left, back), corner(left + 1, back), corner(left + 1, front), corner(left, front)]);
      const tone = dice() < 0.5 ? darken(stone, 0.07 * dice()) : lighten(stone, 0.3 * dice());
      drawing += screen.inked(slab, tone, 3.5, darken(stone, 0.16));
    }
  return drawing;
}

/** A path of flat stones, sunk into the ground one stride apart. */
function strides(dice: Dice): string {
  return times(11, (i) => {
    const y = 838 + 24 * i + 5.2 * i * i;
    const size = (y - 436) / 400;
    const [x, a] = [MIDDLE + (i % 2 ? 30 : -30) * size + dice.r(-8, 8), dice.r(40, 50) * size];
    const edge = Array.from({ length: 7 }, (_, j): Point => {
      const [angle, reach] = [(j / 7) * 2 * Math.PI, dice.r(0.86, 1.08)];
      return [x + Math.cos(angle) * a * reach, y + Math.sin(angle) * a * 0.3 * reach];
    });
    const stone = mix(soil.earth, soil.rock, 0.4 + 0.2 * dice());
    return (
      screen.flat(
        smooth(
          edge.map(([u, v]) => [u + 2, v + 5 * size]),
          true,
          1,
        ),
        darken(stone, 0.22),
      ) + screen.flat(smooth(edge, true, 1), lighten(stone, 0.2))
    );
  });
}

/** High grass, nearer to us than everything else. */
function grass(x: number, y: number, size: number, dice: Dice): string {
  const blades = Array.from({ length: 9 }, (_, i) => {
    const from = (i - 4) * 6 * size;
    const [lean, high] = [from * 0.8 + dice.r(-6, 6) * size, dice.r(22, 44) * size * (1 - Math.abs(i - 4) * 0.1)];
    return `M${tenth(x + from)} ${tenth(y)}Q${tenth(x + from)} ${tenth(y - high * 0.6)} ${tenth(x + from + lean)} ${tenth(y - high)}`;
  });
  const shade = screen.flat(oval(x, y, 36 * size, 8 * size), soil.grassDark, 0.7);
  const [near, far] = [blades.filter((_, i) => i % 2).join(''), blades.filter((_, i) => i % 2 === 0).join('')];
  return (
    shade + screen.line(far, darken(soil.grassDark, 0.18), 5 * size) + screen.line(near, soil.grassDark, 4.5 * size)
  );
}

/** What leads through the wild: a path of stones, and high grass to both sides of it. */
export function footpath(dice: Dice): string {
  const places = [
    [64, 990],
    [700, 1010],
    [150, 1170],
    [622, 1190],
    [40, 1330],
    [716, 1350],
  ];
  return strides(dice) + places.map(([x, y]) => grass(x, y, (y - 436) / 560, dice)).join('');
}

/** Planks over the brook, as broad as the way. */
function bridge(): string {
  const plank = (i: number) => {
    const [y, side] = [752 + i * 10, 118 + i * 3];
    return screen.inked(
      rect(MIDDLE - side, y, 2 * side, 11, 3),
      i % 2 ? hue.woodLight : lighten(hue.woodLight, 0.2),
      2.6,
    );
  };
  const post = (x: number, y: number) => screen.solid(rect(x - 7, y - 34, 14, 38, 4), hue.cinnabar, { ink: 3 });
  return (
    times(6, plank) + [-1, 1].map((side) => post(MIDDLE + side * 122, 762) + post(MIDDLE + side * 140, 814)).join('')
  );
}

function brook(): string {
  const way: Point[] = [
    [-60, 734, 40],
    [90, 746, 34],
    [230, 766, 30],
    [MIDDLE, 776, 30],
    [520, 766, 30],
    [660, 746, 34],
    [810, 734, 40],
  ];
  const grown = [18, 196, 560, 728]
    .map((x, i) => reeds(viewAt(x, 738 + (i % 3 ? 14 : 0)).card(0, 0), 0.8, i + 1))
    .join('');
  return river(way, { seed: 3, bank: 7 }) + look('back', outlined(bridge() + grown));
}

/** A wall of field stones holds the plot of the house, and steps lead up to it. */
function terrace(dice: Dice): string {
  const [top, foot] = [744, 776];
  const wall = (from: number, to: number) => {
    let drawing = screen.inked(rect(from, top, to - from, foot - top), darken(soil.rock, 0.1), 3.6);
    for (const y of [top, top + 16])
      for (let x = from - dice.r(0, 20); x < to; ) {
        const width = dice.r(26, 46);
        drawing += screen.inked(
          rect(x, y, width, 16, 6),
          mix(soil.rock, soil.rockDark, dice() * 0.35),
          2.6,
          soil.rockDark,
        );
        x += width;
      }
    return (
      within(rect(from, top - 2, to - from, foot - top + 4), drawing) +
      screen.inked(rect(from, top - 9, to - from, 11, 4), lighten(soil.rock, 0.3), 3)
    );
  };
  const step = (i: number) => {
    const [y, side] = [748 + i * 13, 104 + i * 9];
    return (
      screen.inked(rect(MIDDLE - side, y, 2 * side, 9, 2), lighten(soil.rock, 0.4), 2.6) +
      screen.inked(rect(MIDDLE - side, y + 7, 2 * side, 7, 2), darken(soil.rock, 0.14), 2.6)
    );
  };
  return look('back', outlined(wall(-20, 262) + wall(488, 770) + times(4, step)));
}

const rails = (): string =>
  look(
    'back',
    outlined(
      [-30, 590].map((x) => fence(viewAt(x, 768, 1.25, { camera: STAGE }), 0, 0, 152, 0, { height: 34 })).join(''),
    ),
  );

const turned = (drawing: string, isTurned: boolean): string =>
  isTurned ? `<g transform="translate(${WIDTH}) scale(-1 1)">${drawing}</g>` : drawing;

/** What the feet of many travellers have left: pebbles and hollows. */
function pebble(dice: Dice): string {
  const y = 790 + (FOOT - 830) * dice();
  const size = (y - 436) / 400;
  const colour = dice() < 0.6 ? darken(soil.earth, 0.1) : lighten(soil.earth, 0.5);
  return screen.flat(oval(dice.r(10, WIDTH - 10), y, 6 * size, 2.6 * size), colour, 0.8);
}

/**
 * The ground before a town, from the plot of its house down to our feet.
 * @param plot The edges of the plot, down the left side and up the right one.
 */
export function forecourt(town: number, [down, up]: [Point[], Point[]], dice: Dice): string {
  const kind = chosen[town - 1];
  const { season } = briefs[town - 1];
  // Every other road turns off to the other side.
  const isTurned = town % 4 > 1;
  const [left, right] = isTurned ? [...edges[kind]].reverse() : edges[kind];
  const mirrored = right.map(([x, y]): Point => [WIDTH - x, y]).reverse();
  const outline = `${smooth([...down, ...left, ...mirrored, ...up], false, 1)}Z`;
  const bloom = blossoms[season];
  // The trodden ground covers what doesn't grow in the grass.
  const meadow = bloom
    ? times(30, (i) => flowers(screen.at(dice.r(0, WIDTH), dice.r(830, 1500)), dice.r(0.9, 1.3), i, bloom))
    : '';
  const light = `<g filter="url(#soft)" opacity=".8">${screen.flat(oval(MIDDLE, 960, 330, 170), lighten(soil.earth, 0.4))}</g>`;
  const ground =
    screen.inked(outline, soil.earth, 15, mix(soil.grassDark, soil.grass, 0.4)) +
    screen.inked(outline, soil.earth, 5, soil.earthDark) +
    within(outline, kind === 'yard' ? slabs(dice) : light + times(44, () => pebble(dice)));
  const isDry = season === 'desert' || season === 'canyon' || season === 'snow';
  const more = {
    road: () => turned(ruts() + (isDry ? '' : puddle(468, 986, 62)), isTurned),
    yard: rails,
    brook,
    steps: () => terrace(dice) + within(outline, strides(dice)),
  };
  // Along the edges, where nobody stands and the eye comes to rest.
  const edge = [...left.slice(2, 6), ...mirrored.slice(1, 5)].filter(([x]) => x > 20 && x < WIDTH - 20);
  const growth = edge
    .map(([x, y]) => grass(x + (x < MIDDLE ? -1 : 1) * dice.r(6, 40), y + dice.r(-20, 30), (y - 436) / 560, dice))
    .join('');
  return meadow + ground + more[kind]() + growth;
}

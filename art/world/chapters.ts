/** The four parts of the road: a picture for the list of chapters, and a map of ten towns each. */
import type { Drawing } from '../pipeline/source';
import { plateau } from './cliffs';
import { meadow, soil, times, useSoil } from './ground';
import { horizon, mist } from './horizon';
import { house, type Trade } from './houses';
import {
  type Dice,
  darken,
  finished,
  freshId,
  hue,
  lighten,
  mix,
  outlined,
  type Point,
  polygon,
  rect,
  rng,
  screen,
  smooth,
  viewAt,
} from './kit';
import { landmarks } from './landmarks';
import type { Horizon, Light, Season, Tree } from './plan/briefs';
import { curve } from './plan/geometry';
import { CHAPTER_MAP, chapterRoad } from './plan/road';
import { lights, soils } from './seasons';
import { trees } from './trees';
import { river } from './water';
import { road } from './ways';

/**
 * One chapter's settings for both drawings. The wide picture reads light, horizon and houses, the
 * map reads water and heights, and both read soil and woods.
 */
interface Look {
  soil: Season;
  light: Light;
  horizon: Horizon;
  woods: Tree[];
  /**
   * Each x and y is a place in the 1000 by 800 scene of the wide picture, not on the map.
   */
  houses: [Trade, x: number, y: number][];
  /** On the chapter's map: its river, or the bay of a sea, and how far its heights lie from the upper left corner. */
  water: Point[];
  heights: [x: number, y: number][];
}

/**
 * The order of the keys matters: a chapter's index sets its random seeds and, times ten, its first
 * landmark. `satisfies` checks every entry against Look yet keeps the exact keys, from which
 * ChapterName is derived.
 */
const looks = {
  spring: {
    soil: 'spring',
    light: 'clear',
    horizon: 'peaks',
    woods: ['plum', 'willow', 'plum', 'broad'],
    houses: [
      ['teaHouse', 210, 640],
      ['inn', 520, 612],
      ['waterMill', 800, 650],
    ],
    water: [
      [250, -20, 20],
      [236, 130, 24],
      [190, 300, 28],
      [330, 510, 32],
      [480, 560, 34],
      [690, 560, 40],
      [760, 560, 44],
    ],
    heights: [[20, 90]],
  },
  summer: {
    soil: 'coast',
    light: 'sea',
    horizon: 'sea',
    woods: ['palm', 'broad', 'palm'],
    houses: [
      ['dock', 230, 640],
      ['rougeShop', 540, 612],
      ['watchTower', 810, 650],
    ],
    water: [
      [150, -160, 420],
      [140, 40, 400],
      [70, 190, 300],
      [-40, 300, 200],
      [-120, 340, 120],
    ],
    heights: [[392, 46]],
  },
  autumn: {
    soil: 'autumn',
    light: 'copper',
    horizon: 'mesas',
    woods: ['maple', 'ginkgo', 'maple'],
    houses: [
      ['bank', 210, 640],
      ['pagoda', 515, 640],
      ['escortOffice', 810, 650],
    ],
    water: [
      [-40, 706, 16],
      [90, 712, 18],
      [260, 698, 20],
      [430, 716, 22],
      [600, 732, 26],
      [760, 760, 30],
    ],
    heights: [
      [20, 90],
      [250, 60],
    ],
  },
  winter: {
    soil: 'snow',
    light: 'pink',
    horizon: 'snow',
    woods: ['snowFir', 'snowPine', 'snowFir'],
    houses: [
      ['bathhouse', 210, 640],
      ['temple', 520, 620],
      ['lanternShop', 800, 650],
    ],
    water: [
      [420, -20, 18],
      [424, 110, 24],
      [350, 214, 28],
      [190, 262, 34],
      [60, 250, 38],
      [-60, 280, 42],
    ],
    heights: [
      [20, 60],
      [200, 70],
    ],
  },
} satisfies Record<string, Look>;

export type ChapterName = keyof typeof looks;
export const chapterNames = Object.keys(looks) as ChapterName[];

/** A wide view of the country, for the list of chapters. */
export function chapterPicture(name: ChapterName): Drawing {
  const look: Look = looks[name];
  // At 0.64 the 1000 units of the scene's width fill 640, and the height of 320 shows 500 units of
  // it. Moved up by 262, the frame holds the strip from y 262 to 762.
  const [width, height, scale] = [640, 320, 0.64];
  useSoil(soils[look.soil]);
  // A fixed seed for each chapter gives the same picture on every run. Any added or removed roll
  // before or inside the loop shifts all the trees after it.
  const dice = rng(chapterNames.indexOf(name) + 5);
  // A house sorts 40 lower than its own y, so it is painted over things whose foot is slightly
  // nearer than that point.
  const standing = look.houses.map(([trade, x, y]) => ({
    y: y + 40,
    s: house(trade, viewAt(x, y, 0.9), { onMap: true }).body,
  }));
  for (let i = 0; i < 26; i++) {
    const [x, y] = [dice.r(-10, 1010), dice.r(470, 730)];
    // Keeps trees off the houses. The tea house at 210, 640 clears x from 40 to 380 and y from 550
    // to 730; a tree that falls there is dropped, not moved, so fewer than 26 may stand.
    const crowded = look.houses.some(([, u, v]) => Math.abs(u - x) < 170 && y > v - 90 && y < v + 90);
    if (!crowded)
      standing.push({ y, s: trees[dice.pick(look.woods)](viewAt(x, y).card(0, 0), dice.r(0.8, 1), 1 + (i % 3)) });
  }
  // SVG paints in the order of the text, so the farthest, with the smallest y, must come first.
  standing.sort((one, other) => one.y - other.y);
  // Both ends lie outside the scene's width of 0 to 1000, so the road runs out of the frame.
  const street = [
    [-40, 716],
    [240, 738],
    [520, 708],
    [780, 744],
    [1040, 730],
  ];
  const scene =
    meadow(1000, 800, 3) +
    horizon(look.horizon, lights[look.light]) +
    road(street, 42) +
    standing.map(({ s: drawing }) => drawing).join('');
  useSoil();
  // Ids are shared by a whole page, so a fixed one would let one picture be clipped by the frame
  // of another.
  const frame = freshId('fr');
  // The inset of 3 is half the ink stroke of 6, which therefore ends exactly at the picture's
  // edge. The gold line, 3 wide at inset 8, begins at 6.5, just inside the ink.
  const outline = rect(3, 3, width - 6, height - 6, 26);
  return {
    svg:
      `<clipPath id="${frame}"><path d="${outline}"/></clipPath><g clip-path="url(#${frame})"><g transform="scale(${scale}) translate(0 -262)">${finished(scene)}</g></g>` +
      `<path d="${outline}" fill="none" stroke="${hue.ink}" stroke-width="6"/><path d="${rect(8, 8, width - 16, height - 16, 21)}" fill="none" stroke="${hue.gold}" stroke-width="3"/>`,
    width,
    height,
  };
}

interface Picture {
  /** The height of its foot: what is nearer hides what is behind. */
  y: number;
  svg: string;
}

/**
 * The content must be drawn around 0, 0 with its foot there: it is scaled first and then moved, so
 * the foot lands on x, y whatever the scale.
 */
const picture = (x: number, y: number, scale: number, content: string): Picture => ({
  y,
  svg: `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`,
});

/** Patches of land in the colours of the season. */
function land(colours: string[], dice: Dice): string {
  const patch = () => {
    const [x, y, a, b] = [dice.r(40, 650), dice.r(60, 920), dice.r(60, 150), dice.r(40, 90)];
    const colour = dice.pick(colours);
    // Eleven steps of 0.571 make 6.28, one full turn, so the ring closes evenly. Changing the
    // number of points means changing the step too.
    const points = Array.from({ length: 11 }, (_, i) => [
      x + Math.cos(i * 0.571) * a * dice.r(0.8, 1.15),
      y + Math.sin(i * 0.571) * b * dice.r(0.8, 1.15),
    ]);
    return screen.flat(smooth(points, true, 1), colour, 0.55);
  };
  return times(26, patch);
}

/**
 * The corners are offsets from the given place: at 20, 90 the outline spans x 20 to 190 and y 90
 * to 206.
 */
function height([x, y]: Point, seed: number): string {
  const outline = [
    [0, 50],
    [90, 0],
    [170, 30],
    [156, 100],
    [60, 116],
  ];
  return plateau(
    outline.map(([u, v]) => [x + u, y + v]),
    30,
    { seed },
  );
}

/** The landmark of each town beside its place on the road. */
const landmarksFrom = (first: number): Picture[] =>
  landmarks.slice(first, first + chapterRoad.length).map((draw, i) => {
    const [x, y] = chapterRoad[i];
    // Even towns get their landmark 26 to the left of the road point, odd ones 26 to the right,
    // and none is centred nearer than 80 to a side edge.
    const place = Math.max(80, Math.min(CHAPTER_MAP.width - 80, x + (i % 2 ? 26 : -26)));
    return picture(place, y - 44, 0.5, outlined(draw(viewAt(0, 0))));
  });

/** Trees where neither the road, a landmark nor water is. */
function woodland({ water, woods }: Look, dice: Dice): Picture[] {
  const stream = curve(water, false, 20);
  // Sixty places are tried; a crowded one yields an empty list, which `flat` removes.
  return Array.from({ length: 60 }, (_, i) => {
    const [x, y] = [dice.r(20, CHAPTER_MAP.width - 20), dice.r(90, CHAPTER_MAP.height - 20)];
    // The cleared zone reaches 130 above a town but only 34 below, as the landmark rises from a
    // foot 44 above the road point. Water 20 wide keeps trees 26 from its middle line.
    const crowded =
      chapterRoad.some(([u, v]) => Math.abs(u - x) < 96 && y > v - 130 && y < v + 34) ||
      stream.some(([u, v, width]) => Math.hypot(u - x, v - y) < width / 2 + 16);
    return crowded ? [] : [picture(x, y, 0.44, trees[dice.pick(woods)](viewAt(0, 0).card(0, 0), 1, 1 + (i % 3)))];
  }).flat();
}

/** A sheet of old paper, darker towards its edges. */
function onPaper(content: string): Drawing {
  const { width, height } = CHAPTER_MAP;
  const clip = freshId('cm');
  const edge = polygon([
    [0, 0],
    [width, 0],
    [width, height],
    [0, height],
  ]);
  // The stroke is centred on the sheet's edge and its outer half is clipped away. Widths 60 and 28
  // thus show 30 and 14 inside, and the outermost 14 get both stains.
  const stain = (wide: number, opacity: string) =>
    `<path d="${edge}" fill="none" stroke="${darken(hue.paper, 0.4)}" stroke-width="${wide}" opacity="${opacity}"/>`;
  const svg =
    `<clipPath id="${clip}"><path d="${rect(0, 0, width, height, 20)}"/></clipPath>` +
    `<g clip-path="url(#${clip})">${finished(content)}${stain(60, '.08')}${stain(28, '.1')}</g>`;
  return { svg, width, height };
}

/** The country of a chapter on old paper. */
export function chapterMap(name: ChapterName): Drawing {
  const look: Look = looks[name];
  // Autumn, at index 2, starts at 20 and takes the landmarks from there on. The seeds below derive
  // from it as well.
  const first = chapterNames.indexOf(name) * 10;
  // The season's colours override the defaults, which remain for any colour the season leaves out.
  const season = { ...soil, ...soils[look.soil] };
  const dice = rng(first + 3);
  const faded = (colour: string, share: number) => mix(colour, hue.paper, share);
  const greens = [season.grass, season.grassLight, season.grassDark].map((colour) => faded(colour, 0.3));
  const way = smooth(curve(chapterRoad as Point[], false, 20));
  useSoil({ grass: faded(season.grass, 0.35), rock: faded(season.rock, 0.3), shore: faded(season.shore, 0.3) });
  // Later pieces cover earlier ones: the mist lies over river and heights but under the road. The
  // road is one path drawn twice, 17 wide and then 11, leaving a dark rim of 3 on each side.
  const ground =
    screen.flat(rect(0, 0, CHAPTER_MAP.width, CHAPTER_MAP.height, 20), lighten(hue.paper, 0.2)) +
    land(greens, dice) +
    river(look.water, { seed: first + 2, bank: 5 }) +
    look.heights.map((place, i) => height(place, 4 + i)).join('') +
    chapterRoad.map(([x, y]) => mist(x, y, 74, 46, lighten(hue.paper, 0.4), 0.5)).join('') +
    screen.line(way, faded(season.earthDark, 0.1), 17) +
    screen.line(way, lighten(season.earth, 0.35), 11);
  // Landmarks and trees are sorted together by foot so that they overlap correctly. The woodland
  // goes on with the dice that `land` has already rolled, so a change to the patches moves the
  // trees.
  const standing = [...landmarksFrom(first), ...woodland(look, dice)].sort((one, other) => one.y - other.y);
  // Must wait until the landmarks and trees are drawn, not just the ground, since the faded soil
  // is meant for the whole map.
  useSoil();
  return onPaper(ground + standing.map(({ svg }) => svg).join(''));
}

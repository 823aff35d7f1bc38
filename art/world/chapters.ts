/** The four parts of the road: a picture for the list of chapters, and a map of ten towns each. */
import type { Drawing } from '../pipeline/source';
import { plateau } from './cliffs';
import { meadow, soil, useSoil } from './ground';
import { horizon, mist } from './horizon';
import { house, type Trade } from './houses';
import {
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

interface Look {
  soil: Season;
  light: Light;
  horizon: Horizon;
  woods: Tree[];
  houses: [Trade, x: number, y: number][];
  /** On the chapter's map: its river, or the bay of a sea, and how far its heights lie from the upper left corner. */
  water: Point[];
  heights: [x: number, y: number][];
}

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
  const [width, height, scale] = [640, 320, 0.64];
  useSoil(soils[look.soil]);
  const dice = rng(chapterNames.indexOf(name) + 5);
  const standing = look.houses.map(([trade, x, y]) => ({
    y: y + 40,
    s: house(trade, viewAt(x, y, 0.9), { onMap: true }).body,
  }));
  for (let i = 0; i < 26; i++) {
    const [x, y] = [dice.r(-10, 1010), dice.r(470, 730)];
    const crowded = look.houses.some(([, u, v]) => Math.abs(u - x) < 170 && y > v - 90 && y < v + 90);
    if (!crowded)
      standing.push({ y, s: trees[dice.pick(look.woods)](viewAt(x, y).card(0, 0), dice.r(0.8, 1), 1 + (i % 3)) });
  }
  standing.sort((one, other) => one.y - other.y);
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
  const frame = freshId('fr');
  const outline = rect(3, 3, width - 6, height - 6, 26);
  return {
    svg:
      `<clipPath id="${frame}"><path d="${outline}"/></clipPath><g clip-path="url(#${frame})"><g transform="scale(${scale}) translate(0 -262)">${finished(scene)}</g></g>` +
      `<path d="${outline}" fill="none" stroke="${hue.ink}" stroke-width="6"/><path d="${rect(8, 8, width - 16, height - 16, 21)}" fill="none" stroke="${hue.gold}" stroke-width="3"/>`,
    width,
    height,
  };
}

/** The country of a chapter on old paper: the landmark of each town beside its place on the road. */
export function chapterMap(name: ChapterName): Drawing {
  const { width, height } = CHAPTER_MAP;
  const look: Look = looks[name];
  const first = chapterNames.indexOf(name) * 10;
  const land = { ...soil, ...soils[look.soil] };
  const dice = rng(first + 3);
  const paper = hue.paper;
  const faded = (colour: string, share = 0.5) => mix(colour, paper, share);
  const patch = (x: number, y: number, a: number, b: number, colour: string, opacity: number) => {
    const points = Array.from({ length: 11 }, (_, i) => [
      x + Math.cos(i * 0.571) * a * dice.r(0.8, 1.15),
      y + Math.sin(i * 0.571) * b * dice.r(0.8, 1.15),
    ]);
    return screen.flat(smooth(points, true, 1), colour, opacity);
  };
  useSoil({ grass: faded(land.grass, 0.35), rock: faded(land.rock, 0.3), shore: faded(land.shore, 0.3) });
  let drawing = screen.flat(rect(0, 0, width, height, 20), lighten(paper, 0.2));
  for (let i = 0; i < 26; i++)
    drawing += patch(
      dice.r(40, 650),
      dice.r(60, 920),
      dice.r(60, 150),
      dice.r(40, 90),
      faded(dice.pick([land.grass, land.grassLight, land.grassDark]), 0.3),
      0.55,
    );
  drawing += river(look.water, { seed: first + 2, bank: 5 });
  for (const [i, [x, y]] of look.heights.entries()) {
    const outline = [
      [0, 50],
      [90, 0],
      [170, 30],
      [156, 100],
      [60, 116],
    ];
    drawing += plateau(
      outline.map(([u, v]) => [x + u, y + v]),
      30,
      { seed: 4 + i },
    );
  }
  for (const [x, y] of chapterRoad) drawing += mist(x, y, 74, 46, lighten(paper, 0.4), 0.5);
  const path = smooth(curve(chapterRoad as Point[], false, 20));
  drawing += screen.line(path, faded(land.earthDark, 0.1), 17) + screen.line(path, lighten(land.earth, 0.35), 11);
  const picture = (x: number, y: number, scale: number, content: string) =>
    `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;
  const standing: { y: number; s: string }[] = [];
  chapterRoad.forEach(([x, y], i) => {
    const side = i % 2 ? 1 : -1;
    const [u, v] = [Math.max(80, Math.min(width - 80, x + side * 26)), y - 44];
    standing.push({ y: v, s: picture(u, v, 0.5, outlined(landmarks[first + i](viewAt(0, 0)))) });
  });
  for (let i = 0; i < 60; i++) {
    const [x, y] = [dice.r(20, width - 20), dice.r(90, height - 20)];
    const crowded =
      chapterRoad.some(([u, v]) => Math.abs(u - x) < 96 && y > v - 130 && y < v + 34) ||
      curve(look.water, false, 20).some((p) => Math.hypot(p[0] - x, p[1] - y) < p[2] / 2 + 16);
    if (!crowded)
      standing.push({
        y,
        s: picture(x, y, 0.44, trees[dice.pick(look.woods)](viewAt(0, 0).card(0, 0), 1, 1 + (i % 3))),
      });
  }
  drawing += standing
    .sort((one, other) => one.y - other.y)
    .map((each) => each.s)
    .join('');
  useSoil();
  const clip = freshId('cm');
  const sheet = rect(0, 0, width, height, 20);
  const edge = polygon([
    [0, 0],
    [width, 0],
    [width, height],
    [0, height],
  ]);
  return {
    svg:
      `<clipPath id="${clip}"><path d="${sheet}"/></clipPath><g clip-path="url(#${clip})">${finished(drawing)}<path d="${edge}" fill="none" stroke="${darken(paper, 0.4)}" stroke-width="60" opacity=".08"/>` +
      `<path d="${edge}" fill="none" stroke="${darken(paper, 0.4)}" stroke-width="28" opacity=".1"/></g>`,
    width,
    height,
  };
}

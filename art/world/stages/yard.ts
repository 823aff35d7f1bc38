/** The yard of a monastery. Duels are held there too, between two drums, and the year goes on. */
import { board, door, lattice } from '../fittings';
import { cloud, times } from '../ground';
import { type Dice, hue, look, mix, outlined, oval, polygon, rect, rng, STAGE, screen, viewAt } from '../kit';
import { pine } from '../nature';
import { box, platform, storey } from '../parts';
import type { Tree } from '../plan/briefs';
import { censer, drum, lion, steam } from '../props';
import { roof, skirt } from '../roof';
import { trees } from '../trees';
import { card, fade, HEIGHT, peaks, WIDTH } from './scenery';

/** What the seasons change in the yard. */
export interface YardSeason {
  sky: [above: string, below: string];
  peaks: string;
  /** Two colours of the slabs, and that of the joints. */
  stones: [string, string, string];
  /** Grows to both sides of the gate. */
  tree: Tree;
  pines: string;
  /** What has fallen from the trees. */
  fallen: string;
}

const [RED, TILES] = ['#c4523c', '#d69a35'];

/** The wall round the yard, from one x to another. */
function wall(from: number, to: number): string {
  const view = viewAt((from + to) / 2, 338, 1, { camera: STAGE });
  const width = to - from;
  return (
    box(view, -width / 2, width / 2, -6, 6, 0, 62, RED) +
    view.front(0, -6, 0).inked(rect(-width / 2, -14, width, 14), '#d9cfbd', 3) +
    roof(view, {
      size: [width + 10, 34, 22],
      z: 60,
      kind: 'gable',
      colour: TILES,
      tileWidth: 22,
      ridgeWidth: 7,
      ornaments: false,
    })
  );
}

function temple(): string {
  const view = viewAt(375, 336, 1, { camera: STAGE });
  const z0 = 26;
  const walls = { post: '#8f2a26', colour: RED, bays: 5, beam: hue.jade };
  const roofs = { colour: TILES, ridge: '#9a5f22' };
  const first = storey(view, { size: [300, 120, 92], z: z0, postWidth: 13, ...walls });
  const ground =
    platform(view, { size: [350, 150, z0], colour: '#e3dac9', stepWidth: 100, steps: 3 }) +
    first.walls +
    first.posts() +
    door(first.front, 52, 64, { open: true, colour: '#8f2a26' }) +
    [-118, -59, 59, 118].map((u) => lattice(first.front.at(u, -14), 38, 46)).join('');
  const lower = skirt(view, { size: [376, 190, 80], z: z0 + 86, upper: [240, 100], ...roofs });
  const second = storey(view, { size: [236, 96, 34], z: lower.z - 3, ...walls });
  return (
    ground +
    lower.tiles +
    second.walls +
    second.posts() +
    roof(view, { size: [304, 160, 70], z: lower.z + 28, ...roofs }) +
    board(view.front(0, -100, lower.z - 6), 60, 34, '禪', { colour: hue.indigo, size: 30 })
  );
}

/** Slabs that grow towards us, with two circles in their middle. */
function paving([light, dark, joints]: YardSeason['stones'], dice: Dice): string {
  const [top, rows, middle, vanishing] = [346, 9, 375, 60];
  const edge = (row: number) => top + (HEIGHT - top) * (row / rows) ** 1.7;
  let drawing = screen.flat(rect(0, top, WIDTH, HEIGHT - top), light);
  for (let row = 0; row < rows; row++)
    for (let column = -9; column < 9; column++) {
      const corner = (u: number, y: number) => [
        middle + (((column + u + (row % 2) * 0.5) * 104 * (y - vanishing)) / (HEIGHT - vanishing)) * 1.15,
        y,
      ];
      const [back, front] = [edge(row), edge(row + 1)];
      const slab = polygon([corner(0, back), corner(1, back), corner(1, front), corner(0, front)]);
      drawing += screen.inked(slab, mix(light, dark, dice()), 3, joints);
    }
  const circles =
    screen.line(oval(375, 650, 290, 118), '#cdbf9e', 12) + screen.line(oval(375, 650, 250, 100), '#cdbf9e', 5);
  return `${drawing}<g opacity=".5">${circles}</g>${screen.flat(rect(0, 346, WIDTH, 16), '#8a7a5c', 0.22)}`;
}

/** Trees to both sides of the gate. */
function grown(tree: Tree): string {
  const places = [
    [92, 402, 1, 3],
    [40, 424, 1.15, 8],
    [84, 452, 1.1, 5],
    [668, 398, 0.95, 6],
    [716, 420, 1.2, 2],
    [670, 450, 1.05, 9],
  ];
  const drawing = places.map(([x, y, scale, seed]) => trees[tree](card(x, y), scale, seed)).join('');
  // Only blossom is pale enough beside fighters.
  return tree === 'plum' ? drawing : look('back', drawing);
}

function fallen(colour: string, dice: Dice): string {
  const y = dice.r(440, HEIGHT - 20);
  const scale = 0.6 + (y - 400) / 600;
  return screen.flat(oval(dice.r(10, 740), y, 5 * scale, 2.8 * scale), colour, 0.8);
}

const drums = (): string => drum(card(226, 392), 1.25) + drum(card(524, 392), 1.25);
const lions = (): string => lion(card(232, 384), 1.15) + lion(card(518, 384), 1.15, -1);

export function yard(season: YardSeason, isArena: boolean): string {
  const dice = rng(5);
  const behind =
    fade(...season.sky, 0, 380) +
    peaks(
      [
        [90, 260, 190, season.peaks, 3],
        [300, 220, 150, season.peaks, 5],
        [560, 260, 180, season.peaks, 7],
        [700, 200, 150, season.peaks, 9],
      ],
      300,
    ) +
    cloud(130, 90, 0.9, { opacity: 0.8 }) +
    cloud(620, 66, 0.8, { opacity: 0.8, mirrored: true });
  const pines =
    pine(card(92, 316), 1.35, 3, season.pines) +
    pine(card(668, 318), 1.3, 6, season.pines) +
    pine(card(610, 300), 1, 9, season.pines);
  const buildings = look('back', outlined(pines + wall(-40, 196) + wall(554, 790) + temple()));
  const guards = isArena ? drums() : lions();
  return (
    behind +
    buildings +
    paving(season.stones, dice) +
    look('back', outlined(censer(card(375, 398), 1.25) + guards)) +
    steam(card(375, 300), 1.1, '#fffaf0', 0.8) +
    grown(season.tree) +
    times(22, () => fallen(season.fallen, dice))
  );
}

const spring: YardSeason = {
  sky: ['#cfe0d8', '#f2ead2'],
  peaks: '#b4cabc',
  stones: ['#e0d5ba', '#e8dec6', '#d3c6a8'],
  tree: 'plum',
  pines: '#3f7358',
  fallen: '#efb6c0',
};
const summer: YardSeason = {
  sky: ['#8fc9dc', '#e4f0d6'],
  peaks: '#9cc3ae',
  stones: ['#d9dcb4', '#e3e6c4', '#c3c99c'],
  tree: 'camphor',
  pines: '#3f7a4a',
  fallen: '#a9c27c',
};
const autumn: YardSeason = {
  sky: ['#b98aa0', '#fbd09a'],
  peaks: '#c79a94',
  stones: ['#e6c79c', '#eed3ac', '#cfab80'],
  tree: 'maple',
  pines: '#7d7a4c',
  fallen: '#d8663a',
};
const winter: YardSeason = {
  sky: ['#8fa6c6', '#e9eef0'],
  peaks: '#c9d6e0',
  stones: ['#dfe7ea', '#eef3f3', '#c6d2d9'],
  tree: 'snowFir',
  pines: '#5a8478',
  fallen: '#ffffff',
};
export const yardSeasons = { spring, summer, autumn, winter };

/** A gate in the snow, high in the mountains. */
import { board, lattice } from '../fittings';
import { times, wash } from '../ground';
import { type Dice, darken, hue, look, outlined, oval, rect, rng, STAGE, screen, tenth, viewAt } from '../kit';
import { box, storey } from '../parts';
import { banner } from '../props';
import { roof } from '../roof';
import { card, fade, HEIGHT, hill, patches, peaks, pool, WIDTH } from './scenery';

const SNOW = '#fbfaf2';

const snowcap = ([x, y, half]: number[]): string =>
  screen.flat(
    `M${x - half} ${y + half * 0.8}Q${x - half * 0.5} ${y - half * 0.1} ${x} ${y - half * 0.12}` +
      `Q${x + half * 0.55} ${y} ${x + half} ${y + half * 0.9}` +
      `Q${x + half * 0.6} ${y + half * 0.6} ${x + half * 0.35} ${y + half * 0.95}` +
      `Q${x} ${y + half * 0.5} ${x - half * 0.3} ${y + half * 0.95}` +
      `Q${x - half * 0.6} ${y + half * 0.6} ${x - half} ${y + half * 0.8}Z`,
    SNOW,
    0.9,
  );

/** A wall with battlements, from one x to another. */
function wall(dice: Dice, from: number, to: number, height: number): string {
  const stone = '#a9a8a4';
  const view = viewAt((from + to) / 2, 344, 1, { camera: STAGE });
  const half = (to - from) / 2;
  const pen = view.front(0, -16, 0);
  let drawing = box(view, -half, half, -16, 16, 0, height, stone, { top: '#f4f6f2' });
  for (let v = 14; v < height - 6; v += 17)
    for (let u = -half + (v % 2 ? 10 : 30); u < half - 24; u += 58)
      if (dice() < 0.5) drawing += pen.flat(rect(u, -v - 8, 25, 9, 3), darken(stone, 0.14));
  for (let u = -half; u < half - 8; u += 36)
    drawing += box(view, u, u + 20, -16, -8, height, height + 15, stone, { top: SNOW });
  return drawing;
}

/** The gate with the guardroom above it. */
function gate(): string {
  const view = viewAt(375, 344, 1, { camera: STAGE });
  const front = view.front(0, -17, 0);
  const room = storey(view, {
    size: [176, 26, 54],
    z: 108,
    bays: 4,
    beam: hue.indigo,
    post: '#8f2a26',
    colour: '#e6d9c0',
    eaveShade: 14,
  });
  return (
    front.inked('M-40 0L-40 -44Q-40 -82 0 -82Q40 -82 40 -44L40 0Z', '#7c7b7c', 3.6) +
    front.inked('M-30 0L-30 -42Q-30 -71 0 -71Q30 -71 30 -42L30 0Z', '#6f4a3c', 3) +
    front.line('M0 0L0 -71M-30 -24L30 -24M-30 -48L30 -48', '#4d342c', 3) +
    room.walls +
    room.posts() +
    [-66, -22, 22, 66].map((u) => lattice(room.front.at(u, -10), 24, 26, { columns: 2, rows: 2 })).join('') +
    roof(view, { size: [248, 96, 66], z: 158, colour: '#e3eaee', ridge: '#6f7f8c' }) +
    board(view.front(0, -20, 98), 74, 26, '雪關', { colour: hue.indigo, size: 23 }) +
    [225, 525].map((x) => banner(card(x, 300), 0.95, '關', hue.cinnabar, 60)).join('')
  );
}

/** A drift of snow; they grow towards us. */
function drift(i: number, dice: Dice): string {
  const [x, y, half] = [dice.r(60, 560), 430 + i * 66, 70 + i * 16];
  const path = `M${tenth(x - half)} ${y}Q${tenth(x)} ${y - 14 - i} ${tenth(x + half)} ${y + 3}`;
  return screen.line(path, '#cbdae2', 5 + i * 0.6, 0.75);
}

/** A fir under snow. */
function fir(x: number, y: number, scale: number): string {
  const pen = card(x, y).at(0, 0, scale);
  const tier = ([foot, a, height]: number[]) => {
    const at = (u: number, v: number) => `${a * u} ${foot - height * v}`;
    const needles =
      `M${-a} ${foot}Q${at(-0.5, 0.4)} 0 ${foot - height}Q${at(0.5, 0.4)} ${a} ${foot}` +
      `Q${a * 0.66} ${foot + 7} ${a * 0.33} ${foot + 1}Q0 ${foot + 9} ${-a * 0.33} ${foot + 1}Q${-a * 0.66} ${foot + 7} ${-a} ${foot}Z`;
    const snow =
      `M${-a * 0.72} ${foot - 8}Q${at(-0.4, 0.42)} 0 ${foot - height}Q${at(0.34, 0.5)} ${at(0.5, 0.34)}` +
      `Q${at(0.3, 0.3)} ${at(0.14, 0.42)}Q${at(-0.05, 0.16)} ${at(-0.22, 0.3)}Q${-a * 0.4} ${foot - 2} ${-a * 0.72} ${foot - 8}Z`;
    return pen.solid(needles, '#5a8478', { ink: 3, depth: [7, 4] }) + pen.flat(snow, SNOW);
  };
  const tiers = [
    [-14, 33, 44],
    [-42, 26, 40],
    [-68, 19, 38],
  ];
  return (
    pen.flat(oval(8, 2, 30, 8), '#7d93a8', 0.3) + pen.cord('M0 0L0 -20', '#7c4f3a', 7, 3) + tiers.map(tier).join('')
  );
}

const flake = (dice: Dice): string =>
  screen.flat(oval(dice.r(0, WIDTH), dice.r(0, HEIGHT), dice.r(2, 5.5)), '#ffffff', dice.r(0.55, 0.95));

export function pass(): string {
  const dice = rng(14);
  const caps = [
    [112, 66, 54],
    [640, 46, 60],
    [372, 146, 36],
  ];
  return (
    fade('#b9cfdc', '#eef1ec', 0, 420) +
    peaks(
      [
        [130, 330, 250, '#a9c0cf', 2],
        [375, 260, 170, '#c3d4dc', 4],
        [620, 360, 270, '#a4bccc', 6],
      ],
      310,
      2.4,
    ) +
    caps.map(snowcap).join('') +
    wash(375, 310, 460, 26, 0.9, '#f2f4ef') +
    look('back', outlined(wall(dice, -30, 262, 78) + wall(dice, 488, 780, 78) + wall(dice, 254, 496, 108) + gate())) +
    hill(352, 7, 1.2, 2, '#d6e2e7') +
    hill(378, 9, 0.9, 7, '#e2eaec') +
    patches(dice, '#f6f8f3', '#d9e4e9') +
    pool(375, 660, 320, 130, '#fbfbf4', 0.7) +
    times(7, (i) => drift(i, dice)) +
    look('back', fir(168, 366, 1) + fir(216, 378, 0.8) + fir(560, 372, 0.95)) +
    fir(40, 420, 1.9) +
    fir(116, 436, 1.35) +
    fir(716, 424, 1.85) +
    fir(640, 432, 1.2) +
    times(70, () => flake(dice))
  );
}

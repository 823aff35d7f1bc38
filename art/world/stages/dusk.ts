/** A landing stage in the evening sun. */
import { lantern } from '../fittings';
import { times } from '../ground';
import { type Dice, hue, look, mix, outlined, oval, rect, rng, screen, tenth, viewAt } from '../kit';
import { barrel, boat, crate } from '../props';
import { card, fade, HEIGHT, peaks, pool, WIDTH } from './scenery';

/**
 * The glow reaches 90 by 80 around a disc of 62. The disc is painted again on top, so it keeps a
 * clear rim instead of melting into the light.
 */
const sun = (): string =>
  screen.flat(oval(500, 236, 62), '#ffe1a0') +
  pool(500, 236, 90, 80, '#ffd08a', 0.5) +
  screen.flat(oval(500, 236, 62), '#ffe7b0');

/**
 * Takes the middle, the base line and half the width. The heights are fixed, so a shorter cloud
 * looks plumper. The one at 140 with a half width of 150 runs from -10 to 290 and leaves the
 * picture on the left.
 */
const streak = ([x, y, half]: number[]): string =>
  screen.flat(
    `M${x - half} ${y}Q${x - half * 0.5} ${y - 15} ${x} ${y - 10}Q${x + half * 0.6} ${y - 17} ${x + half} ${y}Q${x} ${y + 9} ${x - half} ${y}Z`,
    '#f6bd8d',
    0.55,
  );

/** A wave; those below the sun shine. */
function wave(dice: Dice): string {
  const [y, x] = [dice.r(296, 412), dice.r(0, WIDTH)];
  // Grows towards the viewer, from about 0.29 at 296 to 1.58 at 412, and sets both the length and
  // the thickness of the wave.
  const scale = (y - 270) / 90;
  // 500 is the x of the sun. The bright path widens from about 79 to each side far out to 117
  // close by.
  const inSun = Math.abs(x - 500) < 70 + scale * 30;
  // The dice are thrown for a colour only outside the bright path. Moving that path therefore
  // changes all later throws, the planks included.
  return screen.line(
    `M${tenth(x - 26 * scale)} ${tenth(y)}L${tenth(x + 26 * scale)} ${tenth(y)}`,
    inSun ? '#ffe0a0' : dice.pick(['#f3b78c', '#8f7a9c', '#c48d92']),
    2 + 2.4 * scale,
    0.75,
  );
}

/**
 * The lamps have places of their own in the scene and are not tied to the boats; move a boat and
 * its lamp must be moved by hand. They stay outside `look`, so the evening tint given to the boats
 * does not touch them.
 */
function boats(): string {
  const lamps = [
    [186, 326, 0.3],
    [612, 340, 0.36],
  ];
  return (
    look(
      'dusk',
      outlined(boat(viewAt(210, 338, 0.8), 0, 0, {}) + boat(viewAt(640, 356, 0.95), 0, 0, { sail: false })),
    ) +
    lamps
      .map(([x, y, scale]) => screen.flat(oval(x, y + 10, 30), '#ffc66a', 0.28) + lantern(card(x, y), scale, '#f08a3c'))
      .join('')
  );
}

/** Planks that grow towards us, each of two boards with their nails. */
function planks(dice: Dice): string {
  const gap = '#7c5b58';
  let drawing = screen.flat(rect(0, 400, WIDTH, 500), '#5c4650');
  // The step uses the old `i` and so equals the height of the plank just drawn: 404, 428, 460.5,
  // 501.5. If the two formulas differed, planks would gape or overlap.
  for (let y = 404, i = 0; y < HEIGHT; y += 24 + i * 8.5, i++) {
    const height = 24 + i * 8.5;
    const colour = mix('#a27a6a', '#ad866f', dice());
    const nail = (x: number) => screen.flat(oval(x, y + height / 2, 2.4 + i * 0.25), gap);
    const joint = (x: number) =>
      screen.line(`M${tenth(x)} ${y + 2}L${tenth(x)} ${y + height - 1}`, gap, 3.2) + nail(x - 11) + nail(x + 11);
    // Falls between 80 and 440, which puts the second joint, 380 further on, between 460 and 820.
    const middle = 260 + dice.r(-180, 180);
    drawing +=
      screen.inked(rect(-10, y, WIDTH + 20, height), colour, 3.2, gap) +
      screen.line(`M-10 ${y + 4}L760 ${y + 4}`, '#c59c80', 3, 0.6) +
      joint(middle) +
      joint(middle + 380);
  }
  return drawing;
}

/** Posts along the edge of the water, with a rope from one to the next. */
function railing(): string {
  const y = 412;
  const posts = [96, 236, 376, 516, 656];
  // Hangs from 380 at both ends and sags to 397 in the middle, half way to its control point at
  // 414.
  const rope = (from: number, to: number) =>
    screen.cord(`M${from} ${y - 32}Q${(from + to) / 2} ${y + 2} ${to} ${y - 32}`, '#c9a57c', 4.4, 2.3);
  const post = (x: number) => {
    const pen = card(x, y);
    return (
      pen.solid(rect(-13, -56, 26, 62, 5), '#7a5548') +
      pen.inked(oval(0, -56, 13, 5), '#b08a70', 3) +
      pen.line('M-13 -30Q0 -24 13 -30M-13 -22Q0 -16 13 -22', '#d9b98a', 4)
    );
  };
  // `slice(1)` shifts the index, so `posts[i]` is the post before `x`. Two more ropes run out past
  // both edges, and the posts come last to cover the knots.
  return (
    posts
      .slice(1)
      .map((x, i) => rope(posts[i], x))
      .join('') +
    rope(-40, 96) +
    rope(656, 800) +
    posts.map(post).join('')
  );
}

/** A lantern on a pole; `side` is 1 when it hangs to the right. */
function lampPost(x: number, side: 1 | -1): string {
  // The arm ends up at 470 - 210 = 260, and the lantern hangs from 268, 44 out along an arm of
  // about 55. A new scale here needs new numbers for the lantern and its glow.
  const pen = card(x, 470).at(0, 0, 2.1, 2.1 * side);
  const pole = pen.cord('M0 0L0 -104', hue.wood, 5.5, 2.25) + pen.cord('M-4 -100L26 -100', hue.woodLight, 4.5, 2.25);
  return (
    pool(x + 44 * side, 330, 76, 76, '#ffc66a', 0.5) +
    look('dusk', outlined(pole)) +
    lantern(card(x + 44 * side, 268), 1.35, '#e2603a')
  );
}

/**
 * Painted from far to near. The water starts at 288 and covers the lowest part of the sun and the
 * peaks.
 */
export function dusk(): string {
  // One set of dice serves the waves and then the planks, so another number of waves also changes
  // the boards.
  const dice = rng(9);
  const clouds = [
    [140, 70, 150],
    [320, 110, 110],
    [610, 60, 130],
    [60, 150, 90],
    [690, 160, 110],
  ];
  return (
    fade('#6a5a8c', '#f0a36a', 0, 300) +
    sun() +
    clouds.map(streak).join('') +
    peaks(
      [
        [60, 240, 200, '#9d7590', 2],
        [250, 190, 150, '#b3849a', 4],
        [390, 150, 110, '#c1909c', 6],
        [660, 260, 190, '#96708e', 8],
      ],
      300,
    ) +
    fade('#e9a27c', '#7a6a92', 288, 420) +
    times(46, () => wave(dice)) +
    boats() +
    planks(dice) +
    pool(440, 600, 300, 130, '#ffd296', 0.3) +
    railing() +
    lampPost(34, 1) +
    lampPost(716, -1) +
    look('dusk', outlined(barrel(card(92, 486), 1.5) + crate(viewAt(676, 470, 1.35), 0, 0)))
  );
}

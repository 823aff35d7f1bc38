/**
 * The picture for heroes who joined together: a painted valley hangs in the yard, and one of its corners has come off.
 */
import { INK, SNOW, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, body, circle, each, flat, freshId, inked, line, rect, rim, verticalFade, within } from '../svg';

const [WIDTH, HEIGHT] = [700, 640];
/** The picture within its white edge; below there is room for a line of writing. */
const [LEFT, TOP, RIGHT, BOTTOM] = [28, 28, WIDTH - 28, HEIGHT - 74];
const FLOOR = BOTTOM - 112;

const pine = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    size,
    line('M0 0Q6 -34 -4 -70', tones.wood.dk, 9) +
      each([-4, -30, 26], (side, index) => flat(`M${side - 34} ${-46 - 14 * index}q34 -34 68 0Z`, tones.jade.dk)),
  );

const ridge = (y: number, heights: number[]) => {
  // Spreads the heights evenly from edge to edge: seven of them over 644 lie about 107 apart. At
  // least two are needed, since a single one would divide by zero.
  const step = (RIGHT - LEFT) / (heights.length - 1);
  const tops = heights.map((height, index) => [LEFT + index * step, y - height]);
  // After the slice, index points at the top before this one. The control point lies halfway
  // between the two and 18 above the higher, so the line swells upwards: from 290 to 180 it is
  // pulled towards 162.
  const curve = tops
    .slice(1)
    .map(([x, top], index) => `Q${x - step * 0.5} ${Math.min(top, tops[index][1]) - 18} ${x} ${top}`);
  return `M${LEFT} ${y + 80}V${tops[0][1]}${curve.join('')}V${y + 80}Z`;
};

/** Bricks behind the cloth. */
const wall = () => {
  const rows = Array.from({ length: 12 }, (_, row) => TOP + row * 30);
  const joints = each(rows, (y, row) => {
    // Odd rows are shifted by 36, half a brick of 72, and each joint is as long as a row is high.
    // Ten bricks reach beyond the right edge, where the clip of the picture cuts them.
    const gaps = Array.from({ length: 10 }, (_, index) => `M${LEFT + index * 72 + (row % 2) * 36} ${y}v30`);
    return `M${LEFT} ${y}H${RIGHT}${gaps.join('')}`;
  });
  return flat(rect(LEFT, TOP, RIGHT - LEFT, BOTTOM - TOP), tones.kraft.base) + line(joints, tones.kraft.dk, 3, 0.6);
};

export function groupPhoto(): Drawing {
  const sky = freshId('s');
  // The cloth's upper right corner has left the pole and hangs down.
  const cloth = `M${LEFT + 16} 62H${RIGHT - 150}Q${RIGHT - 96} 70 ${RIGHT - 62} 176Q${RIGHT - 26} 150 ${RIGHT - 22} 214V${FLOOR + 10}H${LEFT + 16}Z`;
  const painted =
    verticalFade(sky, [0, '#8fc6c4'], [0.6, '#f4e3b8'], [1, '#f8edd0']) +
    flat(rect(0, 0, WIDTH, HEIGHT), `url(#${sky})`) +
    flat(circle(168, 150, 40), '#fff3cf') +
    flat(ridge(330, [40, 150, 70, 190, 90, 130, 60]), '#7fb0a6', 0.75) +
    flat(ridge(392, [90, 50, 120, 60, 80, 130, 70]), '#5d958a', 0.9) +
    pine(92, 388, 1.1) +
    pine(590, 402, 1) +
    each([150, 290, 430, 560], (x) => line(`M${x} 62Q${x + 12} 240 ${x - 4} ${FLOOR}`, SNOW, 12, 0.16));
  // The order of the layers matters. The floor comes after the cloth and hides its hem, which
  // reaches 10 below the floor line, and the carpet comes after the floor. The last rim is drawn
  // outside the clip, because within it the outer half of the stroke would be lost.
  return {
    width: WIDTH,
    height: HEIGHT,
    svg:
      flat(rect(8, 12, WIDTH - 12, HEIGHT - 14, 8), INK, 0.35) +
      inked(rect(4, 4, WIDTH - 12, HEIGHT - 16, 8), '#fdf8ec', 5) +
      within(
        rect(LEFT, TOP, RIGHT - LEFT, BOTTOM - TOP, 4),
        wall() +
          body(rect(LEFT - 10, 48, WIDTH, 16, 8), tones.wood) +
          within(cloth, painted) +
          rim(cloth, INK, 5) +
          flat(rect(0, FLOOR, WIDTH, HEIGHT), tones.kraft.lt) +
          line(`M0 ${FLOOR}H${WIDTH}`, INK, 5) +
          inked(`M96 ${FLOOR + 14}H604L664 ${BOTTOM - 10}H36Z`, tones.cinnabar.base, 5) +
          line(`M112 ${FLOOR + 25}H588L640 ${BOTTOM - 22}H60Z`, tones.gold.lt, 5),
      ) +
      rim(rect(LEFT, TOP, RIGHT - LEFT, BOTTOM - TOP, 4), INK, 4),
  };
}

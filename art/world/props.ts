/**
 * Goods and creatures. Cards that face us: the origin of the pen is the middle of the foot, y is negative upwards and
 * `k` scales.
 */

import { board, flag, lantern } from './fittings';
import {
  darken,
  FINE,
  hue,
  lighten,
  OUTER,
  oval,
  PART,
  type Pen,
  type Point,
  polygon,
  rect,
  rng,
  STRAIGHT_ENDS,
  screen,
  tenth,
  type View,
} from './kit';
import { box } from './parts';
import { roof } from './roof';

/**
 * The colour comes before the width, so callers that want another width alone pass undefined for
 * the colour: the gourd's small highlight uses undefined, 3.5 and keeps the cream default.
 */
const shine = (pen: Pen, path: string, colour = '#fff8e4', width = 4) => pen.line(path, colour, width, 0.75);
/**
 * The middle lies 0.12 of the half width to the right of the foot, so the shadow peeps out on one
 * side. With a = 50 and no b it is an oval at (6, 1), 50 by 19. It has to come first in a drawing,
 * because later strings paint over earlier ones.
 */
export const shadow = (pen: Pen, a: number, b = a * 0.38, opacity = 0.26) =>
  pen.flat(oval(a * 0.12, 1, a, b), '#2c1c38', opacity);

/**
 * The pattern for the cards below: a pen scaled by `scale` replaces the parameter, and the pieces
 * are joined from back to front. The handle and the spout start inside the outline of the body,
 * which is painted after them and hides their roots; the lid then overlaps the body's upper edge
 * and the knob overlaps the lid.
 */
export function teapot(pen: Pen, scale = 1, colour = '#a5553a') {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 46, 13) +
    pen.cord('M34 -40Q66 -48 62 -26Q58 -8 32 -14', darken(colour, 0.12), 8, 3.5) +
    pen.solid('M-30 -20Q-46 -22 -50 -46L-62 -50Q-60 -58 -48 -58Q-38 -56 -36 -44Q-32 -38 -24 -38Z', colour) +
    pen.solid('M-36 -28Q-36 -54 0 -55Q36 -54 36 -28Q36 -4 18 0L-18 0Q-36 -4 -36 -28Z', colour, { depth: [7, 5] }) +
    pen.solid('M-22 -52Q-20 -64 0 -64Q20 -64 22 -52Q0 -46 -22 -52Z', lighten(colour, 0.12)) +
    pen.solid(oval(0, -69, 7, 6.5), hue.gold) +
    shine(pen, 'M-26 -32Q-25 -43 -13 -46')
  );
}

/**
 * The opacity given is that of the left strand; the right one gets 0.8 of it, so the default 0.8
 * becomes 0.64. There is no shadow, so it can be laid over another drawing.
 */
export function steam(pen: Pen, scale = 1, colour = '#ffffff', opacity = 0.8) {
  pen = pen.at(0, 0, scale);
  return (
    pen.line('M-8 0Q-20 -14 -8 -26Q4 -38 -6 -52', colour, 7, opacity) +
    pen.line('M10 4Q0 -10 10 -22Q20 -32 12 -44', colour, 5, opacity * 0.8)
  );
}

export function smoke(pen: Pen, scale = 1, colour = '#cfc6bd') {
  pen = pen.at(0, 0, scale);
  let drawing = '';
  // Middle x, middle y and radius of each puff, from the source upwards.
  const points = [
    [0, -8, 10],
    [9, -26, 14],
    [22, -48, 19],
    [14, -76, 24],
    [34, -100, 19],
  ];
  // Three passes over all the puffs, not three layers per puff. With all the ink below all the
  // colour, the outlines vanish where puffs overlap, and one cloud with a single outer edge
  // remains. For radius 10 the ink is 13 by 12, the shade 10 by 9 and the light 6 by 5.
  for (const [x, y, radius] of points) drawing += pen.flat(oval(x, y, radius + 3, radius + 2), hue.ink);
  for (const [x, y, radius] of points) drawing += pen.flat(oval(x, y, radius, radius - 1), darken(colour, 0.16));
  // The light part is smaller by 4 and moved 3 up and to the left, which leaves the shade showing
  // at the lower right.
  for (const [x, y, radius] of points) drawing += pen.flat(oval(x - 3, y - 3, radius - 4, radius - 5), colour);
  return drawing;
}

/**
 * Leaving out the options, or a single one, gives the defaults. An empty t is not replaced by the
 * default, so it takes the other branch: no red label, but a highlight on the bare belly.
 */
export function jar(pen: Pen, scale = 1, { colour = '#8a4b2f', cloth = hue.cinnabar, t: text = '酒' } = {}) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 26, 9) +
    pen.solid('M-22 -26Q-24 -44 -10 -48L10 -48Q24 -44 22 -26Q20 -6 13 0L-13 0Q-20 -6 -22 -26Z', colour, {
      depth: [6, 3],
    }) +
    pen.solid('M-15 -46Q-19 -40 -17 -36L-8 -41L0 -35L8 -41L17 -36Q19 -40 15 -46Q12 -58 0 -58Q-12 -58 -15 -46Z', cloth) +
    pen.line('M-13 -46Q0 -42 13 -46', hue.gold, 4) +
    (text
      ? pen.inked(
          polygon([
            [0, -34],
            [13, -20],
            [0, -6],
            [-13, -20],
          ]),
          hue.cinnabar,
          FINE,
        ) + pen.text(text, 0, -20.5, 15, hue.lamp)
      : shine(pen, 'M-15 -24Q-16 -32 -11 -38', undefined, 3.5))
  );
}

/**
 * The hoops are curves whose control point lies 7 below their ends, so they sag by half of that:
 * the upper one runs from -28 down to -24.5 in the middle. The lid comes after the body and covers
 * its straight upper edge.
 */
export function barrel(pen: Pen, scale = 1, colour = hue.wood) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 22, 8) +
    pen.solid('M-17 -38Q-24 -20 -17 -1Q0 6 17 -1Q24 -20 17 -38Z', colour) +
    pen.line('M-21 -28Q0 -21 21 -28M-21 -11Q0 -4 21 -11', '#4d4a52', 5) +
    pen.inked(oval(0, -38, 17, 6.5), lighten(colour, 0.3), PART) +
    pen.line('M-7 -21L-7 -9M7 -21L7 -9', darken(colour, 0.35), 2)
  );
}

/**
 * Belly and head are one outline, pinched to 12 on either side at -51. The red cord is tied across
 * that pinch and has to come after the body to be seen.
 */
export function gourd(pen: Pen, scale = 1, colour = '#d79a3c') {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 34, 11) +
    pen.cord('M0 -82Q2 -92 12 -94', hue.moss, 3, 2.5) +
    pen.solid(
      'M0 -84Q19 -84 19 -66Q18 -56 12 -51Q33 -44 32 -22Q30 0 0 0Q-30 0 -32 -22Q-33 -44 -12 -51Q-18 -56 -19 -66Q-19 -84 0 -84Z',
      colour,
      { depth: [7, 5] },
    ) +
    pen.cord('M-14 -52Q0 -45 14 -52', hue.cinnabar, 4.5, 1.75) +
    pen.line('M10 -49Q18 -38 14 -28M10 -49Q24 -42 24 -33', hue.cinnabar, 4) +
    shine(pen, 'M-20 -26Q-19 -36 -11 -40') +
    shine(pen, 'M-11 -66Q-10 -74 -4 -77', undefined, 3.5)
  );
}

/**
 * The iron foot ends at -20, two units below the top of the wooden block at -22. This overlap
 * keeps a gap from showing between them, so move both together.
 */
export function anvil(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  const paint = '#6d7480';
  return (
    shadow(pen, 36, 11) +
    pen.solid('M-20 0L-22 -22L22 -22L20 0Q0 6 -20 0Z', hue.wood) +
    pen.line('M-21 -9Q0 -3 21 -9', '#4d4a52', 4) +
    pen.solid('M-15 -20L-10 -36L-20 -42Q-40 -42 -48 -56L-14 -57L36 -57L34 -44Q16 -44 11 -36L16 -20Z', paint, {
      depth: [3, 6],
    }) +
    pen.line('M-40 -54L32 -54', '#c9d0d6', 3.5)
  );
}

/**
 * The pen is turned after it is placed, so the hammer swings about the end of its handle. The head
 * spans -46 to -29 and covers the handle's end at -34.
 */
export function hammer(pen: Pen, scale = 1, a = -35) {
  pen = pen.at(0, 0, scale).turned(a);
  return pen.cord('M0 0L0 -34', hue.woodLight, 5.5, 2.75) + pen.solid(rect(-15, -46, 30, 17, 3), '#7c838e');
}

/**
 * The origin is the end of the grip, not the point: the blade runs from -18 up to -82. The guard,
 * from -21 to -14, hides the joint between blade and grip, so it follows the blade. Both rack and
 * emblem place swords by this grip end.
 */
export function sword(pen: Pen, scale = 1, a = 0, acc = hue.gold) {
  pen = pen.at(0, 0, scale).turned(a);
  return (
    pen.inked('M-5 -18L-5 -72L0 -82L5 -72L5 -18Z', '#dfe7ea', FINE) +
    pen.line('M0 -22L0 -74', '#9fb0b8', 2.4) +
    pen.inked(rect(-11, -21, 22, 7, 3), acc, FINE) +
    pen.inked(rect(-3.5, -15, 7, 15, 3), hue.lacquer, FINE)
  );
}

/**
 * Any kind other than 'swords' gives the three pole weapons.
 */
export function rack(pen: Pen, scale = 1, kind = 'swords') {
  pen = pen.at(0, 0, scale);
  let drawing = shadow(pen, 42, 9);
  for (const x of [-34, 34]) drawing += pen.cord(`M${x} 0L${x} -52`, hue.wood, 6, 3);
  if (kind === 'swords') {
    // The index picks the colour of the guard. A fourth position without a fourth colour would
    // pass undefined, and sword would then fall back on its own gold.
    for (const [i, x] of [-20, 0, 20].entries())
      drawing += sword(pen.at(x, -2), 0.92, 0, [hue.gold, hue.jade, hue.gold][i]);
  } else {
    for (const [i, x] of [-21, -1, 19].entries()) {
      drawing += pen.cord(`M${x} 0L${x} -84`, hue.woodLight, 4, 2.5);
      // One head per shaft, built around x at the shaft's top of -84: a straight point with a red
      // tassel, a blade curving to the right, and for the last index a gold ball.
      drawing +=
        i === 0
          ? pen.inked(`M${x - 5} -82Q${x} -106 ${x} -106Q${x} -106 ${x + 5} -82Z`, '#dfe7ea', FINE) +
            pen.inked(`M${x - 6} -80Q${x} -66 ${x + 6} -80Z`, hue.cinnabar, FINE)
          : i === 1
            ? pen.inked(`M${x - 3} -80Q${x - 6} -104 ${x + 10} -112Q${x + 14} -92 ${x + 4} -80Z`, '#dfe7ea', FINE)
            : pen.inked(oval(x, -88, 9, 9), hue.gold, FINE);
    }
  }
  // The rails come last, so that they cross in front of the weapons and seem to hold them.
  for (const y of [-42, -14]) drawing += pen.cord(`M-42 ${y}L42 ${y}`, hue.woodLight, 5.5, 2.75);
  return drawing;
}

/**
 * The red barrel is centred at x = 6 and the face at x = -3, so the barrel shows as thickness on
 * the right. The eight studs are 0.785 apart, an eighth of a full turn in radians, and start at
 * 0.4 so that none sits exactly on an axis. Their ring of 29 by 31 falls between the skin (26 by
 * 28) and the edge of the gold (32 by 34). The first lands near (23.7, -31.9).
 */
export function drum(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 40, 11) +
    pen.cord('M-26 0L-14 -22M26 0L14 -22', hue.wood, 6.5, 3.25) +
    pen.solid(oval(6, -44, 36, 36), hue.cinnabar) +
    pen.inked(oval(-3, -44, 32, 34), hue.gold, PART) +
    pen.solid(oval(-3, -44, 26, 28), '#f2dfb8', { ink: FINE }) +
    pen.flat(oval(-3, -44, 10, 11), hue.cinnabar) +
    [0, 1, 2, 3, 4, 5, 6, 7]
      .map((i) =>
        pen.flat(oval(-3 + Math.cos(i * 0.785 + 0.4) * 29, -44 + Math.sin(i * 0.785 + 0.4) * 31, 2, 2), hue.ink),
      )
      .join('')
  );
}

export function dummy(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  const paint = hue.woodLight;
  // Draws one peg from its root to its tip. The first call below comes before the trunk, so that
  // peg seems to grow from the far side; the other three come after it and stand out towards us.
  const arm = (x1: number, y1: number, x2: number, y2: number) =>
    pen.cord(`M${x1} ${y1}L${x2} ${y2}`, paint, 6.5, 2.75);
  return (
    shadow(pen, 24, 8) +
    arm(0, -50, 30, -58) +
    pen.solid('M-11 -78Q0 -84 11 -78L12 0Q0 5 -12 0Z', hue.wood) +
    arm(-2, -60, -30, -52) +
    arm(0, -40, 26, -34) +
    arm(0, -20, -18, -4) +
    pen.inked(oval(0, -78, 11, 4.5), lighten(hue.wood, 0.35), FINE) +
    pen.line('M-12 -68Q0 -63 12 -68', hue.cinnabar, 5)
  );
}

/**
 * A darker disc, 5 to the right, gives the coin its thickness. With t false the two characters
 * above and below the square hole are left out, but the inner ring and the hole stay.
 */
export function coin(pen: Pen, scale = 1, t = true) {
  pen = pen.at(0, 0, scale);
  return (
    pen.solid(oval(5, -34, 34, 34), darken(hue.gold, 0.3)) +
    pen.solid(oval(0, -34, 33, 34), hue.gold, { depth: [4, 4] }) +
    pen.line(oval(0, -34, 25, 26), darken(hue.gold, 0.3), 3) +
    pen.inked(rect(-8, -42, 16, 16, 1), hue.lacquer, FINE) +
    (t ? pen.text('金', 0, -52, 12, darken(hue.gold, 0.5)) + pen.text('寶', 0, -17, 12, darken(hue.gold, 0.5)) : '') +
    shine(pen, 'M-24 -46Q-18 -58 -6 -61')
  );
}

/**
 * Draws no shadow of its own, because ingots stacks several and lays one shadow under the whole
 * pile. The hump follows the boat-shaped body and covers the middle of its rim.
 */
export function ingot(pen: Pen, scale = 1, colour = hue.gold) {
  pen = pen.at(0, 0, scale);
  return (
    pen.solid(
      'M-26 -17Q-30 -24 -22 -23Q-14 -19 -11 -15L11 -15Q14 -19 22 -23Q30 -24 26 -17Q22 0 14 0L-14 0Q-22 0 -26 -17Z',
      colour,
      { depth: [4, 4] },
    ) +
    pen.solid('M-12 -15Q-10 -29 0 -29Q10 -29 12 -15Q0 -10 -12 -15Z', lighten(colour, 0.25)) +
    shine(pen, 'M-18 -12L-14 -5', undefined, 3)
  );
}

/**
 * The order builds the pile: two at the back, one in front at y = 5, and the top one last at -18.
 * The offsets are all measured from the same pen, so at() must leave that pen as it was. An
 * undefined c lets ingot use its own gold, but lighten needs a real colour, hence the fallback in
 * the last call.
 */
export const ingots = (pen: Pen, scale = 1, c?: string) => {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 52, 13) +
    ingot(pen.at(-26, -2), 1, c) +
    ingot(pen.at(27, 0), 1, c) +
    ingot(pen.at(0, 5), 1, c) +
    ingot(pen.at(1, -18), 1, lighten(c || hue.gold, 0.12))
  );
};

/**
 * Open, the lid, its dark lining and the gold go first. The gold reaches down to about -23 and the
 * box starts at -28, so the front wall hides its lower part and it seems to lie inside. Closed,
 * the box with its straps and lock is all there is.
 */
export function chest(pen: Pen, scale = 1, open = true) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 36, 10) +
    (open
      ? pen.solid('M-30 -28Q-30 -52 0 -52Q30 -52 30 -28Z', hue.wood) +
        pen.inked('M-22 -28Q-20 -44 0 -44Q20 -44 22 -28Z', hue.lacquer, FINE) +
        [
          [-14, -30, 9],
          [14, -30, 9],
          [0, -34, 10],
        ]
          .map(([x, y, radius]) => pen.inked(oval(x, y, radius, radius * 0.8), hue.gold, FINE))
          .join('')
      : '') +
    pen.solid(rect(-30, -28, 60, 28, 3), hue.wood) +
    pen.line('M-18 -28L-18 0M18 -28L18 0', hue.gold, 6) +
    pen.inked(rect(-6, -28, 12, 13, 3), hue.gold, FINE)
  );
}

/**
 * The body ends at x = 26 and the rolled end is centred at 25, so that oval caps the rounded
 * corner. The turn is about the pen's origin, at the lower edge of the roll.
 */
export function silkRoll(pen: Pen, scale = 1, colour = hue.jade, a = 0) {
  pen = pen.at(0, 0, scale).turned(a);
  return (
    pen.solid(rect(-30, -20, 56, 20, 9), colour, { depth: [0, 6] }) +
    pen.inked(oval(25, -10, 6.5, 10), lighten(colour, 0.35), FINE) +
    pen.inked(oval(25, -10, 2.4, 4), hue.woodLight, 2) +
    pen.line('M-18 -15L6 -15', lighten(colour, 0.6), 3.5)
  );
}

/**
 * The lower edge swings 3.5 below `height` on the right half and 3.5 above it on the left, half
 * the offset of the control points. The gold line copies that wave about 10 higher, so change both
 * together. The fold runs from 6 to height - 12, so a cloth needs more than 18 of height for it to
 * run downwards.
 */
export function cloth(pen: Pen, width: number, height: number, colour: string, _seed = 1) {
  // hangs down from (0,0), with folds and a gold hem
  return (
    pen.solid(
      `M${-width / 2} 0L${width / 2} 0Q${width / 2 + 3} ${height * 0.5} ${width / 2 - 2} ${height}Q${width * 0.25} ${height + 7} 0 ${height}Q${-width * 0.25} ${height - 7} ${-width / 2 - 1} ${height}Q${-width / 2 + 4} ${height * 0.5} ${-width / 2} 0Z`,
      colour,
      { depth: [width * 0.22, 0] },
    ) +
    pen.line(
      `M${-width * 0.2} 6Q${-width * 0.14} ${height * 0.5} ${-width * 0.2} ${height - 12}`,
      lighten(colour, 0.45),
      4,
    ) +
    pen.line(
      `M${-width / 2 + 1} ${height - 10}Q${-width * 0.25} ${height - 16} 0 ${height - 10}Q${width * 0.25} ${height - 3} ${width / 2 - 1} ${height - 10}`,
      hue.gold,
      4,
    )
  );
}

export function crate(view: View, x: number, y: number, z = 0, size = 30, height = 28, colour = hue.woodLight) {
  // From here on x and y are 0 at the middle of the base, and z is the height of the underside, so
  // crates can be stacked by raising z by `height`.
  view = view.move(x, y, z);
  const half = size / 2;
  // The same frame and diagonal serve both visible walls, since each wall has its own pen with the
  // origin at the middle of its lower edge. With the defaults the frame is 22 by 20, set in by 4,
  // and the diagonal runs from (-10, -5) to (10, -23).
  const boards = (pen: Pen, paint: string) =>
    pen.line(rect(-half + 4, -height + 4, size - 8, height - 8), paint, FINE) +
    pen.line(`M${-half + 5} -5L${half - 5} ${-height + 5}`, paint, FINE);
  return (
    box(view, -half, half, -half, half, 0, height, colour) +
    boards(view.front(0, -half, 0), darken(colour, 0.3)) +
    boards(view.side(half, 0, 0), darken(colour, 0.45))
  );
}

/**
 * The heap is drawn before the wickerwork, whose front edge then hides the lower halves. Inside
 * the list the upper pieces come first, so the two lower ones overlap them.
 */
export function basket(pen: Pen, scale = 1, fill = hue.leaf, colour = '#c99a55') {
  pen = pen.at(0, 0, scale);
  const B = [
    [-12, -24, 8],
    [0, -28, 10],
    [12, -24, 8],
    [-5, -21, 8],
    [7, -21, 8],
  ];
  return (
    shadow(pen, 24, 8) +
    B.map(([x, y, radius]) => pen.inked(oval(x, y, radius, radius * 0.8), fill, FINE)).join('') +
    pen.solid('M-21 -20Q0 -12 21 -20L16 -1Q0 5 -16 -1Z', colour) +
    pen.line('M-19 -11Q0 -4 19 -11', darken(colour, 0.35), 3) +
    pen.line('M-8 -14L-7 0M8 -14L7 0', darken(colour, 0.3), 2.2)
  );
}

export function dice(view: View, x: number, y: number, z = 0, size = 46, colour = hue.snow) {
  view = view.move(x, y, z);
  const half = size / 2;
  const [front, side] = [view.front(0, -half, 0), view.side(half, 0, 0)];
  // u and v are shares of the face: u runs from -0.5 to 0.5 across and v from 0 at the bottom to 1
  // at the top. For size 46, u = -0.25 and v = 0.75 give a pip at (-11.5, -34.5) with radius 4.6,
  // so the pattern grows with the die.
  const pip = (pen: Pen, u: number, v: number) => pen.flat(oval(size * u, -size * v, size * 0.1), hue.ink);
  return (
    box(view, -half, half, -half, half, 0, size, colour, { side: darken(colour, 0.2), top: '#fffdf6', ink: OUTER }) +
    view.top(0, 0, size).flat(oval(0, 0, size * 0.17), hue.cinnabar) +
    pip(front, -0.25, 0.25) +
    pip(front, -0.25, 0.75) +
    pip(front, 0.25, 0.25) +
    pip(front, 0.25, 0.75) +
    pip(side, -0.26, 0.74) +
    pip(side, 0, 0.5) +
    pip(side, 0.26, 0.26)
  );
}

/**
 * The flames lie behind the legs and the belly, so they are drawn first and can be dropped without
 * touching the rest. The bubbles and the drip take their colour from `brew`. The drip has to
 * follow the rim, as it runs over it from -46 to about -34.
 */
export function cauldron(pen: Pen, scale = 1, brew = '#8fce5a', fire = true) {
  pen = pen.at(0, 0, scale);
  const paint = '#4d4a57';
  return (
    shadow(pen, 42, 12) +
    (fire
      ? pen.inked('M-24 2Q-30 -10 -18 -18Q-16 -8 -8 -20Q-2 -8 4 -22Q10 -8 18 -18Q28 -8 22 2Z', '#f08a3c', FINE) +
        pen.flat('M-14 2Q-16 -6 -8 -12Q-4 -4 2 -13Q8 -4 14 -8Q16 0 12 2Z', hue.lamp)
      : '') +
    pen.line('M-30 -14L-35 2M30 -14L35 2', hue.ink, 10) +
    pen.solid('M-37 -50Q-46 -12 -14 -8L14 -8Q46 -12 37 -50Z', paint, { depth: [7, 4] }) +
    pen.inked(oval(0, -50, 40, 13), lighten(paint, 0.22), PART) +
    pen.inked(oval(0, -50, 31, 8.5), brew, FINE) +
    pen.solid(oval(-12, -55, 9, 8), lighten(brew, 0.2), { ink: FINE }) +
    pen.solid(oval(9, -54, 6, 5.5), lighten(brew, 0.2), { ink: FINE }) +
    pen.inked('M18 -46Q20 -32 26 -34Q30 -36 28 -48', brew, FINE) +
    shine(pen, 'M-31 -34Q-30 -25 -25 -20', '#a9a6b8')
  );
}

export function scroll(pen: Pen, width: number, height: number, text = '', k = 1) {
  pen = pen.at(0, 0, k);
  let drawing = pen.solid(rect(-width / 2 + 5, -height + 6, width - 10, height - 12), '#f7ecd0', { depth: [4, 0] });
  // Sets the characters one below the other in equal slots; an empty text skips the loop and so
  // never divides by its length. The size is the smaller of 0.6 of the width and 0.95 of a slot.
  // Width 40, height 100 and two characters give min(24, 40.85) = 24, at -72 and -28.
  [...text].forEach((paint, i) => {
    const size = Math.min(width * 0.6, ((height - 14) / text.length) * 0.95);
    drawing += pen.text(paint, 0, -height + 6 + ((height - 12) * (i + 0.5)) / text.length, size, hue.ink);
  });
  // The rods come last because they cover the ends of the paper: it runs from -height + 6 to -6,
  // while the rods fill the 10 units at the top and the bottom.
  for (const y of [-height, -10])
    drawing +=
      pen.inked(rect(-width / 2 - 4, y, width + 8, 10, 5), hue.wood, PART) +
      pen.inked(oval(-width / 2 - 5, y + 5, 5, 5.5), hue.gold, FINE) +
      pen.inked(oval(width / 2 + 5, y + 5, 5, 5.5), hue.gold, FINE);
  return drawing;
}

export function books(pen: Pen, scale = 1, cols = [hue.cinnabar, hue.jade, hue.gold]) {
  pen = pen.at(0, 0, scale);
  let drawing = shadow(pen, 36, 10);
  let y = 0;
  // Builds the pile upwards from the ground, as y drops by 19 for each book. Shift and half width
  // repeat after three books, so a longer list is still uneven. The first cover spans -32 to 32,
  // and its pages run from -17 to 34, two units past the cover, where they show as the open edge.
  // An empty list leaves the shadow alone.
  cols.forEach((paint, i) => {
    const depth = [0, 5, -4][i % 3];
    const width = [32, 28, 30][i % 3];
    drawing +=
      pen.solid(rect(-width + depth, y - 19, width * 2, 19, 5), paint, { depth: [0, 4] }) +
      pen.inked(rect(-width + depth + 15, y - 14.5, width * 2 - 13, 10, 2), '#f7ecd0', FINE) +
      pen.line(`M${-width + depth + 7} ${y - 14}L${-width + depth + 7} ${y - 5}`, lighten(paint, 0.5), 3);
    y -= 19;
  });
  return drawing;
}

/**
 * The blue cover lies under both pages and juts out by up to 6 at the lower corners, which makes
 * it visible as a border. The pages meet at x = 0, and the lines of writing slant with their outer
 * edges.
 */
export function openBook(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 50, 12) +
    pen.inked('M-50 -4L-42 -40L0 -34L42 -40L50 -4L0 4Z', hue.indigo, PART) +
    pen.solid('M0 -2Q-22 -14 -44 -8L-37 -40Q-18 -46 0 -34Z', '#fbf3dd', { ink: FINE, depth: [-3, 0] }) +
    pen.solid('M0 -2Q22 -14 44 -8L37 -40Q18 -46 0 -34Z', '#fbf3dd', { ink: FINE, depth: [5, 0] }) +
    pen.line(
      'M-31 -34L-34 -17M-21 -35L-23 -16M-11 -32L-12 -14M31 -34L34 -17M21 -35L23 -16M11 -32L12 -14',
      '#7d6a58',
      3.4,
    )
  );
}

/**
 * The incense sticks fan out, as their tops lie at 1.2 times the x of their feet: 9 becomes 10.8.
 * They come before the bowl, so that the rim and the ash cover the feet and the sticks seem to be
 * stuck in. The glowing tips use the same factor and must move with it.
 */
export function censer(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  const paint = '#b98637';
  return (
    shadow(pen, 34, 10) +
    pen.cord('M-18 -14L-22 0M18 -14L22 0M0 -12L0 3', darken(paint, 0.2), 6.5, 3.25) +
    [-9, 0, 9]
      .map(
        (x) => pen.line(`M${x} -42L${x * 1.2} -66`, hue.cinnabar, 4.5) + pen.flat(oval(x * 1.2, -67, 3, 3), '#ffb84a'),
      )
      .join('') +
    pen.cord('M-30 -46Q-42 -48 -38 -34L-28 -28M30 -46Q42 -48 38 -34L28 -28', paint, 4.5, 2.75) +
    pen.solid('M-30 -42Q-34 -12 -12 -10L12 -10Q34 -12 30 -42Z', paint) +
    pen.inked(oval(0, -42, 32, 9), lighten(paint, 0.3), PART) +
    pen.flat(oval(0, -42, 24, 5), '#8b7a6a') +
    shine(pen, 'M-22 -30Q-21 -22 -15 -18')
  );
}

/**
 * The flames end at -26, just under the upper edge of the bowl at -28. The bowl is drawn last and
 * hides that flat base.
 */
export function brazier(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  return (
    pen.line('M-12 0L-4 -18M12 0L4 -18', hue.ink, 9) +
    pen.inked('M-22 -26Q-30 -46 -16 -60Q-14 -48 -6 -70Q4 -56 6 -46Q12 -52 12 -60Q28 -42 20 -26Z', '#e8672f', PART) +
    pen.flat('M-12 -26Q-16 -38 -6 -50Q0 -40 4 -36Q10 -40 12 -26Z', hue.lamp) +
    pen.solid('M-24 -28L24 -28L14 -12L-14 -12Z', '#5a5560')
  );
}

/**
 * The five tufts of the mane come before the face, which covers their inner halves, so a curly
 * edge remains around it. The plinth goes first, as the body starts one unit below its top.
 */
export function lion(pen: Pen, scale = 1, f = 1) {
  pen = pen.at(0, 0, scale, scale * f);
  const paint = '#c9bda8';
  return (
    shadow(pen, 27, 9) +
    pen.solid(rect(-21, -15, 42, 15, 3), darken(paint, 0.1)) +
    pen.solid('M-14 -14Q-18 -40 -4 -48L12 -44Q20 -30 16 -14Z', paint) +
    pen.line('M-10 -14L-10 -26M0 -14L0 -28', hue.ink, FINE) +
    [
      [-18, -50],
      [-14, -64],
      [0, -70],
      [13, -62],
      [14, -48],
    ]
      .map(([x, y]) => pen.solid(oval(x, y, 9, 9), darken(paint, 0.16), { ink: FINE }))
      .join('') +
    pen.solid(oval(-3, -54, 16, 15), lighten(paint, 0.15)) +
    pen.flat(oval(-9, -57, 2.4, 3), hue.ink) +
    pen.flat(oval(2, -57, 2.4, 3), hue.ink) +
    pen.line('M-12 -48Q-4 -41 5 -48', hue.ink, FINE) +
    pen.flat(oval(-4, -52, 4, 3), darken(paint, 0.4))
  );
}

/**
 * With n2 above 1 the arm reaches out to the left as well and carries a second lantern; larger
 * numbers add no more. The little roof comes last and caps the post.
 */
export function lampPost(pen: Pen, scale = 1, n2 = 1) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 12, 5) +
    pen.cord('M0 0L0 -84', hue.wood, 5.5, 2.75) +
    pen.cord(`M${n2 > 1 ? -22 : 0} -80L22 -80`, hue.woodLight, 4.5, 2.75) +
    lantern(pen.at(20, -72), 0.62) +
    (n2 > 1 ? lantern(pen.at(-20, -72), 0.62) : '') +
    pen.inked('M-12 -84Q0 -98 12 -84Z', hue.slate, FINE)
  );
}

/**
 * All the heights hang on `height`: with 74 the pole ends at -108, the flag starts at -102 and the
 * knob sits at -111. A taller flag therefore lengthens the pole by the same amount.
 */
export function banner(pen: Pen, scale = 1, text = '', colour = hue.cinnabar, height = 74) {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 10, 4) +
    pen.cord(`M0 0L0 ${-height - 34}`, hue.wood, 5.5, 2.75) +
    flag(pen.at(2, -height - 28), 30, height, text, { colour }) +
    pen.inked(oval(0, -height - 37, 5, 5), hue.gold, FINE)
  );
}

/**
 * Leaves, then blossoms, then the pot: the pot's rim is painted over the lowest of them, so the
 * plant seems to grow out of it.
 */
export function pot(pen: Pen, scale = 1, flower = '#e58aa0') {
  pen = pen.at(0, 0, scale);
  return (
    shadow(pen, 15, 6) +
    [
      [-9, -24],
      [8, -26],
      [0, -32],
      [-2, -21],
    ]
      .map(([x, y]) => pen.inked(oval(x, y, 9, 8), hue.moss, FINE))
      .join('') +
    [
      [-10, -26],
      [7, -29],
      [-1, -35],
      [3, -23],
    ]
      .map(([x, y]) => pen.flat(oval(x, y, 4.4, 4.2), flower))
      .join('') +
    pen.solid('M-13 -18L13 -18L9 0L-9 0Z', hue.indigo) +
    pen.inked(rect(-15, -21, 30, 6, 2), lighten(hue.indigo, 0.2), FINE)
  );
}

export function rock(pen: Pen, scale = 1, colour = '#a89f92', seed = 1) {
  pen = pen.at(0, 0, scale);
  const dice = rng(seed);
  // Tilts the rock: a raises the left shoulder by as much as it lowers the right one. With a = 5
  // the heights are 35, 34 and 23. The path writes the minus sign in front of these sums, so a has
  // to stay within 28 either way, or a double minus would spoil the path.
  const a = dice.r(-5, 5);
  return (
    shadow(pen, 26, 8) +
    pen.solid(
      `M-25 -2Q-28 -14 -17 -19Q-12 -${30 + a} 2 -${29 + a}Q14 -${28 - a} 17 -17Q27 -14 24 -2Q0 5 -25 -2Z`,
      colour,
      { depth: [7, 5] },
    ) +
    pen.line(`M-10 -18Q-7 -25 1 -25`, lighten(colour, 0.5), 3.4)
  );
}

export function table(view: View, x: number, y: number, colour = hue.woodLight, set = true) {
  view = view.move(x, y);
  const u = view.card(0, 0, 0);
  let drawing = u.flat(oval(4, 2, 26, 12), '#2c1c38', 0.25);
  // Two stools, given by the middle of their feet. The seat lies 12 above that point, so the one
  // at (26, 2) has its seat at -10.
  for (const [a, b] of [
    [-26, 8],
    [26, 2],
  ])
    drawing +=
      u.solid(`M${a - 8} ${b - 12}L${a + 8} ${b - 12}L${a + 7} ${b}Q${a} ${b + 4} ${a - 7} ${b}Z`, hue.cinnabar, {
        ink: FINE,
      }) + u.inked(oval(a, b - 12, 8.5, 4), lighten(hue.cinnabar, 0.3), FINE);
  // The table top is two equal ovals, the darker one 4 lower, which reads as the thickness of the
  // board. The leg goes first, and its upper end disappears beneath them.
  drawing +=
    u.cord('M0 -18L0 0', darken(colour, 0.2), 6, 3.5) +
    u.inked(oval(0, -18, 25, 11), darken(colour, 0.3), PART) +
    u.inked(oval(0, -22, 25, 11), colour, PART);
  // The teapot and the cups stand on the top's oval at -22, so they have to come after it.
  if (set)
    drawing +=
      u.solid('M-8 -28Q-8 -36 0 -36Q8 -36 8 -28Q6 -23 0 -23Q-6 -23 -8 -28Z', '#a5553a', { ink: FINE }) +
      u.inked(oval(-14, -23, 3.6, 2.6), hue.snow, 2) +
      u.inked(oval(13, -21, 3.6, 2.6), hue.snow, 2);
  return drawing;
}

export function fence(
  view: View,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  { colour = hue.woodLight, height = 20, z = 0 } = {},
) {
  // Aims at a post every 24 units and then divides the length evenly. A length of 100 gives 4
  // fields of 25 and 5 posts. Short or zero lengths would round to 0, and the lower bound of 1
  // keeps the division by `fields` below valid.
  const fields = Math.max(1, Math.round(Math.hypot(x1 - x0, y1 - y0) / 24));
  // Goes from a share of the way (0 at the start, 1 at the end) and a height above z to a point on
  // the screen. The rails and posts are therefore drawn with the screen pen, not with one that
  // belongs to a wall.
  const place = (share: number, above: number) => view.point(x0 + (x1 - x0) * share, y0 + (y1 - y0) * share, z + above);
  const rail = (above: number) =>
    screen.cord(polygon([place(0, above), place(1, above)], false), lighten(colour, 0.1), 3.6, 2.2);
  const post = (share: number) => screen.cord(polygon([place(share, 0), place(share, height)], false), colour, 5, 2.5);
  // The rails run through from end to end behind the posts, so they come first. At the default
  // height of 20 they lie at 15 and 7.
  return (
    rail(height * 0.75) + rail(height * 0.35) + Array.from({ length: fields + 1 }, (_, i) => post(i / fields)).join('')
  );
}

export function cart(view: View, x = 0, y = 0, load = 'hay') {
  view = view.move(x, y);
  const pen = view.front(0, -18, 0);
  const paint = hue.woodLight;
  let drawing = view.card(0, 0).flat(oval(4, 4, 48, 16), '#2c1c38', 0.25);
  // Takes its own pen, which hides the outer one of the same name, so that one drawing serves both
  // sides. The wheel stands on the pen's origin.
  const wheel = (pen: Pen) =>
    pen.inked(oval(0, -17, 17), hue.ink, PART) +
    pen.flat(oval(0, -17, 13), paint) +
    pen.flat(oval(0, -17, 9), darken(paint, 0.45)) +
    pen.line('M0 -30L0 -4M-13 -17L13 -17M-9 -26L9 -8M9 -26L-9 -8', lighten(paint, 0.1), 3) +
    pen.inked(oval(0, -17, 4), hue.gold, FINE);
  // The far wheel comes before the body and the near one at the very end. Their planes at y = 18
  // and -18 lie two units outside the box, which reaches from -16 to 16, so the body covers one
  // wheel and is covered by the other.
  drawing += wheel(view.front(-4, 18, 0));
  // The shaft slopes from height 20 at the body down to 6 at its free end, 40 units further out,
  // as on a cart without a draught animal.
  const a = view.point(-38, -10, 20);
  const b = view.point(-78, -10, 6);
  drawing += screen.cord(polygon([a, b], false), paint, 4.5, 2.75);
  drawing += box(view, -38, 36, -16, 16, 18, 34, paint);
  // The hay rests on the box's top at 34. Any other load gives three rolls of silk at 36, tilted
  // by 8.
  if (load === 'hay')
    drawing +=
      view
        .card(0, 0, 34)
        .solid('M-38 0Q-36 -26 -12 -28Q6 -38 22 -26Q40 -22 38 4Q4 16 -38 0Z', '#dcb95e', { inner: '' }) +
      view.card(0, 0, 34).line('M-20 -14L-8 -8M2 -20L12 -12M16 -6L26 -2M-6 0L4 3', darken('#dcb95e', 0.35), 3);
  else
    for (const [i, u] of [-24, -2, 20].entries())
      drawing += silkRoll(view.card(u, 0, 36), 0.8, [hue.cinnabar, hue.jade, hue.plum][i], 8);
  drawing += wheel(pen.at(-4, 0));
  return drawing;
}

export function boat(view: View, x = 0, y = 0, { sail = true, colour = hue.wood, hood = true } = {}) {
  const u = view.card(x, y);
  let drawing = u.flat('M-70 6Q0 30 74 2Q40 18 -40 18Z', '#ffffff', 0.35);
  // Mast and sails go before the hull, because the hull's pale inside covers the foot of the mast
  // at -12 and makes it seem to stand in the boat.
  if (sail) {
    drawing +=
      u.cord('M14 -12L14 -118', hue.wood, 5.5, 2.75) +
      u.solid('M18 -112Q52 -96 56 -34L18 -26Z', '#e9d3a0', { depth: [8, 0] }) +
      u.solid('M10 -108Q-30 -92 -32 -34L10 -26Z', '#e9d3a0', { depth: [5, 0] });
    // The battens get longer with the square root of t, as the sail widens quickly near the top
    // and slowly below. At t = 0.25 the right one runs from (18, -91) to (36.5, -93); the left
    // sail uses its own width of 40.
    for (const t of [0.25, 0.5, 0.75])
      drawing += u.line(
        `M18 ${-112 + 84 * t}L${18 + 37 * Math.sqrt(t)} ${-112 + 76 * t}M10 ${-108 + 80 * t}L${10 - 40 * Math.sqrt(t)} ${-108 + 74 * t}`,
        hue.wood,
        3,
      );
  }
  drawing +=
    u.solid('M-66 -18Q-40 -4 0 -4Q44 -4 72 -24Q64 10 34 14L-34 14Q-58 10 -66 -18Z', colour, { depth: [0, 8] }) +
    u.inked('M-66 -18Q-40 -4 0 -4Q44 -4 72 -24Q40 -16 0 -16Q-36 -16 -66 -18Z', lighten(colour, 0.35), PART);
  // The hood follows the hull, so that it sits on the deck. Its dark opening shares the front
  // curve of the mat and must keep the same points.
  if (hood)
    drawing +=
      u.solid('M-34 -8Q-36 -38 -14 -38L10 -38Q-4 -34 -6 -6Q-20 -4 -34 -8Z', '#c99a55') +
      u.inked('M10 -38Q-4 -34 -6 -6L14 -6Q22 -36 10 -38Z', '#4a2a24', PART) +
      u.line('M-28 -12Q-30 -32 -12 -36M-18 -8Q-20 -28 -2 -37', darken('#c99a55', 0.35), 2.6);
  return drawing;
}

export function stall(view: View, x = 0, y = 0, { colour = hue.cinnabar, goods = 'fruit' } = {}) {
  view = view.move(x, y);
  const [width, depth] = [78, 40];
  const post = (u: number, v: number, height: number) =>
    screen.cord(polygon([view.point(u, v, 0), view.point(u, v, height)], false), hue.wood, 4.6, 2.7);
  // Any goods other than 'fruit' show as cloth in these four colours.
  const colours =
    goods === 'fruit' ? ['#e58a3c', '#c9473a', '#9dbb4e', '#e5b84a'] : [hue.indigo, hue.snow, hue.jade, hue.cinnabar];
  // Each colour gets a piece in the back row and one in front of it, standing on the counter's top
  // at 26. The columns lie 16 apart at -24, -8, 8 and 24. A fifth colour would land at 40, past
  // the counter's edge at 39.
  const heap = (paint: string, i: number) =>
    view.card(i * 16 - 24, -2, 26).inked(oval(0, -4, 7, 6), paint, FINE) +
    view.card(i * 16 - 24, -12, 26).inked(oval(-4, -4, 7, 6), paint, FINE);
  // Painted from back to front: shadow, tall rear posts, counter, goods, shorter front posts,
  // awning. The awning slopes from 84 down to 58, so it has to come last to cover the tops of the
  // posts.
  return (
    view.card(6, 0).flat(oval(4, 2, 54, 22), '#2c1c38', 0.25) +
    post(-width / 2 + 4, depth / 2, 74) +
    post(width / 2 - 4, depth / 2, 74) +
    box(view, -width / 2, width / 2, -depth / 2, depth / 4, 0, 26, hue.woodLight) +
    colours.map(heap).join('') +
    post(-width / 2 + 4, -depth / 2, 60) +
    post(width / 2 - 4, -depth / 2, 60) +
    awning(view, width + 12, depth, colour)
  );
}

/** Six strips of cloth, which hang over at the front. */
function awning(view: View, width: number, depth: number, colour: string): string {
  const strip = (i: number) => {
    // For the stall's width of 90 a strip is 15 wide: the first spans -45 to -30 and the last ends
    // at 45.
    const [left, right] = [-width / 2 + (width * i) / 6, -width / 2 + (width * i) / 6 + width / 6];
    const [back, front] = [depth / 2 + 4, -depth / 2 - 10];
    // `lower` is added after the projection, on the screen, so the front flap hangs straight down
    // instead of following the slope of the cloth.
    const at = ([u, v]: Point, lower = 0) => `${tenth(u)} ${tenth(v + lower)}`;
    // Right before left, because the outline goes round from back left to back right and then
    // returns along the front.
    const [one, other] = [view.point(right, front, 58), view.point(left, front, 58)];
    // The control point lies 15 below the middle of the front edge, while the flap's corners lie 6
    // below it. The curve reaches halfway between, so the scallop hangs 10.5 at its lowest.
    const hem = at([(one[0] + other[0]) / 2, (one[1] + other[1]) / 2], 15);
    const path =
      `M${at(view.point(left, back, 84))}L${at(view.point(right, back, 84))}L${at(one)}L${at(one, 6)}` +
      `Q${hem} ${at(other, 6)}L${at(other)}Z`;
    return screen.inked(path, i % 2 ? hue.snow : colour, FINE);
  };
  return [0, 1, 2, 3, 4, 5].map(strip).join('');
}

/**
 * The board spans -52 to -26 and covers the top of its post at -30; the writing is centred on the
 * board at -39.
 */
export function sign(pen: Pen, scale = 1, text = '', colour = hue.woodLight) {
  pen = pen.at(0, 0, scale);
  return (
    pen.cord('M0 0L0 -30', hue.wood, 5, 2.5) +
    pen.solid(rect(-22, -52, 44, 26, 4), colour) +
    pen.text(text, 0, -39, 17, hue.ink)
  );
}

/**
 * The cap follows the stem and overlaps its top at -14, so no gap shows between them.
 */
export function mushroom(pen: Pen, scale = 1, colour = hue.plum) {
  pen = pen.at(0, 0, scale);
  return (
    pen.solid('M-5 -14L5 -14L7 0L-7 0Z', '#efe0c4', { ink: FINE }) +
    pen.solid('M-17 -13Q-16 -30 0 -30Q16 -30 17 -13Q0 -8 -17 -13Z', colour) +
    pen.flat(oval(-6, -20, 3, 2.6), '#f4e3ff') +
    pen.flat(oval(6, -22, 2.6, 2.2), '#f4e3ff')
  );
}

export function snake(pen: Pen, scale = 1, colour = '#7fb04a') {
  pen = pen.at(0, 0, scale);
  // Used twice: once for the body and once for the bands, which are dashes of 5 with gaps of 11 at
  // the body's full width of 9. Straight ends matter here: round ones would add 4.5 at both ends
  // of a dash and leave just 2 of the gap. The head covers the end of the path at (8, -44).
  const path = 'M-26 -2Q-14 -14 -2 -4Q10 6 20 -6Q28 -20 14 -28Q6 -34 8 -44';
  return (
    pen.cord(path, colour, 9, 3.5) +
    pen.line(path, darken(colour, 0.35), 9, 1, `stroke-dasharray="5 11" ${STRAIGHT_ENDS}`) +
    pen.solid('M-4 -50Q-2 -60 10 -58Q20 -56 17 -46Q10 -40 2 -43Z', colour) +
    pen.flat(oval(6, -52, 2.4, 2.8), hue.ink) +
    pen.line('M-4 -48L-12 -46', hue.cinnabar, 2.6)
  );
}

export function paifang(view: View, x = 0, y = 0, text = '', { colour = hue.cinnabar, tile = hue.slate } = {}) {
  view = view.move(x, y);
  const { tone } = view;
  let drawing = '';
  // A stone foot up to 12 with the shaft on it up to 112. The shaft needs no top face, because the
  // roof starts at that very height and covers it.
  const post = (u: number) =>
    box(view, u - 11, u + 11, -11, 11, 0, 12, hue.stone) +
    box(view, u - 6, u + 6, -6, 6, 12, 112, colour, { top: false });
  for (const u of [-70, 70]) drawing += post(u);
  const pen = view.front(0, -6, 0);
  // The beams are flat rectangles in the plane of the shafts' front face, not boxes, so the front
  // tone has to be applied to their colours here.
  drawing +=
    pen.inked(rect(-78, -96, 156, 13, 2), tone.front(hue.indigo), PART) +
    pen.inked(rect(-66, -118, 132, 15, 2), tone.front(colour), PART) +
    [-46, 0, 46].map((u) => pen.flat(oval(u, -89.5, 4, 4), hue.gold)).join('');
  drawing += roof(view, {
    size: [190, 46, 26],
    z: 112,
    kind: 'gable',
    colour: tile,
    tileWidth: 21,
    gableWall: hue.lacquer,
    overhang: 8,
    ridgeWidth: 7,
  });
  // The name board stands at depth -26, well in front of the beams at -6. It and the lanterns
  // follow the roof, so the eaves cannot paint over them.
  return (
    drawing +
    board(view.front(0, -26, 100), 56, 27, text, { size: 23 }) +
    lantern(view.front(-44, -12, 84), 0.5) +
    lantern(view.front(44, -12, 84), 0.5)
  );
}

/**
 * The dark band over the shoulders comes before the head, which covers its middle. The bamboo
 * starts at (14, -20), and the paw is painted over that end last of all, so the panda seems to
 * grip it.
 */
export function panda(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  const w = '#f7f1e2';
  const b = '#37302f';
  return (
    shadow(pen, 30, 9) +
    pen.solid(oval(0, -19, 23, 20), w) +
    pen.solid('M-22 -26Q0 -38 22 -26L20 -17Q0 -26 -20 -17Z', b, { ink: 0 }) +
    pen.solid(oval(-17, -4, 9, 7.5), b, { ink: FINE }) +
    pen.solid(oval(17, -4, 9, 7.5), b, { ink: FINE }) +
    pen.inked(oval(-15, -62, 7, 7), b, FINE) +
    pen.inked(oval(15, -62, 7, 7), b, FINE) +
    pen.solid(oval(0, -47, 21, 18.5), w) +
    pen.flat('M-13 -50Q-9 -56 -4 -50Q-4 -43 -10 -42Q-15 -44 -13 -50Z', b) +
    pen.flat('M13 -50Q9 -56 4 -50Q4 -43 10 -42Q15 -44 13 -50Z', b) +
    pen.flat(oval(-8, -48, 1.8), w) +
    pen.flat(oval(8, -48, 1.8), w) +
    pen.flat(oval(0, -42, 3.2, 2.4), b) +
    pen.line('M-4 -37Q0 -34 4 -37', hue.ink, 2.4) +
    pen.cord('M14 -20L30 -46', '#8fb84a', 4, 2) +
    pen.solid(oval(15, -22, 7.5, 7), b, { ink: FINE })
  );
}

/**
 * The wings go first, so that the body covers their roots; the black tips reuse the outer corner
 * of their wing and must move with it. No shadow is drawn, so the crane can hang in the sky.
 */
export function crane(pen: Pen, scale = 1, f = 1) {
  pen = pen.at(0, 0, scale, scale * f);
  return (
    pen.inked('M-8 0Q-26 -28 -52 -26Q-40 -14 -34 -8Q-22 4 -8 6Z', '#fbf6ea', FINE) +
    pen.inked('M-52 -26L-36 -12L-42 -24Z', hue.ink, 2) +
    pen.inked('M4 2Q6 -30 30 -40Q28 -20 24 -10Q18 2 4 6Z', '#fbf6ea', FINE) +
    pen.inked('M30 -40L24 -18L22 -32Z', hue.ink, 2) +
    pen.line('M-24 10L-40 16', hue.ink, 3) +
    pen.solid('M-26 8Q-4 -8 14 2Q26 4 40 -4L42 0Q28 12 12 11Q-6 16 -26 8Z', '#fbf6ea', { ink: FINE }) +
    pen.inked('M40 -3L52 -2L42 1Z', hue.gold, 2) +
    pen.flat(oval(39, -4, 3, 2.4), hue.cinnabar)
  );
}

/**
 * The pale ripple comes first and the body sits over it, reaching a little below y = 0, so the
 * origin is the water line and not a foot.
 */
export function duck(pen: Pen, scale = 1, f = 1) {
  pen = pen.at(0, 0, scale, scale * f);
  return (
    pen.line('M-22 3Q0 12 24 3', '#f1f8ec', 3, 0.8) +
    pen.solid('M-18 -6Q-22 -12 -20 -14Q-10 -10 4 -10Q14 -8 14 0Q4 6 -10 4Q-18 2 -18 -6Z', '#b98252', { ink: FINE }) +
    pen.solid(oval(10, -14, 7, 7), '#3f7a5c', { ink: FINE }) +
    pen.inked('M16 -14L24 -12L16 -10Z', hue.gold, 2) +
    pen.flat(oval(12, -15, 1.5), hue.snow)
  );
}

export function haystack(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  const paint = '#dcb95e';
  return (
    shadow(pen, 34, 10) +
    pen.solid('M-32 -2Q-34 -40 0 -56Q34 -40 32 -2Q0 8 -32 -2Z', paint, { depth: [8, 4] }) +
    pen.line(
      'M-18 -12L-14 -26M-4 -8L-2 -24M10 -12L8 -28M-8 -32L-4 -42M6 -36L4 -44M20 -10L17 -20',
      darken(paint, 0.34),
      3,
    ) +
    pen.cord('M0 -54L0 -66', hue.wood, 3.6, 2.2)
  );
}

export function well(view: View, x = 0, y = 0) {
  view = view.move(x, y);
  const u = view.card(0, 0);
  // The upright posts reach -66 on the card, while the roof begins at z = 62. It is drawn last and
  // hides the ends of the posts. The rope ends at -30, at the far edge of the water's oval.
  return (
    shadow(u, 34, 12) +
    u.solid('M-26 -24L-26 -2Q0 12 26 -2L26 -24Z', hue.stone) +
    u.line('M-14 -12L-14 2M2 -14L2 6M16 -12L16 2', darken(hue.stone, 0.3), 2.4) +
    u.inked(oval(0, -24, 26, 10), lighten(hue.stone, 0.3), PART) +
    u.inked(oval(0, -24, 17, 6), '#3f6f78', FINE) +
    [-24, 24].map((a) => u.cord(`M${a} -22L${a} -66`, hue.wood, 5.4, 2.8)).join('') +
    u.line('M0 -62L0 -30', hue.ink, 3) +
    roof(view, {
      size: [78, 44, 24],
      z: 62,
      kind: 'gable',
      colour: hue.slate,
      tileWidth: 19,
      ridgeWidth: 6,
      overhang: 8,
      ornaments: false,
      gableWall: hue.wood,
    })
  );
}

/**
 * Legs and tail come before the body, which hides their upper ends, and the horns before the head
 * for the same reason. The muzzle then lies over the head and carries the nostrils, so they have
 * to stay at the end.
 */
export function buffalo(pen: Pen, scale = 1, f = 1) {
  pen = pen.at(0, 0, scale, scale * f);
  const paint = '#7a6f72';
  return (
    shadow(pen, 42, 10) +
    [-24, -8, 14, 26].map((x) => pen.solid(rect(x - 6, -16, 12, 17, 4), darken(paint, 0.14), { ink: FINE })).join('') +
    pen.cord('M36 -38Q46 -30 42 -16', paint, 3, 2) +
    pen.solid('M-32 -26Q-34 -48 -4 -48Q34 -50 38 -30Q38 -10 20 -9L-18 -9Q-32 -10 -32 -26Z', paint, { depth: [4, 6] }) +
    pen.inked('M-40 -50Q-62 -50 -60 -66Q-50 -58 -38 -58M-26 -52Q-8 -56 -12 -70Q-20 -60 -30 -58', '#e9dcc0', FINE) +
    pen.solid('M-48 -52Q-34 -62 -22 -52Q-20 -34 -28 -24Q-38 -20 -46 -26Q-52 -38 -48 -52Z', lighten(paint, 0.08)) +
    pen.solid(oval(-38, -28, 10, 7), lighten(paint, 0.3), { ink: FINE }) +
    pen.flat(oval(-44, -42, 2, 3), hue.ink) +
    pen.flat(oval(-30, -42, 2, 3), hue.ink) +
    pen.flat(oval(-41, -28, 1.6), hue.ink) +
    pen.flat(oval(-35, -28, 1.6), hue.ink)
  );
}

/** The trade mark a house wears on its roof: a disc that reads at a hundred pixels. */
export function emblem(pen: Pen, scale = 1, kind = 'swords') {
  pen = pen.at(0, 0, scale);
  // The rim and the inner field are both centred at (0, -32), and every kind of emblem is laid out
  // around that point. The rim is 8 wide, from radius 25 to 33.
  const disc = (a: string, b: string) =>
    pen.solid(oval(0, -32, 33, 33), a, { depth: [4, 4] }) + pen.inked(oval(0, -32, 25, 25), b, FINE);
  // The crescent is one closed outline of an outer and an inner curve that meet at its upper tip.
  // The stars have eight corners, four points at a distance of 5 and four notches at 1.6 in both
  // directions.
  if (kind === 'moon')
    return (
      disc(hue.gold, hue.indigo) +
      pen.inked('M8 -50Q-16 -48 -16 -30Q-14 -12 8 -13Q-2 -20 -2 -32Q-2 -44 8 -50Z', '#ffe7a0', FINE) +
      [
        [10, -38],
        [14, -24],
      ]
        .map(([x, y]) =>
          pen.flat(
            `M${x} ${y - 5}L${x + 1.6} ${y - 1.6}L${x + 5} ${y}L${x + 1.6} ${y + 1.6}L${x} ${y + 5}L${x - 1.6} ${y + 1.6}L${x - 5} ${y}L${x - 1.6} ${y - 1.6}Z`,
            '#ffe7a0',
          ),
        )
        .join('')
    );
  // Any kind other than 'moon' gives crossed swords. The grips lie at 21 on either side and the
  // blades lean inwards by 42 degrees, so they cross about 23 above the grips, at the disc's
  // centre. Changing the angle alone would move the crossing off centre.
  return disc(hue.gold, '#f6ead0') + sword(pen.at(-21, -9), 0.78, 42) + sword(pen.at(21, -9), 0.78, -42);
}

/**
 * The pestle and the leaves start at -40 and -44, behind the rim, which spans -47 to -38. The rim
 * is painted after them and hides those ends, so they seem to stand in the bowl.
 */
export function mortar(pen: Pen, scale = 1) {
  pen = pen.at(0, 0, scale);
  const paint = '#b3aa9c';
  return (
    shadow(pen, 34, 10) +
    pen.cord('M6 -40L26 -78', '#d5ccba', 11, 4) +
    pen.inked('M-14 -44Q-22 -58 -12 -68Q-4 -60 -4 -46Z', '#6d9a4a', FINE) +
    pen.inked('M-4 -44Q-6 -60 6 -64Q10 -54 4 -44Z', '#8fb653', FINE) +
    pen.solid('M-34 -42Q-32 -10 -14 -8L-18 0L18 0L14 -8Q32 -10 34 -42Z', paint, { depth: [7, 4] }) +
    pen.line('M-34 -42Q0 -30 34 -42', hue.ink, FINE) +
    pen.inked(rect(-37, -47, 74, 9, 4), lighten(paint, 0.3), PART) +
    shine(pen, 'M-26 -32Q-24 -20 -17 -15')
  );
}

/** Everything small that stands about in the towns. Each is drawn at the place of the view it gets. */

import { flag, lantern } from './fittings';
import { soil } from './ground';
import { darken, FINE, hue, lighten, mix, oval, type Pen, rect, rng, type View } from './kit';
import { bush, flowers, lotus, reeds } from './nature';
import type { Placed } from './plan/town';
import * as props from './props';
import { trees } from './trees';
import { crock, parcels, towels } from './wares';

/**
 * Besides the snowman and the heaps, this tint paints the salt cone, the pillow of the bed and the
 * white of the sheep's eye, so a change shows well beyond the winter things.
 */
const SNOW = '#fbfaf2';
/**
 * Gives the drawing as a string, and drawings are joined with +. Later text is painted over
 * earlier text, so within each function the order of the terms decides what covers what.
 */
type Sight = (view: View, seed: number) => string;

/** A card-like prop at the middle of the view. */
const card =
  (draw: (pen: Pen, scale: number, seed: number) => string, k = 1): Sight =>
  (view, seed) =>
    draw(view.card(0, 0), k, seed);

/**
 * The foot stands at `x` on the ground line. The height is given as a positive number and negated
 * here, because y grows downwards.
 */
const post = (pen: Pen, x: number, height: number, colour = hue.wood) =>
  pen.cord(`M${x} 0L${x} ${-height}`, colour, 5, 2.5);

/**
 * The shaft is painted first and ends at -46, while the hem in the middle curves up only to -38.
 * The canopy thus hides the top 8 units of the shaft and no gap shows.
 */
export function umbrella(pen: Pen, scale = 1, colour: string = hue.cinnabar): string {
  // From here on the numbers are in unscaled units with the foot at 0, 0. The scale must be
  // applied just this once.
  pen = pen.at(0, 0, scale);
  return (
    props.shadow(pen, 24, 8) +
    pen.cord('M0 0L0 -46', hue.woodLight, 3, 2) +
    pen.solid('M-36 -34Q-30 -66 0 -70Q30 -66 36 -34Q24 -42 12 -34Q0 -42 -12 -34Q-24 -42 -36 -34Z', colour, {
      depth: [6, 4],
    }) +
    pen.line('M0 -70Q-14 -56 -12 -34M0 -70Q14 -56 12 -34', darken(colour, 0.35), 2.4) +
    pen.line('M0 -70L0 -77', hue.ink, 5)
  );
}

/** A kite that lies in the grass because no wind wants it. */
export function kite(pen: Pen, scale = 1, seed = 1): string {
  // Both the tilt and the colour come from these dice, in that order. A throw added before them
  // would change every kite already placed.
  const dice = rng(seed * 13);
  // Lifted by 6 before it is turned, so the kite turns about its own middle and not about the
  // point on the ground.
  pen = pen.at(0, -6, scale).turned(dice.r(-40, 40));
  const colour = dice.pick([hue.cinnabar, '#e9b84a', hue.jade, hue.indigo, '#e58aa0']);
  return (
    pen.line('M0 22Q14 32 6 44Q-4 54 10 62', lighten(colour, 0.2), 4) +
    pen.solid('M0 -24L21 0L0 24L-21 0Z', colour, { ink: FINE, depth: [4, 3] }) +
    pen.line('M0 -24L0 24M-21 0L21 0', lighten(colour, 0.6), 2.4)
  );
}

/**
 * Takes only two parameters, although `card` also hands over a seed. The seed is dropped, so all
 * hives look alike.
 */
const beehive = (pen: Pen, scale: number) => {
  pen = pen.at(0, 0, scale);
  return (
    props.shadow(pen, 22, 7) +
    pen.solid(rect(-18, -10, 36, 10, 2), hue.wood, { ink: FINE }) +
    pen.solid('M-18 -10Q-22 -46 0 -50Q22 -46 18 -10Z', '#e8bb58') +
    pen.line('M-19 -20Q0 -15 19 -20M-18 -31Q0 -26 18 -31M-13 -42Q0 -38 13 -42', '#a87a30', 2.6) +
    pen.flat(oval(0, -15, 5, 4), hue.ink) +
    [
      [26, -44],
      [-25, -50],
      [16, -60],
    ]
      .map(([x, y]) => pen.inked(oval(x, y, 3.4, 2.6), hue.gold, 1.8))
      .join('')
  );
};

/**
 * The crossbar is painted after the fish, so it lies over the ends of their tails at -52 and they
 * seem to hang from it.
 */
const fishRack = (pen: Pen, scale: number) => {
  pen = pen.at(0, 0, scale);
  // The control points lie 8 to each side, but a quadratic curve reaches only half of that, so a
  // body is 8 wide. Set 13 apart, the fish keep about 5 of air between them, less their ink.
  const fish = (x: number) =>
    pen.inked(`M${x} -46L${x - 5} -52L${x + 5} -52Z`, '#8fb3b9', 2) +
    pen.solid(`M${x} -48Q${x - 8} -32 ${x} -16Q${x + 8} -32 ${x} -48Z`, '#a9c7c9', { ink: FINE });
  return (
    props.shadow(pen, 36, 7) +
    post(pen, -32, 58) +
    post(pen, 32, 58) +
    [-19, -6, 7, 20].map(fish).join('') +
    pen.cord('M-38 -54L38 -54', hue.woodLight, 4, 2.5)
  );
};

/**
 * The coloured panels repeat the two outer curves of the canvas, from the peak at -94 to -58 and
 * to 60. Change one of these curves and the other has to follow, or the canvas will show beside
 * its panels.
 */
export function tent(pen: Pen, scale = 1, colour = '#d9694a'): string {
  pen = pen.at(0, 0, scale);
  return (
    pen.flat(oval(10, 2, 64, 17), '#2c1c38', 0.24) +
    pen.line('M0 -92L0 -108', hue.ink, 8) +
    flag(pen.at(2, -108), 16, 14, '', { colour: hue.gold }) +
    pen.solid('M-58 0Q-20 -40 0 -94Q20 -40 60 -4Q20 10 -58 0Z', '#f1e0bb', { depth: [14, 4] }) +
    pen.inked('M-58 0Q-20 -40 0 -94Q-8 -40 -22 3ZM22 4Q12 -40 0 -94Q20 -40 60 -4Z', colour, FINE) +
    pen.inked('M-12 4Q-4 -28 0 -46Q6 -26 14 4Z', '#5b3a32', FINE)
  );
}

/**
 * The legs come first so that the body covers their upper ends, and the saddle cloth comes after
 * the body and neck.
 */
function camel(pen: Pen, scale = 1, side = 1): string {
  // A `side` of -1 makes one scale negative and mirrors the animal. The head is drawn at negative
  // x, so 1 looks left and -1 looks right.
  pen = pen.at(0, 0, scale, scale * side);
  const coat = '#d5a566';
  return (
    props.shadow(pen, 44, 11) +
    [-22, -10, 16, 27].map((x) => pen.solid(rect(x - 4.5, -28, 9, 29, 3), darken(coat, 0.12), { ink: FINE })).join('') +
    pen.solid('M-30 -30Q-34 -50 -20 -54Q-14 -76 -3 -56Q4 -52 9 -58Q18 -76 27 -54Q40 -46 34 -30Q14 -20 -30 -30Z', coat, {
      depth: [4, 6],
    }) +
    pen.solid('M-28 -40Q-44 -44 -44 -66L-46 -84Q-44 -94 -34 -92L-30 -70Q-26 -56 -20 -52Z', coat) +
    pen.solid('M-34 -94Q-44 -98 -62 -88Q-64 -78 -52 -78L-36 -78Z', lighten(coat, 0.12)) +
    pen.line('M-48 -86Q-44 -83 -40 -86', hue.ink, 2.6) +
    pen.flat(oval(-57, -84, 1.6), hue.ink) +
    pen.solid('M-14 -58Q2 -44 18 -58L20 -34Q2 -28 -16 -34Z', hue.cinnabar, { ink: FINE }) +
    pen.line('M-15 -40Q2 -34 19 -40', hue.gold, 4)
  );
}

/**
 * The oval has its centre at -18 and a half height of 19, so it reaches from -37 to 1. The middle
 * stripe runs between just these two heights and the stalk starts at -37; resize them together.
 */
function melon(pen: Pen, scale = 1, colour = '#6f9a45'): string {
  pen = pen.at(0, 0, scale);
  return (
    props.shadow(pen, 26, 8) +
    pen.solid(oval(0, -18, 26, 19), colour, { depth: [6, 4] }) +
    pen.line('M-12 -34Q-20 -18 -12 -2M0 -37L0 1M12 -34Q20 -18 12 -2', darken(colour, 0.3), 4) +
    pen.line('M0 -37Q2 -46 12 -46', '#5d7f3a', 4.5) +
    pen.line('M-18 -20Q-17 -28 -11 -31', lighten(colour, 0.6), 3.6)
  );
}

/** A bag that has been packed for ten years; a flower grows on it. */
export function luggage(pen: Pen, scale = 1, seed = 1): string {
  // The flower is painted last, with its stem starting at -31, the upper edge of the bag.
  pen = pen.at(0, 0, scale);
  // The remainder picks one of three for whole seeds from 0 up. A negative or broken seed would
  // find no entry, as -1 % 3 is -1 in JavaScript. The same holds wherever a seed picks from a list
  // this way.
  const colour = ['#a9663d', '#7d5a86', '#5f8f86'][seed % 3];
  return (
    props.shadow(pen, 26, 8) +
    pen.cord('M-8 -30Q-8 -40 0 -40Q8 -40 8 -30', hue.lacquer, 3.4, 2.3) +
    pen.solid(rect(-23, -31, 46, 31, 5), colour) +
    pen.line('M-12 -31L-12 0M12 -31L12 0', lighten(colour, 0.4), 5) +
    pen.inked(rect(-4, -20, 8, 8, 2), hue.gold, 2) +
    pen.line('M16 -31L18 -43', hue.moss, 3) +
    pen.inked(oval(18, -46, 5), '#f2b7c0', 2)
  );
}

/**
 * The rails are painted before the rungs, so the rungs lie across them.
 */
const ladder = (pen: Pen, scale: number) => {
  pen = pen.at(0, 0, scale);
  // The rungs are worked out from the ends of these rails: the left one moves by 10 and -84, the
  // right one by 6 and -84. At t = 0.51 a rung runs from about -8.9, -42.8 to 15.1, -40.8. New
  // rails need new numbers in the formula.
  const rails = 'M-14 0L-4 -84M12 2L18 -82';
  return (
    props.shadow(pen, 18, 6) +
    pen.cord(rails, hue.woodLight, 4, 2.5) +
    [0.15, 0.33, 0.51, 0.69, 0.87]
      .map((t) => pen.line(`M${-14 + 10 * t} ${-84 * t}L${12 + 6 * t} ${2 - 84 * t}`, hue.wood, 4.4))
      .join('')
  );
};

/**
 * The lower ball reaches up to -39 and the head down to -34, so they overlap by 5. The scarf is
 * painted after both and covers the seam between them.
 */
export function snowman(pen: Pen, scale = 1, seed = 1): string {
  pen = pen.at(0, 0, scale);
  // Only the scarf depends on the seed.
  const scarf = [hue.cinnabar, hue.indigo, hue.jade][seed % 3];
  return (
    pen.flat(oval(5, 1, 27, 8), '#7d93a8', 0.35) +
    pen.solid(oval(0, -19, 24, 20), SNOW, { shade: '#c9d7e2' }) +
    pen.solid(oval(0, -50, 17, 16), SNOW, { shade: '#c9d7e2' }) +
    pen.cord('M-15 -38Q0 -32 15 -38', scarf, 4.6, 1.7) +
    pen.flat(oval(-6, -53, 2), hue.ink) +
    pen.flat(oval(5, -53, 2), hue.ink) +
    pen.inked('M-1 -49L-13 -46L-1 -45Z', '#ee8b3d', 2) +
    pen.solid('M-19 -62L0 -78L19 -62Z', '#dcb565', { ink: FINE }) +
    pen.line('M23 -22L40 -40', '#6d4c40', 4.5)
  );
}

/**
 * The fleece is painted in two rounds. First every tuft gets a thick dark outline, then every tuft
 * is filled again without one. The second round hides the outlines inside the fleece, so a single
 * contour is left around the whole. Joining the two rounds into one would bring the inner rings
 * back.
 */
function sheep(pen: Pen, scale = 1, side = 1): string {
  // The head lies at negative x, so a `side` of 1 looks left and -1 mirrors the sheep to the
  // right.
  pen = pen.at(0, 0, scale, scale * side);
  // Each entry is x, y and radius. The first four get the highlight, moved 2 up and left and 0.6
  // times as large, so a tuft of 11 gets one of 6.6. Keep the upper tufts at the head of the list.
  const wool = [
    [-16, -24, 11],
    [-4, -30, 12],
    [10, -29, 12],
    [19, -20, 10],
    [-18, -14, 9],
    [2, -15, 13],
    [14, -12, 9],
  ];
  return (
    props.shadow(pen, 27, 7) +
    [-10, -2, 9, 15].map((x) => pen.line(`M${x} -8L${x} 1`, hue.ink, 6)).join('') +
    wool.map(([x, y, a]) => pen.inked(oval(x, y, a), hue.ink, 5)).join('') +
    wool.map(([x, y, a]) => pen.flat(oval(x, y, a), '#f6f0e2')).join('') +
    wool
      .slice(0, 4)
      .map(([x, y, a]) => pen.flat(oval(x - 2, y - 2, a * 0.6), '#fffdf6'))
      .join('') +
    pen.solid(oval(-26, -24, 9, 8), '#5a4a44', { ink: FINE }) +
    pen.flat(oval(-29, -25, 1.8), SNOW) +
    pen.line('M-20 -30L-13 -33', hue.ink, 5)
  );
}

/**
 * `parcels` wants the view itself, while `card` hands on only a pen. That is why this one is
 * written as a full Sight. The load is painted last, on top of the boards.
 */
const sledge: Sight = (view) => {
  const u = view.card(0, 0);
  return (
    u.flat(oval(4, 3, 44, 11), '#7d93a8', 0.35) +
    u.cord('M-46 -14Q-44 0 -32 0L40 0', hue.cinnabar, 4, 2.5) +
    u.solid(rect(-34, -17, 72, 9, 3), hue.woodLight, { ink: FINE }) +
    parcels(view, 2, 0, 16, 3)
  );
};

const saltCone = (pen: Pen, scale: number, seed: number) => {
  // The seed sets the size as well: seed 1 gives 0.94 and seed 3 gives 1.22. Nothing caps it, so a
  // large seed makes a huge cone.
  pen = pen.at(0, 0, scale * (0.8 + seed * 0.14));
  return (
    pen.flat(oval(6, 1, 34, 9), '#7d93a8', 0.3) +
    pen.solid('M-32 0Q-12 -22 0 -48Q12 -22 34 -2Q0 8 -32 0Z', SNOW, { ink: 3, depth: [12, 3], shade: '#c9d9e0' })
  );
};

/**
 * Tower, door, window and cap are painted before the sails, which pass in front of them. The knob
 * comes last and covers the spot where the four poles meet.
 */
const windmill: Sight = (view) => {
  const u = view.card(0, 0);
  // All sails turn about this point. Their poles are 74 long, so even one that points straight
  // down ends 30 above the ground.
  const hub = u.at(0, -104);
  // Each sail starts again from the unturned hub, so the angles are counted from upright and do
  // not add up. The four turns are 90 apart, which keeps the cross regular.
  const sail = (turn: number) => {
    const s = hub.turned(turn);
    return (
      s.cord('M0 0L0 -74', hue.wood, 3.6, 2.2) +
      s.solid('M3 -14L24 -18L22 -72L3 -72Z', '#f3e3be', { ink: FINE }) +
      s.line('M3 -32L23 -35M3 -52L22 -54', '#b98f5d', 2.2)
    );
  };
  return (
    u.flat(oval(14, 2, 46, 13), '#2c1c38', 0.24) +
    u.solid('M-30 0L-19 -98L19 -98L30 0Q0 10 -30 0Z', '#e9d8b4', { depth: [12, 0] }) +
    u.inked('M-9 4L-9 -22Q0 -34 9 -22L9 4Z', '#6b4634', FINE) +
    u.inked(rect(-7, -68, 14, 15, 2), hue.lamp, FINE) +
    u.solid('M-28 -96Q0 -142 28 -96Q0 -88 -28 -96Z', '#b5604a') +
    [20, 110, 200, 290].map(sail).join('') +
    hub.inked(oval(0, 0, 7), hue.gold, FINE)
  );
};

const shells = (pen: Pen, scale: number, seed: number) => {
  pen = pen.at(0, 0, scale);
  // Thrown once for each shell, in the order of the list. The places are fixed; only the colours
  // differ from seed to seed.
  const dice = rng(seed * 5);
  return [
    [-17, 0],
    [3, -8],
    [18, 3],
    [-2, 8],
  ]
    .map(([x, y]) => {
      // Kept in a variable because the ribs need a darker tone of the same colour. A second throw
      // would give ribs that do not match their shell.
      const paint = dice.pick(['#f6d3c6', '#fbf3e4', '#e9b9a8', '#cfe0dd']);
      return (
        pen.solid(
          `M${x - 10} ${y}Q${x - 9} ${y - 15} ${x} ${y - 15}Q${x + 9} ${y - 15} ${x + 10} ${y}Q${x} ${y + 5} ${x - 10} ${y}Z`,
          paint,
          { ink: 2.2, depth: [2, 2] },
        ) +
        pen.line(
          `M${x} ${y}L${x - 5} ${y - 12}M${x} ${y}L${x + 5} ${y - 12}M${x} ${y}L${x} ${y - 14}`,
          darken(paint, 0.25),
          1.8,
        )
      );
    })
    .join('');
};

const milestone = (pen: Pen, scale: number) => {
  pen = pen.at(0, 0, scale);
  return (
    props.shadow(pen, 17, 6) +
    pen.solid('M-14 0L-14 -34Q-14 -46 0 -46Q14 -46 14 -34L14 0Z', '#c3b8a5') +
    pen.line('M-7 -32L7 -32M-7 -24L7 -24M-7 -16L3 -16', '#7f7467', 3)
  );
};

/** A mat in the street; the toes of a sleeper stick out. */
const bed = (pen: Pen, scale: number, seed: number) => {
  pen = pen.at(0, 0, scale);
  // The seam on the quilt is a lighter tone of this colour, so the two change together. The quilt
  // is painted after the pillow and the sleeper and lies over them.
  const quilt = [hue.jade, '#d9694a', hue.indigo][seed % 3];
  return (
    props.shadow(pen, 38, 12) +
    pen.solid('M-38 -8L20 -20L40 -8L-18 6Z', '#e3c98c') +
    pen.inked('M-38 -8L-38 0L-18 14L-18 6ZM-18 6L-18 14L40 0L40 -8Z', hue.wood, FINE) +
    pen.inked(oval(-22, -11, 11, 6), SNOW, FINE) +
    pen.inked(oval(-18, -16, 7.5, 7), '#f3cfae', FINE) +
    pen.inked('M-24 -17Q-20 -26 -12 -19', '#3a3034', 2) +
    pen.solid('M-14 -14Q6 -32 32 -13Q18 0 -4 2Q-14 -4 -14 -14Z', quilt) +
    pen.line('M0 -20Q8 -10 4 0', lighten(quilt, 0.5), 2.6)
  );
};

/**
 * This is not the `screen` pen that other files take from the kit. That pen cannot be imported
 * here under its own name without a clash.
 */
const screen = (pen: Pen, scale: number, seed: number) => {
  pen = pen.at(0, 0, scale);
  // Odd seeds show the first figure, even seeds the second. Both must stay within the sheet, which
  // spans -38 to 38 across and -72 to -8 in height.
  const figure =
    seed % 2
      ? 'M-8 -22Q-14 -50 0 -54Q14 -50 8 -22ZM-18 -44L18 -34'
      : 'M-16 -22Q-20 -40 -4 -42L4 -54L10 -42Q20 -36 14 -22Z';
  // The posts stand exactly on the side edges of the sheet and the bar on its top edge. They are
  // painted last, so they cover those edges.
  return (
    props.shadow(pen, 42, 9) +
    pen.solid(rect(-38, -72, 76, 64, 3), '#fbe3b0', { depth: [10, 0] }) +
    pen.flat(figure, '#4a2e34') +
    post(pen, -38, 76, hue.cinnabar) +
    post(pen, 38, 76, hue.cinnabar) +
    pen.cord('M-44 -72L44 -72', hue.cinnabar, 5, 2.5)
  );
};

/** A tree that has caught hats and keeps them. */
const hatTree = (pen: Pen, scale: number, seed: number) => {
  // The tree receives the plain pen and the scale as two arguments, whereas the hats are drawn
  // directly and need a pen that is already scaled.
  const q = pen.at(0, 0, scale);
  // These places are in unscaled units and do not depend on the seed. The colours are matched by
  // index, so a fifth hat needs a fifth colour.
  const hats = [
    [-30, -74],
    [26, -84],
    [-4, -96],
    [40, -60],
  ];
  return (
    trees.bare(pen, scale, seed) +
    hats
      .map(([x, y], i) =>
        q.solid(
          `M${x - 15} ${y}L${x} ${y - 14}L${x + 15} ${y}Q${x} ${y + 5} ${x - 15} ${y}Z`,
          ['#dcb565', '#7d5a86', '#c9473a', '#5f8f86'][i],
          { ink: FINE, depth: [3, 2] },
        ),
      )
      .join('')
  );
};

/**
 * Named so because `flag` is the imported cloth. The cloth hangs 2 to the right of the middle of
 * the pole, and the knob is painted last over the pole's top.
 */
const standingFlag = (pen: Pen, scale: number, seed: number) => {
  pen = pen.at(0, 0, scale);
  return (
    props.shadow(pen, 10, 4) +
    post(pen, 0, 104) +
    flag(pen.at(2, -100), 27, 62, '', { colour: [hue.cinnabar, hue.indigo, hue.gold][seed % 3] }) +
    pen.inked(oval(0, -107, 5), hue.gold, FINE)
  );
};

/**
 * The rope sags to half the depth of its control point, which is -73 in the middle and about -76
 * at 27 to either side. The lanterns sit 3 to 4 below these heights. Whoever changes the rope must
 * move them too.
 */
const lanternLine = (pen: Pen, scale: number) => {
  pen = pen.at(0, 0, scale);
  return (
    props.shadow(pen, 52, 7) +
    post(pen, -50, 88) +
    post(pen, 50, 88) +
    pen.line('M-50 -84Q0 -62 50 -84', hue.ink, 3.4) +
    [
      [-27, -73],
      [0, -69],
      [27, -73],
    ]
      .map(([x, y], i) => lantern(pen.at(x, y), 0.56, [hue.cinnabar, '#f2b84b', hue.cinnabar][i]))
      .join('')
  );
};

const snowHeap = (pen: Pen, scale: number, seed: number) => {
  // Seed 1 gives the size as drawn and seed 3 gives 1.2.
  pen = pen.at(0, 0, scale * (0.9 + seed * 0.1));
  return (
    pen.flat(oval(5, 2, 44, 10), '#7d93a8', 0.26) +
    pen.solid('M-42 2Q-36 -18 -16 -17Q-4 -31 14 -22Q36 -20 42 0Q0 10 -42 2Z', SNOW, {
      ink: 2.6,
      depth: [9, 5],
      shade: '#cbdae4',
      outline: '#8b9dac',
    })
  );
};

/**
 * The thread runs up beside the rod to the tip at 6, -42 and then drops to -2, 0, well inside the
 * water, which is 20 wide to each side. The rod ends at the same tip, so both must be moved
 * together.
 */
const iceHole = (pen: Pen, scale: number) => {
  pen = pen.at(0, 0, scale);
  return (
    pen.inked(oval(0, 0, 27, 11), '#e9f5f6', 2.4, '#8bb3c0') +
    pen.inked(oval(0, 1, 20, 7.5), '#3f7f95', 2.4) +
    pen.line('M26 -2L6 -42L-2 0', hue.ink, 2) +
    pen.cord('M30 2L6 -42', hue.woodLight, 3, 2) +
    props.basket(pen.at(40, 2), 0.6, '#9fc0c6')
  );
};

const table: Sight = (view) => props.table(view, 0, 0);
/**
 * The third crate is raised by 28, the last number of the first one, which stands at nearly the
 * same spot. It is drawn last, so it covers what lies behind it.
 */
const crates: Sight = (view) =>
  props.crate(view, -14, 4, 0, 30, 28) + props.crate(view, 18, -6, 0, 26, 24) + props.crate(view, -12, 4, 28, 22, 20);

/** A tower of rock in the colour of the land. */
const crag: Sight = (view, seed) => {
  const pen = view.card(0, 0);
  // Every block takes three throws: its height, as the argument is worked out before the call,
  // then its colour and its lean. Changing the order or number of blocks reshapes the whole rock.
  const dice = rng(seed * 17);
  const block = (x: number, width: number, height: number) => {
    // `soil` is read while drawing and not when the module loads, so the crag takes the colours
    // that hold at that moment.
    const colour = mix(soil.rock, darken(soil.rock, 0.2), dice());
    // Moves the top and the left shoulder but not the foot. With a lean of 6 the block at -24, 56
    // wide, stands from -52 to 4 while its top runs from about -35 to -3. The grass uses the same
    // top corners and so stays on the rock.
    const lean = dice.r(-6, 6);
    return (
      pen.solid(
        `M${x - width / 2} 4L${x - width * 0.46 + lean} ${-height * 0.7}L${x - width * 0.3 + lean} ${-height}L${x + width * 0.26 + lean} ${-height - 5}L${x + width * 0.46} ${-height * 0.74}L${x + width / 2} 4Z`,
        colour,
        { ink: 3, depth: [width * 0.24, 5], outline: soil.line },
      ) +
      pen.line(
        `M${x - width * 0.2} ${-height * 0.8}L${x - width * 0.24} ${-height * 0.36}M${x + width * 0.06} ${-height * 0.56}L${x + width * 0.02} ${-height * 0.14}`,
        darken(colour, 0.3),
        3,
      ) +
      pen.inked(
        `M${x - width * 0.3 + lean} ${-height}L${x + width * 0.26 + lean} ${-height - 5}L${x + width * 0.4} ${-height * 0.8}Q${x} ${-height * 0.78} ${x - width * 0.42 + lean} ${-height * 0.76}Z`,
        soil.grassLight,
        2.4,
        soil.line,
      )
    );
  };
  // The heights are drawn from ranges that meet at 104 but do not overlap. Each block is therefore
  // no taller than the one painted before it, and the rear ones keep showing above.
  return (
    pen.flat(oval(10, 4, 66, 16), '#2c1c38', 0.2) +
    block(-24, 56, dice.r(104, 138)) +
    block(30, 52, dice.r(72, 104)) +
    block(-2, 60, dice.r(44, 66))
  );
};

/**
 * The type asks for an entry for every kind a plan can place, so a new kind without a drawing
 * fails to compile. The trees are wrapped by `card` in one go; `Object.fromEntries` forgets the
 * names of the keys, hence the cast. They are spread first, so an entry below with the same name
 * would win over a tree.
 */
export const sights: Record<Placed['kind'], Sight> = {
  ...(Object.fromEntries(Object.entries(trees).map(([kind, draw]) => [kind, card(draw)])) as Record<
    keyof typeof trees,
    Sight
  >),
  // The accent colour is for seed 2 alone, not for every third seed: 2 and 5 share the same green,
  // but only 2 gets the accent.
  bush: (view, seed) =>
    bush(view.card(0, 0), 1, seed, ['#7d9a48', '#8aa650', '#6f9455'][seed % 3], seed === 2 ? '#e27a6a' : ''),
  flowers: (view, seed) => flowers(view.card(0, 0), 1.15, seed, ['#fbf6ea', '#f2b7c0', '#f1cf6a'][seed % 3]),
  dryBush: (view, seed) =>
    bush(view.card(0, 0), 0.95, seed, ['#c9a24f', '#b98f4a', '#a9a35a'][seed % 3], seed === 2 ? hue.cinnabar : ''),
  // The cap of snow is a fixed shape laid over the bush at the same spot. It follows neither the
  // seed nor the 0.95 of the bush.
  snowBush: (view, seed) =>
    bush(view.card(0, 0), 0.95, seed, '#6f9486') +
    view.card(0, 0).flat('M-24 -16Q-14 -26 -6 -26Q0 -36 12 -28Q24 -24 27 -14Q12 -20 0 -18Q-12 -18 -24 -16Z', SNOW),
  crag,
  pebble: (view, seed) => props.rock(view.card(0, 0), 0.62, '#b3a996', seed),
  haystack: (view) => props.haystack(view.card(0, 0)),
  // Even seeds, 0 among them, give -1.
  buffalo: (view, seed) => props.buffalo(view.card(0, 0), 1, seed % 2 ? 1 : -1),
  panda: card(props.panda, 1.05),
  cart: (view) => props.cart(view),
  barrel: (view) => props.barrel(view.card(0, 0)),
  crates,
  stall: (view) => props.stall(view),
  // The zeros must be written out here to reach the options behind them.
  potStall: (view) => props.stall(view, 0, 0, { colour: hue.indigo, goods: 'pots' }),
  well: (view) => props.well(view),
  // Only seed 3 itself passes a 2; seeds 6 and 9 do not.
  lamp: (view, seed) => props.lampPost(view.card(0, 0), 1, seed === 3 ? 2 : 1),
  // Grows with the seed, from 1.06 at seed 1 to 1.38 at seed 3, whereas the pebble is the same
  // prop held at 0.62.
  stone: (view, seed) => props.rock(view.card(0, 0), 0.9 + seed * 0.16, '#a99f90', seed),
  pot: (view) => props.pot(view.card(0, 0)),
  jar: (view) =>
    props.jar(view.card(0, 0), 0.9, { t: '' }) + props.jar(view.card(24, -14), 0.75, { t: '', colour: '#9a6a45' }),
  basket: (view, seed) => props.basket(view.card(0, 0), 0.95, ['#9dbb4e', '#d98a5a', '#e9bd45'][seed % 3]),
  books: (view) => props.books(view.card(0, 0), 0.8),
  brazier: card(props.brazier),
  drum: card(props.drum),
  dummy: card(props.dummy),
  // Cannot go through `card`, since the third parameter of `umbrella` is a colour and not a seed.
  // The same goes for the tent and the melon.
  umbrella: (view, seed) => umbrella(view.card(0, 0), 0.9, [hue.cinnabar, hue.jade, '#e0a63f'][seed % 3]),
  kite: card(kite),
  beehive: card(beehive),
  fishRack: card(fishRack),
  tent: (view, seed) => tent(view.card(0, 0), 1, ['#d9694a', '#4f8f9a', '#c99a3c'][seed % 3]),
  camel: (view, seed) => camel(view.card(0, 0), 0.9, seed % 2 ? 1 : -1),
  // Size and colour both follow the seed: seed 3 gives full size and, as 3 % 3 is 0, the first
  // colour.
  melon: (view, seed) => melon(view.card(0, 0), 0.7 + seed * 0.1, ['#6f9a45', '#e0b24a', '#86a950'][seed % 3]),
  luggage: card(luggage),
  ladder: card(ladder),
  snowman: card(snowman),
  // `card(sheep)` would compile, but the seed would then be taken for `side` and a seed of 3 would
  // stretch the sheep to three times its width. The seed has to be turned into 1 or -1 first, as
  // for the camel.
  sheep: (view, seed) => sheep(view.card(0, 0), 1, seed % 2 ? 1 : -1),
  sledge,
  saltCone: card(saltCone),
  windmill,
  shells: card(shells),
  milestone: card(milestone),
  table,
  bed: card(bed),
  screen: card(screen),
  hatTree: card(hatTree),
  flag: card(standingFlag),
  lanternLine: card(lanternLine),
  towels: (view) => towels(view.card(0, 0)),
  crock: (view) => crock(view.card(0, 0)),
  snowHeap: card(snowHeap),
  boat: (view) => props.boat(view, 0, 0, { sail: false }),
  sailBoat: (view) => props.boat(view),
  duck: (view, seed) => props.duck(view.card(0, 0), 1, seed % 2 ? 1 : -1),
  lotus: card(lotus, 1.1),
  reeds: card(reeds),
  iceHole: card(iceHole),
};

/** The old tombs: the hill cut open. Each site is a chamber of its own, and the next one lies deeper. */
import { INK, SNOW, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, circle, each, ellipse, flat, freshId, glow, inked, line, rect, rim, verticalFade, within } from '../svg';
import { box as chestBox, openLid } from '../ui/chest';
import { meadow, wash } from '../world/ground';
import { darken, finished, mix, outlined, rng, screen, viewAt } from '../world/kit';
import * as nature from '../world/nature';
import * as props from '../world/props';
import { trees as plants } from '../world/trees';
import { road } from '../world/ways';

const { wood, gold, cinnabar, jade, plum, indigo, lacquer } = tones;
const WIDTH = 750;
/** From one chamber to the next. */
const STEP = 208;
/**
 * Centred in its step: 30 remain at the left and right, and 11 above and below, since 11 + 186 +
 * 11 is STEP. The soil shows in these margins.
 */
const ROOM = { x: 30, y: 11, width: 690, height: 186 };
/**
 * Works out at 171, while the chamber ends at 197. Things placed a little below FLOOR therefore
 * still stand on visible ground.
 */
const FLOOR = ROOM.y + ROOM.height - 26;

const card = (x: number, y: number, scale = 1) => viewAt(x, y, scale).card(0, 0);

// ---------------------------------------------------------------- the hill's inside

/** The deeper, the darker. */
const EARTH = ['#a97a52', '#8f6549', '#735245', '#584448', '#433a48'];
const ROOMS = ['#e0b98a', '#b78f7c', '#8d7c8c', '#5d5a70'];
/**
 * Reads a list of colours as one even gradient, with depth running from 0 to 1. Depth 0.5 in the
 * four ROOMS gives place 1.5, so the second and third colours are mixed with 0.5; in the five
 * EARTH colours it gives place 2, the third colour itself.
 */
const shade = (colours: readonly string[], depth: number): string => {
  // Soil asks for depth 1 at the foot of the last chamber. Without the cap, step would be the last
  // index and step + 1 would lie outside the list; with it, EARTH gives place 3.996, all but the
  // last colour.
  const place = Math.min(Math.max(depth, 0), 0.999) * (colours.length - 1);
  const step = Math.floor(place);
  return mix(colours[step]!, colours[step + 1]!, place - step);
};

/** The outline of a chamber, slightly crooked. */
const cavity = (() => {
  const { x, y, width, height } = ROOM;
  // In the coordinates of one step. The ceiling runs from (64, 14) at the left to (686, 9) at the
  // right, which makes it slope. The same path clips the scene, draws its rim and shapes tombDark,
  // so these three fit each other.
  return `M${x + 34} ${y + 3}C${x + width * 0.3} ${y + 6} ${x + width * 0.6} ${y - 3} ${x + width - 34} ${y - 2}Q${x + width} ${y - 2} ${x + width} ${y + 32}L${x + width - 3} ${y + height - 34}Q${x + width - 2} ${y + height} ${x + width - 36} ${y + height}H${x + 36}Q${x + 2} ${y + height} ${x + 2} ${y + height - 34}L${x + 2} ${y + 37}Q${x} ${y + 3} ${x + 34} ${y + 3}Z`;
})();

/**
 * The lower colour of one step is computed exactly like the upper colour of the next: step 2 of 8
 * ends at depth 0.375, where step 3 begins. That keeps the joint between two pictures invisible.
 */
const soil = (index: number, count: number): string => {
  const fade = freshId('e');
  // Seeded by the index, so that chambers differ. The stones share this one sequence, and an extra
  // roll anywhere would change the stones that follow.
  const dice = rng(index + 3);
  // Odd stones lie near the left edge and even ones near the right, in the margins beside the
  // room. The largest is 18 * 0.7 = 12.6 high from its centre, less than the 14 kept free, so none
  // is cut at the joint between steps.
  const stones = Array.from({ length: 8 }, (_, stone) => {
    const x = stone % 2 ? dice.r(2, 24) : dice.r(WIDTH - 24, WIDTH - 2);
    const size = dice.r(7, 18);
    return flat(ellipse(x, dice.r(14, STEP - 14), size, size * 0.7), '#c9b59a', 0.4);
  });
  return (
    verticalFade(fade, [0, shade(EARTH, index / count)], [1, shade(EARTH, (index + 1) / count)]) +
    flat(rect(0, 0, WIDTH, STEP), `url(#${fade})`) +
    stones.join('')
  );
};

/** A few worn bricks on a chamber's wall. */
function bricks(seed: number): string {
  const dice = rng(seed * 7 + 1);
  let path = '';
  for (let row = 0; row < 5; row++) {
    // Starting at -1 fills the left end of the odd rows, which are shifted by half of 74. What
    // sticks out of the chamber is cut off by the clip in tombs.
    for (let place = -1; place < 10; place++) {
      // Leaves out roughly a quarter of the bricks. A drawn one is an upper edge 40 to 66 long, a
      // gap of 4 and an upright of 30; for row 1, place 0 it starts at (71, 43).
      if (dice() < 0.72) {
        path += `M${ROOM.x + place * 74 + (row % 2) * 37 + 4} ${ROOM.y + row * 32}h${40 + Math.round(dice() * 26)}m4 0v30`;
      }
    }
  }
  return line(path, '#2c1c38', 3, 0.16);
}

/** A ladder through the floor. Its lower half is drawn with the next chamber. */
function ladder(y: number, colour: string): string {
  // Fixed for both halves of a ladder, which have to meet across two pictures. The opening takes
  // 435 to 499, so the scenes keep their larger things to the left of it.
  const x = 467;
  const rungs = each([-8, 8, 24, 40], (step) => `M${x - 16} ${y + step}H${x + 16}`);
  const rails = `M${x - 16} ${y - 22}V${y + 54}M${x + 16} ${y - 22}V${y + 54}`;
  // The opening comes first, then the rungs, then the rails over their ends. Each wooden line lies
  // on a wider one in INK, and the difference shows as its outline: 11 against 4.5 leaves 3.25 on
  // either side.
  return (
    flat(rect(x - 32, y, 64, 32), darken(colour, 0.3)) +
    line(`M${x - 32} ${y + 2}V${y + 30}M${x + 32} ${y + 2}V${y + 30}`, INK, 6) +
    line(rungs, INK, 11) +
    line(rungs, wood.lt, 4.5) +
    line(rails, INK, 12) +
    line(rails, wood.lt, 5)
  );
}

/**
 * The point is the top of the handle, which reaches 40 down, while the flame rises 50. At FLOOR -
 * 44 the handle ends just above the floor; at FLOOR - 66 the torch hangs on the wall.
 */
const torch = (x: number, y: number): string =>
  glow(x, y - 18, 110, 96, '#ffb45a', 0.75) +
  inked(`M${x - 5} ${y}H${x + 5}L${x + 3} ${y + 40}H${x - 3}Z`, wood.base, 4) +
  inked(rect(x - 11, y - 8, 22, 13, 4), gold.base, 4) +
  at(x, y, 1, inked('M-11 -8Q-20 -28 -6 -38Q-6 -28 0 -50Q14 -34 12 -26Q18 -18 11 -8Z', '#f28a3a', 4)) +
  at(x, y, 1, flat('M-5 -9Q-9 -20 0 -30Q8 -20 5 -9Z', '#ffe07a'));

// ---------------------------------------------------------------- what is in the chambers

const bubble = (x: number, y: number, size: number): string =>
  flat(circle(x, y, size), '#bfe8ee', 0.45) +
  rim(circle(x, y, size), '#f2ffff', 3) +
  flat(circle(x - size * 0.35, y - size * 0.35, size * 0.22), '#fff', 0.9);

/** A well from which bubbles rise into the air. */
const well = (): string =>
  glow(150, FLOOR - 40, 150, 80, '#8fd0d8', 0.7) +
  outlined(props.well(viewAt(128, FLOOR + 4, 0.74), 0, 0)) +
  bubble(196, FLOOR - 66, 14) +
  bubble(236, FLOOR - 84, 19) +
  bubble(282, FLOOR - 100, 11) +
  torch(330, FLOOR - 44);

/** The beam of the lighthouse. */
function beam(x: number, y: number): string {
  // The gradient is written out here because this one has to run from left to right, which is the
  // default direction in SVG. It fades to nothing at the far end of the beam; the lower corner, at
  // y 201, falls outside the chamber and is clipped.
  const fade = freshId('b');
  return (
    `<linearGradient id="${fade}"><stop offset="0" stop-color="#ffe9a0" stop-opacity=".6"/>` +
    '<stop offset="1" stop-color="#ffe9a0" stop-opacity="0"/></linearGradient>' +
    flat(`M${x} ${y}L${x + 380} ${y - 62}V${y + 92}Z`, `url(#${fade})`)
  );
}

/** A lighthouse under the ground. */
const lighthouse = (): string =>
  beam(104, FLOOR - 62) +
  glow(104, FLOOR - 62, 70, 56, '#fff0b0', 1) +
  at(
    104,
    FLOOR,
    0.7,
    inked('M-30 2L-20 -68H20L30 2Z', SNOW, 6.5) +
      flat('M-26 -24L-23 -46H23L26 -24Z', cinnabar.lt) +
      inked(rect(-28, -80, 56, 13, 4), lacquer.base, 6) +
      inked(rect(-18, -110, 36, 31, 5), '#ffe07a', 6) +
      inked('M-26 -110Q0 -140 26 -110Z', cinnabar.base, 6),
  ) +
  outlined(props.crate(viewAt(212, FLOOR + 2), 0, 0, 0, 30, 28)) +
  outlined(props.barrel(card(268, FLOOR + 4), 1.1));

/** Books that hang on a line to dry. */
const readingCave = (): string =>
  glow(250, FLOOR - 50, 260, 90, '#ffd9a0', 0.6) +
  line(`M36 ${FLOOR - 96}Q160 ${FLOOR - 66} 290 ${FLOOR - 92}T458 ${FLOOR - 100}`, INK, 6) +
  line(`M36 ${FLOOR - 96}Q160 ${FLOOR - 66} 290 ${FLOOR - 92}T458 ${FLOOR - 100}`, '#e8d3a8', 2.5) +
  each(
    [
      [96, -76, cinnabar.lt, -4],
      [160, -72, jade.lt, 3],
      [222, -78, gold.lt, -3],
    ],
    ([x, y, colour, turn]) =>
      at(
        Number(x),
        FLOOR + Number(y),
        1,
        inked('M-22 -4H22L26 34L0 28L-26 34Z', String(colour), 4) +
          inked('M-17 -2H17L20 24L0 19L-20 24Z', '#fbf6ea', 3) +
          line('M0 0V20', INK, 3) +
          inked(rect(-4, -14, 8, 16, 3), wood.lt, 3),
        Number(turn),
      ),
  ) +
  outlined(props.books(card(74, FLOOR + 4), 1.1)) +
  outlined(props.books(card(286, FLOOR + 4), 0.9));

const jar = (x: number, scale: number, colour: string): string =>
  outlined(props.jar(card(x, FLOOR + 3), scale, { colour: colour, t: '' }));

/** Jars and barrels. */
const cellar = (): string =>
  torch(226, FLOOR - 66) +
  jar(70, 1.7, '#b5663f') +
  jar(126, 1.3, '#5f8f86') +
  outlined(props.barrel(card(176, FLOOR + 4), 1.3)) +
  outlined(props.barrel(card(288, FLOOR + 4), 1.2)) +
  outlined(props.barrel(card(316, FLOOR - 38), 1)) +
  jar(346, 1.1, '#8a5c9a');

/** A waterfall that falls upwards. */
function upwardFall(): string {
  // Each stream is drawn from the floor to 4 above the room's top, so that the chamber's clip
  // hides its upper end.
  const streams = [76, 104, 132, 160, 188].map((x, index) =>
    line(
      `M${x} ${FLOOR}C${x - 8} ${FLOOR - 60} ${x + 8} ${FLOOR - 90} ${x - 2} ${ROOM.y - 4}`,
      index % 2 ? '#f2ffff' : '#a5d8dc',
      9,
      0.85,
    ),
  );
  // The foam gathers at the ceiling, where this water arrives. With a radius of 19 around y 19 or
  // 26 the circles overlap the outline and lose their tops to the clip.
  const foam = [60, 92, 124, 156, 188, 212].map((x, index) =>
    flat(circle(x, ROOM.y + 8 + (index % 2) * 7, 19), '#fff', 0.95),
  );
  const drops = [
    [240, 96],
    [262, 64],
    [40, 82],
  ].map(([x, y]) =>
    inked(
      `M${x - 8} ${y}Q${x - 8} ${y + 10} ${x} ${y + 10}Q${x + 8} ${y + 10} ${x + 8} ${y}Q${x + 6} ${y - 8} ${x} ${y - 18}Q${x - 6} ${y - 8} ${x - 8} ${y}Z`,
      '#a5e0e6',
      3.5,
    ),
  );
  // The pool comes after the streams to cover their lower ends at FLOOR.
  return (
    inked(
      `M52 ${FLOOR + 10}C64 ${FLOOR - 60} 40 ${FLOOR - 100} 58 ${ROOM.y - 10}H216C204 ${FLOOR - 90} 226 ${FLOOR - 50} 210 ${FLOOR + 10}Z`,
      '#6fb6c4',
      5,
    ) +
    streams.join('') +
    foam.join('') +
    flat(ellipse(132, FLOOR + 8, 112, 11), '#8fd0d8') +
    drops.join('') +
    outlined(props.rock(card(300, FLOOR + 4), 0.9, '#a89f92', 3))
  );
}

/**
 * Drawn around the brim, with the crown rising to -32. Mind the order: turn stands before scale
 * here, but at() takes the scale first and the turn last.
 */
const hat = (x: number, y: number, colour: string, turn: number, scale = 1): string =>
  at(
    x,
    y,
    scale,
    inked(ellipse(0, 8, 38, 11), darken(colour, 0.12), 4.5) +
      inked('M-22 6Q-20 -30 0 -32Q20 -30 22 6Q0 14 -22 6Z', colour, 4.5) +
      line('M-21 0Q0 8 21 0', INK, 4),
    turn,
  );

/** Hats in a whirl of wind. */
const hatCave = (): string =>
  each([0, 1, 2], (turn) =>
    line(
      `M${46 + turn * 30} ${FLOOR - 22 - turn * 34}C${150 + turn * 20} ${FLOOR - 70 - turn * 30} ${230} ${FLOOR + 10 - turn * 40} ${350 - turn * 18} ${FLOOR - 40 - turn * 32}q26 -22 4 -34q-22 -4 -20 16`,
      '#f2f0ff',
      6,
      0.45,
    ),
  ) +
  hat(84, FLOOR - 44, '#c9a15c', -18) +
  hat(158, FLOOR - 78, cinnabar.lt, 14, 0.9) +
  hat(220, FLOOR - 30, jade.lt, -9, 0.86) +
  hat(282, FLOOR - 74, '#5b4a66', 24, 0.9) +
  hat(330, FLOOR - 20, plum.lt, 9, 0.7) +
  hat(118, FLOOR - 4, indigo.lt, 0, 0.84) +
  hat(118, FLOOR - 22, gold.lt, 4, 0.7);

/** An empty stage with an open curtain. */
const stage = (): string => {
  // A side of 1 or -1 mirrors the folds about x 196, the middle of the stage. From 60 they start
  // at 60, 77 and 94 and end at 60, 71 and 82, closer together because the curtain narrows
  // downwards.
  const folds = (left: number, side: number) =>
    each([0, 1, 2], (fold) =>
      line(
        `M${left + side * fold * 17} ${ROOM.y}Q${left + side * (fold * 15 + 8)} ${FLOOR - 60} ${left + side * fold * 11} ${FLOOR - 24}`,
        cinnabar.dk,
        4,
      ),
    );
  return (
    glow(196, FLOOR - 40, 150, 110, '#ffe0a0', 0.85) +
    inked(`M40 ${ROOM.y - 6}H108Q112 ${FLOOR - 70} 74 ${FLOOR - 20}H40Z`, cinnabar.base, 5) +
    folds(60, 1) +
    inked(`M352 ${ROOM.y - 6}H284Q280 ${FLOOR - 70} 318 ${FLOOR - 20}H352Z`, cinnabar.base, 5) +
    folds(332, -1) +
    inked(rect(36, FLOOR - 16, 322, 30, 4), wood.base, 5) +
    flat(rect(40, FLOOR - 12, 314, 7), wood.lt) +
    each([76, 136, 196, 256, 316], (x) => inked(circle(x, FLOOR + 4, 6), '#ffe07a', 3.5)) +
    outlined(props.drum(card(112, FLOOR - 14), 0.8))
  );
};

/** A lake with the moon in it. */
const moonLake = (): string =>
  each(
    [
      [66, 92],
      [118, 78],
      [318, 84],
      [356, 106],
      [282, 100],
      [440, 90],
    ],
    ([x, y], index) => flat(circle(x, y, index % 2 ? 3 : 4.5), '#fff6d0', 0.9),
  ) +
  glow(196, FLOOR - 52, 120, 90, '#fff3c8', 0.9) +
  inked(circle(196, FLOOR - 48, 38), '#fff3c8', 5) +
  flat(circle(186, FLOOR - 62, 9) + circle(211, FLOOR - 44, 7) + circle(190, FLOOR - 32, 5), '#e6cf9a') +
  inked(`M20 ${FLOOR - 18}H${WIDTH}V${FLOOR + 40}H20Z`, '#4f7f9a', 5) +
  each([0, 1, 2], (row) => flat(ellipse(196, FLOOR - 8 + row * 11, 52 - row * 12, 4), '#fff3c8', 0.85)) +
  outlined(nature.lotus(card(92, FLOOR + 8), 0.9)) +
  outlined(nature.lotus(card(318, FLOOR + 10), 0.8));

/**
 * The position is the depth: it decides the colours, the seeds of stones and bricks, and which
 * ladders are drawn. Another scene also changes the length, which shifts the shades of the
 * chambers after the first.
 */
const scenes = [well, lighthouse, readingCave, cellar, upwardFall, hatCave, stage, moonLake];

/** The chambers from above to below; each picture fits under the one before. */
export const tombs = scenes.map((scene, index) => (): Drawing => {
  const colour = shade(ROOMS, index / scenes.length);
  const dusk = freshId('d');
  // The wall colour of the chamber below, computed as that chamber computes its own. The two
  // halves of a ladder thus get openings of the same colour.
  const next = shade(ROOMS, (index + 1) / scenes.length);
  // Scenes may draw past the walls, since within() cuts them to the cavity. The rim then covers
  // the cut edge, and the ladders come last because they cross it. The upper ladder is the
  // previous picture's, moved up by STEP from y 195 to -13; the first chamber has none above and
  // the last none below.
  return {
    width: WIDTH,
    height: STEP,
    bleed: 300,
    svg: finished(
      soil(index, scenes.length) +
        within(
          cavity,
          flat(rect(0, 0, WIDTH, STEP), colour) +
            bricks(index + 2) +
            verticalFade(dusk, [0, '#1d1420', 0.5], [1, '#1d1420', 0]) +
            flat(rect(0, 0, WIDTH, 100), `url(#${dusk})`) +
            flat(rect(0, FLOOR, WIDTH, 40), '#2c1c38', 0.36) +
            line(`M0 ${FLOOR}H${WIDTH}`, INK, 4, 0.7) +
            scene(),
        ) +
        rim(cavity, INK, 6) +
        (index ? ladder(ROOM.y + ROOM.height - 2 - STEP, colour) : '') +
        (index < scenes.length - 1 ? ladder(ROOM.y + ROOM.height - 2, next) : ''),
    ),
  };
});

/** The darkness over a chamber that the player has not opened yet. */
export const tombDark = (): Drawing => ({ width: WIDTH, height: STEP, svg: flat(cavity, '#17121f', 0.74) });

/** Eyes that look out of the dark. */
export const eyes = (): Drawing => ({
  width: 44,
  height: 18,
  svg: each([10, 34], (x) => flat(ellipse(x, 9, 9, 7), '#ffe07a') + flat(circle(x + 1, 9, 3), INK)),
});

/** An open chest, for what a team has found. */
export const openChest = (): Drawing => ({
  width: 150,
  height: 150,
  svg:
    glow(75, 80, 75, 70, '#ffe9a8', 0.9) +
    at(
      75,
      142,
      0.44,
      openLid(cinnabar) +
        each([-96, -48, 0, 48, 96], (x, index) => inked(circle(x, -158 - (index % 2) * 16, 32), gold.lt, 6)) +
        chestBox(cinnabar, jade),
    ),
});

// ---------------------------------------------------------------- the entrance

/** A hole in a cliff's foot, with light somewhere inside. */
function cave(x: number, y: number, scale: number): string {
  const plane = screen.at(x, y, scale);
  // Local coordinates with the origin at the middle of the cave's foot, so callers place and size
  // everything with one point and one scale.
  const boulders = [
    [-46, -18, 14],
    [-44, -44, 15],
    [-24, -66, 16],
    [4, -74, 17],
    [30, -62, 15],
    [46, -40, 14],
    [47, -14, 13],
  ] as const;
  // The boulders form an arch and have to come before the dark hole, which covers their inner
  // edges. The faint light lies over the hole.
  return (
    each(boulders, ([left, top, size]) =>
      plane.solid(
        `M${left - size} ${top}Q${left - size} ${top - size} ${left} ${top - size}Q${left + size} ${top - size} ${left + size} ${top}Q${left + size} ${top + size * 0.8} ${left} ${top + size * 0.8}Q${left - size} ${top + size * 0.8} ${left - size} ${top}Z`,
        '#a89a86',
        { ink: 2.6 },
      ),
    ) +
    plane.inked('M-36 4Q-40 -54 0 -60Q40 -54 36 4Z', '#33262e', 3) +
    plane.flat('M-22 4Q-22 -24 0 -26Q22 -24 22 4Z', '#f0a24a', 0.42)
  );
}

/**
 * Tying the kind to the keys of plants lets the compiler reject a tree that does not exist, and
 * keeps the names in the lists below from widening to string.
 */
type Grove = readonly (readonly [x: number, y: number, kind: keyof typeof plants, scale: number])[];
const grown = (grove: Grove): string => each(grove, ([x, y, kind, scale]) => plants[kind](card(x, y), scale, x));
/**
 * The seed follows from the position: 3, 5, 7 and so on. Reordering a list therefore changes the
 * seeds of its peaks as well as which one covers another.
 */
const peaks = (
  list: readonly (readonly [x: number, y: number, width: number, height: number, colour: string])[],
): string =>
  each(list, ([x, y, width, height, colour], index) =>
    nature.peak(card(x, y), width, height, { colour, seed: 3 + 2 * index, line: 2.4 }),
  );

/** Height of the sky above the hill, which only phones with a notch show. */
const ABOVE = 200;
const HILL = 262;

/** The hill with its entrance. Its turf hangs over the first chamber. */
export function tombHill(): Drawing {
  // The last 34 leave room for the turf's fringe below the hill's lower edge at 462.
  const height = ABOVE + HILL + 34;
  // Makes the land 750 / 0.75 = 1000 units wide; the pine at 952 ends up at 714.
  const scale = 0.75;
  // Runs from -6 to 760 so that the ink at both ends falls outside the picture. Along the lower
  // edge each T mirrors the control point before it, which makes the fringe swing up and down.
  const turf = `M-6 -6Q90 -20 190 -8T400 -8T610 -10T760 -6V14Q700 34 650 14T540 16T430 16T320 15T210 16T100 15T-6 14Z`;
  const land =
    peaks([
      [110, 250, 300, 190, '#b9b3c0'],
      [340, 250, 240, 140, '#c9c0c6'],
      [640, 250, 260, 170, '#b3aebd'],
      [900, 250, 300, 200, '#c2bac4'],
    ]) +
    wash(500, 256, 620, 26, 0.95, '#f0e2d2') +
    at(0, 268, 1, meadow(WIDTH / scale, 80, 4)) +
    grown([
      [54, 330, 'pine', 1.1],
      [150, 312, 'fir', 0.9],
      [262, 318, 'broad', 0.9],
      [760, 314, 'fir', 0.9],
      [850, 326, 'plum', 1],
      [952, 334, 'pine', 1.15],
    ]) +
    cave(500, 342, 1.9) +
    outlined(props.lion(card(390, 346), 1.15, 1)) +
    outlined(props.lion(card(612, 346), 1.15, -1));
  // The land stops 2 below the joint, where the turf hides its edge. Beneath that only the fringe
  // is painted, and what lies below the picture shows between its tips.
  return {
    width: WIDTH,
    height,
    bleed: 400,
    svg: finished(
      within(
        rect(0, 0, WIDTH, ABOVE + HILL + 2),
        flat(rect(0, 0, WIDTH, height), '#e6d6c4') + at(0, ABOVE, scale, land),
      ) +
        at(0, ABOVE + HILL, 1, inked(turf, '#8ea653', 5)) +
        at(0, ABOVE + HILL, 1, line('M8 -2Q90 -14 190 -2T400 -2T610 -4T742 0', '#c6cd8b', 5, 0.9)),
    ),
  };
}

/** Before the cave, where a team gathers. As tall as the longest phones. */
export function tombMouth(): Drawing {
  const height = 1700;
  /** The upper edge of the usual screen. */
  const top = (height - 1334) / 2;
  const night = freshId('n');
  const scale = 0.9;
  // The picture's size in units of the land, about 833 by 1889. The meadow needs it to reach the
  // bottom after scaling.
  const [wide, high] = [WIDTH / scale, height / scale];
  // The road enters from x -40 and ends near the cave's foot; the cave is painted later and covers
  // that end.
  const land =
    peaks([
      [110, 250, 300, 200, '#b08f9c'],
      [330, 250, 230, 150, '#c5a2a2'],
      [600, 250, 320, 220, '#a3859a'],
    ]) +
    wash(400, 256, 500, 22, 0.95, '#f8dfc0') +
    at(0, 262, 1, meadow(wide, high, 6)) +
    road(
      [
        [-40, 470],
        [240, 458],
        [480, 448],
        [640, 410],
        [690, 360],
      ],
      84,
      { paved: false },
    ) +
    grown([
      [40, 330, 'pine', 1.1],
      [146, 306, 'fir', 0.9],
      [250, 312, 'broad', 0.8],
      [430, 300, 'fir', 0.8],
      [520, 320, 'pine', 1],
    ]) +
    cave(700, 392, 3.1) +
    outlined(props.lampPost(card(560, 408), 1.3)) +
    nature.bush(card(812, 430), 1.4, 3) +
    nature.flowers(card(330, 400), 1.2, 4);
  // The night is laid over the land from y 583 down, below the cave's foot at about 536, so the
  // entrance stays bright. Its opacity climbs from 0.12 to 0.8 within the first 335, then slowly
  // to 0.94 at the bottom.
  return {
    width: WIDTH,
    height,
    bleed: 400,
    svg: finished(
      flat(rect(0, 0, WIDTH, height), '#f0c9a0') +
        at(0, top, scale, land) +
        verticalFade(night, [0, '#4a2a3a', 0.12], [0.3, '#43273c', 0.8], [1, '#241630', 0.94]) +
        flat(rect(0, top + 400, WIDTH, height - top - 400), `url(#${night})`),
    ),
  };
}

/** Footprints: a place in the team that is still free. */
export const footprints = (): Drawing => ({
  width: 124,
  height: 40,
  svg:
    flat(ellipse(62, 20, 56, 15), '#fff6dc', 0.5) +
    `<path d="${ellipse(62, 20, 56, 15)}" fill="none" stroke="${lacquer.base}" stroke-width="4" stroke-dasharray="12 9"/>` +
    each(
      [
        [48, 17],
        [74, 24],
      ],
      ([x, y]) => flat(ellipse(x, y, 11, 5) + ellipse(x + 15, y, 4, 3), lacquer.base, 0.75),
    ),
});

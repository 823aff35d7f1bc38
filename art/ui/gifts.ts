/** Gift packs are served like dim sum: every present in a steamer of its own, and the accountant lifts the lid. */
import { INK, SNOW, type Tone, tones } from '../palette';
import { draw } from '../people/figure';
import { heroes } from '../people/heroes';
import { person } from '../people/person';
import type { Drawing } from '../pipeline/source';
import { at, body, each, ellipse, flat, glow, inked, line, rect, within } from '../svg';
import { centred, type Frames } from './frames';

/**
 * The steamer and its lid are both painted in this tone, so that they match.
 */
const bamboo: Tone = { hi: '#f6dfa4', lt: '#e5bf78', base: '#cf9f58', dk: '#a67437', deep: '#7a5124' };

const RADIUS = 92;
/**
 * Height of the ellipses against their width: the rim is 92 * 0.3 = 27.6 high from its middle. The
 * rim, the floor, the bands and the foot share this ratio, or they would seem to be seen from
 * different angles.
 */
const FLAT = 0.3;
/**
 * Height of the wall at its sides. In front the foot sags by another 27.6, down to 85.6, which
 * stays inside the half height of 95.
 */
const DEPTH = 58;
/**
 * Half an ellipse from the left side to the right. By default the sweep flag is 0 and the curve
 * sags below y, like the near side of the wall; with back it is 1 and the curve arches above y.
 */
const arc = (y: number, back = false) =>
  `M${-RADIUS} ${y}A${RADIUS} ${RADIUS * FLAT} 0 0 ${back ? 1 : 0} ${RADIUS} ${y}`;

/** An empty steamer; the middle of its rim is the middle of the picture. */
const steamer = (): Drawing =>
  centred(
    208,
    190,
    flat(ellipse(5, DEPTH + 8, RADIUS * 1.04, RADIUS * FLAT + 5), INK, 0.24) +
      body(`M${-RADIUS} 0V${DEPTH}A${RADIUS} ${RADIUS * FLAT} 0 0 0 ${RADIUS} ${DEPTH}V0Z`, bamboo, {
        face: bamboo.lt,
        depth: [-8, 0],
        inner:
          Array.from({ length: 9 }, (_, index) => {
            // The half step keeps the nine lines off the edges and puts the fifth in the middle:
            // index 0 gives about -81.8, index 4 gives 0 and index 8 about 81.8.
            const x = -RADIUS + ((index + 0.5) * 2 * RADIUS) / 9;
            // The lines run 30 past the depth because the foot sags by 27.6 in the middle; if they
            // ended at the depth, the belly of the wall would stay bare.
            return line(`M${x} 0V${DEPTH + 30}`, bamboo.base, 3);
          }).join('') +
          line(arc(DEPTH / 2), bamboo.deep, 9) +
          line(arc(DEPTH / 2 - 1.5), bamboo.hi, 3),
      }) +
      inked(ellipse(0, 0, RADIUS, RADIUS * FLAT), bamboo.hi) +
      flat(ellipse(0, 2, RADIUS - 12, (RADIUS - 12) * FLAT), '#8fae6a') +
      flat(ellipse(-4, 0, RADIUS - 26, (RADIUS - 26) * FLAT), '#a9c583') +
      glow(0, -22, RADIUS * 0.9, RADIUS * 0.5, '#fff3c4', 0.8),
  );

/**
 * The last three strokes mirror the first three with x negated, which makes the crossing. A change
 * to one needs the same change in its twin.
 */
const weave =
  'M-96 80Q-40 36 40 28M-60 94Q0 48 84 48M-10 104Q40 74 100 76M96 80Q40 36 -40 28M60 94Q0 48 -84 48M10 104Q-40 74 -100 76';
/**
 * Returns bare SVG and not a Drawing, because it is used twice: alone as a frame and in the
 * accountant's hand. The band comes after the dome to cover its lower edge, and the knob comes
 * last.
 */
const cover = () =>
  body('M-104 88Q-96 24 0 20Q96 24 104 88Q60 108 0 108Q-60 108 -104 88Z', bamboo, {
    face: bamboo.lt,
    inner: line(weave, bamboo.base, 3.5),
  }) +
  body('M-104 86Q0 120 104 86V102Q0 138 -104 102Z', bamboo, { face: bamboo.hi }) +
  inked(rect(-13, -4, 26, 26, 8), bamboo.base);

/** Threepenny Yu, the accountant, with the lid in his hand. */
function accountant(): Drawing {
  // The hero is asserted to exist, so the key abacus must stay in heroes.
  const figure = person(heroes.abacus!);
  // Changed layers are copies, so what person returned stays as it was. The order is kept too, and
  // the lid is painted where the weapon would have been.
  const layers = figure.layers.map((layer) => {
    if (layer.name === 'weapon') return { ...layer, drawing: at(58, -104, 0.92, cover()) };
    // The prop is emptied rather than removed, so the list keeps its length and order.
    return layer.name === 'prop' ? { ...layer, drawing: '' } : layer;
  });
  const pose = { armB: -104, foreB: -126, weapon: 16, armF: 40, foreF: -44, head: 3 };
  // The figure's origin is put at 300 + 88 = 388, below the lower edge, and at 130, left of the
  // middle at 210.
  const [width, height] = [420, 300];
  return {
    width,
    height,
    bleed: 420,
    svg: at(130, height + 88, 0.98, draw({ ...figure, layers }, pose, 'win')),
  };
}

/** Red cloth with clouds, on which everything is served. */
const CLOTH = { width: 642, height: 540 };
/**
 * Unlike the centred pictures, this one has its origin in the top left corner.
 */
const cloth = (): Drawing => {
  const { width, height } = CLOTH;
  const cloud = (x: number, y: number, size: number) =>
    at(
      x,
      y,
      size,
      line('M-54 10H54M-38 -2Q-40 -20 -22 -20Q-16 -36 4 -32Q20 -34 24 -18Q42 -16 38 0', '#c9533f', 6, 0.55),
    );
  // Three clouds to a row, with every other row moved right by 110. The last cloud of such a row
  // has its middle at 70 + 480 + 110 = 660, past the width of 642, so the outline given to within
  // has to cut it off.
  return {
    width,
    height,
    svg: within(
      rect(0, 0, width, height),
      flat(rect(0, 0, width, height), '#a8372c') +
        glow(width * 0.35, height * 0.35, 420, 260, '#e0705a', 0.6) +
        [0, 1, 2, 3]
          .flatMap((row) => [0, 1, 2].map((column) => cloud(70 + column * 240 + (row % 2) * 110, 80 + row * 130, 1)))
          .join(''),
    ),
  };
};

export const steamed: Frames = {
  steamer,
  // The cover reaches from -4 at the knob to 120 at the lowest point of its band. Moved up by 66
  // it lies between -70 and 54, inside the half height of 75.
  steamer_lid: () => centred(230, 150, at(0, -66, 1, cover())),
  steam: () =>
    centred(
      44,
      96,
      line('M0 40Q-16 20 0 0Q14 -18 0 -40', INK, 13, 0.2) + line('M0 40Q-16 20 0 0Q14 -18 0 -40', SNOW, 8),
    ),
};

/**
 * Kept apart from steamed, so the gift atlas, which spreads that record, does not take in these
 * two large pictures.
 */
export const kitchen: Record<string, () => Drawing> = { accountant, cloth };

// The first purchase: a musician sits in a present

const { cinnabar, gold } = tones;
/**
 * The side is -1 or 1 and mirrors the loop. Both loops start and end at 0, -20, and the knot,
 * drawn after them, hides the join.
 */
const bowTie = (side: number) =>
  inked(`M0 -20Q${64 * side} -78 ${78 * side} -40Q${82 * side} -10 0 -20Z`, gold.lt, 5.5);

/** The front of the open box; its middle is that of the foot. */
const openBox = (): Drawing =>
  centred(
    470,
    186,
    at(
      0,
      80,
      1,
      body('M-206 -132H206L192 0H-192Z', cinnabar, {
        ink: 6.5,
        depth: [-9, -9],
        inner:
          flat('M-40 -140H40V6H-40Z', gold.lt) +
          line('M-40 -140V6M40 -140V6', INK, 4.5) +
          each([-150, -92, 92, 150], (x) =>
            line(`M${x - 18} -58Q${x} -86 ${x + 18} -58Q${x} -34 ${x - 18} -58Z`, gold.base, 4),
          ),
      }) +
        body('M-222 -160H222V-122H-222Z', cinnabar, {
          ink: 6.5,
          face: cinnabar.lt,
          inner: flat('M-44 -164H44V-118H-44Z', gold.lt) + line('M-44 -164V-118M44 -164V-118', INK, 4.5),
        }),
    ),
  );

/**
 * The ribbon goes from -24 to 30 while the lid goes from -18 to 26, so it crosses the whole height
 * and leaves no gap at the edges. The bow is painted after the body and lies on top.
 */
const boxLid = (): Drawing =>
  centred(
    290,
    190,
    at(
      0,
      30,
      1,
      body('M-128 -18H128V26H-128Z', cinnabar, {
        ink: 6,
        face: cinnabar.lt,
        inner: flat('M-26 -24H26V30H-26Z', gold.lt) + line('M-26 -24V30M26 -24V30', INK, 4.5),
      }) +
        bowTie(-1) +
        bowTie(1) +
        inked(ellipse(0, -22, 14, 14), gold.base),
      24,
    ),
  );

/** The lid of a box. It lies on a closed one, or on the head of the guest who looks out. */
const boxCover = (): Drawing =>
  centred(
    500,
    190,
    at(
      0,
      40,
      1,
      body('M-236 -30H236L228 26H-228Z', cinnabar, {
        ink: 6.5,
        face: cinnabar.lt,
        inner: flat('M-46 -36H46V32H-46Z', gold.lt) + line('M-46 -36V32M46 -36V32', INK, 4.5),
      }) + at(0, -14, 1.2, bowTie(-1) + bowTie(1) + inked(ellipse(0, -22, 14, 14), gold.base)),
    ),
  );

/**
 * The stem is drawn twice with the heads in between: the wide ink first, the narrow colour last.
 * The colour thus runs over the outline of the heads and joins them to the stem. Its ink edge is
 * (15 - 7) / 2 = 4, as wide as theirs.
 */
const note = (tone: Tone) => () =>
  centred(
    60,
    80,
    line('M-8 22V-26L18 -34V12', INK, 15) +
      inked(ellipse(-16, 24, 12, 9), tone.lt, 4) +
      inked(ellipse(10, 14, 12, 9), tone.lt, 4) +
      line('M-8 22V-26L18 -34V12', tone.lt, 7),
  );

export const present: Frames = {
  open_box: openBox,
  box_lid: boxLid,
  box_cover: boxCover,
  note_plum: note(tones.plum),
  note_jade: note(tones.jade),
};

/** The pond of jumping chess: its banks and water, the stakes in it, and the dial that guides the dice. */
import { INK, SNOW, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, body, circle, each, ellipse, flat, inked, line, rim } from '../svg';
import { centred } from '../ui/frames';
import { olderHouses } from '../world/buildings';
import { plateau } from '../world/cliffs';
import { meadow, wash } from '../world/ground';
import { finished, outlined, rng, viewAt } from '../world/kit';
import * as nature from '../world/nature';
import * as props from '../world/props';
import { trees as plants } from '../world/trees';

/** As tall as the longest phones; the usual screen sees its middle. */
const HEIGHT = 1700;
/** The land is drawn in the units of the town maps, from the upper edge of the usual screen. */
const SCALE = 0.75;
const [LAND_WIDTH, LAND_HEIGHT] = [750 / SCALE, (1334 + (HEIGHT - 1334) / 2) / SCALE];
const card = (x: number, y: number) => viewAt(x, y).card(0, 0);

const peaks = [
  [90, 350, 280, 210, '#a9c3b4', 3],
  [300, 350, 210, 150, '#bccdbf', 5],
  [520, 350, 260, 190, '#b0c7b8', 7],
  [740, 350, 240, 160, '#bfd0c0', 9],
  [930, 350, 290, 230, '#9dbbae', 11],
] as const;
const grove = [
  [60, 424, 'willow', 1.05],
  [190, 410, 'plum', 0.9],
  [300, 404, 'fir', 0.8],
  [706, 404, 'broad', 0.9],
  [820, 412, 'plum', 1],
  [944, 426, 'willow', 1.05],
] as const;
const lotuses = [
  [250, 690, 1.5],
  [720, 640, 1.3],
  [270, 1130, 1.6],
  [740, 1190, 1.4],
  [40, 1480, 1.6],
  [500, 1500, 1.3],
  [420, 640, 1],
  [700, 1640, 1.5],
  [200, 1700, 1.5],
] as const;
const reeds = [
  [210, 900, 1.1],
  [800, 900, 1],
  [380, 1210, 1],
  [880, 1620, 1.2],
] as const;

/** A shore that reaches from side to side, so many units lower. */
const shore = (lower: number, colour: string) =>
  flat(
    `M-10 ${452 + lower}Q160 ${430 + lower} 330 ${446 + lower}T680 ${440 + lower}T1010 ${452 + lower}V${LAND_HEIGHT}H-10Z`,
    colour,
  );

function water(): string {
  const dice = rng(4);
  const depths = Array.from({ length: 46 }, (_, index) => {
    const [x, y, width] = [dice() * LAND_WIDTH, 540 + dice() * (LAND_HEIGHT - 560), 50 + dice() * 110];
    return flat(ellipse(x, y, width, width * 0.2), index % 2 ? '#8cc4c0' : '#68a8aa', 0.45);
  });
  const ripples = Array.from({ length: 30 }, (_, index) => {
    const [x, y] = [Math.round(dice() * LAND_WIDTH), Math.round(520 + dice() * (LAND_HEIGHT - 540))];
    return line(`M${x} ${y}q14 -8 28 0t28 -1`, index % 2 ? '#d8efe6' : '#5c9ea3', 4.5, 0.8);
  });
  return shore(0, '#a98a5c') + shore(16, '#a5d2c4') + shore(34, '#79b6b4') + depths.join('') + ripples.join('');
}

export function pond(): Drawing {
  const far = peaks.map(([x, y, width, height, colour, seed]) =>
    nature.peak(card(x, y), width, height, { colour, seed, line: 2.4 }),
  );
  const land = finished(
    far.join('') +
      wash(500, 352, 560, 26, 0.95, '#ecead6') +
      at(0, 340, 1, meadow(LAND_WIDTH, 130, 3)) +
      each(grove, ([x, y, kind, scale]) => plants[kind](card(x, y), scale, x)) +
      outlined(olderHouses.library(viewAt(510, 372, 0.62)).body) +
      water() +
      each(lotuses, ([x, y, scale]) => nature.lotus(card(x, y), scale)) +
      each(reeds, ([x, y, scale]) => nature.reeds(card(x, y), scale, x)),
  );
  return {
    width: 750,
    height: HEIGHT,
    bleed: 400,
    svg: flat(`M0 0H750V${HEIGHT}H0Z`, '#dfe8da') + at(0, (HEIGHT - 1334) / 2, SCALE, land),
  };
}

/** The islet on which the angler stands. */
export function islet(): Drawing {
  const edge = [
    [16, 60],
    [76, 22],
    [166, 10],
    [256, 28],
    [296, 70],
    [246, 106],
    [146, 118],
    [40, 104],
  ] as [number, number][];
  return {
    width: 250,
    height: 190,
    bleed: 60,
    svg: at(
      6,
      50,
      SCALE,
      finished(
        flat(ellipse(152, 122, 160, 58), '#5c9ea3', 0.6) +
          plateau(edge, 30, { seed: 5, top: '#aebc76' }) +
          nature.plum(card(252, 58), 1.05, 4) +
          outlined(props.rock(card(66, 78), 0.9, '#a99b86', 3)) +
          nature.flowers(card(120, 94), 1.1, 2),
      ),
    ),
  };
}

/** A duck of the pond, which swims about. */
export const duck = (): Drawing => ({
  width: 56,
  height: 44,
  svg: at(26, 32, SCALE, finished(props.duck(card(0, 0), 1.3, 1))),
});

// ---------------------------------------------------------------- stakes

const RADIUS = 44;
const DEPTH = 56;

/** A barrel in the water, seen from above; the middle of its top lies in the middle of the picture. */
const stake = (top: string, ring: string) => () => {
  const half = RADIUS / 2;
  const hoop = DEPTH * 0.42;
  return centred(
    116,
    2 * (DEPTH + half + 14),
    flat(ellipse(5, DEPTH + 5, RADIUS + 4, half), '#2a5560', 0.35) +
      body(`M${-RADIUS} 0V${DEPTH}A${RADIUS} ${half} 0 0 0 ${RADIUS} ${DEPTH}V0Z`, tones.wood, {
        depth: [-9, -4],
        face: '#96623a',
        inner:
          line(
            `M${-half} ${half}V${DEPTH + 16}M5 ${half + 4}V${DEPTH + 20}M${half + 4} ${half}V${DEPTH + 16}`,
            '#6d4426',
            3.4,
          ) +
          flat(
            `M${-RADIUS - 4} ${hoop}A${RADIUS + 4} ${half} 0 0 0 ${RADIUS + 4} ${hoop}V${hoop + 11}A${RADIUS + 4} ${half} 0 0 1 ${-RADIUS - 4} ${hoop + 11}Z`,
            tones.cinnabar.base,
          ),
      }) +
      inked(ellipse(0, 0, RADIUS, half), top) +
      rim(ellipse(-2, -2, RADIUS * 0.76, half * 0.76), ring, 4),
  );
};

export const stakes = {
  stake: stake('#d9ab6c', '#f0d3a0'),
  stake_green: stake('#9ccf9f', SNOW),
  stake_red: stake('#ea9c83', SNOW),
  ripple: () => centred(132, 60, rim(ellipse(0, 0, 60, 24), '#e8f6ec', 5)),
};

// ---------------------------------------------------------------- the dial

const DIAL = 146;
const BAND = 112;
/** Degrees at which the numbers change, and how far the pointer swings. */
const [SIDE, END] = [40, 115];

/** A piece of the dial's band, in degrees to the right of the top. */
function arc(from: number, to: number, colour: string): string {
  const place = (angle: number) => {
    const turn = (angle * Math.PI) / 180;
    return `${(BAND * Math.sin(turn)).toFixed(1)} ${(-BAND * Math.cos(turn)).toFixed(1)}`;
  };
  const path = `M${place(from)}A${BAND} ${BAND} 0 0 1 ${place(to)}`;
  const band = (tone: string, width: number) =>
    `<path d="${path}" fill="none" stroke="${tone}" stroke-width="${width}"/>`;
  return band(INK, 46) + band(colour, 36);
}

export const dial = {
  dial: () =>
    centred(
      2 * DIAL + 8,
      2 * DIAL + 8,
      inked(circle(0, 0, DIAL), tones.lacquer.deep) +
        arc(-END, -SIDE - 1, tones.ash.base) +
        arc(-SIDE + 1, SIDE - 1, tones.jade.lt) +
        arc(SIDE + 1, END, tones.cinnabar.lt),
    ),
  /** The pointer turns about the middle of its picture. */
  pointer: () => centred(40, 2 * DIAL, inked(`M-13 -58L0 ${-BAND - 30}L13 -58Z`, tones.gold.lt, 4.5)),
  throw: () =>
    centred(
      146,
      146,
      inked(circle(0, 0, 68), tones.gold.base) +
        line('M-54 -24A60 60 0 0 1 -10 -59', tones.gold.hi) +
        inked(circle(0, 0, 55), tones.cinnabar.lt, 4),
    ),
};

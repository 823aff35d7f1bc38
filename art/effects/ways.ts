/** The ways in which great arts and gifts move: what falls, pops up or swings, and where the fighters are. */
import { easeIn, easeOut, fadeAfter, overshoot, piece, wave } from './motion';
import type { PictureName } from './pictures';
import type { Effect, Piece, Seat } from './timeline';

/**
 * Seconds until a blow lands, on one head or on a whole line-up. In the table of looks these are 0.7 and 1.1, because
 * it goes by the clock of the fight.
 */
export const LANDS = { one: 0.35, all: 0.55 };

/** The height of a fighter's head and feet, from his middle. */
export const HEAD = -92;
export const FEET = 88;

/** Where five foes stand round the middle of their line-up, the hindmost first, with the numbers of their places. */
const stands: readonly Seat[] = [
  { name: '2', x: 77, y: -182 },
  { name: '0', x: -77, y: -96 },
  { name: '3', x: 83, y: -6 },
  { name: '1', x: -73, y: 82 },
  { name: '4', x: 73, y: 182 },
];

/** Pieces for each of five foes. A fallen foe gets none, the others get theirs where they stand. */
export const forEach = (draw: (x: number, y: number, index: number) => Piece | Piece[]): Piece[] =>
  stands.flatMap((seat, index) => [draw(seat.x, seat.y, index)].flat().map((one) => ({ ...one, seat })));

/** Place and width of a picture, 420 wide, that reaches across the whole field, from the middle of five foes. */
export const ACROSS = { x: -210, wide: 2.3 };

/** The part of the way between two moments, from 0 to 1. */
export const between = (life: number, from: number, to: number) =>
  Math.min(1, Math.max(0, (life - from) / (to - from)));

/** How something soft trembles after a blow: 1 at first, then less and less to either side. */
export const jelly = (seconds: number) => (seconds < 0 ? 0 : Math.exp(-9 * seconds) * Math.cos(25 * seconds));

export const art = (seconds: number, ...pieces: Piece[]): Effect => ({ seconds, pieces });

// ---------------------------------------------------------------- ways to strike

interface Fall {
  x?: number;
  y?: number;
  size?: number;
  turn?: number;
  /** When it lands. */
  at?: number;
  /** How long it stays. */
  stays?: number;
  from?: readonly [x: number, y: number];
  /** How much it is squashed: 0 for iron. */
  soft?: number;
}

/** A thing that falls on a head, is squashed and stays there for a moment. */
export const fall = (show: PictureName, options: Fall = {}): Piece => {
  const { x = 0, y = HEAD, size = 1, turn = 0, at = LANDS.one, stays = 0.45, from = [0, -240], soft = 0.3 } = options;
  const start = Math.max(0, at - 0.25);
  const seconds = at + stays - start;
  return piece(show, [start, at + stays], (life) => {
    const time = start + life * seconds - at;
    const up = 1 - easeIn(between(time, start - at, 0));
    const squash = soft * jelly(time) - (time < 0 ? 0.12 : 0);
    return {
      x: x + from[0] * up,
      y: y + from[1] * up + 40 * size * Math.max(0, squash),
      turn: turn + up * (turn ? 40 : 0),
      scale: size,
      wide: 1 + squash,
      high: 1 - squash,
      opacity: Math.min(1, life * 8) * fadeAfter(life, 0.75),
    };
  });
};

/** Two clouds of dust that run away from the place where something heavy lands. */
export const dust = (at: number, { x = 0, y = FEET, size = 1 } = {}): Piece[] =>
  [-1, 1].map((side) =>
    piece('puff', [at, at + 0.4], (life) => ({
      x: x + side * (40 + 70 * easeOut(life)) * size,
      y: y - 14 * life,
      scale: size * (0.5 + 0.4 * life),
      opacity: fadeAfter(life, 0.4),
    })),
  );

/** A thing for each of five foes. They land one after the other, from the back to the front. */
export const shower = (things: readonly PictureName[], options: Fall = {}): Piece[] =>
  forEach((x, y, index) =>
    fall(things[index % things.length], {
      ...options,
      x,
      y: y + (options.y ?? -60),
      at: LANDS.all + 0.05 * (index - 2),
    }),
  );

/** Dust at the feet of each of five foes. */
export const dustForEach = (): Piece[] => forEach((x, y) => dust(LANDS.all, { x, y: y + FEET, size: 0.7 }));

/** Pieces that move over the whole field, however few foes are left. */
export const overField = (...pieces: Piece[]): Piece[] =>
  pieces.map((one) => ({ ...one, seat: { name: 'field', x: 0, y: 0 } }));

/** Pieces on the free ground between both sides, where a great thing hides nobody, wherever its owner stands. */
export const betweenSides = (...pieces: Piece[]): Piece[] =>
  pieces.map((one) => ({ ...one, seat: { name: 'between', x: 0, y: 0 } }));

/** The feet of the cat who watches each fight. */
const CAT = 145;

/** Pieces on the ground behind the cat, before everybody's feet: there is room for something broad, too. */
export const onStage = (...pieces: Piece[]): Piece[] =>
  pieces.map((one) => ({ ...one, seat: { name: 'cat', x: 0, y: CAT } }));

/** A long thing that is swung by its grip until its end lies on the target's head. */
export const swing = (
  show: PictureName,
  length: number,
  span: readonly [number, number],
  angleOf: (time: number) => number,
) => {
  const end = 78 * (Math.PI / 180);
  const grip = { x: 10 - Math.sin(end) * length * 0.86, y: HEAD + Math.cos(end) * length * 0.86 };
  return piece(show, span, (life) => {
    const turn = angleOf(span[0] + life * (span[1] - span[0]));
    const angle = turn * (Math.PI / 180);
    return {
      x: grip.x + (Math.sin(angle) * length) / 2,
      y: grip.y - (Math.cos(angle) * length) / 2,
      turn,
      opacity: Math.min(1, life * 8) * fadeAfter(life, 0.8),
    };
  });
};

/** The angle of a blow over the time: back, down, and a shiver. */
export const blowOf = (time: number) =>
  time < 0.2
    ? 20 - 34 * easeOut(time / 0.2)
    : time < LANDS.one
      ? -14 + 92 * easeIn((time - 0.2) / 0.15)
      : 78 - 12 * jelly(time - LANDS.one) + 6;

/** A thing that pops up, stays and vanishes. */
export const pop = (
  show: PictureName,
  span: readonly [number, number],
  { x = 0, y = 0, size = 1, turn = 0 }: Fall = {},
) =>
  piece(show, span, (life) => ({
    x,
    y: y - 8 * life,
    turn,
    scale: size * Math.max(0.05, overshoot(Math.min(1, life * 4))),
    opacity: fadeAfter(life, 0.8),
  }));

/** A bell that comes down over somebody and is lifted again. */
export const bellOver = (at = LANDS.one, { x = 0, y = 0, size = 1 } = {}) =>
  piece('bell', [at - LANDS.one, 1.2], (life) => {
    const time = at - LANDS.one + life * (1.2 - at + LANDS.one);
    const down = easeOut(between(time, at - LANDS.one, at));
    const lift = easeIn(between(time, 0.95, 1.2));
    return {
      x,
      y: y - (8 + 200 * (1 - down) + 120 * lift) * size,
      turn: 3 * wave(between(time, at, 0.95), 2) * (1 - lift),
      scale: size,
      opacity: Math.min(1, life * 5) * (1 - lift),
    };
  });

/** The movements that effects are made of. Times are in seconds, places in units from the effect's middle. */
import type { PictureName } from './pictures';
import type { Look, Piece } from './timeline';

const TURN = Math.PI / 180;

export const easeOut = (life: number) => 1 - (1 - life) ** 2;
export const easeIn = (life: number) => life ** 2;
/** A scale that grows a little over 1 before it settles there. */
export const overshoot = (life: number) => 1 + 2.7 * (life - 1) ** 3 + 1.7 * (life - 1) ** 2;
/** Full until `start`, then gone at the end. */
export const fadeAfter = (life: number, start = 0.6) => (life < start ? 1 : Math.max(0, (1 - life) / (1 - start)));
/** Rises from 0 to 1 and falls again. */
export const swell = (life: number) => Math.sin(Math.PI * life);

/** A number that looks thrown but is always the same: from -1 to 1. */
export const scatterOf = (index: number, salt = 0) => {
  const value = Math.sin((index + 1) * 127.1 + salt * 311.7) * 43758.5453;
  return (value - Math.floor(value)) * 2 - 1;
};

type Span = readonly [from: number, to: number];

export const piece = (show: PictureName | `@${string}`, [from, to]: Span, look: (life: number) => Look): Piece => ({
  show,
  from,
  to,
  look,
});

interface Place {
  x?: number;
  y?: number;
  size?: number;
  turn?: number;
}

/** Bursts open, stands for a moment and shrinks away. */
export const burst = (show: PictureName, span: Span, { x = 0, y = 0, size = 1, turn = 0 }: Place = {}): Piece =>
  piece(show, span, (life) => {
    const open = life < 0.3 ? 0.35 + 0.65 * overshoot(life / 0.3) : 1 - 0.5 * easeIn((life - 0.3) / 0.7);
    return { x, y, turn: turn + life * 12, scale: size * open, opacity: fadeAfter(life, 0.65) };
  });

/** Grows from nothing and fades, like a ring on water. */
export const spread = (show: PictureName, span: Span, { x = 0, y = 0, size = 1, turn = 0 }: Place = {}): Piece =>
  piece(show, span, (life) => ({
    x,
    y,
    turn,
    scale: size * (0.25 + 0.75 * easeOut(life)),
    opacity: fadeAfter(life, 0.35),
  }));

interface Outwards extends Place {
  /** How far they fly. */
  reach: number;
  /** Distance from the middle at which they begin. */
  start?: number;
  /** The arc that they fill, in degrees clockwise from the right. */
  arc?: readonly [from: number, to: number];
  /** How far they fall meanwhile. */
  fall?: number;
  /** Whether they are turned to where they fly. */
  points?: boolean;
  /** How much they turn on the way. */
  spin?: number;
  /** How much their distances differ. */
  wild?: number;
}

/** Several of the same that fly apart. */
export function outwards(show: PictureName, count: number, span: Span, options: Outwards): Piece[] {
  const {
    x = 0,
    y = 0,
    size = 1,
    turn = 0,
    reach,
    start = reach * 0.35,
    arc = [0, 360],
    fall = 0,
    points,
    spin = 0,
    wild = 0.2,
  } = options;
  const gaps = arc[1] - arc[0] === 360 ? count : Math.max(count - 1, 1);
  return Array.from({ length: count }, (_, index) => {
    const angle = arc[0] + ((arc[1] - arc[0]) * index) / gaps + scatterOf(index) * 9 + turn;
    const far = reach * (1 + wild * scatterOf(index, 1));
    const own = size * (1 + 0.2 * scatterOf(index, 2));
    return piece(show, span, (life) => {
      const way = start + (far - start) * easeOut(life);
      return {
        x: x + Math.cos(angle * TURN) * way,
        y: y + Math.sin(angle * TURN) * way + fall * life ** 2,
        turn: (points ? angle : scatterOf(index, 3) * 25) + spin * life,
        scale: own * (life < 0.15 ? 0.4 + 4 * life : 1 - 0.45 * easeIn(life)),
        opacity: fadeAfter(life, 0.6),
      };
    });
  });
}

/** A cloud of puffs that swells from its middle and drifts apart. */
export const cloud = (show: PictureName, count: number, span: Span, options: Outwards): Piece[] => {
  const { x = 0, y = 0, size = 1, reach } = options;
  const middle = piece(show, span, (life) => ({
    x,
    y: y - reach * 0.2,
    turn: 20 * life,
    scale: size * (0.5 + 1.1 * easeOut(life)),
    opacity: fadeAfter(life, 0.45),
  }));
  return [middle, ...outwards(show, count, span, options)];
};

interface Rising extends Place {
  /** How broad the place is from which they rise. */
  breadth: number;
  /** How high they rise; a negative height falls. */
  height: number;
  /** Seconds from the first to the last. */
  stagger: number;
  sway?: number;
  spin?: number;
}

/** Several of the same that float up one after the other. */
export function rising(show: PictureName, count: number, [from, to]: Span, options: Rising): Piece[] {
  const { x = 0, y = 0, size = 1, turn = 0, breadth, height, stagger, sway = 6, spin = 0 } = options;
  return Array.from({ length: count }, (_, index) => {
    const late = (stagger * index) / Math.max(count - 1, 1);
    // Those that follow each other rise at different places.
    const column = ((index * 0.618 + 0.1) % 1) * 2 - 1;
    const own = size * (1 + 0.2 * scatterOf(index, 4));
    return piece(show, [from + late, to - stagger + late], (life) => ({
      x: x + column * (breadth / 2) + Math.sin(life * 5 + index) * sway,
      y: y - height * easeOut(life),
      turn: turn + scatterOf(index, 5) * 12 + spin * life,
      scale: own * Math.min(1, 0.3 + life * 4),
      opacity: fadeAfter(life, 0.6),
    }));
  });
}

/** A piece that repeats without a jump: at the end of `life` it has to look as at the beginning. */
export const steady = (show: PictureName, seconds: number, look: (turnOfLife: number) => Look = () => ({})): Piece =>
  piece(show, [0, seconds], look);

/** A wave from -1 to 1 that ends as it began. */
export const wave = (life: number, times = 1, shift = 0) => Math.sin((life * times + shift) * 2 * Math.PI);

/**
 * Turns effects into the key poses that the engine's puppets play. An effect is written as pieces, each of which lives
 * for a while and moves by a function of its own time.
 */
import type { KeyPose, LayerBend, PuppetAnimation, PuppetData, PuppetLayer } from '@engine/puppet/PuppetData';
import { tenth } from '../svg';

/** Where a piece is and how it looks at a moment; x to the right, y downward, from the effect's middle. */
export interface Look {
  x?: number;
  y?: number;
  /** Degrees, clockwise. */
  turn?: number;
  scale?: number;
  /** Stretches it sideways, on top of its scale. */
  wide?: number;
  /** Stretches it upwards, on top of its scale. */
  high?: number;
  opacity?: number;
}

/** A fighter for whom pieces are drawn: the game moves them to where he stands, or leaves them out when he is gone. */
export interface Seat {
  name: string;
  x: number;
  y: number;
}

export interface Piece {
  /** The name of a picture. With an @ in front it is a joint, from which the game hangs things. */
  show: string;
  /** Seconds of the effect's time. */
  from: number;
  to: number;
  /** @param life From 0 at its beginning to 1 at its end. */
  look: (life: number) => Look;
  seat?: Seat;
}

export interface Effect {
  seconds: number;
  /** The hindmost first. */
  pieces: Piece[];
  events?: { at: number; name: string }[];
}

/** How many times a second the movements are sampled. */
const RATE = 24;
/** Differences that can't be seen: in units, degrees, parts of the size, and parts of the opacity. */
const TOLERANCE: Record<keyof LayerBend, number> = {
  x: 1.5,
  y: 1.5,
  turn: 3,
  scaleX: 0.03,
  scaleY: 0.03,
  opacity: 0.08,
};
const REST: Required<LayerBend> = { x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1, opacity: 1 };
const traits = Object.keys(REST) as (keyof LayerBend)[];

type Pose = Record<string, Required<LayerBend>>;

const isJoint = (piece: Piece) => piece.show.startsWith('@');

function bendOf({ from, to, look }: Piece, time: number): Required<LayerBend> {
  const isThere = time >= from - 1e-6 && time <= to + 1e-6;
  const life = Math.min(Math.max((time - from) / (to - from), 0), 1);
  const { x = 0, y = 0, turn = 0, scale = 1, wide = 1, high = 1, opacity = 1 } = look(life);
  return { x, y, turn, scaleX: scale * wide, scaleY: scale * high, opacity: isThere ? opacity : 0 };
}

/** Whether a steady movement from the first to the last of these moments gives the poses between them. */
function isSteady(poses: readonly Pose[], first: number, last: number): boolean {
  for (let index = first + 1; index < last; index++) {
    const part = (index - first) / (last - first);
    for (const layer in poses[index]) {
      const [from, now, to] = [poses[first][layer], poses[index][layer], poses[last][layer]];
      if (!from.opacity && !now.opacity && !to.opacity) continue;
      for (const trait of traits)
        if (Math.abs(from[trait] + (to[trait] - from[trait]) * part - now[trait]) > TOLERANCE[trait]) return false;
    }
  }
  return true;
}

/**
 * The values that differ from rest, in short numbers. A layer keeps its place just before it appears and after it has
 * gone.
 */
function written(poses: readonly Pose[], index: number): KeyPose['pose'] {
  const layers = Object.entries(poses[index]).map(([layer, bend]) => {
    if (![-1, 0, 1].some((step) => poses[index + step]?.[layer].opacity)) return [layer, { opacity: 0 }];
    const changed = traits.filter((trait) => bend[trait] !== REST[trait]);
    const short = (trait: keyof LayerBend) =>
      trait === 'x' || trait === 'y' || trait === 'turn' ? tenth(bend[trait]) : Number(bend[trait].toFixed(2));
    return [layer, Object.fromEntries(changed.map((trait) => [trait, short(trait)]))];
  });
  return Object.fromEntries(layers);
}

/** One effect, its pieces on the layers p0, p1 … in their order. */
function animationOf({ seconds, pieces, events }: Effect): PuppetAnimation {
  let slot = 0;
  const layers = pieces.map((piece) => (isJoint(piece) ? piece.show.slice(1) : `p${slot++}`));
  const steps = Math.max(1, Math.round(seconds * RATE));
  const poses = Array.from({ length: steps + 1 }, (_, step): Pose => {
    const time = (step / steps) * seconds;
    return Object.fromEntries(pieces.map((piece, index) => [layers[index], bendOf(piece, time)]));
  });
  const kept = [0];
  for (let step = 2; step <= steps; step++) if (!isSteady(poses, kept.at(-1)!, step)) kept.push(step - 1);
  kept.push(steps);
  const keptPoses = kept.map((step) => poses[step]);
  const seats = [...new Set(pieces.flatMap(({ seat }) => seat ?? []))].map(({ name, x, y }) => [
    name,
    { x, y, layers: layers.filter((_, index) => pieces[index].seat?.name === name) },
  ]);
  return {
    seconds,
    pictures: Object.fromEntries(pieces.flatMap((piece, i) => (isJoint(piece) ? [] : [[layers[i], piece.show]]))),
    keys: kept.map((step, index) => ({
      at: Number(((step / steps) * seconds).toFixed(3)),
      pose: written(keptPoses, index),
    })),
    ...(events && { events }),
    ...(seats.length && { seats: Object.fromEntries(seats) }),
  };
}

/** All effects that one prefab plays. They share a set of layers, each of which shows what the animation gives it. */
export function puppetOf(effects: Record<string, Effect>): PuppetData {
  const all = Object.values(effects);
  const slots = Math.max(...all.map(({ pieces }) => pieces.filter((piece) => !isJoint(piece)).length));
  const joints = new Set(all.flatMap(({ pieces }) => pieces.filter(isJoint).map((piece) => piece.show.slice(1))));
  const layers: PuppetLayer[] = Array.from({ length: slots }, (_, index) => ({
    name: `p${index}`,
    x: 0,
    y: 0,
    z: index,
    picture: '',
    centred: true,
  }));
  return {
    width: 100,
    height: 100,
    anchor: [0.5, 0.5],
    layers: [...layers, ...[...joints].map((name) => ({ name, x: 0, y: 0 }))],
    animations: Object.fromEntries(Object.entries(effects).map(([name, effect]) => [name, animationOf(effect)])),
  };
}

/** The pictures that effects show. */
export const picturesOf = (effects: Record<string, Effect>): string[] => [
  ...new Set(
    Object.values(effects).flatMap(({ pieces }) =>
      pieces.filter((piece) => !isJoint(piece)).map((piece) => piece.show),
    ),
  ),
];

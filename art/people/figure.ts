/**
 * Figures are lists of layers with joints, posed by turning each layer about its joint. 0, 0 is the middle of the feet,
 * up is negative, and everybody looks to the right.
 */
import type { Spot } from './brush';

/** A part that turns about its joint. Its drawing lies round the joint. */
export interface Layer {
  name: string;
  parent: string;
  /** The joint, in the parent's space. */
  at: Spot;
  /** Higher ones lie in front. */
  z: number;
  drawing: string;
}

/**
 * Degrees, clockwise. Arms, legs and what hands hold are absolute to the body: 0 hangs down (or points up, for
 * things), -90 is forward for the far arm. `B` is the far side, on the right of the picture, `F` the near one.
 */
export interface Pose {
  armB?: number;
  foreB?: number;
  weapon?: number;
  armF?: number;
  foreF?: number;
  prop?: number;
  legB?: number;
  shinB?: number;
  legF?: number;
  shinF?: number;
  torso?: number;
  head?: number;
  /** Loose parts trail behind the movement. */
  hairBack?: number;
  hair?: number;
  hairTop?: number;
  hat?: number;
  skirt?: number;
  sash?: number;
  behind?: number;
  behind2?: number;
  tassel?: number;
  tail?: number;
  /** The four legs of an animal, crosswise. */
  paws?: number;
  /** Shifts of the whole figure, its hip and its head. */
  root?: readonly [x: number, y: number, turn?: number];
  hip?: Spot;
  neck?: Spot;
  /** How far the chest is stretched. */
  breath?: number;
}

export type Mood = 'calm' | 'quiet' | 'blink' | 'attack' | 'hurt' | 'down' | 'win';

export interface Figure {
  layers: Layer[];
  /** Half the width of what stands on the ground. */
  width: number;
  /** From the ground to the crown, without hats. */
  height: number;
  /** The middle of the face on the layer "head", and how large the head is beside a person's. */
  face: { x: number; y: number; size: number };
  lean: number;
  pose: Pose;
  /** How far the legs swing in walking: a long robe leaves little room. */
  stride: number;
  isBuried?: boolean;
  /** Whether he swings what the far hand holds. Others push with the whole body. */
  swings?: boolean;
  /** Faces that can take the place of the layer "face". */
  moods?: (mood: Mood) => string;
}

// ---------------------------------------------------------------- posing

/** How a layer differs from its place at rest. */
export interface Bend {
  turn: number;
  x: number;
  y: number;
  stretch: number;
}

/** How people stand who have no stance of their own. */
export const stand = { armB: -24, foreB: -52, weapon: 18, armF: 16, foreF: -8, prop: 0, head: 0 };

/** Turns the angles of a pose, over the figure's own stance, into the bend of each layer about its joint. */
export function bend(figure: Figure, pose: Pose = {}): Record<string, Bend> {
  const angles: Pose & typeof stand = { ...stand, ...figure.pose, ...pose };
  const { legB = -3, shinB = 2, legF = 3, shinF = 2, torso = 0, root = [0, 0], hip = [0, 0], neck = [0, 0] } = angles;
  const bends: Record<string, Bend> = {};
  const set = (name: string, turn = 0, [x, y]: readonly [number, number, number?] = [0, 0], stretch = 1) => {
    bends[name] = { turn, x, y, stretch };
  };
  set('root', root[2], root);
  set('hip', 0, hip);
  set('torso', torso + figure.lean, [0, 0], angles.breath);
  set('armB', angles.armB);
  set('foreB', angles.foreB - angles.armB);
  set('weapon', angles.weapon - angles.foreB);
  set('armF', angles.armF);
  set('foreF', angles.foreF - angles.armF);
  set('prop', angles.prop - angles.foreF);
  set('legB', legB);
  set('shinB', shinB - legB);
  set('legF', legF);
  set('shinF', shinF - legF);
  set('head', angles.head - figure.lean * 0.7, neck);
  for (const name of ['hairBack', 'hair', 'hairTop', 'hat', 'skirt', 'sash', 'behind', 'behind2', 'tail'] as const) {
    set(name, angles[name]);
  }
  for (const [name, side] of [
    ['legBB', 1],
    ['legFF', 1],
    ['legFB', -1],
    ['legBF', -1],
  ] as const) {
    set(name, (angles.paws ?? 0) * side);
  }
  // A tassel always hangs down, wherever the blade points.
  set('tassel', (angles.tassel ?? 8) - angles.weapon - torso * 0.8);
  return bends;
}

/** A pose on the way from one to another. */
export function posesBetween(from: Pose, to: Pose, part: number): Pose {
  const mixed: Record<string, unknown> = {};
  const [start, end] = [from, to] as unknown as Record<string, number | readonly number[] | undefined>[];
  for (const name of new Set([...Object.keys(from), ...Object.keys(to)])) {
    const [first = name === 'breath' ? 1 : 0, second = name === 'breath' ? 1 : 0] = [start![name], end![name]];
    const between = (x: number, y: number) => x + (y - x) * part;
    if (typeof first === 'number' && typeof second === 'number') mixed[name] = between(first, second);
    else mixed[name] = [0, 1, 2].map((axis) => between([first].flat()[axis] ?? 0, [second].flat()[axis] ?? 0));
  }
  return mixed as Pose;
}

/** a, b, c, d, x, y as in SVG. */
export type Matrix = readonly [number, number, number, number, number, number];

const multiply = (outer: Matrix, inner: Matrix): Matrix => [
  outer[0] * inner[0] + outer[2] * inner[1],
  outer[1] * inner[0] + outer[3] * inner[1],
  outer[0] * inner[2] + outer[2] * inner[3],
  outer[1] * inner[2] + outer[3] * inner[3],
  outer[0] * inner[4] + outer[2] * inner[5] + outer[4],
  outer[1] * inner[4] + outer[3] * inner[5] + outer[5],
];

/** Where each layer stands in a pose. */
function placeLayers(figure: Figure, pose?: Pose): Map<string, Matrix> {
  const bends = bend(figure, pose);
  const layers = new Map(figure.layers.map((layer) => [layer.name, layer]));
  const places = new Map<string, Matrix>();
  const find = (name: string): Matrix => {
    const known = places.get(name);
    if (known) return known;
    const layer = layers.get(name);
    const { turn, x, y, stretch } = bends[name] ?? { turn: 0, x: 0, y: 0, stretch: 1 };
    const angle = (turn * Math.PI) / 180;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const [jointX, jointY] = layer?.at ?? [0, 0];
    const own: Matrix = [cos, sin, -sin * stretch, cos * stretch, jointX + x, jointY + y];
    const place = layer ? multiply(find(layer.parent), own) : own;
    places.set(name, place);
    return place;
  };
  for (const { name } of figure.layers) find(name);
  return places;
}

/** Where a point of a layer lands: a hand, the head, the tip of a weapon. */
export function spotOf(figure: Figure, pose: Pose | undefined, layer: string, x = 0, y = 0): Spot {
  const [a, b, c, d, left, top] = placeLayers(figure, pose).get(layer) ?? [1, 0, 0, 1, 0, 0];
  return [a * x + c * y + left, b * x + d * y + top];
}

/** The posed figure in one drawing. */
export function draw(figure: Figure, pose?: Pose, mood: Mood = 'calm'): string {
  const places = placeLayers(figure, pose);
  const precise = (value: number) => Math.round(value * 1e4) / 1e4;
  return figure.layers
    .map((layer) =>
      layer.name === 'face' && mood !== 'calm' && figure.moods ? { ...layer, drawing: figure.moods(mood) } : layer,
    )
    .filter((layer) => layer.drawing)
    .sort((one, other) => one.z - other.z)
    .map(({ name, drawing }) => `<g transform="matrix(${places.get(name)!.map(precise).join(' ')})">${drawing}</g>`)
    .join('');
}

/** What buildings are made of. Lengths are in map units, z is the height above the ground. */
import {
  darken,
  FINE,
  hue,
  lighten,
  OUTER,
  PART,
  type Pen,
  type Point,
  polygon,
  rect,
  screen,
  smooth,
  type View,
} from './kit';

/** A thick ridge, rope or pole with a light along its upper side. */
export function tube(points: Point[], width: number, colour: string, ink = PART): string {
  const path = smooth(points);
  const light = smooth(points.map(([x, y]) => [x - width * 0.12, y - width * 0.2]));
  return screen.cord(path, colour, width, ink) + screen.line(light, lighten(colour, 0.35), width * 0.3);
}

export interface BoxStyle {
  /** Width of the outlines. */
  ink?: number;
  /** Colours of the faces where they differ; false leaves the upper one out. */
  front?: string;
  side?: string;
  top?: string | false;
}

/** A box from one corner to the other. We see three faces; the near corner is front right. */
export function box(
  view: View,
  x0: number,
  x1: number,
  y0: number,
  y1: number,
  z0: number,
  z1: number,
  colour: string,
  { ink = PART, front, side, top }: BoxStyle = {},
): string {
  const { point, tone } = view;
  const face = (corners: [x: number, y: number, z: number][], paint: string) =>
    screen.inked(polygon(corners.map((corner) => point(...corner))), paint, ink);
  const right = face(
    [
      [x1, y0, z0],
      [x1, y1, z0],
      [x1, y1, z1],
      [x1, y0, z1],
    ],
    side || tone.side(colour),
  );
  const near = face(
    [
      [x0, y0, z0],
      [x1, y0, z0],
      [x1, y0, z1],
      [x0, y0, z1],
    ],
    front || tone.front(colour),
  );
  if (top === false) return right + near;
  const above = face(
    [
      [x0, y0, z1],
      [x1, y0, z1],
      [x1, y1, z1],
      [x0, y1, z1],
    ],
    top || tone.top(colour),
  );
  return right + near + above;
}

/** The knob on the top of a pointed roof. */
export function finial(x: number, y: number, scale = 1, colour = hue.gold): string {
  const pen = screen.at(x, y, scale);
  return (
    pen.inked('M-13 2Q-14 -8 0 -9Q14 -8 13 2Z', darken(colour, 0.25), PART) +
    pen.inked('M-9 -8Q-16 -24 0 -30Q16 -24 9 -8Z', colour, PART) +
    pen.inked('M-5 -29Q0 -36 0 -46Q0 -36 5 -29Z', colour, PART) +
    pen.line('M-5 -14Q-8 -21 -1 -25', lighten(colour, 0.6), 3)
  );
}

// ---------------------------------------------------------------- platform

export interface PlatformOptions {
  size: [width: number, depth: number, height: number];
  colour?: string;
  /** Width of the steps; none when absent. */
  stepWidth?: number;
  steps?: number;
  /** Where the middle of the steps is. */
  stepX?: number;
  /** False for a low platform: one layer of stones instead of two. */
  layers?: boolean;
}

/** A platform of stones, with steps to its front. */
export function platform(view: View, options: PlatformOptions): string {
  const { size, colour = hue.stone, layers = true } = options;
  const [width, depth, height] = size;
  const [front, side] = [view.front(0, -depth / 2, 0), view.side(width / 2, 0, 0)];
  const [frontJoint, sideJoint] = [darken(colour, 0.34), darken(colour, 0.45)];
  const joints = (pen: Pen, length: number, paint: string) => {
    let lines = '';
    for (let at = -length / 2 + 34; at < length / 2 - 10; at += 46)
      lines += pen.line(`M${at} ${-height * 0.5}L${at} -2`, paint, 2.4);
    return lines;
  };
  const layer = (pen: Pen, length: number, paint: string) =>
    pen.line(`M${-length / 2} ${-height * 0.5}L${length / 2} ${-height * 0.5}`, paint, 2.4);
  return (
    box(view, -width / 2, width / 2, -depth / 2, depth / 2, 0, height, colour, { ink: OUTER }) +
    joints(front, width, frontJoint) +
    joints(side, depth, sideJoint) +
    (layers ? layer(front, width, frontJoint) + layer(side, depth, sideJoint) : '') +
    stepsBefore(view, options)
  );
}

function stepsBefore(view: View, options: PlatformOptions): string {
  const { size, colour = hue.stone, stepWidth = 0, steps = 2, stepX = 0 } = options;
  const [, depth, height] = size;
  if (!stepWidth) return '';
  const [left, right] = [stepX - stepWidth / 2, stepX + stepWidth / 2];
  return Array.from({ length: steps }, (_, i) => {
    const back = -depth / 2 - i * 15;
    const top = (height * (steps - i)) / (steps + 1);
    return box(view, left, right, back - 15, back, 0, top, lighten(colour, 0.1), {
      ink: 2.8,
      top: lighten(colour, 0.5),
    });
  }).join('');
}

// ---------------------------------------------------------------- storey

export interface StoreyOptions {
  size: [width: number, depth: number, height: number];
  z?: number;
  colour?: string;
  /** Colour of the posts. */
  post?: string;
  /** Fields between the posts of the front and of the side. */
  bays?: number;
  sideBays?: number;
  /** Colour of the beam on top; none when null. */
  beam?: string | null;
  /** Colour of the lower third of the wall. */
  dado?: string;
  /** How far down the shadow of the eaves reaches. */
  eaveShade?: number;
  postWidth?: number;
  planks?: boolean;
}

export interface Storey {
  walls: string;
  /** The pens of its front and its right side; their origin is the middle of the foot. */
  front: Pen;
  side: Pen;
  /** Posts and beam, to be drawn over what stands in the walls. */
  posts(): string;
}

/** Huts have posts of wood and no beam, famous houses a gilded one. */
function byRank({ rank }: View, { post = hue.cinnabar, beam = hue.jade }: StoreyOptions) {
  if (rank === 1) return { post: hue.wood, beam: null };
  return { post, beam: rank === 3 && beam !== null ? hue.gold : beam };
}

/** A box of plaster or planks between posts, a painted beam on top, the shadow of the eaves under it. */
export function storey(view: View, options: StoreyOptions): Storey {
  const { size, z = 0, colour = hue.plaster, dado, eaveShade = 20, planks } = options;
  const [width, depth, height] = size;
  const [front, side] = [view.front(0, -depth / 2, z), view.side(width / 2, 0, z)];
  const { tone } = view;
  const boards = (pen: Pen, length: number, paint: string) => {
    let lines = '';
    for (let at = -length / 2 + 15; at < length / 2; at += 15) lines += pen.line(`M${at} 0L${at} ${-height}`, paint, 2);
    return lines;
  };
  const lower = (pen: Pen, length: number, paint: string) =>
    pen.inked(rect(-length / 2, -height * 0.3, length, height * 0.3), paint, FINE);
  const shadow = (pen: Pen, length: number) => pen.flat(rect(-length / 2, -height, length, eaveShade), '#2c1c38', 0.3);
  const walls =
    box(view, -width / 2, width / 2, -depth / 2, depth / 2, z, z + height, colour, { top: false }) +
    (planks ? boards(front, width, darken(colour, 0.3)) + boards(side, depth, darken(colour, 0.45)) : '') +
    (dado ? lower(front, width, tone.front(dado)) + lower(side, depth, tone.side(dado)) : '') +
    shadow(front, width) +
    shadow(side, depth);
  return { walls, front, side, posts: () => frame(view, front, side, options) };
}

/** The posts and the beam of a storey. */
function frame(view: View, front: Pen, side: Pen, options: StoreyOptions): string {
  const { size, bays = 3, sideBays = 2, postWidth = 11 } = options;
  const [width, depth, height] = size;
  const { post, beam } = byRank(view, options);
  const { tone } = view;
  const thin = postWidth * 0.8;
  const sidePost = (i: number) => {
    const x = -depth / 2 + (i * depth) / sideBays - (i === sideBays ? thin : postWidth * 0.4);
    return side.inked(rect(x, -height, thin, height), tone.side(post), FINE);
  };
  const frontPost = (i: number) => {
    const x = -width / 2 + (i * (width - postWidth)) / bays;
    const light = x + postWidth * 0.32;
    return (
      front.inked(rect(x, -height, postWidth, height), tone.front(post), PART) +
      front.line(`M${light} ${-height + 16}L${light} -6`, lighten(post, 0.35), 2.4)
    );
  };
  const mark = (i: number) =>
    front.flat(rect(-width / 2 + ((i + 0.5) * width) / bays - 9, -height + 4, 18, 5, 2), hue.gold);
  const each = (count: number, draw: (i: number) => string) =>
    Array.from({ length: count }, (_, i) => draw(i)).join('');
  return (
    (beam
      ? side.inked(rect(-depth / 2, -height, depth, 13), tone.side(beam), FINE) +
        front.inked(rect(-width / 2, -height, width, 13), tone.front(beam), FINE) +
        each(bays, mark)
      : '') +
    each(sideBays, (i) => sidePost(sideBays - i)) +
    each(bays + 1, frontPost)
  );
}

// ---------------------------------------------------------------- rail

/** A railing round the front and the right side of a storey. */
export function rail(
  view: View,
  width: number,
  depth: number,
  z: number,
  height = 20,
  { colour = hue.cinnabar } = {},
): string {
  const part = (pen: Pen, length: number, paint: string) => {
    const fields = Math.max(2, Math.round(length / 22));
    const posts = Array.from({ length: fields + 1 }, (_, i) => -length / 2 + (length * i) / fields);
    return (
      pen.flat(rect(-length / 2, -height, length, height), paint, 0.35) +
      posts.map((x) => pen.cord(`M${x} 0L${x} ${-height}`, paint, 3, 2)).join('') +
      pen.cord(`M${-length / 2} ${-height}L${length / 2} ${-height}`, lighten(paint, 0.15), 5, 2.5) +
      pen.cord(`M${-length / 2} ${-height * 0.45}L${length / 2} ${-height * 0.45}`, paint, 3, 2)
    );
  };
  return (
    part(view.side(width / 2, 0, z), depth, view.tone.side(colour)) +
    part(view.front(0, -depth / 2, z), width, view.tone.front(colour))
  );
}

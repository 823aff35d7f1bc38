/** Roads, stairs and bridges. */

import { soil, strayed, times, within } from './ground';
import {
  type Dice,
  darken,
  FINE,
  hue,
  lighten,
  mix,
  oval,
  PART,
  type Point,
  polygon,
  rect,
  rng,
  screen,
  smooth,
  tenth,
} from './kit';
import { tube } from './parts';
import { curve } from './plan/geometry';
import { across } from './water';

// ---------------------------------------------------------------- roads

export interface RoadStyle {
  /**
   * Slabs at each inner point of the road instead of scattered pebbles.
   */
  paved?: boolean;
  /**
   * Paint of the bed, soil.earth if left out; pebbles take a darker or lighter shade of it.
   */
  colour?: string;
  /**
   * Falls back to the road's width, so two unseeded roads of equal width start from the same dice.
   */
  seed?: number;
}

export interface Road extends RoadStyle {
  way: Point[];
  /**
   * Width of the bed alone, 44 if left out; the edge adds 5 and the rim 15 to it.
   */
  width?: number;
}

/** Roads: all rims first, then all beds, so that crossings flow into each other. */
export function roads(list: Road[]): string {
  // One list for each layer, filled road by road and joined only at the end. Joining each road
  // whole would lay the rim of a later road across the bed of an earlier one.
  const [rims, edges, beds, stones]: string[][] = [[], [], [], []];
  for (const { way, width = 44, paved = false, colour = soil.earth, seed = width } of list) {
    const dice = rng(seed);
    const points = strayed(curve(way, false, 18), dice, 3);
    const path = smooth(points);
    rims.push(screen.line(path, mix(soil.grassDark, soil.grass, 0.4), width + 15));
    edges.push(screen.line(path, soil.earthDark, width + 5));
    // The bed is lifted by 2, so a level road shows 0.5 of its edge above and 4.5 below, which
    // reads as thickness.
    beds.push(`<g transform="translate(0 -2)">${screen.line(path, colour, width)}</g>`);
    // The first and last points are left out, so no stone sits on the very end of a road.
    for (let i = 1; i < points.length - 1; i++)
      stones.push(paved ? slabs(points, i, width, dice) : pebble(points, i, width, colour, dice));
  }
  return [rims, edges, beds, stones].flat().join('');
}

export const road = (way: Point[], width: number, style: RoadStyle = {}): string => roads([{ way, width, ...style }]);

/** Three slabs side by side. */
function slabs(way: Point[], i: number, width: number, dice: Dice): string {
  // Each slab is set off along this direction by a share of the width: at width 44 the three lie
  // at -13.2, 0 and 13.2, with the vertical part cut to 0.8.
  const [u, v] = across(way, i);
  const slab = (off: number) => {
    const [x, y] = [way[i][0] + u * width * off + dice.r(-2, 2), way[i][1] + v * width * off * 0.8];
    const paint = mix(soil.rock, '#efe4cf', dice.r(0.25, 0.7));
    return screen.inked(oval(x, y, width * 0.14, width * 0.085), paint, 2, mix(soil.earthDark, soil.rockDark, 0.4));
  };
  return [-0.3, 0, 0.3].map(slab).join('');
}

/** Now and then a pebble or a hollow. */
function pebble(way: Point[], i: number, width: number, colour: string, dice: Dice): string {
  // A point without a pebble still uses up one draw, so the dice moves on along the road either
  // way.
  if (dice() >= 0.45) return '';
  const [u, v] = across(way, i);
  // Stays within 0.36 of the width from the middle, inside the bed's edge at 0.5: at width 44 that
  // is 15.84 of 22.
  const off = dice.r(-0.36, 0.36);
  const shape = oval(way[i][0] + u * width * off, way[i][1] + v * width * off, dice.r(3, 6), dice.r(2, 3));
  return screen.flat(shape, dice() < 0.5 ? darken(colour, 0.13) : lighten(colour, 0.45));
}

// ---------------------------------------------------------------- stairs

export interface StairsStyle {
  /** From the left to the right end of a step, on the screen. */
  step?: Point;
  /**
   * Number of steps, 8 if left out; the whole drop is shared equally among them, so more steps are
   * lower ones.
   */
  count?: number;
  colour?: string;
}

/** Stairs down from one point of the screen to another. */
export function stairs(from: Point, to: Point, style: StairsStyle = {}): string {
  const { step = [46, 10], count = 8, colour = '#d6cab2' } = style;
  // A drop of 80 over 8 steps makes each face 10 high.
  const height = (to[1] - from[1]) / count;
  return times(count, (i) => {
    // Step i hangs from share i / count, not from its end: in a drop of 80 the eighth step starts
    // at 70 and its face ends at 80, level with the goal.
    const [x, y] = between(from, to, i / count);
    // The point is the middle of the step's upper edge; the default step of [46, 10] puts its ends
    // at (-23, -5) and (23, 5) from there.
    const [left, right] = [-1, 1].map((side) => [x + (side * step[0]) / 2, y + (side * step[1]) / 2]);
    const face = polygon([left, right, [right[0], right[1] + height], [left[0], left[1] + height]]);
    return screen.inked(face, i % 2 ? lighten(colour, 0.4) : darken(colour, 0.12), FINE);
  });
}

// ---------------------------------------------------------------- bridges

const between = (from: Point, to: Point, share: number): Point => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
];
/**
 * Makes new points and leaves the given ones as they are; only x and y are kept, so a third number
 * such as a width is lost.
 */
const moved = (points: Point[], x: number, y: number): Point[] => points.map((p) => [p[0] + x, p[1] + y]);
/** The line round what lies between two ways that run beside each other. */
const strip = (one: Point[], other: Point[]): string => polygon([...one, ...[...other].reverse()]);

export interface BridgeStyle {
  /** How high its middle is above its ends. */
  rise?: number;
  /** From the near to the far side, on the screen. */
  depth?: Point;
}

/**
 * Sections of a stone deck, which has one point more than this. The post gaps 18, 6 and 3 used
 * below all divide it, so both ends of a parapet get a post; another number needs other gaps.
 */
const STEPS = 18;

/** A bridge of stone with one arch, from one point of the screen to another. */
export function stoneBridge(from: Point, to: Point, { rise = 46, depth = [34, -40] }: BridgeStyle = {}): string {
  const colour = '#cfc3ab';
  const place = (share: number) => between(from, to, share);
  // The near edge of the deck: the straight line between the ends, lifted by a sine that is 0 at
  // both ends and reaches the full rise at i = 9. The arch is later built from the same straight
  // line, not from this curve.
  const near = Array.from({ length: STEPS + 1 }, (_, i) => {
    const [x, y] = place(i / STEPS);
    return [x, y - rise * Math.sin((Math.PI * i) / STEPS) ** 1.15];
  });
  const far = moved(near, depth[0], depth[1]);
  const span = Math.hypot(to[0] - from[0], to[1] - from[1]);
  // Short bridges get fewer posts: a span of 120 has two, one at each end, 150 has four at points
  // 0, 6, 12 and 18, and 200 has seven.
  const gap = span < 130 ? STEPS : span < 180 ? 6 : 3;
  const [left, right] = [place(0.12), place(0.9)];
  const shadow = [place(0.02), place(0.98), [right[0], right[1] + rise * 0.8], [left[0] + 12, left[1] + rise * 0.8]];
  // Cutting off both ends shifts the index by one, so far[i + 1] is the point straight across the
  // deck from p.
  const joints = near.slice(1, -1).map((p, i) => polygon([p, far[i + 1]], false));
  // Painted from back to front: the far parapet must come before the deck and the near parapet
  // last, or the wrong wall would cover the bridge.
  return (
    screen.flat(polygon(moved(shadow, 0, 8)), '#1f4c58', 0.24) +
    parapet(far, darken(colour, 0.12), gap) +
    screen.inked(strip(near, far), lighten(colour, 0.25), PART) +
    joints.map((joint) => screen.line(joint, darken(colour, 0.22), 2.6)).join('') +
    archedFace(near, place, rise, colour) +
    parapet(near, colour, gap)
  );
}

/** The low wall along a bridge, with a knob on each post. */
function parapet(foot: Point[], colour: string, gap: number): string {
  // Counts from the first foot point, so the start has a post at each gap; the far end has one
  // only if gap divides the number of sections.
  const posts = foot.filter((_, i) => i % gap === 0);
  // The wall is 17 high, while the posts reach from 27 above the foot to 2 below it and so cover
  // the wall's edges where they stand.
  return (
    screen.inked(strip(foot, moved(foot, 0, -17)), colour, PART) +
    posts
      .map(
        ([x, y]) =>
          screen.inked(rect(x - 5, y - 27, 10, 29, 2), lighten(colour, 0.14), PART) +
          screen.inked(oval(x, y - 29, 6, 5.5), lighten(colour, 0.3), FINE),
      )
      .join('')
  );
}

/** The near side of a stone bridge, and the water that is seen through its arch. */
function archedFace(deck: Point[], place: (share: number) => Point, rise: number, colour: string): string {
  // Fifteen points over the middle 0.6 of the bridge, with both feet 20 below the straight line.
  // At the crown a rise of 46 gives 20 - 54 = -34, so 12 of stone remain under the deck's 46. The
  // power below 1 makes the sides steeper than the deck's curve.
  const arch = Array.from({ length: 15 }, (_, i) => {
    const [x, y] = place(0.2 + (0.6 * i) / 14);
    return [x, y + 20 - (rise + 8) * Math.sin((Math.PI * i) / 14) ** 0.62];
  });
  // Here map also hands over the index, which this place ignores. A second parameter, like the
  // side that place has in woodBridge, would pick it up and shift the points.
  const [start, middle, end] = [0, 0.5, 1].map(place);
  // Runs along the deck, down at the end, back through the reversed arch and up at the start, so
  // the opening is left out of the face and what is painted behind it shows through.
  const face = polygon([...deck, [end[0], end[1] + 20], ...[...arch].reverse(), [start[0], start[1] + 20]]);
  // The left half of the arch, points 0 to 6, closed by two points set further in: the shaded
  // thickness of the wall inside the opening.
  const inside = polygon([...arch.slice(0, 7), [arch[6][0] + 14, arch[6][1] + 14], [arch[0][0] + 22, arch[0][1]]]);
  // A joint between arch stones, 9 long upward and leaning away from the middle by 0.14 of its
  // distance, so the joints fan out.
  const wedge = ([x, y]: Point) => `M${tenth(x)} ${tenth(y)}L${tenth(x + (x - middle[0]) * 0.14)} ${tenth(y - 9)}`;
  const stone = (share: number) => {
    const [x, y] = place(share);
    // The same curve as the deck's, so that the stones climb with it; at share 0.1 and rise 46 the
    // deck is about 11.9 up and the stone's upper edge about 4.2.
    const height = rise * Math.sin(Math.PI * share) ** 1.15;
    return screen.flat(rect(x - 9, y - height * 0.35, 18, 9, 3), darken(colour, 0.14));
  };
  const masonry =
    screen.line(smooth(arch), lighten(colour, 0.3), 15) +
    arch.map((p, i) => (i % 2 ? screen.line(wedge(p), darken(colour, 0.32), 2.6) : '')).join('') +
    [0.1, 0.2, 0.82, 0.92].map(stone).join('');
  // The dark far edge, the water and the inner shade go first, since the face must cover what
  // spills past the opening; the ink line of the arch comes last, over the masonry.
  return (
    screen.flat(strip(arch, moved(arch, 16, 0)), darken(colour, 0.5)) +
    screen.inked(polygon([...arch, arch[14]]), '#3f6f78', PART) +
    screen.flat(inside, darken(colour, 0.42)) +
    screen.inked(face, colour, PART) +
    within(face, `<g>${masonry}</g>`) +
    screen.line(polygon(arch, false), hue.ink, PART)
  );
}

/** A bridge of planks on three posts. */
export function woodBridge(from: Point, to: Point, { rise = 12, depth = [26, -30] }: BridgeStyle = {}): string {
  // Kept even, because rails set a post at every second point and the last point would otherwise
  // have none.
  const planks = 10;
  /** A place on the deck: its share of the way, and 0 for the near or 1 for the far side. */
  const place = (share: number, side = 0): Point => {
    // Near and far side share one curve: at share 0.5 the default rise lifts both by 12, and the
    // far side is moved by the whole depth besides.
    const [x, y] = between(from, to, share);
    return [x + depth[0] * side, y + depth[1] * side - rise * Math.sin(Math.PI * share)];
  };
  // A positive end goes down the screen, as for the posts in the water, a negative one up, as for
  // the rail.
  const upright = ([x, y]: Point, end: number) => `M${tenth(x)} ${tenth(y)}L${tenth(x)} ${tenth(y + end)}`;
  const rail = (side: number) => {
    // Eleven points, of which six carry posts 22 high; the rail runs 20 above the deck and so
    // crosses them just under their tops.
    const foot = Array.from({ length: planks + 1 }, (_, i) => place(i / planks, side));
    const posts = foot.filter((_, i) => i % 2 === 0);
    return (
      posts.map((p) => screen.cord(upright(p, -22), hue.cinnabar, 4.6, 2.7)).join('') +
      tube(moved(foot, 0, -20), 6, hue.cinnabar, 2.8)
    );
  };
  const plank = (i: number) => {
    const [start, end] = [i / planks, (i + 1) / planks];
    // Near edge first, then the far edge backward, so that the outline does not cross itself.
    // Neighbouring planks share an edge exactly.
    const shape = polygon([place(start), place(end), place(end, 1), place(start, 1)]);
    return screen.inked(shape, i % 2 ? hue.woodLight : lighten(hue.woodLight, 0.18), FINE);
  };
  // The order gives the depth: the supports start at the near edge and vanish under the planks,
  // the far rail stands behind the deck and the near rail in front.
  return (
    [0.2, 0.5, 0.8].map((t) => screen.cord(upright(place(t), 34), darken(hue.wood, 0.2), 7, 3.5)).join('') +
    rail(1) +
    times(planks, plank) +
    rail(0)
  );
}

/**
 * Roofs of tiles and of straw. All kinds are cut from one height field, so that eaves, hips and tiles always meet.
 *
 * A place on a roof is x and y, as on the ground, and its climb: 0 at the eaves, 1 at the ridge.
 */
import {
  darken,
  FINE,
  freshId,
  hue,
  lighten,
  mix,
  oval,
  PART,
  type Point,
  polygon,
  STRAIGHT_ENDS,
  screen,
  smooth,
  tenth,
  type View,
} from './kit';
import { finial, tube } from './parts';

export interface RoofOptions {
  /** Footprint of the eaves, and height of the ridge above them. */
  size: [width: number, depth: number, height: number];
  /** Height of the eaves above the ground. */
  z: number;
  /** Walls up to the ridge at both ends, such walls above a hip, four slopes, or four slopes that meet in a point. */
  kind?: 'gable' | 'hipgable' | 'hip' | 'pyramid';
  colour?: string;
  /** Straw instead of tiles. */
  thatch?: boolean;
  /** How far the corners of the eaves rise. */
  lift?: number;
  /** Width of a row of tiles. */
  tileWidth?: number;
  /** Share of the height that is built; the rest is cut off for an upper storey. */
  cut?: number;
  /** Colours of the ridges, of their ornaments and of the walls at the ends. */
  ridge?: string;
  trim?: string;
  gableWall?: string;
  /** Length of the ridge between two gables, as a share of the eaves. */
  ridgeLength?: number;
  /** How far a hip draws the ridge in, as a share of the depth. */
  hip?: number;
  /** How far the roof stands out over the gable wall. */
  overhang?: number;
  ridgeWidth?: number;
  /** Size of the finial on a pyramid. */
  finial?: number;
  /** False leaves out what closes the ends of the ridge. */
  ornaments?: boolean;
}

/** Signs of x and y: the slopes and corners of a roof are told by the side on which they lie. */
const [LEFT, RIGHT, FRONT, BACK] = [-1, 1, -1, 1];

/** Points along a way: `place` gets its share from 0 to 1. */
const along = (steps: number, place: (share: number) => Point): Point[] =>
  Array.from({ length: steps + 1 }, (_, i) => place(i / steps));

// ---------------------------------------------------------------- shape

interface Shape {
  /** Half the width and half the depth of the eaves, and half the length of the ridge. */
  a: number;
  b: number;
  ridge: number;
  /** The climb up to which the ends slope; above stands a wall. */
  hipTop: number;
  /** The climb at which the slopes of front and ends are cut off. */
  cut: number;
  endCut: number;
  /** Half the width of the front slope at this climb. */
  halfWidth(climb: number): number;
  /** How far up the front slope reaches at this x. */
  top(x: number): number;
  /** Where a place of the roof lies on the screen, raised by some units. */
  point(x: number, y: number, climb: number, raised?: number): Point;
}

function shapeOf(view: View, options: RoofOptions): Shape {
  const { size, z, kind = 'hipgable', lift = 15, cut = 1, ridgeLength = 0.64, hip = 0.95 } = options;
  const [width, depth, height] = size;
  const [a, b] = [width / 2, depth / 2];
  const ridge = { gable: a, hipgable: a * ridgeLength, hip: Math.max(a - b * hip, 6), pyramid: 0 }[kind];
  const hipTop = { gable: 0, hipgable: 0.42, hip: 1, pyramid: 1 }[kind];
  /** Corners rise and reach out. On a gable only those in front do, and less. */
  const cornerAt = (x: number, y: number) => {
    const share = (Math.abs(x) / a) ** 5 * (Math.abs(y) / b) ** 3;
    return kind === 'gable' ? share * (y > 0 ? 0 : 0.4) : share;
  };
  return {
    a,
    b,
    ridge,
    hipTop,
    cut,
    endCut: Math.min(hipTop, cut),
    halfWidth: (climb) => (climb < hipTop ? a - ((a - ridge) * climb) / hipTop : ridge),
    top: (x) => (Math.abs(x) <= ridge ? 1 : ((a - Math.abs(x)) / (a - ridge)) * hipTop),
    point: (x, y, climb, raised = 0) => {
      const corner = cornerAt(x, y);
      const out = 1 + 0.05 * corner;
      // The slope hangs a little, like cloth.
      const rise = height * (climb * (0.6 + 0.4 * climb));
      return view.point(x * out, y * out, z + rise + lift * corner + raised);
    },
  };
}

const frontEaves = ({ a, b, point }: Shape, side: number) => along(18, (u) => point((u * 2 - 1) * a, side * b, 0));
const endEaves = ({ a, b, point }: Shape, side: number) => along(14, (u) => point(side * a, (u * 2 - 1) * b, 0));

/** Outline of the slope in front or behind. */
function frontSlope(shape: Shape, side: number): Point[] {
  const { b, cut, halfWidth, point } = shape;
  const edge = (end: number, climb: number) => point(end * halfWidth(climb), side * b * (1 - climb), climb);
  return [
    ...frontEaves(shape, side),
    ...along(10, (u) => edge(RIGHT, u * cut)),
    ...along(10, (u) => edge(LEFT, (1 - u) * cut)),
  ];
}

/** Outline of the slope at the left or the right end. */
function endSlope(shape: Shape, side: number): Point[] {
  const { b, endCut, halfWidth, point } = shape;
  const edge = (end: number, climb: number) => point(side * halfWidth(climb), end * b * (1 - climb), climb);
  return [
    ...endEaves(shape, side),
    ...along(8, (u) => edge(BACK, u * endCut)),
    ...along(8, (u) => edge(FRONT, (1 - u) * endCut)),
  ];
}

/** Outline of the wall that closes a gable, from a climb up to the ridge. */
const gable = ({ b, point }: Shape, x: number, foot: number): Point[] => [
  point(x, -b * (1 - foot), foot),
  ...along(8, (u) => point(x, -b * (1 - foot) * (1 - u), foot + (1 - foot) * u)),
  ...along(8, (u) => point(x, b * (1 - foot) * u, 1 - (1 - foot) * u)),
];

// ---------------------------------------------------------------- tiles

/** The middles of the rows that fit beside each other. */
function rowsIn(length: number, tileWidth: number): number[] {
  const count = Math.max(3, Math.round(length / tileWidth));
  const step = length / count;
  return Array.from({ length: count }, (_, i) => -length / 2 + step * (i + 0.5));
}

/** Rows of tiles from the eaves upward, on the slope in front. */
const frontRows = ({ a, b, cut, top, point }: Shape, tileWidth: number): Point[][] =>
  rowsIn(a * 2, tileWidth).map((x) =>
    along(6, (u) => {
      const climb = Math.min(top(x), cut) * u;
      return point(x, FRONT * b * (1 - climb), climb);
    }),
  );

const endRows = ({ b, endCut, halfWidth, point }: Shape, side: number, tileWidth: number): Point[][] =>
  rowsIn(b * 2, tileWidth).map((y) => {
    const highest = Math.min(1 - Math.abs(y) / b, endCut);
    return along(5, (u) => point(side * halfWidth(highest * u), y, highest * u));
  });

/** A slope with its rows of tiles, each with a light on its left. */
function tiled(outline: Point[], colour: string, rowWidth = 0, rows: Point[][] = []): string {
  const clip = freshId('f');
  const path = polygon(outline);
  const row = (points: Point[], share: number, width: number) =>
    screen.line(smooth(points), lighten(colour, share), width, 1, STRAIGHT_ENDS);
  const tiles =
    rows.map((points) => row(points, 0.1, rowWidth)).join('') +
    rows.map((points) => row(shifted(points, -rowWidth * 0.22, 0), 0.3, rowWidth * 0.26)).join('');
  return (
    screen.flat(path, darken(colour, 0.3)) +
    (tiles && `<clipPath id="${clip}"><path d="${path}"/></clipPath><g clip-path="url(#${clip})">${tiles}</g>`) +
    screen.line(path, hue.ink, PART)
  );
}

const shifted = (points: Point[], x: number, y: number): Point[] => points.map((p) => [p[0] + x, p[1] + y]);

/** The round tiles that close the rows at the eaves. */
const rowEnds = (rows: Point[][], colour: string, radius: number): string =>
  rows.map(([[x, y]]) => screen.inked(oval(x, y + 2.5, radius, radius * 1.08), lighten(colour, 0.34), FINE)).join('');

/** The board below the eaves. */
const eavesBoard = (eaves: Point[], colour: string): string =>
  screen.inked(polygon([...eaves, ...shifted(eaves, 0, 9).reverse()]), colour, PART);

/** One soft shade under the ridge, as a band over the slope in front. */
function shadeUnderRidge({ b, halfWidth, point }: Shape): string {
  const foot = 0.62;
  const place = (x: number, climb: number) => point(x, FRONT * b * (1 - climb), climb);
  const edge = (end: number) => (u: number) => {
    const climb = end === RIGHT ? foot + (1 - foot) * u : 1 - (1 - foot) * u;
    return place(end * halfWidth(climb), climb);
  };
  const band = [
    ...along(8, (u) => place((u * 2 - 1) * halfWidth(foot), foot)),
    ...along(6, edge(RIGHT)),
    ...along(6, edge(LEFT)),
  ];
  return screen.flat(polygon(band), '#2c1c38', 0.16);
}

// ---------------------------------------------------------------- ridges

interface Ridges {
  colour: string;
  width: number;
  /** How far the ends of the hips point to the sky. */
  horn: number;
}

/** The way of a ridge down to a corner: along the edge of the gable, then down the hip. */
function wayToCorner({ b, ridge, hipTop, cut, endCut, halfWidth, point }: Shape, end: number, side: number): Point[] {
  const verge = along(7, (u) => {
    const climb = 1 - (1 - hipTop) * u;
    return point(end * ridge, side * b * (1 - climb), climb, 3);
  });
  const hip = along(7, (u) => {
    const climb = endCut * (1 - u);
    return point(end * halfWidth(climb), side * b * (1 - climb), climb, 3);
  });
  if (hipTop === 0) return verge;
  return hipTop < 1 && cut === 1 ? [...verge, ...hip.slice(1)] : hip;
}

/** The ridge down to a corner. It ends in a horn that points to the sky. */
function cornerRidge(view: View, shape: Shape, end: number, side: number, ridges: Ridges): string {
  const { colour, width, horn } = ridges;
  const way = wayToCorner(shape, end, side);
  if (shape.hipTop === 0) return tube(way, width, colour);
  if (end === RIGHT && side === FRONT && !view.frontal) return nearRidge(way, ridges, view.mirrored ? -1 : 1);
  const { a, b, point } = shape;
  const tip = [
    point(end * a * 1.05, side * b * 1.05, 0, 6 + 4 * horn),
    point(end * a * 1.085, side * b * 1.085, 0, 10 + 15 * horn),
  ];
  const last = way.length - 1;
  const widthAt = (index: number) => (index <= last ? width : index < last + 1.5 ? width * 0.86 : 4.5);
  return taper([...way, ...tip], widthAt, colour);
}

/** The ridge that comes towards us, with its horn seen from the end. */
function nearRidge(way: Point[], { colour, width, horn }: Ridges, turn: number): string {
  const [x, y] = way[way.length - 1];
  const spot = (u: number, v: number) => `${tenth(x + u * turn)} ${tenth(y + v)}`;
  const tip = `M${spot(-5, 3)}Q${spot(2, -8 * horn)} ${spot(10, -22 * horn)}Q${spot(15, -6 * horn)} ${spot(5, 4)}Z`;
  const path = smooth(way);
  return (
    screen.line(path, hue.ink, width + 2 * PART) +
    screen.inked(tip, colour, 2 * PART) +
    screen.line(path, colour, width) +
    screen.flat(tip, colour) +
    screen.line(smooth(shifted(way, -width * 0.12 * turn, -width * 0.2)), lighten(colour, 0.35), width * 0.3)
  );
}

/** A tube that has another width at each of its points. */
function taper(points: Point[], widthAt: (index: number) => number, colour: string): string {
  const [left, right, light]: Point[][] = [[], [], []];
  const last = points.length - 1;
  for (const [i, [x, y]] of points.entries()) {
    const [before, after] = [points[Math.max(0, i - 1)], points[Math.min(last, i + 1)]];
    const [alongX, alongY] = [after[0] - before[0], after[1] - before[1]];
    const length = Math.hypot(alongX, alongY) || 1;
    const [normalX, normalY] = [-alongY / length, alongX / length];
    const half = widthAt(i) / 2;
    left.push([x + normalX * half, y + normalY * half]);
    right.unshift([x - normalX * half, y - normalY * half]);
    const lit = normalX * -0.5 + normalY * -0.86 > 0 ? 1 : -1;
    light.push([x + normalX * half * 0.42 * lit, y + normalY * half * 0.42 * lit]);
  }
  return (
    screen.inked(`${smooth(left) + smooth(right).replace('M', 'L')}Z`, colour, PART) +
    screen.line(smooth(light.slice(1, -2)), lighten(colour, 0.38), widthAt(last / 2) * 0.26)
  );
}

/** The ridge on top, whose ends rise, with a round ornament at both. */
function topRidge(view: View, { ridge, point }: Shape, { colour, width }: Ridges, trim: string): string {
  const way = along(10, (u) => {
    const x = (u * 2 - 1) * ridge;
    return point(x, 0, 1, 6 + 5 * (Math.abs(x) / ridge) ** 4);
  });
  const [first, last] = [way[0], way[way.length - 1]];
  const out = view.mirrored ? -7 : 7;
  return (
    tube([[first[0] - out, first[1] - 12], ...way, [last[0] + out, last[1] - 12]], width + 4, colour) +
    (trim ? [first, last].map(([x, y]) => screen.inked(oval(x, y + 1, 7.5, 7.5), trim, FINE)).join('') : '')
  );
}

// ---------------------------------------------------------------- whole roofs

/** Huts have faded colours, famous houses gilded ridges. */
function coloursOf({ rank }: View, { colour = hue.slate, ridge, trim = hue.gold }: RoofOptions) {
  const tiles = rank === 1 ? mix(colour, '#978d78', 0.34) : colour;
  return {
    tiles,
    ridge: rank === 3 ? '#c58a2c' : ridge || darken(tiles, 0.32),
    trim: rank === 3 ? hue.jade : trim,
  };
}

const litEnd = (view: View, colour: string) => (view.mirrored ? darken(colour, 0.2) : lighten(colour, 0.16));

/** The wall below the ridge at the right end, with its round window. */
function gableWall(view: View, shape: Shape, options: RoofOptions, colours: { ridge: string; trim: string }): string {
  const { size, z, overhang = 16 } = options;
  const height = size[2];
  const { side } = view.tone;
  if (shape.hipTop === 0) {
    const x = shape.a - overhang;
    const pen = view.side(x, 0, z + height * 0.46);
    return (
      screen.inked(polygon(gable(shape, x, 0.04)), side(options.gableWall || hue.plaster), PART) +
      pen.inked(oval(0, 0, 13, 11), side(colours.ridge), FINE) +
      pen.flat(oval(0, 0, 5, 4), colours.trim)
    );
  }
  const pen = view.side(shape.ridge, 0, z + height * 0.56);
  return (
    screen.inked(polygon(gable(shape, shape.ridge, shape.hipTop)), side(options.gableWall || hue.cinnabar), PART) +
    pen.inked(oval(0, 0, 8, 7), side(colours.trim), FINE)
  );
}

/** Everything at the two ends of a roof, behind the slope in front. */
function ends(view: View, shape: Shape, options: RoofOptions, colours: ReturnType<typeof coloursOf>): string {
  const { tiles } = colours;
  if (shape.hipTop === 0) return gableWall(view, shape, options, colours);
  if (view.frontal)
    return tiled(endSlope(shape, LEFT), darken(tiles, 0.3)) + tiled(endSlope(shape, RIGHT), darken(tiles, 0.3));
  const { tileWidth = 25 } = options;
  const rowWidth = tileWidth * 0.42;
  const rows = endRows(shape, RIGHT, tileWidth);
  const shaded = view.tone.side(tiles);
  return (
    tiled(endSlope(shape, LEFT), litEnd(view, tiles), rowWidth, endRows(shape, LEFT, tileWidth)) +
    eavesBoard(endEaves(shape, RIGHT), view.tone.side(hue.lacquer)) +
    tiled(endSlope(shape, RIGHT), shaded, rowWidth, rows) +
    rowEnds(rows, shaded, rowWidth * 0.5) +
    (shape.cut > shape.hipTop ? gableWall(view, shape, options, colours) : '')
  );
}

export function roof(view: View, options: RoofOptions): string {
  const { tileWidth = 25, ridgeWidth = 9 } = options;
  const shape = shapeOf(view, options);
  const colours = coloursOf(view, options);
  if (options.thatch) return thatched(view, shape, colours.tiles);
  const ridges = { colour: colours.ridge, width: ridgeWidth, horn: [0, 0.3, 0.62, 0.85][view.rank] };
  const corner = (end: number, side: number) => cornerRidge(view, shape, end, side, ridges);
  const front = view.tone.front(colours.tiles);
  const rowWidth = tileWidth * 0.62;
  const rows = frontRows(shape, tileWidth);
  const whole = shape.cut === 1;
  return (
    tiled(frontSlope(shape, BACK), darken(colours.tiles, 0.3)) +
    ends(view, shape, options, colours) +
    // The far left corner lies behind the roof.
    (view.frontal ? '' : corner(RIGHT, BACK)) +
    eavesBoard(frontEaves(shape, FRONT), hue.lacquer) +
    tiled(frontSlope(shape, FRONT), front, rowWidth, rows) +
    (whole ? shadeUnderRidge(shape) : '') +
    rowEnds(rows, front, rowWidth * 0.52) +
    corner(LEFT, FRONT) +
    corner(RIGHT, FRONT) +
    (whole ? crown(view, shape, options, ridges, colours.trim) : '')
  );
}

/** What closes the roof above: a ridge, or the finial of a pyramid. */
function crown(view: View, shape: Shape, options: RoofOptions, ridges: Ridges, trim: string): string {
  if (options.kind !== 'pyramid') return topRidge(view, shape, ridges, options.ornaments === false ? '' : trim);
  const [x, y] = shape.point(0, 0, 1);
  return finial(x, y + 2, options.finial, trim);
}

// ---------------------------------------------------------------- straw

/** The thick edge of straw below the eaves. */
function strawEdge(eaves: Point[], colour: string): string {
  const depth = 13;
  const back = shifted(eaves, 0, depth).reverse();
  const tufts = back.flatMap((p, i) => {
    const next = back[i + 1];
    return next ? [p, [(p[0] + next[0]) / 2, (p[1] + next[1]) / 2 - 5]] : [p];
  });
  return screen.inked(polygon([...shifted(eaves, 0, -2), ...tufts]), colour, PART);
}

/** Layers of straw: zigzags across a slope. `place` gets a share of its width, from -1 to 1, and the climb. */
const layers = ({ cut }: Shape, colour: string, place: (across: number, layer: number, climb: number) => Point) =>
  [0.3, 0.58, 0.82]
    .filter((layer) => layer <= cut)
    .map((layer) => {
      const zigzag = along(16, (u) => place((u * 2 - 1) * 0.97, layer, layer - (Math.round(u * 16) % 2) * 0.035));
      return screen.line(polygon(zigzag, false), colour, 3);
    })
    .join('');

function thatched(view: View, shape: Shape, colour: string): string {
  const { b, ridge, cut, halfWidth, point } = shape;
  const { front, side } = view.tone;
  const edge = darken(colour, 0.12);
  const hips = [
    [LEFT, FRONT],
    [RIGHT, FRONT],
    [RIGHT, BACK],
  ].map(([end, depth]) =>
    along(7, (u) => {
      const climb = cut * (1 - u);
      return point(end * halfWidth(climb), depth * b * (1 - climb), climb, 1);
    }),
  );
  const roll = along(6, (u) => point((u * 2 - 1) * (ridge + 8), 0, 1, 3 + 4 * (u * 2 - 1) ** 2));
  const rope = ([x, y]: Point) =>
    polygon(
      [
        [x - 3, y - 9],
        [x + 3, y + 9],
      ],
      false,
    );
  return (
    screen.inked(polygon(endSlope(shape, LEFT)), litEnd(view, colour), PART) +
    strawEdge(endEaves(shape, RIGHT), side(edge)) +
    screen.inked(polygon(endSlope(shape, RIGHT)), side(colour), PART) +
    layers(shape, darken(colour, 0.42), (across, layer, climb) =>
      point(halfWidth(climb), across * b * (1 - layer), climb),
    ) +
    strawEdge(frontEaves(shape, FRONT), front(edge)) +
    screen.inked(polygon(frontSlope(shape, FRONT)), front(colour), PART) +
    layers(shape, darken(colour, 0.3), (across, layer, climb) =>
      point(across * halfWidth(layer), FRONT * b * (1 - climb), climb),
    ) +
    hips.map((way) => screen.line(smooth(way), hue.ink, PART)).join('') +
    tube(roll, 17, lighten(colour, 0.1)) +
    [roll[1], roll[3], roll[5]].map((p) => screen.line(rope(p), hue.lacquer, 4.5)).join('')
  );
}

// ---------------------------------------------------------------- lower roofs

export interface SkirtOptions extends RoofOptions {
  /** Footprint of the upper storey. */
  upper: [width: number, depth: number];
}

export interface Skirt {
  tiles: string;
  /** Height at which the upper storey stands. */
  z: number;
}

/** A lower roof that runs round an upper storey. */
export function skirt(view: View, { upper, ...options }: SkirtOptions): Skirt {
  const {
    size: [width, depth, height],
    z,
  } = options;
  const cut = 1 - upper[1] / depth;
  const hip = (width / 2 - upper[0] / 2) / ((depth / 2) * cut);
  return { tiles: roof(view, { kind: 'hip', hip, cut, ...options }), z: z + height * cut * (0.6 + 0.4 * cut) };
}

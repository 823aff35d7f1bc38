/** Puts a town together from its brief: houses, ways, bridges, fields and everything that stands about. No drawing. */
import { type Brief, briefs, type Field, type Season, type Thing, type Tree } from './briefs';
import { curve, type Dice, type Point, rng } from './geometry';
import { type Cliff, type Ground, grounds, type Street } from './grounds';

/**
 * Mirroring turns x into this width minus x. `grow` and `shoreline` also contain plain numbers
 * meant for this width, such as 910 and 980, which must change along with it.
 */
export const PLAN_WIDTH = 1000;
export const PLAN_HEIGHT = 1779;
/** Houses are drawn a little smaller than they were designed, so that seven of them fit. */
export const HOUSE_SCALE = 0.88;
/** Above this line is only sky and distance. */
export const SKYLINE = 430;

type Undergrowth = 'bush' | 'flowers' | 'pebble' | 'dryBush' | 'snowBush' | 'crag';

/** What covers the ground between the trees. */
const undergrowth: Record<Season, (Undergrowth | Thing)[]> = {
  spring: ['flowers', 'bush', 'flowers', 'flowers', 'pebble', 'bush'],
  summer: ['bush', 'flowers', 'bush', 'flowers', 'pebble'],
  coast: ['dryBush', 'pebble', 'shells', 'flowers'],
  autumn: ['dryBush', 'flowers', 'bush', 'pebble', 'dryBush'],
  desert: ['dryBush', 'pebble', 'pebble'],
  canyon: ['pebble', 'dryBush', 'pebble'],
  snow: ['snowBush', 'snowHeap', 'pebble', 'snowBush'],
};

/**
 * `grow` rounds `k` to twentieths and draws `seed` from 1 to 3. With `k` between 0.8 and 1.1, one
 * kind has at most 7 × 3 = 21 variants, however often it stands in a town.
 */
export interface Placed {
  kind: Tree | Thing | Undergrowth;
  x: number;
  y: number;
  k: number;
  seed: number;
}

/**
 * `from` is never to the right of `to`, whichever way the street runs; `bridgesOf` swaps the ends
 * and relies on this to recognise a crossing it already has.
 */
export interface Bridge {
  from: Point;
  to: Point;
  /** The way goes up and down the screen, not across it. */
  upright: boolean;
}

/**
 * Middle and full size, whereas `Site` reckons with half sizes.
 */
export interface Plot {
  kind: Field;
  x: number;
  y: number;
  w: number;
  d: number;
}

/** Pictures that stand in the town as things of their own, so that people can walk behind them. */
export type Ornament =
  | 'well'
  | 'lampPost'
  | 'stall'
  | 'cart'
  | 'banner'
  | 'haystack'
  | 'drum'
  | 'lion'
  | 'boat'
  | 'paifang'
  | 'rock'
  | 'fence'
  | 'duck'
  | 'crane'
  | 'buffalo'
  | 'panda';

export interface TownPlan {
  /** 1 to 40. */
  number: number;
  brief: Brief;
  ground: Ground;
  /** In the order in which they open. */
  houses: { trade: string; x: number; y: number }[];
  /** From each house's door to the street. */
  lanes: Street[];
  bridges: Bridge[];
  plots: Plot[];
  ornaments: { picture: Ornament; x: number; y: number }[];
  /** Places where people stand about. */
  corners: Point[];
  /**
   * In the order of growing, not from back to front: things, crags, trees, undergrowth.
   */
  scenery: Placed[];
}

/**
 * Reeds are absent on purpose of the search: they belong at the edge, which `shoreline` finds, not
 * on open water.
 */
const water: Thing[] = ['boat', 'sailBoat', 'duck', 'lotus', 'iceHole'];
const tall: readonly string[] = [
  'camphor',
  'bamboo',
  'pine',
  'fir',
  'willow',
  'broad',
  'maple',
  'ginkgo',
  'plum',
  'peach',
  'snowFir',
  'snowPine',
  'palm',
  'bare',
  'berry',
  'hatTree',
  'windmill',
  'tent',
  'crag',
];
export const isTall = (kind: string): boolean => tall.includes(kind);

/** What people grow where nothing special is said. */
const usualFields: Partial<Record<Season, Field[]>> = {
  spring: ['crops', 'blossoms', 'crops'],
  summer: ['blossoms', 'crops'],
  autumn: ['crops', 'melons'],
};

/**
 * `planTown` asks for 0.62 of the width and 0.52 of the depth to each side of the middle. Tea, 150
 * by 76, thus needs 93 and 39.52, which leaves a margin of 18 at its sides and 1.52 above and
 * below.
 */
const PLOT_SIZE: Record<Field, [w: number, d: number]> = {
  crops: [128, 84],
  blossoms: [138, 84],
  paddies: [190, 130],
  tea: [150, 76],
  pans: [170, 120],
  melons: [140, 84],
  plaza: [190, 110],
  rows: [150, 90],
};

/**
 * Only x turns; a river's width or a lake's half axes stay: [130, 842, 40] becomes [870, 842, 40].
 */
const mirrorPoint = ([x, ...rest]: Point): Point => [PLAN_WIDTH - x, ...rest];
const mirrorAll = (points: Point[]): Point[] => points.map(mirrorPoint);

function groundOf(brief: Brief): Ground {
  const ground: Ground = grounds[brief.ground];
  if (!brief.mirrored) return { ...ground, landmark: brief.landmark ?? ground.landmark };
  // Everything with an x of its own has to be listed here. Another field with places would come
  // through `...ground` unturned and no longer match the streets.
  const { slots, quay, landmark, streets, river, sea, lake, cliffs } = ground;
  return {
    ...ground,
    slots: mirrorAll(slots),
    quay: quay && { ...quay, at: mirrorPoint(quay.at) },
    landmark: brief.landmark ?? mirrorPoint(landmark),
    streets: streets.map((street) => ({ ...street, p: mirrorAll(street.p) })),
    river: river && mirrorAll(river),
    sea: sea && mirrorAll(sea),
    lake: lake && mirrorPoint(lake),
    cliffs: cliffs?.map((cliff): Cliff => ({ ...cliff, p: mirrorAll(cliff.p) })),
  };
}

/** Whether a point lies inside a closed outline. */
export function inside(outline: Point[], x: number, y: number): boolean {
  let within = false;
  // Counts the edges to the right of the point: an odd number means inside. In a square from 0 to
  // 10, the point 5, 5 has one such edge, the point -5, 5 has two. `j` starts at the last corner,
  // which closes the outline.
  for (let i = 0, j = outline.length - 1; i < outline.length; j = i++) {
    const [a, b] = [outline[i], outline[j]];
    // An edge counts only when its ends lie on different sides of y. That leaves out level edges,
    // which would divide by zero, and counts a corner shared by two edges correctly.
    if (a[1] > y !== b[1] > y && x < ((b[0] - a[0]) * (y - a[1])) / (b[1] - a[1]) + a[0]) within = !within;
  }
  return within;
}

/** Returns a function for the distance to the next water, which is below 0 in the water. */
function waterOf({ river, sea, lake }: Ground): (x: number, y: number) => number {
  const stream = river ? curve(river, false, 18) : [];
  const shore = sea ? curve(sea, true, 18) : [];
  return (x, y) => {
    // Stays infinite on a ground without water, so every place is dry enough and a search on the
    // water finds nothing.
    let distance = Number.POSITIVE_INFINITY;
    // The third value of a river point is its width there. The stream is taken to lie 12 below its
    // points: with a width of 60, the place 12 under a point gives -30.
    for (const p of stream) distance = Math.min(distance, Math.hypot(p[0] - x, (p[1] + 12 - y) * 1.1) - p[2] / 2);
    if (shore.length > 0) {
      const edge = Math.min(...shore.map((p) => Math.hypot(p[0] - x, p[1] - y)));
      distance = Math.min(distance, inside(shore, x, y) ? -edge : edge);
    }
    if (lake) {
      // `reach` is 1 on the shore. Multiplying by the smaller half axis is an estimate that runs
      // low along the longer one: with half axes 200 and 100, a place 300 to the right of the
      // middle gives 50, though the shore is 100 away.
      const reach = Math.hypot((x - lake[0]) / lake[2], (y - lake[1]) / lake[3]);
      distance = Math.min(distance, (reach - 1) * Math.min(lake[2], lake[3]));
    }
    return distance;
  };
}

export const doorOf = ({ x, y }: { x: number; y: number }): Point => [x - 22, y + 78];

/** The shortest way from a door to a street, rather along the slope than across it. */
function laneTo(streets: Street[], [x, y]: Point): Street | undefined {
  let best: Point | undefined;
  let shortest = Number.POSITIVE_INFINITY;
  for (const street of streets) {
    for (const p of curve(street.p, false, 14)) {
      if (p[0] < 20 || p[0] > PLAN_WIDTH - 20) continue;
      // Measured from 18 below the door, with height counting 2.2 times: a street point 50 to the
      // side at that level costs 50, one 50 further down costs 110.
      const length = Math.abs(p[0] - x) + Math.abs(p[1] - y - 18) * 2.2;
      if (length < shortest) [best, shortest] = [p, length];
    }
  }
  // Nearer than this the door is as good as on the street, and no lane is made.
  if (!best || shortest < 34) return undefined;
  // Makes the lane sag: from a door at 400, 700 to a street at 500, 800 the middle is 450, 776
  // instead of 450, 750.
  const middle = [(x + best[0]) / 2, Math.max(y, best[1]) * 0.7 + Math.min(y, best[1]) * 0.3 + 6];
  return { p: [[x, y], middle, [best[0], best[1]]], w: 26 };
}

/** The parts of a way that lie over water, with a step of dry land at both ends. */
function bridgesOf(ways: Street[], distance: (x: number, y: number) => number): Bridge[] {
  const bridges: Bridge[] = [];
  for (const way of ways) {
    const points = curve(way.p, false, 8);
    let from = -1;
    points.forEach((p, i) => {
      const wet = distance(p[0], p[1]) < 4;
      // Remembers where the wet stretch began, two points back on dry land. If points 10 to 14 are
      // wet, the bridge goes from point 8 to point 16. Only a dry point closes the stretch, so a
      // way that ends in the water gets no bridge there.
      if (wet && from < 0) from = Math.max(0, i - 2);
      if (wet || from < 0) return;
      let [a, b] = [points[from], points[Math.min(points.length - 1, i + 1)]];
      from = -1;
      if (a[0] > b[0]) [a, b] = [b, a];
      // A lane and a street that cross at the same place share one bridge: the later is dropped
      // when the left ends are less than 60 apart.
      const near = bridges.some((other) => Math.hypot(other.from[0] - a[0], other.from[1] - a[1]) < 60);
      if (!near)
        bridges.push({ from: [a[0], a[1]], to: [b[0], b[1]], upright: Math.abs(b[1] - a[1]) > Math.abs(b[0] - a[0]) });
    });
  }
  return bridges;
}

/** The place of the town's gate, over the street by which one comes in: far enough down to hide no house. */
function gateOf({ streets, landmark: [u, v] }: Ground, houses: TownPlan['houses']): Point | undefined {
  const places = streets
    .flatMap(({ p }) => curve(p, false, 10))
    .filter(([x, y]) => y > 1574 && y < 1716 && Math.hypot(x - u, y - v) > 200)
    .sort((one, other) => one[1] - other[1]);
  // Clear of a house either to the side or by standing low enough: with a house at y 1400, the
  // gate needs y above 1628.
  const isClear = ([x, y]: Point) => houses.every((house) => Math.abs(house.x - x) > 216 || y - 168 > house.y + 60);
  // The places are sorted from above, so this takes the highest clear one, or else the lowest of
  // all. Without a street point in the band there is no gate.
  return places.find(isClear) ?? places.at(-1);
}

/** The free ground of a town: every place for something that stands is asked for here first. */
class Site {
  /**
   * Rectangles given by their middle and half sizes. Nothing is ever given back, so the order of
   * requests decides who gets the room.
   */
  private readonly taken: { x: number; y: number; a: number; b: number }[] = [];
  private readonly ways: { p: Point; w: number }[];
  private readonly people: Point[] = [];

  constructor(
    private readonly plan: Omit<TownPlan, 'scenery' | 'plots' | 'ornaments' | 'corners'>,
    readonly waterAt: (x: number, y: number) => number,
  ) {
    const { ground, lanes, houses, bridges } = plan;
    this.ways = [...ground.streets, ...lanes].flatMap(({ p, w }) =>
      curve(p, false, 16).map((point) => ({ p: point, w: w / 2 })),
    );
    for (const { x, y } of houses) this.taken.push({ x, y: y - 18, a: 146, b: 112 });
    for (const { from, to } of bridges)
      this.take(
        (from[0] + to[0]) / 2,
        (from[1] + to[1]) / 2,
        Math.abs(to[0] - from[0]) / 2 + 26,
        Math.abs(to[1] - from[1]) / 2 + 44,
      );
    this.take(ground.landmark[0], ground.landmark[1] - 40, 110, 84);
  }

  /**
   * Does not ask whether the place is free; overlapping entries do no harm.
   */
  take(x: number, y: number, a: number, b: number): void {
    this.taken.push({ x, y, a, b });
  }

  /** Free for something that reaches `a` to the sides and `b` up and down. */
  free(x: number, y: number, a: number, b: number, onWater = false): boolean {
    const wet = this.waterAt(x, y);
    // On the water a thing must be well inside, on land well away: with `a` = 30 that means 18.6
    // into the water or 33 from it.
    if (onWater ? wet > -a * 0.62 : wet < a * 0.7 + 12) return false;
    // Ways are ignored on the water, where bridges keep their room through `taken`.
    if (!onWater && this.ways.some(({ p, w }) => Math.abs(p[0] - x) < w + a && Math.abs(p[1] - y) < w * 0.8 + b))
      return false;
    if (this.plan.ground.cliffs?.some((cliff) => this.atEdge(cliff, x, y, b))) return false;
    return !this.taken.some((other) => Math.abs(other.x - x) < other.a + a && Math.abs(other.y - y) < other.b + b);
  }

  /** Whether a tree's crown at this place would hide a house, the landmark, a way or a person. */
  hides(x: number, y: number): boolean {
    const { houses, ground } = this.plan;
    const [u, v] = ground.landmark;
    // Each sight is x, the y of its foot and a half width. For a house at 500, 700 no crown may
    // stand between x 342 and 658 and y 750 and 892. The lake counts with its lower shore.
    const sights = [
      ...houses.map((house) => [house.x, house.y + 70, 158]),
      [u, v + 22, 104],
      ...this.people.map((place) => [...place, 34]),
      ...(ground.lake ? [[ground.lake[0], ground.lake[1] + ground.lake[3], ground.lake[2]]] : []),
    ];
    return (
      sights.some(([a, b, side]) => Math.abs(a - x) < side && y > b - 20 && y < b + 122) ||
      this.ways.some(({ p }) => Math.abs(p[0] - x) < 26 && y > p[1] && y < p[1] + 96)
    );
  }

  /** Whether something of this half width and height would hide a house's front, the landmark or a person. */
  private covers(x: number, y: number, a: number, height: number): boolean {
    const { houses, ground } = this.plan;
    const [u, v] = ground.landmark;
    const fronts = [
      ...houses.map((house) => [house.x, house.y + 64, 110]),
      [u, v + 40, 90],
      ...this.people.map((place) => [...place, 12]),
    ];
    // True when the thing stands in front of the foot and reaches above it: at height 70, before a
    // house at y 700, that is y between 764 and 834.
    return fronts.some(([b, foot, side]) => Math.abs(b - x) < side + a && y > foot && y - height < foot);
  }

  /** Whether a house or the landmark would hide a person at this place. */
  hidden(x: number, y: number): boolean {
    const { houses, ground } = this.plan;
    const [u, v] = ground.landmark;
    return (
      houses.some((house) => Math.abs(house.x - x) < 150 && y < house.y - 60 && y > house.y - 268) ||
      (Math.abs(u - x) < 120 && y < v && y > v - 190)
    );
  }

  private beside(x: number, y: number, reach: number): boolean {
    return this.ways.some(({ p, w }) => Math.hypot(p[0] - x, p[1] - y) < w + reach);
  }

  private atEdge({ p, drop }: Cliff, x: number, y: number, b: number): boolean {
    // The first case is the foot of the wall, where the cliff's area ends above the place; the
    // second is the brink, where it ends within the next 10 below.
    const wall = inside(p, x, y - drop - b * 0.4) && !inside(p, x, y + 6);
    return wall || (inside(p, x, y) && !inside(p, x, y + 10));
  }

  /**
   * Throws dice until a place passes every check, then takes it at once, so callers need not
   * reserve it. Each try uses two rolls; any change to the checks therefore shifts everything
   * placed later in the town.
   */
  find(
    dice: Dice,
    a: number,
    b: number,
    { top = SKYLINE + 40, bottom = PLAN_HEIGHT - 30, onWater = false, atStreet = false, tall = false, height = 0 } = {},
  ): Point | undefined {
    const edge = atStreet ? 60 : a * 0.6;
    // Only a narrow strip lies beside the streets, so many more tries are needed there.
    for (let i = 0; i < (atStreet ? 1500 : 260); i++) {
      const [x, y] = [dice.r(edge, PLAN_WIDTH - edge), dice.r(top, bottom)];
      if ((tall && this.hides(x, y)) || (height && this.covers(x, y, a, height))) continue;
      if (!this.free(x, y, a, b, onWater) || (atStreet && (!this.beside(x, y, a + 46) || this.hidden(x, y)))) continue;
      this.take(x, y, a, b);
      return [x, y];
    }
    return undefined;
  }

  /** A place for a person to stand, with room around; undefined when there is none. */
  meet(dice: Dice): Point | undefined {
    const place = this.find(dice, 15, 12, { top: 620, bottom: 1560, atStreet: true });
    if (place) {
      this.people.push(place);
      // Room is taken more widely only after the place is found: it was not demanded of the
      // neighbours already there, but keeps later things away.
      this.take(place[0], place[1], 46, 34);
    }
    return place;
  }
}

/** Eight ornaments: a guest of the season, a gate over the street, and what fits the town. */
function decorate(
  site: Site,
  { brief, ground }: Pick<TownPlan, 'brief' | 'ground'>,
  gate: Point | undefined,
  dice: Dice,
): TownPlan['ornaments'] {
  const found: TownPlan['ornaments'] = [];
  const put = (picture: Ornament, place?: Point) => {
    if (place) found.push({ picture, x: Math.round(place[0]), y: Math.round(place[1]) });
  };
  const wet = ground.river ?? ground.sea ?? ground.lake;
  const beside = (a: number, b: number) => {
    const [place, height] = [{ top: 600, bottom: 1560 }, 84];
    // Gives way step by step: first at a street without covering anything, then anywhere below
    // 600, and last at a street even if it covers something.
    return (
      site.find(dice, a, b, { ...place, height, atStreet: true }) ??
      site.find(dice, a, b, { top: 600, height }) ??
      site.find(dice, a, b, { ...place, atStreet: true })
    );
  };
  switch (brief.season) {
    case 'spring':
      if (wet) put('duck', site.find(dice, 26, 12, { onWater: true }));
      else put('buffalo', beside(44, 20));
      break;
    case 'summer':
    case 'coast':
      // Above `SKYLINE`, so in the air; the ground is not asked.
      put('crane', [dice.r(560, 800), dice.r(180, 250)]);
      break;
    case 'snow':
      put('panda', beside(28, 18));
      break;
    default:
      put('buffalo', beside(44, 20));
  }
  put('paifang', gate);
  if (wet && brief.season !== 'snow') put('boat', site.find(dice, 62, 28, { onWater: true, top: 620, bottom: 1660 }));
  const village: Ornament[] = ['well', 'cart', 'haystack', 'fence', 'banner', 'rock'];
  const market: Ornament[] = ['stall', 'drum', 'lion', 'banner', 'cart', 'well'];
  const choice = brief.things.haystack || brief.fields ? village : market;
  // The steps 0, 2 and 3 round a list of six always give three different pictures: starting at 5
  // they are 5, 1 and 2.
  const first = Math.floor(dice() * choice.length);
  const rest: Ornament[] = [
    'lampPost',
    choice[first],
    choice[(first + 2) % choice.length],
    'lampPost',
    choice[(first + 3) % choice.length],
    'lampPost',
  ];
  // Guest, gate and boat may already be three, and with these six there would be nine; the last
  // lamp post then falls away. Checking before `beside` keeps it from taking ground for nothing.
  for (const picture of rest)
    if (found.length < 8) put(picture, picture === 'lampPost' ? beside(22, 32) : beside(46, 34));
  return found;
}

function grow(site: Site, brief: Brief, dice: Dice, crags = false): Placed[] {
  const found: Placed[] = [];
  const add = (kind: Placed['kind'], x: number, y: number, k: number) =>
    found.push({
      kind,
      x: Math.round(x),
      y: Math.round(y),
      k: Math.round(k * 20) / 20,
      seed: 1 + Math.floor(dice() * 3),
    });

  for (const [kind, count] of Object.entries(brief.things) as [Thing, number][]) {
    const onWater = water.includes(kind);
    // The odd test catches `boat` and `sailBoat`, which need more room than other things on the
    // water.
    const [a, b] =
      kind === 'tent' || kind === 'windmill' ? [60, 44] : onWater && kind.includes('oat') ? [58, 26] : [30, 20];
    for (let i = 0; i < count; i++) {
      const place =
        kind === 'reeds'
          ? shoreline(site, dice)
          : site.find(dice, a, b, {
              onWater,
              bottom: onWater ? 1760 : 1640,
              tall: isTall(kind),
              height: onWater ? 0 : 70,
            });
      if (place) add(kind, place[0], place[1], dice.r(0.9, 1.05));
    }
  }

  if (crags) {
    // Lines both edges with 16 rows of crags, taking the ground without asking, before the trees
    // look for theirs.
    for (let y = SKYLINE + 70; y < PLAN_HEIGHT + 60; y += 84) {
      for (const x of [dice.r(-4, 46), PLAN_WIDTH - dice.r(-4, 46)]) {
        site.take(x, y - 20, 62, 46);
        add('crag', x, y + dice.r(-20, 20), dice.r(0.85, 1.1));
      }
    }
  }

  // Woods: thick along the edges, loose groves inside.
  const density = brief.density ?? 1;
  const groves = Array.from({ length: Math.round(25 * density) }, (_, i): Point => {
    // Two groves of three stand at the edges. A density of 0.8 gives 20 groves.
    const edge = i % 3 !== 2;
    const x = edge ? dice.pick([dice.r(-10, 90), dice.r(910, 1010)]) : dice.r(120, 880);
    return [x, dice.r(SKYLINE + 20, PLAN_HEIGHT + 20), edge ? 80 : 60, edge ? 90 : 46];
  });
  for (const [x, y, a, b] of groves) {
    const kinds = [dice.pick(brief.woods), dice.pick(brief.woods)];
    for (let i = 0, tries = 0; i < 7 && tries < 90; tries++) {
      const [u, v] = [x + dice.r(-a, a), y + dice.r(-b, b)];
      // Asks for a little more than it takes, so trunks in a grove can stand close, but not on
      // each other.
      if (v < SKYLINE + 16 || site.hides(u, v) || !site.free(u, v, 19, 14)) continue;
      site.take(u, v, 17, 12);
      add(dice.pick(kinds), u, v, dice.r(0.8, 1.04));
      i++;
    }
  }
  const cover = undergrowth[brief.season];
  const lush = brief.season === 'spring' || brief.season === 'summer';
  for (let i = 0; i < (lush ? 80 : 42); i++) {
    const place = site.find(dice, 20, 12);
    // The kind follows the try, not the success, so a failed search skips its turn in the list.
    if (place) add(cover[i % cover.length], place[0], place[1], dice.r(0.8, 1.1));
  }
  return found;
}

function shoreline(site: Site, dice: Dice): Point | undefined {
  for (let i = 0; i < 400; i++) {
    const [x, y] = [dice.r(20, 980), dice.r(SKYLINE + 60, PLAN_HEIGHT - 60)];
    const distance = site.waterAt(x, y);
    // A narrow band on both sides of the water's edge. The place is not taken, so reeds may stand
    // close together.
    if (distance > -14 && distance < 4) return [x, y];
  }
  return undefined;
}

/**
 * The order of steps is fixed by what each needs: bridges need the lanes, `Site` blocks houses and
 * bridges from the start, the gate's room goes before the corners, and people are placed before
 * whatever could hide them. All share one set of dice, so an extra roll in one step changes the
 * steps after it.
 */
export function planTown(number: number, trades: readonly string[]): TownPlan {
  const brief = briefs[number - 1];
  if (!brief) throw new Error(`Town ${number} has no looks: it needs an entry in art/world/plan/briefs.ts`);
  const ground = groundOf(brief);
  const room = ground.slots.length;
  if (trades.length > room) {
    const lack = `Town ${number} has ${trades.length} houses, and its ground "${brief.ground}" has room for ${room}`;
    throw new Error(`${lack}: it needs more "slots" in art/world/plan/grounds.ts`);
  }
  // Seeded by the number alone, so a town comes out the same each time.
  const dice = rng(number * 7 + 3);
  // A dock stands at the water and leaves its own place to the house that would have been there.
  const places = ground.slots.slice(0, trades.length);
  const dock = trades.indexOf('dock');
  if (dock >= 0 && ground.quay) {
    const { at, instead } = ground.quay;
    // Must come before the next line, which overwrites the dock's own slot. With the dock third
    // and `instead` 0, the first house moves to the third slot, the dock to the quay, and the
    // first slot stays empty.
    if (instead < places.length) places[instead] = places[dock];
    places[dock] = at;
  }
  const houses = trades.map((trade, i) => ({
    trade,
    x: Math.round(places[i][0] + dice.r(-9, 9)),
    y: Math.round(places[i][1] + dice.r(-12, 12)),
  }));

  const distance = waterOf(ground);
  const lanes = houses.flatMap((house) =>
    house.trade === 'dock' ? [] : (laneTo(ground.streets, doorOf(house)) ?? []),
  );
  const base = { number, brief, ground, houses, lanes, bridges: bridgesOf([...ground.streets, ...lanes], distance) };
  const site = new Site(base, distance);
  const gate = gateOf(ground, houses);
  // Nothing may stand behind the gate, and nothing right in front.
  if (gate) site.take(gate[0], gate[1] - 40, 100, 120);
  const corners = Array.from({ length: 6 }, () => site.meet(dice)).filter((place) => place !== undefined);
  const ornaments = decorate(site, base, gate, dice);
  const plots = (brief.fields ?? usualFields[brief.season] ?? []).flatMap((kind): Plot[] => {
    const [w, d] = PLOT_SIZE[kind];
    const place = site.find(dice, w * 0.62, d * 0.52, { top: 560, bottom: 1700 });
    return place ? [{ kind, x: Math.round(place[0]), y: Math.round(place[1]), w, d }] : [];
  });
  return { ...base, plots, ornaments, corners, scenery: grow(site, brief, dice, ground.crags) };
}

/**
 * The maps of the forty towns as data: where houses, ornaments, paths and standing people are. Distances are map pixels
 * from the lower left corner, x to the right and y upwards. Nothing here draws.
 */
import { towns } from '../../content/story';
import { curve, type Point } from './plan/geometry';
import {
  doorOf,
  HOUSE_SCALE,
  inside,
  isTall,
  type Ornament,
  PLAN_HEIGHT,
  PLAN_WIDTH,
  planTown,
  SKYLINE,
  type TownPlan,
} from './plan/town';

export const MAP_WIDTH = 1590;
export const MAP_HEIGHT = 2828;
/** Map pixels for each unit of a plan. */
export const MAP_SCALE = MAP_WIDTH / PLAN_WIDTH;
/** A cell of the road grid is a diamond of this size; rows lie half a cell apart. */
const CELL_WIDTH = 60;
const CELL_HEIGHT = 30;
const COLUMNS = 27;
const ROWS = 190;

/** Under its foot a house's picture goes on for this many units of its drawing. */
export const HOUSE_FOOT = 94;
/** The same for ornaments, in units of the plan: wheels, hulls and tails reach lower than the place itself. */
export const ORNAMENT_FOOT = 24;
/** Half the width of a house's picture, in units of its drawing. */
export const HOUSE_SIDE = 184;
/** Map pixels for each unit of a house's drawing. */
export const HOUSE_PIXELS = HOUSE_SCALE * MAP_SCALE;

export interface Spot {
  x: number;
  y: number;
}

/** The middle of the lower edge of a picture. */
export interface Marker extends Spot {
  name: string;
  width: number;
  height: number;
  rotation: number;
  flip: boolean;
}

/** Columns of the table `Level` that list who may stand at a place. */
export type StandingPool = 'MagicNPCPool' | 'PhysicalNPCPool' | 'PoisonousNPCPool';
const pools: readonly StandingPool[] = ['MagicNPCPool', 'PhysicalNPCPool', 'PoisonousNPCPool'];

/** What `Map/<folder>/mapObjects` holds. */
export interface MapObjects {
  buildings: Marker[];
  decoratebuildings: Marker[];
  wayPointList: { name: string; points: Spot[] }[];
  idlers: (Spot & { name: StandingPool })[];
  /** Where light plays on open water. */
  ripples: Spot[];
  /** Lanterns and fires that are painted into the ground, at the height of their light. */
  lights: Spot[];
}

export interface TownLayout {
  /** Id of the level, from 32001. */
  id: number;
  /** Folder of its map and of its markers: chapter and place on the road. */
  folder: string;
  /** Pictures for the places of `decoratebuildings`, in their order. */
  ornaments: Ornament[];
  objects: MapObjects;
}

const folderOf = (town: number): string =>
  `map_${Math.ceil(town / 10)}_${String(((town - 1) % 10) + 1).padStart(2, '0')}`;

const spot = (x: number, y: number): Spot => ({
  x: Math.round(x * MAP_SCALE),
  y: Math.round(MAP_HEIGHT - y * MAP_SCALE),
});

const plans = new Map<number, TownPlan>();
/** The plan of a town, 1 to 40. */
export function planOf(town: number): TownPlan {
  let plan = plans.get(town);
  if (!plan) {
    plan = planTown(town, towns[town - 1].buildings);
    plans.set(town, plan);
  }
  return plan;
}

const onMap = ([x, y]: Point) => x > 6 && x < PLAN_WIDTH - 6 && y < PLAN_HEIGHT - 14;

/** Ways to walk: along every street in both directions, and from the end of a street to each door. */
function pathsOf({ ground, lanes, houses }: TownPlan): Point[][] {
  const streets = ground.streets.map(({ p }) => curve(p, false, 52).filter(onMap));
  const paths = streets.flatMap((street) => [street, street.slice().reverse()]);
  for (const lane of lanes) {
    const end = lane.p[lane.p.length - 1];
    const distance = (p: Point) => Math.hypot(p[0] - end[0], p[1] - end[1]);
    const nearest = streets.map((street) =>
      street.reduce((best, p, i) => (distance(p) < distance(street[best]) ? i : best), 0),
    );
    const at = nearest.reduce(
      (best, place, i) => (distance(streets[i][place]) < distance(streets[best][nearest[best]]) ? i : best),
      0,
    );
    const before = streets[at].slice(0, nearest[at]);
    const after = streets[at].slice(nearest[at] + 1).reverse();
    const door = houses.some((house) => doorOf(house)[0] === lane.p[0][0]);
    const approach = before.length > after.length ? before : after;
    if (door && approach.length > 1) paths.push([...approach, ...curve(lane.p, false, 40).reverse()]);
  }
  return paths;
}

/** Places all over the water, but not under bridges. */
function ripplesOf({ ground, brief, bridges }: TownPlan): Point[] {
  const { river, lake, sea } = ground;
  if (brief.season === 'snow') return [];
  const found: Point[] = curve(river ?? [[0, 0, 0]], false, 56).map(([x, y, width], i) => [
    x + width * [0.2, -0.24, 0.02][i % 3],
    y + 12,
  ]);
  for (let i = 0; i < 24; i++) {
    const [angle, reach] = [i * 2.4, Math.sqrt((i + 0.5) / 24) * 0.8];
    if (lake) found.push([lake[0] + Math.cos(angle) * lake[2] * reach, lake[1] + Math.sin(angle) * lake[3] * reach]);
    const place = [((i * 7) % 24) * 42 + 20, 500 + i * 52];
    if (sea && inside(sea, place[0] - 30, place[1]) && inside(sea, place[0] + 30, place[1])) found.push(place);
  }
  const isOpen = ([x, y]: Point) =>
    bridges.every(({ from, to }) => Math.hypot((from[0] + to[0]) / 2 - x, (from[1] + to[1]) / 2 - y) > 70);
  return found.filter((place) => onMap(place) && place[1] > SKYLINE + 80 && isOpen(place));
}

const shining: readonly string[] = ['lamp', 'lanternLine', 'brazier'];

function layoutOf(town: number): TownLayout {
  const plan = planOf(town);
  const marker = (name: string, x: number, y: number): Marker => ({
    name,
    ...spot(x, y),
    width: 0,
    height: 0,
    rotation: 0,
    flip: false,
  });
  return {
    id: 32000 + town,
    folder: folderOf(town),
    ornaments: plan.ornaments.map(({ picture }) => picture),
    objects: {
      buildings: plan.houses.map(({ trade, x, y }) => marker(trade, x, y + HOUSE_FOOT * HOUSE_SCALE)),
      decoratebuildings: plan.ornaments.map(({ picture, x, y }) => marker(picture, x, y + ORNAMENT_FOOT)),
      wayPointList: pathsOf(plan).map((points, i) => ({
        name: `way${i + 1}`,
        points: points.map(([x, y]) => spot(x, y)),
      })),
      idlers: plan.corners.map(([x, y], i) => ({ name: pools[i % pools.length], ...spot(x, y) })),
      ripples: ripplesOf(plan).map(([x, y]) => spot(x, y)),
      lights: plan.scenery.filter(({ kind }) => shining.includes(kind)).map(({ x, y }) => spot(x + 18, y - 52)),
    },
  };
}

export const townLayouts: TownLayout[] = towns.map((_, index) => layoutOf(index + 1));

/**
 * The road grid, row 0 at the lower edge; cell (column, row) has its middle at (60 column, 15 row), odd rows 30 further
 * to the right. 2 is a place behind a tree: people there shine through its leaves. Nobody stands about in such a place,
 * even if the middle of his cell is one.
 */
function roadGrid(town: number): number[][] {
  const { scenery, ground, corners } = planOf(town);
  const [halfWidth, halfHeight] = [CELL_WIDTH / 2 / MAP_SCALE, CELL_HEIGHT / 2 / MAP_SCALE];
  const crowns = scenery
    .filter(({ kind }) => isTall(kind))
    .map(({ x, y, k }) => ({ x, y, side: 34 * k, height: 104 * k }));
  crowns.push({ x: ground.landmark[0], y: ground.landmark[1] - 22, side: 80, height: 110 });
  return Array.from({ length: ROWS }, (_, row) =>
    Array.from({ length: COLUMNS }, (_, column) => {
      const x = (column * CELL_WIDTH + (row % 2) * (CELL_WIDTH / 2)) / MAP_SCALE;
      const y = (MAP_HEIGHT - (row * CELL_HEIGHT) / 2) / MAP_SCALE;
      const hidden = crowns.some(
        (crown) => Math.abs(crown.x - x) < crown.side && y < crown.y - 5 && y > crown.y - crown.height,
      );
      const isStoodOn = corners.some(([a, b]) => Math.abs(a - x) / halfWidth + Math.abs(b - y) / halfHeight <= 1);
      return hidden && !isStoodOn ? 2 : 1;
    }),
  );
}

/** What `Map/map_bg/<folder>/data/map` holds. */
export const mapData = (town: number) => ({
  name: 'map',
  bgName: folderOf(town),
  type: 0,
  mapWidth: MAP_WIDTH,
  mapHeight: MAP_HEIGHT,
  nodeWidth: CELL_WIDTH,
  nodeHeight: CELL_HEIGHT,
  roadDataArr: roadGrid(town),
  mapItem: [],
});

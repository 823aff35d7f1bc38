import { Node, type SpriteFrame } from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { EntityLayer } from './EntityLayer';
import { MapLayer } from './MapLayer';
import { type MapData, MapLoadModel } from './MapParams';
import { MapRoadUtils, MapType } from './MapRoadUtils';
import { SceneMap } from './SceneMap';
import { ShadowLayer } from './ShadowLayer';
import { TiledMapUtils } from './TiledMapUtils';

const COLUMNS = 27;
const ROWS = 190;
const data: MapData = {
  name: 'map',
  bgName: '',
  type: MapType.angle45,
  mapWidth: 1590,
  mapHeight: 2828,
  nodeWidth: 60,
  nodeHeight: 30,
  roadDataArr: Array.from({ length: ROWS }, (_, row) =>
    Array.from({ length: COLUMNS }, (_, column) => row * 100 + column),
  ),
  mapItem: [],
};

/** A map that asks for its slices and gets none. */
function makeMap(width: number, height: number): { map: SceneMap; asked: () => string[] } {
  const load = vi.spyOn(LoaderManager.Instance, 'LoadBundleAsset').mockImplementation(() => {});
  const map = new Node().addComponent(SceneMap);
  map.mapLayer = new Node().addComponent(MapLayer);
  map.shadowLayer = new Node().addComponent(ShadowLayer);
  map.entityLayer = new Node().addComponent(EntityLayer);
  map.init(data, 'town', null as unknown as SpriteFrame, MapLoadModel.slices, { width, height });
  return { map, asked: () => load.mock.calls.splice(0).map(([path]) => path.slice(path.lastIndexOf('/') + 1)) };
}
afterEach(() => vi.restoreAllMocks());

describe('the road grid', () => {
  it('finds each cell again from its middle and from near its corners', () => {
    makeMap(750, 1334);
    const road = MapRoadUtils.instance;
    for (const [dx, dy] of [
      [1, 2],
      [3, 7],
      [26, 188],
      [12, 101],
    ]) {
      const { px, py } = road.getNodeByDerect(dx, dy);
      for (const [x, y] of [
        [0, 0],
        [27, 0],
        [-27, 0],
        [0, 13],
        [0, -13],
        [13, 7],
      ]) {
        expect(road.getDerectByPixel(px + x, py + y)).toEqual({ x: dx, y: dy });
      }
    }
  });

  it('knows the value under a place of the map, and nothing outside', () => {
    const { map } = makeMap(750, 1334);
    expect(map.getMapNodeByPixel(5 * 60 + 30, 11 * 15)?.value).toBe(1105);
    expect(map.getMapNodeByPixel(-200, 500)).toBeNull();
  });

  it('draws what is lower on the map in front', () => {
    makeMap(750, 1334);
    expect(MapRoadUtils.instance.depthAt(600, 300)).toBeGreaterThan(MapRoadUtils.instance.depthAt(600, 400));
  });
});

describe('the ground', () => {
  it('asks once for the slices in view', () => {
    const { map, asked } = makeMap(750, 1624);
    const slices = asked();
    expect([slices.length, slices[0], slices.at(-1)]).toEqual([21, '1_1', '7_3']);
    map.updateViewPort();
    expect(asked()).toEqual([]);
    map.init(data, 'next town', null as unknown as SpriteFrame, MapLoadModel.slices, { width: 750, height: 1624 });
    expect(asked()).toEqual(slices);
  });

  it.each([
    [0, 0],
    [9999, 100],
    [795, 50],
  ])('keeps the view on the map when it looks at %d', (x, left) => {
    const { map } = makeMap(1490, 1334);
    map.setViewToPoint(x, 0);
    expect(map.targetPos).toEqual({ x: left, y: 0 });
  });
});

it('throws one shadow for each building and decoration until they go', () => {
  vi.spyOn(LoaderManager.Instance, 'LoadBundleAsset').mockImplementation(() => {});
  const layer = new Node().addComponent(ShadowLayer);
  const house = { UID: 40001, node: new Node() };
  const cart = { UID: 60001, node: new Node() };
  for (const _ of [1, 2]) {
    layer.CreateBuildingShadowAtPos(house);
    layer.CreateDecoBuildingShadowAtPos(cart);
  }
  expect(layer.node.childCount).toBe(2);
  layer.ClearBuildShadowSprites();
  layer.CreateDecoBuildingShadowAtPos(cart);
  expect(layer.node.childCount).toBe(1);
  layer.clear();
  expect(layer.node.childCount).toBe(0);
});

it('turns cells of a staggered map into places and back', () => {
  const map = { mapSize: { width: 20, height: 40 }, tileSize: { width: 60, height: 30 } };
  for (const cell of [
    { x: 3, y: 4 },
    { x: 7, y: 12 },
  ]) {
    expect(TiledMapUtils.staggeredCoordForPosition(map, TiledMapUtils.positionForStaggeredCoord(map, cell))).toEqual(
      cell,
    );
  }
});

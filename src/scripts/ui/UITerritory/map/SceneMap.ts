import { Component, director, type Point, type SpriteFrame } from '@engine';
import type { EntityLayer } from './EntityLayer';
import type { MapLayer } from './MapLayer';
import { type MapData, MapLoadModel, type MapParams } from './MapParams';
import { MapRoadUtils, type RoadNode } from './MapRoadUtils';
import type { ShadowLayer } from './ShadowLayer';

interface Size {
  width: number;
  height: number;
}

const SLICE = 256;

/**
 * The picture of a town: its ground, the shadows on it, and everything that stands and walks there. Its space is that of
 * the map's pixels, with 0, 0 in the lower left corner.
 */
export class SceneMap extends Component {
  mapLayer!: MapLayer;
  shadowLayer!: ShadowLayer;
  entityLayer!: EntityLayer;
  /** The lower left corner of what can be seen. */
  targetPos: Point = { x: 0, y: 0 };

  private readonly road = new Map<string, RoadNode>();
  private params: MapParams | null = null;
  private viewSize: Size = { width: 0, height: 0 };
  private viewPoint: Point = { x: 0, y: 0 };

  get MapParams(): MapParams | null {
    return this.params;
  }

  /** How much of the map the screen has room for. */
  get ViewSize(): Size {
    return this.viewSize;
  }
  set ViewSize({ width, height }: Size) {
    this.viewSize = { width, height };
    if (!this.params) return;
    this.params.viewWidth = Math.min(width, this.params.mapWidth);
    this.params.viewHeight = Math.min(height, this.params.mapHeight);
    this.updateViewPort();
  }

  init(
    data: MapData,
    bgName: string,
    bgTex: SpriteFrame,
    mapLoadModel = MapLoadModel.slices,
    { width, height }: Size = { width: director.visibleWidth, height: director.visibleHeight },
  ): void {
    const { name, type, mapWidth, mapHeight, nodeWidth, nodeHeight, roadDataArr } = data;
    this.viewSize = { width, height };
    MapRoadUtils.instance.updateMapInfo(mapWidth, mapHeight, nodeWidth, nodeHeight, type);
    this.params = {
      name,
      bgName,
      mapType: type,
      mapWidth,
      mapHeight,
      ceilWidth: nodeWidth,
      ceilHeight: nodeHeight,
      viewWidth: Math.min(width, mapWidth),
      viewHeight: Math.min(height, mapHeight),
      sliceWidth: SLICE,
      sliceHeight: SLICE,
      bgTex,
      mapLoadModel,
    };
    this.mapLayer.init(this.params);
    this.buildRoad(roadDataArr);
    this.node.setSize(this.mapLayer.width, this.mapLayer.height);
    this.setViewToPoint(width / 2, height / 2);
  }

  /** Brings a point of the map into the middle, as far as the map reaches, and has the ground there drawn sharply. */
  setViewToPoint(x: number, y: number): void {
    this.viewPoint = { x, y };
    if (!this.params) return;
    const { mapWidth, mapHeight, mapLoadModel } = this.params;
    const { width, height } = this.viewSize;
    const within = (value: number, greatest: number) => Math.max(Math.min(value, greatest), 0);
    this.targetPos = { x: within(x - width / 2, mapWidth - width), y: within(y - height / 2, mapHeight - height) };
    if (mapLoadModel === MapLoadModel.slices) this.mapLayer.loadSliceImage(this.targetPos.x, this.targetPos.y);
  }

  updateViewPort(): void {
    this.setViewToPoint(this.viewPoint.x, this.viewPoint.y);
  }

  /** The cell of the road grid under a point of the map. */
  getMapNodeByPixel(x: number, y: number): RoadNode | null {
    const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    return this.road.get(`${cell.x}_${cell.y}`) ?? null;
  }

  private buildRoad(rows: number[][]): void {
    this.road.clear();
    rows.forEach((row, dy) => {
      row.forEach((value, dx) => {
        const node = MapRoadUtils.instance.getNodeByDerect(dx, dy);
        node.value = value;
        this.road.set(`${node.cx}_${node.cy}`, node);
      });
    });
  }
}

import type { Point } from '@engine';

/** How the cells of the road grid lie. */
export enum MapType {
  /** Diamonds: every other row is shifted by half a cell. */
  angle45 = 0,
}

/** A cell of the road grid. */
export interface RoadNode {
  /** The coordinates under which the cell is looked up. */
  cx: number;
  cy: number;
  /** The cell's middle on the map. */
  px: number;
  py: number;
  /** Column and row in the map's file. */
  dx: number;
  dy: number;
  value: number;
}

/**
 * Knows in which cell of the road grid a point of the map lies. The grid is made of diamonds whose rows are half a cell
 * apart; row 0 is the lowest one. It decides which figure stands in front.
 */
export class MapRoadUtils {
  private static single: MapRoadUtils | undefined;

  mapWidth = 0;
  mapHeight = 0;
  nodeWidth = 1;
  nodeHeight = 1;
  halfNodeWidth = 0.5;
  halfNodeHeight = 0.5;
  /** How many cells a row has. */
  col = 0;
  mapType = MapType.angle45;

  static get instance(): MapRoadUtils {
    MapRoadUtils.single ??= new MapRoadUtils();
    return MapRoadUtils.single;
  }

  updateMapInfo(mapWidth: number, mapHeight: number, nodeWidth: number, nodeHeight: number, mapType: MapType): void {
    this.mapWidth = mapWidth;
    this.mapHeight = mapHeight;
    this.nodeWidth = nodeWidth;
    this.nodeHeight = nodeHeight;
    this.halfNodeWidth = nodeWidth / 2;
    this.halfNodeHeight = nodeHeight / 2;
    this.col = Math.ceil(mapWidth / nodeWidth);
    this.mapType = mapType;
  }

  getNodeByDerect(dx: number, dy: number): RoadNode {
    const px = dx * this.nodeWidth + (dy & 1 ? this.halfNodeWidth : 0);
    return { cx: dx, cy: dy, px, py: dy * this.halfNodeHeight, dx, dy, value: 0 };
  }

  /** Column and row of the cell that holds a point of the map. */
  getDerectByPixel(x: number, y: number): Point {
    // Along the two directions of its edges a diamond is a square of length 1.
    const across = x / this.nodeWidth;
    const up = y / this.nodeHeight;
    const rising = Math.round(up + across);
    const falling = Math.round(up - across);
    return { x: Math.floor((rising - falling) / 2), y: rising + falling };
  }

  getWorldPointByPixel(x: number, y: number): Point {
    return this.getDerectByPixel(x, y);
  }

  getDerectByWorldPoint(cx: number, cy: number): Point {
    return { x: cx, y: cy };
  }

  getNodeByWorldPoint(cx: number, cy: number): RoadNode {
    const { px, py } = this.getNodeByDerect(cx, cy);
    const { x, y } = this.getDerectByPixel(px, py);
    return this.getNodeByDerect(x, y);
  }

  /** The drawing order of what stands on a point of the map: the lower, the further in front. */
  depthAt(x: number, y: number): number {
    const cell = this.getDerectByPixel(x, y);
    return this.mapWidth + this.mapHeight - cell.x - cell.y;
  }
}

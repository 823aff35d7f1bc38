import type { Point } from '@engine';
import type { TiledMap_WayPoint } from './MapElements';

/** A map of tiles whose odd rows are shifted by half a tile. */
export interface StaggeredMap {
  /** How many tiles lie beside and above each other. */
  mapSize: { width: number; height: number };
  tileSize: { width: number; height: number };
}

export class TiledMapUtils {
  /** The place of a path's point; 0, 0 when the path has none. */
  static FindWayPointByIndex(index: number, points: readonly TiledMap_WayPoint[] | null | undefined): Point {
    const point = points?.[index];
    return point ? { x: point.x, y: point.y } : { x: 0, y: 0 };
  }

  static staggeredCoordForPosition({ mapSize, tileSize }: StaggeredMap, position: Point): Point {
    const y = mapSize.height - 2 - (2 * Math.floor(position.y)) / Math.floor(tileSize.height);
    return { x: position.x / tileSize.width - (y % 2) / 2, y };
  }

  static positionForStaggeredCoord({ mapSize, tileSize }: StaggeredMap, cell: Point): Point {
    return {
      x: cell.x * tileSize.width + ((Math.floor(cell.y) % 2) * tileSize.width) / 2,
      y: ((mapSize.height - (cell.y + 1)) * tileSize.height) / 2 - tileSize.height / 2,
    };
  }
}

import type { MapObjects } from '@art/world/towns';
import type { Point } from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';

/** A place for a building or a decoration; its point is the middle of the picture's lower edge. */
export interface TiledMap_Building {
  /** The number among the places of the same kind, from 0. */
  id: number;
  name: string;
  x: number;
  y: number;
  /** The size of the picture that stands there, once it has loaded. */
  width: number;
  height: number;
  rotation: number;
  isFlip: boolean;
}

/** A point of a path. */
export interface TiledMap_WayPoint {
  id: number;
  name: string;
  x: number;
  y: number;
}

/** A place where an idle hero stands. */
export interface TiledMap_IdlerPoint {
  id: number;
  name: string;
  x: number;
  y: number;
  /** The column of the town's row that lists the heroes who may stand here. */
  IDPool: IdlerPool;
}
export type IdlerPool = MapObjects['idlers'][number]['name'];

/** Everything on a town's map that has a place of its own. */
export class MapElementsData {
  WayPointsList: TiledMap_WayPoint[][] = [];
  BuildingsMap = new Map<number, TiledMap_Building>();
  DecoBuildingsMap = new Map<number, TiledMap_Building>();
  IdlerPointsList: TiledMap_IdlerPoint[] = [];
  /** Where light plays on the water, and where lanterns shine. */
  ripples: readonly Point[] = [];
  lights: readonly Point[] = [];

  Clear(): void {
    this.WayPointsList = [];
    this.BuildingsMap.clear();
    this.DecoBuildingsMap.clear();
    this.IdlerPointsList = [];
    this.ripples = [];
    this.lights = [];
  }
}

/** Reads the places of a town from its file. */
export class MapElementsParser {
  constructor(private path: string) {}

  /** Hands over null when the file can't be had. */
  ParseMapElementsData(callback: (data: MapElementsData | null) => void): void {
    const take = (objects: unknown) => callback(objects ? read(objects as Partial<MapObjects>) : null);
    LoaderManager.Instance.LoadBundleAsset(this.path, GameBundles.loadOnPlay, take, 'json');
  }

  Clear(): void {
    this.path = '';
  }
}

function read(objects: Partial<MapObjects>): MapElementsData {
  const { wayPointList, buildings, decoratebuildings, idlers, ripples = [], lights = [] } = objects;
  const data = Object.assign(new MapElementsData(), { ripples, lights });
  data.WayPointsList = (wayPointList ?? []).map(({ name, points }) =>
    points.map(({ x, y }, id) => ({ id, name: `${name} ${id}`, x, y })),
  );
  data.BuildingsMap = placesOf(buildings);
  data.DecoBuildingsMap = placesOf(decoratebuildings);
  data.IdlerPointsList = (idlers ?? []).map(({ name, x, y }, id) => ({ id, name, x, y, IDPool: name }));
  return data;
}

const placesOf = (markers: MapObjects['buildings'] = []): Map<number, TiledMap_Building> =>
  new Map(markers.map(({ flip, ...marker }, id) => [id, { ...marker, id, isFlip: flip }]));

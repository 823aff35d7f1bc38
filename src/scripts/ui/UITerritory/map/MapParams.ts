import type { SpriteFrame } from '@engine';
import type { MapType } from './MapRoadUtils';

/** A town's map as its file describes it. Lengths are in map pixels. */
export interface MapData {
  name: string;
  bgName: string;
  type: MapType;
  mapWidth: number;
  mapHeight: number;
  nodeWidth: number;
  nodeHeight: number;
  /** A value for each cell of the road grid, row by row from below: 2 half hides a figure there, 3 hides it. */
  roadDataArr: number[][];
  mapItem: unknown[];
}

/** How the ground is drawn. */
export enum MapLoadModel {
  /** One picture. */
  single = 0,
  /** A small picture of everything, with sharp slices over it wherever the player looks. */
  slices = 1,
}

/** The map that is shown just now. */
export interface MapParams {
  name: string;
  /** The folder of the map's pictures. */
  bgName: string;
  mapType: MapType;
  mapWidth: number;
  mapHeight: number;
  /** The size of a road cell. */
  ceilWidth: number;
  ceilHeight: number;
  /** How much of the map can be seen. */
  viewWidth: number;
  viewHeight: number;
  sliceWidth: number;
  sliceHeight: number;
  bgTex: SpriteFrame;
  mapLoadModel: MapLoadModel;
}

/**
 * What a drawing module hands to the build. Each area of `art/` exports a list of sources from its `assets.ts`;
 * `art/build.ts` bakes them into the files that the game loads by bundle and path.
 *
 * Sizes are in design units: the screen is 750 wide, and a picture shows at this size unless the game scales it.
 */
export type BundleName = 'resources' | 'basic' | 'loadOnPlay';

/** One picture: the inner markup of an SVG whose view box is `0 0 width height`. */
export interface Drawing {
  svg: string;
  width: number;
  height: number;
  /** The place of the drawing's own origin, as a fraction from the lower left. The middle when absent. */
  anchor?: [x: number, y: number];
  /** Edges [left, top, right, bottom] that keep their size when the picture is stretched. */
  slice?: [left: number, top: number, right: number, bottom: number];
  /** How far the drawing reaches over its edges: it is painted larger and then cut. */
  bleed?: number;
}

/** Pictures that are drawn together and therefore lie in one texture. */
export interface AtlasSource {
  kind: 'atlas';
  bundle: BundleName;
  /** For example `atlas/common`. */
  path: string;
  frames: Record<string, () => Drawing>;
  /** Pixels for each design unit, 1.5 when absent. */
  resolution?: number;
}

/** A picture with a file of its own. */
export interface TextureSource {
  kind: 'texture';
  bundle: BundleName;
  path: string;
  draw: () => Drawing;
  resolution?: number;
  /** No transparent pixels: packs smaller. */
  opaque?: boolean;
}

/** A layered figure: its description as JSON, with its layers on one page. */
export interface PuppetSource {
  kind: 'puppet';
  bundle: BundleName;
  /** For example `Actors/lin`. */
  path: string;
  frames: Record<string, () => Drawing>;
  data: () => unknown;
  resolution?: number;
}

/**
 * A finished file: a sound, a font, a table, a picture made in another way (`info` may give its `resolution`, the pixels
 * for each design unit, else it is 1). Its ending tells which of them it is.
 */
export interface FileSource {
  kind: 'file';
  bundle: BundleName;
  /** With its ending, for example `Audio/BGM_1.mp3`. The game asks for it without. */
  path: string;
  /** What the result depends on; the bytes are made again only when this text changes. */
  key: () => string;
  make: () => Promise<Uint8Array> | Uint8Array;
  /** What the bundle's list tells about the file besides its name: a sound's length and loop, for example. */
  info?: (file: Uint8Array) => Record<string, unknown>;
}

/** Finished files that come out of one piece of work: the slices of a town are cut from one picture. */
export interface FolderSource {
  kind: 'folder';
  bundle: BundleName;
  /** The folder that the files lie in, for example `Map/map_bg/map_1_01`. */
  path: string;
  key: () => string;
  /** The files by their path inside the folder, each with its ending. */
  make: () => Promise<Record<string, Uint8Array>>;
  /** Pictures in this folder of it are always wanted at the same time: they arrive as one file. */
  together?: string;
}

export type Source = AtlasSource | TextureSource | PuppetSource | FileSource | FolderSource;

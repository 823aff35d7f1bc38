/**
 * The list of a bundle's files, `assets/<bundle>/manifest.json`, written by the art build and read by the loader.
 * Lengths are in design units unless said otherwise.
 */
export type Manifest = Record<string, ManifestEntry>;

/** Edges that keep their size when a picture is stretched: left, top, right, bottom. */
export type Slice = [left: number, top: number, right: number, bottom: number];

/**
 * A picture's place on its page, in pixels of the page: x, y, width, height; then how much transparent edge was cut off
 * at the left and at the top, and the whole picture's size, all in pixels too. The slice is in design units; a picture
 * with a slice keeps its transparent edges.
 */
export type FrameEntry = [
  x: number,
  y: number,
  width: number,
  height: number,
  trimLeft: number,
  trimTop: number,
  fullWidth: number,
  fullHeight: number,
  slice?: Slice,
];

export interface AtlasEntry {
  kind: 'atlas';
  file: string;
  /** Pixels for each design unit. */
  resolution: number;
  frames: Record<string, FrameEntry>;
}

export interface TextureEntry {
  kind: 'texture';
  file: string;
  resolution: number;
  width: number;
  height: number;
  slice?: Slice;
  /** The first and the last byte of this picture in a file that it shares with others. */
  part?: [from: number, to: number];
}

export interface SoundEntry {
  kind: 'sound';
  file: string;
  /** How long it lasts. */
  seconds?: number;
  /** Seconds between which a piece of music repeats. */
  loop?: [start: number, end: number];
  /** How much louder than its file it plays. */
  gain?: number;
  /** The number of versions of the sound that follow each other in the file, all equally long; they take turns. */
  takes?: number;
  /** How far the speed may differ from one play to the next, so that what is heard often does not tire. */
  unsteady?: number;
}

export interface JsonEntry {
  kind: 'json';
  file: string;
}

export interface FontEntry {
  kind: 'font';
  file: string;
  /** The font family's name in the browser. */
  family: string;
  weight?: number;
}

/** A layered figure: its description and the page with its layers. */
export interface PuppetEntry {
  kind: 'puppet';
  /** The description, as JSON. */
  file: string;
  atlas: AtlasEntry;
}

/** A folder with many assets has a list of its own, which is fetched with the first of them. */
export interface FolderEntry {
  kind: 'folder';
  /** The list, a manifest as JSON. */
  file: string;
}

export type ManifestEntry = AtlasEntry | TextureEntry | SoundEntry | JsonEntry | FontEntry | PuppetEntry | FolderEntry;

import { director, type Point, SharedPage, type SpriteFrame } from '@engine';
import { AtlasGrid } from './AtlasGrid';

/** The atlases that are filled while the game runs. */
export enum DyAtlasType {
  None,
  mainMap1,
  mainMap2,
  mainMap3,
  Hero,
}

export type DyAtlasName = keyof typeof DyAtlasType;
const WIDTH = 2048;
/** Sized for the towns: the lower third of the ground with small things, the rest of it, and a few large houses. */
const HEIGHTS: Record<DyAtlasName, number> = { None: 0, mainMap1: 2048, mainMap2: 1664, mainMap3: 1312, Hero: 2048 };
const CELL = 16;
/** Free pixels between two pictures. */
const SPACING = 2;
const LARGEST = 1024;
const SMALLEST = 9;

/** Pictures of the game that lie together on one page. */
class DynamicAtlas {
  private readonly grid: AtlasGrid;
  private readonly page: SharedPage;
  private readonly places = new Map<SpriteFrame['page'], Point>();
  /** Pictures that found no room and never will. Walking figures would ask again in each frame. */
  private readonly refused = new WeakSet<SpriteFrame['page']>();
  readonly frames = new Set<SpriteFrame>();

  constructor(height: number) {
    this.grid = new AtlasGrid(WIDTH / CELL, height / CELL);
    this.page = new SharedPage(WIDTH, height);
  }

  /** A picture is copied once, however many frames are cut from it. False when there is no room. */
  insertSpriteFrame(frame: SpriteFrame): boolean {
    const place = this.places.get(frame.page) ?? this.copy(frame.page);
    if (!place) return false;
    this.page.take(frame, place.x, place.y);
    this.frames.add(frame);
    return true;
  }

  /** Draws the frames of a picture from its own page again; the place that it had stays taken. */
  deleteInnerTexture(picture: SpriteFrame['page']): void {
    this.places.delete(picture);
    for (const frame of [...this.frames].filter(({ page }) => page === picture)) {
      this.frames.delete(frame);
      this.page.giveBack(frame);
    }
  }

  get isEmpty(): boolean {
    return this.places.size === 0;
  }

  destroy(): void {
    this.page.destroy();
  }

  private copy(picture: SpriteFrame['page']): Point | null {
    if (this.refused.has(picture)) return null;
    const cells = (pixels: number) => Math.ceil((pixels + SPACING) / CELL);
    const cell = this.grid.addRect(cells(picture.pixelWidth), cells(picture.pixelHeight));
    if (!cell) {
      this.refused.add(picture);
      console.debug('no space for Texture', picture.label);
      return null;
    }
    const place = { x: cell.x * CELL + SPACING, y: cell.y * CELL + SPACING };
    this.page.copy(picture, place.x, place.y);
    this.places.set(picture, place);
    return place;
  }
}

/** Gathers pictures that are drawn together on a few large pages, while the game runs. */
class DynamicAtlases {
  private readonly atlases = new Map<DyAtlasName, DynamicAtlas>();

  constructor() {
    director.events.on('restored', this.resetAll, this);
  }

  /**
   * Adds a picture to an atlas or, when that is full, to another one; where neither has room it is drawn from its own
   * page as before. Null for pictures that are too large or too small for an atlas.
   */
  insertFrame(atlas: DyAtlasName, frame: SpriteFrame | null, fallback?: DyAtlasName): SpriteFrame | null {
    if (!frame || this.has(frame)) return null;
    const { pixelWidth, pixelHeight } = frame.page;
    if (Math.max(pixelWidth, pixelHeight) > LARGEST || Math.min(pixelWidth, pixelHeight) < SMALLEST) return null;
    if (!this.insertFrameImmediate(atlas, frame) && fallback) this.insertFrameImmediate(fallback, frame);
    return frame;
  }

  insertFrameImmediate(name: DyAtlasName, frame: SpriteFrame): boolean {
    let atlas = this.atlases.get(name);
    if (!atlas) {
      atlas = new DynamicAtlas(HEIGHTS[name]);
      this.atlases.set(name, atlas);
    }
    return atlas.insertSpriteFrame(frame);
  }

  /** Adds many pictures, by name. Null when the atlas doesn't take one of them. */
  insertAtlas(atlas: DyAtlasName, frames: Record<string, SpriteFrame>): Record<string, SpriteFrame> | null {
    return Object.values(frames).every((frame) => this.insertFrame(atlas, frame)) ? frames : null;
  }

  /** Removes a picture, with all others that came on the same page. An atlas that is empty then is freed. */
  deleteFromDynamicAtlas(frame: SpriteFrame): void {
    if (!this.has(frame)) return;
    for (const [name, atlas] of this.atlases) {
      atlas.deleteInnerTexture(frame.page);
      if (atlas.isEmpty) this.reset(name);
    }
  }

  /** Frees an atlas. Its pictures are drawn from their own pages until they are added again. */
  reset(name: DyAtlasName): void {
    this.atlases.get(name)?.destroy();
    this.atlases.delete(name);
  }

  resetAll(): void {
    for (const name of this.atlases.keys()) this.reset(name);
  }

  private has(frame: SpriteFrame): boolean {
    return [...this.atlases.values()].some(({ frames }) => frames.has(frame));
  }
}

export const DynamicAtlasManager = new DynamicAtlases();

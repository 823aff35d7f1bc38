import type { SpriteFrame } from '@engine';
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
const ATLAS_SIZE = 2048;
const CELL = 16;
/** Free pixels between two pictures. */
const SPACING = 2;
const LARGEST = 1024;
const SMALLEST = 9;

/** Which pictures have found room on one page. */
class DynamicAtlas {
  private readonly grid = new AtlasGrid(ATLAS_SIZE / CELL, ATLAS_SIZE / CELL);
  private readonly pictures = new WeakSet<object>();
  readonly frames = new WeakSet<SpriteFrame>();

  /** A picture lies there once, however many frames are cut from it. */
  insertSpriteFrame(frame: SpriteFrame): boolean {
    const { source } = frame.texture;
    if (!this.pictures.has(source)) {
      const cells = (pixels: number) => Math.ceil((pixels + SPACING) / CELL);
      if (!this.grid.addRect(cells(source.pixelWidth), cells(source.pixelHeight))) return false;
      this.pictures.add(source);
    }
    this.frames.add(frame);
    return true;
  }
}

/**
 * Plans which pictures of a map could be drawn from one page. The pictures already come from pages that were packed
 * beforehand, so drawing has no need of the plan; it shows how full such a page would be.
 */
class DynamicAtlases {
  private readonly atlases = new Map<DyAtlasName, DynamicAtlas>();

  /** Offers a picture to an atlas and, when that is full, to another one. Null when no atlas takes such a picture. */
  insertFrame(atlas: DyAtlasName, frame: SpriteFrame | null, fallback?: DyAtlasName): SpriteFrame | null {
    if (!frame || this.has(frame)) return null;
    const { pixelWidth, pixelHeight } = frame.texture.source;
    if (Math.max(pixelWidth, pixelHeight) > LARGEST || Math.min(pixelWidth, pixelHeight) < SMALLEST) return null;
    if (!this.insertFrameImmediate(atlas, frame) && fallback) this.insertFrameImmediate(fallback, frame);
    return frame;
  }

  insertFrameImmediate(name: DyAtlasName, frame: SpriteFrame): boolean {
    let atlas = this.atlases.get(name);
    if (!atlas) {
      atlas = new DynamicAtlas();
      this.atlases.set(name, atlas);
    }
    return atlas.insertSpriteFrame(frame);
  }

  /** Empties all atlases, before a fight. */
  resetAll(): void {
    this.atlases.clear();
  }

  private has(frame: SpriteFrame): boolean {
    return [...this.atlases.values()].some(({ frames }) => frames.has(frame));
  }
}

export const DynamicAtlasManager = new DynamicAtlases();

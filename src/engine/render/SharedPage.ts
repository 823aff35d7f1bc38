import { Container, Sprite as PixiSprite, Rectangle, Texture, TextureSource } from 'pixi.js';
import type { SpriteFrame } from '../assets/SpriteFrame';
import { director } from '../core/Director';

/** A page to which pictures are copied while the game runs, so that many of them are drawn in one go. */
export class SharedPage {
  private readonly source: TextureSource;
  private readonly frames = new Set<SpriteFrame>();

  constructor(width: number, height: number) {
    this.source = new TextureSource({ width, height, label: 'shared page' });
  }

  /** Copies a whole page to a place, with its edge drawn twice, so that no neighbouring picture shows there. */
  copy(picture: TextureSource, x: number, y: number): void {
    const { width, height, resolution } = picture;
    const copies = new Container({ x, y, scale: resolution });
    for (const column of withEdges(width, 1 / resolution)) {
      for (const row of withEdges(height, 1 / resolution)) {
        const frame = new Rectangle(column.from, row.from, column.length, row.length);
        const texture = new Texture({ source: picture, frame });
        copies.addChild(new PixiSprite({ x: column.to, y: row.to, texture }));
      }
    }
    director.screen?.paint?.(copies, this.source);
    copies.destroy({ children: true, texture: true });
    // The original is uploaded again by itself where something else is still drawn from it.
    picture.unload();
  }

  /** Draws a picture from the shared page from now on; its own page was copied to this place. */
  take(frame: SpriteFrame, x: number, y: number): void {
    this.frames.add(frame);
    frame.moveTo(this.source, x, y);
    sortAnew();
  }

  /** Draws a picture from its own page again. */
  giveBack(frame: SpriteFrame): void {
    if (!this.frames.delete(frame)) return;
    frame.moveHome();
    sortAnew();
  }

  /** Frees the page; its pictures are drawn from their own pages again. */
  destroy(): void {
    for (const frame of this.frames) frame.moveHome();
    this.frames.clear();
    sortAnew();
    this.source.destroy();
  }
}

/** The parts of a length to copy: the whole, and its first and last pixel once more before and behind it. */
const withEdges = (length: number, pixel: number) => [
  { from: 0, length: pixel, to: -pixel },
  { from: 0, length, to: 0 },
  { from: length - pixel, length: pixel, to: length },
];

/** Makes Pixi group everything on the screen by pages anew, which it does when something is shown or hidden. */
function sortAnew(): void {
  const { container } = director.stage;
  container.visible = false;
  container.visible = true;
}

import { Sprite as PixiSprite } from 'pixi.js';
import type { Atlas } from '../assets/SpriteFrame';
import type { Segment, Span, TextLook } from './layout';
import { parseMarkup } from './markup';
import { readableOn } from './readable';
import { TextBase } from './TextBase';

/** Text with colours, sizes, outlines and small pictures in it. */
export class RichText extends TextBase {
  private images: PixiSprite[] = [];
  private atlas: Atlas | null = null;
  private paper = '';

  /** The light colour on which the letters stand. Colours in the text that would be too faint there get darker. */
  set ground(color: string) {
    this.paper = color;
    this.refresh();
  }

  /** Where the pictures between words come from. */
  get imageAtlas(): Atlas | null {
    return this.atlas;
  }
  set imageAtlas(value: Atlas | null) {
    this.atlas = value;
    this.refresh();
  }

  override refresh(): void {
    for (const image of this.images.splice(0)) image.destroy();
    super.refresh();
  }

  protected override spans(look: TextLook): Span[] {
    const spans = parseMarkup(this.words, look);
    if (!this.paper) return spans;
    // Letters with an outline stand on that.
    const inked = (own: TextLook) => (own.outline ? own : { ...own, color: readableOn(this.paper, own.color) });
    return spans.map((span) => ({ ...span, look: inked(span.look) }));
  }

  protected override placeImage({ image, width }: Segment, x: number, y: number): void {
    const frame = this.atlas?.get(image ?? '');
    if (!frame) return;
    const view = new PixiSprite({ texture: frame.texture, anchor: 0.5 });
    view.scale.set(width / Math.max(frame.width, frame.height));
    view.position.set(x, y);
    this.node.container.addChildAt(view, 0);
    this.images.push(view);
  }
}

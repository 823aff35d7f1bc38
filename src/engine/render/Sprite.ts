import { Container, NineSliceSprite, Sprite as PixiSprite, type Texture } from 'pixi.js';
import { assets } from '../assets/assets';
import type { SpriteFrame } from '../assets/SpriteFrame';
import { Component } from '../core/Component';
import type { NodeContainer } from '../core/Node';

/** A Pixi sprite whose picture is stretched to a size of its own, without scaling its children. */
class StretchedSprite extends PixiSprite {
  private readonly stretched = { minX: 0, maxX: 0, minY: 0, maxY: 0 };
  private boxWidth = 0;
  private boxHeight = 0;

  override get visualBounds() {
    const { texture, stretched, anchor } = this;
    const { width, height } = texture.orig;
    const scaleX = width ? this.boxWidth / width : 0;
    const scaleY = height ? this.boxHeight / height : 0;
    const { trim } = texture;
    const left = -anchor.x * this.boxWidth + (trim ? trim.x * scaleX : 0);
    const top = -anchor.y * this.boxHeight + (trim ? trim.y * scaleY : 0);
    stretched.minX = left;
    stretched.minY = top;
    stretched.maxX = left + (trim ? trim.width : width) * scaleX;
    stretched.maxY = top + (trim ? trim.height : height) * scaleY;
    return stretched;
  }

  /** Fills a box of this size round the anchor. */
  fill(width: number, height: number): void {
    this.boxWidth = width;
    this.boxHeight = height;
    this.onViewUpdate();
  }

  override updateBounds(): void {
    const bounds = this._bounds;
    bounds.minX = -this.anchor.x * this.boxWidth;
    bounds.maxX = bounds.minX + this.boxWidth;
    bounds.minY = -this.anchor.y * this.boxHeight;
    bounds.maxY = bounds.minY + this.boxHeight;
  }
}

/**
 * Shows a picture. As long as the node has no size of its own, it takes the picture's; otherwise the picture fills the
 * node, and one with a slice keeps its edges.
 */
export class Sprite extends Component {
  private shown: SpriteFrame | null = null;
  private isGrey = false;
  private ownSize = true;
  /** The picture asked for last; an older one that arrives later is dropped. */
  private pictureName = '';

  get frame(): SpriteFrame | null {
    return this.shown;
  }
  set frame(value: SpriteFrame | null) {
    this.pictureName = value?.name ?? '';
    this.show(value);
  }

  /** The picture by its short name, "common:fra_bag_01"; until it has arrived the old one stays. */
  get picture(): string {
    return this.pictureName;
  }
  set picture(name: string) {
    this.pictureName = name;
    if (!name) {
      this.show(null);
      return;
    }
    const size = this.ownSize ? assets.sizeOf(name) : null;
    if (size) this.node?.setSize(size.width, size.height);
    assets.whenFrame(name, (frame) => {
      if (this.pictureName === name) this.show(frame);
    });
  }

  /** Whether the node takes the picture's size with each new picture. */
  get takesFrameSize(): boolean {
    return this.ownSize;
  }
  set takesFrameSize(value: boolean) {
    this.ownSize = value;
    this.refresh();
  }

  get grey(): boolean {
    return this.isGrey;
  }
  set grey(value: boolean) {
    if (value === this.isGrey) return;
    this.isGrey = value;
    this.refresh();
  }

  override get enabled(): boolean {
    return super.enabled;
  }
  /** Disabled, the picture is gone while the children stay. */
  override set enabled(value: boolean) {
    super.enabled = value;
    this.refresh();
  }

  override onAttach(): void {
    this.ownSize = this.node.width === 0 && this.node.height === 0;
    this.node.on('resized', this.fitView, this);
    this.refresh();
  }

  override onDestroy(): void {
    this.node.off('resized', this.fitView, this);
    if (this.node.isValid) this.node.useView(new Container());
  }

  private show(frame: SpriteFrame | null): void {
    if (frame === this.shown) return;
    this.shown = frame;
    this.refresh();
  }

  private refresh(): void {
    const { node, shown } = this;
    if (!node?.isValid) return;
    if (shown && this.ownSize) node.setSize(shown.width, shown.height);
    const texture = shown && this.enabled ? (this.isGrey ? shown.grey : shown.texture) : undefined;
    const isSliced = texture !== undefined && shown!.slice !== undefined;
    const view = node.container;
    if (isSliced && view instanceof NineSliceSprite) view.texture = texture;
    else if (isSliced) node.useView(this.slicedView(texture));
    else if (!isSliced && view instanceof StretchedSprite) view.texture = texture as Texture;
    else if (texture) node.useView(new StretchedSprite(texture) as NodeContainer);
    else if (view instanceof NineSliceSprite) node.useView(new Container());
    this.fitView();
  }

  private slicedView(texture: Texture): NodeContainer {
    const [leftWidth, topHeight, rightWidth, bottomHeight] = this.shown!.slice!;
    return new NineSliceSprite({ texture, leftWidth, topHeight, rightWidth, bottomHeight }) as NodeContainer;
  }

  private fitView(): void {
    const { node } = this;
    const view = node.container;
    if (view instanceof NineSliceSprite) {
      const slice = this.shown?.slice;
      if (slice) [view.leftWidth, view.topHeight, view.rightWidth, view.bottomHeight] = slice;
      view.width = Math.max(node.width, 0);
      view.height = Math.max(node.height, 0);
      view.anchor.set(node.anchorX, 1 - node.anchorY);
    } else if (view instanceof StretchedSprite) {
      view.anchor.set(node.anchorX, 1 - node.anchorY);
      view.fill(node.width, node.height);
    }
  }
}

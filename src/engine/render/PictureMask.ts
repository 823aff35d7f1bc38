import { Sprite as PixiSprite } from 'pixi.js';
import { assets } from '../assets/assets';
import { Component } from '../core/Component';

/**
 * Lets the node's children be seen only where a picture is. The picture has its own size; its middle lies at a point of
 * the node's space. Until it has arrived nothing is seen; switched off, it covers nothing.
 */
export class PictureMask extends Component {
  private readonly shape = new PixiSprite({ anchor: 0.5 });
  private wanted = '';

  get picture(): string {
    return this.wanted;
  }
  set picture(name: string) {
    this.wanted = name;
    assets.whenFrame(name, (frame) => {
      if (this.wanted !== name || !this.isValid) return;
      this.shape.texture = frame.texture;
      this.refresh();
    });
  }

  moveTo(x: number, y: number): void {
    this.shape.position.set(x, -y);
  }

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    super.enabled = value;
    this.refresh();
  }

  override onAttach(): void {
    this.node.container.addChild(this.shape);
    this.refresh();
  }

  private refresh(): void {
    const { node, shape, enabled } = this;
    if (!node?.isValid) return;
    const isThere = shape.texture.width > 1;
    shape.visible = enabled && isThere;
    node.container.mask = shape.visible ? shape : null;
    node.container.renderable = !enabled || isThere;
  }
}

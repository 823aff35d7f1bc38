import { Container, Sprite as PixiSprite } from 'pixi.js';
import type { SpriteFrame } from '../assets/SpriteFrame';
import { Drawing } from './Drawing';

/** One sign of a row, with the room that it takes. */
export interface Sign {
  frame: SpriteFrame;
  width: number;
}

/**
 * Pictures side by side, centred on the node: numbers that come too fast to be written as texts. Old pictures are used
 * again.
 */
export class SignRow extends Drawing {
  protected override readonly view = new Container();

  show(signs: readonly Sign[]): void {
    const { view } = this;
    while (view.children.length < signs.length) view.addChild(new PixiSprite({ anchor: 0.5 }));
    let x = -signs.reduce((sum, { width }) => sum + width, 0) / 2;
    for (const [index, child] of view.children.entries()) {
      const picture = child as PixiSprite;
      const sign = signs[index];
      picture.visible = sign !== undefined;
      if (!sign) continue;
      picture.texture = sign.frame.texture;
      picture.x = x + sign.width / 2;
      x += sign.width;
    }
  }
}

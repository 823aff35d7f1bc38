import type { SpriteFrame } from '../assets/SpriteFrame';
import { Collage } from './Collage';
import { Drawing } from './Drawing';

/** One sign of a row, with the room that it takes. */
export interface Sign {
  frame: SpriteFrame;
  width: number;
}

/** Pictures side by side, centred on the node: numbers that come too fast to be written as texts. */
export class SignRow extends Drawing {
  protected override readonly view = new Collage();

  show(signs: readonly Sign[]): void {
    const { view } = this;
    while (view.pieces.length < signs.length) view.addPiece(true);
    let x = -signs.reduce((sum, { width }) => sum + width, 0) / 2;
    for (const [index, piece] of view.pieces.entries()) {
      const sign = signs[index];
      piece.picture = sign?.frame.texture;
      if (!sign) continue;
      piece.place.set(1, 0, 0, 1, x + sign.width / 2, 0);
      x += sign.width;
    }
    view.refresh();
  }
}

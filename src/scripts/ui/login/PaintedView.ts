import { Component, type Sprite } from '@engine';

/** The view over the valley as an ink drawing that is painted while the game loads. */
export class PaintedView extends Component {
  ink!: Sprite;
  /** From 0, all ink, to 1, all colour. */
  progress = 0;
}

import { CanvasSource, Sprite as PixiSprite, Texture } from 'pixi.js';
import { Drawing } from './Drawing';

/** Seconds between two copies of the canvas. */
const LOOK_EVERY = 0.2;

/** Shows a canvas of the page, such as one that a host draws on, stretched to the node. */
export class CanvasView extends Drawing {
  protected override readonly view = new PixiSprite(Texture.EMPTY);
  private source: CanvasSource | undefined;

  set canvas(canvas: HTMLCanvasElement) {
    this.source?.destroy();
    this.source = new CanvasSource({ resource: canvas });
    this.view.texture = new Texture({ source: this.source });
    this.fit();
  }

  override onAttach(): void {
    super.onAttach();
    this.node.on('resized', this.fit, this);
    this.fit();
  }

  /** A canvas doesn't tell when it was drawn on, so it is copied regularly. */
  override start(): void {
    this.schedule(() => this.source?.update(), LOOK_EVERY);
  }

  override onDestroy(): void {
    super.onDestroy();
    this.view.texture = Texture.EMPTY;
    this.source?.destroy();
  }

  private fit(): void {
    if (!this.node?.isValid) return;
    const { x, y, width, height } = this.node.bounds;
    this.view.position.set(x, -(y + height));
    this.view.setSize(width, height);
  }
}

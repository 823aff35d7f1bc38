/*
 * Keeps colour and radius as plain values and draws the whole rectangle anew when one of them or
 * the node's size changes.
 */
import { Graphics } from 'pixi.js';
import { Drawing } from './Drawing';

/** A plain coloured rectangle that fills the node: veils, lines, grounds. */
export class Shape extends Drawing {
  protected override readonly view = new Graphics();
  private fillColor = '#000000';
  private radius = 0;

  get fill(): string {
    return this.fillColor;
  }
  set fill(value: string) {
    this.fillColor = value;
    this.redraw();
  }
  get cornerRadius(): number {
    return this.radius;
  }
  set cornerRadius(value: number) {
    this.radius = value;
    this.redraw();
  }

  override onAttach(): void {
    super.onAttach();
    this.node.on('resized', this.redraw, this);
    this.redraw();
  }

  private redraw(): void {
    // Values set before attaching are only stored; onAttach draws them.
    if (!this.node?.isValid) return;
    const { x, y, width, height } = this.node.bounds;
    this.view.clear();
    if (width > 0 && height > 0) {
      // Pixi's y runs downwards, so y 0 with height 20 starts at -20.
      this.view.roundRect(x, -(y + height), width, height, this.radius).fill(this.fillColor);
    }
  }
}

import { Graphics } from 'pixi.js';
import { Component } from '../core/Component';

/** A plain coloured rectangle that fills the node: veils, lines, grounds. */
export class Shape extends Component {
  private readonly drawing = new Graphics();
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
    this.node.container.addChildAt(this.drawing, 0);
    this.node.on('resized', this.redraw, this);
    this.redraw();
  }

  private redraw(): void {
    if (!this.node) return;
    const { x, y, width, height } = this.node.bounds;
    this.drawing.clear();
    if (width > 0 && height > 0) {
      this.drawing.roundRect(x, -(y + height), width, height, this.radius).fill(this.fillColor);
    }
  }
}

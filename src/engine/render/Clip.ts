/*
 * Masks a node's container with a rectangle that follows the node's bounds, and marks the node as
 * clipping touches for as long as the component is attached.
 */
import { Graphics } from 'pixi.js';
import { Component } from '../core/Component';

/** Shows and lets touch children only inside the node's rectangle. */
export class Clip extends Component {
  private shape: Graphics | undefined;

  override onAttach(): void {
    this.node.clipsTouches = true;
    this.shape = new Graphics();
    this.node.container.addChildAt(this.shape, 0);
    this.node.container.mask = this.shape;
    this.node.on('resized', this.redraw, this);
    this.redraw();
  }

  override onDestroy(): void {
    this.node.clipsTouches = false;
    this.node.off('resized', this.redraw, this);
    // When the node is no longer valid, its container and the mask are left alone.
    if (!this.node.isValid) return;
    this.node.container.mask = null;
    this.shape?.destroy();
  }

  private redraw(): void {
    // The bounds count y upward and Pixi downward, so the upper edge y + height becomes the
    // rectangle's top: y 0 and height 10 give -10 to 0.
    const { x, y, width, height } = this.node.bounds;
    // Without clearing, earlier rectangles would stay part of the mask after the node shrinks.
    this.shape!.clear()
      .rect(x, -(y + height), width, height)
      .fill(0xffffff);
  }
}

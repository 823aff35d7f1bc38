import { Graphics } from 'pixi.js';
import { Component } from '../core/Component';
import type { Rect } from '../core/Node';

interface Hole extends Rect {
  isTouchable: boolean;
}

/**
 * A dark sheet with rectangular holes, all in the node's own space. Touches go through to what lies below only in holes
 * that allow it; hiding the sheet keeps the holes.
 */
export class HollowMask extends Component {
  private holes: Hole[] = [];
  private sheet = new Graphics();
  private darkness = 178;

  override onAttach(): void {
    this.node.container.addChildAt(this.sheet, 0);
    this.node.blocksTouches = true;
    this.node.hitTest = (x, y) => !this.isInOpenHole(x, y);
    this.node.on('resized', this.redraw, this);
    this.redraw();
  }

  get holeCount(): number {
    return this.holes.length;
  }

  clear(): void {
    this.holes = [];
    this.redraw();
  }

  /** Cuts one more hole. */
  cut(rect: Rect, isTouchable = true): void {
    this.holes.push({ ...rect, isTouchable });
    this.redraw();
  }

  /** From 0, not to be seen, to 255. */
  setOpacity(opacity: number): void {
    this.darkness = opacity;
    this.redraw();
  }

  isInOpenHole(x: number, y: number): boolean {
    return this.holes.some(
      (hole) => hole.isTouchable && x >= hole.x && x <= hole.x + hole.width && y >= hole.y && y <= hole.y + hole.height,
    );
  }

  private redraw(): void {
    const { x, y, width, height } = this.node.bounds;
    this.sheet.clear();
    if (!this.darkness) return;
    this.sheet.rect(x, -(y + height), width, height).fill({ color: 0x1c1216, alpha: this.darkness / 255 });
    for (const hole of this.holes) {
      this.sheet.roundRect(hole.x, -(hole.y + hole.height), hole.width, hole.height, 14).cut();
    }
  }
}

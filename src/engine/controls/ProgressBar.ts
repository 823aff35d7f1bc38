import { Component } from '../core/Component';
import type { Node } from '../core/Node';
import { Ring } from '../render/Ring';

/** Shows a share from 0 to 1: by the width of its bar, or by the angle when the bar is a ring. */
export class ProgressBar extends Component {
  /** The part that grows; placed by its left edge. */
  bar: Node | undefined;
  /** The bar's width when it is full; the node's own width when undefined. */
  totalLength: number | undefined;
  /** A rounded bar is never drawn shorter than its ends. */
  leastLength = 0;

  private share = 0;

  get progress(): number {
    return this.share;
  }
  set progress(value: number) {
    this.share = Math.min(Math.max(value || 0, 0), 1);
    this.refresh();
  }

  override onAttach(): void {
    this.node.on('resized', this.refresh, this);
    this.refresh();
  }

  refresh(): void {
    const { bar } = this;
    if (!bar?.isValid) return;
    const ring = bar.getComponent(Ring);
    if (ring) {
      ring.progress = this.share;
      return;
    }
    const length = (this.totalLength ?? this.node.width) * this.share;
    bar.active = length > 0;
    bar.width = Math.max(length, this.leastLength);
  }
}

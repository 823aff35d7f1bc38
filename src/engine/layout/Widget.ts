import { Component } from '../core/Component';
import { director } from '../core/Director';
import type { Node } from '../core/Node';

/** Distances from the parent's edges; two opposite ones stretch the node. */
export interface Edges {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** From the parent's middle, to the right. */
  middleX?: number;
  /** From the parent's middle, upwards. */
  middleY?: number;
}

/** Keeps a node at the edges of its parent, also when the parent changes its size. */
export class Widget extends Component {
  private kept: Edges = {};
  /** The parent whose size it follows. */
  private watched: Node | null = null;

  get edges(): Edges {
    return this.kept;
  }
  set edges(value: Edges) {
    this.kept = value;
    this.alignNow();
  }

  override onAttach(): void {
    this.alignNow();
  }

  override onEnable(): void {
    this.watched = this.node.parent;
    this.watched?.on('resized', this.alignNow, this);
    this.alignNow();
    // The parent may get its own size from a layout that is still to come.
    director.requestLayout({ layoutNow: () => this.alignNow() });
  }

  override onDisable(): void {
    this.watched?.off('resized', this.alignNow, this);
    this.watched = null;
  }

  alignNow(): void {
    const parent = this.node?.isValid ? this.node.parent : null;
    if (!parent || !this.enabled) return;
    const { node } = this;
    const { left, right, top, bottom, middleX, middleY } = this.kept;
    const area = parent.bounds;
    const width = left !== undefined && right !== undefined ? area.width - left - right : node.width;
    const height = top !== undefined && bottom !== undefined ? area.height - top - bottom : node.height;
    node.setSize(width, height);
    const spanX = width * Math.abs(node.scaleX || 1);
    const spanY = height * Math.abs(node.scaleY || 1);
    let { x, y } = node;
    if (left !== undefined) x = area.x + left + spanX * node.anchorX;
    else if (right !== undefined) x = area.x + area.width - right - spanX * (1 - node.anchorX);
    else if (middleX !== undefined) x = area.x + area.width / 2 + middleX + spanX * (node.anchorX - 0.5);
    if (bottom !== undefined) y = area.y + bottom + spanY * node.anchorY;
    else if (top !== undefined) y = area.y + area.height - top - spanY * (1 - node.anchorY);
    else if (middleY !== undefined) y = area.y + area.height / 2 + middleY + spanY * (node.anchorY - 0.5);
    node.setPosition(x, y);
  }
}

import { Component } from '../core/Component';
import { director } from '../core/Director';
import type { Node } from '../core/Node';

export type LayoutKind = 'row' | 'column' | 'grid';

/**
 * Places the node's active children: in a row from the left, in a column from the top, or in a grid row by row. It does
 * so at the end of a frame in which something changed; `layoutNow` does it at once.
 */
export class Layout extends Component {
  kind: LayoutKind = 'column';
  /** Between neighbours. */
  gap = 0;
  /** Between the rows of a grid; the ordinary gap when undefined. */
  rowGap: number | undefined;
  paddingLeft = 0;
  paddingTop = 0;
  paddingRight = 0;
  paddingBottom = 0;
  /** Across the direction of a row or column, and for a grid's last row. */
  align: 'start' | 'center' | 'end' = 'center';
  /** Where the children stand together when there is room left along the direction. */
  justify: 'start' | 'center' | 'end' = 'start';
  /** Cells in a grid's row; as many as fit when undefined. */
  columns: number | undefined;
  /** Whether the node grows and shrinks with its children; across a row or column only when it was given no size. */
  resizes = true;

  private isPlacing = false;
  /** The size across that the layout has set by itself; any other size was set from outside and is kept. */
  private takenAcross = 0;

  set padding(value: number) {
    this.paddingLeft = this.paddingTop = this.paddingRight = this.paddingBottom = value;
  }

  override onAttach(): void {
    this.node.on('childrenchanged', this.request, this);
    this.node.on('resized', this.request, this);
    this.request();
  }

  override onDestroy(): void {
    this.node.off('childrenchanged', this.request, this);
    this.node.off('resized', this.request, this);
  }

  private request(): void {
    if (!this.isPlacing) director.requestLayout(this);
  }

  layoutNow(): void {
    if (!this.node?.isValid || this.isPlacing) return;
    this.isPlacing = true;
    const children = this.node.children.filter((child) => child.active);
    if (this.kind === 'grid') this.placeGrid(children);
    else this.placeLine(children, this.kind === 'row');
    this.isPlacing = false;
  }

  private placeLine(children: Node[], isRow: boolean): void {
    const { node, gap } = this;
    const long = (child: Node) =>
      isRow ? child.width * Math.abs(child.scaleX) : child.height * Math.abs(child.scaleY);
    const across = (child: Node) =>
      isRow ? child.height * Math.abs(child.scaleY) : child.width * Math.abs(child.scaleX);
    const [before, after] = isRow ? [this.paddingLeft, this.paddingRight] : [this.paddingTop, this.paddingBottom];
    const length = children.reduce((sum, child) => sum + long(child), 0) + gap * Math.max(children.length - 1, 0);
    if (this.resizes) {
      const widest = Math.max(0, ...children.map(across));
      if (isRow) {
        const height = this.sizeAcross(node.height, this.paddingTop + widest + this.paddingBottom);
        node.setSize(before + length + after, height);
      } else {
        const width = this.sizeAcross(node.width, this.paddingLeft + widest + this.paddingRight);
        node.setSize(width, before + length + after);
      }
    }
    const room = (isRow ? node.width : node.height) - before - after - length;
    const { x: left, y: bottom, width, height } = node.bounds;
    let at = before + { start: 0, center: room / 2, end: room }[this.justify];
    for (const child of children) {
      if (isRow) {
        const free = height - this.paddingTop - this.paddingBottom - across(child);
        const low = bottom + this.paddingBottom + { start: free, center: free / 2, end: 0 }[this.align];
        child.setPosition(left + at + long(child) * child.anchorX, low + across(child) * child.anchorY);
      } else {
        const free = width - this.paddingLeft - this.paddingRight - across(child);
        const near = left + this.paddingLeft + { start: 0, center: free / 2, end: free }[this.align];
        const top = bottom + height - at;
        child.setPosition(near + across(child) * child.anchorX, top - long(child) * (1 - child.anchorY));
      }
      at += long(child) + gap;
    }
  }

  private sizeAcross(present: number, needed: number): number {
    if (present && present !== this.takenAcross) return present;
    this.takenAcross = needed;
    return needed;
  }

  private placeGrid(children: Node[]): void {
    const { node, gap } = this;
    const rowGap = this.rowGap ?? gap;
    const cellWidth = Math.max(0, ...children.map((child) => child.width * Math.abs(child.scaleX)));
    const cellHeight = Math.max(0, ...children.map((child) => child.height * Math.abs(child.scaleY)));
    const inner = node.width - this.paddingLeft - this.paddingRight;
    const columns = this.columns ?? Math.max(1, Math.floor((inner + gap + 0.01) / (cellWidth + gap || 1)));
    const rows = Math.ceil(children.length / columns);
    const contentHeight = rows * cellHeight + Math.max(rows - 1, 0) * rowGap;
    if (this.resizes) {
      const needed = columns * cellWidth + (columns - 1) * gap + this.paddingLeft + this.paddingRight;
      node.setSize(this.sizeAcross(node.width, needed), contentHeight + this.paddingTop + this.paddingBottom);
    }
    const { x: left, y: bottom, width, height } = node.bounds;
    children.forEach((child, index) => {
      const row = Math.floor(index / columns);
      const inRow = Math.min(columns, this.align === 'center' ? children.length - row * columns : columns);
      const rowWidth = inRow * cellWidth + (inRow - 1) * gap;
      const free = width - this.paddingLeft - this.paddingRight - rowWidth;
      const start = left + this.paddingLeft + { start: 0, center: free / 2, end: free }[this.align];
      const x = start + (index % columns) * (cellWidth + gap);
      const y = bottom + height - this.paddingTop - row * (cellHeight + rowGap) - cellHeight;
      child.setPosition(x + cellWidth * child.anchorX, y + cellHeight * child.anchorY);
    });
  }
}

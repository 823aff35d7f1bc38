import { Graphics } from 'pixi.js';
import type { Point, Rect } from '../core/spaces';
import { Drawing } from './Drawing';

interface Hole extends Rect {
  isTappable: boolean;
}

/** How round the holes' corners are. */
const RADIUS = 14;

const covers = (rect: Rect, x: number, y: number) =>
  x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;

/**
 * A dark sheet over the node with any number of holes, which may overlap; all lie in the node's own space. Touches
 * reach what lies below only through holes that allow it, even while the sheet is disabled and invisible.
 */
export class HollowMask extends Drawing {
  private holes: Hole[] = [];
  protected override readonly view = new Graphics();
  private opacity = 178;
  /** Drawn round the holes that can be touched, while it is dark. */
  rim: { color: string; width: number } | null = null;

  override onAttach(): void {
    super.onAttach();
    this.node.blocksTouches = true;
    this.node.hitTest = (x, y) => !this.isOpenAt(x, y);
    this.node.on('resized', this.redraw, this);
    this.redraw();
  }

  clear(): void {
    this.holes = [];
    this.redraw();
  }

  /** Cuts one more hole. */
  fillRect(rect: Rect, isTappable: boolean): void {
    this.fillRects([rect], isTappable);
  }

  fillRects(rects: readonly Rect[], isTappable: boolean): void {
    const isHole = ({ width, height }: Rect) => width > 0 && height > 0;
    this.holes.push(...rects.filter(isHole).map((rect) => ({ ...rect, isTappable })));
    this.redraw();
  }

  /** Leaves just this hole. */
  setRect(rect: Rect, isTappable: boolean): void {
    this.holes = [];
    this.fillRect(rect, isTappable);
  }

  /** From 0, not to be seen, to 255. */
  setOpacity(opacity: number): void {
    this.opacity = opacity;
    this.redraw();
  }

  /** Whether a touch at a place of the world goes through. */
  isInInteractHollow(point: Point): boolean {
    const { x, y } = this.node.fromWorld(point.x, point.y);
    return this.isOpenAt(x, y);
  }

  private isOpenAt(x: number, y: number): boolean {
    return this.holes.some((hole) => hole.isTappable && covers(hole, x, y));
  }

  private redraw(): void {
    if (!this.node?.isValid) return;
    this.view.clear();
    for (const { x, y, width, height } of darkParts(this.node.bounds, this.holes)) {
      this.view.rect(x, -(y + height), width, height);
    }
    for (const hole of this.holes) this.roundCorners(hole);
    this.view.fill({ color: 0x1c1216, alpha: this.opacity / 255 });
    if (this.rim && this.opacity > 0) this.drawRims(this.rim);
  }

  /** A broad line along each hole, and a faint one round that. */
  private drawRims({ color, width }: { color: string; width: number }): void {
    const open = this.holes.filter(({ isTappable }) => isTappable);
    if (!open.length) return;
    for (const [away, breadth, alpha] of [
      [0, width, 1],
      [width * 2, width / 3, 0.6],
    ]) {
      for (const { x, y, width, height } of open) {
        this.view.roundRect(x - away, -(y + height + away), width + 2 * away, height + 2 * away, RADIUS + away);
      }
      this.view.stroke({ color, width: breadth, alpha });
    }
  }

  private roundCorners(hole: Hole): void {
    const radius = Math.min(RADIUS, hole.width / 2, hole.height / 2);
    for (const [right, up] of [
      [0, 0],
      [1, 0],
      [1, 1],
      [0, 1],
    ]) {
      const x = hole.x + right * hole.width;
      const y = hole.y + up * hole.height;
      const isOpen = this.holes.some((other) => other !== hole && covers(other, x, y));
      if (isOpen || !covers(this.node.bounds, x, y)) continue;
      const inX = x + (right ? -radius : radius);
      const inY = y + (up ? -radius : radius);
      this.view.moveTo(x, -y).lineTo(inX, -y).quadraticCurveTo(x, -y, x, -inY).closePath();
    }
  }
}

/** Cuts an area around holes into strips, from below to above, each divided where a hole crosses it. */
export function darkParts(area: Rect, holes: readonly Rect[]): Rect[] {
  const top = area.y + area.height;
  const right = area.x + area.width;
  const edges = [area.y, top, ...holes.flatMap(({ y, height }) => [y, y + height])]
    .filter((y) => y >= area.y && y <= top)
    .sort((one, other) => one - other);
  const parts: Rect[] = [];
  for (let index = 1; index < edges.length; index++) {
    const y = edges[index - 1];
    const height = edges[index] - y;
    if (height <= 0) continue;
    let x = area.x;
    const crossing = holes.filter((hole) => hole.y < y + height && hole.y + hole.height > y);
    for (const hole of crossing.sort((one, other) => one.x - other.x)) {
      const end = Math.min(hole.x, right);
      if (end > x) parts.push({ x, y, width: end - x, height });
      x = Math.max(x, hole.x + hole.width);
    }
    if (x < right) parts.push({ x, y, width: right - x, height });
  }
  return parts;
}

/*
 * Turns touches on a node into a value and keeps the handle at the matching place. A touch goes
 * from world to node coordinates, becomes a share of the longer side, and passes through the
 * setter before listeners hear of it. Setting the value in code moves the handle without an event.
 */
import { Component } from '../core/Component';
import { Emitter } from '../core/Emitter';
import type { Node } from '../core/Node';
import type { TouchEvent } from '../input/TouchEvent';

/** A value from 0 to 1 that is set by dragging a handle along the node; upright when the node is higher than wide. */
export class Slider extends Component {
  readonly events = new Emitter<{ slid: [progress: number] }>();
  handle: Node | undefined;
  private value = 0;

  get progress(): number {
    return this.value;
  }
  set progress(value: number) {
    // NaN, as 0 / 0 gives on a node without size, becomes 0; 1.4 becomes 1.
    this.value = Math.min(Math.max(value || 0, 0), 1);
    this.placeHandle();
  }

  override onAttach(): void {
    this.node.on('touchstart', this.follow, this);
    this.node.on('touchmove', this.follow, this);
    this.node.on('resized', this.placeHandle, this);
    this.placeHandle();
  }

  private follow(event: TouchEvent): void {
    const point = this.node.fromWorld(event.x, event.y);
    const { x, y, width, height } = this.node.bounds;
    this.progress = height > width ? (point.y - y) / height : (point.x - x) / width;
    event.claim();
    this.events.emit('slid', this.value);
  }

  private placeHandle(): void {
    if (!this.handle || !this.node) return;
    const { x, y, width, height } = this.node.bounds;
    if (height > width) this.handle.setPosition(this.handle.x, y + height * this.value);
    else this.handle.setPosition(x + width * this.value, this.handle.y);
  }
}

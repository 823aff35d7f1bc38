import { Component } from '../core/Component';
import { Emitter } from '../core/Emitter';
import type { Node } from '../core/Node';
import type { TouchEvent, WheelEvent } from '../input/TouchEvent';
import { Clip } from '../render/Clip';

/** The share of the remaining way that is left after a second. */
const SETTLING = 1e-5;
/** How far a wheel or a touchpad turns for each cell. */
const WHEEL_STEP = 100;

/**
 * A row of cells that comes to rest with one of them in the middle. With cells as wide as the node these are pages.
 */
export class Carousel extends Component {
  readonly events = new Emitter<{
    moved: [position: number];
    /** Another cell has become the current one. */
    changed: [index: number, former: number];
    settled: [index: number];
  }>();
  /** From the middle of one cell to that of the next. */
  spacing = 0;
  /** How large a cell at some distance (in cells) from the middle is drawn. */
  scaleAt: (distance: number) => number = () => 1;
  /** How far from the node's middle the current cell rests, to the right. */
  restingX = 0;

  private cells: Node[] = [];
  private place = 0;
  private goal = 0;
  private isDragging = false;
  private isResting = true;
  private lastWay = 0;
  private turned = 0;
  /** The current cell when `changed` was last emitted. */
  private toldIndex = -1;

  /** Which cell stands in the middle; between two cells it has a fraction. */
  get position(): number {
    return this.place;
  }
  /** The cell in the middle, or the one that is on its way there. */
  get currentIndex(): number {
    return Math.round(this.isDragging ? this.clamp(this.place) : this.goal);
  }

  override onAttach(): void {
    const { node } = this;
    if (!node.getComponent(Clip)) node.addComponent(Clip);
    node.on('touchstart', this.hold, this);
    node.on('touchmove', this.drag, this);
    node.on('touchend', this.letGo, this);
    node.on('touchcancel', this.letGo, this);
    node.on('wheel', this.turnWheel, this);
  }

  setCells(cells: Node[], start = 0): void {
    for (const cell of this.cells) if (!cells.includes(cell)) cell.destroy();
    this.cells = cells;
    for (const cell of cells) this.node.addChild(cell);
    this.place = this.goal = this.clamp(start);
    this.isResting = true;
    this.toldIndex = -1;
    this.placeCells();
  }

  /** Brings a cell to the middle; at once when asked to. */
  scrollTo(index: number, isAtOnce = false): void {
    this.goal = this.clamp(Math.round(index));
    this.isResting = false;
    if (isAtOnce) this.settle();
    else this.tellCurrent();
  }

  override update(seconds: number): void {
    if (this.isDragging || this.isResting) return;
    this.place = this.goal + (this.place - this.goal) * SETTLING ** seconds;
    if (Math.abs(this.place - this.goal) < 0.004) this.settle();
    else this.placeCells();
  }

  /** A finger that is down when the node is hidden never tells that it has left. */
  override onDisable(): void {
    if (!this.isDragging) return;
    this.isDragging = false;
    this.scrollTo(this.place, true);
  }

  private get step(): number {
    return this.spacing || this.node.width;
  }

  private clamp(position: number): number {
    return Math.min(Math.max(position, 0), Math.max(this.cells.length - 1, 0));
  }

  private settle(): void {
    this.place = this.goal;
    this.isResting = true;
    this.placeCells();
    this.events.emit('settled', this.goal);
  }

  private hold(): void {
    this.isDragging = false;
    this.lastWay = 0;
  }

  private drag(event: TouchEvent): void {
    const { finger } = event;
    if (!this.isDragging) {
      const isSideways = Math.abs(finger.x - finger.startX) > Math.abs(finger.y - finger.startY);
      if (!event.isDrag || !isSideways) return;
      this.isDragging = true;
      event.claim();
    }
    this.lastWay = finger.deltaX;
    const next = this.place - finger.deltaX / this.step;
    this.place = next === this.clamp(next) ? next : this.place - (finger.deltaX / this.step) * 0.35;
    this.placeCells();
  }

  private letGo(): void {
    if (!this.isDragging) return;
    this.isDragging = false;
    const throwWay = Math.abs(this.lastWay) > 6 ? -Math.sign(this.lastWay) * 0.5 : 0;
    this.scrollTo(this.place + throwWay);
  }

  private turnWheel(event: WheelEvent): void {
    event.stop();
    this.turned += event.across || event.amount;
    if (Math.abs(this.turned) < WHEEL_STEP) return;
    this.scrollTo(this.goal + Math.sign(this.turned));
    this.turned = 0;
  }

  private placeCells(): void {
    this.cells.forEach((cell, index) => {
      const distance = index - this.place;
      cell.setPosition(this.restingX + distance * this.step, cell.y);
      cell.scale = this.scaleAt(Math.abs(distance));
    });
    this.events.emit('moved', this.place);
    this.tellCurrent();
  }

  private tellCurrent(): void {
    const former = this.toldIndex;
    const now = this.cells.length ? this.currentIndex : -1;
    if (now === former) return;
    this.toldIndex = now;
    this.events.emit('changed', now, former);
  }
}

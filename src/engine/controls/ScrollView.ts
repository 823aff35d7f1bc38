import { cubicOut, type Easing } from '../core/actions/easing';
import { Component } from '../core/Component';
import { Emitter } from '../core/Emitter';
import type { Node } from '../core/Node';
import type { Point } from '../core/spaces';
import type { TouchEvent, WheelEvent } from '../input/TouchEvent';
import { Clip } from '../render/Clip';

export interface ScrollEvents {
  /** The content moved. */
  scrolling: [];
  /** The content came to rest. */
  ended: [];
  reachedTop: [];
  reachedBottom: [];
  reachedRight: [];
  /** The finger left, after a drag or a tap. */
  touchUp: [event: TouchEvent];
}

/** Seconds before the finger leaves whose movement sets the speed of a throw; on a slow device at least two frames. */
const SWING = 0.1;
/** Seconds in which a thrown content loses most of its speed. */
const GLIDE_TIME = 0.325;
const LEAST_SPEED = 12;
/** Taps on content that moves faster can't be aimed. */
const AIMING_SPEED = 300;
/** The share of the finger's movement that the content follows beyond its end. */
const PULL = 0.4;
const RETURN_TIME = 0.3;
/** A mouse wheel turns by notches, which are larger than this; a touchpad moves smoothly by itself. */
const NOTCH = 60;
const NOTCH_TIME = 0.15;

interface Journey {
  from: Point;
  to: Point;
  seconds: number;
  elapsed: number;
  easing: Easing;
}

/**
 * A window onto a larger content that is moved with a finger, glides on when thrown and comes back from beyond its
 * ends. Offsets are measured from the content's upper-left corner: to the right and down.
 */
export class ScrollView extends Component {
  readonly events = new Emitter<ScrollEvents>();
  horizontal = false;
  vertical = true;
  /** Whether a thrown content glides on. */
  inertia = true;
  /** Whether the content can be pulled beyond its ends. */
  elastic = true;
  /** Whether the mouse wheel scrolls. */
  wheel = true;
  /** Whether the content is cut off at the view's edges; one that fills the screen needs no cutting. */
  clips = true;

  private held: Node | undefined;
  private isDragging = false;
  private speed: Point = { x: 0, y: 0 };
  /** The finger's last movements with their times, for the speed of a throw. */
  private trail: { time: number; x: number; y: number }[] = [];
  private time = 0;
  private frameSeconds = 0;
  private journey: Journey | undefined;
  private isMoving = false;
  /** The view's upper-left corner, from which offsets are measured. */
  private corner: Point = { x: 0, y: 0 };

  get content(): Node {
    return this.held!;
  }
  set content(value: Node) {
    this.held?.off('resized', this.clampLater, this);
    this.held = value;
    value.on('resized', this.clampLater, this);
  }

  override onAttach(): void {
    const { node } = this;
    if (this.clips && !node.getComponent(Clip)) node.addComponent(Clip);
    node.on('touchstart', this.touchStart, this);
    node.on('touchmove', this.touchMove, this);
    node.on('touchend', this.touchEnd, this);
    node.on('touchcancel', this.touchEnd, this);
    node.on('wheel', this.turnWheel, this);
    node.on('resized', this.keepPlace, this);
    this.corner = this.cornerNow;
  }

  /** How far the view is scrolled: 0, 0 shows the content's upper-left corner. */
  get offset(): Point {
    const view = this.node.bounds;
    const box = this.contentBox;
    return { x: view.x - box.x + 0, y: box.y + box.height - (view.y + view.height) + 0 };
  }

  /** The offset that shows the lower-right corner. */
  get maxOffset(): Point {
    const view = this.node.bounds;
    const box = this.contentBox;
    return { x: Math.max(box.width - view.width, 0), y: Math.max(box.height - view.height, 0) };
  }

  get isScrolling(): boolean {
    return this.isDragging || this.isMoving;
  }

  /** Brings an offset into view, at once or over some seconds; beyond the ends it stops at them. */
  scrollTo(x: number, y: number, seconds = 0, easing: Easing = cubicOut): void {
    const to = this.clamp({ x, y });
    this.stop();
    if (seconds <= 0) this.moveTo(to);
    else {
      this.journey = { from: this.offset, to, seconds, elapsed: 0, easing };
      this.isMoving = true;
    }
  }
  scrollToTop(seconds = 0): void {
    this.scrollTo(this.offset.x, 0, seconds);
  }
  scrollToBottom(seconds = 0): void {
    this.scrollTo(this.offset.x, this.maxOffset.y, seconds);
  }

  /** Ends any gliding on the spot. */
  stop(): void {
    this.journey = undefined;
    this.speed = { x: 0, y: 0 };
    this.isMoving = false;
  }

  override update(seconds: number): void {
    this.time += seconds;
    this.frameSeconds = seconds;
    if (this.isDragging || !this.isMoving || !this.held?.isValid) return;
    if (this.journey) this.travel(this.journey, seconds);
    else this.glide(seconds);
    if (!this.isMoving) this.events.emit('ended');
  }

  override onDisable(): void {
    this.isDragging = false;
    if (this.held?.isValid) this.moveTo(this.journey?.to ?? this.clamp(this.offset));
    this.stop();
  }

  private get contentBox() {
    const { content } = this;
    const width = content.width * Math.abs(content.scaleX);
    const height = content.height * Math.abs(content.scaleY);
    return { x: content.x - content.anchorX * width, y: content.y - content.anchorY * height, width, height };
  }

  /** The nearest offset between the ends; a direction that does not scroll has none. */
  private clamp({ x, y }: Point): Point {
    const max = this.maxOffset;
    return {
      x: this.horizontal ? Math.min(Math.max(x, 0), max.x) : x,
      y: this.vertical ? Math.min(Math.max(y, 0), max.y) : y,
    };
  }

  private get isBeyondEnd(): boolean {
    const now = this.offset;
    const inside = this.clamp(now);
    return Math.abs(now.x - inside.x) > 0.01 || Math.abs(now.y - inside.y) > 0.01;
  }

  private get cornerNow(): Point {
    const { x, y, height } = this.node.bounds;
    return { x, y: y + height };
  }

  /** Keeps the content at the upper edge in place when the view changes its size. */
  private keepPlace(): void {
    const { x, y } = this.corner;
    this.corner = this.cornerNow;
    const { held, corner } = this;
    const across = this.horizontal ? corner.x - x : 0;
    const along = this.vertical ? corner.y - y : 0;
    if (held?.isValid) held.setPosition(held.x + across, held.y + along);
    this.clampLater();
  }

  private clampLater(): void {
    if (this.isDragging || this.isMoving || !this.node?.isValid || !this.held?.isValid) return;
    const now = this.offset;
    const inside = this.clamp(now);
    if (inside.x !== now.x || inside.y !== now.y) this.moveTo(inside);
  }

  private moveTo(offset: Point): void {
    const now = this.offset;
    const x = this.horizontal ? now.x - offset.x : 0;
    const y = this.vertical ? offset.y - now.y : 0;
    if (!x && !y) return;
    const max = this.maxOffset;
    this.content.setPosition(this.content.x + x, this.content.y + y);
    this.events.emit('scrolling');
    if (this.vertical && now.y < max.y && offset.y >= max.y) this.events.emit('reachedBottom');
    if (this.vertical && now.y > 0 && offset.y <= 0) this.events.emit('reachedTop');
    if (this.horizontal && now.x < max.x && offset.x >= max.x) this.events.emit('reachedRight');
  }

  private touchStart(event: TouchEvent): void {
    if (this.isMoving && Math.hypot(this.speed.x, this.speed.y) > AIMING_SPEED) event.finger.isMeant = false;
    this.stop();
    this.isDragging = false;
    this.trail = [];
  }

  private touchMove(event: TouchEvent): void {
    const { finger } = event;
    if (!this.isDragging) {
      const wayX = Math.abs(finger.x - finger.startX);
      const wayY = Math.abs(finger.y - finger.startY);
      const isMine = this.horizontal ? this.vertical || wayX > wayY : this.vertical && wayY > wayX;
      if (!event.isDrag || !isMine) return;
      this.isDragging = true;
      event.claim();
    }
    // Several fingers move the content as their middle moves.
    const deltaX = finger.deltaX / event.fingers.length;
    const deltaY = finger.deltaY / event.fingers.length;
    this.trail.push({ time: this.time, x: deltaX, y: deltaY });
    const now = this.offset;
    const inside = this.clamp(now);
    const follow = (beyond: boolean) => (beyond ? (this.elastic ? PULL : 0) : 1);
    const next = {
      x: now.x - deltaX * follow(now.x !== inside.x),
      y: now.y + deltaY * follow(now.y !== inside.y),
    };
    this.moveTo(this.elastic ? next : this.clamp(next));
  }

  private touchEnd(event: TouchEvent): void {
    if (event.fingers.length > 1) {
      // The fingers that stay go on from where they are.
      this.trail = [];
      return;
    }
    if (this.isDragging) {
      this.isDragging = false;
      this.isMoving = true;
      const swing = Math.max(SWING, this.frameSeconds * 2);
      const recent = this.trail.filter((step) => this.time - step.time < swing);
      const span = Math.max(this.time - (recent[0]?.time ?? this.time), 1 / 60);
      const sum = (pick: (step: Point) => number) => recent.reduce((total, step) => total + pick(step), 0);
      this.speed = this.inertia
        ? { x: -sum((step) => step.x) / span, y: sum((step) => step.y) / span }
        : { x: 0, y: 0 };
    }
    // A tap may have stopped the content on its way back from beyond an end.
    if (this.isBeyondEnd) this.isMoving = true;
    this.events.emit('touchUp', event);
  }

  private turnWheel(event: WheelEvent): void {
    if (!this.wheel) return;
    event.stop();
    const amount = this.vertical ? event.amount : event.across || event.amount;
    const { x, y } = this.journey?.to ?? this.offset;
    const seconds = Math.abs(amount) > NOTCH ? NOTCH_TIME : 0;
    if (this.vertical) this.scrollTo(x, y + amount, seconds);
    else this.scrollTo(x + amount, y, seconds);
  }

  private travel(journey: Journey, seconds: number): void {
    journey.elapsed += seconds;
    const share = journey.easing(Math.min(journey.elapsed / journey.seconds, 1));
    const { from, to } = journey;
    this.moveTo({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
    if (journey.elapsed < journey.seconds) return;
    this.journey = undefined;
    this.isMoving = false;
  }

  private glide(seconds: number): void {
    const now = this.offset;
    if (this.isBeyondEnd) {
      this.journey = { from: now, to: this.clamp(now), seconds: RETURN_TIME, elapsed: 0, easing: cubicOut };
      return;
    }
    const fade = Math.exp(-seconds / GLIDE_TIME);
    const way = GLIDE_TIME * (1 - fade);
    const next = { x: now.x + this.speed.x * way, y: now.y + this.speed.y * way };
    this.speed = { x: this.speed.x * fade, y: this.speed.y * fade };
    this.moveTo(this.elastic ? next : this.clamp(next));
    if (Math.hypot(this.speed.x, this.speed.y) < LEAST_SPEED && !this.isBeyondEnd) this.isMoving = false;
  }
}

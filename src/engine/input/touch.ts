import type { Node, NodeEvents } from '../core/Node';
import type { Point } from '../core/spaces';
import { Aim } from './Aim';
import { type Finger, TouchEvent, WheelEvent } from './TouchEvent';

interface Touch {
  finger: Finger;
  target: Node;
  /** The nodes that get this touch, from the topmost one up to its ancestors. */
  path: Node[];
}

const LISTENED: (keyof NodeEvents)[] = ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'click'];

function isTouchable(node: Node): boolean {
  return node.blocksTouches || LISTENED.some((name) => node.hasListener(name));
}

function contains(node: Node, { x, y }: Point): boolean {
  if (node.hitTest) return node.hitTest(x, y);
  const { x: left, y: bottom, width, height } = node.bounds;
  return x >= left && x <= left + width && y >= bottom && y <= bottom + height;
}

/** The topmost touchable node at a point of the space in which `node` is placed. */
function topmost(node: Node, inParent: Point): Node | null {
  if (!node.active || node.scaleX === 0 || node.scaleY === 0) return null;
  const point = node.isStage ? inParent : node.fromParent(inParent);
  if (node.clipsTouches && !contains(node, point)) return null;
  const { children } = node;
  for (let index = children.length - 1; index >= 0; index--) {
    const found = topmost(children[index], point);
    if (found) return found;
  }
  return isTouchable(node) && contains(node, point) ? node : null;
}

/**
 * Brings fingers to nodes. Everything follows the first finger only, except nodes with `multiTouch`, which get the
 * others as well.
 */
class TouchInput {
  private readonly touches = new Map<number, Touch>();
  private first: number | undefined;
  private stage!: Node;
  private told: Touch | undefined;
  private readonly aim = new Aim();
  /** Seconds since a finger was on the screen. */
  stillSeconds = Number.POSITIVE_INFINITY;
  /** Where a finger came down last. */
  lastPlace: Point | undefined;
  /** What the mouse is over. */
  private pointed: Node | null = null;

  /** The touch whose listeners are being called: what they do, the player has done. */
  get current(): { readonly finger: Finger } | undefined {
    return this.told;
  }

  /** @internal */
  attach(stage: Node): void {
    this.stage = stage;
  }

  /** @internal Lets time pass. */
  step(seconds: number): void {
    this.stillSeconds = this.touches.size ? 0 : this.stillSeconds + seconds;
    this.aim.step(seconds);
  }

  nodeAt(x: number, y: number): Node | null {
    return topmost(this.stage, { x, y });
  }

  /** The mouse is there without pressing. Returns whether something could be pressed. */
  point(x: number, y: number): boolean {
    let node = this.nodeAt(x, y);
    while (node && !node.hasListener('mouseover')) node = node.parent;
    if (node !== this.pointed) {
      const former = this.pointed;
      this.pointed = node;
      if (former?.isValid) former.emit('mouseout');
      node?.emit('mouseover');
    }
    return node !== null;
  }

  start(id: number, x: number, y: number): void {
    if (this.touches.has(id)) this.cancel(id);
    const target = this.nodeAt(x, y);
    this.stillSeconds = 0;
    this.lastPlace = { x, y };
    if (!target) return;
    let path: Node[] = [];
    for (let node: Node | null = target; node; node = node.parent) {
      if (node.refusesTouches) {
        // More taps may follow that are meant for what lay there before.
        this.aim.take(x, y, target);
        return;
      }
      path.push(node);
    }
    if (this.first === undefined) this.first = id;
    else path = path.filter((node) => node.multiTouch);
    const isMeant = this.first !== id || this.aim.take(x, y, target);
    const finger: Finger = { id, x, y, deltaX: 0, deltaY: 0, startX: x, startY: y, isMeant };
    const touch = { finger, target, path };
    this.touches.set(id, touch);
    this.tell('touchstart', touch);
  }

  move(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    const { finger } = touch;
    finger.deltaX = x - finger.x;
    finger.deltaY = y - finger.y;
    if (!finger.deltaX && !finger.deltaY) return;
    finger.x = x;
    finger.y = y;
    this.tell('touchmove', touch);
    finger.deltaX = 0;
    finger.deltaY = 0;
  }

  end(id: number, x: number, y: number): void {
    this.move(id, x, y);
    this.finish(id, 'touchend');
  }

  cancel(id: number): void {
    this.finish(id, 'touchcancel');
  }

  /** To be called when the page loses the fingers: hidden, covered, out of focus. */
  cancelAll(): void {
    for (const id of [...this.touches.keys()]) this.cancel(id);
  }

  wheel(x: number, y: number, amount: number, across = 0): void {
    const event = new WheelEvent(x, y, amount, across);
    for (let node = this.nodeAt(x, y); node && !event.isStopped; node = node.parent) node.emit('wheel', event);
  }

  private finish(id: number, name: 'touchend' | 'touchcancel'): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    if (new TouchEvent(touch.finger, touch.target, []).isDrag) this.aim.forget();
    if (this.first === id) this.first = undefined;
    this.tell(name, touch);
  }

  private tell(name: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel', touch: Touch): void {
    this.told = touch;
    try {
      this.tellAll(name, touch);
    } finally {
      this.told = undefined;
    }
  }

  private tellAll(name: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel', touch: Touch): void {
    const event = new TouchEvent(touch.finger, touch.target, []);
    for (const node of touch.path) {
      if (!node.isValid || !node.activeInTree) continue;
      event.currentTarget = node;
      event.fingers = this.fingersOn(node, touch);
      node.emit(name, event);
      if (event.claimedBy) {
        this.giveTo(event.claimedBy, touch);
        break;
      }
      if (event.isStopped) break;
    }
  }

  private fingersOn(node: Node, current: Touch): Finger[] {
    const fingers = [...this.touches.values()].filter((touch) => touch.path.includes(node)).map(({ finger }) => finger);
    return fingers.includes(current.finger) ? fingers : [...fingers, current.finger];
  }

  /** Gives a touch to one node; the others that followed it get `touchcancel`. */
  private giveTo(node: Node, claimed: Touch): void {
    const affected = [...this.touches.values()].filter((touch) => touch.path.includes(node));
    if (!affected.includes(claimed)) affected.push(claimed);
    for (const touch of affected) {
      const others = touch.path.filter((other) => other !== node);
      touch.path = [node];
      for (const other of others) {
        if (!other.isValid) continue;
        const event = new TouchEvent(touch.finger, touch.target, [touch.finger]);
        event.currentTarget = other;
        other.emit('touchcancel', event);
      }
    }
  }
}

export const touchInput = new TouchInput();

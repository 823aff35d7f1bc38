import { Container } from 'pixi.js';
import type { TouchEvent, WheelEvent } from '../input/TouchEvent';
import { actions } from './actions/runner';
import type { Component, ComponentClass } from './Component';
import { Emitter } from './Emitter';
import { frameLoop } from './frameLoop';
import { type Pace, paces } from './Pace';
import { guard } from './report';
import { boxAround, type Point, pointInside, pointOutside, type Rect } from './spaces';

export interface NodeEvents {
  touchstart: [event: TouchEvent];
  touchmove: [event: TouchEvent];
  touchend: [event: TouchEvent];
  /** The touch was taken away: by a scrolling ancestor, by the browser, or because the page was hidden. */
  touchcancel: [event: TouchEvent];
  wheel: [event: WheelEvent];
  /** The mouse came over this node without pressing, and left it. */
  mouseover: [];
  mouseout: [];
  /** A button on this node was pressed and let go. */
  click: [];
  resized: [];
  moved: [];
  /** A child came, went, moved in the order, or was shown or hidden. */
  childrenchanged: [];
  destroyed: [];
}

/** A Pixi container that knows its node; containers without one belong to a component's drawing. */
export type NodeContainer = Container & { node?: Node };

const DEGREE = Math.PI / 180;

/** The container of all destroyed nodes. It is never drawn. */
const AFTERLIFE: NodeContainer = new Container();

/**
 * A thing on the screen: it has a place, a size and children, and carries components. The y axis points up, children
 * are placed from their parent's anchor point, and angles grow counter-clockwise, in degrees.
 *
 * Each node owns one Pixi container, and the tree of containers is the only one: the order of the children there is
 * the order of the nodes.
 */
export class Node {
  name: string;
  /** False after `destroy`. Code that runs after a request or a wait checks this first. */
  isValid = true;
  /** What Pixi draws for this node. */
  container: NodeContainer = new Container();
  readonly components: Component[] = [];

  /** Keeps touches from nodes behind it, also without listeners of its own. */
  blocksTouches = false;
  /** Touches that begin on the node or its children are ignored, also by nodes behind it. */
  refusesTouches = false;
  /** Follows every finger, not only the first. */
  multiTouch = false;
  /** Tells whether a point, measured from the anchor, lies on the node; without it the rectangle counts. */
  hitTest: ((x: number, y: number) => boolean) | undefined;
  /** Children are touched only inside this node's rectangle. */
  clipsTouches = false;

  /**
   * Hides the node by making it transparent instead of taking it out of the drawing. For nodes that come and go all
   * the time: every other way to show or hide makes Pixi sort the whole screen anew.
   */
  keepsSeat = false;

  /** @internal The node from which the running scene hangs. */
  isStage = false;
  private runs = false;
  private isActive = true;
  private owner: Node | null = null;
  private ownPace: Pace | undefined;
  /** The pace by which the node goes: its own or that of the nearest ancestor with one. */
  private sharedPace: Pace | undefined;
  private emitter: Emitter<NodeEvents> | undefined;
  private opacityValue = 255;
  private widthValue = 0;
  private heightValue = 0;
  private anchorXValue = 0.5;
  private anchorYValue = 0.5;
  private order = 0;

  constructor(name = '') {
    this.name = name;
    this.container.node = this;
  }

  // Place and looks

  get x(): number {
    return this.container.x;
  }
  set x(value: number) {
    this.setPosition(value, this.y);
  }
  get y(): number {
    return -this.container.y + 0;
  }
  set y(value: number) {
    this.setPosition(this.x, value);
  }
  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position(value: Point) {
    this.setPosition(value.x, value.y);
  }
  setPosition(x: number, y: number): void {
    const { position } = this.container;
    if (position.x === x && position.y === -y) return;
    position.set(x, -y);
    this.emitter?.emit('moved');
  }

  get scaleX(): number {
    return this.container.scale.x;
  }
  set scaleX(value: number) {
    this.container.scale.x = value;
  }
  get scaleY(): number {
    return this.container.scale.y;
  }
  set scaleY(value: number) {
    this.container.scale.y = value;
  }
  /** Both scales at once; reads the horizontal one. */
  get scale(): number {
    return this.container.scale.x;
  }
  set scale(value: number) {
    this.container.scale.set(value, value);
  }
  setScale(x: number, y = x): void {
    this.container.scale.set(x, y);
  }

  get angle(): number {
    return -this.container.rotation / DEGREE + 0;
  }
  set angle(value: number) {
    this.container.rotation = -value * DEGREE;
  }

  /** From 0, invisible, to 255; dims the children as well. */
  get opacity(): number {
    return this.opacityValue;
  }
  set opacity(value: number) {
    this.opacityValue = Math.min(Math.max(value, 0), 255);
    this.showOrHide();
  }

  /** A colour that all drawings of this node and its children are multiplied with. */
  get color(): string {
    return `#${(Number(this.container.tint) & 0xffffff).toString(16).padStart(6, '0')}`;
  }
  set color(value: string | number) {
    this.container.tint = value;
  }

  get width(): number {
    return this.widthValue;
  }
  set width(value: number) {
    this.setSize(value, this.heightValue);
  }
  get height(): number {
    return this.heightValue;
  }
  set height(value: number) {
    this.setSize(this.widthValue, value);
  }
  setSize(width: number, height: number): void {
    if (width === this.widthValue && height === this.heightValue) return;
    this.widthValue = width;
    this.heightValue = height;
    this.emitter?.emit('resized');
    this.owner?.emitter?.emit('childrenchanged');
  }

  /** The position of the anchor across the node: 0 is the left edge, 1 the right one. */
  get anchorX(): number {
    return this.anchorXValue;
  }
  set anchorX(value: number) {
    this.setAnchor(value, this.anchorYValue);
  }
  /** 0 is the lower edge, 1 the upper one. */
  get anchorY(): number {
    return this.anchorYValue;
  }
  set anchorY(value: number) {
    this.setAnchor(this.anchorXValue, value);
  }
  setAnchor(x: number, y: number): void {
    if (x === this.anchorXValue && y === this.anchorYValue) return;
    this.anchorXValue = x;
    this.anchorYValue = y;
    this.emitter?.emit('resized');
  }

  // The tree

  get parent(): Node | null {
    return this.owner;
  }
  set parent(value: Node | null) {
    if (value) value.addChild(this);
    else this.removeFromParent();
  }

  get children(): Node[] {
    const found: Node[] = [];
    for (const child of this.container.children) {
      const node = (child as NodeContainer).node;
      if (node) found.push(node);
    }
    return found;
  }

  get childCount(): number {
    let count = 0;
    for (const child of this.container.children) if ((child as NodeContainer).node) count++;
    return count;
  }

  /** Puts a node in front of its equals, or before the child that stands at `index`. Its own place is kept. */
  addChild<T extends Node>(child: T, index?: number): T {
    if (child.owner !== this) child.removeFromParent();
    // After a request or a wait either node may be destroyed, or the child may have been moved elsewhere just now.
    if (!this.isValid || !child.isValid || (child.owner && child.owner !== this)) return child;
    child.owner = this;
    this.placeInOrder(child, index);
    this.emitter?.emit('childrenchanged');
    if (this.runs && child.isActive) child.wake();
    return child;
  }

  removeFromParent(): void {
    const parent = this.owner;
    if (!parent) return;
    this.owner = null;
    parent.container.removeChild(this.container);
    this.sleep();
    parent.emitter?.emit('childrenchanged');
  }

  destroyAllChildren(): void {
    for (const child of this.children) child.destroy();
  }

  /** A child, or with slashes a child's child, by name. */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) {
      const parent: Node | null = node;
      node = parent?.children.find((child) => child.name === name) ?? null;
    }
    return node;
  }

  /** The node's index among its siblings. */
  get siblingIndex(): number {
    return this.owner?.children.indexOf(this) ?? 0;
  }
  set siblingIndex(value: number) {
    this.owner?.placeInOrder(this, value);
    this.owner?.emitter?.emit('childrenchanged');
  }

  /** Nodes with a higher one are drawn in front; among equals the one added later. */
  get zIndex(): number {
    return this.order;
  }
  set zIndex(value: number) {
    if (value === this.order) return;
    this.order = value;
    if (!this.owner || this.owner.isInOrder(this)) return;
    this.owner.placeInOrder(this);
    this.owner.emitter?.emit('childrenchanged');
  }

  get active(): boolean {
    return this.isActive;
  }
  set active(value: boolean) {
    if (value === this.isActive) return;
    this.isActive = value;
    this.showOrHide();
    if (!value) this.sleep();
    else if (this.owner?.runs || this.isStage) this.wake();
    this.owner?.emitter?.emit('childrenchanged');
  }

  /** Active, with all ancestors, in the running scene. */
  get activeInTree(): boolean {
    return this.runs;
  }

  /** The pace of time for this node and its descendants; undefined where that is the page's. */
  get pace(): Pace | undefined {
    return this.sharedPace;
  }
  set pace(value: Pace | undefined) {
    if (value === this.ownPace) return;
    if (this.runs && this.ownPace) paces.leave(this.ownPace);
    this.ownPace = value;
    if (this.runs && value) paces.enter(value);
    this.sharePace();
  }

  // Components

  /** Adds a component of that class, or the very component that is handed over. */
  addComponent<T extends Component>(component: (new () => T) | T): T {
    const added = typeof component === 'function' ? new component() : component;
    added.node = this;
    if (!this.isValid) {
      // After a request or a wait the node may be destroyed.
      added.isValid = false;
      return added;
    }
    this.components.push(added);
    added.onAttach();
    if (this.runs) this.refreshComponent(added);
    return added;
  }

  /** The first component of that class or of one derived from it. */
  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    for (const component of this.components) if (component instanceof type) return component as T;
    return null;
  }

  getComponentInChildren<T extends Component>(type: ComponentClass<T>): T | null {
    return this.getComponentsInChildren(type)[0] ?? null;
  }

  /** This node's and all its descendants' components of a class, from the top down. */
  getComponentsInChildren<T extends Component>(type: ComponentClass<T>): T[] {
    const found = this.components.filter((component): component is T => component instanceof type);
    for (const child of this.children) found.push(...child.getComponentsInChildren(type));
    return found;
  }

  /** A component of this node or, if it has none of the class, of the nearest node around it that has. */
  getComponentAround<T extends Component>(type: ComponentClass<T>): T | null {
    return this.getComponent(type) ?? this.parent?.getComponentAround(type) ?? null;
  }

  /** Whether this is the other node, or lies anywhere in it. */
  isWithin(other: Node): boolean {
    return this === other || (this.parent?.isWithin(other) ?? false);
  }

  removeComponent(component: Component): void {
    const index = this.components.indexOf(component);
    if (index < 0) return;
    this.endComponent(component);
    this.components.splice(this.components.indexOf(component), 1);
  }

  /** @internal Brings a component's running state in line with its node's and its own switch. */
  refreshComponent(component: Component): void {
    if (this.runs && component.lifeStage === 'new') {
      component.lifeStage = 'loaded';
      guard(`onLoad of ${component.constructor.name}`, () => component.onLoad());
    }
    const shouldRun = this.runs && component.enabled && component.isValid;
    if (shouldRun === component.isRunning) return;
    component.isRunning = shouldRun;
    if (shouldRun) {
      frameLoop.add(component);
      guard(`onEnable of ${component.constructor.name}`, () => component.onEnable());
    } else {
      frameLoop.remove(component);
      guard(`onDisable of ${component.constructor.name}`, () => component.onDisable());
    }
  }

  // Events

  on<Name extends keyof NodeEvents>(name: Name, callback: (...args: NodeEvents[Name]) => void, target?: unknown): void {
    this.emitter ??= new Emitter();
    this.emitter.on(name, callback, target);
  }
  once<Name extends keyof NodeEvents>(
    name: Name,
    callback: (...args: NodeEvents[Name]) => void,
    target?: unknown,
  ): void {
    this.emitter ??= new Emitter();
    this.emitter.once(name, callback, target);
  }
  off<Name extends keyof NodeEvents>(
    name: Name,
    callback?: (...args: NodeEvents[Name]) => void,
    target?: unknown,
  ): void {
    this.emitter?.off(name, callback, target);
  }
  emit<Name extends keyof NodeEvents>(name: Name, ...args: NodeEvents[Name]): void {
    this.emitter?.emit(name, ...args);
  }
  hasListener(name: keyof NodeEvents): boolean {
    return this.emitter?.has(name) ?? false;
  }

  // Spaces

  /** A point measured from this node's anchor, in the space of the world: the screen's lower-left corner is 0, 0. */
  toWorld(x = 0, y = 0): Point {
    let point = { x, y };
    for (let node: Node | null = this; node && !node.isStage; node = node.owner)
      point = pointOutside(node.container, point);
    return point;
  }

  /** A point of the world, measured from this node's anchor. */
  fromWorld(x: number, y: number): Point {
    const chain: Node[] = [];
    for (let node: Node | null = this; node && !node.isStage; node = node.owner) chain.push(node);
    let point = { x, y };
    for (let index = chain.length - 1; index >= 0; index--) point = chain[index].fromParent(point);
    return point;
  }

  /** Where a point of this node lies in the space of another one, both measured from the anchors. */
  placeIn(space: Node, x = 0, y = 0): Point {
    const world = this.toWorld(x, y);
    return space.fromWorld(world.x, world.y);
  }

  /** The rectangle that the node covers, in its own space. */
  get bounds(): Rect {
    return {
      x: -this.anchorXValue * this.widthValue,
      y: -this.anchorYValue * this.heightValue,
      width: this.widthValue,
      height: this.heightValue,
    };
  }

  /** The upright rectangle round the node in the world. */
  get worldBounds(): Rect {
    return boxAround(this.bounds, ({ x, y }) => this.toWorld(x, y));
  }

  /** The middle of that rectangle: where a finger would tap. */
  get worldMiddle(): Point {
    const { x, y, width, height } = this.worldBounds;
    return { x: x + width / 2, y: y + height / 2 };
  }

  // Actions

  stopActions(): void {
    actions.stop(this);
  }

  // The end

  /** Ends the node with its components and all its children, at once. */
  destroy(): void {
    if (!this.isValid) return;
    // From here on no listener can add to the node or show it again, not even a component's `onDisable`.
    this.isValid = false;
    this.sleep();
    for (const component of [...this.components]) this.endComponent(component);
    for (const child of this.children) child.destroy();
    actions.stop(this);
    const parent = this.owner;
    this.owner = null;
    parent?.container.removeChild(this.container);
    this.emitter?.emit('destroyed');
    this.emitter?.clear();
    // Children that are still here are in the middle of their own `destroy`, which led to this one.
    for (const child of this.children) this.container.removeChild(child.container);
    this.container.destroy({ children: true, context: true });
    // Code that still holds the node can set its place and size without an error.
    this.container = AFTERLIFE;
    parent?.emitter?.emit('childrenchanged');
  }

  /** @internal Hands the node's place in the tree over to another container, such as a sprite. */
  useView(view: NodeContainer): void {
    const old = this.container;
    view.allowChildren = true;
    view.position.copyFrom(old.position);
    view.scale.copyFrom(old.scale);
    view.rotation = old.rotation;
    view.alpha = old.alpha;
    view.tint = old.tint;
    view.visible = old.visible;
    view.node = this;
    while (old.children.length) view.addChild(old.children[0]);
    const { parent } = old;
    if (parent) {
      const index = parent.getChildIndex(old);
      parent.removeChild(old);
      parent.addChildAt(view, index);
    }
    if (old.mask) {
      const { mask } = old;
      old.mask = null;
      view.mask = mask;
    }
    this.container = view;
    old.node = undefined;
    old.destroy();
  }

  /** @internal The stage's own start. */
  wake(): void {
    if (this.runs || !this.isActive) return;
    this.runs = true;
    this.sharedPace = this.ownPace ?? this.owner?.sharedPace;
    if (this.ownPace) paces.enter(this.ownPace);
    actions.wake(this);
    for (const component of [...this.components]) if (this.runs) this.refreshComponent(component);
    for (const child of this.children) if (this.runs && child.owner === this) child.wake();
  }

  private showOrHide(): void {
    this.container.visible = this.isActive || this.keepsSeat;
    this.container.alpha = this.isActive || !this.keepsSeat ? this.opacityValue / 255 : 0;
  }

  private sleep(): void {
    if (!this.runs) return;
    this.runs = false;
    if (this.ownPace) paces.leave(this.ownPace);
    for (const component of [...this.components]) if (!this.runs) this.refreshComponent(component);
    for (const child of this.children) if (!this.runs && child.owner === this) child.sleep();
  }

  private sharePace(): void {
    this.sharedPace = this.ownPace ?? this.owner?.sharedPace;
    for (const child of this.children) child.sharePace();
  }

  private endComponent(component: Component): void {
    if (!component.isValid) return;
    component.isValid = false;
    if (component.isRunning) this.refreshComponent(component);
    if (component.lifeStage !== 'new') {
      guard(`onDestroy of ${component.constructor.name}`, () => component.onDestroy());
    }
    component.unscheduleAll();
    component.tellEnd();
  }

  /** Whether a child stands where `placeInOrder` would put it; asked in each frame for nodes that walk. */
  private isInOrder({ container, order }: Node): boolean {
    const { children } = this.container;
    const index = children.indexOf(container);
    const before = (children[index - 1] as NodeContainer | undefined)?.node;
    const after = children[index + 1] as NodeContainer | undefined;
    return (!before || before.order <= order) && (!after || (after.node !== undefined && after.node.order > order));
  }

  /** Puts a child's container where its `zIndex` and, among equals, the order of arrival or `index` want it. */
  private placeInOrder(child: Node, index?: number): void {
    const { container } = this;
    const others = container.children.filter((other) => other !== child.container) as NodeContainer[];
    let place = others.length;
    if (index !== undefined) {
      const nodes = others.filter((other) => other.node);
      const before = nodes[Math.max(index, 0)];
      if (before) place = others.indexOf(before);
    }
    const isInFront = (other: NodeContainer | undefined) => other?.node !== undefined && other.node.order > child.order;
    const isBehind = (other: NodeContainer | undefined) => other?.node !== undefined && other.node.order < child.order;
    while (place > 0 && isInFront(others[place - 1])) place--;
    while (place < others.length && isBehind(others[place])) place++;
    if (child.container.parent !== container) container.addChildAt(child.container, place);
    else if (container.children[place] !== child.container) container.setChildIndex(child.container, place);
  }

  /** @internal A point of the space in which this node is placed, measured from its anchor. */
  fromParent(point: Point): Point {
    return pointInside(this.container, point);
  }
}

import type { Prefab } from '../assets/Prefab';
import { Button } from '../controls/Button';
import { ProgressBar } from '../controls/ProgressBar';
import { ScrollView } from '../controls/ScrollView';
import type { Component } from '../core/Component';
import { Node } from '../core/Node';
import { type Children, flatten } from '../jsx-runtime';
import { Layout } from '../layout/Layout';
import { type Edges, Widget } from '../layout/Widget';
import { Puppet } from '../puppet/Puppet';
import { Ring } from '../render/Ring';
import { Shape } from '../render/Shape';
import { Sprite } from '../render/Sprite';
import { Label } from '../text/Label';
import type { Outline } from '../text/layout';
import { RichText } from '../text/RichText';
import type { TextAlign, TextBase, TextFit, TextVerticalAlign } from '../text/TextBase';

/** The fields of a component that can hold a value of some type. */
type FieldsFor<Owner, Value> = { [Key in keyof Owner]-?: Value extends Owner[Key] ? Key : never }[keyof Owner];

/** Hands a node or component to a field: `bind={[ui, 'm_text']}`. The compiler checks that the field takes it. */
export type Bind<Owner, Value> = readonly [owner: Owner, field: FieldsFor<Owner, Value>];

export function fill<Owner, Value>(bind: Bind<Owner, Value> | undefined, value: Value): void {
  if (bind) (bind[0] as Record<PropertyKey, unknown>)[bind[1] as PropertyKey] = value;
}

export interface BoxProps {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** One value for both directions, or across and up: 0 is left and below. */
  anchor?: number | readonly [x: number, y: number];
  scale?: number | readonly [x: number, y: number];
  angle?: number;
  opacity?: number;
  color?: string;
  active?: boolean;
  zIndex?: number;
  /** Distances from the parent's edges that are kept. */
  edges?: Edges;
  /** Takes touches away from what lies below. */
  blocks?: boolean;
  /** Further components; they are added in this order. */
  has?: readonly Component[];
  children?: Children;
}

type NodeBind<Owner> = { bindNode?: Bind<Owner, Node> };

/** One value for both directions, or the two themselves. */
const both = (value: number | readonly [x: number, y: number]) => (typeof value === 'number' ? [value, value] : value);

function makeNode(props: BoxProps, defaultName: string): Node {
  const node = new Node(props.name ?? defaultName);
  const [anchorX, anchorY] = both(props.anchor ?? 0.5);
  node.setAnchor(anchorX, anchorY);
  const [scaleX, scaleY] = both(props.scale ?? 1);
  node.setScale(scaleX, scaleY);
  node.setPosition(props.x ?? 0, props.y ?? 0);
  node.setSize(props.width ?? 0, props.height ?? 0);
  if (props.angle) node.angle = props.angle;
  if (props.opacity !== undefined) node.opacity = props.opacity;
  if (props.color) node.color = props.color;
  if (props.zIndex) node.zIndex = props.zIndex;
  if (props.active === false) node.active = false;
  if (props.blocks) node.blocksTouches = true;
  return node;
}

/** Applies the properties that need the element's own component. */
function finish<Owner>(node: Node, props: BoxProps & NodeBind<Owner>): Node {
  for (const child of flatten(props.children)) node.addChild(child);
  for (const component of props.has ?? []) node.addComponent(component);
  if (props.edges) node.addComponent(Widget).edges = props.edges;
  fill(props.bindNode, node);
  return node;
}

/** A node that shows nothing itself. */
export function Box<Owner, Other>(props: BoxProps & NodeBind<Other> & { bind?: Bind<Owner, Node> }): Node {
  const node = finish(makeNode(props, 'box'), props);
  fill(props.bind, node);
  return node;
}

export interface PictureProps extends BoxProps {
  /** "common:fra_bag_01", or the path of a picture of its own. */
  frame?: string;
  grey?: boolean;
}

export function Picture<Owner, Other>(props: PictureProps & NodeBind<Other> & { bind?: Bind<Owner, Sprite> }): Node {
  const node = makeNode(props, 'picture');
  const sprite = node.addComponent(Sprite);
  if (props.frame) sprite.picture = props.frame;
  if (props.grey) sprite.grey = true;
  fill(props.bind, sprite);
  return finish(node, props);
}

export interface FigureProps extends BoxProps {
  /** The path of the figure or effect, such as "Effects/Win". */
  figure?: string;
  /** The animation that loops from the start. */
  playing?: string;
}

/** A figure or an effect that moves. */
export function Figure<Owner, Other>(props: FigureProps & NodeBind<Other> & { bind?: Bind<Owner, Puppet> }): Node {
  const node = makeNode(props, 'figure');
  const puppet = node.addComponent(Puppet);
  puppet.defaultAnimation = props.playing ?? '';
  if (props.figure) puppet.path = props.figure;
  fill(props.bind, puppet);
  return finish(node, props);
}

export interface TextProps extends BoxProps {
  text?: string;
  size?: number;
  /** The letters' colour. */
  ink?: string;
  outline?: Outline;
  font?: string;
  bold?: boolean;
  lineHeight?: number;
  align?: TextAlign;
  verticalAlign?: TextVerticalAlign;
  /** Without one a text with a height shrinks to fit, one with only a width wraps, and others grow. */
  fit?: TextFit;
}

function addText<T extends TextBase>(node: Node, type: new () => T, props: TextProps): T {
  const text = new type();
  text.fit = props.fit ?? (props.height ? 'shrink' : props.width ? 'wrap' : 'grow');
  if (props.align) text.align = props.align;
  if (props.verticalAlign) text.verticalAlign = props.verticalAlign;
  if (props.lineHeight) text.lineHeight = props.lineHeight;
  text.setLook({
    size: props.size ?? 28,
    color: props.ink ?? '#2b211c',
    outline: props.outline,
    bold: props.bold ?? true,
    family: props.font ?? '',
  });
  text.text = props.text ?? '';
  return node.addComponent(text);
}

export function Text<Owner, Other>(props: TextProps & NodeBind<Other> & { bind?: Bind<Owner, Label> }): Node {
  const node = makeNode(props, 'text');
  fill(props.bind, addText(node, Label, props));
  return finish(node, props);
}

export function Rich<Owner, Other>({
  ground = '',
  ...props
}: TextProps & NodeBind<Other> & { ground?: string; bind?: Bind<Owner, RichText> }): Node {
  const node = makeNode(props, 'rich');
  const text = addText(node, RichText, props);
  if (ground) text.ground = ground;
  fill(props.bind, text);
  return finish(node, props);
}

export interface TapProps extends PictureProps {
  onClick?: () => void;
  interactable?: boolean;
}

/** Something to press; with a `frame` it shows a picture. */
export function Tap<Owner, Other>(props: TapProps & NodeBind<Other> & { bind?: Bind<Owner, Button> }): Node {
  const node = makeNode(props, 'button');
  if (props.frame) {
    const sprite = node.addComponent(Sprite);
    sprite.picture = props.frame;
    sprite.grey = props.grey ?? false;
  }
  const button = node.addComponent(Button);
  if (props.interactable === false) button.interactable = false;
  if (props.onClick) button.onClick(props.onClick);
  fill(props.bind, button);
  return finish(node, props);
}

export interface LineProps extends BoxProps {
  gap?: number;
  rowGap?: number;
  padding?: number;
  align?: Layout['align'];
  justify?: Layout['justify'];
  columns?: number;
  /** False keeps the node's size whatever it holds. */
  resizes?: boolean;
}

function line<Owner, Other>(
  kind: Layout['kind'],
  props: LineProps & NodeBind<Other> & { bind?: Bind<Owner, Layout> },
): Node {
  const node = makeNode(props, kind);
  const layout = new Layout();
  layout.kind = kind;
  layout.gap = props.gap ?? 0;
  layout.rowGap = props.rowGap;
  layout.padding = props.padding ?? 0;
  layout.align = props.align ?? 'center';
  layout.justify = props.justify ?? 'start';
  layout.columns = props.columns;
  layout.resizes = props.resizes ?? true;
  node.addComponent(layout);
  fill(props.bind, layout);
  finish(node, props);
  layout.layoutNow();
  return node;
}

/** Children side by side, from the left. */
export const Row = <Owner, Other>(props: LineProps & NodeBind<Other> & { bind?: Bind<Owner, Layout> }): Node =>
  line('row', props);
/** Children below each other, from the top. */
export const Column = <Owner, Other>(props: LineProps & NodeBind<Other> & { bind?: Bind<Owner, Layout> }): Node =>
  line('column', props);
/** Children in rows of equal cells. */
export const Grid = <Owner, Other>(props: LineProps & NodeBind<Other> & { bind?: Bind<Owner, Layout> }): Node =>
  line('grid', props);

export interface ScrollProps extends BoxProps {
  horizontal?: boolean;
  vertical?: boolean;
  /** False draws the content beyond the edges as well. */
  clips?: boolean;
}

/** Lets a larger content be scrolled. The first child is the content; without one an empty content is made. */
export function Scroll<Owner, Other, Inner>(
  props: ScrollProps & NodeBind<Other> & { bind?: Bind<Owner, ScrollView>; bindContent?: Bind<Inner, Node> },
): Node {
  const node = makeNode(props, 'scroll');
  const scroll = new ScrollView();
  scroll.horizontal = props.horizontal ?? false;
  scroll.vertical = props.vertical ?? !scroll.horizontal;
  scroll.clips = props.clips ?? true;
  const [given] = flatten(props.children);
  const content = given ?? new Node('content');
  if (!given) {
    content.setAnchor(0.5, 1);
    content.setSize(node.width, 0);
    content.y = node.height * (1 - node.anchorY);
  }
  node.addChild(content);
  scroll.content = content;
  node.addComponent(scroll);
  scroll.scrollTo(0, 0);
  fill(props.bind, scroll);
  fill(props.bindContent, content);
  return finish(node, { ...props, children: undefined });
}

export interface BarProps extends PictureProps {
  /** The part that grows. */
  barFrame: string;
  barHeight?: number;
  /** Between the ground's edge and the bar. */
  inset?: number;
  leastLength?: number;
  progress?: number;
}

/** A bar that fills from the left. */
export function Bar<Owner, Other>(props: BarProps & NodeBind<Other> & { bind?: Bind<Owner, ProgressBar> }): Node {
  const node = makeNode(props, 'bar');
  if (props.frame) node.addComponent(Sprite).picture = props.frame;
  const inset = props.inset ?? 0;
  const bar = new Node('fill');
  bar.setAnchor(0, 0.5);
  bar.setSize(1, props.barHeight ?? node.height - inset * 2);
  bar.setPosition(node.bounds.x + inset, node.bounds.y + node.height / 2);
  bar.addComponent(Sprite).picture = props.barFrame;
  node.addChild(bar);
  const progress = new ProgressBar();
  progress.bar = bar;
  progress.totalLength = node.width - inset * 2;
  progress.leastLength = props.leastLength ?? 0;
  node.addComponent(progress);
  progress.progress = props.progress ?? 0;
  fill(props.bind, progress);
  return finish(node, props);
}

/** A picture that fills clockwise from the top. */
export function RingBar<Owner, Other>(
  props: PictureProps & { progress?: number } & NodeBind<Other> & { bind?: Bind<Owner, Ring> },
): Node {
  const node = makeNode(props, 'ring');
  const ring = node.addComponent(Ring);
  if (props.frame) ring.picture = props.frame;
  ring.progress = props.progress ?? 0;
  fill(props.bind, ring);
  return finish(node, props);
}

/** A plain coloured rectangle. */
export function Plate<Owner, Other>(
  props: BoxProps & { fill?: string; radius?: number } & NodeBind<Other> & { bind?: Bind<Owner, Shape> },
): Node {
  const node = makeNode(props, 'plate');
  const shape = new Shape();
  shape.fill = props.fill ?? '#000000';
  shape.cornerRadius = props.radius ?? 0;
  node.addComponent(shape);
  fill(props.bind, shape);
  return finish(node, props);
}

/** A copy of another prefab, with its component at hand. */
export function Use<T extends Component, Owner, Other>(
  props: { prefab: Prefab<T>; name?: string; set?: (component: T) => void } & Pick<
    BoxProps,
    'x' | 'y' | 'scale' | 'active' | 'edges'
  > &
    NodeBind<Other> & { bind?: Bind<Owner, T> },
): Node {
  const component = props.prefab.make();
  const { node } = component;
  if (props.name) node.name = props.name;
  if (props.x !== undefined) node.x = props.x;
  if (props.y !== undefined) node.y = props.y;
  if (props.scale !== undefined) {
    const [scaleX, scaleY] = both(props.scale);
    node.setScale(scaleX, scaleY);
  }
  if (props.active === false) node.active = false;
  if (props.edges) node.addComponent(Widget).edges = props.edges;
  fill(props.bind, component);
  fill(props.bindNode, node);
  props.set?.(component);
  return node;
}

import { Text, TextStyle } from 'pixi.js';
import { Component } from '../core/Component';
import { greyOf } from '../render/grey';
import {
  heightOf,
  type Line,
  layOutEvenly,
  layOutFromEdge,
  layOutText,
  longestPartOf,
  type Outline,
  resized,
  type Segment,
  type Span,
  type TextLook,
  widthOf,
} from './layout';
import { familiesOf } from './measure';

export type TextAlign = 'left' | 'center' | 'right';
export type TextVerticalAlign = 'top' | 'middle' | 'bottom';

/**
 * What becomes of the node and the text when they don't fit: `grow` gives the node the text's size, `wrap` keeps the
 * width and grows downwards, `shrink` keeps the node and makes the letters smaller.
 */
export type TextFit = 'grow' | 'wrap' | 'shrink';

/** Breaks a line that has to shrink only if that makes its letters so many times larger. */
const WORTH_A_BREAK = 1.12;
/** With room for so many lines a text is read as a paragraph: it breaks before its letters shrink. */
const PARAGRAPH = 3;
const LEAST_SIZE = 10;
/** Letters that have to shrink further than this are rather kept larger, with phrases broken between their words. */
const WHOLE_PHRASES = 0.78;
/** The distance from the middle of a letter's square down to the baseline, as a share of its size. */
const FOOT = 0.36;

/** More looks than this are not in use at the same time. */
const STYLES_KEPT = 500;
const styles = new Map<string, TextStyle>();

/** Returns the same style for the same look, so that Pixi draws equal words once, however many labels show them. */
function styleOf(look: TextLook, isGrey: boolean): TextStyle {
  const { size, outline } = look;
  const family = familiesOf(look);
  const weight = look.bold ? 'bold' : 'normal';
  const inked = (color: string) => (isGrey ? greyOf(color) : color);
  const stroke = outline && { color: inked(outline.color), width: outline.width * 2, join: 'round' as const };
  const key = `${family}|${size}|${weight}|${inked(look.color)}|${stroke?.color}|${stroke?.width}`;
  let style = styles.get(key);
  if (!style) {
    if (styles.size >= STYLES_KEPT) styles.clear();
    const fill = inked(look.color);
    const padding = outline?.width ?? 0;
    const letters = { fontFamily: family, fontSize: size, fontWeight: weight, fill, padding } as const;
    style = new TextStyle(stroke ? { ...letters, stroke } : letters);
    styles.set(key, style);
  }
  return style;
}

/** The base of labels and rich texts: a look, lines, and their place on the node. */
export abstract class TextBase extends Component {
  /** Called after a text component was loaded and after it was destroyed, for the whole run. */
  static readonly loadHooks: ((text: TextBase) => void)[] = [];
  static readonly destroyHooks: ((text: TextBase) => void)[] = [];

  protected words = '';
  private look: TextLook = { family: '', size: 28, bold: true, color: '#2b211c' };
  private fitting: TextFit = 'grow';
  private horizontal: TextAlign = 'center';
  private vertical: TextVerticalAlign = 'middle';
  private spacing = 0;
  private isGrey = false;
  private views: Text[] = [];
  private isLayingOut = false;
  private linesWidth = 0;

  protected abstract spans(look: TextLook): Span[];

  get text(): string {
    return this.words;
  }
  set text(value: string) {
    const words = String(value ?? '');
    if (words === this.words) return;
    this.words = words;
    this.refresh();
  }

  get size(): number {
    return this.look.size;
  }
  set size(size: number) {
    this.setLook({ size });
  }
  /** The letters' colour, such as "#2b211c". */
  get color(): string {
    return this.look.color;
  }
  set color(color: string) {
    this.setLook({ color });
  }
  /** The font family; the game's own when empty. */
  get font(): string {
    return this.look.family;
  }
  set font(family: string) {
    this.setLook({ family });
  }
  get bold(): boolean {
    return this.look.bold;
  }
  set bold(bold: boolean) {
    this.setLook({ bold });
  }
  get outline(): Outline | undefined {
    return this.look.outline;
  }
  set outline(outline: Outline | undefined) {
    this.setLook({ outline });
  }
  /** The height of a line; 0 lets the letters decide. */
  get lineHeight(): number {
    return this.spacing;
  }
  set lineHeight(value: number) {
    this.spacing = value;
    this.refresh();
  }
  get fit(): TextFit {
    return this.fitting;
  }
  set fit(value: TextFit) {
    this.fitting = value;
    this.refresh();
  }
  get align(): TextAlign {
    return this.horizontal;
  }
  set align(value: TextAlign) {
    this.horizontal = value;
    this.refresh();
  }
  get verticalAlign(): TextVerticalAlign {
    return this.vertical;
  }
  set verticalAlign(value: TextVerticalAlign) {
    this.vertical = value;
    this.refresh();
  }
  get grey(): boolean {
    return this.isGrey;
  }
  set grey(value: boolean) {
    if (value === this.isGrey) return;
    this.isGrey = value;
    this.refresh();
  }

  /** How wide the letters themselves are, whatever the node's size. */
  get textWidth(): number {
    return this.linesWidth;
  }

  /** Changes several sides of the look at once. */
  setLook(look: Partial<TextLook>): void {
    const sides = Object.keys(look) as (keyof TextLook)[];
    if (sides.every((side) => look[side] === this.look[side])) return;
    this.look = { ...this.look, ...look };
    this.refresh();
  }

  override onAttach(): void {
    this.node.on('resized', this.refresh, this);
    this.refresh();
  }

  override onLoad(): void {
    for (const hook of TextBase.loadHooks) hook(this);
  }

  override onDestroy(): void {
    for (const hook of TextBase.destroyHooks) hook(this);
  }

  /** Sets the text anew; needed only when a font has arrived. */
  refresh(): void {
    if (!this.node?.isValid || this.isLayingOut) return;
    this.isLayingOut = true;
    const lines = this.layOut();
    this.linesWidth = widthOf(lines);
    if (this.fitting === 'grow') this.node.setSize(Math.ceil(widthOf(lines)), Math.ceil(heightOf(lines)));
    else if (this.fitting === 'wrap') this.node.setSize(this.node.width, Math.ceil(heightOf(lines)));
    this.isLayingOut = false;
    this.draw(lines);
  }

  private layOut(): Line[] {
    const { look, spacing, node } = this;
    const spans = this.spans(look);
    if (this.fitting === 'grow') return layOutText(spans, Infinity, spacing);
    const setLines = this.horizontal === 'center' ? layOutEvenly : layOutFromEdge;
    if (this.fitting === 'wrap') return setLines(spans, node.width || Infinity, spacing);
    const at = (share: number, width: number, set = layOutText) => set(resized(spans, share), width, spacing * share);
    const oneLine = at(1, Infinity);
    const share = Math.min(1, node.width / widthOf(oneLine), node.height ? node.height / heightOf(oneLine) : 1);
    if (share === 1 || !node.width) return oneLine;
    const leastShare = LEAST_SIZE / look.size;
    const isParagraph = this.horizontal === 'left' && node.height >= look.size * 1.25 * PARAGRAPH;
    const worth = isParagraph ? 1 : WORTH_A_BREAK;
    for (let part = 1; part >= Math.max(share * worth, leastShare); part -= 0.04) {
      if (longestPartOf(resized(spans, part), part < WHOLE_PHRASES) > node.width) continue;
      const lines = at(part, node.width);
      if (heightOf(lines) <= node.height + 0.5 && widthOf(lines) <= node.width + 0.5)
        return at(part, node.width, setLines);
    }
    return share >= leastShare ? at(share, Infinity) : at(leastShare, node.width);
  }

  private draw(lines: Line[]): void {
    const { x: left, y: bottom, width, height } = this.node.bounds;
    const textHeight = heightOf(lines);
    const free = { top: 0, middle: (height - textHeight) / 2, bottom: height - textHeight }[this.vertical];
    let y = -(bottom + height) + free;
    let used = 0;
    for (const line of lines) {
      const indent = { left: 0, center: (width - line.width) / 2, right: width - line.width }[this.horizontal];
      const middle = y + line.height / 2;
      const largest = Math.max(...line.segments.map(({ look }) => look.size));
      for (const segment of line.segments) {
        const x = left + indent + segment.x + segment.width / 2;
        const drop = (largest - segment.look.size) * FOOT;
        if (segment.image) this.placeImage(segment, x, middle);
        else if (segment.text.trim()) this.view(used++, segment).position.set(x, middle + drop);
      }
      y += line.height;
    }
    for (const spare of this.views.splice(used)) spare.destroy();
  }

  /** Places a picture between words; labels have none. */
  protected placeImage(_segment: Segment, _x: number, _y: number): void {}

  private view(index: number, { text, look }: Segment): Text {
    const style = styleOf(look, this.isGrey);
    let view = this.views[index];
    if (!view) {
      view = new Text({ text, style, anchor: 0.5 });
      this.views.push(view);
      this.node.container.addChildAt(view, Math.min(index, this.node.container.children.length));
    }
    if (view.style !== style) view.style = style;
    if (view.text !== text) view.text = text;
    return view;
  }
}

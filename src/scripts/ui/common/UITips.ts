import { Component, type Label, type Node } from '@engine';

/** How far the brush stroke reaches beyond its text: it thins out on the right. */
const LEFT = 70;
const RIGHT = 110;
const ABOVE = 20;
const WIDEST_LINE = 540;

/** A short message on a brush stroke, or letters that rise over a place. */
export class UITips extends Component {
  m_msgLabel!: Label;
  /** The stroke behind the text; rising letters have none. */
  m_bg: Node | null = null;

  Init(text: string, fontSize?: number, color?: string): void {
    const label = this.m_msgLabel;
    if (fontSize) label.size = fontSize;
    if (color) label.color = color;
    label.text = text;
    if (label.node.width > WIDEST_LINE) {
      label.fit = 'wrap';
      label.node.setSize(WIDEST_LINE, 0);
    }
    this.m_bg?.setSize(label.node.width + LEFT + RIGHT, label.node.height + 2 * ABOVE);
    this.m_bg?.setPosition((RIGHT - LEFT) / 2, 0);
  }
}

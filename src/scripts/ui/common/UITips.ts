import { Component, type Label, type Node } from '@engine';

/** How far the plate reaches beyond its text on each side. */
const MARGIN = 40;

/** A short message on a plate, or letters that rise over a place. */
export class UITips extends Component {
  m_msgLabel!: Label;
  /** The plate behind the text; rising letters have none. */
  m_bg: Node | null = null;

  Init(text: string, fontSize?: number, color?: string): void {
    const label = this.m_msgLabel;
    label.text = text;
    if (fontSize) label.size = fontSize;
    if (color) label.color = color;
    this.m_bg?.setSize(label.node.width + 2 * MARGIN, label.node.height + MARGIN);
  }
}

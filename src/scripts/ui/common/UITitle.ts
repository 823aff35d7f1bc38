import {
  type Button,
  Component,
  call,
  cubicOut,
  fadeIn,
  fadeOut,
  type Label,
  type Node,
  run,
  scaleTo,
  sequence,
  together,
  wait,
} from '@engine';

export interface Title {
  name: string;
  line: string;
  /** How long it can be read. */
  seconds: number;
}

/** A new town or chapter lies before the player, and its name is written over it. A tap goes on. */
export class UITitle extends Component {
  m_ground!: Node;
  m_words!: Node;
  m_nameLabel!: Label;
  m_lineLabel!: Label;
  m_button!: Button;

  Init({ name, line, seconds }: Title, onDone?: () => void): void {
    this.m_nameLabel.text = name;
    this.m_lineLabel.text = line;
    const { node, m_ground: ground, m_words: words } = this;
    const end = () => {
      if (!node.isValid) return;
      node.destroy();
      onDone?.();
    };
    this.m_button.onClick(end);
    ground.setScale(0.3, 1);
    words.opacity = 0;
    run(ground, scaleTo(0.35, 1, cubicOut));
    run(words, sequence(wait(0.15), fadeIn(0.3)));
    run(node, sequence(wait(seconds + 0.45), together(fadeOut(0.3)), call(end)));
  }
}

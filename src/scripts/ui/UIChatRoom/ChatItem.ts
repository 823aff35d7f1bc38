import { assets, Component, type RichText } from '@engine';
import { GameBundles } from '@game/Common/ResUtils';

/** A line of the news. */
export class ChatItem extends Component {
  m_label!: RichText;

  Init(line: string): void {
    // Small faces stand between the words.
    this.m_label.imageAtlas = assets.bundle(GameBundles.basic)?.get('atlas/main', 'atlas') ?? null;
    this.m_label.text = line;
    this.node.setSize(this.node.width, this.m_label.node.height);
  }
}

/*
 * Writes a level's name and city name over the view, fades out and removes its own node. `Init`
 * starts three animations side by side and gives the timer and the tap one common ending, which
 * calls `onDone`.
 */
import { ConfigType } from '@content/ConfigType';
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
import { ConfigManager } from '@game/Managers/ConfigManager';

const STAY = 1.5;

/** A new town lies before the player, and its name is written over it. A tap goes on. */
export class UITownName extends Component {
  m_ground!: Node;
  m_words!: Node;
  m_nameLabel!: Label;
  m_cityLabel!: Label;
  m_button!: Button;

  Init(levelID: string | number, onDone: () => void): void {
    const nameOf = (column: 'Name' | 'CityName') =>
      ConfigManager.Instance.GetConfigNameByType(ConfigType.Level, levelID, column);
    this.m_nameLabel.text = nameOf('Name');
    this.m_cityLabel.text = nameOf('CityName');
    const { node, m_ground: ground, m_words: words } = this;
    const end = () => {
      // Tap and timer can both arrive here; the later one must not call `onDone` again. A node
      // destroyed from elsewhere ends here too, without `onDone`.
      if (!node.isValid) return;
      node.destroy();
      onDone();
    };
    this.m_button.onClick(end);
    ground.setScale(0.3, 1);
    words.opacity = 0;
    run(ground, scaleTo(0.35, 1, cubicOut));
    run(words, sequence(wait(0.15), fadeIn(0.3), wait(STAY)));
    // The 0.45 covers the words' wait of 0.15 and fade-in of 0.3, so they stay fully visible for
    // `STAY`: fading starts at 1.95 seconds and `end` follows at about 2.25.
    run(node, sequence(wait(STAY + 0.45), together(fadeOut(0.3)), call(end)));
  }
}

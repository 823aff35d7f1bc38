import { ConfigType } from '@content/ConfigType';
import { Component, moveTo, type Puppet, run, sineOut, wait } from '@engine';
import { ConfigManager } from '@game/Managers/ConfigManager';

const WIDTH = 560;

/** The heroes who stand on the roller of a result: whoever sees them knows how it ended. */
export class ResultPeople extends Component {
  readonly m_models: Puppet[] = [];

  /** They hop onto the roller one after another, or sit there dazed. */
  Show(heroIDs: readonly string[], isWon: boolean): void {
    this.m_models.forEach((model, index) => {
      const heroID = heroIDs[index];
      const row = heroID ? ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID) : null;
      const { node } = model;
      node.active = row !== null;
      if (!row) return;
      const count = Math.min(heroIDs.length, this.m_models.length);
      const x = count > 1 ? (index / (count - 1) - 0.5) * WIDTH * Math.min(1, count / 4) : isWon ? 0 : -WIDTH / 4;
      model.path = `Actors/${row.Model}`;
      model.play(isWon ? 'win' : 'idle', true);
      if (!isWon) {
        node.setPosition(x, 0);
        model.timeScale = 0.6;
        return;
      }
      node.setPosition(x, -190);
      run(node, wait(0.25 + 0.1 * index), moveTo(0.16, x, 46, sineOut), moveTo(0.12, x, 0));
    });
  }
}

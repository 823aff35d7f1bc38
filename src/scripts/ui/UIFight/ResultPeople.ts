import { ConfigType } from '@content/ConfigType';
import { Component, moveTo, type Node, type Puppet, run, sineOut, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';

/** From one of the winners to the next: they stand shoulder to shoulder. */
const SHOULDER = 136;
/** The distance between the outer heroes after a defeat. */
const APART = 430;
export const STARS = 3;

/** The heroes who stand on the roller of a result: they cheer after a victory and are dazed after a defeat. */
export class ResultPeople extends Component {
  readonly m_models: Puppet[] = [];
  /** Three stars for each of the beaten. */
  readonly m_stars: Node[] = [];
  private time = 0;

  /** They hop onto the roller one after another, or sit there dazed. */
  Show(heroIDs: readonly string[], isWon: boolean): void {
    this.m_models.forEach((model, index) => {
      const heroID = heroIDs[index];
      const row = heroID ? ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID) : null;
      const { node } = model;
      node.active = row !== null;
      for (const star of this.starsOf(index)) star.active = !isWon && row !== null;
      if (!row) return;
      const count = Math.min(heroIDs.length, this.m_models.length);
      const width = isWon ? SHOULDER * (count - 1) : APART;
      const x = count > 1 ? (index / (count - 1) - 0.5) * width : isWon ? 0 : -APART / 2;
      model.path = `Actors/${row.Model}`;
      model.play(isWon ? 'win' : 'dazed', true);
      if (!isWon) {
        node.setPosition(x, 0);
        return;
      }
      node.setPosition(x, -190);
      run(node, wait(0.25 + 0.1 * index), moveTo(0.16, x, 46, sineOut), moveTo(0.12, x, 0));
    });
  }

  private starsOf(index: number): Node[] {
    return this.m_stars.slice(index * STARS, (index + 1) * STARS);
  }

  /** The stars go round their heads. */
  override update(seconds: number): void {
    if (!this.m_stars[0]?.active) return;
    this.time += seconds;
    this.m_models.forEach(({ node }, index) => {
      const over = node.height * node.scaleY + 4;
      this.starsOf(index).forEach((star, turn) => {
        const angle = this.time * 2.4 + index + (turn * 2 * Math.PI) / STARS;
        star.setPosition(node.x + 46 * Math.cos(angle), over + 15 * Math.sin(angle));
        star.scale = 1 - 0.2 * Math.sin(angle);
      });
    });
  }
}

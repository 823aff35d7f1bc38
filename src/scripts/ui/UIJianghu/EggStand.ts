import { Component, forever, type Node, type Puppet, rotateTo, run, type Sprite, wait } from '@engine';
import { type Egg, eggRest, eggsLeft } from '@game/deeds/eggs';

/** Seconds between two moments at which something stirs in the egg. */
const STIR = 2.6;

/** Where an egg lies. While there is none, its hen sits there; after the last one of the day, a chick sleeps in the shell. */
export class EggStand extends Component {
  m_picture!: Sprite;
  m_snores!: Node;
  /** What flies when the egg breaks. */
  m_burst!: Puppet;

  private shown = '';

  constructor(readonly egg: Egg) {
    super();
  }

  override onEnable(): void {
    const stir = [rotateTo(0.09, 3), rotateTo(0.12, -3), rotateTo(0.09, 0)];
    run(this.node, forever(wait(this.egg === 'gold' ? STIR : 1.3 * STIR), ...stir, ...stir));
  }

  override onDisable(): void {
    this.node.stopActions();
  }

  /** Shows the egg, the hen while the stall rests, or a chick when the day's eggs are used up. */
  refresh(): void {
    const isOver = eggsLeft(this.egg) <= 0;
    this.show(isOver ? 'chick' : eggRest(this.egg) > 0 ? 'hen' : 'egg');
  }

  break(): void {
    this.show('shell');
    this.m_burst.node.active = true;
    this.m_burst.play('animation');
  }

  private show(what: 'egg' | 'hen' | 'chick' | 'shell'): void {
    if (what === this.shown) return;
    this.shown = what;
    this.m_picture.picture = `egg:${this.egg}_${what}`;
    this.m_snores.active = what === 'chick';
  }
}

import { Component, cubicOut, jumpTo, type Node, type Puppet, run, scaleTo, together } from '@engine';

/** How far the star swings, in degrees, and how fast. */
const SWING = { angle: 7, speed: 1.9 };

/** The next star: it dangles from the angler's rod until it has been paid. */
export class StarPrize extends Component {
  m_angler!: Puppet;
  /** The end of the angler's rod. */
  m_tip!: Node;

  private time = 0;
  private isFree = false;

  override onLoad(): void {
    this.m_angler.attach(this.m_tip.parent!, 'weapon');
  }

  override update(seconds: number): void {
    if (this.isFree) return;
    this.time += seconds;
    const { x, y } = this.m_tip.placeIn(this.node.parent!);
    this.node.setPosition(x, y);
    this.node.angle = SWING.angle * Math.sin(this.time * SWING.speed);
  }

  /** The angler lets the star go, and it falls to the hero. */
  fallTo(hero: Node): void {
    this.isFree = true;
    this.m_angler.play('win', true);
    const { x, y } = hero.placeIn(this.node.parent!, 0, hero.height * 0.8);
    run(this.node, together(jumpTo(0.45, x, y, 60, 1, cubicOut), scaleTo(0.45, 0.3)));
  }
}

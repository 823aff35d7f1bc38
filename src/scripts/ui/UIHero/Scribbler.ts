import { Component, call, jumpTo, type Puppet, run, sequence, whim } from '@engine';
import type { HeroPlace } from './HeroPlace';

const DOODLES = ['doodle_1', 'doodle_2', 'doodle_3', 'doodle_4'];
/** Seconds between two doodles. */
const REST = 3.5;
const HOP = 0.5;
/** From further away he doesn't hop but appears: he was out of view. */
const FARTHEST_HOP = 700;
/** He stands at the lower right corner of the picture that he is busy with. */
const CORNER = { x: 92, y: -134 };

/** Inky can't keep his brush off the pictures of people whom the player has yet to meet. */
export class Scribbler extends Component {
  m_figure!: Puppet;
  /** Finds the pictures in view that he hasn't painted on yet. */
  findVictims: () => HeroPlace[] = () => [];

  private waited = 0;

  override update(seconds: number): void {
    this.waited += seconds;
    if (this.waited < REST) return;
    this.waited = 0;
    const victim = whim.oneOf(this.findVictims());
    if (victim) this.visit(victim);
  }

  private visit(place: HeroPlace): void {
    const { node } = this.m_figure;
    const { x, y } = place.node.placeIn(this.node, CORNER.x, CORNER.y);
    if (!node.active || Math.hypot(x - node.x, y - node.y) > FARTHEST_HOP) node.setPosition(x, y);
    node.active = true;
    node.stopActions();
    const paint = () => {
      if (!place.isSeen) return;
      this.m_figure.play('attack');
      place.scribble(`heroPanel:${whim.oneOf(DOODLES)}`);
    };
    run(node, sequence(jumpTo(HOP, x, y, 70), call(paint)));
  }
}

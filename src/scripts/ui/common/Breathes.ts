import { Component, forever, run, scaleTo, sineInOut } from '@engine';

/** Lets a sleeping figure grow and shrink a little, from the ground up. */
export class Breathes extends Component {
  override onEnable(): void {
    run(this.node, forever(scaleTo(1.6, [1, 1.05], sineInOut), scaleTo(1.8, 1, sineInOut)));
  }

  override onDisable(): void {
    this.node.stopActions();
  }
}

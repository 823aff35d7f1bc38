import { Component, fadeIn, fadeOut, forever, type Node, run, wait } from '@engine';

const BREATH = 0.45;

/** Signs of deep sleep, which rise one after the other and fade together. */
export class Snores extends Component {
  readonly signs: Node[] = [];

  override onEnable(): void {
    this.signs.forEach((sign, index) => {
      sign.stopActions();
      sign.opacity = 0;
      const later = BREATH * (this.signs.length - index);
      run(sign, forever(wait(BREATH * index), fadeIn(BREATH), wait(later), fadeOut(BREATH), wait(BREATH)));
    });
  }
}

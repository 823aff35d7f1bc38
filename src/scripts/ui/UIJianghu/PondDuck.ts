import { Component, change, forever, moveBy, run, sineInOut } from '@engine';

const WAY = 70;

/** Swims to and fro, and turns round at each end. */
export class PondDuck extends Component {
  /** @param seconds For one way. */
  constructor(private readonly seconds: number) {
    super();
  }

  override onLoad(): void {
    const turn = change((node) => node.setScale(-node.scaleX, 1));
    const { seconds } = this;
    run(this.node, forever(moveBy(seconds, WAY, 0, sineInOut), turn, moveBy(seconds, -WAY, 0, sineInOut), turn));
  }
}

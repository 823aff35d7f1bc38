import { Component, director } from '@engine';

/** Room that stays free above and below. */
const MARGIN = 20;

/** Makes a picture larger on screens that are longer than it. */
export class CoversScreen extends Component {
  constructor(private readonly height: number) {
    super();
  }

  override onEnable(): void {
    director.events.on('resized', this.cover, this);
    this.cover();
  }

  override onDisable(): void {
    director.events.off('resized', this.cover, this);
  }

  private cover(): void {
    this.node.scale = Math.max(1, director.visibleHeight / this.height);
  }
}

/** Makes a node smaller on screens that are too short for it. */
export class FitsScreen extends Component {
  /** @param height What has to fit, with everything that stands out above and below. */
  constructor(private readonly height: number) {
    super();
  }

  override onEnable(): void {
    director.events.on('resized', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    director.events.off('resized', this.fit, this);
  }

  private fit(): void {
    this.node.scale = Math.min(1, (director.visibleHeight - MARGIN * 2) / this.height);
  }
}

import { director } from '@engine';
import { FollowsScreen } from './FollowsScreen';

/** Room that stays free above and below. */
const MARGIN = 20;

/** Makes a picture larger on screens that are longer than it. */
export class CoversScreen extends FollowsScreen {
  constructor(private readonly height: number) {
    super();
  }

  override updateArea(): void {
    this.node.scale = Math.max(1, director.visibleHeight / this.height);
  }
}

/** Makes a node smaller on screens that are too short for it. */
export class FitsScreen extends FollowsScreen {
  /** @param height What has to fit, with everything that stands out above and below. */
  constructor(private readonly height: number) {
    super();
  }

  override updateArea(): void {
    this.node.scale = Math.min(1, (director.visibleHeight - MARGIN * 2) / this.height);
  }
}

import { director } from '@engine';
import { FollowsScreen } from './FollowsScreen';
import { UIUtils } from './UIUtils';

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
  /** @param height What has to fit besides the node's own height, such as everything that stands out above and below. */
  constructor(private readonly height: number) {
    super();
  }

  override onAttach(): void {
    this.node.on('resized', this.updateArea, this);
  }

  override updateArea(): void {
    this.node.scale = Math.min(1, (director.visibleHeight - MARGIN * 2) / (this.node.height + this.height));
  }
}

/** Makes a node smaller where too little of the safe area is left for it above something else. */
export class FitsAbove extends FollowsScreen {
  /** @param below How much of the safe area is taken. */
  constructor(
    private readonly height: number,
    private readonly below: number,
  ) {
    super();
  }

  override updateArea(): void {
    this.node.scale = Math.min(1, (UIUtils.GetSafeAreaRectWithMenu().height - this.below) / this.height);
  }
}

/** Moves what stands in the middle of the screen down, where a host would draw its own button over it. */
export class ClearsMenu extends FollowsScreen {
  /** @param reach How far the node's content stands out above it; above its middle when it has no height. */
  constructor(private readonly reach: number) {
    super();
  }

  override onAttach(): void {
    this.node.on('resized', this.updateArea, this);
  }

  override updateArea(): void {
    const { node } = this;
    const area = UIUtils.GetSafeAreaRectWithMenu();
    const top = director.visibleHeight / 2 + node.parent!.y + (node.height / 2 + this.reach) * node.scaleY;
    node.y = Math.min(0, area.y + area.height - top);
  }
}

import { director, Widget } from '@engine';
import { FollowsScreen } from './FollowsScreen';
import { UIUtils } from './UIUtils';

/** On which side of the safe area a strip lies. */
export enum MenuInsetRegion {
  Top,
  Bottom,
  Left,
  Right,
}

/** Fills the strip between the safe area and the screen's edge, by the node's `Widget`: what shows behind a notch. */
export class MenuInsetArea extends FollowsScreen {
  /**
   * @param enableMenuAdapt Counts a host's menu button as part of the strip, and `insetValue` as well.
   * @param insetValue Moves the strip's inner edge: up and to the right for those at the top and at the right.
   */
  constructor(
    private readonly insetRegion = MenuInsetRegion.Top,
    private readonly enableMenuAdapt = true,
    private readonly insetValue = 0,
  ) {
    super();
  }

  override updateArea(): void {
    const widget = this.getComponent(Widget);
    if (!widget) return;
    const area = this.enableMenuAdapt ? UIUtils.GetSafeAreaRectWithMenu() : UIUtils.getSafeAreaRect();
    const extra = this.enableMenuAdapt ? this.insetValue : 0;
    const edges = { left: 0, right: 0, top: 0, bottom: 0 };
    switch (this.insetRegion) {
      case MenuInsetRegion.Top:
        edges.bottom = area.y + area.height + extra;
        break;
      case MenuInsetRegion.Right:
        edges.left = area.x + area.width + extra;
        break;
      case MenuInsetRegion.Bottom:
        edges.top = director.visibleHeight - area.y + extra;
        break;
      case MenuInsetRegion.Left:
        edges.right = director.visibleWidth - area.x + extra;
        break;
    }
    widget.edges = edges;
  }
}

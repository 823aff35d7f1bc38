import { director, Widget } from '@engine';
import { miniGame } from '@game/Common/miniGame';
import { FollowsScreen } from './FollowsScreen';
import { UIUtils } from './UIUtils';

interface SafeAreaEdges {
  topEnabled: boolean;
  bottomEnabled: boolean;
  leftEnabled: boolean;
  rightEnabled: boolean;
  /** Raises the top edge beyond the safe area. */
  top: number;
  /** Raises the bottom edge into the safe area. */
  bottom: number;
  /** Moves the left edge into the safe area. */
  left: number;
  /** Moves the right edge beyond the safe area. */
  right: number;
}

/** Keeps a node, by its `Widget`, clear of notches, of round corners and of a host's menu button. */
export class MenuSafeArea extends FollowsScreen {
  /** Called whenever the node has got its place. */
  updateAreaCB: (() => void) | undefined;
  /** Whether the node has got its place. */
  isUpdateArea = false;

  private readonly wanted: SafeAreaEdges;

  constructor(edges: Partial<SafeAreaEdges> = {}) {
    super();
    const all = { topEnabled: true, bottomEnabled: true, leftEnabled: true, rightEnabled: true };
    this.wanted = { ...all, top: 0, bottom: 0, left: 0, right: 0, ...edges };
  }

  override updateArea(): void {
    const widget = this.getComponent(Widget);
    if (!widget) return;
    const { wanted } = this;
    const hasNoNotches = miniGame()?.clearsNotches;
    const area = UIUtils.GetSafeAreaRectWithMenu();
    const edges = { left: 0, right: 0, top: 0, bottom: 0, ...widget.edges };
    if (wanted.topEnabled) edges.top = director.visibleHeight - area.y - area.height - wanted.top;
    if (wanted.bottomEnabled) edges.bottom = area.y + wanted.bottom;
    if (wanted.leftEnabled) edges.left = hasNoNotches ? 0 : area.x + wanted.left;
    if (wanted.rightEnabled)
      edges.right = hasNoNotches ? 0 : director.visibleWidth - area.x - area.width - wanted.right;
    widget.edges = edges;
    this.isUpdateArea = true;
    this.updateAreaCB?.();
  }
}

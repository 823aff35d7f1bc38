import { Component } from '@engine';
import { ADManager } from '@game/Managers/ADManager';

/** Shows the banner of a mini-game host below a window. */
export class BannerBelow extends Component {
  override onLoad(): void {
    ADManager.Instance.ShowBanner();
  }

  override onDestroy(): void {
    ADManager.Instance.CloseBanner();
    ADManager.Instance.ClearInterAdEvent();
  }
}

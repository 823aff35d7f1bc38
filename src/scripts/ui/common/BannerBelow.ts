import { Component } from '@engine';
import { ADManager } from '@game/Managers/ADManager';

/** For windows below which mini-game hosts may show a banner. */
export class BannerBelow extends Component {
  override onLoad(): void {
    ADManager.Instance.ShowBanner();
  }

  override onDestroy(): void {
    ADManager.Instance.CloseBanner();
    ADManager.Instance.ClearInterAdEvent();
  }
}

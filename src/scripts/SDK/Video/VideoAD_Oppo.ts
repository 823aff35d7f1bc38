/*
 * Holds banners back until the player has played for a minute, and releases and loads the native
 * advertisement kept in m_nativeAd.
 */
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { OnBannerResize } from '../Banner/BannerShelf';
import { QuickGameAD } from './QuickGameAD';

/** Seconds of play before the first banner. */
const FIRST_BANNER = 60;

export class VideoAD_Oppo extends QuickGameAD {
  override ShowBanner(hasTips = false, unused: unknown = null, onResize?: OnBannerResize): void {
    if (GameDataManager.Instance.UserData.GetRunningPlayTime() >= FIRST_BANNER)
      super.ShowBanner(hasTips, unused, onResize);
  }

  override CloseNative(): void {
    this.m_nativeAd?.destroy?.();
    this.m_nativeAd = null;
  }

  protected override onNativeMade(): void {
    // Promise.resolve also takes a load that returns no promise, and the empty catch keeps a
    // rejected one from surfacing as unhandled.
    void Promise.resolve(this.m_nativeAd?.load()).catch(() => {});
  }
}

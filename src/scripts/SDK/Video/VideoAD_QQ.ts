/*
 * Overrides the settings and hooks that VideoAD_Wechat reads, so that its Show, banners and
 * interstitials run unchanged on a host with other habits.
 */
import type { HostVideoAd } from '../MiniGameHost';
import { oneUnit } from './units';
import { VideoAD_Wechat } from './VideoAD_Wechat';

/** One ad unit serves every place, and the host destroys its videos by itself. */
export class VideoAD_QQ extends VideoAD_Wechat {
  override readonly interRests = null;
  protected override readonly interstitialUnit = '';
  protected override readonly hasWideBanner = false;
  protected override readonly throwsVideosAway = false;

  override InitConfig(): void {
    this.m_config = oneUnit();
  }

  override CloseInterAd(): void {
    // Clearing the field makes a second close do nothing, so an object is not destroyed twice.
    this.m_interAd?.destroy?.();
    this.m_interAd = null;
  }

  protected override createVideo(adUnitId: string): HostVideoAd | null {
    return this.api?.createRewardedVideoAd?.({ adUnitId }) ?? null;
  }
}

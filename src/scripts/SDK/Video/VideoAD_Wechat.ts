/*
 * Supplies a fresh video object for each Show, ad units by group of places, and banners that
 * outlive a single opening. Show discards the previous video, creates one for the new place and
 * lets the base class present it. The protected fields are switches that a subclass can set
 * differently.
 */
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { AdType } from '@game/Managers/AdType';
import { LastingBannerShelf } from '../Banner/BannerShelf';
import { WechatBannerAd } from '../Banner/WechatBannerAd';
import type { HostVideoAd } from '../MiniGameHost';
import { showInterstitial } from './interstitial';
import { unitsByGroup } from './units';
import { type OnClose, type OnError, VideoAD_Base } from './VideoAD_Base';

/** Creates a new object for each video, with the ad unit of its place. */
export class VideoAD_Wechat extends VideoAD_Base {
  override readonly interRests: VideoAD_Base['interRests'] = { first: 60, next: 30 };
  protected readonly interstitialUnit: string = AppUtils.InterstitialUnit;
  protected readonly hasWideBanner: boolean = true;
  /**
   * The written type matters: a readonly field set to true would be inferred as the literal
   * `true`, and no subclass could override it with false.
   */
  protected readonly throwsVideosAway: boolean = true;

  override Init(): void {
    super.Init();
    const settings = ConfigManager.Instance;
    const make = (hasTips: boolean) => new WechatBannerAd(this.api!, AppUtils.BannerUnit, hasTips, this.hasWideBanner);
    this.banners = new LastingBannerShelf(make, settings.GetSettingConfigValueByID('BannerADCD'));
  }

  override InitConfig(): void {
    this.m_config = unitsByGroup();
  }

  override Show(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    // Must come before InitAD, or the video just created for this place would be the one thrown
    // away.
    this.forget();
    this.InitAD(place);
    super.Show(place, statistics, onClose, onError);
  }

  override ShowInterAd(): void {
    this.m_interAd = showInterstitial(this, this.api, this.interstitialUnit);
  }

  protected override createVideo(adUnitId: string): HostVideoAd | null {
    return this.api?.createRewardedVideoAd?.({ adUnitId, multiton: true }) ?? null;
  }

  protected override forget(): void {
    // Read before super.forget(), so that destroying the video doesn't depend on what that call
    // leaves in the field.
    const video = this.m_rewardedVideoAd;
    super.forget();
    if (this.throwsVideosAway) video?.destroy?.();
  }
}

/*
 * Chooses between the host's banner and an advertisement that the game draws, and creates the
 * latter. Init has to run first, as it builds the shelf on which the choice rests. ShowBanner asks
 * for the drawn kind through the help object, while ShowNative makes it and passes its events to
 * the OnNativeAdEvent callbacks.
 */
import { clock } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { BannerShelf, type OnBannerResize } from '../Banner/BannerShelf';
import { WechatBannerAd } from '../Banner/WechatBannerAd';
import { VideoAD_Base } from './VideoAD_Base';

/** Milliseconds between two advertisements that the game would have to draw. */
const NATIVE_PAUSE = 10;

/**
 * The base of the two quick-game hosts. In place of a banner they may offer an advertisement for the game to draw.
 */
export abstract class QuickGameAD extends VideoAD_Base {
  private nativeShowTime = 0;

  override Init(): void {
    super.Init();
    const make = (hasTips: boolean) =>
      new WechatBannerAd(this.api!, AppUtils.BannerUnit, hasTips, false, () => this.help.showNative());
    this.banners = new BannerShelf(make);
  }

  override ShowBanner(hasTips = false, unused: unknown = null, onResize?: OnBannerResize): void {
    if (this.mayShowBanner()) {
      super.ShowBanner(hasTips, unused, onResize);
      this.help.closeNative();
      return;
    }
    this.CloseBanner();
    this.help.showNative();
  }

  override ShowNative(): void {
    // A call 10 ms or less after the last accepted one is refused; 11 ms is enough. Refused calls
    // don't move the time.
    if (TimeUtils.DistanceTo(this.nativeShowTime) <= NATIVE_PAUSE) {
      console.error('创建原生广告失败!');
      return;
    }
    this.nativeShowTime = clock.now();
    console.log('开始创建原生广告');
    const ad = this.api?.createNativeAd?.({ adUnitId: AppUtils.NativeUnit }) ?? null;
    this.m_nativeAd = ad;
    ad?.onLoad((result) => {
      // Of several ads the last is taken, so a list of three yields the third; an empty list
      // reports nothing.
      const shown = (result as { adList?: { adId: unknown }[] } | undefined)?.adList?.at(-1);
      if (!shown) return;
      ad.reportAdShow({ adId: String(shown.adId) });
      this.OnNativeAdEvent_OnLoad?.(shown);
    });
    ad?.onError((error) => {
      console.warn('原生广告加载异常: ', error);
      this.OnNativeAdEvent_OnError?.(error);
    });
    // Runs even when the host gave no ad and m_nativeAd is null.
    this.onNativeMade();
  }

  override ReportAdClick({ adId }: { adId: unknown }): void {
    this.m_nativeAd?.reportAdClick({ adId: String(adId) });
  }

  protected mayShowBanner(): boolean {
    // Without a shelf the answer is false, which sends ShowBanner to the drawn advertisement.
    return this.banners?.isEmpty ?? false;
  }

  protected onNativeMade(): void {}
}

/*
 * Creates a host's banner, keeps it centred at the lower edge and passes its events to the
 * callbacks stored by the base class. Loading and showing can outlast a call to Destroy, so two
 * flags track them. While either is set, Destroy keeps its reference, and the end of each step
 * calls Destroy again until the banner can be let go.
 */
import { guard, system } from '@engine';
import type { HostBannerAd, HostStyle, MiniGameHost } from '../MiniGameHost';
import { BaseBannerAd } from './BaseBannerAd';

const HEIGHT = 95;
const LEAST_WIDTH = 300;

/** A banner of a mini-game host, in the middle of the lower edge. It can be destroyed while it is still loading. */
export class WechatBannerAd extends BaseBannerAd {
  private m_isLoading = true;
  private m_isShowing = false;
  /**
   * Clear sets this to null, after which Show does nothing.
   */
  private m_initStyle: HostStyle | null;

  constructor(
    private readonly api: MiniGameHost,
    adUnitId: string,
    hasTips = false,
    /** Some hosts need a banner as wide as the screen. */
    isWide = false,
    /** Called when the host has no banner to show. */
    private readonly onNothing: () => void = () => {},
  ) {
    super();
    this.m_misleadTipsSwitch = hasTips;
    const style = this.defaultStyle(isWide);
    this.m_initStyle = style;
    this.m_bannerAd = api.createBannerAd?.({ adUnitId, style }) ?? null;
    if (!this.m_bannerAd) {
      console.error('创建banner广告失败!');
      return;
    }
    this.m_bannerAd.onLoad(this.hearLoad);
    this.m_bannerAd.onError(this.hearError);
    this.m_bannerAd.onResize(this.hearResize);
  }

  override Show(): void {
    const banner = this.m_bannerAd;
    if (!banner || !this.m_initStyle) return;
    console.log('开始显示banner视频。。。');
    this.resize(this.m_initStyle.width, this.m_initStyle.height);
    this.m_isShowing = true;
    // Runs whether the promise is fulfilled, rejected or missing, because a flag left set would
    // keep Destroy from letting the banner go.
    const rest = () => {
      this.m_isShowing = false;
      this.finishDestroy();
    };
    const shown = banner.show();
    if (shown) {
      shown.then(rest, (error) => {
        console.warn('banner视频 广告显示失败', error);
        rest();
      });
      return;
    }
    console.warn('banner视频调用show显示失败');
    this.OnBannerAdEvent_OnError?.('the host shows no banner');
    rest();
  }

  override Hide(): void {
    this.m_bannerAd?.hide();
  }

  override Destroy(): void {
    super.Destroy();
    this.Clear();
    this.m_bannerAd?.destroy?.();
    if (!this.m_isLoading && !this.m_isShowing) this.m_bannerAd = null;
  }

  override Clear(): void {
    super.Clear();
    this.m_bannerAd?.offResize?.(this.hearResize);
    // While the banner loads, these two listeners stay on, since they complete a Destroy that came
    // too early.
    if (!this.m_isLoading) {
      this.m_bannerAd?.offLoad?.(this.hearLoad);
      this.m_bannerAd?.offError?.(this.hearError);
    }
    this.m_initStyle = null;
  }

  private defaultStyle(isWide: boolean): HostStyle {
    const { width, height, screenWidth } = this.window;
    // In a window 280 wide the banner is still 300, so its left edge lies at 140 - 150 = -10 and
    // it sticks out equally on both sides.
    const bannerWidth = isWide ? screenWidth : Math.max(width, LEAST_WIDTH);
    return { left: width / 2 - bannerWidth / 2, top: height - HEIGHT, width: bannerWidth, height: HEIGHT };
  }

  private get window() {
    const info = this.api.getSystemInfoSync?.() ?? {};
    const screenWidth = info.screenWidth ?? 0;
    const usesScreen = system.platform === 'vivo-game';
    // On vivo the screen's size counts. Elsewhere a missing window size falls back to the
    // screen's, and a missing screen size to 0.
    const width = (usesScreen ? screenWidth : info.windowWidth) ?? screenWidth;
    const height = (usesScreen ? info.screenHeight : info.windowHeight) ?? info.screenHeight ?? 0;
    return { width, height, screenWidth };
  }

  /** Keeps the banner at the lower edge, in the middle. */
  private resize(width: number, height: number): void {
    const { style } = this.m_bannerAd ?? {};
    if (!style) return;
    const window = this.window;
    style.left = window.width / 2 - width / 2;
    style.top = window.height - height;
    // The next Show starts from this height, so it doesn't jump back to the first guess. The width
    // is not kept.
    if (this.m_initStyle) this.m_initStyle.height = height;
    this.m_bannerWidth = width;
    this.m_bannerHeight = height;
    this.OnBannerAdEvent_OnResize?.(this.m_bannerAd as HostBannerAd, window.width, window.height, width, height);
  }

  private finishDestroy(): void {
    if (this.m_destroyed && this.m_bannerAd) guard('the end of a banner', () => this.Destroy());
  }

  private readonly hearLoad = (): void => {
    this.m_isLoading = false;
    this.OnBannerAdEvent_OnLoad?.();
    this.finishDestroy();
  };

  private readonly hearError = (error: unknown): void => {
    this.onNothing();
    this.m_isLoading = false;
    this.OnBannerAdEvent_OnError?.(error);
    this.finishDestroy();
  };

  private readonly hearResize = (size?: { width?: number; height?: number }): void => {
    // A report with a missing or zero side is ignored, and the banner keeps its last place.
    if (size?.width && size.height) this.resize(size.width, size.height);
  };
}

import type { HostBannerAd } from '../MiniGameHost';

/** Called with the host's banner, the size of the window and that of the banner. */
export type OnResize = (
  banner: HostBannerAd | null,
  windowWidth: number,
  windowHeight: number,
  width: number,
  height: number,
) => void;

/** A banner along the lower edge of the screen, on any host. */
export class BaseBannerAd {
  protected m_bannerAd: HostBannerAd | null = null;
  protected m_bannerWidth = 0;
  protected m_bannerHeight = 0;
  protected m_destroyed = false;
  protected m_misleadTipsSwitch = false;
  protected OnBannerAdEvent_OnLoad: (() => void) | null = null;
  protected OnBannerAdEvent_OnError: ((error: unknown) => void) | null = null;
  protected OnBannerAdEvent_OnResize: OnResize | null = null;

  Show(): void {}
  Hide(): void {}

  Destroy(): void {
    this.m_destroyed = true;
  }

  Clear(): void {
    this.m_bannerWidth = this.m_bannerHeight = 0;
    this.OnBannerAdEvent_OnLoad = this.OnBannerAdEvent_OnError = this.OnBannerAdEvent_OnResize = null;
  }

  onLoad(callback: () => void): void {
    this.OnBannerAdEvent_OnLoad = callback;
  }

  onError(callback: (error: unknown) => void): void {
    this.OnBannerAdEvent_OnError = callback;
  }

  onResize(callback: OnResize): void {
    this.OnBannerAdEvent_OnResize = callback;
  }
}

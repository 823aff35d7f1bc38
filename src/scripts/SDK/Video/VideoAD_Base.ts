import { timers } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { PromiseUtils } from '@game/Common/PromiseUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import type { BannerShelf, OnBannerResize } from '../Banner/BannerShelf';
import type { HostAd, HostNativeAd, HostVideoAd, MiniGameHost } from '../MiniGameHost';
import { oneUnit, type VideoUnits } from './units';

/** Called with the answer whether the video was watched to the end. */
export type OnClose = (isWatched: boolean) => void;
/** Called when there is no video: why, whether that counts in the reports, and whether the player need not be told. */
export type OnError = (detail?: unknown, isCounted?: boolean, isSilent?: boolean) => void;

/** Seconds that a host gets to load a video, or to tell how a call that went wrong has ended. */
const PATIENCE = 10;
const SECOND_THOUGHTS = 3;

/** Where a host can't help itself, the manager of all advertisements does. */
export interface AdHelp {
  /** Lets the player share the game instead. */
  share(onResult: (isShared: boolean) => void, reason: string): void;
  /** Shows and closes an advertisement that takes the place of a banner. */
  showNative(): void;
  closeNative(): void;
}

/**
 * The advertisements of one host. Hosts tell of the same trouble once or twice, by an event and by the call that failed,
 * in any order, and may show the video after all: whoever has watched it to the end is paid.
 */
export abstract class VideoAD_Base {
  IsReady = false;
  /** Whether a video is being loaded ahead of time. */
  IsPreloading = false;
  IsLoading = false;
  /** The call for a video that has neither led to one nor failed yet. */
  private attempt: object | null = null;
  m_AdType = AdType.Normal;

  OnAdEvent_OnLoad: (() => void) | null = null;
  OnAdEvent_OnClose: OnClose | null = null;
  OnAdEvent_OnError: OnError | null = null;
  OnInterAdEvent_OnLoad: (() => void) | null = null;
  OnInterAdEvent_OnError: ((error: unknown) => void) | null = null;
  OnInterAdEvent_OnClose: (() => void) | null = null;
  OnNativeAdEvent_OnLoad: ((ad: unknown) => void) | null = null;
  OnNativeAdEvent_OnError: ((error: unknown) => void) | null = null;

  /** Seconds of play before the first advertisement between two screens, and from one to the next. */
  readonly interRests: { first: number; next: number } | null = null;
  /** Whether the player is told of each video that can't be shown, and the reports as well. */
  readonly tellsOfFailures: boolean = true;
  readonly reportsFailures: boolean = true;
  /** Set by the manager. */
  help: AdHelp = { share: (onResult) => onResult(false), showNative: () => {}, closeNative: () => {} };

  protected m_rewardedVideoAd: HostVideoAd | null = null;
  protected m_interAd: HostAd | null = null;
  protected m_nativeAd: HostNativeAd | null = null;
  protected m_config: VideoUnits = {};
  /** The host's banners; null on hosts without any. */
  protected banners: BannerShelf | null = null;

  constructor(protected readonly api: MiniGameHost | undefined = undefined) {}

  Init(): void {
    this.IsReady = false;
    this.InitConfig();
    this.InitAD(this.m_AdType);
  }

  /** Stops listening to the host and closes its banner, before another object takes over. */
  Retire(): void {
    this.forget();
    this.banners?.close(true);
  }

  InitConfig(): void {
    this.m_config = oneUnit();
  }

  /** Creates the host's video for a place. */
  InitAD(place: AdType): void {
    const adUnitId = this.GetKeyByType(place) || this.GetKeyByType(AdType.Normal) || '';
    const video = this.createVideo(adUnitId);
    this.m_rewardedVideoAd = video;
    if (!video) {
      console.error('创建视频广告失败!');
      return;
    }
    video.onLoad(this.onLoad);
    video.onError(this.onError);
    video.onClose(this.onClose);
  }

  LoadAD(): void {}

  Show(place: AdType, _statistics: unknown, onClose: OnClose, onError: OnError): void {
    this.m_AdType = place;
    this.OnAdEvent_OnClose = onClose;
    this.OnAdEvent_OnError = onError;
    this.attempt = {};
    void this.present();
  }

  GetKeyByType(place: AdType): string | null {
    return this.m_config[AdType[place] as keyof typeof AdType] ?? null;
  }

  /** Whether the player has seen the most videos of a day: more than the game offers in one. */
  get IsOverLimit(): boolean {
    const seen = GameDataManager.Instance.GetDataByType(SaveDataType.AD).GetADDailyCntByType(ADSaveType.Video);
    return seen >= ConfigManager.Instance.GetSettingConfigValueByID('ADFreeRewardLimit');
  }

  get IsBannerOverLimit(): boolean {
    return false;
  }

  IsPreloadRewardedAdFailed(): boolean {
    return false;
  }

  ShowBanner(hasTips = false, _unused: unknown = null, onResize?: OnBannerResize): void {
    this.banners?.show(hasTips, onResize);
  }

  CloseBanner(): void {
    this.banners?.close();
  }

  // Shown by no screen so far
  ShowInterAd(): void {}
  CloseInterAd(): void {}
  ShowNative(): void {}
  CloseNative(): void {}
  ReportAdClick(_ad: { adId: unknown }): void {}

  protected createVideo(adUnitId: string): HostVideoAd | null {
    return this.api?.createRewardedVideoAd?.({ adUnitId }) ?? null;
  }

  /** Shows the video; if it is not loaded yet, loads it and tries once more. */
  protected async present(): Promise<void> {
    const video = this.m_rewardedVideoAd;
    if (!video) {
      this.fail('创建视频广告失败!');
      return;
    }
    console.log('开始显示激励视频。。。');
    const { attempt } = this;
    try {
      await video.show();
      this.succeed(attempt);
    } catch {
      if (attempt === this.attempt) await this.fetchAndShow(video);
    }
  }

  protected async fetchAndShow(video: HostVideoAd): Promise<void> {
    const { attempt } = this;
    this.IsLoading = true;
    try {
      await PromiseUtils.Within(PATIENCE, Promise.resolve(video.load()));
      this.IsLoading = false;
      this.onFetched();
      // Nobody waits for it any more: it would come over something else.
      if (attempt !== this.attempt) return;
      await video.show();
      this.succeed(attempt);
    } catch (error) {
      this.IsLoading = this.IsReady = false;
      console.error('激励视频 广告显示失败', error);
      if (attempt === this.attempt) this.onShowFailed(error);
    }
  }

  private succeed(attempt: object | null): void {
    if (attempt === this.attempt) this.attempt = null;
  }

  protected onFetched(): void {}

  protected onShowFailed(error: unknown): void {
    this.fail(error);
  }

  protected close(isWatched: boolean): void {
    this.attempt = this.OnAdEvent_OnError = null;
    this.OnAdEvent_OnClose?.(isWatched);
  }

  protected fail(detail: unknown, isCounted = true, isSilent = false): void {
    const tell = this.OnAdEvent_OnError;
    this.attempt = this.OnAdEvent_OnError = null;
    tell?.(detail, isCounted, isSilent);
  }

  /** Restarts the music, which hosts silence during a video, even when they never report its end. */
  RestartMusic(): void {
    const { Instance: audio } = AudioManager;
    audio.StopMusic();
    audio.PlayMusic(audio.CurBgMusicEnum);
  }

  /** Removes the host's video with all its listeners. */
  protected forget(): void {
    const video = this.m_rewardedVideoAd;
    video?.offLoad?.(this.onLoad);
    video?.offError?.(this.onError);
    video?.offClose?.(this.onClose);
    this.m_rewardedVideoAd = null;
  }

  private readonly onLoad = (): void => {
    this.IsReady = true;
    this.IsPreloading = false;
    this.OnAdEvent_OnLoad?.();
  };

  protected readonly onError = (error: unknown): void => {
    this.IsReady = false;
    this.IsPreloading = false;
    const { attempt } = this;
    // The call that is under way usually fails as well, and is then tried in another way.
    if (attempt) timers.after(SECOND_THOUGHTS, () => attempt === this.attempt && !this.IsLoading && this.fail(error));
    else this.fail(error);
  };

  private readonly onClose = (result?: { isEnded?: boolean }): void => {
    this.IsReady = this.IsPreloading = false;
    this.RestartMusic();
    this.close(Boolean(result?.isEnded));
  };
}

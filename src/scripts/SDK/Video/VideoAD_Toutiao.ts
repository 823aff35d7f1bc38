import { clock, type Timer, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { PromiseUtils } from '@game/Common/PromiseUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';
import { BannerShelf } from '../Banner/BannerShelf';
import { WechatBannerAd } from '../Banner/WechatBannerAd';
import { showInterstitial } from './interstitial';
import { VideoAD_Base } from './VideoAD_Base';

/** Seconds between two checks whether a video is ready. */
const PRELOAD_PAUSE = 5;
/** Seconds after which a host is taken to have forgotten that it loads one. */
const PRELOAD_PATIENCE = 60;

/** Loads videos ahead of time. When there is none, the player is paid for sharing the game instead. */
export class VideoAD_Toutiao extends VideoAD_Base {
  override readonly interRests = { first: 60, next: 30 };
  override readonly reportsFailures = false;
  readonly m_lastFailMaxTryTimes = 3;
  /** Milliseconds without such loading after too many failures. */
  readonly m_failTryInterval = 600_000;
  private m_lastFailTryTimes = 0;
  private m_lastFailTime = 0;
  private preloading: Timer | undefined;

  override Init(): void {
    super.Init();
    this.banners = new BannerShelf((hasTips) => new WechatBannerAd(this.api!, AppUtils.BannerUnit, hasTips, true));
    this.preloading = timers.every(PRELOAD_PAUSE, () => this.LoadAD());
  }

  override Retire(): void {
    super.Retire();
    this.preloading?.cancel();
  }

  override LoadAD(): void {
    const video = this.m_rewardedVideoAd;
    if (!video || this.IsReady || this.IsLoading || this.IsPreloadRewardedAdFailed()) return;
    if (TimeUtils.DistanceTo(this.m_lastFailTime) > this.m_failTryInterval) this.m_lastFailTryTimes = 0;
    this.IsPreloading = this.IsLoading = true;
    PromiseUtils.Within(PRELOAD_PATIENCE, Promise.resolve(video.load())).then(
      () => {
        this.IsLoading = false;
        this.onFetched();
      },
      (error) => {
        this.IsLoading = this.IsPreloading = false;
        this.countFailure();
        console.warn('激励视频 广告预加载失败', error);
      },
    );
  }

  override IsPreloadRewardedAdFailed(): boolean {
    const isRecent = TimeUtils.DistanceTo(this.m_lastFailTime) <= this.m_failTryInterval;
    return this.m_lastFailTryTimes >= this.m_lastFailMaxTryTimes && isRecent;
  }

  /** Lets the player share the game instead of watching a video, a few times a day. */
  ShareOnAdFailed(error: unknown, isPreloading = false): void {
    const counts = GameDataManager.Instance.GetDataByType(SaveDataType.AD);
    // The host may tell of the missing video again, behind the sheet that has come in its place.
    const tell = this.OnAdEvent_OnError;
    this.OnAdEvent_OnError = null;
    this.help.share((isShared) => {
      if (isShared) {
        counts.SetADComplete(ADSaveType.Share);
        this.close(true);
        return;
      }
      UIManager.Instance.ShowTips(t('common.shareFail'));
      tell?.(error, !isPreloading, true);
    }, `VideoADFailed_${AdType[this.m_AdType]}`);
  }

  override ShowInterAd(): void {
    this.m_interAd?.destroy?.();
    this.m_interAd = showInterstitial(this, this.api, AppUtils.InterstitialUnit, true);
  }

  protected override onFetched(): void {
    this.m_lastFailTryTimes = 0;
    this.m_lastFailTime = clock.now() - this.m_failTryInterval;
  }

  protected override onShowFailed(error: unknown): void {
    this.countFailure();
    const shares = GameDataManager.Instance.GetDataByType(SaveDataType.AD).GetADDailyCntByType(ADSaveType.Share);
    if (shares >= ConfigManager.Instance.GetSettingConfigValueByID('ShareRewardLimit')) this.fail(error);
    else if (this.OnAdEvent_OnError) this.ShareOnAdFailed(error);
  }

  private countFailure(): void {
    const isLongAgo = TimeUtils.DistanceTo(this.m_lastFailTime) > this.m_failTryInterval;
    if (this.m_lastFailTryTimes === 0 && isLongAgo) this.m_lastFailTime = clock.now();
    this.m_lastFailTryTimes++;
  }
}

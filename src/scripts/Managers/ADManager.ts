import { ConfigType } from '@content/ConfigType';
import { clock, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { JSNativeCommon } from '@game/SDK/JSNativeCommon';
import { AdType } from './AdType';
import { AppPlatformManager } from './AppPlatformManager';
import { BaseManager } from './BaseManager';
import { ConfigManager } from './ConfigManager';
import { DataStatisticsManager } from './DataStatisticsManager';
import { UIManager } from './UIManager';

/** Learns whether the video was watched to the end. */
type OnClose = (isRewarded: boolean) => void;
type OnError = (error?: unknown) => void;

/** Milliseconds before the same place offers a video again. */
const REST_BETWEEN_VIDEOS = 60_000;
/** Seconds after which nobody waits any more for a video that its host has forgotten. */
const LONGEST_VIDEO = 180;
const OPEN = 1;

/** These draws have rests of their own. */
const RESTLESS: readonly AdType[] = [AdType.Shop_GoldChestDraw, AdType.Shop_ExtremeChestDraw];

/** Shows reward videos, whatever the game runs in, and counts them. */
export class ADManager extends BaseManager {
  // Who waits for the app's video that is shown just now
  AppVideoAdEvent_OnCloseCb: OnClose | null = null;
  AppVideoAdEvent_OnErrorCb: OnError | null = null;

  /** A video is being watched: whoever offers another one waits. */
  IsWatchAd = false;
  /** When each place has paid for a video last. */
  WatchADLastTimeList: Partial<Record<AdType, number>> = {};

  static get Instance(): ADManager {
    return BaseManager.single(ADManager);
  }

  /** The player has seen as many videos as a day holds. */
  get IsVideoOverLimit(): boolean {
    const { Instance: game } = GameDataManager;
    const seen = game.GetDataByType(SaveDataType.AD).GetADDailyCntByType(ADSaveType.Video);
    return seen >= ConfigManager.Instance.GetSettingConfigValueByID('ADFreeRewardLimit');
  }

  /**
   * Shows a video for a place that pays for it. One that begins ends in exactly one of the two calls; one that the place
   * has to wait for calls neither.
   */
  ShowVideo(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    if (ConfigManager.Instance.GetConfigByType(ConfigType.Switch, 'WatchAD')?.Value !== OPEN) {
      onError();
      return;
    }
    const isFree = GameDataManager.Instance.ShopData.IsActiveMonthCard(MonthCard.WithoutVideos);
    // The clock may have been set back meanwhile.
    const rested = Math.abs(clock.now() - (this.WatchADLastTimeList[place] ?? 0));
    if (!isFree && !RESTLESS.includes(place) && rested < REST_BETWEEN_VIDEOS) {
      UIManager.Instance.ShowTips(t('ad.adReadying'));
      return;
    }
    this.WatchADLastTimeList[place] = 0;
    if (this.IsVideoOverLimit) {
      onError();
      UIManager.Instance.ShowTips(t('ad.overLimit'));
      return;
    }
    DataStatisticsManager.Instance.ADClick(AdType[place], statistics);
    this.play(
      place,
      isFree,
      (isWatched) => {
        this.OnVideoAdEvent_OnClose(isWatched);
        onClose(isWatched);
        if (!isWatched || !AppUtils.isAppOrTestBuild()) return;
        if (!isFree) this.WatchADLastTimeList[place] = clock.now();
        EventDispacher.Instance.Dispach(GEvent.WhatchAdSuc);
      },
      (error) => {
        UIManager.Instance.ShowTips(t('ad.watchADFail'));
        onError(error);
      },
    );
  }

  /** Whatever becomes of the video, it ends in exactly one of the two calls. */
  private play(place: AdType, isFree: boolean, onClose: OnClose, onError: OnError): void {
    this.IsWatchAd = true;
    let isOver = false;
    const end = (tell: () => void) => {
      if (isOver) return;
      isOver = true;
      silence.cancel();
      this.IsWatchAd = false;
      tell();
    };
    const silence = timers.after(LONGEST_VIDEO, () => end(() => onError('nobody tells of the video')));
    const close: OnClose = (isRewarded) => end(() => onClose(isRewarded));
    const fail: OnError = (error) => end(() => onError(error));
    if (!AppUtils.isAppBuild()) AppPlatformManager.Instance.showVideoAd(close, fail);
    else if (isFree) close(true);
    else JSNativeCommon.ShowRewardVideoAd(place, close, fail);
  }

  private OnVideoAdEvent_OnClose(isWatched: boolean): void {
    if (!isWatched) {
      UIManager.Instance.ShowTips(t('ad.adClose'));
      return;
    }
    GameDataManager.Instance.GetDataByType(SaveDataType.AD).SetADComplete(ADSaveType.Video);
    EventDispacher.Instance.Dispach(GEvent.WatchAD);
  }

  /** Hands over who waits for the video; its next answer finds nobody. */
  takeVideoCallbacks(): { onClose: OnClose | null; onError: OnError | null } {
    const waiting = { onClose: this.AppVideoAdEvent_OnCloseCb, onError: this.AppVideoAdEvent_OnErrorCb };
    this.AppVideoAdEvent_OnCloseCb = null;
    this.AppVideoAdEvent_OnErrorCb = null;
    return waiting;
  }
}

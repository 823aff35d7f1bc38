import { clock, director, reportError, system, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { TimeUtils } from '@game/Common/TimeUtils';
import { WindowID } from '@game/Common/UIEnums';
import { sparesVideos } from '@game/Common/videoSign';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { JSNativeCommon } from '@game/SDK/JSNativeCommon';
import type { OnClose, OnError, VideoAD_Base } from '@game/SDK/Video/VideoAD_Base';
import { VideoAD_DesktopBrowser } from '@game/SDK/Video/VideoAD_DesktopBrowser';
import { TAAd_type, TAAPI, view_state } from '@game/VendorSDK/TAAPI';
import { BaseManager } from '../Common/BaseManager';
import { ADBanners } from './ADBanners';
import { AdType } from './AdType';
import { AppPlatformManager } from './AppPlatformManager';
import { DataStatisticsManager, VideoStage } from './DataStatisticsManager';
import { SwitchID, SwitchManager } from './SwitchManager';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

/** Milliseconds before the same place offers a video again. */
const REST_BETWEEN_VIDEOS = 60_000;
/** Seconds until a video without an answer counts as forgotten by its host. */
const LONGEST_VIDEO = 180;
/** Milliseconds within which a host may tell twice of the same end. No video is as short as that. */
const ECHO = 3000;
/** Milliseconds within which a video may still turn out to have been watched after its host has told something else. */
const LONGEST_DOUBT = 5 * 60_000;
/** Milliseconds within which a video has to begin, unless its host has forgotten it. */
const LONGEST_FETCH = 10_000;
const NO_HOST = '广告组件未初始化';

/** Places that may offer the next video at once: chests have waiting times of their own. */
const RESTLESS: readonly AdType[] = [AdType.Shop_GoldChestDraw, AdType.Shop_ExtremeChestDraw];

/** Windows that offer a video. */
const OFFERS: readonly WindowID[] = [
  WindowID.UIAddItemDialog,
  WindowID.UIGetRewardDialog,
  WindowID.UIHangUpDialog,
  WindowID.UIHubiaoHangupDialog,
  WindowID.UILimitGift,
  WindowID.UIOnlineRewardDialog,
  WindowID.UIShopPanel,
  WindowID.UISignWindow,
];

/** A video that may turn out to have been watched. */
interface Unpaid {
  isForgotten(): boolean;
  pay(): void;
}

const report = (state: view_state) => TAAPI.Instance.RepoetADEvent(TAAd_type.激励视频, state);

/** Places for which only the end of a video is reported. */
const UNASKED: readonly AdType[] = [AdType.SmashSilverEgg, AdType.BuyArenaChallengeTimes];

/** Shows reward videos on every host, and counts them. */
export class ADManager extends ADBanners {
  // The callbacks of the app's video that is being shown
  AppVideoAdEvent_OnCloseCb: OnClose | null = null;
  AppVideoAdEvent_OnErrorCb: OnError | null = null;

  /** A video is being watched, so no other can begin. */
  IsWatchAd = false;
  /** The videos that nobody has told of as watched, the latest last. */
  private readonly unpaid: Unpaid[] = [];
  /** When a video was last paid. */
  private paidAt = 0;
  /** Whether the card that replaces videos was already offered in this run. */
  IsFirstWatchAd = false;
  /** When each place last paid for a video. */
  WatchADLastTimeList: Partial<Record<AdType, number>> = {};

  static get Instance(): ADManager {
    return BaseManager.single(ADManager);
  }

  protected override OnStart(): void {
    const note = (_event: unknown, window: WindowID) => {
      if (OFFERS.includes(window)) report(view_state.打开页面);
    };
    EventDispacher.Instance.Reside(GEvent.ShowUI, note, this);
    WaitingRoom.Instance.isElsewhere.push(() => this.IsWatchAd);
    GameDataManager.Instance.IsDayHeld = () => this.IsWatchAd;
  }

  /** Finds out how the host shows videos. */
  override Init(): void {
    sparesVideos(() => this.hasCard);
    this.m_VideoAD?.Retire();
    this.m_VideoAD = this.adapter();
    if (!this.m_VideoAD) return;
    this.m_VideoAD.help = {
      share: (onResult, reason) => AppPlatformManager.Instance.shareAppMessage(onResult, reason),
      showNative: () => {
        this.Clear();
        this.ShowNativeBanner();
      },
      closeNative: () => this.CloseNativeBanner(),
    };
    this.m_VideoAD.Init();
  }

  override Clear(): void {
    this.ClearInterAdEvent();
    this.IsWatchAd = false;
  }

  /** Whether the player has seen the most videos of a day. */
  get IsVideoOverLimit(): boolean {
    return this.m_VideoAD?.IsOverLimit ?? false;
  }

  /** Whether the player has the card that replaces videos. It is sold, and valid, in the app. */
  private get hasCard(): boolean {
    if (!AppUtils.isAppOrTestBuild()) return false;
    return GameDataManager.Instance.ShopData?.IsActiveMonthCard(MonthCard.WithoutVideos) ?? false;
  }

  /** Shows a video for a place that pays for it. Exactly one of the two callbacks is called, whatever happens. */
  ShowVideo(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    if (!UNASKED.includes(place)) report(view_state.触发广告);
    const close: OnClose = (isWatched) => {
      onClose(isWatched);
      report(isWatched ? view_state.观看完成 : view_state.中途关闭);
    };
    const fail: OnError = (...why) => {
      onError(...why);
      report(view_state.中途关闭);
    };
    this.request(place, statistics, close, fail);
  }

  private request(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    if (!SwitchManager.Instance.IsOpenModuleByKey(SwitchID.WatchAD)) {
      onError();
      return;
    }
    const rested = TimeUtils.DistanceTo(this.WatchADLastTimeList[place] ?? 0);
    if (!this.hasCard && !RESTLESS.includes(place) && rested < REST_BETWEEN_VIDEOS) {
      UIManager.Instance.ShowTips(t('ad.adReadying'));
      onError();
      return;
    }
    this.WatchADLastTimeList[place] = 0;
    if (!this.hasCard && this.IsVideoOverLimit) {
      onError();
      UIManager.Instance.ShowTips(t('ad.overLimit'));
      return;
    }
    DataStatisticsManager.Instance.ADClick(AdType[place], statistics);
    if (!this.m_VideoAD) {
      console.error(NO_HOST);
      UIManager.Instance.ShowTips(t('ad.noVideoAD'));
      onError(NO_HOST);
      return;
    }
    if (AppUtils.isAppOrTestBuild()) this.showInApp(place, statistics, onClose, onError);
    else this.showOnHost(place, statistics, onClose, onError);
  }

  private showInApp(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    const report = (stage: VideoStage) =>
      DataStatisticsManager.Instance.NativeADDataStatistics(AdType[place], stage, statistics);
    const { hasCard } = this;
    const close: OnClose = (isWatched) => {
      this.OnVideoAdEvent_OnClose(isWatched, place, !hasCard);
      onClose(isWatched);
      report(VideoStage.Shown);
      if (!isWatched) return;
      if (!hasCard) this.WatchADLastTimeList[place] = clock.now();
      if (UIManager.Instance.FindWindow(WindowID.UIBottomBar)) this.offerCard();
      EventDispacher.Instance.Dispach(GEvent.WhatchAdSuc);
      report(VideoStage.Rewarded);
    };
    const fail: OnError = (detail) => {
      this.OnVideoAdEvent_OnError();
      onError(detail);
      this.offerCard();
      report(VideoStage.Failed);
    };
    if (hasCard) {
      close(true);
      return;
    }
    report(VideoStage.Click);
    const answers = this.onlyAnswer(close, fail);
    if (AppUtils.isAppBuild()) this.ShowRewardVideoAd(...answers);
    else this.m_VideoAD?.Show(place, statistics, ...answers);
  }

  /** Shows a video of the app around the game, which answers by `AppSDKManager`. */
  ShowRewardVideoAd(onClose: OnClose, onError: OnError): void {
    this.AppVideoAdEvent_OnCloseCb = onClose;
    this.AppVideoAdEvent_OnErrorCb = onError;
    JSNativeCommon.ShowVideoAd();
  }

  private showOnHost(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    const close: OnClose = (isWatched) => {
      this.OnVideoAdEvent_OnClose(isWatched, place);
      onClose(isWatched);
    };
    const fail: OnError = (detail, isCounted, isSilent) => {
      this.OnVideoAdEvent_OnError(detail, isCounted, isSilent);
      onError(detail, isCounted, isSilent);
    };
    const answers = this.onlyAnswer(close, fail);
    try {
      this.m_VideoAD?.Show(place, statistics, ...answers);
    } catch (error) {
      reportError(error, 'a video of the host');
      answers[1](error);
    }
  }

  /**
   * Lets only the first answer count, unless the video turns out to have been watched after all: then it is still paid,
   * also when the player has watched others in the meantime. Hosts don't say which video has ended: the first end pays for
   * the latest, and the next one for the latest that is still unpaid. As long as a host has told nothing of a video, its end
   * is awaited, however late it comes. Some minutes after any other answer no end can be meant for it: the host only repeats
   * itself.
   * A host may forget to answer: a touch on the game, which a video would cover, then ends the waiting.
   */
  private onlyAnswer(onClose: OnClose, onError: OnError): [OnClose, OnError] {
    this.IsWatchAd = true;
    const { stage } = director;
    const begin = clock.now();
    let state: 'awaited' | 'unpaid' | 'paid' = 'awaited';
    /** When the host told that the video was closed early, or failed. */
    let refusedAt: number | undefined;
    const end = (next: 'unpaid' | 'paid') => {
      if (state === 'awaited') {
        this.IsWatchAd = false;
        silence.cancel();
        stage.off('touchstart', doubt);
      }
      state = next;
    };
    const giveUp = () => {
      end('unpaid');
      this.m_VideoAD?.RestartMusic();
      onError('nobody tells of the video');
    };
    const doubt = () => {
      const isInGame = UIManager.Instance.FindWindow(WindowID.UIVideoAD) !== null;
      if (!isInGame && TimeUtils.DistanceTo(begin) > LONGEST_FETCH) giveUp();
    };
    const silence = timers.after(LONGEST_VIDEO, giveUp);
    stage.on('touchstart', doubt);
    const isForgotten = () => refusedAt !== undefined && TimeUtils.DistanceTo(refusedAt) > LONGEST_DOUBT;
    const close: OnClose = (isWatched) => {
      if (state === 'paid' && isWatched && TimeUtils.DistanceTo(this.paidAt) > ECHO) {
        this.unpaid.findLast((video) => !video.isForgotten())?.pay();
      }
      if (!isWatched) refusedAt ??= clock.now();
      if (state === 'paid' || (state === 'unpaid' && (!isWatched || isForgotten()))) return;
      end(isWatched ? 'paid' : 'unpaid');
      if (isWatched) {
        this.unpaid.splice(this.unpaid.indexOf(video), 1);
        this.paidAt = clock.now();
      }
      onClose(isWatched);
    };
    const video = { isForgotten, pay: () => close(true) };
    this.unpaid.push(video);
    return [
      close,
      (...why) => {
        refusedAt ??= clock.now();
        if (state !== 'awaited') return;
        end('unpaid');
        onError(...why);
      },
    ];
  }

  /** The videos of a day are counted, but not what a card gives without one. */
  OnVideoAdEvent_OnClose(isWatched: boolean, place: AdType, isVideo = true): void {
    const statistics = DataStatisticsManager.Instance;
    if (!isWatched) {
      statistics.AdError(AdType[place]);
      UIManager.Instance.ShowTips(t('ad.adClose'));
      return;
    }
    statistics.AdSuccess(AdType[place]);
    if (isVideo) GameDataManager.Instance.GetDataByType(SaveDataType.AD).SetADComplete(ADSaveType.Video);
    EventDispacher.Instance.Dispach(GEvent.WatchAD);
  }

  OnVideoAdEvent_OnError(_detail?: unknown, isCounted = true, isSilent = false): void {
    const { tellsOfFailures = true, reportsFailures = true } = this.m_VideoAD ?? {};
    if (!isSilent && tellsOfFailures) UIManager.Instance.ShowTips(t('ad.watchADFail'));
    if (isCounted && reportsFailures) DataStatisticsManager.Instance.AdError();
  }

  /** Offers the card that replaces videos, once in a run. */
  private offerCard(): void {
    if (this.IsFirstWatchAd) return;
    this.IsFirstWatchAd = true;
    const { UIMonthCardComfirmDialog } = WindowID;
    WaitingRoom.Instance.Wait(
      UIMonthCardComfirmDialog,
      Visit.Offer,
      () => !this.hasCard && UIManager.Instance.ShowWindow(UIMonthCardComfirmDialog),
    );
  }

  /** The app tells how its video has ended. It may tell of something else before it says that it was watched. */
  endAppVideo(end: 'watched' | 'closed' | 'failed', detail?: unknown): void {
    const { AppVideoAdEvent_OnCloseCb: onClose, AppVideoAdEvent_OnErrorCb: onError } = this;
    this.AppVideoAdEvent_OnErrorCb = null;
    if (end === 'watched') {
      // That it is closed as well is no news, but a second video may turn out to be watched.
      this.AppVideoAdEvent_OnCloseCb = (isWatched) => {
        if (isWatched) onClose?.(true);
      };
    }
    if (end === 'failed') onError?.(detail);
    else onClose?.(end === 'watched');
  }

  private adapter(): VideoAD_Base | null {
    const { api } = AppPlatformManager.Instance;
    const host = miniGame();
    if (host) return api && host.ads ? host.ads(api) : null;
    return system.isNative || system.platform === 'browser' ? new VideoAD_DesktopBrowser() : null;
  }
}

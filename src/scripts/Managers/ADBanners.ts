import { system, whim } from '@engine';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import type { OnBannerResize } from '@game/SDK/Banner/BannerShelf';
import type { VideoAD_Base } from '@game/SDK/Video/VideoAD_Base';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { AdType } from './AdType';
import { AppPlatformManager, MiniGamePlatID } from './AppPlatformManager';
import { SwitchID, SwitchManager } from './SwitchManager';

/** Seconds of play before the first advertisement, and between two, by host. */
const OppoFirstBannerAdInterval = 60;
const WeichatFirstInterAdInterval = 60;
const WeichatNextInterAdInterval = 30;
const VivoNextInterAdInterval = 15;

const isOpen = (id: SwitchID) => SwitchManager.Instance.IsOpenModuleByKey(id);
const isQuickGame = () => system.platform === 'oppo-game' || system.platform === 'vivo-game';
const isAppOf = (...hosts: MiniGamePlatID[]) => hosts.includes(AppPlatformManager.Instance.AppPlatform);
const playedSeconds = () => GameDataManager.Instance.UserData.GetRunningPlayTime();

/** Advertisements that bring the player nothing: banners below dialogs, and what hosts show between two screens. */
export abstract class ADBanners extends BaseManager {
  /** The advertisements of the host. */
  protected m_VideoAD: VideoAD_Base | null = null;

  ShowBanner(_unused: unknown = null, onResize?: OnBannerResize): void {
    if (!isOpen(SwitchID.Banner) || !this.hasBanners) return;
    if (system.platform === 'oppo-game' && playedSeconds() < OppoFirstBannerAdInterval) {
      console.log('CheckOppoBannerLimit 进入游戏60秒内不显示Banner');
      return;
    }
    if (!this.m_VideoAD?.IsBannerOverLimit) {
      this.m_VideoAD?.ShowBanner(isOpen(SwitchID.BannerTips), null, onResize);
    }
  }

  CloseBanner(): void {
    if (this.hasBanners) this.m_VideoAD?.CloseBanner();
  }

  ShowNativeBanner(): void {
    if (!isQuickGame() || !isOpen(SwitchID.NativeAD) || !this.m_VideoAD || this.m_VideoAD.IsBannerOverLimit) return;
    this.AddNativeAdEvent();
    console.log('调用ShowNative方法!');
    this.m_VideoAD.ShowNative();
  }

  CloseNativeBanner(): void {
    if (!isQuickGame()) return;
    if (system.platform === 'oppo-game') this.m_VideoAD?.CloseNative();
    this.ClearNativeAdEvent();
  }

  ShowInter(place: AdType, adPoint = 0, isForced = false): void {
    console.log(`ShowInter:${AdType[place]} adPoint:${adPoint}`);
    const { Vivo, QQ, WeiChat, TT } = MiniGamePlatID;
    if (!isOpen(SwitchID.Inter) || system.platform === 'oppo-game' || !isAppOf(Vivo, QQ, WeiChat, TT)) return;
    if (!this.m_VideoAD || (!isForced && this.CheckInterLimit())) return;
    this.AddInterAdEvent();
    console.log('开始展示插屏');
    this.m_VideoAD.ShowInterAd();
  }

  CloseInter(): void {
    if (!isOpen(SwitchID.Inter) || !isAppOf(MiniGamePlatID.QQ)) return;
    this.m_VideoAD?.CloseInterAd();
    this.ClearInterAdEvent();
  }

  /** Whether it is too early for another advertisement between two screens. */
  CheckInterLimit(): boolean {
    const { Vivo, WeiChat, TT } = MiniGamePlatID;
    if (!isAppOf(Vivo, WeiChat, TT)) return false;
    if (playedSeconds() < WeichatFirstInterAdInterval) {
      console.log('CheckWechatInterLimit 进入游戏60秒内不显示插屏');
      return true;
    }
    const interval = 1000 * (isAppOf(Vivo) ? VivoNextInterAdInterval : WeichatNextInterAdInterval);
    const last = GameDataManager.Instance.GetDataByType(SaveDataType.AD).GetLastADTime(ADSaveType.Inter);
    const passed = TimeUtils.DistanceTo(last);
    if (passed <= interval) {
      console.log(`插屏广告展示冷却中 tt:${passed}  interval:${interval}`);
      return true;
    }
    if (whim.next() <= (ConfigManager.Instance.GetSettingConfigValueByID('InterADObs') || 0)) return false;
    console.log('有一定概率才显示插屏');
    return true;
  }

  AddInterAdEvent(): void {
    const ads = this.m_VideoAD;
    if (ads) ads.OnInterAdEvent_OnLoad ??= () => this.OnInterAdEvent_OnLoad();
  }

  ClearInterAdEvent(): void {
    const ads = this.m_VideoAD;
    if (ads) ads.OnInterAdEvent_OnLoad = ads.OnInterAdEvent_OnError = ads.OnInterAdEvent_OnClose = null;
  }

  OnInterAdEvent_OnLoad(): void {
    console.log('记录观看插屏时间');
    GameDataManager.Instance.GetDataByType(SaveDataType.AD).SetADComplete(ADSaveType.Inter);
  }

  /** The game doesn't draw such advertisements itself, so it needs no listeners for them. */
  AddNativeAdEvent(): void {}

  ClearNativeAdEvent(): void {
    const ads = this.m_VideoAD;
    if (ads) ads.OnNativeAdEvent_OnLoad = ads.OnNativeAdEvent_OnError = null;
  }

  ReportAdClick(ad: { adId: unknown }): void {
    this.m_VideoAD?.ReportAdClick(ad);
  }

  private get hasBanners(): boolean {
    return isQuickGame() || isAppOf(MiniGamePlatID.QQ, MiniGamePlatID.WeiChat, MiniGamePlatID.TT);
  }
}

/*
 * Decides whether a banner, a native advertisement or one between two screens may appear, and
 * hands the request to the host's `m_VideoAD`. Each show method first checks its switch and does
 * nothing while `m_VideoAD` is null. Advertisements between screens also pass `CheckInterLimit`,
 * unless forced. When one has loaded, its listener stores the time, and the next check measures
 * from there.
 */
import { guard, whim } from '@engine';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import type { OnBannerResize } from '@game/SDK/Banner/BannerShelf';
import type { VideoAD_Base } from '@game/SDK/Video/VideoAD_Base';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { AdType } from './AdType';
import { SwitchID, SwitchManager } from './SwitchManager';

const isOpen = (id: SwitchID) => SwitchManager.Instance.IsOpenModuleByKey(id);

/** Advertisements that bring the player nothing: banners below dialogs, and what hosts show between two screens. */
export abstract class ADBanners extends BaseManager {
  /** The advertisements of the host. */
  protected m_VideoAD: VideoAD_Base | null = null;

  ShowBanner(_unused: unknown = null, onResize?: OnBannerResize): void {
    if (!isOpen(SwitchID.Banner) || !this.m_VideoAD || this.m_VideoAD.IsBannerOverLimit) return;
    // The dialog above it has to open with any host.
    guard('a banner', () => this.m_VideoAD?.ShowBanner(isOpen(SwitchID.BannerTips), null, onResize));
  }

  CloseBanner(): void {
    guard('the end of a banner', () => this.m_VideoAD?.CloseBanner());
  }

  ShowNativeBanner(): void {
    if (!isOpen(SwitchID.NativeAD) || !this.m_VideoAD || this.m_VideoAD.IsBannerOverLimit) return;
    this.AddNativeAdEvent();
    console.log('调用ShowNative方法!');
    this.m_VideoAD.ShowNative();
  }

  CloseNativeBanner(): void {
    this.m_VideoAD?.CloseNative();
    this.ClearNativeAdEvent();
  }

  ShowInter(place: AdType, adPoint = 0, isForced = false): void {
    console.log(`ShowInter:${AdType[place]} adPoint:${adPoint}`);
    // `isForced` skips only the resting times and the chance; the switch and the host still have
    // their say.
    if (!isOpen(SwitchID.Inter) || !this.m_VideoAD || (!isForced && this.CheckInterLimit())) return;
    // The listener has to be there before the advertisement is requested, or its loading would go
    // unrecorded and the next interval would be measured from an older time.
    this.AddInterAdEvent();
    console.log('开始展示插屏');
    this.m_VideoAD.ShowInterAd();
  }

  CloseInter(): void {
    if (!isOpen(SwitchID.Inter)) return;
    this.m_VideoAD?.CloseInterAd();
    this.ClearInterAdEvent();
  }

  /** Whether it is too early for another advertisement between two screens. */
  CheckInterLimit(): boolean {
    // A host that sets no resting times has no limit at all, not even the chance at the end.
    const rests = this.m_VideoAD?.interRests;
    if (!rests) return false;
    if (GameDataManager.Instance.UserData.GetRunningPlayTime() < rests.first) {
      console.log('CheckWechatInterLimit 进入游戏60秒内不显示插屏');
      return true;
    }
    // The host gives seconds, the distance is compared in milliseconds: a rest of 30 becomes
    // 30000, and at exactly 30000 it is still too early.
    const interval = 1000 * rests.next;
    const last = GameDataManager.Instance.GetDataByType(SaveDataType.AD).GetLastADTime(ADSaveType.Inter);
    const passed = TimeUtils.DistanceTo(last);
    if (passed <= interval) {
      console.log(`插屏广告展示冷却中 tt:${passed}  interval:${interval}`);
      return true;
    }
    // The higher the setting, the more often an advertisement passes: with 0.3 a draw of 0.25
    // shows it and one of 0.5 doesn't. A missing setting counts as 0.
    if (whim.next() <= (ConfigManager.Instance.GetSettingConfigValueByID('InterADObs') || 0)) return false;
    console.log('有一定概率才显示插屏');
    return true;
  }

  AddInterAdEvent(): void {
    const ads = this.m_VideoAD;
    // `??=` keeps a listener that is already set, so repeated calls don't replace it.
    if (ads) ads.OnInterAdEvent_OnLoad ??= () => this.OnInterAdEvent_OnLoad();
  }

  ClearInterAdEvent(): void {
    const ads = this.m_VideoAD;
    if (ads) ads.OnInterAdEvent_OnLoad = ads.OnInterAdEvent_OnError = ads.OnInterAdEvent_OnClose = null;
  }

  OnInterAdEvent_OnLoad(): void {
    console.log('记录观看插屏时间');
    // The interval runs from the loading of the advertisement, not from its closing.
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
}

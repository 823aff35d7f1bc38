import { clock, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { miniGame } from '@game/Common/miniGame';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { LaunchOptions } from '@game/SDK/MiniGameHost';
import { AnalyticsClient } from './AnalyticsClient';

export enum TAAd_type {
  激励视频 = 1,
  banner = 2,
  插屏 = 3,
}

/** How far a player went with an offered video. */
export enum view_state {
  打开页面 = 1,
  触发广告 = 2,
  中途关闭 = 3,
  观看完成 = 4,
}

/** The campaign that brought the player; the game has none, so it is always the same. */
const ORIGIN = { share_id: '1000', position_id: '1000' };

/** Tells the publisher's analytics of players on mini-game hosts, their videos and their shares. */
export class TAAPI extends BaseManager {
  private static client: AnalyticsClient | undefined;

  UserID = '';
  Channel = '';
  AccountID = '';
  DeviceID = '';

  static get Instance(): TAAPI {
    return BaseManager.single(TAAPI);
  }

  static get TA(): AnalyticsClient {
    TAAPI.client ??= new AnalyticsClient(AppUtils.AnalyticsProject, AppUtils.AnalyticsServer, {
      appShow: true,
      appHide: true,
    });
    return TAAPI.client;
  }

  /** Called when the host has logged the player in. */
  override Init(channel: string | null = null, launch: LaunchOptions | null = null): void {
    const { TA } = TAAPI;
    if (!TA.isOn) return;
    const { Instance: game } = GameDataManager;
    const { UserData, ShopData, ChapterData, IsNewUser } = game;
    if (channel) this.Channel = `${channel}_${system.os === 'ios' ? 'ios' : 'android'}`;
    this.UserID = `${this.Channel}_1_${UserData.GuestAccount}`;
    TA.login(this.UserID);
    this.AccountID = TA.getAccountId();
    this.DeviceID = TA.getDeviceId();

    const extend_id = String(launch?.query?.path ?? '0');
    const who = { ...this.who, server_id: '1' };
    const origin = { extend_id, openid: UserData.UserOpenId, ...ORIGIN };
    const now = clock.date();
    if (IsNewUser) {
      TA.track('register', { ...who, ...origin }, now);
      TA.userSet({ ...who, user_name: 'NoBody', register_time: now, vip_level: 1, level: 1, ...origin });
    }
    const level = ChapterData.GetCurrentChapter().LevelIndex;
    TA.track('login', { ...who, vip_level: ShopData.VipLevel, level, ...origin }, now);
    TA.userSet({ lastlogin_time: UserData.getLastlineTime() || now, lastlogin_extend_id: extend_id });
  }

  RepoetADEvent(adType: TAAd_type, viewState: view_state): void {
    const facts = { ad_type: TAAd_type[adType], position_id: '1000', view_state: viewState, stay_time: -1 };
    this.reportWhereAsked('advert', facts);
  }

  RepoetShareEvent(): void {
    this.reportWhereAsked('share', { ...ORIGIN, share_state: 2 });
  }

  private get who() {
    return { user_id: this.UserID, account_id: this.AccountID, device_id: this.DeviceID, channel: this.Channel };
  }

  /** Only hosts with a channel want these reports, also of players who are not logged in. */
  private reportWhereAsked(event: string, facts: Record<string, string | number>): void {
    if (!miniGame()?.channel) return;
    TAAPI.TA.track(event, { ...this.who, server_id: 1, ...facts }, clock.date());
  }
}

import { DESIGN_WIDTH, guard, system, whim } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hostCalls, miniGame, runIn } from '@game/Common/miniGame';
import { ResUtils } from '@game/Common/ResUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { type Area, HostLogin } from '@game/SDK/HostLogin';
import { HostRecording } from '@game/SDK/HostRecording';
import { HostShare, type OnShared } from '@game/SDK/HostShare';
import type { LaunchOrigin, MiniGame } from '@game/SDK/hosts/MiniGame';
import { miniGames } from '@game/SDK/hosts/miniGames';
import type { LaunchOptions, MiniGameHost, UserInfoButton, UserInfoResult } from '@game/SDK/MiniGameHost';
import { MiniGamePlatID } from '@game/SDK/MiniGamePlatID';
import { appLines } from '@game/SDK/reportLines';
import { TAAPI } from '@game/VendorSDK/TAAPI';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { DataStatisticsManager } from './DataStatisticsManager';
import { UIManager } from './UIManager';

/** A message to the host's window of friends and ranks. */
export interface OpenDataMessage {
  message: string;
  [field: string]: unknown;
}

/** Screens of this height, for a width of 750, have room for a banner below a dialog. */
const BIG_SCREEN_HEIGHT = 1620;

/** The gifts that friends send from the host's rankings, by the key under which the host reports them. */
const FRIEND_GIFTS = { '1': 'LevelRankReward1', '3': 'ScorelRankReward1' } as const;

/** Talks with the mini-game host, if there is one. What the host can do stands in `miniGame()`. */
export class AppPlatformManager extends BaseManager {
  /** The host's interface object; null in the app and in a plain browser. */
  get api(): MiniGameHost | null {
    return hostCalls();
  }
  /** The host's screen in its own units. */
  screenWidth = 0;
  screenHeight = 0;

  private m_launchOptions: LaunchOptions | null = null;
  private m_showScene: number | string | undefined;
  private readonly origins = new Set<LaunchOrigin>();
  private hasHooks = false;
  readonly sharing = new HostShare();
  private readonly recording = new HostRecording(this.sharing, () => this.api);

  static get Instance(): AppPlatformManager {
    return BaseManager.single(AppPlatformManager);
  }

  /** Recognises the host and registers listeners. Called at each start of the game; the host stays the same. */
  setAppPlatformApi(): void {
    const found = findHost();
    runIn(...found);
    const [host, api] = found;
    DataStatisticsManager.Instance.lines = host ? host.reports(api) : appLines();
    if (!host) {
      console.log('no mini-game host');
      return;
    }
    console.log('mini-game host:', MiniGamePlatID[this.AppPlatform]);
    this.measureScreen();
    // The game begins with any host, whatever its calls do.
    guard('the greeting of the host', () => api.launchSuccess?.());
    // With two listeners a friend's gift would be paid twice.
    if (this.hasHooks) return;
    this.hasHooks = true;
    guard("the host's share menu", () => api.showShareMenu?.());
    guard("the host's events", () => this.RegisterApiEvents());
    guard('the way from the host', () => this.readLaunchOptions());
  }

  get AppPlatform(): MiniGamePlatID {
    return miniGame()?.id ?? MiniGamePlatID.None;
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.TellFriends, (_name, message) => this.PostMessage(message), this);
  }

  /** Hands a message to the host's window of friends and ranks. */
  PostMessage(message: OpenDataMessage): void {
    const { api } = this;
    if (api) guard("the host's ranks", () => miniGame()?.friends?.program(api)?.postMessage?.(message));
  }

  /** The canvas on which the host draws its window of friends and ranks. */
  get friendsCanvas(): HTMLCanvasElement | undefined {
    return guard("the host's ranks", () => this.api?.getOpenDataContext?.()?.canvas);
  }

  // Who plays

  /** Logs the player in at the host, and at the game's server where there is one. */
  loginGame(onSuccess?: () => void, onFail?: (reason?: unknown) => void): void {
    this.login.login().then(onSuccess, onFail);
  }

  /** The player's name and picture, or true on hosts that needn't be asked for them. */
  getPlatformUserInfo(onSuccess: (user: UserInfoResult | true) => void, onFail: (reason?: unknown) => void): void {
    this.login.userInfo(onSuccess, onFail);
  }

  /** Asks the player to show name and picture. */
  RequestAuthSetting(onSuccess: (user: UserInfoResult | true) => void, onFail: (reason?: unknown) => void): void {
    this.login.authorize(onSuccess, onFail);
  }

  /** Whether the player has allowed it already. */
  GetRequestAuthSetting(onGranted: (user: UserInfoResult) => void, onNotGranted: (reason?: unknown) => void): void {
    this.login.isGranted(onGranted, onNotGranted);
  }

  /** The host's own button for that permission, over a button of the game. */
  CreateUserInfoButton(
    area: Area,
    onSuccess: (user: UserInfoResult | true) => void,
    onFail: (reason?: unknown) => void,
    onCreated?: (button: UserInfoButton) => void,
  ): void {
    void this.login.button(area, onSuccess, onFail).then((button) => button && onCreated?.(button));
  }

  private get login(): HostLogin {
    return new HostLogin(this.api, miniGame(), this.m_launchOptions);
  }

  // Where the player came from

  get LaunchScene(): number | string | undefined {
    return this.m_launchOptions?.scene;
  }

  get ShowScene(): number | string | undefined {
    return this.m_showScene;
  }

  IsAppFromMyProgramScene = () => this.origins.has('myProgram');
  IsAppFromFloatWindowScene = () => this.origins.has('floatWindow');
  IsAppFromOfficialAccountScene = () => this.origins.has('officialAccount');
  IsAppFromDesktopScene = () => this.origins.has('desktop');

  /** Notes a rewarded way by which the player came; its reward can be claimed during the whole run. */
  UpdateAppFromScene(): void {
    const origin = miniGame()?.origins?.get(this.m_showScene || this.LaunchScene || '');
    if (origin) this.origins.add(origin);
  }

  // The device

  /** Whether a banner fits below a dialog. */
  get IsBigScreenHeight(): boolean {
    return (DESIGN_WIDTH * this.screenHeight) / this.screenWidth >= BIG_SCREEN_HEIGHT;
  }

  IsIphoneXDevice(): boolean {
    const isPhone = system.isNative && system.os === 'ios';
    const [long, short] = isPhone ? [2436, 1125] : [812, 375];
    const { frameWidth: width, frameHeight: height } = system;
    return (width === short && height === long) || (isPhone && width === long && height === short);
  }

  // Sharing

  /** Shares the game, and tells whether it was done. On hosts that can't share it counts as done. */
  shareAppMessage(onResult: OnShared, key: string): void {
    const statistics = DataStatisticsManager.Instance;
    statistics.ShareClick(key);
    const onShared: OnShared = (isShared) => {
      onResult(isShared);
      if (isShared) statistics.ShareSuccess(key);
      else statistics.ShareFail(key);
    };
    const sharing = miniGame()?.sharing;
    if (this.api && sharing) this.sharing.share(this.api, sharing, onShared);
    else onShared(true);
  }

  /** Films the game for at most so many seconds, where the host can. `onFailed`: there will be no film after all. */
  startGameRecorder(duration: number, onStarted: () => void, onFailed?: () => void): void {
    this.recording.start(duration, onStarted, onFailed);
  }

  /** Ends the film. Calls back with the path of a clip, of the last seconds or of the whole film, or with null. */
  stopGameRecorder(onStopped: (path: string | null) => void, isShort = false): void {
    this.recording.stop(onStopped, isShort);
  }

  shareGameRecorder(path: string, onResult: OnShared): void {
    this.recording.share(path, onResult);
  }

  // Small services of the host

  showToast(text: string): void {
    if (this.api?.showToast) this.api.showToast({ title: text, icon: 'none', duration: 2000 });
    else console.error('there is no host for the toast', text);
  }

  CopyToClipboard(text: string): void {
    const { api } = this;
    if (!api?.setClipboardData) {
      UIManager.Instance.ShowTips(t('common.notSupport'));
      return;
    }
    const success = () => api.getClipboardData?.({ success: (found) => console.log('clipboard:', found) });
    // Hosts differ in how they call it.
    api.setClipboardData({ data: text, text, success });
  }

  /** Reports that the player came by a friend's link. */
  DatastatisticShare(query: Record<string, string>): void {
    const { shareOpenID, imageUrlId } = query;
    DataStatisticsManager.Instance.IxaldSpecial('click_share', { from_uid: shareOpenID, picture_id: imageUrlId });
  }

  // Events of the host

  RegisterApiEvents(): void {
    this.RegisterApiAppEvents();
    this.RegisterApiShareEvents();
  }

  private RegisterApiAppEvents(): void {
    const { api } = this;
    api?.onMemoryWarning?.((warning) => console.warn('the host is short of memory', warning));
    if (!miniGame()?.origins) return;
    api?.onHide?.(() => {
      EventDispacher.Instance.Dispach(GEvent.AppEnterBackground);
      DataStatisticsManager.Instance.IxaldCommon('on_hide');
    });
    api?.onShow?.((options) => {
      this.m_showScene = options?.scene;
      this.UpdateAppFromScene();
      EventDispacher.Instance.Dispach(GEvent.AppEnterForeground);
      DataStatisticsManager.Instance.IxaldCommon('on_show');
      this.sharing.CheckShare();
    });
  }

  private RegisterApiShareEvents(): void {
    const { api } = this;
    const share = () => {
      TAAPI.Instance.RepoetShareEvent();
      const choice = whim.whole(1, 4);
      const title = ConfigManager.Instance.GetSettingConfigValueByID(`ShareText${choice}` as 'ShareText1');
      return { title, imageUrl: ResUtils.GetShareUrls()[choice - 1] };
    };
    if (api?.aldOnShareAppMessage) api.aldOnShareAppMessage(share);
    else api?.onShareAppMessage?.(share);
    api?.onInteractiveStorageModified?.((key) => this.receiveGift(key));
    api?.onShareMessageToFriend?.(({ success }) => this.PostMessage({ message: 'SetInviteResult', result: success }));
  }

  private receiveGift(key: string): void {
    if (!Object.hasOwn(FRIEND_GIFTS, key)) return;
    // It may arrive before the saved game is read.
    if (!GameDataManager.Instance.RoleData) {
      EventDispacher.Instance.RegisterOnce(GEvent.LoadingMgrComplete, () => this.receiveGift(key));
      return;
    }
    const amount = ConfigManager.Instance.GetSettingConfigValueByID(FRIEND_GIFTS[key as keyof typeof FRIEND_GIFTS]);
    GameDataManager.Instance.Yuanbao += amount;
    DataStatisticsManager.Instance.ReceiveInContext('元宝', '赠送玩家元宝', amount);
  }

  private readLaunchOptions(): void {
    if (!miniGame()?.origins) return;
    const options = this.api?.getLaunchOptionsSync?.();
    if (!options) return;
    if (options.query?.shareMessageToFriendScene === '1') this.PostMessage({ message: 'reciveInvite' });
    this.m_launchOptions = options;
    this.UpdateAppFromScene();
    if (options.query && Object.keys(options.query).length) this.DatastatisticShare(options.query);
  }

  private measureScreen(): void {
    try {
      const info = this.api?.getSystemInfoSync?.();
      this.screenWidth = info?.screenWidth ?? 0;
      this.screenHeight = info?.screenHeight ?? 0;
    } catch (error) {
      console.error('the host does not tell of its system', error);
    }
  }
}

function findHost(): [MiniGame, MiniGameHost] | [null, null] {
  for (const host of Object.values(miniGames)) {
    const api = host.find();
    if (api) return [host, api];
  }
  return [null, null];
}

import { system } from '@engine';
import { setting } from './settings';

// The hosts of the services that the game can call; without a setting there is no such service.
const resources = `${setting('RESOURCE_HOST')}/data/tessaly-resources/`;
const sessions = `${setting('SESSION_HOST')}/api/v1/channel`;
const logins = `${setting('LOGIN_HOST')}/Online_CI_wc_Manage/index.php/Tessaly`;
const accounts = `${setting('ACCOUNT_HOST')}/Online_CI_wc_Manage/index.php`;

export enum ChannalID {
  None = 0,
  Normal = 1,
  QQMiniGame = 5,
  WechatGame = 6,
  TTGame = 7,
  AppStore = 100,
}

export enum ChannalName {
  None = 'None',
  Normal = 'Normal',
  QQMiniGame = 'QQMiniGame',
  WechatGame = 'WechatGame',
  TTGame = 'TTGame',
  AppStore = 'AppStore',
}

/** What a login at the game's server asks for. */
export enum LoginFlag {
  Login = 1,
  GetData = 2,
}

export enum PlatID {
  None,
  Android,
  IOS,
  Web,
}

/** The constants of one build of the game: its version, its switches and the services that it calls. */
export class AppUtils {
  static VersionName = '1.3.20';
  static VersionCode = 115;
  /** A build for testers: it shows their tools. */
  static IsTest = false;
  /** False silences ordinary console output. */
  static isDebug = true;
  static EnableHotUpdate = false;
  /** Whether new players are taught; without lessons nobody has anything to learn. */
  static EnaleGuide = true;
  static EnablePlot = true;
  /** Whether there are videos: where the host has none, nothing is offered for one. */
  static isOpenVideoAd = true;
  static EnaleSdkSplash = false;
  static IsFirstOpenGame = true;
  static ChannalID = ChannalID.None;
  static ChannalName: string = ChannalName.None;
  static TestChannalName = '';
  static AppName = 'Quorvane';
  /** The number of the players' group; without the setting there is none. */
  static QQgroupNumber = Number(setting('QQ_GROUP'));

  // The fields of the login at the game's server
  static MSGID = 1002;
  static UID = 0;
  static SID = 0;
  static Flag = 256;
  static PlatID = 1010;
  static AccountPlatID = 1010;
  static ServerIP = '';

  static readonly HttpServer = resources;
  /** Where newer tables are offered; without the setting there are none. */
  static readonly ConfigServer = setting('CONFIG_SERVER');
  /** Under which the mini-game hosts keep the game's advertisements. */
  static readonly VideoUnit = setting('VIDEO_UNIT');
  static readonly BannerUnit = setting('BANNER_UNIT');
  static readonly InterstitialUnit = setting('INTERSTITIAL_UNIT');
  static readonly NativeUnit = setting('NATIVE_UNIT');
  /** Videos of single places, such as "Sign=adunit-1,AirRewards=adunit-2"; the others use `VideoUnit`. */
  static readonly VideoUnits = setting('VIDEO_UNITS');
  /** Who receives reports of how the game is played, and under which project; without the setting nobody does. */
  static readonly AnalyticsServer = setting('ANALYTICS_SERVER');
  static readonly AnalyticsProject = setting('ANALYTICS_PROJECT');
  /** The ids by which a host knows the four pictures that friends are shown, with commas between them. */
  static readonly SharePictures: Record<'wechat' | 'qq', string[]> = {
    wechat: setting('WECHAT_SHARE_PICTURES').split(','),
    qq: setting('QQ_SHARE_PICTURES').split(','),
  };
  static readonly ShareTemplate = setting('SHARE_TEMPLATE');
  /** Opens the testers' tools in any build; without the setting nothing does. */
  static readonly TesterCode = setting('TESTER_CODE');
  /** Where players meet; without the setting there is no way to it. */
  static readonly FacebookPage = setting('FACEBOOK_PAGE');
  static readonly DiscordInvite = setting('DISCORD_INVITE');
  /** Where players rate the game. */
  static readonly StorePage = setting('STORE_PAGE');
  static readonly HttpPlayerAvatarPath = `${resources}shared/playerAvatars/`;
  static readonly HttpWeChatLoginReleaseUrl = `${sessions}/wechat/code2Session?app=tessaly&`;
  static readonly HttpWeChatLoginDebugUrl = `${sessions}/wechat/code2Session?app=tessaly_debug&`;
  static readonly HttpWeChatLoginUrl = AppUtils.HttpWeChatLoginReleaseUrl;
  static readonly HttpQQLoginUrl = `${sessions}/qq/code2Session?app=tessaly&`;
  static readonly HttpTTLoginUrl = `${logins}/DYlogin?`;
  static readonly HttpBLLoginUrl = `${logins}/BiliLogin?`;
  static readonly HttpLoginUrl = `${accounts}/Tessaly/login?`;
  /** A picture behind the login. */
  static readonly LoginBgUrl = setting('LOGIN_PICTURE');
  static readonly HttpUploadSaveDataUrl = `${accounts}/SaveDataController/Upload?`;
  static readonly HttpDownloadSaveDataUrl = `${accounts}/SaveDataController/Download?`;

  /** Runs natively without a mini-game host: the app, which is what the page plays as well. */
  static isAppBuild(): boolean {
    return system.isNative;
  }

  /** The same question where a build for testers counts as the app. */
  static isAppOrTestBuild(): boolean {
    return AppUtils.isAppBuild() || AppUtils.IsTest;
  }
}

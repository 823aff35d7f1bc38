import { system } from '@engine';
import { setting } from './settings';

// The addresses of the services that the game can call; without its setting a service doesn't exist.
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

/** The purposes of a login at the game's server. */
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
  /** Whether new players get lessons; without them every feature is open as if its lesson were done. */
  static EnaleGuide = true;
  static EnablePlot = true;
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
  /** The server that offers newer tables; without the setting there are none. */
  static readonly ConfigServer = setting('CONFIG_SERVER');
  /** The ids by which the mini-game hosts know the game's advertisements. */
  static readonly VideoUnit = setting('VIDEO_UNIT');
  static readonly BannerUnit = setting('BANNER_UNIT');
  static readonly InterstitialUnit = setting('INTERSTITIAL_UNIT');
  static readonly NativeUnit = setting('NATIVE_UNIT');
  /** Videos of single places, such as "Sign=adunit-1,AirRewards=adunit-2"; the others use `VideoUnit`. */
  static readonly VideoUnits = setting('VIDEO_UNITS');
  /**
   * The server that receives reports of how the game is played, and the project there; without it nothing is sent.
   */
  static readonly AnalyticsServer = setting('ANALYTICS_SERVER');
  static readonly AnalyticsProject = setting('ANALYTICS_PROJECT');
  /** The ids by which a host knows the four pictures for sharing; the settings put commas between them. */
  static readonly SharePictures: Record<'wechat' | 'qq', string[]> = {
    wechat: setting('WECHAT_SHARE_PICTURES').split(','),
    qq: setting('QQ_SHARE_PICTURES').split(','),
  };
  static readonly ShareTemplate = setting('SHARE_TEMPLATE');
  /** Opens the testers' tools in any build; without the setting nothing does. */
  static readonly TesterCode = setting('TESTER_CODE');
  /** Pages where players meet; without its setting a link is not shown. */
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

  /** Whether the game runs in an app instead of a mini-game host. The page plays such an app as well. */
  static isAppBuild(): boolean {
    return system.isNative;
  }

  /** The same, but true for every testers' build. */
  static isAppOrTestBuild(): boolean {
    return AppUtils.isAppBuild() || AppUtils.IsTest;
  }
}

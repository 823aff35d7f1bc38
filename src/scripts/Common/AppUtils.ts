import { system } from '@engine';

/** The hosts of the services that the game can call. Without a setting of the build there is no such service. */
const hosts = {
  resources: '',
  miniGameSessions: '',
  miniGameLogins: '',
  accounts: '',
};

const accountDesk = `${hosts.accounts}/Online_CI_wc_Manage/index.php`;
const resources = `${hosts.resources}/data/tessaly-resources/`;

export enum ChannalID {
  None = 0,
  Normal = 1,
  QQMiniGame = 5,
  WechatGame = 6,
  TTGame = 7,
  AppStore = 100,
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
  static EnaleGuide = true;
  static EnablePlot = true;
  /** Whether the sign-in window leads with its video button. */
  static isOpenVideoAd = true;
  static IsFirstOpenGame = true;
  static ChannalID = ChannalID.None;

  // The fields of the login at the game's server
  static MSGID = 1002;
  static UID = 0;
  static SID = 0;
  static Flag = 256;
  static PlatID = 1010;
  static ServerIP = '';

  static readonly HttpServer = resources;
  static readonly HttpPlayerAvatarPath = `${resources}shared/playerAvatars/`;
  static readonly HttpWeChatLoginUrl = `${hosts.miniGameSessions}/api/v1/channel/wechat/code2Session?app=tessaly&`;
  static readonly HttpQQLoginUrl = `${hosts.miniGameSessions}/api/v1/channel/qq/code2Session?app=tessaly&`;
  static readonly HttpTTLoginUrl = `${hosts.miniGameLogins}/Online_CI_wc_Manage/index.php/Tessaly/DYlogin?`;
  static readonly HttpBLLoginUrl = `${hosts.miniGameLogins}/Online_CI_wc_Manage/index.php/Tessaly/BiliLogin?`;
  static readonly HttpLoginUrl = `${accountDesk}/Tessaly/login?`;
  static readonly HttpUploadSaveDataUrl = `${accountDesk}/SaveDataController/Upload?`;
  static readonly HttpDownloadSaveDataUrl = `${accountDesk}/SaveDataController/Download?`;

  /** Whether a mini-game host was recognised; the platform layer sets it at the start. */
  static hasMiniGameHost = false;

  /** Runs natively without a mini-game host: the app, which is what the page plays as well. */
  static isAppBuild(): boolean {
    return system.isNative && !AppUtils.hasMiniGameHost;
  }

  /** The same question where a build for testers counts as the app. */
  static isAppOrTestBuild(): boolean {
    return AppUtils.isAppBuild() || AppUtils.IsTest;
  }
}

import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { HttpManager } from '@game/Network/HttpManager';
import { isSafeLine } from '@game/Network/secureAddress';
import { TAAPI } from '@game/VendorSDK/TAAPI';
import type { MiniGame } from './hosts/MiniGame';
import type { LaunchOptions, MiniGameHost, UserInfoButton, UserInfoResult } from './MiniGameHost';

export interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

type Fail = (reason?: unknown) => void;
type TakeUser = (user: UserInfoResult | true) => void;

const USER_INFO = 'scope.userInfo';
/** Milliseconds after which a request without an answer has failed. */
const PATIENCE = {
  server: 10_000,
  /** For answers that the host has ready. */
  host: 3000,
  /** For requests at which the host may ask the player. */
  player: 60_000,
};

/** Asks a host and takes exactly one answer. */
function answerOf<Answer>(
  who: keyof typeof PATIENCE,
  ask: (answer: { success: (found: Answer) => void; fail: Fail }) => void,
): Promise<Answer> {
  return new Promise((success, fail) => {
    setTimeout(() => fail(`the ${who} says nothing`), PATIENCE[who]);
    ask({ success, fail });
  });
}

/** Logs the player in at a host, and asks for his name and picture. */
export class HostLogin {
  constructor(
    private readonly api: MiniGameHost | null,
    private readonly host: MiniGame | null,
    private readonly launch: LaunchOptions | null,
  ) {}

  /** Logs the player in at the host, and then at the game's server with the host's codes. */
  async login(): Promise<void> {
    const { code, anonymousCode = '' } = await this.hostLogin();
    if (!this.host?.login) return;
    const [address, codes] = this.host.login.server(code, anonymousCode);
    // Without a server of the game the host's login is enough.
    if (!URL.canParse(address)) return;
    const reply = await this.ask(`${address}${new URLSearchParams(codes)}`);
    const { acc, success } = (reply ?? {}) as { acc?: unknown; success?: unknown };
    if (typeof acc !== 'string' || !acc || !success) throw new Error('the server did not log the player in');
    GameDataManager.Instance.UserData.UserOpenId = acc;
    const tell = (message: string, facts: object) =>
      EventDispacher.Instance.Dispach(GEvent.TellFriends, { message, ...facts });
    tell('InitOpenID', { openID: acc });
    tell('UserLoginSuc', { result: success });
    TAAPI.Instance.Init(this.host.channel, this.launch);
  }

  async hostLogin(): Promise<{ code: string; anonymousCode?: string }> {
    const { api } = this;
    if (!api?.login) throw new Error('there is no host to log in at');
    const options = this.host?.login?.isForced ? { force: true } : {};
    const result = await answerOf<{ code?: string; anonymousCode?: string }>('player', (answer) =>
      api.login?.({ ...options, ...answer } as never),
    );
    if (!result?.code) throw result;
    return { code: result.code, anonymousCode: result.anonymousCode };
  }

  /** Sends a request to a server, through the host where it offers that. */
  async ask(url: string): Promise<unknown> {
    if (!isSafeLine(url)) throw new Error('there is no encrypted line to this server');
    const { api } = this;
    if (!api) throw { errMsg: 'there is no host' };
    if (!api.request) {
      const response = await fetch(url, { signal: AbortSignal.timeout(PATIENCE.server) });
      if (!response.ok) throw new Error(`the server answered ${response.status}`);
      return response.json();
    }
    const { data, statusCode } = await answerOf<{ data: unknown; statusCode: number }>('server', (answer) =>
      api.request?.({ url, method: 'GET', ...answer }),
    );
    if (statusCode !== 200) throw new Error(`the server answered ${statusCode}`);
    return data;
  }

  // Who plays

  /** The player's name and picture, if he has allowed it. Only one host asks him at this point. */
  userInfo(onSuccess: TakeUser, onFail: Fail): void {
    if (!this.api) {
      console.warn('there is no host that knows the player');
      onSuccess(true);
      return;
    }
    const fail: Fail =
      this.host?.friends?.nameBy === 'question' ? () => this.authorize(onSuccess, () => onFail()) : onFail;
    this.granted().then((user) => this.take(user, onSuccess), fail);
  }

  /** Asks the player to allow it. */
  authorize(onSuccess: TakeUser, onFail: Fail): void {
    const { api } = this;
    if (!api?.authorize) {
      onFail('the host asks nobody');
      return;
    }
    const look = () => this.granted().then((user) => this.take(user, onSuccess), onFail);
    void answerOf('player', (answer) => api.authorize?.({ scope: USER_INFO, ...answer })).then(look, look);
  }

  /** Whether the player has allowed it already. */
  isGranted(onGranted: (user: UserInfoResult) => void, onNotGranted: Fail): void {
    if (this.host?.friends) this.granted().then(onGranted, onNotGranted);
    else onNotGranted();
  }

  /** The host's own button, over a button of the game: only that may ask for name and picture. */
  async button(area: Area, onSuccess: TakeUser, onFail: Fail): Promise<UserInfoButton | null> {
    const { api } = this;
    if (!api?.getSystemInfo || !api.createUserInfoButton) {
      onFail('the host has no such button');
      return null;
    }
    const looks = { lineHeight: 40, color: '#ffffff', textAlign: 'center', fontSize: 16, borderRadius: 45 };
    try {
      await answerOf('host', (answer) => api.getSystemInfo?.(answer));
      const button = api.createUserInfoButton({ type: 'text', text: '', style: { ...area, ...looks } });
      button.onTap((result) => {
        if (result.userInfo) this.take(result, onSuccess);
        else onFail(result);
      });
      return button;
    } catch (error) {
      onFail(error);
      return null;
    }
  }

  private async granted(): Promise<UserInfoResult> {
    const { api } = this;
    if (!api?.getSetting || !api.getUserInfo) throw new Error('the host keeps his players to himself');
    const setting = await answerOf<{ authSetting?: Record<string, boolean> }>('host', (answer) =>
      api?.getSetting?.(answer),
    );
    if (!setting?.authSetting?.[USER_INFO]) throw setting;
    return answerOf<UserInfoResult>('host', (answer) => api?.getUserInfo?.(answer));
  }

  private take(result: UserInfoResult, onSuccess: TakeUser): void {
    const { userInfo, success } = result;
    if (userInfo) {
      const { Instance: game } = GameDataManager;
      game.SetUserData({ uid: 0, name: userInfo.nickName, head: userInfo.avatarUrl });
      if (isSafeLine(AppUtils.HttpLoginUrl)) {
        const { GuestAccount, GuestPassword, UserAvatar, UserNickname } = game.UserData;
        HttpManager.Instance.RequestLogin(GuestAccount, GuestPassword, UserAvatar ?? '', UserNickname);
      }
      EventDispacher.Instance.Dispach(GEvent.TellFriends, { message: 'UserLoginSuc', result: success });
    }
    onSuccess(result);
  }
}

import { texts } from './language';

/** What the player hears when the connection or the account is taken away. No window shows these yet. */
export default texts({
  networkDisconnectTitle: {
    zh: '<size=40>网络断开</size>',
    ft: '<size=40>網路中斷</size>',
    en: '<size=40>Network disconnected</size>',
    jp: '<size=40>通信が切れました</size>',
    kr: '<size=40>연결이 끊겼어요</size>',
  },
  accountIsReplace: {
    zh: '<size=30>您的账号在其他位置登录</size>',
    ft: '<size=30>您的帳號在其他位置登入</size>',
    en: '<size=30>Your account is logged in at another location</size>',
    jp: '<size=30>ほかの場所でログインされました</size>',
    kr: '<size=30>다른 곳에서 로그인했어요</size>',
  },
});

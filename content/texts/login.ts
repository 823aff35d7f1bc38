import { texts } from './language';

/** The login screen. */
export default texts({
  enterGame: {
    zh: '进入江湖',
    ft: '進入江湖',
    en: 'Enter the jianghu',
    jp: '江湖へ入る',
    kr: '강호로 들어가기',
  },
  versionLabel: {
    zh: '版本号：%{VersionName}',
    ft: '版本號：%{VersionName}',
    en: 'Version number: %{VersionName}',
    jp: 'バージョン：%{VersionName}',
    kr: '버전: %{VersionName}',
  },
  isnull: {
    zh: '账号密码不能为空',
    ft: '帳號密碼不能為空',
    en: 'Please enter account and password',
    jp: 'アカウントとパスワードを入れてください',
    kr: '계정과 비밀번호를 넣어 주세요',
  },
});

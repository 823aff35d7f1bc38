import { texts } from './language';

/** The news feed of the home screen. */
export default texts({
  welcome: {
    zh: "<color=#FFFFFF> <color=#fff666>[系统]:</c> 欢迎来到“Quorvane”</color> <img src='1f929'/>",
    ft: "<color=#FFFFFF> <color=#fff666>[系統]:</c> 歡迎來到「Quorvane」</color> <img src='1f929'/>",
    en: "<color=#FFFFFF> <color=#fff666>[System]:</c> Welcome to Quorvane!</color> <img src='1f929'/>",
    jp: "<color=#FFFFFF> <color=#fff666>[お知らせ]:</c> Quorvaneへようこそ！</color> <img src='1f929'/>",
    kr: "<color=#FFFFFF> <color=#fff666>[알림]:</c> Quorvane에 잘 오셨어요!</color> <img src='1f929'/>",
  },
  test1: {
    zh: '<color=#FFFFFF> <color=#fff666>[系统]:</c> 测试测试测试测试测试测试  </color>',
    ft: '<color=#FFFFFF> <color=#fff666>[系統]:</c> 測試測試測試測試測試測試  </color>',
    en: '<color=#FFFFFF> <color=#fff666>[System]:</c> testtesttest </color>',
    jp: '<color=#FFFFFF> <color=#fff666>[お知らせ]:</c> ためしためしためし  </color>',
    kr: '<color=#FFFFFF> <color=#fff666>[알림]:</c> 시험시험시험  </color>',
  },
  addHero: {
    zh: '<color=#FFFFFF> <color=#fff666>[系统]:</c> 获得英雄 <color=#64fd35>[%{name}]x%{num}</c> </color>',
    ft: '<color=#FFFFFF> <color=#fff666>[系統]:</c> 獲得英雄 <color=#64fd35>[%{name}]x%{num}</c> </color>',
    en: '<color=#FFFFFF> <color=#fff666>[System]:</c> New hero <color=#64fd35>[%{name}]x%{num}</c> </color>',
    jp: '<color=#FFFFFF> <color=#fff666>[お知らせ]:</c> 英雄 <color=#64fd35>[%{name}]x%{num}</c> が仲間入り </color>',
    kr: '<color=#FFFFFF> <color=#fff666>[알림]:</c> 영웅 <color=#64fd35>[%{name}]x%{num}</c> 합류 </color>',
  },
  finish_task: {
    zh: '<color=#FFFFFF> <color=#fff666>[系统]:</c> 完成 <color=#64fd35>%{msg}</c> </color>',
    ft: '<color=#FFFFFF> <color=#fff666>[系統]:</c> 完成 <color=#64fd35>%{msg}</c> </color>',
    en: '<color=#FFFFFF> <color=#fff666>[System]:</c> Finish <color=#64fd35>%{msg}</c> </color>',
    jp: '<color=#FFFFFF> <color=#fff666>[お知らせ]:</c> 完了 <color=#64fd35>%{msg}</c> </color>',
    kr: '<color=#FFFFFF> <color=#fff666>[알림]:</c> 완료 <color=#64fd35>%{msg}</c> </color>',
  },
  unlock_build: {
    zh: '<color=#FFFFFF> <color=#fff666>[系统]:</c> 解锁 <color=#64fd35>%{msg}</c> </color>',
    ft: '<color=#FFFFFF> <color=#fff666>[系統]:</c> 解鎖 <color=#64fd35>%{msg}</c> </color>',
    en: '<color=#FFFFFF> <color=#fff666>[System]:</c> Unlock <color=#64fd35>%{msg}</c> </color>',
    jp: '<color=#FFFFFF> <color=#fff666>[お知らせ]:</c> 開店 <color=#64fd35>%{msg}</c> </color>',
    kr: '<color=#FFFFFF> <color=#fff666>[알림]:</c> 개업 <color=#64fd35>%{msg}</c> </color>',
  },
  FlyRewardStart: {
    zh: '<color=#FFFFFF> <color=#fff666>[系统]:</c> 孔明灯出现... </color>',
    ft: '<color=#FFFFFF> <color=#fff666>[系統]:</c> 孔明燈出現... </color>',
    en: '<color=#FFFFFF> <color=#fff666>[System]:</c> A sky lantern appears... </color>',
    jp: '<color=#FFFFFF> <color=#fff666>[お知らせ]:</c> 天灯が飛んできました... </color>',
    kr: '<color=#FFFFFF> <color=#fff666>[알림]:</c> 하늘등이 떠올랐어요... </color>',
  },
});

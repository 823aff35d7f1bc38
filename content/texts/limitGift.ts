import { everywhere, texts } from './language';

/** The gifts of the first days. */
export default texts({
  luckyDesc: {
    zh: '欢迎首次进入Quorvane，\n我们为您准备了一\n份幸运礼包，能帮助\n您快速消灭敌人哦~',
    ft: '歡迎首次進入Quorvane，\n我們為您準備了一\n份幸運禮包，能幫助\n您快速消滅敵人哦~',
    en: 'Welcome to Quorvane, \nwe prepared a \nLucky Pack to help you\nfight better~',
    jp: 'Quorvaneへようこそ。\nあなたのために\n幸運の包みをご用意。\n戦いがぐっと楽に！',
    kr: 'Quorvane에 잘 오셨어요!\n전투를 돕는 행운 꾸러미를\n마련해 두었어요.',
  },
  emliteDesc: {
    zh: '我们为您准备了一份\n神秘礼包，获取后能\n大幅度提升战力',
    ft: '我們為您準備了一份\n神秘禮包，領取後能\n大幅度提升戰力',
    en: 'We have prepared a \n mystery gift pack for you. \n The pack can significantly increase your battle power',
    jp: 'ふしぎな包みを\nご用意しました。\n戦力がぐんと伸びます',
    kr: '신기한 꾸러미를\n마련했어요. 받으면\n전투력이 쑥 올라요',
  },
  // Shown beside the next text.
  luckyTime: everywhere('%{num}'),
  luckyTime2: {
    zh: '后礼包消失',
    ft: '後禮包消失',
    en: '\n until the pack is gone',
    jp: '後に包みは消えます',
    kr: '뒤에 꾸러미가 사라져요',
  },
  // Shown beside the next text.
  onlineTime: { zh: '在线%{num}', ft: '再玩%{num}', en: 'Online %{num}', jp: 'あと%{num}', kr: '앞으로 %{num}' },
  onlineTime2: {
    zh: '后免费领取',
    ft: '後免費領取',
    en: "more and it's free",
    jp: '遊ぶと無料で受け取れます',
    kr: '더 놀면 무료로 받아요',
  },
  towerLevel: { zh: '%{num}级', ft: '%{num}級', en: '%{num} level', jp: '%{num}級', kr: '%{num}급' },
  overtime: {
    zh: '礼包已过期',
    ft: '禮包已過期',
    en: 'Gift Pack has expired',
    jp: 'この包みは期限切れです',
    kr: '기한이 지난 꾸러미예요',
  },
  freeGet: { zh: '免费获得', ft: '免費獲得', en: 'Claim free', jp: '無料でもらう', kr: '무료로 받기' },
  received: { zh: '已领取', ft: '已領取', en: 'Claimed', jp: '受取済み', kr: '받음' },
});

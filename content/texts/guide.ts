import { texts } from './language';

/** Buttons of the guide and, after them, spare words. */
export default texts({
  goOn: { zh: '继续', ft: '繼續', en: 'Go on', jp: 'つづき', kr: '계속' },
  skip: { zh: '跳过引导', ft: '跳過引導', en: 'Skip the lesson', jp: '案内をとばす', kr: '안내 건너뛰기' },
  guidMergeText: {
    zh: '<color=#275C83><color=#FC6907>样式</color>和<color=#FC6907>等级</color>都相同的英雄可以合并成更高等级的英雄。</color>',
    ft: '<color=#275C83><color=#FC6907>樣式</color>和<color=#FC6907>等級</color>都相同的英雄可以合併成更高等級的英雄。</color>',
    en: '<color=#275C83>Heroes of the <color=#FC6907>same type</color> and <color=#FC6907>level</color> can be merged into one of a higher level.</color>',
    jp: '<color=#275C83><color=#FC6907>姿</color>と<color=#FC6907>レベル</color>が同じ英雄は、合わせて上のレベルの英雄にできます。</color>',
    kr: '<color=#275C83><color=#FC6907>모습</color>과 <color=#FC6907>레벨</color>이 같은 영웅은 합쳐서 더 높은 레벨로 만들 수 있어요.</color>',
  },
  tips: { zh: '提示', ft: '提示', en: 'Tips', jp: 'ヒント', kr: '도움말' },
  IKnow: { zh: '知道了', ft: '知道了', en: 'Got it', jp: 'わかった', kr: '알겠어요' },
  welcome: {
    zh: '欢迎，随便看看',
    ft: '歡迎，隨便看看',
    en: 'Welcome, have a look round',
    jp: 'いらっしゃい。ゆっくり見ていって',
    kr: '어서 와요. 천천히 둘러봐요',
  },
  shopConfig: {
    zh: '这里什么都卖，除了盐',
    ft: '這裡什麼都賣，除了鹽',
    en: 'We sell everything but salt',
    jp: '何でもあるよ。塩のほかは',
    kr: '뭐든 팔아요. 소금만 빼고',
  },
  openBox: {
    zh: '打开宝箱看看',
    ft: '開啟寶箱看看',
    en: 'Open the chest',
    jp: '宝箱を開けてみよう',
    kr: '상자를 열어 봐요',
  },
  openRank: {
    zh: '看看排行榜',
    ft: '看看排行榜',
    en: 'Look at the leaderboard',
    jp: '番付を見てみよう',
    kr: '순위표를 봐요',
  },
  openTask: {
    zh: '看看今天的任务',
    ft: '看看今天的任務',
    en: "Look at today's tasks",
    jp: '今日の仕事を見てみよう',
    kr: '오늘 할 일을 봐요',
  },
});

import { texts } from './language';

/** The arena. */
export default texts({
  title: { zh: '武林大会', ft: '武林大會', en: 'Wulin Congress', jp: '武林大会', kr: '무예 대회' },
  refreshCdLimit: {
    zh: '请等待%{cd}秒再刷新挑战列表',
    ft: '請等待%{cd}秒再更新挑戰列表',
    en: 'Please wait %{cd} s before looking for new opponents',
    jp: '相手の更新まで%{cd}秒お待ちください',
    kr: '상대를 새로 찾으려면 %{cd}초 기다려 주세요',
  },
  challengeTimesExceed: {
    zh: '挑战次数已用完',
    ft: '挑戰次數已用完',
    en: 'No challenges left today',
    jp: '今日の挑戦はここまでです',
    kr: '오늘 도전은 여기까지예요',
  },
  /** The player's rank, and the challenges that he has left today. */
  standing: {
    zh: '%{rank} · 今日%{num}次',
    ft: '%{rank} · 今日%{num}次',
    en: '%{rank} · %{num} left',
    jp: '%{rank}・あと%{num}回',
    kr: '%{rank} · %{num}번 남음',
  },
  remainChallengeNum: {
    zh: '今日剩余挑战次数：%{num}',
    ft: '今日剩餘挑戰次數：%{num}',
    en: 'Challenges left today: %{num}',
    jp: '今日の残り挑戦回数：%{num}',
    kr: '오늘 남은 도전 횟수: %{num}',
  },
  winStreakNum: {
    zh: '%{winNum}  连胜',
    ft: '%{winNum}  連勝',
    en: 'Wins in a row: %{winNum}',
    jp: '%{winNum}連勝',
    kr: '%{winNum}연승',
  },
  totalPoints: {
    zh: '总积分：%{points}分',
    ft: '總積分：%{points}分',
    en: 'Total points: %{points}',
    jp: '合計：%{points}点',
    kr: '모두 %{points}점',
  },
  fightPower: {
    zh: '战斗力：%{power}',
    ft: '戰鬥力：%{power}',
    en: 'Combat Power: %{power}',
    jp: '戦力：%{power}',
    kr: '전투력: %{power}',
  },
  buyAdTimes: {
    zh: '购买%{num}次',
    ft: '購買%{num}次',
    en: 'Buy %{num} more',
    jp: '%{num}回追加',
    kr: '%{num}번 더하기',
  },
  watchAdReachLimit: {
    zh: '今天的次数已达上限，明天再来吧~',
    ft: '今天的次數已達上限，明天再來吧~',
    en: "Today's limit is reached. Come back tomorrow~",
    jp: '今日の上限です。また明日どうぞ～',
    kr: '오늘은 여기까지예요. 내일 또 와요~',
  },
});

import { texts } from './language';

/** Smashing eggs. */
export default texts({
  todayRemainNum: {
    zh: '今日剩余%{num}次',
    ft: '今日剩餘%{num}次',
    en: '%{num} left today',
    jp: '今日はあと%{num}回',
    kr: '오늘 %{num}번 남음',
  },
  todayNoRemainNum: {
    zh: '今日次数已达上限',
    ft: '今日次數已達上限',
    en: "Reached today's limit",
    jp: '今日の上限です',
    kr: '오늘은 여기까지',
  },
  remainNum: {
    zh: '剩余次数：%{num}',
    ft: '剩餘次數：%{num}',
    en: 'Remaining: %{num}',
    jp: '残り回数：%{num}',
    kr: '남은 횟수: %{num}',
  },
});

import { everywhere, texts } from './language';

/** Signing in day by day, and the tips after a claim. */
export default texts({
  signReward: {
    zh: '获得%{name} X%{num}',
    ft: '獲得%{name} X%{num}',
    en: 'Get %{name} X%{num}',
    jp: '%{name} X%{num}を獲得',
    kr: '%{name} X%{num} 받음',
  },
  signReward2: {
    zh: '获得%{name} X%{num}，%{name1} X%{num1}',
    ft: '獲得%{name} X%{num}，%{name1} X%{num1}',
    en: 'Get %{name} X%{num}, %{name1} X%{num1}',
    jp: '%{name} X%{num}、%{name1} X%{num1}を獲得',
    kr: '%{name} X%{num}, %{name1} X%{num1} 받음',
  },
  signReward3: everywhere('%{name} X%{num}'),
  issign: {
    zh: '今天已经签到了，明天再来吧',
    ft: '今天已經簽到了，明天再來吧',
    en: 'Signed in for today, see you tomorrow',
    jp: '今日はもう顔を出しました。また明日',
    kr: '오늘은 출석했어요. 내일 또 와요',
  },
  doubleMult: { zh: '双倍领取', ft: '雙倍領取', en: 'Claim x2', jp: '二倍で受け取る', kr: '두 배로 받기' },
  threeMult: { zh: '三倍领取', ft: '三倍領取', en: 'Claim x3', jp: '三倍で受け取る', kr: '세 배로 받기' },
  success: { zh: '签到成功', ft: '簽到成功', en: 'Signed in', jp: '顔を出しました', kr: '출석했어요' },
  hour: { zh: '%{num}小时', ft: '%{num}小時', en: '%{num}h', jp: '%{num}時間', kr: '%{num}시간' },
  waitSign: { zh: '补签', ft: '補簽', en: 'Make up', jp: '休んだ日を補う', kr: '출석 메우기' },
  week: { zh: '第%{num}周', ft: '第%{num}週', en: 'Week %{num}', jp: '第%{num}週', kr: '%{num}주째' },
  one: { zh: '一', ft: '一', en: '1', jp: '一', kr: '1' },
  two: { zh: '二', ft: '二', en: '2', jp: '二', kr: '2' },
  three: { zh: '三', ft: '三', en: '3', jp: '三', kr: '3' },
  four: { zh: '四', ft: '四', en: '4', jp: '四', kr: '4' },
  playTimes: {
    zh: '累计游戏天数：%{num}',
    ft: '累計遊戲天數：%{num}',
    en: 'Play day: %{num}',
    jp: '遊んだ日数：%{num}',
    kr: '함께한 날: %{num}',
  },
  waitSignTimes: {
    zh: '待补签：%{num}天',
    ft: '待補簽：%{num}天',
    en: 'Missed days: %{num}',
    jp: '補える日：%{num}日',
    kr: '메울 출석: %{num}일',
  },
  tips: {
    zh: '1.登录天数每天都会增加，没有登录也算，下一份奖励随之变化。\n2.每天0点刷新。\n3.最后一周的最后一天过后，所有奖励重新开始，未补的签到一并清零。\n4.每天的补签次数不限。',
    ft: '1.登入天數每天都會增加，沒有登入也算，下一份獎勵隨之變化。\n2.每天0點更新。\n3.最後一週的最後一天過後，所有獎勵重新開始，未補的簽到一併清零。\n4.每天的補簽次數不限。',
    en: '1. The day count grows every day, even when you do not log in, and the next reward changes with it.\n2. A new day begins at 0:00.\n3. After the last day of the last week all rewards start over, and days not made up are cleared.\n4. You may make up as many missed days as you like in one day.',
    jp: '1.日数はログインしない日も毎日増え、次のごほうびも変わります。\n2.日付は毎日0時に変わります。\n3.最後の週の最終日が過ぎると、ごほうびは初めからに戻り、補っていない日は消えます。\n4.休んだ日は一日に何日分でも補えます。',
    kr: '1.날짜는 로그인하지 않아도 날마다 늘고, 다음 보상도 함께 바뀌어요.\n2.날마다 0시에 새날이 시작돼요.\n3.마지막 주의 마지막 날이 지나면 보상이 처음부터 다시 시작되고, 메우지 않은 출석은 사라져요.\n4.출석은 하루에 며칠치든 메울 수 있어요.',
  },
});

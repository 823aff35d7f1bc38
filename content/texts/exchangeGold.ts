import { texts } from './language';

/** Silver coins for a video. No window shows these yet. */
export default texts({
  cooling: { zh: '冷却中', ft: '冷卻中', en: 'Resting', jp: '休憩中', kr: '쉬는 중' },
  limit: {
    zh: '今天的次数用完了',
    ft: '今天的次數用完了',
    en: 'No more today',
    jp: '今日はここまでです',
    kr: '오늘은 여기까지예요',
  },
  goldName: { zh: '银币', ft: '銀幣', en: 'Silver coins', jp: '銀貨', kr: '은화' },
  goldTip: {
    zh: '看一段短视频，换一袋银币',
    ft: '看一段短片，換一袋銀幣',
    en: 'A short video for a bag of silver',
    jp: '短い動画で銀貨ひと袋',
    kr: '짧은 영상 하나에 은화 한 자루',
  },
  goldTipDesc: {
    zh: '看完即可领取',
    ft: '看完即可領取',
    en: 'Yours when the video ends',
    jp: '見終わると受け取れます',
    kr: '다 보면 받을 수 있어요',
  },
  limitNum: {
    zh: '今日剩余次数：%{num}次',
    ft: '今日剩餘次數：%{num}次',
    en: 'Left today: %{num}',
    jp: '今日の残り回数：%{num}回',
    kr: '오늘 남은 횟수: %{num}번',
  },
});

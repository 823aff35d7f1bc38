import { texts } from './language';

/** Rewards for sharing and for watching. No window shows these yet. */
export default texts({
  share: { zh: '分享', ft: '分享', en: 'Share', jp: '共有', kr: '공유' },
  shareConditionTips: {
    zh: '<color=#275c83>累计分享%{maxCount}次 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    ft: '<color=#275c83>累計分享%{maxCount}次 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    en: '<color=#275c83>Share %{maxCount} times </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    jp: '<color=#275c83>共有 合計%{maxCount}回 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    kr: '<color=#275c83>공유 모두 %{maxCount}번 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
  },
  shareCdTips: {
    zh: '%{timeStr}后才可再次分享',
    ft: '%{timeStr}後才可再次分享',
    en: '%{timeStr} before you can share again',
    jp: '%{timeStr}後にまた共有できます',
    kr: '%{timeStr} 뒤에 다시 공유할 수 있어요',
  },
  shareTips: {
    zh: '分享给好友，领取奖励',
    ft: '分享給好友，領取獎勵',
    en: 'Share with friends for a reward',
    jp: '友だちに共有してごほうびをもらおう',
    kr: '친구에게 공유하고 보상을 받아요',
  },
  shareLimitTips: {
    zh: '今天的分享次数已用完',
    ft: '今天的分享次數已用完',
    en: 'No more shares today',
    jp: '今日の共有はここまでです',
    kr: '오늘은 더 공유할 수 없어요',
  },
  watchAd: { zh: '看视频', ft: '看影片', en: 'Watch', jp: '動画を見る', kr: '영상 보기' },
  watchAdConditionTips: {
    zh: '<color=#275c83>累计看视频%{maxCount}次 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    ft: '<color=#275c83>累計看影片%{maxCount}次 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    en: '<color=#275c83>Watch %{maxCount} videos </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    jp: '<color=#275c83>動画 合計%{maxCount}回 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
    kr: '<color=#275c83>영상 모두 %{maxCount}번 </c><color=#ff4f00>(%{curCount}/%{maxCount})</color>',
  },
  watchAdCdTips: {
    zh: '%{timeStr}后才可再次看视频',
    ft: '%{timeStr}後才能再看影片',
    en: '%{timeStr} before you can watch the video again',
    jp: '%{timeStr}後にまた動画を見られます',
    kr: '%{timeStr} 뒤에 다시 영상을 볼 수 있어요',
  },
  watchAdTips: {
    zh: '看完视频，领取奖励',
    ft: '看完影片，領取獎勵',
    en: 'Watch a video for a reward',
    jp: '動画を見てごほうびをもらおう',
    kr: '영상을 보고 보상을 받아요',
  },
  watchAdLimitTips: {
    zh: '今天的视频次数已用完',
    ft: '今天的影片次數已用完',
    en: 'No more videos today',
    jp: '今日の動画はここまでです',
    kr: '오늘은 더 볼 영상이 없어요',
  },
});

import { texts } from './language';

/** Doubling what is in a chest. No window shows these yet. */
export default texts({
  doubleShareTips: {
    zh: '分享后奖励翻倍',
    ft: '分享後獎勵翻倍',
    en: 'Share to double the reward',
    jp: '共有するとごほうびが二倍',
    kr: '공유하면 보상이 두 배',
  },
  doubleVideoTips: {
    zh: '看视频后奖励翻倍',
    ft: '看影片後獎勵翻倍',
    en: 'Watch to double the reward',
    jp: '動画を見るとごほうびが二倍',
    kr: '영상을 보면 보상이 두 배',
  },
  watchVideoGetTips: {
    zh: '看视频领取宝箱',
    ft: '看影片領取寶箱',
    en: 'Watch a video to open the chest',
    jp: '動画を見て宝箱を開ける',
    kr: '영상을 보고 상자 열기',
  },
  get: { zh: '领取', ft: '領取', en: 'Claim', jp: '受け取る', kr: '받기' },
  doubleGet: { zh: '双倍领取', ft: '雙倍領取', en: 'Claim x2', jp: '二倍で受け取る', kr: '두 배로 받기' },
});

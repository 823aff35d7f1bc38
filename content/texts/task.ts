import { texts } from './language';

/** Claiming a task. No window shows these yet. */
export default texts({
  getitem: { zh: '获得物品', ft: '獲得物品', en: 'You get', jp: 'もらえる品', kr: '받는 물건' },
  multiple: {
    zh: '%{multiple}倍',
    ft: '%{multiple}倍',
    en: '%{multiple} times',
    jp: '%{multiple}倍',
    kr: '%{multiple}배',
  },
  AchieveGetTitle: { zh: '成就奖励', ft: '成就獎勵', en: 'Deed reward', jp: 'お手柄のごほうび', kr: '공적 보상' },
  getReward: { zh: '领取奖励', ft: '領取獎勵', en: 'Claim reward', jp: 'ごほうびを受け取る', kr: '보상 받기' },
  watchAdReceive: {
    zh: '看视频领取',
    ft: '看影片領取',
    en: 'Watch and claim',
    jp: '動画を見て受け取る',
    kr: '영상 보고 받기',
  },
  receive: { zh: '领取', ft: '領取', en: 'Claim', jp: '受け取る', kr: '받기' },
  receive2: { zh: '双倍领取', ft: '雙倍領取', en: 'Claim x2', jp: '二倍で受け取る', kr: '두 배로 받기' },
  receive3: { zh: '三倍领取', ft: '三倍領取', en: 'Claim x3', jp: '三倍で受け取る', kr: '세 배로 받기' },
});

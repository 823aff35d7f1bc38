import { texts } from './language';

/** The week card. No window shows these yet. */
export default texts({
  privilege: {
    zh: '跳过结算动画',
    ft: '跳過結算動畫',
    en: 'Skip the result scenes',
    jp: '結果の演出を飛ばせます',
    kr: '결과 장면 건너뛰기',
  },
  goldReward: {
    zh: '银币x%{num}（每天递增100）',
    ft: '銀幣x%{num}（每天遞增100）',
    en: 'Silver coins x%{num} (100 more each day)',
    jp: '銀貨x%{num}(毎日100ずつ増加)',
    kr: '은화 x%{num}(날마다 100씩 늘어남)',
  },
  gold: { zh: '%{num}银币', ft: '%{num}銀幣', en: '%{num} silver', jp: '銀貨%{num}', kr: '은화 %{num}개' },
  prop: {
    zh: '永久性随机道具x%{num}',
    ft: '永久性隨機道具x%{num}',
    en: 'permanent random prop x%{num}',
    jp: 'ずっと使えるおまかせ道具x%{num}',
    kr: '평생 쓰는 무작위 도구 x%{num}',
  },
  receiveFinish: { zh: '今日已领取', ft: '今日已領取', en: 'Claimed today', jp: '今日は受取済み', kr: '오늘은 받음' },
  receive: { zh: '领取', ft: '領取', en: 'Claim', jp: '受け取る', kr: '받기' },
  double: { zh: '双倍', ft: '雙倍', en: 'Double', jp: '二倍', kr: '두 배' },
});

import { texts } from './language';

/** Coins, hero tokens and gold ingots for a video. */
export default texts({
  cointitle: { zh: '银币补给', ft: '銀幣補給', en: 'Silver supply', jp: '銀貨の差し入れ', kr: '은화 보충' },
  tokentitle: {
    zh: '英雄令补给',
    ft: '英雄令補給',
    en: 'Hero token supply',
    jp: '英雄札の差し入れ',
    kr: '영웅패 보충',
  },
  yuanbaotitle: { zh: '元宝补给', ft: '元寶補給', en: 'Gold supply', jp: '金塊の差し入れ', kr: '금덩이 보충' },
  coindes: {
    zh: '完整观看广告即可获得银币',
    ft: '完整觀看廣告即可獲得銀幣',
    en: 'Watch the full ad to get silver',
    jp: '動画を最後まで見ると銀貨がもらえます',
    kr: '영상을 끝까지 보면 은화를 받아요',
  },
  tokendes: {
    zh: '完整观看广告即可获得英雄令',
    ft: '完整觀看廣告即可獲得英雄令',
    en: 'Watch the full ad to get hero tokens',
    jp: '動画を最後まで見ると英雄札がもらえます',
    kr: '영상을 끝까지 보면 영웅패를 받아요',
  },
  yuanbaodes: {
    zh: '完整观看广告即可获得元宝',
    ft: '完整觀看廣告即可獲得元寶',
    en: 'Watch the full ad to get gold',
    jp: '動画を最後まで見ると金塊がもらえます',
    kr: '영상을 끝까지 보면 금덩이를 받아요',
  },
  coin: { zh: '银币', ft: '銀幣', en: 'Silver', jp: '銀貨', kr: '은화' },
  token: { zh: '英雄令', ft: '英雄令', en: 'Hero token', jp: '英雄札', kr: '영웅패' },
  yuanbao: { zh: '元宝', ft: '元寶', en: 'Gold', jp: '金塊', kr: '금덩이' },
  // A number follows.
  addCoinByHangUp: { zh: '领取X', ft: '領取X', en: 'Claim x', jp: '受取X', kr: '받기X' },
});

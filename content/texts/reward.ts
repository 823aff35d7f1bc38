import { texts } from './language';

/** The reward dialog. */
export default texts({
  offline_title: {
    zh: '离线收益',
    ft: '離線收益',
    en: 'While you were away',
    jp: '留守の間の稼ぎ',
    kr: '비운 사이 번 돈',
  },
  gold_num: { zh: '银币x%{Num}', ft: '銀幣x%{Num}', en: 'Silver coin x%{Num}', jp: '銀貨x%{Num}', kr: '은화 x%{Num}' },
  gold_num1: {
    zh: '<color=#275C83>银币x%{Num}</color>',
    ft: '<color=#275C83>銀幣x%{Num}</color>',
    en: '<color=#275C83>Silver coin x%{Num}</color>',
    jp: '<color=#275C83>銀貨x%{Num}</color>',
    kr: '<color=#275C83>은화 x%{Num}</color>',
  },
  gold_num2: {
    zh: '<color=#275C83>钻石x%{Num}</color>',
    ft: '<color=#275C83>鑽石x%{Num}</color>',
    en: '<color=#275C83>Diamond x%{Num}</color>',
    jp: '<color=#275C83>宝石x%{Num}</color>',
    kr: '<color=#275C83>보석 x%{Num}</color>',
  },
  normal_receive: { zh: '普通领取', ft: '普通領取', en: 'Claim', jp: 'そのまま受け取る', kr: '그냥 받기' },
  item: { zh: '道具', ft: '道具', en: 'Item', jp: '道具', kr: '도구' },
  freeItem: { zh: '免费道具', ft: '免費道具', en: 'Free item', jp: '無料の道具', kr: '무료 도구' },
  success: { zh: '领取成功', ft: '領取成功', en: 'Claimed', jp: '受け取りました', kr: '받았어요' },
  rewardItem: { zh: '获取奖励', ft: '獲得獎勵', en: 'Rewards', jp: 'ごほうび獲得', kr: '보상 획득' },
});

import { texts } from '../language';

/** Dialogs, and the buttons and headings that many windows share. */
export default texts({
  tips: { zh: '提示', ft: '提示', en: 'Tips', jp: 'お知らせ', kr: '알림' },
  comfrim: { zh: '确认', ft: '確認', en: 'Confirm', jp: '確認', kr: '확인' },
  confirm: { zh: '确定', ft: '確定', en: 'Confirm', jp: '決定', kr: '확인' },
  cancel: { zh: '取消', ft: '取消', en: 'Cancel', jp: 'やめる', kr: '취소' },
  buy: { zh: '购买', ft: '購買', en: 'Purchase', jp: '買う', kr: '구매' },
  enoughYuanbao: {
    zh: '你的元宝不够了，要去买一些吗？',
    ft: '你的元寶不夠了，要去買一些嗎？',
    en: "You don't have enough gold. Do you want to buy some?",
    jp: '金塊が足りません。買いに行きますか？',
    kr: '금덩이가 모자라요. 사러 갈까요?',
  },
  allright: { zh: '好的', ft: '好的', en: 'OK', jp: 'よし', kr: '좋아요' },
  get: { zh: '领取', ft: '領取', en: 'Claim', jp: '受け取る', kr: '받기' },
  reward: { zh: '奖励', ft: '獎勵', en: 'Reward', jp: 'ごほうび', kr: '보상' },
  clickAnyWhere: {
    zh: '轻点继续',
    ft: '輕觸繼續',
    en: 'Tap to go on',
    jp: 'タップして次へ',
    kr: '눌러서 계속',
  },
  youEarn: { zh: '您获得了：', ft: '您獲得了：', en: 'You have obtained:', jp: '受け取った品：', kr: '받은 물건:' },
  free: { zh: '免费', ft: '免費', en: 'Free', jp: '無料', kr: '무료' },
  moveto: { zh: '前往', ft: '前往', en: 'Go', jp: '行く', kr: '이동' },
});

import { texts } from './language';

/** The treasury, a draw for those who are online. */
export default texts({
  tomorrowCome: { zh: '明天再来', ft: '明天再來', en: 'Come tomorrow', jp: 'また明日', kr: '내일 또 와요' },
  start: { zh: '开始', ft: '開始', en: 'Start', jp: '引く', kr: '뽑기' },
  richText: {
    zh: '<color=#ff7f41>倒计时仅在线时有效</c><color=#5ae6ff>（离线后倒计时暂停）</color>',
    ft: '<color=#ff7f41>倒數計時只在上線時進行</c><color=#5ae6ff>（離線後暫停）</color>',
    en: '<color=#ff7f41>The countdown will stop</c><color=#5ae6ff> when you are offline</color>',
    jp: '<color=#ff7f41>待ち時間は遊んでいる間だけ進みます</c><color=#5ae6ff>（離れている間は止まります）</color>',
    kr: '<color=#ff7f41>기다리는 시간은 게임을 켠 동안에만 흘러요</color>',
  },
  tipLabel: { zh: '奖励刷新时间', ft: '獎勵更新時間', en: 'New prizes in', jp: '次の入れ替え', kr: '다음 교체까지' },
  titleLabel: { zh: '在线抽奖', ft: '線上抽獎', en: 'Lucky draw', jp: 'お楽しみ抽選', kr: '행운 뽑기' },
  bigReward: { zh: '大奖', ft: '大獎', en: 'Big Prize', jp: '大当たり', kr: '대박' },
});

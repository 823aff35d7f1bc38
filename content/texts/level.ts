import { texts } from './language';

/** The end of a stage, and the props offered at its start. No window shows these yet. */
export default texts({
  fail: { zh: '闯关失败', ft: '闖關失敗', en: 'Defeat', jp: '敗北', kr: '패배' },
  win: { zh: '闯关成功', ft: '闖關成功', en: 'Victory', jp: '勝利', kr: '승리' },
  levelDesc: {
    zh: '第%{index}关',
    ft: '第%{index}關',
    en: '%{index}',
    jp: 'ステージ%{index}',
    kr: '%{index}번째 관문',
  },
  score: { zh: '得分', ft: '得分', en: 'Score', jp: '得点', kr: '점수' },
  failLevelTips: {
    zh: '差一点点，再来一次吧',
    ft: '差一點點，再來一次吧',
    en: 'So close. Once more?',
    jp: 'あと一歩。もう一度どうぞ',
    kr: '아까워요. 한 번 더 해 봐요',
  },
  clickSkip: { zh: '轻点跳过', ft: '輕觸跳過', en: 'Tap to skip', jp: 'タップで飛ばす', kr: '눌러서 건너뛰기' },
  useAllProps: { zh: '全部使用', ft: '全部使用', en: 'Use all', jp: 'すべて使う', kr: '모두 사용' },
  giveUpAllProps: { zh: '全部不用', ft: '全部不用', en: 'Use none', jp: '使わない', kr: '사용 안 함' },
});

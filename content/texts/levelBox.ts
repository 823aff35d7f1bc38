import { texts } from './language';

/** The chest that opens after a stage. No window shows these yet. */
export default texts({
  levelBox: { zh: '成长宝箱', ft: '成長寶箱', en: 'Growth chest', jp: '成長の宝箱', kr: '성장 상자' },
  openTips: {
    zh: '第%{levelIndex}座城镇后可打开',
    ft: '第%{levelIndex}座城鎮後可開啟',
    en: 'Opens after town %{levelIndex}',
    jp: '%{levelIndex}番目の町を出ると開けられます',
    kr: '%{levelIndex}번째 고을을 지나면 열 수 있어요',
  },
  isAllGet: {
    zh: '全部领取完了',
    ft: '全部領取完了',
    en: 'All claimed',
    jp: 'すべて受け取りました',
    kr: '모두 받았어요',
  },
});

import { texts } from '../language';

/** The windows of a fight. */
export default texts({
  upgradeHero: {
    zh: '升级你的英雄',
    ft: '升級你的英雄',
    en: 'Upgrade hero',
    jp: '英雄を強化しよう',
    kr: '영웅을 키워 봐요',
  },
  usePowerfulHero: {
    zh: '使用更强的英雄',
    ft: '使用更強的英雄',
    en: 'Stronger heroes',
    jp: 'もっと強い英雄を出そう',
    kr: '더 강한 영웅을 내보내요',
  },
  embatle: {
    zh: '调整战斗队形',
    ft: '調整戰鬥隊形',
    en: 'Adjust team',
    jp: '並び方を変えてみよう',
    kr: '자리를 바꿔 봐요',
  },
  tip: { zh: '小提示', ft: '小提示', en: 'Tips', jp: 'ひとこと', kr: '귀띔' },
  selectHero: {
    zh: '请选择出战的英雄',
    ft: '請選擇出戰的英雄',
    en: 'Choose your heroes',
    jp: '戦う英雄を選ぼう',
    kr: '싸울 영웅을 골라요',
  },
  fightInfo: { zh: '战斗信息', ft: '戰鬥資訊', en: 'Fight info', jp: '戦いの様子', kr: '전투 정보' },
});

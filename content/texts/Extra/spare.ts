import { texts } from '../language';

/** Words that no window shows yet. */
export default texts({
  heroChip: { zh: '英雄碎片', ft: '英雄碎片', en: 'Hero shard', jp: '英雄のかけら', kr: '영웅 조각' },
  selectTarget: { zh: '选择目标', ft: '選擇目標', en: 'Choose a target', jp: '相手を選ぶ', kr: '상대 고르기' },
  notHad: { zh: '未拥有', ft: '未擁有', en: 'Not owned', jp: '未入手', kr: '없음' },
  zhuzhanSpecial: { zh: '助战特惠', ft: '助戰特惠', en: 'Power Gift', jp: '助っ人の包み', kr: '전투 꾸러미' },
  growSpecial: { zh: '成长助力', ft: '成長助力', en: 'Growth Gift', jp: '成長の包み', kr: '성장 꾸러미' },
});

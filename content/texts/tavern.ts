import { texts } from './language';

/** The tabs of the bag. */
export default texts({
  tag_All: { zh: '全部', ft: '全部', en: 'All', jp: 'すべて', kr: '전체' },
  tag_HeroFragments: { zh: '英雄', ft: '英雄', en: 'Heroes', jp: '英雄', kr: '영웅' },
  tag_Resource: { zh: '资源', ft: '資源', en: 'Resource', jp: '資源', kr: '자원' },
});

import { texts } from '../language';

/** Permissions, friends and recordings. */
export default texts({
  authoriza: { zh: '授权', ft: '授權', en: 'Authorize', jp: '許可', kr: '허락' },
  Authoriza: { zh: '授权', ft: '授權', en: 'Authorized', jp: '許可', kr: '허락' },
  rankAuthoriza: { zh: '排名授权', ft: '排名授權', en: 'Rank authorization', jp: '番付の許可', kr: '순위 허락' },
  rankAuthorizaDes: {
    zh: '获取排行榜数据先要进行授权',
    ft: '獲取排行榜資料要先進行授權',
    en: 'Authorization is required to get ranking data',
    jp: '番付を見るには許可が必要です',
    kr: '순위를 보려면 먼저 허락이 필요해요',
  },
  Friendaddressbook: { zh: '好友通讯录', ft: '好友通訊錄', en: 'Friends contact', jp: '友だち', kr: '친구' },
  issue: { zh: '发布', ft: '發布', en: 'Release', jp: '公開', kr: '올리기' },
});

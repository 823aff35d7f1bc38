import { texts } from './language';

/** The side bar. */
export default texts({
  setting: { zh: '设置', ft: '設定', en: 'Settings', jp: '設定', kr: '설정' },
  sign: { zh: '签到', ft: '簽到', en: 'Sign', jp: '出席', kr: '출석' },
  exchange: { zh: '兑换码', ft: '兌換碼', en: 'Exchange', jp: '引換', kr: '교환' },
});

import { texts } from '../language';

/** Signing in, income while away, gifts and gift codes. */
export default texts({
  offlineReward: { zh: '离线奖励', ft: '離線獎勵', en: 'Welcome back', jp: 'おかえりなさい', kr: '어서 와요' },
  offlineIncome: {
    zh: '你不在，大伙儿也没让灶凉着',
    ft: '你不在，大夥兒也沒讓灶涼著',
    en: 'Your people kept the stove warm',
    jp: '留守の間も、かまどは温かいまま',
    kr: '비운 사이에도 아궁이는 따뜻했어요',
  },
  hour: { zh: '小时', ft: '小時', en: 'hours', jp: '時間', kr: '시간' },
  // A number of hours follows.
  most: { zh: '最多', ft: '最多', en: 'up to ', jp: '最大', kr: '최대' },
  // Forms one sentence with a number and the next text.
  offlineDes1: {
    zh: '每个英雄可增加',
    ft: '每個英雄可增加',
    en: 'Each hero adds ',
    jp: '英雄一人につき',
    kr: '영웅 한 명마다',
  },
  offlineDes2: {
    zh: '小时的挂机收益上限',
    ft: '小時的掛機收益上限',
    en: 'h to this limit',
    jp: '時間、留守の稼ぎの上限が延びます',
    kr: '시간씩 더 오래 벌어요',
  },
  haveHero: { zh: '拥有英雄：', ft: '擁有英雄：', en: 'Heroes:', jp: '英雄の数：', kr: '영웅 수:' },
  hangupTime: { zh: '挂机时间', ft: '掛機時間', en: 'Idling time', jp: '留守の時間', kr: '비운 시간' },
  normalGet: { zh: '普通领取', ft: '普通領取', en: 'Claim', jp: '受け取る', kr: '그냥 받기' },
  // Closes the window once the coins have been multiplied.
  offlineMulitipsGet: { zh: '收下银币', ft: '收下銀幣', en: 'Claim silver', jp: '銀貨を受け取る', kr: '은화 받기' },
  sign: { zh: '签到', ft: '簽到', en: 'Sign in', jp: '出席', kr: '출석' },
  signTip: {
    zh: '每天领取出勤补助，日子越久，补助越多',
    ft: '領取出勤補助，日子越久，補助越多',
    en: 'A gift every day. The longer you stay, the bigger it gets',
    jp: '顔を出すと手当がもらえます。日を重ねるほど増えます',
    kr: '출석하면 수당을 드려요. 날이 쌓일수록 늘어나요',
  },
  limitGift: { zh: '限时礼包', ft: '限時禮包', en: 'Limited gifts', jp: '期間限定の包み', kr: '기간 한정 꾸러미' },
  lanternGift: { zh: '孔明灯礼物', ft: '孔明燈禮物', en: 'Lantern gift', jp: '天灯の贈り物', kr: '하늘등 선물' },
  getx3: { zh: '领取x3', ft: '領取x3', en: 'Claim x3', jp: '受取x3', kr: '받기x3' },
  exchangeGift: { zh: '兑换礼包', ft: '兌換禮包', en: 'Gift code', jp: 'ギフトコード', kr: '선물 코드' },
  confrimExchange: { zh: '确定兑换', ft: '確定兌換', en: 'Redeem', jp: '引き換える', kr: '교환' },
  inputPassword: { zh: '输入密令', ft: '輸入密令', en: 'Input code', jp: '合言葉を入力', kr: '코드 입력' },
});

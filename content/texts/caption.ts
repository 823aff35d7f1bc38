import { texts } from './language';

/** Captions that belong to a window itself, whatever it shows. */
export default texts({
  newHero: { zh: '新', ft: '新', en: 'New', jp: '新', kr: 'NEW' },
  /** 传说英雄 */
  heroOfQuality: {
    zh: '%{quality}英雄',
    ft: '%{quality}英雄',
    en: '%{quality} hero',
    jp: '%{quality}の英雄',
    kr: '%{quality} 영웅',
  },
  /** What is done of something, behind its name. */
  counted: {
    zh: '%{name}（%{count}）',
    ft: '%{name}（%{count}）',
    en: '%{name} (%{count})',
    jp: '%{name}（%{count}）',
    kr: '%{name} (%{count})',
  },
  /** How the game calls a player who has given no name. */
  nameless: { zh: '小掌柜', ft: '小掌櫃', en: 'Keeper', jp: '店主さん', kr: '주인장' },
  /** Over the way to the next VIP level. */
  wayToLevel: {
    zh: '%{level} %{after}',
    ft: '%{level} %{after}',
    en: '%{level} %{after}',
    jp: '%{level}%{after}',
    kr: '%{level}%{after}',
  },
  /** At the gate of a town. */
  welcomeTo: {
    zh: '欢迎来到%{town}',
    ft: '歡迎來到%{town}',
    en: 'Welcome to %{town}',
    jp: '%{town}へようこそ',
    kr: '%{town}에 잘 오셨어요',
  },
  daysAndHours: {
    zh: '%{days}天%{hours}时',
    ft: '%{days}天%{hours}時',
    en: '%{days}d %{hours}h',
    jp: '%{days}日%{hours}時間',
    kr: '%{days}일 %{hours}시간',
  },
  /** In which part of the country the player is; his town stands beside it. */
  county: { zh: '所在地', ft: '所在地', en: 'County', jp: '地方', kr: '고장' },
  /** The next great reward of the pass. */
  greatReward: {
    zh: '%{level}级大奖\n还差%{rest}级',
    ft: '%{level}級大獎\n還差%{rest}級',
    en: 'Level %{level}\n%{rest} to go',
    jp: 'Lv%{level}の特賞\nあと%{rest}レベル',
    kr: '%{level}레벨 큰 보상\n%{rest}레벨 남음',
  },
  /** Beside the dial of the board game. */
  pointer: {
    zh: '指针停在哪，\n就掷出哪段点数',
    ft: '指針停在哪，\n就擲出哪段點數',
    en: 'The pointer says\nhow far you go',
    jp: '針の止まった範囲の\n目が出ます',
    kr: '바늘이 멈춘 칸의\n수가 나와요',
  },
  /** At the egg stall. */
  goldEgg: { zh: '金蛋', ft: '金蛋', en: 'Golden egg', jp: '金のたまご', kr: '금알' },
  silverEgg: { zh: '银蛋', ft: '銀蛋', en: 'Silver egg', jp: '銀のたまご', kr: '은알' },
  smash: { zh: '砸一下', ft: '砸一下', en: 'Smash', jp: '割る', kr: '깨기' },
  inside: { zh: '有机会砸出', ft: '有機會砸出', en: 'May be inside', jp: '中身はどれか一つ', kr: '이 가운데 하나' },
  drawsLeft: { zh: '今日剩余', ft: '今日剩餘', en: 'Left today', jp: '今日の残り', kr: '오늘 남은 횟수' },
  /** The guest of the week when he is here already, and what his copy is good for. */
  signGuestAgain: {
    zh: '第%{day}天的客人是老朋友：%{copy}',
    ft: '第%{day}天的客人是老朋友：%{copy}',
    en: 'Guest of day %{day} · %{copy}',
    jp: '%{day}日目の客人・%{copy}',
    kr: '%{day}일째 손님, %{copy}',
  },
  /** The hero who comes at the end of a week in the calendar. */
  signGuest: {
    zh: '第%{day}天来做客的%{quality}英雄',
    ft: '第%{day}天來做客的%{quality}英雄',
    en: 'Guest of day %{day}, %{quality}',
    jp: '%{day}日目の客人・%{quality}',
    kr: '%{day}일째 손님, %{quality}',
  },
  /** Under the picture of ten heroes around their chest. */
  groupPhoto: {
    zh: '入伙合影：没眨眼的只有箱子',
    ft: '入夥合影：沒眨眼的只有箱子',
    en: 'First day together. Only the chest kept its eyes open.',
    jp: '入門記念。目をつぶらなかったのは箱だけ',
    kr: '첫날 단체 사진. 눈 안 감은 건 상자뿐',
  },
  /** Over two small gifts in hosts that have no page on which players meet. */
  neighbours: { zh: '街坊邻里', ft: '街坊鄰里', en: 'The neighbours', jp: 'ご近所さん', kr: '이웃 사람들' },
  /** What the first purchase promises. */
  firstPurchase: {
    zh: '首次充值 连送三天',
    ft: '首次儲值 連送三天',
    en: 'Buy gold once, unwrap for three days',
    jp: '初めての金塊購入で 三日つづけて贈り物',
    kr: '첫 충전이면 사흘 내내 선물',
  },
  /** Over goods of a purchase that was paid before the game was closed. */
  orderArrived: {
    zh: '您订的货到了',
    ft: '您訂的貨到了',
    en: 'Your order is here',
    jp: 'ご注文の品が届きました',
    kr: '주문한 물건이 왔어요',
  },
  ourSide: { zh: '我方', ft: '我方', en: 'Us', jp: '味方', kr: '우리 편' },
  enemySide: { zh: '敌方', ft: '敵方', en: 'Them', jp: '相手', kr: '상대편' },
  highestRank: {
    zh: '已达最高段位',
    ft: '已達最高段位',
    en: 'Highest rank reached',
    jp: '最高の段位です',
    kr: '가장 높은 등급이에요',
  },
  trialTower: { zh: '试炼之塔', ft: '試煉之塔', en: 'Trial Tower', jp: '試しの塔', kr: '시험의 탑' },
  notOpenYet: { zh: '暂未开放', ft: '暫未開放', en: 'Not open yet', jp: '準備中', kr: '준비 중' },
  outputSkill: { zh: '技能加成', ft: '技能加成', en: 'Skill bonus', jp: '技の上乗せ', kr: '기술 보너스' },
  collectAll: { zh: '一键收取', ft: '一鍵收取', en: 'Collect all', jp: 'まとめて回収', kr: '모두 받기' },
  pass: { zh: '江湖令', ft: '江湖令', en: 'World Order', jp: '江湖手形', kr: '강호패' },
  passOver: {
    zh: '上一期江湖令结束了，没领的都替你收着',
    ft: '上一期江湖令結束了，沒領的都替你收著',
    en: 'The last World Order is over. We kept what you left behind.',
    jp: '前の江湖手形は終わりました。残りは取っておきました',
    kr: '지난 강호패가 끝났어요. 안 받은 건 챙겨 뒀어요',
  },
  /** Beside all that the dearer half of the pass holds. */
  wholePass: {
    zh: '全部%{levels}级合计',
    ft: '全部%{levels}級合計',
    en: 'All %{levels} levels together',
    jp: '全%{levels}レベルの合計',
    kr: '%{levels}레벨 모두 합쳐서',
  },
  /** Over what the pass brings a player who goes on as until now. */
  passPace: {
    zh: '照你现在的速度，本期约到%{level}级，可得：',
    ft: '照你現在的速度，本期約到%{level}級，可得：',
    en: 'At your pace you reach level %{level}, which brings:',
    jp: '今の調子なら今期はLv%{level}まで。もらえるのは：',
    kr: '지금 속도면 이번 기간에 %{level}레벨, 받을 보상은:',
  },
  outputNow: { zh: '当前产出', ft: '目前產出', en: 'Output now', jp: '今の売上', kr: '지금 수입' },
  afterUpgrade: { zh: '升级后', ft: '升級後', en: 'After upgrade', jp: '強化後', kr: '강화 후' },
  changeHero: { zh: '换英雄', ft: '換英雄', en: 'Change hero', jp: '交代', kr: '영웅 바꾸기' },
  ranks: { zh: '排行榜', ft: '排行榜', en: 'Ranking', jp: '番付', kr: '순위표' },
  film: { zh: '录像', ft: '錄影', en: 'Film', jp: '録画', kr: '녹화' },
});

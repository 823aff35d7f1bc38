import { texts } from './language';

/**
 * The lines under the loading window in the mini-game hosts: two pieces of advice, the registration number and the
 * owner of the rights. The publisher of the game puts his own number and name here.
 */
export default texts({
  healthTip1: {
    zh: '抵制不良游戏，拒绝盗版游戏。\n\n适度游戏益脑，沉迷游戏伤身。',
    ft: '抵制不良遊戲，拒絕盜版遊戲。\n\n適度遊戲益腦，沉迷遊戲傷身。',
    en: 'Enjoy the game. \n\nHave a good day.',
    jp: 'ゆっくり遊んでね。\n\nよい一日を。',
    kr: '느긋하게 즐겨요.\n\n오늘도 좋은 하루.',
  },
  healthTip2: {
    zh: '注意自我保护，谨防受骗上当。\n\n合理安排时间，享受健康生活。',
    ft: '注意自我保護，謹防受騙上當。\n\n合理安排時間，享受健康生活。',
    en: 'Enjoy the game. \n\nHave a good day.',
    jp: 'ごはんはちゃんと食べて。\n\n夜はぐっすり眠ること。',
    kr: '밥 잘 챙겨 먹어요.\n\n잠도 푹 자고요.',
  },
  publishText1: {
    zh: '软件登记号：暂无',
    ft: '軟體登記號：暫無',
    en: 'Software registration: none',
    jp: 'ソフトウェア登録番号：なし',
    kr: '소프트웨어 등록번호: 없음',
  },
  publishText2: {
    zh: '著作权人：Quorvane 制作组',
    ft: '著作權人：Quorvane 製作組',
    en: 'Copyright: the Quorvane team',
    jp: '著作権：Quorvane 制作チーム',
    kr: '저작권자: Quorvane 제작팀',
  },
});

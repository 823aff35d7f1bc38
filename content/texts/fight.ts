import { texts } from './language';

/** The control bar of a fight. */
export default texts({
  exitFight: {
    zh: '退出战斗？',
    ft: '退出戰鬥？',
    en: 'Exit the fight?',
    jp: '戦いをやめますか？',
    kr: '전투에서 나갈까요?',
  },
  exitFightAsFail: {
    zh: '现在退出会视为战斗失败哦',
    ft: '現在退出會視為戰鬥失敗哦',
    en: 'Quit now and you lose',
    jp: '今やめると負けになります',
    kr: '지금 나가면 진 것으로 쳐요',
  },
  noHero: {
    zh: '先请一位英雄上场',
    ft: '先請一位英雄上場',
    en: 'Place a hero first',
    jp: 'まず英雄を並べてください',
    kr: '먼저 영웅을 세워 주세요',
  },
  noEnemy: {
    zh: '对面没人，都吃饭去了',
    ft: '對面沒人，都吃飯去了',
    en: 'Nobody here. They must be at lunch',
    jp: '相手がいません。お昼ごはんのようです',
    kr: '상대가 없어요. 다들 밥 먹으러 갔나 봐요',
  },
  us: { zh: '我方', ft: '我方', en: 'Us', jp: '味方', kr: '우리' },
  them: { zh: '敌方', ft: '敵方', en: 'Them', jp: '相手', kr: '상대' },
  miss: { zh: '闪避', ft: '閃避', en: 'Miss', jp: 'はずれ', kr: '빗나감' },
  // Over the number of a critical blow: one short word.
  critical: { zh: '暴击', ft: '暴擊', en: 'Crit!', jp: '会心', kr: '치명타' },
  // On the card of a hero whose great art is due or out: one short word.
  art: { zh: '绝技', ft: '絕技', en: 'Skill!', jp: '奥義', kr: '필살기' },
  start: { zh: '开始战斗', ft: '開始戰鬥', en: 'Fight!', jp: '戦いを始める', kr: '전투 시작' },
  oneKey: { zh: '一键上阵', ft: '一鍵上陣', en: 'Best team', jp: 'おまかせ編成', kr: '알아서 편성' },
  // When the best team has less power than another would have.
  artsCount: {
    zh: '战力低一点，绝技强一截',
    ft: '戰力低一點，絕技強一截',
    en: 'Less power, far better skills',
    jp: '戦力は少し下、奥義はずっと上',
    kr: '전투력은 조금 낮아도 필살기가 훨씬 세요',
  },
  // On the card of a hero who has fallen.
  wake: { zh: '复活', ft: '復活', en: 'Revive', jp: '復活', kr: '되살리기' },
  victory: { zh: '大获全胜', ft: '大獲全勝', en: 'Well fought', jp: '完勝です', kr: '크게 이겼어요' },
  defeat: { zh: '惜败', ft: '惜敗', en: 'So close', jp: '惜敗', kr: '아깝게 졌어요' },
  // When the other side has hardly been scratched.
  clearDefeat: { zh: '来日再战', ft: '來日再戰', en: 'Not today', jp: '出直そう', kr: '다음에 봐요' },
  // After a defeat, below the three things that help.
  otherPlaces: {
    zh: '换个站位，也许就赢了',
    ft: '換個站位，也許就贏了',
    en: 'Change places, change your luck',
    jp: '並びを変えれば勝てるかも',
    kr: '자리만 바꿔도 이길지 몰라요',
  },
  practice: {
    zh: '功夫是练出来的，伤也是',
    ft: '功夫是練出來的，傷也是',
    en: 'Practice makes perfect. And sore',
    jp: '稽古は裏切りません。筋肉痛も',
    kr: '연습은 배신하지 않아요. 근육통도요',
  },
  masters: {
    zh: '高人常躲在箱子里',
    ft: '高人常躲在箱子裡',
    en: 'Great masters like to hide in chests',
    jp: '達人はよく箱に隠れています',
    kr: '고수는 곧잘 상자 속에 숨어 있어요',
  },
  beaten: { zh: '对面', ft: '對面', en: 'Other side', jp: '相手', kr: '상대편' },
  vipTips: {
    zh: '<color=#5B3D28>需要</c><color=#D28325>VIP等级<color=#5B3D28>到达<color=#D28325>V%{num}<color=#5B3D28>解锁</color>',
    ft: '<color=#5B3D28>需要</c><color=#D28325>VIP等級<color=#5B3D28>到達<color=#D28325>V%{num}<color=#5B3D28>解鎖</color>',
    en: '<color=#5B3D28>The </c><color=#D28325>VIP level <color=#5B3D28>needs to reach <color=#D28325>V%{num} <color=#5B3D28>to unlock</color>',
    jp: '<color=#5B3D28>使うには</c><color=#D28325>VIPレベル</c><color=#5B3D28>を</c><color=#D28325>V%{num}<color=#5B3D28>まで上げましょう</color>',
    kr: 'VIP 레벨 V%{num}부터 쓸 수 있어요',
  },
});

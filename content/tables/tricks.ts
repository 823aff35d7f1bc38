/** The skills of foes. Every town or two brings one that the player has not seen before. */
import type { AttackTargetType } from '../kinds/fights';
import type { Words } from '../words';

export interface Trick {
  target: keyof typeof AttackTargetType;
  /** Percent of the attack. */
  damage: number;
  /** The buff for those who are struck: it lasts a few seconds, and its strength is in percent. */
  buff?: 'ReduceAttackPer' | 'ReduceSkillAtkPer';
  strength?: number;
  name: Words;
}

/**
 * Small foes strike one hero, strong ones three or their favourite, bosses all. Who picks the weakest or the best hero does
 * less damage: several such foes always find the same one.
 */
export const tricks: Record<string, Trick> = {
  headFirst: {
    target: 'Target',
    damage: 640,
    name: ['一头撞来', '一頭撞來', 'Head First', '頭から突撃', '머리부터 돌진'],
  },
  easyPickings: {
    target: 'Enemy_HP_MIN',
    damage: 480,
    name: ['专挑软的', '專挑軟的', 'Easy Pickings', '弱ったほうから', '약한 쪽부터'],
  },
  excuseMe: {
    target: 'Target',
    damage: 620,
    buff: 'ReduceAttackPer',
    strength: 15,
    name: ['失礼了', '失禮了', 'Excuse Me', 'これは失礼', '실례했습니다'],
  },
  bigOne: {
    target: 'Enemy_HP_MAX',
    damage: 640,
    name: ['专找壮的', '專找壯的', 'The Big One First', '大きいほうから', '큰 쪽부터'],
  },
  lightsOut: {
    target: 'Target',
    damage: 640,
    buff: 'ReduceSkillAtkPer',
    strength: 20,
    name: ['三更熄灯', '三更熄燈', 'Lights Out', '消灯の時刻', '불 끌 시간'],
  },
  coldFeet: {
    target: 'RandomEnemy',
    damage: 560,
    buff: 'ReduceAttackPer',
    strength: 20,
    name: ['脚底发凉', '腳底發涼', 'Cold Feet', '足もとひんやり', '발끝이 오싹'],
  },
  bothSides: {
    target: 'Enemy_Adjacency',
    damage: 290,
    name: ['左右开弓', '左右開弓', 'Left and Right', '右も左も', '좌우로 휘두르기'],
  },
  theBest: {
    target: 'Enemey_FightPower_MAX',
    damage: 420,
    name: ['先找头儿', '先找老大', 'Straight for the Best', '狙うは大将', '대장부터'],
  },
  wrongShade: {
    target: 'Enemy_Adjacency',
    damage: 270,
    buff: 'ReduceSkillAtkPer',
    strength: 15,
    name: ['色号不对', '色號不對', 'The Wrong Shade', '色ちがい', '색이 틀렸어'],
  },
  wellSpat: {
    target: 'Enemy_Adjacency',
    damage: 270,
    buff: 'ReduceAttackPer',
    strength: 15,
    name: ['例无虚发', '例無虛發', 'Never Misses', '百発百中', '백발백중'],
  },
  sandInEyes: {
    target: 'RandomEnemy',
    damage: 510,
    buff: 'ReduceAttackPer',
    strength: 30,
    name: ['沙子迷眼', '沙子迷眼', 'Sand in Your Eyes', '目に砂', '눈에 모래'],
  },
  theShadow: {
    target: 'Enemy_HP_MIN',
    damage: 400,
    name: ['踩你影子', '踩你影子', 'Steps on Your Shadow', '影を踏む', '그림자 밟기'],
  },
  soSorry: {
    target: 'Enemy_Adjacency',
    damage: 280,
    buff: 'ReduceAttackPer',
    strength: 20,
    name: ['实在抱歉', '實在抱歉', 'So Sorry', '申しわけない', '정말 죄송합니다'],
  },
  notSoFast: {
    target: 'AllEneneis',
    damage: 150,
    name: ['谁都别走', '誰都別走', 'Not So Fast', '誰も帰さん', '아무도 못 간다'],
  },
  tickets: {
    target: 'AllEneneis',
    damage: 145,
    buff: 'ReduceAttackPer',
    strength: 10,
    name: ['查票', '查票', 'Tickets, Please', '切符を拝見', '표 좀 봅시다'],
  },
  otherSide: {
    target: 'AllEneneis',
    damage: 160,
    name: ['翻个身', '翻個身', 'The Other Side', '裏返し', '뒤집기'],
  },
  quiet: {
    target: 'AllEneneis',
    damage: 135,
    buff: 'ReduceSkillAtkPer',
    strength: 20,
    name: ['请安静', '請安靜', 'Quiet, Please', 'お静かに', '조용히 해 주세요'],
  },
};

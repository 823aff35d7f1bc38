import type { LanguageCode } from '@content/texts/language';
import { MASTER } from './Rehearsal';

/** Whom an art reaches, as the places of the rehearsal; for a friend who has fallen his own place is left out. */
const people = {
  target: `foes ${MASTER}`,
  targets: `foes ${[MASTER - 1, MASTER, MASTER + 1]}`,
  foes: 'foes 0,1,2,3,4',
  strongest: 'foes 2',
  weakest: 'foes 0',
  fullest: 'foes 3',
  emptiest: 'foes 4',
  anyFoe: 'a foe',
  self: `friends ${MASTER}`,
  neighbours: `friends ${[MASTER - 1, MASTER, MASTER + 1]}`,
  friends: 'friends 0,1,2,3,4',
  emptiestFriend: 'friends 4',
};
type Whom = keyof typeof people;

/** How a language tells what an art does. The sentences follow the moment; what they name are groups of the patterns. */
interface Tongue {
  moments: Record<'Every' | 'down to' | 'At the start' | 'When defeated', RegExp>;
  whom: Record<string, Whom>;
  /** The words for what strikes do, and for what arts do. */
  strike: string;
  /** Says that blows get weaker. */
  lowers: string;
  blow: RegExp;
  /** What follows a blow. */
  weakening: RegExp;
  healing: RegExp;
  changes: RegExp[];
}

const chinese = (whom: Tongue['whom']): Tongue => ({
  moments: {
    Every: /^每([\d.]+)秒，/,
    'down to': /^生命降到(\d+)%[时時]，/,
    'At the start': /^[开開][战戰][时時]，/,
    'When defeated': /^倒下[时時]，/,
  },
  whom,
  strike: '普攻',
  lowers: '降低',
  blow: /^[对對](?<whom>.+?)造成(?<amount>\d+)[点點][伤傷]害/,
  weakening: /，[并並]使其(?<kind>普攻|技能)[伤傷]害(?<seconds>\d+)秒[内內]降低(?<percent>\d+)%/,
  healing: /^(?<whom>.+?)每秒[恢][复復](?<amount>\d+)[点點]生命，共(?<times>\d+)次/,
  changes: [
    /^(?<whom>.+?)的(?<kind>普攻|技能)[伤傷]害(?:(?<seconds>\d+)秒[内內]|整[场場][战戰][斗鬥])(?<way>提高|降低)(?<percent>\d+)%/,
  ],
});

const tongues: Record<LanguageCode, Tongue> = {
  zh: chinese({
    当前目标: 'target',
    当前目标和它两旁的敌人: 'targets',
    所有敌人: 'foes',
    最强的敌人: 'strongest',
    最弱的敌人: 'weakest',
    生命最多的敌人: 'fullest',
    生命最少的敌人: 'emptiest',
    随机一名敌人: 'anyFoe',
    自己: 'self',
    自己和两旁的同伴: 'neighbours',
    全体同伴: 'friends',
    生命最少的同伴: 'emptiestFriend',
  }),
  ft: chinese({
    當前目標: 'target',
    當前目標和它兩旁的敵人: 'targets',
    所有敵人: 'foes',
    最強的敵人: 'strongest',
    最弱的敵人: 'weakest',
    生命最多的敵人: 'fullest',
    生命最少的敵人: 'emptiest',
    隨機一名敵人: 'anyFoe',
    自己: 'self',
    自己和兩旁的同伴: 'neighbours',
    全體同伴: 'friends',
    生命最少的同伴: 'emptiestFriend',
  }),
  en: {
    moments: {
      Every: /^Every ([\d.]+) s, /,
      'down to': /^When down to (\d+)% HP, /,
      'At the start': /^At the start of a fight, /,
      'When defeated': /^When defeated, /,
    },
    whom: {
      'the current target': 'target',
      'the current target and its neighbours': 'targets',
      'all enemies': 'foes',
      'the strongest enemy': 'strongest',
      'the weakest enemy': 'weakest',
      'the enemy with the most HP': 'fullest',
      'the enemy with the least HP': 'emptiest',
      'a random enemy': 'anyFoe',
      'self and neighbours': 'neighbours',
      "own and neighbours'": 'neighbours',
      'all friends': 'friends',
      'the friend with the least HP': 'emptiestFriend',
    },
    strike: 'strike',
    lowers: 'lowers',
    blow: /^deals (?<amount>\d+) damage to (?<whom>.+?)(?= and lowers|\.)/,
    weakening: / and lowers (?:its|their) (?<kind>strike|skill) damage by (?<percent>\d+)% for (?<seconds>\d+) s/,
    healing: /^(?:heals (?<whom>.+?) by|recovers) (?<amount>\d+) HP a second, (?<times>\d+) times/,
    changes: [
      /^(?<way>raises|lowers) the (?<kind>strike|skill) damage of (?<whom>.+?) by (?<percent>\d+)% for (?:(?<seconds>\d+) s|the whole fight)/,
      /^(?<way>raises) (?<whom>own and neighbours') (?<kind>strike|skill) damage by (?<percent>\d+)% for (?:(?<seconds>\d+) s|the whole fight)/,
      /^(?<way>gains) (?<percent>\d+)% (?<kind>strike|skill) damage for (?<seconds>\d+) s/,
    ],
  },
  jp: {
    moments: {
      Every: /^([\d.]+)秒ごとに、/,
      'down to': /^体力が(\d+)%まで減ると、/,
      'At the start': /^戦闘開始時、/,
      'When defeated': /^倒れる時、/,
    },
    whom: {
      今の相手: 'target',
      今の相手とその両隣: 'targets',
      敵全員: 'foes',
      最も強い敵: 'strongest',
      最も弱い敵: 'weakest',
      体力が最も多い敵: 'fullest',
      体力が最も少ない敵: 'emptiest',
      '敵ひとり（ランダム）': 'anyFoe',
      自分: 'self',
      自分と両隣の仲間: 'neighbours',
      仲間全員: 'friends',
      体力が最も少ない仲間: 'emptiestFriend',
    },
    strike: '通常攻撃',
    lowers: '下げる',
    blow: /^(?<whom>.+?)に(?<amount>\d+)のダメージ/,
    weakening: /。さらに(?<seconds>\d+)秒間、(?<kind>通常攻撃|技)のダメージを(?<percent>\d+)%下げる/,
    healing: /^(?<whom>.+?)の体力を毎秒(?<amount>\d+)回復（(?<times>\d+)回）/,
    changes: [
      /^(?:(?<seconds>\d+)秒間|戦闘終了まで)、(?<whom>.+?)の(?<kind>通常攻撃|技)のダメージを(?<percent>\d+)%(?<way>上げる|下げる)/,
    ],
  },
  kr: {
    moments: {
      Every: /^([\d.]+)초마다 /,
      'down to': /^체력이 (\d+)% 이하가 되면 /,
      'At the start': /^전투를 시작할 때 /,
      'When defeated': /^쓰러질 때 /,
    },
    whom: {
      '현재 대상': 'target',
      '현재 대상과 양옆의 적': 'targets',
      '모든 적': 'foes',
      '가장 강한 적': 'strongest',
      '가장 약한 적': 'weakest',
      '체력이 가장 많은 적': 'fullest',
      '체력이 가장 적은 적': 'emptiest',
      '무작위 적 하나': 'anyFoe',
      자신: 'self',
      '자신과 양옆의 동료': 'neighbours',
      '모든 동료': 'friends',
      '체력이 가장 적은 동료': 'emptiestFriend',
    },
    strike: '일반 공격',
    lowers: '낮춰요',
    blow: /^(?<whom>.+?)에게 (?<amount>\d+)의 피해를/,
    weakening: /주고, (?<seconds>\d+)초 동안 (?<kind>일반 공격|기술) 피해를 (?<percent>\d+)% 낮춰요/,
    healing: /^(?<whom>.+?)의 체력을 매초 (?<amount>\d+)씩 (?<times>\S+) 번 회복시켜요/,
    changes: [
      /^(?:(?<seconds>\d+)초 동안|전투가 끝날 때까지) (?<whom>.+?)의 (?<kind>일반 공격|기술) 피해를 (?<percent>\d+)% (?<way>올려요|낮춰요)/,
    ],
  },
};

/** Numbers that are written as words. */
const numerals: Record<string, number> = { 두: 2, 세: 3, 네: 4 };

/** What a text promises, in the words of what can be seen: "foes 0,1,2 lose 370". */
export function readArt(text: string, language: LanguageCode): string[] {
  const { moments, whom, strike, lowers, blow, weakening, healing, changes } = tongues[language];
  const [moment, pattern] = Object.entries(moments).find(([, words]) => words.test(text)) ?? ['never', /^/];
  const value = pattern.exec(text)?.[1];
  const claims = [value ? `${moment} ${value}` : moment];
  const rest = text.replace(pattern, '');
  const find = (words: RegExp) => words.exec(rest)?.groups;

  const named = (words = '') => {
    if (words && !(words in whom)) return `"${words}"`;
    const reached = people[words ? whom[words] : 'self'];
    // Whoever has fallen is no longer among his friends.
    const isGone = moment === 'When defeated' && reached.startsWith('friends');
    return isGone ? reached.replace(`${MASTER},`, '') : reached;
  };
  const change = (who: string, { kind, percent, seconds }: Record<string, string>, sign: string) =>
    `${who}: ${kind === strike ? 'strike' : 'skill'} ${sign}${percent} % for ${seconds ?? 'ever'} s`;

  const struck = find(blow);
  if (struck) {
    claims.push(`${named(struck.whom)} lose ${struck.amount}`);
    const weakened = find(weakening);
    if (weakened) claims.push(change(named(struck.whom), weakened, '-'));
  }
  const healed = find(healing);
  if (healed) {
    const times = numerals[healed.times] ?? Number(healed.times);
    claims.push(`${named(healed.whom)} get ${Array(times).fill(healed.amount).join(' ')}`);
  }
  const changed = changes.map(find).find((groups) => groups);
  if (changed) claims.push(change(named(changed.whom), changed, changed.way === lowers ? '-' : '+'));
  return claims;
}

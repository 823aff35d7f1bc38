import { ConfigType } from '@content/ConfigType';
import { buildPackage } from '@content/package';
import type { SkillSlots } from '@content/rows';
import { foes, heroes } from '@content/story';
import { textTable } from '@content/texts';
import { init } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { skillInWords } from '@game/ui/UIHero/skillTips';
import { sheet } from '../simulation/hands';
import { ATTACK, MASTER, type Performance, Rehearsal } from './Rehearsal';

/** One level of an art: what players read of it, what it did, and where the two differ. */
export interface Promised {
  master: string;
  art: string;
  level: number;
  text: string;
  /** The differences, each with what the text promises and what happened. Empty when the art keeps its word. */
  broken: string[];
}

const FOES: Record<string, readonly number[]> = {
  'the current target and its neighbours': [MASTER - 1, MASTER, MASTER + 1],
  'the current target': [MASTER],
  'all enemies': [0, 1, 2, 3, 4],
  'the strongest enemy': [2],
  'the weakest enemy': [0],
  'the enemy with the most HP': [3],
  'the enemy with the least HP': [4],
};
const FRIENDS: Record<string, readonly number[]> = {
  self: [MASTER],
  'self and neighbours': [MASTER - 1, MASTER, MASTER + 1],
  'all friends': [0, 1, 2, 3, 4],
  'the friend with the least HP': [4],
};

/** What a text promises, in the words of what can be seen: "foes 0, 1 and 2 lose 370". */
function promised(text: string): string[] {
  const found = (pattern: RegExp) => pattern.exec(text)?.slice(1) ?? null;
  const claims: string[] = [];
  const when =
    found(/^(Every) ([\d.]+) s,/) ??
    found(/^When (down to) (\d+)% HP,/) ??
    found(/^(At the start) of a fight,/) ??
    found(/^(When defeated),/);
  claims.push((when ?? ['never']).join(' '));
  const isLast = text.startsWith('When defeated');
  const people = (whom: string): string => {
    if (whom === 'a random enemy') return 'a foe';
    if (whom in FOES) return `foes ${FOES[whom]}`;
    return whom in FRIENDS ? `friends ${FRIENDS[whom].filter((place) => !isLast || place !== MASTER)}` : whom;
  };
  const blow = found(/deals (\d+) damage to (.+?)(?: and lowers (?:its|their) (\w+) damage by (\d+)% for (\d+) s)?\./);
  if (blow) {
    const [amount, whom, kind, percent, seconds] = blow;
    claims.push(`${people(whom)} lose ${amount}`);
    if (kind) claims.push(`${people(whom)}: ${kind} -${percent} % for ${seconds} s`);
  }
  const healing = found(/(?:heals (.+?) by|recovers) (\d+) HP a second, (\d+) times/);
  if (healing) claims.push(`${people(healing[0] ?? 'self')} get ${numbersOf(healing[1], Number(healing[2]))}`);
  const change =
    found(/(raises|lowers) the (\w+) damage of (.+?) by (\d+)% for (?:(\d+) s|the whole fight)/) ??
    found(/(raises) own and neighbours' (\w+) damage()? by (\d+)% for (?:(\d+) s|the whole fight)/);
  if (change) {
    const [way, kind, whom, percent, seconds] = change;
    const sign = way === 'raises' ? '+' : '-';
    claims.push(`${people(whom || 'self and neighbours')}: ${kind} ${sign}${percent} % for ${seconds ?? 'ever'} s`);
  }
  const gain = found(/gains (\d+)% (\w+) damage for (\d+) s/);
  if (gain) claims.push(`${people('self')}: ${gain[1]} +${gain[0]} % for ${gain[2]} s`);
  return claims;
}

const numbersOf = (amount: string | number, times: number): string => Array(times).fill(amount).join(' ');

/** The same words for what happened. */
function happened({ when, struck, healed, changed, unseen }: Performance, isAtRandom: boolean): string[] {
  const moments = { every: 'Every', below: 'down to', start: 'At the start', defeated: 'When defeated' };
  const claims = [moments[when.kind] + ('value' in when ? ` ${when.value}` : '')];
  const groups = new Map<string, { isFoe: boolean; places: number[] }>();
  const note = ({ isFoe, place }: { isFoe: boolean; place: number }, what: string) => {
    const key = `${isFoe} ${what}`;
    const group = groups.get(key) ?? { isFoe, places: [] };
    groups.set(key, { ...group, places: [...group.places, place].sort() });
  };
  // The texts round up. Tiny errors of fractions must not make another whole number.
  const whole = (amount: number) => Math.ceil(amount - 1e-6);
  for (const one of struck) note(one, ` lose ${whole(one.amount)}`);
  for (const one of healed) note(one, ` get ${one.amounts.slice(0, 3).map(whole).join(' ')}`);
  for (const one of changed) {
    const seconds = Number.isFinite(one.seconds) ? one.seconds : 'ever';
    note(one, `: ${one.of} ${one.percent < 0 ? '-' : '+'}${Math.abs(one.percent)} % for ${seconds} s`);
  }
  for (const one of unseen) note(one, `: ${one.buff}, and nobody could see what it does`);
  for (const [key, { isFoe, places }] of groups) {
    const what = key.slice(key.indexOf(' ') + 1);
    const who = isAtRandom && places.length === 1 ? 'a foe' : `${isFoe ? 'foes' : 'friends'} ${places}`;
    claims.push(who + what);
  }
  return claims;
}

/** Tries the arts of heroes and the tricks of foes in a fight and compares each with its text. */
export function keepPromises(isWanted = (_level: number) => true, tables = buildPackage()): Promised[] {
  init('en', textTable('en'));
  StringUtils.DISABLE_NUMBER_FORMAT = true;
  const stage = new Rehearsal(tables);
  const all: Promised[] = [];
  for (const { id, name } of [...heroes, ...foes]) {
    const row: SkillSlots = { ...(sheet(ConfigType.Hero)[id] ?? sheet(ConfigType.Monster)[id]) };
    for (const slot of [1, 2] as const) {
      const thresholds = StringUtils.StringToStringArray(row[`SkillID${slot}Upgrade`]) ?? [];
      for (const [index, threshold] of thresholds.entries()) {
        if (!isWanted(index + 1)) continue;
        const skillID = Number(row[`SkillID${slot}`]) + index;
        const known = { skillID, level: index + 1, thresholds: thresholds.join(';'), attack: ATTACK, place: '' };
        const words = skillInWords(known)!;
        const text = words.skillDataList[0].Describle.replaceAll(/<[^>]*>/g, '');
        const art = Number(sheet(ConfigType.Skill)[skillID].AttackID);
        const did = happened(stage.perform(id, slot, art, Number(threshold)), text.includes('random'));
        const said = promised(text);
        const broken = [
          ...said.filter((claim) => !did.includes(claim)).map((claim) => `said: ${claim}`),
          ...did.filter((deed) => !said.includes(deed)).map((deed) => `did: ${deed}`),
        ];
        all.push({ master: name[2], art: words.Name, level: index + 1, text, broken });
      }
    }
  }
  StringUtils.DISABLE_NUMBER_FORMAT = false;
  return all;
}

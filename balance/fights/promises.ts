import { ConfigType } from '@content/ConfigType';
import { AttackTargetType } from '@content/kinds/fights';
import { buildPackage } from '@content/package';
import type { SkillSlots } from '@content/rows';
import { foes, heroes } from '@content/story';
import { textTable } from '@content/texts';
import { LANGUAGE_CODES, type LanguageCode } from '@content/texts/language';
import { init } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { skillInWords } from '@game/ui/UIHero/skillTips';
import { sheet } from '../simulation/hands';
import { ATTACK, type Performance, Rehearsal } from './Rehearsal';
import { readArt } from './readArt';

/** One level of an art: what players read of it in one language, and where that differs from what it did. */
export interface Promised {
  master: string;
  art: string;
  level: number;
  language: LanguageCode;
  text: string;
  /** The differences, each with what the text promises and what happened. Empty when the art keeps its word. */
  broken: string[];
}

/** What happened, in the words of `readArt`. */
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
  for (const one of healed) note(one, ` get ${one.amounts.map(whole).join(' ')}`);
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

/** Tries the arts of heroes and the tricks of foes in a fight and compares each with its text in every language. */
export function keepPromises(isWanted = (_level: number) => true, tables = buildPackage()): Promised[] {
  const texts = LANGUAGE_CODES.map((language) => [language, textTable(language)] as const);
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
        const cast = Number(sheet(ConfigType.Skill)[skillID].AttackID);
        const isAtRandom = sheet(ConfigType.SkillAttack)[cast].AttackTargetType === AttackTargetType.RandomEnemy;
        const did = happened(stage.perform(id, slot, cast, Number(threshold)), isAtRandom);
        const known = { skillID, level: index + 1, thresholds: thresholds.join(';'), attack: ATTACK, place: '' };
        for (const [language, table] of texts) {
          init(language, table);
          const { Name: art, skillDataList } = skillInWords(known)!;
          const text = skillDataList[0].Describle.replaceAll(/<[^>]*>/g, '');
          const said = readArt(text, language);
          const broken = [
            ...said.filter((claim) => !did.includes(claim)).map((claim) => `said: ${claim}`),
            ...did.filter((deed) => !said.includes(deed)).map((deed) => `did: ${deed}`),
          ];
          all.push({ master: name[2], art, level: index + 1, language, text, broken });
        }
      }
    }
  }
  StringUtils.DISABLE_NUMBER_FORMAT = false;
  return all;
}

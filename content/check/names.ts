/*
 * Collects readable names for the ids of fighters, arts, attacks and buffs, which checkContent
 * hands to Findings. It walks through the heroes and then the foes of the story, and nameArts
 * follows each fighter's skill slots from Skill to SkillAttack to Buff. All write to one map, so
 * the later name stays where ids are shared.
 */
import type { ConfigPackage } from '../package';
import type { SkillSlots } from '../rows';
import { foes, heroes, skills } from '../story';
import { tricks } from '../tables/tricks';
import type { Words } from '../words';
import { entries } from './references';

const inEnglish = (name: Words): string => name[2];

/** Who or what stands behind the numbers of the sheets, by sheet and id: "Buff 705521" is an art of Slow Poison's. */
export function namesIn({ Hero, Monster, Skill, SkillAttack }: ConfigPackage): Map<string, string> {
  const names = new Map<string, string>();
  const nameArts = (owner: string, fighter: SkillSlots & { AttackID: number }, artIn: (slot: number) => string) => {
    names.set(`SkillAttack ${fighter.AttackID}`, `${owner}, strike`);
    for (const slot of [1, 2, 3] as const) {
      const levels = entries(fighter[`SkillID${slot}Upgrade`]).length;
      for (let level = 1; level <= levels; level++) {
        // The levels of an art have consecutive ids: a slot that starts at 1001 with three upgrade
        // entries covers 1001 to 1003.
        const id = Number(fighter[`SkillID${slot}`]) + level - 1;
        const art = `${owner}, "${artIn(slot)}" ${level}`;
        const cast = Skill[id]?.AttackID;
        names.set(`Skill ${id}`, art);
        if (!cast) continue;
        names.set(`SkillAttack ${cast}`, art);
        names.set(`Buff ${SkillAttack[Number(cast)]?.BuffID}`, art);
      }
    }
  };
  for (const { id, key, name } of heroes) {
    // Every slot with upgrade entries needs a skill in the story, as the name is read from the
    // result without a test.
    const artIn = (slot: number) => skills.find((skill) => skill.hero === key && skill.slot === slot);
    names.set(`Hero ${id}`, inEnglish(name));
    if (Hero[id]) nameArts(inEnglish(name), Hero[id], (slot) => inEnglish(artIn(slot)!.name));
  }
  for (const { id, name, trick } of foes) {
    names.set(`Monster ${id}`, inEnglish(name));
    if (Monster[id]) nameArts(inEnglish(name), Monster[id], () => inEnglish(tricks[trick].name));
  }
  return names;
}

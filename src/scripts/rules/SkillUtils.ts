/*
 * Decides whether a skill slot is open at a given level, from the first entry of that slot's
 * upgrade column. The two static checks differ only in the sheet they take the row from and leave
 * the decision to `isSkillOpen`.
 */
import { ConfigType } from '@content/ConfigType';
import type { SkillSlots } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';

export type SkillSlot = 1 | 2 | 3;

/** Whether a fighter of that level has the skill of that slot; `row` is the fighter's own. */
export function isSkillOpen(row: SkillSlots | null, slot: SkillSlot, level: number): boolean {
  const first = StringUtils.GetStringArrayByIndex(row?.[`SkillID${slot}Upgrade`], 0);
  // The level itself counts: with a first entry of 3, level 2 is refused and level 3 passes.
  // Without an entry the slot stays closed at every level.
  return first !== null && level >= Number(first);
}

export class SkillUtils {
  static CheckHeroSkillUnlockByLevel(heroID: string | number, slot: SkillSlot, level: number): boolean {
    return isSkillOpen(ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID), slot, level);
  }

  static CheckEmemySkillUnlockByLevel(monsterID: string | number, slot: SkillSlot, level: number): boolean {
    return isSkillOpen(ConfigManager.Instance.GetConfigByType(ConfigType.Monster, monsterID), slot, level);
  }
}

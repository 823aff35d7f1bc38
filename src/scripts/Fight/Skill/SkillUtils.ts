import { ConfigType } from '@content/ConfigType';
import type { SkillSlots } from '@content/rows';
import { StringUtils } from '@game/Common/StringUtils';
import { ConfigManager } from '@game/Managers/ConfigManager';

/** Where a skill works. */
export enum SkillScope {
  None = 0,
  Fight = 1,
  Building = 2,
}

/** What a skill does. */
export enum SkillCategory {
  None = 0,
  DamageTarget = 1,
  HealTarget = 2,
  AddAttack = 3,
  ReduceAttack = 4,
  ReduceSkillDamage = 5,
  ReduceAttack2 = 6,
  ReduceBuildUpCost = 7,
  BuildProduceSpeedUp = 8,
  BuildProductionUp = 9,
}

/** Which buildings a hero's skills serve: a certain one, or all of a school. */
export enum SkillBuildTargetType {
  FixedBuiliding = 0,
  InternalKong = 1,
  ExternalKong = 2,
  PoisionKong = 3,
}

/** What brings out a skill in a fight. */
export enum SkillTriggerType {
  None = 0,
  Init = 1,
  HP = 2,
  Dead = 3,
  CD = 4,
}

/** A cast strikes, or gives its buff at once. */
export enum SkillType {
  None = 0,
  Attack = 1,
  Ability = 2,
}

/** How a cast gets to where it strikes. */
export enum TrackType {
  None = 0,
  FixPoint_Rotate = 1,
  Line = 2,
  Parabola = 3,
  CubicBezier = 4,
  /** A beam from the caster to his target. */
  FixPointLine = 5,
  FixPoint_NoRotate = 6,
}

/** Where a cast stands that does not fly. */
export enum FixPointPosType {
  None = 0,
  Self = 1,
  Target = 2,
  EnemiesCenter = 3,
}

/** One bullet for all, or one for each target. */
export enum MultiFlyEffectType {
  None = 0,
  Single = 1,
  Separate = 2,
}

export type SkillSlot = 1 | 2 | 3;

/** Whether somebody of that level has the skill of that slot; `row` is his own. */
export function isSkillOpen(row: SkillSlots | null, slot: SkillSlot, level: number): boolean {
  const first = StringUtils.GetStringArrayByIndex(row?.[`SkillID${slot}Upgrade`], 0);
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

/*
 * Turns the skills of the hero at work into plain factors by which a building's coins are
 * multiplied and its work time and upgrade price divided. The three factor getters differ only in
 * the category they hand to factorOf, which walks the hero's slots and multiplies the values of
 * skills that are unlocked, apply to this building and have that category. Nothing is cached, so a
 * change of level or hero counts at the next call.
 */
import { ConfigType } from '@content/ConfigType';
import { SkillBuildTargetType, SkillCategory, SkillScope } from '@content/kinds/fights';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { type SkillSlot, SkillUtils } from '../rules/SkillUtils';

export type HeroID = string | number | null;

const SKILL_SLOTS = [1, 2, 3] as const;

/** The effects that the skills of the hero at work have on his building. */
export class BuildSkillUtils {
  /** Factor on the coins of each load. */
  static GetHeroSkillCoinProduce(levelBuildingID: string, heroID: HeroID): number {
    return factorOf(SkillCategory.BuildProductionUp, levelBuildingID, heroID);
  }

  /** How many times faster the building works. */
  static GetHeroSkillProduceSpeedUp(levelBuildingID: string, heroID: HeroID): number {
    // The work time is divided by this: at factor 2, a load of 10 seconds takes 5000 milliseconds.
    return factorOf(SkillCategory.BuildProduceSpeedUp, levelBuildingID, heroID) || 1;
  }

  /** The divisor for the price of the building's next level. */
  static GetHeroSkillReduceBuildUpCost(levelBuildingID: string, heroID: HeroID): number {
    return factorOf(SkillCategory.ReduceBuildUpCost, levelBuildingID, heroID) || 1;
  }

  /** Whether the hero has reached the level at which this skill opens. */
  static CheckHeroBuildSkillUnlock(heroID: string | number, slot: SkillSlot): boolean {
    // The level comes from the player's hero data, so callers that calculate with another level
    // still get the skills open at the present one.
    const level = GameDataManager.Instance.HeroData.GetHeroLevelByID(heroID);
    return SkillUtils.CheckHeroSkillUnlockByLevel(heroID, slot, level);
  }

  static IsBuildSkillWorksOnCategory(
    levelBuildingID: string,
    skillID: string | number,
    category: SkillCategory,
    heroID: string | number,
  ): boolean {
    return (
      BuildSkillUtils.IsBuildSkillWorks(levelBuildingID, skillID, heroID) &&
      ConfigManager.Instance.GetConfigByType(ConfigType.Skill, skillID)?.SkillType === category
    );
  }

  static IsBuildSkillWorks(levelBuildingID: string, skillID: string | number, heroID: string | number): boolean {
    const config = ConfigManager.Instance;
    // Heroes target the general building, so the id of the town's level building is first resolved
    // to it.
    const buildingID = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID)?.BuildingID;
    const hero = config.GetConfigByType(ConfigType.Hero, heroID);
    if (!buildingID || !hero) return false;
    if (config.GetConfigByType(ConfigType.Skill, skillID)?.Type !== SkillScope.Building) return false;
    if (hero.BuildingTargetType === '') return false;
    if (hero.BuildingTargetType === SkillBuildTargetType.FixedBuiliding) return hero.BuildingTargetID === buildingID;
    // Any other target type is compared with the building's job, so one hero can suit several
    // buildings.
    return config.GetConfigByType(ConfigType.Building, buildingID)?.JobType === hero.BuildingTargetType;
  }
}

/** The product of the hero's skills of that kind. */
function factorOf(category: SkillCategory, levelBuildingID: string, heroID: HeroID): number {
  // 1 leaves products and quotients unchanged, so callers needn't check for a missing hero.
  if (!heroID) return 1;
  const skills = GameDataManager.Instance.HeroData.GetHeroSkillDataList(heroID);
  let factor = 1;
  for (const slot of SKILL_SLOTS) {
    const skillID = skills?.[slot]?.SkillID;
    if (!skillID || !BuildSkillUtils.CheckHeroBuildSkillUnlock(heroID, slot)) continue;
    if (!BuildSkillUtils.IsBuildSkillWorksOnCategory(levelBuildingID, skillID, category, heroID)) continue;
    // Skills compound: values 1.5 and 2 give 3, not 3.5. A missing or zero value counts as 1,
    // which keeps the factor usable as a divisor.
    factor *= ConfigManager.Instance.GetConfigByType(ConfigType.Skill, skillID)?.TriggerValue || 1;
  }
  return factor;
}

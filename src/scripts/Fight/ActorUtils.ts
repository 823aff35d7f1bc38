import { ConfigType } from '@content/ConfigType';
import type { FighterLevel, FighterStar } from '@content/rows';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { BuildSkillUtils } from './Skill/BuildSkillUtils';

type RowID = string | number;

/** What a level and a star make of a fighter. The same figures hold on every screen and in every fight. */
export class ActorUtils {
  static CalculateHeroAttack(level: RowID, star: RowID): number {
    return attackOf(heroLevel(level), heroStar(star));
  }

  static CalculateHeroHp(level: RowID, star: RowID): number {
    return healthOf(heroLevel(level), heroStar(star));
  }

  static CalculateHeroFightPower(level: RowID, star: RowID): number {
    return powerOf(heroLevel(level), heroStar(star));
  }

  static CalculateEnemyFightPower(level: RowID, star: RowID): number {
    return powerOf(enemyLevel(level), enemyStar(star));
  }

  /** How many times more a building earns with this hero at work. */
  static CalculateIncomeAddValue(heroID: RowID, level: RowID, star: RowID, levelBuildingID: string): number {
    const own = (heroLevel(level)?.IncomeMultiple ?? 1) * (heroStar(star)?.IncomeMultiple ?? 1);
    return own * BuildSkillUtils.GetHeroSkillCoinProduce(levelBuildingID, heroID);
  }
}

const heroLevel = (level: RowID) => ConfigManager.Instance.GetConfigByType(ConfigType.HeroLevelUp, level);
const heroStar = (star: RowID) => ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, star);
const enemyLevel = (level: RowID) => ConfigManager.Instance.GetConfigByType(ConfigType.MonsterLevelUp, level);
const enemyStar = (star: RowID) => ConfigManager.Instance.GetConfigByType(ConfigType.MonsterStar, star);

const attackOf = (level: FighterLevel | null, star: FighterStar | null): number =>
  (level?.Attack ?? 0) * (star?.AttackMultiple ?? 1);

const healthOf = (level: FighterLevel | null, star: FighterStar | null): number =>
  (level?.HP ?? 0) * (star?.HPMultiple ?? 1);

const powerOf = (level: FighterLevel | null, star: FighterStar | null): number =>
  Math.ceil(((attackOf(level, star) / (level?.AttackSpeed || 1)) * healthOf(level, star)) / 1000);

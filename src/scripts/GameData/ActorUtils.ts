import { ConfigType } from '@content/ConfigType';
import type { FighterLevel, FighterStar, List } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { FightConfigUtils } from '../rules/FightConfigUtils';
import { BuildSkillUtils } from './BuildSkillUtils';

type RowID = string | number;

/** The values of fighters by level and star. The same formulas hold on every screen and in every fight. */
export class ActorUtils {
  static CalculateHeroAttack(level: RowID, star: RowID): number {
    return attackOf(heroLevel(level), heroStar(star));
  }

  static CalculateHeroDefense(level: RowID, star: RowID): number {
    return defenseOf(heroLevel(level), heroStar(star));
  }

  static CalculateHeroHp(level: RowID, star: RowID): number {
    return healthOf(heroLevel(level), heroStar(star));
  }

  static CalculateHeroFightPower(level: RowID, star: RowID): number {
    return powerOf(heroLevel(level), heroStar(star));
  }

  // The tables for enemies depend on the kind of the present fight.

  static CalculateEnemyAttack(level: RowID, star: RowID): number {
    return attackOf(...enemy(level, star));
  }

  static CalculateEnemyDefense(level: RowID, star: RowID): number {
    return defenseOf(...enemy(level, star));
  }

  static CalculateEnemyHp(level: RowID, star: RowID): number {
    return healthOf(...enemy(level, star));
  }

  /** 0 for an empty place. */
  static CalculateEnemyFightPower(level: RowID, star: RowID): number {
    return Number(level) > 0 && Number(star) > 0 ? powerOf(...enemy(level, star)) : 0;
  }

  /** How often a skill has risen at that level, counted from 1; `levels` are those at which it does. */
  static GetActorSkillLevel(levels: List, level: number): number {
    const steps = StringUtils.StringToStringArray(levels) ?? [];
    return Math.max(1, steps.findLastIndex((step) => Number(step) <= level) + 1);
  }

  /** The factor by which this hero at work raises a building's earnings. */
  static CalculateIncomeAddValue(heroID: RowID, level: RowID, star: RowID, levelBuildingID: string): number {
    const own = (heroLevel(level)?.IncomeMultiple ?? 1) * (heroStar(star)?.IncomeMultiple ?? 1);
    return own * BuildSkillUtils.GetHeroSkillCoinProduce(levelBuildingID, heroID);
  }
}

const heroLevel = (level: RowID) => ConfigManager.Instance.GetConfigByType(ConfigType.HeroLevelUp, level);
const heroStar = (star: RowID) => ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, star);

type Rows = [level: FighterLevel | null, star: FighterStar | null];

const enemy = (level: RowID, star: RowID): Rows => [
  FightConfigUtils.GetEnemyLevelUpConfig(level),
  FightConfigUtils.GetEnemyStarConfig(star),
];

const attackOf = (...[level, star]: Rows): number => (level?.Attack ?? 0) * (star?.AttackMultiple ?? 1);
const defenseOf = (...[level, star]: Rows): number => (level?.Defense ?? 0) * (star?.DefenceMultiple ?? 1);
const healthOf = (...[level, star]: Rows): number => (level?.HP ?? 0) * (star?.HPMultiple ?? 1);

const powerOf = (...[level, star]: Rows): number =>
  Math.ceil(((attackOf(level, star) / (level?.AttackSpeed || 1)) * healthOf(level, star)) / 1000);

import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/GameData/ActorUtils';

/** What a level and a star make of a hero. */
export interface HeroFigures {
  /** How many times more a building earns with the hero, before his skills. */
  income: number;
  attack: number;
  health: number;
}

export function figuresOf(level: number, star: number): HeroFigures {
  const config = ConfigManager.Instance;
  return {
    income:
      (config.GetConfigByType(ConfigType.HeroLevelUp, level)?.IncomeMultiple ?? 1) *
      (config.GetConfigByType(ConfigType.HeroStar, star)?.IncomeMultiple ?? 1),
    attack: ActorUtils.CalculateHeroAttack(level, star),
    health: ActorUtils.CalculateHeroHp(level, star),
  };
}

/** How every screen writes them. */
export const inWords: Record<keyof HeroFigures, (value: number) => string> = {
  income: (value) => `x${StringUtils.NumberFormatter(value)}`,
  attack: (value) => StringUtils.NumberFormatter(Math.ceil(value)),
  health: (value) => StringUtils.NumberFormatter(Math.round(value)),
};

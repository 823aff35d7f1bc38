/*
 * Looks up an opponent's own row, level row and star row in the sheets that fit the present fight.
 * The three lookups share one test of `fightOfNow.mode`, so their rows belong together only while
 * the mode stays the same between the calls.
 */
import { ConfigType } from '@content/ConfigType';
import type { FighterLevel, FighterLook, FighterStar, SkillSlots } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { FightMode, fightOfNow } from './FightMode';

/** The tables of the opponents: heroes in the arena, guards everywhere else. */
export class FightConfigUtils {
  /**
   * Evaluated at each lookup, so the mode has to be set before opponents are read.
   */
  private static get isArena(): boolean {
    return fightOfNow.mode === FightMode.Arena;
  }

  static GetEnemyConfig(id: string | number): (FighterLook & SkillSlots) | null {
    return ConfigManager.Instance.GetConfigByType(FightConfigUtils.isArena ? ConfigType.Hero : ConfigType.Monster, id);
  }

  static GetEnemyLevelUpConfig(level: string | number): FighterLevel | null {
    return ConfigManager.Instance.GetConfigByType(
      FightConfigUtils.isArena ? ConfigType.HeroLevelUp : ConfigType.MonsterLevelUp,
      level,
    );
  }

  static GetEnemyStarConfig(star: string | number): FighterStar | null {
    return ConfigManager.Instance.GetConfigByType(
      FightConfigUtils.isArena ? ConfigType.HeroStar : ConfigType.MonsterStar,
      star,
    );
  }
}

import { ConfigType } from '@content/ConfigType';
import type { FighterLook } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { FightConfigUtils } from '@game/rules/FightConfigUtils';
import { FightUtils, type JoinActorData } from '@game/rules/FightUtils';
import type { BattleManager } from '../BattleManager';
import type { Actor } from './Actor';
import { Enemy } from './Enemy';
import { Hero } from './Hero';

/** Fighters who can't strike are not placed: the fight would never end. */
const canStrike = ({ AttackID }: FighterLook): boolean =>
  ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, AttackID) !== null;

/** A hero of the player, with the values of his level and star. */
export function createHero(battle: BattleManager, entry: JoinActorData): Actor | null {
  const { ItemID, ItemLevel, ItemStar } = entry;
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, ItemID);
  const level = ConfigManager.Instance.GetConfigByType(ConfigType.HeroLevelUp, ItemLevel);
  const star = ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, ItemStar);
  if (!row || !level || !star || !canStrike(row)) return null;
  return new Hero(battle, FightUtils.HeroUIDCounter, entry, {
    row,
    level,
    attack: ActorUtils.CalculateHeroAttack(ItemLevel, ItemStar),
    defense: ActorUtils.CalculateHeroDefense(ItemLevel, ItemStar),
    hp: ActorUtils.CalculateHeroHp(ItemLevel, ItemStar),
  });
}

/** An opponent for the present kind of fight. */
export function createEnemy(battle: BattleManager, entry: JoinActorData): Actor | null {
  const { ItemID, ItemLevel, ItemStar } = entry;
  const row = FightConfigUtils.GetEnemyConfig(ItemID);
  const level = FightConfigUtils.GetEnemyLevelUpConfig(ItemLevel);
  const star = FightConfigUtils.GetEnemyStarConfig(ItemStar);
  if (!row || !level || !star || !canStrike(row)) return null;
  return new Enemy(battle, FightUtils.MonsterUIDCounter, entry, {
    row,
    level,
    attack: ActorUtils.CalculateEnemyAttack(ItemLevel, ItemStar),
    defense: ActorUtils.CalculateEnemyDefense(ItemLevel, ItemStar),
    hp: ActorUtils.CalculateEnemyHp(ItemLevel, ItemStar),
  });
}

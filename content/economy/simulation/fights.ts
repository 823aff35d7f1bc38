/** Whom a player sends to fight, and against whom. */
import { ConfigType } from '@content/ConfigType';
import { ActorUtils } from '@game/Fight/ActorUtils';
import { EmbattleManager } from '@game/Fight/EmbattleManager';
import { FightMode } from '@game/Fight/FightMode';
import { timeFight } from '@game/Fight/fightOut';
import { foePower, seatedIn } from '@game/Fight/lineups';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { chapter, heroes, own, placeOf, sheet } from './hands';
import { quietly } from './world';

/** A fight that waits for the player. */
export interface Challenge {
  mode: FightMode;
  data: unknown;
  /** The figure over the guards. */
  power: number;
  /** Where it is, to know it again. */
  place: string;
}

export function houseFight(house: ItemModel_Building): Challenge {
  const data = { levelBuildingID: Number(house.ItemID), levelID: chapter().LevelID, chapterID: chapter().ItemID };
  return { mode: FightMode.Occupy, data, power: guardPower(house), place: house.ItemID };
}

export const guardPower = (house: ItemModel_Building): number =>
  seatedIn(placeOf(house), 'Monster', 'Monstet')
    .map(({ ItemLevel, ItemStar }) => ActorUtils.CalculateEnemyFightPower(ItemLevel, ItemStar))
    .reduce((sum, power) => sum + power, 0);

export function escortFight(): Challenge {
  const { LevelID: levelID } = own().GetDataByType(SaveDataType.Hubiao);
  const power = foePower(sheet(ConfigType.PVE1HuBiao)[levelID]);
  return { mode: FightMode.Hubiao, data: { levelID }, power, place: String(levelID) };
}

/** The strongest heroes take the places of the line-up. The first is the strongest of all. */
export function lineUp(): HeroEntry[] {
  const record = own().GetDataByType(SaveDataType.Fight);
  const power = new Map(
    heroes().map((hero) => [hero, ActorUtils.CalculateHeroFightPower(hero.HeroLevel, hero.HeroStarID)]),
  );
  const team = [...power.keys()]
    .sort((one, other) => power.get(other)! - power.get(one)!)
    .slice(0, record.GetUnlockFightPosCount());
  if (team.some(({ HeroID }) => !record.FightingHeros.includes(HeroID))) {
    const lineup = EmbattleManager.Instance;
    for (const place of record.FightingHeros.keys()) lineup.SetHeroExitFightByPID(place);
    for (const { HeroID } of team) lineup.SetHeroGoFight(HeroID);
  }
  return team;
}

/** The figure over the player's own people. */
export function ownPower(): number {
  lineUp();
  return EmbattleManager.Instance.TotalPower;
}

/** What is won is the player's. */
export function fight({ mode, data }: Challenge): { isWon: boolean; seconds: number } {
  const outcome = quietly(() => timeFight(mode, data));
  if (!outcome) throw new Error(`Nobody fights in ${FightMode[mode]}`);
  return { isWon: outcome.result === 'Win', seconds: outcome.seconds };
}

import { ConfigType } from '@content/ConfigType';
import { worthOfArts } from '@content/kinds/heroes';
import type { Optional } from '@content/rows/cells';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { JoinActorData } from '../rules/FightUtils';
import { ActorUtils } from './ActorUtils';
import { GameDataManager } from './GameDataManager';

const PLACES = [1, 2, 3, 4, 5] as const;

/**
 * The fighters of a row. Their columns are `Monster1ID`, `Monster1Star` and `Monster1Level`, or begin with `Hero`. A
 * place stays empty unless all three are filled. For guards of buildings the column is `Monstet1Level`.
 */
export function seatedIn(
  row: object,
  who: 'Monster' | 'Hero' = 'Monster',
  levelOf: 'Monster' | 'Monstet' | 'Hero' = who,
): JoinActorData[] {
  const cells = row as Record<string, Optional>;
  return PLACES.flatMap((place) => {
    const id = cells[`${who}${place}ID`];
    const star = cells[`${who}${place}Star`];
    const level = cells[`${levelOf}${place}Level`];
    if (!id || !star || !level) return [];
    return [{ ItemID: String(id), ItemStar: Number(star), ItemLevel: Number(level), PID: place - 1 }];
  });
}

/** The fight power of a stage's enemies. */
export const foePower = (stage: object): number => powerOf(seatedIn(stage));

/** The fight power of a building's guards. */
export const guardPower = (house: object): number => powerOf(seatedIn(house, 'Monster', 'Monstet'));

const powerOf = (foes: JoinActorData[]): number =>
  sum(foes.map(({ ItemLevel, ItemStar }) => ActorUtils.CalculateEnemyFightPower(ItemLevel, ItemStar)));

/** The fight power of a rival's heroes. */
export const rivalPower = (lineup: object): number =>
  sum(
    seatedIn(lineup, 'Hero').map(({ ItemLevel, ItemStar }) => ActorUtils.CalculateHeroFightPower(ItemLevel, ItemStar)),
  );

/**
 * How much one of the player's heroes is worth in a fight: his power, and his arts, which the power leaves out. Whoever
 * chooses a team for the player chooses by this.
 */
export function worthInFight(heroID: string): number {
  const { HeroData } = GameDataManager.Instance;
  const quality = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID)?.Quality;
  const power = ActorUtils.CalculateHeroFightPower(HeroData.GetHeroLevelByID(heroID), HeroData.GetHeroStarByID(heroID));
  return power * (worthOfArts[quality ?? 0] ?? 1);
}

const sum = (numbers: number[]): number => numbers.reduce((total, number) => total + number, 0);

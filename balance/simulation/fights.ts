/** Whom a player sends to fight, and against whom. */
import { ConfigType } from '@content/ConfigType';
import { callRivals, rivalsPrice } from '@game/deeds/arena';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import {
  type Course,
  challengeOf,
  chapterIdOf,
  chapterRow,
  fightersOf,
  hasFallen,
  isGateOpen,
  mayEnter,
  mayJoin,
  stageRow,
  stagesWon,
  WULIN,
} from '@game/deeds/gauntlet';
import { isOpen } from '@game/deeds/jianghu';
import { timeFight } from '@game/Fight/fightOut';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { CHALLENGES } from '@game/GameData/Items/SaveData_Challenge';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { foePower, rivalPower, seatedIn } from '@game/GameData/lineups';
import { FightMode } from '@game/rules/FightMode';
import { FightResultType } from '@game/rules/FightUtils';
import { chapter, heroes, own, placeOf, sheet } from './hands';
import { best } from './shopping';
import { quietly } from './world';

/** A fight that waits for the player. */
export interface Challenge {
  mode: FightMode;
  data: unknown;
  /** The figures over both sides. */
  guards: number;
  own: number;
  /** Where it is, to know it again. */
  place: string;
  /** Who goes, where that is chosen anew each time. */
  team?: HeroEntry[];
}

const powerOf = ({ HeroLevel, HeroStarID }: HeroEntry): number =>
  ActorUtils.CalculateHeroFightPower(HeroLevel, HeroStarID);

// The line-up

/** The strongest heroes take its places. The first is the strongest of all. */
export function lineUp(): HeroEntry[] {
  const record = own().GetDataByType(SaveDataType.Fight);
  const team = strongest(heroes(), powerOf);
  if (team.some(({ HeroID }) => !record.FightingHeros.includes(HeroID))) {
    for (const place of record.FightingHeros.keys()) EmbattleManager.Instance.SetHeroExitFightByPID(place);
    send(team);
  }
  return team;
}

/** As many as there are places. */
function strongest(candidates: readonly HeroEntry[], strengthOf: (hero: HeroEntry) => number): HeroEntry[] {
  const strength = new Map(candidates.map((hero) => [hero, strengthOf(hero)]));
  return [...candidates]
    .sort((one, other) => strength.get(other)! - strength.get(one)!)
    .slice(0, own().GetDataByType(SaveDataType.Fight).GetUnlockFightPosCount());
}

function send(team: readonly HeroEntry[]): void {
  for (const { HeroID } of team) EmbattleManager.Instance.SetHeroGoFight(HeroID);
}

/** Whoever stood there last time goes home first. */
function sendOnly(team: readonly HeroEntry[]): void {
  for (const { PID } of EmbattleManager.Instance.GetHerosInFight()) EmbattleManager.Instance.SetHeroExitFightByPID(PID);
  send(team);
}

export function ownPower(): number {
  lineUp();
  return EmbattleManager.Instance.TotalPower;
}

// Who waits

export function houseFight(house: ItemModel_Building): Challenge {
  const data = { levelBuildingID: Number(house.ItemID), levelID: chapter().LevelID, chapterID: chapter().ItemID };
  return { mode: FightMode.Occupy, data, guards: guardPower(house), own: ownPower(), place: house.ItemID };
}

export const guardPower = (house: ItemModel_Building): number =>
  seatedIn(placeOf(house), 'Monster', 'Monstet')
    .map(({ ItemLevel, ItemStar }) => ActorUtils.CalculateEnemyFightPower(ItemLevel, ItemStar))
    .reduce((sum, power) => sum + power, 0);

export function escortFight(): Challenge {
  const { LevelID: levelID } = own().GetDataByType(SaveDataType.Hubiao);
  const guards = foePower(sheet(ConfigType.PVE1HuBiao)[levelID]);
  return { mode: FightMode.Hubiao, data: { levelID }, guards, own: ownPower(), place: `escort ${levelID}` };
}

/** Whoever waits elsewhere in the jianghu today. */
export const sideFights = (): Challenge[] => [
  ...arenaFight(),
  ...(isOpen('wulin') ? stageFight(WULIN) : []),
  ...(isOpen('challenge') ? CHALLENGES.filter(isGateOpen).flatMap((school) => stageFight(challengeOf(school))) : []),
];

/** The weakest of today's rivals. */
function arenaFight(): Challenge[] {
  const record = own().GetDataByType(SaveDataType.Arena);
  if (!isOpen('arena') || record.RemainChallengeTimes <= 0) return [];
  record.CheckAutoRefreshOpponents();
  const strengthOf = (id: string) => rivalPower(sheet(ConfigType.PVPLunJian)[id]);
  const weakest = () => {
    const open = record.Opponents.filter(({ result }) => result === FightResultType.None);
    return best(open, ({ opponentID }) => -strengthOf(opponentID));
  };
  // Others may be easier, and the first of the day cost nothing.
  const first = weakest();
  if (first && strengthOf(first.opponentID) > ownPower() && !rivalsPrice()) callRivals();
  const rival = weakest();
  if (!rival) return [];
  const data = { arenaRank: record.ArenaRank, opponentData: rival };
  const guards = strengthOf(rival.opponentID);
  return [{ mode: FightMode.Arena, data, guards, own: ownPower(), place: `arena ${rival.opponentID}` }];
}

function stageFight(course: Course): Challenge[] {
  const chapterID = chapterIdOf(course);
  const chapter = chapterRow(course, chapterID);
  if (!chapter || !mayEnter(course)) return [];
  const levelID = chapter.StartID + stagesWon(course);
  const row = stageRow(course, levelID);
  if (!row) return [];
  const fighters = fightersOf(course);
  const strengthOf = (hero: HeroEntry) => powerOf(hero) * fighters.healthShare(hero.HeroID);
  const fit = heroes().filter(({ HeroID }) => mayJoin(course, HeroID) && !hasFallen(course, HeroID));
  const team = strongest(fit, strengthOf);
  return [
    {
      mode: course.mode,
      data: { levelID, chapterID, challengeType: course.type },
      guards: foePower(row),
      own: team.reduce((sum, hero) => sum + strengthOf(hero), 0),
      place: `${FightMode[course.mode]} ${levelID}`,
      team,
    },
  ];
}

// The fight

/** What is won is the player's. */
export function fight({ mode, data, team }: Challenge): { isWon: boolean; seconds: number } {
  const outcome = quietly(() => timeFight(mode, data, () => team && sendOnly(team)));
  if (!outcome) throw new Error(`Nobody fights in ${FightMode[mode]}`);
  return { isWon: outcome.result === 'Win', seconds: outcome.seconds };
}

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
import { CHALLENGES, isGateOpen } from '@game/GameData/Items/SaveData_Challenge';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { foePower, rivalPower, seatedIn, worthInFight } from '@game/GameData/lineups';
import { FightMode } from '@game/rules/FightMode';
import { FightResultType } from '@game/rules/FightUtils';
import { chapter, heroes, own, placeOf, sheet } from './hands';
import { best } from './shopping';
import { quietly } from './world';

/** A fight that waits for the player. */
export interface Challenge {
  mode: FightMode;
  data: unknown;
  /** The power of both sides, as the line-up shows it. */
  guards: number;
  own: number;
  /** Names the place of the fight, to know it again. */
  place: string;
  /** The heroes who fight, where they are chosen anew for each fight. */
  team?: HeroEntry[];
}

const powerOf = ({ HeroLevel, HeroStarID }: HeroEntry): number =>
  ActorUtils.CalculateHeroFightPower(HeroLevel, HeroStarID);
const worthOf = ({ HeroID }: HeroEntry): number => worthInFight(HeroID);

// The line-up

/** Puts the best heroes into the line-up, as the button for it does. */
export function lineUp(): HeroEntry[] {
  const record = own().GetDataByType(SaveDataType.Fight);
  const team = bestFive(heroes(), worthOf);
  if (team.some(({ HeroID }) => !record.FightingHeros.includes(HeroID))) {
    for (const place of record.FightingHeros.keys()) EmbattleManager.Instance.SetHeroExitFightByPID(place);
    send(team);
  }
  return team;
}

/** The best candidates, as many as the line-up has places. */
function bestFive(candidates: readonly HeroEntry[], worthOf: (hero: HeroEntry) => number): HeroEntry[] {
  const worth = new Map(candidates.map((hero) => [hero, worthOf(hero)]));
  return [...candidates]
    .sort((one, other) => worth.get(other)! - worth.get(one)!)
    .slice(0, own().GetDataByType(SaveDataType.Fight).GetUnlockFightPosCount());
}

function send(team: readonly HeroEntry[]): void {
  for (const { HeroID } of team) EmbattleManager.Instance.SetHeroGoFight(HeroID);
}

/** Empties the line-up and fills it with the team. */
function sendOnly(team: readonly HeroEntry[]): void {
  for (const { PID } of EmbattleManager.Instance.GetHerosInFight()) EmbattleManager.Instance.SetHeroExitFightByPID(PID);
  send(team);
}

function ownPower(): number {
  lineUp();
  return EmbattleManager.Instance.TotalPower;
}

// Fights that wait for the player

export function houseFight(house: ItemModel_Building): Challenge {
  const data = { levelBuildingID: Number(house.ItemID), levelID: chapter().LevelID, chapterID: chapter().ItemID };
  return { mode: FightMode.Occupy, data, guards: guardPower(house), own: ownPower(), place: house.ItemID };
}

const guardPower = (house: ItemModel_Building): number =>
  seatedIn(placeOf(house), 'Monster', 'Monstet')
    .map(({ ItemLevel, ItemStar }) => ActorUtils.CalculateEnemyFightPower(ItemLevel, ItemStar))
    .reduce((sum, power) => sum + power, 0);

export function escortFight(): Challenge {
  const { LevelID: levelID } = own().GetDataByType(SaveDataType.Hubiao);
  const guards = foePower(sheet(ConfigType.PVE1HuBiao)[levelID]);
  return { mode: FightMode.Hubiao, data: { levelID }, guards, own: ownPower(), place: `escort ${levelID}` };
}

/** Today's fights outside of town, without those of the escort. */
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
  // Other rivals may be easier, and the first change of rivals each day costs nothing.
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
  const left = ({ HeroID }: HeroEntry) => fighters.healthShare(HeroID);
  const fit = heroes().filter(({ HeroID }) => mayJoin(course, HeroID) && !hasFallen(course, HeroID));
  const team = bestFive(fit, (hero) => left(hero) * worthOf(hero));
  return [
    {
      mode: course.mode,
      data: { levelID, chapterID, challengeType: course.type },
      guards: foePower(row),
      own: team.reduce((sum, hero) => sum + left(hero) * powerOf(hero), 0),
      place: `${FightMode[course.mode]} ${levelID}`,
      team,
    },
  ];
}

// The fight

/** Plays a fight to its end. The player gets what it pays. */
export function fight({ mode, data, team }: Challenge): { isWon: boolean; seconds: number } {
  const outcome = quietly(() => timeFight(mode, data, () => team && sendOnly(team)));
  if (!outcome) throw new Error(`Nobody fights in ${FightMode[mode]}`);
  return { isWon: outcome.result === 'Win', seconds: outcome.seconds };
}

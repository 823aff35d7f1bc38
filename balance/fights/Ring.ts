import { ConfigType } from '@content/ConfigType';
import type { HeroQuality } from '@content/kinds/heroes';
import { buildPackage, type ConfigPackage } from '@content/package';
import { numbers } from '@content/written';
import { random } from '@engine';
import { MathUtils } from '@game/Common/MathUtils';
import { fightOut } from '@game/Fight/fightOut';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { rivalPower } from '@game/GameData/lineups';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import { FightMode } from '@game/rules/FightMode';
import { FightResultType } from '@game/rules/FightUtils';
import { lineUp } from '../simulation/fights';
import { people } from '../simulation/habits';
import { heroes, own, sheet } from '../simulation/hands';
import { type Fought, Player } from '../simulation/Player';
import { beginGame, quietly } from '../simulation/world';

export interface Fighter {
  id: string;
  level: number;
  star: number;
}
export type Team = readonly Fighter[];

/** Whom a player could send into the arena on a morning, and how far he had come there. Ranks are counted from 0. */
export interface Visitor {
  rank: number;
  /** The team that the game chooses, and that of the highest numbers. */
  best: Team;
  mighty: Team;
}

/** The id of a rival whom nobody else meets. */
const STRANGER = 999999;
const SEATS = 5;
/** A star that all qualities are given when only their arts are compared. */
const STAR = 1111;

const powerOf = ({ level, star }: Fighter): number => ActorUtils.CalculateHeroFightPower(level, star);
export const teamPower = (team: Team): number => team.reduce((sum, hero) => sum + powerOf(hero), 0);

/**
 * The teams that simulated players have on the mornings of so many days, from the day on which the arena opens, and all
 * fights of these days.
 */
export function travels(names: readonly (keyof typeof people)[], days: number, lastRank = 44) {
  const visitors: Visitor[] = [];
  const fights: Fought[] = [];
  for (const name of names) {
    const onMorning = () => {
      const rank = own().GetDataByType(SaveDataType.Arena).ArenaRank - ArenaUtils.ArenaRankStart;
      const best = lineUp().map(fighter);
      const mighty = heroes()
        .map(fighter)
        .sort((one, other) => powerOf(other) - powerOf(one));
      if (best.length === SEATS && rank < lastRank) visitors.push({ rank, best, mighty: mighty.slice(0, SEATS) });
    };
    fights.push(...new Player(people[name], 1).play({ days, isFaithful: true, onMorning }).fights);
  }
  return { visitors, fights };
}

const fighter = ({ HeroID, HeroLevel, HeroStarID }: ReturnType<typeof heroes>[number]): Fighter => ({
  id: String(HeroID),
  level: HeroLevel,
  star: Number(HeroStarID),
});

/** An arena in which any team can fight any rival. */
export class Ring {
  private readonly tables = buildPackage();

  constructor(seed = 1) {
    quietly(() => beginGame(seed, this.tables));
    random.seed(seed);
    for (const hero of Object.keys(this.tables.Hero)) quietly(() => own().HeroData.AddHero(hero));
    own().GetDataByType(SaveDataType.Fight).FightHerosInited = true;
  }

  /** The ids of the rivals who belong to a rank. The others on its list are those of the next one. */
  rivalsOf(rank: number): string[] {
    const idsAt = (place: number) => String(sheet(ConfigType.PVPRank)[ArenaUtils.ArenaRankStart + place].RankEnemy);
    const before = rank ? idsAt(rank - 1).split(';') : [];
    const here = idsAt(rank).split(';');
    return rank ? here.filter((id) => before.includes(id)) : here.slice(0, here.length / 2);
  }

  powerOf(rival: string): number {
    return rivalPower(sheet(ConfigType.PVPLunJian)[rival]);
  }

  wins(team: Team, opponentID: string): boolean {
    const { HeroData } = GameDataManager.Instance;
    for (const { id, level, star } of team) {
      Object.assign(HeroData.GetHeroDataByID(id) ?? {}, { HeroLevel: level, HeroStarID: star });
    }
    own().GetDataByType(SaveDataType.Fight).FightingHeros = numbers(SEATS, 0).map((place) => team[place]?.id ?? null);
    const opponentData = { opponentID, index: 0, playerName: '', avatar: '', result: FightResultType.None };
    const arenaRank = ArenaUtils.ArenaRankStart;
    return quietly(() => fightOut(FightMode.Arena, { arenaRank, opponentData })) === 'Win';
  }

  /**
   * How many times the power of their opponents five heroes of a quality make up for by better arts: with so much less
   * they still win half of their fights.
   */
  worthOfArts(quality: HeroQuality, than: HeroQuality): number {
    const draw = (kind: HeroQuality, level: number): Team =>
      MathUtils.getRandomArrayElements(
        Object.keys(this.tables.Hero).filter((id) => this.tables.Hero[id].Quality === kind),
        SEATS,
      ).map((id) => ({ id, level, star: STAR }));
    const top = 150;
    const isEven = (level: number): boolean => {
      const won = numbers(200).filter(() => {
        this.tables.PVPLunJian[STRANGER] = asRival(draw(than, top));
        return this.wins(draw(quality, level), String(STRANGER));
      });
      return won.length <= 100;
    };
    let level = top;
    while (level > 1 && !isEven(level)) level--;
    return powerOf({ id: '', level: top, star: STAR }) / powerOf({ id: '', level, star: STAR });
  }
}

const asRival = (team: Team): ConfigPackage['PVPLunJian'][string] =>
  Object.fromEntries(
    team.flatMap(({ id, level, star }, index) => [
      [`Hero${index + 1}ID`, Number(id)],
      [`Hero${index + 1}Star`, star],
      [`Hero${index + 1}Level`, level],
    ]),
  ) as never;

/** How strong a team is shown beside its rival, from and to so many times his power. */
export const ODDS = [
  [0.67, 0.9],
  [0.9, 1.1],
  [1.1, 1.5],
] as const;

/** A player meets rivals of his rank with the teams of those who stood at most so many ranks away. */
const NEAR = 4;

/**
 * The share of fights that players win in a rank, for each of the `ODDS`. Undefined where nobody ever comes with such a
 * team.
 */
export function winsInRank(
  ring: Ring,
  rank: number,
  teams: readonly Visitor[],
  whose: 'best' | 'mighty',
  fights: number,
) {
  const near = teams.filter((one) => Math.abs(one.rank - rank) <= NEAR).map((one) => one[whose]);
  return ODDS.map(([from, to]) => {
    const results = ring.rivalsOf(rank).flatMap((rival) => {
      const power = ring.powerOf(rival);
      const fitting = near.filter((team) => teamPower(team) >= from * power && teamPower(team) < to * power);
      if (!fitting.length) return [];
      return numbers(fights).map(() => ring.wins(MathUtils.getRandomArrayElements(fitting, 1)[0], rival));
    });
    return results.length ? results.filter(Boolean).length / results.length : undefined;
  });
}

import { parameters } from '@content/economy/parameters';
import { buildPackage } from '@content/package';
import { heroes, type Quality, towns } from '@content/story';
import { type Guard, guards, muster } from '@content/tables/guards';
import { numbers } from '@content/written';
import { MathUtils } from '@game/Common/MathUtils';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { BattleManager } from '@game/Fight/BattleManager';
import { fightOut } from '@game/Fight/fightOut';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { guardPower } from '@game/GameData/lineups';
import { FightMode } from '@game/rules/FightMode';
import { beginGame } from '../simulation/world';
import { Measures } from './Measures';

/** The id of a house that no town has; each fight gives it new guards. */
const HOUSE = 999999;
/** Ids of test rows in `HeroStar`: one for each quality, counted from here. */
const STARS = 9990;

/**
 * From the health that is left to the strength of an even match: a side that keeps a tenth of its health could face
 * others who are 4.5 % stronger.
 */
export const PER_MARGIN = 0.45;

const draw = MathUtils.getRandomArrayElements;

const everybody: readonly string[] = heroes.map(({ id }) => String(id));
export const anyTeam = (): string[] => draw(everybody, 5);

const some = (quality: Quality, count: number): string[] =>
  draw(
    heroes.filter((hero) => hero.quality === quality).map(({ id }) => String(id)),
    count,
  );

/** Five heroes such as players bring to a town: one legend more for every sixth town, up to four, and epic heroes. */
export function usualTeam(town: number): string[] {
  const legends = Math.min(4, Math.round(town / 6.5));
  return draw([...some('Legend', legends), ...some('Epic', 5 - legends)], 5);
}

/** Five foes who could stand together in some town, at level 1. */
export const anyGang = (): Guard[] =>
  muster([1, 1, 1, 1, 1], draw(towns, 1)[0].foes, MathUtils.getBetweenRandom(0, 60));

/**
 * Fights for measuring: five heroes against five guards, by the rules of the game. All are of one level, and without
 * stars only their skills and places tell the heroes apart.
 */
export class Lab {
  private readonly tables = buildPackage();
  private readonly house = { ...Object.values(this.tables.LevelBuilding)[0] };

  constructor(
    readonly level: number,
    private readonly withStars = false,
  ) {
    this.tables.LevelBuilding[HOUSE] = this.house;
    this.weaken(1);
    beginGame(1, this.tables);
    const { HeroData } = GameDataManager.Instance;
    for (const place of numbers(5, 0)) this.lineup.SetHeroFightPosUnlock(place);
    this.lineup.FightHerosInited = true;
    for (const hero of everybody) {
      HeroData.AddHero(hero);
      const HeroStarID = STARS + this.tables.Hero[hero].Quality;
      Object.assign(HeroData.GetHeroDataByID(hero) ?? {}, { HeroLevel: level, HeroStarID });
    }
  }

  private get lineup() {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  }

  /** Sets the strength of all heroes to that of foes of their level, divided by `times`. */
  private weaken(times: number): void {
    const { levelsPerStar, star } = parameters.foe;
    const { HeroStar, Hero } = this.tables;
    for (const { Quality, BeginStar } of Object.values(Hero)) {
      const own = this.withStars ? HeroStar[BeginStar].AttackMultiple : 1;
      const strength = (own * (1 + star * Math.floor(this.level / levelsPerStar))) / times;
      const all = { HPMultiple: strength, AttackMultiple: strength, DefenceMultiple: strength };
      HeroStar[STARS + Quality] = { ...HeroStar[BeginStar], ...all };
    }
  }

  /** Whether the team wins against guards of its own level. */
  wins(team: readonly string[], gang: readonly Guard[]): boolean {
    const peers = gang.map(({ id }) => ({ id, level: this.level }));
    Object.assign(this.house, guards(peers, 'Monstet'));
    return this.storms(team, HOUSE);
  }

  /** Whether the team wins a house from its guards. */
  storms(team: readonly string[], levelBuildingID: number): boolean {
    this.seat(team);
    return fightOut(FightMode.Occupy, { levelBuildingID, levelID: 0, chapterID: 0 }) === 'Win';
  }

  private seat(team: readonly string[]): void {
    this.lineup.FightingHeros = numbers(5, 0).map((place) => team[place] ?? null);
  }

  /**
   * The share of `count` fights for a house that teams win whose power is shown as `ratio` times that of its guards.
   */
  winsAt(ratio: number, count: number, levelBuildingID: number, places: number, anybody = anyTeam): number {
    const guards = guardPower(this.tables.LevelBuilding[levelBuildingID]);
    const fights = numbers(count).map(() => {
      const team = anybody().slice(0, places);
      this.weaken(1);
      this.seat(team);
      this.weaken(Math.sqrt(EmbattleManager.Instance.TotalPower / guards / ratio));
      return this.storms(team, levelBuildingID);
    });
    return fights.filter((isWon) => isWon).length / count;
  }

  /** The averages of `count` fights against guards who are `strength` times as strong as the heroes. */
  measure(count: number, strength = 1, team = anyTeam, gang = anyGang): Measures['average'] {
    this.weaken(strength);
    const measures = new Measures();
    BattleManager.Instance.stage = measures;
    for (let fight = 0; fight < count; fight++) this.wins(team(), gang());
    BattleManager.Instance.stage = null;
    return measures.average;
  }

  /** The `margin` of each of `count` fights of one team. */
  margins(count: number, strength: number, team: string[], gang?: Guard[]): number[] {
    return numbers(count).map(() => this.measure(1, strength, () => team, gang && (() => gang)).margin);
  }

  /** The strength at which guards are an even match for the team, beside that of heroes of their level. */
  reach(team = anyTeam, gang = anyGang): number {
    let strength = 1.15;
    for (const fights of [60, 60, 240]) {
      strength *= Math.exp(PER_MARGIN * this.measure(fights, strength, team, gang).margin);
    }
    return strength;
  }

  /** What each hero adds to the margin of his teams, whichever heroes are beside him. */
  worth(count: number): Map<string, number> {
    const strength = this.reach();
    const fights = numbers(count).map(() => {
      const team = anyTeam();
      return { team, margin: this.margins(1, strength, team)[0] };
    });
    const usual = mean(fights.map(({ margin }) => margin));
    const worth = new Map(everybody.map((hero) => [hero, 0]));
    const withHim = new Map(everybody.map((hero) => [hero, fights.filter(({ team }) => team.includes(hero))]));
    const together = (team: readonly string[]) => team.reduce((sum, hero) => sum + (worth.get(hero) ?? 0), 0);
    // A hero who often had strong companions seems better than he is: each round takes their share away.
    for (const _ of numbers(10)) {
      for (const [hero, own] of withHim) {
        const rest = own.map(({ team, margin }) => margin - usual - together(team) + (worth.get(hero) ?? 0));
        worth.set(hero, mean(rest));
      }
    }
    return worth;
  }
}

export const mean = (values: readonly number[]): number =>
  values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length);

import { MathUtils } from '@game/Common/MathUtils';
import { BattleManager } from '@game/Fight/BattleManager';
import { FightMode } from '@game/Fight/FightMode';
import { fightOut } from '@game/Fight/fightOut';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { buildPackage } from '../../package';
import { heroes, towns } from '../../story';
import { type Guard, guards, muster } from '../../tables/guards';
import { numbers } from '../../written';
import { parameters } from '../parameters';
import { beginGame } from '../simulation/world';
import { Measures } from './Measures';

/** A house that stands in no town, with whoever is to guard it. */
const HOUSE = 999999;
/** Stars that no hero has: one for each quality. */
const STARS = 9990;

/** A side that keeps a tenth of its health could face others who are so many tenths stronger. */
const PER_MARGIN = 0.4;

const draw = MathUtils.getRandomArrayElements;

export const everybody: readonly string[] = heroes.map(({ id }) => String(id));
export const anyTeam = (): string[] => draw(everybody, 5);

/** Five who could stand together in some town, at level 1. */
export const anyGang = (): Guard[] =>
  muster([1, 1, 1, 1, 1], draw(towns, 1)[0].foes, MathUtils.getBetweenRandom(0, 60));

/**
 * Fights that nobody has to win: five heroes against five guards, by the rules of the game. All are of one level, and
 * without stars only their skills and places tell the heroes apart.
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

  /** Makes all heroes so many times weaker than foes of their level. */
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
    this.lineup.FightingHeros = numbers(5, 0).map((place) => team[place] ?? null);
    const peers = gang.map(({ id }) => ({ id, level: this.level }));
    Object.assign(this.house, guards(peers, 'Monstet'));
    return fightOut(FightMode.Occupy, { levelBuildingID: HOUSE, levelID: 0, chapterID: 0 }) === 'Win';
  }

  /** What so many fights are like against guards so many times as strong. */
  measure(count: number, strength = 1, team = anyTeam, gang = anyGang): Measures['average'] {
    this.weaken(strength);
    const measures = new Measures();
    BattleManager.Instance.stage = measures;
    for (let fight = 0; fight < count; fight++) this.wins(team(), gang());
    BattleManager.Instance.stage = null;
    return measures.average;
  }

  /** Guards so many times as strong as heroes of their level are as good as this team. */
  reach(team = anyTeam, gang = anyGang): number {
    let strength = 1.15;
    for (const fights of [60, 60, 240]) {
      strength *= Math.exp(PER_MARGIN * this.measure(fights, strength, team, gang).margin);
    }
    return strength;
  }

  /** What each hero adds to the margin of his teams. */
  worth(count: number): Map<string, number> {
    const strength = this.reach();
    const teams = numbers(count).map(() => {
      const team = anyTeam();
      return { team, margin: this.measure(1, strength, () => team).margin };
    });
    const mean = (margins: number[]) => margins.reduce((sum, margin) => sum + margin, 0) / margins.length;
    const usual = mean(teams.map(({ margin }) => margin));
    return new Map(
      everybody.map((hero) => {
        const own = teams.filter(({ team }) => team.includes(hero));
        return [hero, mean(own.map(({ margin }) => margin)) - usual];
      }),
    );
  }
}

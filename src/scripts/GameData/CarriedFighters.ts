import { MathUtils } from '@game/Common/MathUtils';
import { type Stored, storedCount, storedEntries, storedNumber, storedText } from '../Common/stored';
import { ActorUtils } from './ActorUtils';
import { GameDataManager } from './GameDataManager';

const TROUBLES = ['hurt', 'fallen'] as const;
/** What the travelling doctor helps with: bad wounds, and falls. */
export type Trouble = (typeof TROUBLES)[number];

/** The state in which a fighter has come out of a stage. */
export interface CarriedFighter {
  ItemID: string;
  Hp: number;
  /** The chapter in which he fought. */
  Chapter: number;
  /** How often the fighter was revived in this run. */
  ReviveTimes: number;
  /** The fighter's place, from 0 to 4; -1 when he has fallen. */
  PID: number;
  IsDie: boolean;
  /** The trouble for which the travelling doctor was offered, until the fighter has got over it. */
  DoctorFor?: Trouble;
}

const healthOf = (heroID: string): number => {
  const { HeroData } = GameDataManager.Instance;
  return ActorUtils.CalculateHeroHp(HeroData.GetHeroLevelByID(heroID), HeroData.GetHeroStarByID(heroID));
};

/** The health that both sides keep from stage to stage of a gauntlet. Fighters who are missing here have all of it. */
export class CarriedFighters {
  /** By the heroes' ids. */
  heroes: Record<string, CarriedFighter>;
  /** The enemies who were left when the player's heroes had fallen, by place. Empty when all of them wait. */
  enemies: Record<string, CarriedFighter>;

  /** The fighters as they are stored. */
  constructor(heroes?: unknown, enemies?: unknown) {
    this.heroes = readFighters(heroes);
    this.enemies = readFighters(enemies);
  }

  clear(): void {
    this.heroes = {};
    this.enemies = {};
  }

  get fallen(): string[] {
    return Object.keys(this.heroes).filter((id) => this.heroes[id].IsDie);
  }

  /** Heroes on the field who are hurt. */
  get wounded(): string[] {
    return Object.keys(this.heroes).filter((id) => {
      const { IsDie, PID, Hp } = this.heroes[id];
      return !IsDie && PID >= 0 && Hp < healthOf(id);
    });
  }

  /** A hero's health as a share of his full health, from 0 to 1. */
  healthShare(heroID: string): number {
    const hero = this.heroes[heroID];
    return hero ? Math.min(hero.Hp / healthOf(heroID), 1) : 1;
  }

  /** Brings a hero back in full health. */
  revive(heroID: string): void {
    const hero = this.heroes[heroID];
    if (hero) Object.assign(hero, { IsDie: false, Hp: healthOf(heroID), DoctorFor: undefined });
  }

  /** Revives one of the fallen. Undefined when there is none. */
  reviveFallen(): CarriedFighter | undefined {
    const [heroID] = MathUtils.getRandomArrayElements(this.fallen, 1);
    if (heroID) this.revive(heroID);
    return this.heroes[heroID];
  }

  /** Heals all heroes on the field by a share of their full health. */
  heal(share: number): void {
    for (const id of this.wounded) {
      const full = healthOf(id);
      this.heroes[id].Hp = Math.min(full, this.heroes[id].Hp + share * full);
      this.heroes[id].DoctorFor = undefined;
    }
  }
}

function readFighters(stored: unknown): Record<string, CarriedFighter> {
  return Object.fromEntries(storedEntries(stored).map(([key, fighter]) => [key, readFighter(key, fighter)]));
}

const readFighter = (key: string, stored: Stored): CarriedFighter => ({
  ItemID: storedText(stored.ItemID, key),
  Hp: Math.max(storedNumber(stored.Hp), 0),
  Chapter: storedCount(stored.Chapter),
  ReviveTimes: storedCount(stored.ReviveTimes),
  PID: stored.PID === -1 ? -1 : storedCount(stored.PID, -1),
  IsDie: stored.IsDie === true,
  DoctorFor: TROUBLES.find((trouble) => trouble === stored.DoctorFor),
});

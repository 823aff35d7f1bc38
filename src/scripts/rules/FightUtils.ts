/** The words in which fights are described. */

export enum ActorType {
  None = 0,
  Hero = 1,
  Enemy = 2,
  Pet = 3,
}

/** The side of a fighter. */
export enum Camp {
  None = 0,
  Hero = 1,
  Monster = 2,
  Neutral = 3,
}

/** How a number that rises from a fighter looks. */
export enum DamageTipsType {
  None = 0,
  NormalDamage = 1,
  SkillDamage = 2,
  Crit = 3,
  Heath = 4,
  Miss = 5,
}

/** The property that a buff changes. */
export enum ActorPropertyType {
  None = 0,
  HP = 1,
  HPPer = 2,
  AttackAdd = 3,
  AttackPer = 4,
  SkillAtkPer = 5,
  ReduceDamangePer = 6,
}

/** Whose line-up is shown. */
export enum WulinTargetType {
  None = 0,
  Hero = 1,
  Enemy = 2,
}

export enum ChallengeTargetType {
  None = 0,
  Hero = 1,
  Enemy = 2,
}

export enum WulinItemType {
  None = 0,
  UnLock = 1,
  Lock = 2,
}

export enum ExploreItemState {
  None = 0,
  Lock = 1,
  Unlock = 2,
  Exploring = 3,
  Receive = 4,
}

export enum FightResultType {
  None = 0,
  Win = 1,
  Fail = 2,
  Draw = 3,
  Pending = 4,
}

/** The three challenges, numbered like the schools of heroes. */
export enum ChallengeType {
  None = 0,
  Internal = 1,
  External = 2,
  Posion = 3,
}

/** Counts from `base + 1` to `base + 10000`, and then begins again. */
function counterFrom(base: number): () => number {
  let last = base;
  return () => {
    last = last === base + 10000 ? base + 1 : last + 1;
    return last;
  };
}

const nextHero = counterFrom(10000);
const nextMonster = counterFrom(20000);
const nextBuff = counterFrom(30000);

export class FightUtils {
  /** Places on each side. They are numbered from 0. */
  static readonly JoinFightHeroNumber = 5;
  static readonly JoinFightMonsterNumber = 5;

  // Each reading gives a new number.
  static get HeroUIDCounter(): number {
    return nextHero();
  }
  static get MonsterUIDCounter(): number {
    return nextMonster();
  }
  static get BuffUIDCounter(): number {
    return nextBuff();
  }
}

/** How a fight stands. */
export type FightState = 'Init' | 'Ready' | 'Playing' | 'Pause' | 'Win' | 'Fail';

/** A fighter in a line-up. */
export interface JoinActorData {
  ItemID: string;
  ItemStar: number;
  ItemLevel: number;
  /** The fighter's place, from 0 to 4. */
  PID: number;
}

/** A fighter's state after a fight. */
export interface FightResultActorData {
  joinActorData: JoinActorData;
  Hp: number;
  MaxHp: number;
}

/** A fight in figures, for the statistics: the strength of both sides at the start, and the health that is left. */
export interface FightReport {
  playerScore: number;
  monsterScore: number;
  result: 'Victory' | 'Defeat';
  playerHP: number;
  monsterHP: number;
  /** Milliseconds. */
  time: number;
}

import type { Amount, List, Optional } from './cells';

/** Skills of a hero or monster. The levels of a skill are rows with consecutive ids. */
export type SkillSlots = {
  /** First level of the skill, or nothing. */
  [column in `SkillID${1 | 2 | 3}`]: Optional;
} & {
  /** Levels of the hero at which the skill opens and rises. */
  [column in `SkillID${1 | 2 | 3}Upgrade`]: List;
};

/** The looks of a fighter, and how he strikes. */
export interface FighterLook {
  /** Skeleton "Actors/<Model>", frames "Textures/heroSprite/<Model>_walk" and "_idle". */
  Model: string;
  ModelScale: number;
  /** Face in the atlas `heroIcon`. */
  mapIcon: string;
  /** The normal strike. */
  AttackID: number;
  /** Seconds between the start of a strike and its release. */
  DelayAttackTime: number;
  /** Where projectiles start. Figures look to the left, so a negative value lies in front of them. */
  AttackX: number;
  AttackY: number;
}

export interface HeroRow extends FighterLook, SkillSlots {
  Name: string;
  /** What people call the hero behind his back. */
  Title: string;
  /** What the hero says first. */
  Greeting: string;
  /** Portrait under "Textures/heroPic/" and face of the same name in the atlas `heroIcon`. */
  Icon: string;
  /** 3 rare, 4 epic, 5 legendary. */
  Quality: number;
  /** School: 1 inner arts, 2 outer arts, 3 poison. */
  JobType: number;
  /** 1 decent, 2 villain, 3 neutral. */
  Camp: number;
  BeginLevel: number;
  /** Ids of `HeroStar`. */
  BeginStar: number;
  MaxStar: number;
  /** What the hero is good for on an expedition: 1 time, 2 silver, 3 tokens, 4 yuanbao, 5 fragments. */
  SearchAttribute: number;
  /** Buildings that the hero's building skills serve: 0 the one of `BuildingTargetID`, 1 to 3 those of a school. */
  BuildingTargetType: Optional;
  BuildingTargetID: Optional;
  /** Speed as a passer-by in pixels per second; 100 when empty. */
  MoveSpeed: Optional;
}

/** What a fighter is worth at a level. */
export interface FighterLevel {
  HP: number;
  Attack: number;
  Defense: number;
  /** Seconds between two strikes; at least 1. */
  AttackSpeed: number;
  /** Chances from 0 to 1. */
  CritRate: number;
  MissRate: number;
  /** Extra part of a critical hit. */
  CritDamage: number;
}

/** What the stars add to a fighter. */
export interface FighterStar {
  HPMultiple: number;
  AttackMultiple: number;
  DefenceMultiple: number;
}

/** What a hero brings to an expedition, as a share. Level and star are multiplied. */
export interface SearchBonus {
  SearchTime: number;
  SearchMoney: number;
  SearchToken: number;
  SearchGold: number;
  SearchHeroObb: number;
}

export interface HeroLevelUpRow extends FighterLevel, SearchBonus {
  /** Hero tokens for the next level. */
  CostNum: Amount;
  /** Factor on what the hero's building earns. */
  IncomeMultiple: number;
}

/** One star step of a hero. Ids run from 1101 without gaps; the costs are those of the next star. */
export type HeroStarRow = FighterStar &
  SearchBonus & {
    StarNum: number;
    MaxStar: number;
    /** Highest hero level at this star. */
    MaxLevel: number;
    IncomeMultiple: number;
    /** Yuanbao. */
    CostNum: Optional;
  } & {
    /** Copies wanted: 1 of the hero, 2 and 3 rare, 4 and 5 epic, 6 and 7 legendary, of the same camp or the same school. */
    [column in `Cost${1 | 2 | 3 | 4 | 5}Type` | `Cost${1 | 2 | 3 | 4 | 5}Num`]: Optional;
  };

/** A wish that spare copies of heroes can buy. */
export interface HeroExchangeRow {
  Desc: string;
  Quality: number;
  /** 0 for any. */
  JobType: number;
  /** 0 for any. */
  Camp: number;
  /** Points of spare copies. */
  CostNum: number;
}

/** A face that the player may take. */
export interface HeadportraitRow {
  /** Face in the atlas `heroIcon`. */
  Icon: string;
}

/** Chance of a hero in a chest. The row's id is the hero's. */
export interface HeroPoolRow {
  Heroprobability: number;
  /** Level Index from which the hero can be drawn. */
  UnlockLevel: number;
}

import type { Flag, List, Optional } from './cells';
import type { FighterLevel, FighterLook, FighterStar, SkillSlots } from './heroes';

export interface MonsterRow extends FighterLook, SkillSlots {
  /** 0 an ordinary foe, 1 a strong one, 2 a boss. */
  MonsterType: number;
}

export type MonsterLevelUpRow = FighterLevel;
export type MonsterStarRow = FighterStar;

/** One level of a skill. */
export interface SkillRow {
  Name: string;
  /** May hold %{BuildName}, %{SkillDamage}, %{TriggerValue} and %{BuffValue}. */
  Describle: string;
  /** Title of the skill in `SkillDescrib`. */
  BaseID: number;
  /** Picture in the atlas `skill`. */
  Icon: string;
  Level: number;
  /** 1 works in fights, 2 in a building. */
  Type: number;
  /** 1 damage, 2 healing, 3 to 6 attack and defence, 7 cheaper building, 8 faster work, 9 more coins. */
  SkillType: number;
  /** 1 at the start, 2 at a share of health, 3 at death, 4 every so many seconds. */
  TriggerType: Optional;
  /** Percent of health, seconds, or the factor of a building skill. */
  TriggerValue: number;
  /** Id in `SkillAttack` of what a fight skill casts. */
  AttackID: Optional;
}

/** Title of a skill, for all its levels. */
export interface SkillDescribRow {
  Name: string;
  /** 1 when the numbers of the description are shortened to K, M … */
  NeedProcess: number;
}

/** Something that can be thrown, struck or cast. */
export interface SkillAttackRow {
  /** 1 for a fighter's ordinary strike. */
  IsNormalAttack: number;
  /** 1 strikes, 2 gives its buff at once. */
  SkillType: number;
  AttackTargetType: number;
  /** 1 head, 2 feet, 3 front, 4 back, 5 before the feet. */
  AttackTargetAttach: Optional;
  AttackTargetOffset: string;
  AttackInitOffset: string;
  /** Percent of the attack. */
  SkillDamage: Optional;
  BuffID: Optional;
  /** Who gets the buff: 1 the caster, 2 everybody who is struck. */
  BuffTargetType: Optional;
  /** 1 and 6 stand on a point, 2 line, 4 curve, 5 beam. */
  TrackType: number;
  FixPointPosType: Optional;
  MoveSpeed: Optional;
  RotateSpeed: Optional;
  HitTime: Optional;
  LiveTime: Optional;
  /** Prefab under "Prefabs/FightEffects/". */
  FlyEffectPrefab: string;
  /** Picture in the atlas `weapon`. */
  FlyEffectRes: string;
  FlyEffectKey: string;
  FlyEffectAnimation: string;
  FlyEffectAnimationLoop: Flag;
  FlyEffectScale: number;
  FlyEffectSize: string;
  FlyEffectAdd: string;
  FlyEffectAddAnimation: string;
  FlyEffectTrail: string;
  /** 2 for one projectile to each target. */
  MultiFlyEffectType: Optional;
  HitAttachPoint: Optional;
  HitEffectRes: string;
  HitEffectScale: Optional;
  ReleaseSound: string;
  /** How many times as fast it is played. */
  ReleaseSpeed: Optional;
  HitSound: string;
  HitSpeed: Optional;
  /** What lands, or is given: that is heard, too. It is one of `MATERIALS`. */
  Material: string;
  /** The skill's name as a picture under "Textures/skillName/". */
  TxtImage: string;
  /** Seconds for which the field stands still while the art is announced. */
  CutInTime: Optional;
}

export interface BuffRow {
  /** Picture in the atlas `buff`. */
  Icon: string;
  BuffEffectType: number;
  /** 1 at once, 2 for a time. */
  BuffTimeType: number;
  /** 1 until the fight ends, 2 for `Duration`. */
  DurationType: number;
  Duration: Optional;
  BuffValue: number;
  TriggerTimes: Optional;
  TriggerInterval: Optional;
  /** Prefab of the effect that the fighter shows while he has the buff. */
  ResPath: string;
  ResMount: Optional;
  ResPoc: List;
  AnimationName: string;
  AnimationLoop: Flag;
}

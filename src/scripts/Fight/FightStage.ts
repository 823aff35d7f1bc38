import type { Actor } from './Actor/Actor';
import type { BaseBuff } from './Buff/BaseBuff';
import type { DamageData } from './DamageData';
import type { BaseSkill } from './Skill/BaseSkill';

/** The announcement of a great art, during which the field stands still. */
export interface CutIn {
  readonly caster: Actor;
  /** The row in `SkillAttack` that follows. */
  readonly skillID: number;
  /** How long the field stands still for the player, at every speed; where arts take turns, less at higher ones. */
  readonly seconds: number;
  /** Several arts are due at once: each plays under its name before the next one is announced. */
  readonly takesTurns: boolean;
}

/**
 * What a fight calls to be shown. The fight never waits for an answer; without a stage it runs just the same.
 *
 * All places are points of the field, 750 wide and 1334 high, with y growing upward. All spans are fight time unless
 * they say otherwise: add whatever moves to a node that has `BattleManager.Instance.pace`.
 *
 * A stage that is set during a fight is first told of all fighters on the field.
 */
export interface FightStage {
  /** A fighter takes his place, in the line-up or among the next guards. */
  enters(fighter: Actor): void;
  /** The fighter has got another place. */
  moves(fighter: Actor): void;
  /** The fighter leaves the line-up, or the field is cleared: he disappears at once. */
  leaves(fighter: Actor): void;
  /** The fight begins, or goes on with the next guards: life bars appear. */
  begins(): void;

  /** The fighter steps forward and swings; the blow comes after so many seconds. */
  windsUp(fighter: Actor, skillID: number, seconds: number): void;
  /** The blow is cast and the fighter steps back; `cast` tells how it looks, sounds and flies. */
  castBegins(cast: BaseSkill): void;
  /** The cast hits its targets; `isHurt` follows for each of them. */
  castHits(cast: BaseSkill): void;
  /** The cast is over, with nothing left in the air or on the ground. */
  castEnds(cast: BaseSkill): void;

  /** A blow, a miss or, below 0, a healing. */
  isHurt(fighter: Actor, damage: DamageData): void;
  /** The fighter is out of the fight; the player sees him fall for another second. */
  falls(fighter: Actor): void;

  buffBegins(buff: BaseBuff): void;
  buffEnds(buff: BaseBuff): void;

  /** Everything but the caster stands still until `cutInEnds`. Where arts take turns, his art is cast before that. */
  cutInBegins(cutIn: CutIn): void;
  cutInEnds(cutIn: CutIn): void;
}

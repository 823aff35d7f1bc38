import type { Actor } from './Actor/Actor';
import type { BaseBuff } from './Buff/BaseBuff';
import type { DamageData } from './DamageData';
import type { BaseSkill } from './Skill/BaseSkill';

/** Before a great art the field stands still and its master introduces himself. */
export interface CutIn {
  readonly caster: Actor;
  /** The row in `SkillAttack` that follows. */
  readonly skillID: number;
  /** How long it takes the player to watch it, at every speed. */
  readonly seconds: number;
}

/**
 * What a fight tells whoever shows it. The fight never waits for an answer and asks for nothing; without a stage it is
 * the same fight.
 *
 * All places are points of the field, 750 wide and 1334 high, with y growing upward. All spans are fight time unless
 * they say otherwise: hang whatever moves from a node that carries `BattleManager.Instance.pace`.
 *
 * A stage may come late. It is told of everybody who stands on the field already.
 */
export interface FightStage {
  /** Somebody takes his place, in the line-up or among the next guards. */
  enters(fighter: Actor): void;
  /** He has got another place. */
  moves(fighter: Actor): void;
  /** He leaves the line-up, or the field is cleared: gone at once. */
  leaves(fighter: Actor): void;
  /** The fight begins, or goes on with the next guards: bars come up. */
  begins(): void;

  /** He steps forward and swings; the blow comes after so many seconds. */
  windsUp(fighter: Actor, skillID: number, seconds: number): void;
  /** The blow is out. He steps back; `cast` tells how it looks, sounds and flies. */
  castBegins(cast: BaseSkill): void;
  /** It lands on everybody it is for; each of them is told of by `isHurt`. */
  castHits(cast: BaseSkill): void;
  /** Nothing is left of it in the air or on the ground. */
  castEnds(cast: BaseSkill): void;

  /** A blow, a miss or, below 0, a healing. */
  isHurt(fighter: Actor, damage: DamageData): void;
  /** He is out of the fight: nobody sees him any more but the player, for a second. */
  falls(fighter: Actor): void;

  buffBegins(buff: BaseBuff): void;
  buffEnds(buff: BaseBuff): void;

  /** Everything but the caster stands still until `cutInEnds`. */
  cutInBegins(cutIn: CutIn): void;
  cutInEnds(cutIn: CutIn): void;
}

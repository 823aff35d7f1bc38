import { EffectAttachPoint } from '@content/kinds/fights';
import { ActorType } from '../rules/FightUtils';

export enum DamageSourceType {
  None = 0,
  Buff = 1,
  Skill = 2,
}

/** One blow to one fighter, or one healing. `Actor.Hurt` adds the result. */
export class DamageData {
  SkillID = 0;
  SenderActorUID = 0;
  SenderActorType = ActorType.None;
  IsCrit = false;
  IsMiss = false;
  /** The damage that a critical blow adds, as a share of a normal one. */
  CritDamage = 0;
  DamageSourceType = DamageSourceType.None;
  /** A member of `EffectType`, or nothing. */
  HitEffectRes = '';
  HitAttachPoint = EffectAttachPoint.None;
  HitEffectScale = 1;
  /** Below 0 for a healing. */
  Damage = 0;

  constructor(known: Partial<DamageData> = {}) {
    Object.assign(this, known);
  }
}

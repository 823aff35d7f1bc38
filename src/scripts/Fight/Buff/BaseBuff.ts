import { BuffDurationType, BuffEffectType } from '@content/kinds/fights';
import type { BuffRow } from '@content/rows';
import { BuffUtils } from '@game/rules/BuffUtils';
import type { Actor } from '../Actor/Actor';
import { DamageData, DamageSourceType } from '../DamageData';

/** A buff that a fighter has for a while: it heals him, hurts him, or changes his blows. */
export class BaseBuff {
  readonly Type: BuffEffectType;
  readonly BuffValue: number;
  IsOver = false;
  private age = 0;
  private ticks = 0;

  constructor(
    readonly UID: number,
    readonly BuffID: number,
    readonly row: BuffRow,
    readonly receiver: Actor,
    /** The fighter whose art has given the buff. */
    readonly sender: Actor,
  ) {
    this.Type = row.BuffEffectType;
    this.BuffValue = row.BuffValue;
  }

  /** The same buff was given again: its time begins anew. */
  Restart(): void {
    this.age = 0;
    this.ticks = 0;
    this.Begin();
  }

  Begin(): void {
    if (this.Type === BuffEffectType.LostHP) this.reach(this.BuffValue);
  }

  OnUpdate(seconds: number): void {
    this.age += seconds;
    const { TriggerTimes: times, TriggerInterval: interval, DurationType, Duration } = this.row;
    if (this.ticks < Number(times) && Number(interval) > 0 && this.reaches(Number(interval) * (this.ticks + 1))) {
      this.ticks++;
      this.tick();
    }
    if (DurationType !== BuffDurationType.EntireFight && this.reaches(Number(Duration))) this.IsOver = true;
  }

  /** True when the buff is so many seconds old, with a tolerance, as small steps never add up to exactly a second. */
  private reaches(seconds: number): boolean {
    return this.age >= seconds - 1e-6;
  }

  private tick(): void {
    if (this.Type === BuffEffectType.AddHP) this.reach(-this.BuffValue);
    if (this.Type === BuffEffectType.AddHPPer) {
      this.reach(-BuffUtils.BuffPerValueConvertToDescValue(this.Type, this.BuffValue, this.sender.Attack));
    }
  }

  private reach(Damage: number): void {
    const { UID: SenderActorUID, ActorType: SenderActorType } = this.sender;
    const source = { SenderActorUID, SenderActorType, DamageSourceType: DamageSourceType.Buff };
    this.receiver.Hurt(new DamageData({ ...source, Damage }));
  }
}

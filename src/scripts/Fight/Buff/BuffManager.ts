import { BUFFS_WITH_RULES, type BuffEffectType } from '@content/kinds/fights';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { FightUtils } from '@game/rules/FightUtils';
import type { Actor } from '../Actor/Actor';
import type { BattleManager } from '../BattleManager';
import { BaseBuff } from './BaseBuff';

/** Buffs of other types are not given, as they have no effect yet. */
const withRules: readonly BuffEffectType[] = BUFFS_WITH_RULES;

/** Keeps the buffs of all fighters. */
export class BuffManager extends BaseManager {
  /** The fight of these buffs. */
  battle!: BattleManager;
  private buffs: BaseBuff[] = [];

  static get Instance(): BuffManager {
    return BaseManager.single(BuffManager);
  }

  /** Gives a fighter a buff. One that he already has begins anew; buffs of one type never add up. */
  AddBuff(buffID: number | string, receiver: Actor, sender: Actor = receiver): BaseBuff | null {
    if (receiver.IsDie) return null;
    const same = this.buffs.find((buff) => buff.BuffID === Number(buffID) && buff.receiver === receiver);
    if (same) {
      same.Restart();
      return same;
    }
    const row = ConfigManager.Instance.GetBuffConfigByID(buffID);
    if (!row || !withRules.includes(row.BuffEffectType)) return null;
    const buff = new BaseBuff(FightUtils.BuffUIDCounter, Number(buffID), row, receiver, sender);
    this.buffs.push(buff);
    this.battle.stage?.buffBegins(buff);
    buff.Begin();
    return buff;
  }

  OnUpdate(seconds: number): void {
    // A buff may end the fight, and with it every other buff.
    for (const buff of [...this.buffs]) {
      if (!buff.IsOver) buff.OnUpdate(seconds);
    }
    this.remove((buff) => buff.IsOver);
  }

  /** The strongest buff of a type that a fighter has: the only one that counts. */
  FindActorBuffByType(receiverUID: number, type: BuffEffectType): BaseBuff | null {
    let strongest: BaseBuff | null = null;
    for (const buff of this.buffs) {
      if (buff.Type !== type || buff.receiver.UID !== receiverUID) continue;
      if (!strongest || buff.BuffValue > strongest.BuffValue) strongest = buff;
    }
    return strongest;
  }

  RemoveActorBuffs(receiver: Actor): void {
    this.remove((buff) => buff.receiver === receiver);
  }

  override Clear(): void {
    this.remove(() => true);
  }

  private remove(isUnwanted: (buff: BaseBuff) => boolean): void {
    const ended = this.buffs.filter(isUnwanted);
    if (!ended.length) return;
    this.buffs = this.buffs.filter((buff) => !ended.includes(buff));
    for (const buff of ended) {
      buff.IsOver = true;
      this.battle.stage?.buffEnds(buff);
    }
  }
}

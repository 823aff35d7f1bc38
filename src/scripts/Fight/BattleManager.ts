import { BaseManager } from '@game/Managers/BaseManager';
import { FightMode } from './FightMode';

/** Runs the fight that is on, if there is one. */
export class BattleManager extends BaseManager {
  /** Whether buildings can be won in fights. Until then all of them are bought. */
  static IsOpen = false;

  FightMode = FightMode.None;

  static get Instance(): BattleManager {
    return BaseManager.single(BattleManager);
  }

  EnterFightMode(mode: FightMode, _data: unknown): void {
    console.error(`战斗模式逻辑未实现 fightMode:${mode}`);
  }

  /** One frame of the fight. */
  OnUpdate(_seconds: number): void {}

  /** Ends the fight. */
  override Clear(): void {
    this.FightMode = FightMode.None;
  }
}

import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { BattleManager } from './BattleManager';
import type { FightMode } from './FightMode';

/** A frame at 10 frames a second: the fewest calls for the same fight. */
const FRAME = 0.1;

/**
 * The whole fight with the present line-up, at once and without anybody looking. What is won is the player's. Null when
 * there is nobody to fight, or nobody who would.
 */
export function fightOut(mode: FightMode, data: unknown): 'Win' | 'Fail' | null {
  const battle = BattleManager.Instance;
  battle.windows = null;
  if (!battle.EnterFightMode(mode, data)) return null;
  EventDispacher.Instance.Dispach(GEvent.StartFight);
  const rules = battle.GetFightLogic();
  while (rules?.IsOn) battle.OnUpdate(FRAME);
  const state = rules?.GetFSMState();
  battle.Clear();
  return state === 'Win' || state === 'Fail' ? state : null;
}

import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import type { FightMode } from '../rules/FightMode';
import { BattleManager } from './BattleManager';

/** A frame at 10 frames a second: the fewest calls for the same fight. */
const FRAME = 0.1;

export interface Outcome {
  result: 'Win' | 'Fail';
  /** How long the player would have watched. */
  seconds: number;
}

/**
 * The whole fight with the present line-up, at once and unseen. The player gets what he wins. Null when there are no
 * opponents, or no heroes.
 */
export const fightOut = (mode: FightMode, data: unknown): Outcome['result'] | null =>
  timeFight(mode, data)?.result ?? null;

/** The same with the length of the fight. `choose` is called while the line-up can still be changed. */
export function timeFight(mode: FightMode, data: unknown, choose?: () => void): Outcome | null {
  const battle = BattleManager.Instance;
  battle.windows = null;
  if (!battle.EnterFightMode(mode, data)) return null;
  choose?.();
  EventDispacher.Instance.Dispach(GEvent.StartFight);
  const rules = battle.GetFightLogic();
  let frames = 0;
  for (; rules?.IsOn; frames++) battle.OnUpdate(FRAME);
  const result = rules?.GetFSMState();
  battle.Clear();
  return result === 'Win' || result === 'Fail' ? { result, seconds: frames * FRAME } : null;
}

import type { Course } from '@game/deeds/gauntlet';
import { BattleManager } from '@game/Fight/BattleManager';
import { FightLogic_Gauntlet } from '@game/Fight/FightLogic/FightLogic_Gauntlet';

/** The gauntlet that is being run, if the fight belongs to one. */
export function courseOfNow(): Course | undefined {
  const rules = BattleManager.Instance.GetFightLogic();
  return rules instanceof FightLogic_Gauntlet ? rules.course : undefined;
}

import type { FightMode } from '@game/rules/FightMode';
import type { FightResultActorData } from '@game/rules/FightUtils';

/** What the rules of a fight tell the window that shows how it ended. */
export interface FightResultData {
  fightMode: FightMode;
  /** What was fought for: a building, or a stage of a side mode. */
  ItemID?: number;
  ChapterID?: number;
  LevelID?: number;
  frActorDataList: readonly FightResultActorData[];
  /** The player goes on. */
  exitFightCb?: () => void;
  /** Called when the player has seen his defeat; the gauntlets may offer help then. */
  confirmCb?: () => void;
}

/** Whether a lost fight was close: at least half of the enemies' health was gone. */
export function isNarrow(foes: readonly FightResultActorData[]): boolean {
  // Fallen enemies have neither `Hp` nor `MaxHp`.
  const left = foes.reduce((sum, { Hp, MaxHp }) => sum + (MaxHp ? Hp / MaxHp : 0), 0);
  return left <= foes.length / 2;
}

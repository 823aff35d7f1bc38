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
  /** He has seen his defeat; the gauntlets may offer help then. */
  confirmCb?: () => void;
}

/** Half of the other side's health was gone: only then somebody came close. */
export function isNarrow(foes: readonly FightResultActorData[]): boolean {
  // Whoever has fallen has neither health nor room for it.
  const left = foes.reduce((sum, { Hp, MaxHp }) => sum + (MaxHp ? Hp / MaxHp : 0), 0);
  return left <= foes.length / 2;
}

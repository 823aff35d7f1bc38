import { UIMainBtnType } from '@content/kinds/story';
import { timers } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';

/** The windows from which the side modes are entered. */
const DOORS: Partial<Record<FightMode, WindowID>> = {
  [FightMode.Arena]: WindowID.UIArenaDialog,
  [FightMode.WulinDuplicate]: WindowID.UIWulinDuplicateDialog,
  [FightMode.Challenge]: WindowID.UIChallengeDialog,
};

/** Gives the fight up and goes back to where the player came from. What that costs, the rules of the fight know. */
export function leaveFight(): void {
  const { FightMode: fightMode } = BattleManager.Instance;
  const door = DOORS[fightMode];
  EventDispacher.Instance.Dispach(GEvent.EndFight, true);
  if (door === undefined) GameManager.Instance.EnterMain();
  else GameManager.Instance.EnterMain(UIMainBtnType.JiangHu, () => UIManager.Instance.ShowWindow(door, { fightMode }));
}

/** Seconds in which one sees the whole town before one looks closer. */
const FROM_AFAR = 0.3;

/** Back to the town, and closer to the house that was fought for. */
export function goToTown(levelBuildingID?: number, onBottomBar?: () => void): void {
  const lookThere = () => {
    if (!levelBuildingID) return;
    timers.after(FROM_AFAR, () => UIManager.Instance.FindWindow(WindowID.UITerritory)?.Visit(levelBuildingID));
  };
  GameManager.Instance.EnterMain(UIMainBtnType.Main, onBottomBar, lookThere);
}

import { UnlockType } from '@content/kinds/story';
import { type Label, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { miniGame } from '@game/Common/miniGame';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIMainButtonType, WindowID } from '@game/Common/UIEnums';
import { signInWindow } from '@game/Common/windowsByHost';
import { hasPassReward } from '@game/deeds/pass';
import { hasSignedIn, isSignInOpen } from '@game/deeds/signIn';
import { isFreeDrawReady } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { ifStillHere } from '../common/windowShortcuts';
import { UIBaseButton } from './UIBaseButton';

/** Seconds. */
const LOGIN_PATIENCE = 2;

function once(callback: () => void): () => void {
  let isDone = false;
  return () => {
    if (!isDone) callback();
    isDone = true;
  };
}

/** Whether the player may sign in and a gift waits: today's or, in the app's month, one of an earlier day. */
export function hasSignInGift(): boolean {
  if (!isSignInOpen()) return false;
  const { SignData } = GameDataManager.Instance;
  if (!AppUtils.isAppOrTestBuild()) return !hasSignedIn();
  const today = SignData.GetCurrDay();
  return Array.from({ length: today }, (_, day) => SignData.InitID + day + 1).some(
    (id) => !SignData.IsRecMonthSignByID(id),
  );
}

/** Leads to the calendar of sign-in gifts. */
export class UISignButton extends UIBaseButton {
  protected override comesUnlocked = true;
  override UIMainButtonType = UIMainButtonType.Sign;

  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'CheckingUnlock');
    EventDispacher.Instance.Register(GEvent.Sign, this.UpdateUI, this);
  }
  override HasRed(): boolean {
    return hasSignInGift();
  }
  override get Window(): WindowID {
    return signInWindow();
  }
}

/** Leads to the tasks of the day. */
export class UIDailyTaskBtn extends UIBaseButton {
  protected override comesUnlocked = true;

  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'DailyTaskUnlock');
    EventDispacher.Instance.Register(GEvent.UpdateTaskRedPoints, this.UpdateUI, this);
  }
  override HasRed(): boolean {
    const { TaskData } = DailyTaskManager.Instance;
    return TaskData.IsChestReady || TaskData.GetRewardGotDailyTaskIDs().length > 0;
  }
  override get Window(): WindowID {
    return WindowID.UIDailyTask;
  }
}

/** Leads to the pass of the season; only the app has one. */
export class UIBattlePassBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'BattlePassUnlock');
    this.node.active = AppUtils.isAppOrTestBuild();
    for (const event of [
      GEvent.UpdateBattlePassKingReward,
      // Also when a new season begins, whose first reward waits from the start.
      GEvent.UpdateBattlePassExp,
      GEvent.GetBattlePassReward,
    ] as const) {
      EventDispacher.Instance.Register(event, this.UpdateUI, this);
    }
  }
  override HasRed(): boolean {
    return hasPassReward();
  }
  override get Window(): WindowID {
    return WindowID.UIBattlePass;
  }
}

/** Leads to the prizes for time spent in the game. */
export class UITreasuryBtn extends UIBaseButton {
  /** How long the next card still rests. */
  m_timeLabel!: Label;

  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'OnlineRewardOpen');
    this.node.active = AppUtils.isAppOrTestBuild();
    for (const event of [GEvent.UpdateTreasury, GEvent.UpdateTreasuryOutCd, GEvent.GetChestReward] as const) {
      EventDispacher.Instance.Register(event, this.UpdateUI, this);
    }
    EventDispacher.Instance.Register(GEvent.UpdateTreasuryCD, this.showRest, this);
    this.showRest();
  }
  private showRest(): void {
    const rest = GameDataManager.Instance.TreasuryData.GetcdTime();
    this.m_timeLabel.text = rest > 0 ? TimeUtils.SecToTimeFormat(rest, true) : '';
  }
  override HasRed(): boolean {
    return isFreeDrawReady();
  }
  override get Window(): WindowID {
    return WindowID.UITreasury;
  }
}

/** Leads to the player's friends, whom only some hosts know. */
export class UIRankButton extends UIBaseButton {
  override UIMainButtonType = UIMainButtonType.Rank;

  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'RankUnlock');
    this.node.active = Boolean(miniGame()?.friends);
  }
  override get Window(): WindowID {
    return WindowID.UIRank;
  }
  override Open(): void {
    const platform = AppPlatformManager.Instance;
    const showRanks = ifStillHere(() => UIManager.Instance.ShowWindow(WindowID.UIRank));
    const onGranted = () => {
      // The host may still have the player's level from long ago.
      LevelManager.Instance.PostUploadLevelMessage();
      // The ranks don't need the login, so the player doesn't wait long for it.
      const open = once(showRanks);
      platform.loginGame(open, open);
      timers.after(LOGIN_PATIENCE, open);
    };
    const ask = ifStillHere(() => UIManager.Instance.ShowWindow(WindowID.UIRankAuthorizationDialog));
    platform.GetRequestAuthSetting(onGranted, ask);
  }
}

/** Leads to the gifts for a first purchase, which only the app has. */
export class UIFirstRechargeButton extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'FirstChargeUnlock');
    this.node.active = AppUtils.isAppOrTestBuild();
    EventDispacher.Instance.Register(GEvent.UpdateFirstRecRedPoint, this.UpdateUI, this);
  }
  override HasRed(): boolean {
    const { IsRecharge, IsReceive } = GameDataManager.Instance.GetDataByType(SaveDataType.FirstCharge);
    return IsRecharge && !IsReceive;
  }
  override get Window(): WindowID {
    return WindowID.UIFirstRecGiftDialog;
  }
}

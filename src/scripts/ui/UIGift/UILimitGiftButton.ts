/*
 * Shows the button for the welcome packs with its countdown, and opens their window on a click or,
 * once, by itself. RefreshNode does the work: it runs at Init and again at each UpdateLimitGiftCD
 * event, and decides on visibility, time, red point and that single visit. The saved LimitGift
 * record holds both the time left and the mark that the visit was asked for.
 */
import { UnlockType } from '@content/kinds/story';
import type { Label } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIMainButtonType, WindowID } from '@game/Common/UIEnums';
import { areWelcomePacksOpen, isWelcomePackFree } from '@game/deeds/welcomePacks';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { Visit, WaitingRoom } from '@game/Managers/WaitingRoom';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { UIBaseButton } from '../UIMain/UIBaseButton';

/** The welcome packs, which only mini-game hosts have, and only for some hours. */
export function openWelcomePacks(): void {
  // Time that has run out gets a tip even without a host; with time left but no host, nothing
  // happens.
  const isOver = GameDataManager.Instance.GetDataByType(SaveDataType.LimitGift).LimitGiftLastTime <= 0;
  if (isOver) UIManager.Instance.ShowTips(t('limitGift.overtime'));
  else if (AppPlatformManager.Instance.api) UIManager.Instance.ShowWindow(WindowID.UILimitGift);
}

/** Leads to the packs that welcome a new player, and counts the hours that they still wait. */
export class UILimitGiftButton extends UIBaseButton {
  override UIMainButtonType = UIMainButtonType.Limit;
  m_timeLabel!: Label;

  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'LimitTimeRewardUnlock');
    EventDispacher.Instance.Register(GEvent.UpdateLimitGiftCD, this.RefreshNode, this);
    this.RefreshNode();
  }
  override HasRed(): boolean {
    return isWelcomePackFree();
  }
  override get Window(): WindowID {
    return WindowID.UILimitGift;
  }
  override Open(): void {
    openWelcomePacks();
  }

  private RefreshNode(): void {
    const isHost = !AppUtils.isAppOrTestBuild() && AppPlatformManager.Instance.api !== null;
    this.node.active = isHost && areWelcomePacksOpen();
    // A hidden button stops here, so it can't ask for the visit either.
    if (!this.node.active) return;
    const record = GameDataManager.Instance.GetDataByType(SaveDataType.LimitGift);
    this.m_timeLabel.text = this.IsLock ? '' : TimeUtils.SecToTimeFormatCh(record.LimitGiftLastTime, true, true);
    // Redraws only when the red point differs from whether a pack is free; this has to come before
    // the check below, which reads the point.
    if (this.m_redPoint?.active !== this.HasRed()) this.UpdateUI();
    const isTaught = NewGuideManager.Instance.IsCompleteByType(NewGuideType.HubiaoToken);
    // Goes on only if the visit was never asked for, the red point is lit and the guide is done.
    if (record.ShowTime || !this.m_redPoint?.active || !isTaught) return;
    // Marked before the wait, or the next refresh would ask for a second visit.
    record.ShowTime = 1;
    // The free pack may be taken while the visit waits, so this is asked again when its turn
    // comes.
    WaitingRoom.Instance.Wait(this.Window, Visit.News, () => isWelcomePackFree() && this.Open());
  }
}

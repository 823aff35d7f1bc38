/*
 * Gives each entry of the side bar its behaviour from the SideBarType passed to the constructor.
 * Init sets the entry's lock, Window names what it opens, HasRed decides on the red point, and
 * Open handles the entries that need more than the plain opening of UIBaseButton.
 */
import { UnlockType } from '@content/kinds/story';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { OnlineRewardType, SideBarType, WindowID } from '@game/Common/UIEnums';
import { settingsWindow, signInWindow } from '@game/Common/windowsByHost';
import { UIManager } from '@game/Managers/UIManager';
import { openWelcomePacks } from '../UIGift/UILimitGiftButton';
import { hasSignInGift } from './featureButtons';
import { UIBaseButton } from './UIBaseButton';

/** One entry of the side bar. */
export class UISideBarButton extends UIBaseButton {
  protected override levelLockText = 'main.unlockTips';

  constructor(private readonly type: SideBarType) {
    super();
  }

  override Init(): void {
    // Entries are open from the start by default; only sign-in, which waits for a task, and the
    // limited gift, which waits for a level, get a lock afterwards.
    this.m_unlockType = UnlockType.None;
    if (this.type === SideBarType.Sign) this.UnlockBy(UnlockType.Task, 'CheckingUnlock');
    if (this.type === SideBarType.LimitGift) this.UnlockBy(UnlockType.Level, 'LimitTimeRewardUnlock');
    EventDispacher.Instance.Register(GEvent.Sign, this.UpdateUI, this);
  }

  /**
   * Both lantern entries share one window, so Open must tell it which gift to show. Types without
   * a window, such as TestTalk, end at None.
   */
  override get Window(): WindowID {
    switch (this.type) {
      case SideBarType.Setting:
        return settingsWindow();
      case SideBarType.GM:
        return WindowID.UIGM;
      case SideBarType.Sign:
        return signInWindow();
      case SideBarType.ExchangeGift:
        return WindowID.UIExchangeGiftDialog;
      case SideBarType.LimitGift:
        return WindowID.UILimitGift;
      case SideBarType.OnlineReward_car:
      case SideBarType.OnlineReward_light:
        return WindowID.UIOnlineRewardDialog;
      default:
        return WindowID.None;
    }
  }

  override HasRed(): boolean {
    // Uses the same test as the drawer's own red point, and both are refreshed by the Sign event,
    // so they agree.
    return this.type === SideBarType.Sign && hasSignInGift();
  }

  override Open(): void {
    // TestTalk has no window and sends a chat line instead.
    if (this.type === SideBarType.TestTalk) EventDispacher.Instance.Dispach(GEvent.AddChat, t('Chat.test1'));
    else if (this.type === SideBarType.OnlineReward_car)
      UIManager.Instance.ShowWindow(this.Window, { Type: OnlineRewardType.Car });
    else if (this.type === SideBarType.OnlineReward_light)
      UIManager.Instance.ShowWindow(this.Window, { Type: OnlineRewardType.Light });
    else if (this.type === SideBarType.LimitGift) openWelcomePacks();
    else super.Open();
  }
}

import { type Button, Component, type Node } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EnumAudio } from '@game/Common/EnumAudio';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { LevelManager } from '@game/Fight/LevelManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { OnlineRewardType, SideBarType, WindowID } from '../common/UIEnums';
import { openFeature } from '../common/windowShortcuts';
import { TaskManger } from '../mainTask/TaskManger';
import { hasSignInGift, signInWindow } from './featureButtons';
import { taskLockTip } from './taskLock';

const signInTask = () => ConfigManager.Instance.GetSettingConfigValueByID('CheckingUnlock');

/** Whether the player may sign in already, and a gift waits for him. */
export const isSignInDue = (): boolean => TaskManger.Instance.IsTaskShownAndFinished(signInTask()) && hasSignInGift();

/** One entry of the side bar. */
export class UISideBarButton extends Component {
  m_button!: Button;
  m_redPoint!: Node;

  constructor(private readonly type: SideBarType) {
    super();
  }

  override onLoad(): void {
    this.m_button.onClick(this.OnClickButton, this);
    EventDispacher.Instance.Register(GEvent.Sign, this.updateRedPoint, this);
    this.updateRedPoint();
  }

  override onDestroy(): void {
    EventDispacher.Instance.ClearTarget(this);
  }

  private updateRedPoint(): void {
    this.m_redPoint.active = this.type === SideBarType.Sign && isSignInDue();
  }

  OnClickButton(): void {
    if (GameManager.Instance.IsLoadingScene) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const isApp = AppUtils.isAppOrTestBuild();
    const ui = UIManager.Instance;
    switch (this.type) {
      case SideBarType.Setting:
        openFeature(isApp ? WindowID.UISettingNew : WindowID.UISetting);
        break;
      case SideBarType.GM:
        openFeature(WindowID.UIGM);
        break;
      case SideBarType.Sign:
        if (!TaskManger.Instance.IsTaskShownAndFinished(signInTask())) ui.ShowTips(taskLockTip(signInTask()));
        else openFeature(signInWindow());
        break;
      case SideBarType.ExchangeGift:
        openFeature(WindowID.UIExchangeGiftDialog);
        break;
      case SideBarType.LimitGift: {
        const level = ConfigManager.Instance.GetSettingConfigValueByID('LimitTimeRewardUnlock');
        if (LevelManager.Instance.LevelIndex < level) ui.ShowTips(t('main.unlockTips', { level }));
        else openFeature(WindowID.UILimitGift);
        break;
      }
      case SideBarType.OnlineReward_car:
        openFeature(WindowID.UIOnlineRewardDialog, { Type: OnlineRewardType.Car });
        break;
      case SideBarType.OnlineReward_light:
        openFeature(WindowID.UIOnlineRewardDialog, { Type: OnlineRewardType.Light });
        break;
      case SideBarType.TestTalk:
        EventDispacher.Instance.Dispach(GEvent.AddChat, t('Chat.test1'));
        break;
    }
  }
}

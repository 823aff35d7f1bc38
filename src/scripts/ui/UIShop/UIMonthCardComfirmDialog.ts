import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { GoToCards } from '../common/windowShortcuts';

/** After a video: tells the player of the card that spares him the next ones. */
export class UIMonthCardComfirmDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_confirmBtn!: ActionButton;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_confirmBtn.onClick(this.OnClickConfirmBtn, this);
  }

  OnClickConfirmBtn(): void {
    this.PlayClickAudio();
    if (AppUtils.isAppOrTestBuild()) GoToCards();
    UIManager.Instance.DestroyWindow(WindowID.UINewSignWindow);
    this.RemoveSelf();
  }
}

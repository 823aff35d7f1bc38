import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, EditBox } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';

/** Asks for the code that opens the testers' tools. */
export class UIWhatDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_codeField!: EditBox;
  m_enterBtn!: ActionButton;
  m_closeBtn!: Button;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_enterBtn.onClick(this.OnClickEnterBtn, this);
    this.m_closeBtn.onClick(this.OnClickClose, this);
  }

  OnClickEnterBtn(): void {
    this.PlayClickAudio();
    const { TesterCode } = AppUtils;
    if (!TesterCode || this.m_codeField.text !== TesterCode) {
      UIManager.Instance.ShowTips('什么也没有发生');
      return;
    }
    this.RemoveSelf();
    UIManager.Instance.ShowWindow(WindowID.UIGM);
  }
}

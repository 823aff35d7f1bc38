import type { Button } from '@engine';
import { UIBase } from '../common/UIBase';
import { UIAnimType, UIType } from '../common/UIEnums';

/** Explains something and closes again; its looks say what. */
export class UIRuleDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.OnClickMask(() => this.OnClickClose());
  }
}

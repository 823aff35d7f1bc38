import type { Button } from '@engine';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { UIBase } from './UIBase';

/** A dialog that pops up, and goes by its round button or by a tap beside it. */
export abstract class PopDialog<Data = unknown> extends UIBase<Data> {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.OnClickMask(() => this.OnClickClose());
  }
}

import type { Button } from '@engine';
import { UIBase } from './UIBase';
import { UIAnimType, UIType } from './UIEnums';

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

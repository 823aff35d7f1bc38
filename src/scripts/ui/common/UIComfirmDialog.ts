/*
 * Asks a question and runs the callback that belongs to the answer. `Show` fills in the texts and
 * stores both callbacks; each button passes its own to `answer`, which then closes the window.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit/ActionButton';
import type { Button, Label } from '@engine';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { UIBase } from './UIBase';

export interface ComfirmDialogData {
  desc?: string;
  title?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  confirmCB?: () => void;
  /** The player cancelled or closed. */
  closeCB?: () => void;
}

/** A question with two answers. */
export class UIComfirmDialog extends UIBase<ComfirmDialogData> {
  override UIType = UIType.Dialog;

  m_titleLabel!: Label;
  m_descLabel!: Label;
  m_closeBtn!: Button;
  m_cancelBtn!: ActionButton;
  m_confirmBtn!: ActionButton;

  private m_closeCB: (() => void) | undefined;
  private m_confirmCB: (() => void) | undefined;

  /**
   * The dimmed background gets no click handler here, so a tap beside the panel doesn't count as
   * an answer.
   */
  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(() => this.answer(this.m_closeCB));
    this.m_cancelBtn.onClick(() => this.answer(this.m_closeCB));
    this.m_confirmBtn.onClick(() => this.answer(this.m_confirmCB));
  }

  override Show(data?: ComfirmDialogData): void {
    super.Show(data);
    if (!data) return;
    this.m_descLabel.text = data.desc ?? '';
    // `??` falls back to the default words only when the field is left out; an empty title stays
    // empty.
    this.m_titleLabel.text = data.title ?? t('Extra.tips');
    this.m_confirmBtn.text = data.confirmLabel ?? t('Extra.comfrim');
    this.m_cancelBtn.text = data.cancelLabel ?? t('Extra.cancel');
    // Both are overwritten at each `Show` with data, so a callback from an earlier question can't
    // answer a later one.
    this.m_closeCB = data.closeCB;
    this.m_confirmCB = data.confirmCB;
  }

  private answer(callback: (() => void) | undefined): void {
    this.PlayClickAudio();
    callback?.();
    this.RemoveSelf();
  }
}

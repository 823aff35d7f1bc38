import type { ActionButton } from '@assets/basic/Prefabs/kit/ActionButton';
import type { Button, Label, Node, RichText } from '@engine';
import { t } from '@game/Common/i18n';
import { UIType } from '@game/Common/UIEnums';
import { UIBase } from './UIBase';

export interface MessageBoxData {
  title?: string;
  /** May carry colour and size tags. */
  context?: string;
  confirmText?: string;
  cancelText?: string;
  /** False leaves the close button away; a tap beside the box closes it all the same. */
  closable?: boolean;
  confirmCb?: () => void;
  cancelCb?: () => void;
  /** The box is gone, for whatever reason. */
  closeCb?: () => void;
}

/** A message with two buttons that is there at once, without any motion. */
export class UIMessageBox extends UIBase<MessageBoxData> {
  override UIType = UIType.Dialog;

  m_title!: Label;
  m_context!: RichText;
  m_closeBtn!: Button;
  m_confirmBtn!: ActionButton;
  m_cancelBtn!: ActionButton;

  private m_confirmCb: (() => void) | undefined;
  private m_cancelCb: (() => void) | undefined;
  private m_closeCb: (() => void) | undefined;

  get ConfirmBtn(): Node {
    return this.m_confirmBtn.node;
  }

  override onLoad(): void {
    this.m_closeBtn.onClick(() => this.answer());
    this.OnClickMask(() => this.answer());
    this.m_confirmBtn.onClick(() => this.answer(this.m_confirmCb));
    this.m_cancelBtn.onClick(() => this.answer(this.m_cancelCb));
  }

  override onDestroy(): void {
    this.m_closeCb?.();
  }

  override Show(data: MessageBoxData = {}): void {
    super.Show(data);
    if (data.title !== undefined) this.m_title.text = data.title;
    if (data.context !== undefined) this.m_context.text = data.context;
    this.m_confirmBtn.text = data.confirmText ?? t('Extra.confirm');
    this.m_cancelBtn.text = data.cancelText ?? t('Extra.cancel');
    this.m_closeBtn.node.active = data.closable !== false;
    this.m_confirmCb = data.confirmCb;
    this.m_cancelCb = data.cancelCb;
    this.m_closeCb = data.closeCb;
  }

  private answer(callback?: () => void): void {
    this.PlayClickAudio();
    callback?.();
    this.RemoveSelf();
  }
}

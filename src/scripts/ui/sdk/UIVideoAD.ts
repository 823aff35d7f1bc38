import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, Label } from '@engine';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import type { OnClose, OnError } from '@game/SDK/Video/VideoAD_Base';
import { UIBase } from '../common/UIBase';

export interface VideoADData {
  onClose: OnClose;
  onError: OnError;
}

const LENGTH = 10;

/** Stands in for a video where no host has one: a countdown, and for testers both of its ends at once. */
export class UIVideoAD extends UIBase<VideoADData> {
  override UIType = UIType.SDK;

  m_countdown!: Label;
  m_closeBtn!: Button;
  m_successBtn!: ActionButton;
  m_failBtn!: ActionButton;

  private left = LENGTH;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(() => this.end((data) => data.onClose(this.left <= 0)));
    this.m_successBtn.onClick(() => this.end((data) => data.onClose(true)));
    this.m_failBtn.onClick(() => this.end((data) => data.onError('the tester wants it so')));
    this.schedule(() => this.count(), 1);
  }

  override Show(data?: VideoADData): void {
    this.ShowData = data;
    this.left = LENGTH + 1;
    this.count();
    super.Show(data);
  }

  /** In whatever way the window closes, the video ends with it. */
  override OnClose(): void {
    this.end((data) => data.onClose(this.left <= 0));
  }

  private count(): void {
    this.left = Math.max(this.left - 1, 0);
    this.m_countdown.text = t('Extra.videoCountdown', { seconds: this.left });
  }

  private end(tell: (data: VideoADData) => void): void {
    const data = this.ShowData;
    this.ShowData = undefined;
    if (!data) return;
    this.RemoveSelf();
    tell(data);
  }
}

import { WindowID } from '@game/Common/UIEnums';
import type { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';
import { type OnClose, type OnError, VideoAD_Base } from './VideoAD_Base';

/** Shows a countdown in place of a video where no host has any. */
export class VideoAD_DesktopBrowser extends VideoAD_Base {
  override Init(): void {
    this.IsReady = true;
  }

  override Show(place: AdType, _statistics: unknown, onClose: OnClose, onError: OnError): void {
    this.m_AdType = place;
    const noWindow = () => onError('the window of the video does not open');
    UIManager.Instance.ShowWindow(WindowID.UIVideoAD, { onClose, onError }, undefined, noWindow);
  }
}

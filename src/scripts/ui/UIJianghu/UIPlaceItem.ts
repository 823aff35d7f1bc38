import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label } from '@engine';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import type { WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIJianghuItem } from './UIJianghuItem';

/** A card that leads to the window of its place. */
export abstract class UIPlaceItem extends UIJianghuItem {
  m_button!: Button;
  /** Below the name: how things stand there. */
  m_noteLabel!: Label;

  protected abstract readonly window: WindowID;
  /** What the window is shown with. */
  protected readonly windowData: unknown;

  /** How things stand there, in a few words. */
  protected get note(): string {
    return '';
  }

  /** The note of a place where something begins anew. */
  protected untilReset(seconds: number): string {
    return t('Extra.reset') + TimeUtils.SecToTimeFormat(seconds, true);
  }

  override onLoad(): void {
    super.onLoad();
    this.m_button.onClick(this.OnClickItem, this);
  }

  /** What changes the red point changes the note below the name, too. */
  override UpdateRedPoints(): void {
    super.UpdateRedPoints();
    this.UpdateNote();
  }

  UpdateNote(): void {
    this.m_noteLabel.text = this.IsLock ? '' : this.note;
  }

  OnClickItem(): void {
    // The lock lies on the card: a tap on it reaches both.
    if (this.IsLock) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    UIManager.Instance.ShowWindow(this.window, this.windowData);
  }
}

import type { Button, Label, Node } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import { UIAnimType, UIType } from '../common/UIEnums';

/** The settings: two switches that count at once, and the version. */
export class UISetting extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_bgMusicBtn!: Button;
  m_soundBtn!: Button;
  // Of each pair one can be seen.
  m_bgMusicBtn_enable!: Node;
  m_bgMusicBtn_disable!: Node;
  m_soundBtn_enable!: Node;
  m_soundBtn_disable!: Node;
  m_versionLabel!: Label;

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_bgMusicBtn.onClick(this.OnClickMusic, this);
    this.m_soundBtn.onClick(this.OnClickSound, this);
    this.OnClickMask(() => this.OnClickClose());
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.UpdateUI();
    this.m_versionLabel.text = `v${AppUtils.VersionName}`;
  }

  override UpdateUI(): void {
    const { EnablePlayMusic, EnablePlaySoundEffect } = AudioManager.Instance;
    this.m_bgMusicBtn_enable.active = EnablePlayMusic;
    this.m_bgMusicBtn_disable.active = !EnablePlayMusic;
    this.m_soundBtn_enable.active = EnablePlaySoundEffect;
    this.m_soundBtn_disable.active = !EnablePlaySoundEffect;
  }

  OnClickMusic(): void {
    this.PlayClickAudio();
    AudioManager.Instance.SetActiveMusic(!AudioManager.Instance.EnablePlayMusic);
    this.UpdateUI();
  }

  OnClickSound(): void {
    this.PlayClickAudio();
    AudioManager.Instance.SetActiveSoundEffect(!AudioManager.Instance.EnablePlaySoundEffect);
    this.UpdateUI();
  }
}

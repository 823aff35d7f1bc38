/*
 * Lets the player switch music and sound effects and shows the version. The window keeps no state
 * of its own: a tap changes the flag in AudioManager, and UpdateUI then reads both flags back and
 * shows the matching nodes.
 */
import type { Button, Label, Node } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';

/** The settings: two switches that count at once, and the version. */
export class UISetting extends PopDialog {
  m_bgMusicBtn!: Button;
  m_soundBtn!: Button;
  // Only one node of each pair is shown.
  m_bgMusicBtn_enable!: Node;
  m_bgMusicBtn_disable!: Node;
  m_soundBtn_enable!: Node;
  m_soundBtn_disable!: Node;
  m_versionLabel!: Label;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_bgMusicBtn.onClick(this.OnClickMusic, this);
    this.m_soundBtn.onClick(this.OnClickSound, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.UpdateUI();
    this.m_versionLabel.text = `v${AppUtils.VersionName}`;
  }

  /**
   * Runs on Show and after each tap. UISettingNew extends it, so what depends on the flags belongs
   * here and not in the click handlers.
   */
  override UpdateUI(): void {
    const { EnablePlayMusic, EnablePlaySoundEffect } = AudioManager.Instance;
    this.m_bgMusicBtn_enable.active = EnablePlayMusic;
    this.m_bgMusicBtn_disable.active = !EnablePlayMusic;
    this.m_soundBtn_enable.active = EnablePlaySoundEffect;
    this.m_soundBtn_disable.active = !EnablePlaySoundEffect;
  }

  OnClickMusic(): void {
    this.PlayClickAudio();
    // The switch has to come before UpdateUI, which would otherwise show the old flag again.
    AudioManager.Instance.SetActiveMusic(!AudioManager.Instance.EnablePlayMusic);
    this.UpdateUI();
  }

  OnClickSound(): void {
    // The click is asked for before the switch, under the setting that this tap is about to
    // change.
    this.PlayClickAudio();
    AudioManager.Instance.SetActiveSoundEffect(!AudioManager.Instance.EnablePlaySoundEffect);
    this.UpdateUI();
  }
}

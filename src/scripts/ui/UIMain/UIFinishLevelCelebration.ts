import type { Puppet } from '@engine';
import { EnumAudio } from '@game/Common/EnumAudio';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIBase } from '../common/UIBase';
import { UIType } from '../common/UIEnums';

/** Fireworks over the whole screen: the town's work is done. They end by themselves. */
export class UIFinishLevelCelebration extends UIBase {
  override UIType = UIType.UIReward;

  m_celebrateSp!: Puppet;

  override Show(): void {
    this.m_celebrateSp.reset();
    this.m_celebrateSp.onFinished = () => this.RemoveSelf();
    this.m_celebrateSp.play('Fireworks', false);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Firework, false, 1);
  }
}

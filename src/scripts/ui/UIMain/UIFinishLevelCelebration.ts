import { EnumAudio } from '@content/kinds/sounds';
import { call, fadeIn, fadeOut, type Node, type Puppet, run, sequence } from '@engine';
import { UIType } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIBase } from '../common/UIBase';

export interface CelebrationData {
  /** The last town is done: night falls over it, and the fireworks begin a second time. */
  isHomecoming: boolean;
}

/** Fireworks over the whole screen: the town's work is done. They end by themselves. */
export class UIFinishLevelCelebration extends UIBase<CelebrationData> {
  override UIType = UIType.UIReward;

  m_celebrateSp!: Puppet;
  m_night!: Node;

  override Show(data?: CelebrationData): void {
    this.m_night.stopActions();
    this.m_night.opacity = 0;
    if (!data?.isHomecoming) {
      this.light(() => this.RemoveSelf());
      return;
    }
    run(this.m_night, fadeIn(0.5));
    const end = call(() => this.RemoveSelf());
    this.light(() => this.light(() => run(this.m_night, sequence(fadeOut(0.5), end))));
  }

  private light(onFinished: () => void): void {
    this.m_celebrateSp.reset();
    this.m_celebrateSp.onFinished = onFinished;
    this.m_celebrateSp.play('Fireworks', false);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Firework, false, 1);
  }
}

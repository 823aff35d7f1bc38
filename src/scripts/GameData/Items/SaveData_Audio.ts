/*
 * Holds the music and sound effect switches as stored numbers; the getters compare them with On,
 * and each setter converts a boolean and calls SaveData at once.
 */
import { storedCount } from '@game/Common/stored';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** How a switch is stored. */
enum Switch {
  On = 1,
  /**
   * Must not be 0: `storedSwitch` turns a count of 0 into On, so a switch turned off would read
   * back as on.
   */
  Off = 2,
}

const switchOf = (isOn: boolean): Switch => (isOn ? Switch.On : Switch.Off);
const storedSwitch = (found: unknown): Switch => storedCount(found) || Switch.On;

/** Whether the player wants to hear music and sound effects. */
export class SaveData_Audio extends BaseData {
  private m_music = saved('EnablePlayMusic', storedSwitch);
  private m_soundEffect = saved('EnablePlaySoundEffect', storedSwitch);

  get IsMusicOn(): boolean {
    return this.m_music === Switch.On;
  }
  get IsSoundEffectOn(): boolean {
    return this.m_soundEffect === Switch.On;
  }

  SetActiveMusic(isOn: boolean): void {
    this.m_music = switchOf(isOn);
    this.SaveData();
  }

  SetActiveSoundEffect(isOn: boolean): void {
    this.m_soundEffect = switchOf(isOn);
    this.SaveData();
  }
}

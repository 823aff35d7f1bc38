import { type Stored, storedCount } from '@game/Common/stored';
import { BaseData } from './BaseData';

/** How a switch is stored. */
enum Switch {
  On = 1,
  Off = 2,
}

const switchOf = (isOn: boolean): Switch => (isOn ? Switch.On : Switch.Off);

/** Whether the player wants to hear music and sound effects. */
export class SaveData_Audio extends BaseData {
  private m_music = Switch.On;
  private m_soundEffect = Switch.On;

  override ReadData(): void {
    super.ReadData();
    this.m_music = storedCount(this.m_saveData.EnablePlayMusic) || Switch.On;
    this.m_soundEffect = storedCount(this.m_saveData.EnablePlaySoundEffect) || Switch.On;
  }

  get IsMusicOn(): boolean {
    return this.m_music === Switch.On;
  }
  get IsSoundEffectOn(): boolean {
    return this.m_soundEffect === Switch.On;
  }

  protected override PackData(body: Stored): void {
    body.EnablePlayMusic = this.m_music;
    body.EnablePlaySoundEffect = this.m_soundEffect;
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

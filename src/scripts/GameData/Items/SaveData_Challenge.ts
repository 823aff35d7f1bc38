import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount } from '../stored';
import { BaseData } from './BaseData';

/** The challenges of the three schools and the points that they bring. */
export class SaveData_Challenge extends BaseData {
  private m_challengePoint = 0;

  override ReadData(): void {
    super.ReadData();
    this.m_challengePoint = storedCount(this.m_saveData.ChallengePoint);
  }

  protected override PackData(body: Stored): void {
    body.ChallengePoint = this.m_challengePoint;
  }

  get ChallengePoint(): number {
    return this.m_challengePoint;
  }
  set ChallengePoint(newValue: number) {
    if (newValue === this.m_challengePoint || !(newValue >= 0)) return;
    const addValue = newValue - this.m_challengePoint;
    this.m_challengePoint = newValue;
    EventDispacher.Instance.Dispach(GEvent.UpdateChallengePoint, { newValue, addValue });
    this.SaveData();
  }
}

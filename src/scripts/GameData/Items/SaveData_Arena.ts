import { type Stored, storedCount } from '../stored';
import { BaseData } from './BaseData';

/** The player's standing in the arena. */
export class SaveData_Arena extends BaseData {
  private m_arenaPoints = 0;

  override ReadData(): void {
    super.ReadData();
    this.m_arenaPoints = storedCount(this.m_saveData.ArenaPoints);
  }

  protected override PackData(body: Stored): void {
    body.ArenaPoints = this.m_arenaPoints;
  }

  get ArenaPoints(): number {
    return this.m_arenaPoints;
  }

  AddArenaPoints(points: number): void {
    this.m_arenaPoints += points;
    this.SaveData();
  }
}

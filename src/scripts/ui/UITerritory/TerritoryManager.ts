import { BaseManager } from '@game/Common/BaseManager';
import { TerritoryEntityManager } from './TerritoryEntityManager';

/** In seconds. After a longer frame the page has slept: figures don't make up for that time. */
const LONGEST_FRAME = 0.1;

/** Lets the life of the town go on, frame by frame, while there is no fight. */
export class TerritoryManager extends BaseManager {
  IsPause = false;
  private isUpdateLogic = true;

  static get Instance(): TerritoryManager {
    return BaseManager.single(TerritoryManager);
  }

  get IsUpdateLogic(): boolean {
    return this.isUpdateLogic;
  }

  SetUpdateLogic(isOn: boolean): void {
    this.isUpdateLogic = isOn;
  }

  OnUpdate(seconds: number): void {
    if (this.isUpdateLogic && !this.IsPause && seconds <= LONGEST_FRAME) {
      TerritoryEntityManager.Instance.OnUpdate(seconds);
    }
  }

  /** Takes all figures off the map. */
  override Clear(): void {
    TerritoryEntityManager.Instance.RemoveAllActors();
  }
}

import { BaseManager } from '@game/Common/BaseManager';

/** In seconds. After a longer frame the page has slept: figures don't make up for that time. */
const LONGEST_FRAME = 0.1;

/** The figures on the town's map. */
interface Townsfolk {
  OnUpdate(seconds: number): void;
  RemoveAllActors(): void;
}

/** Lets the life of the town go on, frame by frame, while there is no fight. */
export class TerritoryManager extends BaseManager {
  IsPause = false;
  /** They come with the town's map, and tell it here. */
  townsfolk: Townsfolk | undefined;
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
    if (this.isUpdateLogic && !this.IsPause && seconds <= LONGEST_FRAME) this.townsfolk?.OnUpdate(seconds);
  }

  /** Takes all figures off the map. */
  override Clear(): void {
    this.townsfolk?.RemoveAllActors();
  }
}

import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { BaseManager } from '@game/Managers/BaseManager';

/** What sets off a scene of the story. */
export enum PlotTriggerType {
  None = 0,
  LevelStart = 1,
  LevelEnd = 2,
  LevelClickBuild = 3,
}

/** Tells the story of the towns. */
export class PlotManager extends BaseManager {
  /** Whether a scene is on. */
  IsPlaying = false;

  static get Instance(): PlotManager {
    return BaseManager.single(PlotManager);
  }

  /** Plays the town's scene for that moment. None can be played yet, so what waits for its end comes at once. */
  TriggerByLevelID(_levelID: string | number, _type: PlotTriggerType, _value?: string | number): void {
    EventDispacher.Instance.Dispach(GEvent.UnlockNewSystemTips);
  }
}

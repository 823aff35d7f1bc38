import { Pace } from '@engine';
import { BattleManager } from '@game/Fight/BattleManager';

/** A great art is announced: the field holds its breath. */
let isHeld = false;

export const holdField = (holds: boolean): void => {
  isHeld = holds;
};

const fight = () => BattleManager.Instance.pace;

/** The time of the fight and of all that moves with it. */
class FieldTime extends Pace {
  override get rate(): number {
    return isHeld ? 0 : fight().rate;
  }
}

/** Steady at every speed of the fight, but it stands still with the field. */
class SteadyTime extends Pace {
  override get rate(): number {
    return isHeld || fight().isPaused ? 0 : 1;
  }
}

/** For what the player has to read or feel: always at the same pace, and only paused with the game. */
class PlayersTime extends Pace {
  override get rate(): number {
    return fight().isPaused ? 0 : 1;
  }
}

export const fieldTime = new FieldTime();
export const steadyTime = new SteadyTime();
export const playersTime = new PlayersTime();

import { Pace } from '@engine';
import { BattleManager } from '@game/Fight/BattleManager';

/** A great art is announced: the field holds its breath. */
let isHeld = false;

export const holdField = (holds: boolean): void => {
  isHeld = holds;
};

/** Seconds of the fight in one of the player: so fast even the shortest announcement is longer than a gift. */
const HASTE = 5;

const fight = () => BattleManager.Instance.pace;

/** The time of the fight and of all that moves with it. */
class FieldTime extends Pace {
  override get rate(): number {
    return isHeld ? 0 : fight().rate;
  }
}

/** Where arts take turns, one of them plays while the field stands still; it ends in the time of the fight. */
class TurnTime extends Pace {
  override get rate(): number {
    if (!isHeld) return fight().rate;
    return fight().isPaused ? 0 : BattleManager.Instance.skills.TurnPace;
  }
}

/** What gifts look like ends while the next art is announced: then the ground is free. The gift itself is given at once. */
class GiftTime extends TurnTime {
  override get rate(): number {
    return isHeld && !fight().isPaused ? super.rate || HASTE : super.rate;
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
const steadyTime = new SteadyTime();
export const playersTime = new PlayersTime();
export const giftTime = new GiftTime();
const turnTime = new TurnTime();

const isTurn = () => BattleManager.Instance.skills.CurSkillFeature !== null;

/** The time of an art that begins now, and of what it gives. */
export const timeOfArt = (): Pace => (isTurn() ? turnTime : fieldTime);
/** That of things that turn round while they fly. */
export const timeOfSpin = (): Pace => (isTurn() ? playersTime : steadyTime);

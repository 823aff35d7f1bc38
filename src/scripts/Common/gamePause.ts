import { EventDispacher } from './EventDispacher';
import { GEvent } from './GEvent';

let isPaused = false;

/** Whether town and fights stand still, during a story or a lesson. The clock of the records goes on. */
export const isGamePaused = (): boolean => isPaused;

export function pauseGame(isPause: boolean): void {
  EventDispacher.Instance.Dispach(GEvent.IsGamePause, isPause);
  isPaused = isPause;
}

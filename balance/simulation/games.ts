/** The games of luck in the jianghu: chess and eggs. */

import { ChessType } from '@content/kinds/goods';
import { lookAtBoard, offeredAt, SIDE, throwDice } from '@game/deeds/chess';
import { eggsLeft, isVideoEgg, smashEgg } from '@game/deeds/eggs';
import { isOpen } from '@game/deeds/jianghu';
import { own } from './hands';

/** Angles of the pointer at which a player may throw. */
const AIMS = [2 * SIDE, 0, -2 * SIDE];

/** Throws a die when the pointer shows the way to the best stakes: those with surprises and dice. */
export function playChess(): boolean {
  if (!isOpen('chess')) return false;
  const cells = lookAtBoard();
  const isGood = (steps: number) => {
    const { Type } = cells[(own().JumpingChess.LastIndex - 1 + steps) % cells.length];
    return Type === ChessType.Item || Type === ChessType.Dice;
  };
  const hope = (angle: number) => [0, 1].filter((more) => isGood(offeredAt(angle) + more)).length;
  const aim = AIMS.reduce((best, angle) => (hope(angle) > hope(best) ? angle : best));
  return throwDice(aim) !== null;
}

/** Breaks the silver egg if it lies there, and a golden one if the player is used to paying. */
export function playEggs(watchesVideo: () => boolean, pays: boolean): boolean {
  if (!isOpen('egg')) return false;
  if (eggsLeft('silver') > 0 && (!isVideoEgg() || watchesVideo()) && smashEgg('silver')) return true;
  return pays && smashEgg('gold') !== null;
}

import type { Fought } from '../simulation/Player';

/** Bounds of how many times as strong as the others a player is shown. */
export const SHOWN = [0, 0.75, 0.9, 1.1, 1.5, 3, Infinity];

/** The share of fights that were won, for each step of `SHOWN`, and how many fights there were. */
export const winsWhenShown = (fights: readonly Fought[]): { share: number; count: number }[] =>
  SHOWN.slice(1).map((to, index) => {
    const met = fights.filter(({ ratio }) => ratio >= SHOWN[index] && ratio < to);
    return { share: met.filter(({ isWon }) => isWon).length / Math.max(1, met.length), count: met.length };
  });

/** The most fights that were lost one after another. */
export function mostLost(fights: readonly Fought[]): number {
  let [most, inARow] = [0, 0];
  for (const { isWon } of fights) {
    inARow = isWon ? 0 : inARow + 1;
    most = Math.max(most, inARow);
  }
  return most;
}

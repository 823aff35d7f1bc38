/** A chest gives a hero of the promised quality at least once in so many draws. */
export const MUST_GET_WITHIN = 10;

/**
 * The real chances of a chest, in percent. Its own chances hold for each draw; after nine draws without the promised
 * quality the tenth gives it.
 */
export function chancesWithPromise(chances: readonly number[], promised: number): number[] {
  const missed = 1 - chances[promised] / 100;
  /** The share of draws that are left to chance. */
  const free = (1 - missed ** (MUST_GET_WITHIN - 1)) / (1 - missed ** MUST_GET_WITHIN);
  const shares = chances.map((chance) => Math.round(10 * chance * free) / 10);
  const others = shares.reduce((sum, share, index) => (index === promised ? sum : sum + share), 0);
  return shares.map((share, index) => (index === promised ? Number((100 - others).toFixed(1)) : share));
}

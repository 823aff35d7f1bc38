/** Every chest gives a hero of the quality that it promises within so many draws. */
export const MUST_GET_WITHIN = 10;

/**
 * What a chest really gives, in percent. Its own chances hold for a draw; the promise adds a hero of its quality whenever
 * nine draws have brought none.
 */
export function chancesWithPromise(chances: readonly number[], promised: number): number[] {
  const missed = 1 - chances[promised] / 100;
  /** Of all draws, those that nobody has promised. */
  const free = (1 - missed ** (MUST_GET_WITHIN - 1)) / (1 - missed ** MUST_GET_WITHIN);
  const shares = chances.map((chance) => Math.round(10 * chance * free) / 10);
  const others = shares.reduce((sum, share, index) => (index === promised ? sum : sum + share), 0);
  return shares.map((share, index) => (index === promised ? Number((100 - others).toFixed(1)) : share));
}

/**
 * Heroes who join at a town's gate, with so many copies. No chest gives them, so a task of that town can count on the
 * copies: a star needs one, an exchange several.
 */
export const companions: Record<number, { hero: number; copies: number; task?: 'star' | 'exchange' }> = {
  2: { hero: 10013, copies: 1 },
  4: { hero: 10020, copies: 2, task: 'star' },
  7: { hero: 10021, copies: 6, task: 'exchange' },
  12: { hero: 10035, copies: 2, task: 'star' },
  15: { hero: 10050, copies: 2, task: 'star' },
  17: { hero: 10021, copies: 6, task: 'exchange' },
  21: { hero: 10022, copies: 2, task: 'star' },
  26: { hero: 10036, copies: 2, task: 'star' },
  27: { hero: 10021, copies: 6, task: 'exchange' },
  33: { hero: 10039, copies: 2, task: 'star' },
  36: { hero: 10049, copies: 2, task: 'star' },
  37: { hero: 10021, copies: 6, task: 'exchange' },
};

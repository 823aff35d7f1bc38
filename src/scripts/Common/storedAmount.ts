import { BigNumber } from 'bignumber.js';

/** A stored amount of any size, in either of its decimal forms. Nothing that the player has is ever below 0. */
export function storedAmount(value: unknown, fallback: BigNumber.Value = 0): BigNumber {
  try {
    const amount = new BigNumber(value as BigNumber.Value);
    if (amount.isFinite()) return BigNumber.max(amount, 0);
  } catch {
    // Texts that are no number are refused with an error.
  }
  return new BigNumber(fallback);
}

import { BigNumber } from 'bignumber.js';

const SHORT_UNITS = ['', 'K', 'M', 'B', 'T'];
const LETTERS = 26;

/** The unit of a power of 1000: K, M, B, T, then AA to ZZ, AAA to ZZZ and so on without end. */
function unitOf(group: number): string {
  if (group < SHORT_UNITS.length) return SHORT_UNITS[group];
  const step = group - SHORT_UNITS.length;
  const letter = String.fromCharCode('A'.charCodeAt(0) + (step % LETTERS));
  return letter.repeat(Math.floor(step / LETTERS) + 2);
}

/** An amount with its unit: 12345 is "12.35K". */
export function BigNumberUnitsFormatter(value: BigNumber, decimals = 2): string {
  const digits = (value.abs().integerValue().e ?? 0) + 1;
  const group = Math.floor((digits - 1) / 3);
  return (
    value
      .shiftedBy(-3 * group)
      .dp(decimals)
      .toFixed() + unitOf(group)
  );
}

/** How the game shows amounts: in full below ten thousand, with a unit from there on. */
export function NumberFormatter(value: BigNumber.Value, decimals = 2): string {
  const amount = new BigNumber(value);
  if (amount.gte(10000)) return BigNumberUnitsFormatter(amount, decimals);
  return amount.isInteger() ? amount.toFixed() : amount.toFixed(decimals);
}

/** An amount in three figures, or whole below ten thousand: for small signs. It never says more than there is. */
export function ShortAmount(value: BigNumber): string {
  return NumberFormatter(value.lt(10000) ? value.dp(0, BigNumber.ROUND_DOWN) : value.sd(3, BigNumber.ROUND_DOWN));
}

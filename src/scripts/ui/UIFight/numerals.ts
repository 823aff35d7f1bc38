import { LIFE_NUMERALS, type NumeralColour, numeralWidths } from '@art/ui/numeral-sizes';
import { assets, type SignRow } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';

/** Whole numbers, with a unit from ten thousand on. */
export const amountText = (amount: number): string =>
  amount >= 1000 ? StringUtils.NumberFormatter(Math.round(amount), 0) : String(Math.round(amount));

/**
 * Numbers change with every blow: they are put together from pictures, as writing them would take too long.
 * Returns their width.
 */
export function showNumerals(row: SignRow, text: string, colour: NumeralColour | 'life'): number {
  const size = colour === 'life' ? LIFE_NUMERALS : 1;
  const signs = [...text].flatMap((sign) => {
    const frame = assets.findFrame(`fight:${colour}_${sign}`);
    return frame ? { frame, width: size * numeralWidths[sign] } : [];
  });
  row.show(signs);
  return signs.reduce((sum, { width }) => sum + width, 0);
}

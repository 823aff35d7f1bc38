/** The signs of numbers that fly off fighters, with the room that each takes in a line, for letters 50 high. */
const wide: Record<string, number> = { K: 33, M: 45, B: 33, T: 33, '-': 20, '+': 31 };

export const NUMERAL_HEIGHT = 50;
export const numeralWidths: Readonly<Record<string, number>> = Object.fromEntries(
  [...'0123456789+-KMBT'].map((sign) => [sign, wide[sign] ?? 30]),
);

/** Blows are red, healing is green. */
export const numeralColours = { hurt: '#ff2a1c', heal: '#27c63e' } as const;
export type NumeralColour = keyof typeof numeralColours;

/** Size of the numbers over health bars, beside those of blows. */
export const LIFE_NUMERALS = 0.4;

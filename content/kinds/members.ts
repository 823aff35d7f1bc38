/** `None` and `Max` are no kinds of their own. */
const isKind = (name: string) => !/^\d+$|^None$|^Max$/.test(name);

/** The names of the kinds in an enum, as writers use them. */
export const namesIn = (kinds: object): string[] => Object.keys(kinds).filter(isKind);

/** The numbers of the kinds in an enum, as the game's sheets have them. */
export const numbersIn = (kinds: object): number[] =>
  Object.entries(kinds).flatMap(([name, number]) => (isKind(name) ? Number(number) : []));

/** The body of a record, or a part of it, as it was found in the storage. Everything in it has to be checked. */
export type Stored = Record<string, unknown>;

/**
 * A stored count, level, id or time: a whole number from 0 to `most`, which keeps later sums exact. Anything but a
 * number gives the fallback.
 */
export function storedCount(value: unknown, fallback = 0, most = Number.MAX_SAFE_INTEGER): number {
  return Math.floor(storedNumber(value, fallback, most));
}

/** The same for numbers that may have a fraction. */
export function storedNumber(value: unknown, fallback = 0, most = Number.MAX_SAFE_INTEGER): number {
  const number = typeof value === 'string' && value ? Number(value) : value;
  return typeof number === 'number' && !Number.isNaN(number) ? Math.min(Math.max(number, 0), most) : fallback;
}

export function storedText(value: unknown, fallback = ''): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) || fallback : fallback;
}

/** A stored yes or no; anything else means no. */
export const storedFlag = (value: unknown): boolean => value === true;

/** A stored map by id; anything else gives an empty one. */
export function storedMap<Entry>(value: unknown): Record<string, Entry> {
  return isStored(value) ? (value as Record<string, Entry>) : {};
}

/** The entries of a stored map that are objects, which is all that a list of records may hold. */
export function storedEntries(value: unknown): [id: string, entry: Stored][] {
  return Object.entries(storedMap(value)).filter((entry): entry is [string, Stored] => isStored(entry[1]));
}

/** A stored map of counts. */
export const storedCounts = (value: unknown): Record<string, number> =>
  Object.fromEntries(Object.entries(storedMap(value)).map(([id, count]) => [id, storedCount(count)]));

/** A stored map of records, each read by itself; whatever is no object is left out. */
export const storedRecords = <Entry>(
  value: unknown,
  read: (id: string, entry: Stored) => Entry,
): Record<string, Entry> => Object.fromEntries(storedEntries(value).map(([id, entry]) => [id, read(id, entry)]));

/** The objects in a stored list. */
export const storedList = (value: unknown): Stored[] => (Array.isArray(value) ? value.filter(isStored) : []);

export function isStored(value: unknown): value is Stored {
  return value !== null && typeof value === 'object' && !Array.isArray(value);
}

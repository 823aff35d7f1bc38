/** Text values that outlive the page, under their keys. */
export interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  key(index: number): string | null;
  readonly length: number;
}

/** A store that forgets everything with the page: for tests, and where the browser allows no other. */
export class MemoryStore implements TextStore {
  private readonly values = new Map<string, string>();

  get length(): number {
    return this.values.size;
  }
  getItem(key: string): string | null {
    return this.values.get(key) ?? null;
  }
  setItem(key: string, value: string): void {
    this.values.set(key, String(value));
  }
  removeItem(key: string): void {
    this.values.delete(key);
  }
  key(index: number): string | null {
    return [...this.values.keys()][index] ?? null;
  }
}

function browserStore(): TextStore {
  try {
    const store = globalThis.localStorage;
    if (store) return store;
  } catch {
    // A browser that forbids storage throws already at the question.
  }
  return new MemoryStore();
}

/**
 * The game's own drawer in the browser's storage. A write can be refused (full, forbidden); the caller learns it from
 * the result and `onRefused` hears of it.
 */
class LocalStorage {
  private store: TextStore | undefined;
  /** Hears of every write that the browser refused. */
  onRefused: ((key: string, error: unknown) => void) | undefined;

  private get target(): TextStore {
    this.store ??= browserStore();
    return this.store;
  }

  /** False when nothing written here outlives the page. */
  get isLasting(): boolean {
    return !(this.target instanceof MemoryStore);
  }

  replace(store?: TextStore): void {
    this.store = store;
  }

  get length(): number {
    return this.target.length;
  }

  key(index: number): string | null {
    return this.target.key(index);
  }

  keys(): string[] {
    return Array.from({ length: this.length }, (_, index) => this.key(index)).filter((key) => key !== null);
  }

  get(key: string): string | null {
    try {
      return this.target.getItem(key);
    } catch {
      return null;
    }
  }

  /** Whether the text was stored. */
  set(key: string, value: string): boolean {
    try {
      this.target.setItem(key, value);
      return true;
    } catch (error) {
      this.onRefused?.(key, error);
      return false;
    }
  }

  /** Whether all texts were stored; when one of them is refused, none is. */
  setAll(texts: ReadonlyMap<string, string>): boolean {
    const before: [key: string, text: string | null][] = [];
    for (const [key, text] of texts) {
      before.unshift([key, this.get(key)]);
      if (this.set(key, text)) continue;
      // Backwards, so that each finds the room that it had.
      for (const [written, old] of before.slice(1)) {
        if (old === null) this.remove(written);
        else this.set(written, old);
      }
      return false;
    }
    return true;
  }

  remove(key: string): void {
    this.target.removeItem(key);
  }
}

export const storage = new LocalStorage();

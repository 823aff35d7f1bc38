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

/** Holds texts that belong together until each of them stands under its own key. */
const UNFINISHED = 'UnfinishedStep';

function textsIn(note: string): ReadonlyMap<string, string> {
  try {
    return new Map(Object.entries(JSON.parse(note)));
  } catch {
    // Somebody else's, or half of one: the texts themselves were not touched yet.
    return new Map();
  }
}

/** The game's own drawer in the browser's storage. A write can be refused (full, forbidden): the result tells it. */
class LocalStorage {
  private store: TextStore | undefined;

  private get target(): TextStore {
    if (!this.store) this.replace();
    return this.store!;
  }

  /** False when nothing written here outlives the page. */
  get isLasting(): boolean {
    return !(this.target instanceof MemoryStore);
  }

  /** Opens another store, and finishes what a page that died has left half written there. */
  replace(store = browserStore()): void {
    this.store = store;
    const unfinished = this.get(UNFINISHED);
    if (unfinished !== null) this.settle(textsIn(unfinished));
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
    } catch {
      return false;
    }
  }

  /**
   * Whether all texts were stored; when one of them is refused, none is. Should the page die meanwhile, the next one
   * finds all of them or none.
   */
  setAll(texts: ReadonlyMap<string, string>): boolean {
    if (texts.size > 1) this.set(UNFINISHED, JSON.stringify(Object.fromEntries(texts)));
    return this.settle(texts);
  }

  remove(key: string): void {
    this.target.removeItem(key);
  }

  /** Puts each text in its place. */
  private settle(texts: ReadonlyMap<string, string>): boolean {
    const isDone = this.write(texts);
    this.remove(UNFINISHED);
    // The note took room that the texts themselves may need.
    return isDone || this.write(texts);
  }

  private write(texts: ReadonlyMap<string, string>): boolean {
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
}

export const storage = new LocalStorage();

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

/** A part of a store that is shared with others: all its keys get a prefix, and other keys are not touched. */
export class Drawer implements TextStore {
  constructor(
    private readonly store: TextStore,
    private readonly name: string,
  ) {}

  private get keys(): string[] {
    const all = Array.from({ length: this.store.length }, (_, index) => this.store.key(index) ?? '');
    return all.filter((key) => key.startsWith(this.name)).map((key) => key.slice(this.name.length));
  }

  get length(): number {
    return this.keys.length;
  }
  getItem(key: string): string | null {
    return this.store.getItem(this.name + key);
  }
  setItem(key: string, value: string): void {
    this.store.setItem(this.name + key, value);
  }
  removeItem(key: string): void {
    this.store.removeItem(this.name + key);
  }
  key(index: number): string | null {
    return this.keys[index] ?? null;
  }
}

/** The browser's storage for all pages of this address. */
export function browserStore(): TextStore {
  try {
    const store = globalThis.localStorage;
    if (store) return store;
  } catch {
    // A browser that forbids storage throws as soon as `localStorage` is read.
  }
  return new MemoryStore();
}

/**
 * The key of a note with all texts of one `setAll`, kept until each of them stands under its own key. Otherwise it
 * holds blanks, which keep room for the next note on a full device.
 */
const UNFINISHED = 'UnfinishedStep';
/** Characters by which the reserved room grows; it is at least so much larger than the longest note. */
const SPARE_ROOM = 8192;

function textsIn(note: string): ReadonlyMap<string, string> {
  try {
    return new Map(Object.entries(JSON.parse(note)));
  } catch {
    // Not a note of ours, or only half of one: the texts themselves were not touched yet.
    return new Map();
  }
}

/** The game's own part of the browser's storage. A write can be refused (full, forbidden): the result tells it. */
class LocalStorage {
  private store: TextStore | undefined;
  /** Characters that are kept free for a note. */
  private room = 0;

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
    const unfinished = this.get(UNFINISHED) ?? '';
    this.room = unfinished.length;
    const texts = textsIn(unfinished);
    if (texts.size) this.settle(texts, unfinished.trimEnd());
  }

  get length(): number {
    return this.target.length;
  }

  key(index: number): string | null {
    return this.target.key(index);
  }

  keys(): string[] {
    const all = Array.from({ length: this.length }, (_, index) => this.key(index));
    return all.filter((key) => key !== null && key !== UNFINISHED) as string[];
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
   * Whether all texts were stored; when one of them is refused, none is. If the page dies meanwhile, the next start
   * finds all of them or none.
   */
  setAll(texts: ReadonlyMap<string, string>): boolean {
    if (texts.size < 2) return this.write(texts);
    const note = JSON.stringify(Object.fromEntries(texts));
    if (!this.set(UNFINISHED, note.padEnd(this.room))) this.remove(UNFINISHED);
    return this.settle(texts, note);
  }

  remove(key: string): void {
    this.target.removeItem(key);
  }

  /** Puts each text of a note in its place. */
  private settle(texts: ReadonlyMap<string, string>, note: string): boolean {
    // Texts that have grown use the reserved room first, and the room of the note only when that is not enough.
    const steps = [() => {}, () => this.set(UNFINISHED, note), () => this.remove(UNFINISHED)];
    const isDone = steps.some((makeRoom) => {
      makeRoom();
      return this.write(texts);
    });
    this.keepRoom(note.length);
    return isDone;
  }

  private keepRoom(longest: number): void {
    const wish = Math.max(this.room, Math.ceil(longest / SPARE_ROOM + 1) * SPARE_ROOM);
    this.room = [wish, longest].find((room) => this.set(UNFINISHED, ' '.repeat(room))) ?? 0;
    if (!this.room) this.remove(UNFINISHED);
  }

  private write(texts: ReadonlyMap<string, string>): boolean {
    const before: [key: string, text: string | null][] = [];
    for (const [key, text] of texts) {
      before.unshift([key, this.get(key)]);
      if (this.set(key, text)) continue;
      // Backwards, so that each text has the room that it had before.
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

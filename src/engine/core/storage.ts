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
/** The reserved room is so many characters larger than was ever needed. */
const SPARE_ROOM = 8192;

/** A text as the change of the one that stands under its key: what comes in place of some of its characters. */
type Change = [start: number, removed: number, added: string, newLength: number];

function changeOf(before: string, after: string): Change {
  const most = Math.min(before.length, after.length);
  let start = 0;
  while (start < most && before[start] === after[start]) start++;
  let end = 0;
  while (end < most - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  return [start, before.length - start - end, after.slice(start, after.length - end), after.length];
}

/** Makes a change, unless it has been made. */
function changed(text: string, [start, removed, added, newLength]: Change): string {
  const isMade = text.length === newLength && text.startsWith(added, start);
  return isMade ? text : text.slice(0, start) + added + text.slice(start + removed);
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
    const texts = this.textsIn(unfinished);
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
   * Whether all texts were stored; when there is no room for one of them, none is. If the page dies meanwhile, the next
   * start finds all of them or none.
   */
  setAll(texts: ReadonlyMap<string, string>): boolean {
    const news = new Map([...texts].filter(([key, text]) => this.get(key) !== text));
    if (news.size < 2) return [...news].every(([key, text]) => this.set(key, text));
    const growth = [...news].reduce((sum, [key, text]) => sum + Math.max(this.growthOf(key, text), 0), 0);
    // With the note comes the room into which the texts will grow. On a full device a shorter one has to do.
    const note = [this.noteOf(news, (_, text) => text), this.noteOf(news, changeOf)].find((one) =>
      this.set(UNFINISHED, one.padEnd(Math.max(one.length + growth, this.room))),
    );
    return note !== undefined && this.settle(news, note);
  }

  remove(key: string): void {
    this.target.removeItem(key);
  }

  private growthOf(key: string, text: string): number {
    const before = this.get(key);
    return before === null ? key.length + text.length : text.length - before.length;
  }

  private noteOf(texts: ReadonlyMap<string, string>, write: (before: string, text: string) => unknown): string {
    return JSON.stringify(Object.fromEntries([...texts].map(([key, text]) => [key, write(this.get(key) ?? '', text)])));
  }

  private textsIn(note: string): ReadonlyMap<string, string> {
    try {
      const entries = Object.entries<string | Change>(JSON.parse(note));
      return new Map(
        entries.map(([key, text]) => [key, typeof text === 'string' ? text : changed(this.get(key) ?? '', text)]),
      );
    } catch {
      // Not a note of ours, or only half of one: the texts themselves were not touched yet.
      return new Map();
    }
  }

  /** Puts each text of a note in its place. */
  private settle(texts: ReadonlyMap<string, string>, note: string): boolean {
    const before: [key: string, text: string | null][] = [];
    for (const [key, text] of texts) {
      before.unshift([key, this.get(key)]);
      // A full device has the room that came with the note.
      if (this.set(key, text) || (this.set(UNFINISHED, note) && this.set(key, text))) continue;
      // Somebody else has taken it. Backwards, so that each text has the room that it had before.
      for (const [written, old] of before.slice(1)) {
        if (old === null) this.remove(written);
        else this.set(written, old);
      }
      this.keepRoom(note.length);
      return false;
    }
    this.keepRoom(note.length);
    return true;
  }

  /** Keeps room for the next note: as much as possible, but no less than there was. */
  private keepRoom(needed: number): void {
    const wish = Math.max(this.room, Math.ceil(needed / SPARE_ROOM + 1) * SPARE_ROOM);
    this.room = [wish, needed, this.room, this.room >> 1].find((room) => this.set(UNFINISHED, ' '.repeat(room))) ?? 0;
    if (!this.room) this.remove(UNFINISHED);
  }
}

export const storage = new LocalStorage();

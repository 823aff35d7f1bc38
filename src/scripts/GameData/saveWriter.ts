import { clock, guard, storage, system, type Timer, timers } from '@engine';
import { isStored, type Stored } from '../Common/stored';
import { OPEN_PAGE } from './GameDataUtils';
import { SaveTrouble, tellOfSaveTrouble } from './saveTroubles';

/** A part of the saved game, as its writer sees it. */
export interface SavedRecord {
  /** Where the device keeps it. */
  readonly SaveKey: string;
  /** Everything that is to be kept. */
  Serialize(): string;
}

/**
 * Writes the records that changed, once for each frame, however often they changed in it. Only the record that was
 * made last for a key may write there, and only the page that was opened last.
 */
class SaveWriter {
  private readonly records = new Map<string, SavedRecord>();
  private readonly changed = new Set<string>();
  /** Texts that nobody could read, by their record. They are kept under another key before it is written anew. */
  private readonly unreadable = new Map<string, string>();
  private due: Timer | undefined;
  private pageMark: string | null = null;
  /** No frame comes while the page is hidden, and perhaps never again. */
  private isHidden = false;

  constructor() {
    system.onHide.push(() => {
      this.isHidden = true;
      this.flush();
    });
    system.onShow.push(() => {
      this.isHidden = false;
    });
  }

  /** Makes this page the one whose game is saved. Others notice it before they write. */
  takeOver(): void {
    // Always of one length: it finds the room of the mark before it, also where there is no other left.
    const mark = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) => byte.toString(16).padStart(2, '0'));
    const isMarked = storage.set(OPEN_PAGE, mark.join(''));
    this.pageMark = storage.get(OPEN_PAGE);
    if (!storage.isLasting || !isMarked) tellOfSaveTrouble(SaveTrouble.NotStored);
  }

  /** From now on this record is the one for its key. */
  adopt(record: SavedRecord): void {
    this.records.set(record.SaveKey, record);
  }

  isAdopted(record: SavedRecord): boolean {
    return this.records.get(record.SaveKey) === record;
  }

  /** Has a record written with the next frame; in a hidden page, as soon as the present step is done. */
  request(key: string): void {
    if (!this.records.has(key)) return;
    this.changed.add(key);
    if (this.isHidden) queueMicrotask(() => this.flush());
    else if (!this.due?.isActive) this.due = timers.after(0, () => this.flush());
  }

  /**
   * Writes now what waits to be written, all of it or nothing: coins that have left a house have to be in the purse.
   * What the device refuses waits for the next write, when there may be room. A text that nobody could read, and
   * that finds no room elsewhere, keeps its place: then all others are written without that record.
   * Tells whether everything outlives the page now.
   */
  flush(): boolean {
    this.due?.cancel();
    const isElsewhere = this.isPlayedElsewhere();
    if (!this.changed.size) return storage.isLasting && !isElsewhere;
    if (isElsewhere) {
      this.changed.clear();
      this.unreadable.clear();
      tellOfSaveTrouble(SaveTrouble.PlayedElsewhere);
      return false;
    }
    const texts = new Map<string, string>();
    for (const key of this.changed) {
      const text = guard(`saving "${key}"`, () => this.records.get(key)?.Serialize());
      if (text !== undefined) texts.set(key, text);
    }
    const copies = [...this.unreadable].map(([key, text]) => [`${key}.unreadable.${clock.now()}`, text] as const);
    if (!storage.setAll(new Map([...copies, ...texts]))) {
      tellOfSaveTrouble(SaveTrouble.NotStored);
      for (const key of this.unreadable.keys()) texts.delete(key);
      if (copies.length && texts.size && storage.setAll(texts))
        for (const key of texts.keys()) this.changed.delete(key);
      return false;
    }
    const isWhole = [...this.changed].every((key) => texts.has(key));
    this.changed.clear();
    this.unreadable.clear();
    return storage.isLasting && isWhole;
  }

  /** The stored body of a record, or nothing. What can't be read is put aside. */
  read(key: string): Stored | undefined {
    const text = storage.get(key);
    if (!text) return undefined;
    try {
      const body: unknown = JSON.parse(text);
      if (isStored(body)) return body;
    } catch {
      // Half a text, or somebody else's.
    }
    this.putAside(key);
    return undefined;
  }

  /** Keeps what is stored, and writes the new beginning soon: the next start has nothing to tell any more. */
  putAside(key: string): void {
    const text = storage.get(key);
    if (text) this.unreadable.set(key, text);
    this.request(key);
    tellOfSaveTrouble(SaveTrouble.Unreadable);
  }

  /** The keys that belong to this device's pages and not to the player's game. */
  isOwnKey(key: string): boolean {
    return key === OPEN_PAGE;
  }

  private isPlayedElsewhere(): boolean {
    const mark = storage.get(OPEN_PAGE);
    // Without a mark the player has emptied the storage, or nobody has asked for pages to be told apart.
    return mark !== null && mark !== this.pageMark;
  }
}

export const saveWriter = new SaveWriter();

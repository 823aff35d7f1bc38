import { clock, guard, storage, system, type Timer, timers } from '@engine';
import { isStored, type Stored } from '../Common/stored';
import { OPEN_PAGE } from './GameDataUtils';
import { SaveTrouble, tellOfSaveTrouble } from './saveTroubles';

/** A part of the saved game, as its writer sees it. */
export interface SavedRecord {
  /** The record's key in the storage. */
  readonly SaveKey: string;
  /** The text to be stored. */
  Serialize(): string;
}

/**
 * Saves changed records, once for each frame, however often they have changed. For each key only the latest record can
 * write, and only the page that was opened last.
 */
class SaveWriter {
  private readonly records = new Map<string, SavedRecord>();
  private readonly changed = new Set<string>();
  /** Unreadable texts by their records. They are stored under another key before the record is saved again. */
  private readonly unreadable = new Map<string, string>();
  private due: Timer | undefined;
  private pageMark: string | null = null;
  /** A hidden page gets no frames, and perhaps never will again. */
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

  /** Makes this page the one that saves. Other pages notice it before they write. */
  takeOver(): void {
    // All marks have the same length, so that a new one fits in the place of the old one even on a full device.
    const mark = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) => byte.toString(16).padStart(2, '0'));
    const isMarked = storage.set(OPEN_PAGE, mark.join(''));
    this.pageMark = storage.get(OPEN_PAGE);
    if (!storage.isLasting || !isMarked) tellOfSaveTrouble(SaveTrouble.NotStored);
  }

  /** Makes a record the one that may write under its key. */
  adopt(record: SavedRecord): void {
    this.records.set(record.SaveKey, record);
  }

  isAdopted(record: SavedRecord): boolean {
    return this.records.get(record.SaveKey) === record;
  }

  /** Saves a record with the next frame or, in a hidden page, as soon as the running code has ended. */
  request(key: string): void {
    if (!this.records.has(key)) return;
    this.changed.add(key);
    if (this.isHidden) queueMicrotask(() => this.flush());
    else if (!this.due?.isActive) this.due = timers.after(0, () => this.flush());
  }

  /**
   * Saves all changed records now, or none: coins that have left a building have to be in the purse. After a refusal
   * they wait for the next write, when there may be room. An unreadable text that finds no room under another key is
   * not overwritten: then the others are saved without that record. Returns whether everything is stored for good.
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
    if (this.pageMark !== null && storage.get(OPEN_PAGE) === null) this.refill(this.pageMark);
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

  /** Whether changes would be lost with the page, because the device refuses them. */
  hasUnsaved(): boolean {
    this.flush();
    return this.changed.size > 0;
  }

  /** The stored body of a record, or undefined. Unreadable texts are put aside. */
  read(key: string): Stored | undefined {
    const text = storage.get(key);
    if (!text) return undefined;
    try {
      const body: unknown = JSON.parse(text);
      if (isStored(body)) return body;
    } catch {
      // Half a text, or one of another program.
    }
    this.putAside(key);
    return undefined;
  }

  /** Keeps an unreadable text and saves the record anew soon, so that the player is told only once. */
  putAside(key: string): void {
    const text = storage.get(key);
    if (text) this.unreadable.set(key, text);
    this.request(key);
    tellOfSaveTrouble(SaveTrouble.Unreadable);
  }

  /** Whether a key belongs to the pages of this device instead of the player's game. */
  isOwnKey(key: string): boolean {
    return key === OPEN_PAGE;
  }

  /** Somebody has emptied the storage while the game was open: all of it is still here. */
  private refill(pageMark: string): void {
    storage.set(OPEN_PAGE, pageMark);
    for (const key of this.records.keys()) this.changed.add(key);
  }

  private isPlayedElsewhere(): boolean {
    const mark = storage.get(OPEN_PAGE);
    // There is no mark when the player has emptied the storage, or when no page has ever set one.
    return mark !== null && mark !== this.pageMark;
  }
}

export const saveWriter = new SaveWriter();

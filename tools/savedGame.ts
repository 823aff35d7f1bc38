import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
/** The numbers of the languages in the player's record. */
const LANGUAGES: Record<string, number> = { zh: 1, ft: 2, en: 3, kr: 4, jp: 5 };

function readSave(name: string): Record<string, object> {
  const file = [name, here(`saves/${name}`), here(`saves/${name}.json`)].find((path) => existsSync(path));
  if (!file) throw new Error(`there is no saved game ${name}`);
  return JSON.parse(readFileSync(file, 'utf8')) as Record<string, object>;
}

/**
 * The saved game that the device has before the page opens: one of `tools/saves`, or any file. It was left just now, so
 * that no absence is paid.
 */
export function storedTexts(name: string, language = 'zh'): [key: string, text: string][] {
  const Language = LANGUAGES[language];
  if (!Language) throw new Error(`there is no language ${language}, only ${Object.keys(LANGUAGES).join(', ')}`);
  const save = readSave(name);
  const now = Date.now();
  save.Player = { ...save.Player, Language, OfflineTime: now };
  save.HangUp = { Key_UpdateDate: now };
  // The player has signed in today, so that the calendar doesn't open by itself.
  save.Sign = { issign: true, LastSignTime: now, FirstEnterTime: now, SignDataList: { 61001: { IsReceive: true } } };
  return Object.entries(save).map(([key, record]) => [key, JSON.stringify(record)]);
}

export const CHAPTER = 3101;
/** A house with a guard. In `guardedTown` it is the next one to be had. */
export const HOUSE = 33003;
export const OCCUPIED = 2;

interface House {
  ItemID: string;
  OccupyState: number;
}

/** The parts of records that a test may change. */
interface Kept {
  DataList: Record<string, { HeroLevel: number }>;
  TaskList: Record<string, object>;
}

/** The second town, where the next house to be had is one with a guard. */
export function guardedTown(change: (key: string, record: Kept) => void = () => {}): [string, string][] {
  return storedTexts('second-town').map(([key, text]) => {
    const record = JSON.parse(text);
    if (key === 'Chapter') {
      const { Buildings } = record.ChapterList[CHAPTER];
      const next = Object.values<House>(Buildings).find(({ OccupyState }) => OccupyState !== OCCUPIED)!;
      Buildings[next.ItemID] = { ...Buildings[HOUSE], ItemID: next.ItemID };
      Buildings[HOUSE] = { ...next, ItemID: String(HOUSE) };
    }
    change(key, record);
    return [key, JSON.stringify(record)];
  });
}

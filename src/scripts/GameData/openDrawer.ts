import { Drawer, MemoryStore, storage } from '@engine';
import { browserStore, type TextStore } from '@engine/core/storage';
import { isStored, type Stored, storedCount } from '../Common/stored';
import { OPEN_PAGE, SaveDataType } from './GameDataUtils';

/** The beginning of every key; the folder from which the game is served follows. */
const GAME = 'Quorvane ';
/** The record that every game has. */
const PROOF = SaveDataType[SaveDataType.Player];
/** The keys beside the records that older releases wrote without a prefix. */
const OLD_EXTRAS = /^(loginTotal|musicVolume|effectVolume|Analytics(Device)?|.+\.unreadable\.\d+)$/;

function read(drawer: TextStore, key: string): Stored {
  try {
    const record: unknown = JSON.parse(drawer.getItem(key) ?? 'null');
    return isStored(record) ? record : {};
  } catch {
    return {};
  }
}

/**
 * When the game in a drawer was last left; undefined when there is no game. Another program at this address may use the
 * same keys. A journey whose account can't be read is recognised by its road.
 */
function leftAt(drawer: TextStore): number | undefined {
  const player = read(drawer, 'Player');
  if ('Language' in player) return storedCount(player.OfflineTime);
  return 'ChapterList' in read(drawer, 'Chapter') ? 0 : undefined;
}

/**
 * Gives the game's stored texts keys of their own, apart from other programs at this address and from other releases in
 * another folder. At the first start the player's latest game is copied from its old keys, or from the other folder.
 */
export function openDrawer(folder = new URL('.', location.href).pathname, store: TextStore = browserStore()): void {
  const own = new Drawer(store, `${GAME}${folder} `);
  if (store instanceof MemoryStore) storage.replace(store);
  else if (hasBegun(own) || takeAlong(store, own)) storage.replace(own);
}

/** Whether a game was opened here. It may have lost its player since; a copy that was left half done has no page yet. */
const hasBegun = (own: Drawer): boolean => [PROOF, OPEN_PAGE].some((key) => own.getItem(key) !== null);

/** Copies the latest game. False when there is no room for it: then the game goes on under its old keys. */
function takeAlong(store: TextStore, own: Drawer): boolean {
  const unnamed = new Drawer(store, '');
  const names = Array.from({ length: store.length }, (_, index) => store.key(index) ?? '');
  const others = names.filter((key) => key.startsWith(GAME) && key.endsWith(' Player'));
  const found = [unnamed, ...others.map((key) => new Drawer(store, key.slice(0, -'Player'.length)))]
    .map((drawer) => ({ drawer, time: leftAt(drawer) ?? -1 }))
    .reduce((latest, one) => (one.time > latest.time ? one : latest));
  if (found.time < 0) return true;
  // This finishes a step that was left half written.
  storage.replace(found.drawer);
  const isOurs = (key: string) => found.drawer !== unnamed || key in SaveDataType || OLD_EXTRAS.test(key);
  const keys = storage.keys().filter((key) => isOurs(key) && key !== OPEN_PAGE);
  // The player comes last: without him nothing counts as a game, and the next start copies it anew.
  keys.sort((one, other) => Number(one === PROOF) - Number(other === PROOF));
  const texts = keys.map((key) => [key, storage.get(key) ?? ''] as const);
  storage.replace(own);
  for (const key of storage.keys()) storage.remove(key);
  if (!texts.every(([key, text]) => storage.set(key, text))) {
    for (const key of storage.keys()) storage.remove(key);
    storage.replace(found.drawer);
    return false;
  }
  // Tells an open page of an older release that the game is now played elsewhere.
  if (found.drawer === unnamed && store.getItem(OPEN_PAGE) !== null) store.setItem(OPEN_PAGE, GAME);
  return true;
}

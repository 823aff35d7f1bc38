import { Drawer, MemoryStore, storage } from '@engine';
import { browserStore, type TextStore } from '@engine/core/storage';
import { isStored, storedCount } from '../Common/stored';
import { OPEN_PAGE, SaveDataType } from './GameDataUtils';

/** Stands before every key, followed by the folder from which the game is served. */
const GAME = 'Quorvane ';
/** What the game kept beside its records when it wrote without a name. */
const OLD_EXTRAS = /^(loginTotal|musicVolume|effectVolume|Analytics(Device)?|.+\.unreadable\.\d+)$/;

/** When the game in a drawer was left; nothing when there is none. */
function leftAt(drawer: TextStore): number | undefined {
  try {
    const player: unknown = JSON.parse(drawer.getItem('Player') ?? 'null');
    // Other games may have players too.
    return isStored(player) && 'Language' in player ? storedCount(player.OfflineTime) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Lets the game keep its texts apart from all others of this address: other games, and other releases of this one in the
 * next folder. What the player has from before, or from another folder, is taken along at the first start.
 */
export function openDrawer(folder = new URL('.', location.href).pathname, store: TextStore = browserStore()): void {
  const own = new Drawer(store, `${GAME}${folder} `);
  if (store instanceof MemoryStore) storage.replace(store);
  else if (own.getItem('Player') !== null || takeAlong(store, own)) storage.replace(own);
}

/** False where there is no room for a copy: then the game goes on where it was. */
function takeAlong(store: TextStore, own: Drawer): boolean {
  const unnamed = new Drawer(store, '');
  const names = Array.from({ length: store.length }, (_, index) => store.key(index) ?? '');
  const others = names.filter((key) => key.startsWith(GAME) && key.endsWith(' Player'));
  const found = [unnamed, ...others.map((key) => new Drawer(store, key.slice(0, -'Player'.length)))]
    .map((drawer) => ({ drawer, time: leftAt(drawer) ?? -1 }))
    .reduce((latest, one) => (one.time > latest.time ? one : latest));
  if (found.time < 0) return true;
  // A step that was left half written is finished first.
  storage.replace(found.drawer);
  const isOurs = (key: string) => found.drawer !== unnamed || key in SaveDataType || OLD_EXTRAS.test(key);
  const keys = storage.keys().filter((key) => isOurs(key) && key !== OPEN_PAGE);
  const texts = new Map(keys.map((key) => [key, storage.get(key) ?? '']));
  storage.replace(own);
  if (!storage.setAll(texts)) {
    storage.replace(found.drawer);
    return false;
  }
  // A page of an older release that is still open notices that the game is played elsewhere.
  if (found.drawer === unnamed && store.getItem(OPEN_PAGE) !== null) store.setItem(OPEN_PAGE, GAME);
  return true;
}

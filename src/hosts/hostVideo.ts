import { Listeners } from './Listeners';
import { wishedFor } from './wishes';

/** The ways in which a host's reward video can fail, for `?video=silent` and the like in the address. */
const MISHAPS = ['late', 'missing', 'refused', 'echoed', 'stuck', 'broken', 'silent', 'twice'] as const;
export type Mishap = (typeof MISHAPS)[number];

export const videoMishap = (): Mishap | undefined => wishedFor('video', MISHAPS);

/**
 * A reward video as mini-game hosts offer it: an object that is loaded, shown, and tells how it was closed.
 *
 * - `late`: it has to be loaded before it can be shown
 * - `missing`: there is none to load
 * - `refused`: it can be loaded, but not shown
 * - `echoed`: like `late`, and the refusal is also told as an error
 * - `stuck`: it can't be shown, and nobody hears whether it is loaded
 * - `broken`: it fails while it is shown
 * - `silent`: it never tells how it ended
 * - `twice`: it tells twice that it was closed
 */
export function hostVideo(play: () => Promise<boolean>, mishap: () => Mishap | undefined) {
  const loaded = new Listeners();
  const closed = new Listeners<{ isEnded: boolean }>();
  const failed = new Listeners<{ errCode: number }>();
  let isLoaded = false;
  const fail = (code: number) => {
    failed.tell({ errCode: code });
    throw { errCode: code };
  };
  return {
    load: async () => {
      if (mishap() === 'stuck') await new Promise(() => {});
      if (mishap() === 'missing') fail(1004);
      isLoaded = true;
      loaded.tell();
    },
    show: async () => {
      const trouble = mishap();
      const isReady = isLoaded || (trouble !== 'late' && trouble !== 'echoed');
      isLoaded = false;
      if (!isReady && trouble === 'echoed') fail(1000);
      if (!isReady || trouble === 'missing' || trouble === 'refused' || trouble === 'stuck') throw { errCode: 1000 };
      if (trouble === 'broken') {
        setTimeout(() => failed.tell({ errCode: 1003 }));
        return;
      }
      void play().then((isEnded) => {
        if (trouble === 'silent') return;
        closed.tell({ isEnded });
        if (trouble === 'twice') closed.tell({ isEnded });
      });
    },
    onLoad: loaded.on,
    offLoad: loaded.off,
    onClose: closed.on,
    offClose: closed.off,
    onError: failed.on,
    offError: failed.off,
    destroy: () => closed.off(),
  };
}

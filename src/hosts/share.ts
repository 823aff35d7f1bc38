import { showOverlay } from './overlay';
import { pageWords } from './words';

export interface Shared {
  title?: string;
  /** For a film. */
  extra?: { videoPath?: string };
}

/** Shares the game or a film of it, and tells whether that was done. */
export async function share({ title = document.title, extra }: Shared): Promise<boolean> {
  if (extra?.videoPath) return shareFilm(extra.videoPath);
  const url = location.origin + location.pathname;
  const isSent = await byDevice({ title, url });
  return isSent ?? passOn(title, url);
}

/** Shares by the device's own sheet; undefined where it has none. */
async function byDevice(content: ShareData): Promise<boolean | undefined> {
  if (!navigator.share || !navigator.canShare?.(content)) return undefined;
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    // `AbortError`: the player has closed the sheet. After any other error the link is passed on in another way.
    return (error as Error).name === 'AbortError' ? false : undefined;
  }
}

/** The link goes to the clipboard, and can be read where there is none. */
function passOn(title: string, url: string): Promise<boolean> {
  const words = pageWords();
  void navigator.clipboard?.writeText(`${title} ${url}`).catch(() => {});
  return new Promise((done) => {
    const end = (isShared: boolean) => () => {
      overlay.close();
      done(isShared);
    };
    const overlay = showOverlay(words.share, words.shareText.replace('%s', url), [
      { text: words.shared, isMain: true, press: end(true) },
      { text: words.cancel, press: end(false) },
    ]);
  });
}

async function shareFilm(address: string): Promise<boolean> {
  const film = await (await fetch(address)).blob();
  const name = `quorvane.${film.type.includes('mp4') ? 'mp4' : 'webm'}`;
  const isSent = await byDevice({ files: [new File([film], name, { type: film.type })] });
  if (isSent !== undefined) return isSent;
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  return true;
}

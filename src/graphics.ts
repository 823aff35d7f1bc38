import { director } from '@engine';
import { type Overlay, showOverlay } from '@hosts/overlay';
import { pageWords } from '@hosts/words';

/** Milliseconds in which a graphics card that was taken away comes back by itself, when it does at all. */
const ABSENCE = 6000;

/** Whether the browser can draw the game. */
export function hasGraphics(): boolean {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('webgl2') ?? canvas.getContext('webgl');
  // Browsers allow few of them at a time.
  context?.getExtension('WEBGL_lose_context')?.loseContext();
  return context !== null;
}

/** Nothing that the game could try would help: only the player can. */
export function tellOfNoGraphics(): void {
  const { noGraphics, noGraphicsText } = pageWords();
  showOverlay(noGraphics, noGraphicsText, []);
}

/** Tells the player when the graphics card does not come back, and removes the message when it does after all. */
export function watchGraphics(): void {
  let absence: ReturnType<typeof setTimeout> | undefined;
  let notice: Overlay | undefined;
  director.events.on('lost', () => {
    clearTimeout(absence);
    absence = setTimeout(() => {
      const { lostGraphics, lostGraphicsText, openAgain } = pageWords();
      const button = { text: openAgain, isMain: true, press: () => location.reload() };
      notice = showOverlay(lostGraphics, lostGraphicsText, [button]);
    }, ABSENCE);
  });
  director.events.on('restored', () => {
    clearTimeout(absence);
    notice?.close();
    notice = undefined;
  });
}

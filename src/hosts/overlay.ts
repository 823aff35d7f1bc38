/** Small dialogs of the page itself, in the game's colours. They need no asset, so they work when nothing else does. */

const PAPER = 'background:#fbf6ea;color:#2b211c;border:4px solid #5b2e22;border-radius:18px;';

export interface OverlayButton {
  text: string;
  /** The one main step is cinnabar and answers Enter; others are kraft, and the first of them answers Escape. */
  isMain?: boolean;
  press(): void;
}

export interface Overlay {
  text: HTMLElement;
  /** Lets a screen reader say something that the page shows in another way. */
  tell(words: string): void;
  close(): void;
}

/** Room round a dialog that is as large as the page, beside what the device has cut out of its screen. */
const EDGES = ['top', 'right', 'bottom', 'left'].map((side) => `calc(10px + var(--safe-${side}, 0px))`).join(' ');

/** Names the texts of each dialog, of which several can be open. */
let count = 0;

export function showOverlay(
  title: string,
  text: string,
  buttons: OverlayButton[],
  note = '',
  parent: HTMLElement = document.body,
): Overlay {
  const veil = document.createElement('div');
  veil.className = 'overlay';
  veil.style.cssText =
    'position:fixed;top:0;right:0;bottom:0;left:0;z-index:50;display:flex;box-sizing:border-box;background:#2a1a20b0;' +
    `overflow:auto;overscroll-behavior:contain;padding:${EDGES};font:bold 17px system-ui,sans-serif;`;
  const sheet = document.createElement('div');
  sheet.style.cssText = `${PAPER}outline:0;box-sizing:border-box;margin:auto;width:min(90vw,100%,400px);padding:22px 20px;text-align:center;box-shadow:0 8px 0 #0003;`;
  sheet.setAttribute('role', 'dialog');
  sheet.setAttribute('aria-modal', 'true');
  sheet.setAttribute('aria-label', title);
  sheet.tabIndex = -1;
  const heading = document.createElement('div');
  heading.textContent = title;
  heading.style.cssText = 'font-size:21px;color:#b3392f;margin-bottom:12px;';
  const body = document.createElement('div');
  body.textContent = text;
  body.style.cssText = 'line-height:1.5;white-space:pre-line;overflow-wrap:anywhere;min-height:2em;';
  body.id = `overlay-text-${++count}`;
  sheet.setAttribute('aria-describedby', body.id);
  // The tap that opened the dialog ends in a click, perhaps on one of its buttons: that click doesn't count.
  let isTouched = false;
  veil.addEventListener(
    'pointerdown',
    () => {
      isTouched = true;
    },
    true,
  );
  const row = document.createElement('div');
  row.style.cssText = 'display:flex;flex-wrap:wrap;justify-content:center;margin:12px -6px -6px;';
  const keys = buttons.map(({ text: label, isMain, press }) => {
    const button = document.createElement('button');
    button.textContent = label;
    button.style.cssText =
      `font:inherit;margin:6px;min-width:116px;min-height:48px;padding:0 16px;border-radius:14px;border:3px solid #2b211c;` +
      `outline-offset:3px;outline-color:#d9a441;outline-width:3px;cursor:pointer;color:#fbf6ea;background:${isMain ? '#b3392f' : '#86673a'};`;
    button.addEventListener('click', (event) => {
      // Keyboards and programs press a button without touching it.
      if (isTouched || event.detail === 0) press();
    });
    row.append(button);
    return button;
  });
  const news = document.createElement('div');
  news.setAttribute('role', 'status');
  news.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);';
  sheet.append(heading, body, row, news);
  if (note) {
    const small = document.createElement('div');
    small.id = `overlay-note-${count}`;
    sheet.setAttribute('aria-describedby', `${body.id} ${small.id}`);
    small.textContent = note;
    small.style.cssText = 'margin-top:14px;font-size:13px;color:#7a6a5a;';
    sheet.append(small);
  }
  veil.append(sheet);
  // A press beside the dialog leaves the focus where it is.
  veil.addEventListener('mousedown', (event) => {
    if (event.target === veil) event.preventDefault();
  });
  // Keeps touches on the dialog from the game.
  for (const name of ['pointerdown', 'pointerup', 'pointermove']) {
    veil.addEventListener(name, (event) => event.stopPropagation());
  }
  const before = document.activeElement as HTMLElement | null;
  parent.append(veil);
  const main = keys.find((_, place) => buttons[place].isMain) ?? keys[0];
  const refusal = keys.find((_, place) => !buttons[place].isMain) ?? keys[0];
  (main ?? sheet).focus({ preventScroll: true });
  const stopListening = listenToKeys(veil, keys, { Enter: main, Escape: refusal });
  const close = () => {
    stopListening();
    const isFocused = veil.contains(document.activeElement);
    veil.remove();
    if (isFocused) before?.focus({ preventScroll: true });
  };
  const tell = (words: string) => {
    news.textContent = words;
  };
  return { text: body, tell, close };
}

/** Lets the keyboard press the buttons of the dialog in front; the game hears of no key meanwhile. */
function listenToKeys(
  veil: HTMLElement,
  buttons: HTMLElement[],
  answers: Partial<Record<string, HTMLElement>>,
): () => void {
  const hear = (event: KeyboardEvent) => {
    if ([...document.querySelectorAll('.overlay')].at(-1) !== veil) return;
    event.stopPropagation();
    const { key, shiftKey, repeat } = event;
    const focused = buttons.indexOf(document.activeElement as HTMLElement);
    if (key === 'Tab') {
      const next = shiftKey ? Math.max(focused, 0) - 1 : focused + 1;
      buttons.at(next % buttons.length)?.focus();
      event.preventDefault();
    } else if (repeat) {
      // A key that was pressed before the dialog came answers nothing.
      if (key === 'Enter') event.preventDefault();
    } else if (key === 'Escape' || focused < 0) answers[key]?.click();
  };
  addEventListener('keydown', hear, true);
  return () => removeEventListener('keydown', hear, true);
}

/** Shows a few words for so many milliseconds. */
export function showToast(text: string, milliseconds: number): void {
  const toast = document.createElement('div');
  toast.textContent = text;
  toast.setAttribute('role', 'status');
  toast.style.cssText =
    'position:fixed;left:50%;top:45%;transform:translate(-50%,-50%);z-index:60;max-width:80vw;padding:12px 20px;' +
    'border-radius:12px;background:#2b211ce0;color:#fbf6ea;font:bold 16px sans-serif;pointer-events:none;';
  document.body.append(toast);
  setTimeout(() => toast.remove(), milliseconds);
}

/** Asks a question with one answer. It closes by itself when `answer` resolves. */
export function askInPage(
  { title, text, confirm = 'OK' }: { title: string; text: string; confirm?: string },
  answer?: Promise<unknown>,
): Promise<void> {
  return new Promise((done) => {
    const finish = () => {
      overlay.close();
      done();
    };
    const overlay = showOverlay(title, text, [{ text: confirm, isMain: true, press: finish }]);
    void answer?.then(finish);
  });
}

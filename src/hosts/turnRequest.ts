import { pageWords } from './words';

/** In pixels of the page: devices whose screen is broader than this on its short side have room for the game both ways. */
const BROADEST_PHONE = 500;

let request: HTMLElement | undefined;

/** Made beside the game, where it is in nobody's way: whoever can't turn his phone plays on. */
function makeRequest(): HTMLElement {
  const sign = document.createElement('div');
  sign.setAttribute('role', 'status');
  // Where the game ends, the page says itself.
  sign.style.cssText =
    'position:fixed;z-index:1;top:0;bottom:0;left:var(--game-edge);right:var(--safe-right);padding:0 10px;flex-direction:column;' +
    'align-items:center;justify-content:center;text-align:center;white-space:pre-line;pointer-events:none;' +
    'color:#fbf6ea;font:bold 16px/1.5 system-ui,sans-serif;';
  const picture = document.createElement('img');
  picture.src = 'icons/spilt.webp';
  picture.alt = '';
  picture.style.cssText = 'width:min(100%,240px);margin-bottom:14px;';
  sign.append(picture, document.createElement('span'));
  return document.body.appendChild(sign);
}

/**
 * Asks to turn a phone that is held across: there the game is too small to be read. To be called whenever the page has
 * another shape or another language.
 */
export function askToTurn(): void {
  const shortSide = Math.min(screen.width, screen.height);
  const isPhone = shortSide < BROADEST_PHONE && matchMedia('(pointer: coarse)').matches;
  // Over a keyboard the page of an upright phone is broader than high, too, but no broader than before.
  const isAcross = isPhone && innerWidth > innerHeight && innerWidth > shortSide;
  if (isAcross) {
    request ??= makeRequest();
    request.lastElementChild!.textContent = pageWords().turn;
  }
  if (request) request.style.display = isAcross ? 'flex' : 'none';
}

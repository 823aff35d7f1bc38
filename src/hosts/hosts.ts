import { guard, hasLine, isPageOld, newerRelease, storage, system } from '@engine';
import { appHost } from './app';
import type { Host } from './Host';
import { miniGameHosts } from './miniGame';
import { askInPage } from './overlay';
import { keepScreenOn } from './screenLight';
import { closestTongue } from './words';

const browserHost: Host = { name: 'browser', platform: 'browser' };

export const hosts: readonly Host[] = [appHost, browserHost, ...miniGameHosts];

function deviceSystem(): 'ios' | 'android' | 'other' {
  if (/iPhone|iPad|iPod/.test(navigator.userAgent)) return 'ios';
  return /Android/.test(navigator.userAgent) ? 'android' : 'other';
}

function measurePage(): void {
  system.frameWidth = innerWidth;
  system.frameHeight = innerHeight;
}

/** Makes the page play the host that the address names (`?host=wechat`), the app when it names none. */
export function enterHost(name: string | null): Host {
  const known = hosts.find((one) => one.name === name);
  if (name && !known) console.warn(`there is no host "${name}", only ${hosts.map((one) => one.name).join(', ')}`);
  const host = known ?? appHost;
  system.platform = host.platform;
  system.invoke = host.invoke;
  system.files = host.files;
  system.os = deviceSystem();
  system.languageCode = navigator.language.toLowerCase().replaceAll('-', '_');
  document.documentElement.lang = closestTongue(navigator.language);
  measurePage();
  system.services = {
    ask: askInPage,
    renew: renewPage,
    open: () => document.getElementById('game')?.classList.add('open'),
    speak: (language) => {
      document.documentElement.lang = language;
    },
    openPage: (url) => void window.open(url, '_blank', 'noopener'),
    reload: () => location.reload(),
    vibrate: (milliseconds) => void navigator.vibrate?.(milliseconds),
    keepScreenOn,
  };
  host.install?.();
  // Browsers that run short of room clear what nobody asked them to keep.
  navigator.storage?.persist?.().catch(() => {});
  listenToPage();
  return host;
}

/** The release for which the page was renewed last. When that did not help, it is not done again unasked. */
const RENEWED_FOR = 'renewedFor';

function isRenewedFor(release: string): boolean {
  try {
    const isRenewed = sessionStorage.getItem(RENEWED_FOR) === release;
    sessionStorage.setItem(RENEWED_FOR, release);
    return isRenewed;
  } catch {
    return true;
  }
}

/** Begins the page anew where trying again would not help. */
async function renewPage(isAsked: boolean): Promise<void> {
  // Where nothing can be stored, the game would be lost with the page. Without a line there would be no new one either.
  if ((!storage.isLasting && storage.length) || !(await hasLine()) || !isPageOld()) return;
  const newer = newerRelease();
  const isFirst = newer !== null && !isRenewedFor(newer);
  if (!isAsked && !isFirst) return;
  location.reload();
  await new Promise(() => {});
}

/** Hidden and closed pages are told apart by no browser in time, so both count as leaving. */
function listenToPage(): void {
  const tell = (listeners: (() => void)[]) => {
    for (const listener of [...listeners]) guard('a page that comes or goes', listener);
  };
  document.addEventListener('visibilitychange', () => tell(document.hidden ? system.onHide : system.onShow));
  addEventListener('pagehide', () => tell(system.onHide));
  addEventListener('resize', measurePage);
}

import { guard, hasLine, isPageOld, storage, system } from '@engine';
import { appHost } from './app';
import type { Host } from './Host';
import { miniGameHosts } from './miniGame';
import { askInPage } from './overlay';
import { keepScreenOn } from './screenLight';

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
  measurePage();
  system.services = {
    ask: askInPage,
    renew: renewPage,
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

/** Begins the page anew where trying again would not help. */
async function renewPage(): Promise<void> {
  // Without a line there would be no new page either.
  if (!isPageOld() || !storage.isLasting || !(await hasLine())) return;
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

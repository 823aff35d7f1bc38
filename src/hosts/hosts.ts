import { guard, hasLine, isPageOld, newerRelease, renewedScripts, storage, system } from '@engine';
import { appHost } from './app';
import type { Host } from './Host';
import { miniGameHosts } from './miniGame';
import { askInPage } from './overlay';
import { closedApp, publisherApp } from './publisherApp';
import { keepScreenOn } from './screenLight';
import { askToTurn } from './turnRequest';
import { closestTongue } from './words';

const browserHost: Host = { name: 'browser', platform: 'browser' };

const hosts: readonly Host[] = [appHost, browserHost, ...miniGameHosts];

function deviceSystem(): 'ios' | 'android' | 'other' {
  if (/iPhone|iPad|iPod/.test(navigator.userAgent)) return 'ios';
  return /Android/.test(navigator.userAgent) ? 'android' : 'other';
}

function measurePage(): void {
  system.frameWidth = innerWidth;
  system.frameHeight = innerHeight;
}

/** The host that the address names (`?host=wechat`), or the app when it names none. The page plays either. */
function playedHost(name: string | null): Host {
  const known = hosts.find((one) => one.name === name);
  if (name && !known) console.warn(`there is no host "${name}", only ${hosts.map((one) => one.name).join(', ')}`);
  return known ?? appHost;
}

/** Enters the app round the page, or else has the page play a host, which a release for an app never does. */
export function enterHost(name: string | null): Host {
  const host = publisherApp() ?? (import.meta.env.VITE_IN_APP ? closedApp : playedHost(name));
  if (host === closedApp) console.error('this release is for an app, and there is none round the page');
  system.platform = host.platform;
  system.invoke = host.invoke;
  system.files = host.files;
  system.os = deviceSystem();
  system.languageCode = navigator.language.toLowerCase().replaceAll('-', '_');
  document.documentElement.lang = closestTongue(navigator.language);
  measurePage();
  const lessMotion = matchMedia('(prefers-reduced-motion: reduce)');
  system.wantsLessMotion = () => lessMotion.matches;
  system.services = {
    ask: askInPage,
    renew: renewPage,
    open: () => document.getElementById('game')?.classList.add('open'),
    speak: (language) => {
      document.documentElement.lang = language;
      askToTurn();
    },
    openPage: (url) => void window.open(url, '_blank', 'noopener'),
    reload: () => location.reload(),
    vibrate: (milliseconds) => void navigator.vibrate?.(milliseconds),
    keepScreenOn,
  };
  host.install?.();
  askToKeep();
  listenToPage();
  return host;
}

/**
 * Asks the browser to keep what the game stores even when the device runs short of room. Some browsers ask the player, so
 * this waits for a touch when he has something to lose.
 */
function askToKeep(): void {
  const ask = () => {
    if (!system.hasProgress()) return;
    removeEventListener('click', ask, true);
    navigator.storage?.persist?.().catch(() => {});
  };
  addEventListener('click', ask, true);
}

/**
 * The releases and new scripts for which the page was renewed. For each it is renewed again only when the player asks,
 * also when servers hand out two releases in turn.
 */
const RENEWED_FOR = 'renewedFor';

function isRenewedFor(cause: string): boolean {
  try {
    const renewed = sessionStorage.getItem(RENEWED_FOR)?.split(' ') ?? [];
    if (renewed.includes(cause)) return true;
    sessionStorage.setItem(RENEWED_FOR, [...renewed, cause].join(' '));
    return false;
  } catch {
    return true;
  }
}

/** Starts the page anew where trying again would not help. */
async function renewPage(isAsked: boolean): Promise<void> {
  // Progress that can't be stored would be lost with the page, and without a line no new page would come.
  if ((!storage.isLasting && storage.length) || !(await hasLine()) || !isPageOld() || system.isBusy()) return;
  const cause = newerRelease() ?? renewedScripts();
  const isFirst = cause !== '' && !isRenewedFor(cause);
  if (!isAsked && !isFirst) return;
  location.reload();
  await new Promise(() => {});
}

/** No browser tells in time whether a page is hidden or closed, so both count as leaving. */
function listenToPage(): void {
  const tell = (listeners: (() => void)[]) => {
    for (const listener of [...listeners]) guard('a page that comes or goes', listener);
  };
  document.addEventListener('visibilitychange', () => tell(document.hidden ? system.onHide : system.onShow));
  addEventListener('pagehide', () => tell(system.onHide));
  addEventListener('resize', () => {
    measurePage();
    askToTurn();
  });
  askToTurn();
}

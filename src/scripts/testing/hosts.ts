import { system } from '@engine';
import { ADManager } from '@game/Managers/ADManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import type { MiniGameName } from '@game/SDK/hosts/miniGames';
import { hostGlobals, type MiniGameHost } from '@game/SDK/MiniGameHost';
import { places } from '@hosts/miniGame';

export const everyMiniGame = Object.keys(places) as MiniGameName[];

/** Lets the game run in the app, in a plain browser or on a mini-game host that offers these calls. */
export function playOn(place: 'app' | 'browser' | MiniGameName, calls: MiniGameHost = {}): void {
  leaveHost();
  if (place === 'app' || place === 'browser') system.platform = place === 'app' ? 'native' : 'browser';
  else {
    const { name, platform, globals } = places[place];
    system.platform = platform;
    const api: MiniGameHost = { getSystemInfoSync: () => ({ AppPlatform: name }), ...calls };
    for (const global of globals) hostGlobals[global] = api;
  }
  AppPlatformManager.Instance.setAppPlatformApi();
  ADManager.Instance.Init();
}

/** Ends it: the next test runs in a plain browser. */
export function leaveHost(): void {
  for (const { globals } of Object.values(places)) for (const name of globals) delete hostGlobals[name];
  system.platform = 'browser';
  AppPlatformManager.Instance.setAppPlatformApi();
}

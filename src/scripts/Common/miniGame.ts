import type { MiniGame } from '@game/SDK/hosts/MiniGame';
import type { MiniGameHost } from '@game/SDK/MiniGameHost';

let host: MiniGame | null = null;
let api: MiniGameHost | null = null;

/** Called when the game starts and has found out where it runs. */
export function runIn(...found: [MiniGame, MiniGameHost] | [null, null]): void {
  [host, api] = found;
}

/** The mini-game host in which the game runs, with all that it can do; null in the app and in a plain browser. */
export const miniGame = (): MiniGame | null => host;

/** The calls that the host offers. */
export const hostCalls = (): MiniGameHost | null => api;

/** Whether there are videos that pay. Where there are none, nothing may be offered for one. */
export const hasVideos = (): boolean => host?.ads !== null;

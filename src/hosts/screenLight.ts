let isWanted = false;
let light: WakeLockSentinel | undefined;

/** Keeps the screen from going dark, where the browser can do that. */
export async function keepScreenOn(on: boolean): Promise<void> {
  isWanted = on;
  try {
    if (!on) await light?.release();
    // The browser releases the lock whenever the page is hidden.
    else if (!document.hidden && light?.released !== false) light = await navigator.wakeLock?.request('screen');
  } catch {
    // The browser may refuse, for example with an empty battery; the screen then goes dark as usual.
  }
}

document.addEventListener('visibilitychange', () => {
  if (isWanted) void keepScreenOn(true);
});

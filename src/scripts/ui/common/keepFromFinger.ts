import { type Node, timers, touchInput } from '@engine';

/** Seconds that a player needs to see what has come uncalled. */
const NOTICE = 1;
/** How far from its last place a finger may come down. */
const SPREAD = 50;

/**
 * Sees to it that only a tap which is meant for it presses a button that leads to a purchase. Its panel, which is about
 * to pop up, makes way for the finger that was last there; and in a window that the player has not called, the button
 * waits until he has seen it.
 */
export function keepFromFinger(button: Node, panel: Node, isUncalled: boolean): void {
  const { lastPlace } = touchInput;
  const { x, y, width, height } = button.worldBounds;
  if (lastPlace && lastPlace.x > x - SPREAD && lastPlace.x < x + width + SPREAD) {
    const [up, down] = [lastPlace.y + SPREAD - y, y + height + SPREAD - lastPlace.y];
    if (up > 0 && down > 0) panel.y += up < down ? up : -down;
  }
  if (!isUncalled) return;
  button.refusesTouches = true;
  timers.after(NOTICE, () => {
    button.refusesTouches = false;
  });
}

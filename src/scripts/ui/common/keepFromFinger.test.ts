/*
 * Plays through the offer dialog with real touches and checks when its buy button may react. Two
 * guards work together: the panel moves away from the place of the last touch, and an uncalled
 * offer ignores touches on its button for a second. PurchaseGoods is replaced by a spy, so a
 * purchase is only counted. Time passes only as far as the tests run the director, which makes the
 * moments of the taps exact.
 */
import { director, touchInput } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { ShopManager } from '@game/Managers/ShopManager';
import { closeGame, fetchWindows, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const WEEK_PACK = { id: 77008, isUncalled: true };

function tap(x: number, y: number): void {
  touchInput.start(1, x, y);
  director.run(0.05);
  touchInput.end(1, x, y);
}

beforeEach(async () => {
  await openGame();
  await fetchWindows(WindowID.UISpecialGiftDialog);
});
afterEach(closeGame);

/** Where the button lies that costs money, when nobody has touched anything. */
async function usualPlace(): Promise<{ x: number; y: number }> {
  // Without a last touch the panel isn't moved, so this measures where the button lies by itself.
  touchInput.lastPlace = undefined;
  const dialog = await show(WindowID.UISpecialGiftDialog, WEEK_PACK);
  director.run(1);
  const place = dialog.m_buyBtn.node.worldMiddle;
  dialog.RemoveSelf();
  director.run(1);
  return place;
}

// For a button 80 high, a tap 60 above its middle gives up = 150 and down = 30, so the panel sinks
// by 30; 60 below, it rises by 30. A tap on the middle gives 90 both ways, and the tie moves it
// down.
it.each([-60, 0, 60])(
  'an offer that comes uncalled is bought by no tap that was meant for something else, %d beside its button',
  async (beside) => {
    const { x, y } = await usualPlace();
    const order = vi.spyOn(ShopManager.Instance, 'PurchaseGoods').mockReturnValue();
    tap(x, y + beside);
    director.run(4);
    const dialog = await show(WindowID.UISpecialGiftDialog, WEEK_PACK);
    const button = dialog.m_buyBtn.node;
    // The first tap comes after 0.7 seconds, while the button still waits; the later ones come
    // after that second, when only the distance protects it.
    for (let taps = 0; taps < 8; taps++) {
      director.run(0.7);
      tap(x, y + beside);
    }
    expect(order).not.toHaveBeenCalled();
    director.run(1);
    // Making way must not push the panel over the left, lower or upper edge of the screen.
    const { x: left, y: bottom, width, height } = dialog.m_mainPanel.worldBounds;
    expect([left >= 0, bottom >= 0, bottom + height <= director.visibleHeight, width > 0]).not.toContain(false);
    // The middle is read again because the panel has moved.
    tap(button.worldMiddle.x, button.worldMiddle.y);
    expect(order).toHaveBeenCalledOnce();
  },
);

it('an offer waits until it was seen, wherever the first tap falls', async () => {
  const order = vi.spyOn(ShopManager.Instance, 'PurchaseGoods').mockReturnValue();
  tap(5, 5);
  director.run(4);
  const { m_buyBtn } = await show(WindowID.UISpecialGiftDialog, WEEK_PACK);
  // After 0.8 seconds the button still refuses; the tap takes 0.05 and the next run adds 1, so the
  // second tap comes at about 1.85, past the wait.
  director.run(0.8);
  const { x, y } = m_buyBtn.node.worldMiddle;
  tap(x, y);
  expect(order).not.toHaveBeenCalled();
  director.run(1);
  tap(x, y);
  expect(order).toHaveBeenCalledOnce();
});

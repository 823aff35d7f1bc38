import type { Rect } from '@engine';
import type { Territory_BuildingControl } from './Territory_BuildingControl';

/** How much of its way a sign makes in a second, roughly. */
const PACE = 10;
/** Between a price and what lies below it, in units of the signs. */
const GAP = 4;

/**
 * Keeps the board of a house that is for sale free: whoever stands in front of it wears his coins and his clock lower on
 * the roof, just as far as it takes.
 */
export function makeRoomForPrice(signs: readonly Territory_BuildingControl[], seconds: number): void {
  const prices = signs.filter(({ m_lockedUI, node }) => m_lockedUI.active && node.active).map((sign) => sign.priceBox);
  for (const sign of signs) {
    const coins = sign.coinsBox;
    const ways = prices
      .filter((price) => overlap(coins, price))
      .map(({ y }) => coins.y + coins.height - y + GAP * sign.signScale);
    sign.lowerCoins(Math.max(0, ...ways), 1 - Math.exp(-seconds * PACE));
  }
}

const overlap = (one: Rect, other: Rect): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;

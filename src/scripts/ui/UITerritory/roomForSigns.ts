import type { Territory_BuildingControl } from './Territory_BuildingControl';

/** How much of its way a sign makes in a second, roughly. */
const PACE = 10;
/** Between a price and what lies below it, in units of the signs. */
const GAP = 4;

/**
 * Keeps the board of the house that is for sale free: whoever stands in front of it wears his coins and his clock lower
 * on the roof, just as far as it takes.
 */
export function makeRoomForPrice(signs: readonly Territory_BuildingControl[], seconds: number): void {
  const price = signs.find(({ m_lockedUI, node }) => m_lockedUI.active && node.active)?.priceBox;
  for (const sign of signs) {
    const { x, y, width, height } = sign.coinsBox;
    const isInTheWay =
      price && x < price.x + price.width && price.x < x + width && y < price.y + price.height && price.y < y + height;
    const wish = isInTheWay ? y + height - price.y + GAP * sign.signScale : 0;
    sign.lowerCoins(wish, 1 - Math.exp(-seconds * PACE));
  }
}

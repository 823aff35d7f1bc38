/**
 * The one switch for shop, hero page and jianghu. While the player can't go there, the towns get along without them:
 * `tables/townsAlone.ts` says how. Whoever opens the last of the three pages sets this to true; nothing else changes.
 */
export const isWholeGame: boolean = false;

import { type AssetKind, assets, director } from '@engine';

/** Bundles, and what of them everybody needs between the first picture and his town, in this order. */
const NEEDED: Record<string, Partial<Record<AssetKind, readonly string[]>>> = {
  basic: {
    json: ['Configs/GameJsonCfg'],
    atlas: ['atlas/common', 'atlas/main'],
    prefab: ['UILogin', 'UILoading', 'UIMain', 'UIBottomBar', 'UITopBar', 'UISideBar', 'UITerritory'].map(
      (window) => `Prefabs/UI/${window}`,
    ),
  },
  loadOnPlay: {},
};

/**
 * Asks for all of it at once while the first picture is seen: later each piece would wait for the one before it. What does
 * not come is asked for again by whoever needs it, and only he tells the player.
 */
export function fetchWayHome(): void {
  for (const [name, kinds] of Object.entries(NEEDED)) {
    const fetchAll = assets
      .loadBundle(name)
      .then((bundle) =>
        Promise.all(
          Object.entries(kinds).flatMap(([kind, paths]) => paths.map((path) => bundle.load(path, kind as AssetKind))),
        ),
      );
    fetchAll.catch(() => {});
  }
  director.preloadScene('main').catch(() => {});
}

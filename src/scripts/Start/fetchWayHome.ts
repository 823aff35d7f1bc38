import { type AssetKind, assets, director } from '@engine';

/** The assets that every player needs between the first picture and his town, by bundle and in this order. */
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
 * Loads all of them at once while the first picture is shown; later each would wait for the one before it. What fails
 * is loaded again by the code that needs it, which then tells the player.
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

import { AppUtils } from './AppUtils';

/** The bundles from which everything is loaded. */
export enum GameBundles {
  /** The scenes. */
  main = 'main',
  resources = 'resources',
  internal = 'internal',
  startScene = 'start-scene',
  scripts = 'scripts',
  /** Everything for the first screens: windows with their items, the atlases of all screens, fonts, the tables. */
  basic = 'basic',
  /** Everything else, loaded when it is first wanted. */
  loadOnPlay = 'loadOnPlay',
}

/** The paths of assets in their bundles. */
export class ResUtils {
  static GetUIEffectPrefabPath = (name: string) => `Prefabs/Effects/${name}`;
  static GetFightEffectPrefabPath = (name: string) => `Prefabs/FightEffects/${name}`;
  static GetMapActorPath = (name: string) => `Prefabs/MapActors/${name}`;
  static GetFightActorPath = (name: string) => `Prefabs/FightActors/${name}`;

  static GetTerritoryActorPath = (name: string) => `Actors/${name}`;
  /** The sprites of a figure of the territory; "_walk" and "_idle" follow its name. */
  static GetTerritoryActorSpPath = (name: string) => `Textures/heroSprite/${name}`;
  static GetTerritoryBuildPath = (name: string) => `Map/MapCommon/${name}`;
  static GetTerritoryBuildModelPath = (name: string) => `Buildings/${name}`;

  static GetSceneMapDataPath = (map: string) => `Map/map_bg/${map}/data/map`;
  static GetSceneMapMiniMapPath = (map: string) => `Map/map_bg/${map}/bg/map_bg/miniMap`;
  static GetSceneMapSliceMapPath = (map: string, slice: string) => `Map/map_bg/${map}/bg/map_bg/slices/${slice}`;
  static GetSceneMapPrefabPath = (map: string) => `Map/${map}/mapObjects`;

  static GetChapterWorldMapPath = (name: string) => `Textures/chapter/${name}`;
  static GetGiftPath = (name: string) => `Textures/gift/${name}`;
  static GetShopPath = (name: string) => `Textures/shop/${name}`;
  static GetHeroPath = (name: string) => `Textures/hero/${name}`;
  static GetHeroPanelAtlasPath = () => 'atlas/heroPanel';
  static GetHeroPicPath = (name: string) => `Textures/heroPic/${name}`;

  // Places from which nothing is loaded yet

  static GetMainPath = (name: string) => name;
  static GetEffectResPath = (name: string) => `Effects/${name}`;
  static GetModelPath = (name: string) => `Prefabs/Actors/${name}`;
  static GetUISkeletonPath = (name: string) => `Ske/${name}/${name}`;
  static GetMapPath = (name: string) => `Map/${name}/${name}`;
  static GetSceneMapBgPath = (map: string) => `Map/map_bg/${map}/bg/map_bg`;
  static GetSignPath = (name: string) => `Textures/sign/${name}`;
  static GetRootCommonPath = (name: string) => `Atlas/Common/${name}`;
  static GetIconPath = (name: string) => `Atlas/Icon/${name}`;
  static GetCommonPath = (name: string) => `Atlas/Icon/Common/${name}`;
  static GetMonsterHead = (name: string) => `Atlas/Icon/MonsterHead/${name}`;
  static GetHeroHead = (name: string) => `Atlas/Icon/HeroHead/${name}`;
  static GetPlotComicsPicPath = (name: string) => `Atlas/ComicsPage/${name}`;
  static GetFightBgPath = (name: string) => `Atlas/FightBackground/${name}`;
  /** The same place by day, at dusk and at night. */
  static GetMainLevelBgList = () => ['', '_dusk', '_night'].map((time) => ResUtils.GetFightBgPath(`scene_hunt${time}`));

  /** The pictures of the four texts with which the game is shared; the first two texts have the same one. */
  static GetShareUrls = () => [1, 1, 2, 3].map((picture) => `${AppUtils.HttpServer}common/share/share${picture}.jpg`);
}

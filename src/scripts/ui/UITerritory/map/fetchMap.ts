import type { LevelRow } from '@content/rows';
import type { AssetKind, AssetKinds } from '@engine';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import { type MapElementsData, MapElementsParser } from './MapElements';
import type { MapData } from './MapParams';

/** What a town's map is made of, all fetched at the same time. Null when a part of it does not come. */
export async function fetchMap({ MapBgRes, MapObjRes }: LevelRow) {
  const fetch = <Kind extends AssetKind>(path: string, kind: Kind) =>
    new Promise<AssetKinds[Kind] | null>((done) => {
      LoaderManager.Instance.LoadBundleAsset(path, GameBundles.loadOnPlay, done, kind);
    });
  const objects = new MapElementsParser(ResUtils.GetSceneMapPrefabPath(MapObjRes));
  const [data, picture, elements] = await Promise.all([
    fetch(ResUtils.GetSceneMapDataPath(MapBgRes), 'json'),
    fetch(ResUtils.GetSceneMapMiniMapPath(MapBgRes), 'frame'),
    new Promise<MapElementsData | null>((done) => objects.ParseMapElementsData(done)),
  ]);
  return data && picture && elements ? { data: data as MapData, picture, elements } : null;
}

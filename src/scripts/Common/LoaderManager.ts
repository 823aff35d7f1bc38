import {
  type AssetKind,
  type AssetKinds,
  assets,
  type Bundle,
  type BundleOptions,
  guard,
  lineIsBack,
  Node,
  NoSuchAsset,
  type Prefab,
  type SpriteFrame,
} from '@engine';
import { GameBundles } from '@game/Common/ResUtils';
import { BaseManager } from './BaseManager';

/** A bundle by its name, or by a record that names it. */
export type BundleParam = string | { nameOrUrl: string; options?: BundleOptions };

/** How many of how many have been loaded, and which one was the last. */
export type LoadProgress = (finished: number, total: number, item: string) => void;

type Done<T> = (result: T | null) => void;

/** Kinds that are loaded after all when the line is back, however long it was away. */
const SEEN_OR_HEARD: ReadonlySet<AssetKind> = new Set<AssetKind>(['frame', 'atlas', 'puppet', 'sound', 'font']);

/**
 * The one place through which the game asks for its assets. For an asset in memory the callback runs before the call
 * returns, for others later. A failure is logged and handed over as null. Pictures, figures, sounds and fonts that
 * failed because of the line are loaded once it is back, and the callback is called again.
 */
export class LoaderManager extends BaseManager {
  /** Pictures from elsewhere, by address. */
  private readonly externalPictures = new Map<string, SpriteFrame>();

  static get Instance(): LoaderManager {
    return BaseManager.single(LoaderManager);
  }

  UnPackBundleParam(bundle: BundleParam): { bundleNameOrUrl: string; bundleOptions?: BundleOptions } {
    if (typeof bundle === 'string') return { bundleNameOrUrl: bundle };
    return { bundleNameOrUrl: bundle.nameOrUrl, bundleOptions: bundle.options };
  }

  LoadBundle(bundle: BundleParam, callback: Done<Bundle>): void {
    const { bundleNameOrUrl: name, bundleOptions } = this.UnPackBundleParam(bundle);
    const present = assets.bundle(name);
    if (present) {
      callback(present);
      return;
    }
    const loading = assets.loadBundle(name, bundleOptions);
    this.settle(loading, callback, (error) => console.warn(`loadBundle error ${name}`, error));
  }

  /** @param isWanted Asked when the line is back, before the asset is loaded for a caller that may be gone. */
  LoadBundleAsset<Kind extends AssetKind>(
    path: string,
    bundle: BundleParam,
    callback: Done<AssetKinds[Kind]>,
    kind: Kind,
    onProgress?: LoadProgress,
    isWanted = () => true,
  ): void {
    this.LoadBundle(bundle, (loaded) => {
      if (!loaded) {
        console.warn(`LoadbundleAsset error ${path} ${this.UnPackBundleParam(bundle).bundleNameOrUrl}`);
        callback(null);
        return;
      }
      const present = loaded.get(path, kind);
      if (present !== null) {
        callback(present);
        return;
      }
      const loading = loaded.loadAll([path], kind, onProgress).then((found) => found.get(path)!);
      this.settle(loading, callback, (error) => {
        console.warn(`LoadBundleAsset error ${path}`, error);
        if (error instanceof NoSuchAsset || !SEEN_OR_HEARD.has(kind)) return;
        const late = lineIsBack().then(() => loaded.want(path, kind, isWanted));
        void late.then((asset) => asset && guard('after the line came back', () => callback(asset)));
      });
    });
  }

  /** A new node made from a prefab, with the prefab. */
  LoadBundlePrefabObj(
    path: string,
    callback: (node: Node | null, prefab: Prefab | null) => void,
    bundle: BundleParam,
  ): void {
    const make = (prefab: Prefab | null) => {
      const node = prefab && (guard(`prefab ${path}`, () => prefab.create()) ?? null);
      if (!node) console.warn(`LoadBundlePrefabObj error ${path} ${this.UnPackBundleParam(bundle).bundleNameOrUrl}`);
      callback(node, node && prefab);
    };
    this.LoadBundleAsset(path, bundle, make, 'prefab');
  }

  LoadBundleSkeletonData(path: string, bundle: BundleParam, callback: Done<AssetKinds['puppet']>): void {
    this.LoadBundleAsset(path, bundle, callback, 'puppet');
  }

  LoadBundleSpriteFromAtlas(
    atlasPath: string,
    spriteName: string,
    bundle: BundleParam,
    callback: Done<SpriteFrame>,
    onProgress?: LoadProgress,
  ): void {
    const pick = (atlas: AssetKinds['atlas'] | null) => {
      const frame = atlas?.get(spriteName) ?? null;
      if (atlas && !frame) console.error(`cannot get spriteframe(${spriteName}) from atlas(${atlasPath})`);
      callback(frame);
    };
    this.LoadBundleAsset(atlasPath, bundle, pick, 'atlas', onProgress);
  }

  /** Several assets of one kind, by their paths. */
  LoadBundleResArray<Kind extends AssetKind>(
    paths: readonly string[],
    bundle: BundleParam,
    kind: Kind,
    callback: Done<Map<string, AssetKinds[Kind]>>,
    onProgress?: LoadProgress,
  ): void {
    this.LoadBundle(bundle, (loaded) => {
      if (!loaded) {
        callback(null);
        return;
      }
      const present = new Map<string, AssetKinds[Kind]>();
      for (const path of paths) {
        const asset = loaded.get(path, kind);
        if (asset !== null) present.set(path, asset);
      }
      if (present.size === new Set(paths).size) callback(present);
      else this.settle(loaded.loadAll(paths, kind, onProgress), callback, (error) => console.error(messageOf(error)));
    });
  }

  /** Every asset of a kind in a folder; the callback gets the error, or null, and the assets. */
  LoadBundleResDir<Kind extends AssetKind>(
    folder: string,
    bundle: BundleParam,
    kind: Kind,
    callback: (error: Error | null, loaded: AssetKinds[Kind][]) => void,
    onProgress?: LoadProgress,
  ): void {
    this.LoadBundle(bundle, (loaded) => {
      if (!loaded) {
        callback(new Error(`there is no bundle for ${folder}`), []);
        return;
      }
      const paths = loaded.paths(folder, kind);
      let failure: Error | null = null;
      this.settle(
        loaded.loadAll(paths, kind, onProgress),
        (all) => callback(failure, all ? [...all.values()] : paths.flatMap((path) => loaded.get(path, kind) ?? [])),
        (error) => {
          console.error(error);
          failure = error instanceof Error ? error : new Error(String(error));
        },
      );
    });
  }

  /** Loads an asset before it is needed; without a kind, whichever asset lies at the path. */
  PreloadBundleAsset(path: string, bundle: BundleParam, callback?: Done<unknown>, kind?: AssetKind): void {
    this.LoadBundle(bundle, (loaded) => {
      if (!loaded) {
        console.warn(`PreloadBundleAsset error ${path} ${this.UnPackBundleParam(bundle).bundleNameOrUrl}`);
        callback?.(null);
        return;
      }
      const known = kind ?? loaded.kindOf(path);
      this.settle(
        known ? loaded.load(path, known) : Promise.reject(new Error('nothing lies there')),
        (asset) => callback?.(asset),
        (error) => console.warn(`PreloadBundleAsset error ${path}`, error),
      );
    });
  }

  PreLoadBundleResArray<Kind extends AssetKind>(
    paths: readonly string[],
    bundle: BundleParam,
    kind: Kind,
    callback?: Done<Map<string, AssetKinds[Kind]>>,
    onProgress?: LoadProgress,
  ): void {
    this.LoadBundleResArray(paths, bundle, kind, (found) => callback?.(found), onProgress);
  }

  // The same from the bundle `resources`

  LoadAsset<Kind extends AssetKind>(
    path: string,
    callback: Done<AssetKinds[Kind]>,
    kind: Kind,
    onProgress?: LoadProgress,
  ): void {
    const take = orTell(callback, `loadAsset error ${path}`);
    this.LoadBundleAsset(path, GameBundles.resources, take, kind, onProgress);
  }

  /** Whichever asset lies at the path. */
  LoadRawAsset(path: string, callback: Done<unknown>): void {
    this.PreloadBundleAsset(path, GameBundles.resources, orTell(callback, `loadRawAsset error ${path}`));
  }

  LoadPrefabObj(path: string, callback: Done<Node>): void {
    const take = orTell(callback, `loadPrefabObj error ${path}`);
    this.LoadBundlePrefabObj(path, take, GameBundles.resources);
  }

  LoadSkeletonData(path: string, callback: Done<AssetKinds['puppet']>): void {
    this.LoadBundleSkeletonData(path, GameBundles.resources, callback);
  }

  LoadResArray<Kind extends AssetKind>(
    paths: readonly string[],
    kind: Kind,
    callback: Done<Map<string, AssetKinds[Kind]>>,
    onProgress?: LoadProgress,
  ): void {
    this.LoadBundleResArray(paths, GameBundles.resources, kind, callback, onProgress);
  }

  /** A new node from each of several prefabs. */
  LoadPrefabObjArray(paths: readonly string[], callback: Done<Map<string, Node>>): void {
    const take = orTell(callback, `loadPrefabObjArray error ${paths}`);
    this.LoadResArray(paths, 'prefab', (prefabs) => take(prefabs && nodesOf(prefabs)));
  }

  LoadResDir<Kind extends AssetKind>(
    folder: string,
    kind: Kind,
    callback: (error: Error | null, loaded: AssetKinds[Kind][]) => void,
    onProgress?: LoadProgress,
  ): void {
    this.LoadBundleResDir(folder, GameBundles.resources, kind, callback, onProgress);
  }

  /** The prefabs of a folder by their paths; the callback is not called when one of them fails. */
  LoadPrefabDir(folder: string, callback: (prefabs: Map<string, Prefab>) => void): void {
    this.LoadBundle(GameBundles.resources, (bundle) => {
      const take = (prefabs: Map<string, Prefab> | null) => {
        if (prefabs) callback(prefabs);
        else console.warn(`loadPrefabObjDir error ${folder}`);
      };
      if (bundle) this.LoadResArray(bundle.paths(folder, 'prefab'), 'prefab', take);
      else take(null);
    });
  }

  LoadPrefabObjDir(folder: string, callback: (nodes: Map<string, Node>) => void): void {
    this.LoadPrefabDir(folder, (prefabs) => callback(nodesOf(prefabs)));
  }

  // From elsewhere

  /** A picture from any address, such as a player's portrait. */
  LoadExternalAsset(url: string, callback: Done<SpriteFrame>): void {
    const present = this.externalPictures.get(url);
    if (present) {
      callback(present);
      return;
    }
    const loading = assets.loadRemote(url).then((frame) => {
      this.externalPictures.set(url, frame);
      return frame;
    });
    this.settle(loading, callback, (error) => console.warn(`loadExternalAsset error ${url}`, error));
  }

  /** Pictures from several addresses, by their addresses. */
  LoadExternalAssets(urls: readonly string[], callback: Done<Map<string, SpriteFrame>>): void {
    const loading = Promise.all(urls.map(async (url) => [url, await assets.loadRemote(url)] as const));
    const found = loading.then((frames) => {
      console.log('loadExternalAssets from remote url');
      return new Map(frames);
    });
    this.settle(found, callback, (error) => console.warn('loadExternalAssets error', error));
  }

  /** A picture that is worth several attempts; when all fail the callback is not called. */
  DownloadSprite(url: string, retries: number | undefined, callback: (frame: SpriteFrame) => void): void {
    const left = retries ?? 5;
    const take = (frame: SpriteFrame | null) => {
      if (frame) callback(frame);
      else if (left > 0) this.DownloadSprite(url, left - 1, callback);
    };
    this.settle(assets.loadRemote(url), take, (error) => console.error('error: ', error));
  }

  /** Destroys a node, or frees the asset that was loaded from a path. */
  Release(released: Node | { path: string; kind: AssetKind; bundle?: string }): void {
    if (released instanceof Node) released.destroy();
    else assets.bundle(released.bundle ?? GameBundles.basic)?.release(released.path, released.kind);
  }

  /** Calls back with the result of a load. An error of the callback itself does not count as a failed load. */
  private settle<T>(loading: Promise<T>, callback: Done<T>, tell: (error: unknown) => void): void {
    const hand = (result: T | null) => void guard('after a load', () => callback(result));
    loading.then(hand, (error) => {
      tell(error);
      hand(null);
    });
  }
}

function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}

/** Wraps a callback so that it logs a failed load. */
function orTell<T>(callback: Done<T>, failure: string): Done<T> {
  return (result) => {
    if (result === null) console.warn(failure);
    callback(result);
  };
}

const nodesOf = (prefabs: ReadonlyMap<string, Prefab>): Map<string, Node> =>
  new Map([...prefabs].map(([path, prefab]) => [path, prefab.create()]));

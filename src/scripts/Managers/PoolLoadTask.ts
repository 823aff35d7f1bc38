import { type Prefab, spareTime } from '@engine';
import type { GameBundles } from '@game/Common/ResUtils';
import { LoaderManager, type LoadProgress } from '../Common/LoaderManager';
import type { PoolManager } from './PoolManager';

/** Loads prefabs and fills their pools, one copy at a time, in the spare time of the frames. */
export class PoolLoadTask {
  constructor(
    private readonly pools: PoolManager,
    private readonly m_bundle: GameBundles,
    /** The folder, with a slash at its end: the keys of its pools begin with it. */
    private readonly m_path: string,
  ) {}

  /** Loads every prefab of the folder. `onDone` is called for each prefab whose pool is full. */
  PreloadDir(onDone?: () => void, onFail?: (error: Error) => void, onProgress?: LoadProgress): void {
    LoaderManager.Instance.LoadBundle(this.m_bundle, (bundle) => {
      if (bundle) this.load(bundle.paths(this.m_path.slice(0, -1), 'prefab'), onDone, onFail, onProgress);
      else onFail?.(new Error(`the bundle of ${this.m_path} did not load`));
    });
  }

  PreloadDirAssets(
    names: readonly string[],
    onDone?: () => void,
    onFail?: (error: Error) => void,
    onProgress?: LoadProgress,
  ): void {
    this.load(
      names.map((name) => this.m_path + name),
      onDone,
      onFail,
      onProgress,
    );
  }

  private load(
    paths: readonly string[],
    onDone?: () => void,
    onFail?: (error: Error) => void,
    onProgress?: LoadProgress,
  ): void {
    const fill = (prefabs: Map<string, Prefab> | null) => {
      if (!prefabs) {
        onFail?.(new Error(`the prefabs of ${this.m_path} did not load`));
        return;
      }
      for (const prefab of prefabs.values()) this.fillPool(prefab, onDone);
      // An empty folder is done at once.
      if (!prefabs.size) onDone?.();
    };
    LoaderManager.Instance.LoadBundleResArray(paths, this.m_bundle, 'prefab', fill, onProgress);
  }

  private fillPool(prefab: Prefab, onDone?: () => void): void {
    this.pools.CachePrefab(prefab, this.m_path);
    const pool = this.pools.GetOrNewPoolNode(this.m_path + prefab.name);
    let missing = Math.max(this.pools.GetEffectPreloadNum(prefab.name) - pool.length, 0);
    if (!missing) onDone?.();
    for (let copy = missing; copy > 0; copy--)
      spareTime.push(() => {
        pool.push(prefab.create());
        if (--missing === 0) onDone?.();
      });
  }
}

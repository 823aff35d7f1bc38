import { type Node, type Prefab, spareTime, timers } from '@engine';
import { GameBundles } from '@game/Common/ResUtils';
import { BaseManager } from '../Common/BaseManager';
import { LoaderManager, type LoadProgress } from '../Common/LoaderManager';
import { PoolLoadTask } from './PoolLoadTask';

type OnFail = (error: Error) => void;

/** Copies of a prefab that are made ahead of time; one of every other prefab. */
const PRELOAD_COUNTS: Record<string, number> = {
  UIDropItem: 20,
  Level: 5,
  TPasser: 15,
  TIdler: 10,
  SkillFlyEffect: 10,
  BattleEft: 30,
  SkillFeatureIcon: 5,
  FightHero: 5,
  FightEnemy: 5,
  Die: 10,
  UIBuffIcon: 10,
  UIDamageTips1: 10,
  Yun: 6,
};

/** The pools that a fight needs, with their shares of the progress bar. */
const FIGHT_POOLS = [
  ['PreloadFightActors', 0.3],
  ['PreloadFightEffects', 0.4],
  ['PreloadTips', 0.15],
  ['PreloadFightUIItems', 0.15],
] as const;
type FightPool = (typeof FIGHT_POOLS)[number][0];

/**
 * Pools of nodes that come and go all the time, by the path of their prefab, so that none is made while it is needed.
 */
export class PoolManager extends BaseManager {
  static readonly Prefix_DropsPath = 'Prefabs/Drops/';
  static readonly Prefix_UIItemsPath = 'Prefabs/UI_Items/';
  static readonly Prefix_TipsPath = 'Prefabs/Tips/';
  static readonly Prefix_MapActorPath = 'Prefabs/MapActors/';
  static readonly Prefix_FightActorPath = 'Prefabs/FightActors/';
  static readonly Prefix_UIEffectPath = 'Prefabs/Effects/';
  static readonly Prefix_FightEffectPath = 'Prefabs/FightEffects/';

  private readonly CacheData = new Map<string, Prefab>();
  private readonly m_poolNodeList = new Map<string, Node[]>();
  private readonly m_uiItemsPreload = ['UIBuffIcon'];
  /** The pools of `FIGHT_POOLS` that have been filled. */
  private readonly loadedFightPools = new Set<FightPool>();
  /** True until the first fight, which loads at once what spare time has not. */
  private m_shouldPreloadFight = true;
  private m_idlePreloaded = false;

  static get Instance(): PoolManager {
    return BaseManager.single(PoolManager);
  }

  /** A node from the pool, or a new one; null when its prefab was never loaded. */
  CreateItemByKey(key: string): Node | null {
    const waiting = this.m_poolNodeList.get(key)?.pop();
    if (waiting) return waiting;
    const prefab = this.CacheData.get(key);
    if (!prefab) console.error(`there is no prefab in the pool, key:${key}`);
    return prefab?.create() ?? null;
  }

  /** Calls back when nodes of a reward's pool can be made: soon after a start its prefab may still be on its way. */
  WhenAtHand(key: string, onDone: () => void): void {
    if (this.CacheData.has(key)) {
      onDone();
      return;
    }
    LoaderManager.Instance.LoadBundleResArray([key], GameBundles.loadOnPlay, 'prefab', (prefabs) => {
      const prefab = prefabs?.get(key);
      if (prefab) {
        this.CacheData.set(key, prefab);
        this.GetOrNewPoolNode(key);
      }
      onDone();
    });
  }

  /** Returns a node to its pool, unless it was destroyed with its parent. */
  RemoveItemByKey(key: string, node: Node): void {
    const pool = this.m_poolNodeList.get(key);
    if (!pool) {
      console.error(`PoolNode is null! key:${key}`);
      return;
    }
    if (!node.isValid || pool.includes(node)) return;
    node.removeFromParent();
    pool.push(node);
  }

  /** Adds a prefab, from which its pool can then make new nodes. */
  CachePrefab(prefab: Prefab, prefix: string): void {
    this.CacheData.set(prefix + prefab.name, prefab);
  }

  GetCachePrefab(key: string): Prefab | null {
    return this.CacheData.get(key) ?? null;
  }

  GetOrNewPoolNode(key: string): Node[] {
    const pool = this.m_poolNodeList.get(key) ?? [];
    this.m_poolNodeList.set(key, pool);
    return pool;
  }

  GetEffectPreloadNum(prefabName: string): number {
    return PRELOAD_COUNTS[prefabName] ?? 1;
  }

  /** Fills the pool of a known prefab with copies, at once. */
  PreloadPoolItems(prefabName: string, prefix: string, count = this.GetEffectPreloadNum(prefabName)): void {
    const key = prefix + prefabName;
    const pool = this.GetOrNewPoolNode(key);
    const prefab = this.CacheData.get(key);
    for (let copy = 0; prefab && copy < count; copy++) pool.push(prefab.create());
  }

  /** Adds prefabs that were loaded in another way, and fills their pools if `fills` is true. */
  PreloadItems(prefabs: readonly Prefab[], prefix: string, fills = true): void {
    for (const prefab of prefabs) {
      this.CachePrefab(prefab, prefix);
      if (fills) this.PreloadPoolItems(prefab.name, prefix);
    }
  }

  PreloadItem(prefab: Prefab, prefix: string): void {
    this.PreloadItems([prefab], prefix);
  }

  PreloadMapActors(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    this.task(GameBundles.basic, PoolManager.Prefix_MapActorPath).PreloadDir(onDone, onFail, onProgress);
  }

  PreloadUIEffects(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    this.task(GameBundles.basic, PoolManager.Prefix_UIEffectPath).PreloadDir(onDone, onFail, onProgress);
  }

  PreloadDropItems(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    this.task(GameBundles.loadOnPlay, PoolManager.Prefix_DropsPath).PreloadDir(onDone, onFail, onProgress);
  }

  PreloadTips(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    const done = this.whenFilled('PreloadTips', onDone);
    this.task(GameBundles.loadOnPlay, PoolManager.Prefix_TipsPath).PreloadDir(done, onFail, onProgress);
  }

  PreloadFightActors(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    const done = this.whenFilled('PreloadFightActors', onDone);
    this.task(GameBundles.loadOnPlay, PoolManager.Prefix_FightActorPath).PreloadDir(done, onFail, onProgress);
  }

  PreloadFightEffects(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    const done = this.whenFilled('PreloadFightEffects', onDone);
    this.task(GameBundles.loadOnPlay, PoolManager.Prefix_FightEffectPath).PreloadDir(done, onFail, onProgress);
  }

  PreloadFightUIItems(onDone?: () => void, onFail?: OnFail, onProgress?: LoadProgress): void {
    const done = this.whenFilled('PreloadFightUIItems', onDone);
    const task = this.task(GameBundles.basic, PoolManager.Prefix_UIItemsPath);
    task.PreloadDirAssets(this.m_uiItemsPreload, done, onFail, onProgress);
  }

  /** Fills the pools of flying rewards, once, when the screens have come to rest. */
  PreloadAssetsOnIdle(delayMilliseconds: number): void {
    if (this.m_idlePreloaded) return;
    this.m_idlePreloaded = true;
    // Tried again when the next map opens, in case the line was broken.
    const onFail = () => {
      this.m_idlePreloaded = false;
    };
    timers.after(delayMilliseconds / 1000, () => spareTime.push(() => this.PreloadDropItems(undefined, onFail)));
  }

  /** Whether a fight can begin at once. */
  get IsFightAtHand(): boolean {
    return this.loadedFightPools.size === FIGHT_POOLS.length;
  }

  /** Fills the pools of a fight in spare time, while the player is still in town. */
  PreloadFightAssetsOnIdle(): void {
    for (const [name] of FIGHT_POOLS) {
      spareTime.push(() => this.m_shouldPreloadFight && !this.loadedFightPools.has(name) && this[name]());
    }
  }

  /** Fills the pools of a fight; only the first fight waits for it. `onDone` is called when all are ready. */
  LoadFightAssetsImmediately(onDone: () => void, onFail: OnFail, onProgress: (fraction: number) => void): void {
    this.m_shouldPreloadFight = false;
    const missing = new Map(FIGHT_POOLS.filter(([name]) => !this.loadedFightPools.has(name)));
    if (!missing.size) onDone();
    const progress = new Map<string, number>();
    for (const [name, share] of [...missing]) {
      // Called for each prefab of a pool; the first call is enough to begin the fight.
      const goOn = () => {
        if (missing.delete(name) && !missing.size) onDone();
      };
      this[name](goOn, onFail, (finished, total) => {
        progress.set(name, (finished / total) * share);
        onProgress([...progress.values()].reduce((sum, part) => sum + part, 0));
      });
    }
  }

  private whenFilled(pool: FightPool, onDone?: () => void): () => void {
    return () => {
      this.loadedFightPools.add(pool);
      onDone?.();
    };
  }

  private task(bundle: GameBundles, prefix: string): PoolLoadTask {
    return new PoolLoadTask(this, bundle, prefix);
  }
}

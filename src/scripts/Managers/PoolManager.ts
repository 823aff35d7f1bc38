import { type Node, type Prefab, spareTime, timers } from '@engine';
import { GameBundles } from '@game/Common/ResUtils';
import { BaseManager } from '../Common/BaseManager';
import type { LoadProgress } from '../Common/LoaderManager';
import { PoolLoadTask } from './PoolLoadTask';

type OnFail = (error: Error) => void;

/** How many copies of a prefab are made before they are needed; one of any other. */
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

/** What has to be at hand before a fight begins, with its share of the waiting. */
const FIGHT_POOLS = [
  ['PreloadFightActors', 0.3],
  ['PreloadFightEffects', 0.4],
  ['PreloadTips', 0.15],
  ['PreloadFightUIItems', 0.15],
] as const;
type FightPool = (typeof FIGHT_POOLS)[number][0];

/** Keeps nodes that come and go all the time, by the path of their prefab, so that none is made while it is needed. */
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
  /** The fight's pools that have been filled once. */
  private readonly loadedFightPools = new Set<FightPool>();
  /** Until the first fight; then nothing more is left to spare time. */
  private m_shouldPreloadFight = true;
  private m_idlePreloaded = false;

  static get Instance(): PoolManager {
    return BaseManager.single(PoolManager);
  }

  /** A node that waits in the pool, or a new one; null when its prefab was never loaded. */
  CreateItemByKey(key: string): Node | null {
    const waiting = this.m_poolNodeList.get(key)?.pop();
    if (waiting) return waiting;
    const prefab = this.CacheData.get(key);
    if (!prefab) console.error(`there is no prefab in the pool, key:${key}`);
    return prefab?.create() ?? null;
  }

  /** Takes a node back. One that was destroyed with its parent is of no use any more. */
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

  /** From now on its pool can make new nodes. */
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

  /** Puts copies of a prefab that is known into its pool, at once. */
  PreloadPoolItems(prefabName: string, prefix: string, count = this.GetEffectPreloadNum(prefabName)): void {
    const key = prefix + prefabName;
    const pool = this.GetOrNewPoolNode(key);
    const prefab = this.CacheData.get(key);
    for (let copy = 0; prefab && copy < count; copy++) pool.push(prefab.create());
  }

  /** Makes prefabs known that came by another way, and fills their pools unless told otherwise. */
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

  /** The flying rewards, once, when the screens have come to rest. */
  PreloadAssetsOnIdle(delayMilliseconds: number): void {
    if (this.m_idlePreloaded) return;
    this.m_idlePreloaded = true;
    // After a broken line the next map tries again.
    const onFail = () => {
      this.m_idlePreloaded = false;
    };
    timers.after(delayMilliseconds / 1000, () => spareTime.push(() => this.PreloadDropItems(undefined, onFail)));
  }

  /** Whether a fight can begin at once. */
  get IsFightAtHand(): boolean {
    return this.loadedFightPools.size === FIGHT_POOLS.length;
  }

  /** Fills what a fight needs while the player still thinks about one. */
  PreloadFightAssetsOnIdle(): void {
    for (const [name] of FIGHT_POOLS) {
      spareTime.push(() => this.m_shouldPreloadFight && !this.loadedFightPools.has(name) && this[name]());
    }
  }

  /** Fills what a fight needs; only the first fight has to wait for it. On a slow line all answers come together. */
  LoadFightAssetsImmediately(onDone: () => void, onFail: OnFail, onProgress: (fraction: number) => void): void {
    this.m_shouldPreloadFight = false;
    const missing = new Map(FIGHT_POOLS.filter(([name]) => !this.loadedFightPools.has(name)));
    if (!missing.size) onDone();
    const progress = new Map<string, number>();
    for (const [name, share] of [...missing]) {
      // A pool tells for each of its prefabs; the first is the sign to go on.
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

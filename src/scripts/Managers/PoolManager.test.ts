/*
 * Tests PoolManager together with its loading task, on registered prefabs that count how often
 * they are built. Loading takes promises and filling takes spare time, so a test starts a preload,
 * awaits `arrive` and then looks at the pools, the callbacks or the counts in `made`. Each test
 * begins with a new manager and empty counts.
 */
import { assets, director, Node, picturePrefab, spareTime } from '@engine';
import { StandInFiles } from '@engine/assets/sources';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import { PoolManager } from './PoolManager';

const arrive = async () => {
  // One turn is not enough: a finished load queues copies as spare work, and a fight has several
  // loads under way. Each turn lets promises settle and then runs frames until the spare work is
  // used up.
  for (let turn = 0; turn < 5; turn++) {
    await new Promise((done) => setTimeout(done));
    while (spareTime.length) director.step(1 / 60);
  }
};
/**
 * How many nodes were built, by the path of their prefab.
 */
const made: Record<string, number> = {};
const prefabs = (paths: string[]) =>
  Object.fromEntries(
    paths.map((path) => {
      const build = () => {
        made[path] = (made[path] ?? 0) + 1;
        return new Node(path);
      };
      return [path, async () => ({ default: picturePrefab(build) })];
    }),
  );
const DROP = 'Prefabs/Drops/UIDropItem';
// UITask is there to be left alone: the fight asks for UIBuffIcon by name and not for the whole
// folder.
assets.registerPrefabs('basic', prefabs(['Prefabs/UI_Items/UIBuffIcon', 'Prefabs/UI_Items/UITask']));
assets.registerPrefabs(
  'loadOnPlay',
  prefabs([
    DROP,
    'Prefabs/Drops/UIDropHeroItem',
    'Prefabs/FightActors/FightHero',
    'Prefabs/Tips/UIDamageTips1',
    'Prefabs/FightEffects/Die',
  ]),
);

describe('pools of nodes', () => {
  let pools: PoolManager;
  beforeEach(() => {
    vi.restoreAllMocks();
    assets.useFiles(new StandInFiles());
    // The manager has to be fetched after this, or the test would go on with the pools of the one
    // before.
    BaseManager.forgetAll();
    pools = PoolManager.Instance;
    // Emptied in place, since the build functions hold on to this very object.
    for (const path in made) delete made[path];
  });

  // UIDropItem should have 20 copies and 7 are waiting, so 13 are made. UIDropHeroItem has no
  // count of its own and gets one.
  it('makes only the copies that are missing and tells for each prefab', async () => {
    pools.GetOrNewPoolNode(DROP).push(...Array.from({ length: 7 }, () => new Node()));
    const done = vi.fn();
    pools.PreloadDropItems(done);
    await arrive();
    expect(made).toEqual({ [DROP]: 13, 'Prefabs/Drops/UIDropHeroItem': 1 });
    expect(done).toHaveBeenCalledTimes(2);
  });

  it('lends nodes, takes them back, and makes new ones when it runs dry', async () => {
    pools.PreloadDropItems();
    await arrive();
    // The pool holds 20, so the last of the 21 is made from the cached prefab.
    const taken = Array.from({ length: 21 }, () => pools.CreateItemByKey(DROP)!);
    expect(new Set(taken).size).toBe(21);
    const parent = new Node();
    parent.addChild(taken[0]);
    for (const node of taken) pools.RemoveItemByKey(DROP, node);
    // Returned a second time, the node must not be listed twice, or two borrowers could get the
    // same one.
    pools.RemoveItemByKey(DROP, taken[0]);
    expect(parent.childCount).toBe(0);
    expect(pools.GetOrNewPoolNode(DROP)).toHaveLength(21);
  });

  it('does not lend a node again that was destroyed', async () => {
    pools.PreloadDropItems();
    await arrive();
    const node = pools.CreateItemByKey(DROP)!;
    // Stands for a node that went down with its parent; putting it back would hand out a dead node
    // later.
    node.destroy();
    pools.RemoveItemByKey(DROP, node);
    expect(pools.CreateItemByKey(DROP)?.isValid).toBe(true);
  });

  it('takes prefabs that came by another way', () => {
    const buff = picturePrefab(() => new Node());
    // The key of a pool is the prefix and the prefab's name, so the name must be set before the
    // prefab is cached.
    buff.name = 'UIBuffIcon';
    pools.PreloadItems([buff], 'Prefabs/Others/', false);
    expect(pools.GetCachePrefab('Prefabs/Others/UIBuffIcon')).toBe(buff);
    expect(pools.GetOrNewPoolNode('Prefabs/Others/UIBuffIcon')).toHaveLength(0);
    pools.PreloadItem(buff, 'Prefabs/Others/');
    pools.PreloadPoolItems('UIBuffIcon', 'Prefabs/Others/', 2);
    // `PreloadItem` makes the 10 copies set for UIBuffIcon and the next call 2 more; unlike a
    // folder preload, these don't deduct what is already waiting.
    expect(pools.GetOrNewPoolNode('Prefabs/Others/UIBuffIcon')).toHaveLength(12);
  });

  it('gives nothing for a prefab that was not loaded', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(pools.CreateItemByKey(DROP)).toBeNull();
    pools.RemoveItemByKey(DROP, new Node());
    expect(error.mock.calls.flat().every((text) => text.includes(DROP))).toBe(true);
    // One error for the missing prefab and one for the missing pool: asking for a node in vain
    // doesn't create a pool.
    expect(error).toHaveBeenCalledTimes(2);
  });

  it('fills the pools of a fight once, with one growing progress', async () => {
    const progress: number[] = [];
    const done = vi.fn();
    const fail = vi.fn();
    pools.LoadFightAssetsImmediately(done, fail, (fraction) => progress.push(fraction));
    await arrive();
    expect(done).toHaveBeenCalledOnce();
    // Each pool has one prefab here and so reports once, with its whole share: 0.3, then 0.4, 0.15
    // and 0.15 on top. Rounding hides the errors of adding fractions.
    expect(progress.map((fraction) => Number(fraction.toFixed(2)))).toEqual([0.3, 0.7, 0.85, 1]);
    expect(made['Prefabs/UI_Items/UITask']).toBeUndefined();
    // With all pools filled, `onDone` is called before this returns, and no progress is reported.
    pools.LoadFightAssetsImmediately(done, fail, (fraction) => progress.push(fraction));
    expect(done).toHaveBeenCalledTimes(2);
    expect(progress).toHaveLength(4);
    expect(fail).not.toHaveBeenCalled();
  });

  it('fills them in spare time as well, until the first fight', async () => {
    const done = vi.fn();
    const progress = vi.fn();
    pools.PreloadFightAssetsOnIdle();
    await arrive();
    pools.LoadFightAssetsImmediately(done, vi.fn(), progress);
    expect([done, progress].map((heard) => heard.mock.calls.length)).toEqual([1, 0]);

    // The second half starts with empty pools and lets the fight come before the spare time does.
    BaseManager.forgetAll();
    pools = PoolManager.Instance;
    pools.PreloadFightAssetsOnIdle();
    const actors = vi.spyOn(pools, 'PreloadFightActors');
    pools.LoadFightAssetsImmediately(done, vi.fn(), progress);
    await arrive();
    // The queued spare work finds that the fight has begun and does nothing, so the one call is
    // the fight's own.
    expect(actors).toHaveBeenCalledOnce();
    expect(done).toHaveBeenCalledTimes(2);
  });

  it('prepares the flying rewards once in a run', async () => {
    const preload = vi.spyOn(pools, 'PreloadDropItems');
    pools.PreloadAssetsOnIdle(500);
    // Ignored, although its delay is shorter: the first call has set the flag, and its 500 ms run
    // out between 0.4 and 0.6 seconds.
    pools.PreloadAssetsOnIdle(0);
    director.run(0.4);
    expect(preload).not.toHaveBeenCalled();
    director.run(0.2);
    expect(preload).toHaveBeenCalledOnce();
  });

  it('fetches them at the next opportunity when the line was broken', async () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const files = new StandInFiles();
    files.missing.add('loadOnPlay');
    assets.useFiles(files);
    const fetchThem = async () => {
      pools.PreloadAssetsOnIdle(0);
      // Lets the timer with no delay go off, which queues the preload as spare work for `arrive`.
      director.step(0);
      await arrive();
      return pools.GetOrNewPoolNode(DROP).length;
    };
    expect(await fetchThem()).toBe(0);
    files.missing.clear();
    // The failed load has reset the flag, so the same call now tries again and fills all 20
    // copies.
    expect(await fetchThem()).toBe(20);
  });
});

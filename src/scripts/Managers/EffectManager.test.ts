/*
 * Checks flying rewards and pooled effects by moving time on by hand: `director.run` lets seconds
 * pass, so positions and callbacks can be read at chosen moments. Before each test the managers
 * are made anew and their pools filled, because nodes are borrowed from those pools and must be
 * back in them at the end. Most durations below follow from the waits and paces in
 * `EffectManager`.
 */
import { assets, director, Node, Sprite, SpriteFrame, spareTime, whim } from '@engine';
import { StandInFiles } from '@engine/assets/sources';
import { DropType, EffectType } from '@game/effects/EffectType';
import { UIEffect } from '@game/effects/UIEffect';
import { Texture } from 'pixi.js';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import { LoaderManager } from '../Common/LoaderManager';
import { EffectManager } from './EffectManager';
import { PoolManager } from './PoolManager';

const LEVEL = 'Prefabs/Effects/Level';
const DROP = 'Prefabs/Drops/UIDropItem';
assets.registerPrefabs('basic', { [LEVEL]: () => import('@assets/basic/Prefabs/Effects/Level') as never });
assets.registerPrefabs('loadOnPlay', { [DROP]: () => import('@assets/loadOnPlay/Prefabs/Drops/UIDropItem') as never });

const coin = new SpriteFrame('coin', Texture.WHITE, 40, 40);

describe('effects and flying rewards', () => {
  let effects: EffectManager;
  let pools: PoolManager;
  let layer: Node;
  let counter: Node;
  beforeEach(async () => {
    vi.restoreAllMocks();
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    assets.useFiles(new StandInFiles());
    // Must come before the instances are taken, or the pools and borrowed nodes of the previous
    // test would live on.
    BaseManager.forgetAll();
    // Hops and curves draw random numbers; a fixed seed makes each run draw the same ones.
    whim.seed(7);
    effects = EffectManager.Instance;
    pools = PoolManager.Instance;
    pools.PreloadUIEffects();
    pools.PreloadDropItems();
    await vi.waitFor(() => {
      // Steps of zero seconds work off the waiting jobs without moving any animation on.
      while (spareTime.length) director.step(0);
      expect(pools.GetCachePrefab(LEVEL) && pools.GetCachePrefab(DROP)).toBeTruthy();
    });
    // A pool can have its prefab while jobs still wait. The counts of free nodes below need them
    // all done.
    while (spareTime.length) director.step(0);
    layer = director.stage.addChild(new Node('layer'));
    counter = director.stage.addChild(new Node('counter'));
    counter.setPosition(300, 500);
  });

  it('lets money come in a shower of twenty, in rows, and tells when the last has landed', () => {
    const landed = vi.fn();
    effects.ShowFlyEffect(layer, { x: 100, y: 100 }, coin, DropType.Gold, 8, counter, landed);
    const icons = layer.children;
    expect(icons).toHaveLength(20);
    expect(icons.every((icon) => icon.getComponent(Sprite)?.frame === coin)).toBe(true);
    // The fastest icon is still on its hop when the slowest has ended its own.
    director.run(0.1 + 0.7 * 0.6);
    // Hops start after 0.1 seconds and last 0.42 to 0.56, so none is over at 0.52. Of twenty
    // icons, 0 to 4 form the leftmost column and 15 to 19 the rightmost.
    const hops = icons.map((icon) => icon.x - 100);
    expect(Math.max(...hops.slice(0, 5))).toBeLessThan(0);
    expect(Math.min(...hops.slice(15))).toBeGreaterThan(0);
    director.run(2);
    // Gold ignores the 8 and sends twenty. Only the icon with the last index, 19, reports.
    expect(landed.mock.calls).toEqual([[19, 20]]);
    expect(layer.childCount).toBe(0);
    expect(pools.GetOrNewPoolNode(DROP)).toHaveLength(20);
    expect(counter.scale).toBe(1);
  });

  it('lets rewards bounce before they fly, each of which is told of', () => {
    const landed = vi.fn();
    effects.ShowDropEffect(layer, { x: 100, y: 100 }, coin, 3, counter, landed);
    const icons = layer.children;
    director.run(0.3);
    // The first bounce takes 0.6 to 0.8 seconds and rises 145 to 155, so after 0.3 seconds the
    // icons are near its top, well above their start at 100.
    expect(Math.min(...icons.map((icon) => icon.y))).toBeGreaterThan(180);
    director.run(3);
    expect(landed).toHaveBeenCalledTimes(3);
    expect([layer.childCount, pools.GetOrNewPoolNode(DROP).length]).toEqual([0, 20]);
  });

  it('soon after a start, money flies as soon as its picture is there, unless the player has gone on', () => {
    BaseManager.forgetAll();
    const loader = LoaderManager.Instance;
    // Bound before the spy is set, so that an arrival runs the real loading instead of queueing
    // itself again.
    const load = loader.LoadBundleResArray.bind(loader);
    const arrivals: (() => void)[] = [];
    vi.spyOn(loader, 'LoadBundleResArray').mockImplementation((...wish) => void arrivals.push(() => load(...wish)));
    const landed = vi.fn();
    const earn = () =>
      EffectManager.Instance.ShowFlyEffect(layer, { x: 0, y: 0 }, coin, DropType.Gold, 8, counter, landed);
    earn();
    earn();
    expect(layer.childCount).toBe(0);
    arrivals[0]();
    expect([layer.childCount, landed.mock.calls]).toEqual([20, []]);
    counter.destroy();
    arrivals[1]();
    // With its counter gone, the second reward borrows no icon and reports at once with 20 of 20,
    // so that a waiting caller still hears of the end. The first twenty are still in the air.
    expect([layer.childCount, landed.mock.calls]).toEqual([20, [[20, 20]]]);
  });

  it('sends as many of other goods as it is told', () => {
    effects.ShowFlyEffect(layer, { x: 0, y: 0 }, coin, DropType.GoldKey, 3, counter);
    // Without a picture nothing flies, so the layer keeps the three keys of the first call.
    effects.ShowFlyEffect(layer, { x: 0, y: 0 }, null, DropType.GoldKey, 3, counter);
    expect(layer.childCount).toBe(3);
  });

  // The bounds of a shared range don't belong to it: `Level_End` gets a pool of its own name,
  // while `CoinBoom`, inside the range, gets `Level`.
  it.each([
    [EffectType.CoinBoom, LEVEL],
    [EffectType.SkillIcon, 'Prefabs/FightEffects/BattleEft'],
    [EffectType.XiangLong, 'Prefabs/FightEffects/Skill'],
    [EffectType.UnlockBall2, 'Prefabs/Effects/UnlockBall'],
    [EffectType.Level_End, 'Prefabs/Effects/Level_End'],
    [EffectType.Yun, 'Prefabs/Effects/Yun'],
  ])('finds the pool of effect %i', (type, pool) => {
    expect(effects.GetPrefabPath(type)).toBe(pool);
  });

  it('plays an effect to its end, or for as long as it is told, and puts it away', () => {
    const done = vi.fn();
    const free = pools.GetOrNewPoolNode(LEVEL).length;
    const toItsEnd = effects.CreateEffectAndDestroy(EffectType.CoinBoom, layer, { x: 5, y: 6 }, 0, done);
    expect(toItsEnd?.position).toEqual({ x: 5, y: 6 });
    director.run(1.5);
    expect(done).toHaveBeenCalledOnce();
    effects.CreateEffectAndDestroy(EffectType.CoinBoom, layer, { x: 0, y: 0 }, 3, done);
    director.run(2.9);
    // Given 3 seconds, the effect reports by the timer alone; the end of its animation, long past
    // at 2.9, doesn't count.
    expect(done).toHaveBeenCalledOnce();
    director.run(0.2);
    expect(done).toHaveBeenCalledTimes(2);
    expect(pools.GetOrNewPoolNode(LEVEL)).toHaveLength(free);
  });

  it('hands out an effect that plays on until it is given back', () => {
    const done = vi.fn();
    const free = pools.GetOrNewPoolNode(LEVEL).length;
    const node = effects.CreateEffectByType(EffectType.CoinBoom, true, done)!;
    layer.addChild(node);
    director.run(3);
    // The animation fits into 1.5 seconds, so it has come round more than once by now, yet `done`
    // is told of one end only.
    expect(done).toHaveBeenCalledOnce();
    effects.RemoveEffectByType(EffectType.CoinBoom, node);
    expect([layer.childCount, pools.GetOrNewPoolNode(LEVEL).length]).toEqual([0, free]);
  });

  it('does without an effect that was not loaded', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    // The pool of `BattleEft` was never filled, so the caller gets null and has to cope with it.
    expect(effects.CreateEffectAndDestroy(EffectType.Hit1, layer, { x: 0, y: 0 })).toBeNull();
    expect(error).toHaveBeenLastCalledWith(
      `effect is null,EffectType:${EffectType.Hit1},key:Prefabs/FightEffects/BattleEft`,
    );
  });

  it('lends an effect to a node, which gives it back when it has played', () => {
    const free = pools.GetOrNewPoolNode(LEVEL).length;
    const effect = layer.addChild(new UIEffect());
    effect.Init(LEVEL);
    effect.PlayAnimation('CoinBoom', false);
    const done = vi.fn();
    effect.RemoveSelfOnComplete(done);
    effect.SetTimeScale(2);
    director.run(1.5);
    expect(done).toHaveBeenCalledOnce();
    expect(effect.isValid).toBe(false);
    expect(pools.GetOrNewPoolNode(LEVEL)).toHaveLength(free);
    // The borrowed node must leave `effect` before that is destroyed, or the pool would hand out a
    // dead node.
    expect(pools.CreateItemByKey(LEVEL)?.isValid).toBe(true);
  });

  it('dresses a borrowed effect in another figure and plays it again', async () => {
    const figure = {
      kind: 'puppet' as const,
      file: 'ring.json',
      atlas: { kind: 'atlas' as const, file: 'ring.png', resolution: 1, frames: {} },
    };
    const data = { width: 10, height: 10, layers: [], animations: { spin: { seconds: 1, keys: [] } } };
    assets.useFiles(new StandInFiles({ loadOnPlay: { ring: figure } }, { 'ring.json': data }));
    const effect = layer.addChild(new UIEffect());
    effect.InitByBundle(LEVEL, 'ring', 'spin', false);
    await vi.waitFor(() => expect(effect.Spine?.playing).toBe('spin'));
    const done = vi.fn();
    effect.SetCompleteCb(done);
    director.run(1.1);
    // The clip lasts 1 second and doesn't loop, so each run of 1.1 sees one end. The callback
    // stays set for the second playing.
    effect.PlayCurrentAnimation();
    director.run(1.1);
    expect(done).toHaveBeenCalledTimes(2);
  });

  it('curves into its target and stays there', () => {
    const ball = layer.addChild(new Node('ball'));
    const arrived = vi.fn();
    effects.ShowBezierFly(ball, counter, arrived);
    director.run(0.4);
    expect(ball.x).not.toBeCloseTo(ball.y);
    // The curve takes 0.8 seconds and a wait of 0.1 follows, so `arrived` is due at 0.9, within
    // the 1.0 played in all.
    director.run(0.6);
    expect(ball.position).toEqual({ x: 300, y: 500 });
    expect(arrived).toHaveBeenCalledOnce();
  });
});

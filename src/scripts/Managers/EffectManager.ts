import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import {
  type Action,
  call,
  clock,
  curveTo,
  easeOut,
  jumpBy,
  moveTo,
  type Node,
  type Point,
  run,
  Sprite,
  type SpriteFrame,
  scaleTo,
  sequence,
  timers,
  together,
  wait,
  whim,
} from '@engine';
import { GameBundles, ResUtils } from '@game/Common/ResUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { CommonEffect } from '@game/effects/CommonEffect';
import { DropType, EffectType } from '@game/effects/EffectType';
import type { BigNumber } from 'bignumber.js';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { AtlasManager, AtlasType } from './AtlasManager';
import { PoolManager } from './PoolManager';
import { UIManager } from './UIManager';

/** Called at the end of a flight: which icon came last, of how many. */
type OnLanded = (index: number, count: number) => void;

/** The atlas and the frame of each icon. */
const ICONS: Partial<Record<DropType, string>> = {
  [DropType.Gold]: 'main:ico_coin_01',
  [DropType.Token]: 'main:ico_pocke_01',
  [DropType.VIPIntegral]: 'main:ico_vip_03',
  [DropType.Yuanbao]: 'main:ico_ingot_01',
  [DropType.SilverKey]: 'main:goods_key_silvery_01',
  [DropType.GoldKey]: 'main:goods_key_gold_01',
  [DropType.HeroFragments_purple]: 'main:goods_debris_purple_01',
  [DropType.HeroFragments_Yellow]: 'main:goods_debris_yellow_01',
  [DropType.RareChip]: 'common:ico_chip_blue_01',
  [DropType.EpicChip]: 'common:ico_chip_purple_01',
  [DropType.LegendChip]: 'common:ico_chip_yellow_01',
  [DropType.BattlePassExp]: 'main:ico_zjm_jhl_zm_01',
};

/** The number of icons that fly for money, whatever the amount. */
const SHOWER = 20;
const MONEY: readonly DropType[] = [DropType.Gold, DropType.Yuanbao, DropType.Token, DropType.BattlePassExp];

/** Milliseconds after which a reward no longer flies: the player has gone on. */
const LATE = 3000;

/** Goods that fly to a page of the bottom bar. */
const PAGE_OF_GOODS: Partial<Record<ItemGoodsType, readonly [kind: DropType, page: UIMainBtnType]>> = {
  [ItemGoodsType.SilverKey]: [DropType.SilverKey, UIMainBtnType.Shop],
  [ItemGoodsType.GoldKey]: [DropType.GoldKey, UIMainBtnType.Shop],
  [ItemGoodsType.VIPIntegral]: [DropType.VIPIntegral, UIMainBtnType.Shop],
  [ItemGoodsType.HeroFragments_purple]: [DropType.HeroFragments_purple, UIMainBtnType.Tavern],
  [ItemGoodsType.HeroFragments_Yellow]: [DropType.HeroFragments_Yellow, UIMainBtnType.Tavern],
  [ItemGoodsType.RareChip]: [DropType.RareChip, UIMainBtnType.Tavern],
  [ItemGoodsType.EpicChip]: [DropType.EpicChip, UIMainBtnType.Tavern],
  [ItemGoodsType.LegendChip]: [DropType.LegendChip, UIMainBtnType.Tavern],
};

/** The prefabs that play several effects each. */
const SHARED_PREFABS: readonly (readonly [first: EffectType, last: EffectType, path: string])[] = [
  [EffectType.BattleEft_Start, EffectType.BattleEft_End, ResUtils.GetFightEffectPrefabPath('BattleEft')],
  [EffectType.Level_Start, EffectType.Level_End, ResUtils.GetUIEffectPrefabPath('Level')],
  [EffectType.Skill_Start, EffectType.Skill_End, ResUtils.GetFightEffectPrefabPath('Skill')],
  [EffectType.UnlockBallStart, EffectType.UnlockBallEnd, ResUtils.GetUIEffectPrefabPath('UnlockBall')],
];

const DROP_ITEM = `${PoolManager.Prefix_DropsPath}UIDropItem`;
const DROP_HERO = `${PoolManager.Prefix_DropsPath}UIDropHeroItem`;

/** Shows rewards that fly to their counters, and effects that are played on the spot. */
export class EffectManager extends BaseManager {
  static get Instance(): EffectManager {
    return BaseManager.single(EffectManager);
  }

  // Rewards that fly

  getDropSpriteFrame(kind: DropType): SpriteFrame | null {
    const [atlas, frame] = ICONS[kind]?.split(':') ?? [];
    if (frame) return AtlasManager.Instance.GetSpriteFrameByAtlasName(frame, atlas);
    console.error('掉落类型有误！');
    return null;
  }

  /** A reward flies from a node to its counter or page; one without either does not fly. */
  ShowFlyEffectByItemId(itemID: string, amount: BigNumber, source: Node): void {
    this.ShowTopBarFlyEffectByItemId(itemID, source);
    this.ShowBottomBarFlyEffectByItemId(itemID, amount, source);
  }

  /** Money and experience of the pass fly from a node to their counter in the top bar. */
  ShowTopBarFlyEffectByItemId(itemID: string, source: Node, onDone?: OnLanded): void {
    const bar = UIManager.Instance.FindWindow(WindowID.UITopBar);
    const layer = UIManager.Instance.GetRootNodeByUIType(UIType.UIReward);
    if (!bar || !layer) return;
    const fly = (kind: DropType, counter: Node) =>
      this.ShowFlyEffectByType(layer, source.placeIn(layer), kind, 8, counter, onDone);
    switch (ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID)?.Type) {
      case ItemGoodsType.Coin:
        fly(DropType.Gold, bar.GetGoldNode());
        break;
      case ItemGoodsType.token:
        fly(DropType.Token, bar.GetYuanbaoNode());
        break;
      case ItemGoodsType.yuanbao:
        fly(DropType.Yuanbao, bar.GetDiamondNode());
        break;
      case ItemGoodsType.BattlePassExp:
        fly(DropType.BattlePassExp, bar.GetDiamondNode());
        break;
    }
  }

  /** Keys, fragments, chips and VIP points fly from a node to the page where they are used. */
  ShowBottomBarFlyEffectByItemId(itemID: string, amount: BigNumber, source: Node, onDone?: OnLanded): void {
    const bar = UIManager.Instance.FindWindow(WindowID.UIBottomBar);
    const layer = UIManager.Instance.GetRootNodeByUIType(UIType.UIReward);
    if (!bar || !layer) return;
    const goods: ItemGoodsType | undefined = ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID)?.Type;
    const [kind, page] = (goods && PAGE_OF_GOODS[goods]) || [];
    const icon = page && bar.GetBottomBtnByType(page)?.IconSp;
    if (!kind || !icon) return;
    const count = Math.min(amount.toNumber(), 5);
    this.ShowFlyEffectByType(layer, source.placeIn(layer), kind, count, icon.node, onDone);
  }

  /** A hero's portrait flies from a node to the page of heroes. */
  ShowBottomBarFlyEffectByHeroId(heroID: string, source: Node, count = 1): void {
    const bar = UIManager.Instance.FindWindow(WindowID.UIBottomBar);
    const layer = UIManager.Instance.GetRootNodeByUIType(UIType.UIReward);
    const target = bar?.GetBottomBtnByType(UIMainBtnType.Hero)?.node;
    const portrait = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID)?.mapIcon;
    if (!layer || !target || !portrait) return;
    const start = source.placeIn(layer);
    AtlasManager.Instance.LoadSpriteFrameByAtlasType(portrait, AtlasType.heroIcon, GameBundles.loadOnPlay, (frame) => {
      if (frame && target.isValid) this.ShowFlyHero(layer, start, frame, count, target);
    });
  }

  ShowFlyEffectByType(
    parent: Node,
    start: Point,
    kind: DropType,
    count: number,
    target: Node,
    onDone?: OnLanded,
  ): void {
    this.ShowFlyEffect(parent, start, this.getDropSpriteFrame(kind), kind, count, target, onDone);
  }

  ShowFlyEffect(
    parent: Node,
    start: Point,
    frame: SpriteFrame | null,
    kind: DropType,
    count: number,
    target: Node,
    onDone?: OnLanded,
  ): void {
    if (!frame) return;
    const dress = (icon: Node) => setFrame(icon, frame);
    this.flyAll(DROP_ITEM, dress, parent, start, kind, MONEY.includes(kind) ? SHOWER : count, target, onDone);
  }

  ShowFlyHero(parent: Node, start: Point, frame: SpriteFrame, count: number, target: Node, onDone?: OnLanded): void {
    const dress = (portrait: Node) => setFrame(portrait.find('icon'), frame);
    this.flyAll(DROP_HERO, dress, parent, start, undefined, count, target, onDone);
  }

  /** One icon hops out of its source and then flies to its target, which shrinks for a moment. */
  Fly(node: Node, target: Node, index: number, kind: DropType | undefined, count: number, onArrive: () => void): void {
    const { x, y } = kind && kind !== DropType.SilverKey ? placeInRows(index, count) : anywhereNear(50);
    const height = 10 + whim.between(-5, 5);
    const pace = whim.between(0.6, 0.8);
    const hop = jumpBy(0.7 * pace, 2 * x, y, height, 1, easeOut(0.5));
    run(node, sequence(wait(0.1), hop, wait(0.02 * index), flight(node, target, onArrive)));
  }

  /** Rewards drop out of their source, bounce, and then fly. `onEach` is called for every one that arrives. */
  ShowDropEffectByType(
    parent: Node,
    start: Point,
    kind: DropType,
    count: number,
    target: Node,
    onEach?: () => void,
  ): void {
    this.ShowDropEffect(parent, start, this.getDropSpriteFrame(kind), count, target, onEach);
  }

  ShowDropEffect(
    parent: Node,
    start: Point,
    frame: SpriteFrame | null,
    count: number,
    target: Node,
    onEach?: () => void,
  ): void {
    if (!frame) return;
    for (let dropped = 0; dropped < count; dropped++) {
      const icon = lend(DROP_ITEM, parent, start);
      if (!icon) return;
      setFrame(icon, frame);
      this.JumpOutAndFly(icon, target, () => {
        onEach?.();
        PoolManager.Instance.RemoveItemByKey(DROP_ITEM, icon);
      });
    }
  }

  /** One icon bounces three times, lower and lower, and then flies to its target. */
  JumpOutAndFly(node: Node, target: Node, onArrive: () => void): void {
    const { x, y } = anywhereNear(25);
    const height = whim.between(-5, 5);
    const pace = whim.between(0.6, 0.8);
    run(
      node,
      sequence(
        jumpBy(pace, x, y, 150 + height),
        jumpBy(0.7 * pace, x / 2, 0, 60 + height),
        jumpBy(0.4 * pace, x / 2, 0, 30 + height),
        wait(0.2),
        flight(node, target, onArrive),
      ),
    );
  }

  /** Sends a node straight into another. */
  ShowCommonFly(node: Node | null, target: Node | null, seconds: number, onArrive?: () => void): void {
    if (!node || !target) return;
    const goal = target.placeIn(node.parent!);
    run(
      node,
      sequence(
        moveTo(seconds, goal.x, goal.y),
        call(() => onArrive?.()),
      ),
    );
  }

  /** Sends a node to another along a random curve; `side` 1 or 0 tells on which side it swings out. */
  ShowBezierFly(node: Node, target: Node, onArrive?: () => void, seconds = 0.8, side = 1): void {
    const away = side ? -1 : 1;
    const length = whim.between(200, 300);
    const angle = (whim.between(-45, 45) * Math.PI) / 180;
    const bend = whim.next() * whim.between(20, 100);
    const goal = target.placeIn(node.parent!);
    node.stopActions();
    run(
      node,
      sequence(
        curveTo(
          seconds,
          { x: away * length * Math.cos(angle), y: away * length * Math.sin(angle) },
          { x: goal.x + away * bend, y: goal.y + away * bend },
          goal,
        ),
        wait(0.1),
        call(() => onArrive?.()),
      ),
    );
  }

  private flyAll(
    pool: string,
    dress: (node: Node) => void,
    parent: Node,
    start: Point,
    kind: DropType | undefined,
    count: number,
    target: Node,
    onDone?: OnLanded,
  ): void {
    const earnedAt = clock.now();
    PoolManager.Instance.WhenAtHand(pool, () => {
      const isInTime = clock.now() - earnedAt < LATE && parent.isValid && target.isValid;
      for (let index = 0; index < count; index++) {
        const node = isInTime ? lend(pool, parent, start) : null;
        if (!node) {
          onDone?.(count, count);
          return;
        }
        dress(node);
        this.Fly(node, target, index, kind, count, () => {
          if (index === count - 1) onDone?.(index, count);
          PoolManager.Instance.RemoveItemByKey(pool, node);
        });
      }
    });
  }

  // Effects on the spot

  /**
   * Plays an effect and returns it to its pool at the end of its animation, or after some seconds. The node is returned
   * at once, so that it can be made larger.
   */
  CreateEffectAndDestroy(type: EffectType, parent: Node, place: Point, seconds = 0, onDone?: () => void): Node | null {
    const end = () => {
      onDone?.();
      if (node) this.RemoveEffectByType(type, node);
    };
    const node = this.CreateEffectByType(type, false, seconds > 0 ? undefined : end);
    if (!node) return null;
    parent.addChild(node);
    node.setPosition(place.x, place.y);
    if (seconds > 0) timers.after(seconds, end);
    return node;
  }

  /** An effect that has begun to play; the caller adds it to a node and returns it to its pool. */
  CreateEffectByType(type: EffectType, loops = false, onDone?: () => void): Node | null {
    const key = this.GetPrefabPath(type);
    const node = PoolManager.Instance.CreateItemByKey(key);
    if (!node) console.error(`effect is null,EffectType:${type},key:${key}`);
    node?.getComponent(CommonEffect)?.Init({ Key: key, AnimName: EffectType[type], IsLoop: loops }, onDone);
    return node;
  }

  RemoveEffectByType(type: EffectType, node: Node): void {
    PoolManager.Instance.RemoveItemByKey(this.GetPrefabPath(type), node);
  }

  /** The key of an effect's pool. */
  GetPrefabPath(type: EffectType): string {
    const shared = SHARED_PREFABS.find(([first, last]) => type > first && type < last);
    return shared ? shared[2] : ResUtils.GetUIEffectPrefabPath(EffectType[type]);
  }
}

/** Takes a node from a pool and places it; null when the pool has none. */
function lend(pool: string, parent: Node, { x, y }: Point): Node | null {
  const node = PoolManager.Instance.CreateItemByKey(pool);
  if (!node) return null;
  parent.addChild(node).setPosition(x, y);
  return node;
}

function setFrame(node: Node | null, frame: SpriteFrame): void {
  const sprite = node?.getComponent(Sprite);
  if (sprite) sprite.frame = frame;
}

/** The places of coins in four columns of five rows, a little untidy. */
function placeInRows(index: number, count: number): Point {
  const row = index % 5;
  const outside = 24 + (row === 0 ? 5 : row / 2);
  const column = Math.floor((index * 4) / count);
  const x = [-outside, -8, 8, outside][column];
  return {
    x: x + whim.between(-5, 5),
    y: 50 - 20 * row + whim.between(-10, 10),
  };
}

/** A random offset to the left and down, or to the right and up. */
function anywhereNear(width: number): Point {
  const side = whim.next() < 0.5 ? 1 : -1;
  return { x: -width * whim.next() * side, y: -25 * whim.next() * side };
}

/** The flight of a node to where the target is now; the target then shrinks for a moment. */
function flight(node: Node, target: Node, onArrive: () => void): Action {
  const goal = target.placeIn(node.parent!);
  return sequence(together(scaleTo(0.3, 1), moveTo(0.3, goal.x, goal.y)), wince(target), wait(0.1), call(onArrive));
}

const wince = (target: Node): Action =>
  call(() => {
    if (!target.isValid) return;
    target.scale = 1.3;
    run(target, scaleTo(0.1, 1));
  });

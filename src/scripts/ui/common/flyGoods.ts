import { ItemGoodsType } from '@content/kinds/goods';
import { Node } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import type { Goods } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { BigNumber } from 'bignumber.js';
import type { UITopBar } from '../UIMain/UITopBar';
import type { UIBase } from './UIBase';

const COUNTERS: Partial<Record<ItemGoodsType, (bar: UITopBar) => Node>> = {
  [ItemGoodsType.Coin]: (bar) => bar.GetCoinLabelNode(),
  [ItemGoodsType.token]: (bar) => bar.GetTokenLabelNode(),
  [ItemGoodsType.yuanbao]: (bar) => bar.GetYuanbaoLabelNode(),
};

type Show = (from: Node, goods: readonly Goods[]) => void;

/**
 * Heroes who are new to the player enter one after another, each with a screen of his own. Then `showRest` tells of
 * everything else: `from` may be gone by then, so a place of its own stands for it.
 */
export function welcomeHeroes(from: Node, goods: readonly Goods[], showRest: Show): void {
  const { HeroData } = GameDataManager.Instance;
  const guest = goods.find(({ kind, id }) => kind === ItemGoodsType.Hero && id && HeroData.IsNewHero(id));
  const layer = UIManager.Instance.GetRootNodeByUIType(UIType.UIReward);
  if (!guest?.id || !layer) {
    showRest(from, goods);
    return;
  }
  const place = new Node('source');
  layer.addChild(place);
  const { x, y } = from.placeIn(layer);
  place.setPosition(x, y);
  const goOn = () => {
    HeroData.ClearNewHero(guest.id!);
    // The hero himself has been seen; a gift may bring more copies of him.
    const copies = { ...guest, amount: new BigNumber(guest.amount).minus(1) };
    const rest = goods.flatMap((one) => (one !== guest ? one : copies.amount.gt(0) ? copies : []));
    welcomeHeroes(place, rest, showRest);
    place.destroy();
  };
  const listen = (window: UIBase) => {
    window.OnClose = goOn;
  };
  UIManager.Instance.ShowWindow(WindowID.UIHeroUnlock, { ItemID: guest.id }, listen, goOn);
}

/**
 * What the player has just been given flies from a node to where it is counted; money also tells how much it is. New
 * heroes enter before that.
 */
export const flyGoods = (from: Node, ...goods: readonly Goods[]): void => welcomeHeroes(from, goods, fly);

function fly(from: Node, goods: readonly Goods[]): void {
  const effects = EffectManager.Instance;
  const bar = UIManager.Instance.FindWindow(WindowID.UITopBar);
  for (const { kind, amount, id } of goods) {
    if (kind === ItemGoodsType.Hero) {
      effects.ShowBottomBarFlyEffectByHeroId(String(id), from, Number(amount));
      continue;
    }
    const itemID = id || GameDataManager.Instance.GetItemGoodsIDByType(kind);
    effects.ShowFlyEffectByItemId(String(itemID), new BigNumber(amount), from);
    const counter = bar && COUNTERS[kind]?.(bar);
    if (counter) UIManager.Instance.ShowRiseTips(counter, `+${StringUtils.NumberFormatter(amount)}`);
  }
}

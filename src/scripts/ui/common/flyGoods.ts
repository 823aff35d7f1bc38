import { ItemGoodsType } from '@content/kinds/goods';
import type { Node } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import type { Goods } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { BigNumber } from 'bignumber.js';
import type { UITopBar } from '../UIMain/UITopBar';

const COUNTERS: Partial<Record<ItemGoodsType, (bar: UITopBar) => Node>> = {
  [ItemGoodsType.Coin]: (bar) => bar.GetCoinLabelNode(),
  [ItemGoodsType.token]: (bar) => bar.GetTokenLabelNode(),
  [ItemGoodsType.yuanbao]: (bar) => bar.GetYuanbaoLabelNode(),
};

/** What the player has just been given flies from a node to where it is counted; money also tells how much it is. */
export function flyGoods(from: Node, ...goods: readonly Goods[]): void {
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

import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { Component } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import type { BigNumber } from 'bignumber.js';
import { showGoods } from './goodsLooks';

/** How large the icons of some goods are beside a coin; a key is a small thing. */
const ICON_SCALES: Partial<Record<ItemGoodsType, number>> = {
  [ItemGoodsType.token]: 0.8,
  [ItemGoodsType.SilverKey]: 0.6,
  [ItemGoodsType.GoldKey]: 0.6,
  [ItemGoodsType.ChallengePoint]: 0.8,
};

/** One kind of goods in a list of rewards. */
export class UIRewardItem extends Component {
  m_tile!: GoodsTile;

  Init({ itemID, itemNum }: { itemID: string | number; itemNum: BigNumber.Value }): void {
    showGoods(this.m_tile, itemID, `X${StringUtils.NumberFormatter(itemNum)}`);
    const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID);
    this.m_tile.icon.node.scale = ICON_SCALES[item?.Type as ItemGoodsType] ?? 1;
  }
}

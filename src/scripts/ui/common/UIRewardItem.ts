import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { Component } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import type { BigNumber } from 'bignumber.js';
import { showGoods } from './goodsLooks';

/** One kind of goods in a list of rewards. */
export class UIRewardItem extends Component {
  m_tile!: GoodsTile;

  Init({ itemID, itemNum }: { itemID: string | number; itemNum: BigNumber.Value }): void {
    showGoods(this.m_tile, itemID, `X${StringUtils.NumberFormatter(itemNum)}`);
  }
}

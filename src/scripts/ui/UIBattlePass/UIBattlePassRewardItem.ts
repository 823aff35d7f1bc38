import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { Component } from '@engine';
import type { PassReward } from '@game/deeds/pass';
import { passCount, passIcon } from './passGoods';

/** A tile with goods of one kind from the pass, and their amount. */
export class UIBattlePassRewardItem extends Component {
  m_tile!: GoodsTile;

  Init(reward: PassReward): void {
    this.m_tile.show(passIcon(reward.id), passCount(reward));
  }
}

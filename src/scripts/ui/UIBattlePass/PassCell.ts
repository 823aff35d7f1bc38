import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { type Button, Component, type Node } from '@engine';
import type { PassReward, PassState } from '@game/deeds/pass';
import { passCount, passIcon } from './passGoods';

/** How clear a reward is that can't be had yet, out of 255. */
const FAR = 150;

/** One reward of a level: waiting, taken, or behind a lock. */
export class PassCell extends Component {
  m_button!: Button;
  m_tile!: GoodsTile;
  m_lock!: Node;
  m_redPoint!: Node;
  m_glow!: Node;

  show(reward: PassReward | null, state: PassState): void {
    this.node.active = reward !== null;
    if (!reward) return;
    this.m_tile.show(passIcon(reward.id), passCount(reward));
    this.m_tile.tick.active = state === 'taken';
    this.m_tile.node.opacity = state === 'early' || state === 'unbought' ? FAR : 255;
    this.m_lock.active = state === 'early' || state === 'unbought';
    this.m_redPoint.active = this.m_glow.active = state === 'open';
  }
}

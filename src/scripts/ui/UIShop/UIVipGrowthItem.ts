/*
 * Draws one payment of the growth fund and lets the player fetch it. Init stores the id and paints
 * the goods, UpdateUI derives the progress and the button from the town reached and from
 * fundState, and a tap asks fundState again before it claims. The tile is filled in Init alone, so
 * UpdateUI can be repeated after a claim without touching it.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Label, RichText } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { claimFund, fundPayments, fundState } from '@game/deeds/claims';
import { townRow } from '@game/deeds/road';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { flyGoods } from '../common/flyGoods';
import { showGoods } from '../common/goodsLooks';
import { UIShopItemBase } from './UIShopItemBase';

/** Why a payment can't be fetched. */
const REASONS = { unbought: 'shop.unlockGrowth', early: 'shop.unlockLevel', claimed: 'shop.gotGift' } as const;

/** What the growth fund pays for reaching a town. */
export class UIVipGrowthItem extends UIShopItemBase<string> {
  m_taskLabel!: Label;
  m_progressLabel!: RichText;
  m_tile!: GoodsTile;
  m_button!: ActionButton;

  private id = '';

  private get row() {
    // The id is empty until Init has run, so nothing may read the row before that.
    return ConfigManager.Instance.GetConfigByType(ConfigType.GrowthTask, this.id)!;
  }

  override onLoad(): void {
    this.m_button.onClick(this.OnClickButton, this);
  }

  override Init(id: string): void {
    this.id = id;
    const { RewardID, RewardNum } = this.row;
    showGoods(this.m_tile, RewardID, String(RewardNum));
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { Schedule } = this.row;
    const town = townRow()?.Index ?? 0;
    const text = ConfigManager.Instance.GetConfigNameByType(ConfigType.GrowthTask, this.id, 'TaskInfo');
    this.m_taskLabel.text = t(text, { Schedule });
    // Reaching the town is enough: town 4 of 5 is red, town 5 of 5 is green.
    const colour = town < Schedule ? '#f5134e' : '#28a971';
    this.m_progressLabel.text = `<color=#5D480F>(<color=${colour}>${town}</color>/${Schedule})</color>`;
    const state = fundState(this.id);
    this.m_button.text = t(state === 'claimed' ? 'limitGift.received' : 'Extra.get');
    // A poor button still has a use: OnClickButton answers a tap on it with the reason from
    // REASONS.
    this.m_button.poor = state !== 'open';
    this.m_button.redPoint.active = state === 'open';
  }

  OnClickButton(): void {
    if (!this.mayTake()) return;
    const state = fundState(this.id);
    if (state !== 'open') {
      this.tell(REASONS[state]);
      return;
    }
    const goods = claimFund(this.id);
    if (!goods) return;
    flyGoods(this.m_button.node, ...goods);
    // Places count from 1, so the first payment is reported as act_growthfund_1.
    const place = fundPayments().indexOf(this.id) + 1;
    DataStatisticsManager.Instance.AfEvent('成长基金', `act_growthfund_${place}`, '', true);
    this.UpdateUI();
  }
}

/*
 * Swaps the shards on sale for others against the price in CHIP_REFRESH_PRICE. Show writes that
 * price on the button, and a tap leaves the payment and the swap to refreshChips. Its result
 * decides what follows: the dialog closes, or the window for missing yuanbao opens.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import type { Button } from '@engine';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { canPay } from '@game/deeds/purse';
import { CHIP_REFRESH_PRICE, refreshChips } from '@game/deeds/shop';
import { UIBase } from '../common/UIBase';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';

/** Asks whether the player wants to pay for other shards. */
export class UIChipShopRefreshDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_refreshBtn!: ActionButton;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_refreshBtn.onClick(this.OnClickRefreshBtn, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.m_refreshBtn.setPrice(String(CHIP_REFRESH_PRICE.amount), 'main:ico_ingot_01');
    // Worked out only when the dialog is shown. The tap doesn't look at it but goes by what
    // refreshChips returns.
    this.m_refreshBtn.poor = !canPay(CHIP_REFRESH_PRICE);
  }

  OnClickRefreshBtn(): void {
    this.PlayClickAudio();
    if (refreshChips()) this.RemoveSelf();
    else ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
  }
}

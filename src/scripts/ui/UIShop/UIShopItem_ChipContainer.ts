/*
 * Adds to the list of offers a button for swapping them, with the count of refreshes left. The
 * items are made once in Init. RefreshChipShop only redraws them, which works because each item
 * looks up its offer again. A tap swaps nothing itself but opens the dialog that asks first.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { CHIP_REFRESHES, chipRefreshesLeft } from '@game/deeds/shop';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { ShopList } from './ShopList';

/** Shards of heroes, each place with others every day. */
export class UIShopItem_ChipContainer extends ShopList {
  m_refreshBtn!: ActionButton;

  override onLoad(): void {
    this.m_refreshBtn.onClick(this.OnClickRefreshBtn, this);
  }

  override Init(): void {
    super.Init();
    EventDispacher.Instance.Register(GEvent.RefreshChipShop, () => this.UpdateUI(), this);
    this.UpdateUI();
  }

  override UpdateUI(): void {
    super.UpdateUI();
    this.m_refreshBtn.text = `${chipRefreshesLeft()}/${CHIP_REFRESHES}`;
    // At 0 the button turns poor, and a tap brings a tip instead of the dialog.
    this.m_refreshBtn.poor = chipRefreshesLeft() === 0;
  }

  OnClickRefreshBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (chipRefreshesLeft()) UIManager.Instance.ShowWindow(WindowID.UIChipShopRefreshDialog);
    else this.tell('Extra.chipRefreshTimeUsed');
  }
}

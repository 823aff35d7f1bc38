/*
 * Shows the player's VIP level beside a button that opens the VIP window. Init listens for the
 * event of a received VIP hero, starts the button's breathing animation and draws the first state.
 * The component keeps no copy of the level: each UpdateUI reads it and the red point anew from the
 * saved shop data.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import type { Label } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIUtils } from '../common/UIUtils';
import { UIShopItemBase } from './UIShopItemBase';

/** The way to the VIP levels of mini-game hosts, and what they are good for. */
export class UIShopItem_VIP extends UIShopItemBase {
  m_lvLabel!: Label;
  m_vipBtn!: ActionButton;

  override onLoad(): void {
    this.m_vipBtn.onClick(this.OnClickVIPBtn, this);
  }

  override Init(): void {
    EventDispacher.Instance.Register(GEvent.GetVIPHero, () => this.UpdateUI(), this);
    UIUtils.PlayBreatheAnimtion(this.m_vipBtn.node);
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { ShopData } = GameDataManager.Instance;
    this.m_lvLabel.text = String(ShopData.VipLevel);
    // One waiting reward of either sort is enough for the red point; it goes out only when both
    // checks say no.
    this.m_vipBtn.redPoint.active = ShopData.CheckIsDailyReward() || ShopData.CheckIsReward();
  }

  OnClickVIPBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    UIManager.Instance.ShowWindow(WindowID.UIVipPanel);
    DataStatisticsManager.Instance.EnterVIP();
  }
}

/*
 * Shows the VIP level, the score on the way to the next one and a button to the window of VIP
 * levels. Everything is worked out in UpdateUI from the saved shop data and the VIP sheet, at Init
 * and again whenever the score event arrives.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import type { Label, ProgressBar } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIShopItemBase } from './UIShopItemBase';

/** How far the player is from his next VIP level, and the way to what the levels give. */
export class UIShopTreasureItem_VIP extends UIShopItemBase {
  m_lvLabel!: Label;
  m_nextLvLabel!: Label;
  m_progress!: ProgressBar;
  m_progressLabel!: Label;
  m_scoreLabel!: Label;
  m_vipBtn!: ActionButton;

  override onLoad(): void {
    this.m_vipBtn.onClick(() => {
      AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
      UIManager.Instance.ShowWindow(WindowID.UIVIPNewPanel);
    });
    EventDispacher.Instance.Register(GEvent.UpdateVIPScore, () => this.UpdateUI(), this);
  }

  override Init(): void {
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { VipID, VipLevel, VIPScore } = GameDataManager.Instance.ShopData;
    // The next level is the row whose key follows the current id. If there is none the player
    // counts as being at the top: the bar is full and the texts about a next level are empty or
    // say so.
    const next = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip)?.[VipID + 1];
    this.m_lvLabel.text = String(VipLevel);
    this.m_nextLvLabel.text = next ? `VIP${VipLevel + 1}` : '';
    // The whole score is measured against the next threshold: 30 of 120 fills 0.25 and leaves 90
    // to go. The cap keeps the bar at 1 if the score is already past the threshold.
    this.m_progress.progress = next ? Math.min(1, VIPScore / next.VipIntegral) : 1;
    this.m_progressLabel.text = next ? `${VIPScore}/${next.VipIntegral}` : t('Extra.fulllevel');
    this.m_scoreLabel.text = next ? t('shop.remainVIPScore', { num: next.VipIntegral - VIPScore }) : '';
  }
}

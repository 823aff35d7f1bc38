/*
 * Presents one card from the MonthlyCard sheet with its duration and price, and leads on to the
 * cards when the player confirms. Nothing is bought here. Show fills in the texts before it calls
 * super.Show, and the confirm button closes this dialog together with the sign window.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Node, RichText } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { UIManager } from '@game/Managers/UIManager';
import { keepFromFinger } from '../common/keepFromFinger';
import { UIBase } from '../common/UIBase';
import { GoToCards } from '../common/windowShortcuts';
import { priceTag } from './buyWithMoney';

/** After a video: tells the player of the card that spares him the next ones. */
export class UIMonthCardComfirmDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  /** What the card brings, and for how long. */
  m_promise!: RichText;
  m_confirmBtn!: ActionButton;
  m_mainPanel!: Node;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_confirmBtn.onClick(this.OnClickConfirmBtn, this);
  }

  override Show(data?: unknown): void {
    const card = ConfigManager.Instance.GetConfigByType(ConfigType.MonthlyCard, MonthCard.WithoutVideos);
    // Without a row for the card the text and the price stay as they were, and the dialog is shown
    // all the same.
    if (card) {
      this.m_promise.text = t('shop.monthCardTips', { num: card.Duration });
      this.m_confirmBtn.setPrice(priceTag(card.GoodsPrice));
    }
    keepFromFinger(this.m_confirmBtn.node, this.m_mainPanel, true);
    super.Show(data);
  }

  OnClickConfirmBtn(): void {
    this.PlayClickAudio();
    // Only this step depends on the build. In other builds the tap leads nowhere, but both windows
    // are still closed.
    if (AppUtils.isAppOrTestBuild()) GoToCards();
    UIManager.Instance.DestroyWindow(WindowID.UINewSignWindow);
    this.RemoveSelf();
  }
}

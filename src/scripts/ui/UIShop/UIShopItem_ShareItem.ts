import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { type Label, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { type Community, hasJoined, joinCommunity, thanksFor } from '@game/deeds/shop';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { flyGoods } from '../common/flyGoods';
import { UIShopItemBase } from './UIShopItemBase';

const PLACES: Record<Community, { text: string; page: string; event: string }> = {
  Facebook: { text: 'shop.faceBook', page: AppUtils.FacebookPage, event: 'act_fb_shop' },
  Discord: { text: 'shop.discord', page: AppUtils.DiscordInvite, event: 'act_dc_shop' },
};

/** Where players meet. Whoever looks in is thanked, once for each place. */
export class UIShopItem_ShareItem extends UIShopItemBase {
  m_fbLabel!: Label;
  m_fbBtn!: ActionButton;
  m_dcLabel!: Label;
  m_dcBtn!: ActionButton;

  override onLoad(): void {
    this.m_fbBtn.onClick(() => this.join('Facebook', this.m_fbBtn));
    this.m_dcBtn.onClick(() => this.join('Discord', this.m_dcBtn));
  }

  override Init(): void {
    this.m_fbLabel.text = `${t(PLACES.Facebook.text)} x${thanksFor('Facebook').amount}`;
    this.m_dcLabel.text = `${t(PLACES.Discord.text)} x${thanksFor('Discord').amount}`;
    this.UpdateUI();
  }

  override UpdateUI(): void {
    this.m_fbBtn.interactable = !hasJoined('Facebook');
    this.m_dcBtn.interactable = !hasJoined('Discord');
  }

  private join(community: Community, button: ActionButton): void {
    if (!this.mayTake() || !joinCommunity(community)) return;
    const { page, event } = PLACES[community];
    // Browsers open a page only while they still know of the tap.
    if (page) system.services.openPage(page);
    DataStatisticsManager.Instance.AfEvent('商城页面', event);
    flyGoods(button.node, thanksFor(community));
    this.UpdateUI();
  }
}

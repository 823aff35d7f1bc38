import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { type Label, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { type Community, hasJoined, joinCommunity, thanksFor } from '@game/deeds/shop';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { flyGoods } from '../common/flyGoods';
import { UIShopItemBase } from './UIShopItemBase';

const PLACES: Record<Community, { text: string; page: string; event: string }> = {
  Facebook: { text: 'shop.faceBook', page: AppUtils.FacebookPage, event: 'act_fb_shop' },
  Discord: { text: 'shop.discord', page: AppUtils.DiscordInvite, event: 'act_dc_shop' },
};

/** The line beside a button: it invites to the community's page or, where that is missing, to a tea house. */
function invitation(community: Community): string {
  const { page, text } = PLACES[community];
  const words = page
    ? t(text)
    : ConfigManager.Instance.GetConfigNameByType(ConfigType.ShopItem, Offer[community], 'GoodsName');
  return `${words} x${thanksFor(community).amount}`;
}

/** The game's communities. Each pays a reward for the player's first visit. */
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
    this.m_fbLabel.text = invitation('Facebook');
    this.m_dcLabel.text = invitation('Discord');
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

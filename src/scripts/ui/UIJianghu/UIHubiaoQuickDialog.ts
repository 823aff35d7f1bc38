/*
 * Offers a quick fight, either free or for ingots, and passes its outcome on to the result window.
 * Show writes the figures that are set once on opening, while UpdateBtns redraws what depends on
 * claims, waiting time and purse, and also runs on shop and red point events. Both buttons end in
 * tell, which reports the claim, closes this dialog and opens the next one.
 */
import { tones } from '@art/palette';
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import type { Label, Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent, type GEventPayload } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { WindowID } from '@game/Common/UIEnums';
import {
  buyQuickFight,
  canBuyQuickFight,
  type QuickFight,
  quickFightIncome,
  quickFightPrice,
  strengthsAhead,
  takeQuickFight,
} from '@game/deeds/escort';
import { claimsLeft, claimsOfDay } from '@game/deeds/offers';
import { canPay } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { AdType } from '@game/Managers/AdType';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';

/** Hours of escorting at once, and every stage on the way that the player's heroes win without looking. */
export class UIHubiaoQuickDialog extends PopDialog {
  m_incomeLabel!: Label;
  m_rewardLabel!: Label;
  m_fightsLabel!: Label;
  /** The line-up against the stage that comes next: below it, there are no victories. */
  m_strengthLabel!: Label;
  m_vipLabel!: Label;
  m_dailyLabel!: Label;
  m_freeGetBtn!: ActionButton;
  m_getBtn!: ActionButton;
  /** The time until the next free quick fight. */
  m_countdown!: Node;
  m_countdownLabel!: Label;
  /** Says that the free quick fights come back tomorrow. */
  m_tomorrow!: Node;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_freeGetBtn.onClick(this.OnClickFreeGetBtn, this);
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
    EventDispacher.Instance.Register(GEvent.UpdateShopItem, this.OnEvent_ShopItem, this);
    // The day may end while one still thinks about it.
    EventDispacher.Instance.Register(GEvent.UpdateRedPoints, this.UpdateBtns, this);
  }

  override Show(): void {
    const setting = ConfigManager.Instance;
    this.m_incomeLabel.text = `x ${StringUtils.NumberFormatter(quickFightIncome())}`;
    this.m_rewardLabel.text = t('jianghu.QuickFightReward', {
      num: setting.GetSettingConfigValueByID('QuickFightReward'),
    });
    this.m_fightsLabel.text = t('jianghu.QuickAutoFightTimes', {
      num: setting.GetSettingConfigValueByID('QuickAutoFightTimes'),
    });
    const { own, guards } = strengthsAhead();
    const [mine, theirs] = [own, guards].map((power) => StringUtils.NumberFormatter(power));
    this.m_strengthLabel.text = `${t('hero.Power')} ${mine} : ${theirs}`;
    // Equal strength counts as enough: only a line-up strictly below the guards turns red.
    this.m_strengthLabel.color = own < guards ? tones.cinnabar.base : tones.jade.dk;
    this.m_vipLabel.text = `VIP${GameDataManager.Instance.ShopData.VipLevel}`;
    // Labels and buttons are filled before the base class shows the window.
    this.UpdateBtns();
    super.Show();
  }

  /**
   * Chooses between three states. With claims left and no rest, the free button shows. With 2 left
   * and 90 seconds of rest, the paid button and the countdown show. With 0 left, the paid button
   * stands with the word about tomorrow.
   */
  UpdateBtns(): void {
    const left = claimsLeft(Offer.QuickFight);
    // Without claims the rest counts as 0, which keeps the countdown hidden however long the
    // item's own wait still is.
    const rest = left ? GameDataManager.Instance.ShopData.GetItemLastCD(Offer.QuickFight) : 0;
    const isFree = left > 0 && rest <= 0;
    this.m_dailyLabel.text = `${t('main.title_lastFreeNum', { num: left })} / ${claimsOfDay(Offer.QuickFight)}`;
    this.m_freeGetBtn.node.active = isFree;
    this.m_getBtn.node.active = !isFree;
    this.m_countdown.active = left > 0 && rest > 0;
    this.m_countdownLabel.text = TimeUtils.SecToTimeFormat(rest, true);
    this.m_tomorrow.active = left === 0;
    const price = quickFightPrice();
    this.m_getBtn.setPrice(String(price.amount), 'main:ico_ingot_02');
    // Only marks the button; a click still goes through and leads to the window about missing
    // ingots.
    this.m_getBtn.poor = !canPay(price);
  }

  private OnEvent_ShopItem(_: string, ...[{ ItemID }]: GEventPayload<GEvent.UpdateShopItem>): void {
    // The event is sent for other shop items too. The id is turned into a number first, since the
    // strict comparison would fail on a string.
    if (Number(ItemID) === Offer.QuickFight) this.UpdateBtns();
  }

  OnClickFreeGetBtn(): void {
    this.PlayClickAudio();
    if (this.IsClosing) return;
    const outcome = takeQuickFight();
    // No outcome means that the claim was refused, so the dialog stays open and only a tip
    // appears.
    if (outcome) this.tell(outcome, ItemGoodsType.None);
    else UIManager.Instance.ShowTips(t('shop.overTimes'));
  }

  OnClickGetBtn(): void {
    this.PlayClickAudio();
    if (this.IsClosing) return;
    const price = quickFightPrice();
    // The limit is checked before the purse, so a player who has no purchases left isn't sent to
    // get ingots for nothing.
    if (!canBuyQuickFight()) UIManager.Instance.ShowTips(t('jianghu.OverQuickFightLimit'));
    else if (!canPay(price)) ShowWindowItemNotEnough(ItemGoodsType.yuanbao, () => this.isValid && this.UpdateBtns());
    else {
      const outcome = buyQuickFight();
      // Uses the price read before the purchase, so the report holds what this fight cost even if
      // buying changes the next price.
      DataStatisticsManager.Instance.AfEvent('元宝消耗点', 'act_cost_quickbattle', String(price.amount));
      if (outcome) this.tell(outcome, ItemGoodsType.yuanbao);
    }
  }

  /**
   * The price is the kind of goods paid with, None for a free claim, and not an amount.
   */
  private tell(outcome: QuickFight, price: ItemGoodsType): void {
    DataStatisticsManager.Instance.BuyShopItemByType(AdType.JiangHu_QuickFight, price);
    this.RemoveSelf();
    UIManager.Instance.ShowWindow(WindowID.UIHubiaoMopUpDialog, outcome);
  }
}

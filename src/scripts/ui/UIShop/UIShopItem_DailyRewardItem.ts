/*
 * Draws one of the day's offers and hands it out in the way its ShopItem row asks for: a video,
 * yuanbao or nothing. Init sets the fixed parts and the listeners, while UpdateUI sets the counts,
 * the wait and the price. A tap passes several checks and ends in claim, at once or after a video.
 * The getters and the later steps all read the data stored by Init, so Init has to run before any
 * of them.
 */
import type { ActionButton, Amount, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { GetType, ItemGoodsType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import type { Label, Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import { claimsLeft, claimsOfDay, isOffered, whyNotNow } from '@game/deeds/offers';
import { canPay } from '@game/deeds/purse';
import { claimResource, priceOfResource } from '@game/deeds/shop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { flyGoods } from '../common/flyGoods';
import { timesOfDay } from '../common/timesOfDay';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { isWaiting } from './shopNews';
import { UIShopItemBase } from './UIShopItemBase';

/**
 * ItemID finds the offer and its row in the sheet, while Index picks the video and the number used
 * in the report.
 */
export interface DailyRewardItemData {
  ItemID: number;
  /** Its place in the section, from 1. */
  Index: number;
}

/**
 * Ordered like the offers in the section, because Index picks from it.
 */
const VIDEOS = [AdType.Shop_DailyResource1, AdType.Shop_DailyResource2, AdType.Shop_DailyResource3];

/** Some hours of the player's income: for nothing, for a video or for yuanbao. */
export class UIShopItem_DailyRewardItem extends UIShopItemBase<DailyRewardItemData> {
  m_nameLabel!: Label;
  m_tile!: GoodsTile;
  m_numLabel!: Label;
  m_lastTimesLabel!: Label;
  m_dailyTimesLabel!: Label;
  m_button!: ActionButton;
  /** Covers the offer while it rests. */
  m_maskNode!: Node;
  m_time!: Amount;

  private data!: DailyRewardItemData;

  private get row() {
    // The result is used without a check, so an ItemID must have a row in the ShopItem sheet.
    return ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, this.data.ItemID)!;
  }
  private get video(): AdType {
    // Index counts from 1 and the list from 0, so Index 1 gives Shop_DailyResource1. With three
    // entries, Index has to lie between 1 and 3.
    return VIDEOS[this.data.Index - 1];
  }

  override onLoad(): void {
    this.m_button.onClick(this.OnClickButton, this);
  }

  override Init(data: DailyRewardItemData): void {
    this.data = data;
    // The container spreads out only the active items after their Init, so this has to be settled
    // here.
    this.node.active = isOffered(data.ItemID);
    const events = EventDispacher.Instance;
    events.Register(
      GEvent.UpdateShopItem,
      (_event, { ItemID }) => {
        if (ItemID === String(data.ItemID)) this.UpdateUI();
      },
      this,
    );
    events.Register(GEvent.VipUp, () => this.UpdateUI(), this);
    // Whether the price can be paid is part of the drawing, so this event calls for a redraw as
    // well.
    events.Register(GEvent.UpdateDiamond, () => this.UpdateUI(), this);
    const { GetType: way, GoodsAtlas, GoodsIcon, ItemNum } = this.row;
    this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.ShopItem, data.ItemID, 'GoodsName');
    this.m_tile.show(`${GoodsAtlas}:${GoodsIcon}`, '');
    this.m_numLabel.text = t('shop.produce', { num: ItemNum });
    // Any way other than a video or yuanbao counts as a plain claim.
    this.m_button.kind = way === GetType.AD ? 'video' : way === GetType.Diamond ? 'second' : 'claim';
    this.m_button.iconPicture = way === GetType.AD ? 'main:video' : '';
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { ItemID } = this.data;
    const left = claimsLeft(ItemID);
    // A used-up offer has no wait: with left at 0 the rest is 0 and the mask stays off, while the
    // button is locked by left alone.
    const rest = left > 0 ? GameDataManager.Instance.ShopData.GetItemLastCD(ItemID) : 0;
    const price = priceOfResource(ItemID);
    this.m_lastTimesLabel.text = t('shop.title_lastNum', { num: left });
    this.m_dailyTimesLabel.text = timesOfDay(claimsOfDay(ItemID));
    this.m_maskNode.active = rest > 0;
    this.m_time.text = TimeUtils.SecToTimeFormat(rest, rest >= 3600);
    // An offer without a price reads as free, even when it takes a video.
    this.m_button.text = price ? '' : t('Extra.free');
    if (price) this.m_button.setPrice(String(price.amount), 'main:ico_ingot_01');
    this.m_button.interactable = left > 0 && rest === 0;
    // Poor stands for missing yuanbao alone. An offer that is used up is locked but not poor.
    this.m_button.poor = price !== undefined && left > 0 && !canPay(price);
    this.m_button.redPoint.active = isWaiting(ItemID);
  }

  OnClickButton(): void {
    if (!this.mayTake()) return;
    const price = priceOfResource(this.data.ItemID);
    // Asked before the purse is looked at, so an offer that can't be had now gives its reason
    // instead of sending the player for yuanbao.
    const reason = whyNotNow(this.data.ItemID);
    if (reason) this.tell(reason);
    else if (price && !canPay(price)) {
      // The item may be gone when this is called, so it is redrawn only while it is still valid.
      ShowWindowItemNotEnough(ItemGoodsType.yuanbao, () => this.isValid && this.UpdateUI());
    } else if (this.row.GetType === GetType.AD) this.watch(this.video, () => this.claim(true));
    else {
      this.claim();
      // Only claims without a video come by here.
      this.report(price?.amount);
    }
  }

  private claim(isWatched = false): void {
    // The flag tells claimResource that a video was watched. Without a resource in return there is
    // no sound, no flight and no redraw.
    const resource = claimResource(this.data.ItemID, isWatched);
    if (!resource) return;
    const isCoin = resource.kind === ItemGoodsType.Coin;
    AudioManager.Instance.PlaySoundEffect(isCoin ? EnumAudio.UI_Collect_Coin : EnumAudio.UI_Collect_YuanBao);
    // By now the resource is claimed and the sound has been started. Only the steps below need an
    // item that still exists, which isn't certain after a video.
    if (!this.isValid) return;
    flyGoods(this.m_button.node, resource);
    this.UpdateUI();
  }

  private report(price: unknown): void {
    const statistics = DataStatisticsManager.Instance;
    // A claim without a price is counted too, under None.
    statistics.BuyShopItemByType(this.video, price ? ItemGoodsType.yuanbao : ItemGoodsType.None);
    // The two events below are for paid claims only: a price of 50 is sent as the text 50, while 0
    // or no price ends here.
    if (!price) return;
    statistics.AfEvent('元宝消耗点', 'act_cost_dailymaterials', String(price));
    statistics.AfEvent('每日资源', `act_shop_dailymaterial_${this.data.Index}`, '', true);
  }
}

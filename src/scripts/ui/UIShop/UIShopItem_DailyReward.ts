/*
 * Runs the offer FreeYuanbao from its label to its payout. A tap has to pass mayTake and then
 * whyNotNow before a video starts, and only a video watched to the end reaches OnRecieveSuccess,
 * which claims the yuanbao. Nothing about the offer is stored here: UpdateUI asks for the claims
 * left and the wait each time, prompted by VipUp, by UpdateShopItem or by its owner.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { Label } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { claimsLeft, claimsOfDay, isOffered, whyNotNow } from '@game/deeds/offers';
import { claimFreeYuanbao } from '@game/deeds/shop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { AdType } from '@game/Managers/AdType';
import { flyGoods } from '../common/flyGoods';
import { timesOfDay } from '../common/timesOfDay';
import { isWaiting } from './shopNews';
import { UIShopItemBase } from './UIShopItemBase';

const ItemID = Offer.FreeYuanbao;

/** Some yuanbao for a video, a few times a day. */
export class UIShopItem_DailyReward extends UIShopItemBase {
  m_numLabel!: Label;
  m_lastTimesLabel!: Label;
  m_dailyTimesLabel!: Label;
  /** While the offer rests it tells for how long. */
  m_adBtn!: ActionButton;

  override onLoad(): void {
    this.m_adBtn.onClick(this.OnClickADBtn, this);
    const events = EventDispacher.Instance;
    events.Register(
      GEvent.UpdateShopItem,
      (_event, offer) => {
        // The event is raised for other offers too. It carries the id as text, hence the String.
        if (offer.ItemID === String(ItemID)) this.UpdateUI();
      },
      this,
    );
    events.Register(GEvent.VipUp, () => this.UpdateUI(), this);
  }

  override Init(): void {
    this.node.active = isOffered(ItemID);
    const range = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, ItemID)?.ItemNum;
    // The fallback to an empty list keeps the destructuring from failing when there is no range.
    // Both numbers are then undefined.
    const [num1, num2] = StringUtils.StringToStringArray(range) ?? [];
    this.m_numLabel.text = `${t('Extra.randomGet')} ${t('shop.title_yuanbao', { num1, num2 })}`;
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const left = claimsLeft(ItemID);
    // With no claims left the wait counts as 0, so the button shows no clock for a claim that
    // couldn't follow anyway.
    const rest = left > 0 ? GameDataManager.Instance.ShopData.GetItemLastCD(ItemID) : 0;
    this.m_lastTimesLabel.text = t('shop.title_lastNum', { num: left });
    this.m_dailyTimesLabel.text = timesOfDay(claimsOfDay(ItemID));
    // Two things can lock the button: 0 claims left, or a wait that still runs.
    this.m_adBtn.interactable = left > 0 && rest === 0;
    this.m_adBtn.redPoint.active = isWaiting(ItemID);
    this.m_adBtn.iconPicture = rest > 0 ? 'main:clock' : 'main:video';
    // The flag turns true at a full hour: a rest of 3599 passes false, 3600 passes true.
    this.m_adBtn.text = rest > 0 ? TimeUtils.SecToTimeFormat(rest, rest >= 3600) : t('Extra.free');
  }

  OnClickADBtn(): void {
    if (!this.mayTake()) return;
    const reason = whyNotNow(ItemID);
    if (reason) this.tell(reason);
    else this.watch(AdType.Shop_GetYuanBao, () => this.OnRecieveSuccess());
  }

  private OnRecieveSuccess(): void {
    // Claimed before the check of isValid, because the row may be gone by the time the video ends.
    // The player still gets the yuanbao, and only the flight and the redraw are skipped.
    const amount = claimFreeYuanbao();
    if (!this.isValid) return;
    flyGoods(this.m_adBtn.node, { kind: ItemGoodsType.yuanbao, amount });
    this.UpdateUI();
  }
}

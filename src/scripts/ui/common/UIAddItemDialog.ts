import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label } from '@engine';
import { EnumAudio } from '@game/Common/EnumAudio';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { earningsIn } from '@game/deeds/earnings';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { BigNumber } from 'bignumber.js';
import { VIPItemType } from '../UIVIP/VIPUtils';
import { timesOfDay } from './timesOfDay';
import { UIBase } from './UIBase';
import { UIAnimType, UIType } from './UIEnums';

export type Currency = ItemGoodsType.Coin | ItemGoodsType.token | ItemGoodsType.yuanbao;

export interface AddItemData {
  ItemGoodsType: Currency;
  /** The shop's offer that tells how much a video brings, and that counts them. */
  ShopItemID: number;
}

/** What belongs to each currency. */
const SUPPLIES = {
  [ItemGoodsType.Coin]: {
    name: 'coin',
    itemID: '410001',
    videosOfDay: VIPItemType.T5,
    place: AdType.Main_CoinExchange,
    event: GEvent.WatchVideoGotCoinTask,
    sound: EnumAudio.UI_Collect_Coin,
  },
  [ItemGoodsType.token]: {
    name: 'token',
    itemID: '410002',
    videosOfDay: VIPItemType.T6,
    place: AdType.Main_TokenExchange,
    event: GEvent.WatchVideoGotTokenTask,
    sound: EnumAudio.UI_Collect_YuanBao,
  },
  [ItemGoodsType.yuanbao]: {
    name: 'yuanbao',
    itemID: '410003',
    videosOfDay: VIPItemType.T7,
    place: AdType.Main_YuanbaoExchange,
    event: GEvent.WatchVideoGotYuanBaoTask,
    sound: EnumAudio.UI_Collect_YuanBao,
  },
} as const;

const videosOfDay = (kind: Currency): number =>
  GameDataManager.Instance.ShopData.GetVipValueByType(SUPPLIES[kind].videosOfDay);

/** How many videos the day still has for a supply. */
export function videosLeftFor({ ItemGoodsType: kind, ShopItemID }: AddItemData): number {
  const { DailyRecieveTimes_AD } = GameDataManager.Instance.ShopData.FindItem(ShopItemID);
  return Math.max(videosOfDay(kind) - DailyRecieveTimes_AD, 0);
}

/** A supply of what the player has run out of, for a video. */
export class UIAddItemDialog extends UIBase<AddItemData> {
  override UIType = UIType.Dialog;

  m_titleLabel!: Label;
  m_descLabel!: Label;
  m_nameLabel!: Label;
  m_amount!: Amount;
  m_dailyLabel!: Label;
  m_lastLabel!: Label;
  m_adBtn!: ActionButton;
  m_closeBtn!: Button;

  private offer!: AddItemData;
  /** What a video brings. It stays as it was promised. */
  private amount = new BigNumber(0);

  private get supply() {
    return SUPPLIES[this.offer.ItemGoodsType];
  }

  private get videosLeft(): number {
    return videosLeftFor(this.offer);
  }

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_adBtn.onClick(this.onClickADBtn, this);
    this.m_closeBtn.onClick(this.onClickCloseBtn, this);
    this.OnClickMask(() => this.onClickCloseBtn());
  }

  override Show(data?: AddItemData): void {
    super.Show(data);
    if (!data) return;
    this.offer = data;
    this.amount = this.countAmount();
    const { name } = this.supply;
    const goods = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, data.ShopItemID);
    this.m_titleLabel.text = t(`addItme.${name}title`);
    this.m_descLabel.text = t(`addItme.${name}des`);
    this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(
      ConfigType.ShopItem,
      data.ShopItemID,
      'GoodsName',
    );
    if (goods) this.m_amount.picture = `${goods.GoodsAtlas}:${goods.GoodsIcon}`;
    this.m_amount.text = `x ${StringUtils.NumberFormatter(this.amount)}`;
    this.m_dailyLabel.text = timesOfDay(videosOfDay(data.ItemGoodsType));
    this.m_lastLabel.text = t('shop.title_lastNum', { num: this.videosLeft });
    this.m_adBtn.poor = this.videosLeft <= 0;
  }

  /** Coins and tokens are worth some time of the player's income. */
  private countAmount(): BigNumber {
    const { ItemGoodsType: kind, ShopItemID } = this.offer;
    const goods = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, ShopItemID);
    if (!goods) return new BigNumber(0);
    const count = Number(goods.ItemNum);
    if (kind === ItemGoodsType.yuanbao) return new BigNumber(count);
    return earningsIn(count, kind, Number(goods.BasicProduce) || 0);
  }

  onClickADBtn(): void {
    this.PlayClickAudio();
    if (ADManager.Instance.IsWatchAd) return;
    if (this.videosLeft <= 0) {
      UIManager.Instance.ShowTips(t('shop.overTimes'));
      return;
    }
    ADManager.Instance.ShowVideo(
      this.supply.place,
      null,
      (isWatched) => {
        if (isWatched) this.OnSuccessRecieveReward();
      },
      () => {},
    );
  }

  /** The video was seen, so it is paid, even if the window has been closed meanwhile. */
  private OnSuccessRecieveReward(): void {
    const { name, itemID, event, sound } = this.supply;
    EventDispacher.Instance.Dispach(event);
    AudioManager.Instance.PlaySoundEffect(sound);
    GameDataManager.Instance.ShopData.RecieveByItem(this.offer.ShopItemID);
    GameDataManager.Instance.AddItem(this.offer.ItemGoodsType, this.amount);
    const num = StringUtils.NumberFormatter(this.amount);
    UIManager.Instance.ShowTips(t('sign.signReward', { name: t(`addItme.${name}`), num }));
    if (!this.isValid) return;
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(itemID, this.m_adBtn.node);
    this.RemoveSelf();
  }

  onClickCloseBtn(): void {
    this.PlayClickAudio();
    if (!ADManager.Instance.IsWatchAd) this.RemoveSelf();
  }
}

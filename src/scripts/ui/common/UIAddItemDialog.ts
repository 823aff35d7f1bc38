/*
 * Offers a supply of one currency in return for a watched video. `Show` stores the offer, fixes
 * its amount and fills the labels. A press on the button checks that no video is running and that
 * some are left for the day, then asks `ADManager` for one. Only the report that it was watched
 * leads to the payment, which comes before anything that needs the window to exist.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { videoSign } from '@game/Common/videoSign';
import { amountOfSupply, type Supply, takeSupply, videosLeftFor, videosOfDay } from '@game/deeds/supplies';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { BigNumber } from 'bignumber.js';
import { BannerBelow } from './BannerBelow';
import { timesOfDay } from './timesOfDay';
import { UIBase } from './UIBase';

/** What belongs to each currency. */
const SUPPLIES = {
  [ItemGoodsType.Coin]: {
    name: 'coin',
    itemID: '410001',
    place: AdType.Main_CoinExchange,
    sound: EnumAudio.UI_Collect_Coin,
  },
  [ItemGoodsType.token]: {
    name: 'token',
    itemID: '410002',
    place: AdType.Main_TokenExchange,
    sound: EnumAudio.UI_Collect_YuanBao,
  },
  [ItemGoodsType.yuanbao]: {
    name: 'yuanbao',
    itemID: '410003',
    place: AdType.Main_YuanbaoExchange,
    sound: EnumAudio.UI_Collect_YuanBao,
  },
} as const;

/** A supply of what the player has run out of, for a video. */
export class UIAddItemDialog extends UIBase<Supply> {
  override UIType = UIType.Dialog;

  m_titleLabel!: Label;
  m_descLabel!: Label;
  m_nameLabel!: Label;
  m_amount!: Amount;
  m_dailyLabel!: Label;
  m_lastLabel!: Label;
  m_adBtn!: ActionButton;
  m_closeBtn!: Button;

  private offer!: Supply;
  /** What a video brings. It stays as it was promised. */
  private amount = new BigNumber(0);

  /**
   * Valid only after a `Show` with data, since it looks up the row of the current `offer`.
   */
  private get supply() {
    return SUPPLIES[this.offer.ItemGoodsType];
  }

  /**
   * Asked anew at each use, so a press on the button is judged by the count at that moment and not
   * by the one on the label.
   */
  private get videosLeft(): number {
    return videosLeftFor(this.offer);
  }

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_adBtn.onClick(this.onClickADBtn, this);
    this.m_closeBtn.onClick(this.onClickCloseBtn, this);
    // The background takes the same path as the close button, so it is held back during a video
    // too.
    this.OnClickMask(() => this.onClickCloseBtn());
  }

  override Show(data?: Supply): void {
    super.Show(data);
    // Without data the window still opens, but the offer, amount and texts stay as they were.
    if (!data) return;
    this.offer = data;
    // Worked out once here, so the label, the payment and the closing tip all use the same number.
    this.amount = amountOfSupply(data);
    const { name } = this.supply;
    const goods = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, data.ShopItemID);
    this.m_titleLabel.text = t(`addItme.${name}title`);
    // The line speaks of the video, so it is empty where there is none.
    this.m_descLabel.text = videoSign() && t(`addItme.${name}des`);
    this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(
      ConfigType.ShopItem,
      data.ShopItemID,
      'GoodsName',
    );
    if (goods) this.m_amount.picture = `${goods.GoodsAtlas}:${goods.GoodsIcon}`;
    this.m_amount.text = `x ${StringUtils.NumberFormatter(this.amount)}`;
    this.m_dailyLabel.text = timesOfDay(videosOfDay(data));
    this.m_lastLabel.text = t('shop.title_lastNum', { num: this.videosLeft });
    // This only sets the button's look; `onClickADBtn` checks the count itself and answers with a
    // tip.
    this.m_adBtn.poor = this.videosLeft <= 0;
  }

  onClickADBtn(): void {
    this.PlayClickAudio();
    // A second press while a video runs would otherwise ask for another one.
    if (ADManager.Instance.IsWatchAd) return;
    if (this.videosLeft <= 0) {
      UIManager.Instance.ShowTips(t('shop.overTimes'));
      return;
    }
    ADManager.Instance.ShowVideo(
      this.supply.place,
      null,
      (isWatched) => {
        // A video that was broken off brings nothing and leaves the window open for another try.
        if (isWatched) this.OnSuccessRecieveReward();
      },
      () => {},
    );
  }

  /** The video was seen, so it is paid, even if the window has been closed meanwhile. */
  private OnSuccessRecieveReward(): void {
    const { name, itemID, sound } = this.supply;
    takeSupply(this.offer, this.amount);
    AudioManager.Instance.PlaySoundEffect(sound);
    const num = StringUtils.NumberFormatter(this.amount);
    UIManager.Instance.ShowTips(t('sign.signReward', { name: t(`addItme.${name}`), num }));
    // Whatever follows uses the window's own nodes, so it is skipped once they are gone; the
    // supply has been paid by then.
    if (!this.isValid) return;
    // The effect is given the button's node, so it is started before the window is told to go.
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(itemID, this.m_adBtn.node);
    this.RemoveSelf();
  }

  onClickCloseBtn(): void {
    this.PlayClickAudio();
    // The click still sounds during a video, but the window stays until the video is over.
    if (!ADManager.Instance.IsWatchAd) this.RemoveSelf();
  }
}

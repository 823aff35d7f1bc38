/*
 * Shows one lantern gift and hands it over in one of two ways. Show works the gift out once and
 * keeps it, and both buttons then act on that same object: one pays yuanbao at once, the other
 * waits for the video's callback. Both ways end in OnRecieveSuccess, which plays the sound, lets
 * the reward fly and closes the dialog. While a video runs or the dialog is closing, neither
 * button starts anything new.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Sprite } from '@engine';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { StringUtils } from '@game/Common/StringUtils';
import { OnlineRewardType, UIAnimType, UIType } from '@game/Common/UIEnums';
import { amountOf, buyLanternGift, earnLanternGift, type LanternGift, lanternGift } from '@game/deeds/lantern';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';

/**
 * Keyed by the kind of the gift: icon goes to all sprites in m_icons, smallIcon stands beside the
 * amount.
 */
const PICTURES = {
  [ItemGoodsType.Coin]: { icon: 'main:ico_pocke_coin', smallIcon: 'main:ico_coin_01' },
  [ItemGoodsType.token]: { icon: 'main:ico_pocke_token', smallIcon: 'main:ico_pocke_01' },
} as const;

/** What the flying lantern carries. The player buys it for yuanbao, or gets three times as much for a video. */
export class UIOnlineRewardDialog extends UIBase<{ Type: OnlineRewardType }> {
  override UIType = UIType.Dialog;

  readonly m_icons: Sprite[] = [];
  m_amount!: Amount;
  m_getBtn!: ActionButton;
  m_adGetBtn!: ActionButton;
  m_closeBtn!: Button;

  /**
   * Set by Show, so the click methods may run only after it.
   */
  private gift!: LanternGift;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.node.addComponent(BannerBelow);
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
    this.m_adGetBtn.onClick(this.OnClickADGetBtn, this);
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
  }

  override Show(data?: { Type: OnlineRewardType }): void {
    super.Show(data);
    // A missing Type falls back to the car's gift.
    this.gift = lanternGift(data?.Type || OnlineRewardType.Car);
    const { icon, smallIcon } = PICTURES[this.gift.kind];
    for (const sprite of this.m_icons) sprite.picture = icon;
    this.m_amount.picture = smallIcon;
    this.m_amount.text = `x ${StringUtils.NumberFormatter(amountOf(this.gift))}`;
    // Without videos the buy button moves to x 0.
    if (!hasVideos()) this.m_getBtn.node.x = 0;
    this.m_getBtn.setPrice(String(this.gift.price));
    // Only a price above the balance counts as poor: at a price of 20, 19 yuanbao are too few and
    // 20 are enough. This is just the look; the click itself is decided by buyLanternGift.
    this.m_getBtn.poor = this.gift.price > GameDataManager.Instance.Yuanbao;
  }

  OnClickGetBtn(): void {
    this.PlayClickAudio();
    if (this.IsClosing || ADManager.Instance.IsWatchAd) return;
    // A refused purchase leaves the dialog open, so the player can still choose the video.
    if (!buyLanternGift(this.gift)) {
      UIManager.Instance.ShowTips(t('common.yuanbaoNotEnough'));
      return;
    }
    DataStatisticsManager.Instance.BuyShopItemByType(AdType.AirRewards, ItemGoodsType.yuanbao);
    this.OnRecieveSuccess(this.m_getBtn);
  }

  OnClickADGetBtn(): void {
    this.PlayClickAudio();
    if (this.IsClosing || ADManager.Instance.IsWatchAd) return;
    // The gift is given before anything checks the dialog, because the player has earned it even
    // if the window is gone by now. A video closed early changes nothing.
    const onClose = (isWatched: boolean) => {
      if (!isWatched) return;
      earnLanternGift(this.gift);
      this.OnRecieveSuccess(this.m_adGetBtn);
    };
    ADManager.Instance.ShowVideo(AdType.AirRewards, null, onClose, () => {});
  }

  /** A lesson may have closed the dialog while the video ran. */
  private OnRecieveSuccess(button: ActionButton): void {
    // The sound needs no window, so it comes before the check below; an empty gift stays silent.
    if (!amountOf(this.gift).isZero()) AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_Coin);
    // The flight starts at the button's node, so it needs a dialog that is still there, and one
    // that is already closing must not be removed twice.
    if (!this.isValid || this.IsClosing) return;
    const itemID = GameDataManager.Instance.GetItemGoodsIDByType(this.gift.kind);
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(String(itemID), button.node);
    this.RemoveSelf();
  }

  OnClickCloseBtn(): void {
    this.PlayClickAudio();
    // The dialog can't be closed by hand while a video runs.
    if (!ADManager.Instance.IsWatchAd) this.RemoveSelf();
  }
}

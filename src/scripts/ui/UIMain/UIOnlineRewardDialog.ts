import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import type { Button, Sprite } from '@engine';
import { EnumAudio } from '@game/Common/EnumAudio';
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
import { UIBase } from '../common/UIBase';
import { OnlineRewardType, UIAnimType, UIType } from '../common/UIEnums';

const GIFTS = {
  [OnlineRewardType.Car]: {
    goods: ItemGoodsType.Coin,
    icon: 'main:ico_pocke_coin',
    smallIcon: 'main:ico_coin_01',
    price: 'CarRewardCost1',
    seconds: 'CarRewardNum',
    basic: 'BasicProduce2',
  },
  [OnlineRewardType.Light]: {
    goods: ItemGoodsType.token,
    icon: 'main:ico_pocke_token',
    smallIcon: 'main:ico_pocke_01',
    price: 'AirRewardCost1',
    seconds: 'AirRewardNum',
    basic: 'BasicProduce1',
  },
} as const;

/** What the flying lantern carries. The player buys it for yuanbao, or gets three times as much for a video. */
export class UIOnlineRewardDialog extends UIBase<{ Type: OnlineRewardType }> {
  override UIType = UIType.Dialog;

  readonly m_icons: Sprite[] = [];
  m_amount!: Amount;
  m_getBtn!: ActionButton;
  m_adGetBtn!: ActionButton;
  m_closeBtn!: Button;

  readonly AdMutiplie = 3;
  CostItemNum = 0;
  m_rewardItemType: ItemGoodsType.Coin | ItemGoodsType.token = ItemGoodsType.Coin;
  /** It stays as it was promised. */
  m_rewardItemNum = new BigNumber(0);

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
    this.m_adGetBtn.onClick(this.OnClickADGetBtn, this);
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
  }

  override Show(data?: { Type: OnlineRewardType }): void {
    super.Show(data);
    const gift = GIFTS[data?.Type || OnlineRewardType.Car];
    const setting = (name: typeof gift.price | typeof gift.seconds | typeof gift.basic) =>
      ConfigManager.Instance.GetSettingConfigValueByID(name);
    this.CostItemNum = setting(gift.price);
    this.m_rewardItemType = gift.goods;
    this.m_rewardItemNum = earningsIn(setting(gift.seconds), gift.goods, setting(gift.basic));
    for (const icon of this.m_icons) icon.picture = gift.icon;
    this.m_amount.picture = gift.smallIcon;
    this.m_amount.text = `x ${StringUtils.NumberFormatter(this.times(1))}`;
    this.m_getBtn.setPrice(String(this.CostItemNum));
    this.m_getBtn.poor = this.isTooDear;
  }

  private get isTooDear(): boolean {
    return this.CostItemNum > GameDataManager.Instance.Yuanbao;
  }

  /** Nobody is paid in parts of a coin. */
  private times(multiple: number): BigNumber {
    return this.m_rewardItemNum.multipliedBy(multiple).integerValue(BigNumber.ROUND_FLOOR);
  }

  OnClickGetBtn(): void {
    this.PlayClickAudio();
    if (this.IsClosing || ADManager.Instance.IsWatchAd) return;
    if (this.isTooDear) {
      UIManager.Instance.ShowTips(t('common.yuanbaoNotEnough'));
      return;
    }
    if (this.times(1).isGreaterThan(0)) GameDataManager.Instance.ReduceItem(ItemGoodsType.yuanbao, this.CostItemNum);
    this.OnRecieveSuccess(1, this.m_getBtn);
  }

  OnClickADGetBtn(): void {
    this.PlayClickAudio();
    if (this.IsClosing || ADManager.Instance.IsWatchAd) return;
    ADManager.Instance.ShowVideo(
      AdType.AirRewards,
      null,
      (isWatched) => {
        if (isWatched) this.OnRecieveSuccess(this.AdMutiplie, this.m_adGetBtn);
      },
      () => {},
    );
  }

  /** A video that was seen is paid, even if a lesson has closed the dialog meanwhile. */
  private OnRecieveSuccess(multiple: number, button: ActionButton): void {
    const game = GameDataManager.Instance;
    const amount = this.times(multiple);
    if (amount.isGreaterThan(0)) {
      game.AddItem(this.m_rewardItemType, amount);
      game.RoleData.OnlineReceiveTimes -= 1;
      AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_Coin);
    }
    if (!this.isValid || this.IsClosing) return;
    const itemID = game.GetItemGoodsIDByType(this.m_rewardItemType);
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(String(itemID), button.node);
    this.RemoveSelf();
  }

  OnClickCloseBtn(): void {
    this.PlayClickAudio();
    if (!ADManager.Instance.IsWatchAd) this.RemoveSelf();
  }
}

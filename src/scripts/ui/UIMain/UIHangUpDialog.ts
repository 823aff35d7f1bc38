import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, ProgressBar } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { coinsOfAbsence, earnAbsenceAgain, takeCoinsOfAbsence, timesOfAbsence } from '@game/deeds/absence';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIHeroState } from '@game/rules/heroes';
import { BigNumber } from 'bignumber.js';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';

const COIN = '410001';

/** How much of the bar fills in a second. */
const PROGRESS_SPEED = 0.5;

/**
 * What the town has earned while the player was away. He takes it as it is or, for a video, once more on top. A multiple
 * is paid when it is won; the second view only shows it.
 */
export class UIHangUpDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_amountLabel!: Label;
  /** How many times the coins were paid. */
  m_multiplesSign!: Node;
  m_multiplesLabel!: Label;
  m_timeLabel!: Label;
  m_mostLabel!: Label;
  m_heroLabel!: Label;
  m_progress!: ProgressBar;
  /** Rides on the end of the bar. */
  m_tag!: Node;
  m_vipInfoBtn!: Button;
  m_vipLevelSign!: Node;
  m_vipLevelLabel!: Label;
  m_getBtn!: ActionButton;
  m_videoGetBtn!: ActionButton;
  m_multiplesGetBtn!: ActionButton;
  m_closeBtn!: Button;

  /** Coins of the absence, before any multiple. */
  private reward = new BigNumber(0);
  /** What the player's VIP level makes of them. */
  private vipMultiples = 1;
  /** How many times the coins were paid; 0 as long as the player can choose. */
  private multiples = 0;
  /** The player's absence, as a share of the longest one that pays. */
  private share = 0;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.node.addComponent(BannerBelow);
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
    this.m_videoGetBtn.onClick(this.OnClickVideoGetBtn, this);
    this.m_multiplesGetBtn.onClick(this.OnClickMultiplesGetBtn, this);
    this.m_closeBtn.onClick(this.OnClickMultiplesGetBtn, this);
    this.m_vipInfoBtn.onClick(this.OnClickVipInfoBtn, this);
  }

  override Show(): void {
    super.Show();
    const { HangUpData, HeroData, ShopData } = GameDataManager.Instance;
    const { HangUpDuration, MaxHangupTime } = HangUpData;
    this.vipMultiples = timesOfAbsence();
    this.takeIn(coinsOfAbsence());

    this.m_heroLabel.text = `${t('Extra.haveHero')} ${HeroData.GetHeroIDListByState(UIHeroState.Activated).length}`;
    this.m_timeLabel.text = TimeUtils.SecToTimeFormat(HangUpDuration, true);
    this.m_mostLabel.text = `${t('Extra.most').trimEnd()} ${(MaxHangupTime / 3600).toFixed(1)} ${t('Extra.hour')}`;
    this.share = HangUpDuration / MaxHangupTime || 0;
    this.showProgress(0);

    const isVip = this.vipMultiples > 1;
    this.m_vipLevelLabel.text = `VIP${ShopData.VipLevel}`;
    this.m_getBtn.text = isVip ? t('addItme.addCoinByHangUp') + this.vipMultiples : t('Extra.normalGet');
    this.m_getBtn.iconPicture = isVip ? 'main:ico_vip_priv_02' : '';
    if (!hasVideos()) this.m_getBtn.node.x = 0;
    this.m_videoGetBtn.text = t('addItme.addCoinByHangUp') + (this.vipMultiples + 1);
    this.UpdateUI();
  }

  /** An absence in the middle of the second view is paid like the one before. */
  private takeIn(coins: BigNumber): void {
    if (this.multiples) takeCoinsOfAbsence(this.multiples);
    this.reward = this.multiples ? this.reward.plus(coins) : coins;
  }

  /** Shows the choice or, when that is made, what came of it. */
  override UpdateUI(): void {
    const isPaid = this.multiples > 0;
    this.m_amountLabel.text = `x ${StringUtils.NumberFormatter(this.sum)}`;
    this.m_vipLevelSign.active = !isPaid && this.vipMultiples > 1 && AppUtils.isAppOrTestBuild();
    this.m_multiplesSign.active = isPaid;
    this.m_multiplesLabel.text = `x${this.multiples}`;
    this.m_getBtn.node.active = this.m_videoGetBtn.node.active = !isPaid;
    this.m_multiplesGetBtn.node.active = this.m_closeBtn.node.active = isPaid;
  }

  override OnUpdate(seconds: number): void {
    const { progress } = this.m_progress;
    if (progress < this.share) this.showProgress(Math.min(progress + PROGRESS_SPEED * seconds, this.share));
  }

  private showProgress(progress: number): void {
    this.m_progress.progress = progress;
    this.m_tag.x = this.m_progress.node.width * (progress - 0.5);
  }

  private get sum(): BigNumber {
    return this.reward.multipliedBy(this.multiples || 1);
  }

  OnClickGetBtn(): void {
    this.PlayClickAudio();
    if (this.multiples || ADManager.Instance.IsWatchAd) return;
    this.multiples = this.vipMultiples;
    takeCoinsOfAbsence();
    if (this.vipMultiples > 1) {
      this.UpdateUI();
      return;
    }
    DataStatisticsManager.Instance.BuyShopItemByType(AdType.Offline_CoinHangUp, ItemGoodsType.None);
    this.leave(this.m_getBtn);
  }

  OnClickVideoGetBtn(): void {
    this.PlayClickAudio();
    if (this.multiples || ADManager.Instance.IsWatchAd) return;
    const onClose = (isWatched: boolean) => {
      if (isWatched) this.OnSuccessRecieveReward();
    };
    ADManager.Instance.ShowVideo(AdType.Offline_CoinHangUp, null, onClose, () => {});
  }

  /** The video was seen, so it is paid, even if a lesson has closed the dialog meanwhile. */
  private OnSuccessRecieveReward(): void {
    earnAbsenceAgain(this.multiples ? this.reward : undefined);
    this.multiples = this.vipMultiples + 1;
    if (this.isValid && !this.IsClosing) this.UpdateUI();
    else this.tell();
  }

  OnClickMultiplesGetBtn(): void {
    this.PlayClickAudio();
    this.leave(this.m_multiplesGetBtn);
  }

  OnClickVipInfoBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIVIPInfoDialog, { Type: VIPItemType.OfflineCoins });
  }

  /** The coins fly from the button to the purse. */
  private leave(button: ActionButton): void {
    if (this.IsClosing) return;
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(COIN, button.node);
    this.tell();
    this.RemoveSelf();
  }

  private tell(): void {
    const num = StringUtils.NumberFormatter(this.sum);
    const topBar = UIManager.Instance.FindWindow(WindowID.UITopBar);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_Coin);
    UIManager.Instance.ShowTips(t('sign.signReward', { name: t('addItme.coin'), num }));
    if (topBar) UIManager.Instance.ShowRiseTips(topBar.GetCoinLabelNode(), `+${num}`);
  }
}

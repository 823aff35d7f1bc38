/*
 * Shows the escort pay that has gathered and lets the player take it, on some platforms a further
 * time for a video. Show sets what stays the same while the dialog is open and then calls
 * UpdateUI, which also follows the countdown event for amount, time and bar. Both buttons first
 * check that no video is playing and that there is pay, and end in take. That method pays first
 * and only then looks whether the dialog is still there to show it.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, ProgressBar } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { WindowID } from '@game/Common/UIEnums';
import { earnEscortPayAgain, escortPay, escortPayTimes, escortRate, takeEscortPay } from '@game/deeds/escort';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIHeroState } from '@game/rules/heroes';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';

/**
 * The item whose flight to the top bar is shown after the pay is taken.
 */
const TOKEN = '410002';

/** What the escorts have brought home since the player looked in last. */
export class UIHubiaoHangupDialog extends PopDialog {
  m_getBtn!: ActionButton;
  /** Once more on top, for a video. The app doesn't offer it. */
  m_adGetBtn!: ActionButton;
  m_vipInfoBtn!: Button;
  m_vipLevelLabel!: Label;
  m_vipLevelSign!: Node;
  m_amountLabel!: Label;
  m_rate!: Amount;
  m_timeLabel!: Label;
  m_heroLabel!: Label;
  m_mostLabel!: Label;
  m_progress!: ProgressBar;
  /** Rides on the end of the bar. */
  m_tagContainer!: Node;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
    this.m_adGetBtn.onClick(this.OnClickADGetBtn, this);
    this.m_vipInfoBtn.onClick(this.OnClickVipInfoBtn, this);
    EventDispacher.Instance.Register(GEvent.UpdateHubiaoCD, this.UpdateUI, this);
  }

  override Show(): void {
    super.Show();
    const { HeroData, ShopData } = GameDataManager.Instance;
    const { MaxHangupTime } = GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao);
    const isApp = AppUtils.isAppOrTestBuild();
    // The video button needs both: not the app, and a platform that has videos.
    const hasVideo = !isApp && hasVideos();
    this.m_adGetBtn.node.active = hasVideo;
    // The buttons stand mirrored about the middle: with the video button at 150 this one goes to
    // -150. Alone it stands at 0.
    this.m_getBtn.node.x = hasVideo ? -this.m_adGetBtn.node.x : 0;
    this.m_vipLevelSign.active = isApp;
    this.m_vipLevelLabel.text = `VIP${ShopData.VipLevel}`;
    this.m_getBtn.text = t('jianghu.recieveDes') + escortPayTimes();
    // The brackets matter, since the text comes first: with 2 times they give 3 at the end,
    // without them it would read 21.
    this.m_adGetBtn.text = t('jianghu.recieveDes') + (escortPayTimes() + 1);
    this.m_rate.text = `${StringUtils.NumberFormatter(escortRate())}/${t('common.minute')}`;
    this.m_heroLabel.text = `${t('Extra.haveHero')} ${HeroData.GetHeroIDListByState(UIHeroState.Activated).length}`;
    // The limit is kept in seconds: 28800 / 3600 is shown as 8.0. The translated word loses its
    // trailing space because one is added here.
    this.m_mostLabel.text = `${t('Extra.most').trimEnd()} ${(MaxHangupTime / 3600).toFixed(1)} ${t('Extra.hour')}`;
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { HangUpDuration, MaxHangupTime } = GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao);
    // A limit of zero gives an empty bar instead of a division by zero.
    const share = MaxHangupTime ? HangUpDuration / MaxHangupTime : 0;
    this.m_amountLabel.text = `x ${StringUtils.NumberFormatter(escortPay())}`;
    this.m_timeLabel.text = TimeUtils.SecToTimeFormat(HangUpDuration, true);
    this.m_progress.progress = share;
    // The tag's place is counted from the middle of the bar. At a width of 400 a share of 0.25
    // puts it at -100, a full bar at 200.
    this.m_tagContainer.x = this.m_progress.node.width * (share - 0.5);
  }

  /**
   * Tells the player itself when there is nothing to take, so the callers just stop.
   */
  private hasPay(): boolean {
    if (escortPay().isGreaterThan(0)) return true;
    UIManager.Instance.ShowTips(t('jianghu.rewardNotEnough'));
    return false;
  }

  OnClickGetBtn(): void {
    this.PlayClickAudio();
    // While a video plays the pay must not be taken from under it, so the touch gives nothing but
    // its sound.
    if (ADManager.Instance.IsWatchAd || !this.hasPay()) return;
    DataStatisticsManager.Instance.BuyShopItemByType(AdType.Offline_TokenHangUp, ItemGoodsType.None);
    this.take(this.m_getBtn, escortPayTimes());
  }

  OnClickADGetBtn(): void {
    this.PlayClickAudio();
    if (ADManager.Instance.IsWatchAd || !this.hasPay()) return;
    // Remembers the pay from before the video, to find out afterwards whether it was taken in the
    // meantime.
    const pay = escortPay();
    // A video that was broken off earns nothing. Say the pay was 500 at the start: if it is 520
    // afterwards, all 520 are taken with one time more than usual. If it is 20, the 500 were taken
    // meanwhile, and they are earned once again while the 20 stay.
    const onClose = (isWatched: boolean) => {
      if (!isWatched) return;
      // It only grows, unless the player has taken it meanwhile.
      if (escortPay().isLessThan(pay)) earnEscortPayAgain(pay);
      else this.take(this.m_adGetBtn, escortPayTimes() + 1);
    };
    ADManager.Instance.ShowVideo(AdType.Offline_TokenHangUp, null, onClose, () => {});
  }

  /** What came in while a video played is paid as well, and the player gets it even if the dialog has gone. */
  private take(button: ActionButton, times: number): void {
    // The pay is booked here, before any look at the dialog. If nothing was paid out, there is
    // neither sound nor flight, and the dialog stays open.
    const tokens = takeEscortPay(times);
    if (!tokens) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_YuanBao);
    // After a video the dialog may be closing or gone. The flight starts at its button and so
    // needs it alive; the pay is already booked by then.
    if (!this.isValid || this.IsClosing) return;
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(TOKEN, button.node);
    this.RemoveSelf();
  }

  OnClickVipInfoBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIVIPInfoDialog, { Type: VIPItemType.EscortTokens });
  }

  override OnClickClose(): void {
    // The dialog can't be closed by hand while a video plays.
    if (!ADManager.Instance.IsWatchAd) super.OnClickClose();
  }
}

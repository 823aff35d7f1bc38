/*
 * Shows a row of seven gifts and lets the player take the next one, either plainly or times three
 * for a video. InitUI draws days and buttons from SignData, on showing and again on GEvent.NewDay.
 * Both buttons pass through mayClaim, then call signIn and hand its result to receive, which tells
 * of the goods and closes the window. The video path fixes its day and date before the video
 * starts, because the answer comes later through a callback.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import { EnumAudio } from '@content/kinds/sounds';
import { type Button, clock, forever, type Label, rotateTo, run, wait } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import type { Goods } from '@game/deeds/purse';
import { dayOfRow, signIn } from '@game/deeds/signIn';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import type { DayState, SignDay } from './SignDay';
import { tellOfGifts } from './tellOfGifts';

/** Seconds after which the gift can be had without its video. */
const PATIENCE = 2;
/** How far the only button moves towards the middle of the room for two. */
const ALONE = 44;

/** Seven days of sign-in gifts, each for nothing or, for a video, three times as much. */
export class UISignWindow extends UIBase {
  override UIType = UIType.Dialog;

  m_CloseBtn!: Button;
  m_SignInbtn!: ActionButton;
  m_SignInVideobtn!: ActionButton;
  m_days: SignDay[] = [];
  des!: Label;

  readonly m_multiRewardNum = 3;
  /**
   * The height of the video button as laid out. InitUI works from this value, not from the current
   * one, or the shift by ALONE would add up with each redraw.
   */
  private placeOfVideo = 0;

  private get m_isNewSignDay(): boolean {
    return GameDataManager.Instance.SignData.CheckIsSign();
  }

  override onLoad(): void {
    this.placeOfVideo = this.m_SignInVideobtn.node.y;
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_CloseBtn.onClick(this.OnCloseBtnClick, this);
    this.OnClickMask(() => this.OnCloseBtnClick());
    this.m_SignInbtn.onClick(this.OnClickSignClick, this);
    this.m_SignInVideobtn.onClick(this.OnClickSignVideoBtn, this);
    EventDispacher.Instance.Register(GEvent.NewDay, this.InitUI, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.InitUI();
  }

  override InitUI(): void {
    const { SignData } = GameDataManager.Instance;
    const isOpen = this.m_isNewSignDay;
    // Subsign is the index of the next gift, counted from 0. With Subsign 2, days 0 and 1 are
    // taken and day 2 is today's, or still coming if today's claim is done. No day is ever missed
    // here: the row waits for the player.
    const stateOf = (day: number): DayState => {
      if (day < SignData.Subsign) return 'taken';
      return day === SignData.Subsign && isOpen ? 'today' : 'coming';
    };
    this.m_days.forEach((cell, day) => {
      cell.show(SignData.InitID + day + 1, t('Extra.dayIndex', { num: day + 1 }), stateOf(day));
    });
    const video = this.m_SignInVideobtn;
    video.node.active = hasVideos();
    video.poor = !isOpen;
    this.m_SignInbtn.poor = !isOpen;
    // Where videos exist the plain button starts hidden and comes after PATIENCE seconds, provided
    // there is something to claim. Without videos it is there at once, being the sole way to the
    // gift.
    this.m_SignInbtn.node.active = !hasVideos();
    if (hasVideos() && isOpen) {
      this.scheduleOnce(() => {
        this.m_SignInbtn.node.active = true;
      }, PATIENCE);
    }
    // Once it is done nothing else comes below.
    video.node.y = this.placeOfVideo - (isOpen ? 0 : ALONE);
    // InitUI can run while the button is still swinging. The old endless action has to end before
    // a new one starts, and the angle is reset because it may have stopped halfway.
    video.node.stopActions();
    video.node.angle = 0;
    // One round takes 1.7 seconds: three turns of 0.1 each, then a rest of 1.4.
    if (isOpen) run(video.node, forever(rotateTo(0.1, 3), rotateTo(0.1, -3), rotateTo(0.1, 0), wait(1.4)));
  }

  OnClickSignClick(): void {
    if (!this.mayClaim()) return;
    this.receive(signIn(), this.m_SignInbtn);
    DataStatisticsManager.Instance.BuyShopItemByType(AdType.Sign, ItemGoodsType.None);
  }

  OnClickSignVideoBtn(): void {
    if (!this.mayClaim()) return;
    // Row day and date are read at the tap and given to signIn afterwards, so it learns what was
    // promised even when the video runs past midnight.
    const announced = dayOfRow();
    const date = TimeUtils.DayNumber(clock.now());
    const onClose = (isWatched: boolean) => {
      if (!isWatched) return;
      // On the way to the next VIP level a video counts twice here.
      EventDispacher.Instance.Dispach(GEvent.WatchAD);
      const goods = signIn(this.m_multiRewardNum, announced, date);
      // A single kind of goods gets its own sound: coins theirs, anything else that of yuanbao.
      // Several goods at once play none here.
      if (goods?.length === 1) {
        const isCoins = goods[0].kind === ItemGoodsType.Coin;
        AudioManager.Instance.PlaySoundEffect(isCoins ? EnumAudio.UI_Collect_Coin : EnumAudio.UI_Collect_YuanBao);
      }
      this.receive(goods, this.m_SignInVideobtn);
    };
    // ShowVideo is told the day counted from 0, one less than dayOfRow gives.
    const day = announced - 1;
    ADManager.Instance.ShowVideo(AdType.Sign, { day }, onClose, () => {});
  }

  OnCloseBtnClick(): void {
    if (!ADManager.Instance.IsWatchAd) this.OnClickClose();
  }

  /**
   * More than a question: it plays the click, and when today's gift is already taken it shows a
   * tip and closes the window. Callers must stop at false. During a video it refuses without a
   * sound.
   */
  private mayClaim(): boolean {
    if (ADManager.Instance.IsWatchAd) return false;
    this.PlayClickAudio();
    if (this.m_isNewSignDay) return true;
    UIManager.Instance.ShowTips(t('sign.issign'));
    this.RemoveSelf();
    return false;
  }

  private receive(goods: Goods[] | null, from: ActionButton): void {
    // signIn may give null, and the window may be gone when a video ends. The gifts are told of
    // before RemoveSelf, while the button they start from still exists.
    if (!goods || !this.isValid) return;
    tellOfGifts(from.node, goods);
    this.RemoveSelf();
  }
}

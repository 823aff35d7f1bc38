/*
 * Builds four rows of a week each in onLoad, and lets InitUI redraw them, the button and the guest
 * from SignData whenever the window is shown, a gift arrives or the day changes. One button serves
 * two ways of claiming: today's gift directly, and a missed day through a video. Both end in
 * OnReward, which tells of the goods and redraws, and so moves the button on to its next state.
 * Ids of the calendar are InitID plus the day, counted from 1.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label, Node, Prefab, Puppet } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { claimToday, makeUpDay, missedDay } from '@game/deeds/signIn';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';
import { revealWhenTouched } from '../common/TouchTip';
import { UIBase } from '../common/UIBase';
import { HeroUtils } from '../UIHero/HeroUtils';
import { copyWords } from '../UIHero/promisedHeroes';
import { tellOfGifts } from './tellOfGifts';
import type { UINewSignWindowItem } from './UINewSignWindowItem';

const DAYS_OF_WEEK = 7;
/**
 * Bound to the list of week names in UINewSignWindowItem, which has four entries; a fifth week
 * would find no name for its title.
 */
const WEEKS = 4;

/** The month of sign-in gifts: today's is free, and a video fetches one that was missed. Each week ends with a guest. */
export class UINewSignWindow extends UIBase {
  override UIType = UIType.Dialog;

  m_CloseBtn!: Button;
  /** Takes today's gift, then those that were missed; at last it rests. */
  m_SignInbtn!: ActionButton;
  m_itemPrefab!: Prefab<UINewSignWindowItem>;
  m_itemContainer!: Node;
  m_allDayTimesLabel!: Label;
  m_waitSignTimesLabel!: Label;
  m_explainBtn!: Node;
  m_tipsNode!: Node;
  m_tipsLabel!: Label;
  /** The hero who comes next: at the end of this week, or of the next one when this week's is already here. */
  m_guest!: Puppet;
  m_guestName!: Label;
  m_guestQuality!: Label;

  private readonly m_items: UINewSignWindowItem[] = [];
  /**
   * The day of play that was drawn last, counted from 0: the label adds 1. lookForMidnight
   * compares against it.
   */
  private shownDay = 0;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_CloseBtn.onClick(this.OnCloseBtnClick, this);
    this.OnClickMask(() => this.OnCloseBtnClick());
    this.m_SignInbtn.onClick(this.OnClickSignClick, this);
    this.m_tipsLabel.text = t('sign.tips');
    revealWhenTouched(this.m_explainBtn, this.m_tipsNode);
    for (let week = 0; week < WEEKS; week++) {
      const item = this.m_itemPrefab.make();
      // Rows hang below each other by their own height: the third one, week 2, lies two heights
      // down.
      item.node.y = -week * item.node.height;
      this.m_itemContainer.addChild(item.node);
      this.m_items.push(item);
    }
    EventDispacher.Instance.Register(GEvent.UpdateOnlinePlayTime, this.lookForMidnight, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.InitUI();
  }

  override InitUI(): void {
    const { SignData } = GameDataManager.Instance;
    this.shownDay = SignData.GetPlayTimesDay();
    this.m_items.forEach((item, week) => {
      // The row gets the id of its first day: with week 2 that is InitID + 15, and index 3 picks
      // its name.
      item.Init({ initID: SignData.InitID + week * DAYS_OF_WEEK + 1, index: week + 1 });
    });
    const missed = SignData.GetNotMonthSignIDsData().length;
    // Today's gift goes before missed ones. Once it is taken with two days missed, the button
    // shows the video icon and sign.waitSign; with none missed it loses the icon and turns poor.
    this.m_SignInbtn.kind = this.hasToday ? 'claim' : 'video';
    this.m_SignInbtn.iconPicture = this.hasToday || !missed ? '' : 'main:video';
    this.m_SignInbtn.text = t(this.hasToday ? 'Extra.get' : missed ? 'sign.waitSign' : 'limitGift.received');
    this.m_SignInbtn.poor = !this.hasToday && !missed;
    this.m_allDayTimesLabel.text = t('sign.playTimes', { num: this.shownDay + 1 });
    this.m_waitSignTimesLabel.text = t('sign.waitSignTimes', { num: missed });
    this.showGuest();
  }

  private get hasToday(): boolean {
    const { SignData } = GameDataManager.Instance;
    return !SignData.IsRecMonthSignByID(SignData.InitID + SignData.GetCurrDay());
  }

  private showGuest(): void {
    const { SignData } = GameDataManager.Instance;
    // Rounds up to the last day of the current week: days 1 to 7 give 7, day 8 gives 14.
    const endOfWeek = Math.ceil(SignData.GetCurrDay() / DAYS_OF_WEEK) * DAYS_OF_WEEK;
    const isHere = SignData.IsRecMonthSignByID(SignData.InitID + endOfWeek);
    // Once the guest of day 7 has been fetched, day 14 is shown. In the last week 28 + 7 is cut
    // back to 28, as the calendar has no later day.
    const lastDay = isHere ? Math.min(endOfWeek + DAYS_OF_WEEK, WEEKS * DAYS_OF_WEEK) : endOfWeek;
    const config = ConfigManager.Instance;
    const guest = config.GetConfigByType(ConfigType.CheckinReward, SignData.InitID + lastDay)?.Reward2ID;
    const hero = guest ? config.GetConfigByType(ConfigType.Hero, guest) : null;
    // Without a guest or his hero row, the figure and words drawn before stay as they are.
    if (!guest || !hero) return;
    this.m_guest.path = `Actors/${hero.Model}`;
    this.m_guestName.text = config.GetConfigNameByType(ConfigType.Hero, guest, 'Name');
    const quality = HeroUtils.GetQualityNameByType(hero.Quality) ?? '';
    // False when the guest of day 28 has been fetched and no later one follows. Then copyWords is
    // not asked, and the caption names his quality.
    const isPromised = !SignData.IsRecMonthSignByID(SignData.InitID + lastDay);
    const copy = isPromised ? copyWords(guest) : '';
    this.m_guestQuality.text = copy
      ? t('caption.signGuestAgain', { day: lastDay, copy })
      : t('caption.signGuest', { day: lastDay, quality });
  }

  OnClickSignClick(): void {
    // A tap during a video must not claim or start a second one.
    if (ADManager.Instance.IsWatchAd) return;
    this.PlayClickAudio();
    if (this.hasToday) this.OnReward(claimToday());
    else this.OnClickWaitSignClick();
  }

  OnClickWaitSignClick(): void {
    // Chosen before the video starts and kept for onClose, so the gift fetched is for the day that
    // was missed at the tap, even if midnight passes meanwhile.
    const missed = missedDay();
    if (!missed) {
      UIManager.Instance.ShowTips(t('sign.issign'));
      return;
    }
    const onClose = (isWatched: boolean) => {
      // A video that was broken off brings nothing, and the day stays missed.
      if (isWatched) this.OnReward(makeUpDay(missed));
    };
    ADManager.Instance.ShowVideo(AdType.Sign, null, onClose, () => {});
  }

  OnReward(goods: ReturnType<typeof claimToday>): void {
    // The window may have been closed before the video's answer comes. The claim has been made by
    // then; just the telling and the redraw are left out, since both need living nodes.
    if (!goods || !this.isValid) return;
    tellOfGifts(this.m_SignInbtn.node, goods);
    this.InitUI();
  }

  OnCloseBtnClick(): void {
    if (!ADManager.Instance.IsWatchAd) this.OnClickClose();
  }

  private lookForMidnight(): void {
    // The event can come many times a day, so the rows are redrawn just when the day differs from
    // the one on show.
    if (GameDataManager.Instance.SignData.GetPlayTimesDay() !== this.shownDay) this.InitUI();
  }
}

/*
 * Shows the coins that are about to be collected beside three times as much, and has the town's
 * map collect one or the other. `Show` fixes the request and the amount. The get button and the
 * close button both end in `collect`, the first by way of a video unless a month card spares the
 * player that. `isAnswered` is never set back, so one dialog collects once.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, Label } from '@engine';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { coinsInTown, earnLuckLate, letLuckRest } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { BigNumber } from 'bignumber.js';
import { UIBase } from '../common/UIBase';

/** All buildings, or one. */
export interface CritCoinData {
  /**
   * When this is true, `itemID` has no effect on what is shown or collected.
   */
  isAllGet?: boolean;
  itemID?: string;
}

/** A lucky moment: what the player is about to collect may be tripled. */
export class UICritCoinTipDialog extends UIBase<CritCoinData> {
  override UIType = UIType.Dialog;

  m_getBtn!: ActionButton;
  /** What is there, and what it may become. */
  m_amountLabel!: Label;
  m_tripleLabel!: Label;
  m_closeBtn!: Button;

  private data: CritCoinData = {};
  /**
   * The amount at the time of `Show`. It serves the labels and a late video; the town's own
   * methods are called without it.
   */
  private harvest = new BigNumber(0);
  /** Coins are collected once, whatever is tapped; a video that ends later pays what it promised beyond them. */
  private isAnswered = false;

  private get hasCard(): boolean {
    return GameDataManager.Instance.ShopData.IsActiveMonthCard(MonthCard.WithoutVideos);
  }

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_getBtn.onClick(this.OnClickGet, this);
    this.m_closeBtn.onClick(this.OnClickClose, this);
  }

  override Show(data?: CritCoinData): void {
    super.Show(data);
    this.data = data ?? {};
    const { isAllGet, itemID = '' } = this.data;
    const house = LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(itemID);
    // A building that isn't found shows 0.
    this.harvest = isAllGet ? coinsInTown() : (house?.OutputCoins ?? new BigNumber(0));
    this.m_amountLabel.text = StringUtils.NumberFormatter(this.harvest);
    this.m_tripleLabel.text = StringUtils.NumberFormatter(this.harvest.multipliedBy(3));
    this.m_getBtn.kind = this.hasCard ? 'claim' : 'video';
    this.m_getBtn.iconPicture = this.hasCard ? '' : 'main:video';
    this.m_getBtn.text = t('Dialog.get');
  }

  OnClickGet(): void {
    this.PlayClickAudio();
    if (this.isAnswered || ADManager.Instance.IsWatchAd) return;
    if (this.hasCard) this.collect(true);
    else {
      // A video that was closed early still collects, but the plain amount.
      ADManager.Instance.ShowVideo(
        AdType.CritCoin,
        null,
        (isWatched) => this.collect(isWatched),
        () => {},
      );
    }
  }

  /**
   * Closing doesn't decline the coins: it collects them, tripled for a card holder. While a video
   * runs it does nothing, as the end of the video will answer.
   */
  override OnClickClose(): void {
    this.PlayClickAudio();
    if (!ADManager.Instance.IsWatchAd) this.collect(this.hasCard);
  }

  private collect(isTriple: boolean): void {
    if (this.isAnswered) {
      // The coins themselves were collected before. For a harvest of 100 this hands over 100, not
      // 300; an unwatched video changes nothing.
      if (isTriple) earnLuckLate(this.harvest);
      return;
    }
    this.isAnswered = true;
    const town = UIManager.Instance.FindWindow(WindowID.UITerritory)?.TerritoryMap;
    const { isAllGet, itemID = '' } = this.data;
    if (isAllGet && isTriple) town?.ReceiveBuildingControl3Coins();
    else if (isAllGet) town?.ReceiveBuildingControlCoins();
    else if (isTriple) town?.ReceiveBuildingControl3CoinsByID(itemID);
    else town?.ReceiveBuildingControlCoinsByID(itemID);
    letLuckRest();
    this.RemoveSelf();
  }
}

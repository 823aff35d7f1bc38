/*
 * Runs the window for a building that can be bought, fought for, or both. Show stores the
 * building's and chapter's ids, and the private getters derive the config row, place and price
 * from them on each read, so the ids have to be set before anything is drawn. Coin updates redraw
 * the price and buttons through the same method that the first drawing uses. Buying and fighting
 * share one gate, then part: a purchase is only announced by event and the window leaves with a
 * map zoom-out, while a fight is entered directly and the window destroyed.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { TerritoryBuildUnlockType } from '@content/kinds/town';
import type { LevelBuildingRow } from '@content/rows';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { isForSale, isOpenToFight } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { seatedIn } from '@game/GameData/lineups';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { prepareFight } from '@game/Managers/fightWindows';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { FightMode } from '@game/rules/FightMode';
import { houseOn, houseText } from '@game/rules/houses';
import { BigNumber } from 'bignumber.js';
import { BannerBelow } from '../common/BannerBelow';
import type { FingerTip } from '../common/FingerTip';
import { PopDialog } from '../common/PopDialog';
import { TellOfShortage } from '../common/windowShortcuts';
import { battlefieldOf } from '../UIFight/battlefields';
import { HeroUtils } from '../UIHero/HeroUtils';
import type { BuildingData } from './UIBuildingLevelUp';

const events = () => EventDispacher.Instance;

/** The building whose turn has come: it can be bought, or won from its guards. */
export class UIBuildingOccupy extends PopDialog<BuildingData> {
  m_mainPanel!: Node;
  m_buildingNameLabel!: Label;
  m_funcLabel!: Label;
  m_jobTypeIcon!: Sprite;
  m_buildingModel!: Sprite;
  m_buyBtn!: ActionButton;
  m_fightBtn!: ActionButton;
  finger_spriteAnim!: FingerTip;

  private m_lvBuildingID = '';
  private m_chapterID = '';

  // Where the guide points

  get BuyBtn(): Node {
    return this.m_buyBtn.node;
  }
  get FightBtn(): Node {
    return this.m_fightBtn.node;
  }

  private get row(): LevelBuildingRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, this.m_lvBuildingID);
  }

  /** The house and its town. */
  private get place() {
    // The result is destructured at once, so m_chapterID must name a known chapter before this is
    // read.
    const { LevelID } = GameDataManager.Instance.ChapterData.GetChapter(this.m_chapterID);
    return { levelBuildingID: Number(this.m_lvBuildingID), levelID: Number(LevelID) };
  }

  private get price(): BigNumber {
    // A missing row or cost counts as a price of 0, so comparisons with the player's coins still
    // work.
    return new BigNumber(this.row?.UnlockCoin || 0);
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_buyBtn.onClick(this.OnClickBuy, this);
    this.m_fightBtn.onClick(this.OnClickFight, this);
    // Showing the price also decides which buttons are active, where they stand and whether buying
    // is affordable, so all of this follows a change in coins while the window is open.
    events().Register(GEvent.UpdateCoin, this.showPrice, this);
  }

  override Show(data?: BuildingData): void {
    super.Show(data);
    // Without data both ids become empty, so the previous building's ids don't linger.
    this.m_lvBuildingID = String(data?.ItemID ?? '');
    this.m_chapterID = data?.ChapterID ?? '';
    this.RefreshUI();
    // RefreshUI has to run first, because it sets whether the fight button is active.
    if (this.row && this.FightBtn.active) {
      prepareFight(battlefieldOf(FightMode.Occupy, this.place), seatedIn(this.row, 'Monster', 'Monstet'));
    }
    // The finger reads the active state, position and affordability of the buttons, which
    // RefreshUI has settled by then.
    this.scheduleOnce(() => this.pointFinger(), 0.1);
  }

  RefreshUI(): void {
    if (!this.row) return;
    this.m_buildingNameLabel.text = houseText(this.m_lvBuildingID, 'Name');
    this.m_funcLabel.text = houseText(this.m_lvBuildingID, 'BuildingDescribe');
    const house = houseOn(this.m_lvBuildingID);
    // Without a house entry both pictures stay as they were, but the price and buttons are still
    // updated.
    if (house) {
      // The house as the player gets it, not as it will be one day.
      this.m_buildingModel.picture = ResUtils.GetTerritoryBuildPath(`${house.ResPath}_1`);
      this.m_jobTypeIcon.picture = `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(house.JobType)}`;
    }
    this.showPrice();
  }

  private showPrice(): void {
    const { row, price } = this;
    if (!row) return;
    this.m_buyBtn.node.active = isForSale(row);
    this.m_fightBtn.node.active = isOpenToFight(row);
    // Two buttons move apart evenly: on a panel 600 wide, 600 / 2 - 180 = 120 puts them at -120
    // and 120. A single button stays at 0.
    const apart = this.BuyBtn.active && this.FightBtn.active ? this.m_mainPanel.width / 2 - 180 : 0;
    this.m_buyBtn.node.x = -apart;
    this.m_fightBtn.node.x = apart;
    this.m_buyBtn.setPrice(StringUtils.NumberFormatter(price));
    // Having exactly the price is enough: 100 coins against a price of 100 is not poor.
    this.m_buyBtn.poor = GameDataManager.Instance.Coin.lt(price);
  }

  private pointFinger(): void {
    const { CurrTipType, IsTipsPlaying } = NewGuideManager.Instance;
    // A player who can't pay was sent here to fight.
    const button = this.BuyBtn.active && !this.m_buyBtn.poor ? this.BuyBtn : this.FightBtn;
    // If the player is short of coins and there is no fight button either, the choice falls on the
    // inactive fight button and the finger stops.
    if (CurrTipType !== LeisureTipType.BattleBuild || !IsTipsPlaying || !button.active) {
      this.finger_spriteAnim.stop();
      return;
    }
    // The finger stands right of the button's x by 0.3 of its width: for x = -120 and width 200,
    // at -60.
    this.finger_spriteAnim.node.setPosition(button.x + button.width * 0.3, button.y);
    this.finger_spriteAnim.play();
  }

  /** The coins change hands when the house stands; see the building on the map. */
  OnClickBuy(): void {
    this.PlayClickAudio();
    if (!this.isFree('OnClickBuy')) return;
    // Read once, so the amount checked is the amount sent with the event.
    const { price } = this;
    // Goes out before the coins are checked, so the guide hears of the tap even when the purchase
    // fails.
    events().Dispach(GEvent.Guide_BuyBuild);
    if (GameDataManager.Instance.Coin.lt(price)) {
      TellOfShortage(price);
      // The window is not left here, so the fight button remains within reach.
      return;
    }
    events().Dispach(GEvent.HideAllFingerTips);
    events().Dispach(GEvent.BuildingOccupyStart, { unlockCoin: price, ItemID: this.m_lvBuildingID });
    DataStatisticsManager.Instance.OccupyBuilding(TerritoryBuildUnlockType.Coin);
    this.leave();
  }

  OnClickFight(): void {
    this.PlayClickAudio();
    if (!this.isFree('OnClickFight')) return;
    events().Dispach(GEvent.HideAllFingerTips);
    events().Dispach(GEvent.Guide_FightUnlock);
    // The fight gets the same place that Show prepared the battlefield with, plus the chapter.
    GameManager.Instance.EnterFight(FightMode.Occupy, { ...this.place, chapterID: this.m_chapterID });
    DataStatisticsManager.Instance.OccupyBuilding(TerritoryBuildUnlockType.Fight);
    // Unlike leave(), this sends no MapZoomOut.
    UIManager.Instance.DestroyWindow(this.WindowID, true);
  }

  /** One house is built at a time. */
  private isFree(asker: string): boolean {
    // Checked first, so a second tap while the window closes neither repeats the action nor shows
    // a tip.
    if (this.IsClosing) return false;
    if (GameManager.Instance.IsBuilding) {
      UIManager.Instance.ShowTips(t('building.noBuildingComplete'));
      return false;
    }
    if (!this.row) console.error(`${asker} buildingData is null`);
    return this.row !== null;
  }

  override OnClickClose(): void {
    this.PlayClickAudio();
    this.leave();
  }

  private leave(): void {
    this.RemoveSelf();
    // UITerritory finds the building by this id and moves the map back out from it; if it finds
    // none, the map stays put.
    events().Dispach(GEvent.MapZoomOut, { ItemID: this.m_lvBuildingID });
  }
}

import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { TerritoryBuildJobType } from '@content/kinds/town';
import { type Action, call, guard, run, scaleTo, sequence } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { takeOver } from '@game/deeds/town';
import { EffectType } from '@game/effects/EffectType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { AudioManager } from '@game/Managers/AudioManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { afterStory, mayManage, mayOccupy } from '../lessons';
import { type PictureData, Territory_Picture } from './Territory_Picture';

export interface BuildingData extends PictureData<Territory_Building> {
  /** The map is to bring the building near. */
  selectCb?: (building: Territory_Building) => void;
}

/** Taps that follow sooner are dropped, in seconds. */
const TAP_PAUSE = 0.5;
/** Effects are drawn for the screen, buildings for a map that is seen at half its size. */
const EFFECT_SCALE = 2;
/** From this level on a house is the pride of its town. */
const FAMOUS_LEVEL = 150;

/** A building of the town: how it looks, what a tap on it does, and how it becomes the player's. */
export class Territory_Building extends Territory_Picture<Territory_Building, BuildingData> {
  override readonly groundDepth = 130;
  JobType = TerritoryBuildJobType.None;
  BuildID: number | string = '';
  /** The building's record in the saved game. */
  buildData: ItemModel_Building | null = null;

  private selectCb: ((building: Territory_Building) => void) | undefined;
  private resPath = '';
  private look = '';
  private isResting = false;
  private isBouncing = false;
  /** The price of the building while it is being taken over. */
  private purchase: BigNumber | null = null;

  override Init(data: BuildingData): void {
    super.Init(data);
    this.node.name = `Building${this.ItemID}`;
    this.selectCb = data.selectCb;
    const config = ConfigManager.Instance;
    const place = config.GetConfigByType(ConfigType.LevelBuilding, this.ItemID);
    const building = place && config.GetConfigByType(ConfigType.Building, place.BuildingID);
    this.BuildID = place?.BuildingID ?? '';
    if (building) {
      this.JobType = building.JobType;
      this.ItemName = building.Name;
      this.modelScale = building.Scale;
      this.resPath = building.ResPath;
    }
    this.InitState();
  }

  InitState(): void {
    const chapter = GameDataManager.Instance.ChapterData.GetChapter(this.ChapterID);
    if (!chapter) {
      console.error(`TerrBuilding chapterData is null, chapterID:${this.ChapterID}`);
      return;
    }
    this.buildData = chapter.GetBuildingItemModelByID(this.ItemID);
    this.dress();
  }

  override onLoad(): void {
    this.m_model.node.on('click', this.OnClickBuilding, this);
    const events = EventDispacher.Instance;
    events.Register(GEvent.UpdateBuilding, (_name, { ItemID }) => ItemID === this.ItemID && this.InitState(), this);
    events.Register(GEvent.BuildingLevelUp, (_name, { ItemID, Level }) => this.onLevelUp(ItemID, Level), this);
    events.Register(
      GEvent.BuildingOccupyStart,
      (_name, { ItemID, unlockCoin }) => this.onPaid(ItemID, unlockCoin),
      this,
    );
  }

  override onDestroy(): void {
    // When the town is left while the hammers still fly, the purchase is completed at once.
    this.finishOccupation();
    super.onDestroy();
  }

  /** The house gives way under the finger. */
  PlayClickBounceEffect(): void {
    if (this.isBouncing) return;
    this.isBouncing = true;
    const { node } = this.m_model;
    const step = (x: number, y: number): Action =>
      scaleTo(0.1, [x * this.modelScale * this.modelDirection, y * this.modelScale]);
    const end = call(() => {
      this.isBouncing = false;
    });
    node.stopActions();
    run(node, sequence(step(0.8, 1.2), step(1.2, 0.8), step(0.9, 1.1), step(1, 1), end));
  }

  OnClickBuilding(): void {
    if (this.isResting || this.purchase) return;
    this.isResting = true;
    this.scheduleOnce(() => {
      this.isResting = false;
    }, TAP_PAUSE);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    this.PlayClickBounceEffect();
    switch (this.buildData?.OpenState) {
      case undefined:
        console.error('buildData is null');
        break;
      case TerritoryBuildOpenState.Locked:
        this.offer();
        break;
      case TerritoryBuildOpenState.Unlocked:
        afterStory(this, () => this.manage());
        break;
      case TerritoryBuildOpenState.NotOpen: {
        const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.Building, this.BuildID, 'Name');
        UIManager.Instance.ShowTips(t('building.notOpen', { name }));
        console.log(`建筑物(${name})未开放`);
        break;
      }
    }
  }

  /** A finger that begins or ends on the house may move the map as well. */
  OnTouchStartScroll(): void {
    EventDispacher.Instance.Dispach(GEvent.TouchMapScrollStart);
  }
  OnTouchEndScroll(): void {
    EventDispacher.Instance.Dispach(GEvent.TouchMapScrollEnd);
  }

  private offer(): void {
    if (!mayOccupy(this.ItemID)) return;
    const { ItemID, ChapterID } = this;
    UIManager.Instance.ShowWindow(WindowID.UIBuildingOccupy, { ItemID, ChapterID });
    this.endTip(LeisureTipType.BattleBuild);
    this.selectCb?.(this);
  }

  private manage(): void {
    const { ItemID, ChapterID } = this;
    if (mayManage()) {
      UIManager.Instance.ShowWindow(WindowID.UIBuildingLevelUp, { ItemID, ChapterID });
      EventDispacher.Instance.Dispach(GEvent.Guide_UpGradeBuild);
      EventDispacher.Instance.Dispach(GEvent.Guide_ClickBuild);
      if (Number(NewGuideManager.Instance.CurrTipUpBuildID) === Number(ItemID)) {
        this.endTip(LeisureTipType.UpGradeBuild);
        this.endTip(LeisureTipType.DisPatchHero);
      }
      this.selectCb?.(this);
    } else {
      UIManager.Instance.ShowTips(t('Dialog.completeTask'));
    }
  }

  private endTip(tip: LeisureTipType): void {
    if (NewGuideManager.Instance.CurrTipType === tip) EventDispacher.Instance.Dispach(GEvent.HideFingerTips, tip);
  }

  // Levels

  private onLevelUp(levelBuildingID: string, level: number): void {
    if (levelBuildingID !== this.ItemID) return;
    this.dress();
    if (level % TerritoryUtils.StageLevel === 0) this.playOverHouse(EffectType.Building1);
  }

  /** How the house looks now: from a site that waits for its turn to the pride of the town. */
  private get lookNow(): string {
    const { buildData } = this;
    if (this.purchase) return '_site';
    if (buildData?.OpenState === TerritoryBuildOpenState.Locked) return '_sale';
    if (buildData?.OpenState !== TerritoryBuildOpenState.Unlocked) return '_locked';
    if (buildData.Level >= FAMOUS_LEVEL) return '_3';
    return buildData.Level >= TerritoryUtils.StageLevel ? '' : '_1';
  }

  private dress(): void {
    const picture = this.resPath && this.resPath + this.lookNow;
    if (!picture || picture === this.look) return;
    this.look = picture;
    this.InitSprite(picture);
  }

  private playOverHouse(effect: EffectType, onDone?: () => void): boolean {
    const { node } = this.m_model;
    const place = { x: 0, y: node.height * 0.4 };
    const shown = EffectManager.Instance.CreateEffectAndDestroy(effect, node, place, 0, onDone);
    shown?.setScale(EFFECT_SCALE);
    return shown !== null;
  }

  // Becoming the player's

  private onPaid(levelBuildingID: string, price: BigNumber.Value): void {
    if (levelBuildingID !== this.ItemID || this.purchase) return;
    this.purchase = new BigNumber(price);
    GameManager.Instance.IsBuilding = true;
    const isShown = guard('building a house', () => {
      this.dress();
      AudioManager.Instance.PlaySoundEffectTimes(EnumAudio.UI_Building, 5);
      return this.playOverHouse(EffectType.Building2, () => this.finishOccupation());
    });
    // With or without hammers: while one house is being built, no other can be.
    if (!isShown) this.finishOccupation();
  }

  /** Price and house change hands in one step, so that neither can be lost without the other. */
  private finishOccupation(): void {
    const price = this.purchase;
    if (!price) return;
    this.purchase = null;
    GameManager.Instance.IsBuilding = false;
    // The player may have moved on to the next town meanwhile: then the building is no use to him.
    if (LevelManager.Instance.IsCurrLevelBuildingByID(this.ItemID)) this.DoBuildingOccupy(price);
  }

  DoBuildingOccupy(price: BigNumber): void {
    const isMine = this.buildData !== null && takeOver(this.buildData, price) !== null;
    UIManager.Instance.ShowTips(t(isMine ? 'building.occupySuccess' : 'common.goldNotEnough'));
    // The player has spent the coins on something else meanwhile.
    if (!isMine) EventDispacher.Instance.Dispach(GEvent.UpdateBuilding, { ItemID: this.ItemID });
  }
}

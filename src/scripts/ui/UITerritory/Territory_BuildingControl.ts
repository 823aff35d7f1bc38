import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { TerritoryBuildJobType } from '@content/kinds/town';
import type { LevelBuildingRow } from '@content/rows';
import {
  type Button,
  backOut,
  Component,
  forever,
  type Label,
  type Node,
  type Point,
  type Rect,
  type Ring,
  repeat,
  rotateBy,
  rotateTo,
  run,
  type Sprite,
  scaleTo,
  sequence,
  system,
  wait,
} from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { NumberFormatter, ShortAmount } from '@game/Common/NumberFormatter';
import { WindowID } from '@game/Common/UIEnums';
import { collect, isForSale, isLucky, isOpenToFight } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { houseOn, houseText } from '@game/rules/houses';
import { TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import type { FingerTip } from '@game/ui/common/FingerTip';
import type { BigNumber } from 'bignumber.js';
import type { DoorSign } from './DoorSign';
import { afterStory, mayManage, mayOccupy, maySendHeroes } from './lessons';

export interface ControlData {
  /** A row of `LevelBuilding`. */
  ItemID: string;
  UID: number;
  chapterID: string;
  /** The map is to bring the building near. */
  selectCb?: (control: Territory_BuildingControl) => void;
  /** The size of the building's picture. */
  modelSize: { width: number; height: number };
}

/** A production that is over sooner, in milliseconds, is not worth a ring that fills. */
const TOO_FAST_FOR_RING = 500;
/** A ring on its way round can't be seen to move by less than such a part. */
const RING_STEPS = 200;
/** How much of its way aside a sign makes in a second, roughly. */
const PACE = 10;
/** The z-index that puts a sign in front of those of all other buildings. */
const IN_FRONT = 1_000_000;

/** The room of the board with the price, and that of coins and clock together, round their places. */
const PRICE: Rect = { x: -85, y: -40, width: 170, height: 80 };
const COINS: Rect = { x: -114, y: -60, width: 175, height: 110 };
/** The room in which the arrow at the door rises and sinks. */
const ARROW: Rect = { x: -23, y: -23, width: 46, height: 61 };

/** What floats over a building: an offer while it waits for the player, and its coins, clock and hero once it is his. */
export class Territory_BuildingControl extends Component {
  /** Seen over a building that can be taken over. */
  m_lockedUI!: Node;
  m_occupyBtn!: ActionButton;
  /** Seen at the player's buildings: over the roof, and at the door. */
  m_unlockedUI!: Node;
  m_doorUI!: Node;
  m_opBubbleBtn!: Button;
  m_outputLabel!: Label;
  m_opProgBar!: Ring;
  m_opProgRotate!: Node;
  m_opBubbleNode!: Node;
  m_opIcon!: Sprite;
  m_bubbleBg!: Sprite;
  m_doorSign!: DoorSign;
  finger_spriteAnim!: FingerTip;

  ItemID = '';
  UID = 0;
  ChapterID = '';
  JobType = TerritoryBuildJobType.None;

  private buildData: ItemModel_Building | null = null;
  private selectCb: ((control: Territory_BuildingControl) => void) | undefined;
  /** The time that the clock shows now. */
  private shownTime = Number.NaN;
  /** Milliseconds that one load takes. */
  private workTime = 0;
  private shownCoins: BigNumber | null = null;
  private isAutomatic: boolean | undefined;
  private isProducingFast = false;
  private depth = 0;
  /** How large signs are against the map. */
  signScale = 1;
  /** How far its signs have to step aside. */
  wayAside: Point = { x: 0, y: 0 };
  /** Where its signs stand when nothing is in their way, and how far they have stepped aside. */
  private middle = 0;
  private roof = 0;
  private door = 0;
  private aside: Point = { x: 0, y: 0 };

  get OccupyBtn(): Node {
    return this.m_occupyBtn.node;
  }

  get OpBubbleBtn(): Node {
    return this.m_opBubbleBtn.node;
  }

  get BuildData(): ItemModel_Building | null {
    return this.buildData;
  }

  Init({ ItemID, UID, chapterID, selectCb, modelSize }: ControlData): void {
    this.ItemID = ItemID;
    this.UID = UID;
    this.ChapterID = chapterID;
    this.selectCb = selectCb;
    this.JobType = houseOn(ItemID)?.JobType ?? TerritoryBuildJobType.None;
    this.door = this.m_lockedUI.y;
    this.SetModelSize(modelSize);
    this.InitState();
    this.InitLvNameUI();
  }

  /** Moves the signs when the building's picture has another size. */
  SetModelSize({ width, height }: ControlData['modelSize']): void {
    this.roof = height - 40;
    this.middle = this.m_doorUI.x = width / 2;
    this.placeSigns();
  }

  get isPriceShown(): boolean {
    return this.m_lockedUI.active;
  }

  /** Where the price, or coins and clock, lie among the signs when nothing is in their way. */
  get signBox(): Rect {
    return this.isPriceShown ? this.boxOf(this.door, PRICE) : this.boxOf(this.roof, COINS);
  }

  /** Where an arrow says that the next level can be paid. */
  get arrowBox(): Rect {
    return this.boxOf(this.m_doorUI.y, ARROW);
  }

  /** Each frame, from the map. */
  stepAside(seconds: number): void {
    const { wayAside, aside } = this;
    const restX = wayAside.x - aside.x;
    const restY = wayAside.y - aside.y;
    if (!restX && !restY) return;
    const share = 1 - Math.exp(-seconds * PACE);
    const isThere = Math.hypot(restX, restY) < 0.5;
    this.aside = isThere ? wayAside : { x: aside.x + restX * share, y: aside.y + restY * share };
    this.placeSigns();
  }

  private placeSigns(): void {
    const { x, y } = this.aside;
    this.m_unlockedUI.setPosition(this.middle + x, this.roof + y);
    this.m_lockedUI.setPosition(this.middle + x, this.door + y);
  }

  private boxOf(y: number, box: Rect): Rect {
    const scale = this.signScale;
    return {
      x: this.node.x + this.middle + box.x * scale,
      y: this.node.y + y + box.y * scale,
      width: box.width * scale,
      height: box.height * scale,
    };
  }

  /** Signs keep a readable size however far away the town is. */
  SetSignScale(scale: number): void {
    this.signScale = scale;
    this.m_unlockedUI.scale = this.m_lockedUI.scale = this.m_doorUI.scale = scale;
    this.finger_spriteAnim.node.scale = scale;
  }

  /** Signs of what stands further in front lie over the others, but none lies over a hand that points. */
  SetDepth(depth = this.depth): void {
    this.depth = depth;
    this.node.zIndex = this.finger_spriteAnim.isPointing ? IN_FRONT : depth;
  }

  GetBuildingUID(): number {
    return this.UID;
  }

  override onLoad(): void {
    this.m_occupyBtn.onClick(this.OnClickOccupyBtn, this);
    this.m_opBubbleBtn.onClick(this.OnClickOpBubbleBtn, this);
    this.m_opBubbleNode.on('click', this.OnClickHero, this);
    this.node.on('childrenchanged', () => this.SetDepth());
    const events = EventDispacher.Instance;
    const isMine = (id: string) => id === this.ItemID;
    events.Register(GEvent.UpdateBuilding, (_name, { ItemID }) => isMine(ItemID) && this.appear(), this);
    events.Register(GEvent.BuildingProduceCoins, (_name, { ItemID }) => isMine(ItemID) && this.InitOutputUI(), this);
    for (const event of [
      GEvent.BuildingAssignHero,
      GEvent.BuildingRecallHero,
      GEvent.BuildingHeroUpgrade,
      GEvent.BuildingReceiveCoins,
    ] as const) {
      events.Register(event, (_name, { buildingID }) => isMine(buildingID) && this.InitUnlockedState(), this);
    }
    const hide = () => {
      this.node.active = false;
    };
    events.Register(GEvent.BuildingOccupyStart, (_name, { ItemID }) => isMine(ItemID) && hide(), this);
    events.Register(GEvent.BuildingOccupyFinish, (_name, { ItemID }) => isMine(ItemID) && this.appear(), this);
    events.Register(
      GEvent.TouchMapScrollStart,
      () => {
        this.InitLvNameUI();
        this.m_doorSign.showBoard();
      },
      this,
    );
    events.Register(GEvent.TouchMapScrollEnd, () => this.m_doorSign.hideBoard(), this);
    events.Register(GEvent.BuildingLevelUp, () => this.updateUITips(), this);
    events.Register(GEvent.UpdateCoin, () => this.updateUITips(), this);
  }

  /** Each frame that isn't too long, from the map. */
  OnUpdate(): void {
    if (this.buildData?.OpenState !== TerritoryBuildOpenState.Unlocked) return;
    const isShown = Math.abs(this.buildData.RemainOutputCoinTime - this.shownTime) < this.workTime / RING_STEPS;
    if (!isShown) this.showOutput(this.buildData);
  }

  // The looks of the signs

  InitState(): void {
    const chapter = GameDataManager.Instance.ChapterData.GetChapter(this.ChapterID);
    if (!chapter) {
      console.error(`TerrBuilding chapterData is null, chapterID:${this.ChapterID}`);
      return;
    }
    this.buildData = chapter.GetBuildingItemModelByID(this.ItemID);
    switch (this.buildData?.OpenState) {
      case TerritoryBuildOpenState.NotOpen:
        this.InitNotOpenState();
        break;
      case TerritoryBuildOpenState.Locked:
        this.InitLockedState();
        break;
      case TerritoryBuildOpenState.Unlocked:
        this.InitUnlockedState();
        break;
    }
  }

  InitNotOpenState(): void {
    this.showParts(false, false);
  }

  InitLockedState(): void {
    this.showParts(true, false);
    this.m_occupyBtn.text = t('building.occupyBuilding', { name: houseText(this.ItemID, 'Name') });
    this.m_occupyBtn.setPrice(this.isForSale ? NumberFormatter(this.place?.UnlockCoin || 0) : '');
    this.updateUITips();
  }

  InitUnlockedState(): void {
    this.showParts(false, true);
    this.InitOutputUI();
    this.InitAssignHeroUI();
    this.updateUITips();
  }

  InitOutputUI(): void {
    const { buildData } = this;
    if (!buildData) return;
    this.workTime = buildData.GetBuildingWorkTime();
    this.showOutput(buildData);
    const isAutomatic = buildData.IsAutoProduceCoins();
    if (isAutomatic !== this.isAutomatic) {
      this.isAutomatic = isAutomatic;
      this.m_opProgBar.picture = isAutomatic ? 'map:login_round_green' : 'map:login_round_orange';
    }
    this.spinClock(isAutomatic && this.workTime <= TOO_FAST_FOR_RING);
  }

  /** What changes all the time. How long a load takes does not: that is worked out only when something has happened. */
  private showOutput({ RemainOutputCoinTime, OutputCoins }: ItemModel_Building): void {
    const { workTime } = this;
    this.shownTime = RemainOutputCoinTime;
    if (OutputCoins !== this.shownCoins) this.showCoins(OutputCoins);
    this.m_opProgBar.progress = workTime ? (workTime - this.shownTime) / workTime : 1;
  }

  InitAssignHeroUI(): void {
    const heroID = this.buildData?.AssignHero;
    const slot = this.m_opBubbleNode;
    slot.stopActions();
    slot.angle = 0;
    if (heroID && this.buildData?.IsAssignedHero()) {
      const hero = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID);
      this.m_opIcon.picture = `heroIcon:${hero?.mapIcon}`;
      this.m_bubbleBg.picture = 'map:bg_main_qp_white_01';
      return;
    }
    this.m_opIcon.picture = 'heroIcon:login_round_add';
    this.m_bubbleBg.picture = 'map:bg_main_qp_green_01';
    // The place calls for a hero as soon as there is one.
    if (!maySendHeroes()) return;
    const wobble = repeat(8, sequence(rotateTo(0.1, 8), rotateTo(0.1, -8)));
    run(slot, forever(wobble, rotateTo(0.1, 0), wait(2)));
  }

  InitLvNameUI(): void {
    this.m_doorSign.write(houseText(this.ItemID, 'Name'), this.buildData?.Level ?? 1);
    this.m_doorSign.hideBoard();
  }

  /** Shows by an arrow that the next level can be paid, and by its colour whether the building itself can. */
  updateUITips(): void {
    const { buildData } = this;
    const { Coin } = GameDataManager.Instance;
    if (buildData?.OpenState === TerritoryBuildOpenState.Locked) {
      // A player who can't pay may still fight for the building.
      const canFight = this.place !== null && isOpenToFight(this.place);
      this.m_occupyBtn.poor = !canFight && Coin.lt(this.place?.UnlockCoin || 0);
    }
    this.m_doorSign.pointUp(this.canLevelUp(Coin));
  }

  private canLevelUp(coins: BigNumber): boolean {
    const { buildData } = this;
    if (buildData?.OpenState !== TerritoryBuildOpenState.Unlocked) return false;
    const next = buildData.Level + 1;
    if (next > TerritoryUtils.MaxBuildingLevel) return false;
    if (!ConfigManager.Instance.GetConfigByType(ConfigType.BuildingValue, next)) return false;
    return coins.gte(buildData.GetBuildingUpgradeCost(buildData.Level));
  }

  private showParts(isLocked: boolean, isUnlocked: boolean): void {
    this.m_lockedUI.active = isLocked;
    this.m_unlockedUI.active = this.m_doorUI.active = isUnlocked;
  }

  private appear(): void {
    this.node.active = true;
    this.InitState();
  }

  private showCoins(coins: BigNumber): void {
    this.shownCoins = coins;
    const bubble = this.OpBubbleBtn;
    const hasCoins = coins.gt(0);
    if (hasCoins) this.m_outputLabel.text = ShortAmount(coins);
    if (hasCoins === bubble.active) return;
    bubble.active = hasCoins;
    if (!hasCoins) return;
    bubble.stopActions();
    bubble.scale = 0;
    run(bubble, scaleTo(0.3, 1, backOut));
  }

  private spinClock(isFast: boolean): void {
    if (isFast === this.isProducingFast) return;
    this.isProducingFast = isFast;
    this.m_opProgBar.node.active = !isFast;
    this.m_opProgRotate.active = isFast;
    this.m_opProgRotate.stopActions();
    if (isFast) run(this.m_opProgRotate, forever(rotateBy(2.4, -360)));
  }

  private get place(): LevelBuildingRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, this.ItemID);
  }

  private get isForSale(): boolean {
    return this.place !== null && isForSale(this.place);
  }

  // Coins

  OnClickOpBubbleBtn(): void {
    const guide = NewGuideManager.Instance;
    if (guide.IsPlayingByType(NewGuideType.UpGradeBuild) || guide.IsPlayingByType(NewGuideType.DisPatch)) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (AppUtils.isAppOrTestBuild() && !guide.IsPlaying && this.buildData && isLucky(this.buildData.OutputCoins)) {
      const collect = () => this.collect();
      UIManager.Instance.ShowWindow(WindowID.UICritCoinTipDialog, { itemID: this.ItemID }, undefined, collect);
      return;
    }
    this.collect();
  }

  private collect(): void {
    if (!LevelManager.Instance.IsCurrLevelBuildingByID(this.ItemID)) return;
    this.ReceiveCoins();
    system.services.vibrate(15);
  }

  ReceiveCoins(): void {
    this.receive(1);
  }

  /** The building gives what it has, and luck adds twice as much. */
  Receive3Coins(): void {
    this.receive(3);
  }

  private receive(times: number): void {
    if (this.buildData && collect(this.buildData, times).gt(0)) this.ShowHarvest();
  }

  /** The coins have left the building: they burst over its roof. */
  ShowHarvest(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_Coin);
    const events = EventDispacher.Instance;
    events.Dispach(GEvent.ShowReceiveCoinsEft, { worldPos: this.OpBubbleBtn.toWorld() });
    events.Dispach(GEvent.Guide_CollectionCoin);
    events.Dispach(GEvent.HideFingerTips, LeisureTipType.ReceiveSilverCoin);
  }

  // Taking over, and the hero at work

  OnClickOccupyBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (!mayOccupy(this.ItemID)) return;
    EventDispacher.Instance.Dispach(GEvent.Guide_OccupyBuild);
    EventDispacher.Instance.Dispach(GEvent.HideFingerTips, LeisureTipType.BattleBuild);
    this.m_doorSign.pointUp(false);
    if (this.buildData?.OpenState !== TerritoryBuildOpenState.Locked) return;
    const { ItemID, ChapterID } = this;
    this.OnClickControl();
    UIManager.Instance.ShowWindow(WindowID.UIBuildingOccupy, { ItemID, ChapterID });
  }

  /** The hero's face leads to the building's panel, the empty place to the heroes who could work there. */
  OnClickHero(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (!mayManage()) {
      UIManager.Instance.ShowTips(t('Dialog.completeTask'));
      return;
    }
    afterStory(this, () => this.manage());
  }

  private manage(): void {
    EventDispacher.Instance.Dispach(GEvent.SelectBuilding, {
      lvBuildingID: this.ItemID,
      chapterID: this.ChapterID,
      IsAssgin: !this.buildData?.IsAssignedHero() && maySendHeroes(),
    });
    // The lesson points at the whole house, with this sign.
    EventDispacher.Instance.Dispach(GEvent.Guide_UpGradeBuild);
  }

  OnClickControl(): void {
    this.selectCb?.(this);
  }
}

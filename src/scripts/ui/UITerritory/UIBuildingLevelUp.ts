/*
 * Runs the panel from which the player upgrades a building, sends a hero to it and steps to
 * neighbouring buildings. Show and the arrows hand over a building through UpdateData, and InitUI
 * then redraws its output, its hero and the plan for the next upgrade. That plan is kept, so a tap
 * buys what the button displays. Game events for the shown building, for coins and for guides
 * trigger the redraw again. Opening and closing slide the panel, and it is hidden only once the
 * slide out has ended.
 */
import type { ActionButton, ChoiceSwitch } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import {
  type Button,
  backOut,
  call,
  clock,
  cubicOut,
  type Label,
  moveBy,
  type Node,
  type ProgressBar,
  run,
  type Sprite,
  scaleTo,
  sequence,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { planUpgrade, raise, type UpgradePlan } from '@game/deeds/town';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { GameManager } from '@game/Managers/GameManager';
import { ShowLimitTimeWeekDialog } from '@game/Managers/giftOffers';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { houseOn, houseText } from '@game/rules/houses';
import { TerritoryBuildOccupyState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import type { FingerTip } from '../common/FingerTip';
import { UIBase } from '../common/UIBase';
import { UIUtils } from '../common/UIUtils';
import { TellOfShortage } from '../common/windowShortcuts';
import { HeroUtils } from '../UIHero/HeroUtils';
import type { UIHeroFace } from '../UIHero/UIHeroFace';
import type { AutoSign } from './AutoSign';
import { maySendHeroes } from './lessons';

/**
 * The ID may come as a number; UpdateData turns it into a string, and later comparisons rely on
 * that.
 */
export interface BuildingData {
  /** The building's place in its town, a row of `LevelBuilding`. */
  ItemID: string | number;
  ChapterID: string;
}

export interface BuildingLevelUpData extends BuildingData {
  /** The player comes to send a hero. */
  IsAssgin?: boolean;
}

const COIN = 'main:ico_pocke_coin';
/** How far from the middle the outputs stand, before and after the next level. */
export const OUTPUT_PLACE = 167;
const SLIDE_TIME = 0.4;
/** The weekly pack that holds coins. */
const WEEK_PACK = 1;
/** The panel has to leave also the bar at the lower edge behind. */
const SLIDE_MARGIN = 220;

const events = () => EventDispacher.Instance;

/** The panel below a building of the player's: what it earns, who works there, and the next levels. */
export class UIBuildingLevelUp extends UIBase<BuildingLevelUpData> {
  m_mainPanel!: Node;
  /** Everything above the hero's place; it comes down as long as heroes can't be sent. */
  m_upperPart!: Node;
  m_sheet!: Node;
  m_buildingNameLabel!: Label;
  m_funcLabel!: Label;
  m_jobTypeIcon!: Sprite;
  m_closeBtn!: Button;
  m_infoBtn!: Button;
  m_prevBtn!: Button;
  m_nextBtn!: Button;

  /** What the building earns; it stands in the middle when there is nothing more to gain. */
  m_output!: Node;
  m_addCoinLabel!: Label;
  m_workTimeLabel!: Label;
  m_riseNode!: Node;
  /** What the building will earn after the next tap. */
  m_nextOutput!: Node;
  m_nextCoinLabel!: Label;

  m_lvLabel!: Label;
  m_upgradeProgBar!: ProgressBar;
  /** The same bar as it will be after the next tap. */
  m_upLevelBar!: ProgressBar;
  /** What a full stage brings. */
  m_stagePrize!: Node;
  /** The level at which the stage's prize comes. */
  m_stageLabel!: Label;

  m_heroSlip!: Node;
  m_heroItem!: UIHeroFace;
  m_addHeroSprite!: Node;
  m_redPoint!: Node;
  m_heroNameLabel!: Label;
  m_incomeLabel!: Label;
  m_auto!: AutoSign;
  m_addHeroBtn!: ActionButton;

  m_lvPowerBtn!: ChoiceSwitch;
  m_upgradeBtn!: ActionButton;
  finger_spriteAnim!: FingerTip;

  private m_itemID = '';
  private m_chapterID = '';
  /**
   * Renewed by each InitUI and null when the lookup fails; the handlers for upgrading and
   * celebrating then do nothing more.
   */
  private m_buildingData: ItemModel_Building | null = null;
  /**
   * What the next tap buys. showPlan replaces it and OnClickUpGradeBtn uses it without planning
   * again, so it has to be renewed whenever coins, level or the chosen mode change.
   */
  private plan: UpgradePlan = { levels: 0, cost: new BigNumber(0), isPayable: true };
  /**
   * The output last written on the panel. It is the starting point for the gain that celebrate
   * announces.
   */
  private m_lastBuildOutput = new BigNumber(0);
  /**
   * The panel's height on the screen at rest, taken at the first slide before anything has moved
   * it.
   */
  private restingY: number | undefined;
  /** A lesson shows how to buy many levels at once. What is chosen in it holds until it ends. */
  private isMaxInLesson = false;

  get ItemID(): string {
    return this.m_itemID;
  }

  // Where the guide points

  get UpGradeBtn(): Node {
    return this.m_upgradeBtn.node;
  }
  get AddHeroBtn(): Node {
    return this.m_addHeroBtn.node;
  }
  get LvPowerBtn(): Node {
    return this.m_lvPowerBtn.node;
  }

  override onLoad(): void {
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.m_infoBtn.onClick(this.OnClickInfoBtn, this);
    this.m_prevBtn.onClick(() => this.step(-1));
    this.m_nextBtn.onClick(() => this.step(1));
    this.m_upgradeBtn.onClick(this.OnClickUpGradeBtn, this);
    // Quick repeated switching is held to one change in 300 milliseconds.
    this.m_lvPowerBtn.onSwitch(UIUtils.Throttle(() => this.OnClickLvPowerBtn(), 300));
    // The hero at work and the empty place lead there too.
    for (const { node } of [this.m_addHeroBtn, this.m_heroItem]) node.on('click', this.OnClickAddHeroBtn, this);
    this.m_addHeroSprite.on('click', this.OnClickAddHeroBtn, this);
    this.m_auto.m_button.onClick(this.OnClickAutoBtn, this);

    for (const event of [GEvent.BuildingAssignHero, GEvent.BuildingRecallHero, GEvent.BuildingHeroUpgrade] as const) {
      events().Register(event, (_name, { buildingID }) => this.isShown(buildingID) && this.InitUI(), this);
    }
    // A new level goes through celebrate and not straight to InitUI, because the gain has to be
    // measured against the old output first.
    events().Register(GEvent.BuildingLevelUp, (_name, { ItemID }) => this.isShown(ItemID) && this.celebrate(), this);
    // Coins decide how many levels can be paid for, so the plan must follow them. While the panel
    // is inactive this is skipped; UpdateData redraws everything at the next showing.
    events().Register(GEvent.UpdateCoin, () => this.node.active && this.InitUI(), this);
    events().Register(GEvent.PassLevel, () => this.HideSelf(), this);
    events().Register(GEvent.PassChapter, () => this.HideSelf(), this);
    // Here the panel slides out and the map zooms back, while passing a level or chapter hides it
    // at once.
    events().Register(GEvent.GotoMain, () => this.OnCloseSelf(), this);
    events().Register(GEvent.FinishGuide, () => this.node.active && this.InitUI(), this);
    events().Register(GEvent.ShowFingerTips, () => this.pointFinger(), this);
  }

  /**
   * The data goes in before the slide, since showing the hero's place can change the height of the
   * sheet, and the length of the slide is reckoned from that height.
   */
  override Show(data?: BuildingLevelUpData): void {
    super.Show(data);
    if (data) this.UpdateData(data);
    this.slide(true);
    this.scheduleOnce(() => this.pointFinger(), 0.1);
  }

  UpdateData(data: BuildingLevelUpData): void {
    this.ShowData = data;
    this.m_itemID = String(data.ItemID);
    this.m_chapterID = data.ChapterID;
    this.InitUI();
    // This comes last because the window for sending heroes is opened with the IDs set above. The
    // arrows pass no such flag, so stepping to another building doesn't open that window.
    if (data.IsAssgin) this.AddHero();
  }

  // What the panel shows

  override InitUI(): void {
    const building = GameDataManager.Instance.ChapterData.GetBuildingData(this.m_chapterID, this.m_itemID);
    this.m_buildingData = building;
    if (!building) return;
    this.showBuilding(building);
    this.showHero(building);
    this.showPlan(building);
  }

  private showBuilding(building: ItemModel_Building): void {
    const house = houseOn(this.m_itemID);
    if (!house) return;
    this.m_buildingNameLabel.text = houseText(this.m_itemID, 'Name');
    this.m_funcLabel.text = houseText(this.m_itemID, 'BuildingDescribe');
    this.m_jobTypeIcon.picture = `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(house.JobType)}`;
    this.m_lastBuildOutput = building.GetBuildingOutput();
    this.m_addCoinLabel.text = StringUtils.NumberFormatter(this.m_lastBuildOutput);
    // Milliseconds are rounded up to whole seconds: 1500 reads as 2.
    this.m_workTimeLabel.text = `/${t('building.seconds', { second: Math.ceil(building.GetBuildingWorkTime() / 1000) })}`;
    this.m_lvLabel.text = `Lv. ${building.Level}`;
  }

  private showHero(building: ItemModel_Building): void {
    this.makeRoomForHero(maySendHeroes());
    const heroID = building.IsAssignedHero() ? building.AssignHero : null;
    this.m_heroItem.node.active = heroID !== null;
    this.m_addHeroSprite.active = heroID === null;
    this.m_redPoint.active = heroID === null && this.hasFreeHero();
    this.m_addHeroBtn.text = t(heroID ? 'caption.changeHero' : 'Extra.zhipai');
    const isAuto = building.IsAutoProduceCoins();
    this.m_auto.isAuto = isAuto;
    this.m_auto.explain(this.m_itemID, isAuto);
    // The explanation is open after every redraw as long as the building doesn't work by itself,
    // even if the player had closed it.
    this.m_auto.Tips.active = !isAuto;
    if (!heroID) {
      this.m_heroNameLabel.text = this.m_incomeLabel.text = '';
      return;
    }
    const { HeroData } = GameDataManager.Instance;
    this.m_heroItem.Init({ ItemID: heroID, IsShowDescrible: false });
    this.m_heroNameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Hero, heroID, 'Name') ?? '';
    const level = HeroData.GetHeroLevelByID(heroID);
    const income = ActorUtils.CalculateIncomeAddValue(heroID, level, HeroData.GetHeroStarByID(heroID), this.m_itemID);
    this.m_incomeLabel.text = `${t('Extra.incomeAdd')} x${StringUtils.NumberFormatter(income)}`;
  }

  /**
   * Grows or shrinks the sheet by the height of the hero's slip. With a slip 120 high, hiding it
   * takes 120 from the sheet, lowers the sheet by 60 and the upper part by 120; for a sheet
   * anchored at its middle, the half step keeps the lower edge in place.
   */
  private makeRoomForHero(canSend: boolean): void {
    // The sizes are changed relative to the present ones, so a second run with the same state
    // would shift everything again.
    if (this.m_heroSlip.active === canSend) return;
    this.m_heroSlip.active = canSend;
    const change = this.m_heroSlip.height * (canSend ? 1 : -1);
    this.m_sheet.setSize(this.m_sheet.width, this.m_sheet.height + change);
    this.m_sheet.y += change / 2;
    this.m_upperPart.y += change;
  }

  /** Whether a hero of the right school works nowhere, or in a building that opened earlier. */
  private hasFreeHero(): boolean {
    // Building IDs are compared as numbers, and a hero without a workplace counts as 0. For
    // building 1005, a hero in 1003 counts as free and one in 1007 doesn't.
    const { ChapterData, HeroData } = GameDataManager.Instance;
    const job = houseOn(this.m_itemID)?.JobType;
    const chapter = ChapterData.GetChapter(this.m_chapterID);
    if (!job || !chapter) return false;
    return HeroData.GetHeroIDListByJobType(job).some(
      (heroID) => Number(chapter.GetHeroAssignedLvBuildingID(heroID) ?? 0) <= Number(this.m_itemID),
    );
  }

  private get isInLesson(): boolean {
    return NewGuideManager.Instance.IsPlayingByType(NewGuideType.UpGradeBuild);
  }

  /**
   * Derives the button, both bars, the stage and the next output from a single plan. A plan of 0
   * levels means that the building is at its top; the switch and the button are then disabled and
   * the next output is hidden.
   */
  private showPlan(building: ItemModel_Building): void {
    const { Coin, ChapterData } = GameDataManager.Instance;
    const { StageLevel } = TerritoryUtils;
    // During the lesson the panel's own flag decides, so the player's saved choice stays as it
    // was.
    const isMax = this.isInLesson ? this.isMaxInLesson : ChapterData.IsUpLevelMax;
    this.plan = planUpgrade(building, Coin, isMax);
    const { levels, cost, isPayable } = this.plan;
    const isTop = levels === 0;
    this.m_lvPowerBtn.index = isMax ? 1 : 0;
    this.m_lvPowerBtn.interactable = !isTop;
    // Planned for the most levels whatever mode is chosen, so that the switch can tell in advance
    // what its second side would buy. The number is added only for more than one level that can be
    // paid for.
    const most = planUpgrade(building, Coin, true);
    this.m_lvPowerBtn.labels[1].text = t('Extra.max') + (most.isPayable && most.levels > 1 ? `\n+${most.levels}` : '');
    // With stages of 25 levels, level 30 gives floor(2.2) * 25 = 50. Level 25 also gives 50,
    // because a stage just reached already counts towards the following one.
    const nextStage = Math.floor(building.Level / StageLevel + 1) * StageLevel;
    this.m_stageLabel.text = `Lv. ${nextStage}`;
    this.m_upgradeBtn.text = isTop ? t('Extra.fulllevel') : t('Extra.upgrade') + (isPayable ? ` +${levels}` : '');
    this.m_upgradeBtn.setPrice(isTop ? '' : StringUtils.NumberFormatter(cost), COIN);
    this.m_upgradeBtn.interactable = !isTop;
    // The button stays tappable when coins are short, since the tap then tells of the shortage.
    this.m_upgradeBtn.poor = !isPayable;
    this.m_upgradeProgBar.progress = isTop ? 1 : (building.Level % StageLevel) / StageLevel;
    // A full stage leaves a remainder of 0, which the last part turns into a full bar: with stages
    // of 25, level 20 plus 5 gives 25 % 25 = 0 and so 1. Level 20 plus 2 gives 22 / 25 = 0.88.
    this.m_upLevelBar.progress = isTop || !isPayable ? 0 : ((building.Level + levels) % StageLevel) / StageLevel || 1;
    this.m_nextOutput.active = this.m_stagePrize.active = !isTop;
    this.m_output.x = isTop ? 0 : -OUTPUT_PLACE;
    if (!isTop) this.m_nextCoinLabel.text = StringUtils.NumberFormatter(this.outputAfter(building, levels));
  }

  /**
   * Scales the present output by the ratio of the two base outputs, so that hero, skills and town
   * needn't be reckoned again. An output of 500 with a base going from 10 to 12 becomes 600.
   */
  private outputAfter(building: ItemModel_Building, levels: number): BigNumber {
    const baseOf = (level: number) =>
      ConfigManager.Instance.GetConfigByType(ConfigType.BuildingValue, level)?.BaseOutput || 0;
    const now = baseOf(building.Level);
    // A missing or zero base would be a division by zero, so the result is 0 instead.
    if (!now) return new BigNumber(0);
    return building
      .GetBuildingOutput()
      .multipliedBy(baseOf(building.Level + levels))
      .dividedBy(now);
  }

  private isShown(levelBuildingID: string | number): boolean {
    return this.m_itemID !== '' && String(levelBuildingID) === this.m_itemID;
  }

  // Levels

  OnClickUpGradeBtn(): void {
    this.PlayClickAudio();
    const building = this.m_buildingData;
    if (!building) return;
    // The checks run in order: top level, then coins, then whether something is being built. Only
    // the first that applies is told to the player, and raise is reached when none does.
    const { levels, isPayable } = this.plan;
    if (levels === 0) {
      UIManager.Instance.ShowTips(t('building.bulidingFullLevel'));
      return;
    }
    if (!isPayable) {
      TellOfShortage(this.plan.cost);
      this.offerWeekPack();
      return;
    }
    if (GameManager.Instance.IsBuilding) {
      UIManager.Instance.ShowTips(t('building.noBuildingComplete'));
      return;
    }
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Building_LevelUp);
    raise(building, levels);
    events().Dispach(GEvent.Guide_UpGradeBuild);
    events().Dispach(GEvent.HideAllFingerTips);
  }

  /** The first time in this run that a player who knows the shop lacks coins, he is offered a pack with some. */
  private offerWeekPack(): void {
    const levels = LevelManager.Instance;
    const shopTask = ConfigManager.Instance.GetSettingConfigValueByID('ShopUnlock');
    // The time of the first offer serves as the mark that it was made. It is set only after the
    // shop's task is finished, so earlier shortages don't use up the offer.
    if (levels.ClickUpBuildingLastTime || !TaskManger.Instance.IsTaskShownAndFinished(shopTask)) return;
    levels.ClickUpBuildingLastTime = clock.now();
    levels.ClickUpBuildingTimes += 1;
    ShowLimitTimeWeekDialog(WEEK_PACK);
  }

  private celebrate(): void {
    const building = this.m_buildingData;
    if (!this.node.active || !building) return;
    // The gain must be taken before InitUI, which overwrites the remembered output with the new
    // one. From 500 to 600 the rising text says +100.
    const gain = building.GetBuildingOutput().minus(this.m_lastBuildOutput);
    UIManager.Instance.ShowRiseTips(this.m_riseNode, `+${StringUtils.NumberFormatter(gain)}`, 24, '#4BFC81');
    this.InitUI();
    const { node } = this.m_addCoinLabel;
    // Levels can follow each other faster than the label's bounce lasts. Stopping it and resetting
    // the scale keeps a new bounce from starting at a half-grown size.
    node.stopActions();
    node.scale = 1;
    run(node, sequence(scaleTo(0.08, 1.18), scaleTo(0.2, 1, backOut)));
  }

  OnClickLvPowerBtn(): void {
    this.PlayClickAudio();
    const { ChapterData } = GameDataManager.Instance;
    if (this.isInLesson) this.isMaxInLesson = !this.isMaxInLesson;
    else {
      ChapterData.IsUpLevelMax = !ChapterData.IsUpLevelMax;
      // Only the choice made outside the lesson is saved.
      ChapterData.SaveData();
    }
    events().Dispach(GEvent.Guide_UpGradeBuild);
    if (this.m_buildingData) this.showPlan(this.m_buildingData);
  }

  // The hero's place

  OnClickAddHeroBtn(): void {
    this.PlayClickAudio();
    this.m_auto.Tips.active = false;
    this.openDispatch();
    events().Dispach(GEvent.Guide_DisPatch);
    this.reportDispatch();
  }

  /** Called when the player comes to the building in order to send a hero. */
  AddHero(): void {
    // No click sound and no guide event here, unlike the tap on the button, because the panel
    // itself opens the list.
    this.openDispatch();
    this.reportDispatch();
  }

  private reportDispatch(): void {
    events().Dispach(GEvent.HideAllFingerTips);
    DataStatisticsManager.Instance.OpenDialog(WindowID.UIBuildingAssign);
  }

  /** Opens the window that sends heroes; meanwhile the top bar is the small one, and no drawer lies over the list. */
  private openDispatch(): void {
    // Hides the side bar and reduces the top bar before the window is there. The bottom bar
    // decides their state again in restore, instead of this code remembering what they were.
    const ui = UIManager.Instance;
    ui.FindWindow(WindowID.UITopBar)?.SetAllShow(false);
    const data = { ItemID: this.m_itemID, ChapterID: this.m_chapterID };
    ui.FindWindow(WindowID.UISideBar)?.SetActive(false);
    const restore = () => {
      const bar = ui.FindWindow(WindowID.UIBottomBar);
      bar?.UpdateUITopBarState();
      bar?.UpdateUISideBarState();
    };
    ui.ShowWindow(
      WindowID.UIBuildingAssign,
      data,
      (window) => {
        // The handler is set before the check below, so a window removed at once already carries
        // it.
        window.OnClose = restore;
        // The player may have left the building while the window was loading.
        if (!this.isValid || !this.node.active) window.RemoveSelf();
      },
      restore,
    );
  }

  OnClickAutoBtn(): void {
    this.PlayClickAudio();
    // The text is renewed before the tip is toggled, so it fits the building's present state.
    this.m_auto.explain(this.m_itemID, Boolean(this.m_buildingData?.IsAutoProduceCoins()));
    this.m_auto.toggleTips();
  }

  // Other buildings

  /** Goes to the next building of the player's in one direction, round the whole town. */
  private step(direction: 1 | -1): void {
    // The search wraps at both ends: with 5 buildings, going back from index 0 gives (0 - 1 + 5) %
    // 5 = 4. Buildings that aren't occupied are passed over. The last round comes back to the
    // starting building, so the search ends even if no other is occupied.
    const ids = StringUtils.StringToStringArray(LevelManager.Instance.GetLevelConfig()?.LevelBuilding) ?? [];
    const chapter = LevelManager.Instance.GetCurrentChapter();
    const from = ids.indexOf(this.m_itemID);
    for (let way = 1; way <= ids.length; way++) {
      const id = ids[(from + direction * way + ids.length) % ids.length];
      if (chapter.GetBuildingItemModelByID(id)?.OccupyState !== TerritoryBuildOccupyState.Occupied) continue;
      // The panel changes its content in place without sliding, and the map is then told which
      // building to focus on.
      this.UpdateData({ ItemID: id, ChapterID: LevelManager.Instance.GetCurrentChapterID() });
      events().Dispach(GEvent.FocusBuilding, { lvBuildingID: id });
      return;
    }
  }

  OnClickInfoBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIBuildingInfo, { ItemID: this.m_itemID, ChapterID: this.m_chapterID });
  }

  // Coming and going

  OnClickCloseBtn(): void {
    this.PlayClickAudio();
    this.OnCloseSelf();
  }

  /**
   * The zoom starts together with the slide and doesn't wait for the panel to be gone.
   */
  OnCloseSelf(): void {
    this.slide(false);
    events().Dispach(GEvent.MapZoomOut, { ItemID: this.m_itemID });
  }

  /**
   * Moves the panel between its resting place and a place below it. With a sheet 600 high the way
   * is 820: coming starts 820 under the resting place, and leaving starts exactly from it, even
   * when the panel was still on its way in.
   */
  private slide(isComing: boolean): void {
    const panel = this.m_mainPanel;
    this.restingY ??= panel.y;
    // This also drops the arrival step of an unfinished slide. Otherwise a panel opened again
    // while leaving would be hidden by the earlier slide.
    panel.stopActions();
    const way = this.m_sheet.height + SLIDE_MARGIN;
    this.m_prevBtn.node.active = this.m_nextBtn.node.active = false;
    panel.y = this.restingY - (isComing ? way : 0);
    const arrive = () => {
      if (!isComing) {
        this.HideSelf();
        return;
      }
      const { Occupied } = TerritoryBuildOccupyState;
      // The arrows return only after the panel has arrived, and only if there are at least two
      // occupied buildings to step between.
      const isOnly = LevelManager.Instance.GetCurrentChapter().GetBuildingsByOccupyState(Occupied).length < 2;
      this.m_prevBtn.node.active = this.m_nextBtn.node.active = !isOnly;
    };
    run(panel, sequence(moveBy(SLIDE_TIME, 0, isComing ? way : -way, cubicOut), call(arrive)));
  }

  /** Points at what the hint for an idle player is about, when that is to be found here. */
  private pointFinger(): void {
    const { CurrTipType, CurrTipUpBuildID, IsTipsPlaying } = NewGuideManager.Instance;
    // Only these two kinds of hint have a button on this panel. For another kind the lookup gives
    // undefined, and the finger is stopped.
    const target = {
      [LeisureTipType.UpGradeBuild as number]: this.UpGradeBtn,
      [LeisureTipType.DisPatchHero as number]: this.AddHeroBtn,
    }[CurrTipType];
    if (!target || !IsTipsPlaying || !this.isShown(CurrTipUpBuildID ?? '')) {
      this.finger_spriteAnim.stop();
      return;
    }
    // The place is worked out relative to the main panel, with a sideways shift of 0.3 of the
    // button's width: 60 for a button 200 wide.
    const place = target.placeIn(this.m_mainPanel, target.width * 0.3);
    this.finger_spriteAnim.node.setPosition(place.x, place.y);
    this.finger_spriteAnim.play();
  }
}

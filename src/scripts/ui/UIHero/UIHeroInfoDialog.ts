import type { ActionButton, ChoiceSwitch } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality } from '@content/kinds/heroes';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, Puppet, Sprite, TouchEvent } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { isInChests } from '@game/deeds/draws';
import { isAtLastStar, Raised, reachableLevel, tokensBetween, topLevelOf, train } from '@game/deeds/heroes';
import { callVipHero, VipObstacle, whyNoHero } from '@game/deeds/vip';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { ShowLimitTimeWeekDialog } from '@game/Managers/giftOffers';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import type { BigNumber } from 'bignumber.js';
import { BannerBelow } from '../common/BannerBelow';
import type { FingerTip } from '../common/FingerTip';
import { flyGoods } from '../common/flyGoods';
import { UIBase } from '../common/UIBase';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { goToChests } from '../mainTask/taskWays';
import type { UIHeroInfo_Property } from './HeroInfo/UIHeroInfo_Property';
import type { UIHeroInfo_Role } from './HeroInfo/UIHeroInfo_Role';
import type { UIHeroInfo_Star } from './HeroInfo/UIHeroInfo_Star';
import type { UIHeroInfo_Tab } from './HeroInfo/UIHeroInfo_Tab';
import type { UIHeroInfo_Skill } from './UIHeroInfo_Skill';
import type { UIHeroPanel } from './UIHeroPanel';

export interface HeroInfoData {
  ItemID: string | number;
  /** The hero is a gift of this VIP level, to be taken here. */
  IsExchange?: boolean;
  VipID?: number;
}

const GROUNDS: Partial<Record<HeroQuality, string>> = {
  [HeroQuality.Rare]: 'bg_hero_blue_01',
  [HeroQuality.Epic]: 'bg_hero_puple_01',
  [HeroQuality.Legend]: 'bg_hero_yellow_01',
};

/** A held button trains the hero again and again, with so many seconds between two levels. */
const HOLD_STEP = 0.2;
/** Beyond this way, squared, a finger no longer means the button. */
const MOVED = 30;
/** On screens with less room above the numbers the tabs give theirs to the hero. */
const LEAST_STAGE = 420;
const SHEET = { whole: 650, withoutTabs: 574 };
/** On a stage of this height heroes stand as large as they are drawn. */
const STAGE_OF_NATURAL_SIZE = 530;
const LARGEST = 1.5;
/** The weekly pack that holds hero tokens. */
const WEEK_PACK = 2;

const tokens = () => GameDataManager.Instance.Token;

/** A hero's own page: who he is, what he can do, and where his levels are bought. */
export class UIHeroInfoDialog extends UIBase<HeroInfoData> {
  override UIType = UIType.Dialog;

  m_room!: Node;
  m_stage!: Node;
  /** The scroll with the hero's numbers. */
  m_sheet!: Node;
  m_bgSprite!: Sprite;
  m_role!: UIHeroInfo_Role;
  m_property!: UIHeroInfo_Property;
  m_star!: UIHeroInfo_Star;
  m_skill!: UIHeroInfo_Skill;
  m_tab!: UIHeroInfo_Tab;

  m_closeBtn!: Button;
  m_leftBtn!: Button;
  m_rightBtn!: Button;
  m_searchBtn!: Button;
  m_resetBtn!: Button;
  m_upStarBtn!: ActionButton;
  m_starMaxNode!: Node;
  m_upLvBtn!: ActionButton;
  /** One level at a time, or as many as the tokens pay for. */
  m_changeLevelModelBtn!: ChoiceSwitch;
  m_exchangeBtn!: ActionButton;
  /** For a hero whom the player has yet to meet: where he may be found. */
  m_stranger!: Node;
  m_whereLabel!: Label;
  m_drawBtn!: ActionButton;
  m_effectSkeleton!: Puppet;
  finger_spriteAnim!: FingerTip;

  private m_ItemID: string | number = '';
  private m_IsExchange = false;
  private VipID = 0;
  private isTouch = false;
  private touchTime = 0;
  private m_isTouchMove = false;

  /** The guide points at it. */
  get UplvBtn(): Node {
    return this.m_upLvBtn.node;
  }

  private get m_IsMaxModel(): boolean {
    return this.m_changeLevelModelBtn.index === 1;
  }

  private get level(): number {
    return GameDataManager.Instance.HeroData.GetHeroLevelByID(this.m_ItemID);
  }

  private get IsUnlock(): boolean {
    return GameDataManager.Instance.HeroData.GetHeroNumByID(this.m_ItemID) > 0;
  }

  /** The page with all heroes, while it is open: it knows their order. */
  private get heroPage(): UIHeroPanel | null {
    const page = UIManager.Instance.FindWindow(WindowID.UIHeroPanel);
    return page?.node.active ? page : null;
  }

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_leftBtn.onClick(this.OnClickSwitchLeftBtn, this);
    this.m_rightBtn.onClick(this.OnClickSwitchRightBtn, this);
    this.m_searchBtn.onClick(() => this.open(WindowID.UIHeroAttributeDialiog));
    this.m_resetBtn.onClick(() => this.open(WindowID.UIHeroInfoResetDialog));
    this.m_upStarBtn.onClick(this.OnClickUpStarBtn, this);
    this.m_drawBtn.onClick(this.OnClickDraw, this);
    this.m_exchangeBtn.onClick(this.OnClickExchangeBtn, this);
    this.m_changeLevelModelBtn.onSwitch(this.OnClicChangeLevelModelBtn, this);
    this.m_changeLevelModelBtn.index = GameDataManager.Instance.ChapterData.IsTrainMax ? 1 : 0;
    const { node } = this.m_upLvBtn;
    node.on('touchstart', this.OnClickUpLvBtn, this);
    node.on('touchmove', this.OnClickMoveLvBtn, this);
    node.on('touchend', () => this.OnClickEndLvBtn(true));
    node.on('touchcancel', () => this.OnClickEndLvBtn(false));

    const events = EventDispacher.Instance;
    for (const event of [GEvent.UpgradeHeroStar, GEvent.ResetHeroLevel, GEvent.DrawHeros] as const) {
      events.Register(event, () => this.UpdateUI(), this);
    }
    // Each skill tells of its own rise; the window that tells of all opens after the last.
    events.Register(GEvent.SkillUp, () => this.scheduleOnce(this.tellOfSkills), this);
    this.m_room.on('resized', this.fit, this);
    this.fit();
  }

  override onDestroy(): void {
    UIManager.Instance.HideUISkillTips();
  }

  override Show(data?: HeroInfoData): void {
    if (data) {
      this.m_IsExchange = data.IsExchange ?? false;
      this.VipID = data.VipID ?? 0;
      this.turnTo(data.ItemID);
    }
    this.pointAtUpgrade();
    super.Show(data);
  }

  /** Shows a hero from the beginning. */
  private turnTo(ItemID: string | number): void {
    this.m_ItemID = ItemID;
    GameDataManager.Instance.HeroData.ClearNewHero(ItemID);
    this.letGo();
    for (const panel of [this.m_role, this.m_property, this.m_star]) panel.Init({ ItemID });
    this.m_skill.Init({ ItemID });
    const quality = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, ItemID)?.Quality as HeroQuality;
    this.m_bgSprite.picture = `Textures/hero/${GROUNDS[quality] ?? 'bg_hero_blue_01'}`;
    this.UpdateBtnState();
  }

  /** Brings everything up to date; after a level was learned the skills tell what is new in them. */
  override UpdateUI(isLevelUp = false): void {
    for (const panel of [this.m_role, this.m_property, this.m_star]) panel.UpdateUI();
    this.m_skill.UpdateUI(isLevelUp);
    this.UpdateBtnState();
  }

  UpdateBtnState(): void {
    const star = GameDataManager.Instance.HeroData.GetHeroStarByID(this.m_ItemID);
    DataStatisticsManager.Instance.OpenHeroInfo(this.m_ItemID, this.level, star);
    const isOwned = this.IsUnlock && !this.m_IsExchange;
    const isApp = AppUtils.isAppOrTestBuild();
    const isLast = isAtLastStar(this.m_ItemID);
    const isTop = this.level >= topLevelOf(this.m_ItemID);
    const isGuided = NewGuideManager.Instance.IsPlaying && !this.m_IsExchange;
    this.m_leftBtn.node.active = this.m_rightBtn.node.active = isOwned && this.heroPage !== null;
    this.m_upStarBtn.node.active = isOwned && !isLast;
    this.m_starMaxNode.active = isOwned && isLast;
    this.m_upLvBtn.node.active = isOwned || isGuided;
    this.m_changeLevelModelBtn.node.active = isOwned && isApp && !isTop;
    this.m_resetBtn.node.active = isApp && this.level > 1;
    this.m_exchangeBtn.node.active = this.m_IsExchange;
    this.m_exchangeBtn.kind = whyNoHero(this.VipID) === VipObstacle.None ? 'claim' : 'off';
    this.m_stranger.active = !this.IsUnlock && !this.m_IsExchange && !isGuided;
    if (this.m_stranger.active) this.tellWhere();
    this.m_upStarBtn.redPoint.active = GameDataManager.Instance.HeroData.CheckIsCanStarUpByID(this.m_ItemID);
    this.showPrice(isTop);
  }

  private tellWhere(): void {
    const isInShop = isInChests(this.m_ItemID);
    this.m_whereLabel.text = t(isInShop ? 'hero.whereToMeet' : 'hero.waitsAhead');
    this.m_drawBtn.node.active = isInShop;
  }

  private showPrice(isTop: boolean): void {
    const { maxLevelNum, costTokenNum } = this.GetCanUpMaxLevelNum();
    const cost = this.m_IsMaxModel ? costTokenNum : tokensBetween(this.level, this.level + 1);
    const canPay = tokens().gte(cost);
    const more = this.m_IsMaxModel && maxLevelNum > this.level ? ` +${maxLevelNum - this.level}` : '';
    this.m_upLvBtn.text = t(isTop ? 'hero.maxLevel' : 'hero.upGrade') + more;
    this.m_upLvBtn.setPrice(isTop ? '' : StringUtils.NumberFormatter(cost), 'main:token');
    this.m_upLvBtn.poor = !canPay && !isTop;
    this.m_upLvBtn.kind = isTop ? 'off' : 'main';
    this.m_upLvBtn.redPoint.active = canPay && !isTop;
  }

  /** How far the tokens lead. Where they don't even pay for one level, it is the price of that one. */
  GetCanUpMaxLevelNum(): { maxLevelNum: number; costTokenNum: BigNumber; isUpNextLevelNoEnough: boolean } {
    const { level } = this;
    const maxLevelNum = reachableLevel(this.m_ItemID);
    const isUpNextLevelNoEnough = maxLevelNum === level;
    const costTokenNum = tokensBetween(level, isUpNextLevelNoEnough ? level + 1 : maxLevelNum);
    return { maxLevelNum, costTokenNum, isUpNextLevelNoEnough };
  }

  // Training

  /** One level, by a tap or while the button is held. */
  UplvHero(): void {
    if (this.raise() || !this.isShort) return;
    const manager = LevelManager.Instance;
    if (manager.ClickUpHeroFailTimes > 0) return;
    manager.ClickUpHeroFailTimes += 1;
    ShowLimitTimeWeekDialog(WEEK_PACK);
  }

  /** As many levels as the tokens pay for, once the player has seen how many that are. */
  UpMaxLvHero(): void {
    const { maxLevelNum, isUpNextLevelNoEnough } = this.GetCanUpMaxLevelNum();
    if (isUpNextLevelNoEnough) {
      this.raise();
      return;
    }
    UIManager.Instance.ShowWindow(WindowID.UIHeroInfoTipsDialog, {
      heroID: this.m_ItemID,
      num: maxLevelNum,
      confirmCB: () => this.raise(maxLevelNum),
    });
  }

  private get isShort(): boolean {
    return this.level < topLevelOf(this.m_ItemID) && tokens().lt(tokensBetween(this.level, this.level + 1));
  }

  private raise(toLevel?: number): boolean {
    EventDispacher.Instance.Dispach(GEvent.Guide_UpGradeHero);
    const town = LevelManager.Instance.GetCurrentChapter();
    const income = town.IncomePerSecond;
    const outcome = train(this.m_ItemID, toLevel);
    if (outcome !== Raised.Done) {
      this.letGo();
      if (outcome === Raised.AtTop) UIManager.Instance.ShowTips(t('hero.OverLevel'));
      else if (outcome === Raised.TooDear) ShowWindowItemNotEnough(ItemGoodsType.token, () => this.refreshIfOpen());
      return false;
    }
    this.celebrate();
    const more = town.IncomePerSecond.minus(income);
    if (more.gt(0)) this.m_role.tellOfIncome(`+${StringUtils.NumberFormatter(more)}/${t('common.second')}`);
    return true;
  }

  private celebrate(): void {
    if (!this.isValid) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Hero_LevelUp);
    this.m_effectSkeleton.play('HeroLevel');
    this.m_role.cheer();
    this.finger_spriteAnim.stop();
    this.UpdateUI(true);
  }

  private refreshIfOpen(): void {
    if (this.isValid) this.UpdateUI();
  }

  OnClickUpLvBtn({ finger }: TouchEvent): void {
    // A touch that was not meant for the button ends like a drag.
    this.m_isTouchMove = !finger.isMeant;
    if (!finger.isMeant || this.m_IsMaxModel || this.isTouch) return;
    this.touchTime = 0;
    this.isTouch = true;
    this.UplvHero();
  }

  OnClickMoveLvBtn({ finger }: TouchEvent): void {
    if ((finger.x - finger.startX) ** 2 + (finger.y - finger.startY) ** 2 >= MOVED) this.m_isTouchMove = true;
  }

  OnClickEndLvBtn(isLifted: boolean): void {
    if (this.m_IsMaxModel && isLifted && !this.m_isTouchMove) this.UpMaxLvHero();
    this.m_isTouchMove = false;
    this.letGo();
  }

  private letGo(): void {
    this.isTouch = false;
  }

  override OnUpdate(seconds: number): void {
    if (!this.isTouch) return;
    this.touchTime += seconds;
    if (this.touchTime < HOLD_STEP) return;
    this.touchTime = 0;
    // A window that came up over this one has taken the player's eyes off the button.
    if (UIManager.Instance.GetTopWindow() === this) this.UplvHero();
    else this.letGo();
  }

  OnClicChangeLevelModelBtn(): void {
    this.PlayClickAudio();
    const { ChapterData } = GameDataManager.Instance;
    ChapterData.IsTrainMax = !ChapterData.IsTrainMax;
    ChapterData.SaveData();
    this.m_changeLevelModelBtn.index = ChapterData.IsTrainMax ? 1 : 0;
    this.UpdateBtnState();
  }

  // Ways to other windows

  private open(window: WindowID): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(window, { heroID: this.m_ItemID });
  }

  OnClickUpStarBtn(): void {
    this.PlayClickAudio();
    if (!isAtLastStar(this.m_ItemID))
      UIManager.Instance.ShowWindow(WindowID.UIHeroStarDialog, { ItemID: this.m_ItemID });
  }

  /** The hero of a VIP level comes along. */
  OnClickExchangeBtn(): void {
    const obstacle = whyNoHero(this.VipID);
    const hero = callVipHero(this.VipID);
    if (hero) {
      flyGoods(this.m_exchangeBtn.node, hero);
      this.RemoveSelf();
    } else {
      UIManager.Instance.ShowTips(t(obstacle === VipObstacle.TooLow ? 'shop.vipLevelNotEnough' : 'shop.receiveFinish'));
    }
  }

  OnClickDraw(): void {
    this.PlayClickAudio();
    this.RemoveSelf();
    goToChests();
  }

  OnClickSwitchRightBtn(): void {
    this.PlayClickAudio();
    const next = this.heroPage?.GetNextUnlockHeroIDBySelf(this.m_ItemID);
    if (next) this.turnTo(next);
  }

  OnClickSwitchLeftBtn(): void {
    this.PlayClickAudio();
    const previous = this.heroPage?.GetLastUnlockHeroIDBySelf(this.m_ItemID);
    if (previous) this.turnTo(previous);
  }

  private readonly tellOfSkills = (): void => {
    const isNew = GameDataManager.Instance.HeroData.SkillUpList.length > 0;
    // What has been opened is told first, and leads to what has risen.
    const isTelling = [WindowID.UISkillUnlock, WindowID.UISkillUp].some((id) => UIManager.Instance.IsComingOrOpen(id));
    if (isNew && !isTelling) UIManager.Instance.ShowWindow(WindowID.UISkillUp);
  };

  /** Points at the button for levels when the player comes from a building that needs a better trained hero. */
  private pointAtUpgrade(): void {
    const dispatch = UIManager.Instance.FindWindow(WindowID.UIBuildingAssign);
    if (!dispatch?.IsPlayFinger || this.level >= topLevelOf(this.m_ItemID) || this.isShort) return;
    dispatch.IsPlayFinger = false;
    this.finger_spriteAnim.play();
  }

  /** The numbers keep their size; the hero takes what is left, and on short screens the place of the tabs. */
  private fit(): void {
    const { height } = this.m_room;
    const isShort = height - SHEET.whole < LEAST_STAGE;
    const sheet = isShort ? SHEET.withoutTabs : SHEET.whole;
    const stage = height - sheet;
    this.m_tab.node.active = !isShort;
    this.m_sheet.setSize(this.m_sheet.width, sheet);
    this.m_stage.setSize(this.m_stage.width, stage);
    this.m_stage.y = this.m_room.bounds.y + sheet;
    this.m_bgSprite.node.scale = Math.max(stage / this.m_bgSprite.node.height, 1);
    const size = Math.min(stage / STAGE_OF_NATURAL_SIZE, LARGEST);
    // Figures are drawn for the right side of a battlefield, and here they look the other way.
    this.m_role.m_model.node.setScale(-size, size);
  }
}

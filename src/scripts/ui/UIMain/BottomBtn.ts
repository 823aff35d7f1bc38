import { UIMainBtnType, UnlockType } from '@content/kinds/story';
import type { SettingValues } from '@content/rows/settings';
import { assets, backOut, type Label, moveTo, type Node, type Puppet, run, type Sprite, scaleTo } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { shopWindow } from '@game/Common/windowsByHost';
import { hasAnyNews } from '@game/deeds/jianghu';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { GameManager } from '@game/Managers/GameManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { hasShopNews } from '../UIShop/shopNews';
import { UIBaseButton } from './UIBaseButton';
import type { UIBottomBar } from './UIBottomBar';

/** How a page's button looks. */
export enum BottomBtnType {
  None,
  Normal,
  /** The button's page is open. */
  Select,
  Lock,
}

/** The settings that name the main task which opens a page. */
const OPENED_BY: Partial<Record<UIMainBtnType, keyof SettingValues>> = {
  [UIMainBtnType.Shop]: 'ShopUnlock',
  [UIMainBtnType.Hero]: 'HeroUnlock',
  [UIMainBtnType.Tavern]: 'BagUnlock',
  [UIMainBtnType.JiangHu]: 'PVEUnlock',
};

const PAGES: Partial<Record<UIMainBtnType, WindowID>> = {
  [UIMainBtnType.Hero]: WindowID.UIHeroPanel,
  [UIMainBtnType.Main]: WindowID.UIMain,
  [UIMainBtnType.Tavern]: WindowID.UIBackpackPanel,
  [UIMainBtnType.JiangHu]: WindowID.UIJianghuPanel,
};

/** The window of a page; the shop has two. */
export function windowOfPage(page: UIMainBtnType): WindowID {
  if (page !== UIMainBtnType.Shop) return PAGES[page] ?? WindowID.None;
  return shopWindow();
}

/** What waits for the player behind a page; the others never have news. */
const NEWS: Partial<Record<UIMainBtnType, () => boolean>> = {
  [UIMainBtnType.Shop]: hasShopNews,
  [UIMainBtnType.Hero]: () => {
    const { HeroData } = GameDataManager.Instance;
    return HeroData.CheckIsCanLevelUp() || HeroData.CheckIsCanStarUp();
  },
  [UIMainBtnType.JiangHu]: hasAnyNews,
};

/** The events after which the red points may have changed. */
const NEWS_EVENTS = [
  GEvent.GetDailyReward,
  GEvent.GetDailyRewardCoin,
  GEvent.GetShopTreasure1,
  GEvent.GetVIPHero,
  GEvent.FinishQuickFight,
  GEvent.AddHero,
  GEvent.UnlockHero,
  GEvent.UpgradeHeroLevel,
  GEvent.UpgradeHeroStar,
  GEvent.UpdateYuanbao,
  GEvent.VipUp,
  GEvent.UpdateRedPoints,
] as const;

/** How far the plate comes up, and how high the icon stands without it and on it. */
const PLATE_RISE = 46;
const ICON_HEIGHT = { closed: 20, open: 32 };

/** One of the five pages in the bottom bar. The open one stands on a raised plate. */
export class BottomBtn extends UIBaseButton {
  /** Behind the icon of the open page. */
  m_plate!: Node;
  /** Carries the icon and grows with it. */
  m_iconBg!: Node;
  m_iconSp!: Sprite;
  /** The same icon in motion, for the open page. */
  m_iconSkeNode!: Puppet;
  m_label!: Label;
  m_openLabel!: Label;

  protected override levelLockText = 'main.unlockTips';
  private look = BottomBtnType.None;

  constructor(
    private readonly bar: UIBottomBar,
    readonly UIMainBtnType: UIMainBtnType,
  ) {
    super();
  }

  /** Where goods land that are used on this page. */
  get IconSp(): Sprite {
    return this.m_iconSp;
  }

  override Init(): void {
    const setting = OPENED_BY[this.UIMainBtnType];
    if (setting) this.UnlockBy(UnlockType.Task, setting);
    else this.m_unlockType = UnlockType.None;
    for (const event of NEWS_EVENTS) EventDispacher.Instance.Register(event, this.UpdataRed, this);
    void assets.loadPuppet(this.m_iconSkeNode.path).then(() => {
      if (this.isValid) this.moveIcon();
    });
  }

  override get Window(): WindowID {
    return windowOfPage(this.UIMainBtnType);
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const event of NEWS_EVENTS) EventDispacher.Instance.UnRegister(event, this.UpdataRed, this);
  }

  override HasRed(): boolean {
    return NEWS[this.UIMainBtnType]?.() ?? false;
  }

  /** Takes the look that fits the page that is open now. */
  override UpdateUI(): void {
    if (this.bar.CurIndex === this.UIMainBtnType) this.SetBtnStatus(BottomBtnType.Select);
    else this.SetBtnStatus(this.IsLock ? BottomBtnType.Lock : BottomBtnType.Normal);
  }

  SetBtnStatus(look: BottomBtnType): void {
    const isOpen = look === BottomBtnType.Select;
    const isLocked = look === BottomBtnType.Lock;
    if (this.m_redPoint) this.m_redPoint.active = !isLocked && this.HasRed();
    if (look === this.look) return;
    this.look = look;

    this.m_plate.active = this.m_openLabel.node.active = isOpen;
    this.m_label.node.active = !isOpen;
    if (this.m_lockPoint) this.m_lockPoint.active = isLocked;
    this.moveIcon();
    this.m_iconSp.node.opacity = this.m_label.node.opacity = isLocked ? 115 : 255;
    this.m_iconBg.stopActions();
    this.m_plate.stopActions();
    this.m_iconBg.scale = 1;
    this.m_iconBg.y = isOpen ? ICON_HEIGHT.open : ICON_HEIGHT.closed;
    this.m_plate.y = isOpen ? -PLATE_RISE : 0;
    if (!isOpen) return;
    run(this.m_iconBg, scaleTo(0.22, 1.2, backOut));
    run(this.m_plate, moveTo(0.18, 0, 0, backOut));
  }

  private moveIcon(): void {
    const moves = this.look === BottomBtnType.Select && this.m_iconSkeNode.figure !== null;
    this.m_iconSp.node.active = !moves;
    this.m_iconSkeNode.node.active = moves;
    if (moves) this.m_iconSkeNode.play(UIMainBtnType[this.UIMainBtnType], true);
  }

  UpdataRed(): void {
    if (this.m_redPoint && !this.IsLock) this.m_redPoint.active = this.HasRed();
  }

  override OnClickButton(): void {
    if (GameManager.Instance.IsLoadingScene || ShopManager.Instance.IsPurchaseing) return;
    this.PlayClickAudio();
    if (this.IsLock) UIManager.Instance.ShowTips(this.LockTip);
    else this.bar.SwitchPanel(this.UIMainBtnType);
  }
}

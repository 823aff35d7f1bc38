/*
 * Leafs through the VIP levels and shows, for the one in view, its privileges, its hero and the
 * way towards it. onLoad builds the lines and medals once; after that Refresh only refills them.
 * Refresh runs when the carousel changes and, by way of UpdateUI, on Show and on two events.
 * Derived windows plug in through milestones and showLevel. The carousel's index is the single
 * record of the level in view, and vipIDs turns it into an id.
 */
import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import type { VipRow } from '@content/rows';
import type { Button, Carousel, Label, Layout, Node, Prefab, ProgressBar, Puppet, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { doesWork, type Privilege } from '@game/rules/privileges';
import { UIBase } from '../common/UIBase';
import type { UIVIPDescItem } from './UIVIPDescItem';
import type { UIVipTitleItem } from './UIVipTitleItem';

/** One way towards a level: what the player has, and what it takes. */
export interface Milestone {
  reached: number;
  needed: number;
}

/** The privileges that every player meets in the town and in the shop. */
const LISTED: readonly Privilege[] = [
  VIPItemType.FreeYuanbaoADs,
  VIPItemType.GoldChestADs,
  VIPItemType.SupremeChestADs,
  VIPItemType.DailyResources,
  VIPItemType.CoinADs,
  VIPItemType.TokenADs,
  VIPItemType.YuanbaoADs,
  VIPItemType.FreeQuickFights,
  VIPItemType.OfflineCoins,
  VIPItemType.EscortTokens,
  VIPItemType.BuildingOutput,
  VIPItemType.TenDrawsPrice,
];

/** The base of windows that leaf through the VIP levels. Derived windows show what a level gives. */
export abstract class VipWindow extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_levels!: Carousel;
  m_titlePrefab!: Prefab<UIVipTitleItem>;
  m_leftBtn!: Button;
  m_rightBtn!: Button;
  /** "Distance to VIP 3 progress" */
  m_nextLabel!: Label;
  /** The hero of the level in view stands on the carpet, the magistrate bows to him. */
  m_hero!: Puppet;
  m_carpet!: Node;
  m_magistrate!: Sprite;
  readonly m_bars: ProgressBar[] = [];
  readonly m_barLabels: Label[] = [];
  /** What a level allows, line by line. */
  m_lines!: Layout;
  m_linePrefab!: Prefab<UIVIPDescItem>;

  /** All levels, the lowest first. */
  protected readonly vipIDs: number[] = [];
  private lines: UIVIPDescItem[] = [];
  private medals: UIVipTitleItem[] = [];

  /** The level in view. */
  protected get vipID(): number {
    // The medals are made in the order of vipIDs, so the carousel's index fits both lists.
    return this.vipIDs[this.m_levels.currentIndex];
  }
  protected get shop() {
    return GameDataManager.Instance.ShopData;
  }

  /**
   * Entries are matched to m_bars and m_barLabels by index, so there must not be more of them than
   * bars.
   */
  protected abstract milestones(target: VipRow): Milestone[];
  /**
   * Called on each Refresh, after the common parts are filled and before the lines are laid out.
   */
  protected abstract showLevel(vipID: number, row: VipRow): void;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_leftBtn.onClick(() => this.turn(-1));
    this.m_rightBtn.onClick(() => this.turn(1));
    for (const event of [GEvent.VipUp, GEvent.UpdateShopRedPoints] as const) {
      EventDispacher.Instance.Register(event, () => this.UpdateUI(), this);
    }
    // Privileges that do not work are dropped before the index is counted, so the background
    // alternates without a break among the lines that are made.
    this.lines = LISTED.filter(doesWork).map((type, index) => {
      const line = this.m_linePrefab.make();
      this.m_lines.node.addChild(line.node);
      line.Init(this.shop.VipID, type, index % 2 === 0);
      return line;
    });
    const ids = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip) ?? {});
    // Object.keys gives strings. They become numbers before sorting, as text would put 10 before
    // 9.
    this.vipIDs.push(...ids.map(Number).sort((one, other) => one - other));
    this.medals = this.vipIDs.map((id) => {
      const medal = this.m_titlePrefab.make();
      medal.Init(id);
      return medal;
    });
    // The carousel starts at the player's own level.
    this.m_levels.setCells(
      this.medals.map(({ node }) => node),
      this.vipIDs.indexOf(this.shop.VipID),
    );
    this.m_levels.events.on('changed', () => this.Refresh());
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.UpdateUI();
  }

  override UpdateUI(): void {
    for (const medal of this.medals) medal.UpdateUI();
    this.Refresh();
  }

  private turn(step: number): void {
    this.PlayClickAudio();
    // Refresh hides the arrow at either end, so a step from a visible arrow stays within the list.
    this.m_levels.scrollTo(this.m_levels.currentIndex + step);
  }

  private Refresh(): void {
    const place = this.m_levels.currentIndex;
    this.m_leftBtn.node.active = place > 0;
    this.m_rightBtn.node.active = place < this.vipIDs.length - 1;
    const row = this.row(this.vipID);
    if (!row) return;
    this.showWay();
    this.showHero(row);
    this.m_magistrate.picture = `Textures/vip/bow_${row.Level}`;
    for (const line of this.lines) line.SetVipID(this.vipID);
    this.showLevel(this.vipID, row);
    // SetVipID can switch lines on or off, so the layout has to come after it.
    this.m_lines.layoutNow();
  }

  /** The way to the level in view or, from a level that is reached, to the next one. */
  private showWay(): void {
    const { VipID, MaxVipID } = this.shop;
    // With the player at id 3, a view of 5 aims at 5, while a view of 2 aims at 4. At the top, the
    // sum would point past the last level, so MaxVipID caps it. VipID + 1 has to be the next
    // level, which needs ids without gaps.
    const target = this.row(Math.min(Math.max(this.vipID, VipID + 1), MaxVipID));
    if (!target) return;
    const isAtTop = VipID === MaxVipID;
    const words = { level: `VIP${target.Level}`, after: t('Extra.jindu') };
    this.m_nextLabel.text = isAtTop ? '' : t('caption.wayToLevel', words);
    this.milestones(target).forEach(({ reached, needed }, index) => {
      // A need of 0 counts as met and avoids a division by zero. Otherwise 30 of 120 gives 0.25,
      // and 150 of 120 is held at 1.
      this.m_bars[index].progress = needed ? Math.min(1, reached / needed) : 1;
      // Even at the top, a count that falls short is still shown as numbers.
      const isDone = isAtTop && reached >= needed;
      this.m_barLabels[index].text = isDone ? t('Extra.fulllevel') : `${reached}/${needed}`;
    });
  }

  private showHero({ RewardID }: VipRow): void {
    const hero = RewardID ? ConfigManager.Instance.GetConfigByType(ConfigType.Hero, RewardID) : null;
    // A level without a hero hides puppet and carpet together. The magistrate stays, as his
    // picture follows the level alone.
    this.m_hero.node.active = this.m_carpet.active = hero !== null;
    if (hero) this.m_hero.path = `Actors/${hero.Model}`;
  }

  private row(vipID: number): VipRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID);
  }
}

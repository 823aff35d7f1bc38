import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Label, Layout, Node, Prefab, ScrollView } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { MathUtils } from '@game/Common/MathUtils';
import { give } from '@game/deeds/purse';
import { ActorUtils } from '@game/Fight/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { UIType, WindowID } from '../common/UIEnums';
import { openFeature } from '../common/windowShortcuts';
import { goToChests } from '../mainTask/taskWays';
import { UIHeroState } from './HeroUtils';
import type { UIHeroItem } from './UIHeroItem';

const CARD_SCALE = 1.17;

const roster = () => GameDataManager.Instance.HeroData;

function powerOf(heroID: string): number {
  return ActorUtils.CalculateHeroFightPower(roster().GetHeroLevelByID(heroID), roster().GetHeroStarByID(heroID));
}

/** The page with all heroes: first those whom the player has, the best in front, then those still to be met. */
export class UIHeroPanel extends UIBase {
  override UIType = UIType.Normal;

  m_countLabel!: Label;
  m_exchangeBtn!: ActionButton;
  m_scrollView!: ScrollView;
  m_ownedGrid!: Layout;
  m_lockedGrid!: Layout;
  /** Stands over those whom the player has yet to meet. */
  m_lockedHeading!: Node;
  /** Tells whoever has no hero where they are found. */
  m_nobody!: Node;
  m_drawBtn!: ActionButton;
  m_testButtons!: Node;
  /** Testers win a hero, or a copy of each whom they have. */
  m_testNewBtn!: ActionButton;
  m_testCopiesBtn!: ActionButton;
  m_cardPrefab!: Prefab<UIHeroItem>;

  private readonly cards = new Map<string, UIHeroItem>();

  get ScrollView(): ScrollView {
    return this.m_scrollView;
  }

  /** The cards of the player's heroes in the order in which they stand. */
  get UnlockHeroItems(): Node[] {
    return this.m_ownedGrid.node.children;
  }

  override onLoad(): void {
    this.m_exchangeBtn.onClick(this.OnClickExchange, this);
    this.m_drawBtn.onClick(this.OnClickDraw, this);
    this.m_testButtons.active = AppUtils.IsTest;
    this.m_testNewBtn.onClick(this.OnClickTestNew, this);
    this.m_testCopiesBtn.onClick(this.OnClickTestCopies, this);

    const events = EventDispacher.Instance;
    events.Register(GEvent.UnlockHero, (_name, heroID) => this.UnlockHeroByID(heroID), this);
    events.Register(GEvent.ExchangeSuccess, (_name, heroID) => this.UnlockHeroByID(heroID), this);
    for (const event of [GEvent.UpgradeHeroLevel, GEvent.ResetHeroLevel] as const) {
      events.Register(event, (_name, heroID) => this.refresh(heroID, true), this);
    }
    events.Register(GEvent.UpgradeHeroStar, (_name, heroID) => this.refresh(heroID), this);
    events.Register(GEvent.BuildingAssignHero, (_name, { heroID }) => this.refresh(heroID), this);
    events.Register(GEvent.UpdateBuildingAssignHeros, () => this.refreshAll(), this);
  }

  override onDestroy(): void {
    EventDispacher.Instance.ClearTarget(this);
  }

  override Show(data?: unknown): void {
    if (!this.cards.size) this.build();
    this.UpdateUI();
    super.Show(data);
  }

  override UpdateUI(): void {
    const owned = roster().GetHeroIDListByState(UIHeroState.Activated).length;
    const all = roster().HeroTotalNum();
    this.m_countLabel.text = `${owned}/${all}`;
    this.m_nobody.active = owned === 0;
    this.m_ownedGrid.node.active = owned > 0;
    this.m_lockedHeading.active = this.m_lockedGrid.node.active = owned < all;
  }

  private build(): void {
    for (const [ItemID, { HeroState }] of Object.entries(roster().GetHeroMap())) {
      const card = this.m_cardPrefab.make();
      card.node.scale = CARD_SCALE;
      const grid = HeroState === UIHeroState.Lock ? this.m_lockedGrid : this.m_ownedGrid;
      grid.node.addChild(card.node);
      card.Init({ ItemID, HeroState, IsShowWorking: true });
      this.cards.set(ItemID, card);
    }
    this.sort();
  }

  /** The best quality first, then the strongest; equals stay as they stand. */
  private sort(): void {
    const grid = this.m_ownedGrid.node;
    const ranked = this.owned.map((card) => ({ card, power: powerOf(card.ItemID) }));
    ranked.sort((one, other) => other.card.Quality - one.card.Quality || other.power - one.power);
    ranked.forEach(({ card }, place) => {
      if (grid.children[place] !== card.node) card.node.siblingIndex = place;
    });
  }

  private get owned(): UIHeroItem[] {
    return this.UnlockHeroItems.map((node) => this.cardOf(node)!);
  }

  private cardOf(node: Node): UIHeroItem | undefined {
    return [...this.cards.values()].find((card) => card.node === node);
  }

  private isOwned(card: UIHeroItem): boolean {
    return card.node.parent === this.m_ownedGrid.node;
  }

  /** Somebody has joined: his card moves up to the others. */
  UnlockHeroByID(heroID: string | number): void {
    const card = this.cards.get(String(heroID));
    if (!card || this.isOwned(card)) return;
    card.UpdateUI();
    this.m_ownedGrid.node.addChild(card.node);
    this.sort();
    this.UpdateUI();
  }

  private refresh(heroID: string | number, mayOvertake = false): void {
    const card = this.cards.get(String(heroID));
    if (!card || !this.isOwned(card)) return;
    card.UpdateUI();
    if (mayOvertake) this.sort();
  }

  private refreshAll(): void {
    for (const card of this.owned) card.UpdateUI();
  }

  GetNextUnlockHeroIDBySelf(heroID: string | number): string | null {
    return this.neighbourOf(heroID, 1);
  }

  GetLastUnlockHeroIDBySelf(heroID: string | number): string | null {
    return this.neighbourOf(heroID, -1);
  }

  /** Behind the last one the first comes again. */
  private neighbourOf(heroID: string | number, step: number): string | null {
    const { owned } = this;
    const place = owned.findIndex((card) => card.ItemID === String(heroID));
    return place < 0 ? null : owned[(place + step + owned.length) % owned.length].ItemID;
  }

  OnClickExchange(): void {
    this.PlayClickAudio();
    const level = ConfigManager.Instance.GetSettingConfigValueByID('HeroExchangeUnlock');
    const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    const town = ConfigManager.Instance.GetConfigByType(ConfigType.Level, LevelID);
    if (town && town.Index < level) UIManager.Instance.ShowTips(t('main.unlockTips', { level }));
    else openFeature(WindowID.UIHeroExchangeDialog);
  }

  OnClickDraw(): void {
    this.PlayClickAudio();
    goToChests();
  }

  OnClickTestNew(): void {
    const strangers = roster().GetHeroIDListByState(UIHeroState.Lock);
    const [id] = MathUtils.getRandomArrayElements(strangers, 1);
    if (id) give({ kind: ItemGoodsType.Hero, amount: 1, id });
    this.UpdateUI();
  }

  OnClickTestCopies(): void {
    const friends = roster().GetHeroIDListByState(UIHeroState.Activated);
    give(...friends.map((id) => ({ kind: ItemGoodsType.Hero, amount: 1, id })));
    this.UpdateUI();
  }
}

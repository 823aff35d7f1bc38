/*
 * Keeps one place for each hero in two grids, and fills, orders and moves them as the player's
 * heroes change. The grid in which a place's node stands decides whether the hero counts as owned
 * here: isOwned, owned and the search for neighbours read it instead of the save data. The first
 * Show builds the places; later, events refresh, move and sort them. Each OnUpdate then decides
 * which cards are seen from the scroll position.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { type Label, type Layout, type Node, type Prefab, type ScrollView, spareTime } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { MathUtils } from '@game/Common/MathUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { give } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIHeroState } from '@game/rules/heroes';
import { UIBase } from '../common/UIBase';
import { goToChests } from '../mainTask/taskWays';
import { HeroPlace } from './HeroPlace';
import type { Scribbler } from './Scribbler';
import type { UIHeroItem } from './UIHeroItem';

/** Cards that stand side by side. */
const ROW = 3;

const roster = () => GameDataManager.Instance.HeroData;

/** The page with all heroes: first those whom the player has, the best in front, then those still to be met. */
export class UIHeroPanel extends UIBase {
  override UIType = UIType.Normal;

  m_countLabel!: Label;
  m_exchangeBtn!: ActionButton;
  m_scrollView!: ScrollView;
  m_ownedGrid!: Layout;
  m_lockedGrid!: Layout;
  /** The heading over the heroes whom the player has yet to meet. */
  m_lockedHeading!: Node;
  /** Tells a player without heroes where they are found. */
  m_nobody!: Node;
  m_drawBtn!: ActionButton;
  m_testButtons!: Node;
  /** Gives testers a new hero, or a copy of each whom they have. */
  m_testNewBtn!: ActionButton;
  m_testCopiesBtn!: ActionButton;
  m_cardPrefab!: Prefab<UIHeroItem>;
  m_scribbler!: Scribbler;

  /**
   * Keyed by the ID as a string. Events may bring numbers, and a Map tells 7 from '7', so each
   * lookup goes through String().
   */
  private readonly places = new Map<string, HeroPlace>();

  get ScrollView(): ScrollView {
    return this.m_scrollView;
  }

  /** The places of the player's heroes in their order. */
  get UnlockHeroItems(): Node[] {
    return this.m_ownedGrid.node.children;
  }

  override onLoad(): void {
    this.m_exchangeBtn.onClick(this.OnClickExchange, this);
    this.m_drawBtn.onClick(this.OnClickDraw, this);
    this.m_testButtons.active = AppUtils.IsTest;
    this.m_testNewBtn.onClick(this.OnClickTestNew, this);
    this.m_testCopiesBtn.onClick(this.OnClickTestCopies, this);

    // Worked out whenever it is called, so a hero who has joined or scrolled away since is no
    // longer among the victims.
    this.m_scribbler.findVictims = () =>
      [...this.places.values()].filter((place) => !this.isOwned(place) && place.isSeen && !place.isScribbledOn);

    const events = EventDispacher.Instance;
    // Should both this event and ExchangeSuccess come for one hero, the second finds him owned
    // already and changes nothing.
    events.Register(GEvent.UnlockHero, (_name, heroID) => this.UnlockHeroByID(heroID), this);
    events.Register(GEvent.ExchangeSuccess, (_name, heroID) => this.UnlockHeroByID(heroID), this);
    events.Register(GEvent.UpgradeHeroLevel, (_name, heroID) => this.refresh(heroID, true), this);
    events.Register(GEvent.ResetHeroLevel, (_name, heroID) => this.refresh(heroID, true), this);
    events.Register(GEvent.UpgradeHeroStar, (_name, heroID) => this.refresh(heroID), this);
    events.Register(GEvent.BuildingAssignHero, (_name, { heroID }) => this.refresh(heroID), this);
    events.Register(GEvent.UpdateBuildingAssignHeros, () => this.refreshAll(), this);
  }

  override Show(data?: unknown): void {
    // Places are built once and kept; showing the page again only renews the counts and headings.
    if (!this.places.size) this.build();
    this.UpdateUI();
    super.Show(data);
  }

  override UpdateUI(): void {
    const owned = roster().GetHeroIDListByState(UIHeroState.Activated).length;
    const all = roster().HeroTotalNum();
    this.m_countLabel.text = `${owned}/${all}`;
    this.m_nobody.active = owned === 0;
    this.m_ownedGrid.node.active = owned > 0;
    this.m_lockedHeading.active = this.m_lockedGrid.node.active = this.m_scribbler.node.active = owned < all;
  }

  private build(): void {
    // A sample card that only serves to give the places their size. It goes once all of them are
    // made.
    const cardSize = this.m_cardPrefab.make().node;
    for (const [heroID, { HeroState }] of Object.entries(roster().GetHeroMap())) {
      const place = new HeroPlace(heroID, this.m_cardPrefab, cardSize);
      const grid = HeroState === UIHeroState.Lock ? this.m_lockedGrid : this.m_ownedGrid;
      grid.node.addChild(place.node);
      this.places.set(heroID, place);
    }
    cardSize.destroy();
    this.sort();
    const locked = [...this.places.values()].filter((place) => !this.isOwned(place));
    // Queued after sorting, so the player's heroes are prepared first, in the order in which they
    // stand on the page.
    for (const place of [...this.owned, ...locked]) spareTime.push(() => place.prepare());
  }

  /** The best quality first, then the strongest; equals stay as they stand. */
  private sort(): void {
    const grid = this.m_ownedGrid.node;
    // Power is read once for each place, not again at every comparison.
    const ranked = this.owned.map((place) => ({ place, power: place.power }));
    // Quality outweighs power: quality 4 with power 100 stands before quality 3 with power 900.
    ranked.sort((one, other) => other.place.quality - one.place.quality || other.power - one.power);
    // Goes from the front, so the places before index are already final. If A, B, C should become
    // C, A, B, moving C to the front is enough, and A and B are left alone.
    for (const [index, { place }] of ranked.entries()) {
      if (grid.children[index] !== place.node) place.node.siblingIndex = index;
    }
  }

  private get owned(): HeroPlace[] {
    // The children of the grid hold the order; this map turns it into lookups for the filter and
    // the sort below.
    const order = new Map(this.UnlockHeroItems.map((node, index) => [node, index]));
    const places = [...this.places.values()].filter(({ node }) => order.has(node));
    return places.sort((one, other) => order.get(one.node)! - order.get(other.node)!);
  }

  private isOwned(place: HeroPlace): boolean {
    return place.node.parent === this.m_ownedGrid.node;
  }

  /**
   * Cards are there as long as they can be seen. Those that were never seen come one a frame, a little ahead of the eye;
   * where it is there already a whole row comes.
   */
  override OnUpdate(): void {
    const { offset, node } = this.m_scrollView;
    let newcomers = 0;
    for (const place of this.places.values()) {
      // Distance from the top edge of the view down to the place. The y values shrink going down,
      // hence the minus sign.
      const middle = -(place.node.y + place.node.parent!.y) - offset.y;
      // One card height is added at both ends. With a view of 1000 and cards of 200, near means
      // -200 to 1200, while only 0 to 1000 counts as missed below.
      const isNear = middle > -place.node.height && middle < node.height + place.node.height;
      if (isNear === place.isSeen) continue;
      if (isNear && place.isNew) {
        const isMissed = middle > 0 && middle < node.height;
        // Both kinds share one count. After one newcomer a card ahead of the eye has to wait for a
        // later frame, but cards in sight still come until there are three.
        if (newcomers >= (isMissed ? ROW : 1)) continue;
        newcomers++;
      }
      // Reached only on a change. Cards that leave, and those that were seen before, are not held
      // back by the limit.
      place.isSeen = isNear;
    }
  }

  /** A hero has joined: his card moves up to those of the player's heroes. */
  UnlockHeroByID(heroID: string | number): void {
    const place = this.places.get(String(heroID));
    if (!place || this.isOwned(place)) return;
    place.wipe();
    place.refresh();
    // From here on isOwned and owned count the hero as the player's. The sort has to follow, as it
    // only ranks places in this grid.
    this.m_ownedGrid.node.addChild(place.node);
    this.sort();
    this.UpdateUI();
  }

  /**
   * Strangers are skipped. Only the level events pass mayOvertake; after the others the card keeps
   * its position.
   */
  private refresh(heroID: string | number, mayOvertake = false): void {
    const place = this.places.get(String(heroID));
    if (!place || !this.isOwned(place)) return;
    place.refresh();
    if (mayOvertake) this.sort();
  }

  private refreshAll(): void {
    for (const place of this.owned) place.refresh();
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
    const index = owned.findIndex((place) => place.heroID === String(heroID));
    // The length is added because % keeps a minus sign: with 5 heroes, one step back from index 0
    // gives (0 - 1 + 5) % 5 = 4. A sole hero is his own neighbour, and one who is not owned gives
    // null.
    return index < 0 ? null : owned[(index + step + owned.length) % owned.length].heroID;
  }

  OnClickExchange(): void {
    this.PlayClickAudio();
    const level = ConfigManager.Instance.GetSettingConfigValueByID('HeroExchangeUnlock');
    const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    const town = ConfigManager.Instance.GetConfigByType(ConfigType.Level, LevelID);
    // The tip appears only if the current town is found and its index is below the setting;
    // without a config row the window opens.
    if (town && town.Index < level) UIManager.Instance.ShowTips(t('main.unlockTips', { level }));
    else UIManager.Instance.ShowWindow(WindowID.UIHeroExchangeDialog);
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

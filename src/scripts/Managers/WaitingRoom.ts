import { clock, type Timer, timers, touchInput } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { isShopOpen } from '@game/deeds/offers';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { BaseManager } from '../Common/BaseManager';
import { UIManager } from './UIManager';

/** The reasons for windows that open by themselves, the most important one first. */
export enum Visit {
  /** The greeting of a new town, which nothing in the town can precede: not even a finger holds it up. */
  Arrival,
  /** The town's earnings during an absence, and the day's gift: shown as soon as the player is here. */
  Welcome,
  /** Something that the player has received, or can have for nothing from now on. */
  News,
  /** Something that the player could buy, or do for the game. */
  Offer,
}

/** Opens the window, or returns false when there is no reason for it any more. */
type Enter = () => unknown;

interface Visitor {
  visit: Visit;
  enter: Enter;
}

/** Seconds without any change on the screen or any touch before such a window opens. */
const QUIET = { [Visit.Welcome]: 0, [Visit.News]: 1.5, [Visit.Offer]: 2.5 };
/** Seconds until a finger that has left the screen counts as gone. */
const STILL = 1;
/** Milliseconds from any window that has opened by itself to an offer. */
const OFFER_PAUSE = 60_000;
const TICK = 0.25;

/** Pages and bars, over which a window may open by itself. All others mean that the player is busy. */
const PAGES: ReadonlySet<WindowID> = new Set([
  WindowID.UIMain,
  WindowID.UITerritory,
  WindowID.UITopBar,
  WindowID.UIBottomBar,
  WindowID.UISideBar,
  WindowID.UIChatRoom,
  WindowID.UIHeroPanel,
  WindowID.UIBackpackPanel,
  WindowID.UIJianghuPanel,
  WindowID.UIShopPanel,
  WindowID.UIShopNewPanel,
]);

/**
 * A queue for windows that open by themselves. They wait for a quiet moment: not over a chest, a story, a lesson, a
 * field being edited or any other window, and not under a finger. One opens at a time, and one offer in each visit.
 */
export class WaitingRoom extends BaseManager {
  /** Asks whether the player looks at something in front of the game, such as a video. Managers add their questions. */
  readonly isElsewhere: (() => boolean)[] = [];

  private readonly visitors = new Map<WindowID, Visitor>();
  private quietSeconds = 0;
  private lastVisit = Number.NEGATIVE_INFINITY;
  /** The player's visit has had its offer; others wait for his next one. */
  private hasOffered = false;
  /** Windows that are being fetched, and those that could not be. */
  private readonly coming = new Set<WindowID>();
  private readonly missing = new Set<WindowID>();
  private ticking: Timer | undefined;

  static get Instance(): WaitingRoom {
    return BaseManager.single(WaitingRoom);
  }

  protected override OnStart(): void {
    // A new town is greeted before the player can touch it.
    EventDispacher.Instance.Reside(GEvent.UpdateTerritoryMap, this.letIn, this);
  }

  /**
   * Queues a window, or replaces its older entry. A welcome that is still open is brought up to date at once, and an offer
   * comes once a day.
   */
  Wait(window: WindowID, visit: Visit, enter: Enter): void {
    const windows = UIManager.Instance;
    if (visit === Visit.Offer && GameDataManager.Instance.ShopData.HasOffered(window)) return;
    const open = windows.FindWindow(window);
    if (visit === Visit.Welcome && open && !open.IsClosing) {
      const front = windows.GetTopWindow();
      enter();
      // What the player has opened over it stays there.
      if (front) windows.BringToFront(front);
      return;
    }
    this.visitors.set(window, { visit, enter });
    if (!this.ticking) {
      this.quietSeconds = 0;
      this.ticking = timers.every(TICK, () => this.look(), this);
    }
    this.letIn();
  }

  /** The player has come back after a longer time. */
  BeginVisit(): void {
    this.hasOffered = false;
  }

  override Clear(): void {
    this.visitors.clear();
    this.rest();
  }

  private look(): void {
    this.quietSeconds = this.IsQuiet ? this.quietSeconds + TICK : 0;
    this.letIn();
  }

  private letIn(): void {
    const [next] = [...this.visitors].sort(([, one], [, other]) => one.visit - other.visit);
    if (!next) return;
    const [window, { visit, enter }] = next;
    if (!this.isTimeFor(visit) || (visit !== Visit.Arrival && !this.isHere(window))) return;
    this.visitors.delete(window);
    this.quietSeconds = 0;
    if (!this.visitors.size) this.rest();
    if (enter() === false) return;
    this.lastVisit = clock.now();
    if (visit !== Visit.Offer) return;
    this.hasOffered = true;
    GameDataManager.Instance.ShopData.NoteOffer(window);
  }

  /**
   * Whether a window can open at once. If not, it is fetched, and a quiet moment is looked for anew when it has come:
   * the player may have gone on by then.
   */
  private isHere(window: WindowID): boolean {
    const windows = UIManager.Instance;
    if (windows.AreAtHand([window]) || this.missing.delete(window)) return true;
    if (this.coming.has(window)) return false;
    this.coming.add(window);
    const arrive = () => this.coming.delete(window);
    const fail = () => {
      arrive();
      // An offer can be done without. Who sends anything else knows what to do when it can't be shown.
      if (this.visitors.get(window)?.visit === Visit.Offer) this.visitors.delete(window);
      else this.missing.add(window);
    };
    windows.PreloadWindows([window], arrive, fail);
    return false;
  }

  private isTimeFor(visit: Visit): boolean {
    const home = UIManager.Instance.FindWindow(WindowID.UIMain);
    const isAtHome = Boolean(home?.node.active);
    if (visit === Visit.Arrival) return isAtHome && this.isFree;
    if (!this.IsQuiet || this.quietSeconds < QUIET[visit]) return false;
    if (visit !== Visit.Offer) return true;
    const isPauseOver = Math.abs(clock.now() - this.lastVisit) >= OFFER_PAUSE;
    return isAtHome && isPauseOver && !this.hasOffered && !home?.HasPresent && isShopOpen();
  }

  /** Whether the player looks at a page of the game, and does nothing. */
  get IsQuiet(): boolean {
    // The name of a new town, and other texts in front of everything.
    const texts = UIManager.Instance.GetRootNodeByUIType(UIType.UITips)?.children ?? [];
    return touchInput.stillSeconds >= STILL && !texts.some(({ active }) => active) && this.isFree;
  }

  /** Whether the player sees one of the game's pages, and nothing else. */
  private get isFree(): boolean {
    const windows = UIManager.Instance;
    const isTownComing = windows.FindWindow(WindowID.UITerritory)?.TerritoryMap.IsLoading;
    if (isTownComing || windows.IsLoadingWindow || this.isElsewhere.some((ask) => ask())) return false;
    const { VisibleWindows: seen } = windows;
    // The overlay of lessons may outlive the last one.
    const isPage = (id: WindowID) => PAGES.has(id) || (id === WindowID.UIGuide && !NewGuideManager.Instance.IsPlaying);
    return seen.length > 0 && seen.every(({ WindowID: id }) => isPage(id));
  }

  private rest(): void {
    this.ticking?.cancel();
    this.ticking = undefined;
  }
}

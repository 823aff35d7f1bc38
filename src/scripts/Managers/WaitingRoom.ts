import { clock, type Timer, timers, touchInput } from '@engine';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { BaseManager } from '../Common/BaseManager';
import { UIManager } from './UIManager';

/** Why a window opens although nobody has called it; what matters more to the player comes first. */
export enum Visit {
  /** What his town has earned without him, and the day's gift: they come as soon as he is here. */
  Welcome,
  /** Something that he has got. */
  News,
  /** Something that he could buy, or do for us. */
  Offer,
}

interface Visitor {
  visit: Visit;
  enter: () => void;
}

/** Seconds in which nothing else has happened, neither on the screen nor under the finger. */
const QUIET: Record<Visit, number> = { [Visit.Welcome]: 0, [Visit.News]: 1.5, [Visit.Offer]: 2.5 };
/** A finger that has just left the screen may come back at once. */
const STILL = 1;
/** Whoever has just refused an offer hears of the next one later, in milliseconds. */
const OFFER_PAUSE = 180_000;
const TICK = 0.25;

/** Pages and bars: over these somebody may come in. Everything else is something that the player does. */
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
 * Whatever opens by itself waits here for a quiet moment: it never comes up over a chest, a story, a lesson, a field in
 * which somebody types or any other window, nor under a finger that is busy. One comes in at a time.
 */
export class WaitingRoom extends BaseManager {
  private readonly visitors = new Map<WindowID, Visitor>();
  private quietSeconds = 0;
  private lastOffer = Number.NEGATIVE_INFINITY;
  private ticking: Timer | undefined;

  static get Instance(): WaitingRoom {
    return BaseManager.single(WaitingRoom);
  }

  /** `enter` opens the window, unless there is no reason for it any more. One that waits already comes with the latest news. */
  Wait(window: WindowID, visit: Visit, enter: () => void): void {
    this.visitors.set(window, { visit, enter });
    if (this.ticking) return;
    this.quietSeconds = 0;
    this.ticking = timers.every(TICK, () => this.look(), this);
    this.letIn();
  }

  override Clear(): void {
    this.visitors.clear();
    this.rest();
  }

  private look(): void {
    this.quietSeconds = isQuiet() ? this.quietSeconds + TICK : 0;
    this.letIn();
  }

  private letIn(): void {
    if (!isQuiet()) return;
    const [next] = [...this.visitors].sort(([, one], [, other]) => one.visit - other.visit);
    if (!next) return;
    const [window, { visit, enter }] = next;
    if (this.quietSeconds < QUIET[visit] || (visit === Visit.Offer && !this.isTimeForOffer)) return;
    this.visitors.delete(window);
    this.quietSeconds = 0;
    if (visit === Visit.Offer) this.lastOffer = clock.now();
    if (!this.visitors.size) this.rest();
    enter();
  }

  /** Offers come at home only, and not one after the other. */
  private get isTimeForOffer(): boolean {
    const isAtHome = UIManager.Instance.FindWindow(WindowID.UIMain)?.node.active;
    return Boolean(isAtHome) && Math.abs(clock.now() - this.lastOffer) >= OFFER_PAUSE;
  }

  private rest(): void {
    this.ticking?.cancel();
    this.ticking = undefined;
  }
}

function isQuiet(): boolean {
  const windows = UIManager.Instance;
  if (touchInput.stillSeconds < STILL || windows.IsLoadingWindow) return false;
  // The name of a new town, and whatever else is written over everything.
  const isTold = windows.GetRootNodeByUIType(UIType.UITips)?.children.some(({ active }) => active);
  const { VisibleWindows: seen } = windows;
  // The overlay of lessons may outlive the last one.
  const isFree = (id: WindowID) => PAGES.has(id) || (id === WindowID.UIGuide && !NewGuideManager.Instance.IsPlaying);
  return !isTold && seen.length > 0 && seen.every(({ WindowID: id }) => isFree(id));
}

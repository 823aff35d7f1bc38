import {
  backOut,
  Component,
  type HollowMask,
  type Node,
  type Puppet,
  type Rect,
  run,
  ScrollView,
  scaleTo,
  sequence,
  touchInput,
} from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import type { Target } from '@game/NewGuide/GuideData';
import { turnAt } from '../common/FingerTip';
import { UIBase } from '../common/UIBase';

/** Seconds after which the screen can be touched again when there is nothing to point at. */
const PATIENCE = 3;
/** The same while the player only watches. */
const LONG_PATIENCE = 12;
/** Seconds after which a player who doesn't do what he is asked may touch everything. */
const OBSTINACY = 25;
/** How often it looks whether something lies over the target. */
const GLANCE = 0.2;
const DARKNESS = 178;
/** The same while the narrator speaks of what can be seen, and over a window that has to be read. */
const DARKNESS_OF_SPEECH = 110;
const DARKNESS_OVER_WORDS = 50;
/** By how much it gets darker or lighter in a second. */
const DUSK = 600;
const MARGIN = 10;
/** How far at most the hand points beside the middle of its target. */
const ASIDE = { x: 80, y: 24 };
/** A target that moves less than this from frame to frame stands still. */
const REST = 1;

const middleOf = ({ x, y, width, height }: Rect) => ({ x: x + width / 2, y: y + height / 2 });

/** Pages and dialogs have words to be read; in the town only the way matters. */
const TOWN = [WindowID.UITerritory, WindowID.UIMain, WindowID.UIBottomBar];

const isInTown = (node: Node): boolean => TOWN.includes(node.getComponentAround(UIBase)?.WindowID ?? WindowID.None);

/** The list that carries the node up and down, if there is one. */
function listAround(node: Node | null): ScrollView | null {
  if (!node) return null;
  const list = node.getComponent(ScrollView);
  return list?.vertical ? list : listAround(node.parent);
}

/**
 * Darkens everything but what the player is to touch, and lets his finger only there. It follows its target wherever
 * that goes, and never keeps a screen closed for long when there is nothing to be touched.
 */
export class Spotlight extends Component {
  m_hollowMask!: HollowMask;
  m_finger!: Puppet;

  private find: Target | null = null;
  private isWatching = false;
  private showsFinger = true;
  private offset = { x: 0, y: 0 };
  private angle = 0;

  private lit: Rect | null = null;
  private lastPlace = { x: Number.NaN, y: 0 };
  private isReachable = false;
  private untilGlance = 0;
  /** Seconds without anything to be touched, and seconds for which it has pointed. */
  private waited = 0;
  private pointed = 0;

  /** How dark it is to be, and how dark it is by now. */
  private darkness = 0;
  private shade = 0;

  /** Rewards or fireworks are to be seen: the screen stays light until they are over. */
  IsHeldBack = false;

  /** A list that stands still, so that it doesn't carry away what the hand points at. */
  private heldList: ScrollView | null = null;

  /** For how long the target has been nowhere. One that is covered will be seen again. */
  Missing = 0;
  /** Where the target is now, in the world. */
  Bounds: Rect | null = null;

  override onLoad(): void {
    this.m_hollowMask.setOpacity(0);
    this.m_hollowMask.node.on('touchstart', this.beckon, this);
  }

  /** Nothing but the lesson can be touched. */
  cover(): void {
    this.reset();
    this.dim([], DARKNESS_OF_SPEECH);
  }

  /** Everything can be seen, and nothing can be touched for a while. */
  watch(): void {
    this.reset();
    this.isWatching = true;
    this.dim([], 0);
  }

  /** The player can see and touch everything. */
  free(): void {
    this.reset();
    this.open();
  }

  follow(find: Target, showsFinger: boolean, offset = { x: 0, y: 0 }, angle = 0): void {
    this.reset();
    this.find = find;
    this.showsFinger = showsFinger;
    this.offset = offset;
    this.angle = angle;
    this.dim([], 0);
  }

  override onDestroy(): void {
    this.releaseList();
  }

  private reset(): void {
    this.releaseList();
    this.find = this.Bounds = null;
    this.isWatching = false;
    this.lit = null;
    this.lastPlace = { x: Number.NaN, y: 0 };
    this.Missing = this.waited = this.pointed = this.untilGlance = 0;
    this.m_finger.node.active = false;
  }

  /** Each frame, from the window. */
  OnUpdate(seconds: number): void {
    this.grow(seconds);
    if (this.isWatching) this.wait(seconds, LONG_PATIENCE);
    if (!this.find) return;
    const node = this.find();
    const bounds = node?.isValid && node.activeInTree ? node.worldBounds : null;
    this.Bounds = bounds;
    if (!node || !bounds || !this.canBeTouched(node, bounds, seconds)) {
      if (this.lit) this.dim([], 0);
      this.lit = null;
      this.releaseList();
      if (node && bounds && this.waited === 0) this.scrollIntoView(node, bounds);
      this.m_finger.node.active = false;
      this.Missing = bounds ? 0 : this.Missing + seconds;
      this.wait(seconds, PATIENCE);
      return;
    }
    const place = middleOf(bounds);
    const moved = Math.hypot(place.x - this.lastPlace.x, place.y - this.lastPlace.y);
    this.lastPlace = place;
    if (!this.lit && !(moved < REST)) return;
    this.Missing = this.waited = 0;
    this.pointed += seconds;
    this.show(node, bounds);
  }

  private wait(seconds: number, patience: number): void {
    const before = this.waited;
    this.waited += seconds;
    if (before < patience && this.waited >= patience) this.open();
  }

  private show(node: Node, bounds: Rect): void {
    const { x, y } = this.node.fromWorld(bounds.x, bounds.y);
    const { width, height } = bounds;
    const place = middleOf({ x, y, width, height });
    const turn = turnAt(middleOf(bounds));
    // Beside the middle, on the side from which the hand comes: it must not lie on the words.
    const aside = {
      x: Math.min(width * 0.3, ASIDE.x) * (turn < 180 ? 1 : -1),
      y: Math.min(height * 0.2, ASIDE.y) * (turn === 90 || turn === 180 ? 1 : -1),
    };
    this.m_finger.node.setPosition(place.x + aside.x + this.offset.x, place.y + aside.y + this.offset.y);
    this.m_finger.node.angle = this.angle + turn;
    const isObstinate = this.pointed > OBSTINACY;
    const { lit } = this;
    // A button that beats needs no new hole at each beat.
    const fits =
      lit &&
      lit.x <= x &&
      lit.y <= y &&
      lit.x + lit.width >= x + width &&
      lit.y + lit.height >= y + height &&
      lit.width < width + 6 * MARGIN;
    if (fits && !(isObstinate && this.pointed < OBSTINACY + 1)) return;
    this.lit = { x: x - MARGIN, y: y - MARGIN, width: width + 2 * MARGIN, height: height + 2 * MARGIN };
    if (isObstinate) this.open();
    else {
      this.dim([this.lit], isInTown(node) ? DARKNESS : DARKNESS_OVER_WORDS);
      this.holdList(node);
    }
    if (!this.showsFinger || this.m_finger.node.active) return;
    this.m_finger.node.active = true;
    this.m_finger.play('GuideFingerClickAnim', true);
  }

  /** The player has tapped into the dark: the hand points once more at what he is to touch. */
  private beckon(): void {
    const { node } = this.m_finger;
    if (!node.active) return;
    node.stopActions();
    run(node, sequence(scaleTo(0.15, 1.5), scaleTo(0.3, 1, backOut)));
  }

  private scrollIntoView(node: Node, bounds: Rect): void {
    const list = listAround(node);
    if (!list) return;
    const view = list.node.worldBounds;
    const above = bounds.y + bounds.height - (view.y + view.height);
    const below = view.y - bounds.y;
    if (above > 0) list.scrollTo(list.offset.x, list.offset.y - above);
    else if (below > 0) list.scrollTo(list.offset.x, list.offset.y + below);
  }

  private holdList(node: Node): void {
    this.heldList ??= listAround(node);
    if (this.heldList) this.heldList.vertical = false;
  }

  private releaseList(): void {
    if (this.heldList?.isValid) this.heldList.vertical = true;
    this.heldList = null;
  }

  private open(): void {
    this.releaseList();
    this.dim([this.m_hollowMask.node.bounds], 0);
  }

  private dim(holes: readonly Rect[], darkness: number): void {
    const mask = this.m_hollowMask;
    mask.clear();
    mask.fillRects(holes, true);
    this.darkness = darkness;
  }

  private grow(seconds: number): void {
    const wanted = this.IsHeldBack ? 0 : this.darkness;
    if (this.shade === wanted) return;
    const step = seconds * DUSK;
    this.shade += Math.min(Math.max(wanted - this.shade, -step), step);
    this.m_hollowMask.setOpacity(this.shade);
  }

  /** Whether a finger would reach the target if the darkness weren't there. */
  private canBeTouched(node: Node, bounds: Rect, seconds: number): boolean {
    this.untilGlance -= seconds;
    if (this.untilGlance > 0) return this.isReachable;
    this.untilGlance = GLANCE;
    const { node: dark } = this.m_hollowMask;
    const { hitTest } = dark;
    const { x, y } = middleOf(bounds);
    dark.hitTest = () => false;
    this.isReachable = [y, bounds.y + bounds.height / 4].some((height) => {
      const touched = touchInput.nodeAt(x, height);
      return touched !== null && (touched.isWithin(node) || node.isWithin(touched));
    });
    dark.hitTest = hitTest;
    return this.isReachable;
  }
}

import { assets, Component, DESIGN_HEIGHT, director, lineIsBack, Node, type Point, system, touchInput } from '@engine';
import { askForNewPage } from '@game/Common/askToRetry';
import { t } from '@game/Common/i18n';
import { GameBundles } from '@game/Common/ResUtils';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { shopWindow } from '@game/Common/windowsByHost';
import { type SkillTipsData, type TaskFinishedData, UIOverlays } from '@game/Managers/UIOverlays';
import { takeWayOut } from '@game/Managers/wayOut';
import type { UIBase } from '@game/ui/common/UIBase';
import type { Title } from '@game/ui/common/UITitle';
import type { ShowDataOf, WindowOf } from '@game/ui/common/Windows';
import { LoaderManager, type LoadProgress } from '../Common/LoaderManager';

/** A call of `ShowWindow` for a window whose code or pictures are still being loaded. */
interface Request {
  data: unknown;
  onShown: ((window: UIBase) => void) | undefined;
  onFail: (() => void) | undefined;
  /** The touch by which the player asked for the window. Undefined if code waits for it: then it opens in any case. */
  wish: object | undefined;
  /** Where that touch was, for the sign of waiting. */
  finger: Point | undefined;
  /** Set when loading has failed once. */
  isLate?: boolean;
}

/** Windows that show what the player has received: they open however late they are loaded. */
const NEWS: ReadonlySet<WindowID> = new Set([
  WindowID.UIExchangeSuccessDialog,
  WindowID.UIFinishLevelCelebration,
  WindowID.UIFragmentsRewardDialog,
  WindowID.UIGetBattlePassRewardDialog,
  WindowID.UIGetRewardDialog,
  WindowID.UIHeroUnlock,
  WindowID.UIHubiaoMopUpDialog,
  WindowID.UIRewardDialog,
  WindowID.UIShareAd,
  WindowID.UISkillUnlock,
  WindowID.UISkillUp,
]);

const LAYERS = Object.values(UIType).filter((type) => typeof type === 'number');

/** The windows' classes stand on the floor above: their objects are known by their number. */
const isWindow = (component: Component): component is UIBase => 'WindowID' in component;

/** Seconds during which a new window ignores touches, as they were meant for what was there before. */
const SURPRISE = 0.35;

/** Seconds. Windows skip longer frames, in which their animations would only jump. */
const LONGEST_FRAME = 0.1;

/**
 * Keeps the game's windows: opens them by their `WindowID`, stacks them in their layers, and closes them. Its node with
 * the layers outlives scenes.
 */
export class UIManager extends Component {
  private static instance: UIManager | undefined;

  readonly PrefabPathRoot = 'Prefabs/UI/';
  readonly PrefabBundle = GameBundles.basic;

  /** Whether a lesson is running, whose window stays when all others are closed. `NewGuideManager` sets it. */
  static isInLesson = (): boolean => false;

  private readonly roots = new Map<UIType, Node>();
  /** Every open window, shown or hidden, in the order in which they were opened. */
  private readonly windows = new Map<WindowID, UIBase>();
  private readonly requests = new Map<WindowID, Request[]>();
  private overlays!: UIOverlays;

  static get Instance(): UIManager {
    if (!UIManager.instance?.isValid) {
      const node = new Node('UIManager');
      UIManager.instance = node.addComponent(UIManager);
      UIManager.instance.Init();
      director.persist(node);
    }
    return UIManager.instance;
  }

  get ScreenWidth(): number {
    return director.visibleWidth;
  }

  get ScreenHeight(): number {
    return director.visibleHeight;
  }

  /** How much higher the screen is than the one for which the game was drawn. */
  get HeightScale(): number {
    return this.ScreenHeight / DESIGN_HEIGHT;
  }

  /** Whether a window that was asked for is still being loaded. */
  get IsLoadingWindow(): boolean {
    return this.requests.size > 0;
  }

  get CanvasNode(): Node | null {
    return director.scene?.find('Canvas') ?? null;
  }

  private Init(): void {
    console.log(`ScreenWidth:${this.ScreenWidth} ScreenHeight:${this.ScreenHeight}`);
    for (const type of LAYERS) {
      const root = new Node(`RootNode_${UIType[type]}`);
      root.zIndex = type;
      this.roots.set(type, root);
      this.node.addChild(root);
    }
    this.overlays = new UIOverlays(this.roots.get(UIType.UITips)!, this.roots.get(UIType.UIRiseTips)!);
    this.fitToScreen();
    director.events.on('resized', this.fitToScreen, this);
    director.events.on('escaped', takeWayOut, this);
  }

  override onDestroy(): void {
    director.events.off('resized', this.fitToScreen, this);
    director.events.off('escaped', takeWayOut, this);
  }

  override update(seconds: number): void {
    if (seconds > LONGEST_FRAME) return;
    for (const window of [...this.windows.values()]) if (window.isValid && window.node.active) window.OnUpdate(seconds);
  }

  /**
   * Opens a window, or shows an open one again with new data. A window that is not in memory opens a little later: rely
   * on `onShown`, not on the result.
   */
  ShowWindow<ID extends WindowID>(
    id: ID,
    data?: ShowDataOf<ID>,
    onShown?: (window: WindowOf<ID>) => void,
    onFail?: () => void,
  ): WindowOf<ID> | null {
    if (!this.CanvasNode) return this.refuse(`the scene has no node "Canvas" for ${WindowID[id]}`, [{ onFail }]);
    if (!this.isWindow(id)) return this.refuse(`id == null ${id}`, [{ onFail }]);
    this.goOn(id);
    const isWish = !onShown && !onFail && !NEWS.has(id);
    const touch = touchInput.current;
    const finger = touch && { x: touch.finger.x, y: touch.finger.y };
    const request: Request = {
      data,
      onShown: onShown as Request['onShown'],
      onFail,
      wish: isWish ? touch : undefined,
      finger,
    };
    const open = this.windows.get(id);
    if (open && !open.IsClosing) return this.place(open, id, [request]) as WindowOf<ID>;
    const waiting = this.requests.get(id);
    if (waiting) {
      waiting.push(request);
      return null;
    }
    this.requests.set(id, [request]);
    this.fetch(id);
    this.tellOfWaiting();
    return this.FindWindow(id);
  }

  private fetch(id: WindowID): void {
    LoaderManager.Instance.LoadBundlePrefabObj(this.GetUIPath(id), (node) => this.take(id, node), this.PrefabBundle);
  }

  /** Shows a sign of waiting where the player has tapped. A further tap leaves it as it is. */
  private tellOfWaiting(): void {
    const finger = [...this.requests.values()].flat().find((request) => request.finger)?.finger;
    const { waiting } = this.overlays;
    if (!finger) waiting.hide();
    else if (!waiting.isShown) waiting.show(this.roots.get(UIType.UITips)!, { x: 0, y: 0 }, finger);
  }

  /** Whether these windows are in memory, so that they open at once. */
  AreAtHand(ids: readonly WindowID[]): boolean {
    const bundle = assets.bundle(this.PrefabBundle);
    return ids.every((id) => bundle?.get(this.GetUIPath(id), 'prefab'));
  }

  /** Loads windows, so that they open at once. */
  PreloadWindows(
    ids: readonly WindowID[],
    onDone?: () => void,
    onFail?: (error: Error) => void,
    onProgress?: LoadProgress,
  ): void {
    const finish = (prefabs: unknown) => {
      if (prefabs) {
        onDone?.();
        return;
      }
      console.error('UIManager preload windows failed...');
      onFail?.(new Error('UIManager preload windows failed...'));
    };
    const paths = ids.map((id) => this.GetUIPath(id));
    LoaderManager.Instance.LoadBundleResArray(paths, this.PrefabBundle, 'prefab', finish, onProgress);
  }

  PreloadMain(onDone?: () => void, onFail?: (error: Error) => void, onProgress?: LoadProgress): void {
    this.overlays.waiting.fetch();
    const home = [WindowID.UIMain, WindowID.UIBottomBar, WindowID.UITopBar, WindowID.UISideBar];
    this.PreloadWindows(home, onDone, onFail, onProgress);
  }

  PreloadBottom(onDone?: () => void, onFail?: (error: Error) => void, onProgress?: LoadProgress): void {
    const pages = [shopWindow(), WindowID.UIHeroPanel, WindowID.UIBackpackPanel, WindowID.UIJianghuPanel];
    this.PreloadWindows(pages, onDone, onFail, onProgress);
  }

  PreloadCommon(onDone?: () => void, onFail?: (error: Error) => void, onProgress?: LoadProgress): void {
    this.overlays.fetchTitle();
    const dialogs = [WindowID.UIBuildingLevelUp, WindowID.UIBuildingOccupy, WindowID.UIMainTaskInfo];
    this.PreloadWindows(dialogs, onDone, onFail, onProgress);
  }

  /** An open window, shown or hidden. */
  FindWindow<ID extends WindowID>(id: ID): WindowOf<ID> | null {
    return (this.windows.get(id) as WindowOf<ID> | undefined) ?? null;
  }

  /** Whether a window is open, or will be when it has been loaded. */
  IsComingOrOpen(id: WindowID): boolean {
    return this.windows.has(id) || this.requests.has(id);
  }

  /** Hides a window but keeps it; one that is still popping in stays. */
  HideWindow(id: WindowID): void {
    const window = this.windows.get(id);
    if (window?.node.active && !window.IsAnimation) window.Hide();
  }

  DestroyWindow(id: WindowID, withoutAnimation = false): void {
    const window = this.windows.get(id);
    if (!window) {
      this.forgetWishes((_wish, late) => late === id);
      return;
    }
    this.goOn();
    if (withoutAnimation) window.CloseUIAnimType = UIAnimType.None;
    window.Close();
    // A listener for the closing may have opened the window anew.
    if (this.windows.get(id) === window) this.windows.delete(id);
  }

  /** Forgets all windows that are still being loaded. */
  Clear(): void {
    this.requests.clear();
    this.tellOfWaiting();
  }

  /** Closes all windows but those named; a running guide keeps its own. */
  DestroyAllWindows(keepNames: readonly string[] = [], withoutAnimation = false): void {
    this.forgetWishes(() => true);
    for (const id of [...this.windows.keys()]) {
      if (keepNames.includes(WindowID[id])) continue;
      if (id === WindowID.UIGuide && UIManager.isInLesson()) continue;
      this.DestroyWindow(id, withoutAnimation);
    }
  }

  /** Hides all windows but those named. */
  CloseAllWindows(keepNames: readonly string[] = []): void {
    for (const [id, window] of [...this.windows]) if (!keepNames.includes(WindowID[id])) window.Hide();
  }

  DestroyAllDialogs(): void {
    for (const [id, window] of [...this.windows]) if (window.UIType === UIType.Dialog) this.DestroyWindow(id);
  }

  GetRootNodeByUIType(type: UIType): Node | null {
    return this.roots.get(type) ?? null;
  }

  /** The order number that puts a window in front of the others of its layer. */
  GetTopWindowZIndex(type: UIType): number {
    const others = this.VisibleWindows.filter((window) => window.UIType === type);
    return Math.max(type, ...others.map((window) => window.node.zIndex + 1));
  }

  /** The foremost window, leaving aside the bars that are always there. */
  GetTopWindow(): UIBase | null {
    let top: UIBase | null = null;
    for (const window of this.VisibleWindows) {
      if (window.UIType !== UIType.Fixed && (!top || window.node.zIndex > top.node.zIndex)) top = window;
    }
    return top;
  }

  GetUIPath(id: WindowID): string {
    return this.PrefabPathRoot + WindowID[id];
  }

  BringToFront(window: UIBase): void {
    this.GetRootNodeByUIType(window.UIType)?.addChild(window.node);
    window.node.zIndex = this.GetTopWindowZIndex(window.UIType);
  }

  /** One line in the middle of the screen, for refusals and confirmations. */
  ShowTips(text: string, holdSeconds = 1): void {
    this.overlays.showTips(text, holdSeconds);
  }

  /** Letters that rise from a node, or from another place in the space of its parent. */
  ShowRiseTips(
    anchor: Node,
    text: string,
    fontSize?: number,
    color?: string,
    position?: Point,
    onDone?: () => void,
  ): void {
    this.overlays.showRiseTips(anchor, text, fontSize, color, position, onDone);
  }

  ShowSkillTips(anchor: Node, data: SkillTipsData, position?: Point): void {
    this.overlays.showSkillTips(anchor, data, position);
  }

  HideUISkillTips(): void {
    this.overlays.skillTips.hide();
  }

  /** Large words over the town; `onDone` is called when they have faded, or can't be shown. */
  ShowTitle(title: Title, onDone?: () => void): void {
    this.overlays.showTitle(title, onDone);
  }

  ShowUITaskFinishedTips(data: TaskFinishedData): void {
    this.overlays.showTaskFinished(data);
  }

  HideUITaskFinishedTips(): void {
    this.overlays.taskFinished.hide();
  }

  /** When the player opens or closes a window, the ones that he asked for before are not wanted any more. */
  private goOn(next?: WindowID): void {
    const { current } = touchInput;
    if (current) this.forgetWishes((wish, id) => wish !== current && id !== next);
  }

  /** Forgets windows that are still being loaded, unless code waits for them. */
  private forgetWishes(isOver: (wish: object, id: WindowID) => boolean): void {
    for (const [id, requests] of this.requests) {
      if (requests.every(({ wish }) => wish && isOver(wish, id))) this.requests.delete(id);
    }
    this.tellOfWaiting();
  }

  /** All windows that are not hidden, with bars and pages. */
  get VisibleWindows(): UIBase[] {
    return [...this.windows.values()].filter((window) => window.node.active);
  }

  private isWindow(id: WindowID): boolean {
    return id > WindowID.None && id < WindowID.Max && WindowID[id] !== undefined;
  }

  /** Called when a window has been loaded, or has failed to. */
  private take(id: WindowID, node: Node | null): void {
    const requests = this.requests.get(id);
    if (!requests) {
      node?.destroy();
      return;
    }
    const bundle = assets.bundle(this.PrefabBundle);
    const path = this.GetUIPath(id);
    if (!node && bundle?.has(path, 'prefab') && !bundle.get(path, 'prefab')) {
      this.waitForLine(id, requests);
      return;
    }
    this.requests.delete(id);
    this.tellOfWaiting();
    if (!node) {
      this.refuse(`node is null! id:${WindowID[id]}`, requests);
      return;
    }
    const window = node.components.find(isWindow);
    if (window) {
      this.place(window, id, requests);
      return;
    }
    node.destroy();
    this.refuse(`WindowID :${id} not find`, requests);
  }

  /** Calls `onFail` of the requests that have one. The others get their window when the line is back. */
  private waitForLine(id: WindowID, requests: Request[]): void {
    const patient = requests.filter(({ onFail }) => !onFail);
    if (patient.length) {
      this.requests.set(id, patient);
      void lineIsBack().then(() => this.requests.has(id) && this.fetch(id));
    } else this.requests.delete(id);
    this.tellOfWaiting();
    const hasty = requests.filter(({ onFail }) => onFail);
    if (hasty.length) this.refuse(`node is null! id:${WindowID[id]}`, hasty);
    if (!patient.length) this.ShowTips(t('loading.assetDownloadFailed'));
    // What a newer release has removed never comes.
    void system.services.renew(false);
    // An impatient player has tapped again since.
    if (!patient.length || patient.some(({ isLate }) => isLate)) void askForNewPage();
    for (const request of patient) request.isLate = true;
  }

  /** Shows a window with the latest data that was asked for. */
  private place(window: UIBase, id: WindowID, requests: Request[]): UIBase {
    const { node } = window;
    if (this.windows.get(id) !== window || !node.active) this.letBeSeen(window);
    node.setPosition(0, 0);
    node.scale = 1;
    node.setSize(this.ScreenWidth, this.ScreenHeight);
    window.WindowID = id;
    this.BringToFront(window);
    this.windows.set(id, window);
    window.Show(requests[requests.length - 1].data);
    for (const { onShown } of requests) onShown?.(window);
    return window;
  }

  /**
   * Makes a new window ignore touches for a moment, so that a double tap can't press its buttons. Maps don't need it.
   */
  private letBeSeen(window: UIBase): void {
    if (window.UIType === UIType.Map) return;
    window.node.refusesTouches = true;
    this.scheduleOnce(() => {
      window.node.refusesTouches = false;
    }, SURPRISE);
  }

  private refuse(reason: string, requests: Pick<Request, 'onFail'>[]): null {
    console.error(reason);
    for (const { onFail } of requests) onFail?.();
    return null;
  }

  private fitToScreen(): void {
    const { ScreenWidth: width, ScreenHeight: height } = this;
    this.node.setSize(width, height);
    this.node.setPosition(width / 2, height / 2);
    for (const window of this.windows.values()) window.node.setSize(width, height);
  }
}

import { EnumAudio } from '@content/kinds/sounds';
import { Button, backIn, backOut, Component, call, fadeTo, Node, run, scaleTo, sequence } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';

/** A heap of dark backgrounds would be black: the game can be seen behind two windows as well. */
const SECOND_MASK = 100;

/**
 * The base of all windows; `Data` is what the window is shown with.
 *
 * Its prefab may have a child "mask", the dimmed background, and a child "fgContainer", the panel that pops. A window
 * sets its layer in a field and its animations in `onLoad`.
 */
export class UIBase<Data = unknown> extends Component {
  OpenUIAnimType = UIAnimType.None;
  CloseUIAnimType = UIAnimType.None;
  UIType = UIType.Normal;
  /** Set by the manager before each `Show`. */
  WindowID = WindowID.None;
  ShowData: Data | undefined;

  // Each of these is called once and then forgotten.
  OnShow: (() => void) | undefined;
  OnShowAnimDone: (() => void) | undefined;
  OnHide: (() => void) | undefined;
  OnCloseAnimDone: (() => void) | undefined;

  IsPlayOpenAnim = false;
  /** How dark the background gets, out of 255. */
  mask_opacity = 200;
  /** The node that pops, when the window has no "fgContainer"; without either it is the window itself. */
  m_playAnimNode: Node | null = null;

  private m_UIMask: Node | null = null;
  private isClosing = false;
  /** The window's opening has been reported: showing it once more only brings it up to date. */
  private isSeen = false;

  /** The window is on its way out: opening it now makes a new one. */
  get IsClosing(): boolean {
    return this.isClosing;
  }

  get IsAnimation(): boolean {
    return this.IsPlayOpenAnim;
  }

  get UIMask(): Node | null {
    this.m_UIMask ??= this.node.find('mask');
    return this.m_UIMask;
  }

  /** Before the game has begun, buttons make no sound. */
  get IsPlayClickAudio(): boolean {
    return this.WindowID !== WindowID.UILogin && this.WindowID !== WindowID.UILoading;
  }

  /** For building the window's content; called by the window itself. */
  InitUI(): void {}
  /** For bringing the content up to date; called by the window itself. */
  UpdateUI(): void {}
  /** Each frame while the window can be seen. */
  OnUpdate(_seconds: number): void {}
  /** The window is about to close. */
  OnClose(): void {}

  Show(data?: Data): void {
    this.ShowData = data;
    const name = WindowID[this.WindowID];
    const { zIndex } = this.node;
    console.log(`ShowWindow:${name} index:${zIndex} UIType:${this.UIType} UIAnimType:${this.OpenUIAnimType}`);
    this.m_playAnimNode = this.animatedNode;
    this.SetActive(true);
    UIManager.Instance.BringToFront(this);
    this.callOnce('OnShow');
    EventDispacher.Instance.Dispach(GEvent.ShowUI, this.WindowID, data);
    if (!this.isSeen) DataStatisticsManager.Instance.Click(`ShowUI_${t(`UI.${name}`)}`, this.WindowID);
    this.isSeen = true;
    this.PlayShowAnimation(data);
  }

  PlayShowAnimation(data?: Data): void {
    if (this.OpenUIAnimType !== UIAnimType.Pop) return;
    const mask = this.UIMask;
    if (mask) {
      mask.stopActions();
      mask.opacity = 0;
      run(mask, fadeTo(0.3, this.isOverDarkWindow ? Math.min(this.mask_opacity, SECOND_MASK) : this.mask_opacity));
    }
    this.IsPlayOpenAnim = true;
    const panel = this.animatedNode;
    panel.stopActions();
    panel.scale = 0;
    const finish = () => {
      this.IsPlayOpenAnim = false;
      this.callOnce('OnShowAnimDone');
      EventDispacher.Instance.Dispach(GEvent.ShowUIAnim, this.WindowID, data);
    };
    run(panel, sequence(scaleTo(0.4, 1, backOut), call(finish)));
  }

  Hide(): void {
    this.SetActive(false);
    this.isSeen = false;
    this.callOnce('OnHide');
    EventDispacher.Instance.Dispach(GEvent.HideUI, this.WindowID);
  }

  /** Closes the window for good. Only the manager calls this; a window that wants to go calls `RemoveSelf`. */
  Close(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    console.log(`CloseWindow:${WindowID[this.WindowID]}`);
    this.OnClose();
    EventDispacher.Instance.Dispach(GEvent.CloseUI, this.WindowID);
    this.PlayCloseAnimtion(() => {
      this.node.destroy();
      EventDispacher.Instance.Dispach(GEvent.DestroyUI, this.WindowID);
    });
  }

  PlayCloseAnimtion(onDone: () => void): void {
    // What is hidden has no motion to wait for.
    if (this.CloseUIAnimType !== UIAnimType.Pop || !this.node.activeInTree) {
      onDone();
      return;
    }
    this.refuseTouches();
    const mask = this.UIMask;
    if (mask) {
      mask.stopActions();
      run(mask, fadeTo(0.3, 0));
    }
    const panel = this.animatedNode;
    panel.stopActions();
    panel.scale = 1;
    const finish = () => {
      this.callOnce('OnCloseAnimDone');
      onDone();
    };
    run(panel, sequence(scaleTo(0.3, 0, backIn), call(finish)));
  }

  /** Closes this window, with its animation. */
  RemoveSelf(): void {
    UIManager.Instance.DestroyWindow(this.WindowID);
  }

  /** For the close button, and in most windows for the dimmed background too. */
  OnClickClose(): void {
    this.PlayClickAudio();
    this.RemoveSelf();
  }

  HideSelf(): void {
    UIManager.Instance.HideWindow(this.WindowID);
  }

  SetActive(active: boolean): void {
    this.node.active = active;
  }

  /** Every button of a window clicks. */
  PlayClickAudio(): void {
    if (this.IsPlayClickAudio) AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
  }

  /** Makes the dimmed background a button, in most windows for closing them. */
  protected OnClickMask(callback: () => void): void {
    const button = this.UIMask?.addComponent(Button);
    if (!button) return;
    button.pressedScale = 1;
    button.onClick(callback);
  }

  private get isOverDarkWindow(): boolean {
    const others = this.node.parent?.children ?? [];
    return others.some(({ active, components }) => {
      const window = components.find((one) => one instanceof UIBase);
      return active && window && window !== this && !window.IsClosing && window.UIMask?.active;
    });
  }

  private get animatedNode(): Node {
    return this.node.find('fgContainer') ?? this.m_playAnimNode ?? this.node;
  }

  /** A button that spends and closes must not be pressed again while the window shrinks. */
  private refuseTouches(): void {
    const cover = new Node('cover');
    cover.setSize(this.node.width, this.node.height);
    cover.blocksTouches = true;
    cover.zIndex = Number.MAX_SAFE_INTEGER;
    this.node.addChild(cover);
  }

  private callOnce(name: 'OnShow' | 'OnShowAnimDone' | 'OnHide' | 'OnCloseAnimDone'): void {
    const callback = this[name];
    this[name] = undefined;
    callback?.();
  }
}

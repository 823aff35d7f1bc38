import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { UnlockType } from '@content/kinds/story';
import type { SettingValues } from '@content/rows/settings';
import { Component, type Node } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIMainButtonType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { pulse } from '../common/pulse';
import { UIUtils } from '../common/UIUtils';
import { taskLockTip } from './taskLock';

/** How much of a locked feature can be seen, out of 255. */
const FAR = 150;
/** What can unlock a feature of the game. */
const UNLOCKING = [GEvent.PassLevel, GEvent.SpecificTaskIsShowed, GEvent.SpecificTaskFinished] as const;

/**
 * The base of the buttons that lead to the game's features. A feature is locked until the player reaches a level or has
 * done a main task; a tap on a locked button tells him when.
 *
 * A button says in `Init` what unlocks it, in `Window` what a tap opens, and in `HasRed` when its red point shows.
 */
export class UIBaseButton extends Component {
  UIMainButtonType = UIMainButtonType.None;
  m_redPoint: Node | null = null;
  m_lockPoint: Node | null = null;

  protected m_unlockType = UnlockType.Level;
  protected m_unlockTaskID: string | number = '';
  protected m_LockLevelNum = 0;
  /** The app shows the feature only once it is open; a host always shows its lock. */
  protected comesUnlocked = false;
  /** What a button that a level unlocks says until then. */
  protected levelLockText = 'main.unlockLevelTips';

  get UnlockType(): UnlockType {
    return this.m_unlockType;
  }
  /** The main task that unlocks the button. */
  get UnlockTaskID(): string | number {
    return this.m_unlockTaskID;
  }
  /** The level, counted from 1, from which on the button is unlocked. */
  get LockLevelNum(): number {
    return this.m_LockLevelNum;
  }

  /** What a tap opens. */
  get Window(): WindowID {
    return WindowID.None;
  }

  get IsLock(): boolean {
    if (this.m_unlockType === UnlockType.Level) {
      const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
      const level = ConfigManager.Instance.GetConfigByType(ConfigType.Level, LevelID);
      return level !== null && level.Index < this.m_LockLevelNum;
    }
    // A task that is done but hasn't had its turn on the home screen doesn't count yet.
    if (this.m_unlockType === UnlockType.Task) return !TaskManger.Instance.IsTaskShownAndFinished(this.m_unlockTaskID);
    return false;
  }

  override onLoad(): void {
    this.node.on('click', this.OnClickButton, this);
    for (const event of UNLOCKING) EventDispacher.Instance.Register(event, this.lookForUnlock, this);
    this.Init();
    this.UpdateUI();
  }

  override onDestroy(): void {
    for (const event of UNLOCKING) EventDispacher.Instance.UnRegister(event, this.lookForUnlock, this);
  }

  /** The place for `UnlockBy`. */
  Init(): void {}
  /** Whether something waits behind the button. */
  HasRed(): boolean {
    return false;
  }
  Open(): void {
    UIManager.Instance.ShowWindow(this.Window);
  }

  /** Brings lock, colours and red point up to date. */
  UpdateUI(): void {
    const isLocked = this.IsLock;
    if (this.m_lockPoint) this.m_lockPoint.active = isLocked;
    if (this.m_redPoint) this.m_redPoint.active = !isLocked && this.HasRed();
    UIUtils.SetSpriteStates(this.node, isLocked, true);
    // What is still far away steps back behind the town.
    this.node.opacity = isLocked ? FAR : 255;
    if (this.comesUnlocked && AppUtils.isAppBuild()) this.node.active = !isLocked;
  }

  OnClickButton(): void {
    this.PlayClickAudio();
    if (GameManager.Instance.IsLoadingScene || NewGuideManager.Instance.IsPlaying) return;
    if (this.IsLock) UIManager.Instance.ShowTips(this.LockTip);
    else this.Open();
  }

  PlayClickAudio(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
  }

  /** Calls the eye to the red point once more. */
  RedPointAnimation(): void {
    if (this.m_redPoint) pulse(this.m_redPoint);
  }

  /** The setting names a level or a main task. */
  protected UnlockBy(type: UnlockType, setting: keyof SettingValues): void {
    const value = ConfigManager.Instance.GetSettingConfigValueByID(setting);
    this.m_unlockType = type;
    if (type === UnlockType.Task) this.m_unlockTaskID = value;
    else this.m_LockLevelNum = Number(value);
  }

  /** What a tap on the locked button tells. */
  get LockTip(): string {
    if (this.m_unlockType === UnlockType.Level) return t(this.levelLockText, { level: this.m_LockLevelNum });
    return taskLockTip(this.m_unlockTaskID);
  }

  private lookForUnlock(): void {
    if (this.m_lockPoint?.active && !this.IsLock) this.UpdateUI();
  }
}

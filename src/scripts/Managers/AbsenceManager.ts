import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BaseManager } from '../Common/BaseManager';
import { AudioManager } from './AudioManager';
import { DataStatisticsManager } from './DataStatisticsManager';
import { ShopManager } from './ShopManager';
import { UIManager } from './UIManager';

/** A second of play that takes longer was none, in milliseconds. */
const SLEEP = 60_000;

/** Seconds of play after which the leaving time is written down in case that the page dies without a word. */
const PRECAUTION = 60;

/**
 * Sees the player off when the page goes to the background, and welcomes him back, on every screen and in fights too.
 * It sets to work after the first welcome of a run: a leaving time stamped earlier would cost him what that one pays.
 */
export class AbsenceManager extends BaseManager {
  private showWelcome = () => {};
  private isAtWork = false;
  /** Some hosts tell each coming and going twice. */
  private isAway = false;
  /** He came back in the middle of a fight; the welcome waits for the main screen. */
  private isWelcomeDue = false;
  /** When the last second of play was counted. */
  private lastSecond = 0;

  static get Instance(): AbsenceManager {
    return BaseManager.single(AbsenceManager);
  }

  protected override OnStart(): void {
    const events = EventDispacher.Instance;
    events.Reside(GEvent.AppEnterBackground, this.OnEnterBackground, this);
    events.Reside(GEvent.AppEnterForeground, this.OnEnterForeground, this);
    events.Reside(GEvent.UpdateOnlinePlayTime, this.OnSecond, this);
  }

  override Init(showWelcome: () => void): void {
    this.showWelcome = showWelcome;
    this.isAtWork = true;
    this.isAway = this.isWelcomeDue = false;
    this.lastSecond = clock.now();
  }

  /** The game returns to its start. */
  override Clear(): void {
    this.isAtWork = false;
  }

  OnEnterBackground(): void {
    this.seeOff(clock.now());
  }

  /** Some devices fall asleep without a word to the page: then only their clock tells that the player was away. */
  private OnSecond(): void {
    if (!this.isAtWork) return;
    const last = this.lastSecond;
    this.lastSecond = clock.now();
    if (this.lastSecond - last >= SLEEP) {
      this.seeOff(last);
      this.OnEnterForeground();
    } else if (GameDataManager.Instance.UserData.GetRunningPlayTime() % PRECAUTION === 0) {
      this.stamp(this.lastSecond);
    }
  }

  /**
   * Until then the player was here; what his town earns from then on it earns without him. An absence whose coins still
   * wait for him goes on: otherwise they would be gone if the page closes before he takes them.
   */
  private stamp(time: number): void {
    const { UserData, HangUpData } = GameDataManager.Instance;
    const isWaiting = this.isWelcomeDue || HangUpData.IsOffered;
    const left = isWaiting ? time - 1000 * HangUpData.HangUpDuration : time;
    UserData.SetOfflineTime(left);
    HangUpData.SetOfflineTime(left);
  }

  /** The page may never come back: whatever has to be known then is written now. */
  private seeOff(time: number): void {
    if (!this.isAtWork || this.isAway) return;
    this.isAway = true;
    this.stamp(time);
    const game = GameDataManager.Instance;
    DataStatisticsManager.Instance.UpdateOnlineTime(game.UserData.GetRunningPlayTime());
    game.SaveAll();
    game.flush();
    AudioManager.Instance.PauseMusic();
  }

  OnEnterForeground(): void {
    if (!this.isAway) return;
    this.isAway = false;
    this.lastSecond = clock.now();
    const audio = AudioManager.Instance;
    if (audio.EnablePlayMusic) audio.PlayMusic(audio.CurBgMusicEnum);
    const game = GameDataManager.Instance;
    game.HangUpData.CountAbsence();
    game.CheckNewDay();
    ShopManager.Instance.IsPurchaseing = false;
    this.isWelcomeDue = true;
    if (UIManager.Instance.FindWindow(WindowID.UIBottomBar)) this.Welcome();
  }

  /** The welcome came too late: he was in a fight already. */
  PutOff(): void {
    this.isWelcomeDue = true;
  }

  /** The main screen is there: what waited for it is shown. */
  Welcome(): void {
    if (!this.isWelcomeDue) return;
    this.isWelcomeDue = false;
    this.showWelcome();
  }
}

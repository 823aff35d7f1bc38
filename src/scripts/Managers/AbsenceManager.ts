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
import { WaitingRoom } from './WaitingRoom';

/** Milliseconds. When the next second of play takes longer than this, the device was asleep. */
const SLEEP = 60_000;

/** Milliseconds. Who comes back later than this begins a new visit. */
const BREAK = 1_800_000;

/** Seconds of play between two times at which the leaving time is saved, as a page can die without an event. */
const PRECAUTION = 60;

/**
 * Notes when the player leaves, and welcomes him back, on every screen and in fights too. It starts after the first
 * welcome of a run: an earlier leaving time would cost the player what that one pays.
 */
export class AbsenceManager extends BaseManager {
  private showWelcome = () => {};
  private isAtWork = false;
  /** Some hosts report each coming and going twice. */
  private isAway = false;
  private leftAt = 0;
  /** The player came back during a fight; the welcome waits for the main screen. */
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

  /** Stops noting absences, as the game returns to its start. */
  override Clear(): void {
    this.isAtWork = false;
  }

  OnEnterBackground(): void {
    this.seeOff(clock.now());
  }

  /** Some devices fall asleep without an event: then only the clock tells that the player was away. */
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
   * Saves the time at which the player left; from then on his town's earnings count as an absence. One whose coins he
   * hasn't taken yet goes on: otherwise they would be lost when the page closes before he takes them.
   */
  private stamp(time: number): void {
    const { UserData, HangUpData } = GameDataManager.Instance;
    const isWaiting = this.isWelcomeDue || HangUpData.IsOffered;
    const left = isWaiting ? time - 1000 * HangUpData.HangUpDuration : time;
    UserData.SetOfflineTime(left);
    HangUpData.SetOfflineTime(left);
  }

  /** Saves everything that has to be known if the page never comes back. */
  private seeOff(time: number): void {
    if (!this.isAtWork || this.isAway) return;
    this.isAway = true;
    this.leftAt = time;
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
    if (Math.abs(this.lastSecond - this.leftAt) >= BREAK) WaitingRoom.Instance.BeginVisit();
    const audio = AudioManager.Instance;
    if (audio.EnablePlayMusic) audio.PlayMusic(audio.CurBgMusicEnum);
    const game = GameDataManager.Instance;
    game.HangUpData.CountAbsence();
    game.CheckNewDay();
    ShopManager.Instance.IsPurchaseing = false;
    this.isWelcomeDue = true;
    if (UIManager.Instance.FindWindow(WindowID.UIBottomBar)) this.Welcome();
  }

  /** Keeps the welcome for the main screen, as a fight has begun before it was shown. */
  PutOff(): void {
    this.isWelcomeDue = true;
  }

  /** Shows a welcome that has waited for the main screen. */
  Welcome(): void {
    if (!this.isWelcomeDue) return;
    this.isWelcomeDue = false;
    this.showWelcome();
  }
}

import { type Timer, timers } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { storedCount } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The running recording of the screen, and how many recordings the player has shared today. */
export class SaveData_RecordScreen extends BaseData {
  /** Seconds recorded so far; the caller resets them when a recording starts. */
  timeTick = 0;
  /** The path of the last recording on the host. */
  videoPath = '';
  isStart = false;
  /** The game has started the recording, with a fight or a reward. */
  isAutoRecord = false;
  /** The player has started the recording. */
  isClickRecord = false;

  private m_recordNum = saved('recordNumForUIProp', storedCount);
  /** The day on which a recording was last shared. */
  private m_recordTime = saved('recordUIPropTime', storedCount);
  private timer: Timer | undefined;

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  /** Resets only the shares: a recording may run over midnight. */
  override OnNewDay(): void {
    if (this.m_recordTime <= 0 || TimeUtils.IsToday(this.m_recordTime)) return;
    this.m_recordNum = 0;
    this.m_recordTime = 0;
    this.SaveData();
  }

  /** Recordings shared today. */
  get RecordNum(): number {
    return this.m_recordNum;
  }
  set RecordNum(count: number) {
    this.m_recordNum = count;
    this.m_recordTime = TimeUtils.MarkOfToday();
    this.SaveData();
  }

  /** Counts the seconds of a recording, up to its greatest length. */
  OnRecorder(maxSeconds: number): void {
    this.StopInterval();
    this.timer = timers.every(1, () => {
      this.timeTick += 1;
      EventDispacher.Instance.Dispach(GEvent.Record_Update, this.timeTick);
      if (this.timeTick < maxSeconds) return;
      console.log(`recorded ${this.timeTick} of ${maxSeconds} seconds`);
      this.StopInterval();
      EventDispacher.Instance.Dispach(GEvent.Record_Stop);
    });
  }

  StopInterval(): void {
    this.timer?.cancel();
    this.timer = undefined;
  }

  override Clear(): void {
    super.Clear();
    this.StopInterval();
    this.timeTick = 0;
    this.videoPath = '';
    this.isStart = false;
    this.isAutoRecord = false;
    this.isClickRecord = false;
    this.m_recordNum = 0;
    this.m_recordTime = 0;
    this.SaveData();
  }
}

import { clock, guard, reportError } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { TimeUtils } from '@game/Common/TimeUtils';
import { SaveDataType } from './GameDataUtils';
import type { BaseData } from './Items/BaseData';
import type { SaveData_BattlePass } from './Items/SaveData_BattlePass';
import type { SaveData_Challenge } from './Items/SaveData_Challenge';
import type { SaveData_Chapters } from './Items/SaveData_Chapters';
import type { SaveData_Duplicate } from './Items/SaveData_Duplicate';
import type { SaveData_Explore } from './Items/SaveData_Explore';
import type { SaveData_Guide } from './Items/SaveData_Guide';
import type { SaveData_HangUp } from './Items/SaveData_HangUp';
import type { SaveData_Hero } from './Items/SaveData_Hero';
import type { SaveData_JumpingChess } from './Items/SaveData_JumpingChess';
import type { SaveData_Level } from './Items/SaveData_Level';
import type { SaveData_Player } from './Items/SaveData_Player';
import type { SaveData_Role } from './Items/SaveData_Role';
import type { SaveData_Shop } from './Items/SaveData_Shop';
import type { SaveData_Sign } from './Items/SaveData_Sign';
import type { SaveData_Treasury } from './Items/SaveData_Treasury';
import type { RecordClasses, RecordOf } from './recordClasses';
import { saveWriter } from './saveWriter';

/** Holds the records of the saved game: creates, reads, updates and saves them. */
export abstract class SaveRecords extends BaseManager {
  private readonly m_dataMap = new Map<string, BaseData>();
  private m_loadingFinished = false;
  private m_isUpdateLogic = true;
  /** Seconds since the records' last `OnUpdateSecond`. */
  private m_timer = 0;
  /** The day for which the daily values were renewed, as a number like 20260314. */
  private m_today = 0;
  /** Whether a new day has to wait: what a video brings belongs to the day on which it began. */
  IsDayHeld = (): boolean => false;
  /** The record that is being read at the start; they follow each other by their numbers. */
  private reading: SaveDataType | null = null;
  private readonly whenRead: (() => void)[] = [];

  /** Creates and reads all records. The tables have to be loaded. */
  override Init(recordClasses: RecordClasses): void {
    // After a restart the old records write their last changes, which are read anew, and get no more events.
    this.flush();
    for (const record of this.m_dataMap.values()) EventDispacher.Instance.ClearTarget(record);
    saveWriter.takeOver();
    for (const [value, Record] of Object.entries<new () => BaseData>(recordClasses)) {
      const type: SaveDataType = Number(value);
      const record = new Record();
      record.Init(type);
      this.m_dataMap.set(record.SaveKey, record);
    }
    this.ReadAll();
  }

  ReadAll(): void {
    this.m_today = TimeUtils.DayNumber(clock.now());
    this.eachRecord((record) => {
      this.reading = record.SaveDataType;
      try {
        record.ReadData();
      } catch (error) {
        // The record could not be read and holds only defaults: the stored text is put aside before they replace it.
        saveWriter.putAside(record.SaveKey);
        throw error;
      }
    });
    this.reading = null;
    for (const task of this.whenRead.splice(0)) guard('after reading the records', task);
  }

  /** Runs a task at once or, while the records are being read, when all of them are. */
  WhenRead(task: () => void): void {
    if (this.reading !== null) this.whenRead.push(task);
    else task();
  }

  SaveAll(): void {
    this.eachRecord((record) => record.SaveData());
  }

  /**
   * Saves all changes at once: when the page is hidden or closed there may be no next frame. False when the device has
   * not stored all of them.
   */
  flush(): boolean {
    return saveWriter.flush();
  }

  /** Whether changes would be lost with the page, because the device refuses them. */
  get HasUnsaved(): boolean {
    return saveWriter.hasUnsaved();
  }

  ClearAll(): void {
    this.eachRecord((record) => record.Clear());
  }

  SaveDataByType(type: SaveDataType): void {
    this.m_dataMap.get(SaveDataType[type])?.SaveData();
  }

  GetDataByType<Type extends SaveDataType>(type: Type): RecordOf<Type> {
    if (this.reading !== null && type > this.reading) {
      const [reader, later] = [SaveDataType[this.reading], SaveDataType[type]];
      reportError(new Error(`"${later}" still holds a new game's values: wait with WhenRead`), `reading "${reader}"`);
    }
    return (this.m_dataMap.get(SaveDataType[type]) ?? null) as RecordOf<Type>;
  }

  /** Lets the records' time begin. */
  StartGame(): void {
    this.m_loadingFinished = true;
  }

  SetUpdateLogic(isRunning: boolean): void {
    this.m_isUpdateLogic = isRunning;
  }

  IsUpdateLogic(): boolean {
    return this.m_isUpdateLogic;
  }

  OnUpdate(seconds: number): void {
    if (!this.m_loadingFinished || !this.m_isUpdateLogic) return;
    this.m_timer += seconds;
    if (this.m_timer > 1) {
      this.m_timer = 0;
      this.CheckNewDay();
      this.eachRecord((record) => record.OnUpdateSecond());
      EventDispacher.Instance.Dispach(GEvent.UpdateOnlinePlayTime);
    }
    this.eachRecord((record) => record.OnUpdate(seconds));
  }

  /** Renews what is due daily once the date has changed. Call it too when the player comes back to the page. */
  CheckNewDay(): void {
    const today = TimeUtils.DayNumber(clock.now());
    if (today === this.m_today || this.IsDayHeld()) return;
    this.m_today = today;
    this.eachRecord((record) => record.OnNewDay());
    // Open windows still show yesterday's state.
    for (const event of [
      GEvent.NewDay,
      GEvent.UpdateShopRedPoints,
      GEvent.UpdateFirstRecRedPoint,
      GEvent.UpdateRedPoints,
    ] as const) {
      EventDispacher.Instance.Dispach(event);
    }
  }

  /** Lets so many seconds pass at once, one after the other. */
  ElapseUpdateSeconds(seconds: number): void {
    for (let second = 0; second < seconds; second++) this.ElapseFrameUpdateTotalSeconds(1);
  }

  /** Calls `OnUpdateSecond` once, and `OnUpdate` with so many seconds. */
  ElapseFrameUpdateTotalSeconds(seconds: number): void {
    this.eachRecord((record) => {
      record.OnUpdateSecond();
      record.OnUpdate(seconds);
    });
  }

  get UserData(): SaveData_Player {
    return this.GetDataByType(SaveDataType.Player);
  }
  get RoleData(): SaveData_Role {
    return this.GetDataByType(SaveDataType.Role);
  }
  get LevelData(): SaveData_Level {
    return this.GetDataByType(SaveDataType.Level);
  }
  get SignData(): SaveData_Sign {
    return this.GetDataByType(SaveDataType.Sign);
  }
  get HangUpData(): SaveData_HangUp {
    return this.GetDataByType(SaveDataType.HangUp);
  }
  get ChapterData(): SaveData_Chapters {
    return this.GetDataByType(SaveDataType.Chapter);
  }
  get ShopData(): SaveData_Shop {
    return this.GetDataByType(SaveDataType.Shop);
  }
  get GuideData(): SaveData_Guide {
    return this.GetDataByType(SaveDataType.Guide);
  }
  get HeroData(): SaveData_Hero {
    return this.GetDataByType(SaveDataType.Hero);
  }
  get DuplicateData(): SaveData_Duplicate {
    return this.GetDataByType(SaveDataType.Duplicate);
  }
  get JumpingChess(): SaveData_JumpingChess {
    return this.GetDataByType(SaveDataType.JumpingChess);
  }
  get ExploreData(): SaveData_Explore {
    return this.GetDataByType(SaveDataType.Explore);
  }
  get ChallengeData(): SaveData_Challenge {
    return this.GetDataByType(SaveDataType.Challenge);
  }
  get BattlePassData(): SaveData_BattlePass {
    return this.GetDataByType(SaveDataType.BattlePass);
  }
  get TreasuryData(): SaveData_Treasury {
    return this.GetDataByType(SaveDataType.Treasury);
  }

  get IsNewUser(): boolean {
    return this.UserData.IsNewUser;
  }

  /** Takes the player's data from the platform. */
  SetUserData(user: { uid: number; name: string; head: string }): void {
    this.UserData.UID = user.uid;
    this.UserData.UserNickname = user.name;
    this.UserData.UserAvatar = user.head;
  }

  /** Calls a step for each record. An error in one is reported, and the others still get their turn. */
  private eachRecord(step: (record: BaseData) => void): void {
    for (const record of this.m_dataMap.values()) {
      try {
        step(record);
      } catch (error) {
        reportError(error, `record "${record.SaveKey}"`);
      }
    }
  }
}

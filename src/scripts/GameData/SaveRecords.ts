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

/** Holds the records of the saved game: makes them, reads them, lets their time pass and has them written. */
export abstract class SaveRecords extends BaseManager {
  private readonly m_dataMap = new Map<string, BaseData>();
  private m_loadingFinished = false;
  private m_isUpdateLogic = true;
  /** Seconds towards the next step of the records' clock. */
  private m_timer = 0;
  /** A moment of the day for which the daily things are up to date. */
  private m_today = 0;
  private isReading = false;
  private readonly whenRead: (() => void)[] = [];

  /** Makes a record of each class and reads it. The tables have to be loaded. */
  override Init(recordClasses: RecordClasses): void {
    // What an earlier round of the game still had to write belongs to what is read now; then its records are done.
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
    this.m_today = clock.now();
    this.isReading = true;
    this.eachRecord((record) => {
      try {
        record.ReadData();
      } catch (error) {
        // What it would write now are defaults.
        saveWriter.putAside(record.SaveKey);
        throw error;
      }
    });
    this.isReading = false;
    for (const task of this.whenRead.splice(0)) guard('after reading the records', task);
  }

  /** Runs now, or while the records are being read as soon as all of them are. */
  WhenRead(task: () => void): void {
    if (this.isReading) this.whenRead.push(task);
    else task();
  }

  SaveAll(): void {
    this.eachRecord((record) => record.SaveData());
  }

  /**
   * Writes at once whatever has changed: when the page is hidden or closed there may be no next frame. False when the
   * device keeps less than all of it.
   */
  flush(): boolean {
    return saveWriter.flush();
  }

  ClearAll(): void {
    this.eachRecord((record) => record.Clear());
  }

  SaveDataByType(type: SaveDataType): void {
    this.m_dataMap.get(SaveDataType[type])?.SaveData();
  }

  GetDataByType<Type extends SaveDataType>(type: Type): RecordOf<Type> {
    return (this.m_dataMap.get(SaveDataType[type]) ?? null) as RecordOf<Type>;
  }

  /** From now on the records' time passes. */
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

  /** Begins anew what is due daily once the date has changed. Call it too when the player comes back to the page. */
  CheckNewDay(): void {
    const now = clock.now();
    if (TimeUtils.IsSameDayTimestamp(now, this.m_today)) return;
    this.m_today = now;
    this.eachRecord((record) => record.OnNewDay());
    // Whatever is open shows yesterday.
    for (const event of [
      GEvent.NewDay,
      GEvent.UpdateShopRedPoints,
      GEvent.UpdateFirstRecRedPoint,
      GEvent.UpdateRedPoints,
    ] as const) {
      EventDispacher.Instance.Dispach(event);
    }
  }

  /** Lets so many seconds pass at once, each with a frame of its own. */
  ElapseUpdateSeconds(seconds: number): void {
    for (let second = 0; second < seconds; second++) this.ElapseFrameUpdateTotalSeconds(1);
  }

  /** Lets one second and one frame pass, the frame with so many seconds. */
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

  /** What the platform tells of the player. */
  SetUserData(user: { uid: number; name: string; head: string }): void {
    this.UserData.UID = user.uid;
    this.UserData.UserNickname = user.name;
    this.UserData.UserAvatar = user.head;
  }

  /** One record's failure is told and doesn't keep the others from their turn. */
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

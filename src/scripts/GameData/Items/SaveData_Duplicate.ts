import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { CarriedFighters } from '../CarriedFighters';
import { Gauntlet } from './Gauntlet';

const resetMinutes = () => ConfigManager.Instance.GetSettingConfigValueByID('WulinResetTime');

/** The journey through the Wulin: one chapter after the other, each to be finished in a day. */
export class SaveData_Duplicate extends Gauntlet {
  static readonly FirstChapter = 3601;

  readonly fighters = new CarriedFighters();
  WulinChapterID = SaveData_Duplicate.FirstChapter;
  /** Stages of the chapter that are won. */
  WulinLevel = 0;

  /** When the run began. */
  private runSince = 0;

  override ReadData(): void {
    super.ReadData();
    const stored = this.m_saveData;
    this.fighters.read(stored.WulinHeros, stored.WulinEnemys);
    this.WulinChapterID = storedCount(stored.WulinChapterID) || SaveData_Duplicate.FirstChapter;
    this.WulinLevel = storedCount(stored.WulinLevel);
    this.runSince = storedNumber(stored.WulininitLevelTime) || clock.now();
    this.readHelp(stored, 'WulinADReviveTime', 'WulinInitReviveTimer');
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.WulinHeros = this.fighters.heroes;
    body.WulinEnemys = this.fighters.enemies;
    body.WulinChapterID = this.WulinChapterID;
    body.WulinLevel = this.WulinLevel;
    body.WulininitLevelTime = this.runSince;
    this.packHelp(body, 'WulinADReviveTime', 'WulinInitReviveTimer');
  }

  protected override beginDay(): void {
    const minutes = resetMinutes();
    if (TimeUtils.NextReset(this.runSince, minutes) === TimeUtils.NextReset(clock.now(), minutes)) return;
    this.ResetWulinData();
  }

  /** Seconds until the chapter begins anew. */
  get WulinCD(): number {
    return Math.ceil((TimeUtils.NextReset(clock.now(), resetMinutes()) - clock.now()) / 1000);
  }

  override OnUpdateSecond(): void {
    if (!this.IsUnderWay) this.beginDay();
    EventDispacher.Instance.Dispach(GEvent.UpdateWulinCD, this.WulinCD);
  }

  /** Back to the first stage of the chapter, everybody in full health. */
  ResetWulinData(): void {
    this.runSince = clock.now();
    this.WulinLevel = 0;
    this.fighters.clear();
    this.SaveData();
  }
}

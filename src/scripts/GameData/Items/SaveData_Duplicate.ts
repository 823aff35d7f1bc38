import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { storedCount } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { CarriedFighters } from '../CarriedFighters';
import { saved, savedTogether } from '../saved';
import { Gauntlet, stagesBetween, storedBeginning } from './Gauntlet';

const resetMinutes = () => ConfigManager.Instance.GetSettingConfigValueByID('WulinResetTime');

/** The journey through the Wulin: one chapter after the other, each to be finished in a day. */
export class SaveData_Duplicate extends Gauntlet {
  static readonly FirstChapter = 3601;

  readonly fighters = savedTogether(
    ['WulinHeros', 'WulinEnemys'],
    (heroes, enemies) => new CarriedFighters(heroes, enemies),
    ({ heroes, enemies }) => [heroes, enemies],
  );
  WulinChapterID = saved('WulinChapterID', (found) => storedCount(found) || SaveData_Duplicate.FirstChapter);
  /** Stages of the chapter that are won. */
  WulinLevel = saved('WulinLevel', storedCount);
  PaidRevives = saved('WulinADReviveTime', storedCount);

  /** When the run began. */
  private runSince = saved('WulininitLevelTime', storedBeginning);
  protected helpDay = saved('WulinInitReviveTimer', storedBeginning);

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  protected override beginDay(): void {
    const minutes = resetMinutes();
    if (TimeUtils.NextReset(this.runSince, minutes) === TimeUtils.NextReset(clock.now(), minutes)) return;
    this.ResetWulinData();
  }

  /** The stages that a new day offers. It begins the chapter anew. */
  get StagesOfDay(): number {
    const chapters = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter2WuLin);
    return stagesBetween(chapters, this.WulinChapterID, Number.POSITIVE_INFINITY);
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

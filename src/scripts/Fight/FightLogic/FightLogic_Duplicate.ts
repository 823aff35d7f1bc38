import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report as tellStatistics } from '@game/Common/reports';
import { type Course, stagesWon, WULIN } from '@game/deeds/gauntlet';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveData_Duplicate } from '@game/GameData/Items/SaveData_Duplicate';
import type { FightReport } from '@game/rules/FightUtils';
import { FightLogic_Gauntlet } from './FightLogic_Gauntlet';

const ENDINGS = { enter: 'enter', pass: 'pass', lost: 'giveup', giveup: 'giveup' };

/** A chapter of the journey through the Wulin. */
export class FightLogic_Duplicate extends FightLogic_Gauntlet {
  override get course(): Course {
    return WULIN;
  }

  protected override raiseTask(): void {
    EventDispacher.Instance.Dispach(GEvent.DuplicateTask);
  }

  protected override tell(step: keyof typeof ENDINGS): void {
    const chapter = GameDataManager.Instance.DuplicateData.WulinChapterID - SaveData_Duplicate.FirstChapter + 1;
    const stage = stagesWon(WULIN) + 1;
    const id = `act_youli_${chapter}_${stage}_${ENDINGS[step]}`;
    tellStatistics((statistics) => statistics.AfEvent(`${chapter}-${stage}相关`, id, undefined, true));
  }

  protected override report(report: FightReport): void {
    tellStatistics((statistics) => statistics.ReportFightWulin({ ...report, level: this.LevelID }));
  }
}

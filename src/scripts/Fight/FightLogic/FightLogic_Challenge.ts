import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report as tellStatistics } from '@game/Common/reports';
import { type Course, challengeOf, stagesWon } from '@game/deeds/gauntlet';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ChallengeType, type FightReport } from '@game/rules/FightUtils';
import { FightLogic_Gauntlet, type GauntletData } from './FightLogic_Gauntlet';

export interface ChallengeData extends GauntletData {
  challengeType: ChallengeType;
}

const ENDINGS = { enter: 'enter', pass: 'pass', lost: 'lost', giveup: 'giveup' };

const NAMES: Record<ChallengeType, [name: string, id: string]> = {
  [ChallengeType.None]: ['', ''],
  [ChallengeType.Internal]: ['内功挑战', 'ng'],
  [ChallengeType.External]: ['外功挑战', 'wg'],
  [ChallengeType.Posion]: ['毒功挑战', 'dg'],
};

/** A chapter in the challenge of one school, for its own heroes only. */
export class FightLogic_Challenge extends FightLogic_Gauntlet<ChallengeData> {
  override get course(): Course {
    return challengeOf(this.data.challengeType);
  }

  protected override raiseTask(): void {
    EventDispacher.Instance.Dispach(GEvent.ChallengeTask);
  }

  protected override tell(step: keyof typeof ENDINGS): void {
    const { type } = this.course;
    const chapter = GameDataManager.Instance.ChallengeData.GetChallengeChapterIndexByType(type);
    const [name, kind] = NAMES[type];
    const id = `act_mijing_${kind}_${chapter}_${stagesWon(this.course) + 1}_${ENDINGS[step]}`;
    tellStatistics((statistics) => statistics.AfEvent(name, id, undefined, true));
  }

  protected override report(report: FightReport): void {
    tellStatistics((statistics) => statistics.ReportFightChallenge({ ...report, level: this.LevelID }));
  }
}

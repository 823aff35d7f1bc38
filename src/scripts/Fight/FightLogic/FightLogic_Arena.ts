import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report as tellStatistics } from '@game/Common/reports';
import { WindowID } from '@game/Common/UIEnums';
import { endChallenge } from '@game/deeds/arena';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ArenaOpponentData } from '@game/GameData/Items/SaveData_Arena';
import { seatedIn } from '@game/GameData/lineups';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import type { FightReport, JoinActorData } from '@game/rules/FightUtils';
import { FightLogic_Base, type ShowResult } from './FightLogic_Base';

export interface ArenaData {
  /** The player's rank when the fight began: it decides the prizes. */
  arenaRank: number;
  opponentData: ArenaOpponentData;
}

/** A fight in the arena against a rival's heroes. */
export class FightLogic_Arena extends FightLogic_Base<ArenaData> {
  private get record() {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
  }

  /** The rival's data, for the fight's own screen. */
  GetOpponentData(): ArenaOpponentData {
    return this.data.opponentData;
  }

  protected override InitMonsterConfig(): JoinActorData[] {
    const { opponentID } = this.data.opponentData;
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.PVPLunJian, opponentID);
    return row ? seatedIn(row, 'Hero') : [];
  }

  protected override OnStartFight(): void {
    const { opponentData } = this.data;
    this.record.ChallengeOpponent(opponentData.index, opponentData);
    const challenge = ArenaUtils.DailyChallengeNum - this.record.RemainChallengeTimes;
    tellStatistics((statistics) => statistics.AfEvent('用户行为', `act_wulin_challenge_${challenge}`, undefined, true));
  }

  protected override OnSetLevelWin(): ShowResult {
    this.tell('Victory');
    const { arenaRank: oldArenaRank } = this.data;
    const oldArenaPoints = this.record.ArenaPoints;
    endChallenge(oldArenaRank, true);
    EventDispacher.Instance.Dispach(GEvent.FinishJianghuFuBen);
    const { ArenaRank: arenaRank, ArenaPoints: arenaPoints } = this.record;
    return () => {
      const standing = { oldArenaRank, arenaRank, oldArenaPoints, arenaPoints };
      this.battle.windows?.show(WindowID.UIFightWinDialog_Arena, standing);
      EventDispacher.Instance.Dispach(GEvent.Guide_FightFinish);
    };
  }

  protected override OnSetLevelFail(): ShowResult {
    this.tell('Defeat');
    const { arenaRank } = this.data;
    const frActorDataList = this.GetFightResultEnemyDataList();
    endChallenge(arenaRank, false);
    return () => this.battle.windows?.show(WindowID.UIFightFailDialog_Arena, { arenaRank, frActorDataList });
  }

  /** Leaving before the end counts as a defeat without prizes. */
  override Clear(): void {
    this.record.FinishChallenge(false);
  }

  private tell(result: FightReport['result']): void {
    const level = this.data.opponentData.opponentID;
    const report = this.GetReport(result);
    // Reports of the jianghu count beaten opponents as 0.
    const monsterScore = result === 'Victory' ? 0 : report.monsterScore;
    tellStatistics((statistics) => statistics.ReportFightArena({ ...report, monsterScore, level }));
  }
}

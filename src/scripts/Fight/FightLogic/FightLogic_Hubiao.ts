import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report } from '@game/Common/reports';
import { WindowID } from '@game/Common/UIEnums';
import { winEscortStage } from '@game/deeds/escort';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { seatedIn } from '@game/GameData/lineups';
import { FightMode } from '@game/rules/FightMode';
import type { FightReport, JoinActorData } from '@game/rules/FightUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { FightLogic_Base, type ShowResult } from './FightLogic_Base';

export interface HubiaoData {
  levelID: number;
}

/** The fight for the next stage of the escort road. */
export class FightLogic_Hubiao extends FightLogic_Base<HubiaoData> {
  get LevelID(): number {
    return this.data.levelID;
  }

  protected override InitMonsterConfig(): JoinActorData[] {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.PVE1HuBiao, this.LevelID);
    return row ? seatedIn(row) : [];
  }

  protected override OnSetLevelWin(): ShowResult {
    const frActorDataList = this.GetFightResultEnemyDataList();
    winEscortStage();
    EventDispacher.Instance.Dispach(GEvent.HuBiaoTask);
    EventDispacher.Instance.Dispach(GEvent.FinishJianghuFuBen);
    this.tell('pass');
    this.report('Victory');
    return () =>
      this.battle.windows?.show(WindowID.UIFightWinDialog, {
        ItemID: this.LevelID,
        fightMode: FightMode.Hubiao,
        frActorDataList,
      });
  }

  protected override OnSetLevelFail(): ShowResult {
    const frActorDataList = this.GetFightResultEnemyDataList();
    this.tell('lost');
    this.report('Defeat');
    return () =>
      this.battle.windows?.show(WindowID.UIFightFailDialog, {
        LevelID: this.LevelID,
        ChapterID: Number(GameDataManager.Instance.ChapterData.GetChapterID()),
        fightMode: FightMode.Hubiao,
        frActorDataList,
      });
  }

  /** Leaving before the end is reported as giving up. */
  override Clear(): void {
    if (!this.IsGameOver) this.tell('giveup');
  }

  private tell(end: 'pass' | 'lost' | 'giveup'): void {
    const stage = this.LevelID - HuBiaoUtils.InitLevelID + 1;
    const id = `act_hubiao_${stage}_${end}`;
    report((statistics) => statistics.AfEvent(`第${stage}关相关`, id, undefined, true));
  }

  private report(result: FightReport['result']): void {
    report((statistics) => statistics.RepoetFightPK({ ...this.GetReport(result), level: this.LevelID }));
  }
}

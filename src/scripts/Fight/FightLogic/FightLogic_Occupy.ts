import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report } from '@game/Common/reports';
import { WindowID } from '@game/Common/UIEnums';
import { takeOver } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { seatedIn } from '@game/GameData/lineups';
import { FightMode } from '@game/rules/FightMode';
import type { FightReport, JoinActorData } from '@game/rules/FightUtils';
import { FightLogic_Base, type ShowResult } from './FightLogic_Base';

export interface OccupyData {
  levelBuildingID: number;
  levelID: number;
  chapterID: number;
}

/** The fight for a building, against its guards. */
export class FightLogic_Occupy extends FightLogic_Base<OccupyData> {
  get LevelBuildingID(): number {
    return this.data.levelBuildingID;
  }

  protected override InitMonsterConfig(): JoinActorData[] {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, this.LevelBuildingID);
    return row ? seatedIn(row, 'Monster', 'Monstet') : [];
  }

  protected override OnSetLevelWin(): ShowResult {
    this.tell('Victory');
    const frActorDataList = this.GetFightResultEnemyDataList();
    const { ChapterData } = GameDataManager.Instance;
    const ChapterID = Number(ChapterData.GetChapterID());
    const house = ChapterData.GetCurrentChapter().GetBuildingItemModelByID(this.LevelBuildingID);
    if (house) takeOver(house);
    return () => {
      const ItemID = this.LevelBuildingID;
      this.battle.windows?.show(WindowID.UIFightWinDialog, {
        ItemID,
        ChapterID,
        fightMode: FightMode.Occupy,
        frActorDataList,
      });
      EventDispacher.Instance.Dispach(GEvent.Guide_FightFinish);
    };
  }

  protected override OnSetLevelFail(): ShowResult {
    this.tell('Defeat');
    const frActorDataList = this.GetFightResultEnemyDataList();
    return () => {
      this.battle.windows?.show(WindowID.UIFightFailDialog, {
        ItemID: this.LevelBuildingID,
        LevelID: this.data.levelID,
        ChapterID: this.data.chapterID,
        fightMode: FightMode.Occupy,
        frActorDataList,
      });
    };
  }

  private tell(result: FightReport['result']): void {
    const { levelBuildingID: building, levelID: level, chapterID: chapter } = this.data;
    report((statistics) => statistics.RepoetFightOccupy({ ...this.GetReport(result), building, level, chapter }));
  }
}

import { LevelManager } from '@game/Fight/LevelManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { TerritoryBuildOccupyState } from '@game/ui/UITerritory/TerritoryUtils';
import { NewGuideManager } from './NewGuideManager';
import { NewGuideType } from './NewGuideUtils';

/** The first house that a new player has to fight for. */
const HOUSE = { chapterID: '3101', buildingID: '33003' };

/** Teaches how to fight whoever knows the way to the second town and hasn't won its house. */
export function offerFirstFight(): void {
  const guide = NewGuideManager.Instance;
  if (!guide.IsCompleteByType(NewGuideType.OpenNextLevel)) return;
  const { ChapterData, GuideData } = GameDataManager.Instance;
  const building = ChapterData.GetBuildingData(HOUSE.chapterID, HOUSE.buildingID);
  const isWon = building?.OccupyState === TerritoryBuildOccupyState.Occupied;
  if (!isWon && LevelManager.Instance.LevelIndex < 3) guide.TriggerGuide(NewGuideType.Battle);
  else GuideData.FinishGuide(NewGuideType.Battle);
}

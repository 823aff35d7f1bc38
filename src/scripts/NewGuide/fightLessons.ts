import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { BattleManager } from '@game/Fight/BattleManager';
import { FightLogic_Occupy } from '@game/Fight/FightLogic/FightLogic_Occupy';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { UIHeroState } from '@game/rules/heroes';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { NewGuideManager } from './NewGuideManager';
import { GoFightBuilding, NewGuideType } from './NewGuideUtils';

/** The first house that a new player has to fight for. */
const HOUSE = { chapterID: '3101', buildingID: '33003', taskID: '8100201' };

/** Teaches how to fight whoever has come to the second town and hasn't won its house. */
export function offerFirstFight(): void {
  if (LevelManager.Instance.LevelIndex < 2) return;
  const guide = NewGuideManager.Instance;
  const { ChapterData, GuideData } = GameDataManager.Instance;
  // He has found the way, with or without help.
  GuideData.FinishGuide(NewGuideType.OpenNextLevel);
  const building = ChapterData.GetBuildingData(HOUSE.chapterID, HOUSE.buildingID);
  const isWon = building?.OccupyState === TerritoryBuildOccupyState.Occupied;
  if (!isWon && LevelManager.Instance.LevelIndex < 3) guide.TriggerGuide(NewGuideType.Battle);
  else GuideData.FinishGuide(NewGuideType.Battle);
}

/** Whoever has won that fight is led to its reward, unless he has it already. */
export function leadToFirstReward(): void {
  const guide = NewGuideManager.Instance;
  if (!guide.IsCompleteByType(NewGuideType.Battle)) return;
  const { GuideData } = GameDataManager.Instance;
  const task = GameDataManager.Instance.GetDataByType(SaveDataType.Task).GetTaskItemModelByID(HOUSE.taskID);
  if (task && (!task.IsTaskFinished() || task.IsRewardGot())) GuideData.FinishGuide(NewGuideType.BattleSuccess);
  else if (UIManager.Instance.FindWindow(WindowID.UIMain)) guide.TriggerGuide(NewGuideType.BattleSuccess);
}

/** Where one hero alone won't do, teaches to place a second one. */
export function offerLineup(): void {
  const guide = NewGuideManager.Instance;
  const logic = BattleManager.Instance.GetFightLogic();
  const isThere = logic instanceof FightLogic_Occupy && Number(logic.LevelBuildingID) === GoFightBuilding;
  if (!isThere || guide.IsCompleteByType(NewGuideType.HeroGoFight)) return;
  const lineup = EmbattleManager.Instance;
  const fighters = lineup.GetHerosInFight();
  const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated);
  const places = GameDataManager.Instance.GetDataByType(SaveDataType.Fight).GetUnlockFightPosCount();
  if (fighters.length > 2 || places < 2 || heroes.length < 2) return;
  // Somebody has to sit on the bench.
  if (fighters.length === 2) lineup.SetHeroExitFight(fighters[1].ItemID);
  guide.TriggerGuide(NewGuideType.HeroGoFight);
}

/** The first escort is on the road: there is something to learn of its pay. */
export function tellOfEscortPay(stageID: string | number): void {
  if (Number(stageID) === HuBiaoUtils.InitLevelID) NewGuideManager.Instance.TriggerGuide(NewGuideType.HubiaoToken);
}

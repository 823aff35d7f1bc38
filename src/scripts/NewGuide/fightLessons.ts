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

/** Starts the lesson about fights, for players in the second town who haven't won its building. */
export function offerFirstFight(): void {
  if (LevelManager.Instance.LevelIndex < 2) return;
  const guide = NewGuideManager.Instance;
  const { ChapterData, GuideData } = GameDataManager.Instance;
  // The player has travelled on, with or without the lesson about it.
  GuideData.FinishGuide(NewGuideType.OpenNextLevel);
  const building = ChapterData.GetBuildingData(HOUSE.chapterID, HOUSE.buildingID);
  const isWon = building?.OccupyState === TerritoryBuildOccupyState.Occupied;
  if (!isWon && LevelManager.Instance.LevelIndex < 3) guide.TriggerGuide(NewGuideType.Battle);
  else GuideData.FinishGuide(NewGuideType.Battle);
}

/** Leads the player to the reward for his first fight, unless he has taken it. */
export function leadToFirstReward(): void {
  const guide = NewGuideManager.Instance;
  if (!guide.IsCompleteByType(NewGuideType.Battle)) return;
  const { GuideData } = GameDataManager.Instance;
  const task = GameDataManager.Instance.GetDataByType(SaveDataType.Task).GetTaskItemModelByID(HOUSE.taskID);
  if (task && (!task.IsTaskFinished() || task.IsRewardGot())) GuideData.FinishGuide(NewGuideType.BattleSuccess);
  else if (UIManager.Instance.FindWindow(WindowID.UIMain)) guide.TriggerGuide(NewGuideType.BattleSuccess);
}

/** Starts the lesson about the line-up, at the building that needs a second hero. */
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
  // The lesson needs a hero who is not yet on the field.
  if (fighters.length === 2) lineup.SetHeroExitFight(fighters[1].ItemID);
  guide.TriggerGuide(NewGuideType.HeroGoFight);
}

/** Starts the lesson about the escorts' pay, after the first stage. */
export function tellOfEscortPay(stageID: string | number): void {
  if (Number(stageID) === HuBiaoUtils.InitLevelID) NewGuideManager.Instance.TriggerGuide(NewGuideType.HubiaoToken);
}

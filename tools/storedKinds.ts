import { ChessType } from '@content/kinds/goods';
import { DailyTaskType, MainTaskType, TaskCountUnlock } from '@content/kinds/tasks';
import { LanguageType } from '@game/Common/LanguageType';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { ChallengeType, FightResultType } from '@game/rules/FightUtils';
import { UIHeroState } from '@game/rules/heroes';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';

/** The enums whose numbers stand in saved games. */
export const storedKinds = {
  ADSaveType,
  ChallengeType,
  ChessType,
  DailyTaskType,
  FightResultType,
  LanguageType,
  MainTaskType,
  NewGuideType,
  TaskCountUnlock,
  TerritoryBuildOccupyState,
  TerritoryBuildOpenState,
  UIHeroState,
};

import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LevelManager } from '@game/Managers/LevelManager';
import { TownWelcome } from '@game/Managers/TownWelcome';
import { offerFirstFight } from '@game/NewGuide/fightLessons';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { UIHeroState } from '@game/rules/heroes';

const FIRST_LEVEL = '32001';

/** Whether the reward was taken that leads to a lesson. Should the lesson have got lost, nobody waits for it. */
function isDue(setting: 'GuideUpGradeBuild' | 'GuideDisPatchHero'): boolean {
  const task = ConfigManager.Instance.GetSettingConfigValueByID(setting);
  return Boolean(GameDataManager.Instance.GetDataByType(SaveDataType.Task).GetTaskItemModelByID(task)?.IsRewardGot());
}

/**
 * A lesson about coins is not disturbed. Whoever comes to one of the first buildings before its lesson gets the lesson
 * instead, and where there is none he needs none.
 */
export function mayOccupy(levelBuildingID: string): boolean {
  const guide = NewGuideManager.Instance;
  if (TownWelcome.Instance.IsGreeting) return false;
  if (guide.IsPlaying) return !guide.IsPlayingByType(NewGuideType.CollectCoin);
  if (levelBuildingID === '33001') guide.TriggerGuide(NewGuideType.Level01);
  if (levelBuildingID === '33003') offerFirstFight();
  return !guide.IsPlaying;
}

/** In the first town the panel that raises buildings waits for its lesson. */
export function mayManage(): boolean {
  const guide = NewGuideManager.Instance;
  if (guide.IsCompleteByType(NewGuideType.UpGradeBuild) || guide.IsPlaying || isDue('GuideUpGradeBuild')) return true;
  return String(LevelManager.Instance.GetCurrentChapter().LevelID) !== FIRST_LEVEL;
}

/** Whoever has no hero yet is not asked for one. */
export function maySendHeroes(): boolean {
  const guide = NewGuideManager.Instance;
  const { DisPatch } = NewGuideType;
  const isTaught = guide.IsCompleteByType(DisPatch) || guide.IsPlayingByType(DisPatch) || isDue('GuideDisPatchHero');
  return isTaught && GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length > 0;
}

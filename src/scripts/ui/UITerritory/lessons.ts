import { PlotTriggerType } from '@content/kinds/story';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LevelManager } from '@game/Managers/LevelManager';
import { TownWelcome } from '@game/Managers/TownWelcome';
import { offerFirstFight } from '@game/NewGuide/fightLessons';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { PlotManager } from '@game/Plot/PlotManager';
import { UIHeroState } from '@game/rules/heroes';

const FIRST_LEVEL = '32001';

/** The reward that leads to a lesson was taken: should the lesson have got lost, nothing waits for it any longer. */
function isDue(setting: 'GuideUpGradeBuild' | 'GuideDisPatchHero'): boolean {
  const task = ConfigManager.Instance.GetSettingConfigValueByID(setting);
  return Boolean(GameDataManager.Instance.GetDataByType(SaveDataType.Task).GetTaskItemModelByID(task)?.IsRewardGot());
}

/**
 * The lesson about coins is not disturbed. Some of the first buildings have a lesson of their own: when the player
 * opens them before it, it begins instead.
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

/** The player knows how to send heroes to work, and has one. */
export function maySendHeroes(): boolean {
  const guide = NewGuideManager.Instance;
  const { DisPatch } = NewGuideType;
  const isTaught = guide.IsCompleteByType(DisPatch) || guide.IsPlayingByType(DisPatch) || isDue('GuideDisPatchHero');
  return isTaught && GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length > 0;
}

/** A building's story comes before its panel: the tap that ends the story would land on what the panel sells. */
export function afterStory(house: { ItemID: string; ChapterID: string; isValid?: boolean }, open: () => void): void {
  const level = Number(GameDataManager.Instance.ChapterData.GetChapter(house.ChapterID)?.LevelID);
  const { LevelClickBuild } = PlotTriggerType;
  const story = PlotManager.Instance.TriggerByLevelID(level, LevelClickBuild, Number(house.ItemID));
  if (story) story.OnOver = story.OnMissing = () => house.isValid !== false && open();
  else open();
}

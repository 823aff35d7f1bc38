import { LevelManager } from '@game/Fight/LevelManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { UIHeroState } from '@game/ui/UIHero/HeroUtils';

const FIRST_LEVEL = '32001';

/** The first buildings wait for their lessons, and a lesson about coins is not disturbed. */
export function mayOccupy(levelBuildingID: string): boolean {
  const guide = NewGuideManager.Instance;
  if (guide.IsPlayingByType(NewGuideType.CollectCoin)) return false;
  switch (levelBuildingID) {
    case '33001':
      return guide.IsCompleteByType(NewGuideType.Level01) || guide.IsLevel01Playing;
    case '33003':
      return guide.IsCompleteByType(NewGuideType.Battle) || guide.IsPlaying;
    default:
      return true;
  }
}

/** In the first town the panel that raises buildings waits for its lesson. */
export function mayManage(): boolean {
  const guide = NewGuideManager.Instance;
  const isTaught = guide.IsCompleteByType(NewGuideType.UpGradeBuild) || guide.IsPlaying;
  return isTaught || String(LevelManager.Instance.GetCurrentChapter().LevelID) !== FIRST_LEVEL;
}

/** Whoever has no hero yet is not asked for one. */
export function maySendHeroes(): boolean {
  const guide = NewGuideManager.Instance;
  const isTaught = guide.IsCompleteByType(NewGuideType.DisPatch) || guide.IsPlayingByType(NewGuideType.DisPatch);
  return isTaught && GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length > 0;
}

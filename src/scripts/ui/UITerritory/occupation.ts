import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';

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

import { t } from '@game/Common/i18n';
import { callHome, callsHomeLeft } from '@game/deeds/exploring';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';

/** A video brings the team of a site home. The day allows only so many. */
export function watchForHome(siteID: string): void {
  if (ADManager.Instance.IsWatchAd) return;
  if (!callsHomeLeft()) {
    UIManager.Instance.ShowTips(t('jianghu.exploreADlimit'));
    return;
  }
  const onClose = (isWatched: boolean) => {
    if (isWatched) callHome(siteID);
  };
  ADManager.Instance.ShowVideo(AdType.CompleteExplore, null, onClose, () => {});
}

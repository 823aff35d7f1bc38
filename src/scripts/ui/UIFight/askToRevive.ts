import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { WindowID } from '@game/Common/UIEnums';
import { type Course, reviveHero, revivePrice, WULIN, whyNoRevive } from '@game/deeds/gauntlet';
import { canPay, type Goods } from '@game/deeds/purse';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';

/** Offers to bring a fallen hero back: for a video, or for yuanbao in the app and where there are no videos. */
export function askToRevive(course: Course, heroID: string): void {
  if (ADManager.Instance.IsWatchAd) return;
  const isWulin = course.mode === WULIN.mode;
  const revive = (price?: Goods) => {
    if (!reviveHero(course, heroID, price)) return false;
    EventDispacher.Instance.Dispach(GEvent.UpdateHeroFightItemUI);
    return true;
  };
  const refusal = whyNoRevive(course, heroID);
  if (refusal) UIManager.Instance.ShowTips(t(refusal));
  else if (!AppUtils.isAppOrTestBuild() && hasVideos()) {
    const place = isWulin ? AdType.WulinReviveHero : AdType.ChallengeReviveHero;
    ADManager.Instance.ShowVideo(
      place,
      null,
      (isWatched) => void (isWatched && revive()),
      () => {},
    );
  } else {
    const price = revivePrice(course);
    const confirmCB = () => {
      const event = isWulin ? 'act_cost_rebirthYouli' : 'act_cost_rebirthMijing';
      if (revive(price)) DataStatisticsManager.Instance.AfEvent('元宝消耗点', event, String(price.amount));
    };
    if (canPay(price)) {
      const data = { heroID, goldNum: Number(price.amount), confirmCB };
      UIManager.Instance.ShowWindow(WindowID.UIReviveComfirmDialog, data);
    } else UIManager.Instance.ShowTips(t('common.yuanbaoNotEnough'));
  }
}

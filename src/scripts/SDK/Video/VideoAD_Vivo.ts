/*
 * Puts pauses between videos and between banners on top of QuickGameAD, and stops the music for a
 * video. Show checks the pause and hands over to the parent; present then notes the time. Both
 * pauses use the game's clock in milliseconds.
 */
import { clock } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { showInterstitial } from './interstitial';
import { QuickGameAD } from './QuickGameAD';
import type { OnClose, OnError } from './VideoAD_Base';

/** Milliseconds from one attempt to the next. */
const VIDEO_PAUSE = 10_000;
const BANNER_PAUSE = 15_000;

/** Loads a new video for each call, but not too often. The game is silent while one is shown. */
export class VideoAD_Vivo extends QuickGameAD {
  override readonly interRests = { first: 60, next: 15 };
  override readonly tellsOfFailures = false;
  private showTime: number | undefined;
  private bannerShowTime = 0;

  override Show(place: AdType, statistics: unknown, onClose: OnClose, onError: OnError): void {
    // Undefined means that no video was attempted yet, so the first call passes. A refusal leaves
    // showTime as it is and so doesn't lengthen the pause.
    if (this.showTime !== undefined && TimeUtils.DistanceTo(this.showTime) <= VIDEO_PAUSE) {
      UIManager.Instance.ShowTips(t('ad.noVideoAD'));
      onError('err', true, false);
      return;
    }
    super.Show(place, statistics, onClose, onError);
  }

  override ShowInterAd(): void {
    this.m_interAd = showInterstitial(this, this.api, AppUtils.InterstitialUnit, false, () => {
      console.log('插屏广告显示完成');
      GameDataManager.Instance.UserData.SetOfflineTime();
    });
  }

  protected override async present(): Promise<void> {
    this.showTime = clock.now();
    if (!this.m_rewardedVideoAd) return super.present();
    console.log('开始显示激励视频。。。');
    AudioManager.Instance.StopMusic();
    await this.fetchAndShow(this.m_rewardedVideoAd);
  }

  protected override fail(detail: unknown, isCounted?: boolean, isSilent?: boolean): void {
    // Undoes the StopMusic of present when the video comes to nothing.
    this.RestartMusic();
    super.fail(detail, isCounted, isSilent);
  }

  protected override mayShowBanner(): boolean {
    const hasRested = TimeUtils.DistanceTo(this.bannerShowTime) > BANNER_PAUSE;
    // Set after the comparison, which would otherwise measure no time at all. It is set for
    // refused calls too: asks every 10 seconds keep restarting the 15-second pause.
    this.bannerShowTime = clock.now();
    return hasRested && super.mayShowBanner();
  }
}

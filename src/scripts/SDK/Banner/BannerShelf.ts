/*
 * Lets many dialogs share one banner: show makes it when none is held, wires its callbacks and
 * shows it, and close destroys it. The lasting kind counts a life down on a clock and merely hides
 * the banner until that count reaches zero or the close is for good.
 */
import { type Timer, timers } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import type { OnResize } from './BaseBannerAd';
import type { WechatBannerAd } from './WechatBannerAd';

export type OnBannerResize = OnResize;

/** The banner below dialogs. It is created for the first one and shown again for the next ones. */
export class BannerShelf {
  protected current: WechatBannerAd | null = null;

  constructor(protected readonly make: (hasTips: boolean) => WechatBannerAd) {}

  get isEmpty(): boolean {
    return this.current === null;
  }

  show(hasTips: boolean, onResize?: OnBannerResize): void {
    const banner = this.current ?? this.make(hasTips);
    this.current = banner;
    banner.onLoad(() => GameDataManager.Instance.GetDataByType(SaveDataType.AD).SetADComplete(ADSaveType.Banner));
    if (onResize) banner.onResize(onResize);
    // Must come before Show, which reports an error at once when the host returns no promise.
    this.watch(banner);
    banner.Show();
  }

  close(_isForGood = false): void {
    this.current?.Destroy();
    this.current = null;
  }

  protected watch(_banner: WechatBannerAd): void {}
}

/** Keeps the banner for a while: closed within that time it is only hidden. */
export class LastingBannerShelf extends BannerShelf {
  private left: number;
  private readonly clock: Timer;

  constructor(
    make: (hasTips: boolean) => WechatBannerAd,
    private readonly life: number,
  ) {
    super(make);
    this.left = life;
    this.clock = timers.every(1, () => {
      this.left = Math.max(this.left - 1, 0);
    });
  }

  override show(hasTips: boolean, onResize?: OnBannerResize): void {
    // The clock runs from construction. With a life of 30, a first banner made after 12 ticks has
    // 18 left, and one made after 30 or more starts again at 30.
    if (this.isEmpty && this.left === 0) this.left = this.life;
    super.show(hasTips, onResize);
  }

  override close(isForGood = false): void {
    if (isForGood) this.clock.cancel();
    if (isForGood || this.left === 0) super.close();
    else this.current?.Hide();
  }

  protected override watch(banner: WechatBannerAd): void {
    // A failed banner is not worth keeping: with nothing left, the next close destroys it instead
    // of hiding it.
    banner.onError(() => {
      this.left = 0;
    });
  }
}

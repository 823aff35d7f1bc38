import { EnumAudio } from '@content/kinds/sounds';
import { Component } from '@engine';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import type { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';

/** A row of the shop. Its page builds it once, by `Init`, and brings it up to date by `UpdateUI`. */
export abstract class UIShopItemBase<Data = void> extends Component {
  abstract Init(data: Data): void;
  UpdateUI(): void {}

  /** A tap on a button that takes something. False when the player is still busy with another. */
  protected mayTake(): boolean {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const { ShopData } = GameDataManager.Instance;
    if (ADManager.Instance.IsWatchAd || !ShopData.IsClick) return false;
    ShopData.setClickInterval();
    return true;
  }

  /** Shows a video that pays for something when it is watched to the end. */
  protected watch(place: AdType, onWatched: () => void): void {
    ADManager.Instance.ShowVideo(
      place,
      undefined,
      (isWatched) => {
        if (isWatched) onWatched();
      },
      () => {},
    );
  }

  protected tell(text: string): void {
    UIManager.Instance.ShowTips(t(text));
  }
}

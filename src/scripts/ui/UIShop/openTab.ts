import { EnumAudio } from '@content/kinds/sounds';
import { AudioManager } from '@game/Managers/AudioManager';
import { ShopManager } from '@game/Managers/ShopManager';

/** Opens a tab of the shop when the player touches it; while the store is being asked the old one stays open. */
export const openTab =
  (open: (index: number) => void) =>
  (index: number): boolean => {
    if (ShopManager.Instance.IsPurchaseing) return false;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    open(index);
    return true;
  };

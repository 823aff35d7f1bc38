import type { TabBar } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import { AudioManager } from '@game/Managers/AudioManager';
import { ShopManager } from '@game/Managers/ShopManager';

/** Opens the tabs of the shop; while the store is being asked they stay as they are. */
export function openTab(tabs: TabBar, open: (index: number) => void): (index: number) => void {
  let last = tabs.index;
  return (index) => {
    if (ShopManager.Instance.IsPurchaseing) {
      tabs.index = last;
      return;
    }
    last = index;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    open(index);
  };
}

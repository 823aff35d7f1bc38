import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { useOfCopy } from '@game/deeds/heroes';
import { UIManager } from '@game/Managers/UIManager';
import type { HeroInfoData, UIHeroInfoDialog } from './UIHeroInfoDialog';

/** In a word or two, what the copy of a promised hero is good for. Empty for heroes who are yet to join. */
export function copyWords(heroID: string | number): string {
  const use = useOfCopy(heroID);
  return use ? t(`hero.copy_${use}`) : '';
}

/** Opens the page of a promised hero. Where he is with the player already, a tip says what another copy brings. */
export function introduce(data: HeroInfoData, onOpen?: (page: UIHeroInfoDialog) => void): void {
  UIManager.Instance.ShowWindow(WindowID.UIHeroInfoDialog, data, onOpen);
  const use = useOfCopy(data.ItemID);
  const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.Hero, data.ItemID, 'Name');
  if (use) UIManager.Instance.ShowTips(t(`hero.copyTip_${use}`, { name }));
}

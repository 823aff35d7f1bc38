/*
 * Presents a hero on a card with his name and greeting, and closes on the button. Show fills in
 * the contents before it hands over to PopDialog; nothing here changes the player's heroes.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Label } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { PopDialog } from '../common/PopDialog';
import type { UIHeroItem } from './UIHeroItem';

/** Shows the hero who has come for the copies. He is the player's already. */
export class UIExchangeSuccessDialog extends PopDialog<{ ItemID: string | number }> {
  m_card!: UIHeroItem;
  m_nameLabel!: Label;
  m_greetingLabel!: Label;
  m_getBtn!: ActionButton;

  override onLoad(): void {
    super.onLoad();
    this.m_getBtn.onClick(this.OnClickClose, this);
  }

  override Show(data?: { ItemID: string | number }): void {
    if (data) {
      // The two flags come after the spread, so they win over fields of the same name in the data.
      this.m_card.Init({ ...data, IsNoGray: true, IsShowInitData: true });
      const nameOf = (column: 'Name' | 'Greeting') =>
        ConfigManager.Instance.GetConfigNameByType(ConfigType.Hero, data.ItemID, column);
      this.m_nameLabel.text = nameOf('Name');
      this.m_greetingLabel.text = nameOf('Greeting');
    }
    super.Show(data);
  }
}

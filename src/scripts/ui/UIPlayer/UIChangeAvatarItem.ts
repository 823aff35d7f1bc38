/*
 * Ties one cell to a portrait: Init gives it a row and picture, a tap hands the cell itself to the
 * owner's callback, and Selected shows or hides the mark.
 */
import { ConfigType } from '@content/ConfigType';
import { type Button, Component, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { AtlasType } from '@game/Managers/AtlasManager';
import { UIUtils } from '../common/UIUtils';

/** A portrait to choose from. */
export class UIChangeAvatarItem extends Component {
  m_button!: Button;
  m_icon!: Sprite;
  m_selectedNode!: Node;

  /** A row of `Headportrait`. */
  m_itemID = '';
  OnSelectedItem: ((item: UIChangeAvatarItem) => void) | undefined;

  override onLoad(): void {
    // The callback is looked up at the tap, so it may be set after loading.
    this.m_button.onClick(() => this.OnSelectedItem?.(this));
  }

  Init({ itemID }: { itemID: string }): void {
    this.m_itemID = itemID;
    const portrait = ConfigManager.Instance.GetConfigByType(ConfigType.Headportrait, itemID);
    if (portrait) UIUtils.SetAvatarIcon(this.m_icon, portrait.Icon, AtlasType.heroIcon);
  }

  /**
   * Takes the chosen row's ID, not a flag: several cells can get the same call.
   */
  Selected(portrait: string): void {
    this.m_selectedNode.active = portrait === this.m_itemID;
  }
}

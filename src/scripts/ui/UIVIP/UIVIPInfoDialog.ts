/*
 * Lists what one privilege is worth at each level of the VIP sheet. Show takes the privilege from
 * its data, replaces the old lines with one item per level and then has the layout place them.
 */
import { ConfigType } from '@content/ConfigType';
import type { Label, Layout, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { Privilege } from '@game/rules/privileges';
import { PopDialog } from '../common/PopDialog';
import type { UIVIPInfoItem } from './UIVIPInfoItem';

/** What one privilege is worth at each VIP level. */
export class UIVIPInfoDialog extends PopDialog<{ Type: Privilege }> {
  m_levelLabel!: Label;
  m_lines!: Layout;
  m_itemPrefab!: Prefab<UIVIPInfoItem>;

  override Show(data?: { Type: Privilege }): void {
    super.Show(data);
    // Without data there is no privilege to list, so whatever lines are there stay.
    if (!data) return;
    this.m_levelLabel.text = `VIP${GameDataManager.Instance.ShopData.VipLevel}`;
    this.m_lines.node.destroyAllChildren();
    for (const vipID of Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip) ?? {})) {
      const item = this.m_itemPrefab.make();
      this.m_lines.node.addChild(item.node);
      item.Init(Number(vipID), data.Type);
    }
    this.m_lines.layoutNow();
  }
}

/*
 * Shows the name of one town and an item for each building listed in its config row. Show stores
 * the town ID before the list is built from it, and each item looks up its own building.
 */
import { ConfigType } from '@content/ConfigType';
import type { Label, Layout, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { PopDialog } from '../common/PopDialog';
import type { UIBuildingNameItem } from './UIBuildingNameItem';

/** The buildings of a town on the map. */
export class UIMiniMapBuildInfo extends PopDialog<{ LevelID: string | number }> {
  m_levelNameLabel!: Label;
  m_nameItems!: Layout;
  m_nameItemPrefab!: Prefab<UIBuildingNameItem>;

  private m_levelID: string | number = '';

  override Show(data?: { LevelID: string | number }): void {
    super.Show(data);
    // Without data there is no town to show, and what was drawn before stays.
    if (!data) return;
    this.m_levelID = data.LevelID;
    this.InitNameItems();
  }

  InitNameItems(): void {
    const config = ConfigManager.Instance;
    this.m_levelNameLabel.text = config.GetConfigNameByType(ConfigType.Level, this.m_levelID, 'Name');
    const buildings = config.GetConfigByType(ConfigType.Level, this.m_levelID)?.LevelBuilding;
    const list = this.m_nameItems.node;
    // Cleared before filling, or a second town would be added below the first. A town without
    // buildings ends with an empty list.
    list.destroyAllChildren();
    for (const lvBuildingID of StringUtils.StringToStringArray(buildings) ?? []) {
      const item = this.m_nameItemPrefab.make();
      list.addChild(item.node);
      item.Init({ lvBuildingID });
    }
    this.m_nameItems.layoutNow();
  }
}

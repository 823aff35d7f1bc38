import { ConfigType } from '@content/ConfigType';
import type { Button, Label, Layout, Prefab } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { UIBase } from '../common/UIBase';
import { UIAnimType, UIType } from '../common/UIEnums';
import type { UIBuildingNameItem } from './UIBuildingNameItem';

/** The buildings of a town on the map. */
export class UIMiniMapBuildInfo extends UIBase<{ LevelID: string | number }> {
  override UIType = UIType.Dialog;

  m_levelNameLabel!: Label;
  m_nameItems!: Layout;
  m_nameItemPrefab!: Prefab<UIBuildingNameItem>;
  m_closeBtn!: Button;

  private m_levelID: string | number = '';

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.OnClickMask(() => this.OnClickClose());
  }

  override Show(data?: { LevelID: string | number }): void {
    super.Show(data);
    if (!data) return;
    this.m_levelID = data.LevelID;
    this.InitNameItems();
  }

  InitNameItems(): void {
    const config = ConfigManager.Instance;
    this.m_levelNameLabel.text = config.GetConfigNameByType(ConfigType.Level, this.m_levelID, 'Name');
    const buildings = config.GetConfigByType(ConfigType.Level, this.m_levelID)?.LevelBuilding;
    const list = this.m_nameItems.node;
    list.destroyAllChildren();
    for (const lvBuildingID of StringUtils.StringToStringArray(buildings) ?? []) {
      const item = this.m_nameItemPrefab.make();
      list.addChild(item.node);
      item.Init({ lvBuildingID });
    }
    this.m_nameItems.layoutNow();
  }
}

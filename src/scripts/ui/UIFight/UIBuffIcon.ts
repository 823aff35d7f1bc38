import { Component, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { PoolManager } from '@game/Managers/PoolManager';

export const BUFF_ICON = `${PoolManager.Prefix_UIItemsPath}UIBuffIcon`;

/** The small icon of a buff, over a fighter's head. */
export class UIBuffIcon extends Component {
  m_icon!: Sprite;
  BuffID = 0;
  BuffUID = 0;

  Init({ BuffID, BuffUID = 0 }: { BuffID: number; BuffUID?: number }): void {
    this.BuffID = BuffID;
    this.BuffUID = BuffUID;
    this.UpdateUI();
  }

  UpdateUI(): void {
    const icon = ConfigManager.Instance.GetBuffConfigByID(this.BuffID)?.Icon;
    this.m_icon.picture = icon ? `buff:${icon}` : '';
  }
}

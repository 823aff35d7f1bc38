import { ConfigType } from '@content/ConfigType';
import type { VIPItemType } from '@content/kinds/privileges';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';

type Privilege = Exclude<VIPItemType, VIPItemType.None | VIPItemType.Max>;

/** What a level's privilege is worth, without the crumbs of broken numbers. */
export const privilegeOf = (vipID: number, type: Privilege): number =>
  ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.[`PValue${type}`] ?? 0;

/** One privilege of a VIP level, and how much more it is than what the player has. */
export class UIVIPDescItem extends Component {
  m_descLabel!: Label;
  m_valueLabel!: Label;
  m_addLabel!: Label;
  m_bg!: Node;

  private type!: Privilege;

  Init(vipID: number, type: Privilege, isShowBg = false): void {
    this.type = type;
    this.m_bg.active = isShowBg;
    this.SetVipID(vipID);
  }

  /** Shows the same privilege at another level. */
  SetVipID(vipID: number): void {
    const config = ConfigManager.Instance;
    const { InitVipID, VipID } = GameDataManager.Instance.ShopData;
    const itemID = config.GetConfigByType(ConfigType.Vip, vipID)?.[`PID${this.type}`] ?? 0;
    const value = privilegeOf(vipID, this.type);
    const more = value - privilegeOf(VipID, this.type);
    this.m_descLabel.text = config.GetConfigNameByType(ConfigType.VipPrivilegeItem, itemID, 'Desc');
    this.m_valueLabel.text = `x${value}`;
    const isBroken = !Number.isInteger(more);
    this.m_addLabel.text = vipID > InitVipID && more > 0 ? `(+${isBroken ? more.toFixed(1) : more})` : '';
  }
}

import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { type Privilege, worthAt } from '@game/rules/privileges';

/** Something that a VIP level brings, and how much more it is than what the player has. */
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

  /** Shows the same privilege at another level; one that is worth nothing there has no line. */
  SetVipID(vipID: number): void {
    const config = ConfigManager.Instance;
    const { InitVipID, VipID } = GameDataManager.Instance.ShopData;
    const itemID = config.GetConfigByType(ConfigType.Vip, vipID)?.[`PID${this.type}`] ?? 0;
    const value = worthAt(vipID, this.type);
    const more = value - worthAt(VipID, this.type);
    this.tell(config.GetConfigNameByType(ConfigType.VipPrivilegeItem, itemID, 'Desc'), `x${value}`);
    this.node.active = value !== 0;
    // Broken numbers have crumbs.
    this.m_addLabel.text = vipID > InitVipID && more > 0 ? `(+${Number(more.toFixed(2))})` : '';
  }

  /** Shows something that is no privilege. */
  tell(what: string, value: string): void {
    this.m_descLabel.text = what;
    this.m_valueLabel.text = value;
  }
}

import { ConfigType } from '@content/ConfigType';
import type { VIPItemType } from '@content/kinds/privileges';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { privilegeOf } from './UIVIPDescItem';

/** A VIP level and what it is worth in one respect. */
export class UIVIPInfoItem extends Component {
  m_levelLabel!: Label;
  m_descLabel!: Label;
  m_valueLabel!: Label;
  m_stripe!: Node;
  /** This is the player's own level. */
  m_ownSign!: Node;

  Init(vipID: number, type: VIPItemType): void {
    const config = ConfigManager.Instance;
    const row = config.GetConfigByType(ConfigType.Vip, vipID);
    const privilege = type as Parameters<typeof privilegeOf>[1];
    if (!row) return;
    this.m_levelLabel.text = `VIP${row.Level}`;
    this.m_valueLabel.text = `x${privilegeOf(vipID, privilege)}`;
    this.m_descLabel.text = config.GetConfigNameByType(ConfigType.VipPrivilegeItem, row[`PID${privilege}`], 'Desc');
    this.m_stripe.active = row.Level % 2 === 1;
    this.m_ownSign.active = vipID === GameDataManager.Instance.ShopData.VipID;
  }
}

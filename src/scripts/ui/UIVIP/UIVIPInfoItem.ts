/*
 * Fills one line of a list with a level, the worth of one privilege there and its description, all
 * of it in a single call of Init.
 */
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { type Privilege, worthAt } from '@game/rules/privileges';

/** A VIP level and what it is worth in one respect. */
export class UIVIPInfoItem extends Component {
  m_levelLabel!: Label;
  m_descLabel!: Label;
  m_valueLabel!: Label;
  m_stripe!: Node;
  /** This is the player's own level. */
  m_ownSign!: Node;

  Init(vipID: number, privilege: Privilege): void {
    const config = ConfigManager.Instance;
    const row = config.GetConfigByType(ConfigType.Vip, vipID);
    // A level that the sheet lacks leaves the line untouched.
    if (!row) return;
    this.m_levelLabel.text = `VIP${row.Level}`;
    this.m_valueLabel.text = `x${worthAt(vipID, privilege)}`;
    this.m_descLabel.text = config.GetConfigNameByType(ConfigType.VipPrivilegeItem, row[`PID${privilege}`], 'Desc');
    // Odd levels are striped, so 3 differs from its neighbours 2 and 4.
    this.m_stripe.active = row.Level % 2 === 1;
    this.m_ownSign.active = vipID === GameDataManager.Instance.ShopData.VipID;
  }
}

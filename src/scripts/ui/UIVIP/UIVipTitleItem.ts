/*
 * Draws the medal of one level and marks whether it is reached and whether its yuanbao is waiting.
 * Init sets what is fixed for the level, UpdateUI what depends on the player, so the latter can be
 * repeated alone.
 */
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Node, type Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { VipObstacle, whyNoYuanbao } from '@game/deeds/vip';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIUtils } from '../common/UIUtils';

/** The medal of a VIP level. */
export class UIVipTitleItem extends Component {
  m_medal!: Sprite;
  m_indexLabel!: Label;
  m_redPoint!: Node;

  private vipID = 0;

  Init(vipID: number): void {
    this.vipID = vipID;
    // A level missing from the sheet is shown as 0.
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.Level ?? 0;
    this.m_medal.picture = `vip:medal_${level}`;
    this.m_indexLabel.text = String(level);
    this.UpdateUI();
  }

  UpdateUI(): void {
    const { ShopData } = GameDataManager.Instance;
    // Ids are compared here, not levels, so a higher level needs a higher id.
    const isReached = ShopData.VipID >= this.vipID;
    UIUtils.SetSpriteStates(this.node, !isReached, true);
    // The app's levels have nothing for nothing: their gifts cost yuanbao.
    this.m_redPoint.active = !AppUtils.isAppOrTestBuild() && whyNoYuanbao(this.vipID) === VipObstacle.None;
  }
}

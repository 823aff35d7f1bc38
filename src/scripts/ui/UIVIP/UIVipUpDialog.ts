import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import type { Button, Label, Layout, Prefab, Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { GEvent, GEventPayload } from '@game/Common/GEvent';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIBase } from '../common/UIBase';
import { privilegeOf, type UIVIPDescItem } from './UIVIPDescItem';

export type VipRise = GEventPayload<GEvent.VipUp>[0];

/** A VIP level was reached: it tells what has become more. */
export class UIVipUpDialog extends UIBase<VipRise> {
  override UIType = UIType.Dialog;

  m_medal!: Sprite;
  m_levelLabel!: Label;
  m_lines!: Layout;
  m_linePrefab!: Prefab<UIVIPDescItem>;
  m_shareBtn!: ActionButton;
  m_closeBtn!: Button;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_shareBtn.onClick(this.OnClickShareBtn, this);
    this.m_shareBtn.node.active = !AppUtils.isAppBuild();
  }

  override Show(rise?: VipRise): void {
    super.Show(rise);
    const { VipID, VipLevel } = GameDataManager.Instance.ShopData;
    DataStatisticsManager.Instance.VipLevel(VipLevel);
    const vipID = rise?.vipID ?? VipID;
    const before = rise?.lastVipID ?? vipID - 1;
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.Level ?? VipLevel;
    this.m_levelLabel.text = String(level);
    this.m_medal.picture = `vip:medal_${level}`;
    this.m_lines.node.destroyAllChildren();
    for (let type = VIPItemType.FreeYuanbaoADs; type < VIPItemType.Max; type++) {
      const privilege = type as Parameters<typeof privilegeOf>[1];
      if (privilegeOf(vipID, privilege) <= privilegeOf(before, privilege)) continue;
      const line = this.m_linePrefab.make();
      this.m_lines.node.addChild(line.node);
      line.Init(vipID, privilege, true);
    }
    this.m_lines.layoutNow();
  }

  OnClickShareBtn(): void {
    this.PlayClickAudio();
    AppPlatformManager.Instance.shareAppMessage(() => this.isValid && this.RemoveSelf(), '');
  }
}

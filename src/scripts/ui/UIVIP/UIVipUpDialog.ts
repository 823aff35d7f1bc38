/*
 * Celebrates a rise in VIP level with a line for each privilege gained. Show takes the two ends of
 * the rise from its data, rebuilds all lines and lays them out last. Privilege lines are filled
 * through Init, the line for daily yuanbao through tell, as it is no privilege.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, Label, Layout, Prefab, Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { GEvent, GEventPayload } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { yuanbaoBetween } from '@game/deeds/vip';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { gainedBetween } from '@game/rules/privileges';
import { UIBase } from '../common/UIBase';
import type { UIVIPDescItem } from './UIVIPDescItem';

/**
 * Taken from the event's payload, so the dialog's data change along with what VipUp carries.
 */
export type VipRise = GEventPayload<GEvent.VipUp>[0];

/** One VIP level or several were reached: it tells what has become more by all of them. */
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
    // The ends may lie several levels apart: from id 2 to id 4, one dialog tells the gains of both
    // steps. Without a rise, the player's own level is compared with the id just below it.
    const before = rise?.lastVipID ?? vipID - 1;
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.Level ?? VipLevel;
    this.m_levelLabel.text = String(level);
    this.m_medal.picture = `vip:medal_${level}`;
    // Show can run again on the same window, so the lines of the last rise have to go first.
    this.m_lines.node.destroyAllChildren();
    // The line shows the whole worth at vipID, not the gain. If vipID is the player's own level,
    // the difference is 0 and the plus stays empty.
    for (const privilege of gainedBetween(before, vipID)) this.addLine().Init(vipID, privilege, true);
    // The app has no daily yuanbao.
    if (!AppUtils.isAppOrTestBuild())
      this.addLine().tell(t('Extra.vipDailyYuanbao'), `+${yuanbaoBetween(before, vipID)}`);
    this.m_lines.layoutNow();
  }

  private addLine(): UIVIPDescItem {
    const line = this.m_linePrefab.make();
    this.m_lines.node.addChild(line.node);
    return line;
  }

  OnClickShareBtn(): void {
    this.PlayClickAudio();
    // The answer may come when the dialog is already gone, so it is closed only while it is valid.
    AppPlatformManager.Instance.shareAppMessage(() => this.isValid && this.RemoveSelf(), '');
  }
}

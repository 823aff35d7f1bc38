/*
 * Lets the player claim the yuanbao of the level in view and lists the heroes whom the levels
 * bring. The hero items are made once in onLoad and look after their own state, while the yuanbao
 * and its button follow the carousel through showLevel. Progress is measured in logins, tasks and,
 * where the host has them, videos.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { VipRow } from '@content/rows';
import type { Layout, Node, Prefab } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { claimVipYuanbao, VipObstacle, whyNoYuanbao } from '@game/deeds/vip';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods } from '../common/flyGoods';
import type { UIVipLevelRewardItem } from './UIVipLevelRewardItem';
import { type Milestone, VipWindow } from './VipWindow';

/** The VIP levels of mini-game hosts, which follow days, tasks and videos. */
export class UIVipPanel extends VipWindow {
  m_rewards!: Layout;
  m_rewardPrefab!: Prefab<UIVipLevelRewardItem>;
  m_yuanbao!: Amount;
  m_getBtn!: ActionButton;
  /** Raises the level, for testers. */
  m_testBtn!: Node;

  override onLoad(): void {
    // The base fills vipIDs, so it has to run before the loop below.
    super.onLoad();
    for (const vipID of this.vipIDs) {
      if (!ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.RewardID) continue;
      const item = this.m_rewardPrefab.make();
      this.m_rewards.node.addChild(item.node);
      item.Init(vipID);
    }
    this.m_rewards.layoutNow();
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
    this.m_testBtn.active = AppUtils.IsTest;
    this.m_testBtn.on('click', () => this.shop.UpVipLevel());
  }

  /**
   * The base pairs these entries with its bars by index. The videos come last because they can be
   * left out without moving the others.
   */
  protected override milestones({ LoginNum, TaskNum, ADNum }: VipRow): Milestone[] {
    const { TotalLoginNum, TotalTaskNum, TotalWatchADNum } = this.shop;
    return [
      { reached: TotalLoginNum, needed: LoginNum },
      { reached: TotalTaskNum, needed: TaskNum },
      ...(hasVideos() ? [{ reached: TotalWatchADNum, needed: ADNum }] : []),
    ];
  }

  protected override showLevel(vipID: number, row: VipRow): void {
    this.m_yuanbao.text = String(row.DailyDiamondNum);
    this.m_getBtn.poor = whyNoYuanbao(vipID) !== VipObstacle.None;
  }

  OnClickGetBtn(): void {
    this.PlayClickAudio();
    // Asked before claiming, because the tip has to name the state that the tap found.
    const obstacle = whyNoYuanbao(this.vipID);
    if (obstacle === VipObstacle.Taken) UIManager.Instance.ShowTips(t('shop.isRecieve'));
    else if (obstacle === VipObstacle.TooLow) UIManager.Instance.ShowTips(t('shop.noReceiveVipReward'));
    // The claim is tried even after a tip. An empty result ends the method, so no goods fly and no
    // reward is reported.
    const yuanbao = claimVipYuanbao(this.vipID);
    if (!yuanbao) return;
    flyGoods(this.m_getBtn.node, yuanbao);
    DataStatisticsManager.Instance.GetVIPReward(ItemGoodsType.yuanbao);
  }
}

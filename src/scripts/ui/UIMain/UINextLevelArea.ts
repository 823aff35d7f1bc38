import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Label, Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { EffectManager } from '@game/Managers/EffectManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import type { UIRewardIcon } from '../common/UIRewardIcon';

export interface NextLevelData {
  /** The town that the player would leave. */
  LevelID: string;
  /** The town's work isn't done yet: the player only looks at what waits for him. */
  isUnfinish?: boolean;
}

/** The gate to the next town: what the player gets for leaving, what he keeps and what stays behind. */
export class UINextLevelArea extends PopDialog<NextLevelData> {
  m_incomeLabel!: Label;
  m_rewardIcon!: UIRewardIcon;
  m_gotoBtn!: ActionButton;
  m_rewardTips!: Node;
  m_unfinishTips!: Node;

  get GotoBtn(): Node {
    return this.m_gotoBtn.node;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_gotoBtn.onClick(this.OnClickGoto, this);
  }

  override Show(data?: NextLevelData): void {
    super.Show(data);
    const { reward } = this;
    if (reward) this.m_rewardIcon.Init(reward);
    this.m_incomeLabel.text = `${t('main.income')}X${this.nextIncome}`;
    const isFinished = !data?.isUnfinish;
    this.m_gotoBtn.node.active = this.m_rewardTips.active = isFinished;
    this.m_unfinishTips.active = !isFinished;
  }

  private get reward(): { ItemID: string; ItemNum: string | number } | null {
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Level, this.ShowData?.LevelID ?? '');
    return level?.LevelRewardType
      ? { ItemID: String(level.LevelRewardType), ItemNum: level.LevelRewardNum || 0 }
      : null;
  }

  /** How much every building earns in the town behind the gate; at the end of the road it is this one. */
  private get nextIncome(): number {
    const levels = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Level) ?? {};
    const levelID = Number(this.ShowData?.LevelID);
    return (levels[levelID + 1] ?? levels[levelID])?.Coinproduce ?? 1;
  }

  OnClickGoto(): void {
    if (this.IsClosing) return;
    this.PlayClickAudio();
    this.RemoveSelf();
    const { reward } = this;
    const levels = LevelManager.Instance;
    EventDispacher.Instance.Dispach(GEvent.Guide_OpenNextLevel);
    const isChapterOver = levels.GetCurrentChapter().IsInLastLevel();
    if (!(isChapterOver ? levels.NextChapter() : levels.NextLevel())) return;
    if (isChapterOver) UIManager.Instance.ShowTips(t('building.enterNextChapter'));
    if (reward) EffectManager.Instance.ShowTopBarFlyEffectByItemId(reward.ItemID, this.GotoBtn);
    this.ReportNextLevel();
  }

  ReportNextLevel(): void {
    GameManager.Instance.ReportLevelTaskInfos();
    GameManager.Instance.ReportUnfinishedTaskInfos();
  }
}

import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, Label } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { doFilmsPay, payForFilm } from '@game/deeds/sharing';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { filmRecord } from '../common/film';
import { UIBase } from '../common/UIBase';

/** Offers to show friends what was filmed. */
export class UIShareAd extends UIBase<{ videoPath: string }> {
  override UIType = UIType.AdaptUI;

  m_descLabel!: Label;
  m_rewardLabel!: Label;
  m_shareBtn!: ActionButton;
  m_exitBtn!: Button;

  private videoPath = '';

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_shareBtn.onClick(this.OnClickShare, this);
    this.m_exitBtn.onClick(this.OnClickExit, this);
  }

  override Show(data?: { videoPath: string }): void {
    if (data) this.videoPath = data.videoPath;
    const reward = ConfigManager.Instance.GetSettingConfigValueByID('VDShareReward');
    this.m_descLabel.text = t(doFilmsPay() ? 'Extra.shareFilm' : 'rank.recordLim');
    this.m_rewardLabel.text = `${t('addItme.yuanbao')} x${reward}`;
    super.Show(data);
  }

  private OnClickShare(): void {
    if (this.IsClosing) return;
    this.PlayClickAudio();
    AppPlatformManager.Instance.shareGameRecorder(this.videoPath, tellOfShare);
    this.leave();
  }

  private OnClickExit(): void {
    if (this.IsClosing) return;
    this.PlayClickAudio();
    this.leave();
  }

  private leave(): void {
    filmRecord().videoPath = '';
    this.RemoveSelf();
  }
}

function tellOfShare(isShared: boolean): void {
  const reward = isShared ? payForFilm() : null;
  const text = reward
    ? t('rank.shareGetReward', { Num: Number(reward.amount) })
    : t(isShared ? 'rank.shareGetRewardLimit' : 'rank.shareFailed');
  UIManager.Instance.ShowTips(text);
}

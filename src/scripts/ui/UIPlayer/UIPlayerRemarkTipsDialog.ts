/*
 * Shows what a rating earns and takes one of two answers. Both report an event and close the
 * window; only yes goes on to the store page and to rateGame.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { rateGame, thanksForRating } from '@game/deeds/rating';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIBase } from '../common/UIBase';

/** Asks how the player likes the game, and thanks him when he goes and rates it. */
export class UIPlayerRemarkTipsDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_reward!: Amount;
  m_yesBtn!: ActionButton;
  m_noBtn!: ActionButton;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_yesBtn.onClick(this.OnClickYes, this);
    this.m_noBtn.onClick(this.OnClickNo, this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.m_reward.text = String(thanksForRating());
  }

  private OnClickYes(): void {
    // The buttons still answer while the window closes. Without this check a quick second tap
    // would open the page and call rateGame again.
    if (this.IsClosing) return;
    this.PlayClickAudio();
    // Where there is no store page the rating counts all the same, as rateGame doesn't depend on
    // it.
    if (AppUtils.StorePage) system.services.openPage(AppUtils.StorePage);
    rateGame();
    DataStatisticsManager.Instance.AfEvent('一般', 'act_evaluation_satisfied');
    this.RemoveSelf();
  }

  private OnClickNo(): void {
    this.PlayClickAudio();
    DataStatisticsManager.Instance.AfEvent('一般', 'act_evaluation_soso');
    this.RemoveSelf();
  }
}

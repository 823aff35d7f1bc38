/*
 * Hands the typed text to redeem on a click and shows what comes back, a tip for each answer and a
 * reward window for each one that brings gifts.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { EditBox } from '@engine';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { redeem } from '@game/deeds/codes';
import { UIManager } from '@game/Managers/UIManager';
import { PopDialog } from '../common/PopDialog';

/** Takes gift codes. It stays open whether a code was good or not. */
export class UIExchangeGiftDialog extends PopDialog {
  m_EditBox!: EditBox;
  m_enterBtn!: ActionButton;

  override onLoad(): void {
    super.onLoad();
    this.m_enterBtn.onClick(this.OnClickEnterBtn, this);
  }

  OnClickEnterBtn(): void {
    this.PlayClickAudio();
    // One text can bring several answers, and each is told on its own.
    for (const { answer, gifts } of redeem(this.m_EditBox.text)) {
      UIManager.Instance.ShowTips(t(`common.${answer}`));
      // Goes on to the next answer instead of stopping, so gifts further on are still shown.
      if (!gifts.length) continue;
      const rewardData = gifts.map(({ id, count }) => ({ itemID: id, num: count }));
      UIManager.Instance.ShowWindow(WindowID.UIRewardDialog, { rewardData, title: t('reward.rewardItem') });
    }
  }
}

import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, EditBox } from '@engine';
import { t } from '@game/Common/i18n';
import { redeem } from '@game/deeds/codes';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { UIAnimType, UIType, WindowID } from '../common/UIEnums';

/** Takes gift codes. It stays open, whatever becomes of one. */
export class UIExchangeGiftDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_EditBox!: EditBox;
  m_enterBtn!: ActionButton;
  m_closeBtn!: Button;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_enterBtn.onClick(this.OnClickEnterBtn, this);
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.OnClickMask(() => this.OnClickClose());
  }

  OnClickEnterBtn(): void {
    this.PlayClickAudio();
    for (const { answer, gifts } of redeem(this.m_EditBox.text)) {
      UIManager.Instance.ShowTips(t(`common.${answer}`));
      if (!gifts.length) continue;
      const rewardData = gifts.map(({ id, count }) => ({ itemID: id, num: count }));
      UIManager.Instance.ShowWindow(WindowID.UIRewardDialog, { rewardData, title: t('reward.rewardItem') });
    }
  }
}

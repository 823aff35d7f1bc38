/*
 * Shows what resetting one hero costs and gives back, and carries it out on a tap. Show stores the
 * hero and fills in both figures from resetOffer, so it has to run with data before OnClickReset,
 * which works on the stored heroID.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { resetLevel, resetOffer } from '@game/deeds/heroes';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';

/** Asks whether a hero shall forget what he has learned and give back what it cost. */
export class UIHeroInfoResetDialog extends PopDialog<{ heroID: string | number }> {
  m_resetBtn!: ActionButton;
  /** The tokens that come back. */
  m_refund!: Amount;

  private heroID: string | number = '';

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_resetBtn.onClick(this.OnClickReset, this);
  }

  override Show(data?: { heroID: string | number }): void {
    super.Show(data);
    if (!data) return;
    this.heroID = data.heroID;
    const { fee, refund } = resetOffer(data.heroID);
    this.m_refund.text = StringUtils.NumberFormatter(refund);
    this.m_resetBtn.setPrice(String(fee), 'main:ingot');
    // A balance equal to the fee is enough; only a smaller one marks the button as poor.
    this.m_resetBtn.poor = GameDataManager.Instance.Yuanbao < fee;
  }

  OnClickReset(): void {
    this.PlayClickAudio();
    // A refused reset adds a tip, but the dialog closes either way.
    if (!resetLevel(this.heroID)) UIManager.Instance.ShowTips(t('hero.canNotReset'));
    this.RemoveSelf();
  }
}

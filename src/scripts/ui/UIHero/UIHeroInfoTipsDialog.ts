/*
 * Sets a hero's present level beside the one he would reach, and leaves the raising itself to the
 * caller's callback. Show keeps that callback and writes the labels; OnClickYes runs it and closes
 * the dialog, while the other button goes to the inherited OnClickClose.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Label, Node } from '@engine';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';

export interface HeroTipsData {
  heroID: string | number;
  /** The level that the hero would reach. */
  num: number;
  confirmCB?: () => void;
}

/** Asks before a hero learns many levels at once. */
export class UIHeroInfoTipsDialog extends PopDialog<HeroTipsData> {
  m_fromLabel!: Label;
  m_toLabel!: Label;
  m_tipLabel!: Label;
  m_yesBtn!: ActionButton;
  m_noBtn!: ActionButton;

  private m_confirmCB: (() => void) | undefined;

  /** The guide points at it. */
  get YesBtn(): Node {
    return this.m_yesBtn.node;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_noBtn.onClick(this.OnClickClose, this);
    this.m_yesBtn.onClick(this.OnClickYes, this);
  }

  override Show(data?: HeroTipsData): void {
    super.Show(data);
    if (!data) return;
    this.m_confirmCB = data.confirmCB;
    this.m_fromLabel.text = `Lv.${GameDataManager.Instance.HeroData.GetHeroLevelByID(data.heroID)}`;
    this.m_toLabel.text = `Lv.${data.num}`;
    this.m_tipLabel.text = t('hero.upHeroTips', { num: data.num });
  }

  OnClickYes(): void {
    this.PlayClickAudio();
    const confirm = this.m_confirmCB;
    // Cleared before the call, so that a second tap, or one that comes while the callback runs,
    // finds nothing to call and cannot confirm twice.
    this.m_confirmCB = undefined;
    confirm?.();
    this.RemoveSelf();
  }
}

import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button, Label, Puppet } from '@engine';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { UIBase } from '../common/UIBase';
import { figureOf } from '../UIHero/HeroHead';

export interface RevivalData {
  /** The fallen hero. */
  heroID: string;
  /** The price in yuanbao. */
  goldNum: number;
  confirmCB: () => void;
  closeCB?: () => void;
}

/** Asks before yuanbao are spent on bringing a fallen hero back. */
export class UIReviveComfirmDialog extends UIBase<RevivalData> {
  override UIType = UIType.Dialog;

  m_fallen!: Puppet;
  m_desc2Label!: Label;
  m_confirmBtn!: ActionButton;
  m_closeBtn!: Button;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_confirmBtn.onClick(() => this.answer(this.ShowData?.confirmCB));
    this.m_closeBtn.onClick(() => this.answer(this.ShowData?.closeCB));
  }

  override Show(data: RevivalData): void {
    super.Show(data);
    this.m_fallen.path = figureOf(data.heroID);
    this.m_fallen.play('dazed', true);
    this.m_desc2Label.text = t('jianghu.revive', { num: data.goldNum });
    this.m_confirmBtn.setPrice(String(data.goldNum), 'main:ingot');
  }

  private answer(callback: (() => void) | undefined): void {
    this.PlayClickAudio();
    callback?.();
    this.RemoveSelf();
  }
}

import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Button } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { canHeal, canReviveFallen, fightersOf, healTeam, reviveFallen, WULIN } from '@game/deeds/gauntlet';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { courseOfNow } from './courseOfNow';

/** Between two stages a travelling doctor comes by, with an ointment for all and a pill for one. */
export class UIFightSkillDialog extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  /** The ointment, and the pill. */
  m_ad1Btn!: ActionButton;
  m_ad2Btn!: ActionButton;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    this.m_ad1Btn.onClick(this.OnClickAD1Btn, this);
    this.m_ad2Btn.onClick(this.OnClickAD2Btn, this);
  }

  /** The next fight waits until the doctor's window is closed. */
  override OnClose(): void {
    const hud = UIManager.Instance.FindWindow(WindowID.UIFightHUD);
    if (hud) hud.IsCanStartFight = true;
  }

  override OnClickClose(): void {
    if (!ADManager.Instance.IsWatchAd) super.OnClickClose();
  }

  OnClickAD1Btn(): void {
    const course = courseOfNow();
    if (!course) return;
    const { wounded, fallen } = fightersOf(course);
    const whyNot = fallen.length ? 'jianghu.onlyFallenHeroes' : 'jianghu.noRestoreHpHero';
    const use = () => {
      if (healTeam(course)) EventDispacher.Instance.Dispach(GEvent.UpdateFightHeros);
    };
    this.offer(AdType.RestoresHP, null, wounded.length ? '' : whyNot, canHeal(course), use);
  }

  OnClickAD2Btn(): void {
    const course = courseOfNow();
    if (!course) return;
    const isNeeded = fightersOf(course).fallen.length > 0;
    const use = () => void reviveFallen(course);
    const kind = course.mode === WULIN.mode ? 0 : 1;
    this.offer(AdType.ReviveHero, kind, isNeeded ? '' : 'jianghu.noDieHero', canReviveFallen(course), use);
  }

  private offer(place: AdType, statistics: unknown, refusal: string, isLeft: boolean, use: () => void): void {
    if (ADManager.Instance.IsWatchAd) return;
    this.PlayClickAudio();
    const reason = refusal || (isLeft ? '' : 'smashEgg.todayNoRemainNum');
    if (reason) {
      UIManager.Instance.ShowTips(t(reason));
      return;
    }
    const onClose = (isWatched: boolean) => {
      if (!isWatched) return;
      use();
      EventDispacher.Instance.Dispach(GEvent.UpdateHeroFightItemUI, { isAll: true });
      this.RemoveSelf();
    };
    ADManager.Instance.ShowVideo(place, statistics, onClose, () => {});
  }
}

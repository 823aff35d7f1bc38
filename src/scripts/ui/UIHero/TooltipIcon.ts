import { UIManager } from '@game/Managers/UIManager';
import { TouchTip } from '../common/TouchTip';
import type { SkillTips } from './skillTips';

/** The icon of a skill: it tells what the skill does. */
export abstract class TooltipIcon extends TouchTip {
  /** What the tooltip would say now. */
  protected abstract tips(): SkillTips | null | undefined;

  protected override show(): boolean {
    const tips = this.tips();
    if (tips) UIManager.Instance.ShowSkillTips(this.node, tips);
    return Boolean(tips);
  }

  protected override hide(): void {
    UIManager.Instance.HideUISkillTips();
  }
}

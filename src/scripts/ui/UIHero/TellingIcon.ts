import { Component } from '@engine';
import { UIManager } from '@game/Managers/UIManager';
import type { SkillTips } from './skillTips';

/** The icon of a skill. As long as a finger rests on it, it tells what the skill does. */
export abstract class TellingIcon extends Component {
  private isTelling = false;

  /** What there is to tell just now. */
  protected abstract tips(): SkillTips | null | undefined;

  override onLoad(): void {
    this.node.on('touchstart', this.showTips, this);
    this.node.on('touchend', this.hideTips, this);
    this.node.on('touchcancel', this.hideTips, this);
  }

  override onDisable(): void {
    this.hideTips();
  }

  private showTips(): void {
    const tips = this.tips();
    if (!tips) return;
    this.isTelling = true;
    UIManager.Instance.ShowSkillTips(this.node, tips);
  }

  private hideTips(): void {
    if (!this.isTelling) return;
    this.isTelling = false;
    UIManager.Instance.HideUISkillTips();
  }
}

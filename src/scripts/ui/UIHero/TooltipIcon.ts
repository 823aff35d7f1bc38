import { Component, clock, type TouchEvent } from '@engine';
import { UIManager } from '@game/Managers/UIManager';
import type { SkillTips } from './skillTips';

/** Milliseconds after which a touch was meant for the tooltip. */
const READING = 300;

/** The icon of a skill. As long as a finger rests on it, it tells what the skill does. */
export abstract class TooltipIcon extends Component {
  /** A short tap is meant for the card on which the icon lies. */
  isOnCard = false;

  /** When the tooltip opened; 0 while there is none. */
  private tellsSince = 0;

  /** What the tooltip would say now. */
  protected abstract tips(): SkillTips | null | undefined;

  override onLoad(): void {
    this.node.on('touchstart', this.showTips, this);
    this.node.on('touchend', this.letGo, this);
    this.node.on('touchcancel', this.hideTips, this);
  }

  override onDisable(): void {
    this.hideTips();
  }

  private showTips(): void {
    const tips = this.tips();
    if (!tips) return;
    this.tellsSince = clock.now();
    UIManager.Instance.ShowSkillTips(this.node, tips);
  }

  /** A touch that was long enough to read the tooltip doesn't press the button below. */
  private letGo(event: TouchEvent): void {
    if (!this.tellsSince) return;
    event.isAnswered = !this.isOnCard || clock.now() - this.tellsSince > READING;
    this.hideTips();
  }

  private hideTips(): void {
    if (!this.tellsSince) return;
    this.tellsSince = 0;
    UIManager.Instance.HideUISkillTips();
  }
}

/*
 * Holds an on/off state, shows it through a mark, and turns it with each click. Only a click emits
 * the event; setting the state in code merely updates the mark.
 */
import { Component } from '../core/Component';
import { Emitter } from '../core/Emitter';
import type { Node } from '../core/Node';
import { Button } from './Button';

/** A switch that stays as it was put. */
export class Toggle extends Component {
  readonly events = new Emitter<{ changed: [isChecked: boolean] }>();
  /** Shown while the switch is on. */
  checkMark: Node | undefined;
  private isOn = false;

  get isChecked(): boolean {
    return this.isOn;
  }
  set isChecked(value: boolean) {
    this.isOn = value;
    if (this.checkMark) this.checkMark.active = value;
  }

  override onAttach(): void {
    if (!this.node.getComponent(Button)) this.node.addComponent(Button);
    this.node.on('click', this.turn, this);
    // Brings the mark in line with the state, hiding it when the switch is off.
    this.isChecked = this.isOn;
  }

  private turn(): void {
    this.isChecked = !this.isOn;
    this.events.emit('changed', this.isOn);
  }
}

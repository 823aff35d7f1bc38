import type { Container } from 'pixi.js';
import { Component } from '../core/Component';

/** Draws something of its own on a node, behind the node's children. Switched off, that is gone while they stay. */
export abstract class Drawing extends Component {
  protected abstract readonly view: Container;

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    super.enabled = value;
    this.view.visible = value;
  }

  override onAttach(): void {
    this.node.container.addChildAt(this.view, 0);
  }

  override onDestroy(): void {
    if (this.node.isValid) this.view.destroy({ children: true, context: true });
  }
}

import type { Container } from 'pixi.js';
import { Component } from '../core/Component';

/** The base of components that draw something behind the node's children. Disabling it hides only the drawing. */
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

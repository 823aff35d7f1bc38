import { Component, director } from '@engine';

/** Depends on the size of the screen, which changes when a phone is turned or a window is pulled. */
export abstract class FollowsScreen extends Component {
  /** Called as soon as the node can be seen, and after each change. */
  abstract updateArea(): void;

  override onEnable(): void {
    director.events.on('resized', this.updateArea, this);
    this.updateArea();
  }

  override onDisable(): void {
    director.events.off('resized', this.updateArea, this);
  }
}

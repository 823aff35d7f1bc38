import type { Node } from './Node';
import type { Timer, Timers } from './timers';
import { timers } from './timers';

/** A class whose objects can be put on a node; abstract ones serve to look a component up by its base. */
// biome-ignore lint/suspicious/noExplicitAny: any constructor will do.
export type ComponentClass<T extends Component> = abstract new (...args: any[]) => T;

/**
 * A behaviour on a node. The engine calls, in this order: `onLoad` once when the node first becomes active in the
 * running scene, `onEnable`, `start` once before the first `update`, `update` each frame while the node is active,
 * `onDisable`, and `onDestroy` at the end.
 */
export class Component {
  /** The node that carries this component; set before `onLoad`, also while a prefab is being built. */
  node!: Node;
  /** False once the component or its node was destroyed. Code that runs after a request or a wait checks this first. */
  isValid = true;

  /** @internal What the engine has already called. */
  lifeStage: 'new' | 'loaded' | 'started' = 'new';
  /** @internal */
  isRunning = false;
  private isEnabled = true;
  private ends: Set<(component: Component) => void> | undefined;

  /** Called when the component has just been put on its node, maybe long before the node is on the screen. */
  onAttach(): void {}
  onLoad(): void {}
  onEnable(): void {}
  start(): void {}
  /** @param seconds The time since the last frame. */
  update(_seconds: number): void {}
  onDisable(): void {}
  onDestroy(): void {}

  get enabled(): boolean {
    return this.isEnabled;
  }
  set enabled(value: boolean) {
    if (value === this.isEnabled) return;
    this.isEnabled = value;
    this.node?.refreshComponent(this);
  }

  getComponent<T extends Component>(type: ComponentClass<T>): T | null {
    return this.node.getComponent(type);
  }

  /** Calls back once after some seconds, or in the next frame; never after the component was destroyed. */
  scheduleOnce(callback: () => void, seconds = 0): Timer {
    return this.unlessDestroyed(this.timers.after(seconds, callback, this));
  }

  /** Calls back again and again, every so many seconds. */
  schedule(callback: () => void, seconds: number): Timer {
    return this.unlessDestroyed(this.timers.every(seconds, callback, this));
  }

  unschedule(callback: () => void): void {
    timers.cancelAllOf(this, callback);
    this.node?.pace?.timers.cancelAllOf(this, callback);
  }

  unscheduleAll(): void {
    timers.cancelAllOf(this);
    this.node?.pace?.timers.cancelAllOf(this);
  }

  /** Calls back when the component is destroyed, once however often the same callback is given. */
  atEnd(callback: (component: Component) => void): void {
    this.ends ??= new Set();
    this.ends.add(callback);
  }

  /** @internal */
  tellEnd(): void {
    for (const callback of this.ends ?? []) callback(this);
  }

  /** Takes this component off its node. */
  destroy(): void {
    this.node?.removeComponent(this);
  }

  /** Timers run in the node's own pace. */
  private get timers(): Timers {
    return this.node?.pace?.timers ?? timers;
  }

  private unlessDestroyed(timer: Timer): Timer {
    if (!this.isValid) timer.cancel();
    return timer;
  }
}

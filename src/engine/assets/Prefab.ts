import type { Component } from '../core/Component';
import type { Node } from '../core/Node';

/** A node with its looks and components that can be made again and again. */
export class Prefab<T extends Component = Component> {
  constructor(
    private readonly componentClass: (new () => T) | null,
    private readonly build: (component: T) => Node,
  ) {}

  /** A new node; its component, with all its fields filled, sits on it but has not been loaded yet. */
  create(): Node {
    return this.make().node;
  }

  /** The same, by its component. */
  make(): T {
    if (!this.componentClass) {
      const node = this.build(undefined as unknown as T);
      return { node } as T;
    }
    const component = new this.componentClass();
    const node = this.build(component);
    node.addComponent(component);
    return component;
  }
}

/**
 * Joins a component with its looks: `prefab(UIMessageBox, (ui) => <Dialog>…</Dialog>)`. Nodes hand themselves to the
 * component's fields through `bind`.
 */
export function prefab<T extends Component>(componentClass: new () => T, build: (component: T) => Node): Prefab<T> {
  return new Prefab(componentClass, build);
}

/** Looks without a behaviour of their own. */
export function picturePrefab(build: () => Node): Prefab {
  return new Prefab(null, build);
}

import type { Component } from '../core/Component';
import type { Node } from '../core/Node';

/** A node with its looks and components that can be made again and again. */
export class Prefab<T extends Component = Component> {
  /** The last part of the path from which it was loaded. */
  name = '';

  /** @param assemble Makes the node and gives back its component. */
  constructor(private readonly assemble: () => T) {}

  /** A new node; its component, with all its fields filled, sits on it but has not been loaded yet. */
  create(): Node {
    return this.make().node;
  }

  /** Like `create`, but returns the component. */
  make(): T {
    return this.assemble();
  }
}

/**
 * Joins a component with its looks: `prefab(UIMessageBox, (ui) => <Dialog>…</Dialog>)`. Nodes hand themselves to the
 * component's fields through `bind`.
 */
export function prefab<T extends Component>(componentClass: new () => T, build: (component: T) => Node): Prefab<T> {
  return new Prefab(() => {
    const component = new componentClass();
    return build(component).addComponent(component);
  });
}

/** Looks without a behaviour of their own. */
export function picturePrefab(build: () => Node): Prefab {
  return new Prefab(() => ({ node: build() }) as Component);
}

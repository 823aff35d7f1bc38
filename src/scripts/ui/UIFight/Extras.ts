import type { Node } from '@engine';
import { PoolManager } from '@game/Managers/PoolManager';

/**
 * A pool of nodes for numbers, hits and missiles. Several come and go in a second, and each node that joins or leaves a
 * layer has the whole screen sorted anew: so used nodes stay in the layer, hidden, until they are needed again.
 */
export class Extras {
  /** Every node taken so far, with the name of its pool in `PoolManager`. */
  private readonly pools = new Map<Node, string>();

  constructor(private readonly layer: Node) {}

  /** Shows a node of a pool in front of all visible ones; null when the pool can't give one. */
  enter(pool: string): Node | null {
    const node = this.findInFront(pool) ?? this.comeForward(pool) ?? this.hire(pool);
    if (node) node.active = true;
    return node;
  }

  /** Hides a node that has done its work; it stays in the layer for the next use. */
  leave(node: Node): void {
    node.active = false;
  }

  /** Hidden nodes go back to their pools; visible ones end with the layer. */
  dismiss(): void {
    for (const [node, pool] of this.pools) {
      if (node.active) continue;
      PoolManager.Instance.RemoveItemByKey(pool, node);
      node.keepsSeat = false;
      node.active = true;
    }
    this.pools.clear();
  }

  private findInFront(pool: string): Node | undefined {
    const { children } = this.layer;
    const seen = children.findLastIndex((node) => node.active);
    return children.slice(seen + 1).find((node) => this.pools.get(node) === pool);
  }

  /** Moves all hidden nodes to the front at once, so that the next ones needn't move one by one. */
  private comeForward(pool: string): Node | undefined {
    const waiting = [...this.pools.keys()].filter((node) => !node.active);
    if (!waiting.some((node) => this.pools.get(node) === pool)) return undefined;
    for (const node of waiting) this.layer.addChild(node);
    return this.findInFront(pool);
  }

  private hire(pool: string): Node | null {
    const node = PoolManager.Instance.CreateItemByKey(pool);
    if (!node) return null;
    this.pools.set(node, pool);
    node.keepsSeat = true;
    return this.layer.addChild(node);
  }
}

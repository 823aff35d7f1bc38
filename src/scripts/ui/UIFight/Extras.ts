import type { Node } from '@engine';
import { PoolManager } from '@game/Managers/PoolManager';

/**
 * Numbers, hits and missiles: several come and go in a second, and with each who joins or leaves a layer the whole
 * screen is sorted anew. So whoever is over waits there, hidden, for his next turn.
 */
export class Extras {
  /** Whoever has come so far, with his pool. */
  private readonly pools = new Map<Node, string>();

  constructor(private readonly layer: Node) {}

  /** Brings somebody from a pool, in front of all who are seen; null when there is nobody. */
  enter(pool: string): Node | null {
    const node = this.findInFront(pool) ?? this.comeForward(pool) ?? this.hire(pool);
    if (node) node.active = true;
    return node;
  }

  /** He is over. */
  leave(node: Node): void {
    node.active = false;
  }

  /** Those who wait go back to where they came from; those who are seen end with the layer. */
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

  /** All who wait change to the front at once, so that the next ones find their places there. */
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

import type { Node } from '../Node';
import { reportError } from '../report';

/** One run of an action: moves on by some seconds and gives back the time left over once it is done, else -1. */
export type Run = (seconds: number) => number;

/** Something that a node does over time. Making one starts nothing: `run(node, action)` does. */
export type Action = (node: Node) => Run;

interface Entry {
  node: Node;
  run: Run;
  isStopped: boolean;
}

/** What all nodes are doing just now. */
class Actions {
  private entries: Entry[] = [];
  private byNode = new Map<Node, Set<Entry>>();

  start(node: Node, action: Action): () => void {
    const entry: Entry = { node, run: action(node), isStopped: false };
    this.entries.push(entry);
    let own = this.byNode.get(node);
    if (!own) {
      own = new Set();
      this.byNode.set(node, own);
    }
    own.add(entry);
    return () => this.end(entry);
  }

  /** Ends all that a node is doing; what would have followed never happens. */
  stop(node: Node): void {
    for (const entry of this.byNode.get(node) ?? []) this.end(entry);
  }

  isRunning(node: Node): boolean {
    return this.byNode.has(node);
  }

  /** Actions of a node that isn't on the screen wait until it is. */
  step(seconds: number): void {
    const { entries } = this;
    const count = entries.length;
    for (let index = 0; index < count; index++) {
      const entry = entries[index];
      if (entry.isStopped || !entry.node.activeInTree) continue;
      try {
        if (entry.run(seconds) >= 0) this.end(entry);
      } catch (error) {
        this.end(entry);
        reportError(error, `action of node "${entry.node.name}"`);
      }
    }
    if (this.entries.some((entry) => entry.isStopped)) {
      this.entries = this.entries.filter((entry) => !entry.isStopped);
    }
  }

  private end(entry: Entry): void {
    entry.isStopped = true;
    const own = this.byNode.get(entry.node);
    own?.delete(entry);
    if (own?.size === 0) this.byNode.delete(entry.node);
  }
}

export const actions = new Actions();

/** Lets a node do something; gives back a function that ends just this. */
export function run(node: Node, ...steps: Action[]): () => void {
  return actions.start(node, steps.length === 1 ? steps[0] : sequence(...steps));
}

/** One after the other; time left over by one goes to the next. */
export function sequence(...steps: Action[]): Action {
  return (node) => {
    let index = 0;
    let current: Run | undefined;
    return (seconds) => {
      let rest = seconds;
      while (index < steps.length) {
        current ??= steps[index](node);
        rest = current(rest);
        if (rest < 0) return -1;
        current = undefined;
        index++;
      }
      return rest;
    };
  };
}

/** All at the same time; done with the longest. */
export function together(...parts: Action[]): Action {
  return (node) => {
    let runs = parts.map((part) => part(node));
    return (seconds) => {
      let least = seconds;
      runs = runs.filter((part) => {
        const rest = part(seconds);
        if (rest >= 0) least = Math.min(least, rest);
        return rest < 0;
      });
      return runs.length ? -1 : least;
    };
  };
}

export function repeat(times: number, action: Action): Action {
  return (node) => {
    let left = times;
    let current: Run | undefined;
    return (seconds) => {
      let rest = seconds;
      while (left > 0) {
        current ??= action(node);
        const before = rest;
        rest = current(rest);
        if (rest < 0) return -1;
        current = undefined;
        left--;
        // An action without length, repeated without end, goes once a frame.
        if (left === Infinity && rest === before) return -1;
      }
      return rest;
    };
  };
}

export const forever = (...steps: Action[]): Action => repeat(Infinity, sequence(...steps));

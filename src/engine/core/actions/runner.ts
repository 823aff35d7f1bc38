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
  /** Whether the action runs with the frames; actions of nodes that are not on the screen wait. */
  isStepped: boolean;
}

/** What all nodes are doing just now. */
class Actions {
  private entries: Entry[] = [];
  private readonly byNode = new WeakMap<Node, Set<Entry>>();
  private current: Entry | undefined;

  start(node: Node, action: Action): () => void {
    if (!node.isValid) return () => {};
    const entry: Entry = { node, run: action(node), isStopped: false, isStepped: false };
    let own = this.byNode.get(node);
    if (!own) {
      own = new Set();
      this.byNode.set(node, own);
    }
    own.add(entry);
    if (node.activeInTree) this.stepWith(entry);
    return () => this.end(entry);
  }

  /** The node has come onto the screen: its actions set in or go on. */
  wake(node: Node): void {
    for (const entry of this.byNode.get(node) ?? []) this.stepWith(entry);
  }

  /** Ends all that a node is doing; what would have followed never happens. */
  stop(node: Node): void {
    for (const entry of this.byNode.get(node) ?? []) this.end(entry);
  }

  isRunning(node: Node): boolean {
    return this.byNode.has(node);
  }

  /** True when a step of the running action has stopped that action: the next step may not begin. */
  get isCutShort(): boolean {
    return this.current?.isStopped ?? false;
  }

  step(seconds: number): void {
    const { entries } = this;
    const count = entries.length;
    let hasGaps = false;
    for (let index = 0; index < count; index++) {
      const entry = entries[index];
      const rate = entry.node.pace?.rate ?? 1;
      if (!entry.isStopped && entry.node.activeInTree && rate > 0) {
        this.current = entry;
        try {
          if (entry.run(seconds * rate) >= 0) this.end(entry);
        } catch (error) {
          this.end(entry);
          reportError(error, `action of node "${entry.node.name}"`);
        }
      }
      if (entry.isStopped || !entry.node.activeInTree) hasGaps = true;
    }
    this.current = undefined;
    if (hasGaps) {
      this.entries = this.entries.filter((entry) => {
        entry.isStepped = !entry.isStopped && entry.node.activeInTree;
        return entry.isStepped;
      });
    }
  }

  private stepWith(entry: Entry): void {
    if (entry.isStepped) return;
    entry.isStepped = true;
    this.entries.push(entry);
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
        if (rest < 0 || actions.isCutShort) return -1;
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
        if (actions.isCutShort) return true;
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
        if (rest < 0 || actions.isCutShort) return -1;
        current = undefined;
        left--;
        // An endless repetition of actions without length runs once a frame instead of for ever.
        if (left === Infinity && rest === before) return -1;
      }
      return rest;
    };
  };
}

export const forever = (...steps: Action[]): Action => repeat(Infinity, sequence(...steps));

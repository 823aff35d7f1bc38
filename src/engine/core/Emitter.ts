import { reportError } from './report';

// biome-ignore lint/suspicious/noExplicitAny: the event map types every listener; inside they are all alike.
type Callback = (...args: any[]) => void;

interface Listener {
  callback: Callback;
  target: unknown;
  once: boolean;
}

/** Tells listeners of events, in the order in which they came. `Events` maps an event's name to its arguments. */
export class Emitter<Events extends { [name in keyof Events]: unknown[] }> {
  private listeners: Map<keyof Events, Listener[]> | undefined;

  on<Name extends keyof Events>(name: Name, callback: (...args: Events[Name]) => void, target?: unknown): void {
    this.add(name, { callback, target, once: false });
  }

  once<Name extends keyof Events>(name: Name, callback: (...args: Events[Name]) => void, target?: unknown): void {
    this.add(name, { callback, target, once: true });
  }

  /** Without a callback every listener of that target goes, without a target as well every listener of the event. */
  off<Name extends keyof Events>(name: Name, callback?: (...args: Events[Name]) => void, target?: unknown): void {
    const list = this.listeners?.get(name);
    if (!list) return;
    const rest = list.filter(
      (entry) => (callback && entry.callback !== callback) || (target !== undefined && entry.target !== target),
    );
    if (rest.length) this.listeners!.set(name, rest);
    else this.listeners!.delete(name);
  }

  has(name: keyof Events): boolean {
    return this.listeners?.has(name) ?? false;
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    const list = this.listeners?.get(name);
    if (!list) return;
    for (const entry of list) {
      // `off` makes a new list, so a listener taken away meanwhile has to be looked up.
      if (!this.listeners?.get(name)?.includes(entry)) continue;
      if (entry.once) this.off(name, entry.callback, entry.target);
      try {
        entry.callback.apply(entry.target, args);
      } catch (error) {
        reportError(error, `listener of "${String(name)}"`);
      }
    }
  }

  clear(): void {
    this.listeners = undefined;
  }

  private add(name: keyof Events, entry: Listener): void {
    this.listeners ??= new Map();
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), entry]);
  }
}

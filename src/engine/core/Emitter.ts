import { reportError } from './report';

// biome-ignore lint/suspicious/noExplicitAny: the event map types every listener; inside they are all alike.
type Callback = (...args: any[]) => void;

interface Listener {
  callback: Callback;
  target: unknown;
  once: boolean;
  /** Set when the listener was removed, perhaps while the event is being emitted. */
  isGone: boolean;
}

/** Calls listeners of events, in the order in which they were added. `Events` maps an event's name to its arguments. */
export class Emitter<Events extends { [name in keyof Events]: unknown[] }> {
  private listeners: Map<keyof Events, Listener[]> | undefined;

  on<Name extends keyof Events>(name: Name, callback: (...args: Events[Name]) => void, target?: unknown): void {
    this.add(name, { callback, target, once: false, isGone: false });
  }

  once<Name extends keyof Events>(name: Name, callback: (...args: Events[Name]) => void, target?: unknown): void {
    this.add(name, { callback, target, once: true, isGone: false });
  }

  /** Without a callback removes all listeners of the target, without a target as well all those of the event. */
  off<Name extends keyof Events>(name: Name, callback?: (...args: Events[Name]) => void, target?: unknown): void {
    for (const entry of this.listeners?.get(name) ?? []) {
      const isMeant = (!callback || entry.callback === callback) && (target === undefined || entry.target === target);
      if (isMeant) entry.isGone = true;
    }
    this.forgetGone(name);
  }

  has(name: keyof Events): boolean {
    return this.listeners?.has(name) ?? false;
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    const list = this.listeners?.get(name);
    if (!list) return;
    for (const entry of list) {
      if (entry.isGone) continue;
      if (entry.once) {
        entry.isGone = true;
        this.forgetGone(name);
      }
      try {
        entry.callback.apply(entry.target, args);
      } catch (error) {
        reportError(error, `listener of "${String(name)}"`);
      }
    }
  }

  clear(): void {
    for (const list of this.listeners?.values() ?? []) for (const entry of list) entry.isGone = true;
    this.listeners = undefined;
  }

  /** Makes a new list, as the old one may be in use by a running `emit`. */
  private forgetGone(name: keyof Events): void {
    const rest = this.listeners?.get(name)?.filter((entry) => !entry.isGone);
    if (rest?.length) this.listeners!.set(name, rest);
    else this.listeners?.delete(name);
  }

  private add(name: keyof Events, entry: Listener): void {
    this.listeners ??= new Map();
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), entry]);
  }
}

import { Component, reportError } from '@engine';
import { GEvent, type GEventPayload } from './GEvent';

export type GEventListener<Event extends GEvent> = (eventName: string, ...payload: GEventPayload<Event>) => void;

// biome-ignore lint/suspicious/noExplicitAny: Register checks every callback against its event; inside they are alike.
type Callback = (eventName: string, ...payload: any[]) => void;

/** A registered listener and its target. */
class Observer {
  /** Removed, perhaps while its event is being dispatched. */
  isRemoved = false;

  constructor(
    private readonly callback: Callback,
    private readonly context: unknown,
    /** Stays when the game returns to its start. */
    readonly isResident = false,
  ) {}

  notify(eventName: string, payload: unknown[]): void {
    this.callback.call(this.context, eventName, ...payload);
  }

  compar(target: unknown, callback: Callback): boolean {
    return callback === this.callback && this.comparTarget(target);
  }

  comparTarget(target: unknown): boolean {
    return (target ?? undefined) === (this.context ?? undefined);
  }
}

/**
 * The hub through which the parts of the game tell each other what changed. Listeners hear an event in the order in
 * which they registered; the event's name comes first, then its payload.
 */
export class EventDispacher {
  private static instance: EventDispacher | undefined;
  private observers = new Map<GEvent, Observer[]>();
  private readonly forget = (target: Component) => this.ClearTarget(target);

  static get Instance(): EventDispacher {
    EventDispacher.instance ??= new EventDispacher();
    return EventDispacher.instance;
  }

  /** The same callback and target registered twice are called twice. A component's listeners end with it. */
  Register<Event extends GEvent>(event: Event, callback: GEventListener<Event>, target?: unknown): void {
    if (target instanceof Component) target.atEnd(this.forget);
    this.add(event, new Observer(callback, target));
  }

  /**
   * Registers a listener for the life of the page, also after the game has returned to its start. For managers, which
   * live as long; registering the same callback and target again changes nothing.
   */
  Reside<Event extends GEvent>(event: Event, callback: GEventListener<Event>, target?: unknown): void {
    if (this.observers.get(event)?.some((observer) => observer.compar(target, callback))) return;
    this.add(event, new Observer(callback, target, true));
  }

  /** Registers a listener for one call. Only its target can remove it before that, by `ClearTarget`. */
  RegisterOnce<Event extends GEvent>(event: Event, callback: GEventListener<Event>, target?: unknown): void {
    const hearOnce = (eventName: string, ...payload: GEventPayload<Event>) => {
      this.UnRegister(event, hearOnce, target);
      callback.call(target, eventName, ...payload);
    };
    this.Register(event, hearOnce, target);
  }

  /** Removes every registration of this callback for this target. */
  UnRegister<Event extends GEvent>(event: Event, callback: GEventListener<Event>, target?: unknown): void {
    this.remove(event, (observer) => observer.compar(target, callback));
  }

  /** Removes all listeners of a target. */
  ClearTarget(target: unknown): void {
    for (const event of [...this.observers.keys()]) this.remove(event, (observer) => observer.comparTarget(target));
  }

  /** Calls the listeners of an event. An error in one of them is reported, and the others are still called. */
  Dispach<Event extends GEvent>(event: Event, ...payload: GEventPayload<Event>): void {
    const eventName = GEvent[event];
    for (const observer of [...(this.observers.get(event) ?? [])]) {
      if (observer.isRemoved) continue;
      try {
        observer.notify(eventName, payload);
      } catch (error) {
        reportError(error, `listener of ${eventName}`);
      }
    }
  }

  /** Removes all listeners but the resident ones, before the game returns to its start. */
  Clear(): void {
    for (const event of [...this.observers.keys()]) this.remove(event, (observer) => !observer.isResident);
  }

  /** Removes the resident listeners, when their managers are made anew. */
  Evict(): void {
    for (const event of [...this.observers.keys()]) this.remove(event, (observer) => observer.isResident);
  }

  private add(event: GEvent, observer: Observer): void {
    const list = this.observers.get(event);
    if (list) list.push(observer);
    else this.observers.set(event, [observer]);
  }

  private remove(event: GEvent, isUnwanted: (observer: Observer) => boolean): void {
    const list = this.observers.get(event);
    if (!list) return;
    const rest: Observer[] = [];
    for (const observer of list) {
      if (isUnwanted(observer)) observer.isRemoved = true;
      else rest.push(observer);
    }
    if (rest.length) this.observers.set(event, rest);
    else this.observers.delete(event);
  }
}

/** The listeners to one event of a host's object. */
export class Listeners<Event = void> {
  private readonly callbacks = new Set<(event: Event) => void>();
  readonly on = (callback: (event: Event) => void): void => void this.callbacks.add(callback);
  readonly off = (callback?: unknown): void => {
    if (callback) this.callbacks.delete(callback as (event: Event) => void);
    else this.callbacks.clear();
  };
  tell(event: Event): void {
    for (const callback of [...this.callbacks]) callback(event);
  }
}

/** Why the player's progress is in danger. */
export enum SaveTrouble {
  /** The browser keeps nothing, or has no room left: what happens now is lost with the page. */
  NotStored,
  /** A part of the saved game could not be read and began anew. */
  Unreadable,
  /** The game was opened in another page since; only that one is saved. */
  PlayedElsewhere,
}

/** Tells the player what can't be saved, each trouble once. What happens before somebody listens is told to him then. */
class SaveTroubles {
  private readonly happened = new Set<SaveTrouble>();
  private listener: ((trouble: SaveTrouble) => void) | undefined;

  tell(trouble: SaveTrouble): void {
    if (this.happened.has(trouble)) return;
    this.happened.add(trouble);
    console.warn(`the saved game is in trouble: ${SaveTrouble[trouble]}`);
    this.listener?.(trouble);
  }

  /** The window that shows the troubles to the player. */
  listen(listener: ((trouble: SaveTrouble) => void) | undefined): void {
    this.listener = listener;
    if (listener) for (const trouble of this.happened) listener(trouble);
  }

  forget(): void {
    this.happened.clear();
  }
}

export const saveTroubles = new SaveTroubles();

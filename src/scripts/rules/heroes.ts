/** Whether the player has a hero. */
export enum UIHeroState {
  /** Not yet won. */
  Lock = 0,
  /** Won at least once; the hero stays. */
  Activated = 1,
}

/** What the player knows of a hero. */
export enum UIHeroState {
  /** Never won. */
  Lock = 0,
  /** Won at least once; he stays. */
  Activated = 1,
}

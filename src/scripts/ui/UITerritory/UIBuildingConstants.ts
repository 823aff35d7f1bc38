/** The lists of the window that sends heroes to work. */
export enum UIBuildingAssignTab {
  None = 0,
  /** Heroes of the building's school. */
  Available = 1,
  /** All other free heroes. */
  Unavailable = 2,
  Max = 3,
}

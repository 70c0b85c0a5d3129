/** The zIndex of what stays in front of all its siblings. What a scene stacks itself counts from 0. */
export enum Front {
  // in a level
  /** What the player holds. */
  Held = 100,
  /** The right and wrong marks. */
  Mark = 200,

  // in a whole scene
  /** The screens that are open over it. */
  Screens = 999,
  /** The unseen button that opens the cheat panel. */
  Cheat = 1000,
  /** The cover that hides a change. */
  Cover = 99999,
}

/** The steps of a level on the level screen. */
export enum Phase {
  /** There is no level. */
  Empty,
  /** A new level is loading. It is paid for when it stands on the stage. */
  Entering,
  /** A level is loading that has been paid for. */
  Restarting,
  Playing,
  /** Won, and its ending plays. The win counts after it, or at once when the player leaves or the page is hidden. */
  Ending,
  /** Won or skipped: it has counted, and its result shows or is about to. */
  Settled,
}

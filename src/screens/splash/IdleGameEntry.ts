/** What the ordinary screens ask of the office game, whose code they don't import. */
export interface IdleGameEntry {
  create(): Promise<void>;
  /** Shows the office game's map. */
  open(): Promise<void>;
  /** True when winning this Adventure level brings a new fan. */
  bringsFan(level: number): boolean;
}

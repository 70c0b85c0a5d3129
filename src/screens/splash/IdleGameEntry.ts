/** The cheat panel's office buttons. Each returns false, and changes nothing, when its numbers make no sense. */
export interface OfficeCheats {
  setAdviserLevel(id: number, level: number): boolean;
  setOfficeLevel(id: number, level: number): boolean;
  setOfficeCanUnlock(id: number): boolean;
  /** The gold becomes `mantissa` × 10^`exponent`. */
  setGold(mantissa: number, exponent: number): boolean;
}

/** What the ordinary screens ask of the office game, whose code they don't import. */
export interface IdleGameEntry {
  cheats: OfficeCheats;
  create(): Promise<void>;
  /** Shows the office game's map. */
  open(): Promise<void>;
  /** True when winning this Adventure level brings a new fan. */
  bringsFan(level: number): boolean;
}

/** The game's typeface comes in slices, each when a text first needs it. The page replaces these two calls. */
export const typeface = {
  /** Fetches the characters of a text before it is shown. */
  loadFor: (_text: string): void => {},
  /** Fetches all slices in the background. */
  loadAll: (): void => {},
};

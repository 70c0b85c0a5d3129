/**
 * The game's typeface comes in slices, each when a text first needs it. Latin characters are always there. The page
 * replaces these two calls, which fetch the others of a language.
 */
export const typeface = {
  /** Fetches the characters of a text before it is shown. */
  loadFor: async (_text: string, _language: string): Promise<void> => {},
  /** Fetches all slices, one after the other. */
  loadAll: async (_language: string): Promise<void> => {},
};

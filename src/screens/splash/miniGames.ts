interface Package {
  name: string;
  success(): void;
  fail(): void;
}

/** What mini-game hosts put on the global object; in a browser there is nothing of the kind. */
export const miniGames = globalThis as { ks?: object; wx?: { loadSubpackage(wanted: Package): void } };

import type { Answers } from '../../hosts/hostObjects';

interface Globals {
  ks?: object;
  wx?: { loadSubpackage(wanted: { name: string } & Answers<void>): void };
}

const globals = globalThis as Globals;

/** What mini-game hosts put on the global object; in a browser there is nothing of the kind. */
export const miniGames = {
  get ks() {
    return globals.ks;
  },
  /** Web pages that are shared on WeChat often have a `wx` too, one that loads no packages. */
  get wx() {
    return globals.wx?.loadSubpackage && globals.wx;
  },
};

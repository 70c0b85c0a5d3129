import { type Answers, hostObject } from '../../hosts/hostObjects';

interface WeChat {
  loadSubpackage(wanted: { name: string } & Answers<void>): void;
}

/** What mini-game hosts put on the global object; in a browser there is nothing of the kind. */
export const miniGames = {
  get ks() {
    return hostObject('ks');
  },
  /** Web pages that are shared on WeChat often have a `wx` too, one that loads no packages. */
  get wx() {
    const wx = hostObject<WeChat>('wx');
    return wx?.loadSubpackage && wx;
  },
};

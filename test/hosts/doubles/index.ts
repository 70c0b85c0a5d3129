/*
 * Gives for each adapter name a function that builds a new host double, so no calls or handlers
 * carry over between starts.
 */
import { type After, MiniGameDouble } from './MiniGameDouble';
import { QuickGameDouble } from './QuickGameDouble';
import { AndroidDouble, IOSDouble } from './shells';

/** The double of each adapter's host. */
export const doubles = {
  // The clock serves the recorder of the mini-game doubles; the other entries take no argument and
  // ignore one that is passed.
  WeChat: (after: After) => new MiniGameDouble('wx', after),
  QQPlay: (after: After) => new MiniGameDouble('qq', after),
  ByteDance: (after: After) => new MiniGameDouble('tt', after),
  Kwaigame: (after: After) => new MiniGameDouble('ks', after),
  BaiDu: (after: After) => new MiniGameDouble('swan', after),
  OPPO: () => new QuickGameDouble('oppo'),
  VIVO: () => new QuickGameDouble('vivo'),
  AnZhuo: () => new AndroidDouble(),
  AppleIOS: () => new IOSDouble(),
};

export type AdapterName = keyof typeof doubles;
export type DoubleOf<N extends AdapterName> = ReturnType<(typeof doubles)[N]>;

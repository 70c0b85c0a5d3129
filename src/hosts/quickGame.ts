import { Platform } from './Platform';

/** The hosts of quick games have much in common: ads of their own, a desktop, and a menu in the upper right corner. */
export const isQuickGame = () => Platform.instance.getIsOppo() || Platform.instance.getIsVivo();

/** What quick-game hosts put on the global object. */
interface QuickGame {
  installShortcut(answer: { success(): void; fail(): void }): void;
}

/** Looked up when it is needed: in a browser there is nothing of the kind. */
export const quickGame = () => (globalThis as { qg?: QuickGame }).qg;

import { Platform } from './Platform';

/** The hosts of quick games have much in common: ads of their own, a desktop, and a menu in the upper right corner. */
export const isQuickGame = () => Platform.instance.getIsOppo() || Platform.instance.getIsVivo();

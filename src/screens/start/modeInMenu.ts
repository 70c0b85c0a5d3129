import { Cfg } from '../../data/Cfg';

/** The stories at the head of the table are not in the menu. */
const STORIES = 3;

export const modesInMenu = () => Cfg.GameMode.count - STORIES;
/** The mode of the menu item at that index. */
export const modeInMenu = (index: number) => Cfg.GameMode.get(index + 1 + STORIES)!;

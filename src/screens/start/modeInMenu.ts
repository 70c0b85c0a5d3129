import { Cfg } from '../../data/Cfg';

/** The stories at the head of the table are not in the menu. */
const STORIES = 3;

export const modesInMenu = () => Cfg.GameMode.count - STORIES;
/** By the place in the menu, from 0. */
export const modeInMenu = (index: number) => Cfg.GameMode.get(index + 1 + STORIES)!;

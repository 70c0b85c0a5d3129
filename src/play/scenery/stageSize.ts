import { screen } from '#engine';

/** The band in which levels play. Phones show 375 px to each side, the widest window 500. */
export const STAGE = { top: 420, bottom: -480, width: 2700 };

/** More than any window shows: the size of backdrops, and of darkness or fog that covers them. */
export const WINDOW = { width: 1200, height: 1900 };

/** True where the top bar comes close to the band: at 9:16 and in wider windows. */
export const isShortWindow = () => screen.visible.height < 1400;

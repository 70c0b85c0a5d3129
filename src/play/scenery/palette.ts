import { type Color, INK } from '#engine';

/** Every outline and all text. */
export const ink = INK;
/** Backgrounds of screens and panels. */
export const cream: Color = '#FFF6E3';
/** The one main action of a screen. */
export const sun: Color = '#FFCB45';
export const sky: Color = '#BFE6F7';
export const leaf: Color = '#8FD14F';
export const coral: Color = '#FF7F6B';
export const wood: Color = '#E7C193';
export const white: Color = '#FFFFFF';
export const water: Color = '#6CC6EA';
export const blue: Color = '#5FA8D8';
export const pink: Color = '#FF9DB5';
export const lilac: Color = '#B79BE0';

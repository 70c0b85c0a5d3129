import { type Color, INK } from '../engine';

/** Every outline and all text. */
export const ink = INK;
/** Quiet grounds. */
export const cream: Color = '#FFF6E3';
/** The one main action of a screen. */
export const sun: Color = '#FFCB45';
export const sky: Color = '#BFE6F7';
export const leaf: Color = '#8FD14F';
export const coral: Color = '#FF7F6B';
export const wood: Color = '#E7C193';
export const white: Color = '#FFFFFF';

import type { Point } from '../tree/geometry';

/** Px per metre. The solver counts in metres, kilograms and radians. */
export const METRE = 32;

export const toMetres = ({ x, y }: Point): Point => ({ x: x / METRE, y: y / METRE });
export const toPixels = ({ x, y }: Point): Point => ({ x: x * METRE, y: y * METRE });

import { type Land as Ground, lands } from '#lines';
import type { Outfit } from './calf';

/** The ground of a few levels in a row, and what the calf wears there. */
export interface Land extends Ground {
  outfit: Outfit;
}

export const pasture: Land = { ...lands.pasture, outfit: 'bell' };
export const glacier: Land = { ...lands.glacier, outfit: 'scarf' };
export const ramparts: Land = { ...lands.ramparts, outfit: 'crown' };
export const canyon: Land = { ...lands.canyon, outfit: 'cowboy' };
export const woods: Land = { ...lands.woods, outfit: 'daisy' };
export const moon: Land = { ...lands.moon, outfit: 'helmet' };

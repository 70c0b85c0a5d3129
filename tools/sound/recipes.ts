/*
 * Flattens the default export of each sound file into name, file and recipe for `byName`.
 */
import { byName } from '../plugins/files.ts';
import type { Sound } from './synth.ts';

/**
 * Vite expands this glob, so plain Node can't run the module.
 */
const files = import.meta.glob<Record<string, Sound>>('../../assets/sounds/*.ts', { eager: true, import: 'default' });

/** The recipes of all sounds, by name. */
export const recipes = byName(
  'sound',
  Object.entries(files).flatMap(([file, family]) =>
    Object.entries(family).map(([name, recipe]): [string, string, Sound] => [name, file, recipe]),
  ),
);

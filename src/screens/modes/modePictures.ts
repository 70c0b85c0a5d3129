/*
 * Gives the modes their icons and builds the paths by which screens ask for a mode's picture or
 * icon.
 */
import { type Picture, pic, pictures } from '#engine';

/** Each mode's icon. */
const icons: Record<number, Picture> = {
  0: pic('puzzle-piece'),
  1: pic('cow'),
  2: pic('ox'),
  3: pic('test-tube'),
  4: pic('magnifying-glass-tilted-left'),
  5: pic('crayon'),
  6: pic('eyes'),
  7: pic('trophy'),
  9: pic('socks'),
  12: pic('detective'),
  21: pic('red-heart'),
  22: pic('crown'),
};
// Mode 9 gets the names "9" and "icon9", the last parts of the two paths below.
for (const [mode, icon] of Object.entries(icons)) {
  pictures.also(icon, mode);
  pictures.also(icon, `icon${mode}`);
}

export const pictureOfMode = (mode: number) => `morra3/ui/gamemode/${mode}`;
export const iconOfMode = (mode: number) => `morra3/ui/gamemode/icon${mode}`;

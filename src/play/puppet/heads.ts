import type { Picture } from '#engine';
import type { Animal } from './animals';
import { drawn, moved } from './art';
import { eyes, mouths } from './features';
import { type Mood, moods } from './moods';

/** Heads are drawn on a square of this many units. Their pictures have a margin of one unit. */
export const GRID = 32;

const onGrid = (name: string, draw: () => string) => drawn(name, [-GRID / 2 - 1, -1, GRID + 2, GRID + 2], draw);

/** A head without eyes and mouth, as the puppet uses it. */
export const blankHeadPicture = ({ name, fur, draw }: Animal): Picture =>
  onGrid(`puppet head ${name} ${fur}`, () => draw(fur));

/** A still portrait, for photos, windows and buttons. It is square; give its node a size. */
export const headPicture = (animal: Animal, mood: Mood = 'standard'): Picture =>
  onGrid(
    `puppet head ${animal.name} ${animal.fur} ${mood}`,
    () =>
      animal.draw(animal.fur) +
      moved(0, animal.eyes, eyes[moods[mood].eyes]) +
      moved(0, animal.mouth, mouths[moods[mood].mouth]),
  );

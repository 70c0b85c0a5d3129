/*
 * Draws a cottage that gets a tenant, smoke and paw prints, and divides it into four boards that
 * snap to a grid. squareBoards reads each board's shape from the letters in `rows`.
 */
import { appears, artwork, travels } from '#artwork';
import { pic, picture } from '#engine';
import { animals, headPicture } from '#puppet';
import { square, swaying, white } from '#scenery';
import { SIDE, squareBoards } from './squareBoards';

/**
 * Later puffs are further right, larger and later: step 2 gives x 156, scale 1 and 0.6 for
 * `appears`.
 */
const puff = (step: number) =>
  picture(
    'smoke',
    'chimney-puff',
    { x: 84 + 36 * step, y: 168, scale: 0.6 + 0.2 * step },
    appears(0.3 * step),
    travels(14, 10, 1.5),
  );
const art = artwork(
  'cottage',
  SIDE,
  SIDE,
  picture('cottage', 'garden-cottage'),
  picture('tenant', headPicture(animals.rabbit, 'happy'), square(58, -48, 76), appears(0.2), swaying(8, 0.9)),
  ...[0, 1, 2].map(puff),
  picture('print', pic('paw-prints'), square(-52, -78, 66), appears(0.4)),
  picture('print', pic('paw-prints'), { ...square(-62, 56, 66), angle: -30 }, appears(0.8)),
);
/**
 * The entries of `from` follow the letters, so [134, 84] belongs to "b". Together the letters fill
 * all nine cells.
 */
export const { fields, scene, things, ways } = squareBoards(art, {
  centre: { x: -130, y: 204 },
  mark: { x: -60, y: -250 },
  frame: white,
  // the corner piece belongs in no corner
  rows: ['aac', 'bac', 'bdd'],
  // just out of the grid's reach, or a tap would move them
  from: [
    [-340, -466],
    [134, 84],
    [-50, -466],
    [-261, -188],
  ],
});

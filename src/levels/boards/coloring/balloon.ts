/*
 * Draws the balloon picture and cuts it into five boards that can be laid anywhere. One factory
 * makes the balloon twice: inside the artwork, where it vanishes, and as the hero that flies out
 * of the frame. freeBoards turns artwork and layout into scene nodes and a matching solution.
 */
import { appears, artwork, travels, vanishes } from '#artwork';
import { node, OverlapPolygon, type PartSpec, part, picture } from '#engine';
import { animals, headPicture } from '#puppet';
import { lilac, square, swaying } from '#scenery';
import { type Board, freeBoards } from './freeBoards';

const balloon = (...motions: PartSpec[]) =>
  node(
    'balloon',
    { y: -5 },
    ...motions,
    picture('cloth', 'striped-balloon', { y: 15 }),
    picture('passenger', headPicture(animals.pig, 'happy'), square(0, -76, 66)),
    picture('basket', 'balloon-basket', { y: -125 }),
  );
const art = artwork(
  'hot-air balloon',
  392,
  392,
  picture('fields', 'patchwork-fields'),
  ...[0, 1].map(i =>
    picture(
      'dove',
      'dove',
      { ...square(-230 - 40 * i, 20 + 60 * i, 60), scaleX: -1 },
      appears(),
      travels(110, 20, 1.2),
    ),
  ),
  balloon(vanishes()),
);
/**
 * Runs counter-clockwise around basket and cloth in the balloon's own coordinates, so a part moved
 * in the factory needs its points moved too.
 */
const points = [
  { x: -45, y: -150 },
  { x: 45, y: -150 },
  { x: 45, y: -25 },
  { x: 116, y: 100 },
  { x: 60, y: 170 },
  { x: -60, y: 170 },
  { x: -116, y: 100 },
  { x: -45, y: -25 },
];
export const hero = balloon(part(OverlapPolygon, { points }), swaying(3, 1.6), travels(-80, 380, 1.4, 0.1));
/** Four long boards turn around a small one like the sails of a windmill. */
export const boards: Board[] = [
  { size: [276, 146], from: [-212, 330], to: [-65, 130] },
  { size: [146, 276], from: [280, 126], to: [130, 65] },
  { size: [276, 146], from: [92, 330], to: [65, -130] },
  { size: [146, 276], from: [-280, 106], to: [-130, -65] },
  { size: [146, 146], from: [0, 130], to: [0, 0] },
];
/**
 * A way ends at `centre` plus `to`: the first board goes to (90 - 65, -238 + 130) = (25, -108).
 */
export const { endWordNode, scene, things, ways } = freeBoards(art, {
  centre: { x: 90, y: -238 },
  mark: { x: 90, y: -335 },
  frame: lilac,
  winRatio: 0.97,
  debugDistance: 27,
  boards,
  escapes: [hero],
});

/*
 * Composes a butterfly scene and splits it into four overlapping boards. The motions belong to the
 * artwork, while freeBoards derives the puzzle nodes and the drags from the layout at the end.
 */
import { appears, artwork, flaps, hops, travels } from '#artwork';
import { node, picture } from '#engine';
import { square, sun } from '#scenery';
import { freeBoards } from './freeBoards';

/**
 * The hop sits on the parent and the flapping on the wings alone, so the body rises with the wings
 * but keeps its shape.
 */
const butterfly = node(
  'butterfly',
  { y: 45, angle: -8 },
  hops(26, { seconds: 0.9, delay: 0 }),
  picture('wings', 'butterfly-wings', {}, flaps()),
  picture('body', 'butterfly-body'),
);
const art = artwork(
  'butterfly on a flower',
  480,
  400,
  picture('flower', 'big-flower'),
  butterfly,
  picture('ladybird', 'lady-beetle', square(-120, -160, 56), travels(30, 20, 2)),
  picture('bee', 'honeybee', square(270, -130, 70), appears(), travels(-140, 0, 1.5, 0.5)),
);
/**
 * Counted from the middle, the upper boards span x -248 to 8 and -8 to 248, which leaves a 16 px
 * overlap.
 */
export const { endWordNode, scene, things, ways } = freeBoards(art, {
  centre: { x: 85, y: -48 },
  mark: { x: 85, y: 315 },
  frame: sun,
  winRatio: 0.98,
  debugDistance: 35,
  boards: [
    { size: [256, 208], from: [-210, 315], to: [-120, 97] },
    { size: [396, 208], from: [150, 315], to: [-47, -97] },
    { size: [116, 208], from: [-50, -386], to: [187, -97] },
    { size: [256, 208], from: [190, -386], to: [120, 97] },
  ],
});

/*
 * Builds a jigsaw of a giraffe in the bath, with a hippo that turns up once the picture is whole.
 * The artwork goes through jigsaw, which gives the level its fields and nodes and the solution its
 * moves.
 */
import { appears, artwork, changing, travels } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { animals, headPicture } from '#puppet';
import { square, swaying, tabletop } from '#scenery';
import { JigsawLevel, jigsaw } from './JigsawLevel';

export class vantu_kel_level_52 extends JigsawLevel {}

/**
 * The sideways drift grows with the distance from the middle and keeps its sign, so bubbles spread
 * outwards: x = -110 drifts by about -18, x = 115 by about 19.
 */
const bubble = (x: number, y: number, size: number) =>
  picture('bubble', 'soap-bubble', square(x, y, size), travels(x / 6, 150, 2.5));

/**
 * The duck sets off at 0.5 seconds, just as the hippo appears, and is lifted from (135, -45) to
 * (143, 73).
 */
const bath = artwork(
  'giraffe in the bath',
  480,
  600,
  picture('room', 'tiled-bathroom'),
  node(
    'giraffe',
    { y: -110 },
    swaying(3, 1.2),
    picture('neck', 'giraffe-neck', { y: 120 }),
    ...changing('head', headPicture(animals.giraffe), headPicture(animals.giraffe, 'laugh'), square(0, 290, 220)),
  ),
  picture('hippo', headPicture(animals.hippo, 'bored'), { ...square(142, -100, 170), anchorY: 0 }, appears(0.5)),
  picture('tub', 'foaming-tub', { y: -150 }),
  bubble(-110, 10, 56),
  bubble(-80, 85, 36),
  bubble(115, 65, 48),
  picture('duck', 'rubber-duck', { x: 135, y: -45, width: 100, height: 90 }, travels(8, 118, 0.4, 0.5)),
);
const { fields, nodes, moves } = jigsaw(bath, {
  rows: [2, 3],
  dealt: [
    [3, 1],
    [4, 0, 2],
  ],
});

export default level(vantu_kel_level_52, '完成下面的拼图。', fields, tabletop({ variant: 0, bare: true }), ...nodes);

export const solve = moves();

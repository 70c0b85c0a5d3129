/*
 * Builds a jigsaw of a picnic where ants carry off the cake, and passes its parts to the level and
 * the solution.
 */
import { appears, artwork, travels } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { square, swaying, tabletop } from '#scenery';
import { JigsawLevel, jigsaw } from './JigsawLevel';

export class vantu_kel_level_60 extends JigsawLevel {}

/** The ants come up under the cake and walk off with it. */
const walksOff = () => travels(300, 0, 1.1, 0.5);
/**
 * Ants 0, 1 and 2 stand at x = 46, 94 and 142 and appear 0.1 seconds apart. They share the cake's
 * movement, so all leave together. After 300 to the right even the first is at 346, past the
 * picture's edge at 240.
 */
const ant = (place: number) =>
  picture('ant', 'ant', { ...square(46 + 48 * place, -258, 50), scaleX: -1 }, appears(0.1 * place), walksOff());

const picnic = artwork(
  'teddy at a picnic',
  480,
  600,
  picture('meadow', 'picnic-meadow'),
  picture('teddy', 'teddy-bear', { ...square(-15, -175, 270), anchorY: 0 }, swaying(4, 0.9)),
  picture('melon', 'watermelon', square(-140, -195, 140)),
  picture('cake', 'shortcake', square(95, -200, 100), walksOff()),
  ...[0, 1, 2].map(ant),
);
/**
 * The 8 pieces are numbered from 0 along the rows of the picture.
 */
const { fields, nodes, moves } = jigsaw(picnic, {
  rows: [3, 2, 3],
  dealt: [
    [5, 0, 4],
    [7, 2],
    [3, 6, 1],
  ],
});

export default level(
  vantu_kel_level_60,
  '完成下面的拼图。',
  fields,
  tabletop({ variant: 2, tone: 'lilac', bare: true }),
  ...nodes,
);

export const solve = moves();

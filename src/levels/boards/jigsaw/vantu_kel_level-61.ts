/*
 * Builds a jigsaw of a skiing penguin that somersaults once the picture is whole, and passes its
 * parts to the level and the solution.
 */
import { artwork, hops } from '#artwork';
import { picture } from '#engine';
import { level } from '#level';
import { tabletop } from '#scenery';
import { JigsawLevel, jigsaw } from './JigsawLevel';

export class vantu_kel_level_61 extends JigsawLevel {}

/**
 * The turn is a full 360 degrees, so the penguin lands at the slant of -15 with which it started.
 */
const skiing = artwork(
  'penguin on skis',
  480,
  600,
  picture('slope', 'ski-slope'),
  picture(
    'penguin',
    'skiing-penguin',
    { x: 15, y: -25, angle: -15 },
    hops(110, { seconds: 0.9, delay: 0.3, turn: 360 }),
  ),
);
const { fields, nodes, moves } = jigsaw(skiing, {
  rows: [2, 3, 2],
  dealt: [
    [6, 1],
    [4, 3, 2],
    [5, 0],
  ],
});

export default level(
  vantu_kel_level_61,
  '完成下面的拼图。',
  fields,
  tabletop({ variant: 4, tone: 'rose', bare: true }),
  ...nodes,
);

export const solve = moves();

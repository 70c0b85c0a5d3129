/*
 * Places the fruit bowl puzzle in a kitchen, with the picture standing on a table and the boards
 * lying on its cloth. A grey cloud with luggage starts at scale 0 and shows up and moves off only
 * at the end.
 */
import { node, pic, picture } from '#engine';
import { appearsAtEnd, movesAtEnd } from '#finale';
import { level } from '#level';
import { eyesPicture, friend, mouthPicture } from '#puppet';
import { coral, kitchen, paint, painting, square, swaying, white } from '#scenery';
import { ColoringLevel } from './ColoringLevel';
import { movesAlong } from './canvas';
import { endWordNode, things, ways } from './fruitBowl';

/**
 * The cloth's top is y -20 and the frame's lower edge is 200 - 200 - 22 = -22, so the picture
 * seems to stand on it. Moving either needs the other adjusted.
 */
const { block, disc, dome, edged, inked, merged, oval, row, times } = paint;

export class vantu_kel_level_42 extends ColoringLevel {
  /**
   * Set after the base constructor has run, so code in that constructor would still see the base
   * value.
   */
  protected override opensMasks = true;
}

const viewer = friend(
  'viewer',
  { animal: 'hedgehog', wears: 'apron', color: coral, feels: 'bored', looks: 'left', reacts: true },
  { x: 262, y: -110, size: 400 },
);
/** All the grey that was in the picture, with its luggage. */
const grey = node(
  'grey',
  { x: -60, y: -400, scale: 0 },
  appearsAtEnd(),
  movesAtEnd({ x: 190, y: -400 }, 2.4),
  swaying(5, 0.4),
  painting(
    'smoke',
    {},
    inked(
      merged(
        oval(0, 0, 130, 90, '#B9B4B8'),
        row(3, 42, x => disc(x, 30, 70, '#B9B4B8')),
      ),
    ),
  ),
  picture('eyes', eyesPicture('sad'), { x: 12, y: 18, scale: 3.2 }),
  picture('mouth', mouthPicture('frown'), { x: 12, y: -14, scale: 3.2 }),
  picture('luggage', pic('luggage'), square(-94, -14, 90)),
);
/** The picture stands on the kitchen table, and the boards lie on the cloth like place mats. */
const table = painting('table', {}, [
  edged(block(0, -520, 1300, 500, white)),
  row(13, 100, x => block(x, -518, 50, 496, '#FF7F6B38')),
  times(5, i => block(0, -494 + i * 100, 1300, 50, '#FF7F6B38')),
  edged(row(13, 100, x => dome(x, -520, 100, -44, '#FFB3A6'))),
]);

/**
 * The table follows the viewer to hide the hedgehog below the cloth's edge, and the grey cloud
 * follows the table to pass in front of it.
 */
export default level(
  vantu_kel_level_42,
  '将图片的颜色补全。',
  { endWordNode, viewer },
  kitchen({ variant: 0, tone: 'peach', bare: true, horizon: -30 }),
  viewer,
  table,
  grey,
  ...things,
);

export const solve = movesAlong(ways);

/*
 * Describes a bedtime packing level and lets `suitcase` build its prefab and moves. The six toys
 * cover the twelve squares of the plan exactly: 3 + 4 + 2 + 1 + 1 + 1. There is no carrier, so the
 * chest stays where it is, and the end belongs to the tiger's change of pose and to a dinosaur
 * that comes in from the left, mirrored and in front of the rest.
 */
import { node, pic, picture } from '#engine';
import { endsUp, movesAtEnd } from '#finale';
import { friend, hatPicture } from '#puppet';
import { bedroom, groundShadow, lilac, paint, square, sun, white } from '#scenery';
import { Packing } from './Packing';
import { suitcase } from './suitcase';

export class vantu_kel_level_124 extends Packing {}

const { disc, outlined, row, star } = paint;

/** The case is shut at last, and here comes the toy that nobody thought of. */
const latecomer = node(
  'latecomer',
  { x: -740, y: -330 },
  groundShadow(0, -176, 380),
  picture('dinosaur', 'sauropod', { ...square(0, 20, 400), scaleX: -1 }),
  picture('nightcap', hatPicture('nightcap'), { x: 120, y: 206, width: 110, height: 84, anchorY: 0.2 }),
  movesAtEnd({ x: -100, y: -290 }, 0.7),
);

/** Bedtime for the tiger cub, once the toys are in their chest. */
const { prefab, moves } = suitcase(vantu_kel_level_124, {
  title: '把玩具装进箱子。',
  backdrop: bedroom({ variant: 2, horizon: 70, tone: 'blue', bare: true }),
  traveller: friend(
    'tiger',
    { animal: 'tiger', wears: 'pyjamas', hat: 'nightcap', feels: 'yawn', looks: 'left' },
    { x: 268, y: -28, size: 350 },
    endsUp('surprise', 'shrug'),
  ),
  centre: { x: -96, y: 180 },
  finale: [latecomer],
  mark: { x: 230, y: -230 },
  shell: lilac,
  lining: '#4F79B5',
  lid: outlined(
    [-145, 145].map(y => row(5, 96, x => star(x, y, 58, sun))),
    disc(0, 0, 210, white),
  ),
  stickers: [
    picture('horse', 'carousel-horse', square(0, 0, 150)),
    picture('kite', 'kite', square(-175, 0, 105)),
    picture('drum', 'drum', square(175, 0, 105)),
  ],
  things: [
    [pic('toy-giraffe'), 285, -201],
    [pic('teddy-bear'), -114, -372],
    [pic('toy-rocket'), -285, -144],
    [pic('soccer-ball'), -285, -429],
    [pic('automobile'), -57, -87],
    [pic('duck'), 171, -315],
  ],
  packed: 'ABBC ABBC ADEF',
});

export default prefab;

/**
 * The giraffe fills the first column, so it goes 1.5 CELL left of the case's middle at the same
 * height. The bear goes half a CELL above the middle with no shift sideways.
 */
export const solve = moves();

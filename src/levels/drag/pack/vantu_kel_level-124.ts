import { node, pic, picture } from '#engine';
import { endsUp, movesAtEnd } from '#finale';
import { friend } from '#puppet';
import { bedroom, groundShadow, lilac, paint, square, sun, white } from '#scenery';
import { Packing } from './Packing';
import { suitcase } from './suitcase';

export class vantu_kel_level_124 extends Packing {}

const { disc, outlined, row, star } = paint;

/** Two toys that aren't tired yet. They wait behind the case. */
const runaways = node(
  'runaways',
  { x: 0, y: 100 },
  groundShadow(0, -74, 230),
  picture('passenger', 'duck', square(20, 104, 140)),
  picture('getaway car', 'automobile', square(0, 0, 230)),
  movesAtEnd({ x: -130, y: -270 }, 0.7),
);

/** Bedtime for the tiger cub, once the toys are in their chest. */
const { prefab, moves } = suitcase(vantu_kel_level_124, {
  title: '把玩具装进箱子。',
  backdrop: bedroom({ variant: 2, horizon: 70, tone: 'blue', bare: true }),
  traveller: friend(
    'tiger',
    { animal: 'tiger', wears: 'pyjamas', hat: 'nightcap', feels: 'yawn', looks: 'left' },
    { x: 268, y: -28, size: 350 },
    endsUp('laugh', 'clap'),
  ),
  centre: { x: -96, y: 180 },
  carrier: [runaways],
  mark: { x: 150, y: -220 },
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

export const solve = moves();

import { pic, picture } from '#engine';
import { bedroom, lilac, paint, square, sun, white } from '#scenery';
import { Packing } from './Packing';
import { BEHIND_CASE, suitcase } from './suitcase';

export class vantu_kel_level_124 extends Packing {}

const { disc, outlined, row, star } = paint;

/** Bedtime for the tiger cub, once the toys are in their chest. */
const { prefab, moves } = suitcase(vantu_kel_level_124, {
  title: '把玩具装进箱子。',
  backdrop: bedroom({ variant: 2, horizon: BEHIND_CASE, tone: 'blue', bare: true }),
  traveller: { animal: 'tiger', wears: 'pyjamas', hat: 'nightcap', feels: 'yawn' },
  side: 'right',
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
    pic('toy-giraffe'),
    pic('teddy-bear'),
    pic('toy-rocket'),
    pic('soccer-ball'),
    pic('automobile'),
    pic('duck'),
  ],
  packed: 'ABBC ABBC ADEF',
  strewn: 'C.E..A C....A .BB.FA DBB...',
});

export default prefab;

export const solve = moves();

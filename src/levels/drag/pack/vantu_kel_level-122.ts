import { pic, picture } from '#engine';
import { blue, paint, snow, square, white } from '#scenery';
import { Packing } from './Packing';
import { BEHIND_CASE, suitcase } from './suitcase';

export class vantu_kel_level_122 extends Packing {}

const { block, disc, lighter, outlined, row } = paint;

/** The penguin, of all animals, feels the cold. */
const { prefab, moves } = suitcase(vantu_kel_level_122, {
  title: '把去滑雪的行李装好。',
  backdrop: snow({ variant: 1, horizon: BEHIND_CASE, time: 'dusk' }),
  traveller: { animal: 'penguin', wears: 'winterCoat', hat: 'headphones', feels: 'cold', does: 'shiver' },
  side: 'right',
  shell: blue,
  lining: '#E9B44C',
  lid: [row(7, 64, x => block(x, -165, 22, 330, lighter(blue, 0.35), 11)), outlined(disc(0, 0, 230, white))],
  stickers: [
    picture('snowman', 'snowman-without-snow', square(0, 0, 170)),
    picture('flake', 'snowflake', square(175, 115, 95)),
  ],
  things: [
    pic('winter-jumper'),
    pic('short-skis'),
    pic('long-scarf'),
    pic('bobble-hat'),
    pic('pair-of-mittens'),
    pic('goggles'),
  ],
  packed: 'AABB AACD EECF',
  strewn: '.F.EE. AA...C AA.D.C ..BB..',
});

export default prefab;

export const solve = moves();

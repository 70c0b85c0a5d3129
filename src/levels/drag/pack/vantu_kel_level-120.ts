import { pic, picture } from '#engine';
import { beach, coral, paint, square, sun, white } from '#scenery';
import { Packing } from './Packing';
import { BEHIND_CASE, SHELL, suitcase } from './suitcase';

export class vantu_kel_level_120 extends Packing {}

const { block, bothSides, disc, outlined } = paint;

/** The crocodile is dressed for the sea already. */
const { prefab, moves } = suitcase(vantu_kel_level_120, {
  title: '把去海边的行李装好。',
  backdrop: beach({ variant: 1, horizon: BEHIND_CASE, bare: true }),
  traveller: { animal: 'crocodile', wears: 'beachShirt', hat: 'straw', accessory: 'shades' },
  side: 'right',
  shell: coral,
  lining: '#5DBFC4',
  lid: outlined(bothSides(block(175, -SHELL.height / 2, 46, SHELL.height, sun)), disc(-35, 35, 200, white)),
  stickers: [
    picture('island', 'desert-island', square(-35, 38, 145)),
    picture('crab', 'crab', { ...square(80, -110, 115), angle: 15 }),
  ],
  things: [
    pic('umbrella-on-ground'),
    pic('diving-flipper'),
    pic('sunglasses'),
    pic('spiral-shell'),
    pic('rolled-towel'),
    pic('flip-flop'),
  ],
  packed: 'AABC AABD EEFF',
  strewn: 'EE..C. ...AA. B.DAA. B...FF',
});

export default prefab;

export const solve = moves();

import { pic, picture } from '#engine';
import { paint, painting, square, station, sun } from '#scenery';
import { Packing } from './Packing';
import { BEHIND_CASE, SHELL, suitcase } from './suitcase';

export class vantu_kel_level_121 extends Packing {}

const { block, bothSides, outlined } = paint;

const belt = painting('baggage belt', { y: -262 }, [
  paint.edged(block(0, -262, 1300, 500, '#C9CED9'), block(0, -238, 1300, 456, '#8C93A6')),
  paint.row(14, 90, x => paint.curve('#7B8296', 5, paint.arc(x, -10, 30, 226, -90, 90))),
  paint.row(22, 60, x => block(x, -258, 30, 16, sun)),
]);

/** The sloth has a flight to catch and no wish to. */
const { prefab, moves } = suitcase(vantu_kel_level_121, {
  title: '把出差的行李装好。',
  backdrop: station({ variant: 0, horizon: BEHIND_CASE, time: 'dawn' }, belt),
  traveller: { animal: 'sloth', wears: 'suit', feels: 'bored', holds: 'hot-beverage' },
  side: 'left',
  shell: '#B5774A',
  lining: '#7D6B9E',
  lid: outlined(
    block(0, 20, SHELL.width, SHELL.height / 2 - 20, '#9C6238', 38),
    bothSides([block(140, -50, 44, 130, '#7A4A2A', 14), block(140, -10, 64, 48, sun, 10)]),
  ),
  stickers: [picture('plane', 'airplane', square(0, -105, 130)), picture('snore', 'zzz', square(0, 110, 100))],
  things: [
    pic('water-bottle'),
    pic('furled-umbrella'),
    pic('slim-keyboard'),
    pic('striped-tie'),
    pic('office-shoe'),
    pic('alarm-clock'),
  ],
  packed: 'ABBB ACCD EEFD',
  strewn: 'D.EE.A D....A .CC.F. ..BBB.',
});

export default prefab;

export const solve = moves();

import { box } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { blue, coral, counter, leaf, paint, painting, snow } from '#scenery';
import { SplitGame } from '#slicing';
import { swipe } from '#solving';
import { behindFood, food, PLATE, vantu_kel_level_15 } from './SharingLevel';

/** The cutting game without diners. The scene below has diners, so it takes the pizza's script. */
export class vantu_kel_level_58 extends SplitGame {}

// eight squares for three friends: the grooves are no help
const chocolate = food('chocolate-slab', box.corners({ x: -270, y: -160, width: 540, height: 320 }));

const seat = (x: number) => ({ x, y: -70, size: 440 });
const diners = [
  friend('otter', { animal: 'otter', wears: 'winterCoat', color: coral, hat: 'beanie', feels: 'love' }, seat(-235)),
  friend('penguin', { animal: 'penguin', wears: 'jumper', color: leaf, feels: 'think' }, seat(0)),
  friend('wolf', { animal: 'wolf', wears: 'anorak', color: blue, feels: 'yum', looks: 'left' }, seat(235)),
];
const FOIL = '#DDE3EA';
const wrapper = painting('wrapper', PLATE, [
  paint.at(0, 0, paint.inked(paint.edged(paint.block(0, -215, 670, 430, '#E2503C', 10))), 1, -3),
  paint.at(
    0,
    0,
    [
      paint.edged(paint.block(0, -195, 640, 390, FOIL, 6)),
      paint.row(5, 130, x => paint.line(paint.lighter(FOIL, 0.7), 8, x - 30, -180, x + 30, 180)),
    ],
    1,
    2,
  ),
]);
const scene = behindFood(
  snow({ variant: 1, horizon: 130 }),
  ...diners,
  counter({ y: 65, depth: 540, top: '#C98F56' }),
  wrapper,
);

export default level(
  vantu_kel_level_15,
  '切成三等份。',
  { ...chocolate, diners, winRange: [0.28, 0.39] },
  scene,
  rightMark(PLATE),
);

const cutAt = (x: number) => swipe([x, 40], { by: [0, -450] });
export const solve = [cutAt(-90), cutAt(90)];
export const wrong = [cutAt(-130), cutAt(130)];
